/*
 * Trades flares for supplies. OnRequestSupply has DrawPlanes fix the planes and their crates,
 * takes the payment, grants the contents through the reward system and then hands the granted
 * items to the sky popup for showing. The class keeps no state of its own: balance, price and
 * world are read anew from the user data and the tables at each use.
 */
using UserData;
using View.Lobby;

namespace InGame.System;

/// <summary>Flares call a supply plane, and a plane that drops enough calls another.</summary>
public class SupplyRequestSystem : BaseSystem
{
    private const int TutorialCrateCount = 5;

    public int SupplyRequestCostCount => Table.Config.GetIntData("SupplyRequestCostCount");

    public int FlareCount => UserData.InventorySystem.Currency.GetItemCount(Currency.SupplyFlare);

    /// <summary>Whether the player can pay for one.</summary>
    public bool IsSupplyRequest => FlareCount >= SupplyRequestCostCount;

    public int WorldTableId => UserData.DefenseWorld.WorldTableId;

    /// <summary>The tutorial wants to show a second plane.</summary>
    private bool IsTutorialDraw
        => (IsCleared(TutorialType.LobbySupplyRequest_Success) || IsCleared(TutorialType.LobbySupplyRequest_Fail))
            && !IsCleared(TutorialType.LobbySupplyRequest2);

    public void OnRequestSupply()
    {
        // Drawn before it is paid for: a row that is missing must not cost flares.
        var planes = DrawPlanes();
        if (planes.Count == 0)
        {
            Log.Error("SupplyRequestSystem.OnRequestSupply() rewardInventoryItemMap.Count == 0");
            return;
        }
        // PayItem has the last word on the balance; when it refuses, the drawn planes are dropped
        // and nothing is granted.
        if (!UserData.PayItem(Currency.SupplyFlare, SupplyRequestCostCount))
            return;

        // Keys are plane positions from 0, as Count is read before the entry goes in. The items
        // are already the player's here, even if no popup can be spawned.
        var rewardInventoryItemMap = new Dictionary<int, List<InventoryItem>>();
        foreach (var crates in planes)
            rewardInventoryItemMap.Add(rewardInventoryItemMap.Count, GameSystem.Reward.OnRewardItem(crates));
        EventLog.SendEvent($"request_supply_{planes.Count}");
        var drop = new PopupSupplyRequestSky.Argument(WorldTableId, rewardInventoryItemMap);
        GameSystem.Popup.GetOrSpawn<PopupSupplyRequestSky>()?.Show(drop).Forget();
    }

    private bool IsCleared(TutorialType tutorial) => UserData.Tutorial.IsClearedTutorial(tutorial);

    private List<ItemData[]> DrawPlanes()
    {
        var supplies = Table.SupplyRequest.ItemMap[WorldTableId];
        var planes = new List<ItemData[]>();
        while (planes.Count < Table.SupplyRequestCount.Items.Count)
        {
            // Looked up by plane number starting at 1, so the row ids have to run on without gaps.
            var plane = Table.SupplyRequestCount.ItemMap[planes.Count + 1];
            var crates = planes.Count == 0 && IsTutorialDraw ? TutorialCrateCount : plane.GetSupplyRequestCount();
            planes.Add(supplies.GetItemDataArray(crates));
            // With OneMoreCount 4, a plane of 4 crates calls the next and one of 3 is the last. A
            // negative value ends the chain whatever was dropped.
            if (plane.OneMoreCount < 0 || crates < plane.OneMoreCount)
                break;
        }
        return planes;
    }
}
