"""Walking and running in place, with feet that keep up with the ground."""
import math

from .motion import smooth, wave

# Units stand turned towards the camera but travel along the lane: their feet have to step along it.
LANE = math.radians(22)


def stride(seconds, period, speed, contact=.42, lift=.16, toe=38.0, heel=16.0, lane=LANE, stance=(0, 0), order=None):
    """Channels of the feet. `contact` is the share of a step during which a foot stands; `stance` cancels how far
    ahead the rest pose puts each foot; `order` names the feet and when they step, as shares of the period."""
    moment = {}
    reach = speed * period * contact
    for (name, offset), start in zip((order or {"L": 0.0, "R": .5}).items(), stance):
        phase = (seconds / period + offset) % 1
        if phase < contact:
            t = phase / contact
            way, height = .5 - t, 0.0
            pitch = -heel * (1 - smooth(0, .25, t)) + toe * smooth(.62, 1, t) * .75
        else:
            t = (phase - contact) / (1 - contact)
            way = -.5 + t * t * (3 - 2 * t) + .12 * math.sin(math.pi * t) * t
            height = lift * max(0.0, math.sin(math.pi * min(1, t * 1.08) ** .8))
            pitch = toe * (.75 + .6 * math.sin(math.pi * min(1, t * 1.6))) * (1 - smooth(.35, .8, t)) - heel * smooth(.6, 1, t)
        x = way * reach
        moment["foot_" + name] = (x * math.cos(lane) - start, x * math.sin(lane), height)
        moment["step_" + name] = (0, pitch, 0)
    return moment


def bob(seconds, period, height, low=0.0, phase=.0):
    """The hips' rise and fall, twice a period, lowest when a foot has just landed."""
    return {"hips_shift": (0, 0, -low + height * wave(seconds, period / 2, phase))}
