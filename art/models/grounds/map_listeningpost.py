"""World 3: a post that was built to listen. Its guns still decide what may make a noise."""
import math

from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_riftshelf import GLASS, OLD, OLD_DARK, ledge
from .works import CONCRETE, IRON, OCHRE, PALE, STEEL, disc, railing, truss

HEARD, WARNED = lamp("#7CE0DC", .8), paint("#A87E4C")


def model():
    land = ledge(scenery, 44, ranges)
    land.air("Motes", (-8.6, 3.9, .5), (2.9, 4.3, .4), (-2, -4.6, 0))
    return land.as_model()


def ranges(land):
    """How far the guns reach, painted around where they stand."""
    for radius, wide in ((1.3, .1), (2.5, .07)):
        points = [(6.0 + math.cos(math.radians(a)) * radius, math.sin(math.radians(a)) * radius) for a in range(0, 361, 12)]
        for i, (a, b) in enumerate(zip(points, points[1:])):
            if i % 5 != 4:
                land.stripe(a, b, wide, mixed(WARNED, land.colour["dust"], .35), .054)
    for turn in (0, 90, 180, 270):
        a = math.radians(turn)
        land.stripe((6 + math.cos(a) * 1.5, math.sin(a) * 1.5), (6 + math.cos(a) * 2.3, math.sin(a) * 2.3), .06, mixed(WARNED, land.colour["dust"], .35), .054)


def scenery(land):
    bowl(land, (-2.1, 4.9, .85), 1.05)
    land.moving("radar", (-4.3, 4.3, 0), 1.05)
    land.moving("radar", (.4, 4.4, 0), .8)
    land.moving("radar", (3.2, 4.4, 0), 1.0)
    for x, high in ((1.7, 2.7), (-6.3, 2.2)):
        truss(land, (x, 5.1, 0), (x, 5.1, high), .3, STEEL, .08, .04)
        for share in (.4, .62, .84):
            beam(land, (x - .3, 5.0, high * share), (x + .3, 5.0, high * share), .025, PALE)
        land.ball((x, 5.1, high), .07, HEARD)
    block(land, 1.7, 4.55, 1.1, .7, .6, OLD)
    block(land, 1.7, 4.55, 1.24, .84, .1, IRON, z=.6)
    block(land, 1.6, 4.18, .6, .03, .16, HEARD, z=.3)
    land.glow((1.6, 3.8, 0), 1.4, paint("#80C8C8"), .4)
    for row, count in ((0, 7), (1, 6)):
        for i in range(count):
            land.ball((-3.2 + (i + row * .5) * .34, 3.95, .1 + row * .17), (.2, .15, .11), land.varied(mixed(OCHRE, OLD, .5), .2), rough=.06, seed=i)
    railing(land, -12, 12, -4.3, .05, .35, STEEL)
    for x, y, size, count in ((-8.6, 3.8, 1.1, 6), (9.9, 3.6, 1.0, 5), (-10.0, -4.0, .6, 4)):
        land.crystals(x, y, size, count, GLASS)
    land.boulders([(8.9, 5.2, .8, 2.0), (-9.6, 5.2, .7, 1.4)])
    land.rubble(20)
    for x, y, z, size in ((-6.3, -5.7, 0, .55), (5.1, -5.9, -.2, .48), (8.8, -5.7, .2, .85)):
        land.moving("driftrock", (x, y, z), size)
    land.tear_crystals()


def bowl(land, at, radius):
    """The great ear. It has turned towards the tear and cannot turn back."""
    x, y, z = at
    block(land, x, y, 1.1, .9, .3, CONCRETE)
    land.loft((x, y, .2), (x, y, z), [(0, .3, .3), (1, .14, .14)], STEEL, 8)
    with land.at(at, (52, 30, 0)):
        land.loft((0, 0, -.1), (0, 0, radius * .42), [(0, .1, .1), (.45, radius * .7, radius * .7), (1, radius, radius)], [OLD_DARK, OLD], 16)
        disc(land, 0, 0, radius * .41, radius * .93, .01, darker(OLD, .25))
        disc(land, 0, 0, radius * .43, radius * .55, .01, darker(OLD, .4))
        for i in range(3):
            a = i * 2.09
            beam(land, (math.cos(a) * radius * .8, math.sin(a) * radius * .8, radius * .4), (0, 0, radius * 1.1), .03, IRON)
        land.ball((0, 0, radius * 1.12), .09, HEARD)
