using UserData;

namespace View.Lobby;

/// <summary>Buying a troop's levels, from whichever screen.</summary>
internal static class TroopLevelUp
{
    private static GameSystem Game => GameSystem.Instance;

    /// <summary>Prices the next level, and lets the button buy it.</summary>
    public static void Offer(TroopData troop, CustomButton button, CommonFramePriceView price)
    {
        var level = troop.LevelTroopTable;
        var (shards, cost) = troop.CanLevelUp ? (level.ShardCost, level.LevelUpCost) : (0, 0);
        button.Offer(price.Ask(troop.ShardCostType, shards, level.LevelUpCostType, cost) && troop.CanLevelUp, () =>
        {
            if (FindLimit(troop) is { } limit)
                Game.Toast.Tell(limit);
            else
                Buy(troop, 1);
        });
    }

    /// <summary>The text that says why no experience would bring another level.</summary>
    public static string? FindLimit(TroopData troop) =>
        troop.MaxExp < 0 ? "toast_maximum_level" : troop.IsMaxLevel ? "toast_needpromotion" : null;

    /// <param name="before">The record as the player saw it.</param>
    public static void Buy(TroopData before, int levels)
    {
        if (Game.Popup.Has<PopupTroopLevelUpEffect>())
            return; // a second click
        before = before with { CyberWareDataList = [.. before.CyberWareDataList] }; // a level may bring another part
        if (!Game.UserData.Troops.LevelUp(before.TroopId, levels) || Game.Popup.GetOrSpawn<PopupTroopLevelUpEffect>() is not { } effect)
            return;
        effect.Show(new PopupTroopLevelUpEffect.Data(before, [ActorStatType.ATKDamage, ActorStatType.MaxHp], levels)).Forget();
        effect.SetCloseCallback(() => Game.UserData.TriggerPackage.CheckTroopLevel(before.TroopId, before.Level + levels).Forget());
    }
}
