namespace Quarnel.Game.Tests;

public sealed partial class Newcomer
{
    private const float DamageOfSkills = 1.5f; // what grenades, drones and the player's own shots add to plain fire
    private const int PickUpsOfABattle = 28;
    private const int RoverId = 10000;

    private readonly HashSet<string> _won = [];
    private readonly List<int> _slots = [];
    private float[] _weights = [];
    private int _raids;
    private int _changes;

    public int World { get; private set; }

    /// <summary>Regions won for the first time, over all worlds.</summary>
    public int Regions => _won.Count;

    public int BestRiftStage { get; private set; }

    /// <summary>The last main region is won.</summary>
    public bool HasWonAll => _won.Contains(Table.DefenseWorlds.Items[^1].InGameInfo[0].WorldDataKey);

    /// <summary>How hard the next region looks: above 1 it can't be won.</summary>
    public float NextStrain { get; private set; }

    private Table.DefenseWorlds Map => Table.DefenseWorlds.ItemMap[World];

    /// <summary>The squad that goes out: the strongest troopers, and the rover.</summary>
    public Squad MakeSquad(int troopers) => MakeSquad(GetTeam(troopers));

    private Squad MakeSquad(IEnumerable<Trooper> team)
    {
        var rover = new StatCalculator().GetActorStatContainer(RoverId, RoverLevel, GradeType.Common);
        var squad = new Squad(rover.GetValue(ActorStatType.ATKDamage), rover.GetValue(ActorStatType.Hp) / 2);
        foreach (var member in team.Select(Measure))
            squad = new Squad(squad.Damage + member.Damage, squad.Toughness + member.Toughness);
        return squad;
    }

    private IEnumerable<Trooper> GetTeam(int troopers) => _troops.Values.OrderByDescending(trooper => trooper.Level).Take(troopers);

    private Squad Measure(Trooper trooper)
    {
        var stats = new StatCalculator().GetActorStatContainer(trooper.Id, trooper.Level, trooper.Grade);
        var more = GetStats(trooper);
        var critical = Math.Min(stats.GetValue(ActorStatType.CriticalChance) + more(ExternalStatType.CriticalChance), 100) / 100
            * (stats.GetValue(ActorStatType.CriticalDamage) + more(ExternalStatType.CriticalDamage) - 100) / 100;
        var damage = stats.GetValue(ActorStatType.ATKDamage) * (1 + more(ExternalStatType.PerATKDamage) / 100)
            * Battlefield.GetAttacksPerSecond(trooper.Id) * (1 + more(ExternalStatType.PerATKSpeed) / 100)
            * (1 + critical) * GetWeaponPower(trooper.Id) * DamageOfSkills;
        var toughness = stats.GetValue(ActorStatType.Hp) * (1 + more(ExternalStatType.PerMaxHp) / 100)
            * (100 + stats.GetValue(ActorStatType.DMGReduction) + more(ExternalStatType.DMGReduction)) / 100;
        return new Squad(damage, toughness);
    }

    /// <summary>Goes to the best region that can be won; null when there is no power left.</summary>
    private Battle? Fight()
    {
        LookElsewhere();
        var next = GetOpenRegions().Select(region => (Region: region, Battle: Battlefield.Play(region.WorldDataKey, MakeSquad(GetTroopsCount(region)))))
            .OrderBy(choice => _won.Contains(choice.Region.WorldDataKey)).ThenBy(choice => choice.Battle.Strain).ToList();
        NextStrain = next[0].Battle.Strain;
        var (goal, battle) = next.FirstOrDefault(choice => choice.Battle.Strain < DareUpTo);
        if (goal == null)
            (goal, battle) = next.MinBy(choice => choice.Battle.Strain);
        if (!Pay([(Id(Currency.Power), goal.TotalCostCount)]))
            return null;

        Battles++;
        var team = GetTeam(GetTroopsCount(goal)).ToList();
        var learners = _troops.Values.OrderBy(trooper => trooper.Level).Take(team.Count).ToList();
        if (_won.Contains(goal.WorldDataKey) && Battlefield.Play(goal.WorldDataKey, MakeSquad(learners)) is { Strain: < DareUpTo } lesson)
            (team, battle) = (learners, lesson);
        ReportBattle(battle, team);
        var isWon = battle.Done >= 1;
        var isFirst = isWon && _won.Add(goal.WorldDataKey);
        CollectFrom(battle, goal);
        foreach (var reward in goal.RewardTableData.GetRandomRewardItem(battle.Done * 100, 0, isFirst))
            Give(reward);

        var share = isWon ? 1 : Math.Min(battle.Done + 0.3f, 1);
        Exp += (int)(share * goal.RewardTableData.CostPower);
        foreach (var trooper in team)
        {
            trooper.Exp += (int)(share * goal.RewardTableData.Exp);
            trooper.Battles++;
        }
        if (isFirst)
            News.Add(goal.WorldDataKey);
        if (isWon)
            Win(goal);
        return battle;
    }

    private void Win(InGameInfo region)
    {
        Victories++;
        if (region.RegionIndex > 0)
        {
            Report(MissionType.HotSpotClear, region.RegionIndex, 1);
            Redeal(region.RegionIndex);
        }
        if (!Has(Unlock.WorkShop))
            Give(new ItemData(Table.Items.GetItem(Unlock.WorkShop)!.Id));
        LevelUp();
        CheckWorld();
    }

    /// <summary>What enemies and crates leave on the field.</summary>
    private void CollectFrom(Battle battle, InGameInfo region)
    {
        var (least, most) = GetMetalRange(region.WorldDataKey);
        Give(new ItemData(Id(Currency.Metal), (int)(PickUpsOfABattle * battle.Done * (least + most) / 2)));
        Give(new ItemData(Id(Currency.VoidFactor), (int)(battle.Done * region.RewardTableData.VoidFactorCount[0] * 4)));
        foreach (var (actor, kills) in battle.Kills)
        {
            foreach (var roll in Table.ActorDropItem.GetDropItemByGroupId(actor) ?? [])
            {
                var drops = Enumerable.Range(0, kills).Count(_ => Utility.IsPassProbability(roll.DropRatio));
                if (drops > 0 && roll.ArgumentList[0] is var drop && drop.DropItemId is > 1 and < 100)
                    Give(new ItemData(drop.DropItemId, drops * drop.Amounts[0]));
            }
        }
    }

    private void Raid()
    {
        if (!_technologies.Contains(Technology.RaidOpsUnlock) || Map.InGameInfo.LastOrDefault(region => region.RegionIndex > 0 && _won.Contains(region.WorldDataKey)) is not { } region)
            return;

        for (; _raids < Table.Config.GetIntData("BaseRaidCount") && Pay([(Id(Currency.Power), region.TotalCostCount)]); _raids++)
        {
            foreach (var reward in region.RewardTableData.GetRandomRewardItem(100, 0, false))
                Give(reward);
            foreach (var trooper in _troops.Values)
                trooper.Exp += region.RewardTableData.Exp / _troops.Count;
            Exp += region.RewardTableData.CostPower;
            Report(MissionType.HotSpotClear, region.RegionIndex, 2);
        }
        LevelUp();
    }

    private void EnterRift()
    {
        if (World < 3)
            return;

        var rift = Table.RiftInfiltration.ItemMap[1];
        while (Pay([(Id(Currency.RiftInfiltration), 1)]))
        {
            var stages = Battlefield.HoldOut(rift.RiftInfiltrationId, MakeSquad(5)).Done;
            var waves = (int)(stages * (stages + 5) / 2);
            if ((int)stages + 1 > BestRiftStage)
                News.Add($"rift stage {BestRiftStage = (int)stages + 1}");
            Give(new ItemData(Id(Currency.Metal), (int)(rift.BaseMetal_1[0] * stages) + rift.BaseMetal_1[1] * waves));
            Give(new ItemData(Id(Currency.Crystal), (int)(rift.BaseCrystal_1[0] * stages)));
            for (var stones = waves * 2; stones >= rift.RiftStoneMax; stones -= rift.RiftStoneMax)
            {
                if (rift.GetRouletteItemAndResultItem(rift.JackpotPer, out _) is { } prize)
                    Give(prize);
            }
        }
    }

    /// <summary>The three hot spots on the map, and the main region once it is open.</summary>
    private IEnumerable<InGameInfo> GetOpenRegions() =>
        Map.InGameInfo.Where(region => region.RegionIndex == 0 ? Has(Unlock.MainWorld) : _slots.Contains(region.RegionIndex));

    private void StartWorld(int world)
    {
        World = world;
        _slots.Clear();
        _slots.AddRange([1, 2, 3]);
        _weights = [0, .. Table.Config.GetIntDataList("HotSpotRationList").Select(weight => (float)weight)];
        _unlocked.Remove(Table.Items.GetItem(Unlock.MainWorld)!.Id);
        StartGoal(world, 0);
    }

    /// <summary>A region that was won gives its place, and a part of its weight, to others.</summary>
    private void Redeal(int won)
    {
        var given = Math.Min(Table.Config.GetIntData("ClearRatioReduce"), _weights[won] - Table.Config.GetIntData("HotSpotRatioMin"));
        if (won + 1 < _weights.Length && given > 0)
        {
            _weights[won] -= given;
            _weights[won + 1] = Math.Min(_weights[won + 1] + given, Table.Config.GetIntData("HotSpotRatioMax"));
        }
        Deal(_slots.IndexOf(won), canReturn: World > 1);
    }

    private void Deal(int slot, bool canReturn)
    {
        var candidates = Enumerable.Range(1, _weights.Length - 1).Where(region => !_slots.Contains(region) || (canReturn && region == _slots[slot])).ToList();
        _slots[slot] = candidates[Utility.GetRandomIndexByRatio([.. candidates.Select(region => _weights[region])])];
    }

    /// <summary>When all that the map shows is too hard, a broadcast changes one of the hot spots.</summary>
    private void LookElsewhere()
    {
        for (; _changes < Table.AdsLimit.ItemMap[AdsLimitType.RefreshConflictZone].LimitCount; _changes++)
        {
            var open = GetOpenRegions().Select(region => (region.RegionIndex, Battlefield.Play(region.WorldDataKey, MakeSquad(GetTroopsCount(region))).Strain)).ToList();
            if (open.Any(region => region.Strain < DareUpTo))
                return;
            Deal(_slots.IndexOf(open.Where(region => region.RegionIndex > 0).MaxBy(region => region.Strain).RegionIndex), canReturn: false);
        }
    }

    private void CheckWorld()
    {
        if (!_won.Contains(Map.InGameInfo[0].WorldDataKey) || !Has(Unlock.MainWorld) || !Table.DefenseWorlds.ItemMap.ContainsKey(World + 1))
            return;

        StartWorld(World + 1);
        News.Add($"World {World}");
    }

    private static int GetTroopsCount(InGameInfo region) => ReadWorld(region.WorldDataKey).GetProperty("TroopsCount").GetInt32();

    private static (int Least, int Most) GetMetalRange(string worldData) =>
        (ReadWorld(worldData).GetProperty("MetalMin").GetInt32(), ReadWorld(worldData).GetProperty("MetalMax").GetInt32());

    private static System.Text.Json.JsonElement ReadWorld(string worldData) => Battlefield.Read("World/" + worldData);
}
