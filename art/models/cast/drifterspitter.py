"""The spitter: carries its ammunition in a bag of skin."""
from ..kit.biped import Biped
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, sound
from ..kit.paint import CLAW, DEEP, FLESH, PLATE, darker, lamp, mixed
from ..kit.shape import SIDES, Shape
from .creature import LURK, arm, claws, common, legs, skull, torso

GLOW = lamp("#FF6A2A")


def model():
    shape = Shape((1.08, 1.08, 1.0))
    torso(shape, bulk=.9, hunch=.17, spine=0)
    feet = legs(shape, stance=.10)
    shape.on("chest").loft((.12, 0, .86), (.24, 0, 1.0), [(0, .075, .08), (.5, .06, .065), (1, .065, .07)], FLESH, 6)
    skull(shape, (.26, 0, .99), scale=.86, crest=.5, tilt=6)
    shape.on("jaw").loft((.38, 0, .94), (.50, 0, .905), [(0, .035, .045), (.7, .03, .035), (.75, .045, .05), (1, .035, .04)], [DEEP, DEEP, GLOW], 6)
    shape.mark("Projectile", (.52, 0, .91))
    arm(shape, "L", (.13, .17, .84), (.10, .30, .66), (.30, .24, .60), weight=.85)
    claws(shape, (.31, .24, .59), (1, .1, -.4), count=2, length=.18)
    arm(shape, "R", (.13, -.17, .84), (.08, -.31, .66), (.28, -.26, .56), weight=.85)
    claws(shape, (.29, -.26, .55), (1, -.1, -.4), count=2, length=.18)
    sac(shape)
    clips = common(feet, .9, period=.74) | {"skill_1": spit()}
    return Model(shape, clips, lambda s: Biped(s, (-.6, .8, .2)), height=1.28, radius=.32,
                 trails=[Trail("sac", (-.26 * 1.08, 0, 1.10), 110, 7, weight=6)])


def sac(shape):
    shape.bone("sac", "chest", (-.02, 0, .84))
    shape.ball((-.16, 0, .98), (.23, .22, .25), FLESH, rough=.05, seed=2)
    for x, y, z, size in ((-.07, .12, 1.15, .062), (-.20, -.14, 1.08, .07), (-.32, .07, 1.05, .06), (-.10, -.17, .95, .05), (-.30, -.10, .90, .052),
                          (-.05, -.05, 1.20, .05)):
        shape.ball((x, y, z), size, GLOW)
    for side, _ in SIDES:
        # Ribs that hold it
        shape.loft((-.01, side * .12, .80), (-.22, side * .17, 1.14), [(0, .03, .03, .0), (.5, .032, .03, -.0, side * .085), (1, .012, .012)], PLATE,
                   5)
    shape.spike((-.34, 0, .90), (-.50, 0, .99), .045, mixed(PLATE, darker(CLAW), .4))


def spit():
    """Fills up, leans back, lets go."""
    fill = {"chest": (0, -16, 0), "head": (0, -26, 6), "hips_shift": (-.08, 0, -.05), "sac_size": (.16, .16, .16), "jaw": (0, 0, 0),
            "hand_L": (-.04, .08, .08), "hand_R": (-.04, -.08, .08)}
    brim = {**fill, "sac_size": (.24, .22, .24), "head": (0, -30, 6)}
    out = {"chest": (0, 20, 0), "head": (0, 2, 8), "hips_shift": (.10, 0, -.10), "hips": (0, 6, 0), "sac_size": (-.22, -.16, -.20), "jaw": (0, 34, 0),
           "hand_L": (-.14, .10, .16), "hand_R": (-.14, -.10, .16), "step_R": (0, 20, 0)}
    return Clip(.8, keyed({0: {}, .2: fill, .3: brim, .355: out, .46: out, .8: {}}, LURK), events=[(.34, "Attack"), sound(.32, "drifter_spit")],
                skill="drifter_attack_spit")
