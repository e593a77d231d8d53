"""World 2: where reeds were cut and tied. They have grown back, higher than before, and something lives in them."""
from ..kit.paint import darker, mixed, paint
from .landmarks import beam, block
from .map_dock import PILE, PLANK, WATER, pier, piles
from .map_greensink import lilies
from .works import HOLE, PALE, RUST, WINDOW, barrels

REED, REED_DARK, STRAW = paint("#8C9450"), paint("#5C7448"), paint("#B8A05C")


def model():
    land = pier(scenery, 91)
    for i in range(30):
        x = -11.2 + i * .78
        thicket(land, x, 4.75 + .5 * (i * .37 % 1), 7)
        if i % 3:
            thicket(land, x, 5.9 + .6 * (i * .61 % 1), 6)
        thicket(land, x, -4.95 - .5 * (i * .43 % 1), 6)
    lilies(land, -6.2, -5.2, WATER)
    land.air("Ripples", (-8, -5.4, WATER + .02), (2, -5.5, WATER + .02), (6, -5.4, WATER + .02), (-3, 4.6, WATER + .02))
    land.air("Fireflies", (-3.8, 4.4, .4), (2.2, 4.4, .4), (8.6, 4.6, .4))
    return land.as_model()


def thicket(land, x, y, blades):
    """As high as a man, and bent by whoever went through last."""
    luck = land.luck
    for _ in range(blades):
        root, lean = x + luck.uniform(-.42, .42), luck.uniform(-.18, .26)
        high, deep = luck.uniform(1.1, 1.9), y + luck.uniform(-.2, .2)
        first = len(land.faces)
        colour = land.varied(mixed(REED, REED_DARK, luck.random()), .1)
        land.loft((root, deep, WATER), (root + lean, deep, WATER + high), [(0, .035, .02), (.6, .045, .02, lean * .2), (1, .006, .006)], colour, 3)
        if luck.random() < .3:
            tip = (root + lean * .96, deep, WATER + high * .9)
            land.loft(tip, (tip[0] + .03, deep, tip[2] + .26), [(0, .05, .05), (.8, .05, .05), (1, .01, .01)], paint("#6A4C38"), 5)
        land.soft.append((first, len(land.faces)))


def scenery(land):
    piles(land)
    hut(land, -3.3, 5.0)
    boat(land, (1.1, 4.75, WATER + .1), 8)
    boat(land, (-7.8, 4.9, WATER + .1), -14)
    boat(land, (5.6, -5.5, WATER + .1), 12)
    for i, x in enumerate((-1.5, -1.05, -.62, 2.5, 2.95)):
        sheaf(land, x, 3.72 + .1 * (i % 2), .9 + .12 * (i % 3))
    for x in (-1.9, 8.0):
        for dx in (0, 1.3):
            beam(land, (x + dx, 3.95, 0), (x + dx, 3.95, .9), .05, PILE, 5)
        beam(land, (x, 3.95, .85), (x + 1.3, 3.95, .85), .035, PILE, 5)
    barrels(land, -5.0, 3.85, 1)
    for x, y, radius in ((5.3, 4.9, 1.2), (3.9, 4.6, .6), (6.9, 4.6, .9)):
        land.rock(x, y, WATER, radius, .66, land.colour["wall"], 8, layers=False)
    land.tear_crystals()


def hut(land, x, y):
    """On stilts, under its own reeds."""
    for dx in (-.9, .9):
        for dy in (-.3, .35):
            beam(land, (x + dx, y + dy, WATER), (x + dx, y + dy, .35), .07, PILE, 6)
    block(land, x, y, 2.2, .9, .1, PLANK, z=.25)
    block(land, x, y, 1.8, .7, .62, darker(PILE, .1), z=.35)
    block(land, x - .35, y - .36, .4, .03, .5, HOLE, z=.36)
    block(land, x + .4, y - .36, .36, .03, .22, WINDOW, z=.58)
    for row in range(4):
        wide, high = .78 - row * .18, .9 + row * .17
        for i in range(11):
            land.spike((x - 1.1 + i * .22, y - wide + .1, high + .16), (x - 1.1 + i * .22 + land.luck.uniform(-.04, .04), y - wide - .12, high - .12), .13,
                       land.varied(STRAW, .14), 4)
    land.plate([(y - .6, .92), (y, 1.62), (y + .6, .92)], 2.3, darker(STRAW, .25), middle=x, across='x', bevel=.02)


def boat(land, at, turn):
    with land.at(at, (6, 0, turn)):
        rim = [(-1.1, -.1), (-.8, -.3), (.5, -.32), (1.25, 0), (.5, .32), (-.8, .3), (-1.1, .1)]
        land.rings([[(x * .8, y * .6, -.12) for x, y in rim], [(x, y, .2) for x, y in rim]], darker(RUST, .2))
        land.flat([(x * .9, y * .8) for x, y in rim], .205, HOLE)
        block(land, -.2, 0, .16, .6, .05, PLANK, z=.17)
        beam(land, (-.9, .1, .2), (1.0, -.5, .34), .025, PALE)


def sheaf(land, x, y, size):
    land.loft((x, y, 0), (x + .04, y + .08, size), [(0, .17, .17), (.5, .08, .08), (.58, .08, .08), (1, .2, .2)], [STRAW, RUST, mixed(STRAW, REED, .5)], 7)
