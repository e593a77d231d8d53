"""Wheels, legs and lamps that the squad's machines share."""
from ..kit.paint import BOOTS, DARK, GUN, STEEL, TORSO
from ..kit.shape import SIDES

TYRE = TORSO


def wheel(shape, name, centre, radius=.36, width=.30, sides=12, parent="root"):
    """Treads in two shades show that it turns; it looks the same again after a sixth of a turn."""
    x, y, z = centre
    shape.bone(name, parent, centre)
    half = width / 2
    shape.loft((x, y - half, z), (x, y + half, z), [(0, radius * .74, radius * .74), (.16, radius * .97, radius * .97), (.5, radius, radius),
                                                    (.84, radius * .97, radius * .97), (1, radius * .74, radius * .74)],
               [GUN, TYRE, TYRE, GUN], sides)
    for side, _ in SIDES:
        out = y + side * half
        shape.loft((x, out - side * .03, z), (x, out + side * .028, z),
                   [(0, radius * .56, radius * .56), (.6, radius * .52, radius * .52), (1, radius * .40, radius * .40)], BOOTS, 6)
        shape.loft((x, out, z), (x, out + side * .05, z), [(0, radius * .2, radius * .2), (1, radius * .15, radius * .15)], DARK, 6)
    # Blocks of the tread
    with shape.at(centre):
        for i in range(6):
            with shape.at((0, 0, 0), (0, 60 * i, 0)):
                shape.plate([(-.065, radius * .93), (.065, radius * .93), (.05, radius * 1.035), (-.05, radius * 1.035)], width * .82, GUN,
                            bevel=.012)


def hatch(shape, at, radius=.14):
    x, y, z = at
    shape.loft((x, y, z - .02), (x, y, z + .035), [(0, radius, radius), (.6, radius, radius), (1, radius * .8, radius * .8)], STEEL, 8)
