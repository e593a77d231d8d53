"""Clips: how a pose is described over time.

A moment is a dictionary from channel to three numbers (a shift in world units or a turn in degrees). What a channel
means is up to the body that shows it; a channel that is left out rests at zero.
"""
import math

RATE = 60  # samples a second

_REST = (0.0, 0.0, 0.0)


def event(entry):
    """(seconds, text[, function]) as the clip file wants it; without a function it marks a moment for the rules."""
    return entry[0], entry[2] if len(entry) > 2 else "SetTimingKey", entry[1]


class Clip:
    """One animation. `moment` takes the seconds since its start; `events` are (seconds, text[, function])."""

    def __init__(self, length, moment, loop=False, events=(), speed=None, skill=None):
        self.length, self.moment, self.loop = length, moment, loop
        self.events = [event(e) for e in events]
        self.speed = speed
        self.skill = skill


def sound(seconds, name):
    """An event that plays a sound of the game's table."""
    return seconds, name, "PlaySound"


def shake(seconds, power):
    """An event that shakes the picture: 0 a little, 1, 2 a lot."""
    return seconds, str(power), "ShakeCamera"


def plus(*moments):
    """Moments on top of each other."""
    total = {}
    for moment in moments:
        for channel, value in moment.items():
            total[channel] = tuple(a + b for a, b in zip(total.get(channel, _REST), value))
    return total


def times(moment, share):
    return {channel: tuple(a * share for a in value) for channel, value in moment.items()}


def keyed(keys, base=None, loop=0.0):
    """Moments at given seconds, joined by curves that never overshoot a key: spacing alone makes a move snap or glide.
    With `loop` (the clip's length) the first key follows the last."""
    stamps = [s for s in sorted(keys) if not loop or s < loop]
    channels = {channel for moment in keys.values() for channel in moment}
    curves = {channel: [_Curve(stamps, [keys[s].get(channel, _REST)[axis] for s in stamps], loop) for axis in range(3)]
              for channel in channels}

    def moment(seconds):
        shown = {channel: tuple(curve.at(seconds) for curve in axes) for channel, axes in curves.items()}
        return plus(base, shown) if base else shown

    return moment


def layered(*moments):
    """Several motions at once."""
    return lambda seconds: plus(*(m(seconds) if callable(m) else m for m in moments))


def wave(seconds, period, phase=0.0):
    return math.sin(2 * math.pi * (seconds / period + phase))


def smooth(a, b, x):
    """0 before a, 1 after b, eased between."""
    x = min(1.0, max(0.0, (x - a) / (b - a)))
    return x * x * (3 - 2 * x)


class _Curve:
    """A monotone cubic through its keys."""

    def __init__(self, stamps, values, loop):
        if loop:
            stamps = [stamps[-1] - loop, *stamps, stamps[0] + loop]
            values = [values[-1], *values, values[0]]
        self.stamps, self.values = stamps, values
        steps = [(values[i + 1] - values[i]) / (stamps[i + 1] - stamps[i]) for i in range(len(stamps) - 1)]
        self.slopes = [0.0] * len(stamps)
        for i in range(1, len(stamps) - 1):
            before, after = steps[i - 1], steps[i]
            if before * after > 0:
                a, b = stamps[i] - stamps[i - 1], stamps[i + 1] - stamps[i]
                self.slopes[i] = 3 * (a + b) / ((2 * b + a) / before + (b + 2 * a) / after)
        if loop and len(stamps) > 3:
            self.slopes[0], self.slopes[-1] = self.slopes[-2], self.slopes[1]

    def at(self, seconds):
        stamps, values = self.stamps, self.values
        if seconds <= stamps[0]:
            return values[0]
        if seconds >= stamps[-1]:
            return values[-1]
        i = next(i for i in range(len(stamps) - 1) if seconds <= stamps[i + 1])
        width = stamps[i + 1] - stamps[i]
        t = (seconds - stamps[i]) / width
        return (values[i] * (1 + 2 * t) * (1 - t) ** 2 + self.slopes[i] * width * t * (1 - t) ** 2
                + values[i + 1] * t * t * (3 - 2 * t) + self.slopes[i + 1] * width * t * t * (t - 1))
