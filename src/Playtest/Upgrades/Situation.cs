namespace Quarnel.Playtest;

/// <summary>A battle that is staged to give upgrades their occasion: the first stage of an early region, and more.</summary>
/// <param name="Seconds">real ones, after which it is left</param>
public sealed record Situation(string Name, int Seconds)
{
    /// <summary>The cheapest first: most upgrades need no other. An upgrade that has no occasion in any wants a new one here.</summary>
    public static IReadOnlyList<Situation> All { get; } =
    [
        new("a skirmish", 25) { Crowd = 8, IsArmed = false },
        new("a hard fight", 70) { Crowd = 14, EnemyLevel = 120, HasAllKinds = true, Wounds = true },
        new("an ordeal", 70) { Crowd = 8, EnemyLevel = 60, HasBoss = true, Torments = true, Wounds = true, IsRestless = true },
        new("a brawl", 90) { Crowd = 9, Level = 10, IsBrawl = true, Wounds = true, IsRestless = true, HasAllModules = true },
        new("a fight of its bearer alone", 90) { Crowd = 5, Wounds = true, IsAlone = true, IsRestless = true },
        new("a fight with all other modules", 70) { Crowd = 16, EnemyLevel = 300, HasAllKinds = true, Wounds = true, HasAllModules = true },
        new("a fight alone with all other modules", 90)
        {
            Crowd = 10, Wounds = true, IsAlone = true, HasAllModules = true, IsRestless = true,
        },
        new("a siege", 120) { Crowd = 7, IsSiege = true, HasAllModules = true, IsRestless = true },
        new("a few who take many hits", 90) { Crowd = 2, EnemyLevel = 400, Level = 0 },
        new("a long fight", 200) { Crowd = 10, EnemyLevel = 30, HasAllKinds = true },
        new("several stages", 300) { Level = 25, Wounds = true, HasOffers = true },
        new("a last stage and its pay", 400) { Level = 25, IsLastStage = true },
    ];

    public int Level { get; init; } = 3;

    /// <summary>Further enemies come while there are fewer. Then the stage doesn't end, and the fallen get up again.</summary>
    public int Crowd { get; init; }

    public int EnemyLevel { get; init; }

    /// <summary>Flyers, elites and bosses too.</summary>
    public bool HasAllKinds { get; init; }

    /// <summary>The further enemies hardly die, so that marks and states gather on them.</summary>
    public bool IsSiege { get; init; }

    /// <summary>Now and then a troop is nearly dead, and the rover badly worn.</summary>
    public bool Wounds { get; init; }

    /// <summary>One of the further enemies is a boss, whose blows reach the squad.</summary>
    public bool HasBoss { get; init; }

    /// <summary>The squad is stunned, and suffers several harmful effects at once.</summary>
    public bool Torments { get; init; }

    /// <summary>The further enemies come in the midst of the squad, so that who runs runs into them.</summary>
    public bool IsBrawl { get; init; }

    /// <summary>Of squad modules; kill points buy none in a trial.</summary>
    public bool HasOffers { get; init; }

    /// <summary>Every free hand holds a weapon, so that there are skills.</summary>
    public bool IsArmed { get; init; } = true;

    public bool IsAlone { get; init; }

    /// <inheritdoc cref="Manner.IsRestless"/>
    public bool IsRestless { get; init; }

    /// <summary>For what only feeds on others: on shields, burns, marks.</summary>
    public bool HasAllModules { get; init; }

    public bool IsLastStage { get; init; }
}
