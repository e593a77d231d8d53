namespace Config;

/// <summary>What designers tune in how battle and lobby look: colours, curves, offsets ("Config/Config" in the assets).</summary>
public sealed class ConfigAsset
{
    private static ConfigAsset? _instance;

    /// <summary>Read when it is first asked for, then kept.</summary>
    public static ConfigAsset Instance => _instance ??= Load();

    /// <summary>Anew.</summary>
    public static ConfigAsset Load() => ConfigJson.Load<ConfigAsset>("Config/Config");

    public static string Version => Application.Version;

    public static int VersionStrToInt => Utility.GetVersionInt(Version);

    /// <summary>How a jump spends its way up: shares of the height at times.</summary>
    public Curve JumpUpHeightCurve { get; init; } = new();

    /// <summary>How a jump spends its way down.</summary>
    public Curve JumpDownHeightCurve { get; init; } = new();

    public List<TintConfig> TintConfigs { get; init; } = [];

    public Dictionary<TroopType, Color> TroopTypeColor { get; init; } = [];

    /// <summary>Text colours of modules and expansions without a weapon of their own.</summary>
    public Dictionary<GradeType, ITmpColor> GradeGradient { get; init; } = [];

    /// <summary>Text colour of those that belong to a weapon.</summary>
    public ITmpColor? WeaponTmpGradient { get; init; }

    public Dictionary<MutationGroupType, Color> MutationTypeColor { get; init; } = [];

    public Dictionary<TacticalWeaponType, Color> TacticalWeaponTypeColor { get; init; } = [];

    /// <summary>World units between the pointer and the place that a dragged troop goes to, up the screen.</summary>
    public float DragMoveOffset { get; init; } = 1f;

    /// <summary>The same for a skill's target, in units of the screen.</summary>
    public float DragTargetingOffset { get; init; } = 50f;

    /// <summary>The flat colour of an actor's silhouette.</summary>
    public Color SilhouetteMaterial { get; init; }

    /// <summary>Real seconds before the last step of that tutorial.</summary>
    public float TutorialHeavyShielderDelayTime { get; init; } = 10f;
}
