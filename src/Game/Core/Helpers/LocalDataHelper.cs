/*
 * Stores a value as JSON in the preferences under its type's short name, so two types of equal
 * name share one entry.
 */
using UserData;

namespace Quarnel;

/// <summary>Keeps one value of each type on this machine.</summary>
public static class LocalDataHelper
{
    public static T? LoadData<T>()
    {
        var json = PlayerServices.Preferences.GetString(typeof(T).Name);
        // An empty text holds no JSON to parse, so it gives the default.
        return json.Length == 0 ? default : SerializeHelper.FromJson<T>(json);
    }

    public static void SaveData<T>(T value)
    {
        PlayerServices.Preferences.SetString(typeof(T).Name, SerializeHelper.ToJson(value));
        PlayerServices.Preferences.Save();
    }
}
