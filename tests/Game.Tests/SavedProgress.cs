using System.Reflection;
using System.Text.RegularExpressions;
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>
/// What a test has changed in the player's records must be saved by its end. If it isn't, all screens show it until the player
/// closes the game, and then it is gone.
/// </summary>
internal sealed partial class SavedProgress
{
    /// <summary>They begin each day anew when they are asked, and needn't save that.</summary>
    private static readonly Type[] DailyCounts = [typeof(RaidUserData), typeof(AdsLimitUserData), typeof(ReadyEnterInGameData)];

    /// <summary>Some records are worked out anew at each start: only what has changed since counts.</summary>
    private readonly Dictionary<Type, string> _first = Read();

    /// <returns>a record in two lines: as it is, and as it is saved</returns>
    public string? FindUnsaved()
    {
        if (!GameSystem.IsCreated || GameSystem.Instance is not { IsInitialized: true, Scene.IsTrial: false })
            return null;
        foreach (var (record, live) in Read())
        {
            var saved = WithoutStamps(PlayerServices.Preferences.GetString(record.Name));
            if (live != saved && live != _first[record])
                return $"{record.Name} {live}\nsaved: {saved}";
        }
        return null;
    }

    public static Dictionary<Type, string> Read() => GameSystem.Instance.UserData.AllControllers.Where(static it => it.UseLocal)
        .Select(static it => it.GetType().GetField("_data", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(it)!)
        .Where(static record => !DailyCounts.Contains(record.GetType()))
        .ToDictionary(static record => record.GetType(), static record => WithoutStamps(SerializeHelper.ToJson(record)));

    private static string WithoutStamps(string text) => Stamps().Replace(text, "");

    [GeneratedRegex(",\"(Version|LastUpdateTime|LastNetSaveTime)\":[^,}]*")]
    private static partial Regex Stamps();
}
