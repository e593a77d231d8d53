"""World 3: a reactor that nobody switched off, and that makes no sound."""
import math

from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_ashkiln import hearth
from .map_riftshelf import GLASS, OLD, OLD_DARK
from .works import CONCRETE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, disc, hall, pipe

GLEAM, BLUE_LIGHT = lamp("#88E8F0", .9), paint("#68C8D8")
POOL = lamp("#3C90A0"), lamp("#1C4C60"), lamp("#4CA0B0", .7)


def model():
    land = hearth(scenery, 133, POOL, BLUE_LIGHT, hatch)
    land.air("Fumes", (-3.9, 5.2, 2.2), (2.2, 5.3, 2.0))
    land.air("Ripples", (-7, -5.2, -.95), (-2, -5.3, -.95), (3, -5.2, -.95), (7.5, -5.2, -.95))
    return land.as_model()


def hatch(land):
    """In the middle of the hall: the lid over what glows."""
    x, y = 3.4, -.2
    for ring, (radius, colour) in enumerate(((1.9, darker(OLD_DARK, .1)), (1.78, mixed(OLD, land.colour["dust"], .5)), (1.2, darker(OLD, .25)), (1.12, mixed(OLD, land.colour["dust"], .6)))):
        land.flat([(x + math.cos(i * math.pi / 12) * radius, y + math.sin(i * math.pi / 12) * radius) for i in range(24)], .03 + ring * .008, colour)
    for i in range(3):  # the sign that warns of it
        a = math.radians(90 + i * 120)
        corners = [(x + math.cos(a + s) * r, y + math.sin(a + s) * r) for s, r in ((-.5, .3), (-.5, .98), (-.17, 1.04), (.17, 1.04), (.5, .98), (.5, .3))]
        land.flat(corners, .062, mixed(OCHRE, land.colour["dust"], .35))
    land.flat([(x + math.cos(i * math.pi / 5) * .17, y + math.sin(i * math.pi / 5) * .17) for i in range(10)], .062, mixed(OCHRE, land.colour["dust"], .35))
    for i in range(12):
        a = math.radians(i * 30 + 15)
        land.stripe((x + math.cos(a) * 1.3, y + math.sin(a) * 1.3), (x + math.cos(a) * 1.68, y + math.sin(a) * 1.68), .07, darker(OLD, .35), .062)


def scenery(land):
    for x, y, size in ((-3.9, 5.2, 1.0), (2.2, 5.3, .9)):
        cooler(land, x, y, size)
    core(land, -.9, 4.75)
    pipe(land, [(-2.9, 4.4, .35), (-2.0, 4.4, .35)], .17, STEEL, OCHRE)
    pipe(land, [(.2, 4.4, .35), (1.6, 4.4, .35)], .17, STEEL, OCHRE)
    hall(land, -7.9, 4.9, 3.6, 1.0, .9, OLD_DARK, IRON, .1)
    for x in (-5.4, 3.5):
        block(land, x, 4.05, .5, .34, .62, IRON)
        for i in range(3):
            block(land, x - .13 + i * .13, 3.87, .07, .03, .07, GLEAM if i == 1 else HOLE, z=.42)
    for x, y, radius in ((4.6, 6.2, 1.0), (6.6, 6.0, 1.2), (-10.6, 4.4, .9)):
        land.spike((x, y, -.05), (x, y, radius * .7), radius, land.colour["stone"], 9)
    land.crystals(8.9, 4.2, .8, 5, GLASS)
    land.rubble(16)
    land.tear_crystals()


def cooler(land, x, y, size):
    land.loft((x, y, 0), (x, y, 2.1 * size), [(s, r * size, r * size) for s, r in ((0, 1.15), (.12, 1.05), (.4, .8), (.62, .69), (.74, .67), (.8, .68), (.88, .7), (1, .76))],
              [darker(CONCRETE, .2), PALE, PALE, PALE, PALE, RUST, PALE], 18)
    disc(land, x, y, 2.1 * size, .66 * size, .01, HOLE)


def core(land, x, y):
    """A dome with a seam of light around it."""
    land.loft((x, y, 0), (x, y, .5), [(0, 1.05, .8), (1, 1.0, .76)], OLD_DARK, 16)
    land.loft((x, y, .5), (x, y, .62), [(0, .92, .7), (1, .92, .7)], GLEAM, 16)
    land.loft((x, y, .62), (x, y, 1.35), [(0, 1.02, .78), (.15, 1.02, .78), (.5, .84, .64), (.82, .5, .38), (1, .14, .12)], [OLD, PALE, PALE, OLD], 16)
    for i in range(7):
        a = math.radians(190 + i * 26)
        beam(land, (x + math.cos(a) * 1.0, y + math.sin(a) * .78, .1), (x + math.cos(a) * 1.0, y + math.sin(a) * .78, .8), .05, IRON)
    land.glow((x, y - 1.0, .2), 2.2, BLUE_LIGHT, .55)
