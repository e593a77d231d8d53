"""Lies on the rover's bonnet and stands up when it is needed: three blades that hold a field."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed, wave
from ..kit.paint import ARMOUR, LIME, SHIELDER, TORSO, lamp
from ..kit.shape import Shape

FIELD = lamp("#8FE4FF", .9)
BLADES = (("L", .52, 24), ("M", 0, 0), ("R", -.52, -24))
FOLDED = {**{"blade" + name: (0, -66, 0) for name, _, _ in BLADES}, **{"field" + name + "_size": (-1, -1, -1) for name, _, _ in BLADES}}


def model():
    shape = Shape()
    shape.plate([(-.06, -.06), (-.05, .05), (.06, .03), (.08, -.06)], 1.20, TORSO, bevel=.015)
    for name, y, turn in BLADES:
        with shape.at((.08, y, .04), (0, 0, turn)):
            shape.bone("blade" + name, "root", (0, 0, 0))
            shape.plate([(-.03, -.02), (-.02, .62), (.05, .70), (.07, .60), (.05, -.02)], .20, ARMOUR, bevel=.02)
            shape.plate([(.03, .10), (.04, .52), (.085, .50), (.08, .12)], .12, SHIELDER, bevel=.012)
            shape.plate([(-.01, .60), (.0, .665), (.075, .66), (.08, .60)], .14, LIME, bevel=.01)
            shape.bone("field" + name, "blade" + name, (.05, 0, .35))
            shape.plate([(-.22, .06), (-.26, .36), (-.18, .64), (-.155, .64), (-.235, .36), (-.195, .06)], .045, FIELD, middle=.06, bevel=.004,
                        across='x')
            shape.plate([(.22, .06), (.26, .36), (.18, .64), (.155, .64), (.235, .36), (.195, .06)], .045, FIELD, middle=.06, bevel=.004, across='x')
    out = {"field" + name + "_size": (.12, .12, .12) for name, _, _ in BLADES}
    clips = {
        "idle": Clip(1.0, lambda s: FOLDED, loop=True),
        "active": Clip(1.2, lambda s: {"field" + name + "_size": (.05 * wave(s, 1.2, i * .3),) * 3 for i, (name, _, _) in enumerate(BLADES)},
                       loop=True),
        "open": Clip(.5, keyed({0: FOLDED, .22: {k: v for k, v in FOLDED.items() if "field" in k}, .34: out, .5: {}})),
        "close": Clip(.4, keyed({0: {}, .12: {k: v for k, v in FOLDED.items() if "field" in k}, .4: FOLDED}))}
    return Model(shape, clips, height=.7, radius=.6, lean=8, flies=True)
