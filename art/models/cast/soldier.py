"""What the squad's people share: armour, limbs, and how trained people move."""
from mathutils import Vector

from ..kit.gait import bob, stride
from ..kit.motion import Clip, keyed, layered, plus, sound, times, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, SUIT, TORSO
from ..kit.shape import SIDES, Shape
SCALE = (1.12, 1.12, 1.0)

# Where in its stride a runner is lowest.
RUN_LANDING = .0

# Knees bent, weight ahead: on top of every aimed pose.
GUARD = {"hips_shift": (.015, 0, -.045), "chest": (0, 3, 0)}

# One hand holds the weapon up, the other makes a fist.
RAISED = {"gun": (0, -80, 12), "gun_shift": (-.14, -.22, .56), "free_L": (1, 0, 0), "hand_L": (-.20, .12, .0), "elbow_R": (0, -1, .4)}

# Arms of somebody who lies on their face.
SPRAWL = {"hand_L": (-.24, .26, .34), "hand_R": (.02, -.26, .14), "elbow_L": (.1, .5, .9), "elbow_R": (.1, -.5, .9)}


def soldier(weight=1.0):
    return Shape(SCALE)


def trunk(shape, hip=.56, neck=.95, weight=1.0, suit=TORSO, plate=ARMOUR, lean=.03):
    w = weight
    shape.bone("hips", "root", (0, 0, hip))
    shape.loft((0, 0, hip - .075), (0, 0, hip + .08), [(0, .08 * w, .10 * w), (.45, .115 * w, .15 * w), (1, .09 * w, .125 * w)], SUIT, bevel=.015)
    # Belt with pouches
    shape.loft((0, 0, hip + .035), (.003, 0, hip + .085), [(0, .118 * w, .152 * w), (1, .112 * w, .146 * w)], DARK, bevel=.008)
    for y in (-.10, .0, .10):
        shape.plate([(.10 * w, hip + .0), (.10 * w, hip + .085), (.15 * w, hip + .08), (.152 * w, hip + .01)], .065, BOOTS, middle=y * w, bevel=.012)
    shape.bone("chest", "hips", (0, 0, hip + .10))
    shape.loft((0, 0, hip + .06), (lean, 0, neck + .02),
               [(0, .085 * w, .11 * w), (.4, .115 * w, .15 * w), (.8, .125 * w, .175 * w), (1, .07 * w, .1 * w)], suit, bevel=.01)
    if plate:
        x = lean
        shape.plate([(x + .04, hip + .16, .62), (x + .115 * w, hip + .17, .66), (x + .175 * w, hip + .285, 1.0),
                     (x + .135 * w, neck - .0, .86), (x + .02, neck + .035, .8), (x - .03, neck - .04, .95)], .30 * w, plate, bevel=.035)
        # Collar ring that the helmet sits in
        shape.loft((x - .01, 0, neck - .015), (x + .01, 0, neck + .05), [(0, .115 * w, .135 * w), (1, .095 * w, .11 * w)], BOOTS, bevel=.015)


def legs(shape, hip=.56, spread=.10, stance=.09, weight=1.0, cloth=SUIT, shin=ARMOUR, boot=BOOTS, crouch=0.0, guard=ARMOUR):
    """Returns how far ahead the left and the right foot stand; a run starts from feet side by side."""
    w = weight
    for side, name in SIDES:
        ahead = -side * stance
        top = Vector((0, side * spread, hip - .01))
        knee = Vector((ahead * .8 + .055 + crouch, side * spread * 1.18, hip * .52))
        ankle = Vector((ahead * 1.25, side * spread * 1.35, .095))
        shape.bone("thigh" + name, "hips", top)
        shape.loft(top + Vector((0, 0, .03)), knee, [(0, .07 * w, .07 * w), (.35, .085 * w, .08 * w), (1, .055 * w, .058 * w)], cloth, bevel=.01)
        if guard:
            shape.loft(top.lerp(knee, .2) + Vector((.03, side * .022, 0)), top.lerp(knee, .78) + Vector((.025, side * .018, 0)),
                       [(0, .045 * w, .055 * w), (.3, .062 * w, .066 * w), (1, .045 * w, .05 * w)], guard, bevel=.012)
        shape.bone("shin" + name, "thigh" + name, knee)
        shape.loft(knee + Vector((0, 0, .01)), ankle, [(0, .052 * w, .055 * w), (.4, .076 * w, .074 * w), (.85, .058 * w, .06 * w),
                                                       (1, .06 * w, .062 * w)], shin, bevel=.012)
        shape.loft(knee + Vector((.03, 0, -.05)), knee + Vector((.04, 0, .055)),
                   [(0, .04 * w, .05 * w), (.5, .058 * w, .062 * w), (1, .035 * w, .045 * w)], boot, bevel=.012)
        x, y = ankle.x, ankle.y
        shape.bone("foot" + name, "shin" + name, ankle)
        shape.plate([(x - .095 * w, 0, .9), (x + .145 * w, 0, 1), (x + .175 * w, .035, .86), (x + .13 * w, .085, .9), (x + .05 * w, .125, .82),
                     (x - .07 * w, .14, .82), (x - .1 * w, .06, .86)], .155 * w, boot, middle=y, bevel=.022)
        shape.plate([(x - .105 * w, 0), (x + .16 * w, 0), (x + .178 * w, .028), (x - .108 * w, .028)], .165 * w, DARK, middle=y, bevel=.008)
        shape.mark("heel" + name, (x - .09 * w, y, 0)).mark("toe" + name, (x + .12 * w, y, 0))
    return -stance * 1.25 * SCALE[0], stance * 1.25 * SCALE[0]


def arm(shape, name, shoulder, elbow, hand, weight=1.0, cloth=SUIT, guard=ARMOUR, pad=None, pad_size=1.0, glove=DARK):
    w, k = weight, pad_size
    side = 1 if name == "L" else -1
    shoulder, elbow, hand = Vector(shoulder), Vector(elbow), Vector(hand)
    shape.bone("arm" + name, "chest", shoulder)
    shape.loft(shoulder, elbow, [(0, .06 * w, .06 * w), (.5, .058 * w, .058 * w), (1, .046 * w, .046 * w)], cloth, bevel=.01)
    if pad:
        shape.loft(shoulder + Vector((0, side * .055, -.105 * k)), shoulder + Vector((0, -side * .01, .085 * k)),
                   [(0, .08 * k, .045 * k), (.12, .098 * k, .062 * k), (.5, .115 * k, .086 * k), (.85, .09 * k, .078 * k), (1, .05 * k, .045 * k)],
                   pad, bevel=.008)
    shape.bone("fore" + name, "arm" + name, elbow)
    shape.loft(elbow, hand, [(0, .045 * w, .045 * w), (.3, .068 * w, .066 * w), (.8, .055 * w, .054 * w), (.84, .042 * w, .042 * w),
                             (1, .04 * w, .04 * w)], [guard, guard, guard, glove], bevel=.01)
    palm = (hand - elbow).normalized()
    shape.loft(hand - palm * .03, hand + palm * .065, [(0, .042 * w, .042 * w), (.6, .046 * w, .045 * w), (1, .032 * w, .036 * w)], glove, bevel=.01)
    shape.mark("hand" + name, hand)


def band(shape, visor):
    """The visor as issued: it wraps around to the sides."""
    shape.plate([(.04, .075, 1), (.175, .07, .72), (.205, .125, .7), (.185, .205, .74), (.05, .215, 1)], .33, DARK, bevel=.022)
    shape.plate([(.07, .112, 1.02), (.195, .108, .78), (.218, .14, .76), (.20, .172, .78), (.07, .175, 1.02)], .325, visor, bevel=.012)


def helmet(shape, at=(.04, 0, .97), paint=ARMOUR, scale=1.0, visor=LIME, face=band):
    """A closed helmet: dome, jaw guard, ear pods and a face, which tells the troops apart."""
    shape.bone("head", "chest", at)
    with shape.at(at, scale=scale):
        shape.loft((-.01, 0, -.05), (0, 0, .05), [(0, .06, .065), (1, .06, .065)], DARK)
        shape.plate([(-.13, .015, .8), (-.175, .12, .92), (-.155, .235, .86), (-.06, .312, .62), (.06, .305, .6), (.145, .225, .82), (.165, .15, .9),
                     (.12, .02, .74), (.0, -.015, .7)], .315, paint, bevel=.065)
        face(shape, visor)
        for side, _ in SIDES:
            shape.loft((-.03, side * .135, .12), (-.03, side * .185, .12), [(0, .06, .06), (.6, .06, .06), (1, .042, .042)], BOOTS, 8)


# ---- how trained people move
#
# `ready` is how a troop carries its things at ease, `aim` how it points them at somebody.

def idle(ready, length=1.6, depth=1.0):
    """Breathing: the chest first, the shoulders and what they carry a little later."""
    def moment(s):
        breath, late = wave(s, length), wave(s, length, -.14)
        return plus(ready, {"chest": (0, -1.6 * depth * breath, 0), "hips_shift": (0, 0, .006 * depth * late - .006),
                            "head": (0, 1.2 * late, 0), "gun_shift": (0, 0, .008 * late)})
    return Clip(length, moment, loop=True)


def on_guard(aim, length=1.2):
    """Aiming: hardly any breath."""
    return Clip(length, lambda s: plus(aim, GUARD, {"hips_shift": (0, 0, .004 * wave(s, length)), "chest": (0, -.7 * wave(s, length, -.1), 0)}),
                loop=True)


def look_around(ready, length=3.2):
    """The head first, the trunk after it."""
    keys = {0: {}, .5: {"head": (0, 2, 32), "chest": (0, 0, 6)}, .75: {"head": (0, 2, 36), "chest": (0, 0, 12)},
            1.3: {"head": (0, 0, 34), "chest": (0, 0, 12)},
            1.8: {"head": (0, 4, -22), "chest": (0, 0, -4), "hips_shift": (0, -.02, -.008)},
            2.5: {"head": (0, -2, -24), "chest": (0, 0, -6), "hips_shift": (0, -.02, -.008)}}
    return Clip(length, layered(keyed(keys, loop=length), idle(ready).moment), loop=True)


def run(carry, speed=2.6, period=.58, lean=12, bounce=.032, sway=7, low=.035, **gait):
    def moment(s):
        step = wave(s, period)
        return plus(carry, stride(s, period, speed, **gait), bob(s, period, bounce, low, RUN_LANDING),
                    {"hips": (2.5 * wave(s, period, .1), 5, 7 + 6 * wave(s, period, .25)),
                     "chest": (-1.5 * step, lean - 5, -sway * wave(s, period, .25)),
                     "head": (0, 3, 4),
                     "gun_shift": (0, .012 * step, .014 * wave(s, period / 2, RUN_LANDING - .2)),
                     "gun": (0, 2.5 * wave(s, period / 2, .1), 3 * step)})
    return Clip(period, moment, loop=True, speed=speed)


def flinch(aim):
    blow = {"chest": (4, -15, -8), "head": (0, -16, -6), "hips_shift": (-.05, 0, -.03), "hips": (0, -4, 0), "gun_shift": (-.03, 0, .02)}
    return Clip(.24, keyed({0: {}, .05: blow, .24: {}}, aim))


def dazed(ready, length=1.1):
    """Stunned: knees soft, head rolling, things hanging."""
    def moment(s):
        a, b = wave(s, length), wave(s, length, .25)
        return plus(ready, {"hips_shift": (-.02 + .02 * b, .03 * a, -.10 + .012 * wave(s, length / 2)), "hips": (3 * a, 6, 4 * b),
                            "chest": (5 * a, 16 + 4 * b, 6 * a),
                            "head": (13 * wave(s, length, -.12), 26 + 7 * wave(s, length, .13), 10 * a), "gun_shift": (-.02, 0, -.05),
                            "gun": (0, 15 + 3 * b, 0)})
    return Clip(length, moment, loop=True)


def fall(aim, dropped=None, far=.36):
    """Hit, knees, face: each stage faster than the one before."""
    loose = dropped or {}
    kneel = {"hips_shift": (.06, 0, -.22), "hips": (0, 2, -4), "chest": (0, 12, -8), "head": (0, 24, -10), "limp": (.3, 0, 0),
             "gun_shift": (-.02, 0, -.06), "gun": (0, 14, 0),
             "step_L": (0, 58, 0), "step_R": (0, 62, 0), "foot_L": (-.08, 0, .04), "foot_R": (-.20, 0, .05)}
    down = {"hips_shift": (far, 0, -.40), "hips": (0, 84, 0), "chest": (0, -6, 4), "head": (0, -22, 24), "limp": (1, 0, 0), "loose": (1, 0, 0),
            "settle": (1, 0, 0),
            "step_L": (0, 150, 0), "step_R": (0, 156, 0), "foot_L": (-.28, .04, .11), "foot_R": (-.53, -.05, .10), "free_L": (1, 0, 0),
            "free_R": (1, 0, 0), **SPRAWL, **loose}
    bounce = plus(down, {"hips_shift": (.01, 0, .035), "hips": (0, -5, 0), "chest": (0, -9, 0), "head": (0, -10, 0)})
    topple = plus(times(kneel, .5), times(down, .5), {"foot_L": (0, 0, .10), "foot_R": (0, 0, .12), "hips_shift": (0, 0, .05), "loose": (.2, 0, 0)})
    keys = {0: aim, .07: plus(aim, {"hips_shift": (-.05, 0, -.02), "chest": (5, -20, -10), "head": (0, -24, -8), "gun_shift": (-.03, 0, .03)}),
            .27: kneel, .34: plus(kneel, {"hips_shift": (.03, 0, -.01), "chest": (0, 6, 0), "free_L": (.6, 0, 0), "free_R": (.3, 0, 0)}), .47: topple,
            .57: down, .65: bounce, .75: down, .9: down}
    return Clip(.9, keyed(keys))


def land(ready):
    """Touching down: deep knees, then up past the rest and back."""
    squat = {"hand_L": (0, 0, .12), "hand_R": (0, 0, .12), "hips_shift": (-.06, 0, -.23), "hips": (0, 16, 0), "chest": (0, 26, 0), "head": (0, 12, 0),
             "gun_shift": (0, 0, .0), "gun": (0, 0, 0), "foot_L": (0, .05, 0), "foot_R": (0, -.05, 0)}
    reach = {"hips_shift": (0, 0, .0), "chest": (0, -4, 0), "foot_L": (.06, .02, 0), "foot_R": (-.02, -.02, 0), "step_L": (0, 22, 0),
             "step_R": (0, 26, 0)}
    return Clip(.7, keyed({0: reach, .09: squat, .17: squat, .45: {"hips_shift": (.01, 0, .012), "chest": (0, -3, 0)}, .7: {}}, ready),
                events=[(.02, "Start"), (.45, "End")])


def leap(ready):
    """Gathering, then off; ends stretched, in the air."""
    squat = {"hand_L": (0, 0, .1), "hand_R": (0, 0, .1), "hips_shift": (-.05, 0, -.21), "hips": (0, 14, 0), "chest": (0, 24, 0), "head": (0, -2, 0),
             "gun": (0, 6, 0), "gun_shift": (0, 0, -.04)}
    air = {"hips_shift": (.04, 0, .05), "hips": (0, 8, 0), "chest": (0, -6, 0), "head": (0, -14, 0), "foot_L": (-.12, 0, .14),
           "foot_R": (-.04, 0, .05), "step_L": (0, 48, 0), "step_R": (0, 40, 0)}
    return Clip(.5, keyed({0: {}, .18: squat, .24: squat, .34: air, .5: air}, ready), events=[(.24, "Start"), (.5, "End")])


def cheer(ready, raised):
    """Won: the weapon goes up, twice."""
    lift = plus(raised, times(ready, -1))
    gather = {"hips_shift": (-.02, 0, -.10), "chest": (0, 16, 0), "head": (0, 10, 0)}
    up = plus(lift, {"hips_shift": (.02, 0, .0), "chest": (0, -9, 0), "head": (0, -16, 0)})
    dip = plus(times(lift, .72), {"hips_shift": (.0, 0, -.06), "head": (0, -10, 0)})
    keys = {0: {}, .15: gather, .32: plus(up, {"gun_shift": (0, 0, .03), "hips_shift": (0, 0, .015)}), .46: up, .64: dip, .78: up, 1.4: up, 1.8: {}}
    return Clip(1.8, keyed(keys, ready))


def common(ready, aim, carry=None, dropped=None, raised=None, **pace):
    """The clips that every troop has. `raised` is how it holds up what it carries."""
    return {"cheer": cheer(ready, raised or RAISED), "idle": idle(ready), "idle_2": look_around(ready), "idle_attack": on_guard(aim), "run": run(carry or ready, **pace), "hit": flinch(aim),
            "dead": fall(aim, dropped), "stagger": dazed(ready), "landing": land(ready), "depart": leap(ready)}


def shot(aim, kick, skill, length=.4, fires=.05, heard=None):
    """Full recoil within two frames of the flash, then back by feel."""
    keys = {0: {}, fires: times(kick, -.08), fires + .04: kick, fires + .11: times(kick, .5), length: {}}
    return Clip(length, keyed(keys, plus(aim, GUARD)), events=[(fires, "Attack"), *([sound(fires, heard)] if heard else [])], skill=skill)
