"""What moves on a battlefield's ground while nobody fights. It stands where the ground's own script puts it (`Site.moving`), with axes
like there: x right, y up the screen, z up."""
import math

from ..grounds.landmarks import beam, block
from ..grounds.map_riftshelf import COLOURS as SHELF, OLD, OLD_DARK
from ..grounds.works import HOLE, IRON, OCHRE, PALE, RUST, STEEL, container, hoop, truss
from ..kit.model import Model
from ..kit.motion import Clip, wave
from ..kit.paint import darker, lamp, mixed, paint
from ..kit.shape import Shape


def moving(shape, seconds, moment):
    return Model(shape, {"idle": Clip(seconds, moment, loop=True)}, radius=1, turn=0, lean=0, flies=True)


def pumpjack():
    """The beam, its rod and its crank; the frame belongs to the ground."""
    shape, far = Shape(), 1.42
    shape.bone("beam", "root", (0, 0, 1.62))
    with shape.at((0, 0, 1.62)):
        block(shape, -.05, 0, 2.4, .18, .2, OCHRE, z=-.08)
        shape.plate([(1.05, .3), (1.32, .36), (1.52, .08), (1.54, -.3), (1.4, -.62), (1.1, -.12)], .26, RUST, bevel=.03)
    shape.bone("rod", "root", (far, 0, 1))
    beam(shape, (far, 0, .3), (far, 0, 1.35), .022, PALE)
    shape.bone("crank", "root", (-1.15, -.34, .5))
    shape.plate([(-1.08, .62), (-1.5, .72), (-1.56, .36), (-1.08, .38)], .1, RUST, middle=-.34)
    shape.bone("link", "root", (-1.2, -.2, 1.62))
    beam(shape, (-1.32, -.36, .62), (-1.15, -.12, 1.6), .04, STEEL)

    def moment(s):
        angle = 15 * wave(s, 5)
        sink = math.sin(math.radians(angle))
        return {"beam": (0, angle, 0), "rod_shift": (0, 0, -far * sink), "crank": (0, 360 * s / 5, 0), "link_shift": (0, 0, 1.15 * sink)}

    return moving(shape, 5, moment)


def bucketwheel():
    shape = Shape()
    with shape.at(turn=(-14, 0, 0)):
        shape.bone("tilt", "root", (0, 0, 0))
        hoop(shape, (0, 0, 0), .78, .1, RUST, 12)
        beam(shape, (0, -.14, 0), (0, .3, 0), .2, OCHRE, 8)
        for i in range(10):
            with shape.at(turn=(0, 36 * i, 0)):
                beam(shape, (0, 0, 0), (0, 0, .78), .04, darker(RUST))
                shape.plate([(-.16, .8), (-.1, 1.02), (.24, 1.12), (.14, .8)], .32, STEEL, bevel=0)
    # A tenth of a turn looks like the beginning again. About its own axle, which leans towards the viewer.
    return moving(shape, 3, lambda s: {"tilt": about((0, math.cos(math.radians(14)), -math.sin(math.radians(14))), 36 * s / 3)})


def about(axis, degrees):
    """The turn about a slanted axis, as the three angles of a bone."""
    from mathutils import Matrix
    return tuple(math.degrees(a) for a in Matrix.Rotation(math.radians(degrees), 3, axis).to_euler('XYZ'))


def scraper():
    """The bridge of a basin, from its middle to its rim."""
    shape, radius = Shape(), 2.3
    shape.bone("arm", "root", (0, 0, 0))
    block(shape, radius / 2, 0, radius, .3, .06, RUST, z=.34)
    truss(shape, (0, .14, .52), (radius, .14, .52), .22, IRON, thick=.022)
    block(shape, radius - .1, 0, .34, .42, .2, OCHRE, z=.3)
    beam(shape, (0, 0, .5), (0, 0, .7), .12, OCHRE, 6)
    return moving(shape, 30, lambda s: {"arm": (0, 0, 12 * s)})


def cloth(colour, sign, wide=.4, long=1.2, parts=4):
    """Hangs from its upper edge and never comes to rest."""
    shape = Shape()
    for i in range(parts):
        shape.bone(f"cloth{i}", f"cloth{i - 1}" if i else "root", (0, 0, -long * i / parts))
        top, low, last = -long * i / parts, -long * (i + 1) / parts, i == parts - 1
        w = wide / 2
        edge = [(-w, top + .01), (w, top + .01), (w, low), (0, low + .16), (-w, low)] if last else [(-w, top + .01), (w, top + .01), (w, low - .01), (-w, low - .01)]
        shape.plate(edge, .03, darker(colour, .05 * i), bevel=0)
        if i == 1:
            shape.plate([(0, top + .06), (w * .55, (top + low) / 2), (0, low - .06), (-w * .55, (top + low) / 2)], .045, sign, bevel=0)
    return moving(shape, 4, lambda s: {f"cloth{i}": (5 * wave(s, 2, -i * .16), (2 + 2 * i) * wave(s, 4, -i * .12) + 2, 0) for i in range(parts)})


def driftrock():
    """Went up and did not come back."""
    shape, wall = Shape(), [paint(c) for c in SHELF["wall"]]
    shape.bone("rock", "root", (0, 0, 0))
    uneven = (.8, 1.15, .95, 1.2, .7, 1.05, .9)
    with shape.at(turn=(-28, 0, 0)):
        shape.rings([[(math.cos(i * .9) * wide * far + shift, math.sin(i * .9) * wide * far * .7, height) for i, far in enumerate(uneven)]
                     for wide, height, shift in ((.05, -1.9, .2), (.42, -1.1, .1), (.62, -.9, 0), (.8, -.35, 0), (1, -.2, 0), (.95, 0, 0))],
                    [wall[2], wall[1], wall[4], wall[3], paint(SHELF["rim"])])
        shape.spike((-.5, -.1, -.3), (-.6, -.1, -1.25), .28, wall[1], 5)
        shape.ball((.3, .1, .1), (.26, .22, .2), wall[3], rough=.2)
    return moving(shape, 8, lambda s: {"rock_shift": (0, 0, .16 * wave(s, 8)), "rock": (3 * wave(s, 8, .3), 4 * wave(s, 8, .1), 0)})


def driftload():
    """A container that pulls upwards on its chain."""
    shape = Shape()
    shape.bone("chain", "root", (0, 0, 0))
    for i in range(7):
        hoop(shape, (.02 * i, 0, .07 + i * .14), .05, .018, IRON, 6)
    shape.bone("load", "chain", (.13, 0, 1))
    container(shape, (.42, 0, .98), (6, -20, 10), RUST, .85)
    return moving(shape, 6, lambda s: {"chain": (0, 5 * wave(s, 6), 0), "load": (4 * wave(s, 6, .2), 5 * wave(s, 6, .35), 0)})


def radar():
    """Still listening."""
    shape, radius = Shape(), .62
    shape.loft((0, 0, 0), (0, 0, .9), [(0, .24, .24), (1, .07, .07)], STEEL, 6)
    shape.bone("dish", "root", (0, 0, 1.0))
    with shape.at((0, 0, .95), (50, 0, 0)):
        shape.loft((0, 0, 0), (0, 0, radius * .4), [(0, .06, .06), (.5, radius * .72, radius * .72), (1, radius, radius)], [OLD_DARK, OLD], 12)
        shape.spike((0, 0, .2), (0, 0, radius * 1.2), .045, IRON)
        shape.ball((0, 0, radius * 1.2), .055, lamp("#7CE0DC"))
    return moving(shape, 12, lambda s: {"dish": (0, 0, 55 * wave(s, 12))})


def cranehook():
    shape = Shape()
    shape.bone("rope", "root", (0, 0, 0))
    beam(shape, (0, 0, 0), (0, 0, -1.1), .02, HOLE)
    shape.bone("hook", "rope", (0, 0, -1.1))
    block(shape, 0, 0, .22, .16, .2, OCHRE, z=-1.28)
    hoop(shape, (0, 0, -1.4), .1, .03, IRON, 7, -150, 90)
    return moving(shape, 5, lambda s: {"rope": (2 * wave(s, 5, .25), 9 * wave(s, 5), 0), "hook": (0, 7 * wave(s, 5, -.12), 0)})


# Rings from its lip up to its crown
BELL = [(0, .47, .47), (.06, .47, .47), (.18, .35, .35), (.4, .27, .27), (.7, .23, .23), (.9, .18, .18), (1, .06, .06)]


def bell():
    """Hangs from its yoke, mouth down. Nobody pulls the rope."""
    shape, bronze = Shape(), paint("#A8905A")
    shape.bone("bell", "root", (0, 0, 0))
    beam(shape, (-.24, 0, 0), (.24, 0, 0), .06, RUST)
    shape.loft((0, 0, -.78), (0, 0, -.04), BELL, [darker(bronze, .35), bronze, bronze, darker(bronze, .2), bronze, bronze], 12)
    shape.bone("tongue", "bell", (0, 0, -.2))
    beam(shape, (0, 0, -.2), (0, 0, -.74), .025, IRON)
    shape.ball((0, 0, -.8), .09, IRON)
    return moving(shape, 4, lambda s: {"bell": (0, 26 * wave(s, 4), 0), "tongue": (0, 20 * wave(s, 4, -.2), 0)})


def buoy():
    shape = Shape()
    shape.bone("buoy", "root", (0, 0, 0))
    shape.loft((0, 0, -.12), (0, 0, .2), [(0, .2, .2), (.4, .34, .34), (1, .3, .3)], [RUST, OCHRE], 9)
    truss(shape, (0, 0, .2), (0, 0, .8), .3, IRON, .12, .03)
    shape.ball((0, 0, .86), .08, lamp("#FFC860"))
    return moving(shape, 5, lambda s: {"buoy": (8 * wave(s, 2.5), 10 * wave(s, 5, .2), 0), "buoy_shift": (0, 0, .05 * wave(s, 2.5, .3))})


def tumbleweed():
    """Crosses the whole field now and then. Its clip carries it, from one side beyond the picture to the other."""
    shape, seconds, far = Shape(), 16, 13
    shape.bone("weed", "root", (0, 0, .3))
    straw = paint("#A08C5C"), paint("#86744C"), paint("#BCA870")
    for i in range(9):
        with shape.at((0, 0, .3), (i * 47, i * 71, i * 29)):
            hoop(shape, (0, .05 * math.sin(i * 2.1), 0), .2 + .028 * (i % 3), .014, mixed(straw[i % 3], straw[0], .3), 7, 0, 300)

    def moment(s):
        share = min(1, s / 9)
        hop = abs(math.sin(share * 17)) * .22 * (1 + .6 * math.sin(share * 5))
        return {"weed_shift": (-far + 2 * far * share, .35 * math.sin(share * 7), hop), "weed": (0, 2800 * share % 360, 0)}

    return moving(shape, seconds, moment)


MODELS = {
    "pumpjack": pumpjack, "bucketwheel": bucketwheel, "scraper": scraper, "driftrock": driftrock, "driftload": driftload, "radar": radar,
    "cranehook": cranehook, "bell": bell, "buoy": buoy, "tumbleweed": tumbleweed,
    "banner": lambda: cloth(paint("#7A3446"), OCHRE), "robe": lambda: cloth(paint("#6A2C44"), OLD, .74, 1.2)}
