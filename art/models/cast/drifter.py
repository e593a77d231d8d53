"""The drifter: hunger on two legs, and six hooks."""
from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, sound
from ..kit.shape import Shape
from .creature import LURK, arm, claws, common, legs, skull, torso

ELBOWS = (-.6, .8, .2)


def model():
    shape = Shape((1.08, 1.08, 1.0))
    torso(shape)
    feet = legs(shape)
    skull(shape, (.25, 0, .91))
    arm(shape, "L", (.17, .19, .90), (.08, .35, .68), (.36, .29, .56))
    claws(shape, (.37, .29, .55), (1, .05, -.35))
    arm(shape, "R", (.17, -.19, .90), (.08, -.37, .68), (.32, -.32, .50))
    claws(shape, (.33, -.32, .49), (1, -.05, -.35))
    clips = common(feet, 1.1, period=.72) | {"skill_1": swipe()}
    return Model(shape, clips, lambda s: Biped(s, ELBOWS), height=1.18, radius=.3)


def swipe():
    """Draws both arms wide, then rakes one after the other."""
    gather = {"hips_shift": (-.10, 0, -.07), "chest": (0, -16, -26), "head": (0, -4, 8), "hand_R": (-.24, -.10, .38), "hand_L": (-.06, .10, .14),
              "jaw": (0, 26, 0)}
    rake = {"hips_shift": (.14, 0, -.08), "hips": (0, 4, 10), "chest": (0, 6, 26), "head": (0, 0, 6), "hand_R": (.24, .18, .16),
            "hand_L": (-.14, .12, .34), "jaw": (0, 30, 0), "foot_R": (.16, 0, 0), "step_L": (0, 22, 0)}
    cross = {"hips_shift": (.17, 0, -.09), "hips": (0, 5, -6), "chest": (0, 10, -24), "head": (0, 0, 6), "hand_R": (-.04, .08, .02),
             "hand_L": (.24, -.18, .10), "jaw": (0, 8, 0), "foot_R": (.16, 0, 0), "step_L": (0, 26, 0)}
    return Clip(.8, keyed({0: {}, .18: gather, .27: gather, .33: rake, .41: rake, .47: cross, .55: cross, .8: {}}, LURK),
                events=[(.32, "Attack"), sound(.28, "enemy_attack")], skill="drifter_attack_claw")
