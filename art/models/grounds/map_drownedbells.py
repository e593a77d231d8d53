"""World 2: the church of the drowned town. Its tower leans; what hangs in it rings by itself."""
from ..kit.paint import darker, lamp, mixed, paint
from ..props.landmarks import BELL
from .landmarks import arch, beam, block
from .map_greensink import bush, sink, tree, vine
from .works import HOLE, IRON, PALE, RUST, WINDOW, disc

STONE, SLATE, BRONZE = paint("#98988E"), paint("#4E6E74"), paint("#A8905A")


def model():
    land = sink(scenery, 33, aisle)
    land.air("Candles", (-2.9, 3.75, .1), (.6, 3.8, .1), (2.4, 3.8, .1))
    return land.as_model()


def aisle(land):
    """The floor of the nave; the walls have gone."""
    for i in range(9):
        x = -3.2 + i * 1.25
        for y in (-2.5, 2.2):
            if land.luck.random() < .8:
                for size, shade in ((.3, .45), (.22, .1)):
                    land.flat([(x + a * size, y + b * size * .8) for a, b in ((-1, -.6), (-.6, -1), (.6, -1), (1, -.6), (1, .6), (.6, 1), (-.6, 1), (-1, .6))],
                              .06 - shade * .01, mixed(darker(STONE, shade), land.colour["dust"], .3))


def scenery(land):
    tower(land)
    nave(land)
    for at, turn, size in (((-.5, 4.25, .42), (68, 0, -34), 1.0), ((-5.2, 4.2, .05), (0, 14, 0), .8), ((6.4, -5.2, -.75), (62, 0, 40), 1.5), ((-7.3, -5.2, -.95), (0, -22, 0), 1.2)):
        with land.at(at, turn, size):
            bell(land)
    for x, y in ((-2.9, 3.75), (.6, 3.8), (2.4, 3.8)):
        for dx, tall in ((0, .2), (.16, .14), (-.15, .1)):
            beam(land, (x + dx, y, 0), (x + dx, y, tall), .04, PALE, 5)
            land.spike((x + dx, y, tall), (x + dx, y, tall + .13), .035, WINDOW)
        land.glow((x, y - .2, 0), 1.3, paint("#E8C080"), .4)
    for x, size in ((-9.0, 1.15), (-7.0, .9), (8.4, 1.0), (10.2, 1.2)):
        tree(land, x, land.back(x) - .3, size)
    for x in (-10.2, -8.0, 9.3):
        vine(land, x)
    for at in ((-1.9, 4.2, .1), (3.3, 4.3, .1)):
        bush(land, at, .3)
    land.rubble(22)
    land.pillars([(-8.9, -6.0, .9, 2.4), (8.7, -6.1, .9, 2.5), (9.5, -5.7, .9, 2.4)])
    land.tear_crystals()


def tower(land):
    """Sunk to its belfry."""
    with land.at((-3.4, 4.9, -.1), (0, 6, 0)):
        block(land, 0, 0, 1.5, 1.0, .75, STONE)
        block(land, 0, 0, 1.64, 1.12, .1, darker(STONE, .2), z=.72)
        for x in (-.64, .64):
            block(land, x, 0, .26, .9, 1.0, STONE, z=.8)
        block(land, 0, .45, 1.3, .06, 1.0, HOLE, z=.8)
        block(land, 0, 0, 1.7, 1.2, .16, darker(STONE, .1), z=1.74)
        land.loft((0, 0, 1.9), (0, 0, 2.7), [(0, 1.1, .8), (1, .05, .05)], SLATE, 4)
        beam(land, (-.6, -.1, 1.68), (.6, -.1, 1.68), .06, RUST)
        land.moving("bell", (0, -.12, 1.66), .95)


def nave(land):
    """Two arches and a window."""
    for x in (.2, 1.9):
        arch(land, x, 4.75, .78, .11, (STONE, darker(STONE, .12)), steps=9, z=.75)
        for side in (-.78, .78):
            block(land, x + side, 4.75, .3, .36, .8, STONE)
            block(land, x + side, 4.75, .4, .46, .1, darker(STONE, .15), z=.7)
    block(land, 1.05, 5.25, 3.6, .2, 1.5, darker(STONE, .34))
    for x, colour in ((.2, "#78B8B0"), (1.9, "#C8A060")):
        land.plate([(x - .34, .4), (x - .34, 1.05), (x, 1.4), (x + .34, 1.05), (x + .34, .4)], .04, lamp(colour, .5), middle=5.12, bevel=0)
        for dx in (-.12, .12):
            beam(land, (x + dx, 5.08, .4), (x + dx, 5.08, 1.28), .02, HOLE)
        beam(land, (x - .34, 5.08, .85), (x + .34, 5.08, .85), .02, HOLE)


def bell(land):
    """Its mouth below."""
    land.loft((0, 0, 0), (0, 0, .78), BELL, [darker(BRONZE, .35), BRONZE, BRONZE, darker(BRONZE, .2), BRONZE, BRONZE], 12)
    disc(land, 0, 0, -.02, .4, .015, HOLE, 12)
    land.loft((0, 0, .76), (0, 0, .88), [(0, .07, .07), (1, .07, .07)], IRON, 6)
