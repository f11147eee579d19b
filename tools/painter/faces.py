#!/usr/bin/env python3
"""Draws the layers that faces are put together from.

    faces.py FOLDER

fills FOLDER with a picture for each number of assets/faces/sprites.csv: `small` holds them for faces of 200 pixels,
`large` as they were drawn. Beside them lies layout.csv, the places of the eyes and snouts of dogs and cats.

Drawing takes minutes of processor time, so what is finished is kept in the user's cache, under a hash of these programs
and their tables, and taken from there by every copy of the project."""
import csv
import hashlib
import os
import shutil
import struct
import subprocess
import sys
import tempfile
import zlib
from pathlib import Path

import numpy as np

HERE = Path(__file__).resolve().parent
TABLES = HERE.parent.parent / 'assets' / 'faces'
KEPT = 4        # finished sets in the cache: a few branches of the project


def numbers():
    """The number of each sprite by its name."""
    with open(TABLES / 'sprites.csv', newline='', encoding='utf-8') as file:
        return {row['sprite']: row['number'] for row in csv.DictReader(file)}


def save(pixels, folder, *numbers, fills_face):
    """One sprite in both sizes, under one or more numbers. A sprite that doesn't fill the face has only its own size."""
    large = png(pixels)
    small = png(scaled(pixels, 200)) if fills_face else None
    first = numbers[0]
    (folder / 'large' / f'{first}.png').write_bytes(large)
    if small:
        (folder / 'small' / f'{first}.png').write_bytes(small)
    else:
        os.link(folder / 'large' / f'{first}.png', folder / 'small' / f'{first}.png')
    for other in numbers[1:]:
        for size in ('large', 'small'):
            os.link(folder / size / f'{first}.png', folder / size / f'{other}.png')


def png(pixels):
    """RGBA bytes as a PNG file. Colours are rounded to steps of four, which nobody sees in a translucent layer and which
    makes the files a third smaller."""
    p = pixels.copy()
    p[..., :3] = np.minimum((p[..., :3].astype(np.uint16) + 2) // 4 * 4, 255)
    p[p[..., 3] == 0] = 0
    h, w = p.shape[:2]
    plain = p.reshape(h, w * 4)
    left, up = plain.copy(), plain.copy()       # differences from the neighbours; each row takes the smallest
    left[:, 4:] -= plain[:, :-4]
    up[1:] -= plain[:-1]
    rows = np.stack([plain, left, up])
    best = np.minimum(rows, 0 - rows).sum(2, dtype=np.uint32).argmin(0)
    data = np.concatenate([best.astype(np.uint8)[:, None], rows[best, np.arange(h)]], 1).tobytes()

    def chunk(kind, content):
        return struct.pack('>I', len(content)) + kind + content + struct.pack('>I', zlib.crc32(kind + content))

    return (b'\x89PNG\r\n\x1a\n' + chunk(b'IHDR', struct.pack('>IIBBBBB', w, h, 8, 6, 0, 0, 0))
            + chunk(b'IDAT', zlib.compress(data, 6)) + chunk(b'IEND', b''))


def scaled(pixels, size):
    """RGBA bytes as a smaller square: each new pixel is the mean of exactly what it covers, colours by their opacity.
    Twice the size must be a multiple of the new one."""
    p = pixels.astype(np.float32)
    p[..., :3] *= p[..., 3:]
    step = 2 * p.shape[0] // size
    if step % 2:
        p = p.repeat(2, 0)
    else:
        step //= 2
    p = p.reshape(size, step, *p.shape[1:]).mean(1)
    if p.shape[1] % size:
        p = p.repeat(2, 1)
    p = p.reshape(size, size, step, 4).mean(2)
    p[..., :3] /= np.maximum(p[..., 3:], 1e-3)
    return np.clip(p + .5, 0, 255).astype(np.uint8)


def program():
    """A hash of everything that the pictures depend on."""
    seen = hashlib.sha256()
    for path in sorted([*HERE.rglob('*.py'), *TABLES.glob('*.csv')]):
        seen.update(path.name.encode() + b'\0' + path.read_bytes())
    return seen.hexdigest()[:20]


def draw(folder):
    for size in ('small', 'large'):
        (folder / size).mkdir()
    single = {**os.environ, 'OPENBLAS_NUM_THREADS': '1'}        # each painter has a process for each core already
    painters = [subprocess.Popen([sys.executable, '-B', HERE / kind / 'draw.py', folder], env=single)
                for kind in ('pets', 'people')]
    if any([painter.wait() for painter in painters]):
        sys.exit('The faces could not be drawn; the reason stands above.')


def main(target):
    cache = Path(os.environ.get('XDG_CACHE_HOME') or Path.home() / '.cache') / 'tavrine-faces'
    finished = cache / program()
    if not finished.exists():
        cache.mkdir(parents=True, exist_ok=True)
        with tempfile.TemporaryDirectory(dir=cache, prefix='drawing-') as folder:
            draw(Path(folder))
            if not finished.exists():           # another copy may have been faster
                shutil.copytree(folder, finished, copy_function=os.link)
    os.utime(finished)
    others = sorted((path for path in cache.iterdir() if len(path.name) == 20), key=os.path.getmtime)
    for old in others[:-KEPT]:
        shutil.rmtree(old, ignore_errors=True)
    shutil.rmtree(target, ignore_errors=True)
    shutil.copytree(finished, target, copy_function=link)


def link(source, target):
    """The cache may lie on another disk."""
    try:
        os.link(source, target)
    except OSError:
        shutil.copyfile(source, target)


if __name__ == '__main__':
    main(Path(sys.argv[1]))
