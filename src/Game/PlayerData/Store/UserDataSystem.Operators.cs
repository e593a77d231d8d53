using Bootstrap;
using UserData;

namespace InGame.System;

public partial class UserDataSystem
{
    /// <summary>The operators may have banned the player, or left him gifts.</summary>
    public async Task TakeOperatorsNews()
    {
        if (!Profile.IsConnectNetwork || !Profile.IsInit)
            return;

        var node = ServerConfig.GetAdminDataDB().Child(Profile.CurrentUId);
        var record = (await node.Read() is { Length: > 0 } json ? SerializeHelper.FromJson<AdminUserData>(json) : null)
            ?? new AdminUserData();
        var isChanged = Profile.SetBan(record.IsBan);
        var now = Utility.GetTime();
        var gifts = record.StorageItemList?.FindAll(gift => !gift.IsApplied && gift.AppliedTime <= now && IsKnown(gift)) ?? [];
        if (record.IsBan || (!isChanged && gifts.Count == 0))
            return;

        // Marked before they are given: were the cloud to fail in between, they would come again at every start.
        gifts.ForEach(gift => (gift.IsApplied, gift.AppliedTime) = (true, now));
        await node.Write(SerializeHelper.ToJson(record));
        InventorySystem.AddItem([.. gifts.Where(static gift => gift.Count > 0).Select(static gift => new ItemData(gift.Id, gift.Count))]);

        await SaveToNetAllForce(); // unless the lobby has to ask first which progress is to stay
    }

    /// <summary>What isn't waits in the cloud for a later version.</summary>
    private bool IsKnown(StorageItem gift) => InventorySystem.GetInventoryController(gift.Id) != null;
}
