"""A kennel: it keeps the animals that it is sent, and gives each away once, to somebody else."""
import base64
import json
import struct

from peer import decipher, encipher, note, serve_https

KEY = "qomtarbelvin"
waiting, redeemed = {}, set()


def submit(request):
    png = base64.b64decode(request["image"], validate=True)
    note(members=list(request), animal=request["animal"], description=request["description"],
         record=json.loads(request["data"]), picture=[png[1:4].decode(), *struct.unpack(">II", png[16:24])])
    code = f"Pup-{len(waiting) + 1}"
    waiting[code] = request
    return {"Code": code, "Result": "OK"}


def redeem(request):
    code = request["code"]
    if code not in waiting:
        return {"result": "error", "msg": "No such animal."}
    if code in redeemed:
        return {"result": "error", "msg": "This code has Already Been Redeemed."}
    if waiting[code]["user_id"] == request["user_id"]:
        return {"result": "error", "msg": "That is an animal YOU created."}
    redeemed.add(code)
    return {"result": "ok", "data": waiting[code]["data"]}


def answer(method, path, body):
    reply = {"/api/pet/submit": submit, "/api/pet/redeem": redeem}[path](json.loads(decipher(body, KEY)))
    return 200, encipher(json.dumps(reply), KEY)


serve_https(answer)
