#!/usr/bin/env python3
"""Renders the game's sounds and music into assets. With names, only those."""
import sys
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import battle_sounds
import interface_sounds
import music
from master import bodied, loudness, mastered, programme_loudness, turned, write

ROOT = Path(__file__).resolve().parents[2]
sys.path.insert(0, str(ROOT / "art"))
from wanted import wanted  # noqa: E402

ASSETS = ROOT / "assets"
# How loud a sound is in the game stands in the table Sounds, which can only turn it down. Not so loops: the game fades them, and
# begins them at the square of their volume. So their volume is 1, and each is made as loud as it shall sound.
SOUND_LOUDNESS = -16.0
# Alarms, a battle's end and the blows of bosses: 3 to 6 dB over gunfire, which the table holds at -17.5 and below.
URGENT_LOUDNESS = -13.0
URGENT = {
    "warning", "start_burning_time", "defeat", "victory", "rcr_explosion", "boss_arrives", "die_troop", "stage_won", "revival",
    "pilgrim_slam", "bell_toll", "conductor_charge", "reaper_attack", "reaper_frenzy_hit", "reaper_judgement", "sentrymachine_sniping",
    "warmachine_gunfire", "warmachine_missile", "warmachine_explosion", "workingmachine_maxspeed", "workingmachine_perfectshredder",
}
MUSIC_LOUDNESS = -20.0
SOUNDS = interface_sounds.SOUNDS | battle_sounds.SOUNDS


def make_sound(name):
    make, loops = SOUNDS[name]
    sound = mastered(bodied(make(), loops), loops or (URGENT_LOUDNESS if name in URGENT else SOUND_LOUDNESS), loudness, loops)
    write(ASSETS / "sounds" / f"{name}.ogg", turned(sound) if loops else sound, quality=4)
    return name


def make_music(name):
    write(ASSETS / "music" / f"{name}.ogg", mastered(music.PIECES[name](), MUSIC_LOUDNESS, programme_loudness), quality=4)
    return name


def with_takes(name):
    return [name, *(take for take in SOUNDS if take.startswith(f"{name}."))]


def main(names):
    names = dict.fromkeys(take for name in wanted(names, [*SOUNDS, *music.PIECES]) for take in with_takes(name))
    with ProcessPoolExecutor(4) as pool:
        sounds = pool.map(make_sound, [name for name in names if name in SOUNDS])
        for name in [*sounds, *pool.map(make_music, [name for name in names if name in music.PIECES])]:
            print(name)


if __name__ == "__main__":
    main(sys.argv[1:])
