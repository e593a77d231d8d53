/*
 * Turns what the player has into improvements, as long as anything can be paid. The GetWishes
 * methods read from the game's records what is open and wrap each step as a Wish, its price beside
 * the call that buys it. Spend buys the cheapest and asks for all wishes again, since a purchase
 * changes prices and opens new steps. Chips have no price and are handed out by WearChips when the
 * shopping is over. Learned sums up the result for the report.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed partial class Newcomer
{
    /// <summary>How much of everything there is to improve.</summary>
    public string Learned
    {
        get
        {
            var weapons = Inventory.Weapon.InventoryItemList.Sum(weapon => weapon.Level)
                + Inventory.RcrBaseWeapon.TotalLevel + Inventory.RcrTacticalWeapon.TotalLevel;
            var cyberware = Records.Troops.TroopDataList.SelectMany(troop => troop.CyberWareDataList).Sum(part => part.Level);
            var mutations = Records.Lab.GetMutationList().Sum(mutation => mutation.Level);
            var technologies = Table.Workshop.Items.Sum(step => step.TechList.Count);
            // The casts keep the divisions from being cut to whole numbers, and the format
            // multiplies by 100: 37 of 50 is printed as 74 %.
            return $"technologies {Records.Workshop.AllLearnTechCount / (float)technologies:0 %}, "
                + $"weapon levels {weapons / (float)(Table.Weapons.Items.Count * 6 + 6 * 14):0 %}, "
                + $"cyberware {cyberware / (float)Table.CyberWare.Items.Sum(part => part.MaxLevel * 6):0 %}, "
                + $"mutations {mutations / (float)(Table.Mutation.Items.Count * Table.LabActiveNode.MaxLevel):0 %}";
        }
    }

    /// <summary>Buys the cheapest of everything until nothing can be had. What he can pay, the game must sell him.</summary>
    private void Spend()
    {
        while (_game.System.SupplyRequest.IsSupplyRequest)
            _game.System.SupplyRequest.OnRequestSupply();
        CollectGoals();
        // Cheapest means least metal. A wish that costs none counts as 0 and goes first, and among
        // equals the earlier in GetWishes wins. The loop ends when no wish can be paid in all its
        // currencies.
        while (GetWishes().Where(wish => wish.Cost.All(part => Count(part.Currency) >= part.Count)).MinBy(wish => wish.Metal) is { } wish)
        {
            // The conditions and prices in the wishes must agree with the game's. A refusal has to
            // end the test, as the same wish would otherwise come up again and again.
            Assert.True(wish.Buy(), $"On day {Day + 1} the game refuses {string.Join(" and ", wish.Cost)}");
            // What the purchase has completed is collected before the purse is looked at again.
            CollectGoals();
        }
        WearChips();
        CollectGoals();
    }

    /// <summary>The best chips go to the strongest troopers; what nobody needs is merged.</summary>
    private void WearChips()
    {
        // The best come first, so the strongest trooper chooses first and the others get what
        // remains.
        var spare = Inventory.GetChipItems().Where(chip => !chip.IsEquip).OrderByDescending(chip => chip.Grade).ToList();
        foreach (var (troop, part) in GetTeam(int.MaxValue)
            .SelectMany(troop => troop.CyberWareDataList.Select(part => (troop.TroopId, part))))
        {
            // FindAll gives a list of its own, which is why chips can be removed from spare inside
            // the loop.
            foreach (var chip in spare.FindAll(chip => Kind(chip).Part == part.CyberWareType))
            {
                // Read again for each chip, since the one before may have changed the slots.
                var worn = part.EquipSlotChipUid.ConvertAll(uid => Inventory.GetItem(uid)!);
                var isFull = Records.Troops.IsFullEquipSlot(troop, part.CyberWareType);
                // A worn chip of the same type is the rival even when slots are free. Otherwise
                // the weakest has to yield, but only if all slots are taken: with grades 2 and 4
                // worn, a new type of grade 3 replaces the 2.
                var rival = worn.Find(other => Kind(other).Type == Kind(chip).Type) ?? (isFull ? worn.MinBy(other => other.Grade) : null);
                if (rival == null && !isFull)
                    Records.Troops.EquipChipItem(troop, chip.UId);
                else if (rival?.Grade < chip.Grade)
                    Records.Troops.ChangeChipItem(troop, chip.UId, rival.UId);
                else
                    continue;
                // Only chips that were put on leave the list. The one taken off is not added, so
                // it is not offered again before the next call.
                spare.Remove(chip);
            }
        }
        // Comes last, so that chips somebody could wear are not merged first.
        if (Inventory.GetMergeChips() is { Count: > 0 } fives)
            Inventory.MergeChips(fives);

        static Table.ItemUpgradeChips Kind(InventoryItem chip) => Table.ItemUpgradeChips.ItemMap[chip.Id];
    }

    /// <summary>
    /// Builds the whole list at once, so nothing is still running through the records when a wish
    /// is bought.
    /// </summary>
    private IEnumerable<Wish> GetWishes() =>
    [
        .. Records.Troops.TroopDataList.SelectMany(GetWishes),
        .. Has(Unlock.WorkShop) ? GetWorkshopWishes() : [],
        .. Has(Unlock.Depot) ? GetRoverWishes() : [],
        .. Has(Unlock.Lab) ? GetLabWishes() : [],
    ];

    private IEnumerable<Wish> GetWishes(TroopData troop)
    {
        var (troops, id, step) = (Records.Troops, troop.TroopId, troop.LevelTroopTable);
        // One of three at most: promotion, level, or the training that leads to the next level.
        if (troop.CanGradeUp)
        {
            // Without a cost the check of the purse holds at once and the metal is 0, so a
            // promotion is bought before anything that costs metal.
            yield return new(() => troops.GradeUp(id));
        }
        else if (troop.CanLevelUp)
        {
            yield return new(() => troops.LevelUp(id, 1), (step.LevelUpCostType, step.LevelUpCost), (troop.ShardCostType, step.ShardCost));
        }
        else if (!troop.IsMaxLevel)
        {
            // Rounded up, as a part of a shard cannot be paid: 95 points missing at 10 per shard
            // take 10 shards. The cast keeps the division from being cut before that.
            var shards = (int)Math.Ceiling((step.MaxExp - troop.Exp) / (double)Table.Config.GetIntDataList("ExpIncreasePerShard")[0]);
            yield return new(
                () => troops.TroopTraining(id, TroopTrainingType.DefaultShard, shards, isSave: false), (Currency.ShardNormal, shards));
        }

        // Offered whatever the trooper's own level step is, one level of each part at a time.
        foreach (var part in troop.CyberWareDataList.Select(part => part.CyberWareType)
            .Where(part => !troops.IsMaxLevelCyberWare(id, part)))
            yield return new(() => troops.LevelUpCyberWare(id, part, 1),
                (troops.GetCyberWareLevelUpCostType(id, part), troops.GetCyberWareLevelUpCostCount(id, part)));

        foreach (var weapon in Inventory.Weapon.GetInventoryItemByTroopId(id).Where(Inventory.Weapon.CanLevelUp))
        {
            var level = Table.LevelWeapon.ItemMap[weapon.Level];
            yield return new(() => Inventory.Weapon.LevelUp(weapon.UId), (level.LevelUpCostType, level.LevelUpCost));
        }
    }

    private IEnumerable<Wish> GetWorkshopWishes()
    {
        foreach (var step in Records.Workshop.WorkshopDataList)
        {
            var row = Table.Workshop.ItemMap[step.Step];
            // Free as well, and offered only until it is received.
            if (step is { IsAllLearnTech: true, IsRewardReceived: false })
                yield return new(() => Records.Workshop.ReceiveReward(step.Step));
            // Every technology of a step has the same price, in two currencies that must both be
            // there.
            foreach (var technology in row.TechList.Where(technology => !step.IsLearnTech(technology)))
                yield return new(
                    () => Records.Workshop.LearnTech(row, technology), (row.CostType, row.Cost), (row.CostType_2, row.Cost_2));
        }
    }

    private IEnumerable<Wish> GetRoverWishes()
    {
        var step = Records.Rcr.RcrData.LevelRcrTable;
        // Metal is not enough: the rover's missions have to be done as well.
        if (Records.Rcr.CanLevelUp && Records.Rcr.Data.IsMissionClear)
            yield return new(Records.Rcr.LevelUp, (Currency.Metal, step.MetalCost), (Currency.Superconductor, step.SuperconductorCost));
        foreach (var weapon in Inventory.RcrBaseWeapon.InventoryItemList.Where(Inventory.RcrBaseWeapon.CanLevelUp))
            yield return Improve(weapon, Inventory.RcrBaseWeapon.LevelUp);
        foreach (var weapon in Inventory.RcrTacticalWeapon.InventoryItemList.Where(Inventory.RcrTacticalWeapon.CanLevelUp))
            yield return Improve(weapon, Inventory.RcrTacticalWeapon.LevelUp);

        static Wish Improve(InventoryItem weapon, Func<string, bool> levelUp)
        {
            // The row of the present level holds the price of the next.
            var level = Table.LevelRcrWeapon.ItemMap[weapon.Level];
            return new(() => levelUp(weapon.UId), (Currency.Metal, level.MetalCost), (Currency.Superconductor, level.SuperconductorCost));
        }
    }

    /// <summary>One mutation of each family after the other: a finished one is worth more than many begun.</summary>
    private IEnumerable<Wish> GetLabWishes()
    {
        var lab = Records.Lab;
        foreach (var group in lab.LabUserDataList)
        {
            // The first mutation of the family that lacks levels or a branch; the later ones wait
            // for it. A finished family is passed over.
            if (group.MutationDataList.Find(each => each.Level < Table.LabActiveNode.MaxLevel || FindBranch(each) != null)
                is not { } mutation)
                continue;
            if (mutation.Level < Table.LabActiveNode.MaxLevel)
            {
                yield return new(
                    () => lab.LevelUp(mutation.MutationType),
                    (group.CostSampleType, mutation.LevelUpSampleCost), (Currency.VoidFactor, lab.GetVoidFactorCost(mutation)));
            }
            // Not an else: a mutation may offer its next level and a branch at the same time, and
            // the metal-free order of Spend decides.
            if (!group.HasEvolution && FindBranch(mutation) is { } branch)
                yield return new(() => lab.Evolution(branch), (group.CostSampleType, mutation.NodeSampleCost));
        }

        // Only the first LabCount branches are open: with 2 open and the first taken, it gives the
        // second. The cast to a nullable type makes "nothing left" null in place of the enum's
        // default value.
        static MutationSubType? FindBranch(MutationData mutation) => Table.Mutation.ItemMap[mutation.MutationType].SubTypes
            .Take(mutation.LabCount).Where(branch => branch != MutationSubType.None && !mutation.Has(branch)).Cast<MutationSubType?>()
            .FirstOrDefault();
    }

    /// <summary>
    /// Cost says only what must be in the purse; paying is left to the game's method behind Buy,
    /// which tells whether it sold.
    /// </summary>
    private sealed record Wish(Func<bool> Buy, params (Currency Currency, int Count)[] Cost)
    {
        public int Metal => Cost.Where(part => part.Currency == Currency.Metal).Sum(part => part.Count);
    }
}
