namespace UserData;

/// <summary>The choice of a squad, kept so that leaving the screen or the game neither loses it nor gives new rolls.</summary>
public sealed class ReadyEnterInGameData : BaseUserData
{
    /// <summary>The chosen slot of the world map; -1 for none.</summary>
    public int Index = -1;

    // A list that is null comes back empty after a restart: the two mean the same.
    public List<Troop>? CandidateTroops = [];
    public List<Troop>? Troops = [];
    public Rcr? Rcr = new();

    /// <summary>Of every kind, in this preparation.</summary>
    public int RerollCount;

    /// <summary>Since <see cref="RefreshTimeFreeRerollCount"/>, over all preparations.</summary>
    public int TotalUsingFreeRerollCount;
    public double RefreshTimeFreeRerollCount;
    public bool IsPreparing;
    public int AdsRerollCount;
    public int FreeRerollCount;
    public int PayRerollCount;

    public override void KeepWithin(Limits limits) => RefreshTimeFreeRerollCount = limits.Daily(RefreshTimeFreeRerollCount);

    public ReadyEnterInGameData Copy()
    {
        var copy = (ReadyEnterInGameData)MemberwiseClone();
        copy.CandidateTroops = CandidateTroops?.ConvertAll(troop => troop.Copy());
        copy.Troops = Troops?.ConvertAll(troop => troop.Copy());
        copy.Rcr = Rcr?.Copy();
        return copy;
    }
}
