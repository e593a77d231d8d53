using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace UserData;

/// <summary>
/// Writes a blank of all that a record can hold, and throws the texts away. The first text of each kind takes longer than a frame,
/// and most kinds are first saved in the middle of a battle. It touches nothing of the game, so any thread may do it.
/// </summary>
public static class RecordRehearsal
{
    private static JsonSerializerOptions Settings => SerializeHelper.SerializerSettings;

    public static void Run()
    {
        Settings.MakeReadOnly();
        var seen = new HashSet<Type>();
        foreach (var type in typeof(BaseUserData).Assembly.GetTypes())
        {
            if (type.IsSubclassOf(typeof(BaseUserData)) && !type.ContainsGenericParameters)
                Write(type, seen);
        }
    }

    private static void Write(Type type, HashSet<Type> seen)
    {
        if (!seen.Add(type))
            return;
        var kind = Settings.GetTypeInfo(type);
        foreach (var member in kind.Properties.Where(static member => member.Get != null))
            Write(member.PropertyType, seen);
        if (kind.ElementType is { } element)
            Write(element, seen);
        if (MakeBlank(type) is { } blank)
            JsonSerializer.Serialize(blank, kind);
    }

    /// <summary>Without its constructor, which may ask tables or dice. Lists and maps get one entry.</summary>
    private static object? MakeBlank(Type type)
    {
        if (type == typeof(string) || type == typeof(object))
            return "";
        if (type.IsAbstract)
            return null;
        if (type.IsArray)
            return Array.CreateInstanceFromArrayType(type, 1);
        var kind = Settings.GetTypeInfo(type);
        if (kind.ElementType is not { } element)
            return RuntimeHelpers.GetUninitializedObject(type);

        var many = kind.CreateObject?.Invoke();
        if (many is IDictionary map)
            map[MakeBlank(kind.KeyType!)!] = MakeBlank(element);
        else
            (many as IList)?.Add(MakeBlank(element));
        return many;
    }
}
