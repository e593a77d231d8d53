namespace UserData;

/// <summary>The red dots that are lit.</summary>
public sealed class RedDotUserData : BaseUserData
{
    /// <summary>A type that stands here is lit, even with no marks of its own.</summary>
    public Dictionary<RedDotType, List<RedDotData>> RedDotDic { get; set; } = [];

    public bool Has(RedDotType type) => RedDotDic.ContainsKey(type);

    public bool Contains(RedDotType type, string baseKey, string? subKey) => IndexOf(type, baseKey, subKey) >= 0;

    public bool Remove(RedDotType type) => RedDotDic.Remove(type);

    /// <summary>Removes the first mark that matches, and the type with its last.</summary>
    public bool Remove(RedDotType type, string baseKey, string? subKey)
    {
        var index = IndexOf(type, baseKey, subKey);
        if (index < 0)
            return false;
        RedDotDic[type].RemoveAt(index);
        if (RedDotDic[type].Count == 0)
            Remove(type);
        return true;
    }

    private int IndexOf(RedDotType type, string baseKey, string? subKey)
        => RedDotDic.TryGetValue(type, out var marks) ? marks.FindIndex(mark => mark.Matches(baseKey, subKey)) : -1;
}

public sealed class RedDotData
{
    public string BaseKey { get; set; } = "";

    public string? SubKey { get; set; }

    /// <summary>Who asks without a sub key means any.</summary>
    public bool Matches(string baseKey, string? subKey) => BaseKey == baseKey && (subKey == null || (SubKey != "" && SubKey == subKey));
}
