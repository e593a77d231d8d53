#!/usr/bin/env python3
"""Writes the battles: every region's stages, and the rift's.

    python3 tools/stages.py

A region is a cast and a plot: who comes, and by which recipe in each stage. Its waves are bought with danger points
(KillPoint in Monsters.csv: a plain drifter costs 10). Region 1 of world 1 teaches the game and is laid out by hand.
Files: assets/ModeDefense. Why the numbers are so: assets/DataTable/Economy.md.
"""
import csv
import json
import random
import shutil
from dataclasses import dataclass, field
from pathlib import Path

from balance import read_due
from curves import REGIONS, metal_of_a_run

ASSETS = Path(__file__).resolve().parent.parent / "assets"
OUT = ASSETS / "ModeDefense"

DRIFTER, GUNNER, BRUTE, SPITTER, STALKER, MAULER = 5001, 5002, 5003, 5004, 5011, 5013
MARTYR, WATCHER, PILGRIM, RISEN, HIGH_DEAD, REAPER = 5101, 5102, 5201, 5202, 5203, 5204
SENTRY, WORKER, WAR_MACHINE, BOMBARD = 5301, 5302, 5303, 5304
CRATE, VOID_STONE, MOD_BOX = 1001, 1003, 1004
MEETINGS = {"quartermaster": 1011, "medic": 1012, "smuggler": 1013}

ENEMIES, NOBODY = 0, -1  # counted from the enemies' own team
UNIT, OBJECT = 0, 1
NORMAL, FIELD, AIR = 0, 1, 2
WAVE, MEET = 0, 1
FIRST_VISIT = 1  # the trigger of a stage that is played until its region has been won

WAVE_SECONDS, LAST_WAVE_SECONDS = 28, 45  # game time; the slowest speed plays it 1.2 times as fast
POINTS_FIRST_WAVE = 68  # danger that two fresh troops and the rover can take in one wave
GROWTH_PER_STAGE = 1.2  # what the modules chosen meanwhile are worth
HP_GROWTH_PER_STAGE = 1.04
KILL_POINTS = 100  # a stage's share of squad modules, see MaxKillPoint

MOST_OF_A_ROLE = {"odd": 6, "shot": 7, "air": 7}  # more martyrs or gunners at once leave no room to move; the pack takes their place

# The map of each region, as its name suggests; the last is the world's stronghold.
GROUNDS = {world: [f"Map_{name}" for name in names.split()] for world, names in {
    1: "OldRoad DryPumps OldRoad OldRoad Quarry DryPumps OldRoad Quarry Tollhouse",
    2: "FilterBeds GreenSink FilterBeds Dock Dock GreenSink GreenSink FilterBeds GreatWeir",
    3: "RiftShelf RiftShelf RiftShelf AshKiln RiftShelf AshKiln AshKiln RiftShelf RiftMouth",
}.items()}


@dataclass
class Wave:
    heat: float  # its share of the stage's points
    mix: dict  # by role: a share of the points, or with a whole number that many
    arrives: float = 12  # seconds from its first to its last
    lasts: float = 0  # seconds until the next, where the stage's own don't do
    behind: float = 0  # further heat, of the pack, that comes from the rover's side
    levels: int = 0


@dataclass
class Recipe:
    """A stage. Each begins below the last one's peak: time to breathe and to try the new module."""
    waves: list
    camp: dict = field(default_factory=dict)  # who stands on the field when the squad arrives, mixed like a wave
    camp_heat: float = 0.6


RECIPES = {
    "march": Recipe([Wave(0.72, {"pack": 1.0}), Wave(1.0, {"pack": 0.75, "shot": 0.25}), Wave(1.28, {"pack": 0.6, "shot": 0.4})]),
    # Small packs at a run, the next before the last is down: no rest to reload in.
    "rush": Recipe([
        Wave(0.45, {"pack": 1.0}, 2, 11), Wave(0.5, {"pack": 1.0}, 2, 11), Wave(0.55, {"pack": 0.6, "odd": 0.4}, 2, 11),
        Wave(0.65, {"pack": 1.0}, 2, 12), Wave(0.8, {"pack": 0.6, "odd": 0.4}, 2)]),
    # Two long streams: it pays to hit many at once.
    "horde": Recipe([Wave(1.3, {"pack": 1.0}, 22, 36), Wave(1.6, {"pack": 0.85, "odd": 0.15}, 24)]),
    # They are there first, and shoot: the squad must go to them before relief comes.
    "siege": Recipe([Wave(0.5, {"pack": 1.0}, 14), Wave(0.9, {"pack": 0.5, "shot": 0.5}), Wave(1.0, {"elite": 1, "pack": 1.0})],
                    camp={"shot": 0.7, "pack": 0.3}),
    # Some come from behind, for the rover: somebody must be kept back.
    "ambush": Recipe([
        Wave(0.7, {"pack": 0.7, "shot": 0.3}), Wave(0.7, {"pack": 1.0}, 8, behind=0.2), Wave(0.9, {"pack": 0.6, "shot": 0.4}, behind=0.3)]),
    # Shooters in a line behind a wall.
    "volley": Recipe([
        Wave(0.6, {"shot": 0.6, "pack": 0.4}, 5), Wave(0.8, {"wall": 0.5, "shot": 0.5}, 5), Wave(1.0, {"wall": 0.4, "shot": 0.6}, 5)]),
    # Martyrs one by one, then in the shelter of a crowd: the ground fills with puddles.
    "sappers": Recipe([
        Wave(0.6, {"odd": 0.6, "pack": 0.4}, 14, 22), Wave(1.0, {"pack": 0.6, "odd": 0.4}), Wave(1.2, {"odd": 0.5, "shot": 0.5})]),
    # Over blades and blasts, and past the front.
    "raid": Recipe([
        Wave(0.55, {"air": 1.0}, 8, 18), Wave(0.85, {"pack": 1.0}, 8, 16), Wave(0.7, {"air": 1.0}, 4, 20),
        Wave(0.9, {"air": 0.5, "pack": 0.5}, 8)]),
    # Few and strong: it pays to hit one hard, and to step aside.
    "champions": Recipe([
        Wave(0.6, {"elite": 1, "pack": 1.0}, 4, 26), Wave(0.75, {"elite": 1, "shot": 1.0}, 4, levels=5),
        Wave(1.1, {"elite": 2, "wall": 1.0}, 6, levels=8)]),
    # The last stages. Few come before a boss, so that its warning is heard.
    "escort": Recipe([Wave(0.72, {"elite": 1, "pack": 0.5, "shot": 0.3}), Wave(0.55, {"pack": 1.0}), Wave(1.28, {"boss": 1, "pack": 1.0})]),
    # He comes alone, and his people only if he isn't down in time.
    "duel": Recipe([Wave(0.5, {"pack": 1.0}, 8), Wave(0, {"boss": 1}, 1, 22), Wave(0.8, {"pack": 0.6, "shot": 0.4}, 16)]),
    "twins": Recipe([Wave(0.5, {"pack": 1.0}, 8), Wave(0, {"second": 1}, 1, 30), Wave(0.9, {"boss": 1, "pack": 1.0}, 6)]),
    "throne": Recipe([Wave(0.5, {"pack": 1.0}, 14), Wave(0.5, {"odd": 0.4, "pack": 0.6}), Wave(1.28, {"boss": 1, "pack": 1.0})],
                     camp={"elite": 1, "shot": 1.0}, camp_heat=0.45),
}

# Who is new shows what he does, with nothing else to look at.
LESSON = Recipe([Wave(0.3, {"new": 1.0}, 6, 20), Wave(0.5, {"new": 0.6, "pack": 0.4}, 8)])
LESSON_KILL_POINTS = 40

RIFT_RECIPES = [
    {"pack": 1.0}, {"pack": 0.75, "shot": 0.25}, {"pack": 0.6, "shot": 0.4},
    {"pack": 0.8, "odd": 0.2}, {"pack": 0.55, "shot": 0.45}, {"pack": 0.6, "odd": 0.4},
    {"pack": 0.6, "shot": 0.4}, {"odd": 0.6, "pack": 0.4}, {"elite": 1, "pack": 0.5},
    {"pack": 0.5, "odd": 0.5}, {"elite": 1, "shot": 0.5}, {"pack": 0.7, "shot": 0.3},
    {"odd": 0.5, "shot": 0.5}, {"pack": 0.6, "odd": 0.4}, {"elite": 2, "pack": 0.4},
    {"elite": 1, "pack": 0.5, "shot": 0.3}, {"pack": 0.4}, {"boss": 1, "pack": 0.35},
]


def cast(pack, shot, odd, elite, boss, **others):
    return {"pack": pack, "shot": shot, "odd": odd, "elite": elite, "boss": boss, "wall": BRUTE} | others


# Regions 2 to 8, then the stronghold, each with its plot. Region 1 of the first world is written out below. The first
# world has the drifters, the second adds what grows in the sink, the third the machines of war. A stronghold's boss is
# met nowhere before it.
WORLDS = [
    {"troops": 2, "regions": [
        (cast(DRIFTER, GUNNER, MARTYR, BRUTE, HIGH_DEAD), "march sappers rush meet volley horde duel"),
        (cast(DRIFTER, GUNNER, BRUTE, STALKER, WORKER, new=STALKER), "march lesson siege meet horde champions volley escort"),
        (cast(DRIFTER, GUNNER, MARTYR, STALKER, HIGH_DEAD), "rush march ambush sappers meet siege duel"),
        (cast(BRUTE, GUNNER, MARTYR, MAULER, WORKER, new=MAULER), "sappers lesson horde champions meet siege sappers duel"),
        (cast(DRIFTER, GUNNER, MARTYR, STALKER, HIGH_DEAD), "volley siege meet rush volley siege duel"),
        (cast(DRIFTER, GUNNER, BRUTE, MAULER, WORKER, second=MAULER), "horde ambush march meet rush champions twins"),
        (cast(DRIFTER, GUNNER, MARTYR, MAULER, WORKER, second=HIGH_DEAD), "rush sappers horde meet ambush champions twins"),
        (cast(DRIFTER, GUNNER, MARTYR, MAULER, REAPER), "siege rush volley meet champions ambush throne"),
    ]},
    {"troops": 3, "regions": [
        (cast(DRIFTER, SPITTER, MARTYR, STALKER, WORKER, new=SPITTER), "horde lesson march volley meet rush siege escort"),
        (cast(DRIFTER, SPITTER, WATCHER, MAULER, HIGH_DEAD, air=WATCHER, new=WATCHER), "march lesson raid meet champions raid horde duel"),
        (cast(BRUTE, SPITTER, MARTYR, MAULER, RISEN), "siege sappers volley champions meet siege duel"),
        (cast(DRIFTER, SPITTER, WATCHER, STALKER, REAPER, air=WATCHER), "ambush rush raid meet ambush champions escort"),
        (cast(BRUTE, GUNNER, WATCHER, MAULER, WORKER, air=WATCHER, second=HIGH_DEAD), "raid volley meet horde siege raid twins"),
        (cast(DRIFTER, SPITTER, MARTYR, STALKER, RISEN), "sappers horde rush meet sappers volley escort"),
        (cast(DRIFTER, WATCHER, MARTYR, MAULER, HIGH_DEAD, second=HIGH_DEAD), "march champions ambush meet horde march twins"),
        (cast(BRUTE, SPITTER, WATCHER, STALKER, REAPER, air=WATCHER), "rush siege raid volley meet rush duel"),
        (cast(DRIFTER, SPITTER, MARTYR, MAULER, PILGRIM, air=WATCHER), "horde raid sappers meet siege champions throne"),
    ]},
    {"troops": 3, "regions": [
        (cast(DRIFTER, GUNNER, MARTYR, SENTRY, WORKER, new=SENTRY), "march lesson rush siege meet sappers champions duel"),
        (cast(DRIFTER, GUNNER, MARTYR, MAULER, REAPER, air=BOMBARD, new=BOMBARD), "rush lesson raid meet ambush champions raid duel"),
        (cast(BRUTE, GUNNER, WATCHER, SENTRY, HIGH_DEAD, air=WATCHER, second=WORKER), "volley siege raid meet champions siege twins"),
        (cast(DRIFTER, SPITTER, MARTYR, HIGH_DEAD, PILGRIM), "horde march sappers meet rush horde escort"),
        (cast(DRIFTER, WATCHER, MARTYR, MAULER, HIGH_DEAD, air=BOMBARD), "raid ambush sappers raid meet champions duel"),
        (cast(BRUTE, GUNNER, MARTYR, MAULER, WORKER, second=WORKER, air=BOMBARD), "sappers champions meet raid sappers rush twins"),
        (cast(DRIFTER, SPITTER, BOMBARD, MAULER, PILGRIM), "ambush volley siege meet rush champions duel"),
        (cast(DRIFTER, GUNNER, WATCHER, STALKER, REAPER, air=BOMBARD, second=HIGH_DEAD), "siege raid rush meet champions horde twins"),
        (cast(BRUTE, GUNNER, BOMBARD, SENTRY, WAR_MACHINE, air=BOMBARD), "volley raid champions meet ambush siege throne"),
    ]},
]


def read_table(name):
    with open(ASSETS / f"DataTable/{name}.csv", encoding="utf-8") as file:
        _, columns, _, *lines = csv.reader(file)
    return [dict(zip(columns, line)) for line in lines]


DANGER = {int(row["Id"]): int(row["KillPoint"]) for row in read_table("Monsters")}
NAMES = {int(row["Id"]): row["NameKey"] for row in read_table("Monsters")}
ENEMY_LEVELS = {row["Region"]: int(row["Enemies"]) for row in read_due()}
LEAST_VOID_FACTORS = {row["Id"]: int(row["VoidFactorCount"].split("|")[0]) for row in read_table("DefenseWorldsReward")}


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


def next_level(level):
    """Of the enemies, a stage later. A level is 1 % of their first hit points."""
    return round((100 + level) * HP_GROWTH_PER_STAGE) - 100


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


def wave_stage(name, waves, field_units=(), field_objects=(), seconds=WAVE_SECONDS, timings=None):
    """Returns the weights of the kill points: the field, then each wave."""
    groups = [group(entries, seconds * 0.45) | timing for entries, timing in zip(waves, timings or [{}] * len(waves))]
    save("Stage", name, {
        "StageType": WAVE, "StageName": name, "ActorType": UNIT, "NextWaveTime": seconds, "LastWaveLimitTime": LAST_WAVE_SECONDS,
        "FieldActorGroupDataList": [group(list(field_units)), group(list(field_objects), team=NOBODY)],
        "WaveActorGroupDataList": groups,
    })
    return [danger_of(field_units), *[danger_of(entries) for entries in waves]]


def stage_group(name, weights=None, level=0, kind=WAVE, meetings=()):
    data = {"IsOverlap": not meetings, "StageType": kind, "StageTriggerType": 0, "StageDataNameList": name}
    if meetings:
        data["MeetStageDataNameList"] = list(meetings)
    if weights:
        data |= {"KillPoint": KILL_POINTS, "KillPointList": weights, "Level": level,
                 "LevelList": [0] * (len(weights) - 1) + [next_level(level) - level]}  # the last wave is already the next stage's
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


def first_findings(stage):
    """Something to break or to hold in the first region."""
    return {
        1: [entry(CRATE, 2, points=[point(2, -2.5), point(4, 2.2)], spawn=FIELD, kind=OBJECT)],
        3: [entry(MOD_BOX, points=[point(3, 1)], spawn=FIELD, kind=OBJECT)],
        4: [entry(VOID_STONE, points=[point(4.5, -1.5)], spawn=FIELD, kind=OBJECT)],
    }[stage]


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
        # 1: the first crate is in range of where the rifleman is sent first, the second of where he is sent next.
        ([[entry(DRIFTER, 3)], [entry(DRIFTER, 4)], [entry(DRIFTER, 7)]], [],
         [entry(CRATE, 3, points=[point(2.6, -2.2), point(5.8, 1.6), point(7.8, -3)], spawn=FIELD, kind=OBJECT)]),
        # 2: a martyr stands before the rifleman when the stage begins.
        ([[entry(DRIFTER, 14)], [entry(DRIFTER, 7)]], [entry(MARTYR, points=[point(1.4, 1.3)], spawn=FIELD)], []),
        # 3: room to try out the new trooper. The weapons are explained after it.
        ([[entry(DRIFTER, 6)], [entry(DRIFTER, 5), entry(GUNNER, 2)], [entry(DRIFTER, 8)]], [], first_findings(1)),
        # 4: free choice of where to stand.
        ([[entry(DRIFTER, 7), entry(GUNNER, 2)], [entry(DRIFTER, 6), entry(MARTYR, 2)], [entry(BRUTE, 2), entry(DRIFTER, 6)]], [], first_findings(3)),
        # 5: the first boss.
        ([[entry(DRIFTER, 9), entry(GUNNER, 2)], [entry(WORKER, order=1), entry(DRIFTER, 8)]], [], first_findings(4)),
    ]
    groups = []
    for number, (waves, units, objects) in enumerate(stages, 1):
        stage = f"{name}_{number}"
        meet([data["Id"] for entries in [units, *waves] for data in entries], stage)
        groups.append(stage_group(stage, wave_stage(stage, waves, units, objects)))
    groups[0]["KillPoint"] = 115  # the second module brings the first skill, and somebody must be left to try it on
    world_file(name, 1, 1, 1, GROUNDS[1][0], groups)


def free_places(dice, columns):
    """Of a grid over the lane, in any order, and not in rank and file."""
    places = [point(round(x + dice.uniform(-0.3, 0.3), 2), round(z + dice.uniform(-0.2, 0.2), 2))
              for x in columns for z in (-2.8, -1.4, 0, 1.4, 2.8)]
    dice.shuffle(places)
    return places


def placed(entries, places, kind=UNIT):
    return [entry(data["Id"], data["Count"], points=[places.pop() for _ in range(data["Count"])], spawn=FIELD, kind=kind)
            for data in entries]


def plan_findings(dice, stages):
    """Something to break or to hold, in four of a region's stages; nothing in the last."""
    things = [[entry(CRATE, 2)], [entry(CRATE)], [entry(MOD_BOX)], [entry(VOID_STONE)]] + [[]] * (stages - 5)
    dice.shuffle(things)
    return [placed(entries, free_places(dice, (0.5, 2)), OBJECT) for entries in things] + [[]]


def cook(stage, recipe, roles, points, level, dice, objects=()):
    """Writes a stage, and returns its line of the world's file."""
    camp = placed(buy(recipe.camp, roles, points * recipe.camp_heat), free_places(dice, (3.8, 5, 6.2, 7.4))) if recipe.camp else []
    waves = [buy(wave.mix, roles, points * wave.heat) for wave in recipe.waves]
    for wave, entries in zip(recipe.waves, waves):
        if wave.behind:
            entries += placed(buy({"pack": 1.0}, roles, points * wave.behind), free_places(dice, (-13, -14.2, -15.4)))
        if "wall" in wave.mix:
            for data in entries:
                data["SpawnOrder"] = 0 if data["Id"] == roles["wall"] else 1
    meet([data["Id"] for entries in [camp, *waves] for data in entries], stage)

    timings = [{"SpawnTimeSec": wave.arrives} | ({"WaveTimeSec": wave.lasts} if wave.lasts else {}) for wave in recipe.waves]
    line = stage_group(stage, wave_stage(stage, waves, camp, objects, timings=timings), level)
    line["LevelList"] = [base + more for base, more in zip(line["LevelList"], [0, *[wave.levels for wave in recipe.waves]])]
    return line


PLOTS = set()


def region(world, number, place, roles, plot):
    assert plot not in PLOTS, f"two regions play '{plot}'"
    PLOTS.add(plot)
    is_main = number == REGIONS
    name = f"world{world}/main" if is_main else f"world{world}/region{number}"
    setting = WORLDS[world - 1]
    troops = 3 if is_main else setting["troops"]
    level = ENEMY_LEVELS[name]
    points = POINTS_FIRST_WAVE * (1 if troops == 2 else 1.6) * (1 + min(level, 0) / 100)
    level = max(level, 0)
    dice = random.Random(name)
    findings = plan_findings(dice, sum(step in RECIPES for step in plot.split()))

    groups, fights = [], []
    for step in plot.split():
        if step == "meet":
            groups.append(meeting())
        elif step == "lesson":
            lesson = cook(f"{name}_lesson", LESSON, roles, points, level, dice)
            groups.append(lesson | {"StageTriggerType": FIRST_VISIT, "KillPoint": LESSON_KILL_POINTS})
        else:
            fights.append(cook(f"{name}_{len(fights) + 1}", RECIPES[step], roles, points, level, dice, findings[len(fights)]))
            groups.append(fights[-1])
            points *= GROWTH_PER_STAGE
            level = next_level(level)

    # The void stone and the first stage's planned drops make up the rest of what a region promises.
    for fight in dice.sample(fights[1:], LEAST_VOID_FACTORS[name] - 1):
        fight["VoidfactorCount"] = 1
    # The last fight of a region is already on the way to the next; only a stronghold's ground is kept for its day.
    ground, *further = GROUNDS[world][number - 1:]
    if len(further) > 1 and further[0] != ground:
        fights[-1]["StageMapName"] = further[0]
    world_file(name, place, number, troops, ground, groups)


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
    recipes = list(RIFT_RECIPES)
    elite, boss = RIFT_RECIPES[8], RIFT_RECIPES[17]
    recipes[2], recipes[4], recipes[7] = elite, boss, boss
    for name, roles in casts.items():
        stage = f"rift1/{name}"
        # The first waves meet a single troop who can't step back.
        waves = [buy(recipes[i % len(recipes)], roles, min(60 + 40 * i, 150 + 25 * i)) for i in range(18)]
        weights = wave_stage(stage, waves, seconds=24)
        groups.append(stage_group(stage, weights, level=25) | {"VoidfactorCount": 2})
    save("RiftInfiltration", "rift1", {"riftInfiltrationName": "rift1", "DefaultMapName": "Map_RiftPost", "StageGroupDataList": groups})


def main():
    shutil.rmtree(OUT, ignore_errors=True)
    meet_stages()
    first_region()
    for world, setting in enumerate(WORLDS, 1):
        first = REGIONS + 1 - len(setting["regions"])
        for number, (roles, plot) in enumerate(setting["regions"], first):
            place = (world - 1) * REGIONS + number
            region(world, number, place, roles, plot)
    rift()


if __name__ == "__main__":
    main()
