namespace UserData;

/// <summary>How the player answered when he was asked for a review.</summary>
public enum ReviewState { None = -1, ReviewDone, ReviewSkip }

/// <summary>Who the player is, which machine saved him last, and his level.</summary>
public sealed class ProfileUserData : BaseUserData
{
    public ReviewState ReviewState { get; set; } = ReviewState.None;

    public bool IsBan { get; set; }

    public string? DeviceName { get; set; }

    public string? DeviceUniqueIdentifier { get; set; }

    /// <summary>With the service that knows players.</summary>
    public string? Id { get; set; }

    public string? Name { get; set; }

    /// <summary>With the cloud.</summary>
    public string? UId { get; set; }

    /// <summary>From 0.</summary>
    public int Level { get; set; }

    /// <summary>Within the level.</summary>
    public int Exp { get; set; }

    public double FirstLoginTime { get; set; }

    public Table.LevelUser LevelUserTable => Table.LevelUser.ItemMap[Level];

    public int MaxExp => LevelUserTable.MaxExp;

    public bool IsMaxLevel => MaxExp < 0;

    public bool CanLevelUp => !IsMaxLevel && Exp >= MaxExp;

    public override void KeepWithin(Limits limits)
    {
        Level = limits.Within(Level, 0, Table.LevelUser.Items[^1].Level);
        Exp = limits.Within(Exp, 0, int.MaxValue);
        FirstLoginTime = limits.Begun(FirstLoginTime);
        LastNetSaveTime = limits.Begun(LastNetSaveTime); // the settings show it
    }

    public ProfileUserData Copy() => (ProfileUserData)MemberwiseClone();
}
