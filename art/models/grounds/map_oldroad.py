"""World 1: the road that the first colony built, and what the cliff has left of it."""
from ..kit.motion import smooth
from ..kit.paint import mixed, paint
from .landmarks import beam, block
from .site import Site, around, slabs
from .works import BLUE, OCHRE, barrels, lorry

LIGHT = {"sun": "FFE3B8", "sunStrength": 1.05, "sky": "7F9BB8", "ground": "4A3F5A", "haze": "8FB0AC", "depth": "1B2C3C",
         "leftTint": "94846E", "rightTint": "6E7286"}
COLOURS = {
    "dust": "#8E866F", "earth": "#6E7563", "low": "#4E6764", "dark": "#4A4A4E", "rim": "#9B9179", "stone": "#66636E",
    "plateau": ("#6E8783", "#8E937F"),
    "wall": ("#4E4E5C", "#857868", "#5B5663", "#8F7F6A", "#655E68", "#A39A80"),
    "deep": ("#5A5462", "#6E6560", "#4C4F62", "#44506A", "#35516A", "#2F4A62"),
    "mist": "#2C4A5E", "grass": ("#7FA08C", "#5F8A80", "#A8B48C")}

PLATES = paint("#8E8977"), paint("#7E7C6F")
STRIPE = paint("#B9B091")
CONCRETE = [paint("#8F8E86"), paint("#7E827F"), paint("#9C9582")]
METAL, METAL_DARK, RUSTY = paint("#6F7F80"), paint("#4A525A"), paint("#8A6A54")


def model():
    land = roadside(scenery)
    land.moving("tumbleweed", (0, 3.75, 0))
    land.air("Fumes", (-1.5, -5.2, .0))
    land.air("Sparks", (.72, 4.0, 1.2))
    land.air("Dust", (-9, 4.8, .6), (-9, -3.9, .2))
    return land.as_model()


def roadside(scenery, seed=7, bay=(1.0, 1.5, 3.2), on_the_road=lambda land: None):
    """Another stretch of the same road. `bay` widens the place behind the lane: (x, how far, how wide)."""
    land = Site(LIGHT, COLOURS, seed, bays=((5.6, 1.7, 2.8), bay))
    land.ridge()
    land.shelf()
    land.chasm()
    road(land)
    on_the_road(land)
    land.outlined(lambda: scenery(land))
    land.pebbles(20)
    land.grass(60, keep=lambda x, y: x < 3.5 or y < 0)
    return land


def road(land):
    """The further right, the more of it is gone."""
    slabs(land, ((-2.35, 1.56), (-.74, 1.56), (.87, 1.5)), PLATES, lambda x, row: .06 + .34 * smooth(-6, 8, x) + (.16 if row == 2 else 0), marks)


def marks(land, a, b, row, colour):
    """What is left of the paint, and where the slab has cracked."""
    luck = land.luck
    top = .045
    worn = mixed(STRIPE, colour, luck.uniform(.25, .6))
    if row == 1 and luck.random() < .8:
        land.plate([(-a * .5, b - .30), (a * .45, b - .30), (a * .5, b - .20), (-a * .46, b - .20)], .012, worn, middle=top, bevel=.004, across='z')
    elif row == 0 and luck.random() < .35:
        # An arrow: that way out
        land.plate([(-.62, -.07), (.10, -.07), (.06, -.24), (.52, 0), (.06, .24), (.10, .07), (-.58, .07)], .012, worn, middle=top, bevel=.004,
                   across='z')
    if luck.random() < .6:
        x, y = luck.uniform(-a * .6, a * .6), b * luck.choice((-1, 1))
        way = -.55 * y / b
        line = [(x, y), (x + luck.uniform(.05, .2), y + way * .5), (x + luck.uniform(-.1, .15), y + way), (x + luck.uniform(.1, .35), y + way * 1.7)]
        width = .022
        land.plate([*line, *((px + width * (3 - k) / 2, py) for k, (px, py) in reversed(list(enumerate(line[:-1]))))], .012,
                   mixed(colour, land.colour["dark"], .75), middle=top - .002, bevel=.003, across='z')


def scenery(land):
    colony_ring(land)
    pipeline(land, -11.5, -6.6)
    overpass(land)
    land.tear_crystals()
    lorry(land, (-.9, -5.35, -.75), (14, 28, -14), BLUE, .9)
    rail(land)
    land.boulders([(-9.6, 5.5, .9, 2.0), (9.6, 5.4, 1.0, 2.4), (8.3, 6.5, .7, 2.3), (-7.6, 6.3, .7, 1.4),
                   (-10.6, 4.7, .6, 1.2), (10.6, 4.4, .8, 1.7)])
    land.rubble(44)
    land.pillars([(-8.7, -5.8, .8, 3.0), (8.5, -5.9, .9, 3.1), (-9.4, -5.5, .9, 2.4), (-7.7, -6.1, .7, 1.6), (9.2, -5.6, 1.0, 2.6),
                  (7.3, -6.3, .6, 1.4), (1.2, -6.6, .7, 1.0), (-3.0, -6.5, .5, .8), (10.6, -5.2, .8, 3.0), (-10.6, -5.2, .8, 2.9)])


def colony_ring(land, middle=(-4.0, 4.3, -.1), radius=2.15, end=140):
    """A gate of the first colony. It fell to the left."""
    steps = 11
    for i in range(steps):
        start, stop = 12 + (end - 12) * i / steps, 12 + (end - 12) * (i + .92) / steps
        land.loft(around(middle, radius, start, 14), around(middle, radius, stop, 14),
                  [(0, .17, .22), (.12, .20, .26), (.88, .20, .26), (1, .17, .22)], land.varied(CONCRETE[i % 3], .06), up=(0, 1, 0))
        if i % 3 == 1:
            land.loft(around(middle, radius + .16, start + 3, 14), around(middle, radius + .16, stop - 3, 14), [(0, .05, .10), (1, .05, .10)],
                      METAL_DARK, up=(0, 1, 0))
    for i in range(8):
        start, stop = 16 + 84 * i / 8, 16 + 84 * (i + .97) / 8
        land.loft(around(middle, radius - .21, start, 14), around(middle, radius - .21, stop, 14), [(0, .05, .07), (1, .05, .07)], METAL_DARK, 5,
                  up=(0, 1, 0))
    for x in (-6.15, -1.9):
        land.plate([(x - .46, -.1), (x - .34, .55), (x + .32, .58), (x + .46, -.1)], .72, CONCRETE[1], middle=4.2, bevel=.07)
    # The piece that is missing above lies below
    with land.at((-7.35, 3.55, .12), (0, 12, 24)):
        land.loft((-.34, 0, 0), (.34, 0, 0), [(0, .16, .2), (.12, .19, .24), (.88, .19, .24), (1, .15, .19)], CONCRETE[0])


def pipeline(land, start, end):
    y, z = 3.75, .36
    land.loft((start, y, z), (end, y + .15, z), [(0, .15, .15), (.30, .15, .15), (.305, .20, .20), (.345, .20, .20), (.35, .15, .15), (.78, .15, .15),
                                                 (.785, .20, .20), (.825, .20, .20), (.83, .15, .15), (1, .155, .155)],
              [METAL, METAL, RUSTY, METAL, METAL, METAL, RUSTY, METAL, METAL], 8)
    for x in (start + 1.2, start + 3.1):
        land.plate([(x - .14, -.05), (x - .07, .26), (x + .07, .26), (x + .14, -.05)], .30, METAL_DARK, middle=y + .06, bevel=.02)


def overpass(land):
    """One span came down, and a lorry stopped just in time."""
    for x in (-.7, 3.0):
        land.plate([(x - .3, 0), (x - .18, .8), (x - .45, 1.15), (x + .45, 1.15), (x + .18, .8), (x + .3, 0)], .5, CONCRETE[1], middle=4.6, bevel=.04)
    for at, tilt, long in (((-.45, 4.6, 1.15), 0, 2.0), ((3.05, 4.6, 1.15), -4, 1.0), ((1.6, 4.45, .42), 32, 1.8)):
        with land.at(at, (0, tilt, 0)):
            block(land, 0, 0, long, 1.0, .2, CONCRETE[2])
            block(land, 0, 0, long - .06, .76, .03, METAL_DARK, z=.2)
            block(land, 0, -.46, long - .2, .07, .14, CONCRETE[0], z=.2)
            for y in (-.35, -.1, .2):
                beam(land, (long / 2, y, .1), (long / 2 + .25, y, land.luck.uniform(-.08, .15)), .014, RUSTY)
    lorry(land, (-.2, 4.6, 1.38), (0, 3, 0), OCHRE, .72)
    barrels(land, .2, 4.1, 3)


def rail(land):
    """Posts along the drop; their chain went with the cars."""
    luck = land.luck
    x = -10.4
    while x < 10.8:
        y = land.front(x) + .42
        if luck.random() > .38:
            with land.at((x, y, 0), (luck.uniform(-14, 10), luck.uniform(-12, 12), luck.uniform(-8, 8))):
                land.plate([(-.08, -.08), (-.07, .36), (.06, .40), (.08, -.08)], .15, METAL, bevel=.02)
                land.plate([(-.083, .22), (-.08, .31), (.08, .32), (.083, .23)], .163, STRIPE, bevel=.008)
        x += 1.25
