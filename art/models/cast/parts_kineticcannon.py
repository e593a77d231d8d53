"""The rover's own turret: folds flat while there is nothing to shoot."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, LIME, RIFLEMAN, TORSO
from ..kit.shape import SIDES, Shape

# High enough, and far enough ahead, to shoot over the cabin and not through it
RISE, AHEAD = .47, .18
FOLDED = {"gun_shift": (0, 0, -.09), "barrels_shift": (-.34, 0, 0), "lid_shift": (0, 0, -.04)}


def model():
    shape = Shape()
    shape.bone("foot", "root", (0, 0, 0))
    shape.loft((0, 0, -.02), (AHEAD * .6, 0, .24 + RISE), [(0, .27, .27), (.12, .25, .25), (.16, .18, .18), (1, .165, .165)], TORSO, 8)
    with shape.at((AHEAD, 0, RISE)):
        gun(shape)
    kick = {"barrels_shift": (-.22, 0, 0), "gun": (0, -3.5, 0), "gun_shift": (-.03, 0, 0)}
    clips = {
        "idle": Clip(1.0, lambda s: FOLDED, loop=True),
        "idle_attack": Clip(1.0, lambda s: {"gun": (0, .4 * wave(s, 1), 0)}, loop=True),
        "turret_open": Clip(.4, keyed({0: FOLDED, .14: {"gun_shift": (0, 0, .03), "barrels_shift": (-.34, 0, 0)}, .2: {"barrels_shift": (-.34, 0, 0)},
                                       .3: {"barrels_shift": (.04, 0, 0)}, .4: {}})),
        "turret_shot": Clip(.5, keyed({0: {}, .06: {"gun": (0, .6, 0)}, .09: kick, .2: {"barrels_shift": (-.16, 0, 0), "gun": (0, -1, 0)}, .42: {},
                                       .5: {}}), events=[(.06, "Attack")]),
        "turret_close": Clip(.4, keyed({0: {}, .14: {"barrels_shift": (-.34, 0, 0)}, .3: FOLDED, .34: {**FOLDED, "gun_shift": (0, 0, -.075)},
                                        .4: FOLDED})),
    }
    return Model(shape, clips, height=.8, radius=.4, lean=8, flies=True)


def gun(shape):
    shape.bone("gun", "root", (0, 0, .32))
    shape.plate([(-.44, .20, .8), (-.40, .46, .9), (-.06, .58, .84), (.30, .50, .74), (.44, .34, .6), (.34, .20, .7)], .56, ARMOUR, bevel=.07)
    shape.plate([(-.52, .24), (-.49, .48), (-.22, .54), (-.20, .22)], .60, RIFLEMAN, bevel=.04)
    shape.plate([(.12, .42, 1), (.14, .52, .96), (.31, .475, .86), (.40, .38, .7)], .44, LIME, bevel=.014)
    for side, _ in SIDES:
        shape.plate([(-.14, .26), (-.10, .42), (.16, .40), (.18, .26)], .07, BOOTS, middle=side * .285, bevel=.02)
    shape.loft((-.30, .16, .46), (-.30, .16, .66), [(0, .04, .04), (.7, .04, .04), (.72, .065, .065), (1, .055, .055)], DARK, 6)
    shape.bone("lid", "gun", (-.1, 0, .56)).loft((-.12, -.06, .54), (-.12, -.06, .60), [(0, .11, .11), (1, .085, .085)], TORSO, 8)
    shape.bone("barrels", "gun", (.3, 0, .34))
    for side, _ in SIDES:
        shape.loft((.16, side * .105, .34), (1.28, side * .105, .34),
                   [(0, .075, .075), (.3, .075, .075), (.32, .052, .052), (.87, .048, .048), (.88, .08, .08), (1, .072, .072)],
                   [GUN, GUN, DARK, DARK, GUN], 8)
    shape.mark("Projectile", (1.3, 0, .34))
