"""The real game in a real window, on a display and with a home folder of its own.

Keys reach it through the X server. It tells what it shows (src/engine/ScreenReader.h), so nothing here waits for a
clock: PATIENCE only ends a test that would never end.
"""
import contextlib
import operator
import os
import pathlib
import queue
import subprocess
import tempfile
import threading
import time

PATIENCE = 120  # seconds
WIDTH, HEIGHT = 400, 720
MOST_BUTTONS = 60  # on one screen


class Screen:
    def __init__(self, lines):
        def of(*kinds):
            return [words for kind, _, words in (line.partition(" ") for line in lines) if kind in kinds]

        self.lines = lines
        self.keys = int(of("keys")[0])
        self.texts = of("text")
        self.buttons = [caption.split(" | ")[0] for caption in of("button", "focus")]  # by their first words
        self.focus = next((caption.split(" | ")[0] for caption in of("focus")), None)


@contextlib.contextmanager
def running(command, **options):
    with subprocess.Popen(command, text=True, **options) as process:
        try:
            yield process
        finally:
            process.terminate()
            try:
                process.wait(PATIENCE)
            finally:
                process.kill()


class Desktop:
    def __init__(self, folder, display):
        self.folder = folder
        home = str(folder / "home")  # and no program in it that the game could open a picture or a page with
        self.environment = {"HOME": home, "PATH": home, "XDG_RUNTIME_DIR": home, "DISPLAY": display,
                            "SDL_AUDIODRIVER": "dummy", "TAVRINE_READ_SCREEN": "1"}

    def xdotool(self, *arguments):
        subprocess.run(["xdotool", *arguments], env=os.environ | {"DISPLAY": self.environment["DISPLAY"]},
                       check=True, timeout=PATIENCE)

    def pixels(self):
        """Every pixel of the display, as a number."""
        return memoryview((self.folder / "Xvfb_screen0").read_bytes()).cast("I")[-WIDTH * HEIGHT:]

    def wait_for_another_picture(self, before):
        end = time.monotonic() + PATIENCE
        while sum(map(operator.ne, before, self.pixels())) < len(before) / 2:
            assert time.monotonic() < end, "the display shows what it showed before"


@contextlib.contextmanager
def open_desktop():
    with tempfile.TemporaryDirectory() as name:
        folder = pathlib.Path(name)
        (folder / "home").mkdir()
        server = ["Xvfb", "-displayfd", "1", "-noreset", "-nolisten", "tcp", "-fbdir", name,
                  "-screen", "0", f"{WIDTH}x{HEIGHT}x24"]
        with running(server, stdout=subprocess.PIPE, stderr=subprocess.DEVNULL) as xvfb:
            number = xvfb.stdout.readline().strip()  # a free one, told when it is ready
            assert number, "Xvfb did not start"
            yield Desktop(folder, ":" + number)


class Game:
    def __init__(self, desktop, process):
        self.desktop = desktop
        self.keys = 0
        self.screens = queue.Queue()
        threading.Thread(target=self.listen, args=[process.stdout], daemon=True).start()
        self.next_screen()
        desktop.xdotool("search", "--sync", "--onlyvisible", "--name", ".", "windowfocus", "--sync")

    def listen(self, output):
        lines = []
        for line in output:
            if line != "\n":
                lines.append(line.rstrip("\n"))
            else:
                self.screens.put(Screen(lines))
                lines = []
        self.screens.put(None)

    def next_screen(self):
        try:
            self.screen = self.screens.get(timeout=PATIENCE)
        except queue.Empty:
            raise AssertionError("nothing happens") from None
        assert self.screen, "the game has ended"

    def wait_until(self, is_so):
        while not self.screens.empty() or not is_so(self.screen):
            self.next_screen()

    def key(self, name):
        """Returns when the game has dealt with it and offers a button again."""
        print(name, "on", self.screen.focus, flush=True)
        self.desktop.xdotool("key", "--delay", "0", name)
        self.keys += 1
        self.wait_until(lambda screen: screen.keys >= self.keys and screen.buttons)

    def press(self, caption):
        """Walks to a button with Tab, and presses it."""
        for _ in range(MOST_BUTTONS):
            if self.screen.focus == caption:
                return self.key("Return")
            row = self.screen.buttons
            is_behind = {caption, self.screen.focus} <= set(row) and \
                (row.index(caption) - row.index(self.screen.focus)) % len(row) > len(row) / 2
            self.key("shift+Tab" if is_behind else "Tab")
        raise AssertionError(f"the keyboard doesn't reach {caption!r}")


@contextlib.contextmanager
def playing(desktop, command):
    """Starts the game. Afterwards it must close in good order, and have logged no error."""
    with tempfile.TemporaryFile("w+") as log:
        game = None
        try:
            with running(command, env=desktop.environment, stdout=subprocess.PIPE, stderr=log) as process:
                game = Game(desktop, process)
                yield game
                process.terminate()  # as at the end of a session
                assert process.wait(PATIENCE) == 0, f"the game ended with {process.returncode}"
        finally:
            log.seek(0)
            logged = log.read()
            print(logged, "Last seen:", *(game.screen.lines if game and game.screen else []), sep="\n")
    assert "error" not in logged.lower()
