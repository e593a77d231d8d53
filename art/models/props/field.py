"""What stands on the field: ours has one lime lamp, what belongs to nobody has none."""
import math
import random

from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, OLIVE, PILOT, RIFLEMAN, SHIELDER, STEEL, TORSO, VOID, lamp, mixed
from ..kit.shape import SIDES, Shape


def still(bone="body"):
    """Things only move when something hits them."""
    return {"idle": Clip(1.0, lambda s: {}, loop=True), "hit": Clip(.26,
                                                                    keyed({0: {}, .04: {bone: (2, -4, -3), bone + "_shift": (-.04, 0, .015)},
                                                                        .13: {bone: (-1, 2, 1)}, .26: {}}))}


def broken(pieces, far=.5, length=.7):
    """Pieces fly apart and stay where they fall."""
    luck = random.Random(len(pieces))
    up, down = {}, {}
    for piece, (x, y, drop) in pieces.items():
        turn = [luck.uniform(-80, 80) for _ in range(3)]
        up[piece + "_shift"], up[piece] = (x * far * .5, y * far * .5, luck.uniform(.15, .4)), tuple(t * .5 for t in turn)
        down[piece + "_shift"], down[piece] = (x * far, y * far, -drop), tuple(turn)
    return Clip(length, keyed({0: {}, .12: up, .34: down, .40: plus(down, {p + "_shift": (0, 0, .03) for p in pieces}), .46: down, length: down}))


def supplycrate():
    shape = Shape()
    shape.bone("body", "root", (0, 0, 0))
    shape.plate([(-.36, .02), (-.38, .52), (.38, .52), (.36, .02)], .66, OLIVE, bevel=.05)
    for y in (-.24, .24):
        shape.plate([(-.40, 0), (-.42, .54), (.42, .54), (.40, 0)], .12, BOOTS, middle=y, bevel=.025)
    shape.plate([(.36, .16), (.37, .38), (.41, .38), (.40, .16)], .30, DARK, bevel=.015)
    shape.plate([(.39, .22), (.40, .32), (.425, .32), (.415, .22)], .18, LIME, bevel=.008)
    shape.plate([(-.12, .16), (-.12, .36), (.12, .36), (.12, .16)], .68, DARK, bevel=.015)
    shape.plate([(-.07, .22), (-.07, .31), (.07, .31), (.07, .22)], .70, LIME, bevel=.008)
    shape.bone("lid", "body", (0, 0, .52)).plate([(-.39, .50), (-.35, .64), (.35, .64), (.39, .50)], .68, RIFLEMAN, bevel=.045)
    for y in (-.24, .24):
        shape.plate([(-.42, .50), (-.37, .665), (.37, .665), (.42, .50)], .12, BOOTS, middle=y, bevel=.025)
    shape.plate([(-.20, .62), (-.19, .66), (.19, .66), (.20, .62)], .26, DARK, bevel=.015)
    shape.plate([(-.14, .65), (-.13, .68), (.13, .68), (.14, .65)], .10, LIME, bevel=.008)
    return Model(shape, still() | {"dead": broken({"lid": (-1.0, .7, .52), "body": (.05, 0, .0)})}, height=.64, radius=.42, turn=22, lean=6)


def voidstone():
    """Grew here. Hums."""
    shape, luck = Shape(), random.Random(5)
    shape.bone("root2", "root", (0, 0, 0))
    for i in range(6):
        a = i * 1.05 + .3
        shape.ball((.30 * math.cos(a), .28 * math.sin(a), .05), (.16, .15, .11), mixed(DARK, VOID[0], .35), rough=.15, seed=i)
    crystals = [(0, 0, .98, .17)] + [(.21 * math.cos(a), .20 * math.sin(a), luck.uniform(.46, .74), .11) for a in (0.3, 1.5, 2.6, 3.9, 5.1)]
    for i, (x, y, tall, thick) in enumerate(crystals):
        shape.bone(f"stone{i}", "root", (x, y, 0))
        shape.loft((x * .7, y * .7, -.02), (x * 1.9, y * 1.9, tall),
                   [(0, thick * .8, thick * .8), (.55, thick, thick), (.82, thick * .86, thick * .86), (1, .01, .01)], [VOID[0], VOID[1], VOID[2]], 6)
    pieces = {f"stone{i}": (x * 4 + luck.uniform(-.5, .5), y * 4 + luck.uniform(-.5, .5), 0) for i, (x, y, _, _) in enumerate(crystals)}
    glow = Clip(2.0, lambda s: {f"stone{i}_size": (.02 * wave(s, 2, i * .17),) * 3 for i in range(len(crystals))}, loop=True)
    jolt = Clip(.26, keyed({0: {}, .04: {f"stone{i}": (3, -5, 0) for i in range(6)}, .14: {f"stone{i}": (-1, 2, 0) for i in range(6)}, .26: {}}))
    return Model(shape, {"idle": glow, "hit": jolt, "dead": broken(pieces, .7)}, height=.95, radius=.4, lean=6)


def dropcover():
    """A wall that fell from the sky and liked it here."""
    shape = Shape()
    shape.bone("body", "root", (0, 0, 0))
    for side, _ in SIDES:
        shape.plate([(-.26, 0), (-.20, .10), (.14, .12), (.24, 0)], .30, TORSO, middle=side * .52, bevel=.03)
        shape.loft((-.20, side * .52, .05), (-.02, side * .48, .66), [(0, .045, .045), (1, .04, .04)], STEEL, 6)
    shape.plate([(-.04, .02), (-.06, .92), (.02, 1.02), (.12, .96), (.14, .02)], 1.50, ARMOUR, bevel=.045)
    for y in (-.50, 0, .50):
        shape.plate([(.06, .14), (.06, .74), (.165, .72), (.175, .14)], .40, SHIELDER if y else OLIVE, middle=y, bevel=.03)
    shape.plate([(.05, .82), (.05, .90), (.16, .885), (.165, .82)], 1.1, LIME, bevel=.01)
    fall = Clip(.6, keyed({0: {"body_shift": (0, 0, .0)}, .05: {"body_size": (.04, .04, -.10)}, .14: {"body_size": (-.02, -.02, .04)}, .24: {},
                           .6: {}}))
    dead = Clip(.8, keyed({0: {}, .08: {"body": (0, 12, 0)}, .3: {"body": (3, -74, 6), "body_shift": (-.05, 0, .08)},
                           .37: {"body": (3, -68, 6), "body_shift": (-.05, 0, .09)}, .44: {"body": (3, -75, 6), "body_shift": (-.05, 0, .08)},
                           .8: {"body": (3, -75, 6), "body_shift": (-.05, 0, .08)}}))
    return Model(shape, still() | {"landing": fall, "dead": dead}, height=1.02, radius=.6, turn=30, lean=8)


def modbox():
    """A sealed case of the first colony, worth a fight."""
    shape = Shape()
    shape.bone("body", "root", (0, 0, 0))
    shape.loft((0, 0, 0), (0, 0, .20), [(0, .62, .62), (.5, .58, .58), (1, .46, .46)], TORSO, 8)
    shape.loft((0, 0, .18), (0, 0, .92), [(0, .34, .34), (.12, .40, .40), (.88, .40, .40), (1, .32, .32)], ARMOUR, 6)
    shape.loft((0, 0, .44), (0, 0, .62), [(0, .42, .42), (1, .42, .42)], lamp("#59D7FF", .9), 6)
    for i in range(6):
        with shape.at((0, 0, 0), (0, 0, 60 * i + 30)):
            shape.plate([(.34, .20), (.42, .34), (.42, .76), (.34, .90), (.30, .88), (.30, .22)], .11, SHIELDER if i % 2 else BOOTS, bevel=.02)
    shape.bone("lid", "body", (0, 0, .92)).loft((0, 0, .90), (0, 0, 1.06), [(0, .34, .34), (.5, .30, .30), (1, .16, .16)], BOOTS, 6)
    shape.loft((0, 0, 1.05), (0, 0, 1.12), [(0, .09, .09), (1, .07, .07)], LIME, 6)
    opened = {"lid_shift": (0, 0, .42), "lid": (0, 0, 60)}
    return Model(shape, still() | {"open": Clip(.9, keyed({0: {}, .2: {"lid_shift": (0, 0, -.03)}, .5: opened,
                                                           .9: {"lid_shift": (0, 0, .40), "lid": (0, 0, 70)}})),
                                                           "dead": broken({"lid": (-.9, .8, .9)})}, height=1.1, radius=.5, lean=6)


def droppod():
    """From orbit to the ground in .7 s; the door is the part that took them longest."""
    shape = Shape()
    shape.bone("body", "root", (0, 0, 0))
    shape.loft((0, 0, .16), (0, 0, 1.92), [(0, .26, .26), (.08, .42, .42), (.42, .52, .52), (.46, .50, .50), (.74, .44, .44), (.92, .20, .20),
                                           (1, .07, .07)], [TORSO, ARMOUR, BOOTS, ARMOUR, RIFLEMAN, RIFLEMAN], 8)
    shape.loft((0, 0, .88), (0, 0, .96), [(0, .53, .53), (1, .53, .53)], LIME, 8)
    for i, name in enumerate("ABCD"):
        with shape.at((0, 0, 0), (0, 0, 45 + 90 * i)):
            shape.bone("fin" + name, "body", (.40, 0, .62))
            shape.plate([(.34, .66), (.46, .72), (.76, .10), (.78, 0), (.62, 0), (.40, .36)], .13, BOOTS, bevel=.025)
    with shape.at((0, 0, 0), (0, 0, -10)):
        shape.on("body").plate([(.30, .26), (.36, 1.10), (.47, 1.10), (.50, .70), (.42, .26)], .48, DARK, bevel=.02)
        shape.bone("door", "body", (.44, 0, .26))
        shape.plate([(.41, .24), (.50, .70), (.455, 1.12), (.53, 1.10), (.575, .70), (.49, .24)], .50, ARMOUR, bevel=.025)
        shape.plate([(.52, .60), (.50, .80), (.565, .80), (.585, .60)], .20, RIFLEMAN, bevel=.01)
    shape.bone("fire", "body", (0, 0, .16))
    shape.loft((0, 0, .18), (0, 0, -.95), [(0, .16, .16), (.25, .24, .24), (1, .01, .01)], lamp("#FFB23E"), 7)
    shape.mark("Passenger", (.1, 0, .2))
    cold = {"fire_size": (-1, -1, -1)}

    def fall(s):
        return {"root_shift": (0, 0, 15 * (1 - s / .7) ** 1.25 if s < .7 else 0),
                "fire_size": (0, 0, .5 + .3 * wave(s, .07)) if s < .66 else (-1, -1, -1)}

    impact = keyed({0: {}, .70: {}, .74: {"body_size": (.06, .06, -.10)}, .82: {"body_size": (-.03, -.03, .04)}, .92: {}, 1.25: {},
                    1.31: {"door": (0, 10, 0)}, 1.4: {"door": (0, 10, 0)}, 1.62: {"door": (0, 104, 0)}, 1.68: {"door": (0, 96, 0)},
                    1.76: {"door": (0, 103, 0)}, 2.5: {"door": (0, 103, 0)}})
    clips = {"landing": Clip(2.5, layered(fall, impact), events=[(.7, "Land"), (1.7, "Open")]),
             "idle": Clip(1.0, layered(cold, {"door": (0, 103, 0)}), loop=True), "closed": Clip(1.0, layered(cold), loop=True)}
    return Model(shape, clips, height=1.9, radius=.5, lean=7, flies=True)


def barrier(colour, glow):
    """A post of the mining machine. The dome it makes is an effect."""
    shape = Shape()
    shape.bone("post", "root", (0, 0, 0))
    for i in range(3):
        with shape.at((0, 0, 0), (0, 0, 120 * i + 20)):
            shape.plate([(.08, .02), (.10, .34), (.20, .30), (.52, .08), (.54, 0), (.30, 0)], .14, BOOTS, bevel=.025)
    shape.loft((0, 0, .08), (0, 0, .86), [(0, .15, .15), (.3, .13, .13), (.34, .20, .20), (.7, .18, .18), (.74, .11, .11), (1, .10, .10)],
               [TORSO, TORSO, ARMOUR, ARMOUR, DARK], 8)
    shape.loft((0, 0, .50), (0, 0, .58), [(0, .205, .205), (1, .20, .20)], colour, 8)
    shape.bone("head", "post", (0, 0, .98))
    shape.ball((0, 0, 1.02), (.15, .15, .17), glow)
    for i in range(3):
        with shape.at((0, 0, 0), (0, 0, 120 * i + 80)):
            shape.bone(f"prong{i}", "head", (.10, 0, .86))
            shape.plate([(.08, .84), (.20, .98), (.19, 1.22), (.13, 1.30), (.14, 1.0), (.05, .88)], .07, colour, bevel=.012)
    shape.mark("Core", (0, 0, 1.02))
    # The ground is a picture behind everything: nothing can come out of it, so it unfolds.
    packed = {"post_size": (-.7, -.7, -.98), "head_size": (-.6, -.6, -.6)}
    hover = lambda s: {"head": (0, 0, 120 * s / 2), "head_shift": (0, 0, .03 * wave(s, 2)), "head_size": (.05 * wave(s, 1),) * 3}
    clips = {
        "barrier_setting": Clip(1.0, keyed({0: packed, .35: {"post_size": (-.05, -.05, .10), "head_size": (-.6, -.6, -.6)},
                                            .5: {"head_size": (-.6, -.6, -.6)}, .7: {"head_size": (.3, .3, .3)}, .85: {}, 1.0: {}})),
        "barrier_idle": Clip(2.0, hover, loop=True), "idle": Clip(2.0, hover, loop=True),
        "barrier_die": Clip(1.0, keyed({0: {}, .1: {"head_size": (.5, .5, .5)}, .18: {"head_size": (-.95, -.95, -.95)},
                                        .5: {"head_size": (-.95, -.95, -.95), "post": (9, 7, 0)},
                                        1.0: plus(packed, {"post": (9, 7, 0), "head_size": (-.35, -.35, -.35)})}))}
    return Model(shape, clips, height=1.25, radius=.3, lean=8, flies=True)


MODELS = {
    "supplycrate": supplycrate, "voidstone": voidstone, "dropcover": dropcover, "modbox": modbox, "droppod": droppod,
    "flamebarrier": lambda: barrier(PILOT, lamp("#FF8A2E")), "repulsivebarrier": lambda: barrier(SHIELDER, lamp("#59D7FF")),
}
