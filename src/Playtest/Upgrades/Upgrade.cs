namespace Quarnel.Playtest;

/// <summary>Something that a player can earn, and how to play the same battle with it and without.</summary>
/// <param name="Give">it, and all that it needs</param>
/// <param name="TakeAway">only itself</param>
public sealed record Upgrade(UpgradeKind Kind, string Name, Action<BaseModePlayerState> Give, Action<BaseModePlayerState> TakeAway)
{
    /// <summary>The troops that it is meant for.</summary>
    public List<Table.Actors> Bearers { get; init; } = Content.Troops;

    /// <summary>Where it is offered. With both it is played in a region.</summary>
    public IReadOnlyList<ModeType> Modes { get; init; } = [ModeType.Defense, ModeType.Rift];

    public bool IsForRift => !Modes.Contains(ModeType.Defense);

    /// <summary>Taken away, it leaves nothing: all such upgrades can be held against the same battles.</summary>
    public bool NeedsNothing { get; init; }

    /// <summary>For one that was taken out of a table.</summary>
    public Action? PutBack { get; init; }
}
