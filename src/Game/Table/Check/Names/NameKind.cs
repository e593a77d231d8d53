/*
 * Defines the sorts of things that a table cell can name, each as a word for messages and a test
 * that tells whether a name exists. `NameRule` and `ConfigRules` hand cell values to `Find`, which
 * runs the test and makes a finding on the row when it fails. Tests that ask the tables do so at
 * the time of the call, so these must be loaded by then.
 */
using System.Globalization;

namespace Quarnel;

/// <summary>A sort of thing that a cell can name.</summary>
/// <param name="What">"skill"</param>
public sealed record NameKind(string What, Func<string, bool> Exists)
{
    /// <summary>
    /// `ById` cuts the text at the first '(' and parses what stands before it: "101(3)" looks up
    /// 101, and "abc" counts as missing without reaching the table.
    /// </summary>
    public static readonly NameKind Actor = ById("actor", id => Table.Actors.ItemMap.ContainsKey(id));
    /// <summary>
    /// A troop that exists but isn't playable fails too.
    /// </summary>
    public static readonly NameKind PlayableTroop = ById("playable troop",
        id => Table.Troops.ItemMap.TryGetValue(id, out var troop) && troop.isPlayable);
    public static readonly NameKind Item = ById("item", id => Table.Items.ItemMap.ContainsKey(id));
    public static readonly NameKind Skill = new("skill", id => Table.UnitSkills.ItemMap.ContainsKey(id));
    public static readonly NameKind BuffType = new("buff type", id => Table.BuffType.ItemMap.ContainsKey(id));
    public static readonly NameKind Sound = new("sound", id => Table.Sounds.ItemMap.ContainsKey(id));
    public static readonly NameKind Text = new("text", LocalizationManager.HasText);

    public static readonly NameKind Sprite = new("sprite", SpriteNames.Exists);
    public static readonly NameKind Template = new("template", Templates.Exists);
    public static readonly NameKind Tree = new("tree", name => TreeDefinition.Find(name) != null);
    public static readonly NameKind SoundFile = new("sound file", name => Assets.FindFile(name, ".ogg", ".wav") != null);

    /// <returns>null when the name is good</returns>
    public Finding? Find(TableFileRow row, string column, string name) =>
        Exists(name) ? null : row.Fault(column, $"there is no {What} '{name}'");

    /// <summary>Reads "101", and "101(3)" where a count or a weight stands beside it.</summary>
    public static NameKind ById(string what, Func<int, bool> exists) =>
        new(what, text => int.TryParse(text.Split('(')[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) && exists(id));

    /// <summary>
    /// Names must match exactly, upper and lower case included.
    /// </summary>
    public static NameKind OneOf(string what, params string[] names) => new(what, names.Contains);
}
