"""World 1: an oil field on a dried pan. Nobody told the pumps that it ran dry."""
from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import mixed, paint
from .landmarks import beam, block
from .site import Site
from .works import BLUE, CONCRETE, IRON, OCHRE, PALE, RUST, STEEL, barrels, hoop, lorry, pipe, pylon, tank, truss

LIGHT = {"sun": "FFE9C8", "sunStrength": 1.05, "sky": "8A9CB8", "ground": "54424E", "haze": "D8B48C", "depth": "3A3038",
         "leftTint": "928472", "rightTint": "74727C"}
COLOURS = {"dust": "#8C887E", "earth": "#867A6A", "low": "#86664F", "dark": "#554A48", "rim": "#A59578", "stone": "#7A6458",
           "wall": ("#5E4A48", "#96745A", "#6A524C", "#A07E60", "#74594E", "#B09470"), "grass": ("#A89868", "#8A8060", "#B8A878")}
OIL = paint("#4A4852")


def model():
    land = Site(LIGHT, COLOURS, seed=41)
    land.plain(-8.2, 8.8)
    for middle, outline in land.cells(-3.6, 3.6, .5, .02, .6):
        if rough(middle.x * .22, middle.y * .4, 5) + .42 > smooth(1.5, 4.2, abs(middle.y)) * .8 + .2:
            land.flat(outline, .008, land.varied(mixed(land.soil(*middle), paint("#A8A090"), .3), .05))
    for x, y, wide in ((-1.2, 3.5, .8), (2.8, -3.7, 1.0), (-1.4, -5.9, 1.1)):
        land.puddle(x, y, wide, wide * .36, OIL)
    for x in range(-10, 11, 4):
        land.glow((x, -7.6, 0), 4.2, paint("#3E3444"), .7)
    land.outlined(lambda: scenery(land))
    land.pebbles(24)
    land.grass(46, size=(.7, 1.1))
    land.moving("tumbleweed", (0, -4.3, 0))
    land.air("Fumes", (-6.5, 5.0, 1.2))
    land.air("Dust", (-9, 4.4, .5), (-8, -4.4, .2))
    return land.as_model()


def scenery(land):
    for at, size in (((-2.9, 4.3, 0), 1.0), ((1.5, 4.6, 0), .82), ((3.6, 6.5, 0), .45)):
        pump(land, at, size)
    tank(land, -6.5, 5.0, 1.0, 1.1)
    tank(land, -8.7, 5.2, .95, 1.4, STEEL, PALE, RUST)
    tank(land, 8.9, 5.0, .9, 1.0)
    pylon(land, (-.4, 5.9, 0), 2.2, (0, 5, 0), RUST)
    pipe(land, [(-12, 3.95, .16), (-5.2, 3.95, .16), (-5.2, 5.2, .16), (3.2, 5.4, .16)], .11)
    pipe(land, [(-12, -4.8, .2), (12, -4.8, .2)], .17, STEEL, IRON, 2.4)
    for left, right in ((-12, -2.0), (-.9, 12)):
        pipe(land, [(left, -5.55, .26), (right, -5.55, .26)], .26, RUST, IRON, 2.4)
    for x in (-10, -7, -4, 2, 5, 8):
        block(land, x, -5.2, .3, 1.4, .16, CONCRETE)
    hoop(land, (-2.8, -5.84, .36), .22, .035, OCHRE, 8)
    lorry(land, (6.6, 6.2, -.1), (8, 0, 160), BLUE, .7)
    barrels(land, -.7, 4.2, 3)
    land.boulders([(-8.6, -6.9, 1.0, 1.0), (8.8, -7.0, 1.1, 1.2), (10.6, 4.6, .7, 1.5), (-10.8, 4.9, .6, 1.0)])
    land.rubble(22)
    land.tear_crystals()


def pump(land, at, size):
    with land.at(at, scale=size):
        block(land, 0, 0, 3.0, .7, .14, CONCRETE)
        for y in (-.2, .2):
            truss(land, (0, y, .1), (0, y * .4, 1.55), .9, IRON, .1, .055)
        beam(land, (1.42, 0, 0), (1.42, 0, .42), .1, BLUE, 6)
        block(land, -1.05, 0, .6, .45, .5, BLUE, z=.1)
        land.moving("pumpjack", (0, 0, 0))
