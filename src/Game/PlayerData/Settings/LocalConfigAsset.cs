using UserData;

namespace Config;

/// <summary>Switches of this build, and the squad that test battles are fought with ("Config/LocalConfig" in the assets).</summary>
public sealed class LocalConfigAsset
{
    private static LocalConfigAsset? _instance;

    public static LocalConfigAsset Instance => _instance ??= Load();

    /// <summary>Anew.</summary>
    public static LocalConfigAsset Load() => ConfigJson.Load<LocalConfigAsset>("Config/LocalConfig");

    public DummyInGameData? DummyInGameData { get; init; }

    public bool ShowFrameRate { get; init; } = true;

    /// <summary>Where the game can be rated and updated. Like the next two it may be empty: then nothing leads there.</summary>
    public string StoreLink { get; set; } = "";

    public string CommunityLink { get; set; } = "";

    public string SupportMailAddress { get; set; } = "";

    /// <summary>Which films the provider of advertisements is asked for.</summary>
    public string RewardedAdUnitId { get; init; } = "sponsor";

    /// <summary>Off, every tutorial counts as cleared and the game opens in the lobby.</summary>
    public bool CanShowTutorial { get; set; } = true;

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
    private const int LastMutationLevel = 98;
    private const int WeaponLevel = 6;

    public List<Unit> Units { get; init; } = [];

    public List<SquadModule> SquadModules { get; init; } = [];

    public List<WorkshopTechnology> WorkshopTechnologies { get; init; } = [];

    public UserData.Rcr Rcr { get; init; } = new();

    /// <summary>All that the lab can ever unlock, fully evolved.</summary>
    public List<Mutation> MutationPool =>
    [
        .. Table.Mutation.Items.Where(row => row.Level <= LastMutationLevel)
            .Select(row => new Mutation { Type = row.ID, SubTypes = [.. row.SubTypes.Where(sub => sub != MutationSubType.None)] }),
    ];

    public List<WeaponInfo> WeaponPool => [.. Table.Weapons.Items.Select(row => new WeaponInfo { Id = row.Id, Level = WeaponLevel })];

    public sealed class Unit
    {
        public int Id { get; init; }

        public int Level { get; init; }

        public GradeType Grade { get; init; }

        public List<Mutation> Mutations { get; init; } = [];

        public List<WeaponInfo> WeaponInfos { get; init; } = [];

        public List<UpgradeChipInfo> UpgradeChips { get; init; } = [];
    }
}
