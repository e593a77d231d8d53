using System.Text.Json.Nodes;
using Bootstrap;

namespace UserData;

/// <summary>
/// The account as the first versions of the game kept it in the cloud: a file for each record. Nobody writes them any more. If one of
/// them is missing, or still on its way, the others are no account.
/// </summary>
public static class OldCloudFiles
{
    /// <summary>They count as one save.</summary>
    public const string Id = nameof(OldCloudFiles);

    private static readonly string[] Records =
    [
        "GameSettings", "ProfileUserData", "TutorialUserData", "ReadyEnterInGameData", "AdsLimitUserData", "DefenseWorldUserData",
        "RiftInfiltrationUserData", "RaidUserData", "LabUserData", "WorkshopUserData", "MatForgeUserData", "TroopUserData", "RcrUserData",
        "StrategicTargetUserData", "ShopUserData", "ColonyUserData", "ArchiveUserData", "ObservedData", "PowerEventData",
        "TriggerPackageUserData", "InventoryCurrencyUserData", "InventoryWeaponUserData", "InventoryRcrTacticalWeaponUserData",
        "InventoryRcrBaseWeaponUserData", "InventoryChipBrainUserData", "InventoryChipOrganUserData", "InventoryChipNeuroUserData",
        "InventoryChipBodyUserData", "InventoryMatSolaMetallumUserData", "InventoryMatVoidpteraUserData", "InventoryUnlockUserData",
    ];

    /// <summary>Null unless there is a whole account.</summary>
    public static async Task<CloudSave?> Read()
    {
        var users = ServerConfig.GetDB().Child("Users");
        JsonObject? latest = null;
        foreach (var user in await users.List()) // more than one where two machines came to the folder at the same time
        {
            if (await TryRead(users.Child(user)) is { } found && TimeOf(found) > TimeOf(latest))
                latest = found;
        }
        return latest == null ? null : CloudSave.Make(new CloudPast { Revision = -1, Saves = [Id] }, latest, TimeOf(latest));
    }

    private static async Task<JsonObject?> TryRead(CloudNode user)
    {
        try
        {
            return await user.Read() is { } json && JsonNode.Parse(json) is JsonObject found && Array.TrueForAll(Records, found.ContainsKey)
                ? found : null;
        }
        catch (IOException incomplete)
        {
            Log.Warning(incomplete.Message);
            return null;
        }
    }

    private static double TimeOf(JsonObject? account) =>
        account?[nameof(ProfileUserData)]?[nameof(BaseUserData.LastUpdateTime)]?.GetValue<double>() ?? -1;
}
