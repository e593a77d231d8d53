#!/usr/bin/env python3
"""Writes the battles: every region's stages, and the rift's.

    python3 tools/stages.py

Who comes where, and why: tools/regions.py. Region 1 of world 1 teaches the game and is laid out by hand here.
Files: assets/ModeDefense. Why the numbers are so: assets/DataTable/Economy.md.
"""
import csv
import json
import random
import shutil
from pathlib import Path

import people
from balance import read_due
from curves import REGIONS, metal_of_a_run
from regions import (
    BASINS, BEHIND, BOMBARD, BRUTE, CRATE, DRIFTER, DROWNED, EMBER, ENEMIES, FIRST_PLACE, FIRST_REGION, GLASS, GUNNER, HIGH_DEAD, LESSON, MARTYR,
    MAULER, MEETINGS, MOD_BOX, OTHER_MEETINGS, PILGRIM, POST_GUN, REAPER, RECIPES, RISEN, SENTRY, SPITTER, SPORED, STALKER, TUNNEL, VOID_STONE, WATCHER,
    WATER, WORKER, WORLDS, cast)

ASSETS = Path(__file__).resolve().parent.parent / "assets"
OUT = ASSETS / "ModeDefense"

NOBODY = -1  # counted from the enemies' own team
UNIT, OBJECT = 0, 1
NORMAL, FIELD, AIR = 0, 1, 2
WAVE, MEET = 0, 1
FIRST_VISIT, LATER_VISITS = 1, 3  # triggers of stages that are played until their region has been won, and only from then on

WAVE_SECONDS = 28  # game time; the slowest speed plays it 1.2 times as fast
POINTS_FIRST_WAVE = 68  # danger that two fresh troops and the rover can take in one wave
STRENGTH_OF_TROOPS = {1: 0.42, 2: 1, 3: 1.6}  # the rover's help counted in
GROWTH_PER_STAGE = 1.2  # what the modules chosen meanwhile are worth
GROWTH_PER_STRAGGLER = 1.5
HP_GROWTH_PER_STAGE = 1.04
KILL_POINTS = 100  # a stage's share of squad modules, see MaxKillPoint
LESSON_KILL_POINTS = 40
FOUND_METAL = 0.3  # what lies on the field, beside the pay for the victory

CALLED = {RISEN: 17}  # how many answer to an enemy's call

MOST_OF_A_ROLE = {"odd": 6, "shot": 7, "air": 7}  # more martyrs or gunners at once leave no room to move; the pack takes their place
ONE_BY_ONE = 60  # seconds of a wave's coming, from which on it is never many at once
MOST_OF_ONE_KIND = 0.6  # of a region's enemies, outside the first world: else it is the drifters' once more

# Where the scenery lets somebody out, by place: columns across the lane, or the mouth of a tunnel.
EDGE = 3.4
EDGES = {WATER: (-0.8, 0.8, 2.4, 4), BASINS: (2, 3.2, 4.4, 5.6)}
TUNNELS = {"TunnelsEnd": (-4.7, 3.7)}

WEIGHED_RIFT_WAVES = 5  # those of the stages between which the squad grows
RIFT_WAVES = 24  # more than anybody lives to see
EARLY_RIFT_WAVES = 11  # those of the first nine stages
RIFT_CLIMB = 5000  # levels that the next wave adds; the one after it twice as many to that, and so on

FARTHEST_POST = 7.1  # whoever big stands farther out marches in before he fights, and a gun can't

RIFT_RECIPES = [
    {"pack": 1.0}, {"pack": 0.75, "shot": 0.25}, {"pack": 0.6, "shot": 0.4},
    {"pack": 0.8, "odd": 0.2}, {"pack": 0.55, "shot": 0.45}, {"pack": 0.6, "odd": 0.4},
    {"pack": 0.6, "shot": 0.4}, {"odd": 0.6, "pack": 0.4}, {"elite": 1, "pack": 0.5},
    {"pack": 0.5, "odd": 0.5}, {"elite": 1, "shot": 0.5}, {"pack": 0.7, "shot": 0.3},
    {"odd": 0.5, "shot": 0.5}, {"pack": 0.6, "odd": 0.4}, {"elite": 2, "pack": 0.4},
    {"elite": 1, "pack": 0.5, "shot": 0.3}, {"pack": 0.4}, {"boss": 1, "pack": 0.35},
]


def read_table(name):
    with open(ASSETS / f"DataTable/{name}.csv", encoding="utf-8") as file:
        _, columns, _, *lines = csv.reader(file)
    return [dict(zip(columns, line)) for line in lines]


DANGER = {int(row["Id"]): int(row["KillPoint"]) for row in read_table("Monsters")}
NAMES = {int(row["Id"]): row["NameKey"] for row in read_table("Monsters")}
ENEMY_LEVELS = {row["Region"]: int(row["Enemies"]) for row in read_due()}
LEAST_VOID_FACTORS = {row["Id"]: int(row["VoidFactorCount"].split("|")[0]) for row in read_table("DefenseWorldsReward")}


def find_successors():
    """By actor: who gets up in his place."""
    corpses = {row["Id"]: int(row["EffectValues"].split("|")[1]) for row in read_table("UnitSkills") if row["BTAssetName"] == "pilgrim_corpse"}
    return {int(row["Id"]): corpses[skill] for row in read_table("Monsters") for skill in row["SkillIds"].split("|") if skill in corpses}


def count_kills(actor):
    """With all who follow him."""
    return 1 + CALLED.get(actor, 0) + (count_kills(SUCCESSORS[actor]) if actor in SUCCESSORS else 0)


def expected_metal():
    """By actor: how many pieces each leaves behind, on average."""
    pieces = {}
    for row in read_table("ActorDropItem"):
        things = [(row[f"DropItemId_{i}"], row[f"DefaultAmount_{i}"], float(row[f"Ratio_{i}"] or 0)) for i in "123"]
        metal = sum(share * sum(map(int, amounts.split("|"))) / len(amounts.split("|")) for item, amounts, share in things if item == METAL)
        pieces[int(row["UnitGroupId"])] = pieces.get(int(row["UnitGroupId"]), 0) + metal / sum(share for *_, share in things) * float(row["DropRatio"]) / 100
    return pieces


SUCCESSORS = find_successors()
METAL = "1"
METAL_PIECES = expected_metal()


FILES = {}  # written when all are done: a recipe that can't be cooked must not leave half of them


def save(folder, name, content):
    """Compact: the game tells the kind of a stage by the text "StageType":0."""
    FILES[OUT / folder / f"{name}.json"] = json.dumps(content, separators=(",", ":")) + "\n"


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


def buy(recipe, roles, points, most=MOST_OF_A_ROLE):
    """Bosses and elites first, then the rest of the points in the given shares. Nobody stands in two entries."""
    counts = {}
    for role, amount in recipe.items():
        if isinstance(amount, int):
            counts[roles[role]] = counts.get(roles[role], 0) + amount
    if not points:
        return [entry(actor, count) for actor, count in counts.items()]
    left = max(points - sum(DANGER[actor] * count for actor, count in counts.items()), points * 0.35)
    shares = {role: amount for role, amount in recipe.items() if not isinstance(amount, int)}
    spare = 0
    for role, share in shares.items():
        budget = left * share / sum(shares.values())
        count = min(max(1, round(budget / DANGER[roles[role]])), most.get(role, 99))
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


def wave_stage(name, waves, field_units=(), field_objects=(), seconds=WAVE_SECONDS, timings=None, camp_side=ENEMIES, last=45):
    """Returns the weights of the kill points: the field, then each wave."""
    groups = [group(entries, seconds * 0.45) | timing for entries, timing in zip(waves, timings or [{}] * len(waves))]
    save("Stage", name, {
        "StageType": WAVE, "StageName": name, "ActorType": UNIT, "NextWaveTime": seconds, "LastWaveLimitTime": last,
        "FieldActorGroupDataList": [group(list(field_units), team=camp_side), group(list(field_objects), team=NOBODY)],
        "WaveActorGroupDataList": groups,
    })
    return [danger_of(field_units), *[danger_of(entries) for entries in waves]]


def count_followers(waves, weights, kill_points):
    """Returns what of a stage's line makes it pay no more for them.

    The game pays a kill by its number: so many belong to the first wave, and all that are too many to the last. Where that one
    is a boss alone, each of his flock would be worth a boss, and the squad choose a dozen modules in one fight.
    """
    counts = [sum(data["Count"] for data in entries) for entries in waves]
    worth = []  # of each kill
    for entries, weight in zip(waves, weights[1:]):
        kills = sum(count_kills(data["Id"]) * data["Count"] for data in entries)
        worth += [weight / kills] * kills
    if len(worth) == sum(counts):
        return {}
    new = weights[:1]
    for count in counts:
        paid = worth if len(new) == len(counts) else worth[:count]
        new.append(round(count * sum(paid) / len(paid), 2))
        worth = worth[count:]
    return {"KillPointList": new, "KillPoint": max(1, round(kill_points * sum(new) / sum(weights)))}


def stage_group(name, weights=None, level=0, kind=WAVE, meetings=()):
    data = {"IsOverlap": not meetings, "StageType": kind, "StageTriggerType": 0, "StageDataNameList": name}
    if meetings:
        data["MeetStageDataNameList"] = list(meetings)
    if weights:
        data |= {"KillPoint": KILL_POINTS, "KillPointList": weights, "Level": level,
                 "LevelList": [0] * (len(weights) - 1) + [next_level(level) - level]}  # the last wave is already the next stage's
    return data


def meeting(*stages):
    """With one of them, and with nobody twice unless he is the only one. A stage is called after who waits there."""
    for stage in stages:
        actor = people.meet(stage, stage.rpartition("_")[2].rstrip("0123456789"))
        save("Stage", stage, {"StageType": MEET, "StageName": stage, "ActorType": OBJECT, "MeetEventActorGroupDataList": [
            group([], team=NOBODY), group([entry(actor, points=[point(1.5, 0.5)], spawn=FIELD, kind=OBJECT)], team=NOBODY)]})
    return stage_group(stages[0], kind=MEET, meetings=stages[1:])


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


def pieces_of_metal(entries):
    return sum(METAL_PIECES.get(data["Id"], 0) * data["Count"] for data in entries)


def set_place(data, place, kind):
    """Tells where and when something is fought. kind: Default for a whole region, Stage for one of its stages."""
    hour, ground = place.split()
    data |= {f"{kind}MapName": f"Map_{ground}", f"{kind}Hour": hour}


def world_file(name, rank, level, troops, place, groups, pieces=28):
    metal = FOUND_METAL * metal_of_a_run(rank) / pieces
    data = {"WorldName": name, "TroopsCount": troops, "MetalMin": max(1, int(metal * 0.7)), "MetalMax": int(metal * 1.3) + 2}
    set_place(data, place, "Default")
    save("World", name, data | {"Expeditionlevel": level, "StageGroupDataList": groups})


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
    world_file(name, 1, 1, 1, FIRST_PLACE, groups)


def free_places(dice, columns):
    """Of a grid over the lane, in any order, and not in rank and file."""
    places = [point(round(x + dice.uniform(-0.3, 0.3), 2), round(z + dice.uniform(-0.2, 0.2), 2))
              for x in columns for z in (-2.8, -1.4, 0, 1.4, 2.8)]
    dice.shuffle(places)
    return places


def placed(entries, places, kind=UNIT):
    return [entry(data["Id"], data["Count"], points=[places.pop() for _ in range(data["Count"])], spawn=FIELD, kind=kind)
            for data in entries]


def plan_findings(dice, region, stages):
    """Something to break or to hold in most stages, and nothing in the last."""
    if region.crates:
        # Far enough from each other that the biggest passes between: where two make a corner, somebody is caught in it.
        places = [point(*place) for place in ((1.6, -2), (3.8, 1.8), (5.2, -1), (6.2, 2.9), (6.6, -3), (7.6, 0.4))]
        return [[entry(CRATE, count, points=places[:count], spawn=FIELD, kind=OBJECT)] for count in region.crates]
    things = list(region.finds)
    while len(things) > stages - 1:  # a short region has two in one place
        last = things.pop()
        things[len(things) % (stages - 1)] = things[len(things) % (stages - 1)] | last
    things += [{}] * (stages - 1 - len(things))
    dice.shuffle(things)
    return [placed([entry(*thing) for thing in found.items()], free_places(dice, (0.5, 2)), OBJECT) for found in things] + [[]]


def come_out_of(place, who, roles, points, ground, dice):
    """Those of a wave who don't come from ahead. who: as in Wave.also."""
    mix = who if isinstance(who, dict) else {"pack": who}
    counts = {role: amount if isinstance(amount, int) else max(1, round(points * amount / DANGER[roles[role]])) for role, amount in mix.items()}
    if place == BEHIND:
        places = free_places(dice, (-13, -14.2, -15.4)) * 2
    elif place == TUNNEL:
        x, z = TUNNELS[ground]
        places = [point(round(x + i % 3 * 0.4, 2), z) for i in range(40)]
    else:
        places = [point(round(x + dice.uniform(-0.4, 0.4), 2), z) for x in EDGES[place] for z in (-EDGE, EDGE)] * 6
        dice.shuffle(places)
    return placed(buy(counts, roles, 0), places)


def cook(stage, recipe, roles, points, level, dice, ground, objects=(), kill_points=KILL_POINTS):
    """Writes a stage. Returns its line of the world's file, and who comes."""
    camp = placed(buy(recipe.camp, roles, points * recipe.camp_heat), free_places(dice, (3.8, 5, 6.2, 7.4))) if recipe.camp else []
    for post in (post for data in camp if data["Id"] == POST_GUN for post in data["FieldSpawnPoints"]):
        post["x"] = min(post["x"], FARTHEST_POST)
    waves = [buy(wave.mix, roles, points * wave.heat, MOST_OF_A_ROLE if wave.arrives < ONE_BY_ONE else {}) for wave in recipe.waves]
    for wave, entries in zip(recipe.waves, waves):
        pack = roles["gang"] if wave.side != ENEMIES else roles["pack"]
        for place, who in wave.also.items():
            entries += come_out_of(place, who, roles | {"pack": pack}, points, ground, dice)
        if "wall" in wave.mix:
            for data in entries:
                data["SpawnOrder"] = 0 if data["Id"] == roles["wall"] else 1
    everybody = [data for entries in [camp, *waves] for data in entries]
    meet([data["Id"] for data in everybody], stage)

    timings = [{"SpawnTimeSec": wave.arrives, "Team": wave.side} | ({"WaveTimeSec": wave.lasts} if wave.lasts else {}) for wave in recipe.waves]
    weights = wave_stage(stage, waves, camp, objects, timings=timings, camp_side=recipe.camp_side, last=recipe.last)
    line = stage_group(stage, weights, level) | {"KillPoint": kill_points}
    if not camp:  # whose kills are all paid less than they should be, which makes up for it
        line |= count_followers(waves, weights, kill_points)
    line["LevelList"] = [base + more for base, more in zip(line["LevelList"], [0, *[wave.levels for wave in recipe.waves]])]
    return line, everybody


IDEAS, PLOTS, PLACES = {FIRST_REGION}, set(), {FIRST_PLACE}


def check_difference(name, region, world, everybody):
    assert region.idea not in IDEAS, f"two regions are about '{region.idea}'"
    assert region.plot not in PLOTS, f"two regions play '{region.plot}'"
    IDEAS.add(region.idea)
    PLOTS.add(region.plot)
    if len(region.places) == 1:
        assert region.places[0] not in PLACES, f"two regions lie on the same ground in the same light: {region.places[0]}"
        PLACES.add(region.places[0])
    drifters = sum(data["Count"] for data in everybody if data["Id"] == DRIFTER) / sum(data["Count"] for data in everybody)
    assert world == 1 or drifters <= MOST_OF_ONE_KIND, f"{name}: {drifters:.0%} are plain drifters, whom everybody knows from the first world"


def write_region(world, number, region):
    is_main = number == REGIONS
    name = f"world{world}/main" if is_main else f"world{world}/region{number}"
    rank = (world - 1) * REGIONS + number
    troops = region.troops or (3 if is_main else WORLDS[world - 1]["troops"])
    level = ENEMY_LEVELS[name]
    points = POINTS_FIRST_WAVE * STRENGTH_OF_TROOPS[troops] * (1 + min(level, 0) / 100)
    level = max(level, 0)
    dice = random.Random(name)
    steps = [step.rpartition(":") for step in region.plot.split()]
    findings = plan_findings(dice, region, sum(step in RECIPES for _, _, step in steps))

    groups, fights, everybody, others = [], [], [], 0
    for visits, _, step in steps:
        place = region.places[min(len(fights), len(region.places) - 1)]
        ground = place.split()[1]
        if step == "meet":
            groups.append(meeting(*(f"{name}_{who}" for who in MEETINGS)))
        elif step in OTHER_MEETINGS:
            others += 1
            groups.append(meeting(f"{name}_{step}{others}"))
            points *= GROWTH_PER_STRAGGLER if step == "straggler" else 1
        elif step == "lesson":
            lesson, _ = cook(f"{name}_lesson", LESSON, region.cast, points, level, dice, ground, kill_points=LESSON_KILL_POINTS)
            groups.append(lesson | {"StageTriggerType": FIRST_VISIT})
        else:
            kill_points = region.modules[len(fights)] if region.modules else KILL_POINTS
            fight, fighters = cook(
                f"{name}_{len(fights) + 1}", RECIPES[step], region.cast, points, level, dice, ground, findings[len(fights)], kill_points)
            if visits == "again":
                fight["StageTriggerType"] = LATER_VISITS
            everybody += fighters
            fights.append(fight)
            groups.append(fight)
            points *= GROWTH_PER_STAGE
            level = next_level(level)
        if place != region.places[-1]:
            set_place(groups[-1], place, "Stage")
    check_difference(name, region, world, everybody)

    # The void stone and the first stage's planned drops make up the rest of what a region promises.
    later = [fight for fight in fights[1:] if fight["StageTriggerType"] == 0]
    dice.shuffle(later)
    for i in range(LEAST_VOID_FACTORS[name] - 1):
        later[i % len(later)]["VoidfactorCount"] = later[i % len(later)].get("VoidfactorCount", 0) + 1
    found = [thing for things in findings for thing in things]
    world_file(name, rank, number, troops, region.places[-1], groups, max(8, pieces_of_metal(everybody + found)))


def rift():
    """Endless: stage n plays n + 2 waves of a file drawn from these, at rising levels."""
    groups = []
    casts = {
        "swarm": cast(EMBER, GUNNER, MARTYR, STALKER, REAPER, many=EMBER),
        "bulwark": cast(BRUTE, SPITTER, WATCHER, MAULER, HIGH_DEAD, many=DROWNED),
        "foundry": cast(EMBER, GUNNER, BRUTE, SENTRY, WORKER, many=GLASS),
        "vigil": cast(BRUTE, SPITTER, MARTYR, STALKER, PILGRIM, many=SPORED),
    }
    # A first stage ends with an elite; those who hold out meet the boss in stages 3 and 6.
    recipes = list(RIFT_RECIPES)
    elite, boss = RIFT_RECIPES[8], RIFT_RECIPES[17]
    recipes[2], recipes[4], recipes[7] = elite, boss, boss
    # Where a single troop begins, many weak ones are more to do than two strong ones.
    recipes[0], recipes[1] = {"many": 1.0}, {"many": 0.75, "shot": 0.25}
    # Only late stages have late waves. So these can end a run in time, and leave the early ones as they are.
    climb = [RIFT_CLIMB * late * (late + 1) // 2 for late in range(1, RIFT_WAVES - EARLY_RIFT_WAVES + 1)]
    levels = [0] * (1 + EARLY_RIFT_WAVES) + climb  # the first is for the field
    for name, roles in casts.items():
        stage = f"rift1/{name}"
        # The first waves meet a single troop who can't step back.
        waves = [buy(recipes[i % len(recipes)], roles, min(58 + 24 * i, 90 + 9 * i)) for i in range(RIFT_WAVES)]
        # The early stages, between which the squad grows, would be over too soon.
        lengths = [34 if i < 5 else 26 for i in range(RIFT_WAVES)]
        weights = wave_stage(stage, waves, timings=[{"SpawnTimeSec": length * 0.6, "WaveTimeSec": length} for length in lengths])
        # Waves without a weight pay besides: so the later stages, which have more of them, offer more modules.
        groups.append(stage_group(stage, weights) | {
            "KillPoint": 33, "KillPointList": weights[:1 + WEIGHED_RIFT_WAVES], "Level": 0, "LevelList": levels})
    save("RiftInfiltration", "rift1", {"riftInfiltrationName": "rift1", "DefaultMapName": "Map_RiftPost", "StageGroupDataList": groups})


def main():
    first_region()
    for world, setting in enumerate(WORLDS, 1):
        for number, region in enumerate(setting["regions"], REGIONS + 1 - len(setting["regions"])):
            write_region(world, number, region)
    rift()
    shutil.rmtree(OUT, ignore_errors=True)
    for path, text in FILES.items():
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_text(text, encoding="utf-8")
    people.write_tables()


if __name__ == "__main__":
    main()
