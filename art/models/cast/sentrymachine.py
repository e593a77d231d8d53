"""The sentry machine: a gun on four stilts. The `head` looks where the game tells it to."""
from ..kit.gait import stride
from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, smooth, sound, times, wave
from ..kit.paint import DEEP, HAZARD, IRON, IRON_LIGHT, RED, RUST
from ..kit.quadruped import FEET, Quadruped
from ..kit.shape import SIDES, Shape
from .machine import barrel, eye, jolt, short_circuit, spider_leg, stripes

AIM = {"head": (0, 0, 20), "hips_shift": (0, 0, -.03)}
BRACED = {"hips_shift": (-.02, 0, -.20), "foot_FL": (.10, .08, 0), "foot_FR": (.10, -.08, 0), "foot_BL": (-.12, .08, 0), "foot_BR": (-.12, -.08, 0)}


def model():
    return sentry()


def sentry(plate=RUST, wide=1.06, high=1.0, adorn=None):
    shape = Shape((wide, wide, high))
    shape.bone("hips", "root", (0, 0, .92))
    shape.loft((0, 0, .78), (0, 0, 1.03), [(0, .12, .12), (.3, .24, .22), (.75, .25, .23), (1, .17, .17)], IRON, 8)
    shape.loft((0, 0, .74), (0, 0, .80), [(0, .06, .06), (1, .10, .10)], RED, 6)
    shape.bone("chest", "hips", (0, 0, 1.0))
    for foot, x, y in (("FL", .24, .19), ("FR", .24, -.19), ("BL", -.22, .19), ("BR", -.22, -.19)):
        sx, sy = (1 if x > 0 else -1), (1 if y > 0 else -1)
        spider_leg(shape, foot, (x * .7, y * .8, .92), (x + sx * .20, y + sy * .20, 1.16), (x + sx * .36, y + sy * .30, .28),
                   (x + sx * .39, y + sy * .32, 0), parent="chest" if x > 0 else "hips", paint=plate)
    turret(shape, plate)
    if adorn:
        adorn(shape)
    clips = {
        "idle": scan(), "idle_2": look(), "idle_3": scan(2.4, 30), "idle_attack": Clip(1.2,
            lambda s: plus(AIM, {"hips_shift": (0, 0, .006 * wave(s, 1.2)), "head": (0, .6 * wave(s, .6), 0)}), loop=True),
        "run": walk(.7), "hit": jolt(AIM), "stagger": short_circuit({}), "dead": collapse(), "landing": land(), "depart": leap(), "skill_1": shot(),
        "skill_2": snipe()}
    return Model(shape, clips, lambda s: Quadruped(s, rise=1.2), height=1.62, radius=.5)


def turret(shape, plate):
    shape.bone("head", "chest", (0, 0, 1.10))
    shape.loft((0, 0, 1.0), (0, 0, 1.14), [(0, .13, .13), (1, .11, .11)], IRON_LIGHT, 8)
    shape.plate([(-.36, 1.12, .8), (-.40, 1.28, .85), (-.22, 1.44, .7), (.16, 1.42, .66), (.34, 1.28, .62), (.32, 1.14, .74), (.0, 1.08, .9)], .42,
                plate, bevel=.05)
    shape.plate([(-.44, 1.14), (-.46, 1.34), (-.28, 1.40), (-.24, 1.12)], .34, HAZARD, bevel=.03)
    eye(shape, (.30, -.10, 1.31), .065, (1, -.5, .15))
    stripes(shape, (-.14, 0, 1.445), (.14, 0, 1.43), .13, .012, 3)
    shape.bone("barrel", "head", (.30, 0, 1.20))
    barrel(shape, (.22, .02, 1.20), (1.20, .02, 1.20), .05)
    shape.mark("Projectile", (1.22, .02, 1.20)).mark("Projectile2", (1.22, .02, 1.20))
    shape.on("head").loft((-.30, .12, 1.38), (-.36, .12, 1.66), [(0, .016, .016), (.86, .012, .012), (.88, .03, .03), (1, .025, .025)],
                          [DEEP, DEEP, RED], 5)
    for side, _ in SIDES:
        shape.plate([(-.12, 1.14), (-.10, 1.30), (.12, 1.28), (.14, 1.14)], .06, IRON, middle=side * .215, bevel=.015)


def scan(length=3.0, far=24):
    """Turns, stops dead, turns back."""
    return Clip(length, layered(keyed({0: {"head": (0, 0, -far * .6)}, length * .3: {"head": (0, 0, far)}, length * .5: {"head": (0, 0, far)},
                                       length * .8: {"head": (0, 0, -far * .6)}}, loop=length),
                                lambda s: {"hips_shift": (0, 0, .008 * wave(s, length / 2))}), loop=True)


def look(length=2.0):
    nod = {"head": (0, 14, 30), "hips": (0, 5, 0)}
    return Clip(length, keyed({0: {}, .3: nod, .9: nod, 1.05: {"head": (0, -6, 10)}, 1.6: {}}, loop=length), loop=True)


def walk(speed, period=.9):
    """Diagonal pairs; the gun stays level."""
    def moment(s):
        feet = stride(s, period, speed, contact=.56, lift=.20, toe=0, heel=0, stance=(0, 0, 0, 0), order={"FL": 0, "FR": .5, "BL": .5, "BR": 0})
        return plus(feet, {"hips_shift": (0, .012 * wave(s, period), .018 * wave(s, period / 2, .1) - .03),
                           "hips": (1.5 * wave(s, period, .1), 1.2 * wave(s, period / 2), 0), "head": (0, 0, 6)})
    return Clip(period, moment, loop=True, speed=speed)


def shot():
    kick = {"barrel_shift": (-.22, 0, 0), "head": (0, -6, 0), "hips_shift": (-.06, 0, -.02), "hips": (0, -5, 0)}
    return Clip(.7, keyed({0: {}, .2: {"hips_shift": (.02, 0, -.05)}, .24: {"hips_shift": (.02, 0, -.05)}, .275: kick, .36: times(kick, .55), .7: {}},
                          AIM), events=[(.24, "Attack"), sound(.24, "sentrymachine_shot")], skill="sentrymachine_attack")


def snipe():
    """Spreads its legs, holds its breath, fires, and has to let go of the heat."""
    def shots(s):
        total = {}
        for at in (1.84, 2.09, 2.34):
            power = smooth(at, at + .025, s) * (1 - smooth(at + .03, at + .22, s))
            total = plus(total, times({"barrel_shift": (-.26, 0, 0), "head": (0, -3, 0), "hips_shift": (-.05, 0, 0)}, power))
        return total
    hold = plus(BRACED, {"barrel_shift": (.08, 0, 0)})
    return Clip(3.0, layered(AIM, keyed({0: {}, .35: BRACED, .85: BRACED, 1.0: hold, 2.5: hold, 2.65: plus(BRACED, {"head": (0, 12, 0)}), 3.0: {}}),
                             shots),
                events=[(.95, "FinishAim"), (1.8, "StartAttack"), (2.5, "EndAttack")], skill="sentrymachine_sniping")


def collapse():
    """One leg gives, then all of them."""
    tilt = {"hips": (14, -8, 0), "hips_shift": (-.04, -.06, -.12), "foot_FR": (.10, -.20, 0), "head": (10, 10, 0)}
    down = {"hips": (-9, 12, 14), "hips_shift": (.08, 0, -.66), "head": (-12, 20, 34), "foot_FL": (.26, .30, 0), "foot_FR": (.34, -.24, 0),
            "foot_BL": (-.30, .28, 0), "foot_BR": (-.24, -.36, 0), "limp": (1, 0, 0)}
    return Clip(1.0, keyed({0: AIM, .08: plus(AIM, {"hips": (0, -12, -6)}), .3: tilt, .5: down,
                            .57: plus(down, {"hips_shift": (0, 0, .05), "head": (0, -6, 0)}), .66: down, 1.0: down}))


def land():
    squat = {"hips_shift": (0, 0, -.34), "head": (0, 6, 0)}
    return Clip(.7, keyed({0: {"hips_shift": (0, 0, .04)}, .09: squat, .18: squat, .45: {"hips_shift": (0, 0, .02)}, .7: {}}),
                events=[(.02, "Start"), (.5, "End")])


def leap():
    squat = {"hips_shift": (0, 0, -.34)}
    return Clip(.5, keyed({0: {}, .2: squat, .26: squat, .36: {"hips_shift": (0, 0, .05), **{"foot_" + foot: (0, 0, .10) for foot in FEET}},
                           .5: {"hips_shift": (0, 0, .05), **{"foot_" + foot: (0, 0, .12) for foot in FEET}}}), events=[(.26, "Start"), (.48, "End")])
