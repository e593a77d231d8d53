"""World 2: the pumps of the waterworks. They never stopped; they have only lost the beat."""
from ..kit.paint import paint
from .landmarks import beam, block
from .map_filterbeds import BRICK, basin, yard
from .map_greatweir import fall
from .map_greensink import DEEP, SHALLOW, bush, tree
from .works import BLUE, CONCRETE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, WINDOW, chimney, hoop, pipe

FALLS = (-3.1, 1.4)


def model():
    land = yard(scenery, 88)
    for x in FALLS:
        fall(land, x, [(4.35, .62), (4.1, .5), (3.98, .2), (3.95, -.02)], .5)
        land.air("Fall", (x, 3.95, 0), size=.45)
    land.air("Ripples", (-6.7, -6.0, .14), (4.0, -6.0, .14), (9, -5.8, .14), (-3.1, 3.4, .06), (1.4, 3.4, .06))
    return land.as_model()


def scenery(land):
    for x in FALLS:
        land.puddle(x, 3.35, 1.0, .42, paint("#5C8C92"))
    block(land, -1.0, 5.5, 8.4, .9, 1.5, BRICK)
    block(land, -1.0, 5.5, 8.6, 1.1, .16, BLUE, z=1.5)
    for i in range(9):
        block(land, -4.6 + i * .9, 5.03, .4, .04, .5, WINDOW if i in (2, 3, 6) else HOLE, z=.8)
    for x in (-1.9, 2.6):
        engine(land, x - .3, 4.55)
    for x in FALLS:
        pipe(land, [(x, 5.1, .75), (x, 4.4, .75)], .24, STEEL, RUST)
        hoop(land, (x, 4.36, .75), .26, .06, OCHRE, 12)
    pipe(land, [(-4.6, 4.6, .2), (-4.6, 4.6, 1.3), (-4.6, 5.2, 1.3)], .2, BLUE)
    hoop(land, (-4.6, 4.34, .8), .26, .04, RUST, 10)
    chimney(land, -6.0, 4.9, .42, 2.4, BRICK, PALE)
    for x, filling, turn in ((-6.7, DEEP, 30), (-1.3, SHALLOW, 100), (4.0, SHALLOW, 50), (9.3, DEEP, None)):
        basin(land, x, -6.85, 2.3, filling, turn)
    for x, y, size in ((-8.8, 4.4, 1.1), (8.6, 4.5, 1.0), (10.4, 4.2, 1.1)):
        tree(land, x, y, size)
    for at in ((-.4, 4.1, .1), (3.6, 4.2, .1)):
        bush(land, at, .26)
    land.tear_crystals()


def engine(land, x, y):
    """A beam as for oil, on a brick bed."""
    with land.at((x, y, 0), scale=.74):
        block(land, 0, 0, 3.1, .8, .2, CONCRETE)
        for side in (-.2, .2):
            beam(land, (-.4, side, .1), (0, side * .4, 1.6), .07, IRON)
            beam(land, (.4, side, .1), (0, side * .4, 1.6), .07, IRON)
        land.loft((1.42, 0, .1), (1.42, 0, .62), [(0, .3, .3), (.8, .3, .3), (1, .12, .12)], [RUST, OCHRE], 10)
        block(land, -1.05, 0, .6, .45, .5, BLUE, z=.1)
        land.moving("pumpjack", (0, 0, 0))
