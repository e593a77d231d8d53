"""The sword user: scarf, long coat and a blade with a lit edge."""
from ..kit.biped import Biped
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, plus, shake, sound
from ..kit.paint import BOOTS, DARK, LIME, SWORD, darker, paint
from .soldier import SCALE, arm, common, helmet, legs, soldier, trunk

# The blade points ahead and up at rest (38 degrees). Its turn is what the eye follows: the arms only keep up.
READY = {"gun": (0, 62, -18), "gun_shift": (-.06, -.03, -.06), "free_L": (1, 0, 0), "hand_L": (-.10, .10, -.03), "chest": (0, 4, -4),
         "head": (0, 3, 6)}
AIM = {"gun": (0, 8, 4), "gun_shift": (-.01, .08, .05), "chest": (0, 6, -6), "head": (0, 4, 12), "hips_shift": (.0, 0, -.03)}
CARRY = {"gun": (0, 52, -172), "gun_shift": (-.20, -.06, -.03), "free_L": (1, 0, 0), "hand_L": (-.02, .04, .06), "elbow_R": (-.8, 0, .3)}
RAISED = {"gun": (0, -42, 10), "gun_shift": (-.17, -.10, .52), "free_L": (1, 0, 0), "hand_L": (-.16, .12, .02), "elbow_R": (0, -1, .4)}
DROPPED = {"gun_drop_shift": (.40, -.12, -.66), "gun_drop": (84, 30, 20)}
BLADE = paint("#E6F0E2")


def model():
    shape = soldier()
    trunk(shape, weight=.95)
    feet = legs(shape, stance=.15, crouch=.05, weight=.95)
    coat(shape)
    scarf(shape)
    helmet(shape, scale=.96, face=mask)
    with shape.at((.04, 0, .97)):
        shape.plate([(.07, .235), (.135, .245), (.06, .40), (-.01, .53), (-.06, .52), (-.01, .32)], .05, SWORD, bevel=.012)
        shape.plate([(.10, .17, .8), (.185, .19, .7), (.12, .275, .8), (.03, .30, .9), (.04, .22, 1)], .24, SWORD, bevel=.015)
    arm(shape, "L", (.04, .185, .91), (.13, .28, .74), (.27, .10, .69), weight=.95)
    arm(shape, "R", (.0, -.185, .91), (.03, -.32, .75), (.25, -.22, .70), pad=SWORD, pad_size=1.1, weight=.95)
    katana(shape)
    trails = [Trail("scarf", (-.46 * SCALE[0], 0, .98), 60, 6, wind=1.5, weight=14, flutter=3),
              Trail("scarf2", (-.80 * SCALE[0], 0, 1.0), 45, 5, wind=1.5, weight=14, flutter=5),
              Trail("coat", (-.20 * SCALE[0], 0, .26), 80, 8, wind=8)]
    clips = common(READY, AIM, CARRY, DROPPED, stance=feet, speed=2.9, period=.54, lean=20, low=.05, sway=9, raised=RAISED) | {
        "idle_3": flourish(), "skill_1": two_cuts(), "skill_1_heavy": heavy_cut(), "skill_2": counter(), "skill_3": road_of_slash()}
    return Model(shape, clips, Biped, height=1.36, trails=trails)


def mask(shape, visor):
    """Two slanted eyes in a dark, pointed mask."""
    shape.plate([(.03, .03, 1), (.17, -.03, .25), (.205, .1, .5), (.185, .205, .7), (.04, .215, 1)], .325, DARK, bevel=.018)
    for side in (-1, 1):
        shape.loft((.21, side * .018, .115), (.14, side * .15, .175), [(0, .012, .014), (.5, .028, .028), (1, .016, .016)], visor, 4)


def two_cuts():
    """Down from the shoulder, then up again from behind: two cuts, 0.417 s apart."""
    one_hand = {"free_L": (1, 0, 0), "hand_L": (-.10, .10, .05)}
    high = {"gun": (0, -84, -8), "gun_shift": (-.22, .02, .30), "chest": (0, -12, -22), "hips": (0, -2, -8), "hips_shift": (-.07, 0, -.03),
            "elbow_R": (-.4, -1, .7)}
    through = {"gun": (0, 22, 4), "gun_shift": (.14, .06, .02), "chest": (0, 18, 18), "hips": (0, 6, 8), "hips_shift": (.12, 0, -.10),
               "foot_R": (.14, 0, 0), "step_L": (0, 30, 0), "head": (0, 2, 0)}
    low = plus(one_hand, {"gun": (0, 50, -168), "gun_shift": (-.20, -.05, -.06), "elbow_R": (-.8, 0, .3), "chest": (0, 24, -6), "hips": (0, 8, 0),
                          "hips_shift": (.08, 0, -.14), "foot_R": (.14, 0, 0), "step_L": (0, 32, 0), "head": (0, 4, 0)})
    rising = plus(one_hand, {"gun": (0, 10, 4), "gun_shift": (.16, .04, .08), "chest": (0, 4, 16), "hips_shift": (.12, 0, -.05),
                             "foot_R": (.14, 0, 0), "step_L": (0, 26, 0), "hand_L": (-.12, .08, -.04)})
    top = plus(one_hand, {"gun": (0, -66, 16), "gun_shift": (.02, .02, .34), "chest": (0, -12, 22), "hips_shift": (.09, 0, .0), "foot_R": (.14, 0, 0),
                          "step_L": (0, 26, 0), "elbow_R": (0, -1, .6), "hand_L": (-.14, .08, -.06)})
    keys = {0: {}, .10: high, .14: high, .185: through, .26: low, .53: plus(low, {"gun": (0, 4, -6), "hips_shift": (-.02, 0, -.01)}), .60: rising,
            .65: top, .74: plus(top, {"gun": (0, -6, 0)}), 1.0: {}}
    return Clip(1.0, keyed(keys, AIM), events=[(.18, "Attack"), (.597, "Attack"), sound(.14, "sworduser_slash"), sound(.56, "sworduser_slash")],
                skill="sworduser_attack_hhswordtechnique")


def heavy_cut():
    """Everything goes up, hangs, and comes down on one spot."""
    high = {"gun": (0, -112, 0), "gun_shift": (-.22, .14, .36), "chest": (0, -24, -4), "hips": (0, -4, 0), "hips_shift": (-.10, 0, .01),
            "head": (0, -4, 0), "elbow_R": (0, -1, 1), "elbow_L": (0, 1, 1), "step_L": (0, 22, 0)}
    hang = plus(high, {"gun": (0, -8, 0), "gun_shift": (-.02, 0, .02), "chest": (0, -4, 0)})
    down = {"gun": (0, 44, 6), "gun_shift": (.06, .12, -.14), "chest": (0, 38, 8), "hips": (0, 14, 0), "hips_shift": (.16, 0, -.20),
            "foot_R": (.20, 0, 0), "step_L": (0, 42, 0), "head": (0, 14, 0)}
    keys = {0: {}, .3: high, .5: hang, .58: down, .62: plus(down, {"gun": (0, -5, 0), "hips_shift": (0, 0, -.015)}), .95: down, 1.5: {}}
    return Clip(1.5, keyed(keys, AIM), events=[(.57, "Attack"), sound(.52, "sworduser_heavyslash"), shake(.58, 0)],
                skill="sworduser_attack_hhstheavysword")


def counter():
    """Blade across the body, waiting for it."""
    guard = {"free_L": (1, 0, 0), "hand_L": (.04, -.06, .16), "gun": (0, -50, 40), "gun_shift": (.12, .0, .10), "chest": (0, 10, -20),
             "hips_shift": (-.02, 0, -.13), "hips": (0, 4, -6), "foot_L": (-.08, 0, 0), "head": (0, 4, 10), "elbow_R": (0, -1, .3),
             "elbow_L": (0, .4, 0)}
    keys = {0: {}, .10: plus(guard, {"gun": (0, -14, 10)}), .17: guard, .32: plus(guard, {"hips_shift": (0, 0, -.01)}), .5: {}}
    return Clip(.5, keyed(keys, AIM), events=[(.12, "Attack")], skill="sworduser_auto_countertechnique")


def road_of_slash():
    """The blade goes back behind the hip; then there is a line, and she stands at its end."""
    coil = {"gun": (0, 34, -178), "gun_shift": (-.30, .02, -.04), "chest": (0, 26, -28), "hips": (0, 14, -10), "hips_shift": (-.06, 0, -.20),
            "foot_L": (-.14, 0, 0), "step_L": (0, 40, 0), "head": (0, 6, 4), "elbow_R": (-.8, -.4, .6),
            "free_L": (1, 0, 0), "hand_L": (-.02, -.06, .0)}
    dash = {"gun": (0, 24, -140), "gun_shift": (-.16, -.20, .02), "chest": (0, 30, -14), "hips": (0, 20, -8), "hips_shift": (.16, 0, -.18),
            "foot_L": (-.30, 0, .12), "step_L": (0, 70, 0), "foot_R": (.16, 0, 0), "head": (0, 4, 6),
            "free_L": (1, 0, 0), "hand_L": (-.24, .16, .04), "elbow_R": (-.6, -1, .4)}
    still = {"gun": (0, 44, -58), "gun_shift": (.02, -.16, -.04), "chest": (0, 12, -8), "hips_shift": (.04, 0, -.15), "foot_L": (-.20, 0, 0),
             "step_L": (0, 40, 0), "foot_R": (.10, 0, 0), "head": (0, 14, -6),
             "free_L": (1, 0, 0), "hand_L": (-.20, .12, .0)}
    keys = {0: {}, .14: coil, .24: plus(coil, {"hips_shift": (-.02, 0, -.01)}), .30: dash, .54: plus(dash, {"gun": (0, 4, 10)}), .61: still,
            .76: still, 1.0: {}}
    return Clip(1.0, keyed(keys, AIM), events=[(.24, "Attack"), (.56, "End"), sound(.24, "sworduser_roadofslash")],
                skill="sworduser_action_roadofslash")


def flourish():
    """Turns the blade once around the wrist, looks along it, lets it sink."""
    look = {"gun": (0, -52, 40), "gun_shift": (.06, .04, .16), "chest": (0, -4, 6), "head": (0, 4, 6), "elbow_R": (0, -1, 0)}
    keys = {0: {}, .35: {"gun": (0, -100, 0), "gun_shift": (.02, -.06, .12)}, .55: {"gun": (0, -220, 10), "gun_shift": (.04, -.08, .12)},
            .8: {"gun": (0, -360, 20), "gun_shift": (.04, -.04, .12)}}
    look = plus(look, {"gun": (0, -360, 0)})
    return Clip(3.0, keyed(keys | {1.2: look, 1.8: plus(look, {"head": (8, 2, 4), "gun": (6, 0, 4)}), 2.5: {"gun": (0, -360, 0)},
                                   3.0: {"gun": (0, -360, 0)}}, READY), loop=True)


def coat(shape):
    shape.on("hips").loft((-.03, 0, .50), (0, 0, .68), [(0, .15, .19, -.01), (1, .122, .155)], SWORD, 8, bevel=.01)
    shape.bone("coat", "hips", (-.07, 0, .60))
    shape.plate([(-.04, .62, .85), (-.13, .60, .95), (-.23, .28, 1.3), (-.21, .22, 1.0), (-.15, .27, 1.1), (-.06, .54, .9)], .30, SWORD, bevel=.014)


def scarf(shape):
    shape.on("chest").loft((-.01, 0, .90), (.02, 0, 1.02), [(0, .15, .18), (.5, .165, .19), (1, .12, .14)], SWORD, 8, bevel=.015)
    shape.bone("scarf", "chest", (-.13, 0, .97))
    shape.plate([(-.10, .93, .9), (-.10, 1.02, .9), (-.30, 1.03, 1), (-.47, 1.04, 1.1), (-.47, .93, 1.1), (-.30, .94, 1)], .14, SWORD, bevel=.02)
    shape.bone("scarf2", "scarf", (-.46, 0, .985))
    shape.plate([(-.45, .94, 1), (-.45, 1.03, 1), (-.62, 1.07, 1.1), (-.84, 1.12, .5), (-.80, 1.0, .9), (-.62, .96, 1.2)], .15, darker(SWORD, .12),
                bevel=.018)


def katana(shape):
    at = (.25, -.22, .70)
    shape.bone("gun", "root", at)
    with shape.at(at, (0, -38, 8)):
        shape.loft((-.24, 0, 0), (.075, 0, 0), [(0, .032, .032), (.1, .026, .026), (1, .028, .028)], DARK, 6)
        shape.plate([(.06, -.085), (.05, .0), (.06, .095), (.105, .095), (.115, .0), (.105, -.085)], .09, BOOTS, bevel=.014)
        shape.plate([(.10, -.035), (.10, .055), (.45, .068), (.78, .12), (1.10, .22), (.90, .045), (.52, -.03)], .045, BLADE, bevel=.018)
        shape.plate([(.12, -.06), (.12, -.022), (.5, -.012), (.88, .06), (1.10, .22), (.93, .015), (.54, -.062)], .032, LIME, bevel=.006)
        shape.mark("gripR", (0, 0, 0)).mark("gripL", (-.12, 0, 0)).mark("Projectile", (1.0, 0, .1))
