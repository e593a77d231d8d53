"""A catapult with three folded walls."""
from ..kit.model import Model
from ..kit.motion import Clip, plus, smooth, times
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, RIFLEMAN, STEEL, TORSO
from ..kit.shape import SIDES, Shape


def model(orbital=False):
    shape = Shape()
    shape.plate([(-.32, 0), (-.28, .11), (.28, .11), (.32, 0)], .52, TORSO, bevel=.025)
    shape.bone("arm", "root", (-.20, 0, .14))
    with shape.at((-.20, 0, .14), (0, -14, 0)):
        for side, _ in SIDES:
            shape.plate([(-.06, -.02), (-.04, .08), (.56, .08), (.60, -.02)], .06, STEEL, middle=side * .20, bevel=.015)
        for i in range(3):
            x = .06 + .17 * i
            shape.plate([(x - .07, .02), (x - .10, .46), (x - .02, .52), (x + .05, .48), (x + .07, .02)], .44, ARMOUR if i % 2 else BOOTS, bevel=.02)
            shape.plate([(x - .055, .30), (x - .065, .36), (x + .066, .36), (x + .069, .30)], .30, LIME if i == 2 else RIFLEMAN, bevel=.008)
        shape.mark("Projectile", (.44, 0, .5))
    if orbital:
        # These come from above; here is only the one who asks for them
        shape.on("root").loft((-.26, -.18, .08), (-.30, -.18, .82), [(0, .03, .03), (.6, .022, .022), (.62, .05, .05), (.7, .05, .05),
                                                                     (.72, .018, .018), (.92, .015, .015), (.93, .045, .045), (1, .04, .04)],
                                                                     [DARK] * 6 + [LIME], 6)
    throws = (.12, .47, .82)

    def throw(s):
        return plus({}, *(times({"arm": (0, 46, 0), "arm_shift": (.05, 0, .05)},
                                smooth(at - .03, at + .02, s) * (1 - smooth(at + .04, at + .28, s))) for at in throws))
    clips = {"idle": Clip(1.0, lambda s: {}, loop=True), "shot": Clip(1.3, throw, events=[(at, f"SPAWN_{i + 1}") for i, at in enumerate(throws)])}
    return Model(shape, clips, height=.65, radius=.35, lean=8, flies=True)
