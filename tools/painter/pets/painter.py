"""Fits the head of a breed into the canvas and paints it."""
import numpy as np

import layout
from brush import SIZE, View
from head import Head

MARGIN = 8              # free pixels on each side of a head
LARGEST = 1.18          # how far a small drawing is enlarged at most; cats share sprites and are never enlarged

_heads = {}


def head(b):
    """The view that fits breed b into the canvas, and its head, head lighting, pattern and pattern lighting.
    Puppy and adult share them."""
    key = b['species'], b['number']
    if key not in _heads:
        view = (1.0, 0.0) if layout.is_settled(b) else fit(b)
        View.use(view)
        _heads[key] = view, [p.bytes() for p in Head(b).pictures()]
    return _heads[key]


def fit(b):
    """Draws the head small, measures it, and returns the zoom and the shift that fill the canvas."""
    small, down = .75, 50
    View.use((small, down))
    drawn = np.argwhere(Head(b).all > .1)
    (top, left), (bottom, right) = drawn.min(0), drawn.max(0) + 1
    zoom = small * (SIZE - 2 * MARGIN) / max(right - left, bottom - top)
    zoom = min(zoom, LARGEST if b['species'] == 'dog' else 1)
    middle = ((top + bottom) / 2 - down) / small
    return zoom, SIZE / 2 - middle * zoom
