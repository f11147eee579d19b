"""kennel_link.py GAME: a friend's links reach the game, closed and running, and one of the animals is played."""
import json
import pathlib
import subprocess
import sys

from one_life import survives_what_comes
from window import PATIENCE, open_desktop, playing, running

GAME = [sys.argv[1], "dog"]
SERVER = pathlib.Path(__file__).parents[1] / "peers" / "web.py"
QUESTION = "Somebody is sending you an animal"
BEAGLE = "dog4"


def says(words):
    return lambda screen: screen.buttons and any(words in text for text in screen.texts)


def set_up_kennel(desktop, address):
    settings = desktop.folder / "home/.config/ruvalen/services.json"
    settings.parent.mkdir(parents=True)
    settings.write_text(json.dumps({"kennelAddress": address, "caFile": str(desktop.folder / "ca.pem")}))


def adopt(game, name):
    reply = {"result": "ok", "data": json.dumps({"Name": name, "Index": BEAGLE, "Att_health": 100})}
    (game.desktop.folder / "told").write_text(json.dumps({"key": "qomtarbelvin", "text": json.dumps(reply)}))
    game.wait_until(says(QUESTION))
    game.press("Yes")
    game.wait_until(says(name + " is now in your kennel."))
    game.press("OK")


def send_link(desktop, code):
    subprocess.run([*GAME, "ruvalen://kennel_code?" + code], env=desktop.environment, check=True, timeout=PATIENCE)


def play_as(game, name):
    game.press("(menu)")
    game.press("Kennel")
    game.press(next(row for row in game.screen.buttons if row.startswith(name)))
    game.press("Yes")
    game.wait_until(lambda screen: screen.texts[:1] == [name])
    assert survives_what_comes(game)
    game.press("(toy)")
    survives_what_comes(game)


with open_desktop() as desktop, running([sys.executable, "-B", SERVER, desktop.folder],
                                        stdin=subprocess.PIPE, stdout=subprocess.PIPE) as kennel:
    set_up_kennel(desktop, kennel.stdout.readline().strip())
    with playing(desktop, [*GAME, "ruvalen://kennel_code?First"]) as game:
        adopt(game, "Biscuit")
        send_link(desktop, "Unwanted")
        game.wait_until(says(QUESTION))
        game.key("Return")  # as somebody would who was just answering a card
        send_link(desktop, "Second")
        adopt(game, "Crumb")
        assert len((desktop.folder / "heard").read_text().splitlines()) == 2
    with playing(desktop, GAME) as game:
        game.wait_until(lambda screen: "(menu)" in screen.buttons)
        play_as(game, "Biscuit")
