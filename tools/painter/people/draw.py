"""Paints all sprites of people into the folder of the first argument; faces.py calls it."""
import os
import sys
from multiprocessing import Pool
from pathlib import Path

sys.path.insert(1, str(Path(__file__).resolve().parent.parent))
import faces
from sprites import catalogue, paint

# How the registry names each feature.
SEGMENTS = {
    "eye": "eye-base", "iris": "iris-base", "iris lighting": "iris-lighting", "skin": "base", "skin lighting": "lighting",
    "eyebrows": "eyebrows", "facial hair": "facial-hair", "hair": "hair-base", "hair lighting": "hair-lighting",
    "hair accessory": "hair-accessory-base", "hair accessory lighting": "hair-accessory-lighting",
    "headgear": "headgear-base", "headgear lighting": "headgear-lighting", "glasses": "glasses",
}
NUMBERS = faces.numbers()


def draw(sprite):
    """A sprite with the layers that come with it."""
    for feature, pixels in paint(sprite).items():
        mood = f"-{sprite.mood}" if sprite.mood else ""
        name = f"{sprite.gender}-stage{sprite.stage}-{SEGMENTS[feature]}{mood}{sprite.version or ''}"
        faces.save(pixels, Path(sys.argv[1]), NUMBERS[name], fills_face=True)


if __name__ == "__main__":
    os.nice(5)
    # Babies of both genders share their sprites.
    wanted = [sprite for sprite in catalogue() if sprite.stage or sprite.gender == "male"]
    with Pool() as pool:
        pool.map(draw, wanted, 4)
