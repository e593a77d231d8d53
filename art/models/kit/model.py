"""A finished model: its mesh, its clips and the points that the game asks for."""
import json
import math

from mathutils import Quaternion, Vector

from . import glb
from .motion import RATE
from .pose import Pose

WIDEST_SWING = math.radians(50)


class Still:
    """The body of a thing whose clips turn, shift and size its bones directly. With x of `settle` at 1 it is raised or
    lowered until it touches the ground."""

    def __init__(self, shape):
        self.shape, self.bones = shape, shape.bones

    def pose(self, moment):
        pose = direct(Pose(self.bones), moment, ("settle",))
        settle = moment.get("settle", (0,))[0]
        if settle:
            pose.shift("root", pose.shifts.get("root", Vector()) - Vector((0, 0, self.shape.lowest(pose)[0] * min(1, settle))))
        return pose


def direct(pose, moment, taken=()):
    """Channels named like a bone turn it; with "_shift" they move it, with "_size" they grow it."""
    for channel, value in moment.items():
        if channel in taken:
            continue
        if channel in pose.bones:
            pose.turn(channel, value)
        elif channel.endswith("_shift") and channel[:-6] in pose.bones:
            pose.shift(channel[:-6], value)
        elif channel.endswith("_size") and channel[:-5] in pose.bones:
            pose.size(channel[:-5], tuple(max(.001, 1 + v) for v in value))
        else:
            raise KeyError(f"no bone or channel is called {channel}")
    return pose


class Trail:
    """A loose part (antenna, scarf, ear, tail) that lags behind the bone it hangs on. `wind` is how much a run pulls at
    it, `weight` how much it sinks when its bone no longer stands upright, `flutter` how much it is never quite still."""

    def __init__(self, bone, tip, stiffness=140, damping=9, wind=0.0, weight=0.0, flutter=0.0):
        self.bone, self.tip = bone, Vector(tip)
        self.stiffness, self.damping, self.wind, self.weight, self.flutter = stiffness, damping, wind, weight, flutter


class Model:
    """`turn` and `lean` say how the game's camera likes to see it; see the README."""

    def __init__(self, shape, clips=None, body=None, height=None, radius=.3, trails=(), turn=22, lean=16, flies=False, place=None):
        self.shape = shape.finish()
        self.body = body(shape) if body else Still(shape)
        self.clips = clips or {}
        self.trails = trails
        self.height = height or max(p.z for p in shape.points)
        self.radius, self.turn, self.lean = radius, turn, lean
        self.flies = flies
        self.place = place

    def write(self, folder, name):
        tracks, faults = {}, []
        for clip_name, clip in self.clips.items():
            tracks[clip_name], found = self._record(clip)
            faults += [f"{clip_name} {stamp:.2f} s: {fault} {far * 100:.0f} cm" for fault, (far, stamp) in found.items()]
        size = glb.write(f"{folder}/{name}.glb", self.shape, {n: (self.clips[n].length, t) for n, t in tracks.items()})
        # A map tells of its places where a unit tells of its clips.
        with open(f"{folder}/{name}.json" if self.place else f"{folder}/{name}.clips.json", "w", encoding="utf-8") as file:
            file.write(_json(self.place or self._description()) + "\n")
        return size, faults

    def _record(self, clip):
        """Every bone's turn, shift and size at each sample of a clip, and what looks wrong with it."""
        count = max(1, round(clip.length * RATE))
        stamps = [clip.length * i / count for i in range(count + 1)]
        trails = _Trails(self.trails, self.shape.bones, clip.speed or 0)
        faults = {}

        def note(fault, far, stamp):
            faults[fault] = max(faults.get(fault, (0, 0)), (far, stamp))

        # Loose parts of a loop need some rounds until they swing evenly.
        for _ in range(4 if clip.loop and self.trails else 1):
            track = []
            for number, stamp in enumerate(stamps):
                pose = self.body.pose(clip.moment(stamp))
                trails.follow(pose, clip.length / count, stamp / clip.length)
                for bone, far in pose.misses.items():
                    if far > .03:
                        note(f"{bone} falls short by", far, stamp)
                if number % 4 == 0 and not self.flies:
                    height, bone = self.shape.lowest(pose)
                    if height < -.03:
                        note(f"{bone} sinks in by", -height, stamp)
                track.append({name: (pose.turns.get(name), pose.shifts.get(name), pose.sizes.get(name))
                              for name in self.shape.bones})
        return (stamps, track), faults

    def _description(self):
        top = self.height
        # Muzzles count when they fire: points are told as they are in the aiming pose.
        aiming = self.body.pose(self.clips["idle_attack"].moment(0) if "idle_attack" in self.clips else {})
        anchors = {"HP": {"at": [0, top + .12, 0]}, "Top": {"at": [0, top, 0]}, "Middle": {"at": [0, top * .55, 0]},
                   "Bottom": {"at": [0, 0, 0]}}
        for name, (bone, point) in self.shape.marks.items():
            if name[0].isupper():
                point = aiming.place(bone) @ point
                anchors[name] = {"at": [point.x, point.z, point.y], "bone": bone}
        described = {"height": self.height, "radius": self.radius, "turn": self.turn, "lean": self.lean,
                     "anchors": anchors, "clips": {}}
        for name, clip in self.clips.items():
            entry = {"length": clip.length, "loop": clip.loop,
                     "events": [{"time": t, "function": f, "text": x} for t, f, x in clip.events]}
            if clip.speed:
                entry["speed"] = clip.speed
            if clip.skill:
                entry["skill"] = clip.skill
            described["clips"][name] = entry
        return described


class _Trails:
    """Swings loose parts on springs."""

    def __init__(self, trails, bones, speed):
        self.trails, self.bones, self.speed = trails, bones, speed
        self.state = {}

    def follow(self, pose, seconds, share):
        down = Vector((0, 0, -1))
        for number, trail in enumerate(self.trails):
            bone = self.bones[trail.bone]
            carried = pose.place(trail.bone)
            around = carried.to_quaternion().to_matrix()
            # Whole waves a clip, so that loops stay closed.
            gust = trail.flutter * math.sin(2 * math.pi * (share * (2 if self.speed else 1) - number * .22))
            drag = Vector((-trail.wind * self.speed, .6 * gust, gust)) + (down - around @ down) * trail.weight
            head, rest = carried @ bone.head, carried @ trail.tip
            tip, motion = self.state.get(trail.bone, (rest.copy(), Vector()))
            steps = 4
            for _ in range(steps):
                pull = (rest - tip) * trail.stiffness - motion * trail.damping + drag
                motion = motion + pull * (seconds / steps)
                tip = tip + motion * (seconds / steps)
            swing = (rest - head).rotation_difference(tip - head)
            if swing.angle > WIDEST_SWING:
                swing = Quaternion(swing.axis, WIDEST_SWING)
            tip = head + swing @ (rest - head)
            if head.z > .05:
                tip.z = max(tip.z, .03)
            self.state[trail.bone] = (tip, motion)
            swing = (rest - head).rotation_difference(tip - head).to_matrix()
            pose.turn(trail.bone, pose.turns.get(trail.bone, around.Identity(3)) @ around.inverted() @ swing @ around)


def _json(value, depth=0):
    """JSON with one anchor, clip or event list a line, numbers rounded to a tenth of a millimetre or millisecond."""
    if isinstance(value, float):
        return f"{value:.4f}".rstrip("0").rstrip(".") if not math.isclose(value, 0, abs_tol=5e-5) else "0"
    if isinstance(value, dict) and depth < 2:
        pad = "  " * (depth + 1)
        rows = ",\n".join(f"{pad}{json.dumps(k)}: {_json(v, depth + 1)}" for k, v in value.items())
        return "{\n" + rows + "\n" + "  " * depth + "}"
    if isinstance(value, dict):
        return "{ " + ", ".join(f"{json.dumps(k)}: {_json(v, depth + 1)}" for k, v in value.items()) + " }"
    if isinstance(value, (list, tuple)):
        return "[" + ", ".join(_json(v, depth + 1) for v in value) + "]"
    return json.dumps(value)
