/*
 * Keeps the player's own account of the open strategic target and its three missions. StartGoal
 * opens a target with its progress at zero, and Report adds deeds to the missions that match.
 * CheckGoal replaces counts by measured figures where there are such, pays out a finished target
 * and opens the next. All of them share _goal and _progress, which must change together.
 */
namespace Quarnel.Game.Tests;

public sealed partial class Newcomer
{
    /// <summary>
    /// Null when no target is open; Report and CheckGoal then do nothing.
    /// </summary>
    private Table.StrategicTargets? _goal;
    /// <summary>
    /// Runs parallel to the MissionInfoList of the open target, by index.
    /// </summary>
    private int[] _progress = [];

    /// <summary>The strategic target that is open, and how far it is.</summary>
    public string Goal => _goal == null ? "" : $"{_goal.Id}: {string.Join(", ", _goal.MissionInfoList.Zip(_progress, (mission, done) => $"{mission.Type} {done}/{mission.Count}"))}";

    private void StartGoal(int world, int index)
    {
        _goal = Table.StrategicTargets.GetStrategicTargetsByGroupId(world, index);
        _progress = new int[3];
    }

    private void ReportBattle(Battle battle, List<Trooper> team)
    {
        foreach (var (actor, kills) in battle.Kills)
        {
            Report(MissionType.MonsterKill, actor, kills);
            // An actor without a danger level counts as a normal one.
            Report(MissionType.GradeMonsterKill, (int)(Table.Actors.ItemMap[actor].DangerLevel ?? DangerLevel.Normal), kills);
            if (Table.Actors.ItemMap[actor].IsBoss)
                Report(MissionType.KillBossMonsterByTroop, team[0].Id, kills);
        }
        // One use in each full 30 seconds per trooper: 430 s make 14, and three troopers 42.
        Report(MissionType.UseSpecialWeapon, -1, (int)(battle.Seconds / 30) * team.Count);
        Report(MissionType.KillEnemyWithSpecialWeapon, team[0].Id, battle.Kills.Values.Sum() / 12);
        Report(MissionType.ObtainMutation, team[0].Id, battle.Done > 0.5f ? 2 : 1);
        if (battle.Done >= 1 && team.Count > 1)
            Report(MissionType.CompleteExpeditionWithTwoOrMore, team[0].Id, team.Count);
    }

    private void Report(MissionType type, int value, int count)
    {
        for (var i = 0; _goal != null && i < 3; i++)
        {
            var mission = _goal.MissionInfoList[i];
            // No break here: one deed may serve several of the three missions. The cap keeps the
            // progress from passing what is asked.
            if (mission.Type == type && Matches(mission, value))
                _progress[i] = Math.Min(_progress[i] + count, mission.Count);
        }
    }

    /// <summary>Higher grades count for lower ones.</summary>
    private static bool Matches(MissionInfo mission, int value) => mission.Value == -1 || value == mission.Value
        || (mission.Type is MissionType.GradeMonsterKill or MissionType.UpgradeChipEquip && value > mission.Value);

    /// <summary>What is measured anew each time, in place of counted.</summary>
    private int? Measure(MissionInfo mission) => mission.Type switch
    {
        MissionType.TotalTechCount => _technologies.Count,
        MissionType.TotalTroopLevelUp => _troops.Values.Sum(trooper => trooper.Level),
        MissionType.TotalRcrGearLevelUp => _weaponLevels.Where(weapon => Table.Items.ItemMap[weapon.Key].Type != ItemType.Weapon).Sum(weapon => weapon.Value),
        MissionType.TotalLabCount => _mutations.Values.Sum(mutation => mutation.Branches),
        MissionType.UpgradeChipEquip => _chips.Skip(mission.Value).Sum(),
        _ => null,
    };

    /// <summary>Takes the rewards of what is done, and goes on to the next target.</summary>
    private void CheckGoal()
    {
        // A loop, since measured missions of the next target may be fulfilled already when it
        // opens.
        while (_goal != null)
        {
            // Measure gives null for missions that are counted, and those keep their progress.
            for (var i = 0; i < 3; i++)
                _progress[i] = Math.Min(Measure(_goal.MissionInfoList[i]) ?? _progress[i], _goal.MissionInfoList[i].Count);
            if (_goal.MissionInfoList.Zip(_progress).Any(mission => mission.Second < mission.First.Count))
                return;

            // Kept aside, because StartGoal replaces _goal while the finished target is still
            // needed to find its successor.
            var done = _goal;
            foreach (var reward in done.MissionRewardItemDataList.Append(done.ClearRewardItemData))
                Give(reward);
            News.Add($"target {done.Id}");
            // The next in the list of the current world. A target that is not in that list has
            // index -1, which leads to the first one.
            StartGoal(World, Table.StrategicTargets.GetStrategicTargetsByGroupId(World)!.ToList().IndexOf(done) + 1);
            if (_goal == null)
                Give(new ItemData(Table.Items.GetItem(Unlock.MainWorld)!.Id));
        }
    }
}
