"""The gun that unfolds on an attack dog's back."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed, wave
from ..kit.paint import ARMOUR, DARK, GUN, LIME, TRACKER
from ..kit.shape import SIDES, Shape


def model():
    shape = Shape()
    shape.bone("base", "root", (0, 0, 0))
    shape.plate([(-.16, -.04), (-.13, .05), (.13, .05), (.17, -.04)], .20, DARK, bevel=.02)
    shape.loft((0, 0, .04), (0, 0, .15), [(0, .07, .07), (.4, .05, .05), (1, .06, .06)], GUN, 8)
    shape.bone("head", "base", (0, 0, .17))
    shape.plate([(-.17, .12), (-.19, .22), (-.10, .29), (.08, .27), (.15, .20), (.12, .12)], .19, ARMOUR, bevel=.03)
    shape.plate([(.06, .175), (.05, .225), (.15, .205), (.16, .18)], .17, LIME, bevel=.01)
    shape.loft((.10, 0, .15), (.44, 0, .15), [(0, .045, .045), (.35, .045, .045), (.37, .028, .028), (.8, .028, .028), (.82, .042, .042),
                                              (1, .038, .038)], GUN, 8)
    shape.mark("Projectile", (.44, 0, .15))
    for side, name in SIDES:
        shape.loft((-.14, side * .14, .24), (.10, side * .14, .27), [(0, .05, .05), (.1, .06, .06), (.85, .06, .06), (1, .045, .045)],
                   [TRACKER, TRACKER, DARK], 6)
    shape.mark("Projectile2", (.10, -.14, .27))
    shut = {"head": (0, 70, 0), "head_size": (-.6, -.6, -.6), "base_size": (-.5, -.5, -.7)}
    clips = {
        "idle": Clip(2.4, lambda s: {"head": (0, 0, 10 * wave(s, 2.4))}, loop=True),
        "skill_4": Clip(.5, keyed({0: shut, .2: {"head": (0, 70, 0), "head_size": (-.4, -.4, -.4)}, .36: {"head": (0, -12, 0)}, .5: {}})),
        "skill_5": Clip(.3, keyed({0: {}, .035: {"head_shift": (-.05, 0, 0), "head": (0, -5, 0)}, .3: {}}), loop=True, events=[(0.0, "Attack")]),
        "skill_6": Clip(1.6, lambda s: {"head": (0, 0, 6 * wave(s, 1.6))}, loop=True),
    }
    return Model(shape, clips, height=.32, radius=.15, flies=True)
