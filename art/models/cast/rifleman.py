"""The rifleman: pack, crest and a rifle one size too big."""
from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, smooth, sound, wave
from ..kit.paint import BOOTS, DARK, GUN, LIME, OLIVE, RIFLEMAN
from .soldier import GUARD, arm, common, helmet, legs, shot, soldier, trunk

READY = {"gun": (0, 20, 16), "gun_shift": (-.05, .01, -.05), "chest": (0, 3, 6), "head": (0, 2, 5)}
AIM = {"gun": (0, 0, 21), "gun_shift": (0, .02, .05), "chest": (0, 4, 15), "head": (0, 4, 12)}
CARRY = {"gun": (0, 8, 26), "gun_shift": (-.04, .02, .0)}
KICK = {"gun_shift": (-.10, 0, .02), "gun": (0, -7, 0), "chest": (2, -7, -4), "head": (0, -3, 0), "hips_shift": (-.025, 0, 0)}
DROPPED = {"gun_drop_shift": (.45, .25, -.74), "gun_drop": (88, 0, 30)}


def model():
    shape = soldier()
    trunk(shape)
    feet = legs(shape)
    shape.on("chest")
    shape.plate([(-.10, .67), (-.26, .68), (-.295, .80), (-.29, .95), (-.21, 1.01), (-.09, .98)], .27, OLIVE, bevel=.04)
    shape.plate([(-.30, .75), (-.33, .755), (-.33, .86), (-.295, .87)], .12, LIME, bevel=.01)
    shape.loft((-.17, -.15, 1.045), (-.17, .15, 1.045), [(0, .05, .05), (1, .05, .05)], RIFLEMAN, 8, bevel=.015)
    helmet(shape)
    with shape.at((.04, 0, .97)):
        shape.plate([(-.18, .19), (-.14, .325), (.0, .375), (.10, .325), (.05, .28), (-.12, .22)], .10, RIFLEMAN, bevel=.02)
    arm(shape, "L", (.03, .19, .90), (.15, .24, .72), (.37, .045, .775))
    arm(shape, "R", (.02, -.19, .90), (-.04, -.28, .70), (.13, -.125, .725), pad=RIFLEMAN)
    rifle(shape)
    clips = common(READY, AIM, CARRY, DROPPED, stance=feet, speed=2.4) | {
        "idle_3": count_magazines(), "reload": reload(), "skill_1": shot(AIM, KICK, "rifleman_attack_rifleshot", heard="rifleman_rifleshot"),
        "skill_2": grenade(), "skill_3": shield_generator(),
        "skill_4": bullet_spree(), "skill_5": gravity_grenade()}
    return Model(shape, clips, Biped, height=1.36)


def rifle(shape, at=(.22, -.10, .79), length=1.22):
    shape.bone("gun", "root", at)
    with shape.at(at):
        shape.plate([(-.30, -.035), (-.32, .065), (-.14, .08), (-.06, .095), (.24 * length, .09), (.26 * length, .02), (.1, .0), (.05, -.03),
                     (-.05, -.02), (-.18, -.015)],
                    .085, GUN, bevel=.016)
        shape.plate([(-.10, .0), (-.04, .0), (-.07, -.12), (-.12, -.11)], .055, DARK, bevel=.012)
        shape.plate([(.0, .085), (.02, .14), (.15, .14), (.18, .085)], .05, BOOTS, bevel=.01)
        shape.loft((.26 * length, 0, .055), (.54 * length, 0, .055), [(0, .03, .03), (.6, .026, .026), (.62, .04, .04), (1, .038, .038)], DARK, 6)
        # The grenade tube below the barrel
        shape.loft((.17, 0, .0), (.40, 0, .005), [(0, .035, .035), (.8, .035, .035), (.82, .042, .042), (1, .04, .04)], BOOTS, 6)
        shape.mark("Projectile", (.54 * length, 0, .055)).mark("Projectile2", (.40, 0, .005))
        shape.mark("gripR", (-.085, 0, -.06)).mark("gripL", (.22, .0, -.03)).mark("Magazine", (.05, 0, -.15))
        shape.bone("magazine", "gun", (.06, 0, -.02))
        shape.plate([(.045, -.01), (.10, .0), (.075, -.155), (.015, -.15)], .06, DARK, bevel=.012)


def grenade():
    """Barrel up, a thump, smoke."""
    lift = {"gun": (0, -24, 0), "gun_shift": (-.04, 0, .03), "chest": (0, -10, 0), "hips_shift": (-.03, 0, -.03), "head": (0, -6, 0)}
    kick = plus(lift, {"gun": (0, -14, 0), "gun_shift": (-.14, 0, .0), "chest": (4, -12, -10), "hips_shift": (-.05, 0, -.03), "head": (0, -2, 0)})
    return Clip(1.0, keyed({0: {}, .2: lift, .27: lift, .32: kick, .44: plus(lift, {"gun_shift": (-.04, 0, 0)}), .62: lift, 1.0: {}},
                           plus(AIM, GUARD)),
                events=[(.28, "Attack"), sound(.28, "rifleman_grenade_launch")], skill="rifleman_auto_grenade")


def shield_generator():
    """The right hand takes the generator from the belt, swings it up and plants it ahead."""
    rest = {"gun": (0, 44, 26), "gun_shift": (-.10, .10, -.04), "free_R": (1, 0, 0)}
    fetch = plus(rest, {"hand_R": (-.12, -.12, -.16), "hips_shift": (0, 0, -.04), "chest": (0, 8, -10)})
    swing = plus(rest, {"hand_R": (.12, -.22, .50), "chest": (0, -14, -18), "hips_shift": (-.05, 0, -.02), "elbow_R": (0, -1, 1)})
    plant = plus(rest, {"hand_R": (.30, -.02, -.10), "chest": (0, 32, 18), "hips_shift": (.07, 0, -.20), "hips": (0, 12, 0), "head": (0, 24, 0),
                        "gun_shift": (-.06, .06, .10), "gun": (0, -22, 0), "step_L": (0, 24, 0)})
    return Clip(1.0, keyed({0: {}, .14: fetch, .20: fetch, .36: swing, .46: plant, .60: plant, 1.0: {}}, READY),
                events=[(.46, "Attack")], skill="rifleman_auto_shieldgenerator")


def bullet_spree(length=3.0):
    """Leaning into the rifle while it empties itself across the field."""
    brace = {"hips_shift": (.04, 0, -.09), "chest": (0, 10, 0), "gun_shift": (-.03, 0, -.02), "head": (0, 6, 0), "foot_L": (-.10, .03, 0),
             "foot_R": (.05, -.02, 0)}

    def shake(s):
        power = smooth(.08, .14, s) * (1 - smooth(length - .25, length - .15, s))
        beat, slow = wave(s, 1 / 15), wave(s, length * .62, -.1)
        return {"gun_shift": (-.035 * power * (beat + .6), 0, .008 * power * beat), "gun": (0, -1.6 * power * beat, 11 * power * slow),
                "chest": (0, -2.5 * power * beat, 8 * power * slow),
                "head": (0, 1.2 * power * beat, 5 * power * slow), "hips_shift": (-.01 * power * beat, 0, 0)}

    return Clip(length, layered(plus(AIM, GUARD), keyed({0: {}, .12: brace, length - .2: brace, length: {}}), shake),
                events=[(.12, "Attack")], skill="rifleman_action_bulletspree")


def gravity_grenade():
    """An overhand throw with the whole back in it."""
    rest = {"gun": (0, 40, 24), "gun_shift": (-.10, .08, -.05), "free_R": (1, 0, 0)}
    wind = plus(rest, {"hand_R": (-.30, -.22, .34), "chest": (4, -18, -38), "hips": (0, -4, -12), "hips_shift": (-.08, 0, -.05),
                       "elbow_R": (-.8, -.4, .9), "head": (0, -4, 0), "step_R": (0, -8, 0)})
    throw = plus(rest, {"hand_R": (.28, -.04, .40), "chest": (-4, 18, 22), "hips": (0, 8, 10), "hips_shift": (.09, 0, -.05), "elbow_R": (0, -1, .6),
                        "head": (0, 4, 0), "step_L": (0, 30, 0)})
    after = plus(rest, {"hand_R": (.26, .12, -.10), "gun": (0, -12, 0), "chest": (-4, 30, 30), "hips": (0, 8, 10), "hips_shift": (.09, 0, -.08),
                        "head": (0, 6, 0), "step_L": (0, 24, 0)})
    return Clip(1.0, keyed({0: {}, .22: wind, .30: wind, .38: throw, .47: after, .56: after, 1.0: {}}, READY),
                events=[sound(.26, "rifleman_throw"), (.38, "Attack")], skill="rifleman_action_gravitygrenade")


def reload():
    """Old magazine out, new one from the belt, home, slap."""
    tilt = {"gun": (-48, -44, 6), "gun_shift": (-.06, .03, .03), "chest": (0, 8, 4), "head": (0, 16, -6)}
    pull, belt, home = {"hand_L": (-.10, -.20, -.05)}, {"hand_L": (-.25, .02, -.20)}, {"hand_L": (-.10, -.20, -.05)}
    free, gone = {"free_L": (1, 0, 0)}, {"magazine_size": (-1, -1, -1)}
    keys = {0: {}, .18: plus(tilt, free, pull), .27: plus(tilt, free, pull, {"hand_L": (-.02, .0, -.12), "magazine_shift": (0, 0, -.10)}),
            .29: plus(tilt, free, pull, {"hand_L": (-.04, .02, -.12)}, gone), .50: plus(tilt, free, belt, gone, {"head": (0, 4, 8)}),
            .58: plus(tilt, free, belt, gone, {"head": (0, 4, 8)}),
            .74: plus(tilt, free, home, gone, {"hand_L": (0, .0, -.10)}),
            .75: plus(tilt, free, home, {"hand_L": (0, 0, -.10), "magazine_shift": (0, 0, -.09)}),
            .84: plus(tilt, free, home), .88: plus(tilt, free, home, {"gun_shift": (0, 0, .035), "gun": (0, -4, 0)}), .95: plus(tilt, free, home),
            1.2: {}}
    return Clip(1.2, keyed(keys, READY), events=[(.29, "Magazine"), (.86, "Loaded")])


def count_magazines():
    """Lifts the rifle, looks it over, nods."""
    up = {"gun": (-30, -42, 8), "gun_shift": (-.06, .04, .10), "chest": (0, -4, -4), "head": (0, 10, -8)}
    keys = {0: {}, .5: up, .9: plus(up, {"head": (6, 4, 4)}), 1.3: plus(up, {"gun": (8, 4, 0), "head": (-4, 12, -8)}),
            1.6: plus(up, {"head": (0, 0, 8)}), 1.75: plus(up, {"head": (0, 14, 8)}),
            1.95: plus(up, {"head": (0, 0, 8)}), 2.5: {}}
    return Clip(2.8, layered(keyed(keys, READY, loop=2.8), lambda s: {"hips_shift": (0, 0, -.005 + .005 * wave(s, 1.4))}), loop=True)
