"""Paints all sprites of dogs and cats into the folder of the first argument and writes the table that says where they
sit; faces.py calls it."""
import csv
import os
import sys
from multiprocessing import Pool
from pathlib import Path

sys.path.insert(1, str(Path(__file__).resolve().parent.parent))
import breeds
import cats
import eyes
import faces
import layout
import muzzle
from brush import View
from painter import head

NUMBERS = faces.numbers()
MOODS = layout.MOODS


def save(pixels, *names, fills_face=False):
    faces.save(pixels, Path(sys.argv[1]), *(NUMBERS[name] for name in names), fills_face=fills_face)


def draw_breed(b):
    """Head, pattern and, for dogs, the muzzles of one breed. Returns the view that its places are measured in."""
    species, version = b['species'] + 's', b['number'] + 1
    view, pictures = head(b)
    for name, pixels in zip(('head-base', 'head-lighting', 'pattern-base', 'pattern-lighting'), pictures):
        save(pixels, f'{species}-stage0-{name}{version}', fills_face=True)
    if species == 'dogs':
        View.use(view)
        mask = pictures[0][..., 3] / 255
        for young, mood in [(False, mood) for mood in MOODS] + [(True, 'normal'), (True, 'happy')]:
            # Young dogs are never shown sad or angry; they have such muzzles so that each finds its way back to its own.
            moods = ('normal', 'sad', 'angry') if young and mood == 'normal' else (mood,)
            save(muzzle.draw(b, mask, mood, young).bytes(),
                 *(f'dogs-stage{0 if young else 1}-muzzle-{m}{version}' for m in moods), fills_face=True)
    return view


def draw_eyes(job):
    species, young, mood = job
    stage = 0 if young else 1
    groups = ['kitten' if young else 'cat'] if species == 'cat' else ['round'] if young else list(eyes.DOG_GROUPS)
    for group in dict.fromkeys(groups):
        for c, colour in enumerate(eyes.COLOURS):
            versions = [g * len(eyes.COLOURS) + c + 1 for g, other in enumerate(groups) if other == group]
            for side in ('left', 'right'):
                save(eyes.draw(species, colour, mood, group, young, side).bytes(),
                     *(f'{species}s-stage{stage}-{side}-eye-{mood}{version}' for version in versions))
    if species == 'cat':
        save(cats.snout(mood, young).bytes(), f'cats-stage{stage}-snout-{mood}')
        save(cats.muzzle(mood, young).bytes(), f'cats-stage{stage}-muzzle-{mood}')


if __name__ == '__main__':
    os.nice(5)
    all_breeds = breeds.load()
    with Pool() as pool:
        shared = pool.map_async(draw_eyes, [(s, young, mood) for s in ('dog', 'cat') for young in (False, True) for mood in MOODS], 1)
        views = pool.map(draw_breed, all_breeds, 1)
        shared.get()
    with open(Path(sys.argv[1]) / 'layout.csv', 'w', newline='', encoding='utf-8') as file:
        writer = csv.writer(file, lineterminator='\n')
        writer.writerow(['species', 'breed', 'stage', 'feature', 'mood', 'x', 'y', 'width', 'height'])
        writer.writerows(layout.table(all_breeds, views))
