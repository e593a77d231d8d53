"""World 2: a town drowned here. The plants did not mind."""
import math

from mathutils import Vector

from ..kit.ground import rough
from ..kit.model import Model
from ..kit.paint import mixed, paint
from .canyon import Canyon, battlefield, slabs

LIGHT = {"sun": "F4F3C8", "sunStrength": .92, "sky": "7FB0AC", "ground": "2F4550", "haze": "9CC4A8", "depth": "1F4A4C"}
COLOURS = {
    "dust": "#7C886A", "earth": "#577561", "low": "#365E5E", "dark": "#3F4E48", "rim": "#8B9677", "stone": "#5E6E66",
    "plateau": ("#4F7F78", "#6F8F74"),
    "wall": ("#33474F", "#5E7468", "#3C4F58", "#6C8070", "#46585E", "#8E9C7A"),
    "deep": ("#3A4F55", "#4E645C", "#33505A", "#2B5560", "#2A6468", "#24585E"),
    "mist": "#2F6E66", "grass": ("#8FA04E", "#6FA05A", "#9AB85C")}

PLATES = paint("#7B8676"), paint("#6C7A6F")
WATER, SHORE = paint("#47807A"), paint("#7F9478")
BARK, MOSS, LEAF = paint("#4B4A48"), paint("#66804E"), [paint("#4E8A5C"), paint("#6FA05A"), paint("#3E7A62")]
METAL, RUSTY = paint("#5E7474"), paint("#8A6A54")

PLACE = battlefield(LIGHT)


def model():
    land = Canyon(LIGHT, COLOURS, seed=12, bays=((-6.5, .8, 2.2), (3.5, .7, 1.6)), water=-1.15)
    slabs(land, ((-1.55, 1.56), (.06, 1.5)), PLATES, lambda x, row: .42 + .16 * row)
    for x, y, wide, deep in ((-8.3, 2.6, 1.2, .55), (-1.2, 2.7, .9, .40), (5.4, -2.6, 1.3, .50), (9.3, 1.9, 1.1, .5), (-5.2, -3.1, .9, .35)):
        land.pool(x, y, wide, deep, WATER, SHORE)
    land.outlined(lambda: scenery(land))
    ripples(land)
    land.pebbles(16)
    land.grass(130, size=(.9, 1.7))
    return Model(land, place=PLACE)


def scenery(land):
    for x, size in ((-9.3, 1.15), (-5.1, .8), (-4.3, .55), (1.0, .95), (6.3, .75), (9.2, 1.2)):
        tree(land, x, land.back(x) - .22, size)
    for x in (-10.2, -6.9, -2.6, 1.6, 4.4, 7.3, 10.2):
        vine(land, x + land.luck.uniform(-.4, .4))
    for x, y, turn in ((-7.0, 4.1, 12), (2.4, 4.0, -14), (8.0, 3.9, 8)):
        root(land, x, y, turn)
    tower(land, -2.3)
    land.boulders([(3.4, 6.0, .6, 1.0), (-6.6, 6.3, .7, 1.1), (7.6, 6.4, .6, 1.2)])
    land.rubble(30)
    land.pillars([(-8.9, -6.0, .9, 2.6), (8.7, -6.1, .9, 2.7), (-9.7, -5.6, .8, 2.2), (9.5, -5.7, .9, 2.4), (7.6, -6.5, .5, 1.2),
                  (-3.4, -6.7, .6, 1.1), (2.2, -6.9, .5, 1.0)])


def tree(land, x, y, size):
    """A cap on a stem: grew too fast for branches."""
    luck, z = land.luck, land.height(x, y)
    top = Vector((x + luck.uniform(-.3, .3), y, z + 1.5 * size))
    land.loft((x, y, z - .1), top, [(0, .26 * size, .26 * size), (.2, .15 * size, .15 * size, .05), (.7, .11 * size, .11 * size, .08),
                                    (1, .14 * size, .14 * size)], [BARK, BARK, MOSS], 7)
    for wide, up, colour in ((.95, 0, LEAF[0]), (.66, .26, LEAF[1])):
        uneven = [luck.uniform(.85, 1.15) for _ in range(9)]
        ring = lambda share, lift: [(top.x + math.cos(2 * math.pi * i / 9) * wide * share * uneven[i] * size,
                                     top.y + math.sin(2 * math.pi * i / 9) * wide * share * uneven[i] * .85 * size,
                                     top.z + (up + lift) * size) for i in range(9)]
        land.rings([ring(.5, -.05), ring(1, -.12), ring(.92, .08), ring(.45, .28)], [mixed(colour, BARK, .4), colour, land.varied(colour, .1)])


def vine(land, x):
    """Leaves that climbed over the edge and kept going."""
    luck = land.luck
    for k in range(5):
        at = x + (k - 2) * .17 + luck.uniform(-.05, .05)
        top, edge = land.top(at), land.back(at)
        long = (1 - abs(k - 2) * .28) * luck.uniform(.55, .95) * top
        colour = land.varied(luck.choice(LEAF), .12)
        land.loft((at, edge + .16, top + .05), (at + luck.uniform(-.08, .08), edge - .16, top - long),
                  [(0, .02, .05), (.12, .05, .13), (.5, .05, .12, .03), (.8, .035, .08), (1, .006, .01)], [mixed(colour, MOSS, .5), colour], 4)


def root(land, x, y, turn):
    with land.at((x, y, 0), (0, 0, turn)):
        points = [Vector((i * .32 - .9, rough(i * .7, x) * .25, .02 + .20 * math.sin(math.pi * i / 6))) for i in range(7)]
        for a, b in zip(points, points[1:]):
            land.loft(a, b + (b - a) * .08, [(0, .10, .10), (1, .09, .09)], land.varied(BARK, .08), 6)


def tower(land, x):
    """The water tower kept what the town lost."""
    y = land.back(x) + .95
    z = land.height(x, y)
    with land.at((x, y, z), (0, -6, 0)):
        for dx in (-.4, .4):
            for dy in (-.26, .26):
                land.loft((dx, dy, -.1), (dx * .7, dy * .7, 1.25), [(0, .05, .05), (1, .04, .04)], METAL, 5)
        land.loft((-.40, -.26, .35), (.33, -.22, .95), [(0, .025, .025), (1, .025, .025)], RUSTY, 4)
        land.loft((0, 0, 1.2), (0, 0, 2.05), [(0, .40, .34), (.1, .55, .46), (.48, .57, .48), (.52, .60, .50), (.56, .57, .48), (.9, .55, .46),
                                              (1, .16, .14)], [METAL, METAL, RUSTY, RUSTY, METAL, MOSS], 9)


def ripples(land):
    """Lines of light on the lake."""
    luck = land.luck
    for _ in range(34):
        x, y, wide = luck.uniform(-11, 11), luck.uniform(-6.4, -4.9), luck.uniform(.25, .9)
        z = land.water + .012
        land.surface([Vector((x - wide, y, z)), Vector((x, y - .035, z)), Vector((x + wide, y + .01, z)), Vector((x, y + .035, z))],
                     [(0, 1, 2), (0, 2, 3)], [mixed(land.colour["mist"], SHORE, luck.uniform(.15, .45))] * 2)
    for _ in range(16):
        x, y, r = luck.uniform(-10, 10), luck.uniform(-6.2, -5.2), luck.uniform(.10, .2)
        land.surface([Vector((x, y, land.water + .02))] + [Vector((x + r * math.cos(a), y + r * .9 * math.sin(a),
                                                                   land.water + .02)) for a in (.5 + i * .82 for i in range(8))],
                                                                   [(0, i, i + 1) for i in range(1, 8)], [luck.choice(LEAF)] * 7)
