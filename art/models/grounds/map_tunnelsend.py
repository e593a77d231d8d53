"""World 1: the last stop. The train came out of the mountain without anybody in it."""
from ..kit.paint import darker, lamp, paint
from .landmarks import arch, beam, block
from .map_quarry import bench
from .works import BLUE, CONCRETE, HOLE, IRON, LAMPLIGHT, OCHRE, PALE, RUST, WINDOW, barrels

STOP, CARRIAGE = lamp("#FF4A32"), paint("#5E7884")


def model():
    land = bench(scenery, 66)
    land.air("Fumes", (-4.2, 4.2, 1.0), (.2, 4.6, 1.0), size=.8)
    land.air("Dust", (-9, 4.0, .4))
    land.air("Ripples", (-4.5, -6.0, -1.45), (3.5, -6.0, -1.45), (7, -6, -1.45))
    return land.as_model()


def scenery(land):
    portal(land)
    carriage(land, (-1.0, 4.75, .05), (0, 0, -3), lit=2)
    carriage(land, (1.75, 4.9, .22), (-9, -7, 12), lit=0)
    with land.at((-7.6, 4.6, 0)):
        block(land, 0, 0, 2.2, .9, .3, CONCRETE)
        block(land, 0, .1, 2.3, .9, .1, RUST, z=1.35)
        for x in (-.95, 0, .95):
            beam(land, (x, 0, .3), (x, 0, 1.36), .05, IRON)
        block(land, -.1, -.36, 1.2, .05, .26, BLUE, z=.95)
        block(land, -.1, -.4, .9, .02, .07, PALE, z=1.05)
    signal(land, -2.85, 4.05)
    signal(land, 3.5, 4.25)
    for x in (-6.9, 5.8):
        with land.at((x, -5.5, -1.3), (16, 8, 12)):
            carriage(land, (0, 0, 0), (0, 0, 0), lit=0)
    barrels(land, -5.9, 4.0, 2)
    land.rubble(34, size=(.1, .26))
    land.pillars([(-8.9, -6.0, .9, 2.4), (8.8, -6.1, .9, 2.6)])
    land.tear_crystals()


def portal(land):
    """Where that of the quarry is, but larger, and with its lamps still on."""
    block(land, -4.3, 5.0, 3.0, 1.0, 1.75, darker(CONCRETE, .1))
    land.loft((-4.3, 4.42, .3), (-4.3, 4.6, .3), [(0, .95, .95), (1, .95, .95)], HOLE, 14)
    arch(land, -4.3, 4.42, 1.03, .14, (PALE, CONCRETE), start=-20, end=200, steps=11, z=.3)
    for x in (-5.3, -3.3):
        block(land, x, 4.36, .16, .05, .14, STOP, z=1.1)
        land.glow((x, 3.9, 0), 1.5, paint("#E87050"), .4)


def carriage(land, at, turn, lit):
    """Its doors were opened from inside."""
    with land.at(at, turn):
        for x in (-.8, .8):
            for dx in (-.18, .18):
                beam(land, (x + dx, -.36, .13), (x + dx, .3, .13), .13, HOLE, 8)
        block(land, 0, 0, 2.5, .7, .12, IRON, z=.18)
        block(land, 0, 0, 2.44, .66, .74, land.varied(CARRIAGE, .06), z=.3)
        block(land, 0, -.02, 2.46, .66, .1, OCHRE, z=.42)
        land.plate([(-.36, 1.02), (-.26, 1.15), (.26, 1.15), (.36, 1.02)], 2.5, IRON, across='x', bevel=.03)
        for i in range(5):
            block(land, -1.0 + i * .5, -.34, .3 if i != 2 else .36, .03, .3 if i != 2 else .62, WINDOW if i < lit else HOLE, z=.62 if i != 2 else .34)
        if lit:
            land.glow((-.6, -.9, 0), 1.5, LAMPLIGHT, .4)


def signal(land, x, y):
    beam(land, (x, y, 0), (x, y, 1.25), .045, IRON, 6)
    block(land, x, y - .04, .2, .1, .46, HOLE, z=1.1)
    block(land, x, y - .1, .11, .03, .11, STOP, z=1.36)
    land.glow((x, y - .6, 0), 1.1, paint("#E87050"), .35)
