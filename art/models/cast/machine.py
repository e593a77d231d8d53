"""What machines that never got the order to stop are made of."""
import math

from mathutils import Vector

from ..kit.motion import Clip, keyed, plus, times, wave
from ..kit.paint import DEEP, HAZARD, IRON, IRON_LIGHT, RED, RUST
from ..kit.shape import SIDES


def eye(shape, at, radius=.07, way=(1, 0, 0)):
    """A round lamp in a socket: where it looks."""
    at, way = Vector(at), Vector(way).normalized()
    shape.loft(at - way * .03, at + way * .03, [(0, radius * 1.45, radius * 1.45), (.7, radius * 1.4, radius * 1.4),
                                                (1, radius * 1.15, radius * 1.15)], IRON, 8)
    shape.loft(at + way * .02, at + way * .055, [(0, radius, radius), (1, radius * .7, radius * .7)], RED, 8)


def stripes(shape, start, end, width, thick, count=4):
    """Hazard paint, as far as it is still there."""
    start, end = Vector(start), Vector(end)
    for i in range(count):
        a, b = (start.lerp(end, (i + k) / count) for k in (.1, .55))
        shape.loft(a, b, [(0, thick, width), (1, thick, width)], HAZARD, 4)


def barrel(shape, start, end, radius, brake=True, paint=IRON):
    rings = [(0, radius * 1.25, radius * 1.25), (.28, radius * 1.25, radius * 1.25), (.3, radius, radius), (.84, radius * .94, radius * .94)]
    rings += [(.85, radius * 1.6, radius * 1.6), (1, radius * 1.45, radius * 1.45)] if brake else [(1, radius * .9, radius * .9)]
    shape.loft(start, end, rings, [IRON_LIGHT, IRON_LIGHT, paint, IRON_LIGHT], 8)


def spider_leg(shape, foot, hip, knee, ankle, toe, parent="hips", weight=1.0, paint=RUST):
    """Up, over and down to a point."""
    hip, knee, ankle, toe = map(Vector, (hip, knee, ankle, toe))
    w = weight
    shape.bone("up" + foot, parent, hip)
    shape.loft(hip, knee, [(0, .06 * w, .055 * w), (.5, .075 * w, .06 * w), (1, .05 * w, .05 * w)], IRON_LIGHT, bevel=.008)
    shape.loft(knee + Vector((0, -.06 * w, 0)), knee + Vector((0, .06 * w, 0)),
               [(0, .05 * w, .05 * w), (.5, .065 * w, .065 * w), (1, .05 * w, .05 * w)], IRON, 8)
    shape.bone("low" + foot, "up" + foot, knee)
    shape.loft(knee, ankle, [(0, .055 * w, .05 * w), (.22, .095 * w, .075 * w), (.6, .07 * w, .058 * w), (1, .032 * w, .03 * w)], paint, bevel=.01)
    shape.bone("paw" + foot, "low" + foot, ankle)
    shape.loft(ankle + (knee - ankle).normalized() * .02, toe, [(0, .034 * w, .032 * w), (.4, .045 * w, .04 * w), (1, .012, .012)], IRON, 5)
    shape.mark("sole" + foot, toe)


def track(shape, side, name, length, height, width, y, parent="root"):
    """A belt whose cleats wander one step and begin again; the fenders hide where."""
    half, r = length / 2, height / 2
    shape.on(parent)
    shape.plate([(-half, r * .6), (-half + r * .7, height * .98), (half - r * .7, height * .98), (half, r * .6), (half - r * .5, .02),
                 (-half + r * .5, .02)], width, IRON, middle=y, bevel=.035)
    shape.plate([(-half + r * .75, r * .75), (-half + r, height * .80), (half - r, height * .80), (half - r * .75, r * .75),
                 (half - r * .95, r * .42), (-half + r * .95, r * .42)], width * 1.04, DEEP, middle=y, bevel=.02)
    pitch = length / 9
    for belt, z in (("top", height + .0), ("low", .0)):
        bone = f"{belt}{name}"
        shape.bone(bone, parent, (0, y, z))
        for i in range(-3, 4):
            x = i * pitch
            shape.plate([(x - pitch * .28, z - .012), (x - pitch * .2, z + .03 * (1 if belt == "top" else .4)),
                         (x + pitch * .2, z + .03 * (1 if belt == "top" else .4)), (x + pitch * .28, z - .012)], width * 1.06, IRON_LIGHT, middle=y,
                         bevel=.008)
    for k, x in enumerate((-half + r * 1.1, 0, half - r * 1.1)):
        shape.bone(f"wheel{k}{name}", parent, (x, y, r * .95))
        out = y + side * width / 2
        shape.loft((x, out - side * .02, r * .95), (x, out + side * .045, r * .95), [(0, r * .58, r * .58), (1, r * .44, r * .44)], IRON_LIGHT, 6)
    return pitch


def rolled(far, pitch, radius):
    """The belts after so many units of ground; `far` wraps at every cleat."""
    step = (far % pitch)
    moment = {}
    for _, name in SIDES:
        moment["top" + name + "_shift"] = (step, 0, 0)
        moment["low" + name + "_shift"] = (-step, 0, 0)
        for k in range(3):
            moment[f"wheel{k}{name}"] = (0, math.degrees(far / radius) % 60, 0)
    return moment


def jolt(aim, bone="hips", power=1.0):
    return Clip(.24, keyed({0: {}, .05: times({bone: (2, -5, -4), bone + "_shift": (-.04, 0, -.01)}, power), .24: {}}, aim))


def short_circuit(aim, bone="hips", length=1.0):
    """Stunned machines twitch."""
    def moment(s):
        jerk = 1 if (s * 7) % 1 < .35 else 0
        return plus(aim, {bone: (3 * wave(s, length) + 3 * jerk * wave(s, .09), 5, 4 * wave(s, length, .25)), bone + "_shift": (0, 0, -.03)})
    return Clip(length, moment, loop=True)
