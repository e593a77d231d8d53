"""What all sounds are made of: oscillators, noise, envelopes, filters, rooms. Mono is (n,), stereo is (n, 2)."""
from functools import partial

import numpy as np
from scipy import signal

RATE = 44100


def samples(seconds):
    return int(round(seconds * RATE))


def times(seconds):
    return np.arange(samples(seconds)) / RATE


# ---------------------------------------------------------------- noise
def dice(seed):
    return np.random.default_rng(seed)


def noise(seconds, seed=1, colour=0.0):
    """White at 0, pink at 1, brown at 2."""
    n = samples(seconds)
    spectrum = np.fft.rfft(dice(seed).standard_normal(n))
    if colour:
        frequency = np.fft.rfftfreq(n, 1 / RATE)
        spectrum /= np.maximum(frequency, 20) ** (colour / 2)
    out = np.fft.irfft(spectrum, n)
    return out / (np.abs(out).max() + 1e-9)


def crackle(seconds, per_second, seed=1, fading=0.0):
    """Single clicks at random moments, as from debris or sparks."""
    random = dice(seed)
    out = np.zeros(samples(seconds))
    for at in random.random(int(seconds * per_second)):
        # Squaring moves them to the front when they fade.
        place = at ** (1 + fading)
        out[int(place * (len(out) - 1))] += random.uniform(-1, 1) * (1 - at * min(1, fading))
    return out


# ---------------------------------------------------------------- pitch and shape
def hertz(note):
    """57 is the A below middle C."""
    return 440.0 * 2 ** ((note - 69) / 12)


def glide(start, end, seconds, speed=4.0):
    """A pitch on its way from start to end, quick at first; with a speed below 0 quick at last."""
    x = np.linspace(0, 1, samples(seconds))
    return start * (end / start) ** (np.expm1(-speed * x) / np.expm1(-speed))


def wave(frequency, seconds=None, shape="sine", phase=0.0):
    if np.isscalar(frequency):
        frequency = np.full(samples(seconds), float(frequency))
    turns = phase + np.cumsum(frequency) / RATE
    if shape == "sine":
        return np.sin(2 * np.pi * turns)
    step = np.maximum(frequency / RATE, 1e-6)
    if shape == "saw":
        return _saw(turns, step)
    if shape == "square":
        return (_saw(turns, step) - _saw(turns + 0.5, step)) * 0.9
    if shape == "triangle":
        return 2 * np.abs(2 * (turns % 1) - 1) - 1
    raise ValueError(shape)


def _saw(turns, step):
    """A saw without the sharp edge that would fold back as a whistle."""
    x = turns % 1
    out = 2 * x - 1
    start, end = x < step, x > 1 - step
    a = x[start] / step[start]
    out[start] -= a + a - a * a - 1
    b = (x[end] - 1) / step[end]
    out[end] -= b * b + b + b + 1
    return out


def fm(frequency, ratio, index, seconds):
    """A bell or a blade, depending on ratio; index may be an envelope."""
    t = times(seconds)
    return np.sin(2 * np.pi * frequency * t + index * np.sin(2 * np.pi * frequency * ratio * t))


def string(note, seconds, bright=0.5, seed=3, damping=0.996):
    """A plucked string."""
    period = RATE / hertz(note)
    delay = int(period - 0.5)
    pluck = signal.lfilter([bright], [1, bright - 1], dice(seed).uniform(-1, 1, delay))
    source = np.zeros(samples(seconds))
    source[:delay] = pluck[:len(source)]
    # One pole of the loop takes the highs away as a real string does; the fraction keeps it in tune.
    fraction = period - 0.5 - delay
    loop = np.zeros(delay + 3)
    loop[0] = 1
    loop[delay:delay + 3] = -damping * np.convolve([0.5, 0.5], [1 - fraction, fraction])
    return signal.lfilter([1], loop, source)


# ---------------------------------------------------------------- envelopes
def decay(seconds, half, attack=0.001):
    """Falls to a half every `half` seconds after a short attack."""
    t = times(seconds)
    return np.minimum(t / attack, 1) * 0.5 ** (np.maximum(t - attack, 0) / half) * fade_end(seconds)


def fade_end(seconds, share=0.12):
    """Ends at nothing, so that no sound clicks when it stops."""
    n = samples(seconds)
    tail = max(2, int(n * share))
    out = np.ones(n)
    out[-tail:] = 0.5 + 0.5 * np.cos(np.linspace(0, np.pi, tail))
    return out


def swell(seconds, peak=0.5, sharp=2.0):
    """Rises to its peak and falls again."""
    x = np.linspace(0, 1, samples(seconds))
    return np.where(x < peak, x / peak, (1 - x) / (1 - peak)) ** sharp


def curve(seconds, *points):
    """Straight lines through (second, value)."""
    at, value = zip(*points)
    return np.interp(times(seconds), at, value)


# ---------------------------------------------------------------- filters
def low(x, frequency, order=2):
    return signal.sosfilt(signal.butter(order, min(frequency, RATE * 0.45), "low", fs=RATE, output="sos"), x, axis=0)


def high(x, frequency, order=2):
    return signal.sosfilt(signal.butter(order, frequency, "high", fs=RATE, output="sos"), x, axis=0)


def band(x, lowest, highest, order=2):
    edges = [lowest, min(highest, RATE * 0.45)]
    return signal.sosfilt(signal.butter(order, edges, "band", fs=RATE, output="sos"), x, axis=0)


def ring(x, frequency, half):
    """Lets a body of metal or glass answer at one pitch."""
    radius = 0.5 ** (1 / (half * RATE))
    angle = 2 * np.pi * frequency / RATE
    return signal.lfilter([1 - radius], [1, -2 * radius * np.cos(angle), radius * radius], x, axis=0)


def sweep_low(x, frequencies, resonance=0.0):
    """A low-pass filter whose edge moves; frequencies as an array of the same length."""
    out = np.zeros_like(x)
    state = np.zeros((2, 2) + x.shape[1:])
    for start in range(0, len(x), 64):
        edge = np.clip(frequencies[min(start, len(frequencies) - 1)], 30, RATE * 0.45)
        w = 2 * np.pi * edge / RATE
        alpha = np.sin(w) / (2 * (0.707 + resonance))
        a0 = 1 + alpha
        b = np.array([(1 - np.cos(w)) / 2, 1 - np.cos(w), (1 - np.cos(w)) / 2]) / a0
        a = np.array([1, -2 * np.cos(w) / a0, (1 - alpha) / a0])
        out[start:start + 64], state[0] = signal.lfilter(b, a, x[start:start + 64], axis=0, zi=state[0])
    return out


def drive(x, amount):
    """Saturation: denser and louder, never sharper than its limit."""
    return np.tanh(x * amount) / np.tanh(amount)


def crush(x, hold):
    """Holds each value for some samples: the sound of broken electronics."""
    return np.repeat(x[::hold], hold)[:len(x)]


# ---------------------------------------------------------------- space
def pan(x, place):
    """-1 left to 1 right, at equal loudness."""
    angle = (place + 1) * np.pi / 4
    return np.stack([x * np.cos(angle), x * np.sin(angle)], axis=1) * 1.2


def stereo(x):
    return x if x.ndim == 2 else np.stack([x, x], axis=1)


def wide(x, milliseconds=9, amount=0.5):
    """Spreads a mono sound with a short delay of opposite sign on each side; its sum stays as it was."""
    delay = int(milliseconds * RATE / 1000)
    late = np.zeros_like(x)
    late[delay:] = x[:-delay]
    late = high(late, 300)
    return np.stack([x + amount * late, x - amount * late], axis=1)


def room(x, seconds=0.4, wet=0.2, dark=4000, seed=7, early=0.012):
    """Adds a room: a few early echoes, then a tail whose highs die first. The result is longer than x."""
    x = stereo(x)
    n = samples(seconds)
    random = dice(seed)
    tail = random.standard_normal((n, 2)) * 0.001 ** (np.arange(n) / n)[:, None]
    tail[:samples(early)] = 0
    tail = 0.6 * low(tail, dark) + 0.4 * low(tail, dark / 4)
    for i in range(6):
        tail[int(random.uniform(0.3, 2.5) * early * RATE), i % 2] += 3.0 * 0.75 ** i
    tail /= np.sqrt((tail ** 2).sum(axis=0)).max()
    answer = signal.fftconvolve(high(x, 120), tail, axes=0)
    out = np.concatenate([x, np.zeros((n - 1, 2))])
    return out + wet * answer


def echo(x, seconds, feedback=0.4, wet=0.3, dark=3000, repeats=5):
    """Echoes that change sides and lose their highs."""
    x = stereo(x)
    step = samples(seconds)
    out = np.concatenate([x, np.zeros((step * repeats, 2))])
    answer = x * wet
    for i in range(1, repeats + 1):
        answer = low(answer[:, ::-1], dark) * (1 if i == 1 else feedback)
        out[step * i:step * i + len(x)] += answer
    return out


# ---------------------------------------------------------------- putting together
def layers(*parts):
    """
    Adds up (signal, gain, second) or (signal, gain); stereo if one of them is. Every part is brought to the same
    peak first, so that the gains alone say which is heard.
    """
    parts = [(part[0] / (np.abs(part[0]).max() + 1e-9), part[1], samples(part[2]) if len(part) > 2 else 0) for part in parts]
    length = max(len(sound) + at for sound, _, at in parts)
    is_stereo = any(sound.ndim == 2 for sound, _, _ in parts)
    out = np.zeros((length, 2) if is_stereo else length)
    for sound, gain, at in parts:
        out[at:at + len(sound)] += gain * (stereo(sound) if is_stereo else sound)
    return out


def looped(x, overlap=0.25):
    """Blends the end into the beginning, so that the sound can go on without a seam."""
    n = samples(overlap)
    x = stereo(x)
    blend = np.sqrt(np.linspace(0, 1, n))[:, None]
    out = x[:-n].copy()
    out[:n] = x[:n] * blend + x[-n:] * blend[::-1]
    return out


def steady(x, change):
    """Filters a loop as if it had always been going round, without the filter's own start."""
    return change(np.concatenate([x, x]))[len(x):]


def wrapped(x, seconds):
    """A rhythm that loops: what rings on past the end goes on at the beginning."""
    n = samples(seconds)
    x = stereo(x)
    out = np.zeros((n, 2))
    for start in range(0, len(x), n):
        piece = x[start:start + n]
        out[:len(piece)] += piece
    return out


def listed_in(sounds):
    """
    A decorator that enters a sound's function there, by its name in Sounds.csv. One that is heard all the time has several
    takes, which the game plays in turn; its function gets their numbers from 0. A loop tells at how many LUFS it sounds.
    """
    def sound(name, loops=None, takes=1):
        def add(make):
            sounds[name] = (make if takes == 1 else partial(make, 0), loops)
            for take in range(1, takes):
                sounds[f"{name}.{take + 1}"] = (partial(make, take), loops)
            return make
        return add
    return sound
