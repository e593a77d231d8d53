"""The watcher: one eye, and enough wing to keep it above you.

On the ground it folds into a cloak; clips that end in `_air` belong to the flight.
"""
from mathutils import Vector

from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, sound, times, wave
from ..kit.paint import CLAW, DEEP, FLESH, INK, PLATE, RED, lamp
from ..kit.shape import SIDES, Shape

# Wings wrapped around the body
FOLDED = {"armL": (-62, 0, 58), "armR": (62, 0, -58), "tipL": (0, 0, 112), "tipR": (0, 0, -112), "armL_shift": (.05, .04, -.05),
          "armR_shift": (.05, -.04, -.05), "body": (0, 10, 0), "settle": (1, 0, 0)}
# In flight both wings are tilted towards the viewer, who would else look at their edges.
AIR = {"armL": (16, 62, 30), "armR": (26, 66, 6), "legL": (0, 62, 0), "legR": (0, 66, 0), "body": (0, -8, 0), "tail": (0, -20, 0)}


def model():
    shape = Shape((1.05, 1.05, 1.0))
    shape.bone("body", "root", (0, 0, .62))
    shape.loft((-.20, 0, .46), (.02, 0, .84), [(0, .07, .08), (.35, .16, .17), (.75, .19, .20), (1, .11, .13)], INK, 7)
    for i, (x, z, long) in enumerate(((-.17, .66, .24), (-.15, .78, .30), (-.07, .87, .28))):
        shape.spike((x, 0, z), (x - long * .8, (.04, -.04, 0)[i], z + long * .55), .05, PLATE, bend=.02)
    shape.bone("eye", "body", (.08, 0, .72))
    shape.ball((.09, 0, .72), (.19, .185, .18), FLESH, rough=.03)
    shape.loft((.22, 0, .72), (.285, 0, .72), [(0, .135, .135), (.6, .12, .12), (1, .07, .07)], RED, 8)
    shape.loft((.28, 0, .72), (.30, 0, .72), [(0, .095, .028), (1, .08, .018)], DEEP, 6)
    # Lids, so that it can narrow
    shape.bone("lid", "eye", (.06, 0, .72)).plate([(-.06, .79, 1), (.02, .93, .9), (.19, .90, .8), (.27, .815, .7), (.18, .83, .9)], .37, PLATE,
                                                  bevel=.025)
    shape.bone("lid2", "eye", (.06, 0, .72)).plate([(-.06, .66, 1), (.02, .53, .8), (.17, .55, .7), (.25, .63, .65), (.17, .615, .9)], .34, PLATE,
                                                   bevel=.025)
    for side, name in SIDES:
        wing(shape, side, name)
        top = Vector((-.06, side * .10, .50))
        shape.bone("leg" + name, "body", top)
        shape.loft(top, (-.02, side * .13, .16), [(0, .05, .05), (1, .032, .032)], DEEP, 5)
        for turn in (-.07, .06):
            shape.spike((-.02, side * .13, .17), (.12, side * .13 + turn, .0), .032, CLAW, bend=.02)
        shape.spike((-.02, side * .13, .17), (-.13, side * .13, .0), .03, CLAW, bend=.02)
    shape.bone("tail", "body", (-.18, 0, .48)).loft((-.17, 0, .50), (-.46, 0, .28), [(0, .05, .05), (.8, .02, .02), (.84, .05, .04), (1, .008, .008)],
                                                    [DEEP, DEEP, CLAW], 5)
    shape.on("eye").mark("Projectile", (.32, 0, .72))
    clips = {
        "idle": perch(), "idle_2": blink(), "idle_3": stretch(), "idle_attack": perch(.9, 1.4), "run": perch(), "hit": flinch(FOLDED),
        "stagger": dazed(), "skill_1": stare(FOLDED), "depart": depart(), "landing": land(), "dead": fall(),
        "idle_air": fly(.62), "idle_attack_air": fly(.62), "run_air": fly(.5, 14), "hit_air": flinch(AIR), "skill_1_air": stare(AIR, .7),
        "dead_air": drop()}
    return Model(shape, clips, height=1.1, radius=.35, turn=36)


def wing(shape, side, name):
    """Two hinges; the skin between the fingers is one plate each."""
    root, wrist = Vector((-.08, side * .14, .80)), Vector((-.02, side * .62, 1.02))
    shape.bone("arm" + name, "body", root)
    shape.loft(root, wrist, [(0, .055, .055), (1, .035, .035)], PLATE, 5)
    _skin(shape, [(0, .04, root), (0, 0, wrist), (-.34, side * .52, .80), (-.40, side * .26, .62), (-.22, side * .12, .60)], INK)
    shape.bone("tip" + name, "arm" + name, wrist)
    end = Vector((-.14, side * 1.28, .92))
    shape.loft(wrist, end, [(0, .036, .036), (1, .010, .010)], PLATE, 5)
    shape.spike(wrist, wrist + Vector((.12, side * .02, .12)), .035, CLAW)
    _skin(shape, [(0, 0, wrist), (0, 0, end), (-.36, side * 1.02, .78), (-.30, side * .86, .86), (-.46, side * .72, .72), (-.33, side * .52, .80)],
          INK)
    for far in ((-.44, side * .74, .73), (-.35, side * 1.02, .79)):
        shape.loft(wrist, far, [(0, .024, .024), (1, .008, .008)], PLATE, 4)


def _skin(shape, corners, paint, thick=.016):
    points = [Vector(c[2]) if isinstance(c[2], Vector) else Vector(c) for c in corners]
    n = len(points)
    middle = sum(points, Vector()) / n
    normal = sum(((points[i - 1] - middle).cross(points[i] - middle) for i in range(n)), Vector()).normalized()
    over = [p + normal * thick for p in points] + [middle + normal * (thick + .03)]
    under = [p - normal * thick for p in points] + [middle - normal * (thick - .03)]
    faces, paints = [], []
    lit = lamp("#8E2F4D", .12)
    for i in range(n):
        j = (i + 1) % n
        faces += [(i, j, n), (n + 1 + j, n + 1 + i, n + 1 + n), (i, n + 1 + i, n + 1 + j, j)]
        paints += [paint, lit, paint]
    shape.add(over + under, faces, paints)


# ---- clips

def perch(length=1.8, power=1.0):
    """Rocks on its claws; only the eye is awake."""
    return Clip(length, lambda s: plus(FOLDED, {"body": (2 * power * wave(s, length), 2 * wave(s, length / 2, .2), 0),
                                                "body_shift": (0, 0, .008 * wave(s, length / 2)),
                                                "eye": (0, 3 * wave(s, length / 2), 12 * power * wave(s, length)),
                                                "armL": (3 * wave(s, length / 2), 0, 0), "armR": (-3 * wave(s, length / 2), 0, 0), "lid": (0, 4, 0),
                                                "lid2": (0, -3, 0)}), loop=True)


def blink(length=2.2):
    shut = {"lid": (0, 34, 0), "lid2": (0, -26, 0)}
    return Clip(length, layered(perch(length).moment, keyed({0: {}, .5: {}, .56: shut, .62: {}, .72: {}, .78: shut, .84: {}, 1.2: {"eye": (0, 0, 30)},
                                                             1.8: {"eye": (0, 0, 30)}}, loop=length)), loop=True)


def stretch(length=2.4):
    """Opens one wing after the other and shakes them."""
    left, right = {"armL": (40, 0, -40), "tipL": (0, 0, -70), "body": (-8, 0, 0)}, {"armR": (-40, 0, 40), "tipR": (0, 0, 70), "body": (8, 0, 0)}
    return Clip(length, layered(perch(length).moment, keyed({0: {}, .4: left, .8: left, 1.1: {}, 1.5: right, 1.9: right, 2.3: {}}, loop=length)),
                loop=True)


def fly(length, lean=0):
    """Down hard, up easily: the body rises while the wings fall."""
    def moment(s):
        beat = wave(s, length)
        late = wave(s, length, -.16)
        return plus(AIR, {"armL": (28 * beat, 0, 4 * late), "armR": (-24 * beat, 0, -4 * late), "tipL": (22 * late, 0, 0), "tipR": (-18 * late, 0, 0),
                          "body_shift": (0, 0, -.07 * wave(s, length, -.12)),
                          "body": (0, lean + 3 * beat, 0), "eye": (0, -lean, 0), "tail": (0, 14 * late, 0), "legL": (0, 6 * late, 0),
                          "legR": (0, 8 * late, 0)})
    return Clip(length, moment, loop=True)


def stare(base, length=.7):
    """Narrows, gathers light, opens wide."""
    narrow = {"lid": (0, 22, 0), "lid2": (0, -18, 0), "body": (0, -10, 0), "body_shift": (-.06, 0, 0)}
    wide = {"lid": (0, -16, 0), "lid2": (0, 12, 0), "eye_size": (.14, .14, .14), "body": (0, 10, 0), "body_shift": (.09, 0, 0)}
    layers = [keyed({0: {}, .2: narrow, .3: narrow, .345: wide, .44: wide, length: {}})]
    if base is AIR:
        layers.append(fly(length).moment)
    else:
        layers.append(base)
    return Clip(length, layered(*layers), events=[(.33, "Attack"), sound(.33, "enemy_shot")], skill="watcher_attack")


def depart(length=.9):
    """Unwraps, crouches, and beats itself off the ground."""
    open_up = {"armL": (40, 0, 0), "armR": (-40, 0, 0), "body_shift": (0, 0, -.16)}
    down = {"armL": (-38, 0, 0), "armR": (38, 0, 0), "tipL": (-20, 0, 0), "tipR": (20, 0, 0), "body_shift": (0, 0, .06), "legL": (0, 20, 0),
            "legR": (0, 24, 0)}
    up = plus(AIR, {"armL": (34, 0, 0), "armR": (-34, 0, 0), "tipL": (16, 0, 0), "tipR": (-16, 0, 0)})
    return Clip(length, keyed({0: FOLDED, .26: open_up, .34: open_up, .46: down, .62: up, .76: plus(AIR, times(down, .8)), length: AIR}),
                events=[(.4, "Start"), (.86, "End"), sound(.34, "watcher_depart")])


def land(length=.9):
    brake = {"armL": (30, 0, -10), "armR": (-30, 0, 10), "body": (0, -26, 0), "legL": (0, -20, 0), "legR": (0, -16, 0)}
    beat = {"armL": (-30, 0, 0), "armR": (30, 0, 0), "body": (0, -18, 0), "legL": (0, -14, 0), "legR": (0, -10, 0)}
    squat = {"armL": (26, 0, 0), "armR": (-26, 0, 0), "body_shift": (0, 0, -.17), "body": (0, 12, 0)}
    return Clip(length, keyed({0: AIR, .16: brake, .32: beat, .48: brake, .58: squat, .68: squat, length: FOLDED}),
                events=[(.05, "Start"), (.56, "End")])


def flinch(base):
    return Clip(.24, keyed({0: {}, .05: {"body": (8, -20, -10), "body_shift": (-.07, 0, .02), "lid": (0, 26, 0), "lid2": (0, -20, 0)}, .24: {}},
                           base))


def dazed(length=1.0):
    return Clip(length, lambda s: plus(FOLDED, {"body": (10 * wave(s, length), 8, 8 * wave(s, length, .25)), "eye": (40 * wave(s, length), 0, 0),
                                                "lid": (0, 16 + 6 * wave(s, length, .2), 0), "armL": (16, 0, -20), "armR": (-16, 0, 20)}), loop=True)


def fall():
    """Folds over its eye."""
    back = {"body": (10, -34, -10), "body_shift": (-.12, 0, .05), "armL": (20, 0, -10), "armR": (-30, 0, 10)}
    down = {"body": (22, 84, -20), "body_shift": (.16, 0, -.42), "armL": (-14, 0, -4), "armR": (12, 0, 16), "tipL": (-10, 0, 10), "tipR": (8, 0, -16),
            "legL": (0, 40, 0), "legR": (0, 20, 0), "lid": (0, 36, 0), "lid2": (0, -28, 0), "tail": (0, -20, 0)}
    return Clip(.8, keyed({0: FOLDED, .08: back, .18: back, .42: down,
                           .48: plus(down, {"body_shift": (0, 0, .05), "armL": (8, 0, 0), "armR": (-8, 0, 0)}), .56: down, .8: down}))


def drop():
    """Shot out of the air: wings up, eye down."""
    limp = {"armL": (54, 0, -10), "armR": (-48, 0, 14), "tipL": (30, 0, 0), "tipR": (-36, 0, 0), "body": (40, 30, 60), "lid": (0, 30, 0),
            "lid2": (0, -24, 0)}
    down = {"body": (24, 86, 140), "body_shift": (.05, 0, -.42), "armL": (-12, 0, -4), "armR": (10, 0, 16), "tipL": (-10, 0, 10), "tipR": (8, 0, -16),
            "lid": (0, 36, 0), "lid2": (0, -28, 0)}
    return Clip(.8, keyed({0: AIR, .1: plus(AIR, {"body": (10, -30, 0)}), .36: limp, .55: down, .6: plus(down, {"body_shift": (0, 0, .04)}),
                           .66: down, .8: down}))
