/*
 * Turns a name or path into the text of an asset, and that text into a world, rift or stage.
 * GetAddress cuts the path to the address that TextAssets is asked for, and Parse reports bad JSON
 * as a ModeDataException. A world or rift can't do without its own file, so LoadRoot throws, while
 * LoadStage logs the failure and gives null, so that one bad stage doesn't stop the rest.
 */
using System.Text.Json;
using UserData;

namespace InGame;

/// <summary>Reads the files of worlds, rifts and stages. Nothing is kept: what it gives belongs to the caller.</summary>
public static partial class ModeDataHelper
{
    public const string ExtensionField = "json";

    /// <summary>
    /// Builds the paths and also marks, in GetAssetPath, where an asset's address begins.
    /// </summary>
    private const string Folder = "ModeDefense";

    /// <summary>
    /// A copy, so that ignoring case here leaves the shared settings as they are.
    /// </summary>
    private static readonly JsonSerializerOptions Settings = new(SerializeHelper.SerializerSettings) { PropertyNameCaseInsensitive = true };

    public static string ModeStageDataPath => $"{Assets.Root}/{Folder}/Stage";

    public static string ModeDefenseWorldDataPath => $"{Assets.Root}/{Folder}/World";

    public static string ModeRiftInfiltrationDataPath => $"{Assets.Root}/{Folder}/RiftInfiltration";

    public static string GetModeDefenseWorldDataPath(string name) =>
        $"{ModeDefenseWorldDataPath}/{IModeDefenseData.GetFolderAndFileName(name)}.{ExtensionField}";

    public static string GetModeRiftInfiltrationDataPath(string name) =>
        $"{ModeRiftInfiltrationDataPath}/{IModeDefenseData.GetFolderAndFileName(name)}.{ExtensionField}";

    /// <summary>
    /// The name goes in unchanged, unlike those of worlds and rifts, which pass through
    /// GetFolderAndFileName first.
    /// </summary>
    public static string GetModeDefenseStageDataPath(string? name) => $"{ModeStageDataPath}/{name}.{ExtensionField}";

    /// <summary>With its stages. One whose file is missing or damaged is logged, and leaves its group empty.</summary>
    /// <exception cref="ModeDataException">Its own file is missing, or no proper JSON.</exception>
    public static ModeDefenseWorldData2 GetDefenseWorldData(string key)
    {
        var world = LoadStages(LoadRoot<ModeDefenseWorldData2>(GetModeDefenseWorldDataPath(key)));
        foreach (var group in world.StageGroupDataList)
        {
            // Must follow LoadStages, where SetStageData clears these names if the group's own
            // stage didn't load. A meeting that fails still adds its null, which keeps both lists
            // in step by index. AddMeetStageData won't do here: it would change the list of names
            // during the loop over it.
            foreach (var name in group.MeetStageDataNameList)
                group.MeetStageDataList.Add(LoadStage<ModeDefenseMeetStageData>(name));
        }
        return world;
    }

    /// <inheritdoc cref="GetDefenseWorldData"/>
    public static ModeRiftInfiltrationData GetRiftInfiltrationData(string key) =>
        LoadStages(LoadRoot<ModeRiftInfiltrationData>(GetModeRiftInfiltrationDataPath(key)));

    /// <summary>
    /// Parses the world's own file on every call, but loads none of its stages.
    /// </summary>
    public static int GetDefenseWorldLevel(string key) => LoadRoot<ModeDefenseWorldData2>(GetModeDefenseWorldDataPath(key)).Expeditionlevel;

    public static int GetDefenseWorldMemberCount(string key) =>
        LoadRoot<ModeDefenseWorldData2>(GetModeDefenseWorldDataPath(key)).TroopsCount;

    public static string? GetDefenseWorldMapName(string key) =>
        LoadRoot<ModeDefenseWorldData2>(GetModeDefenseWorldDataPath(key)).DefaultMapName;

    /// <summary>The path below the assets folder, as faults name it.</summary>
    public static string GetAssetPath(string path) => path[Math.Max(path.LastIndexOf(Folder + '/', StringComparison.Ordinal), 0)..];

    public static string? LoadTextDataConvert(string path)
    {
        if (FindText(path) is { } text)
            return text;
        Log.Error("LoadTextDataConvert Error : " + GetAddress(path));
        return null;
    }

    /// <summary>The text must say it without a blank after the colon.</summary>
    public static DefenseStageType GetStageType(string text) =>
        text.Contains("\"StageType\":0") ? DefenseStageType.Wave
        : text.Contains("\"StageType\":1") ? DefenseStageType.Meet
        : DefenseStageType.None;

    public static T? LoadJsonConvert<T>(string path) where T : IModeDefenseData =>
        LoadTextDataConvert(path) is { } text ? Parse<T>(text, path) : null;

    /// <summary>None when the file is missing, or of another kind.</summary>
    public static T? LoadJsonConvertStageData<T>(string path) where T : ModeDefenseStageData2 =>
        LoadTextDataConvert(path) is { } text ? ParseStage(text, path) as T : null;

    internal static string? FindText(string path) => TextAssets.Find(GetAddress(path)) is { Length: > 0 } text ? text : null;

    /// <summary>
    /// The kind must be known before parsing, since the base class is abstract and can't be
    /// created. Text that names neither kind gives null.
    /// </summary>
    internal static ModeDefenseStageData2? ParseStage(string text, string path) => GetStageType(text) switch
    {
        DefenseStageType.Wave => Parse<ModeDefenseWaveStageData>(text, path),
        DefenseStageType.Meet => Parse<ModeDefenseMeetStageData>(text, path),
        _ => null,
    };

    internal static T Parse<T>(string text, string path)
    {
        try
        {
            // Text that is just the JSON word null gives no object; throwing inside the try sends
            // it through the same handler as other bad input.
            return SerializeHelper.FromJson<T>(text, Settings) ?? throw new JsonException("There is nothing in it");
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            // Broken syntax is found in the text, a wrong value only in what was made of it: that has a path, but no lines.
            var (line, place) = failure switch
            {
                JsonException { Path: { } member } => (0, member.TrimStart('$', '.')),
                JsonException { LineNumber: { } at, BytePositionInLine: { } letter } => ((int)at + 1, $"letter {letter + 1}"),
                _ => (0, ""),
            };
            // The serializer can append path and line to its message. The finding has its own
            // fields for these, so the message is cut where they start.
            var message = failure.Message.Split([" Path: ", " LineNumber: "], StringSplitOptions.None)[0];
            throw new ModeDataException(new Finding(GetAssetPath(path), line, place, message), failure);
        }
    }

    /// <summary>
    /// A path that ends in ModeDefense/World/a/b.json becomes ModeDefense/World/a/b.
    /// </summary>
    private static string GetAddress(string path) => Path.ChangeExtension(GetAssetPath(path), null);

    private static T LoadRoot<T>(string path) where T : IModeDefenseData =>
        LoadJsonConvert<T>(path) ?? throw new ModeDataException(new Finding(GetAssetPath(path), 0, "", "the file is missing"));

    /// <summary>
    /// Meetings that may replace a stage aren't loaded here; GetDefenseWorldData adds them for
    /// worlds, and a rift goes without.
    /// </summary>
    private static T LoadStages<T>(T root) where T : ModeStageListData
    {
        foreach (var group in root.StageGroupDataList)
            group.SetStageData(LoadStage<ModeDefenseStageData2>(group.StageDataNameList));
        return root;
    }

    /// <summary>
    /// Holds back a ModeDataException only; another kind of failure ends the whole load.
    /// </summary>
    private static T? LoadStage<T>(string? name) where T : ModeDefenseStageData2
    {
        try
        {
            return LoadJsonConvertStageData<T>(GetModeDefenseStageDataPath(name));
        }
        catch (ModeDataException failure)
        {
            Log.Error(failure);
            return null;
        }
    }
}
