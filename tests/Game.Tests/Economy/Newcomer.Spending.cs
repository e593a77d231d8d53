namespace Quarnel.Game.Tests;

public sealed partial class Newcomer
{
    private const int ChipsPerMerge = 5;

    /// <summary>Percent that a chip of each grade adds, half of it to damage and half to toughness.</summary>
    private static readonly float[] ChipValues = [3, 5, 7, 10, 14, 19];

    private readonly List<Technology> _technologies = [];
    private readonly HashSet<(int Step, Technology Technology)> _learned = [];
    private readonly Dictionary<int, int> _weaponLevels = [];
    private readonly Dictionary<MutationType, (int Level, int Branches)> _mutations = [];
    private readonly int[] _chips = new int[6];

    public int RoverLevel { get; private set; }

    /// <summary>How much of everything there is to improve.</summary>
    public string Learned => $"technologies {_technologies.Count / (float)Table.Workshop.Items.Sum(step => step.TechList.Count):0 %}, "
        + $"weapon levels {_weaponLevels.Values.Sum() / (float)(Table.Weapons.Items.Count * 6 + 6 * 14):0 %}, "
        + $"cyberware {_troops.Values.Sum(trooper => trooper.Parts.Values.Sum()) / (float)Table.CyberWare.Items.Sum(part => part.MaxLevel * 6):0 %}, "
        + $"mutations {_mutations.Values.Sum(mutation => mutation.Level) / (float)(Table.Mutation.Items.Count * Table.LabActiveNode.MaxLevel):0 %}";

    private void LevelUp()
    {
        while (Table.LevelUser.ItemMap[Level].MaxExp is > 0 and var needed && Exp >= needed)
        {
            Exp -= needed;
            var gift = Table.LevelUser.ItemMap[++Level];
            Give(new ItemData(Id(Currency.Power), gift.RewardPower));
            Give(new ItemData(gift.RewardId, gift.RewardCount));
        }
    }

    /// <summary>Buys the cheapest of everything until nothing can be had.</summary>
    private void Spend()
    {
        TakeChips();
        CallSupplies();
        CheckGoal();
        while (GetWishes().OrderBy(wish => wish.Cost.Where(part => part.Item == Id(Currency.Metal)).Sum(part => part.Count))
            .FirstOrDefault(wish => wish.Cost.All(part => _items.GetValueOrDefault(part.Item) >= part.Count)) is { Buy: { } buy } wish)
        {
            Pay(wish.Cost);
            buy();
            CheckGoal();
        }
        CheckWorld();
    }

    private void CallSupplies()
    {
        while (Pay([(Id(Currency.SupplyFlare), Table.Config.GetIntData("SupplyRequestCostCount"))]))
        {
            foreach (var plane in Table.SupplyRequestCount.Items)
            {
                var crates = plane.GetSupplyRequestCount();
                foreach (var reward in Table.SupplyRequest.ItemMap[World].GetItemDataArray(crates))
                    Give(reward);
                if (plane.OneMoreCount < 0 || crates < plane.OneMoreCount)
                    break;
            }
        }
    }

    private void TakeChips()
    {
        foreach (var item in _items.Keys.Where(id => Table.Items.ItemMap[id].Type == ItemType.UpgradeChip).ToList())
        {
            _chips[Table.Items.ItemMap[item].Grade]++;
            _items.Remove(item);
        }
        var slots = _troops.Values.Sum(GetChipSlots);
        for (var grade = 0; grade < 5; grade++)
        {
            while (_chips[grade] >= ChipsPerMerge && _chips.Sum() >= slots + ChipsPerMerge)
            {
                _chips[grade] -= ChipsPerMerge;
                _chips[grade + 1]++;
                Report(MissionType.UpgradeChipMerge, -1, 1);
            }
        }
    }

    private static int GetChipSlots(Trooper trooper) => trooper.Parts.Sum(part => Table.CyberWare.ItemMap[part.Key].GetUnlockSlotCount(part.Value));

    private IEnumerable<(List<(int Item, int Count)> Cost, Action Buy)> GetWishes()
    {
        var metal = Id(Currency.Metal);
        foreach (var trooper in _troops.Values)
        {
            if (GetTraining(trooper) is { } training)
                yield return training;

            foreach (var type in Table.Troops.ItemMap[trooper.Id].CyberWareUnlockOrder.Where((_, i) => trooper.Level >= Table.CyberWare.UnlockLevels[i]))
            {
                var level = trooper.Parts.GetValueOrDefault(type);
                var part = Table.CyberWare.ItemMap[type];
                trooper.Parts.TryAdd(type, 0);
                if (level < part.MaxLevel)
                    yield return ([(Id(part.CostType), Table.CostCyberWare.ItemMap[level].CostCount)], () => trooper.Parts[type]++);
            }
        }

        foreach (var step in Has(Unlock.WorkShop) ? Table.Workshop.Items : [])
        {
            if (step.UnlockType == WorkshopUnlockType.Tech && _technologies.Count < step.UnlockCount)
                break;
            foreach (var technology in step.TechList.Where(technology => !_learned.Contains((step.Step, technology))))
                yield return ([(Id(step.CostType), step.Cost), (Id(step.CostType_2), step.Cost_2)], () => Learn(step.Step, technology));
        }

        foreach (var item in _items.Keys.Select(id => Table.Items.ItemMap[id]).Where(item => item.Type is ItemType.Weapon or ItemType.RcrBaseWeapon or ItemType.RcrTacticalWeapon).ToList())
        {
            var level = _weaponLevels.GetValueOrDefault(item.Id);
            if (item.Type == ItemType.Weapon && Table.LevelWeapon.ItemMap[level] is { LevelUpCount: > 0 } step)
                yield return ([(item.Id, step.LevelUpCount + 1), (Id(step.LevelUpCostType), step.LevelUpCost)], () => Improve(item.Id));
            else if (item.Type != ItemType.Weapon && Has(Unlock.Depot) && Table.LevelRcrWeapon.ItemMap[level] is { LevelUpCount: > 0 } rcrStep)
                yield return ([(item.Id, rcrStep.LevelUpCount + 1), (metal, rcrStep.MetalCost), (Id(Currency.Superconductor), rcrStep.SuperconductorCost)], () => Improve(item.Id));
        }

        if (Has(Unlock.Depot) && Table.LevelRcr.ItemMap[RoverLevel] is { ResourcesCollectingRoverCost: > 0 } rover)
        {
            yield return ([(Id(Currency.ResourcesCollectingRover), rover.ResourcesCollectingRoverCost), (metal, rover.MetalCost),
                (Id(Currency.Superconductor), rover.SuperconductorCost)], () => ArmRover(++RoverLevel));
        }

        // One mutation of each family after the other: a finished one is worth more than many begun.
        var families = Table.Mutation.Items.Where(mutation => mutation.Level <= Level && !IsFinished(mutation)).GroupBy(mutation => mutation.Type);
        foreach (var mutation in Has(Unlock.Lab) ? families.Select(family => family.First()) : [])
        {
            var (level, branches) = _mutations.GetValueOrDefault(mutation.ID);
            var row = Table.LabActiveNode.ItemMap[level];
            var sample = Id(Table.CostLab.ItemMap[mutation.Type].CostSampleType);
            if (level < Table.LabActiveNode.MaxLevel)
                yield return ([(sample, row.LevelUpSampleCost), (Id(Currency.VoidFactor), row.LevelUpVoidFectorCost)], () => _mutations[mutation.ID] = (level + 1, branches));
            if (branches < row.LabCount && mutation.SubTypes[branches] != MutationSubType.None)
                yield return ([(sample, row.NodeSampleCost)], () => _mutations[mutation.ID] = (level, branches + 1));
        }
    }

    /// <summary>The next level, or the shards that bring it nearer.</summary>
    private (List<(int Item, int Count)> Cost, Action Buy)? GetTraining(Trooper trooper)
    {
        var step = Table.LevelTroops.ItemMap[trooper.Level];
        if (step.MaxExp < 0)
            return null;
        if (trooper.Level >= Table.Config.GetIntDataList("GradeMaxLevels")[(int)trooper.Grade])
        {
            var deeds = trooper.Grade == GradeType.Common ? 5 : 15;
            return trooper.Battles < deeds ? null : ([], () => { trooper.Grade++; News.Add($"{Table.Troops.ItemMap[trooper.Id].NameKey} {trooper.Grade}"); });
        }
        if (trooper.Exp < step.MaxExp)
        {
            var shards = (step.MaxExp - trooper.Exp + 14) / Table.Config.GetIntDataList("ExpIncreasePerShard")[0];
            return ([(Id(Currency.ShardNormal), shards)], () => trooper.Exp = step.MaxExp);
        }
        return ([(Id(step.LevelUpCostType), step.LevelUpCost), (Id(Table.Troops.ItemMap[trooper.Id].UpgradeCostType), step.ShardCost)],
            () => (trooper.Level, trooper.Exp) = (trooper.Level + 1, trooper.Exp - step.MaxExp));
    }

    private void Learn(int step, Technology technology)
    {
        _learned.Add((step, technology));
        _technologies.Add(technology);
    }

    private bool IsFinished(Table.Mutation mutation) =>
        _mutations.GetValueOrDefault(mutation.ID) is var (level, branches) && level == Table.LabActiveNode.MaxLevel
            && (branches == 3 || mutation.SubTypes[branches] == MutationSubType.None);

    private void ArmRover(int level)
    {
        if (Table.RcrBaseWeapons.GetUnlockBaseWeaponData(level) is { } weapon)
            Give(new ItemData(Table.Items.GetItem(weapon.Id)!.Id));
    }

    private void Improve(int item)
    {
        _items[item]++; // the one in use stays
        _weaponLevels[item] = _weaponLevels.GetValueOrDefault(item) + 1;
    }

    /// <summary>Each weapon level opens an ability or a module.</summary>
    private float GetWeaponPower(int troop) =>
        1 + 0.04f * Table.Weapons.Items.Where(weapon => weapon.CanEquipTroop(troop)).Sum(weapon => _weaponLevels.GetValueOrDefault(Table.Items.GetItem(weapon.Id)!.Id));

    /// <summary>All that cyberware, chips, technologies and the lab add to a stat of the trooper.</summary>
    private Func<ExternalStatType, float> GetStats(Trooper trooper)
    {
        var stats = new Dictionary<ExternalStatType, float>();
        foreach (var (type, level) in trooper.Parts)
            Add(Table.CyberWare.ItemMap[type].StatType, UpgradeCalculator.CalcUpgradeValue(Table.CyberWare.ItemMap[type].ExternalStatValueSet, level));
        foreach (var group in _technologies.GroupBy(technology => technology))
        {
            if (Table.WorkshopTechnologies.ItemMap[group.Key].Parser is Table.TroopStatUpParser parser && parser.GetValue(group.Count()) is var (troops, stat, value)
                && (troops & Table.Actors.ItemMap[trooper.Id].TroopType) != 0)
            {
                Add(stat, value);
            }
        }
        foreach (var group in _mutations.GroupBy(mutation => Table.Mutation.ItemMap[mutation.Key].Type))
        {
            var (stat, value) = Table.LabMutationBuffs.ItemMap[group.Key].GetStatValue(group.Count(), group.Sum(mutation => mutation.Value.Level));
            Add(stat, value);
        }
        foreach (var value in GetChips(trooper))
        {
            Add(ExternalStatType.PerATKDamage, value / 2);
            Add(ExternalStatType.PerMaxHp, value / 2);
        }
        return stat => stats.GetValueOrDefault(stat);

        void Add(ExternalStatType stat, float value) => stats[stat] = stats.GetValueOrDefault(stat) + value;
    }

    /// <summary>The best chips go to the squad's strongest.</summary>
    private IEnumerable<float> GetChips(Trooper trooper)
    {
        var taken = _troops.Values.OrderByDescending(other => other.Level).TakeWhile(other => other != trooper).Sum(GetChipSlots);
        return _chips.SelectMany((count, grade) => Enumerable.Repeat(ChipValues[grade], count)).Reverse().Skip(taken).Take(GetChipSlots(trooper));
    }
}
