#!/usr/bin/env python3
"""Renders the game's sounds and music into assets. With names, only those."""
import sys
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import battle_sounds
import interface_sounds
import music
from master import loudness, mastered, programme_loudness, turned, write

ASSETS = Path(__file__).resolve().parents[2] / "assets"
# One loudness for all: how loud a sound is in the game stands in the table Sounds.
SOUND_LOUDNESS = -16.0
MUSIC_LOUDNESS = -20.0
SOUNDS = interface_sounds.SOUNDS | battle_sounds.SOUNDS


def make_sound(name):
    make, loops = SOUNDS[name]
    sound = mastered(make(), SOUND_LOUDNESS, loudness, loops)
    write(ASSETS / "sounds" / f"{name}.ogg", turned(sound) if loops else sound, quality=4)
    return name


def make_music(name):
    write(ASSETS / "music" / f"{name}.ogg", mastered(music.PIECES[name](), MUSIC_LOUDNESS, programme_loudness, loops=True), quality=4)
    return name


def main(wanted):
    sounds = [name for name in SOUNDS if not wanted or name in wanted]
    pieces = [name for name in music.PIECES if not wanted or name in wanted]
    with ProcessPoolExecutor(4) as pool:
        for name in [*pool.map(make_sound, sounds), *pool.map(make_music, pieces)]:
            print(name)


if __name__ == "__main__":
    main(sys.argv[1:])
