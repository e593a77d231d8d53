"""The assault jumper: a winged jet pack and a gun in each hand."""
from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, event, keyed, layered, plus, sound
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, JUMPER
from ..kit.shape import SIDES
from .soldier import GUARD, arm, common, helmet, legs, soldier, trunk

READY = {"gunR": (0, 34, 10), "gunR_shift": (-.07, 0, -.05), "gunL": (0, 34, 4), "gunL_shift": (-.07, 0, -.05), "chest": (0, 3, 5), "head": (0, 2, 5)}
AIM = {"gunR": (0, 0, 20), "gunR_shift": (.05, .05, .05), "gunL": (0, 0, 20), "gunL_shift": (.05, -.03, .05), "chest": (0, 5, 8), "head": (0, 4, 12)}
CARRY = {"gunR": (0, 10, 16), "gunL": (0, 10, 16), "gunR_shift": (-.04, 0, 0), "gunL_shift": (-.04, 0, 0)}
RAISED = {"gunR": (0, -64, -14), "gunR_shift": (-.20, -.14, .50), "gunL": (0, -64, 14), "gunL_shift": (-.20, .14, .50)}
DROPPED = {"gunR_drop_shift": (.30, -.26, -.72), "gunR_drop": (86, 0, -30), "gunL_drop_shift": (.42, .18, -.72), "gunL_drop": (-86, 0, 40)}


def model():
    shape = soldier()
    trunk(shape, weight=1.02)
    feet = legs(shape, weight=1.12, stance=.13)
    jet_pack(shape)
    helmet(shape, face=canopy)
    with shape.at((.04, 0, .97)):
        shape.plate([(-.15, .20, 1.1), (-.04, .325, .9), (.08, .32, .8), (.165, .225, .7), (.10, .345, .7), (-.04, .375, .8), (-.16, .30, 1)], .20,
                    JUMPER, bevel=.016)
    for side, name in SIDES:
        arm(shape, name, (.02, side * .195, .91), (.0, side * .30, .72), (.20, side * .24, .74), pad=JUMPER, pad_size=1.0 if side < 0 else .85)
        submachine_gun(shape, name, (.26, side * .24, .785))
    clips = common(READY, AIM, CARRY, DROPPED, stance=feet, speed=2.8, raised=RAISED) | {
        "idle_3": spin(), "reload": reload(), "skill_1": spree(), "skill_2": grenade(), "skill_3": flight("assaultjumper_auto_evasionflight", .6, -1),
        "skill_4": flight("assaultjumper_action_flightassault", .8, 1)}
    clips["depart"].events.append(event(sound(.24, "assaultjumper_jump")))
    clips["landing"].events.append(event(sound(.02, "assaultjumper_landing")))
    return Model(shape, clips, Biped, height=1.36)


def canopy(shape, visor):
    """A flier's: all glass, above a breathing mask."""
    shape.ball((.085, 0, .175), (.145, .165, .125), DARK, detail=2)
    shape.ball((.115, 0, .18), (.13, .14, .098), visor, detail=2)
    shape.loft((.12, 0, .07), (.235, 0, .035), [(0, .06, .085), (1, .04, .045)], DARK, 6)


def spree():
    """Eight shots, left and right in turn."""
    kick = {"R": {"gunR_shift": (-.09, 0, .03), "gunR": (0, -12, 0), "chest": (0, -2, -7)},
            "L": {"gunL_shift": (-.09, 0, .03), "gunL": (0, -12, 0), "chest": (0, -2, 7)}}
    shots = [(.06 + .08 * i, "RL"[i % 2]) for i in range(8)]

    def recoil(s):
        return plus({}, *({c: tuple(v * power for v in value) for c, value in kick[hand].items()}
                          for start, hand in shots if s > start and (power := min(1, (s - start) / .025) * max(0, 1 - (s - start) / .16) ** 1.5) > 0))

    lean = keyed({0: {}, .06: {"hips_shift": (.03, 0, -.03), "chest": (0, 5, 0)}, .66: {"hips_shift": (.03, 0, -.03), "chest": (0, 5, 0)}, .9: {}})
    return Clip(.9, layered(plus(AIM, GUARD), lean, recoil), events=[e for start,
                                                                     _ in shots for e in ((start, "Attack"), sound(start, "assaultjumper_smg"))],
                                                                     skill="assaultjumper_attack_doublesmg")


def grenade():
    """The pack lobs it over the shoulder while the jumper ducks."""
    duck = {"hips_shift": (-.04, 0, -.17), "hips": (0, 10, 0), "chest": (0, 26, 0), "head": (0, 8, 0), "wingL": (0, 30, 0), "wingR": (0, 30, 0)}
    jolt = plus(duck, {"chest": (0, 10, 0), "hips_shift": (.02, 0, -.03), "wingL": (0, -50, 0), "wingR": (0, -50, 0)})
    return Clip(.8, keyed({0: {}, .2: duck, .28: duck, .33: jolt, .46: duck, .8: {}}, READY), events=[(.3, "Attack")],
                skill="assaultjumper_auto_grenade")


def flight(skill, length, way):
    """Crouch, thrust, and a body that hangs from its jets; `way` -1 flies backwards."""
    squat = {"hips_shift": (-.04, 0, -.20), "hips": (0, 14, 0), "chest": (0, 24, 0), "wingL": (0, 36, 0), "wingR": (0, 36, 0)}
    air = {"hips": (0, 32 if way > 0 else -14, 0), "chest": (0, 6 if way > 0 else -16, 0), "head": (0, -2, 0), "hips_shift": (.06 * way, 0, .03),
           "foot_L": (-.30 * way, 0, .16), "step_L": (0, 62, 0),
           "foot_R": (-.30 * way, 0, .07), "step_R": (0, 50, 0), "wingL": (0, -34, 0), "wingR": (0, -34, 0), "gunL": (0, 10, 14),
           "gunR": (0, 10, -14), "gunL_shift": (0, .06, .04), "gunR_shift": (0, -.06, .04)}
    sway = plus(air, {"foot_L": (.04, 0, -.04), "foot_R": (-.04, 0, .04), "hips": (0, 3, 0)})
    keys = {0: {}, .12: squat, .16: squat, .26: air, length * .6: sway, length: air}
    return Clip(length, keyed(keys, AIM), events=[(.18, "Attack"), sound(.16, "assaultjumper_jump")], skill=skill)


def reload():
    """Both magazines fall, both guns go to the hips and come back fed."""
    up = {"gunR": (0, -46, 0), "gunL": (0, -46, 0), "gunR_shift": (.0, .02, .10), "gunL_shift": (0, -.02, .10), "chest": (0, -4, 0)}
    hips = {"gunR": (0, 36, 0), "gunL": (0, 36, 0), "gunR_shift": (-.20, -.03, -.12), "gunL_shift": (-.20, .03, -.12), "chest": (0, 12, 0),
            "head": (0, 14, 0), "hips_shift": (0, 0, -.05)}
    keys = {0: {}, .16: up, .21: plus(up, {"gunR": (0, 16, 0), "gunL": (0, 16, 0)}), .27: up, .5: hips,
            .56: plus(hips, {"gunR_shift": (0, 0, -.03), "gunL_shift": (0, 0, -.03)}), .62: hips,
            .78: plus(up, {"gunR": (0, 20, 0), "gunL": (0, 20, 0)}), 1.0: {}}
    return Clip(1.0, keyed(keys, READY), events=[(.2, "Magazine"), (.56, "Loaded")])


def spin():
    """Spins one gun round a finger, and is pleased."""
    keys = {0: {}, .5: {"gunR": (0, -40, 0), "gunR_shift": (.04, -.02, .16), "head": (0, 6, -14)},
            1.1: {"gunR": (0, -760, 0), "gunR_shift": (.04, -.02, .16), "head": (0, 6, -14)},
            1.25: {"gunR": (0, -740, 0), "gunR_shift": (.06, -.02, .12), "head": (0, 6, -10)}, 1.7: {"gunR": (0, -720, 0), "head": (-6, -6, 10)},
            2.1: {"gunR": (0, -720, 0)}, 2.6: {"gunR": (0, -720, 0)}}
    return Clip(2.6, keyed(keys, READY), loop=True)


def jet_pack(shape):
    shape.on("chest").plate([(-.08, .66), (-.19, .68), (-.22, .84), (-.19, 1.0), (-.08, .98)], .26, DARK, bevel=.03)
    for side, name in SIDES:
        y = side * .125
        shape.on("chest")
        shape.loft((-.225, y, .60), (-.215, y, 1.08), [(0, .075, .075), (.10, .06, .06), (.2, .07, .07), (.24, .095, .09), (.72, .10, .095),
                                                       (.9, .08, .075), (1, .03, .03)],
                   [DARK, DARK, BOOTS, JUMPER, JUMPER, ARMOUR], 8)
        shape.bone("wing" + name, "chest", (-.27, side * .19, .88))
        shape.plate([(-.24, .80), (-.42, .90), (-.60, 1.16), (-.575, 1.20), (-.42, 1.08), (-.25, .99)], .045, ARMOUR, middle=side * .205, bevel=.012)
        shape.plate([(-.26, .845), (-.40, .92), (-.50, 1.06), (-.42, 1.02), (-.27, .94)], .06, JUMPER, middle=side * .205, bevel=.01)
        shape.on("chest").mark("Jet" + name, (-.225, y, .60))


def submachine_gun(shape, name, at):
    shape.bone("gun" + name, "root", at)
    with shape.at(at):
        shape.plate([(-.13, -.02), (-.14, .07), (.18, .08), (.20, .02), (.19, -.005), (.08, -.01), (.05, -.02), (-.03, -.03)], .08, GUN, bevel=.015)
        shape.plate([(-.085, -.01), (-.03, -.01), (-.055, -.125), (-.105, -.12)], .055, DARK, bevel=.01)
        shape.plate([(.045, -.01), (.105, -.01), (.10, -.17), (.05, -.165)], .05, BOOTS, bevel=.01)
        shape.loft((.18, 0, .04), (.32, 0, .04), [(0, .026, .026), (.45, .026, .026), (.47, .038, .038), (1, .035, .035)], DARK, 6)
        shape.mark("grip" + name, (-.06, 0, -.045))
        shape.mark("Projectile" + ("" if name == "R" else "2"), (.32, 0, .04)).mark("Magazine" + ("" if name == "R" else "2"), (.07, 0, -.16))
