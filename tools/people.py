"""Who waits on the road between two stages. Each is somebody of his own to the game, so that he has something new to say there.

His texts stand in StringDialog.csv, by his stage's name: first lines, two answers, and a reply to each. Whoever comes back hears one of
those that end in "again", by world. What he offers hangs on who he is, never on what is said.
"""
import csv
from pathlib import Path

TABLES = Path(__file__).resolve().parent.parent / "assets" / "DataTable"

TEMPLATES = {"quartermaster": "Quartermaster", "medic": "FieldMedic", "smuggler": "Smuggler", "straggler": "Straggler", "peddler": "Peddler"}
OFFERS = {who: group for group, who in enumerate(TEMPLATES, 1)}  # in StageEventInfo
GREETINGS = 6

MET = {}  # by stage: who waits there, and his actor


def region_of(stage):
    return stage.rpartition("_")[0]


def meet(stage, who):
    """The actor who waits in that stage: 1, its world, its region, and a number."""
    if stage not in MET:
        world, place = region_of(stage).replace("main", "region0").removeprefix("world").split("/region")
        MET[stage] = who, int(f"1{world}{place}1") + sum(region_of(other) == region_of(stage) for other in MET)
    return MET[stage][1]


def dialogue(stage, who, actor):
    said, again = stage.replace("/", "_"), f"{stage.split('/')[0]}_{who}_again"
    first, reply, other_reply, back, *greetings = range(actor * 10, actor * 10 + 4 + GREETINGS)
    # Who is met several times in a battle never says the same twice.
    times = [other for other, (met, _) in MET.items() if met == who and region_of(other) == region_of(stage)]
    own_greetings = greetings[times.index(stage)::len(times)]
    return [
        [first, actor, True, said + "_{0}", f"{said}_answer_1|{said}_answer_2", f"{reply}|{other_reply}", 0],
        [reply, actor, True, f"{said}_reply_1", "", "", OFFERS[who]],
        [other_reply, actor, True, f"{said}_reply_2", "", "", OFFERS[who]],
        [back, actor, False, "", "", "|".join(map(str, own_greetings)), 0],
        *([row, actor, False, f"{again}_{i}", "", "", OFFERS[who]] for i, row in enumerate(greetings, 1) if row in own_greetings)]


def rewrite(table, rows, is_ours=lambda row: True):
    """Puts our rows in place of the old ones. The head and all others stay."""
    path = TABLES / f"{table}.csv"
    with path.open(encoding="utf-8", newline="") as file:
        old = list(csv.reader(file))
    ours = [i for i, row in enumerate(old) if i > 2 and is_ours(row)]
    with path.open("w", encoding="utf-8", newline="") as file:
        csv.writer(file, lineterminator="\n").writerows(old[:ours[0]] + rows + old[ours[-1] + 1:])


def write_tables():
    people = sorted((actor, who, stage) for stage, (who, actor) in MET.items())
    rewrite("MeetEvent", [[actor, actor, "StageStart"] for actor, *_ in people])
    rewrite("Dialogue", [row for actor, who, stage in people for row in dialogue(stage, who, actor)])
    rewrite("Objects", [[actor, "", TEMPLATES[who], TEMPLATES[who], "Field", "effect_die_object", "", 0, 0, 500, 5, "M", "object", "common_die", "MeetEvent"]
                        for actor, who, _ in people], lambda row: row[-1] == "MeetEvent")
