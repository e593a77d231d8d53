using System.Text.Json.Nodes;
using Bootstrap;

namespace UserData;

/// <summary>
/// The account as the first versions of the game kept it in the cloud: a file for each record. If one of them is missing, the others are
/// no account. They arrive one by one and bear no common mark, so nobody can tell that one is still of an earlier day. Therefore whatever
/// arrives later is news again, and the player can choose the account anew.
/// </summary>
public static class OldCloudFiles
{
    /// <summary>They count as one save. Behind this its id has the sum of the times at which they were uploaded, which grows with each.</summary>
    private const string Mark = nameof(OldCloudFiles);

    private static readonly string[] Records =
    [
        "GameSettings", "ProfileUserData", "TutorialUserData", "ReadyEnterInGameData", "AdsLimitUserData", "DefenseWorldUserData",
        "RiftInfiltrationUserData", "RaidUserData", "LabUserData", "WorkshopUserData", "MatForgeUserData", "TroopUserData", "RcrUserData",
        "StrategicTargetUserData", "ShopUserData", "ColonyUserData", "ArchiveUserData", "ObservedData", "PowerEventData",
        "TriggerPackageUserData", "InventoryCurrencyUserData", "InventoryWeaponUserData", "InventoryRcrTacticalWeaponUserData",
        "InventoryRcrBaseWeaponUserData", "InventoryChipBrainUserData", "InventoryChipOrganUserData", "InventoryChipNeuroUserData",
        "InventoryChipBodyUserData", "InventoryMatSolaMetallumUserData", "InventoryMatVoidpteraUserData", "InventoryUnlockUserData",
    ];

    public static bool IsId(string save) => save.StartsWith(Mark, StringComparison.Ordinal);

    /// <summary>Null unless there is a whole account, and later files than that past knows.</summary>
    public static async Task<CloudSave?> ReadNews(CloudPast past)
    {
        var users = ServerConfig.GetDB().Child("Users");
        JsonObject? latest = null;
        foreach (var user in await users.List()) // more than one where two machines came to the folder at the same time
        {
            if (await TryRead(users.Child(user)) is { } found && TimeOf(found) > TimeOf(latest))
                latest = found;
        }
        if (latest == null)
            return null;
        var uploaded = (long)Records.Sum(record => TimeOf(latest, record, nameof(BaseUserData.LastNetSaveTime)));
        return past.Saves.Exists(save => Covers(save, uploaded))
            ? null : CloudSave.Make(new CloudPast { Revision = -1, Saves = [$"{Mark}{uploaded}"] }, latest, TimeOf(latest));
    }

    /// <summary>Without a sum, as it was noted at first, it covers all.</summary>
    private static bool Covers(string save, long uploaded) =>
        IsId(save) && (!long.TryParse(save.AsSpan(Mark.Length), out var known) || known >= uploaded);

    private static async Task<JsonObject?> TryRead(CloudNode user)
    {
        try
        {
            return await user.Read() is { } json && JsonNode.Parse(json) is JsonObject found
                && Array.TrueForAll(Records, record => found[record] is JsonObject) ? found : null;
        }
        catch (IOException incomplete)
        {
            Log.Warning(incomplete.Message);
            return null;
        }
    }

    private static double TimeOf(JsonObject? account) => TimeOf(account, nameof(ProfileUserData), nameof(BaseUserData.LastUpdateTime));

    private static double TimeOf(JsonObject? account, string record, string time) =>
        account?[record]?[time] is JsonValue value && value.TryGetValue<double>(out var seconds) ? seconds : -1;
}
