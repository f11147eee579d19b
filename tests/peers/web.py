"""An HTTPS server that replies to everything with what the test last gave to Peer::Tell:
{"status": 200, "text": "...", "key": "enciphers the text", "delay": seconds}, of which each may be missing."""
import json
import time

from peer import FOLDER, encipher, serve_https


def answer(method, path, body):
    told = json.loads((FOLDER / "told").read_text())
    time.sleep(told.get("delay", 0))
    text = told.get("text", "")
    return told.get("status", 200), encipher(text, told["key"]) + "\n" if "key" in told else text


serve_https(answer)
