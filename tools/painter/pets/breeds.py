"""Reads the two tables: families hold the numbers that relatives share, a breed only its own."""
import csv
from pathlib import Path

FOLDER = Path(__file__).resolve().parents[3] / 'assets' / 'faces'


def load():
    families = {}
    for row in read('families.csv'):
        family = dict(families.get(row.pop('like', ''), {}))
        family.update(row)
        families[family['family']] = family
    return [breed(row, families[row['family']]) for row in read('breeds.csv')]


def read(name):
    """The filled cells of each row; numbers as numbers."""
    with open(FOLDER / name, newline='', encoding='utf-8') as file:
        for row in csv.DictReader(file):
            yield {key: value(cell) for key, cell in row.items() if cell != ''}


def value(cell):
    try:
        return float(cell)
    except ValueError:
        return cell


def breed(row, family):
    """Texts that neither table fills are empty, numbers are 0."""
    b = Breed(family)
    b.update(row)
    b['number'] = int(b['number'])
    b['coats'] = [coat(text) for text in b['coats'].split()]
    return b


def coat(text):
    """`gold:cba168/503d2b/ede0cb` is a colour word, then head, pattern and (cats) snout."""
    word, colours = text.split(':')
    return word, *colours.split('/')


class Breed(dict):
    TEXTS = ('folds', 'pattern', 'under', 'over')

    def __missing__(self, key):
        return '' if key in self.TEXTS else 0
