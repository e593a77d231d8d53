namespace InGame.System;

/// <summary>Which teams count as allies of which. One-way: A may help B without thanks.</summary>
public class AllianceSystem
{
    public Dictionary<int, Relationship> RelationshipByTeam { get; set; } = [];

    /// <summary>Makes a team known, allied with itself.</summary>
    public void AddTeam(int team)
    {
        if (!RelationshipByTeam.ContainsKey(team))
            RelationshipByTeam[team] = new Relationship { Allies = { team } };
    }

    public void AddAlliance(int team, params int[] allies)
    {
        AddTeam(team);
        RelationshipByTeam[team].Allies.UnionWith(allies);
    }

    public void RemoveAlliance(int team, params int[] allies)
    {
        if (RelationshipByTeam.TryGetValue(team, out var relationship))
            relationship.Allies.ExceptWith(allies);
    }

    /// <summary>A team that nobody has entered is allied with itself alone.</summary>
    public bool IsAlliance(int sourceTeam, int targetTeam)
        => RelationshipByTeam.TryGetValue(sourceTeam, out var relationship)
            ? relationship.Allies.Contains(targetTeam)
            : sourceTeam == targetTeam;

    public void Clear() => RelationshipByTeam.Clear();
}

public class Relationship
{
    public HashSet<int> Allies { get; } = [];
}
