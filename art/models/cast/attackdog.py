"""The attack dog: bred, armoured and told what to bite."""
from mathutils import Vector

from ..kit.gait import stride
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, layered, plus, sound, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, SUIT, TORSO, TRACKER
from ..kit.quadruped import FEET, Quadruped
from ..kit.shape import Shape

SCALE = (1.12, 1.12, 1.05)

# How far ahead each foot stands at rest; a run starts from feet below the joints.
STANCE = (.12, 0.0, -.10, .02)
CROUCH = {"hips_shift": (-.02, 0, -.07), "hips": (0, 5, 0), "head": (0, 4, 4), "jaw": (0, 12, 0), "tail": (0, 24, 0)}
# Legs wide and locked: what a turret on the back needs.
BRACED = {"hips_shift": (0, 0, -.12), "foot_FL": (.06, .07, 0), "foot_FR": (.10, -.07, 0), "foot_BL": (-.05, .07, 0), "foot_BR": (-.12, -.07, 0),
          "head": (0, 16, 0), "tail": (0, 46, 0)}


def model():
    shape = Shape(SCALE)
    shape.bone("hips", "root", (-.14, 0, .40))
    shape.loft((-.32, 0, .385), (-.02, 0, .40), [(0, .06, .06), (.3, .098, .088), (.8, .098, .09), (1, .085, .08)], BOOTS, bevel=.008)
    shape.plate([(-.30, .41), (-.25, .485), (-.08, .505), (-.05, .41)], .19, TRACKER, bevel=.028)
    shape.bone("chest", "hips", (-.02, 0, .41))
    shape.loft((-.05, 0, .40), (.26, 0, .425), [(0, .08, .078), (.45, .125, .105), (.8, .145, .12), (1, .09, .085)], BOOTS, bevel=.01)
    shape.plate([(-.03, .43), (.02, .55), (.21, .595), (.315, .47), (.285, .36), (.12, .33)], .26, ARMOUR, bevel=.045)
    shape.spike((.05, 0, .54), (-.12, 0, .70), .062, TRACKER)
    shape.spike((.17, 0, .56), (.04, 0, .765), .066, TRACKER)
    tail(shape)
    head(shape)
    for name, x, y, ahead in (("FL", .20, .085, .10), ("FR", .20, -.085, -.02), ("BL", -.22, .08, -.09), ("BR", -.22, -.08, .03)):
        leg(shape, name, x, y, ahead)
    shape.on("chest").mark("Turret", (-.02, 0, .50)).mark("Projectile", (.58, 0, .50))
    trails = [Trail("tail", (-.54 * SCALE[0], 0, .60 * SCALE[2]), 120, 6, wind=4)]
    clips = {
        "idle": pant(), "idle_2": look(), "idle_3": shake_off(), "idle_attack": growl(), "run": gallop(), "hit": flinch(), "dead": fall(),
        "stagger": dazed(), "landing": land(), "depart": leap(.45),
        "skill_1": bite(), "skill_2": leap(.5), "skill_3": tear(), "skill_4": unfold(), "skill_5": turret(.3, 1), "skill_6": turret(1.6, 0)}
    return Model(shape, clips, Quadruped, height=.78, radius=.3, trails=trails)


def pant(length=1.2):
    return Clip(length, lambda s: {"jaw": (0, 12 + 5 * wave(s, length / 3), 0), "hips_shift": (0, 0, .004 * wave(s, length / 3)),
                                   "chest": (0, -1 * wave(s, length / 3, -.1), 0),
                                   "head": (0, 2 * wave(s, length), 0), "tail": (0, 0, 16 * wave(s, length / 2))}, loop=True)


def look():
    """Ears first: something over there."""
    keys = {0: {}, .35: {"head": (0, -8, 34), "chest": (0, 0, 6)}, .9: {"head": (0, -10, 36), "chest": (0, 0, 8)},
            1.3: {"head": (14, -4, -30), "chest": (0, 0, -5)}, 1.9: {"head": (16, -4, -32), "chest": (0, 0, -5)}, 2.4: {}}
    return Clip(2.4, layered(keyed(keys, loop=2.4), lambda s: {"jaw": (0, 6, 0), "tail": (0, 0, 8 * wave(s, .6))}), loop=True)


def shake_off():
    """Shakes itself from nose to tail."""
    def moment(s):
        power = lambda start: max(0, 1 - abs(s - start) / .42) ** .6 if abs(s - start) < .42 else 0
        roll = lambda start: 16 * power(start) * wave(s, .13)
        return {"head": (1.7 * roll(.75), 8 * power(.75), 0), "chest": (-roll(.85), 0, 0), "hips": (.6 * roll(.98), 0, 0),
                "tail": (0, 0, 3 * roll(1.05)), "hips_shift": (0, 0, -.02 * power(.85))}
    return Clip(2.2, moment, loop=True)


def growl():
    return Clip(.9, lambda s: plus(CROUCH, {"head": (0, 1.5 * wave(s, .15), 0), "jaw": (0, 3 * wave(s, .3), 0), "chest": (0, 2 * wave(s, .9), 0),
                                            "tail": (0, 0, 4 * wave(s, .45))}), loop=True)


def gallop(speed=3.4, period=.40):
    """Gathers and stretches: the back does the running."""
    def moment(s):
        fold = wave(s, period, .12)
        feet = stride(s, period, speed, contact=.27, lift=.15, toe=30, heel=6, stance=STANCE, order={"FL": .0, "FR": .12, "BL": .52, "BR": .62})
        return plus(feet, {"hips_shift": (0, 0, -.03 + .035 * wave(s, period, .62)), "hips": (0, 9 * wave(s, period, .30), 9),
                           "chest": (0, -15 * fold, 0), "head": (0, 6 + 3 * fold, 6),
                           "jaw": (0, 16 + 5 * fold, 0), "tail": (0, -20 + 12 * fold, 0)})
    return Clip(period, moment, loop=True, speed=speed)


def bite():
    """Back on the haunches, then teeth."""
    wind = {"hips_shift": (-.12, 0, -.08), "hips": (0, -8, 0), "chest": (0, 8, 0), "head": (0, -10, 4), "jaw": (0, 10, 0)}
    snap = {"hips_shift": (.20, 0, .02), "hips": (0, -16, 0), "chest": (0, 6, 0), "head": (0, 4, 6), "jaw": (0, 46, 0), "foot_FL": (.20, 0, .16),
            "foot_FR": (.24, 0, .12), "step_BL": (0, 30, 0), "step_BR": (0, 30, 0)}
    shut = plus(snap, {"jaw": (0, -44, 0), "head": (0, 12, 0), "hips_shift": (.02, 0, -.03), "foot_FL": (0, 0, -.10), "foot_FR": (0, 0, -.08)})
    tug = plus(shut, {"head": (20, 4, 16), "hips_shift": (-.05, 0, -.03), "foot_FL": (0, 0, -.06), "foot_FR": (0, 0, -.04)})
    return Clip(.6, keyed({0: {}, .13: wind, .18: wind, .24: snap, .28: shut, .36: tug, .6: {}}, CROUCH),
                events=[(.27, "Attack"), sound(.22, "dog_bite")], skill="attackdog_attack_bite")


def tear():
    """Holds on and shakes what it has."""
    hold = {"hips_shift": (.02, 0, -.02), "hips": (0, -12, 0), "jaw": (0, 4, 0)}
    return Clip(.36, lambda s: plus(hold, {"head": (18 * wave(s, .36), 10, 26 * wave(s, .36)), "chest": (0, 0, -8 * wave(s, .36, -.1)),
                                           "hips": (0, 0, 5 * wave(s, .36, -.2)), "tail": (0, 0, 14 * wave(s, .36, -.3))}), loop=True)


def leap(length):
    """Coils up and goes: stretched from nose to tail."""
    coil = {"hips_shift": (-.08, 0, -.13), "hips": (0, 8, 0), "chest": (0, 10, 0), "head": (0, -6, 0)}
    air = {"hips_shift": (.12, 0, .10), "hips": (0, -14, 0), "chest": (0, -6, 0), "head": (0, -4, 0), "jaw": (0, 36, 0), "foot_FL": (.26, 0, .26),
           "foot_FR": (.32, 0, .22), "foot_BL": (-.22, 0, .14), "foot_BR": (-.26, 0, .10),
           "step_BL": (0, 70, 0), "step_BR": (0, 70, 0), "step_FL": (0, 40, 0), "step_FR": (0, 40, 0), "tail": (0, -20, 0)}
    return Clip(length, keyed({0: {}, .14: coil, .2: coil, .3: air, length: air}), events=[(.2, "Start"), (length, "End")])


def land():
    dive = {"hips": (0, 12, 0), "foot_BL": (.06, 0, .14), "foot_BR": (.06, 0, .14), "head": (0, -6, 0)}
    low = {"hips_shift": (.02, 0, -.13), "hips": (0, 2, 0), "chest": (0, 8, 0), "head": (0, 14, 0), "jaw": (0, 20, 0)}
    return Clip(.5, keyed({0: dive, .08: low, .14: low, .32: {"hips_shift": (0, 0, .012)}, .5: {}}), events=[(.02, "Start"), (.32, "End")])


def unfold():
    """Drops into a brace, and the back takes the turret's weight with a jolt."""
    return Clip(.5, keyed({0: {}, .16: BRACED, .3: BRACED, .35: plus(BRACED, {"hips_shift": (0, 0, -.02), "head": (0, 8, 0)}), .5: BRACED}))


def turret(length, kick):
    """Standing braced; every shot shoves it back a little."""
    def moment(s):
        push = kick * max(0, 1 - s / .2) ** 2
        return plus(BRACED, {"hips_shift": (-.03 * push, 0, -.012 * push + (0 if kick else .004 * wave(s, length))), "hips": (0, -4 * push, 0),
                             "head": (0, 4 * push + (0 if kick else 2 * wave(s, length)), 0)})
    return Clip(length, moment, loop=True, events=[(0.0, "Attack")] if kick else ())


def flinch():
    blow = {"hips_shift": (-.05, 0, -.03), "chest": (6, -6, -6), "head": (14, 12, -22), "jaw": (0, 30, 0)}
    return Clip(.24, keyed({0: {}, .05: blow, .24: {}}, CROUCH))


def dazed():
    return Clip(1.0, lambda s: {"hips_shift": (0, .02 * wave(s, 1), -.09), "hips": (4 * wave(s, 1), 3, 0), "chest": (-5 * wave(s, 1, .1), 6, 0),
                                "head": (16 * wave(s, 1, -.1), 28 + 6 * wave(s, .5), 10 * wave(s, 1)),
                                "jaw": (0, 18, 0), "tail": (0, 40, 0), "foot_FL": (.03, .05, 0), "foot_FR": (.03, -.05, 0)}, loop=True)


def fall():
    """Front legs give way, then it rolls onto its side."""
    knees = {"hips_shift": (.04, 0, -.13), "hips": (6, 16, 0), "chest": (0, 6, 0), "head": (10, 20, -10), "jaw": (0, 24, 0)}
    side = {"root": (-84, 0, 0), "hips": (0, 0, 0), "head": (0, 14, 6), "limp": (1, 0, 0), "jaw": (0, 20, 0), "tail": (0, 40, 0), "settle": (1, 0, 0),
            "chest": (0, -4, 0),
            **{f"foot_{foot}": (.05 if foot[0] == "F" else -.03, -.03 if foot[1] == "L" else -.02, .05 if foot[1] == "L" else .02) for foot in FEET}}
    keys = {0: {}, .07: {"head": (10, -20, -14), "hips_shift": (-.04, 0, .01)}, .24: knees, .48: side, .55: plus(side, {"root": (8, 0, 0)}),
            .64: side, .85: side}
    return Clip(.85, keyed(keys))


def tail(shape):
    shape.bone("tail", "hips", (-.29, 0, .42))
    shape.loft((-.28, 0, .41), (-.54, 0, .60), [(0, .035, .035), (.5, .028, .028, -.03), (.75, .03, .03, -.02), (.77, .04, .04, -.02),
                                                (1, .006, .006)], [TORSO, TORSO, TRACKER], 5)


def head(shape):
    shape.bone("head", "chest", (.27, 0, .50))
    with shape.at((.34, 0, .525)):
        shape.loft((-.16, 0, -.06), (-.02, 0, .02), [(0, .085, .075), (1, .08, .075)], TORSO, bevel=.01)
        shape.plate([(-.12, -.06, 1), (-.12, .07, 1), (-.02, .115, .95), (.08, .08, .8), (.24, .025, .5), (.25, -.035, .5), (.06, -.055, .85)], .18,
                    TORSO, bevel=.03)
        shape.plate([(-.11, .045, 1), (-.07, .135, .9), (.03, .14, .85), (.12, .085, .8), (.27, .04, .55), (.265, .005, .55), (.06, .035, 1)], .145,
                    ARMOUR, bevel=.022)
        for side in (1, -1):
            shape.spike((.215, side * .032, -.02), (.225, side * .036, -.115), .022, ARMOUR)
            shape.spike((-.06, side * .065, .085), (-.21, side * .115, .245), .055, TRACKER)
        shape.plate([(.015, .03, 1), (.045, .078, 1), (.13, .055, .86), (.115, .03, .86)], .185, LIME, bevel=.01)
        shape.bone("jaw", "head", (-.03, 0, -.05))
        shape.plate([(-.04, -.115, 1), (-.05, -.05, 1), (.22, -.045, .6), (.215, -.085, .55)], .125, DARK, bevel=.014)


def leg(shape, name, x, y, ahead):
    hip = Vector((x, y, .38))
    knee = Vector((x + ahead * .5 + (-.055 if x < 0 else .04), y * 1.2, .205))
    ankle = Vector((x + ahead + (.0 if x > 0 else -.015), y * 1.2, .05))
    shape.bone("up" + name, "chest" if x > 0 else "hips", hip)
    shape.loft(hip + Vector((0, 0, .03)), knee, [(0, .075, .048), (.4, .075, .05), (1, .04, .036)], BOOTS, bevel=.008)
    shape.bone("low" + name, "up" + name, knee)
    shape.loft(knee, ankle, [(0, .04, .036), (.5, .036, .034), (1, .03, .03)], SUIT, bevel=.005)
    shape.bone("paw" + name, "low" + name, ankle)
    shape.plate([(ankle.x - .04, 0), (ankle.x + .085, 0), (ankle.x + .07, .045), (ankle.x + .01, .075), (ankle.x - .035, .07)], .08, ARMOUR,
                middle=ankle.y, bevel=.014)
    shape.mark("sole" + name, (ankle.x + .02, ankle.y, 0))
