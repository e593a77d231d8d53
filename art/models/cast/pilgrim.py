"""The pilgrim: it walked here, and it will not walk back. It has three bodies, one for each death."""
import math

from mathutils import Vector

from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, layered, plus, shake, smooth, sound, times, wave
from ..kit.paint import CLAW, DEEP, PILGRIM, PILGRIM_DARK, PLATE, RED, darker, lamp, mixed
from ..kit.shape import SIDES, Shape
from ..kit.biped import Biped

TALL = 1.5
# The robe hides how it walks, so it has no legs; the staff goes first.
# It is held out to the side, clear of the face, until it strikes.
ASIDE = {"gun": (13, -10, 0), "gun_shift": (-.26, -.20, 0)}
READY = plus(ASIDE, {"gun": (0, 4, 8), "gun_shift": (.02, .0, .0), "free_L": (1, 0, 0)})
AIM = plus(ASIDE, {"gun": (0, 8, 8), "gun_shift": (.06, .0, .06), "chest": (0, 2, 4), "free_L": (1, 0, 0), "hand_L": (.10, .06, .16),
                   "head": (0, -8, 0)})
GOLD = mixed(CLAW, PLATE, .1)


def model():
    return pilgrim({"skill_1": slam(), "skill_2": rise(), "skill_3": call()}, speed=.6)


def pilgrim(skills, speed, halo=1.0, robe=PILGRIM, folds=PILGRIM_DARK, wood=PLATE, size=TALL, height=2.42, adorn=None):
    shape = Shape((size, size, size))
    shape.bone("hips", "root", (0, 0, .62))
    skirt(shape, robe, folds)
    shape.bone("chest", "hips", (0, 0, .74))
    shape.loft((.0, 0, .70), (.05, 0, 1.14), [(0, .115, .14), (.35, .125, .16), (.75, .135, .205), (1, .08, .12)], robe, 8)
    shape.plate([(.09, .74), (.155, .84), (.17, 1.0), (.12, 1.10), (.08, 1.0)], .12, folds, bevel=.02)
    hood(shape, robe, folds)
    thorns(shape, halo)
    for side, name in SIDES:
        sleeve(shape, name, side, robe, folds)
    staff(shape, wood)
    if adorn:
        adorn(shape)
    clips = {
        "idle": idle(), "idle_2": look(), "idle_3": pray(), "idle_attack": Clip(1.4, layered(AIM, sway(1.4)), loop=True),
        "run": walk(speed, 1.2 if speed < .8 else .76), "hit": flinch(), "stagger": dazed(), "landing": land(), "depart": leap(),
        "dead": fall(), **skills}
    trails = [Trail("hem", (-.30 * size, 0, .10 * size), 55, 7, wind=3, weight=6),
              Trail("hemL", (.05 * size, .30 * size, .10 * size), 55, 7, wind=3, weight=6, flutter=.8),
              Trail("hemR", (.05 * size, -.30 * size, .10 * size), 55, 7, wind=3, weight=6, flutter=.8)]
    return Model(shape, clips, lambda s: Robed(s, (-.4, .9, -.5)), height=height, radius=.55, trails=trails, turn=42, lean=12)


class Robed(Biped):
    """Glides: there is a robe where others have legs, and it gathers on the ground."""

    HEMS = ("hem", "hemL", "hemR", "hemF")

    def _stand(self, pose, get, side, name):
        if side > 0 and not get("settle")[0]:
            for hem in self.HEMS:
                low = self.shape.lowest(pose, [hem])[0]
                if low < 0:
                    pose.shift(hem, (0, 0, -low))


def skirt(shape, robe, folds):
    shape.loft((.0, 0, .30), (0, 0, .80), [(0, .235, .25), (.5, .175, .20), (1, .11, .135)], robe, 9)
    for name, turn, wide in (("hem", 180, .40), ("hemL", 68, .36), ("hemR", -68, .36), ("hemF", 0, .34)):
        a = math.radians(turn)
        out = Vector((math.cos(a), math.sin(a), 0))
        shape.bone(name, "hips", out * .14 + Vector((0, 0, .50)))
        with shape.at((0, 0, 0), (0, 0, turn)):
            for k, low in ((-1, .05), (0, .015), (1, .06)):
                shape.plate([(.13, .54, .9), (.20, .50, .9), (.295, .18, 1.15), (.335 + .01 * k, low, .35), (.24, .14, 1.1)], wide * .42,
                            folds if k else robe, middle=k * wide * .31, bevel=.012)
    for i in range(7):
        a = 2 * math.pi * (i + .5) / 7
        shape.on("hips").spike((.27 * math.cos(a), .28 * math.sin(a), .20), (.40 * math.cos(a), .40 * math.sin(a), .10), .026, darker(robe, .35))


def hood(shape, robe, folds):
    shape.bone("head", "chest", (.05, 0, 1.12))
    with shape.at((.07, 0, 1.14)):
        shape.plate([(-.10, -.06, .9), (-.17, .10, 1.0), (-.20, .30, .55), (-.05, .285, .8), (.10, .20, .72), (.155, .08, .66), (.10, -.05, .8)], .26,
                    robe, bevel=.05)
        shape.plate([(.04, -.03, 1), (.05, .13, 1), (.135, .135, .7), (.17, .05, .6), (.12, -.03, .8)], .19, DEEP, bevel=.02)
        for side, _ in SIDES:
            shape.plate([(.10, .055), (.10, .105), (.178, .082), (.184, .045)], .06, RED, middle=side * .048, bevel=.006)
        shape.plate([(-.12, -.05, 1), (-.05, .03, 1), (.12, -.02, .8), (.11, -.08, .8)], .30, folds, bevel=.02)


def thorns(shape, whole):
    """A halo that is not light. Broken ones have gaps."""
    centre = Vector((-.13, 0, 1.34))
    shape.bone("halo", "chest", centre)
    if not whole:
        return
    count = 13
    # Turned to the viewer, or it would be a line
    at = lambda angle, far: centre + Vector((math.cos(angle) * far * .64, math.cos(angle) * far * .77, math.sin(angle) * far))
    for i in range(count):
        a, b = (math.radians(-62 + 304 / count * (i + k)) for k in (0, 1.04))
        if whole < 1 and i in (3, 4, 8):
            continue
        shape.loft(at(a, .30), at(b, .30), [(0, .024, .024), (1, .024, .024)], DEEP, 5)
        long = .30 if i % 2 == 0 else .17
        shape.spike(at((a + b) / 2, .30), at((a + b) / 2, .32 + long * (1 if whole >= 1 or i % 3 else .4)), .036, GOLD if i % 2 else DEEP)


def sleeve(shape, name, side, robe, folds):
    shoulder, elbow, hand = Vector((.05, side * .19, 1.06)), Vector((.04, side * .32, .86)), Vector((.27, side * .26, .82))
    shape.bone("arm" + name, "chest", shoulder)
    shape.loft(shoulder, elbow, [(0, .075, .075), (1, .07, .07)], robe, 6)
    shape.bone("fore" + name, "arm" + name, elbow)
    shape.loft(elbow, hand, [(0, .06, .065), (.7, .105, .085, -.02), (1, .09, .075, -.02)], folds, 6)
    way = (hand - elbow).normalized()
    shape.loft(hand - way * .04, hand + way * .06, [(0, .03, .03), (1, .035, .035)], DEEP, 5)
    for k in (-1, 0, 1):
        shape.spike(hand + way * .04 + Vector((0, k * .022, 0)), hand + way * .16 + Vector((0, k * .045, -.04)), .017, PLATE)
    shape.mark("hand" + name, hand)


def staff(shape, paint):
    at = (.30, -.27, .80)
    shape.bone("gun", "root", at)
    with shape.at(at):
        shape.loft((0, 0, -.79), (.02, 0, .66), [(0, .014, .014), (.06, .03, .03), (.52, .026, .026), (.6, .034, .034), (.94, .028, .028),
                                                 (1, .05, .05)], paint, 6)
        for i in range(5):
            a = 2 * math.pi * i / 5
            shape.loft((.02, 0, .64), (.02 + .10 * math.cos(a), .10 * math.sin(a), .80), [(0, .022, .022), (1, .016, .016)], GOLD, 4)
            shape.spike((.02 + .10 * math.cos(a), .10 * math.sin(a), .79), (.02 + .03 * math.cos(a), .03 * math.sin(a), .97), .02, GOLD)
        shape.ball((.02, 0, .80), (.06, .06, .075), lamp("#FF3A2A"))
        shape.mark("gripR", (0, 0, 0)).mark("Projectile", (.02, 0, .8))


# ---- clips

def sway(length, power=1.0):
    return lambda s: {"chest": (1.2 * power * wave(s, length, .1), -1.4 * power * wave(s, length), 0),
                      "hips_shift": (0, 0, .008 * power * wave(s, length, -.1)), "halo": (7 * wave(s, length * 1.0, .1), 0, 0),
                      "hand_L": (.015 * wave(s, length, .3), 0, .02 * wave(s, length, .1)), "head": (0, 1.5 * wave(s, length, -.2), 0)}


def idle(length=2.4):
    return Clip(length, layered(READY, sway(length)), loop=True)


def look(length=3.6):
    return Clip(length, layered(READY, sway(length / 2), keyed({0: {}, .8: {"head": (0, 0, 40), "chest": (0, 0, 10)},
                                                                1.6: {"head": (0, 4, 42), "chest": (0, 0, 10)}, 2.4: {"head": (0, 0, -24)},
                                                                3.0: {"head": (0, 0, -24)}}, loop=length)), loop=True)


def pray(length=3.2):
    """Bows to somebody who isn't there."""
    bow = {"chest": (0, 22, 0), "head": (0, 24, 0), "hand_L": (-.02, -.30, .12), "hips_shift": (-.03, 0, -.02)}
    return Clip(length, layered(READY, sway(length / 2), keyed({0: {}, .8: bow, 2.2: plus(bow, {"chest": (0, 3, 0)}), 3.0: {}}, loop=length)),
                loop=True)


def walk(speed, period=1.2):
    """Plants the staff, pulls itself along it."""
    def moment(s):
        share = s / period
        reach = speed * period * .5 / TALL
        if share < .55:
            t = share / .55
            staff_at = (reach * (.5 - t) * 1.1, 0, 0)
            lift = 0
        else:
            t = (share - .55) / .45
            staff_at = (reach * (t - .5) * 1.1, 0, 0)
            lift = .14 * math.sin(math.pi * t)
        beat = wave(s, period, .1)
        return plus(READY, {"gun_shift": (staff_at[0] * TALL + .06, 0, lift),
                            "gun": (0, -10 + 16 * smooth(0, .55, share) - 16 * smooth(.55, 1, share), 0),
                            "chest": (2 * beat, 9 + 2.5 * beat, -5 * beat), "hips": (2 * beat, 3, 4 * beat),
                            "hips_shift": (.03 * beat, 0, .02 * wave(s, period / 2, .1)), "head": (0, 2, 5), "halo": (5 * beat, 0, 0),
                            "hand_L": (-.06 * beat, 0, .03 * beat)})
    return Clip(period, moment, loop=True, speed=speed)


def slam():
    """Lifts the staff with both hands until everybody has seen it, and brings it down."""
    high = {"gun": (0, -20, 0), "gun_shift": (-.04, .18, .62), "free_L": (1, 0, 0), "hand_L": (.0, -.14, .72), "chest": (0, -18, 0),
            "head": (0, -16, 0), "hips_shift": (-.08, 0, .06), "halo_size": (.10, .10, .10)}
    down = {"gun": (0, -8, 0), "gun_shift": (.30, .16, -.10), "chest": (0, 24, 10), "head": (0, 6, 0), "hips_shift": (.14, 0, -.16),
            "hand_L": (.16, .10, .30), "halo_size": (.25, .25, .25)}
    high, down = (plus(pose, times(ASIDE, -1), {"gun": (0, 6, 6)}) for pose in (high, down))
    keys = {0: {}, .38: high, .62: plus(high, {"gun_shift": (0, 0, .05), "chest": (0, -3, 0)}), .70: down,
            .76: plus(down, {"hips_shift": (0, 0, .03), "gun_shift": (0, 0, .03)}), .86: down, 1.08: down, 1.6: {}}
    return Clip(1.6, keyed(keys, AIM), events=[(.70, "Attack"), sound(.68, "pilgrim_slam"), shake(.70, 1)], skill="pilgrim_attack_staff")


def rise():
    """Comes apart upwards; what is left stands up again."""
    bent = {"chest": (0, 34, 0), "head": (0, 34, 0), "hips_shift": (0, 0, -.22), "hand_L": (-.10, .0, -.10), "gun": (0, 12, 0)}
    open_up = {"chest": (0, -30, 0), "head": (0, -34, 0), "hips_shift": (-.04, 0, .14), "hand_L": (-.16, .34, .50), "gun_shift": (.0, -.20, .34),
               "gun": (30, 0, 0), "halo_size": (.5, .5, .5)}
    return Clip(1.0, keyed({0: {}, .3: bent, .45: bent, .62: open_up, .8: open_up, 1.0: {}}, READY), events=[(.6, "Attack")], skill="pilgrim_corpse")


def call():
    """The free hand closes: thorns."""
    reach = {"hand_L": (.20, .04, .40), "chest": (0, -6, -18), "head": (0, -4, 6), "halo_size": (.12, .12, .12)}
    grab = {"hand_L": (.08, -.02, .24), "chest": (0, 8, -8), "head": (0, 6, 6), "halo_size": (.3, .3, .3)}
    return Clip(1.0, keyed({0: {}, .3: reach, .48: reach, .56: grab, .74: grab, 1.0: {}}, READY), events=[(.56, "Attack")],
                skill="pilgrim_routeofthorns")


def awake(length=1.6):
    """A heap of cloth that remembers having been somebody."""
    heap = {"hips_shift": (.0, 0, -.40), "chest": (0, 62, 0), "head": (0, 60, 0), "hand_L": (.0, -.10, -.20), "gun": (0, 0, 0),
            "gun_shift": (.12, 0, .10), "halo_size": (-.5, -.5, -.5), "halo_shift": (0, 0, -.15)}
    up = {"chest": (0, -22, 0), "head": (0, -30, 0), "hips_shift": (0, 0, .08), "hand_L": (-.10, .26, .46), "gun_shift": (0, -.10, .24),
          "halo_size": (.35, .35, .35)}
    jerk = plus(times(heap, .55), {"head": (20, 0, 30), "chest": (8, 0, 12)})
    return Clip(length, keyed({0: heap, .3: heap, .42: jerk, .52: times(heap, .7), .86: up, 1.1: plus(up, {"head": (0, 4, 0)}), length: {}}, READY))


def flinch():
    return Clip(.26, keyed({0: {}, .06: {"chest": (3, -8, -7), "head": (0, -8, -6), "hips_shift": (-.03, 0, 0)}, .26: {}}, AIM))


def dazed(length=1.4):
    return Clip(length, lambda s: plus(READY, {"chest": (5 * wave(s, length), 16 + 3 * wave(s, length, .25), 0),
                                               "head": (14 * wave(s, length, -.1), 22, 0), "hips_shift": (0, 0, -.08),
                                               "gun": (6 * wave(s, length), 8, 0), "halo": (16 * wave(s, length), 0, 0)}), loop=True)


def land():
    squat = {"hips_shift": (0, 0, -.26), "chest": (0, 20, 0), "hand_L": (0, .12, .14)}
    return Clip(.8, keyed({0: {"hips_shift": (0, 0, .05)}, .1: squat, .22: squat, .6: {"hips_shift": (0, 0, .01)}, .8: {}}, READY),
                events=[(.02, "Start"), (.6, "End")])


def leap():
    return Clip(.6, keyed({0: {}, .2: {"hips_shift": (0, 0, -.22), "chest": (0, 16, 0)}, .28: {"hips_shift": (0, 0, -.22), "chest": (0, 16, 0)},
                           .4: {"hips_shift": (0, 0, .10), "chest": (0, -10, 0), "hand_L": (0, .2, .3)},
                           .6: {"hips_shift": (0, 0, .08), "chest": (0, -8, 0), "hand_L": (0, .2, .3)}}, READY),
                events=[(.28, "Start"), (.58, "End")])


def fall(length=1.6):
    """Holds on to the staff as long as there is somebody to hold."""
    clutch = {"chest": (0, 26, -8), "head": (0, 30, 0), "hips_shift": (.0, 0, -.16), "hand_L": (-.10, -.10, .0)}
    kneel = {"chest": (0, 40, -10), "head": (0, 36, -8), "hips_shift": (.04, 0, -.38), "hips": (0, 6, 0), "hand_L": (-.06, -.06, -.06),
             "gun": (0, 10, 0), "gun_shift": (.04, 0, .20)}
    down = {"chest": (4, 38, -8), "head": (10, 30, -14), "limp": (1, 0, 0), "settle": (1, 0, 0), "hips_shift": (.30, 0, -.74), "hips": (0, 44, 0),
            "hand_L": (.16, .16, .10), "free_R": (1, 0, 0), "hand_R": (.10, -.10, .10), "loose": (1, 0, 0), "gun_drop": (0, 88, 40),
            "gun_drop_shift": (-.35, -.25, -1.14), "halo": (60, 0, 0), "halo_shift": (-.05, 0, -.05)}
    return Clip(length, keyed({0: AIM, .12: plus(AIM, {"chest": (0, -16, -8), "head": (0, -18, 0)}), .45: clutch, .62: clutch, .85: kneel, 1.0: kneel,
                               1.25: down, 1.32: plus(down, {"chest": (0, -5, 0)}), 1.4: down, length: down}))
