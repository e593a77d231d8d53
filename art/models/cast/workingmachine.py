"""The working machine: was built to clear rock, and does not care what it clears."""
from mathutils import Vector

from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, smooth, times, wave
from ..kit.paint import DEEP, HAZARD, IRON, IRON_LIGHT, RED, STEEL, paint
from ..kit.shape import SIDES, Shape
from .machine import jolt, rolled, short_circuit, stripes, track

LENGTH, HIGH, PITCH = 1.40, .40, 1.40 / 9
BLADE = paint("#DCDDE0", .75)
# The saw is held out, the claw half open
READY = {"saw": (0, 26, 0), "sawarm": (0, -8, 0), "clawarm": (0, 10, 0), "claw": (0, 14, 0)}
AIM = {"saw": (0, 4, -4), "sawarm": (0, -14, 12), "body": (0, 2, 12), "clawarm": (0, -14, -8), "claw": (0, -10, 0)}


def model():
    shape = Shape((1.05, 1.05, 1.05))
    shape.bone("hull", "root", (0, 0, .3))
    for side, name in SIDES:
        track(shape, side, name, LENGTH, HIGH, .30, side * .42, parent="hull")
    shape.on("hull").plate([(-.50, .16), (-.54, .40), (-.30, .50), (.34, .50), (.56, .38), (.50, .16)], .56, IRON, bevel=.04)
    shape.plate([(.46, .10), (.54, .40), (.70, .36), (.78, .06), (.66, .02)], 1.0, IRON_LIGHT, bevel=.04)
    stripes(shape, (.72, -.42, .24), (.72, .42, .24), .012, .07, 6)
    shape.loft((0, 0, .46), (0, 0, .60), [(0, .30, .30), (1, .25, .25)], DEEP, 10)
    cab(shape)
    saw(shape)
    claw(shape)
    clips = {
        "idle": rumble(READY), "idle_2": look(), "idle_3": rev(), "idle_attack": rumble(AIM, .5), "run": drive(1.0), "hit": jolt(AIM, "body"),
        "stagger": short_circuit(READY, "body"), "dead": die(), "landing": land(), "depart": leap(),
        "skill_1": cut(), "skill_2": shred()}
    return Model(shape, clips, height=1.75, radius=.7, lean=10)


def cab(shape):
    shape.bone("body", "hull", (0, 0, .56))
    shape.plate([(-.46, .60, .8), (-.58, .84, .95), (-.48, 1.20, .85), (-.16, 1.34, .72), (.22, 1.28, .72), (.46, .98, .86), (.40, .68, .9),
                 (.10, .56, .9)], .84, HAZARD, bevel=.085)
    shape.plate([(-.50, .66), (-.62, .90), (-.52, 1.14), (-.34, 1.16), (-.30, .64)], .66, IRON, bevel=.04)
    shape.plate([(.16, 1.16, .9), (.22, 1.40, .8), (.44, 1.36, .7), (.56, 1.16, .75), (.40, 1.04, .9)], .40, IRON, bevel=.035)
    shape.plate([(.34, 1.165), (.34, 1.275), (.52, 1.25), (.585, 1.15)], .34, RED, bevel=.012)
    for side, z in ((1, 1.78), (-1, 1.62)):
        shape.loft((-.36, side * .20, 1.12), (-.42, side * .20, z), [(0, .065, .065), (.74, .06, .06), (.76, .085, .085), (1, .078, .078)],
                   [IRON_LIGHT, IRON_LIGHT, IRON], 8)
    shape.plate([(-.08, 1.29), (-.06, 1.37), (.08, 1.36), (.10, 1.28)], .26, IRON_LIGHT, bevel=.015)


def saw(shape):
    """On the right, towards the viewer: the thing to be afraid of."""
    shoulder, elbow = Vector((.12, -.46, .98)), Vector((.40, -.56, .74))
    shape.bone("sawarm", "body", shoulder)
    shape.loft(shoulder + Vector((0, .10, 0)), shoulder + Vector((0, -.12, 0)), [(0, .15, .15), (1, .13, .13)], IRON, 8)
    shape.loft(shoulder + Vector((0, -.05, 0)), elbow, [(0, .10, .09), (1, .08, .08)], IRON_LIGHT, bevel=.012)
    shape.bone("saw", "sawarm", elbow)
    with shape.at(elbow):
        shape.plate([(-.18, -.14), (-.20, .14), (.10, .18), (.22, .10), (.20, -.12)], .24, HAZARD, bevel=.04)
        shape.plate([(.10, -.15), (.10, .15), (1.0, .14), (1.12, .07), (1.12, -.07), (1.0, -.14)], .06, BLADE, bevel=.014)
        shape.plate([(.10, -.035), (.10, .035), (.8, .025), (.8, -.025)], .075, STEEL, bevel=.01)
        shape.mark("Projectile", (1.1, 0, 0))
        shape.bone("teeth", "saw", (0, 0, 0))
        for i in range(8):
            x = .20 + i * .11
            for way in (1, -1):
                shape.plate([(x, way * .13), (x + .05 + .05 * way, way * .25), (x + .1, way * .13)], .045, BLADE, bevel=0)


def claw(shape):
    shoulder, elbow = Vector((.14, .46, .98)), Vector((.46, .52, .92))
    shape.bone("clawarm", "body", shoulder)
    shape.loft(shoulder + Vector((0, -.10, 0)), shoulder + Vector((0, .12, 0)), [(0, .14, .14), (1, .12, .12)], IRON, 8)
    shape.loft(shoulder, elbow, [(0, .09, .08), (1, .075, .07)], IRON_LIGHT, bevel=.012)
    shape.loft(elbow + Vector((-.04, 0, 0)), elbow + Vector((.14, 0, 0)), [(0, .09, .09), (1, .11, .11)], IRON, 8)
    for name, way in (("claw", 1), ("claw2", -1)):
        shape.bone(name, "clawarm", elbow + Vector((.10, 0, way * .05)))
        with shape.at(elbow):
            shape.plate([(.10, way * .02), (.14, way * .14), (.32, way * .17), (.50, way * .03), (.34, way * .08), (.20, way * .05)], .11,
                        HAZARD if way > 0 else IRON_LIGHT, bevel=.015)


# ---- clips

def engine(s, power=1.0):
    """Diesel, or something like it."""
    return {"body_shift": (0, 0, .006 * power * wave(s, .1)), "hull_shift": (0, 0, .003 * power * wave(s, .1, .3))}


def spinning(s, speed=1.0):
    return {"teeth_shift": ((s * speed * 2.2) % .11 - .055, 0, 0)}


def rumble(base, length=1.0):
    return Clip(length, lambda s: plus(base, engine(s), {"body": (0, .8 * wave(s, length), 1.2 * wave(s, length, .2)),
                                                         "clawarm": (0, 2 * wave(s, length, .1), 0)}, spinning(s) if base is AIM else {}), loop=True)


def look(length=3.0):
    return Clip(length, layered(READY, engine, keyed({0: {}, .4: {"body": (0, 0, 34)}, 1.1: {"body": (0, 0, 34)}, 1.2: {"body": (0, 4, 34)},
                                                      1.9: {"body": (0, 0, -22)}, 2.5: {"body": (0, 0, -22)}}, loop=length)), loop=True)


def rev(length=2.4):
    """Lifts the saw and lets it howl, for the pleasure of it."""
    up = {"sawarm": (0, -46, 0), "saw": (0, -30, 0), "body": (0, -6, 10)}
    return Clip(length, layered(READY, lambda s: engine(s, 1 + 2 * smooth(.4, .6, s) * (1 - smooth(1.5, 1.7, s))),
                                lambda s: spinning(s, 1.5 if .4 < s < 1.7 else 0) if .4 < s < 1.7 else {},
                                keyed({0: {}, .45: up, 1.6: up, 2.1: {}}, loop=length)), loop=True)


def drive(speed):
    """As long as the belts need for a whole number of cleats."""
    length = PITCH * 1.05 * 5 / speed
    return Clip(round(length, 3), lambda s: plus(READY, rolled(s / length * PITCH * 5, PITCH, HIGH / 2),
                                                 {"hull": (0, 1.3 * wave(s, length), 0), "hull_shift": (0, 0, .012 * wave(s, length / 2)),
                                                  "body": (0, 1.2 * wave(s, length, -.1), 0),
                                                              "body_shift": (0, 0, .006 * wave(s, length / 5)),
                                                              "clawarm": (0, 4 * wave(s, length, -.2), 0),
                                                              "sawarm": (0, 3 * wave(s, length, -.2), 0)}), loop=True, speed=speed)


def cut():
    """Leans in, lets the teeth work, tears free. It never stops in between."""
    back = {"body": (0, -5, -22), "sawarm": (0, -26, -16), "saw": (0, -6, 0), "hull_shift": (-.06, 0, 0)}
    into = {"body": (0, 10, 14), "sawarm": (0, 16, 14), "saw": (0, 2, 0), "hull_shift": (.09, 0, 0), "hull": (0, 3, 0), "clawarm": (0, 16, 0)}

    def grind(s):
        power = smooth(.28, .34, s) * (1 - smooth(.62, .72, s))
        return {"saw": (3 * power * wave(s, .05), 3 * power * wave(s, .07), 0), "body_shift": (.012 * power * wave(s, .05), 0, 0)}
    return Clip(1.0, layered(AIM, keyed({0: back, .2: back, .3: into, .62: plus(into, {"sawarm": (0, 8, 4)}), .78: {}}, loop=1.0), grind, engine,
                             lambda s: spinning(s, 1.6)), loop=True, events=[(.32, "Attack")], skill="workingmachine_attack_saw")


def shred():
    """Claw holds, saw finishes."""
    grab = {"clawarm": (0, 14, -24), "claw": (0, 26, 0), "claw2": (0, -26, 0), "body": (0, 6, -8)}
    tear = {"clawarm": (0, -20, -10), "claw": (0, 30, 0), "claw2": (0, -30, 0), "body": (0, 4, 26), "sawarm": (0, 20, 24), "hull_shift": (.10, 0, 0)}
    return Clip(1.0, layered(AIM, engine, lambda s: spinning(s, 1.8), keyed({0: {}, .25: grab, .4: grab, .5: tear, .75: tear, 1.0: {}})),
                events=[(.5, "Attack")], skill="workingmachine_perfectshredder")


def die():
    """The saw runs on a little longer than the rest."""
    jerk = {"body": (8, -14, -14), "body_shift": (-.04, 0, .05), "sawarm": (0, -30, 0)}
    down = {"body": (-12, 22, 20), "body_shift": (.06, -.04, -.10), "sawarm": (0, -8, 10), "saw": (0, 10, 0), "clawarm": (0, 40, 0),
            "claw": (0, -20, 0), "claw2": (0, 20, 0), "hull": (0, 2, 0)}
    return Clip(1.2, layered(keyed({0: AIM, .1: plus(AIM, jerk), .3: plus(AIM, times(jerk, .6)), .55: down,
                                    .62: plus(down, {"body": (0, -4, 0), "clawarm": (0, -8, 0)}), .72: down, 1.2: down}),
                                    lambda s: spinning(s, max(0, 1 - s))))


def land():
    squat = {"hull_shift": (0, 0, .0), "body_shift": (0, 0, -.09), "body": (0, 5, 0), "sawarm": (0, -4, 0), "clawarm": (0, 14, 0)}
    return Clip(.7, keyed({0: {}, .08: squat, .18: squat, .4: {"body_shift": (0, 0, .02)}, .7: {}}, READY), events=[(.02, "Start"), (.5, "End")])


def leap():
    return Clip(.5, keyed({0: {}, .2: {"body_shift": (0, 0, -.08)}, .26: {"body_shift": (0, 0, -.08)},
                           .36: {"hull": (0, -8, 0), "hull_shift": (0, 0, .10)}, .5: {"hull": (0, -6, 0), "hull_shift": (0, 0, .10)}}, READY),
                           events=[(.26, "Start"), (.48, "End")])
