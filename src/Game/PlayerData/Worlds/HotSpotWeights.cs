namespace UserData;

/// <summary>Each clear moves weight towards the later, harder regions, so that the map keeps up with the player.</summary>
/// <param name="Step">How much one clear moves.</param>
public readonly record struct HotSpotWeights(int Step, int Min, int Max)
{
    /// <summary>From this region on, one that has nothing left to give takes from the early ones.</summary>
    private const int FirstBorrower = 3;

    public static HotSpotWeights FromConfig() =>
        new(Table.Config.GetIntData("ClearRatioReduce"), Table.Config.GetIntData("HotSpotRatioMin"),
            Table.Config.GetIntData("HotSpotRatioMax"));

    /// <summary>False when the region is to stay on its slot: the main one, or the last once it has all it can get.</summary>
    public bool Shift(HotSpotInfo[] regions, int cleared)
    {
        if (cleared <= 0 || cleared >= regions.Length)
            return false;
        var region = regions[cleared];
        var before = region.Ratio;
        if (cleared == regions.Length - 1)
        {
            if (before >= Max)
                return false;
            region.Ratio = Math.Min(before + Step, Max);
            TakeFromEarly(regions, before + Step > Max ? before + Step - Max : Step);
            return true;
        }

        region.Ratio = Math.Max(before - Step, Min);
        var moved = before - region.Ratio;
        if (moved == 0 && cleared >= FirstBorrower)
            moved = TakeFromEarly(regions, Step);
        PassForward(regions, cleared, moved);
        return true;
    }

    /// <summary>
    /// Answers all that it took. Only when one region can give the whole rest, it answers that one's share: what was scraped off
    /// those before it is gone.
    /// </summary>
    private int TakeFromEarly(HotSpotInfo[] regions, int amount)
    {
        var wanted = amount;
        foreach (var region in regions.Skip(1))
        {
            var spare = Math.Max(region.Ratio - Min, 0);
            if (spare >= amount)
            {
                region.Ratio -= amount;
                return amount;
            }
            region.Ratio -= spare;
            amount -= spare;
        }
        return wanted - amount;
    }

    private void PassForward(HotSpotInfo[] regions, int from, int amount)
    {
        for (var i = from + 1; i < regions.Length && amount > 0; i++)
        {
            var offered = regions[i].Ratio + amount;
            regions[i].Ratio = Math.Min(offered, Max);
            amount = offered - Max;
        }
        if (amount > 0)
            regions[from].Ratio += amount;
    }
}
