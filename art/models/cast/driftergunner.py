"""The drifter with a gun: a bone grown around somebody's cannon."""
from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, plus, sound, times
from ..kit.paint import CLAW, DEEP, INK, IRON, IRON_LIGHT, PLATE, RED
from ..kit.shape import Shape
from .creature import arm, common, legs, skull, torso

READY = {"gun": (0, 16, 8), "gun_shift": (-.04, 0, -.05), "head": (0, 0, 8)}
AIM = {"gun": (0, 0, 20), "gun_shift": (0, .02, .03), "chest": (0, 0, 8), "head": (0, 0, 14)}
KICK = {"gun_shift": (-.15, 0, .03), "gun": (0, -12, 0), "chest": (4, -13, -10), "head": (0, -6, 0), "hips_shift": (-.06, 0, -.02), "jaw": (0, 20, 0)}
DROPPED = {"loose": (1, 0, 0), "gun_drop_shift": (-.42, -.02, -.52), "gun_drop": (60, 4, -40), "free_L": (1, 0, 0), "free_R": (1, 0, 0)}


def model():
    shape = Shape((1.08, 1.08, 1.0))
    torso(shape, bulk=.95, spine=2)
    feet = legs(shape, stance=.14)
    skull(shape, (.22, 0, .92), scale=.9, crest=.6)
    # A hood of one plate in place of the mane
    shape.on("chest").plate([(-.10, .80, .5), (-.20, .98, .8), (-.34, 1.13, .25), (-.10, 1.12, .85), (.11, 1.09, .85), (.18, .99, .7),
                             (.02, .94, 1.1)], .38, PLATE, bevel=.04)
    arm(shape, "L", (.15, .18, .88), (.19, .34, .66), (.40, .10, .62), thorn=False)
    arm(shape, "R", (.15, -.19, .88), (-.04, -.34, .68), (.12, -.20, .60))
    cannon(shape, (.22, -.17, .64))
    clips = common(feet, 1.0, ready=READY, aim=AIM, dropped=DROPPED, period=.76, swing=0) | {"skill_1": shot()}
    return Model(shape, clips, lambda s: Biped(s, (-.5, .8, -.3)), height=1.2, radius=.3)


def cannon(shape, at):
    shape.bone("gun", "root", at)
    with shape.at(at):
        shape.loft((-.26, 0, .0), (.62, 0, .02), [(0, .05, .05), (.16, .115, .10), (.42, .105, .09), (.46, .06, .06), (.86, .052, .052),
                                                  (.88, .085, .085), (1, .075, .075)],
                   [PLATE, PLATE, IRON_LIGHT, IRON, IRON, IRON_LIGHT], 8)
        shape.ball((.0, 0, .075), (.075, .06, .05), RED)
        shape.loft((.60, 0, .02), (.632, 0, .02), [(0, .05, .05), (1, .042, .042)], RED, 8)
        for x, z, tall in ((-.16, .08, .16), (.14, .07, .12)):
            shape.spike((x, 0, z), (x - .12, 0, z + tall), .04, CLAW if x < 0 else PLATE)
        shape.loft((.12, 0, -.05), (.20, 0, -.14), [(0, .03, .03), (1, .035, .035)], DEEP, 6)
        shape.loft((-.12, 0, -.05), (-.12, 0, -.13), [(0, .04, .03), (1, .03, .03)], INK, 6)
        shape.mark("Projectile", (.64, 0, .02)).mark("gripR", (-.12, 0, -.06)).mark("gripL", (.19, .01, -.08))


def shot():
    """The gun breathes in first."""
    swell = {"gun": (0, -3, 0), "gun_shift": (.03, 0, .01), "chest": (0, 5, 2), "hips_shift": (.03, 0, -.03)}
    keys = {0: {}, .16: swell, .2: swell, .235: KICK, .31: times(KICK, .55), .6: {}}
    return Clip(.6, keyed(keys, plus(AIM, {"hips_shift": (.01, 0, -.05), "foot_L": (-.05, 0, 0)})), events=[(.2, "Attack"), sound(.2, "enemy_shot")],
                skill="drifter_attack_gun")
