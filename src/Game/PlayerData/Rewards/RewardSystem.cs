using UserData;
using View.Lobby;

namespace InGame.System;

/// <summary>The one way by which rewards reach the player. They are his at once; showing them comes after, one popup at a time.</summary>
public class RewardSystem : BaseSystem
{
    private readonly Queue<(List<InventoryItem> Items, Action? Callback)> _rewardInventoryItemQueue = [];

    private bool _isShowRewardPopup;

    /// <summary>Opens gachas and boxes.</summary>
    public static ItemData[] GetRealRewardItem(params ItemData[] items) => [.. items.SelectMany(Resolve)];

    public override Task Release()
    {
        _isShowRewardPopup = false;
        _rewardInventoryItemQueue.Clear();
        return base.Release();
    }

    /// <summary>Gives the items, and answers with what came in the order for showing it.</summary>
    public List<InventoryItem> OnRewardItem(params ItemData[] items)
    {
        var granted = new List<InventoryItem>();
        foreach (var item in GetRealRewardItem(items))
        {
            if (item.ItemTable.Type == ItemType.TroopItem)
            {
                UserData.Troops.AddTroop(item.Id);
                granted.Add(new InventoryItem(item.Id, item.Count, level: 0));
            }
            else if (item.Count != 0)
            {
                granted.AddRange(UserData.InventorySystem.AddItem(item));
            }
        }
        return [.. granted.OrderByDescending(item => item.ItemTable.Oder)];
    }

    public void OnRewardItemAndShopPopup(params ItemData[] items) => ShowRewardPopup(OnRewardItem(items)).Forget();

    public void OnRewardItemAndShopPopup(int itemId, int count) => OnRewardItemAndShopPopup(new ItemData(itemId, count));

    /// <summary>Opens a part of the game and shows that, unless it is open already.</summary>
    public Task Reveal(Unlock content)
    {
        var unlocks = UserData.InventorySystem.Unlock;
        if (unlocks.IsUnlock(content) || Table.Items.GetItem(content) is not { } item)
            return Task.CompletedTask;
        unlocks.SetUnlock(content);
        return ShowRewardPopup(new[] { new InventoryItem(item.Id, 1, level: 0) });
    }

    public Task ShowRewardPopup(InventoryItem[] items) => ShowRewardPopup(items.ToList());

    /// <summary>
    /// Shows new troops and contents one by one, taking them out of the list, and then the rest. While other rewards are shown it
    /// returns at once and has its turn later. When the scene ends, nothing more is shown and no callback is called.
    /// </summary>
    public async Task ShowRewardPopup(List<InventoryItem>? items, Action? callback = null)
    {
        if (items is not { Count: > 0 })
            return;
        if (_isShowRewardPopup)
        {
            _rewardInventoryItemQueue.Enqueue((items, callback));
            return;
        }

        var sceneEnd = GameSystem.GetCurrentScene()?.CTSOnExit?.Token ?? default;
        if (sceneEnd.IsCancellationRequested)
            return;
        try
        {
            _isShowRewardPopup = true;
            await RevealUnlocks(items, sceneEnd);
            if (items.Count > 0 && !sceneEnd.IsCancellationRequested)
                await ShowList(items);
        }
        finally
        {
            if (!sceneEnd.IsCancellationRequested) // else the flag is the next scene's
                _isShowRewardPopup = false;
        }
        if (sceneEnd.IsCancellationRequested)
            return;

        if (_rewardInventoryItemQueue.TryDequeue(out var next))
            await ShowRewardPopup(next.Items, next.Callback);
        else
            GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.EndOfRewardPopup);
        if (!sceneEnd.IsCancellationRequested)
            callback?.Invoke();
    }

    private static IEnumerable<ItemData> Resolve(ItemData item)
    {
        switch (item.ItemTable.Type)
        {
            case ItemType.Gacha:
                var drawn = Table.ItemGacha.ItemMap[item.Id].GetItemTable();
                return drawn.Type == ItemType.UpgradeChip
                    ? Enumerable.Repeat(new ItemData(drawn.Id, 1, item.IsJackpot), Math.Max(item.Count, 0))
                    : [new ItemData(drawn.Id, item.Count, item.IsJackpot)];
            case ItemType.Box:
                return Enumerable.Range(0, Math.Max(item.Count, 0))
                    .SelectMany(_ => Table.ItemBox.ItemMap[item.Id].GetItemDataArray())
                    .Select(content => content.SetJackpot(content.IsJackpot || item.IsJackpot));
            default:
                return [item];
        }
    }

    private async Task RevealUnlocks(List<InventoryItem> items, CancellationToken sceneEnd)
    {
        foreach (var item in items.FindAll(item => item.ItemTable.Type is ItemType.TroopItem or ItemType.Unlock))
        {
            items.Remove(item);
            if (GameSystem.Popup.Spawn<PopupUnlocked>() is { } popup)
                await popup.Show(item);
            if (sceneEnd.IsCancellationRequested)
                return;
            GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.EndOfUnlockItemReveal, item.Id);
        }
    }

    private async Task ShowList(List<InventoryItem> items)
    {
        var title = LocalizationManager.L(items[0].ItemTable.Type == ItemType.Box ? "reward" : "result");
        if (GameSystem.Popup.Spawn<PopupReward>() is { } popup)
            await popup.Show(new PopupReward.Argument(items, title));
    }
}
