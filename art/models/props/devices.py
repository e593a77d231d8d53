"""What skills throw, fire and set down."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed, plus, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, HAZARD, LIME, OLIVE, PILOT, RED, RIFLEMAN, SHIELDER, TORSO, lamp, paint
from ..kit.shape import SIDES, Shape

BLUE, VIOLET = lamp("#59D7FF"), lamp("#B14DFF")


def body(size=1.0):
    return Shape((size, size, size)).bone("body", "root", (0, 0, 0))


def flying(shape, spin=0, length=.5):
    """Tumbles `spin` times a round."""
    return Model(shape, {"idle": Clip(length, lambda s: {"body": (0, spin * 360 * s / length, 0)}, loop=True)}, height=.2, radius=.1, flies=True)


def standing(shape, unfold, idle, height, radius=.25):
    """Lands folded, opens, works."""
    settle = {0: plus(unfold, {"body_shift": (0, 0, .05)}), .08: plus(unfold, {"body_size": (.08, .08, -.14)}), .18: unfold, .34: {}, .5: {}}
    return Model(shape, {"landing": Clip(.5, keyed(settle)), "idle": Clip(1.6, idle, loop=True),
                         "dead": Clip(.4, keyed({0: {}, .1: {"body_size": (.15, .15, .15)}, .3: {"body_size": (-.9, -.9, -.95)},
                                                 .4: {"body_size": (-.98, -.98, -.98)}}))},
                 height=height, radius=radius, lean=8, flies=True)


def grenade(colour=OLIVE, light=LIME):
    shape = body(1.15)
    shape.loft((0, 0, -.10), (0, 0, .10), [(0, .045, .045), (.2, .085, .085), (.8, .085, .085), (1, .05, .05)], colour, 7)
    shape.loft((0, 0, -.02), (0, 0, .02), [(0, .092, .092), (1, .092, .092)], light, 7)
    shape.loft((0, 0, .09), (0, 0, .15), [(0, .03, .03), (1, .025, .025)], GUN, 5)
    return flying(shape, spin=2)


def missile(colour=ARMOUR, light=LIME, size=1.0):
    shape = body(size)
    shape.loft((-.22, 0, 0), (.26, 0, 0), [(0, .035, .035), (.08, .055, .055), (.7, .055, .055), (1, .006, .006)], [GUN, colour, light], 6)
    for i in range(3):
        with shape.at((0, 0, 0), (120 * i, 0, 0)):
            shape.plate([(-.22, .04), (-.24, .14), (-.14, .05)], .018, colour, bevel=.004)
    return flying(shape)


def heshell():
    shape = body(1.5)
    shape.loft((-.12, 0, 0), (.16, 0, 0), [(0, .06, .06), (.55, .065, .065), (1, .008, .008)], [GUN, HAZARD], 7)
    return flying(shape)


def suicidedrone():
    """Half a drone. The other half is explosive."""
    shape = body()
    shape.plate([(-.13, .0, .7), (-.08, .07, .9), (.08, .06, .8), (.17, .0, .5), (.06, -.05, .9)], .15, ARMOUR, bevel=.025)
    shape.plate([(.07, -.01, 1), (.08, .045, .95), (.165, .0, .6)], .13, PILOT, bevel=.01)
    shape.ball((-.10, 0, .0), (.05, .05, .05), LIME)
    for side, _ in SIDES:
        shape.plate([(-.10, .02), (-.20, .07), (-.12, .08), (.0, .03)], .02, PILOT, middle=side * .10, bevel=.005)
    return Model(shape, {"idle": Clip(.4, lambda s: {"body": (25 * wave(s, .4), 4 * wave(s, .2), 0)}, loop=True)}, height=.2, radius=.12, flies=True)


def shieldgenerator():
    shape = body()
    shape.loft((0, 0, 0), (0, 0, .16), [(0, .24, .24), (.5, .22, .22), (1, .15, .15)], TORSO, 8)
    shape.loft((0, 0, .14), (0, 0, .30), [(0, .11, .11), (1, .09, .09)], RIFLEMAN, 6)
    folded = {}
    for i in range(3):
        with shape.at((0, 0, 0), (0, 0, 120 * i + 15)):
            shape.bone(f"leaf{i}", "body", (.12, 0, .16)).plate([(.10, .14), (.20, .22), (.25, .46), (.20, .48), (.13, .26)], .14, ARMOUR, bevel=.015)
        folded[f"leaf{i}_size"] = (-.4, -.4, -.7)
    shape.bone("core", "body", (0, 0, .42)).ball((0, 0, .42), (.085, .085, .10), BLUE)
    return standing(shape, {**folded, "core_size": (-.8, -.8, -.8)},
                    lambda s: {"core_shift": (0, 0, .03 * wave(s, 1.6)), "core_size": (.08 * wave(s, .8),) * 3}, .52)


def drugdustingkit():
    """A canister that breathes out."""
    shape = body()
    shape.loft((0, 0, 0), (0, 0, .38), [(0, .13, .13), (.08, .16, .16), (.7, .16, .16), (.85, .10, .10), (1, .09, .09)],
               [TORSO, ARMOUR, SHIELDER, BOOTS], 8)
    for a, b in ((.075, .026), (.026, .075)):
        shape.plate([(-a, .19 - b), (-a, .19 + b), (a, .19 + b), (a, .19 - b)], .34, LIME, bevel=.004)
    shape.bone("cap", "body", (0, 0, .38)).loft((0, 0, .37), (0, 0, .46), [(0, .06, .06), (.4, .11, .11), (1, .08, .08)], DARK, 8)
    return standing(shape, {"cap_shift": (0, 0, -.06)}, lambda s: {"cap": (0, 0, 225 * s),
                                                                   "body_size": (.02 * wave(s, .8), .02 * wave(s, .8), -.02 * wave(s, .8))}, .46)


def mine():
    shape = body()
    shape.loft((0, 0, 0), (0, 0, .12), [(0, .20, .20), (.5, .19, .19), (1, .11, .11)], GUN, 8)
    shape.bone("lamp", "body", (0, 0, .12)).loft((0, 0, .11), (0, 0, .17), [(0, .06, .06), (1, .045, .045)], LIME, 6)
    return standing(shape, {}, lambda s: {"lamp_size": (.25 * wave(s, .8),) * 3}, .18)


MODELS = {
    "grenade": grenade, "gravitygrenade": lambda: grenade(GUN, VIOLET), "clustergrenade": lambda: grenade(PILOT, RED), "missile": missile,
    "enemymissile": lambda: missile(paint("#93392A"), RED, 1.3),
    "heshell": heshell, "suicidedrone": suicidedrone, "shieldgenerator": shieldgenerator, "drugdustingkit": drugdustingkit, "mine": mine}
