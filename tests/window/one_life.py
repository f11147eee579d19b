"""one_life.py GAME dog|cat: a newcomer lives a short life by keyboard, and finds its grave after a restart.

The life and its cards are as random as a player's.
"""
import random
import sys

from window import open_desktop, playing

AGE_UPS, ENGRAVED = 4, "AGED 1 YEAR"
MOST_LIVES = 5  # a hero may die before its time
MOST_ANSWERS = 2000  # keys in a row; a mini-game takes many
ANSWERS = ["Return", "Return", "Tab", "Left", "Right", "Up", "Down"]


def is_stone(screen):
    return any(text.startswith("AGED ") for text in screen.texts)


def survives_what_comes(game):
    """Closes menus, and answers cards, alerts and mini-games at random, up to the main screen or the stone."""
    for _ in range(MOST_ANSWERS):
        if is_stone(game.screen):
            return False
        if "(toy)" in game.screen.buttons:
            return True
        game.key("Escape" if "(profile)" in game.screen.buttons else random.choice(ANSWERS))
    raise AssertionError("there is no way back to the main screen")


def grows_up(game):
    for _ in range(AGE_UPS):
        game.press("(toy)")
        if not survives_what_comes(game):
            return False
    return True


def practices_a_trick(game):
    game.press("(activities)")
    game.press("Tricks")
    game.key("Return")
    while "No luck" in game.screen.texts:  # not in this kind of home
        for key in ["Escape", "Down", "Return"]:
            game.key(key)
    game.press("Practice it")
    assert "Skill" in game.screen.texts
    return survives_what_comes(game)


def start_next_life(game):
    game.press("Continue")
    game.press("Start a new random life!")
    game.wait_until(lambda screen: screen.buttons and "Start a new random life!" not in screen.buttons)


def live_and_surrender(game):
    """Returns what the stone says."""
    game.wait_until(lambda screen: "Somebody ought to be born." in screen.texts and "(toy)" in screen.buttons)
    game.press("(toy)")
    for _ in range(MOST_LIVES):
        if survives_what_comes(game) and grows_up(game) and practices_a_trick(game):
            break
        start_next_life(game)
    name = game.screen.texts[0]
    main_screen = game.desktop.pixels()

    for button in ["(activities)", "Surrender...", "Surrender", "Yes"]:
        game.press(button)
    assert not survives_what_comes(game)
    assert game.screen.texts[0] == name
    assert game.screen.texts[1].startswith(ENGRAVED)  # a key that comes too late for a mini-game may hit the toy
    game.desktop.wait_for_another_picture(main_screen)
    return game.screen.texts


def visit_the_grave(game, stone):
    game.wait_until(is_stone)
    assert game.screen.texts == stone
    start_next_life(game)
    assert survives_what_comes(game)
    game.press("(menu)")
    game.press("Pet Cemetery")
    game.press(next(row for row in game.screen.buttons if row.startswith(stone[0])))
    assert game.screen.texts == stone


if __name__ == "__main__":
    with open_desktop() as desktop:
        with playing(desktop, sys.argv[1:]) as first:
            engraved = live_and_surrender(first)
        with playing(desktop, sys.argv[1:]) as second:
            visit_the_grave(second, engraved)
