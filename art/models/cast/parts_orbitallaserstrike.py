"""A dish that talks to something very high up."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, SHIELDER, TORSO
from ..kit.shape import Shape


def model():
    shape = Shape()
    shape.plate([(-.30, 0), (-.26, .12), (.26, .12), (.30, 0)], .50, TORSO, bevel=.025)
    shape.loft((0, 0, .08), (0, 0, .34), [(0, .14, .14), (.3, .09, .09), (1, .08, .08)], DARK, 8)
    shape.bone("dish", "root", (0, 0, .36))
    with shape.at((0, 0, .36), (0, 24, 0)):
        shape.loft((0, 0, -.04), (0, 0, .20), [(0, .10, .10), (.45, .27, .27), (1, .38, .38)], [SHIELDER, ARMOUR], 10)
        shape.loft((0, 0, .198), (0, 0, .206), [(0, .34, .34), (1, .33, .33)], BOOTS, 10)
        shape.loft((0, 0, .18), (0, 0, .44), [(0, .022, .022), (.7, .018, .018), (.72, .05, .05), (1, .04, .04)], [DARK, DARK, LIME], 6)
        shape.mark("Projectile", (0, 0, .46))
    find = {"dish": (0, 0, 70)}
    clips = {"idle": Clip(4.0, lambda s: {"dish": (0, 0, 14 * wave(s, 4))}, loop=True),
             "shot": Clip(1.2, keyed({0: {}, .4: find, .6: {"dish": (0, 0, 64)}, .9: {"dish": (0, 0, 64)}, 1.2: {}}), events=[(.6, "FIRE")])}
    return Model(shape, clips, height=.8, radius=.35, lean=8, flies=True)
