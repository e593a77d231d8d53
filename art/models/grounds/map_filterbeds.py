"""World 2: the yard of the waterworks, between its pump house and its basins."""
import math

from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import darker, mixed, paint
from .landmarks import block
from .map_greensink import COLOURS, DEEP, LIGHT, MOSS, SHALLOW, bush, reeds, tree
from .site import Site
from .works import BLUE, CONCRETE, OCHRE, PALE, STEEL, barrels, chimney, disc, hall, hoop, pipe, tank

YARD, BRICK, SCUM = paint("#908C8A"), paint("#8E6E5C"), paint("#6C8458")


def model():
    land = yard(scenery)
    land.air("Leaves", (-8.8, 4.3, -.4), (8.6, 4.3, -.4))
    land.air("Ripples", (2.2, 5.3, .14), (-6.7, -6.0, .14), (4.0, -6.0, .14), (9, -5.8, .14))
    return land.as_model()


def yard(scenery, seed=74):
    """Paved, and drained into the basins before it."""
    land = Site(LIGHT, COLOURS, seed)
    land.plain(-9, 9.5, colour=lambda x, y: mixed(land.soil(x, y), land.colour["low"], .4))
    land.paving(-4.2, 4.2, 1.7, 1.4, lambda x, y: mixed(YARD, land.soil(x, y), .3 + .3 * smooth(0, .5, rough(x * .3, y * .4))),
                lambda x, y: .04 + .4 * smooth(2.6, 4, abs(y)), gap=.025, stagger=0)
    for x, y in ((-1.8, -2.1), (5.0, .7), (-8.6, -2.1)):
        drain(land, x, y)
    land.puddle(1.6, 2.7, 1.1, .36, paint("#688488"))
    land.puddle(7.2, -2.8, .9, .34, paint("#688488"))
    for x in range(-10, 11, 4):
        land.glow((x, -7.8, 0), 3.8, paint("#24404A"), .6)
    land.outlined(lambda: scenery(land))
    for x, y in ((-4, -4.9), (1.4, -4.9), (6.6, -4.9), (3.4, 4.3), (-9.3, -4.8)):
        reeds(land, x, y, 0, 3)
    land.grass(50)
    return land


def drain(land, x, y):
    land.stripe((x - .45, y), (x + .45, y), .6, darker(YARD, .14))
    for i in range(6):
        land.stripe((x - .33 + i * .13, y - .22), (x - .33 + i * .13, y + .22), .06, darker(YARD, .4), .028)


def scenery(land):
    hall(land, -2.6, 4.9, 4.0, 1.1, 1.1, BRICK, BLUE, .4)
    chimney(land, -5.1, 4.7, .36, 2.5, BRICK, PALE)
    for x in (-3.8, -2.2):
        pipe(land, [(x, 4.4, .62), (x, 4.02, .62), (x, 4.02, -.1)], .16, STEEL)
    pipe(land, [(-.6, 4.6, .7), (.5, 4.6, .7), (.5, 4.6, 0)], .2, BLUE)
    hoop(land, (0, 4.33, .72), .22, .035, OCHRE, 8)
    basin(land, 2.2, 5.5, 1.4, SHALLOW, 20)
    for x, filling, turn in ((-6.7, DEEP, 30), (-1.3, SHALLOW, None), (4.0, SCUM, 50), (9.3, DEEP, None)):
        basin(land, x, -6.85, 2.3, filling, turn)
    tank(land, -6.9, 4.9, .8, 1.0, STEEL, PALE, MOSS)
    for x, y, size in ((-8.8, 4.4, 1.1), (8.6, 4.5, 1.0), (10.4, 4.2, 1.1), (7.2, 6.0, .7)):
        tree(land, x, y, size)
    for at in ((-.8, 4.2, .1), (-4.6, 4.1, .1), (-1.4, 4.7, 1.35)):
        bush(land, at, .3)
    barrels(land, -6.2, 4.0, 3)
    land.tear_crystals()


def basin(land, x, y, radius, filling, turn):
    with land.at((x, y, 0)):
        for share, lift, shade in ((1, .1, .25), (.86, .108, 0), (.55, .116, .1)):
            land.flat([(math.cos(i * math.pi / 10) * radius * share, math.sin(i * math.pi / 10) * radius * share) for i in range(20)], lift,
                      darker(filling, shade))
        for i in range(20):
            with land.at(turn=(0, 0, 18 * i)):
                block(land, 0, radius, radius * .33, .2, .3, land.varied(mixed(CONCRETE, MOSS, land.luck.uniform(0, .35)), .06))
        disc(land, 0, 0, 0, .26, .55, CONCRETE, 8)
        if turn is not None:  # or its bridge is gone
            land.moving("scraper", (0, 0, 0), radius / 2.3, 90 + turn)
