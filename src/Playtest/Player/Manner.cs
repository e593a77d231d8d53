namespace Quarnel.Playtest;

/// <summary>How the scripted player plays. In every manner he starts waves and answers what he is asked.</summary>
public sealed record Manner
{
    public Senses Senses { get; init; } = Senses.Sharp;

    /// <summary>Places and moves his troops, and aims their skills.</summary>
    public bool Fights { get; init; } = true;

    /// <summary>Without it he fights by moving alone.</summary>
    public bool Aims { get; init; } = true;

    /// <summary>Sends to the enemy whoever can't reach one. That costs the move with which he would dodge a boss's next blow.</summary>
    public bool JoinsIn { get; init; } = true;

    /// <summary>Now and then pauses, looks into another window, changes the speed, withdraws an aim, or gives up.</summary>
    public bool Fidgets { get; init; }

    /// <summary>Sends his troops about as often and as far as they will go.</summary>
    public bool IsRestless { get; init; }

    public bool Revives { get; init; }

    /// <summary>The game's speed that he chooses, from 0; none leaves it as it is.</summary>
    public int? SpeedStep { get; init; }
}
