"""World 2: a pier with water on both sides, and the freighter that rolled over beside it."""
from ..kit.ground import rough
from ..kit.paint import darker, mixed, paint
from .landmarks import beam, block
from .map_greensink import COLOURS, DEEP, MOSS, SHALLOW, bush, lilies, reeds
from .site import Site
from .works import BLUE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, barrels, container, disc, truss

LIGHT = {"sun": "FFF0D8", "sunStrength": .88, "sky": "94A8B8", "ground": "34485A", "haze": "B0CCC4", "depth": "1F4A4C",
         "leftTint": "948472", "rightTint": "6C7686"}
PLANK, WET, PILE = paint("#8E877C"), paint("#737872"), paint("#5A5048")
WATER = -.6


def model():
    land = pier(scenery)
    lilies(land, -6.2, -4.8, WATER)
    for x, y in ((-8.5, -5.6), (-2.8, -5.5), (8.2, -5.6), (-6.4, 5.3), (-9, 5.6), (8.4, 5.4), (3.2, 6.6), (7.2, 6.8)):
        reeds(land, x, y, WATER)
    land.moving("buoy", (5.9, -5.4, WATER), .9)
    land.moving("buoy", (-7.4, 6.3, WATER), .7)
    land.air("Ripples", (-8, -5.4, WATER + .02), (2, -5.5, WATER + .02), (5.9, -5.4, WATER + .02), (-3, 4.6, WATER + .02), (3.4, 5.2, WATER + .02), (-8.8, 5.6, WATER + .02))
    return land.as_model()


def pier(scenery, seed=85):
    """Planks over the water, with patches of iron."""
    land = Site(LIGHT, COLOURS, seed)
    land.lake(-9, -3.4, WATER, darker(SHALLOW, .15), darker(DEEP, .15))
    land.lake(4, 10, WATER, SHALLOW, DEEP)
    land.plain(-4.1, 4.0, colour=lambda x, y: darker(WET, .2))
    land.paving(-4.1, 4.0, 2.4, .45, lambda x, y: mixed(mixed(PLANK, WET, .35 + rough(x * .3, y * .5)), MOSS, max(0, abs(y) - 2.8) * .3), gap=.014,
                stagger=.37)
    for x, y, turn in ((-1.5, -2.4, 4), (3.6, 1.6, -5), (7.6, -1.6, 8)):
        with land.at((x, y, 0), (0, 0, turn)):
            land.stripe((-.8, 0), (.8, 0), 1.1, paint("#646A6C"))
            land.stripe((-.77, .02), (.77, .02), 1.03, paint("#7E8688"), .028)
    land.outlined(lambda: scenery(land))
    return land


def piles(land):
    for i in range(15):
        x = -11.4 + i * 1.62
        for y, high in ((-4.3, .2), (4.05, .3)):
            block(land, x + .8, y + (.12 if y < 0 else 0), 1.6, .16, .26, land.varied(PILE, .12), z=-.18)
            land.loft((x, y, WATER), (x, y, high), [(s, .14, .14) for s in (0, .3, .9, 1)], [darker(MOSS), PILE, PLANK], 7)


def scenery(land):
    piles(land)
    freighter(land)
    crane(land, -5.6)
    container(land, (-7.6, 4.6, -.5), (12, 8, 10), BLUE)
    container(land, (-.6, -5.6, -.85), (16, 12, -18), RUST)
    container(land, (9.0, 4.9, -.6), (-10, 14, 20), OCHRE)
    barrels(land, -4.6, 3.85, 2)
    for x, y, radius in ((5.3, 4.9, 1.2), (3.9, 4.6, .6), (6.9, 4.6, .9), (7.8, 4.4, .5)):
        land.rock(x, y, WATER, radius, .66, land.colour["wall"], 8, layers=False)
    land.tear_crystals()


def freighter(land):
    with land.at((-.7, 5.3, -.35), (24, -11, 0)):
        for low, high, colour in ((-.6, .45, RUST), (.45, .55, PALE), (.55, 1.0, BLUE)):
            def deck(z):
                bow, wide = 3.3 + z * .7, .55 + z * .2
                return [(-3.3, -wide * .7, z), (-2.8, -wide, z), (1.9, -wide, z), (bow, 0, z), (1.9, wide, z), (-2.8, wide, z), (-3.3, wide * .7, z)]
            land.rings([deck(low), deck(high)], colour)
        for i in range(9):
            beam(land, (-2.4 + i * .5, -.73, .78), (-2.4 + i * .5, -.6, .78), .06, HOLE, 6)
        block(land, -.3, 0, 5.2, 1.25, .03, darker(PLANK, .2), z=1.0)
        block(land, -2.1, 0, 1.3, 1.0, .5, PALE, z=1.0)
        block(land, -2.0, 0, .95, 1.1, .34, PALE, z=1.5)
        block(land, -2.0, 0, .8, 1.13, .12, HOLE, z=1.62)
        disc(land, -2.3, .1, 1.8, .2, .45, RUST, 8)
        for x, y, turn, colour in ((-.5, -.2, 4, OCHRE), (.8, -.3, -14, STEEL), (.1, .35, 0, RUST)):
            container(land, (x, y, 1.03), (0, 0, turn), colour, .8)
        beam(land, (2.4, 0, 1), (2.4, 0, 1.9), .045, IRON)
        bush(land, (1.9, -.2, 1.15), .34)
        bush(land, (-1.3, -.55, 1.05), .24)


def crane(land, x):
    block(land, x, 4.6, 1.2, .9, .75, darker(STEEL), z=WATER)
    truss(land, (x, 4.5, .1), (x, 4.5, 1.5), .8, OCHRE, .45, .06)
    block(land, x, 4.5, .8, .55, .42, OCHRE, z=1.4)
    truss(land, (x + .3, 4.5, 1.7), (x + 2.2, 4.5, 2.7), .3, OCHRE, .1)
    land.moving("cranehook", (x + 2.1, 4.45, 2.6))
