"""World 2: the gate that holds back the rest of the Sink. It does so less and less."""
from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_filterbeds import basin, yard
from .map_greatweir import fall
from .map_greensink import DEEP, MOSS, SHALLOW, bush, tree
from .works import CONCRETE, IRON, OCHRE, PALE, RUST, STEEL, chevrons, hoop

ALARM = lamp("#FF6A3A", .8)


def model():
    land = yard(scenery, 79)
    for x, wide in ((-3.3, .5), (-1.75, .34), (.2, .8), (1.7, .4)):
        fall(land, x, [(4.62, .9), (4.45, .6), (4.3, .2), (4.2, .0)], wide)
        land.air("Fall", (x, 4.1, 0), size=.3 + wide * .5)
    land.air("Ripples", (-2.4, 3.5, .06), (.6, 3.4, .06), (-6.7, -6.0, .14), (4.0, -6.0, .14))
    return land.as_model()


def scenery(land):
    for x, wide in ((-2.4, 1.6), (.8, 2.0)):
        land.puddle(x, 3.5, wide, .5, paint("#5C8C92"))
    chevrons(land, -5, 4, 2.75, .26, OCHRE)
    block(land, -.8, 5.2, 6.6, .8, 1.75, mixed(RUST, IRON, .45))
    for i in range(8):
        block(land, -3.85 + i * .87, 4.76, .12, .12, 1.7, IRON)
    for high in (.45, 1.05, 1.6):
        block(land, -.8, 4.74, 6.5, .1, .13, darker(RUST, .1), z=high)
    for x in (-4.55, 2.95):
        block(land, x, 4.8, 1.0, 1.3, 2.1, CONCRETE)
        block(land, x, 4.13, .7, .05, .3, MOSS, z=.0)
        for i in range(4):  # as high as the water has stood
            block(land, x - .2, 4.12, .3 if i % 2 else .2, .03, .03, PALE, z=.5 + i * .3)
        block(land, x, 4.12, .16, .04, .12, ALARM, z=1.8)
        land.glow((x, 3.7, .2), 1.6, paint("#E88058"), .35)
    for x in (-1.9, .3):
        beam(land, (x, 4.6, 1.2), (x, 4.6, 2.4), .05, STEEL, 6)
        hoop(land, (x, 4.45, 1.95), .24, .045, OCHRE, 10)
        for turn in ((.24, 0), (0, .24)):
            beam(land, (x - turn[0], 4.45, 1.95 - turn[1]), (x + turn[0], 4.45, 1.95 + turn[1]), .025, OCHRE)
    for x in (-6.9, 8.3, 10.3):
        block(land, x, 5.0, 2.0, .7, 1.5, darker(CONCRETE, .15))
    for x, filling, turn in ((-6.7, DEEP, 30), (-1.3, SHALLOW, None), (4.0, DEEP, 50), (9.3, DEEP, None)):
        basin(land, x, -6.85, 2.3, filling, turn)
    for x, y, size in ((-9.2, 4.4, 1.1), (9.6, 4.0, .9)):
        tree(land, x, y, size)
    bush(land, (-5.5, 4.0, .1), .3)
    land.tear_crystals()
