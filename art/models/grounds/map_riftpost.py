"""The post in the rift: a landing place, and nowhere to go from it. Enemies come up from the lower edge."""

from mathutils import Vector

from ..kit.model import Model
from ..kit.paint import mixed, paint
from .canyon import Canyon, battlefield
from .map_riftshelf import COLOURS, GLOW, LIGHT, OLD, OLD_DARK, crack, island

PAD, PAD_DARK, STRIPE = paint("#8E889C"), paint("#777189"), paint("#B8AE98")
CENTRE = Vector((0, 1.4, 0))

PLACE = battlefield(
    LIGHT, ground=[17.6, 11], fightArea=[17, 9.6], walkable=[32, 22], spawnMonsterRange={"at": [0, 0, 4.5], "radius": 13},
    points={
        "spawnRcr": [0, 0, 1.8], "startRcr": [-13, 0, 1.8], "endRcr": [13, 0, 1.8], "startUnit": [-11, 0, 0],
        "spawnSubUnit": [[-2.3, 0, -.8], [0, 0, -1.5], [2.3, 0, -.8], [-4, 0, .6], [4, 0, .6], [-1.3, 0, -2.8], [1.3, 0, -2.8]]})


def model():
    land = Canyon(LIGHT, COLOURS, seed=33, edge=-9.8, bays=((0, .7, 4.5),))
    pad(land)
    for x, y, long, turn in ((-6.8, -3.0, 2.4, 20), (6.2, -4.2, 2.6, -24), (-2.6, -5.6, 2.0, 8), (7.6, 1.2, 1.8, 60), (-7.8, 1.8, 1.6, -50)):
        crack(land, x, y, long, turn)
    land.outlined(lambda: scenery(land))
    land.pebbles(30)
    land.grass(30, size=(.6, 1.0))
    return Model(land, place=PLACE)


def pad(land):
    """Eight plates around a ring, worn by engines."""
    luck = land.luck
    for i in range(10):
        with land.at(CENTRE, (0, 0, 36 * i + luck.uniform(-1.5, 1.5))):
            land.plate([(1.25, -.36), (2.85, -.86), (2.98, 0), (2.85, .86), (1.25, .36)], .08, land.varied((PAD, PAD_DARK)[i % 2], .05), middle=-.005,
                       bevel=.02, across='z')
            if i % 5 != 2:
                land.plate([(2.30, -.62), (2.46, -.66), (2.52, 0), (2.46, .66), (2.30, .62), (2.36, 0)], .012,
                           mixed(STRIPE, PAD, luck.uniform(.1, .45)), middle=.036, bevel=.003, across='z')
    land.loft(CENTRE + Vector((0, 0, -.05)), CENTRE + Vector((0, 0, .03)), [(0, 1.2, 1.2), (.7, 1.2, 1.2), (1, 1.12, 1.12)], land.colour["dark"], 10)


def scenery(land):
    for x, y, size, count in ((-9.2, 3.6, 1.3, 6), (9.3, 3.4, 1.4, 7), (-6.4, 4.3, .9, 4), (6.9, 4.2, .8, 4), (-9.6, -4.6, .9, 4),
                              (9.7, -3.4, 1.0, 5)):
        land.crystals(x, y, size, count)
    for x in (-4.6, 4.6):
        lamp_post(land, x, 3.7)
    for x, y, turn in ((-3.2, 4.15, 6), (-2.5, 4.2, -8), (3.0, 4.2, 10)):
        container(land, x, y, turn)
    land.boulders([(-8.4, 5.4, .8, 1.9), (8.2, 5.5, .9, 2.2), (-.4, 6.0, .7, 1.1), (2.6, 6.1, .6, 1.3)])
    land.rubble(24, keep=lambda x, y: abs(x) > 4 and y > 0)
    for x, y, z, size in ((-1.6, 6.1, 2.7, .40), (1.2, 6.3, 2.9, .30), (5.4, 6.0, 2.6, .45)):
        island(land, x, y, z, size)


def lamp_post(land, x, y):
    side = 1 if x > 0 else -1
    land.loft((x, y, 0), (x, y, 1.9), [(0, .12, .12), (.08, .07, .07), (1, .045, .045)], OLD_DARK, 6)
    land.loft((x, y, 1.85), (x - side * .45, y - .1, 1.98), [(0, .04, .04), (1, .035, .035)], OLD_DARK, 5)
    with land.at((x - side * .45, y - .12, 1.95), (0, 0, 0)):
        land.plate([(-.16, -.05), (-.14, .05), (.14, .05), (.16, -.05)], .14, OLD, bevel=.015)
        land.plate([(-.12, -.075), (-.12, -.045), (.12, -.045), (.12, -.075)], .10, GLOW, bevel=.004)


def container(land, x, y, turn):
    with land.at((x, y, 0), (0, 0, turn)):
        land.plate([(-.34, 0), (-.36, .42), (.36, .42), (.34, 0)], .46, OLD, bevel=.03)
        for k in (-.2, .0, .2):
            land.plate([(k - .03, .03), (k - .03, .43), (k + .03, .43), (k + .03, .03)], .48, OLD_DARK, bevel=.01)
