"""hung_sound.py GAME: the game ends when it is told to, though the sound server takes its call and never answers."""
import socket
import sys
import time

from window import PATIENCE, open_desktop, playing

MOST_SECONDS = 10  # it takes little more than one; the sound library itself gives up after thirty

with open_desktop() as desktop, socket.socket(socket.AF_UNIX) as server:
    server.settimeout(PATIENCE)
    server.bind(str(desktop.folder / "sound"))
    server.listen()
    desktop.environment |= {"SDL_AUDIODRIVER": "pulseaudio", "PULSE_SERVER": f"unix:{desktop.folder}/sound"}
    with playing(desktop, [sys.argv[1], "dog"]) as game:
        game.wait_until(lambda screen: "(toy)" in screen.buttons)
        game.press("(toy)")
        call, _ = server.accept()
        told = time.monotonic()
    assert time.monotonic() - told < MOST_SECONDS
    call.close()
