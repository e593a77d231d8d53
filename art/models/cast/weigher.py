"""The weigher: he puts himself on the scales, and whatever they show, he adds to it."""
from mathutils import Vector

from ..kit.paint import DEEP, darker, paint
from ..kit.shape import SIDES
from .driftermauler import mauler

CAST, BAND, MARK = paint("#3C3E48"), paint("#8A5434"), paint("#D0BE8C")


def model():
    return mauler(speed=.95, adorn=weights)


def weights(shape):
    """The largest on his back, one on either fist."""
    weight(shape.on("chest"), Vector((-.10, 0, 1.02)), .44, (0, -16, 0))
    for side, name in SIDES:
        weight(shape.on("fore" + name), Vector((.43, side * .42, .14)), .30, (0, 0, 0))
        shape.on("chest").loft((-.05, side * .17, 1.05), (.20, side * .24, .62), [(0, .022, .03), (1, .022, .03)], DEEP, 4)


def weight(shape, at, size, turn):
    """Of cast iron, with a ring and with what it weighs."""
    with shape.at(at, turn, size):
        shape.loft((0, 0, 0), (0, 0, 1), [(0, .56, .56), (.06, .62, .62), (.2, .62, .62), (.42, .62, .62), (.62, .60, .60), (.74, .34, .34), (1, .20, .20)],
                   [darker(CAST), CAST, BAND, CAST, CAST, darker(CAST, .15)], 9)
        for k in (-1, 0, 1):
            shape.plate([(.58, .48), (.58, .60), (.66, .60), (.66, .48)], .07, MARK, middle=k * .15, bevel=0)
        for a, b in (((-.16, 1.0), (-.2, 1.22)), ((-.2, 1.22), (0, 1.36)), ((0, 1.36), (.2, 1.22)), ((.2, 1.22), (.16, 1.0))):
            shape.loft((0, a[0], a[1]), (0, b[0], b[1]), [(0, .055, .055), (1, .055, .055)], darker(CAST, .2), 5)
