"""What the tests' servers share. Each is a script that Peer.h starts with a folder of its own, and that ends with the
test. A server with rules of its own is a few lines:

    from peer import serve_https

    def answer(method, path, body):
        return 200, "Woof"

    serve_https(answer)
"""
import base64
import http.server
import json
import pathlib
import ssl
import subprocess
import sys
import threading

FOLDER = pathlib.Path(sys.argv[1])
ARGUMENTS = sys.argv[2:]


def _certificate(name, subject, *more):
    subprocess.run(["openssl", "req", "-x509", "-newkey", "ec", "-pkeyopt", "ec_paramgen_curve:prime256v1", "-nodes",
                    "-days", "2", "-subj", subject, "-keyout", name + ".key", "-out", name + ".pem", *more],
                   cwd=FOLDER, check=True, capture_output=True)


def tls_context():
    """With a certificate from a new authority, ca.pem: for 127.0.0.1, or with the argument "misnamed" for another."""
    name = "DNS:elsewhere.example" if "misnamed" in ARGUMENTS else "IP:127.0.0.1"
    _certificate("ca", "/CN=Authority of a test")
    _certificate("server", "/CN=Peer", "-CA", "ca.pem", "-CAkey", "ca.key",
                 "-addext", "subjectAltName=" + name, "-addext", "basicConstraints=CA:FALSE")
    context = ssl.SSLContext(ssl.PROTOCOL_TLS_SERVER)
    context.load_cert_chain(FOLDER / "server.pem", FOLDER / "server.key")
    return context


def note(**heard):
    """For the test, which reads it with Peer::Heard."""
    with open(FOLDER / "heard", "a") as file:
        file.write(json.dumps(heard) + "\n")


def run_until_the_test_ends(address):
    print(address, flush=True)
    sys.stdin.read()


def _scramble(text, key):
    key = key.lower().translate(str.maketrans("abcdefghijklmnopqrstuvwxyz", "fygxstwihmdulpbrkceqzaonjv"))
    units = bytearray(text.encode("utf-16-le"))
    for i in range(len(units) // 2):
        units[2 * i] ^= ord(key[i % len(key)])
    return units.decode("utf-16-le")


def encipher(text, key):
    """For the game, which takes one level of backslashes away."""
    return base64.b64encode(_scramble(text.replace("\\", "\\\\"), key).encode()).decode()


def decipher(text, key):
    return _scramble(base64.b64decode(text, validate=True).decode(), key)


def serve_https(answer):
    """Notes each request, and replies with the status and text that answer(method, path, body) gives."""

    class Handler(http.server.BaseHTTPRequestHandler):
        def reply(self):
            body = self.rfile.read(int(self.headers.get("Content-Length", 0))).decode()
            note(method=self.command, path=self.path, type=self.headers.get("Content-Type", ""), body=body)
            status, text = answer(self.command, self.path, body)
            self.send_response(status)
            self.send_header("Content-Length", len(text.encode()))
            self.end_headers()
            self.wfile.write(text.encode())

        do_GET = do_POST = reply

        def log_message(self, *_):
            pass

    server = http.server.ThreadingHTTPServer(("127.0.0.1", 0), Handler)
    server.socket = tls_context().wrap_socket(server.socket, server_side=True)
    threading.Thread(target=server.serve_forever, daemon=True).start()
    run_until_the_test_ends(f"https://127.0.0.1:{server.server_port}")
