"""World 3: the pilgrims' stair. On each landing somebody waits who never went further."""
from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import arch, block
from .map_ashkiln import hearth
from .map_riftshelf import OLD, OLD_DARK
from .map_riftmouth import standard
from .works import WINDOW, disc

CLOTH, BORDER, STEP = paint("#3F4A74"), paint("#A88A5C"), paint("#8C8690")


def model():
    land = hearth(scenery, 121, on_the_lane=carpet)
    land.air("Candles", *((x, 3.7, .1) for x in (-4.0, 3.4)))
    land.air("Embers", (-.3, 4.6, 1.6))
    land.air("Lava", (-7, -5.2, -.95), (-2, -5.3, -.95), (3, -5.2, -.95), (7.5, -5.2, -.95))
    return land.as_model()


def carpet(land):
    """Rolled out for whoever comes from the tear."""
    for i in range(15):
        if land.luck.random() < .88:
            x = -6.5 + i * 1.2
            land.flat([(x, -1.0), (x + 1.17, -1.0), (x + 1.17, 1.0), (x, 1.0)], .03, land.varied(mixed(CLOTH, land.colour["dust"], .5), .05))
            for y in (-.9, .8):
                land.flat([(x, y), (x + 1.17, y), (x + 1.17, y + .1), (x, y + .1)], .038, mixed(BORDER, land.colour["dust"], .45))
            land.flat([(x + .58, -.4), (x + .9, 0), (x + .58, .4), (x + .26, 0)], .038, mixed(BORDER, land.colour["dust"], .6))


def scenery(land):
    for step in range(8):  # up to a door in the air
        wide, y, z = 5.6 - step * .38, 4.25 + step * .2, step * .2
        block(land, -.3, y, wide, .3, z + .2, darker(OLD_DARK, .1))
        block(land, -.3, y - .02, wide + .06, .34, .06, land.varied(STEP, .1), z=z + .16)
        block(land, -.3, y - .04, 1.2, .34, .03, CLOTH, z=z + .2)
    arch(land, -.3, 5.8, .62, .12, (OLD, OLD_DARK), steps=9, z=1.5)
    land.plate([(-.72, 1.5), (-.72, 1.75), (-.3, 2.1), (.12, 1.75), (.12, 1.5)], .04, lamp("#F0A050", .8), middle=5.85, bevel=0)
    land.glow((-.3, 5.2, 1.4), 1.8, paint("#F0A868"), .6)
    for side in (-1, 1):
        for step in (1, 4):
            x, y, z = -.3 + side * (2.45 - step * .36), 4.2 + step * .2, step * .2 + .2
            disc(land, x, y, z, .09, .3, OLD_DARK, 6)
            land.spike((x, y, z + .3), (x, y, z + .56), .07, WINDOW)
    for x, high in ((-6.9, 1.7), (-4.0, 1.9), (3.4, 1.9), (8.6, 1.6), (-9.6, 1.2)):
        standard(land, x, high)
    for x, y, radius in ((4.6, 6.2, 1.0), (6.6, 6.0, 1.2), (-10.6, 4.4, .9)):
        land.spike((x, y, -.05), (x, y, radius * .7), radius, land.colour["stone"], 9)
    land.rubble(18)
    land.tear_crystals()
