using UserData;

namespace InGame.System;

public partial class UserDataSystem
{
    /// <summary>The share of a region's experience that a lost battle pays for the attempt alone.</summary>
    private const float ExpShareForTrying = 0.3f;

    private List<InventoryItem> _defenseWorldRewardItemList = [];

    /// <param name="index">The region's slot on the world map.</param>
    /// <param name="troopIdArray">Who fought; null for a raid, whose experience all troops share.</param>
    /// <param name="dropItems">What was picked up, by item id.</param>
    public void ClearDefenseWorldRegion(int index, int[]? troopIdArray, float addMetalPercent, IReadOnlyDictionary<int, float> dropItems)
    {
        // The clear gives the slot another region, and may open the next world and empty its raids: these three come before it.
        var region = DefenseWorld.GetIndexToInGameInfo(index);
        var isFirstClear = !DefenseWorld.IsClearHotSpot(region.TableDataId, region.RegionIndex);
        if (isFirstClear)
            EventLog.SendEvent($"first_clear_game_{region.TableDataId}_{region.RegionIndex}");
        Raid.SetClearRegionIndex(region.RegionIndex);
        DefenseWorld.ClearHotSpot(index);

        var rewards = region.RewardTableData;
        var exp = rewards.Exp;
        if (troopIdArray == null)
        {
            troopIdArray = [.. Troops.TroopDataList.Select(troop => troop.TroopId)];
            exp /= Math.Max(troopIdArray.Length, 1);
        }
        else
        {
            var deed = troopIdArray.Length == 1 ? MissionType.CompleteSoloExpedition : MissionType.CompleteExpeditionWithTwoOrMore;
            GameSystem.Mission.SetSquadMission(deed, troopIdArray);
        }
        Profile.AddExp(rewards.CostPower);
        Troops.AddExp(exp, troopIdArray);
        GrantDefenseRewards(rewards.GetRandomRewardItem(100f, addMetalPercent, isFirstClear), dropItems);
    }

    /// <summary>
    /// Works out what a victory would bring, and gives nothing: the first time is too slow for its own frame.
    /// What it leaves out shows as a long last frame in <c>./playtest battles --window --figures</c>.
    /// </summary>
    public void RehearseClear(int index, IReadOnlyDictionary<int, float> dropItems)
    {
        var region = DefenseWorld.GetIndexToInGameInfo(index);
        _ = ModeDataHelper.GetDefenseWorldLevel(region.WorldDataKey);
        _ = Dice.Aside(DefenseWorld.GetRandomHotSpotRegionIndex);
        _ = Workshop.GetEffectValue(Technology.ConflictZoneCooltimeReduce);
        _ = Table.Items.GetItem(Currency.Metal)?.ContainsTag(ItemTag.PowerAutoCharge);
        _ = Troops.TroopDataList.Count(static troop => troop.IsMaxExp | troop.IsMaxLevel);
        _ = Dice.Aside(() => region.RewardTableData.GetRandomRewardItem(100f, 0f, firstClear: true).Concat(RoundDrops(dropItems)).ToList());
    }

    /// <param name="waveRation">How much of the stage that was lost the squad held out, from 0 to 1.</param>
    /// <param name="clearStage">How many stages were won.</param>
    /// <param name="lastStage">How many the region has.</param>
    public void FailDefenseWorldRegion(
        int index, int[]? troopIdArray, float waveRation, int clearStage, int lastStage, float addMetalPercent,
        IReadOnlyDictionary<int, float> dropItems)
    {
        var rewards = DefenseWorld.GetIndexToInGameInfo(index).RewardTableData;
        DefenseWorld.FailHotSpot(index, clearStage);

        // A region without stages, or a stage without waves, must not divide its way to the pay for a full clear.
        var waves = float.IsFinite(waveRation) ? waveRation : 0f;
        var progress = lastStage > 0 ? Math.Clamp(((float)clearStage / lastStage) + (1f / lastStage * waves), 0f, 1f) : 0f;
        Profile.AddExp(Share(rewards.CostPower));
        Troops.AddExp(Share(rewards.Exp), troopIdArray);
        GrantDefenseRewards(rewards.GetRandomRewardItem(progress * 100f, addMetalPercent, firstClear: false), dropItems);

        int Share(int full) => Math.Min(full, (int)((progress + ExpShareForTrying) * full));
    }

    /// <summary>Shows, once, what the last battle or raid has granted.</summary>
    /// <param name="callback">When all has been seen; never when there is nothing to show.</param>
    public Task ShowDefenseWorldRewardPopup(Action? callback = null)
    {
        // Handed over, not emptied afterwards: a popup that has to wait for its turn still needs the list.
        var granted = _defenseWorldRewardItemList;
        _defenseWorldRewardItemList = [];
        return granted.Count == 0 ? Task.CompletedTask : GameSystem.Reward.ShowRewardPopup(granted, callback);
    }

    /// <param name="addJackpotIncreasePer">What the run has added to the jackpot. Half of it is kept.</param>
    /// <param name="riftStoneCount">Stones that are left; they are spun for the player.</param>
    /// <param name="addRewardRatio">More metal and crystals: 0.2 for a fifth.</param>
    /// <param name="excavationItemDic">What the slot machine has paid during the run, by item id.</param>
    public void FinishRiftInfiltration(
        int tableId, int currentStageNum, int clearWave, float addJackpotIncreasePer, int riftStoneCount, float riftStoneCompilerValue,
        float addRewardRatio, int[] troopIdArray, IReadOnlyDictionary<int, float> dropItems,
        IReadOnlyDictionary<int, int> excavationItemDic,
        out List<InventoryItem> baseRewardInventoryItemList, out List<InventoryItem> excavationInventoryItemList)
    {
        EventLog.SendEvent($"finish_game2_{tableId}_{currentStageNum}_{clearWave}");
        var rift = Table.RiftInfiltration.ItemMap[tableId];

        var spins = RiftPay.CountSpins(rift, riftStoneCount);
        var excavated = RiftPay.Excavate(rift, excavationItemDic, spins);
        addJackpotIncreasePer += (rift.JackpotIncreasePer + riftStoneCompilerValue) * spins;
        RiftInfiltration.AddJackpotBonusPer(tableId, addJackpotIncreasePer * 0.5f);

        var pay = RiftPay.For(rift, currentStageNum, clearWave, addRewardRatio);
        if (troopIdArray.Length > 0)
            Troops.AddExp(pay.Exp / troopIdArray.Length, troopIdArray);
        RiftInfiltration.CheckSaveJackpotBonusPer();
        baseRewardInventoryItemList = Grant([.. RoundDrops(dropItems), .. pay.Items]);
        excavationInventoryItemList = Grant(excavated);
    }

    private static IEnumerable<ItemData> RoundDrops(IReadOnlyDictionary<int, float> dropItems) =>
        dropItems.Select(drop => new ItemData(drop.Key, (int)MathF.Round(drop.Value)));

    private void GrantDefenseRewards(List<ItemData> rewards, IReadOnlyDictionary<int, float> dropItems) =>
        _defenseWorldRewardItemList = Grant([.. rewards, .. RoundDrops(dropItems)]);

    private List<InventoryItem> Grant(List<ItemData> items) => GameSystem.Reward.OnRewardItem([.. items.Where(item => item.Count != 0)]);
}
