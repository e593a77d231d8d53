"""The post gun: a sentry that was told to hold this place, and dug itself in. It shoots at everybody."""
from ..kit.paint import DEEP, IRON, IRON_LIGHT, darker, paint
from ..kit.shape import SIDES
from .machine import barrel
from .sentrymachine import sentry

DRAB, SAND, SIGN = paint("#5E6238"), paint("#7C6C50"), paint("#C9A23A")


def model():
    return sentry(DRAB, wide=1.12, high=.78, adorn=emplacement)


def emplacement(shape):
    """Sandbags on three sides, a shield, more barrels and a drum to feed them."""
    shape.on("root")
    for row, (count, z) in enumerate(((9, .11), (8, .31), (5, .51))):
        for i in range(count):
            with shape.at(turn=(0, 0, (i - (count - 1) / 2) * 27)):
                shape.loft((.74, -.18, z), (.74, .18, z), [(0, .07, .07), (.3, .125, .115), (.7, .125, .115), (1, .07, .07)],
                           darker(SAND, .16 * ((i + row) % 3)), 6)
    shield(shape)
    shape.on("barrel")
    for y in (.17, -.13):
        barrel(shape, (.40, y, 1.20), (1.12, y, 1.20), .05)
    shape.on("head").loft((-.12, -.24, 1.24), (-.12, -.42, 1.24), [(0, .15, .15), (.12, .17, .17), (.88, .17, .17), (1, .15, .15)], [DEEP, SAND, SIGN], 9)


def shield(shape):
    """Two slabs with a slit between them for the barrels."""
    shape.on("head")
    for side, _ in SIDES:
        shape.plate([(side * .26 + .02, .98), (side * .56 + .02, 1.04), (side * .52 + .02, 1.52), (side * .26 + .02, 1.62)], .05, DRAB, middle=.44, across="x",
                    bevel=.012)
        shape.plate([(side * .30 + .02, 1.08), (side * .48 + .02, 1.12), (side * .47 + .02, 1.18), (side * .30 + .02, 1.14)], .07, SIGN, middle=.44, across="x",
                    bevel=.008)
    shape.plate([(-.26, 1.34), (.30, 1.34), (.30, 1.62), (-.26, 1.62)], .05, DRAB, middle=.44, across="x", bevel=.012)
    shape.plate([(-.26, .98), (.30, .98), (.30, 1.08), (-.26, 1.08)], .05, IRON_LIGHT, middle=.44, across="x", bevel=.012)
    shape.loft((.30, .30, 1.30), (.44, .30, 1.30), [(0, .03, .03), (1, .03, .03)], IRON, 5)
