"""The martyr: a shell on short legs around something that wants out."""
import math

from mathutils import Vector

from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, smooth, sound, times, wave
from ..kit.paint import CLAW, DEEP, INK, PLATE, RED, lamp
from ..kit.shape import SIDES, Shape

CORE = lamp("#FF8A2E"), lamp("#FFC24A"), lamp("#FFF0B8")
RADIUS, HEIGHT = .42, .62
FEET = {"FL": (.27, .24), "FR": (.27, -.24), "ML": (0, .32), "MR": (0, -.32), "BL": (-.27, .24), "BR": (-.27, -.24)}
CURLED = {**{"leg" + foot + "_size": (-.95, -.95, -.95) for foot in FEET},
          **{"leg" + foot + "_shift": (-x * .7, -y * .7, .30) for foot, (x, y) in FEET.items()},
          "head_shift": (-.28, 0, .12), "head_size": (-.7, -.7, -.7), "settle": (1, 0, 0)}


def model():
    shape = Shape()
    shape.bone("ball", "root", (0, 0, HEIGHT))
    with shape.at((0, 0, HEIGHT), scale=.82):
        shell(shape)
    shape.bone("head", "root", (.34, 0, .42))
    with shape.at((.40, 0, .40), (0, 14, 0)):
        shape.plate([(-.16, -.07, .8), (-.14, .09, 1), (.06, .10, .85), (.17, .0, .5), (.10, -.08, .7)], .24, PLATE, bevel=.035)
        shape.plate([(.01, .01, 1), (.03, .07, .95), (.12, .045, .72), (.155, .0, .5)], .235, RED, bevel=.01)
        for side, _ in SIDES:
            shape.spike((.08, side * .06, -.05), (.22, side * .03, -.12), .028, CLAW, bend=-.02)
    for foot, (x, y) in FEET.items():
        leg(shape, foot, x, y)
    clips = {
        "idle": idle(), "idle_2": pulse(), "idle_3": itch(), "idle_attack": pulse(.7, 1.6), "run": scuttle(1.3), "hit": hit(), "stagger": dazed(),
        "landing": land(), "depart": leap(),
        "skill_1": roll(), "skill_2": pushed(), "dead": burst()}
    return Model(shape, clips, height=1.15, radius=.42)


def shell(shape):
    """Curved plates around a hot core that shows on both sides."""
    r, z = RADIUS, 0
    shape.loft((0, -r * .93, z), (0, r * .93, z), [(0, .12, .12), (.05, .25, .25), (.2, .345, .345), (.5, .375, .375), (.8, .345, .345),
                                                   (.95, .25, .25), (1, .12, .12)],
               [CORE[2], CORE[1], CORE[0], CORE[0], CORE[1], CORE[2]], 9)
    for side, _ in SIDES:
        for i in range(5):
            a = math.radians(72 * i + 20)
            inner, outer = Vector((.07 * math.cos(a), side * r * .945, z + .07 * math.sin(a))), Vector((.37 * math.cos(a + .3), side * r * .62,
                z + .37 * math.sin(a + .3)))
            shape.loft(inner, outer, [(0, .018, .035), (1, .045, .06)], DEEP, 4)
    count = 8
    for i in range(count):
        a, b = (math.radians(360 / count * (i + k)) for k in (0, .9))
        wide = .62 - .06 * (i % 2)
        around = lambda angle, far: (far * math.cos(angle), z + far * math.sin(angle))
        shape.plate([(*around(a, .33), .92), (*around(a, .47), .86), (*around((a + b) / 2, .50), 1), (*around(b, .50), .86), (*around(b, .33), .92)],
                    wide, (INK, PLATE)[i % 2], bevel=.045)
        for side, long in ((1, .23), (-1, .23)) if i % 2 else ((0, .27),):
            tip = math.radians(360 / count * (i + .62))
            root = Vector((.46 * math.cos(tip), side * .15, z + .46 * math.sin(tip)))
            shape.spike(root, root + Vector((long * math.cos(tip + .45), side * .10, long * math.sin(tip + .45))), .05, CLAW)


def leg(shape, foot, x, y):
    shape.bone("leg" + foot, "root", (x, y, .30))
    knee = Vector((x * 1.45, y * 1.5, .30))
    shape.loft((x * .7, y * .7, .36), knee, [(0, .05, .05), (1, .04, .04)], DEEP, 5)
    shape.spike(knee + Vector((0, 0, .05)), (x * 1.62, y * 1.62, 0), .048, PLATE, 5)


# ---- clips

def breathe(s, length, power=1.0):
    """The core swells and the plates give way."""
    swell = .018 * power * (wave(s, length) + .4 * wave(s, length / 2))
    return {"ball_size": (swell, swell * 1.6, swell), "ball_shift": (0, 0, .008 * power * wave(s, length, -.1)),
            "head_shift": (.01 * power * wave(s, length), 0, 0)}


def idle(length=1.4):
    return Clip(length, lambda s: plus(breathe(s, length), {"head": (0, 4 * wave(s, length, .2), 5 * wave(s, length))}), loop=True)


def pulse(length=1.0, power=2.4):
    return Clip(length, lambda s: plus(breathe(s, length, power), {"ball": (2 * power * wave(s, length / 3), 0, 0), "head": (0, 5, 0)}), loop=True)


def itch(length=2.2):
    keys = {0: {}, .4: {"ball": (14, 0, 0), "head": (10, 10, 26)}, .8: {"ball": (16, 0, 0), "head": (10, 12, 28)},
            1.2: {"ball": (-10, 0, 0), "head": (-8, 0, -20)}, 1.7: {}}
    return Clip(length, layered(keyed(keys, loop=length), idle(length / 2).moment), loop=True)


def steps(s, period, speed, reach=.5):
    """Three legs stand while three move."""
    moment = {}
    for number, (foot, _) in enumerate(FEET.items()):
        phase = (s / period + (.5 if number in (0, 3, 4) else 0)) % 1
        far = speed * period * reach
        if phase < reach:
            x, z = far * (.5 - phase / reach), 0
        else:
            t = (phase - reach) / (1 - reach)
            x, z = far * (smooth(0, 1, t) - .5), .10 * math.sin(math.pi * t)
        lane = math.radians(22)
        moment[f"leg{foot}_shift"] = (x * math.cos(lane), x * math.sin(lane), z)
    return moment


def scuttle(speed, period=.36):
    return Clip(period, lambda s: plus(steps(s, period, speed), {"ball_shift": (0, .015 * wave(s, period), .02 * wave(s, period / 2)),
                                                                 "ball": (5 * wave(s, period), 0, 0), "head": (3 * wave(s, period, .2), 4, 0),
                                                                 "head_shift": (0, 0, .012 * wave(s, period / 2, .2))}),
                loop=True, speed=speed)


def roll(length=1.6, starts=.34):
    """Draws everything in, trembles, and goes. The turns fit the way it takes."""
    def moment(s):
        spin = max(0, s - starts)
        turns = 360 * 3.0 * (spin ** 2 / .36 if spin < .18 else spin - .09) * .9
        shake = smooth(.1, starts - .04, s) * (1 - smooth(starts - .04, starts, s))
        hop = .05 * abs(wave(spin, .44)) * smooth(0, .2, spin)
        return plus({"ball": (6 * shake * wave(s, .05), turns, 0), "ball_shift": (-.05 * shake, 0, hop)}, times(CURLED, smooth(.02, .16, s)))
    return Clip(length, moment, events=[(starts, "Attack"), sound(starts, "martyr_roll")], skill="martyr_moverolling")


def pushed(length=.6):
    """Knocked back in mid-roll: tumbles about every axis."""
    return Clip(length, lambda s: plus(CURLED, {"ball": (160 * wave(s, 1.3), -700 * s, 120 * s),
                                                "ball_shift": (0, 0, .22 * abs(wave(s, length * 2)))}), loop=True)


def hit():
    return Clip(.24, keyed({0: {}, .05: {"ball_shift": (-.07, 0, .02), "ball": (0, -12, -8), "head_shift": (-.08, 0, 0)}, .24: {}}))


def dazed(length=1.0):
    return Clip(length, lambda s: {"ball": (12 * wave(s, length), 6 * wave(s, length, .25), 0), "ball_shift": (0, .03 * wave(s, length), -.01),
                                   "head": (18 * wave(s, length, .1), 20, 12 * wave(s, length, .3)), "head_shift": (0, 0, -.02)}, loop=True)


def land():
    squat = {"ball_shift": (0, 0, -.04), "ball_size": (.05, .05, -.08), "head_shift": (0, 0, -.07)}
    return Clip(.5, keyed({0: {"ball_shift": (0, 0, .04)}, .07: squat, .14: squat, .3: {"ball_shift": (0, 0, .03)}, .5: {}}),
                events=[(.02, "Start"), (.34, "End")])


def leap():
    squat = {"ball_shift": (0, 0, -.04), "ball_size": (.04, .04, -.06), "head_shift": (0, 0, -.07)}
    up = {"ball_shift": (0, 0, .06), **{f"leg{foot}_shift": (0, 0, .05) for foot in FEET}}
    return Clip(.4, keyed({0: {}, .16: squat, .2: squat, .28: up, .4: up}), events=[(.2, "Start"), (.38, "End")])


def burst():
    """Swells until the plates cannot hold it. What follows is an explosion, so there is little left to see."""
    swell = {"ball_size": (.22, .34, .22), "ball_shift": (0, 0, .12), "head_shift": (.06, 0, -.04)}
    gone = {**{"leg" + foot + "_shift": (x * 1.1, y * 1.1, -.24) for foot, (x, y) in FEET.items()},
            **{"leg" + foot: (y * 330, -x * 200, 0) for foot, (x, y) in FEET.items()}, "ball_size": (-.4, -.4, -.62), "ball_shift": (0, 0, -.38),
            "head_shift": (.25, .1, -.30), "head": (30, 30, 20)}

    def shiver(s):
        power = 1 - smooth(.2, .26, s)
        return {"ball": (7 * power * wave(s, .045), 5 * power * wave(s, .06), 0)}
    return Clip(.7, layered(keyed({0: {}, .2: swell, .24: swell, .31: gone, .7: gone}), shiver), events=[sound(.24, "martyr_explosion")])
