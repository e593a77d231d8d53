using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>
/// Players' files hold the names of records and their members, the numbers of enums and the ids of items. Whoever renames
/// or renumbers one takes from every player what stands there, and nothing else would notice.
/// </summary>
public sealed class SavedNamesTests
{
    private readonly HashSet<string> _names = [];
    private readonly HashSet<Type> _seen = [];

    [Fact]
    public void WhatPlayersHaveSavedIsStillCalledTheSame()
    {
        using var game = TestGame.Open();
        var records = typeof(BaseUserData).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(BaseUserData)) && !type.IsAbstract);
        foreach (var type in records.Append(typeof(Identity)).Append(typeof(CloudPast)))
            Collect(type);
        foreach (var (name, _) in JsonNode.Parse(CloudSave.Make(new CloudPast(), [], savedAt: 0).ToJson())!.AsObject())
            _names.Add($"CloudSave.{name}");
        foreach (var item in Table.Items.ItemMap.Values)
            _names.Add($"item {item.Id} = {item.Key}");
        foreach (var troop in Table.Troops.Items)
            _names.Add($"troop {troop.Id} = {troop.NameKey}");

        NameList.AssertSame("saved-names.txt", _names,
            gone: "Players lose what their files hold under these names",
            added: "New names. Add them to saved-names.txt, and they are kept from now on");
    }

    /// <returns>how a member tells that it holds this</returns>
    private string Collect(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var kind = SerializeHelper.SerializerSettings.GetTypeInfo(type);
        if (kind.ElementType is { } element)
            return kind.KeyType is { } key ? $"{Collect(element)} by {Collect(key)}" : $"{Collect(element)}[]";
        if (!_seen.Add(type))
            return type.Name;

        if (type.IsEnum)
        {
            foreach (var value in Enum.GetValues(type))
                _names.Add($"{type.Name} {value:D} = {value}");
        }
        if (kind.Kind != JsonTypeInfoKind.Object)
            return type.Name;

        foreach (var member in kind.Properties.Where(static member => member.Get != null))
            _names.Add($"{type.Name}.{member.Name}: {Collect(member.PropertyType)}");

        // A number that is saved often stands for an enum, which a member beside it tells.
        foreach (var member in type.GetProperties().Where(static member => member.PropertyType.IsEnum))
            Collect(member.PropertyType);
        return type.Name;
    }
}
