namespace UserData;

/// <summary>The offers that have opened. They stay here when their time is over, so none opens twice.</summary>
public sealed class TriggerPackageUserData : BaseUserData
{
    public Dictionary<string, TriggerPackageData> TriggerPackageDataDic { get; set; } = [];

    public override void KeepWithin(Limits limits)
    {
        foreach (var offer in TriggerPackageDataDic.Values)
            offer.TimeUntil = limits.Due(offer.TimeUntil, Table.ShopInApp.ItemMap.GetValueOrDefault(offer.Id)?.ActiveTimeM ?? 0);
    }

    public void Add(TriggerPackageData offer) => TriggerPackageDataDic.Add(offer.Id, offer);

    public bool Has(string id) => TriggerPackageDataDic.ContainsKey(id);

    public bool IsAvailable(string id) => TriggerPackageDataDic.GetValueOrDefault(id) is { IsAvailable: true };
}

public sealed class TriggerPackageData
{
    /// <summary>The row of <c>Table.ShopInApp</c>.</summary>
    public string Id { get; set; } = "";

    public double TimeUntil { get; set; }

    public bool IsAvailable => TimeUntil >= Utility.GetTime();

    public Table.ShopInApp ShopInAppTable => Table.ShopInApp.ItemMap[Id];
}
