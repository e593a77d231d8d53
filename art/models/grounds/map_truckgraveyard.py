"""World 1: where the lorries ended. Something has taken to sawing them up, and doesn't stop at lorries."""
from ..kit.ground import rough
from ..kit.paint import darker, mixed, paint
from .landmarks import beam, block
from .map_oldroad import rail, roadside
from .works import BLUE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, barrels, container, lorry

OIL, TYRE = paint("#4A4648"), paint("#5C544E")


def model():
    land = roadside(scenery, 77, (-.8, 1.8, 5.2), tracks)
    land.air("Fumes", (-2.2, 4.9, 1.0), (2.6, -4.9, -.2))
    land.air("Sparks", (.9, 4.1, .5))
    land.air("Dust", (-9, 4.8, .6))
    return land.as_model()


def tracks(land):
    """Round and round, by something on chains; and what the lorries lost."""
    for x, y, wide in ((-.9, 2.6, .9), (3.2, -2.7, 1.1), (6.9, 1.9, .8)):
        land.puddle(x, y, wide, wide * .36, OIL)
    for side in (-.34, .34):
        for i in range(34):
            x = -1.5 + i * .28
            y = .2 + rough(x * .35, 3) * 2.1 + side
            land.stripe((x, y - .11), (x + .07, y + .11), .09, mixed(TYRE, land.colour["dust"], .35), .054)


def scenery(land):
    for at, turn, colour, size in (((-3.7, 5.2, 0), (0, 0, 8), OCHRE, .95), ((-3.5, 5.25, .95), (0, -5, -6), BLUE, .9), ((-1.0, 5.5, 0), (0, 0, 172), BLUE, .95),
                                   ((-1.2, 5.3, .98), (8, 9, 10), OCHRE, .85), ((1.7, 5.1, .1), (64, 0, 12), PALE, .95), ((-6.9, 5.3, 0), (0, 0, 20), PALE, 1.0),
                                   ((-9.4, 5.2, .1), (0, 14, -12), BLUE, 1.0), ((9.4, 5.0, 0), (0, 0, 28), OCHRE, 1.0), ((-7.4, -5.4, -.9), (20, 24, -10), BLUE, 1.0),
                                   ((4.9, -5.6, -1.0), (12, -30, 14), OCHRE, 1.0)):
        lorry(land, at, turn, colour, size)
    sawn(land, (.3, 4.15, 0), -8, PALE)
    sawn(land, (2.9, 4.3, 0), 26, BLUE)
    container(land, (-4.9, 4.15, 0), (0, 0, -14), RUST, .72)
    for x, y, count in ((-2.6, 4.0, 4), (-5.9, 4.0, 2), (8.1, 4.0, 3)):
        for i in range(count):
            beam(land, (x, y, i * .15), (x, y, i * .15 + .13), .25 - .02 * (i % 2), HOLE, 10)
            beam(land, (x, y, i * .15 + .06), (x, y, i * .15 + .14), .11, IRON, 8)
    barrels(land, 1.6, 4.0, 2)
    rail(land)
    land.boulders([(10.9, 4.6, .9, 2.0), (-11, 4.8, .8, 1.6)])
    land.rubble(26)
    land.pillars([(-8.9, -5.8, .8, 2.6), (8.7, -5.9, .9, 3.1), (10.6, -5.2, .8, 3.0), (1.2, -6.6, .7, 1.0), (-10.6, -5.2, .8, 2.9)])
    land.tear_crystals()


def sawn(land, at, turn, colour):
    """The front half; the cut is still bright."""
    with land.at(at, (0, 0, turn), .95):
        block(land, .55, 0, 1.1, .5, .12, IRON, z=.2)
        land.plate([(.42, .28), (.42, .92), (.82, .92), (.95, .62), (1.15, .56), (1.15, .28)], .62, colour, bevel=.04)
        land.plate([(.55, .62), (.55, .84), (.81, .84), (.92, .62)], .64, HOLE, bevel=0)
        for high in (.34, .52, .7):
            land.spike((.44, -.2 + high * .4, high), (.18, -.2 + high * .4, high - .06), .05, STEEL)
        block(land, .4, 0, .03, .56, .6, darker(PALE, .05), z=.3)
        beam(land, (.78, -.34, .18), (.78, .34, .18), .2, HOLE, 8)
        beam(land, (.78, -.36, .18), (.78, -.3, .18), .09, STEEL, 6)
