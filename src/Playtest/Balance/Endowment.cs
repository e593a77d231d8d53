/*
 * Brings a player's records to the state that a due row describes, and hands them over to a
 * battle. Give changes the records: troops, workshop, lab, then rover and weapons. SendOut builds
 * the battle's player state from whatever the records hold, so it comes after Give; a Bout with a
 * kept player skips Give and calls only SendOut. Both work on the records of the running
 * GameSystem, so a session must be open.
 */
using UserData;

namespace Quarnel.Playtest;

/// <summary>Writes into a new player's records what is due.</summary>
public sealed class Endowment(Due due, Chance chance)
{
    private static UserDataSystem Records => GameSystem.Instance.UserData;

    private static InventorySystem Inventory => Records.InventorySystem;

    public void Give()
    {
        Records.Profile.SetLevel(due.Whole("Base"));
        Records.Troops.TroopDataList.ForEach(Raise);
        Learn();
        Research();
        Arm();
    }

    /// <summary>With all that the records hold, as the lobby would send him.</summary>
    public static void SendOut(BaseModePlayerState player)
    {
        Records.ReadyEnterInGame.SetRcr(Records.Rcr.GetRcr());
        var brought = new EnterInGameDefenseData(Records).DefenseModeSettings!.MyPlayerState;
        (player.Lab, player.WeaponPool, player.MutationPool) = (brought.Lab, brought.WeaponPool, brought.MutationPool);
        (player.WorkshopTechnologies, player.CheatSquadModules) = (brought.WorkshopTechnologies, []);
        // Keeps the choice and order of the squad but rebuilds each troop from the records, so the
        // squad must be settled before, and each of its troops must have a record.
        player.Troops = player.Troops.ConvertAll(static troop => new TroopSettings(
            GameSystem.Instance.TroopMaker.MakeCharacterData(ModeType.Defense, Records.Troops.GetTroopData(troop.DataId)!)));
        (player as DefenseModePlayerState)?.Rcr = brought.Rcr;
    }

    private void Raise(TroopData troop)
    {
        troop.Level = due.Whole("Level");
        // Counts the caps that the level has passed, so the level must be set first. With caps of
        // 10, 20 and 30, level 20 gives 1 and level 21 gives 2.
        troop.Grade = (GradeType)Table.Config.GetIntDataList("GradeMaxLevels").Count(cap => troop.Level > cap);
        Records.Troops.RefreshTroopWeapon(troop.TroopId);
        Records.Troops.RefreshCyberWare(troop.TroopId);
        troop.CyberWareDataList.ForEach(part => part.Level = due.Whole("Cyberware"));

        var chips = Table.ItemUpgradeChips.Items.Where(chip => (int)chip.Grade == due.Whole("ChipGrade") && troop.Has(chip.Part));
        // Of the drawn chips, the first of each type stays for each part, so a troop never gets
        // two alike on one part here.
        foreach (var chip in chance.Some(chips, int.MaxValue).DistinctBy(static chip => (chip.Type, chip.Part)))
        {
            // Asked anew for each chip, as the last one may have filled a slot. Only a chip that
            // will be worn is added to the inventory.
            if (troop.TotalEquipInventoryUidList.Count < due.Whole("Chips") && !Records.Troops.IsFullEquipSlot(troop.TroopId, chip.Part))
                Records.Troops.EquipChipItem(troop.TroopId, Inventory.AddItem(chip.Id, 1)!.UId);
        }
    }

    private void Learn()
    {
        for (var i = 0; i < due.Whole("Technologies"); i++)
        {
            // Takes the first unlearnt one in the workshop's own order, and throws if the row asks
            // for more than there are.
            Records.Workshop.WorkshopDataList.SelectMany(static step => step.TechDataDic).First(static it => !it.IsLearn).IsLearn = true;
            Records.Workshop.CheckWorkshopUnlock();
        }
    }

    private void Research()
    {
        // With none due, the lab isn't unlocked either.
        if (due.Whole("Mutations") == 0)
            return;
        Inventory.Unlock.SetUnlock(Unlock.Lab);
        Records.Lab.Check();
        var groups = Records.Lab.LabUserDataList.Select(static group => group.MutationDataList).ToList();
        // Each point goes to a group drawn by chance, and there to the first mutation below the
        // top level. If that level were 5, seven points in one group would make 5 and 2.
        for (var i = 0; i < due.Whole("Mutations"); i++)
            chance.Of(groups).First(static it => it.Level < Table.LabActiveNode.MaxLevel).Level++; // a finished one is worth more than many begun
        foreach (var mutation in groups.SelectMany(static group => group))
        {
            // The count is taken before the empty branches are dropped, so they use it up: of A,
            // None, B, a count of 2 adds only A.
            mutation.MutationNodeList.AddRange(Table.Mutation.ItemMap[mutation.MutationType].SubTypes.Take(mutation.LabCount)
                .Where(static branch => branch != MutationSubType.None).Select(static branch => new MutationNode { Type = (int)branch }));
        }
    }

    private void Arm()
    {
        Records.Rcr.TestSetLevel(due.Whole("Rover"));
        if (due.Whole("Rover") > 0)
            Records.Rcr.EquipTacticalWeapon(Table.Items.GetItem(RcrTacticalWeapon.AreaShelling)!.Id);
        // Each weapon draws its own level around the mean, while those of the rover all get the
        // same whole one.
        foreach (var weapon in Inventory.Weapon.InventoryItemList)
            weapon.Level = due.Draw("Weapons", chance);
        foreach (var weapon in Inventory.RcrBaseWeapon.InventoryItemList.Concat(Inventory.RcrTacticalWeapon.InventoryItemList))
            weapon.Level = due.Whole("RoverWeapons");
    }
}
