using System.Text.Json.Serialization;

namespace InGame;

/// <summary>Numbers that modules and mutations keep through an interruption, each under a key of its own.</summary>
public class SaveValueContainer
{
    [JsonInclude, JsonRequired]
    private Dictionary<string, SaveValues> Values { get; set; } = [];

    public SaveValues GetValuesOrCreate(string key)
    {
        if (!Values.TryGetValue(key, out var values))
            Values[key] = values = new SaveValues();
        return values;
    }

    public SaveValueContainer Copy() => new() { Values = Values.ToDictionary(static it => it.Key, static it => it.Value.Copy()) };
}

/// <summary>A list that grows to whatever place is asked of it.</summary>
public class SaveValues
{
    [JsonInclude, JsonRequired]
    private List<float> Values { get; set; } = [];

    /// <summary>A place beyond the end keeps the default from now on.</summary>
    public float GetOrDefault(int index, float defaultValue) => index < Values.Count ? Values[index] : Set(index, defaultValue);

    public float Set(int index, float value)
    {
        while (Values.Count <= index)
            Values.Add(0f);
        return Values[index] = value;
    }

    public SaveValues Copy() => new() { Values = [.. Values] };
}
