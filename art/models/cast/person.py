"""People one meets on the way. They don't fight; they trade, patch up and know things."""
from ..kit.biped import Biped
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, layered, plus
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, OLIVE, PILOT, STEEL, SUIT, TORSO, darker, mixed, paint
from ..kit.shape import SIDES
from .soldier import SCALE, arm, dazed, fall, flinch, helmet, idle, legs, look_around, run, soldier, trunk

SKIN = paint("#B98566")
REST = {"hand_L": (-.02, .04, -.06), "hand_R": (.02, -.04, -.06), "chest": (0, 2, 4), "head": (0, 2, 6)}


def person(shape, feet, talk, height=1.34, trails=()):
    clips = {
        "idle": idle(REST), "idle_2": look_around(REST), "talk": talk, "wave": wave_over(), "run": run(REST, 1.6, .7, lean=6, low=.02, stance=feet),
        "hit": flinch(REST), "stagger": dazed(REST),
        "dead": fall(REST)}
    return Model(shape, clips, Biped, height=height, trails=trails, turn=36)


def wave_over(length=1.6):
    """You there!"""
    up = {"hand_R": (-.04, -.34, .60), "chest": (0, -4, -10), "head": (0, -4, 4), "elbow_R": (0, -1, .4)}
    out = plus(up, {"hand_R": (.06, .14, .02)})
    return Clip(length, keyed({0: {}, .3: up, .46: out, .62: up, .78: out, .94: up, 1.3: {}, length: {}}, REST))


def gesture(points, length=2.4):
    """Talking with both hands."""
    return Clip(length, layered(REST, keyed(points, loop=length), idle({}, length / 2).moment), loop=True)


def quartermaster():
    """Has it, but you will have to sign."""
    shape = soldier()
    trunk(shape, weight=1.22, plate=OLIVE)
    feet = legs(shape, weight=1.15, spread=.13, guard=None)
    shape.on("chest").plate([(-.10, .62), (-.34, .62), (-.40, .74), (-.40, 1.18), (-.30, 1.26), (-.08, 1.22)], .50, OLIVE, bevel=.04)
    for z in (.80, 1.04):
        shape.plate([(-.08, z), (-.42, z), (-.42, z + .06), (-.08, z + .06)], .53, DARK, bevel=.015)
    shape.plate([(-.40, .86), (-.43, .87), (-.43, .98), (-.40, .99)], .20, LIME, bevel=.008)
    shape.loft((-.22, -.30, 1.30), (-.22, .30, 1.30), [(0, .08, .08), (1, .08, .08)], BOOTS, 8)
    face(shape, cap=OLIVE, beard=True)
    arm(shape, "L", (.02, .24, .91), (.08, .33, .70), (.26, .18, .74), weight=1.15, guard=OLIVE, cloth=OLIVE)
    arm(shape, "R", (.02, -.24, .91), (.06, -.34, .70), (.24, -.22, .72), weight=1.15, guard=OLIVE, cloth=OLIVE)
    shape.on("foreL").plate([(.20, .72), (.24, .92), (.28, .92), (.24, .71)], .20, STEEL, middle=.12, bevel=.012)
    count = {0: {}, .4: {"head": (0, 18, 4), "hand_R": (.10, .14, .10)}, .7: {"head": (0, 18, 4), "hand_R": (.06, .14, .06)},
             1.0: {"head": (0, 18, 4), "hand_R": (.10, .14, .10)}, 1.5: {"head": (0, -4, 12), "hand_R": (.02, -.10, .14)}, 2.0: {"head": (0, -2, 10)}}
    return person(shape, feet, gesture(count))


def fieldmedic():
    """Pale coat, steady hands."""
    shape = soldier()
    trunk(shape, plate=ARMOUR)
    feet = legs(shape, weight=.95)
    shape.on("hips").loft((-.02, 0, .34), (0, 0, .66), [(0, .20, .22, -.02), (1, .13, .165)], ARMOUR, 8)
    shape.on("chest").plate([(-.10, .66), (-.25, .68), (-.28, .96), (-.10, .98)], .30, ARMOUR, bevel=.04)
    for a, b in ((.075, .026), (.026, .075)):
        shape.plate([(-.27, .82 - b), (-.295, .82 - b), (-.295, .82 + b), (-.27, .82 + b)], a * 2, LIME, bevel=.004)
    helmet(shape, scale=.95)
    with shape.at((.04, 0, .97)):
        shape.plate([(-.12, .28), (-.08, .325), (.04, .32), (.06, .28)], .16, LIME, bevel=.012)
    arm(shape, "L", (.03, .19, .90), (.08, .28, .70), (.26, .16, .72), weight=.95, cloth=ARMOUR)
    arm(shape, "R", (.02, -.19, .90), (.04, -.29, .68), (.20, -.22, .62), weight=.95, cloth=ARMOUR)
    shape.on("foreR").plate([(.12, .38), (.10, .56), (.34, .56), (.32, .38)], .14, ARMOUR, middle=-.24, bevel=.025)
    shape.plate([(.18, .56), (.20, .62), (.26, .62), (.28, .56)], .04, DARK, middle=-.24, bevel=.008)
    calm = {0: {}, .5: {"hand_L": (.10, .02, .14), "head": (0, 4, 12)}, .9: {"hand_L": (.12, .06, .08), "head": (0, 10, 10)},
            1.5: {"hand_L": (-.06, -.10, .12), "head": (0, -2, 6), "chest": (0, 3, 0)}, 2.0: {}}
    return person(shape, feet, gesture(calm))


def smuggler():
    """Nobody's friend, everybody's supplier."""
    cloak, lining = paint("#D2BC8E"), PILOT
    shape = soldier()
    trunk(shape, weight=.95, plate=None, suit=TORSO)
    feet = legs(shape, guard=None, shin=SUIT, boot=BOOTS)
    shape.on("chest").loft((-.04, 0, .46), (.01, 0, 1.0), [(0, .19, .26, -.05), (.4, .16, .22, -.03), (.85, .15, .22), (1, .10, .13)], cloak, 8)
    shape.bone("cloak", "chest", (-.12, 0, .84)).plate([(-.08, .92, .9), (-.16, .88, 1), (-.28, .30, 1.35), (-.24, .22, 1.1), (-.18, .30, 1.2),
                                                        (-.08, .74, .9)], .34, cloak, bevel=.014)
    shape.bone("head", "chest", (.04, 0, .97))
    with shape.at((.04, 0, .97)):
        shape.plate([(-.12, -.02, .9), (-.20, .12, .95), (-.22, .30, .5), (-.03, .33, .8), (.15, .22, .76), (.17, .08, .7), (.10, -.03, .8)], .32,
                    cloak, bevel=.055)
        shape.plate([(.04, .02, 1), (.05, .20, 1), (.16, .19, .8), (.19, .08, .7), (.12, .0, .9)], .22, DARK, bevel=.02)
        for side, _ in SIDES:
            shape.loft((.15, side * .052, .13), (.205, side * .056, .13), [(0, .042, .042), (.6, .042, .042), (1, .03, .03)], LIME, 7)
    arm(shape, "L", (.02, .18, .90), (.06, .30, .70), (.24, .18, .68), weight=.95, cloth=cloak, guard=darker(cloak))
    arm(shape, "R", (.02, -.18, .90), (.04, -.30, .70), (.22, -.20, .66), weight=.95, cloth=cloak, guard=darker(cloak))
    for side, z in ((1, .52), (-1, .60)):
        shape.on("chest").plate([(.10, z), (.10, z + .10), (.20, z + .09), (.19, z)], .10, mixed(lining, DARK, .3), middle=side * .10, bevel=.012)
    sly = {0: {}, .3: {"head": (0, 0, 30)}, .6: {"head": (0, 0, -20)}, .9: {"head": (0, 8, 8), "chest": (0, 10, 0), "hand_R": (.10, .06, .06)},
           1.5: {"head": (0, 8, 8), "chest": (0, 10, 0), "hand_R": (.12, -.10, .02), "hand_L": (.12, .10, .02)}, 2.1: {}}
    return person(shape, feet, gesture(sly), trails=[Trail("cloak", (-.26 * SCALE[0], 0, .26), 70, 7, wind=6, flutter=.8)])


def straggler():
    """What is left of the third company: half an armour, somebody's blanket and a radio that still works."""
    blanket, rag, sock = paint("#7F97AC"), paint("#EFE6D2"), paint("#5E7286")
    shape = soldier()
    trunk(shape, plate=None)
    feet = legs(shape, guard=None, shin=SUIT)
    shape.on("shinL").loft((.0, .13, .12), (.01, .13, .30), [(0, .082, .082), (1, .092, .09)], ARMOUR, bevel=.012)
    shape.on("chest").plate([(-.12, .66), (-.32, .67), (-.34, 1.04), (-.12, 1.06)], .36, OLIVE, bevel=.03)
    shape.plate([(-.335, .86), (-.36, .865), (-.36, .98), (-.34, .985)], .22, LIME, bevel=.008)
    for y in (-.09, 0, .09):
        shape.loft((-.33, y, .75), (-.375, y, .75), [(0, .03, .03), (1, .024, .024)], BOOTS, 6)
    for side, _ in SIDES:  # the blanket hangs over his shoulders, longer on the left
        shape.on("chest").plate([(-.13, 1.00, .7), (.04, 1.04, .7), (.15, .90, 1), (.19, .58 - side * .05, 1.25), (.08, .50 - side * .09, 1.3),
                                 (-.02, .56, 1.3), (-.12, .48 - side * .06, 1.2), (-.15, .80, 1)], .20, (sock, blanket)[side > 0], middle=side * .115, bevel=.02)
    shape.loft((-.02, 0, .97), (.0, 0, 1.05), [(0, .15, .19), (.5, .16, .18), (1, .10, .12)], blanket, 8)
    face(shape, cap=rag, beard=False)
    with shape.on("head").at((.04, 0, .97)):  # the bandage runs over one eye
        shape.loft((-.02, .03, .12), (.01, -.03, .235), [(0, .155, .150), (1, .160, .150)], rag, 8)
        shape.plate([(-.14, .18), (-.26, .10), (-.25, .04), (-.13, .13)], .05, rag, middle=.04, bevel=.008)
    arm(shape, "L", (.02, .19, .90), (.08, .29, .70), (.24, .10, .80), cloth=blanket, guard=rag)
    arm(shape, "R", (.02, -.19, .90), (.04, -.30, .70), (.20, -.20, .66), cloth=sock, guard=ARMOUR)
    shape.on("foreR").plate([(.17, .60), (.19, .78), (.25, .77), (.25, .74), (.225, .73), (.22, .65), (.245, .64), (.24, .60)],
                            .05, DARK, middle=-.20, bevel=.01)
    shape.bone("antenna", "chest", (-.27, .12, 1.03)).loft((-.27, .12, 1.0), (-.44, .12, 1.78), [(0, .022, .022), (1, .013, .013)], DARK, 5)
    shape.plate([(-.40, 1.60), (-.435, 1.76), (-.62, 1.74), (-.78, 1.67), (-.66, 1.65), (-.74, 1.58), (-.58, 1.57)],
                .03, paint("#D98A4A"), middle=.12, bevel=.005)
    listen = {"hand_R": (-.10, -.02, .42), "elbow_R": (0, -1, .2), "head": (-8, 4, -14)}
    call = {0: {}, .35: listen, .8: plus(listen, {"head": (-4, 6, 6)}), 1.2: plus(listen, {"chest": (0, 4, 8), "head": (0, 6, 10)}), 1.7: listen, 2.1: {}}
    return person(shape, feet, gesture(call), trails=[Trail("antenna", (-.44 * SCALE[0], .12 * SCALE[1], 1.78), 150, 5, wind=4, flutter=1)])


def peddler():
    """Carries the whole shop under an awning. Whatever hangs there is for sale."""
    coat, cloth, stripe, wood = paint("#3F7F78"), paint("#F0E4C4"), paint("#DB8A3C"), paint("#8A6648")
    shape = soldier()
    trunk(shape, weight=1.05, plate=None, suit=coat)
    feet = legs(shape, guard=None, shin=wood, boot=BOOTS, spread=.12)
    shape.on("chest").loft((-.02, 0, .42), (.01, 0, 1.0), [(0, .20, .25), (.4, .155, .21), (.85, .15, .21), (1, .10, .13)], coat, 8)
    shape.plate([(-.16, .52), (-.50, .54), (-.52, 1.20), (-.16, 1.18)], .46, wood, bevel=.03)
    for z in (.64, .84, 1.04):
        shape.plate([(-.50, z), (-.535, z), (-.535, z + .11), (-.50, z + .11)], .38, cloth, bevel=.01)
    for side, _ in SIDES:
        shape.loft((-.34, side * .21, 1.15), (-.34, side * .21, 1.72), [(0, .022, .022), (1, .022, .022)], wood, 4)
    for i in range(6):  # the awning, strip by strip
        y = (i - 2.5) * .15
        shape.plate([(-.70, 1.52), (-.42, 1.76), (.0, 1.74), (.22, 1.64), (.20, 1.58), (-.01, 1.69), (-.41, 1.71), (-.68, 1.46)], .151, (stripe, cloth)[i % 2],
                    middle=y, bevel=.006)
    shape.bone("wares", "chest", (.16, .34, 1.64))
    hang(shape, (.16, .34, 1.64), .20)
    lantern(shape, (.16, .34, 1.46))
    shape.bone("kettle", "chest", (-.20, -.36, 1.68))
    hang(shape, (-.20, -.36, 1.68), .34)
    kettle(shape, (-.20, -.36, 1.34), STEEL)
    shape.bone("boots", "chest", (-.52, -.34, 1.60))
    hang(shape, (-.52, -.34, 1.60), .34)
    for x in (-.57, -.47):
        shape.plate([(x - .04, 1.28), (x - .045, 1.10), (x + .10, 1.10), (x + .10, 1.15), (x + .035, 1.18), (x + .03, 1.28)],
                    .07, BOOTS, middle=-.34, bevel=.015)
    face(shape, cap=wood, beard=True)
    with shape.on("head").at((.04, 0, .97)):
        shape.loft((-.01, 0, .24), (-.01, 0, .27), [(0, .25, .25), (1, .24, .24)], wood, 9)
    arm(shape, "L", (.02, .20, .90), (.08, .31, .70), (.26, .18, .72), cloth=coat, guard=cloth)
    arm(shape, "R", (.02, -.20, .90), (.04, -.31, .70), (.22, -.22, .66), cloth=coat, guard=cloth)
    praise = {0: {}, .35: {"hand_L": (-.02, .16, .44), "head": (0, -8, 24)}, .9: {"hand_L": (.02, .18, .48), "head": (0, -4, -6)},
              1.3: {"hand_R": (.14, -.06, .12), "chest": (0, 8, 0), "head": (0, 4, 0)}, 1.8: {"hand_R": (.14, .04, .16), "chest": (0, 8, 0)}, 2.2: {}}
    return person(shape, feet, gesture(praise), height=1.6, trails=[
        Trail(name, (x * SCALE[0], y * SCALE[1], 1.15), 60, 5, wind=4, weight=4, flutter=1) for name, x, y in (
            ("wares", .16, .34), ("kettle", -.20, -.36), ("boots", -.52, -.34))])


def hang(shape, top, length):
    x, y, z = top
    shape.loft((x, y, z), (x, y, z - length), [(0, .013, .013), (1, .013, .013)], DARK, 4)


def lantern(shape, top):
    x, y, z = top
    shape.loft((x, y, z), (x, y, z - .20), [(0, .03, .03), (.18, .075, .075), (.2, .055, .055), (.8, .055, .055), (.82, .075, .075), (1, .065, .065)],
               [DARK, DARK, LIME, DARK, DARK], 6)


def kettle(shape, top, metal):
    x, y, z = top
    shape.loft((x, y, z + .05), (x, y, z - .14), [(0, .03, .03), (.25, .06, .06), (.6, .10, .10), (1, .08, .08)], metal, 7)
    shape.loft((x + .07, y, z - .07), (x + .17, y, z + .02), [(0, .025, .025), (1, .016, .016)], metal, 4)


def face(shape, cap, beard):
    """The only faces in this war belong to those who stay behind it."""
    shape.bone("head", "chest", (.04, 0, .97))
    with shape.at((.04, 0, .97)):
        shape.loft((-.01, 0, -.05), (0, 0, .06), [(0, .06, .065), (1, .065, .07)], SKIN, 6)
        shape.plate([(-.10, .03, .8), (-.13, .16, .95), (-.06, .27, .8), (.08, .26, .78), (.135, .17, .8), (.15, .10, .7), (.11, .02, .74)], .26,
                    SKIN, bevel=.04)
        if beard:
            shape.plate([(.0, .0, 1), (.02, .10, 1), (.13, .115, .8), (.165, .05, .66), (.10, -.04, .7)], .25, paint("#CFC6B4"), bevel=.03)
        shape.plate([(-.145, .18, .9), (-.12, .31, .8), (.08, .31, .76), (.14, .23, .82), (.24, .20, .7), (.23, .18, .7), (.08, .18, .95)], .30, cap,
                    bevel=.03)
        for side, _ in SIDES:
            shape.plate([(.125, .135), (.125, .165), (.15, .16), (.152, .138)], .035, DARK, middle=side * .058, bevel=.004)


MODELS = {"quartermaster": quartermaster, "fieldmedic": fieldmedic, "smuggler": smuggler, "straggler": straggler, "peddler": peddler}
