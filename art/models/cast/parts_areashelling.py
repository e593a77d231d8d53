"""The rover calls the guns with this: a rack of flares that point at the sky."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, RIFLEMAN, TORSO
from ..kit.shape import SIDES, Shape


def model():
    shape = Shape()
    shape.plate([(-.30, 0), (-.26, .12), (.26, .12), (.30, 0)], .50, TORSO, bevel=.025)
    shape.bone("rack", "root", (-.12, 0, .14))
    with shape.at((-.12, 0, .14), (0, -32, 0)):
        shape.plate([(-.14, -.02), (-.12, .30), (.30, .32), (.34, .02)], .46, ARMOUR, bevel=.04)
        shape.plate([(.0, -.03), (.0, .345), (.12, .35), (.12, -.03)], .485, RIFLEMAN, bevel=.02)
        for side, _ in SIDES:
            for z in (.09, .23):
                shape.loft((.30, side * .11, z), (.42, side * .11, z), [(0, .062, .062), (1, .062, .062)], DARK, 8)
                shape.loft((.40, side * .11, z), (.45, side * .11, z), [(0, .045, .045), (1, .02, .02)], LIME, 6)
        shape.mark("Projectile", (.46, 0, .16))
    shape.on("root").loft((-.24, .18, .10), (-.24, .18, .44), [(0, .02, .02), (.84, .016, .016), (.86, .04, .04), (1, .035, .035)],
                          [DARK, DARK, BOOTS], 6)
    up = {"rack": (0, -22, 0)}
    clips = {"idle": Clip(1.0, lambda s: {}, loop=True), "shot": Clip(1.0,
                                                                      keyed({0: {}, .35: up, .48: up,
                                                                          .53: {"rack": (0, -34, 0), "rack_shift": (-.04, 0, -.03)}, .7: up,
                                                                              1.0: {}}), events=[(.5, "FIRE")])}
    return Model(shape, clips, height=.5, radius=.3, lean=8, flies=True)
