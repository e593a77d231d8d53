"""World 3: where the rift breathed on the sand. It has not been sand since."""

from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import mixed, paint
from .map_riftshelf import COLOURS, GLASS, SEAM
from .site import Site
from .works import lorry

PANE, PALE_PANE = paint("#7E9CA8"), paint("#9CB8BC")
CLEAR = paint("#4C8494", .75), paint("#B8E8E4", .55)
LIGHT = {"sun": "F4F4F0", "sunStrength": .95, "sky": "98ACC4", "ground": "3E4468", "haze": "6C8CC0", "depth": "1C2448",
         "leftTint": "968472", "rightTint": "6C6E8A"}


def model():
    land = Site(LIGHT, COLOURS | {"dust": "#86929A", "earth": "#748890", "low": "#56788A", "rim": "#9CC0C4"}, seed=29, bays=((-1.0, 1.7, 5.0), (5.6, 1.6, 2.8)))
    land.ridge()
    land.shelf()
    land.chasm()
    for middle, outline in land.cells(-3.7, 3.9, .62, .025, .8):
        share = rough(middle.x * .3, middle.y * .5, 5)
        if share > -.34 + .3 * smooth(2.6, 4.2, abs(middle.y)):
            colour = mixed(land.soil(*middle), PALE_PANE if share > .2 else PANE, .45)
            land.flat(outline, .012, land.varied(colour, .07))
            if land.luck.random() < .3:  # where it catches the light
                a, b = (middle.x - .2, middle.y - .06), (middle.x + .16, middle.y + .16)
                land.stripe(a, b, .035, mixed(colour, paint("#E8FFFF"), .35), .02)
    for x, y, heading, long in ((4.9, 4.2, -125, 3.4), (6.0, 4.2, -55, 3.0), (-1.4, -4.2, 60, 2.4)):
        land.fissure(x, y, heading, long, .1, SEAM if y > 0 else None)
    land.outlined(lambda: scenery(land))
    land.air("Motes", (-8.6, 3.9, .5), (2.4, 4.3, .8), (-2, -4.6, 0), (-2.8, 4.4, .8))
    return land.as_model()


def scenery(land):
    for x, y, size, count in ((-3.9, 4.5, 1.5, 6), (-2.2, 4.9, 2.0, 7), (-.5, 4.3, 1.0, 5), (.9, 4.9, 1.9, 7), (2.5, 4.5, 1.3, 6), (3.5, 4.1, .6, 4), (-5.2, 4.0, .7, 4),
                              (-8.2, 4.3, 1.8, 7), (-9.9, 4.0, 1.2, 5), (9.6, 4.0, 1.5, 6), (-1.5, 3.95, .45, 4), (1.7, 3.95, .4, 4)):
        land.crystals(x, y, size, count, CLEAR if count > 4 else GLASS, z=0)
    for x, size in ((-9.2, .9), (-7.2, 1.3), (-6.0, .6), (4.6, .8), (6.1, 1.2), (8.6, .8)):
        land.crystals(x, -4.7, size, 5, CLEAR, z=-.15)
    lorry(land, (-.7, 5.4, .35), (0, -24, 14), paint("#5C7C8C"), .8)  # half of it has become glass
    land.boulders([(8.9, 5.2, .8, 2.0)])
    land.tear_crystals()
