"""World 2: the grain that was kept here began to grow, and then to breathe."""
import math

from ..kit.ground import rough
from ..kit.paint import darker, lamp, mixed, paint
from .map_greensink import MOSS, sink, tree, vine
from .works import BLUE, CONCRETE, HOLE, IRON, PALE, STEEL, pipe, truss

CAP, SPOTS, FLESH, MOULD = paint("#A0B048"), lamp("#E8F08C", .55), paint("#C8C49C"), paint("#7E8C58")


def model():
    land = sink(scenery, 19, mould)
    land.air("Fireflies", (-1.6, 4.5, 1.2), (1.4, 4.3, .8), (5, -3.6, .2))
    return land.as_model()


def mould(land):
    """It spreads over the slabs, one ring around the other."""
    for x, y, size in ((.4, -1.1, 1.0), (4.4, 1.5, 1.2), (7.6, -1.2, .8), (-1.8, 2.9, .9)):
        for ring, shade in ((1, .3), (.72, .55), (.42, .35)):
            land.flat([(x + math.cos(i * math.pi / 9) * size * ring * (1 + .5 * rough(x + math.cos(i * .7), y + math.sin(i * .7))),
                        y + math.sin(i * math.pi / 9) * size * ring * .6 * (1 + .5 * rough(y + math.cos(i * .7), x + math.sin(i * .7))))
                       for i in range(18)], .056 + .008 * (1 - ring), mixed(land.colour["dust"], MOULD, shade))


def scenery(land):
    for x, y, radius, high in ((-3.7, 5.0, .78, 1.75), (-2.0, 5.2, .78, 1.9), (1.9, 5.0, .7, 1.5)):
        silo(land, x, y, radius, high)
    pipe(land, [(-3.7, 4.6, 1.5), (-2.0, 4.6, 1.55), (.0, 4.6, 1.1), (.0, 4.6, 0)], .1, STEEL)
    with land.at((.35, 4.9, .4), (0, 78, 6)):  # one has burst
        land.loft((0, 0, -.9), (0, 0, .8), [(0, .6, .6), (.5, .62, .62), (1, .58, .58)], [PALE, BLUE], 14)
        land.loft((0, 0, .79), (0, 0, .82), [(0, .5, .5), (1, .5, .5)], HOLE, 14)
    for x, y, size in ((1.25, 4.15, .52), (.75, 4.05, .3), (-.7, 4.15, .42), (-2.9, 4.1, .36), (2.8, 4.1, .34), (-4.7, 4.2, .5), (3.3, 4.35, .5), (-1.35, 4.05, .24)):
        mushroom(land, (x, y, 0), size)
    for x, y, z, size in ((-3.3, 4.4, 1.1, .3), (-2.5, 4.55, 1.3, .26), (2.2, 4.4, .9, .26), (-1.6, 4.5, .7, .22)):
        mushroom(land, (x, y, z), size)
    for x, size in ((-9.0, 1.15), (-7.0, .9), (8.4, 1.0), (10.2, 1.2)):
        tree(land, x, land.back(x) - .3, size)
    for x in (-10.2, -8.0, -6.1, 9.3):
        vine(land, x)
    for x, z, size in ((-7.6, -.9, .8), (-6.9, -.9, .5), (6.3, -.9, .9), (7.2, -.9, .55)):
        mushroom(land, (x, -5.3, z), size)
    land.rubble(18)
    land.pillars([(-8.9, -6.0, .9, 2.4), (8.7, -6.1, .9, 2.5), (-9.7, -5.6, .8, 2.2), (9.5, -5.7, .9, 2.4)])
    land.tear_crystals()


def silo(land, x, y, radius, high):
    land.loft((x, y, 0), (x, y, high), [(s, radius * w, radius * w) for s, w in ((0, 1.05), (.1, 1.05), (.11, 1), (.5, 1), (.62, 1), (.95, 1), (1, .9))],
              [IRON, CONCRETE, PALE, BLUE, PALE, IRON], 16)
    land.loft((x, y, high), (x, y, high + radius * .5), [(0, radius * .95, radius * .95), (1, .1, .1)], mixed(STEEL, MOSS, .5), 16)
    truss(land, (x + radius * .4, y - radius * .95, 0), (x + radius * .4, y - radius * .95, high), .16, IRON, thick=.02)


def mushroom(land, at, size):
    x, y, z = at
    land.loft((x, y, z), (x + .08 * size, y, z + size), [(0, .2 * size, .2 * size), (.5, .13 * size, .13 * size), (1, .16 * size, .16 * size)], FLESH, 7)
    top = (x + .08 * size, y, z + size * .92)
    land.loft(top, (top[0], y, top[2] + size * .5), [(s, size * w, size * w * .9) for s, w in ((0, .6), (.12, .72), (.5, .62), (.85, .34), (1, .05))],
              [darker(CAP, .3), CAP, CAP, mixed(CAP, FLESH, .3)], 10)
    for i in range(4):
        land.ball((top[0] + (i - 1.5) * .26 * size, y - size * (.5 - .06 * abs(i - 1.5)), top[2] + size * (.24 + .1 * (i % 2))), .07 * size, SPOTS)
