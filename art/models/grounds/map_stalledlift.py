"""World 3: the platform of a lift between two floors. Which two, nobody remembers."""
from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_riftshelf import GLASS, OLD, OLD_DARK, ledge
from .works import BLUE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, WINDOW, barrels, truss

DECK, CALL, STUCK = paint("#8A8794"), lamp("#7CE0DC", .8), lamp("#FF5A3A", .8)


def model():
    land = ledge(scenery, 37, deck)
    land.air("Motes", (-8.6, 3.9, .5), (2.9, 4.3, .4), (-2, -4.6, 0))
    land.air("Sparks", (.9, 4.2, 1.0))
    return land.as_model()


def deck(land):
    """Large enough for a whole train, with a rail on either side."""
    left, right, near, far = -2.6, 6.3, -2.5, 2.6
    land.flat([(left, near), (right, near), (right, far), (left, far)], .054, darker(DECK, .35))
    for i in range(7):
        for row in range(4):
            x, y = left + .08 + i * 1.26, near + .08 + row * 1.26
            land.flat([(x, y), (x + 1.2, y), (x + 1.2, y + 1.2), (x, y + 1.2)], .062, land.varied(mixed(DECK, land.colour["dust"], .3), .06))
    for i in range(22):
        for y in (near + .02, far - .14):
            x = left + .05 + i * .4
            land.flat([(x, y), (x + .2, y), (x + .31, y + .12), (x + .11, y + .12)], .07, mixed(OCHRE, land.colour["dust"], .3))


def scenery(land):
    for x, lean in ((-3.9, 0), (2.9, 2)):
        with land.at((x, 4.6, 0), (0, lean, 0)):
            truss(land, (0, 0, 0), (0, 0, 2.8), .55, OCHRE, thick=.06)
            block(land, 0, 0, 1.0, .7, .22, OLD_DARK)
            for i in range(8):
                beam(land, (.36, -.1, .25 + i * .32), (.44, -.1, .25 + i * .32), .03, STEEL)
    block(land, -.5, 5.1, 6.0, .3, 2.6, darker(OLD_DARK, .25))
    for floor in range(3):  # the doors of three floors, one open
        z = -.15 + floor * .82
        block(land, -.5, 4.92, 5.9, .12, .08, IRON, z=z)
        for i, x in enumerate((-2.6, -.5, 1.6)):
            is_open = (floor, i) in ((0, 2), (1, 0))
            block(land, x, 4.92, .9, .06, .62, WINDOW if is_open else OLD, z=z + .1)
            if not is_open:
                block(land, x, 4.88, .03, .04, .6, HOLE, z=z + .1)
            block(land, x + .62, 4.9, .12, .05, .12, CALL if is_open else STUCK, z=z + .42)
            if is_open and floor == 0:
                land.glow((x, 4.0, 0), 1.6, paint("#E8C080"), .5)
    cage(land, (.55, 4.35, .35))
    for x in (.25, .85):
        beam(land, (x, 4.35, 1.25), (x, 4.35, 2.9), .02, HOLE)
    barrels(land, -3.0, 4.0, 2)
    for x, y, size, count in ((-8.6, 3.8, 1.1, 6), (-6.6, 3.9, .6, 4), (9.9, 3.6, 1.0, 5), (-10.0, -4.0, .6, 4)):
        land.crystals(x, y, size, count, GLASS)
    land.boulders([(8.9, 5.2, .8, 2.0), (-9.6, 5.2, .7, 1.4)])
    land.rubble(20)
    for x, y, z, size in ((-6.3, -5.7, 0, .55), (5.1, -5.9, -.2, .48), (8.8, -5.7, .2, .85)):
        land.moving("driftrock", (x, y, z), size)
    for x in (-2.4, 1.0):
        truss(land, (x, -5.0, -2.5), (x, -5.0, -.2), .5, OCHRE, thick=.06)
    land.tear_crystals()


def cage(land, at):
    """Hangs askew between two doors."""
    with land.at(at, (0, 7, 0)):
        block(land, 0, 0, 1.1, .6, .08, IRON)
        block(land, 0, 0, 1.1, .6, .08, RUST, z=.85)
        for x in (-.5, -.17, .17, .5):
            beam(land, (x, -.27, 0), (x, -.27, .9), .03, PALE)
        beam(land, (-.52, -.28, .42), (.52, -.28, .42), .03, PALE)
        block(land, -.2, .1, .26, .26, .3, BLUE, z=.08)
