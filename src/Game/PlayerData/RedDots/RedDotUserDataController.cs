namespace UserData;

/// <summary>Rules light the dots; screens read them, and put them out when the player has looked.</summary>
public sealed class RedDotUserDataController : BaseUserDataController<RedDotUserData>
{
    public override bool UseNet => false;

    /// <summary>
    /// Nobody can look at what isn't there: earlier versions left the marks of merged chips behind, and the marks stay when the
    /// cloud's progress, which may lack a troop or a mutation, takes the place of this machine's.
    /// </summary>
    public override void Check()
    {
        var hasChanged = false;
        foreach (var (type, marks) in _data.RedDotDic.ToList())
        {
            if (marks.RemoveAll(mark => !IsThere(type, mark)) == 0)
                continue;
            if (marks.Count == 0)
                _data.Remove(type);
            hasChanged = true;
        }
        if (hasChanged)
            Save();
    }

    public bool IsRedDot(RedDotType type) => _data.Has(type);

    public bool IsRedDot(RedDotType type, string baseKey, string? subKey = null) => _data.Contains(type, baseKey, subKey);

    /// <param name="subKey">Negative: any.</param>
    public bool IsRedDot(RedDotType type, int baseKey, int subKey) => IsRedDot(type, $"{baseKey}", subKey < 0 ? null : $"{subKey}");

    public void AddRedDot(RedDotType type)
    {
        if (_data.RedDotDic.TryAdd(type, []))
            Save();
    }

    public void AddRedDot(RedDotType type, string baseKey, string? subKey = null)
    {
        if (_data.Contains(type, baseKey, subKey))
            return;
        _data.RedDotDic.TryAdd(type, []);
        _data.RedDotDic[type].Add(new RedDotData { BaseKey = baseKey, SubKey = subKey });
        Save();
    }

    public void AddRedDot(RedDotType type, int baseKey, int subKey) => AddRedDot(type, $"{baseKey}", $"{subKey}");

    /// <summary>With all its marks.</summary>
    public void RemoveRedDot(RedDotType type)
    {
        _data.Remove(type);
        Save();
    }

    public void RemoveRedDot(RedDotType type, string baseKey, string? subKey = null)
    {
        if (_data.Remove(type, baseKey, subKey))
            Save();
    }

    public void RemoveRedDot(RedDotType type, int baseKey, int subKey) => RemoveRedDot(type, $"{baseKey}", $"{subKey}");

    public override Task<bool> SaveToLocal()
    {
        Announce(GameSystemEventType.RedDotUpdated);
        return base.SaveToLocal();
    }

    private bool IsThere(RedDotType type, RedDotData mark) => type switch
    {
        RedDotType.Inventory => mark.BaseKey == RedDatStringKey.Barracks_TabUpgradeChip || Inventory.GetItem(mark.BaseKey) != null,
        RedDotType.Barracks => UserData.Troops.TroopDataList.Exists(troop => $"{troop.TroopId}" == mark.SubKey),
        RedDotType.Lab => UserData.Lab.LabUserDataList.Any(group => group.MutationDataList.Exists(it => $"{it.Type}" == mark.SubKey)),
        _ => true,
    };
}
