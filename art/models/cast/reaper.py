"""The reaper: all reach. It is never where the shot goes."""

from ..kit.biped import Biped
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, layered, plus, times
from ..kit.paint import CLAW, DEEP, FLESH, INK, IRON_LIGHT, PILGRIM, PLATE, RED, darker
from ..kit.shape import SIDES, Shape
from .creature import arm, common, legs, skull

HIP = .82
# The scythe stands beside it, blade over the head
READY = {"gun": (0, -72, 14), "gun_shift": (-.04, -.02, .06), "head": (0, 0, 6), "hips_shift": (0, 0, -.05)}
AIM = {"gun": (0, -46, 20), "gun_shift": (.04, -.02, .04), "chest": (0, 8, 6), "head": (0, 0, 10), "hips_shift": (0, 0, -.10)}
CARRY = {"gun": (0, -152, 10), "gun_shift": (-.14, -.06, .16), "chest": (0, 12, 0), "head": (0, -6, 4)}
DROPPED = {"loose": (1, 0, 0), "gun_drop_shift": (-.36, -.22, -.80), "gun_drop": (86, 0, 20), "free_L": (1, 0, 0), "free_R": (1, 0, 0)}


def model():
    shape = Shape((1.06, 1.06, 1.0))
    body(shape)
    feet = legs(shape, hip=HIP, spread=.085, stance=.15, weight=.92, shin=DEEP)
    skull(shape, (.22, 0, 1.36), scale=1.0, crest=1.7, tilt=16)
    cape(shape)
    arm(shape, "L", (.10, .20, 1.32), (.06, .34, 1.02), (.30, .10, .98), weight=.9)
    arm(shape, "R", (.10, -.20, 1.32), (-.08, -.36, 1.02), (.10, -.24, .86), weight=.9)
    scythe(shape, (.20, -.10, .92))
    clips = common(feet, 1.9, ready=READY, aim=AIM, dropped=DROPPED, period=.62, lean=10, bounce=.05, low=.09, swing=0, lift=.22)
    run = clips["run"]
    run.moment = layered(run.moment, times(READY, -1), CARRY)
    clips |= {"skill_1": harvest(), "skill_2": judgement(), "skill_3": frenzy(), "skill_4": avoid()}
    trails = [Trail("cape", (-.36, 0, .94), 70, 7, wind=4, weight=10, flutter=2), Trail("cape2", (-.44, 0, .50), 50, 6, wind=5, weight=10, flutter=4)]
    return Model(shape, clips, lambda s: Biped(s, (-.5, .8, -.3)), height=1.72, radius=.36, trails=trails)


def body(shape):
    shape.bone("hips", "root", (-.03, 0, HIP))
    shape.loft((-.05, 0, HIP - .08), (-.02, 0, HIP + .10), [(0, .04, .055), (.5, .08, .105), (1, .045, .06)], DEEP, 6)
    shape.bone("chest", "hips", (-.02, 0, HIP + .07))
    shape.loft((-.02, 0, HIP + .05), (.12, 0, HIP + .56), [(0, .04, .05), (.35, .055, .07), (.68, .125, .16), (.9, .115, .175), (1, .06, .09)], INK,
               7)
    for i, z in enumerate((.30, .37, .44)):
        shape.loft((.03 + i * .02, -.13, HIP + z), (.03 + i * .02, .13, HIP + z),
                   [(0, .012, .014), (.3, .02, .018, .11), (.7, .02, .018, .11), (1, .012, .014)], FLESH, 4, up=(0, 0, 1))
    for side, _ in SIDES:
        shape.spike((.06, side * .18, HIP + .50), (-.14, side * .34, HIP + .70), .055, PLATE, bend=.03)


def cape(shape):
    """Torn, and the only warm thing about it."""
    cloth, edge = PILGRIM, darker(PILGRIM, .35)
    shape.on("chest").loft((.03, 0, 1.26), (.11, 0, 1.42), [(0, .155, .23), (.55, .15, .20), (1, .09, .12)], cloth, 7, bevel=.01)
    shape.bone("cape", "chest", (-.07, 0, 1.34))
    shape.plate([(-.05, 1.40, .9), (-.11, 1.38, 1), (-.30, 1.12, 1.15), (-.38, .92, 1.2), (-.33, .92, 1.2), (-.22, 1.12, 1.1)], .36, cloth,
                bevel=.012)
    shape.bone("cape2", "cape", (-.355, 0, .93))
    for y, low, wide in ((-.145, .56, .13), (0, .42, .15), (.145, .62, .13)):
        shape.plate([(-.33, .94, 1), (-.38, .94, 1), (-.45, .70, .9), (-.46 - (.94 - low) * .08, low, .12), (-.40, .70, .9)], wide,
                    edge if y else cloth, middle=y, bevel=.01)


def scythe(shape, at):
    shape.bone("gun", "root", at)
    with shape.at(at):
        shape.loft((-.72, 0, 0), (.86, 0, 0), [(0, .012, .012), (.04, .034, .034), (.5, .028, .028), (.52, .038, .038), (.56, .028, .028),
                                               (.93, .03, .03), (.95, .055, .05), (1, .05, .045)],
                   [CLAW, DEEP, DEEP, FLESH, DEEP, DEEP, IRON_LIGHT], 6)
        shape.plate([(.74, .06), (.90, .09), (1.02, -.06), (1.06, -.34), (1.0, -.64), (.82, -.98), (.90, -.62), (.92, -.34), (.88, -.12),
                     (.76, -.05)], .05, IRON_LIGHT, bevel=.018)
        shape.plate([(.86, -.10), (.905, -.12), (.935, -.34), (.915, -.63), (.80, -1.02), (.855, -.62), (.875, -.34)], .035, RED, bevel=.008)
        shape.mark("gripR", (-.30, 0, 0)).mark("gripL", (.14, 0, 0)).mark("Projectile", (.95, 0, -.4))


# ---- clips: the blade is heavier than the one who swings it

def harvest():
    """Over the shoulder, into the ground ahead, and back towards itself."""
    high = {"gun": (0, -86, -10), "gun_shift": (-.14, .0, .24), "chest": (4, -22, -18), "head": (0, -6, 6), "hips_shift": (-.12, 0, .05),
            "jaw": (0, 20, 0)}
    down = {"gun": (0, 40, 4), "gun_shift": (.26, .06, -.16), "chest": (-4, 14, 18), "head": (0, 0, 4), "hips_shift": (.18, 0, -.12),
            "hips": (0, 8, 6), "foot_R": (.26, 0, 0), "step_L": (0, 26, 0), "jaw": (0, 30, 0)}
    pull = plus(down, {"gun_shift": (-.26, -.02, .04), "gun": (0, -6, 0), "chest": (0, -8, -14), "hips_shift": (-.10, 0, .02)})
    return Clip(.9, keyed({0: {}, .22: high, .33: plus(high, {"gun": (0, -6, 0)}), .39: down, .45: down, .58: pull, .9: {}}, AIM),
                events=[(.385, "Attack")], skill="reaper_attack_harvest")


def judgement():
    """Up with everything it has; what comes down is only the blade."""
    squat = {"gun": (0, -100, 0), "gun_shift": (-.10, 0, -.02), "hips_shift": (-.06, 0, -.26), "chest": (0, 18, 0), "head": (0, -14, 0)}
    air = {"gun": (0, -128, 0), "gun_shift": (-.10, .06, .34), "hips_shift": (.06, 0, .12), "chest": (0, -24, 0), "head": (0, -4, 0),
           "foot_L": (-.30, 0, .34), "step_L": (0, 60, 0), "foot_R": (-.08, 0, .22), "step_R": (0, 40, 0), "jaw": (0, 30, 0)}
    cleave = {"gun": (0, 30, 0), "gun_shift": (.24, .06, .0), "hips_shift": (.20, 0, -.06), "hips": (0, 8, 0), "chest": (0, 10, 8), "head": (0, 4, 0),
              "foot_R": (.30, 0, 0), "step_L": (0, 36, 0), "jaw": (0, 8, 0)}
    return Clip(1.0, keyed({0: {}, .16: squat, .22: squat, .34: air, .56: plus(air, {"gun": (0, -10, 0)}), .63: cleave,
                            .68: plus(cleave, {"hips_shift": (0, 0, .03)}), .82: cleave, 1.0: {}}, AIM),
                events=[(.22, "Start"), (.62, "Attack")], skill="reaper_judgement")


def frenzy():
    """Three turns, each wider than the last."""
    level = {"gun": (-80, 46, -40), "gun_shift": (.10, .04, .02), "hips_shift": (0, 0, -.16), "chest": (0, 12, 0), "head": (0, 0, 10),
             "elbow_L": (0, .4, .4)}
    wind = plus(level, {"root": (0, 0, -50), "chest": (0, 0, -26), "gun": (0, 0, -40)})

    def spin(turns):
        return plus(level, {"root": (0, 0, 360 * turns), "gun_shift": (.04 * turns, 0, .03 * turns), "foot_L": (.04 * turns, .03 * turns, 0),
                            "foot_R": (-.04 * turns, -.03 * turns, 0)})

    end = {"root": (0, 0, 1080)}
    keys = {0: {}, .36: wind, .48: wind, .70: spin(1), .94: spin(2), 1.22: spin(3), 1.36: plus(spin(3), {"root": (0, 0, 16), "gun": (0, 0, 24)}),
            1.8: end}
    return Clip(1.8, keyed(keys, AIM), events=[(.56, "Attack"), (.82, "Attack"), (1.08, "Attack")], skill="reaper_frenzy")


def avoid():
    """There is a shadow where it stood."""
    dip = {"hips_shift": (.02, 0, -.22), "chest": (10, 16, 20), "gun": (0, -20, 0)}
    away = {"hips_shift": (-.10, .05, .06), "hips": (0, -16, 0), "chest": (-12, -10, -20), "head": (0, 6, 10), "foot_L": (.24, .04, .16),
            "foot_R": (.10, -.04, .08), "step_L": (0, 30, 0), "step_R": (0, 24, 0), "gun": (0, -60, 10), "gun_shift": (-.08, 0, .06)}
    return Clip(.5, keyed({0: {}, .07: dip, .16: away, .34: away, .5: {}}, AIM), events=[(.08, "Attack")], skill="reaper_avoid")
