"""World 1: where every load was weighed. The weights still stand in a row, the largest last."""
import math

from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_oldroad import STRIPE, rail, roadside
from .works import BLUE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, hoop, lorry, truss

PLATFORM, FACE = paint("#7C7F80"), lamp("#B4A988", .5)


def model():
    land = roadside(scenery, 58, (-.6, 1.7, 5.0), scales)
    land.air("Dust", (-9, 4.8, .6), (3.4, 4.2, .2))
    return land.as_model()


def scales(land):
    """As long as a lorry, and lower than the road: something sits on it that nobody sees."""
    left, right, near, far = .2, 5.6, -1.85, 1.45
    land.flat([(left - .2, near - .16), (right + .2, near - .16), (right + .2, far + .16), (left - .2, far + .16)], .05, mixed(PLATFORM, HOLE, .55))
    for i in range(6):
        for row in range(2):
            x, y = left + i * .9, near + row * 1.65
            land.flat([(x + .03, y + .03), (x + .87, y + .03), (x + .87, y + 1.62), (x + .03, y + 1.62)], .058, land.varied(PLATFORM, .07))
            for k in range(3):
                land.stripe((x + .2 + k * .24, y + .5), (x + .2 + k * .24, y + 1.15), .05, darker(PLATFORM, .14), .066)
    for i in range(13):
        for y in (near - .14, far + .02):
            x = left + i * .42
            land.flat([(x, y), (x + .2, y), (x + .32, y + .12), (x + .12, y + .12)], .066, mixed(OCHRE, land.colour["dust"], .25))


def scenery(land):
    for i, size in enumerate((.42, .56, .72, .9, 1.12)):
        weight(land, (-4.35, -3.55, -2.5, -1.15, .5)[i], 4.3 + size * .3, size)
    dial(land, 2.45, 4.7, 1.05, .82)
    block(land, 2.45, 4.85, .5, .4, 1.0, IRON)
    block(land, 2.45, 4.75, 1.1, .8, .2, PALE)
    lorry(land, (-6.8, 5.2, .1), (0, 0, 4), BLUE, .85)
    truss(land, (-7.9, 4.3, 0), (-7.9, 4.3, 1.7), .4, OCHRE, thick=.05)
    rail(land)
    land.boulders([(9.6, 5.4, 1.0, 2.4), (8.3, 6.5, .7, 2.3), (10.6, 4.4, .8, 1.7), (-10.6, 4.7, .8, 1.6)])
    land.rubble(30)
    land.pillars([(-8.7, -5.8, .8, 3.0), (8.5, -5.9, .9, 3.1), (-9.4, -5.5, .9, 2.4), (9.2, -5.6, 1.0, 2.6), (-3.0, -6.5, .5, .8), (10.6, -5.2, .8, 3.0)])
    for x, size, tilt in ((-6.9, .9, 16), (4.7, 1.05, -24)):
        with land.at((x, -5.1, -.75), (0, tilt, 0)):
            weight(land, 0, 0, size)
    land.tear_crystals()


def weight(land, x, y, size):
    """Cast iron with a ring to lift it by, if anybody could."""
    land.loft((x, y, 0), (x, y, size), [(share, size * wide, size * wide * .8) for share, wide in
                                         ((0, .5), (.06, .54), (.56, .54), (.66, .46), (.74, .24), (.9, .2), (1, .2))],
              [darker(IRON), IRON, RUST, IRON, IRON, STEEL], 12)
    hoop(land, (x, y, size * 1.1), size * .17, size * .045, STEEL, 9)
    for i in range(max(1, round(size * 4))):
        block(land, x + (i - (round(size * 4) - 1) / 2) * .13 * size ** .3, y - size * .43, .06, .03, size * .2, STRIPE, z=size * .24)


def dial(land, x, y, z, radius):
    """It stands at its end, and has gone on pushing."""
    def around(share, far):
        angle = math.radians(220 - 260 * share)
        return x + math.cos(angle) * far, z + math.sin(angle) * far

    land.plate([(x + math.cos(i * math.pi / 10) * radius, z + math.sin(i * math.pi / 10) * radius) for i in range(20)], .16, FACE, middle=y, bevel=.02)
    hoop(land, (x, y - .06, z), radius, .07, OCHRE, 18)
    for i in range(9):
        (left, low), (right, high) = around(i / 8, radius * .68), around(i / 8, radius * .88)
        beam(land, (left, y - .1, low), (right, y - .1, high), .035 if i < 7 else .05, HOLE if i < 7 else RUST)
    left, low = around(1.04, radius * .84)
    beam(land, (x, y - .13, z), (left, y - .13, low), .05, RUST)
    beam(land, (x, y - .2, z), (x, y - .08, z), .11, IRON, 8)
