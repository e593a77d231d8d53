"""Brings every sound to its loudness and writes it."""
import subprocess

import numpy as np
from scipy import signal
from scipy.ndimage import minimum_filter1d, uniform_filter1d

from synth import RATE, band, high, low, samples, steady, stereo

# No sample goes above this; the encoder adds a little of its own.
CEILING = 10 ** (-1.2 / 20)


def weighted(x):
    """How the ear weighs frequencies (ITU-R BS.1770)."""
    shelf = signal.tf2sos([1.5308412300, -2.6509799951, 1.1690790799], [1, -1.6636551132, 0.7125954280])
    cut = signal.tf2sos([1, -2, 1], [1, -1.9891696736, 0.9891990357])
    return signal.sosfilt(cut, signal.sosfilt(shelf, stereo(x), axis=0), axis=0)


def loudness(x, window=0.1):
    """Of the loudest moment, for sounds too short for the usual measure; in LUFS."""
    power = (weighted(x) ** 2).sum(axis=1)
    n = min(samples(window), len(power))
    total = np.concatenate([[0], np.cumsum(power)])
    return -0.691 + 10 * np.log10((total[n:] - total[:-n]).max() / samples(window) + 1e-12)


def programme_loudness(x):
    """Of a whole piece, quiet passages left out; in LUFS."""
    power = (weighted(x) ** 2).sum(axis=1)
    step, n = samples(0.1), samples(0.4)
    total = np.concatenate([[0], np.cumsum(power)])
    blocks = np.array([(total[i + n] - total[i]) / n for i in range(0, len(power) - n, step)])
    level = -0.691 + 10 * np.log10(blocks + 1e-12)
    heard = blocks[level > -70]
    gate = -0.691 + 10 * np.log10(heard.mean()) - 10
    return -0.691 + 10 * np.log10(blocks[level > gate].mean())


def shares(x, edges):
    """How the energy is divided among the bands between those frequencies."""
    power = (np.abs(np.fft.rfft(stereo(x), axis=0)) ** 2).sum(axis=1)
    return np.histogram(np.fft.rfftfreq(len(x), 1 / RATE), edges, weights=power)[0] / power.sum()


def limited(x, ceiling=CEILING, around=0.02):
    """Turns single peaks down instead of cutting them off."""
    peak = np.abs(stereo(x)).max(axis=1)
    need = np.minimum(1, ceiling / np.maximum(peak, 1e-9))
    if need.min() == 1:
        return x
    # The mean of minima over the same width never lies above what a peak in its middle needs.
    width = 2 * samples(around) + 1
    gain = uniform_filter1d(minimum_filter1d(need, width, mode="wrap"), width, mode="wrap")
    return x * (gain[:, None] if x.ndim == 2 else gain)


def bodied(x, loops=False, most=0.5):
    """Small speakers play nothing below 150 Hz. What lies mostly there gets more of its own middle, and the overtones of its depth."""
    def overtones(sound):
        deep = low(sound, 180)
        strength = np.sqrt(uniform_filter1d(deep ** 2, samples(0.03), axis=0).clip(0)) + 1e-6
        return band(np.tanh(4 * deep / strength + 0.8) * strength, 300, 2000)

    def made(change):
        part = steady(x, change) if loops else change(x)
        return part * np.sqrt((x ** 2).sum() / (part ** 2).sum())

    def is_dull(sound):
        return shares(sound, (28, 150, RATE))[0] > most

    if not is_dull(x):
        return x
    body = made(lambda sound: band(sound, 300, 2000)) + 0.45 * made(overtones)
    return next((richer for gain in np.arange(0.05, 2, 0.05) if not is_dull(richer := x + gain * body)), x + 2 * body)


def trimmed(x, floor=10 ** (-60 / 20)):
    """Without the end that nobody hears."""
    heard = np.flatnonzero(np.abs(stereo(x)).max(axis=1) > floor * np.abs(x).max())
    x = x[:heard[-1] + 1].copy()
    end = min(len(x), samples(0.02))
    fade = np.linspace(1, 0, end)
    x[-end:] *= fade[:, None] if x.ndim == 2 else fade
    return x


def turned(loop, around=0.01):
    """Starts a loop at its quietest moment: the encoder is least exact at the ends."""
    power = (stereo(loop) ** 2).sum(axis=1)
    return np.roll(loop, -int(uniform_filter1d(power, samples(around), mode="wrap").argmin()), axis=0)


def centred(x):
    """As strong on the left as on the right: rooms and echoes lean by chance."""
    if x.ndim == 1:
        return x
    power = (x ** 2).mean(axis=0)
    return x * np.sqrt(power.mean() / np.maximum(power, 1e-12))


def mastered(x, target, measure, loops=False):
    x = centred(x - x.mean(axis=0))
    x = steady(x, lambda twice: high(twice, 28)) if loops else trimmed(high(x, 28))
    for _ in range(3):
        x = limited(x * 10 ** ((target - measure(x)) / 20))
    return x


def write(path, x, quality):
    channels = x.shape[1] if x.ndim == 2 else 1
    path.parent.mkdir(parents=True, exist_ok=True)
    subprocess.run(
        ["ffmpeg", "-v", "error", "-y", "-f", "f32le", "-ar", str(RATE), "-ac", str(channels), "-i", "-",
         "-map_metadata", "-1", "-fflags", "+bitexact", "-flags:a", "+bitexact", "-c:a", "libvorbis", "-q:a", str(quality), str(path)],
        input=x.astype("<f4").tobytes(), check=True)
