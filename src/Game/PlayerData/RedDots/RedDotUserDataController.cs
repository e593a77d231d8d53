namespace UserData;

/// <summary>Rules light the dots; screens read them, and put them out when the player has looked.</summary>
public sealed class RedDotUserDataController : BaseUserDataController<RedDotUserData>
{
    public override bool UseNet => false;

    /// <summary>Earlier versions left the marks of merged chips behind.</summary>
    public override void Check()
    {
        if (_data.RedDotDic.GetValueOrDefault(RedDotType.Inventory) is not { } marks
            || marks.RemoveAll(mark => mark.BaseKey != RedDatStringKey.Barracks_TabUpgradeChip && Inventory.GetItem(mark.BaseKey) == null) == 0)
        {
            return;
        }
        if (marks.Count == 0)
            _data.Remove(RedDotType.Inventory);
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
}
