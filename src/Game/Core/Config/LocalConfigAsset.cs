namespace Config;

/// <summary>Switches of this build, and the squad that test battles are fought with ("Config/LocalConfig" in the assets).</summary>
public sealed class LocalConfigAsset
{
    private static LocalConfigAsset? _instance;

    public static LocalConfigAsset Instance => _instance ??= ConfigJson.Load<LocalConfigAsset>("Config/LocalConfig");

    public DummyInGameData? DummyInGameData { get; init; }

    public bool ShowFrameRate { get; init; } = true;

    /// <summary>Where the game can be rated and updated. Like the next two it may be empty: then nothing leads there.</summary>
    public string StoreLink { get; set; } = "";

    public string CommunityLink { get; set; } = "";

    public string SupportMailAddress { get; set; } = "";

    /// <summary>Which films the provider of advertisements is asked for.</summary>
    public string RewardedAdUnitId { get; init; } = "sponsor";

    public bool CanShowTutorial => true;

    /// <summary>Would keep the records out of the cloud.</summary>
    public bool IsNetUseDataLock => false;

    /// <summary>Whether the operators' word on versions counts.</summary>
    public bool CheckServerSetting => true;

    /// <summary>Whether battles give squad modules.</summary>
    public bool HasSquadModule => true;

    public bool HasMutation => true;
}

/// <summary>The squad of test battles.</summary>
public sealed class DummyInGameData
{
    public List<Unit> Units { get; init; } = [];

    public sealed class Unit
    {
        public int Id { get; init; }

        public int Level { get; init; }

        public int Grade { get; init; }
    }
}
