"""A mail server that wants STARTTLS and the password "open sesame", and notes each mail as a mail program reads it.
With the argument "plain" it offers no TLS and takes a password all the same."""
import asyncio
import base64
import email
import email.policy
import logging
import threading

from aiosmtpd.smtp import SMTP, AuthResult
from peer import ARGUMENTS, note, run_until_the_test_ends, tls_context


class Handler:
    async def handle_DATA(self, server, session, envelope):
        mail = email.message_from_bytes(envelope.content, policy=email.policy.strict)
        files = {part.get_filename(): base64.b64encode(part.get_content()).decode() for part in mail.iter_attachments()}
        note(greeting=session.host_name, sender=envelope.mail_from, recipients=envelope.rcpt_tos,
             headers={name: str(value) for name, value in mail.items()}, body=mail.get_body().get_content(),
             files=files)
        return "250 OK"


def log_in(server, session, envelope, mechanism, login):
    if plain:
        note(password=login.password.decode())
    return AuthResult(success=login.password == b"open sesame", handled=False)


logging.disable()
plain = "plain" in ARGUMENTS
context = tls_context()
loop = asyncio.new_event_loop()
server = loop.run_until_complete(loop.create_server(
    lambda: SMTP(Handler(), hostname="peer", tls_context=None if plain else context, require_starttls=not plain,
                 authenticator=log_in, auth_required=not plain, auth_require_tls=not plain, loop=loop),
    "127.0.0.1", 0))
threading.Thread(target=loop.run_forever, daemon=True).start()
run_until_the_test_ends(f"smtp://127.0.0.1:{server.sockets[0].getsockname()[1]}")
