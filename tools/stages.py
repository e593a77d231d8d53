#!/usr/bin/env python3
"""Writes the battles: every region's stages, and the rift's.

    python3 tools/stages.py

A region is a cast and a place in the order of the worlds. Its waves are bought with danger points (KillPoint in
Monsters.csv: a plain drifter costs 10), by the recipes below. Region 1 of world 1 teaches the game and is laid out by
hand. Files: assets/ModeDefense. Why the numbers are so: assets/DataTable/Economy.md.
"""
import csv
import json
import math
import shutil
from pathlib import Path

from curves import REGIONS, metal_of_a_run

ASSETS = Path(__file__).resolve().parent.parent / "assets"
OUT = ASSETS / "ModeDefense"

DRIFTER, GUNNER, BRUTE, SPITTER, STALKER, MAULER = 5001, 5002, 5003, 5004, 5011, 5013
MARTYR, WATCHER, PILGRIM, HIGH_DEAD, REAPER = 5101, 5102, 5201, 5203, 5204
SENTRY, WORKER, WAR_MACHINE, BOMBARD = 5301, 5302, 5303, 5304
CRATE, VOID_STONE, MOD_BOX = 1001, 1003, 1004
MEETINGS = {"quartermaster": 1011, "medic": 1012, "smuggler": 1013}

ENEMIES, NOBODY = 0, -1  # counted from the enemies' own team
UNIT, OBJECT = 0, 1
NORMAL, FIELD, AIR = 0, 1, 2
WAVE, MEET = 0, 1

WAVE_SECONDS, LAST_WAVE_SECONDS = 28, 45  # game time; the slowest speed plays it 1.2 times as fast
POINTS_FIRST_WAVE = 76  # danger that two fresh troops and the rover can take in one wave
GROWTH_PER_STAGE = 1.3  # what the modules chosen meanwhile are worth
HEAT_OF_WAVES = [0.72, 1.0, 1.28]  # a stage begins below the last one's peak: time to breathe and to try the new module
ENEMY_LEVELS_PER_STAGE = 8
KILL_POINTS = 100  # a stage's share of squad modules, see MaxKillPoint

MOST_OF_A_ROLE = {"odd": 6, "shot": 9}  # more martyrs or gunners at once leave no room to move; the pack takes their place

# What each wave is made of, by role. A role's share of the points; a whole number buys that many.
RECIPES = [
    [{"pack": 1.0}, {"pack": 0.75, "shot": 0.25}, {"pack": 0.6, "shot": 0.4}],
    [{"pack": 0.8, "odd": 0.2}, {"pack": 0.55, "shot": 0.45}, {"pack": 0.6, "odd": 0.4}],
    [{"pack": 0.6, "shot": 0.4}, {"odd": 0.6, "pack": 0.4}, {"elite": 1, "pack": 0.5}],
    [{"pack": 0.5, "odd": 0.5}, {"elite": 1, "shot": 0.5}, {"pack": 0.7, "shot": 0.3}],
    [{"odd": 0.5, "shot": 0.5}, {"pack": 0.6, "odd": 0.4}, {"elite": 2, "pack": 0.4}],
    # Few come before the boss, so that its warning is heard; it walks in behind the last pack.
    [{"elite": 1, "pack": 0.5, "shot": 0.3}, {"pack": 0.4}, {"boss": 1, "pack": 0.35}],
]
CALM = (6, 1)  # stage and wave of that pause
HEAT_OF_CALM = 0.55


def cast(pack, shot, odd, elite, boss):
    return {"pack": pack, "shot": shot, "odd": odd, "elite": elite, "boss": boss}


# Regions 2 to 8, then the main region. Region 1 of the first world is written out below. A world's "strength" is what its
# first and its main region ask for, in squads of the first day; it begins a little below the last one's main region.
WORLDS = [
    {"map": "Map_OldRoad", "troops": 2, "strength": (1.0, 2.1), "regions": [
        cast(DRIFTER, GUNNER, MARTYR, STALKER, STALKER),
        cast(DRIFTER, SPITTER, BRUTE, MAULER, MAULER),
        cast(DRIFTER, GUNNER, WATCHER, STALKER, WORKER),
        cast(BRUTE, SPITTER, MARTYR, SENTRY, WORKER),
        cast(DRIFTER, GUNNER, BOMBARD, SENTRY, WORKER),
        cast(BRUTE, GUNNER, MARTYR, MAULER, REAPER),
        cast(DRIFTER, SPITTER, WATCHER, STALKER, REAPER),
        cast(DRIFTER, GUNNER, BRUTE, MAULER, PILGRIM),
    ]},
    {"map": "Map_GreenSink", "troops": 3, "strength": (1.9, 4.1), "regions": [
        cast(DRIFTER, SPITTER, WATCHER, STALKER, REAPER),
        cast(BRUTE, SPITTER, MARTYR, MAULER, REAPER),
        cast(DRIFTER, SPITTER, MARTYR, SENTRY, WORKER),
        cast(DRIFTER, GUNNER, WATCHER, STALKER, HIGH_DEAD),
        cast(BRUTE, GUNNER, BOMBARD, SENTRY, WORKER),
        cast(DRIFTER, SPITTER, MARTYR, MAULER, HIGH_DEAD),
        cast(BRUTE, SPITTER, WATCHER, STALKER, REAPER),
        cast(DRIFTER, GUNNER, BOMBARD, SENTRY, HIGH_DEAD),
        cast(BRUTE, SPITTER, MARTYR, MAULER, WAR_MACHINE),
    ]},
    {"map": "Map_RiftShelf", "troops": 3, "strength": (3.7, 8.4), "regions": [
        cast(DRIFTER, GUNNER, MARTYR, STALKER, HIGH_DEAD),
        cast(BRUTE, SPITTER, WATCHER, SENTRY, REAPER),
        cast(DRIFTER, GUNNER, BOMBARD, SENTRY, WAR_MACHINE),
        cast(DRIFTER, SPITTER, MARTYR, MAULER, PILGRIM),
        cast(BRUTE, GUNNER, WATCHER, STALKER, HIGH_DEAD),
        cast(BRUTE, SPITTER, MARTYR, MAULER, WORKER),
        cast(DRIFTER, GUNNER, BOMBARD, SENTRY, WAR_MACHINE),
        cast(BRUTE, SPITTER, WATCHER, STALKER, REAPER),
        cast(BRUTE, GUNNER, MARTYR, HIGH_DEAD, PILGRIM),
    ]},
]


def read_monsters():
    with open(ASSETS / "DataTable/Monsters.csv", encoding="utf-8") as file:
        _, columns, _, *lines = csv.reader(file)
    return [dict(zip(columns, line)) for line in lines]


DANGER = {int(row["Id"]): int(row["KillPoint"]) for row in read_monsters()}
NAMES = {int(row["Id"]): row["NameKey"] for row in read_monsters()}


def save(folder, name, content):
    """Compact: the game tells the kind of a stage by the text "StageType":0."""
    path = OUT / folder / f"{name}.json"
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(json.dumps(content, separators=(",", ":")) + "\n", encoding="utf-8")


def point(x, z):
    return {"x": x, "y": 0, "z": z}


def entry(actor, count=1, order=0, points=None, spawn=NORMAL, kind=UNIT):
    data = {"Id": actor, "Type": kind, "SpawnType": spawn, "SpawnOrder": order, "Count": count}
    if points:
        data["FieldSpawnPoints"] = points
    return data


def group(entries, seconds=0, team=ENEMIES):
    return {"Team": team, "SpawnTimeSec": seconds, "ActorData": entries}


def enemy_level(strength):
    """
    How far enemies have grown where a squad has to be so many times as strong as on its first day. A level is 1 % of
    their first hit points and 0.6 % of their damage: the rift adds hundreds.
    """
    return round((math.sqrt(0.016**2 + 4 * 0.01 * 0.006 * (strength**2 - 1)) - 0.016) / (2 * 0.01 * 0.006))


def danger_of(entries):
    return sum(DANGER.get(data["Id"], 0) * data["Count"] for data in entries)


def buy(recipe, roles, points):
    """Bosses and elites first, then the rest of the points in the given shares. Nobody stands in two entries."""
    counts = {}
    for role, amount in recipe.items():
        if isinstance(amount, int):
            counts[roles[role]] = counts.get(roles[role], 0) + amount
    left = max(points - sum(DANGER[actor] * count for actor, count in counts.items()), points * 0.35)
    shares = {role: amount for role, amount in recipe.items() if not isinstance(amount, int)}
    spare = 0
    for role, share in shares.items():
        budget = left * share / sum(shares.values())
        count = min(max(1, round(budget / DANGER[roles[role]])), MOST_OF_A_ROLE.get(role, 99))
        counts[roles[role]] = counts.get(roles[role], 0) + count
        spare += budget - count * DANGER[roles[role]]
    more = round(spare / DANGER[roles["pack"]])
    if more > 0:
        counts[roles["pack"]] = counts.get(roles["pack"], 0) + more

    entries = []
    for actor, count in counts.items():
        # Whoever is worth the most comes last, behind the others.
        order = 1 if DANGER[actor] >= 50 else 0
        if actor == BOMBARD:
            # Air: a point for each, spread over the lane; it flies straight on from there.
            lanes = [point(11 + i * 0.8, round(-3 + 6 * (i * 0.38 % 1), 2)) for i in range(count)]
            entries.append(entry(actor, count, order, lanes, AIR))
        else:
            entries.append(entry(actor, count, order))
    return entries


def wave_stage(name, waves, field_units=(), field_objects=(), seconds=WAVE_SECONDS):
    """Returns the weights of the kill points: the field, then each wave."""
    save("Stage", name, {
        "StageType": WAVE, "StageName": name, "ActorType": UNIT, "NextWaveTime": seconds, "LastWaveLimitTime": LAST_WAVE_SECONDS,
        "FieldActorGroupDataList": [group(list(field_units)), group(list(field_objects), team=NOBODY)],
        "WaveActorGroupDataList": [group(entries, seconds * 0.45) for entries in waves],
    })
    return [danger_of(field_units), *[danger_of(entries) for entries in waves]]


def stage_group(name, weights=None, level=0, kind=WAVE, meetings=()):
    data = {"IsOverlap": not meetings, "StageType": kind, "StageTriggerType": 0, "StageDataNameList": name}
    if meetings:
        data["MeetStageDataNameList"] = list(meetings)
    if weights:
        data |= {"KillPoint": KILL_POINTS, "KillPointList": weights, "Level": level,
                 "LevelList": [0] * (len(weights) - 1) + [ENEMY_LEVELS_PER_STAGE]}  # the last wave is already the next stage's
    return data


def meet_stages():
    for name, actor in MEETINGS.items():
        stage = f"meet/{name}"
        save("Stage", stage, {"StageType": MEET, "StageName": stage, "ActorType": OBJECT, "MeetEventActorGroupDataList": [
            group([], team=NOBODY), group([entry(actor, points=[point(1.5, 0.5)], spawn=FIELD, kind=OBJECT)], team=NOBODY)]})


def meeting():
    first, *others = [f"meet/{name}" for name in MEETINGS]
    return stage_group(first, kind=MEET, meetings=others)


MET = set()


def meet(actors, stage):
    """No stage shows two enemies that the player has never seen."""
    new = set(actors) - MET
    assert len(new) <= 1 or not MET, f"{stage} introduces {new} at once"
    if new:
        print(f"{stage}: {', '.join(NAMES[actor] for actor in new)}")
    MET.update(new)


def findings(stage):
    """Something to break or to hold in every other stage."""
    return {
        1: [entry(CRATE, 2, points=[point(2, -2.5), point(4, 2.2)], spawn=FIELD, kind=OBJECT)],
        3: [entry(MOD_BOX, points=[point(3, 1)], spawn=FIELD, kind=OBJECT)],
        4: [entry(VOID_STONE, points=[point(4.5, -1.5)], spawn=FIELD, kind=OBJECT)],
        5: [entry(CRATE, 1, points=[point(1, 2.8)], spawn=FIELD, kind=OBJECT)],
    }.get(stage, [])


def world_file(name, place, level, troops, map_name, groups):
    metal = 0.25 * metal_of_a_run(place) / 28  # a run drops about 28 pieces
    save("World", name, {
        "WorldName": name, "TroopsCount": troops, "MetalMin": max(1, int(metal * 0.7)), "MetalMax": int(metal * 1.3) + 2,
        "DefaultMapName": map_name, "Expeditionlevel": level, "StageGroupDataList": groups,
    })


def first_region():
    """One rifleman and the rover; the shielder lands in stage 2. What happens when is fixed by the tutorials."""
    name = "world1/region1"
    stages = [
        # 1: three crates to break, and the first modules.
        ([[entry(DRIFTER, 3)], [entry(DRIFTER, 4)], [entry(DRIFTER, 5)]], [],
         [entry(CRATE, 3, points=[point(1.5, -1.5), point(3, 1.5), point(4.5, -0.5)], spawn=FIELD, kind=OBJECT)]),
        # 2: a martyr stands before the rifleman when the stage begins.
        ([[entry(DRIFTER, 5)], [entry(DRIFTER, 7)]], [entry(MARTYR, points=[point(3.5, 0)], spawn=FIELD)], []),
        # 3: room to try out the new trooper. The weapons are explained after it.
        ([[entry(DRIFTER, 6)], [entry(DRIFTER, 5), entry(GUNNER, 2)], [entry(DRIFTER, 8)]], [], findings(1)),
        # 4: free choice of where to stand.
        ([[entry(DRIFTER, 7), entry(GUNNER, 2)], [entry(DRIFTER, 6), entry(MARTYR, 2)], [entry(BRUTE, 2), entry(DRIFTER, 6)]], [], findings(3)),
        # 5: the first boss.
        ([[entry(DRIFTER, 9), entry(GUNNER, 2)], [entry(WORKER, order=1), entry(DRIFTER, 8)]], [], findings(4)),
    ]
    groups = []
    for number, (waves, units, objects) in enumerate(stages, 1):
        stage = f"{name}_{number}"
        meet([data["Id"] for entries in [units, *waves] for data in entries], stage)
        groups.append(stage_group(stage, wave_stage(stage, waves, units, objects)))
    world_file(name, 1, 1, 1, WORLDS[0]["map"], groups)


def region(world, number, place, roles):
    is_main = number == REGIONS
    name = f"world{world}/main" if is_main else f"world{world}/region{number}"
    setting = WORLDS[world - 1]
    troops = 3 if is_main else setting["troops"]
    first, last = setting["strength"]
    level = enemy_level(first * (last / first) ** ((number - 1) / (REGIONS - 1)))
    points = POINTS_FIRST_WAVE * (1 if troops == 2 else 1.4)

    groups = []
    for number_of_stage, recipes in enumerate(RECIPES, 1):
        stage = f"{name}_{number_of_stage}"
        waves = [buy(recipe, roles, points * (HEAT_OF_CALM if (number_of_stage, i) == CALM else HEAT_OF_WAVES[i]))
                 for i, recipe in enumerate(recipes)]
        meet([data["Id"] for entries in waves for data in entries], stage)
        weights = wave_stage(stage, waves, field_objects=findings(number_of_stage))
        groups.append(stage_group(stage, weights, level + (number_of_stage - 1) * ENEMY_LEVELS_PER_STAGE))
        if number_of_stage == 3:
            groups.append(meeting())
        points *= GROWTH_PER_STAGE
    world_file(name, place, number, troops, setting["map"], groups)


def rift():
    """Endless: stage n plays n + 2 waves of a file drawn from these, at rising levels."""
    groups = []
    casts = {
        "swarm": cast(DRIFTER, GUNNER, MARTYR, STALKER, REAPER),
        "bulwark": cast(BRUTE, SPITTER, WATCHER, MAULER, HIGH_DEAD),
        "foundry": cast(DRIFTER, GUNNER, BRUTE, SENTRY, WORKER),
        "vigil": cast(BRUTE, SPITTER, MARTYR, STALKER, PILGRIM),
    }
    # A first stage ends with an elite; those who hold out meet the boss in stages 3 and 6.
    recipes = [recipe for stage in RECIPES for recipe in stage]
    elite, boss = RECIPES[2][2], RECIPES[5][2]
    recipes[2], recipes[4], recipes[7] = elite, boss, boss
    for name, roles in casts.items():
        stage = f"rift1/{name}"
        waves = [buy(recipes[i % len(recipes)], roles, 150 + 25 * i) for i in range(18)]
        weights = wave_stage(stage, waves, seconds=24)
        groups.append(stage_group(stage, weights, level=300) | {"VoidfactorCount": 2})
    save("RiftInfiltration", "rift1", {"riftInfiltrationName": "rift1", "DefaultMapName": "Map_RiftPost", "StageGroupDataList": groups})


def main():
    shutil.rmtree(OUT, ignore_errors=True)
    meet_stages()
    first_region()
    place = 1
    for world, setting in enumerate(WORLDS, 1):
        first = REGIONS + 1 - len(setting["regions"])
        for number, roles in enumerate(setting["regions"], first):
            place = (world - 1) * REGIONS + number
            region(world, number, place, roles)
    rift()


if __name__ == "__main__":
    main()
