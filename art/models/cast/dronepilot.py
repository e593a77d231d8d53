"""The drone pilot: two antennas, a drone bay on the back, eyes on the pad."""
from ..kit.biped import Biped
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, layered, plus, wave
from ..kit.paint import BOOTS, DARK, GUN, LIME, PILOT
from .soldier import SCALE, arm, common, helmet, legs, soldier, trunk

READY = {"head": (0, 14, 4), "gun_shift": (-.02, 0, -.02), "chest": (0, 3, 4)}
AIM = {"head": (0, 6, 10), "gun_shift": (.02, 0, .05), "gun": (0, 0, 12), "chest": (0, 6, 10)}
RAISED = {"gun_shift": (-.08, .06, -.08), "gun": (0, 10, 0), "free_R": (1, 0, 0), "hand_R": (-.30, -.23, .48), "elbow_R": (0, -1, .4)}
DROPPED = {"gun_drop_shift": (.42, .22, -.82), "gun_drop": (0, 32, 50)}
ANTENNAS = (("antennaL", .105, .44), ("antennaR", -.105, .30))


def model():
    shape = soldier()
    trunk(shape, weight=.92)
    feet = legs(shape, weight=.94, stance=.05)
    shape.on("hips").plate([(-.09, .40, 1.1), (.12, .41, 1.1), (.14, .55), (.11, .63), (-.11, .63), (-.13, .55)], .30, PILOT, bevel=.025)
    shape.on("chest")
    shape.plate([(-.09, .64), (-.26, .65), (-.30, .72), (-.305, .94), (-.22, 1.03), (-.08, 1.0)], .32, PILOT, bevel=.035)
    for z in (.74, .86):
        shape.plate([(-.29, z), (-.335, z + .01), (-.335, z + .075), (-.29, z + .085)], .24, DARK, bevel=.012)
    helmet(shape, scale=.98, face=goggles)
    with shape.at((.04, 0, .97)):
        shape.plate([(-.19, .07), (-.185, .17), (-.06, .225), (.02, .20), (.05, .12), (-.02, .05)], .42, PILOT, bevel=.035)
        shape.loft((.05, -.19, .09), (.19, -.13, .04), [(0, .016, .016), (.7, .016, .016), (.72, .026, .026), (1, .026, .026)], DARK, 6)
    for name, y, length in ANTENNAS:
        shape.bone(name, "chest", (-.24, y, .98))
        shape.loft((-.24, y, .96), (-.33, y, .98 + length), [(0, .028, .028), (.12, .02, .02), (.86, .016, .016), (.87, .032, .032), (1, .032, .032)],
                   [DARK, DARK, DARK, LIME], 6)
    arm(shape, "L", (.03, .175, .91), (.14, .25, .74), (.31, .115, .83), weight=.95)
    arm(shape, "R", (.02, -.175, .91), (.05, -.27, .72), (.30, -.125, .81), weight=.95, pad=PILOT, pad_size=.85)
    shape.bone("gun", "root", (.37, 0, .87))
    with shape.at((.37, 0, .87), (0, -32, 0)):
        shape.plate([(-.07, -.16), (-.05, -.185), (.09, -.185), (.12, -.15), (.12, .15), (.09, .185), (-.05, .185), (-.07, .16)], .05, GUN,
                    bevel=.015, across='z')
        shape.plate([(-.035, -.105), (-.035, .105), (.09, .105), (.09, -.105)], .03, LIME, middle=.02, bevel=.01, across='z')
        for side in (1, -1):
            shape.loft((.0, side * .15, .02), (.0, side * .15, .065), [(0, .026, .026), (1, .018, .018)], BOOTS, 6)
        shape.mark("gripL", (-.03, .15, -.035)).mark("gripR", (-.03, -.15, -.035)).mark("Projectile", (.12, 0, .03)).mark("Magazine", (0, 0, -.05))
    trails = [Trail(name, (-.33 * SCALE[0], y * SCALE[1], .98 + length), 260, 7, wind=6) for name, y, length in ANTENNAS]
    clips = common(READY, AIM, {"gun_shift": (-.07, 0, .02), "head": (0, 6, 0)}, DROPPED, stance=feet, speed=2.3, raised=RAISED) | {
        "idle": typing(), "idle_3": stretch(), "reload": reload(), "skill_1": send(), "skill_2": shock(), "skill_3": laser(), "skill_4": boom(),
        "skill_5": hive()}
    return Model(shape, clips, Biped, height=1.34, trails=trails)


def goggles(shape, visor):
    for y in (-.078, .078):
        shape.loft((.09, y, .155), (.215, y * 1.15, .155), [(0, .08, .08), (1, .078, .078)], DARK, 8)
        shape.loft((.2, y * 1.14, .155), (.232, y * 1.17, .155), [(0, .06, .06), (1, .048, .048)], visor, 8)


def typing(length=2.4):
    """Breathes, and never stops tapping."""
    def taps(s):
        beat = max(0, wave(s, .3)) * (1 if s % 1.2 < .75 else 0)
        return {"free_R": (1, 0, 0), "hand_R": (.02, .05, .025 - .03 * beat), "gun_shift": (0, 0, -.006 * beat),
                "chest": (0, -1.5 * wave(s, length), 0), "head": (0, 1.5 * wave(s, length, .2), 3 * wave(s, length, .1)),
                "hips_shift": (0, 0, -.005 + .005 * wave(s, length, -.14))}
    return Clip(length, layered(READY, taps), loop=True)


def send():
    """A tap and a finger: that one."""
    tap = {"free_R": (1, 0, 0), "hand_R": (.02, .05, .05), "head": (0, 4, 0)}
    point = {"free_R": (1, 0, 0), "hand_R": (.22, -.02, .16), "chest": (0, 8, 12), "head": (0, -12, 6), "hips_shift": (.03, 0, -.03),
             "gun_shift": (-.06, .04, -.05), "elbow_R": (0, -.6, .6)}
    return Clip(.4, keyed({0: {}, .06: tap, .13: point, .22: point, .4: {}}, READY), events=[(.13, "Attack")],
                skill="dronepilot_command_droneshotmode")


def shock():
    """Winds the charge up on the pad and lets it go upwards."""
    charge = {"gun_shift": (-.08, 0, -.06), "chest": (0, 16, 0), "head": (0, 12, 0), "hips_shift": (-.02, 0, -.10)}
    release = {"gun_shift": (.0, .02, .20), "gun": (0, -26, 0), "chest": (0, -14, 0), "head": (0, -22, 0), "hips_shift": (.0, 0, .01)}
    return Clip(.6, keyed({0: {}, .16: charge, .23: charge, .3: release, .4: release, .6: {}}, READY), events=[(.3, "Attack")],
                skill="dronepilot_command_droneshock")


def laser():
    """Draws the line with a wide sweep of the arm."""
    rest = {"free_R": (1, 0, 0), "gun_shift": (-.05, .05, -.03)}
    left = plus(rest, {"hand_R": (.10, .20, .14), "chest": (0, 4, 24), "head": (0, -10, 12)})
    right = plus(rest, {"hand_R": (-.02, -.34, .14), "chest": (0, 4, -20), "head": (0, -10, -6), "elbow_R": (0, -1, .4),
                        "hips_shift": (.02, 0, -.04)})
    return Clip(.6, keyed({0: {}, .14: left, .18: left, .31: right, .4: right, .6: {}}, READY), events=[(.25, "Attack")],
                skill="dronepilot_command_interceptionlaser")


def boom():
    """An arm to the sky, then down: all of you, there."""
    rest = {"free_R": (1, 0, 0), "gun_shift": (-.05, .04, -.04)}
    up = plus(rest, {"hand_R": (-.20, -.16, .60), "chest": (0, -12, -10), "head": (0, -24, 0), "elbow_R": (0, -1, .8), "hips_shift": (-.03, 0, .005)})
    down = plus(rest, {"hand_R": (.20, .0, .04), "chest": (0, 18, 14), "head": (0, -6, 4), "hips_shift": (.06, 0, -.10), "elbow_R": (0, -1, .5),
                       "step_L": (0, 18, 0)})
    return Clip(1.0, keyed({0: {}, .24: up, .4: up, .5: down, .66: down, 1.0: {}}, READY), events=[(.5, "Attack")],
                skill="dronepilot_action_clusterboom")


def hive():
    """Bows, and the bay on the back opens."""
    bow = {"hips_shift": (-.05, 0, -.20), "hips": (0, 14, 0), "chest": (0, 30, 0), "head": (0, 10, 0), "gun_shift": (-.06, 0, .08)}
    jolt = plus(bow, {"chest": (0, 7, 0), "hips_shift": (0, 0, -.025)})
    return Clip(1.0, keyed({0: {}, .24: bow, .36: bow, .41: jolt, .5: bow, .66: bow, 1.0: {}}, READY), events=[(.38, "Attack")],
                skill="dronepilot_action_nanodronehive")


def reload():
    """Bangs the pad until it finds its drones again."""
    shake = {"gun": (0, -30, 0), "gun_shift": (-.06, 0, .08), "head": (0, 2, 0)}
    hit = plus(shake, {"gun": (0, 22, 0), "gun_shift": (0, 0, -.06), "free_R": (1, 0, 0), "hand_R": (.0, .04, .05)})
    ready = plus(shake, {"free_R": (1, 0, 0), "hand_R": (-.06, -.06, .26)})
    keys = {0: {}, .2: shake, .34: ready, .42: hit, .56: ready, .64: hit, .8: plus(shake, {"gun_shift": (0, 0, -.05), "head": (0, 8, 0)}), 1.1: {}}
    return Clip(1.1, keyed(keys, READY), events=[(.64, "Loaded")])


def stretch():
    """Neck left, neck right, back to work."""
    keys = {0: {}, .5: {"head": (24, -8, 4), "chest": (4, -6, 0)}, .8: {"head": (26, -6, 4), "chest": (4, -6, 0)},
            1.3: {"head": (-24, -8, 0), "chest": (-4, -6, 0)}, 1.6: {"head": (-26, -6, 0), "chest": (-4, -6, 0)}, 2.1: {}}
    return Clip(2.6, keyed(keys, READY, loop=2.6), loop=True)
