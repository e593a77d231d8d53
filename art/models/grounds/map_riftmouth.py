"""World 3's stronghold: the end of the pilgrims' way. The colony built a gate around the tear, and they built a stair to it."""
from mathutils import Vector

from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_riftshelf import COLOURS, OLD, OLD_DARK, SEAM, VOID
from .site import Site
from .works import IRON, LAMPLIGHT, RUST, STEEL, WINDOW, disc, pipe, pylon

LIGHT = {"sun": "F4EEE4", "sunStrength": .92, "sky": "9096B4", "ground": "463458", "haze": "241450", "depth": "161236",
         "leftTint": "988470", "rightTint": "6C6C8C"}
TEAR = Vector((5.1, 4.3, 1.25))
FLAGS, WAY, ROBE = paint("#84848A"), paint("#9C968A"), paint("#6A2C44")


def model():
    land = Site(LIGHT, COLOURS | {"dust": "#706E74", "earth": "#6C6A74", "low": "#585870"}, seed=118, far=4.5)
    land.sky(VOID, TEAR)
    land.shelf()
    land.chasm()
    land.paving(-3.6, 3.6, 1.3, .9, lambda x, y: mixed(WAY if abs(y) < 1.3 else FLAGS, land.soil(x, y), .2),
                lambda x, y: smooth(1.6, 4.0, abs(y) + rough(x * .3, y) * 2.5) * .9)
    for x, heading in ((4.2, -130), (5.3, -85), (6.3, -45)):
        land.fissure(x, 3.9, heading, 2.6, .11, SEAM)
    land.outlined(lambda: scenery(land))
    land.pebbles(16)
    land.air("Candles", *((x, 3.85, .1) for x in (-7.4, -3.0, -.8)))
    land.air("Motes", (3, -4.8, 0), (-5, -4.8, 0))
    return land.as_model(TEAR, 1.05)


def scenery(land):
    gate(land, TEAR, 1.5)
    for step in range(6):
        block(land, .9 + step * .45, 4.3, .47, .5, .1 + step * .2, OLD_DARK)
        block(land, .9 + step * .45, 4.3, .52, .56, .08, land.varied(OLD, .08), z=.1 + step * .2)
    for x, high in ((-9.6, 1.2), (-7.4, 1.7), (-5.2, 1.0), (-3.0, 1.9), (-.8, 1.9), (8.6, 1.6)):
        standard(land, x, high)
    pipe(land, [(-12, 4.0, .1), (.4, 4.0, .1)], .07, IRON, STEEL)
    for x, y, z, size in ((-4.1, 5.4, .7, .45), (-1.9, 5.8, .2, .25), (-1.6, -5.7, 0, .6)):
        land.island(x, y, z, size)
    for x, y, z, size in ((1.2, 5.4, .9, .34), (-6.2, -5.7, 0, .55), (8.8, -5.7, .2, .85)):
        land.moving("driftrock", (x, y, z), size)
    pylon(land, (-4.1, 5.4, .7), 1.0, (0, 14, 0))
    land.rubble(20)
    for x, size in ((3.4, .8), (6.9, 1.2), (7.7, .6), (4.2, .4)):
        land.crystals(x, 3.95, size, 6)


def standard(land, x, high):
    """A girder with a pilgrim's robe on it, and candles below."""
    block(land, x, 4.3, .6, .5, .25, OLD_DARK)
    block(land, x, 4.3, .28, .28, high, OLD)
    if high > 1.5:
        beam(land, (x - .5, 4.12, high - .15), (x + .5, 4.12, high - .15), .04, RUST)
        land.moving("robe", (x, 4.06, high - .15))
    for dx, tall in ((-.42, .16), (.4, .22), (.54, .12)):
        disc(land, x + dx, 3.85, 0, .04, tall, OLD, 5)
        land.spike((x + dx, 3.85, tall), (x + dx, 3.85, tall + .15), .04, WINDOW)
    land.glow((x, 3.7, .1), 1.3, LAMPLIGHT, .45)


def gate(land, middle, radius, missing=()):
    """A ring of coils that faces the viewer. Its missing pieces drift outwards."""
    with land.at(middle + Vector((0, .45, -.45)), (-38, 0, 0), radius):
        for i in range(16):
            loose = i in missing
            with land.at(turn=(0, 22.5 * i, 0)), land.at((0, 0, 1.22 if loose else 1), (0, 17 * loose, 0)):
                land.plate([(-.165, -.11), (-.205, .11), (.205, .11), (.165, -.11)], .22, land.varied(darker(OLD_DARK, .25 + .2 * (i % 2)), .06), bevel=.025)
                if i % 2:
                    land.plate([(-.07, -.17), (-.09, .19), (.09, .19), (.07, -.17)], .3, OLD, bevel=.02)
                    land.plate([(-.025, -.1), (-.025, .08), (.025, .08), (.025, -.1)], .32, lamp("#88E0E0"), bevel=0)
