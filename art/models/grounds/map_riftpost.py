"""The post in the rift: a drilling pad on the last basalt before the void, into which the industrial belt is falling.

Enemies come from the sides and the lower edge, so all below the brink is floor.
"""
import math

from mathutils import Vector

from ..kit.ground import NIGHT, blend, rough
from ..kit.motion import smooth
from ..kit.paint import darker, lamp, mixed, paint
from .map_riftmouth import gate
from .map_riftshelf import COLOURS, GLASS, OLD, OLD_DARK, VOID
from .site import Site
from .works import BLUE, IRON, OCHRE, RUST, STEEL, chimney, container, floodlight, hall, lorry, pylon, tank, truss

LIGHT = {"sun": "F4ECEC", "sunStrength": .92, "sky": "8C94B4", "ground": "463458", "haze": "241450", "depth": "100C28",
         "leftTint": "8C8478", "rightTint": "747488"}
CENTRE = Vector((0, 1.4))
TEAR = Vector((5.2, 4.2, 1.1))
PAD, BASALT, COLD, DUSK = paint("#94908C"), paint("#88858A"), paint("#62707A"), paint("#484866")
VEIN, COLD_VEIN = lamp("#A468F0"), lamp("#4CB8BC")


def model():
    land = Site(LIGHT, COLOURS, seed=33, edge=-9.8)
    land.sky(VOID, TEAR, stars=150)
    floor(land)
    pad(land)
    land.outlined(lambda: scenery(land))
    land.air("Motes", (-6.5, 4.2, .4), (0, 4.8, .4), (-7, -3.6, 0), (7, -3.6, 0))
    land.air("Sparks", (-4.0, 5.0, .8))
    return land.as_model(
        TEAR, 1.25, ground=[17.6, 11], fightArea=[17, 9.6], walkable=[32, 22], spawnMonsterRange={"at": [0, 0, 3.5], "radius": 13},
        points={
            "spawnRcr": [0, 0, 1.8], "startRcr": [-13, 0, 1.8], "endRcr": [13, 0, 1.8], "startUnit": [-11, 0, 0],
            "spawnSubUnit": [[-2.3, 0, -.8], [0, 0, -1.5], [2.3, 0, -.8], [-4, 0, .6], [4, 0, .6], [-1.3, 0, -2.8], [1.3, 0, -2.8]]})


def brink(x):
    return 3.7 + .9 * (1 - smooth(2, 4.5, abs(x))) + .6 * smooth(7, 9, abs(x))


def stone(x, y):
    far = math.hypot(x / 9, (y - .4) / 6.5) + rough(x * .3, y * .3) * .22
    return blend(far, (.4, BASALT), (.85, COLD), (1.3, DUSK))


def seam(x, y):
    """Light shows between the stones along veins that run out from the pad."""
    away = Vector((x, y)) - CENTRE
    vein = math.cos(math.atan2(away.y, away.x) * 7 + rough(x * .3, y * .3, 4) * 4)
    light = max(smooth(.45, 1, vein) * smooth(3.2, 5.5, away.length), 1 - smooth(1, 3.2, math.hypot(x - TEAR.x, y - TEAR.y)))
    return mixed(mixed(stone(x, y), NIGHT, .3), mixed(COLD_VEIN, VEIN, smooth(-4, 3, x)), light * .8)


def floor(land):
    luck = land.luck
    land.field(60, 32, lambda x, share: (x, -9 + (brink(x) - .45 + 9) * share, -.005), lambda at: seam(at.x, at.y), vary=0)
    for middle, outline in land.cells(-9, 5.6, .52, .028, .22):
        beyond = middle.y - brink(middle.x)
        colour = land.varied(stone(*middle), .08)
        if beyond < 0:
            land.flat(outline, .008, colour)
        elif beyond < .9 and luck.random() < .5 and not 3.4 < middle.x < 7:
            # Columns come loose at the brink and rise.
            top, small = luck.uniform(.15, .7), [middle.lerp(Vector(p), .72) for p in outline]
            land.outlined(lambda: land.rings([[(*p, z) for p in small] for z in (top - luck.uniform(.6, .9), top - .08, top)],
                                             [darker(DUSK, .2), colour]))


def pad(land):
    def sector(inner, outer, start, end, z, colour):
        turns = [math.radians(start + (end - start) * k / 2) for k in range(3)]
        land.flat([tuple(CENTRE + Vector((math.cos(a), math.sin(a))) * far) for far, way in ((outer, 1), (inner, -1)) for a in turns[::way]], z, colour)

    for i in range(16):
        start = i * 22.5
        sector(.02, 3.12, start, start + 22.5, .018, IRON)
        sector(.5, .62, start, start + 22.5, .028, VEIN)
        sector(1.05, 1.85, start + .8, start + 21.7, .028, land.varied(darker(PAD, .16), .05))
        sector(1.9, 2.62, start + .5, start + 22, .028, land.varied(PAD, .07))
        for k in range(2):
            sector(2.68, 2.94, start + k * 11.25, start + (k + .55) * 11.25, .028, mixed(OCHRE, PAD, land.luck.uniform(0, .3)))
        sector(3.0, 3.07, start + 8, start + 14.5, .028, COLD_VEIN)


def scenery(land):
    gate(land, TEAR, 1.85, missing=(1, 2, 13, 14))
    for x in (-3.3, 2.7):
        floodlight(land, x, 3.7, 1.3)
    container(land, (-4.4, 3.6, 0), (0, 0, 8), BLUE, .8)
    for x, y, size, count in ((3.4, 3.6, .9, 6), (7.2, 3.5, 1.5, 7), (8.3, 3.3, .8, 5), (4.3, 3.4, .4, 4), (6.2, 3.3, .5, 4)):
        land.crystals(x, y, size, count)
    for x, y, size, count in ((-8.5, 3.6, 1.5, 7), (-7.4, 3.6, .7, 5), (-5.6, 3.6, .5, 4)):
        land.crystals(x, y, size, count, GLASS)
    wreckage(land)


def wreckage(land):
    with land.at((-4.2, 5.2, .45), (-6, 10, 0), .6):
        land.island(0, .1, 0, 1.7)
        hall(land, -.3, -.2, 1.7, .7, .7, OLD, RUST, .7)
        chimney(land, .9, -.1, .24, 1.7, OLD)
    with land.at((-6.9, 5.0, .15), (0, -14, 0), .5):
        land.island(0, 0, 0, 1.2)
        tank(land, 0, -.1, .55, .8, OLD)
    pylon(land, (-2.6, 5.6, .3), 1.4, (0, 48, 0), STEEL)
    lorry(land, (2.2, 5.4, .55), (24, -28, 12), OCHRE, .5)
    truss(land, (7.9, 5.2, .1), (9.4, 5.2, .9), .25, OLD_DARK)
    for x, z, size in ((1.2, 1.1, .18), (-5.6, -.5, .16), (10.3, .4, .4), (-10.4, .3, .45)):
        land.island(x, 5.7, z, size)
    for x, z, size in ((-8.6, .9, .3), (-.6, .7, .22)):
        land.moving("driftrock", (x, 5.7, z), size)
