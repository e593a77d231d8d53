using System.Text.RegularExpressions;
using UserData;

namespace Quarnel.Playtest;

/// <summary>
/// What the player has done on all his machines, and which state of the account holds how much of it. Each deed makes a new state,
/// whose number stands in the profile as its experience: the profile's level is the last, which gathers experience for ever.
/// </summary>
public sealed partial class Annals
{
    /// <summary>Of a machine that knows nothing of the player yet.</summary>
    public const int Blank = -1;

    private readonly Dictionary<int, HashSet<int>> _deeds = new() { [Blank] = [] };
    private readonly HashSet<(int State, Type Record, string Text)> _seen = [];
    private readonly HashSet<int> _givenUp = [];

    /// <returns>its number</returns>
    public int AddDeed(int before)
    {
        var state = _deeds.Count;
        _deeds.Add(state, [.. _deeds[before], state]);
        return state;
    }

    /// <summary>Null when the text holds no profile.</summary>
    public static int? FindState(string json) => Profile().Match(json) is { Success: true } found
        ? found.Groups["level"].Value == "0" ? Blank : int.Parse(found.Groups["exp"].Value)
        : null;

    /// <summary>The records were so while the account was in that state.</summary>
    public void Note(int state, Type record, string text) => _seen.Add((state, record, GetSubstance(record, text)));

    public bool WasSo(int state, Type record, string text) => _seen.Contains((state, record, GetSubstance(record, text)));

    /// <summary>The player has been asked, and has chosen.</summary>
    public void GiveUp(int loser, int winner) => _givenUp.UnionWith(_deeds[loser].Except(_deeds[winner]));

    /// <summary>Those in any of the states, unless the player gave them up.</summary>
    public List<int> FindMissing(int state, IEnumerable<int> owed) =>
        [.. owed.SelectMany(it => _deeds[it]).Distinct().Except(_deeds[state]).Except(_givenUp).Order()];

    public bool Contains(int state, int other) => _deeds[state].IsSupersetOf(_deeds[other]);

    /// <summary>A record that was never saved is as it begins. The profile is signed by whoever holds it.</summary>
    private static string GetSubstance(Type record, string text) => record == typeof(ProfileUserData) ? ""
        : Books.GetSubstance(text.Length > 0 ? text : SerializeHelper.ToJson(Activator.CreateInstance(record)!));

    [GeneratedRegex("\"Level\":(?<level>\\d+),\"Exp\":(?<exp>\\d+),\"FirstLoginTime\"")]
    private static partial Regex Profile();
}
