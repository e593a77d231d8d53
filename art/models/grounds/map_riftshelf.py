"""World 3: where the ground forgets which way is down."""
import math

from mathutils import Vector

from ..kit.model import Model
from ..kit.motion import smooth
from ..kit.paint import mixed, paint
from .canyon import Canyon, around, battlefield, slabs

LIGHT = {"sun": "DDEBFF", "sunStrength": .95, "sky": "9896C4", "ground": "46285E", "haze": "6A4FA8", "depth": "221F50"}
COLOURS = {
    "dust": "#9C949E", "earth": "#827C90", "low": "#64637F", "dark": "#4F4A62", "rim": "#AFA5B6", "stone": "#6E6888",
    "plateau": ("#6A6A9C", "#8480A8"),
    "wall": ("#37345A", "#655E88", "#403C66", "#726A96", "#4A4672", "#A69CB8"),
    "deep": ("#3C3864", "#4E4878", "#332F5E", "#2A2858", "#221F50", "#1E1B4A"),
    "mist": "#3A2478", "grass": ("#7C5CC8", "#5C7CC8", "#9A78D8"), "crystal": ("#4A4080", "#A79AE0")}

PLATES = paint("#958F98"), paint("#847F8A")
GLOW = paint("#8E78D8", .35)
OLD, OLD_DARK = paint("#9C96A8"), paint("#565270")

PLACE = battlefield(LIGHT)


def model():
    land = Canyon(LIGHT, COLOURS, seed=21, bays=((-2.0, .9, 2.0), (7.0, .8, 1.8)))
    slabs(land, ((-1.9, 1.5), (-.35, 1.5)), PLATES, lambda x, row: .35 + .35 * smooth(-4, 8, x))
    for x, y, long, turn in ((-6.4, 3.2, 2.2, 8), (1.9, -3.3, 2.6, -6), (6.6, 2.6, 2.4, 14), (-1.5, 3.3, 1.6, -10), (9.4, -2.4, 1.8, 40)):
        crack(land, x, y, long, turn)
    land.outlined(lambda: scenery(land))
    land.pebbles(22)
    land.grass(44, size=(.6, 1.0))
    return Model(land, place=PLACE)


def scenery(land):
    for x, y, size, count in ((-8.6, 3.8, 1.0, 5), (-3.2, 4.6, 1.3, 6), (2.7, 3.9, .8, 4), (6.8, 4.4, 1.5, 7), (9.9, 3.5, 1.0, 5),
                              (-10.4, -3.7, .8, 4), (8.7, -4.0, .9, 5), (3.4, 5.4, .9, 4), (-6.2, 5.3, .8, 4)):
        land.crystals(x, y, size, count)
    arch(land)
    dome(land, -9.6)
    land.boulders([(1.2, 5.8, .6, 1.6), (8.9, 5.7, .8, 2.2), (-.4, 6.2, .6, 1.2)])
    land.rubble(34)
    for x, y, z, size in ((-6.3, -5.7, -.7, .55), (-2.4, -6.2, -.9, .42), (1.6, -5.8, -.6, .60), (5.1, -6.1, -.9, .48), (-9.4, -5.6, -.3, .8),
                          (9.2, -5.7, -.4, .85), (4.0, 6.2, 2.6, .42), (-2.0, 6.0, 2.7, .36), (10.6, -5.0, -1.0, .5), (-.4, -6.8, -1.2, .3)):
        island(land, x, y, z, size)


def crack(land, x, y, long, turn):
    """Something below is awake. Kept dim: nobody should mistake it for a shot."""
    luck, a = land.luck, math.radians(turn)
    along, across = Vector((math.cos(a), math.sin(a), 0)), Vector((-math.sin(a), math.cos(a), 0))
    spine = [Vector((x, y, .024)) + along * (long * (i / 6 - .5)) + across * luck.uniform(-.12, .12) for i in range(7)]
    for wide, z, colour in ((.12, 0, land.colour["dark"]), (.045, .008, GLOW)):
        points = []
        for i, p in enumerate(spine):
            w = wide * math.sin(math.pi * (i + .15) / 6.3)
            points += [p + across * w + Vector((0, 0, z)), p - across * w + Vector((0, 0, z))]
        faces = [f for i in range(6) for f in ((2 * i, 2 * i + 1, 2 * i + 3), (2 * i, 2 * i + 3, 2 * i + 2))]
        land.surface(points, faces, [colour] * len(faces))


def island(land, x, y, z, size):
    """Rock that went up and did not come back."""
    luck = land.luck
    uneven = [luck.uniform(.75, 1.2) for _ in range(7)]
    ring = lambda wide, height: [(x + math.cos(2 * math.pi * i / 7) * size * wide * uneven[i],
                                  y + math.sin(2 * math.pi * i / 7) * size * wide * uneven[i] * .8, z + height * size) for i in range(7)]
    wall = land.colour["wall"]
    land.rings([ring(.10, -1.3), ring(.45, -.75), ring(.85, -.22), ring(1.0, 0), ring(.92, .10)], [wall[0], wall[2], wall[1], land.colour["rim"]])


def arch(land, middle=(5.0, 4.5, -.3), radius=1.9):
    """Half a gate. The other half is somewhere else."""
    steps = 8
    for i in range(steps):
        start, stop = 20 + 110 * i / steps, 20 + 110 * (i + .9) / steps
        if i in (5,):
            continue
        land.loft(around(middle, radius, start, 12), around(middle, radius + (.10 if i > 5 else 0), stop, 12),
                  [(0, .16, .20), (.12, .19, .24), (.88, .19, .24), (1, .16, .20)], land.varied((OLD, OLD_DARK)[i % 2], .06), up=(0, 1, 0))


def dome(land, x):
    """A colony module, tilted and empty."""
    y = land.back(x) + .7
    z = land.height(x, y)
    with land.at((x, y, z), (0, 14, 0)):
        land.loft((0, 0, -.2), (0, 0, .95), [(0, .85, .75), (.45, .85, .75), (.5, .88, .78), (.56, .85, .75), (.8, .62, .55), (1, .2, .18)],
                  [OLD, OLD_DARK, OLD_DARK, OLD, OLD], 9)
        land.plate([(-.25, .0), (-.22, .42), (.22, .42), (.25, .0)], .2, mixed(OLD_DARK, land.colour["dark"], .6), middle=-.72, bevel=.02)
