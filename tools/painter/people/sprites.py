"""Every sprite of the game's people: what there is, and how it is painted."""
from collections import namedtuple

import brows
import face
from beards import BEARDS, facial_hair
from glasses import GLASSES, glasses
from hairstyles import hair
from headgear import hijab
from heads import GENDERS, Head
from wardrobe import styles

Sprite = namedtuple("Sprite", "feature gender stage mood version", defaults=("", 0))


def catalogue():
    """All sprites except the lighting and ties that come with a hair style or a hijab."""
    for gender in GENDERS:
        for stage in range(6):
            for feature in ("eye", "iris", "iris lighting", "skin"):
                yield Sprite(feature, gender, stage)
            for mood in ("happy", "sad", "angry") if stage == 0 else ("happy", "angry-sad"):
                yield Sprite("skin lighting", gender, stage, mood)
            for mood in brows.MOODS:
                for version in range(len(brows.VERSIONS)):
                    yield Sprite("eyebrows", gender, stage, mood, version + 1)
            for number in range(len(styles(gender, stage))):
                yield Sprite("hair", gender, stage, "", number + 1)
            if gender == "male" and stage >= 3:
                for number in range(len(BEARDS)):
                    yield Sprite("facial hair", gender, stage, "", number + 1)
            if gender == "female" and stage >= 2:
                yield Sprite("headgear", gender, stage, "", 1)
            if stage >= 1:
                for number in range(len(GLASSES)):
                    yield Sprite("glasses", gender, stage, "", number + 1)


def paint(sprite):
    """The sprite's pixels, with those of the layers that belong to it: {feature: RGBA bytes}."""
    head, number = Head(sprite.gender, sprite.stage), sprite.version - 1
    if sprite.feature == "hair":
        style, numbers = styles(sprite.gender, sprite.stage)[number]
        return hair(head, style, **numbers)
    if sprite.feature == "headgear":
        return hijab(head)
    return {sprite.feature: {
        "eye": lambda: face.eye(head),
        "iris": lambda: face.iris(head),
        "iris lighting": lambda: face.iris_lighting(head),
        "skin": lambda: face.skin(head),
        "skin lighting": lambda: face.skin_lighting(head, sprite.mood),
        "eyebrows": lambda: brows.eyebrows(head, sprite.mood, number),
        "facial hair": lambda: facial_hair(head, number),
        "glasses": lambda: glasses(head, number),
    }[sprite.feature]()}
