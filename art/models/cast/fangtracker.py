"""The fang tracker: a hooded hunter with a dart gun on one arm and claws on the other."""
from ..kit.biped import Biped
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, plus, times
from ..kit.paint import ARMOUR, DARK, GUN, LIME, TRACKER, paint
from .soldier import SCALE, arm, common, legs, shot, soldier, trunk

READY = {"gun": (0, 38, 6), "gun_shift": (-.13, .06, -.20), "chest": (0, 8, 2), "head": (0, 3, 5), "hips_shift": (0, 0, -.03)}
AIM = {"gun": (0, 0, 21), "gun_shift": (.03, .0, .10), "chest": (0, 6, 2), "head": (0, 4, 14), "hand_R": (-.06, .0, .05)}
KICK = {"gun_shift": (-.10, 0, .04), "gun": (0, -16, 0), "chest": (0, -7, 8), "head": (0, -4, 0), "hips_shift": (-.02, 0, 0)}
CARRY = {"gun": (0, 30, 0), "gun_shift": (-.16, .05, -.10), "hand_R": (-.10, -.03, .04)}
RAISED = {"gun": (0, 30, 6), "gun_shift": (-.13, .06, -.14), "hand_R": (-.04, -.14, .66), "elbow_R": (0, -1, .6)}
DROPPED = {"gun_drop_shift": (.35, .20, -.76), "gun_drop": (0, 8, 20)}
LEATHER = paint("#9A8468")


def model():
    shape = soldier()
    trunk(shape, weight=.98, plate=None, suit=LEATHER)
    feet = legs(shape, stance=.12, crouch=.03)
    # Poncho: a wide collar, and a skirt that swings
    shape.on("chest")
    shape.loft((-.01, 0, .70), (.01, 0, 1.0), [(0, .20, .27, -.02), (.45, .185, .25, -.01), (.85, .16, .215), (1, .11, .14)], TRACKER, 9, bevel=.012)
    shape.loft((0, 0, .925), (.03, 0, 1.04), [(0, .165, .22), (.5, .18, .225), (1, .12, .14)], ARMOUR, 9, bevel=.01)
    shape.bone("skirt", "hips", (-.06, 0, .68))
    shape.plate([(-.05, .70, .8), (-.155, .66, .95), (-.235, .40, 1.15), (-.21, .34, .9), (-.14, .42, 1.0), (-.07, .62, .8)], .38, TRACKER,
                bevel=.015)
    head(shape)
    arm(shape, "L", (.03, .185, .90), (.17, .26, .76), (.37, .16, .84), cloth=LEATHER, weight=1.05)
    arm(shape, "R", (.0, -.195, .90), (-.09, -.30, .70), (.07, -.30, .58), cloth=LEATHER, weight=1.12)
    dart_gun(shape)
    shape.on("foreR")
    for i in (-1, 0, 1):
        shape.spike((.075, -.30 + i * .05, .565), (.35, -.305 + i * .085, .45), .04, ARMOUR, bend=.05)
    trails = [Trail("skirt", (-.22 * SCALE[0], 0, .36), 90, 9, wind=8)]
    clips = common(READY, AIM, CARRY, DROPPED, stance=feet, speed=2.4, period=.56, lean=18, low=.05, raised=RAISED) | {
        "idle_3": sniff(), "reload": reload(), "skill_1": shot(AIM, KICK, "fangtracker_attack_markingshot", .7, heard="fangtracker_shot"),
        "skill_2": whistle(), "skill_3": turret_sign(),
        "skill_4": sniper_shot(), "skill_5": burst_shot()}
    return Model(shape, clips, Biped, height=1.4, trails=trails)


def whistle():
    """Two claws at the mouth, and an arm that says: there."""
    lips = {"hand_R": (.09, .20, .40), "chest": (0, -6, 4), "head": (0, -4, 0), "elbow_R": (0, -1, .6)}
    send = {"hand_R": (.30, .0, .22), "chest": (0, 10, 18), "head": (0, 0, 6), "elbow_R": (0, -1, .6), "hips_shift": (.04, 0, -.04)}
    return Clip(.7, keyed({0: {}, .15: lips, .3: lips, .4: send, .5: send, .7: {}}, READY), events=[(.3, "Attack")],
                skill="fangtracker_auto_shielddog")


def turret_sign():
    """A fist into the ground: stay and shoot."""
    up = {"hand_R": (.05, -.12, .55), "chest": (0, -10, -8), "elbow_R": (0, -1, .8), "hips_shift": (-.03, 0, .02)}
    down = {"hand_R": (.18, .05, .20), "chest": (0, 34, 16), "hips": (0, 12, 0), "hips_shift": (.06, 0, -.20), "head": (0, 16, 0),
            "step_L": (0, 26, 0)}
    return Clip(.7, keyed({0: {}, .17: up, .23: up, .32: down, .44: down, .7: {}}, READY), events=[(.32, "Attack")],
                skill="fangtracker_auto_dogturret")


def sniper_shot():
    """Down on a knee, the claw steadies the barrel, a long breath, and one shot that throws the arm up."""
    kneel = {"hips_shift": (-.03, 0, -.24), "hips": (0, 2, 0), "foot_L": (-.13, 0, .01), "step_L": (0, 55, 0), "foot_R": (.10, 0, 0),
             "chest": (0, 4, 2), "head": (0, 6, 4), "gun_shift": (-.02, -.04, .03),
             "hand_R": (.30, .22, .14), "elbow_R": (0, -.8, -.2)}
    held = plus(kneel, {"chest": (0, 3, 0), "gun_shift": (.01, 0, 0), "hips_shift": (0, 0, -.012)})
    kick = plus(kneel, times(KICK, 1.9), {"gun": (0, -14, 0), "hand_R": (-.06, -.05, .05)})
    keys = {0: {}, .28: kneel, .9: held, 1.0: held, 1.04: kick, 1.16: plus(kneel, KICK), 1.34: kneel, 1.6: {}}
    return Clip(1.6, keyed(keys, AIM), events=[(.3, "Aim"), (1.0, "Attack")], skill="fangtracker_action_criticalcomb")


def burst_shot():
    """Three darts from the hip, each with a step's worth of push."""
    out = {"gun_shift": (-.10, -.02, -.12), "chest": (0, 12, 6), "hips_shift": (.03, 0, -.10), "hand_R": (-.14, -.10, .10), "head": (0, 4, 0)}
    hit = plus(out, times(KICK, 1.1))
    keys = {0: {}, .16: out}
    for start in (.2, .42, .64):
        keys |= {start: out, start + .04: hit}
    return Clip(1.2, keyed(keys | {.86: out, 1.2: {}}, AIM), events=[(.2, "Attack"), (.42, "Attack"), (.64, "Attack")],
                skill="fangtracker_action_parasiticburstshot")


def reload():
    """The claw plucks the empty drum off and clicks a full one on."""
    up = {"gun": (20, -62, 8), "gun_shift": (-.02, -.03, .20), "chest": (0, 4, -4), "head": (0, 10, 4)}
    on, off, belt = {"hand_R": (.22, .30, .28), "elbow_R": (0, -1, .3)}, {"hand_R": (.20, .10, .20),
        "elbow_R": (0, -1, .3)}, {"hand_R": (.02, .06, .02)}
    keys = {0: {}, .22: plus(up, on), .28: plus(up, on), .36: plus(up, off), .55: plus(up, belt), .64: plus(up, belt), .80: plus(up, on),
            .84: plus(up, on, {"gun_shift": (0, .02, .02)}), .9: plus(up, on), 1.2: {}}
    return Clip(1.2, keyed(keys, READY), events=[(.34, "Magazine"), (.83, "Loaded")])


def sniff():
    """Crouches, touches the ground, listens."""
    low = {"hips_shift": (.02, 0, -.23), "hips": (0, 12, 0), "chest": (0, 24, 6), "head": (0, 16, -6), "hand_R": (.14, .02, .16),
           "foot_L": (-.12, 0, .02), "step_L": (0, 44, 0)}
    listen = plus(low, {"head": (-10, -26, 30), "chest": (0, -6, 6)})
    return Clip(3.2, keyed({0: {}, .6: low, 1.1: low, 1.4: listen, 1.9: plus(listen, {"head": (4, -2, -50)}),
                            2.2: plus(listen, {"head": (4, -2, -52)}), 2.9: {}}, READY, loop=3.2), loop=True)


def head(shape):
    shape.bone("head", "chest", (.05, 0, .99))
    with shape.at((.05, 0, .99)):
        shape.plate([(-.14, .0, .8), (-.225, .11, .8), (-.20, .23, .9), (-.10, .325, .7), (.03, .345, .62), (.14, .27, .82), (.175, .15, .95),
                     (.11, .0, .85)], .33, TRACKER, bevel=.07)
        shape.plate([(.05, .03, .9), (.15, .02, .8), (.235, .07, .55), (.20, .20, .75), (.07, .24, .95)], .27, DARK, bevel=.025)
        shape.plate([(.09, .13, 1.02), (.21, .12, .75), (.215, .165, .75), (.09, .18, 1.02)], .26, LIME, bevel=.012)
        shape.plate([(.13, .0, 1), (.25, .035, .7), (.255, .075, .6), (.14, .09, 1)], .16, ARMOUR, bevel=.02)
        for side in (1, -1):
            shape.spike((-.05, side * .105, .27), (-.15, side * .165, .49), .066, TRACKER)
            shape.spike((-.028, side * .11, .29), (-.11, side * .155, .43), .036, DARK)


def dart_gun(shape):
    at = (.37, .16, .84)
    shape.bone("gun", "root", at)
    with shape.at(at):
        shape.plate([(-.14, .0), (-.12, .085), (.05, .10), (.15, .08), (.17, .01), (.08, -.03), (-.10, -.03)], .15, ARMOUR, middle=.0, bevel=.025)
        shape.loft((.14, 0, .035), (.36, 0, .035), [(0, .035, .035), (.55, .03, .03), (.58, .048, .048), (1, .044, .044)], GUN, 6)
        shape.loft((.02, 0, .10), (.16, 0, .105), [(0, .024, .024), (.8, .03, .03), (.82, .036, .036), (1, .03, .03)], [DARK, DARK, LIME], 6)
        shape.mark("gripL", (-.03, 0, .0)).mark("Projectile", (.36, 0, .035)).mark("Magazine", (0, .06, .0))
