"""The mining machine: comes down on its own fire, drills until somebody stops it, and leaves when it must."""
import math

from mathutils import Vector

from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, shake, smooth, sound, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, LIME, OLIVE, RIFLEMAN, STEEL, TORSO, darker, lamp
from ..kit.shape import SIDES, Shape

LEGS = {"FL": (1.05, .74), "FR": (1.05, -.74), "BL": (-1.05, .74), "BR": (-1.05, -.74)}
FIRE = lamp("#FFB23E"), lamp("#FFF0B0")
ORE = lamp("#B14DFF", .9)
SKY = 13.0
# Flames are always there; most of the time they have no size.
COLD = {"fire" + foot + "_size": (-1, -1, -1) for foot in LEGS}


def model():
    shape = Shape()
    shape.bone("body", "root", (0, 0, 1.9))
    hull(shape)
    tank(shape)
    for foot, (x, y) in LEGS.items():
        leg(shape, foot, x, y)
    mounts(shape)
    drill(shape)
    clips = {"idle": idle(), "miningmachine_idle": idle(), "miningmachine_mining": mining(), "miningmachine_landing": landing(),
             "miningmachine_takeoff": takeoff(), "hit": hit()}
    return Model(shape, clips, height=3.0, radius=1.2, lean=9)


def hull(shape):
    shape.loft((0, 0, 1.82), (0, 0, 2.72), [(0, .46, .42), (.08, .64, .58), (.40, .66, .60), (.50, .56, .50), (.80, .47, .43), (1, .25, .23)],
               [TORSO, ARMOUR, RIFLEMAN, ARMOUR, BOOTS], 8)
    shape.loft((0, 0, 2.12), (0, 0, 2.21), [(0, .675, .615), (1, .675, .615)], LIME, 8)
    shape.loft((0, 0, 2.68), (0, 0, 3.02), [(0, .14, .14), (.3, .14, .14), (.32, .20, .20), (.8, .20, .20), (1, .10, .10)], [DARK, DARK, RIFLEMAN], 8)
    for i in range(4):
        with shape.at((0, 0, 0), (0, 0, 45 + 90 * i)):
            shape.plate([(.40, 2.30), (.38, 2.60), (.50, 2.54), (.62, 2.30)], .15, BOOTS, bevel=.02)
    # A window for whoever is not there
    with shape.at((0, 0, 0), (0, 0, -22)):
        shape.plate([(.50, 2.26), (.44, 2.44), (.54, 2.42), (.60, 2.26)], .26, DARK, bevel=.015)


def tank(shape):
    """What it came for, glowing through the glass."""
    x, z = -.92, 1.46
    for side, _ in SIDES:
        y = side * .30
        shape.loft((x, y - .18, z), (x, y + .18, z), [(0, .16, .16), (.2, .27, .27), (.8, .27, .27), (1, .16, .16)], ARMOUR if side < 0 else BOOTS, 8)
        shape.loft((x, y - .07, z), (x, y + .07, z), [(0, .282, .282), (1, .282, .282)], ORE, 8)
        shape.loft((x + .06, y * .8, z + .18), (-.42, y * .6, 2.02), [(0, .07, .07), (.5, .06, .06, .12), (1, .06, .06)], DARK, 6)
    shape.plate([(-1.02, 1.20), (-.80, 1.20), (-.50, 1.86), (-.62, 1.90)], .12, TORSO, bevel=.02)


def leg(shape, foot, x, y):
    top, knee, ankle = Vector((x * .38, y * .42, 1.96)), Vector((x * .74, y * .76, 1.06)), Vector((x, y, .20))
    shape.bone("leg" + foot, "body", top)
    shape.loft(top, ankle, [(0, .10, .10), (.44, .10, .10), (.46, .15, .15), (.80, .13, .13), (1, .09, .09)], [DARK, TORSO, GUN, GUN], bevel=.012)
    brace = Vector((x * .30, y * .30, 1.42))
    shape.on("body").loft((x * .34, y * .36, 1.60), (x * .20, y * .2, 1.50), [(0, .06, .06), (1, .05, .05)], DARK, 5)
    shape.on("leg" + foot).loft(brace, knee, [(0, .045, .045), (1, .05, .05)], STEEL, 5)
    shape.bone("pad" + foot, "leg" + foot, ankle)
    shape.loft((x, y, 0), (x, y, .32), [(0, .30, .29), (.35, .30, .28), (.5, .24, .22), (1, .12, .12)], [DARK, BOOTS, BOOTS], 8)
    # The engine sits halfway up
    at = Vector((x * .62, y * .64, 1.18))
    shape.on("leg" + foot).loft(at + Vector((0, 0, .16)), at + Vector((0, 0, -.16)), [(0, .07, .07), (.5, .09, .09), (1, .13, .13)], GUN, 8)
    shape.bone("fire" + foot, "leg" + foot, at + Vector((0, 0, -.16)))
    shape.loft(at + Vector((0, 0, -.14)), at + Vector((0, 0, -.95)), [(0, .10, .10), (.25, .15, .15), (1, .01, .01)], FIRE[0], 6)
    shape.loft(at + Vector((0, -.02, -.13)), at + Vector((0, -.02, -.60)), [(0, .075, .075), (.2, .17, .105), (1, .01, .01)], FIRE[1], 6)


def mounts(shape):
    """A bracket on each side for a turret."""
    for side, name in ((1, "Right"), (-1, "Left")):
        shape.on("body").loft((side * .48, 0, 2.0), (side * 1.02, 0, 1.98), [(0, .13, .11), (1, .09, .09)], OLIVE, bevel=.02)
        shape.loft((side * 1.06, 0, 1.92), (side * 1.06, 0, 2.06), [(0, .17, .17), (.7, .17, .17), (1, .12, .12)], TORSO, 8)
        shape.mark("Turret" + name, (side * 1.06, 0, 2.08))
    shape.mark("Suction", (0, 0, 1.3)).mark("Barrier", (0, 0, 0))


def drill(shape):
    shape.loft((0, 0, 1.86), (0, 0, 1.60), [(0, .40, .38), (.6, .36, .34), (1, .28, .26)], DARK, 8)
    shape.bone("drill", "body", (0, 0, 1.6))
    rings, paints = [], []
    for i in range(15):
        share = i / 14
        radius = (.34 * (1 - share) ** .7 + .03) * (1.22 if i % 2 else .82)
        rings.append((share, radius, radius))
        paints.append(STEEL if i % 2 else darker(STEEL, .45))
    shape.loft((0, 0, 1.66), (0, 0, .14), rings, paints, 6)
    # A thread, so that one sees it turn
    for i in range(18):
        a, share = i * .9, i / 18
        radius = .40 * (1 - share) ** .7 + .05
        z = 1.56 - 1.35 * share
        with shape.at((0, 0, 0), (0, 0, math.degrees(a))):
            shape.plate([(radius * .6, z - .04), (radius * 1.08, z + .01), (radius * .6, z + .05)], .12, BOOTS, bevel=.008)


# ---- clips

def idle(length=2.4):
    return Clip(length, lambda s: plus(COLD, {"body_shift": (0, 0, .006 * wave(s, length)), "drill_shift": (0, 0, .30),
                                              "drill": (0, 0, -30 * s / length * 2)}), loop=True)


def mining(length=1.6):
    """The drill eats; the whole frame hangs on it."""
    def moment(s):
        bite = wave(s, length)
        shake = wave(s, .075)
        return plus(COLD, {"drill": (0, 0, -360 * 2 * s / length), "drill_shift": (0, 0, -.12 + .10 * bite + .012 * shake),
                           "body_shift": (.006 * shake, .005 * wave(s, .1), .020 * bite + .006 * shake), "body": (.3 * shake, .4 * wave(s, .1), 0)})
    return Clip(length, moment, loop=True, events=[sound(.01, "miningmachine_mining")])


def burning(power):
    return {"fire" + foot + "_size": (1.1 * power, 1.1 * power, 1.6 * power) for foot in LEGS}


def flicker(s, power):
    return {"fire" + foot + "_size": (.15 * power * wave(s, .07, k * .3), .15 * power * wave(s, .07, k * .3),
                                      .35 * power * wave(s, .09, k * .4)) for k, foot in enumerate(LEGS)}


def height(z):
    return {"root_shift": (0, 0, z)}


def knees(bend):
    """Legs spread as the body sinks."""
    return {"body_shift": (0, 0, -bend), **{"leg" + foot: (-y * 22 * bend, x * 16 * bend, 0) for foot, (x, y) in LEGS.items()},
            **{"pad" + foot: (y * 22 * bend, -x * 16 * bend, 0) for foot, (x, y) in LEGS.items()},
            **{"pad" + foot + "_shift": (0, 0, bend * .9) for foot in LEGS}}


def landing(length=3.0):
    """Falls, brakes late, sets down harder than it should."""
    def moment(s):
        fall = smooth(0, 1, min(1, s / 1.9))
        z = SKY * (1 - s / 1.9) ** 2.2 if s < 1.9 else 0
        burn = smooth(.2, .8, s) * (1 - smooth(1.88, 2.0, s))
        return plus(height(z), COLD, burning(burn), flicker(s, burn),
                    {"drill_shift": (0, 0, .45 - .15 * fall)})
    settle = keyed({0: {}, 1.9: {}, 1.98: knees(.24), 2.08: knees(.24), 2.3: knees(-.03), 2.5: {}, length: {}})
    return Clip(length, layered(moment, settle), events=[(1.9, "Land"), sound(.75, "miningmachine_landing"), shake(1.92, 2)])


def takeoff(length=3.0):
    """Draws the drill in, lights up, strains, goes."""
    def moment(s):
        z = SKY * max(0, (s - 1.0) / 2.0) ** 2.4
        burn = smooth(.45, .9, s)
        return plus(height(z), COLD, burning(burn), flicker(s, burn),
                    {"drill_shift": (0, 0, .30 + .15 * smooth(0, .4, s)), "body": (.5 * burn * wave(s, .08) * (1 - smooth(1, 1.4, s)), 0, 0)})
    return Clip(length, layered(moment, keyed({0: {}, .7: knees(.12), .95: knees(.14), 1.15: knees(-.05), 1.6: {}, length: {}})),
                events=[(1.0, "Start"), sound(.5, "miningmachine_takeoff")])


def hit():
    return Clip(.3, layered(COLD, {"drill_shift": (0, 0, .30)}, keyed({0: {}, .05: {"body": (1.2, -1.2, 0), "body_shift": (-.03, 0, 0)}, .3: {}})))
