"""What the drifters share: hunched bodies on hocked legs, and how hungry things move."""
from mathutils import Vector

from ..kit.gait import bob, stride
from ..kit.motion import Clip, keyed, layered, plus, times, wave
from ..kit.paint import CLAW, DEEP, FLESH, INK, PLATE, RED
from ..kit.shape import SIDES

# Weight on the toes, head low, arms out: about to spring.
LURK = {"hips_shift": (.02, 0, -.05), "chest": (0, 6, 0), "head": (0, 0, 12), "jaw": (0, 8, 0)}


def torso(shape, hip=.60, bulk=1.0, hunch=.21, spine=3, body=INK, plate=PLATE, belly=FLESH):
    """Pelvis, a rib cage that hangs ahead of it, and thorns down the back. Returns where the neck begins."""
    w = bulk
    shape.bone("hips", "root", (-.04, 0, hip))
    shape.loft((-.06, 0, hip - .07), (-.03, 0, hip + .09), [(0, .05 * w, .07 * w), (.5, .088 * w, .115 * w), (1, .06 * w, .08 * w)], DEEP, 6)
    shape.bone("chest", "hips", (-.03, 0, hip + .06))
    top = Vector((hunch, 0, hip + .33 * w))
    shape.loft((-.05, 0, hip + .05), top, [(0, .045 * w, .055 * w), (.3, .075 * w, .09 * w), (.62, .135 * w, .165 * w), (.86, .13 * w, .185 * w),
                                           (1, .07 * w, .10 * w)], body, 7)
    # Bare ribs below, hard plates above
    shape.loft((-.01 * w, 0, hip + .09), (hunch + .055 * w, 0, hip + .25 * w), [(0, .03, .05 * w), (.5, .075 * w, .095 * w), (1, .04, .07 * w)],
               belly, 6)
    along = top - Vector((-.05, 0, hip + .05))
    back = Vector((-along.z, 0, along.x)).normalized()
    for i in range(spine):
        share = (i + .6) / spine
        root = Vector((-.05, 0, hip + .05)) + along * share + back * (.06 + .085 * share) * w
        long = (.17 + .20 * share) * w
        tilt = back * .9 - along.normalized() * .45
        shape.spike(root, root + tilt * long + Vector((0, (.035, -.035)[i % 2] * w, 0)), .052 * w, plate, 4, bend=.03 * w)
    for side, _ in SIDES:
        shape.plate([(hunch - .13 * w, hip + .19 * w, .7), (hunch - .16 * w, hip + .36 * w, 1), (hunch - .02, hip + .44 * w, .9),
                     (hunch + .08 * w, hip + .33 * w, .8), (hunch - .0, hip + .2 * w, .6)],
                    .12 * w, plate, middle=side * .155 * w, bevel=.025)
    return top


def legs(shape, hip=.60, spread=.10, stance=.11, weight=1.0, thigh=INK, shin=DEEP, claw=PLATE):
    """Hocked like a dog's. Returns how far ahead each foot stands."""
    w = weight
    for side, name in SIDES:
        ahead = -side * stance
        top = Vector((-.04, side * spread, hip - .01))
        knee = Vector((ahead * .6 + .10, side * spread * 1.45, hip * .66))
        hock = Vector((ahead - .10, side * spread * 1.6, hip * .34))
        toe = Vector((ahead + .05, side * spread * 1.65, 0))
        shape.bone("thigh" + name, "hips", top)
        shape.loft(top + Vector((-.02, 0, .05)), knee, [(0, .05 * w, .05 * w), (.3, .098 * w, .082 * w), (.75, .062 * w, .058 * w),
                                                        (1, .05 * w, .048 * w)], thigh, 6)
        shape.bone("shin" + name, "thigh" + name, knee)
        shape.loft(knee + Vector((.012, 0, .02)), hock, [(0, .05 * w, .046 * w), (.35, .062 * w, .052 * w), (1, .034 * w, .032 * w)], shin, 6)
        shape.spike(knee + Vector((.0, side * .015, .0)), knee + Vector((.075, side * .03, .09)), .035 * w, claw)
        shape.bone("foot" + name, "shin" + name, hock)
        shape.loft(hock + Vector((-.012, 0, .025)), toe + Vector((-.035, 0, .045)),
                   [(0, .036 * w, .034 * w), (.6, .04 * w, .042 * w), (1, .045 * w, .06 * w)], shin, 6)
        shape.plate([(toe.x - .075, .0, 1), (toe.x - .085, .05, .8), (toe.x - .01, .085, .8), (toe.x + .07 * w, .045, .7),
                     (toe.x + .13 * w, .0, .45)], .15 * w, claw, middle=toe.y, bevel=.018)
        shape.mark("heel" + name, (toe.x - .06, toe.y, 0)).mark("toe" + name, (toe.x + .12 * w, toe.y, 0))
    return -stance + .03, stance + .03


def arm(shape, name, shoulder, elbow, hand, weight=1.0, upper=INK, guard=PLATE, thorn=True):
    """Thin above, heavy below."""
    w = weight
    side = 1 if name == "L" else -1
    shoulder, elbow, hand = Vector(shoulder), Vector(elbow), Vector(hand)
    shape.bone("arm" + name, "chest", shoulder)
    shape.loft(shoulder, elbow, [(0, .062 * w, .062 * w), (.3, .062 * w, .06 * w), (1, .038 * w, .038 * w)], upper, 6)
    shape.bone("fore" + name, "arm" + name, elbow)
    shape.loft(elbow, hand, [(0, .042 * w, .042 * w), (.35, .082 * w, .074 * w), (.8, .05 * w, .05 * w), (1, .045 * w, .048 * w)], guard, 6)
    if thorn:
        back = (elbow - hand).normalized()
        shape.spike(elbow + back * -.05, elbow + back * .13 + Vector((-.04, side * .03, .05)), .042 * w, guard)
    shape.mark("hand" + name, hand)


def claws(shape, hand, way, count=3, length=.25, thick=.03, paint=CLAW, spread=.05):
    """Hooks that fan out from a hand towards `way` and bow down at their tips."""
    hand, way = Vector(hand), Vector(way).normalized()
    across = way.cross(Vector((0, 0, 1))).normalized()
    for i in range(count):
        off = i - (count - 1) / 2
        root = hand + across * (off * spread * .8) - way * .02
        shape.spike(root, root + way * length * (1 - .08 * abs(off)) + across * (off * spread * 1.1), thick, paint, 4, bend=thick * 1.3)


def skull(shape, at, scale=1.0, crest=1.0, plate=PLATE, eye=RED, jaw=True, tilt=12):
    """A wedge with swept horns; the eyes are one angry slit that shows from above."""
    shape.bone("head", "chest", at)
    with shape.at(at, (0, tilt, 0), scale):
        shape.loft((-.10, 0, -.03), (.03, 0, .02), [(0, .07, .075), (1, .08, .085)], DEEP, 6)
        shape.plate([(-.09, -.03, .7), (-.14, .08, .95), (-.07, .165, .8), (.06, .165, .72), (.19, .085, .52), (.245, .0, .3), (.18, -.035, .5),
                     (.04, -.055, .8)], .26, plate, bevel=.045)
        shape.plate([(.03, .055, 1.0), (.055, .125, .92), (.155, .105, .72), (.235, .035, .42), (.215, .01, .46), (.12, .045, .84)], .262, eye,
                    bevel=.012)
        shape.plate([(-.02, .11, 1), (.02, .185, .85), (.12, .15, .66), (.205, .075, .42), (.13, .105, .8)], .275, DEEP, bevel=.016)
        for side, _ in SIDES:
            shape.spike((-.06, side * .085, .09), (-.26 * crest, side * .17, .15 * crest + .02), .045, plate, 4, bend=.03)
        if jaw:
            shape.bone("jaw", "head", (.0, 0, -.03))
            shape.plate([(-.02, -.03, 1), (.0, -.085, .9), (.13, -.085, .7), (.215, -.04, .5), (.10, -.035, .9)], .17, DEEP, bevel=.018)
            for side, _ in SIDES:
                shape.spike((.165, side * .045, -.06), (.185, side * .05, .035), .016, CLAW)


# ---- how they move

def idle(length=1.5, twitch=1.0):
    """Heaves; the head never quite rests."""
    def moment(s):
        breath, late = wave(s, length), wave(s, length, -.16)
        return {"chest": (0, 3 - 3.2 * breath, 0), "hips_shift": (0, 0, .009 * late),
                "head": (2 * twitch * wave(s, length / 2, .1), 2.5 * late, 8 + 3 * twitch * wave(s, length, .3)),
                "jaw": (0, 6 + 5 * late, 0), "hand_L": (.012 * late, .01 * breath, .014 * late),
                "hand_R": (.012 * breath, -.01 * late, .014 * breath)}
    return Clip(length, moment, loop=True)


def listen(length=2.8):
    """The head jerks from one sound to the next."""
    keys = {0: {}, .3: {}, .38: {"head": (-14, -8, 34), "chest": (0, -4, 8)}, .9: {"head": (-16, -8, 36), "chest": (0, -4, 9)},
            .98: {"head": (10, -2, -20), "chest": (0, 0, -6)},
            1.5: {"head": (12, -2, -22), "chest": (0, 0, -7)}, 1.6: {"head": (0, 14, 4), "chest": (0, 8, 0), "hips_shift": (.02, 0, -.03)},
            2.2: {"head": (0, 14, 4), "chest": (0, 8, 0), "hips_shift": (.02, 0, -.03)}}
    return Clip(length, layered(keyed(keys, loop=length), idle(length / 2).moment), loop=True)


def shudder(length=2.4):
    """Something runs down its back, thorn by thorn."""
    def moment(s):
        power = max(0, 1 - abs(s - 1.1) / .5) ** .7 if abs(s - 1.1) < .5 else 0
        shake = wave(s, .11)
        arch = {"chest": (0, -14, 0), "head": (0, -26, 0), "jaw": (0, 26, 0), "hand_L": (-.05, .10, .02), "hand_R": (-.05, -.10, .02),
                "hips_shift": (-.03, 0, -.02)}
        return plus(times(arch, power), {"chest": (5 * power * shake, 0, 4 * power * shake), "head": (7 * power * wave(s, .11, .3), 0, 0),
                                         "hips": (-3 * power * shake, 0, 0)})
    return Clip(length, layered(moment, idle(length / 2).moment), loop=True)


def lurk(length=.9):
    """Before the spring: sways from foot to foot."""
    def moment(s):
        a, b = wave(s, length), wave(s, length, .25)
        return plus(LURK, {"hips_shift": (0, .018 * a, .008 * wave(s, length / 2)), "chest": (3 * a, 1.5 * wave(s, length / 2), 3 * b),
                           "head": (0, 0, -3 * b), "jaw": (0, 4 * b, 0),
                           "hand_L": (.03 * a, .02, .03 * b), "hand_R": (-.03 * a, -.02, -.03 * b)})
    return Clip(length, moment, loop=True)


def run(speed, feet, period=.56, lean=16, bounce=.04, low=.06, swing=1.0, lift=.17, sway=9, heavy=0.0):
    """Loping: the shoulders roll, the arms hang and swing."""
    def moment(s):
        a, b = wave(s, period, .25), wave(s, period)
        return plus(stride(s, period, speed, stance=feet, lift=lift, toe=44, heel=4), bob(s, period, bounce, low, -.04),
                    {"hips": (4 * b, 4, 8 + 8 * a), "chest": (-5 * b, lean - 4 + 3 * wave(s, period / 2, .1), -sway * a),
                     "head": (3 * b, 4, 10 + 2 * a), "jaw": (0, 14 + 5 * wave(s, period / 2), 0),
                     "hand_L": (-.13 * a * swing, .03, .05 + .04 * abs(a) * swing), "hand_R": (.13 * a * swing, -.03, .05 + .04 * abs(a) * swing),
                     "hips_shift": (0, -.012 * b * (1 + heavy), 0)})
    return Clip(period, moment, loop=True, speed=speed)


def flinch(power=1.0):
    blow = {"chest": (6, -22, -14), "head": (-10, -22, -16), "hips_shift": (-.06, 0, -.03), "hand_L": (.05, .08, .10), "hand_R": (.02, -.10, .08),
            "jaw": (0, 22, 0)}
    return Clip(.24, keyed({0: {}, .05: times(blow, power), .24: {}}, LURK))


def fall(far=.42, length=.8, aim=None, dropped=None):
    """Thrown off its feet: the chest goes first, the legs follow, and it lands on its thorns."""
    blow = {"hips_shift": (-.10, 0, .02), "chest": (8, -34, -16), "head": (0, -30, -10), "limp": (.5, 0, 0), "jaw": (0, 30, 0),
            "hand_L": (.10, .10, .16), "hand_R": (.10, -.12, .10)}
    air = {"root_shift": (-far * .62, 0, .22), "root": (0, -56, -8), "chest": (4, -14, -10), "head": (0, 4, -10), "limp": (1, 0, 0),
           "jaw": (0, 26, 0), "foot_L": (.20, .03, .02), "foot_R": (.06, -.04, -.03),
           "step_L": (0, 30, 0), "step_R": (0, 20, 0), "hand_L": (.22, .06, .22), "hand_R": (.18, -.10, .20)}
    down = {"root_shift": (-far, 0, 0), "root": (10, -92, -14), "settle": (1, 0, 0), "chest": (8, -2, -6), "head": (18, -30, -20), "limp": (1, 0, 0),
            "jaw": (0, 34, 0), "foot_L": (.16, .08, .16), "foot_R": (.02, -.10, .04),
            "step_L": (0, 40, 0), "step_R": (0, 30, 0), "hand_L": (-.44, .16, .20), "hand_R": (-.40, -.14, .10), **(dropped or {})}
    bounce = plus(down, {"root": (0, 9, 0), "chest": (0, 10, 0), "head": (0, 16, 0), "foot_L": (.05, 0, .06), "foot_R": (.06, 0, .04)})
    return Clip(length, keyed({0: plus(LURK, aim or {}), .06: plus(blow, aim or {}), .26: air, .42: down, .51: bounce, .62: down, length: down}))


def dazed(length=1.0):
    def moment(s):
        a, b = wave(s, length), wave(s, length, .25)
        return {"hips_shift": (-.03 + .03 * b, .04 * a, -.09), "hips": (5 * a, 2, 6 * b), "chest": (7 * a, 10 + 4 * b, 9 * a),
                "head": (20 * wave(s, length, -.12), 22 + 8 * b, 14 * a), "jaw": (0, 22, 0),
                "hand_L": (.03 * a, .03, -.04), "hand_R": (-.03 * a, -.03, -.04)}
    return Clip(length, moment, loop=True)


def land():
    squat = {"hips_shift": (.02, 0, -.21), "chest": (0, 20, 0), "head": (0, 0, 8), "hand_L": (.05, .08, .05), "hand_R": (.05, -.08, .05),
             "jaw": (0, 20, 0)}
    reach = {"hips_shift": (0, 0, .02), "step_L": (0, 24, 0), "step_R": (0, 20, 0), "hand_L": (-.04, .12, .20), "hand_R": (-.04, -.12, .20),
             "chest": (0, -8, 0)}
    return Clip(.6, keyed({0: reach, .08: squat, .16: squat, .42: plus(LURK, {"chest": (0, -4, 0)}), .6: LURK}), events=[(.02, "Start"), (.4, "End")])


def leap():
    squat = {"hips_shift": (-.03, 0, -.20), "chest": (0, 16, 0), "head": (0, -10, 0), "hand_L": (-.12, .06, .04), "hand_R": (-.12, -.06, .04)}
    air = {"hips_shift": (.05, 0, .04), "hips": (0, 10, 0), "chest": (0, -8, 0), "head": (0, -8, 0), "jaw": (0, 28, 0), "foot_L": (-.14, 0, .14),
           "foot_R": (-.06, 0, .07), "step_L": (0, 50, 0), "step_R": (0, 44, 0), "hand_L": (.12, .06, .26), "hand_R": (.12, -.06, .26)}
    return Clip(.5, keyed({0: LURK, .16: squat, .22: squat, .32: air, .5: air}), events=[(.22, "Start"), (.48, "End")])


def common(feet, speed, ready=None, aim=None, dropped=None, **pace):
    """The clips that every drifter has; `ready` and `aim` are for those that carry something."""
    clips = {"idle": idle(), "idle_2": listen(), "idle_3": shudder(), "idle_attack": lurk(), "run": run(speed, feet, **pace), "hit": flinch(),
             "dead": fall(aim=aim, dropped=dropped), "stagger": dazed(), "landing": land(), "depart": leap()}
    if ready:
        for name, clip in clips.items():
            clip.moment = layered(clip.moment, aim if name in ("idle_attack", "hit") else {} if name == "dead" else ready)
    return clips
