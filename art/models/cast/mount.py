"""Turrets of the mining machine. They turn about their origin, in any direction, so they look the same from all sides."""
from ..kit.model import Model
from ..kit.motion import Clip, times, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, LIME, TORSO
from ..kit.shape import SIDES, Shape


def cradle(paint):
    """A ball joint, side plates and a body."""
    shape = Shape()
    shape.stands = True
    shape.bone("gun", "root", (0, 0, 0))
    shape.ball((0, 0, 0), (.15, .15, .15), DARK)
    shape.plate([(-.26, -.10), (-.30, .06), (-.18, .17), (.12, .15), (.22, .04), (.18, -.11)], .26, ARMOUR, bevel=.035)
    shape.plate([(-.31, -.07), (-.34, .07), (-.22, .15), (-.16, .15), (-.16, -.09)], .29, paint, bevel=.025)
    for side, _ in SIDES:
        shape.loft((0, side * .11, 0), (0, side * .19, 0), [(0, .11, .11), (1, .085, .085)], TORSO, 8)
    shape.plate([(.02, .14), (.03, .175), (.13, .16), (.15, .12)], .14, LIME, bevel=.01)
    return shape


def turret(shape, name, shots, kick, length):
    """The game plays the clips by two names. The best loader nearly halves the shot, but only behind its last mark."""
    def recoil(s):
        power = sum(max(0, min((s - at) / .025, 1 - (s - at - .025) / .15)) for at in shots if at < s < at + .175)
        return times(kick, power)

    shot = Clip(length, recoil, events=[(at, "Attack") for at in shots])
    still = Clip(1.0, lambda s: {"gun": (0, .6 * wave(s, 1), 0)}, loop=True)
    return Model(shape, {"idle": still, "shot": shot, f"mm_turret_{name}_idle": still, f"mm_turret_{name}_shot": shot}, height=.3, radius=.3, lean=9,
                 flies=True)


def tube(shape, start, end, y, z, radius, brake=1.5, paint=GUN):
    shape.loft((start, y, z), (end, y, z), [(0, radius * 1.3, radius * 1.3), (.3, radius * 1.3, radius * 1.3), (.32, radius, radius),
                                            (.84, radius * .95, radius * .95), (.85, radius * brake, radius * brake),
                                            (1, radius * brake * .9, radius * brake * .9)],
               [paint, paint, DARK, DARK, BOOTS], 8)
