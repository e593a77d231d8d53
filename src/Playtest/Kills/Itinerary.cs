namespace Quarnel.Playtest;

/// <summary>What the <see cref="Passenger"/> is to bring about in one life of the program.</summary>
/// <param name="Hours">by which the clock is ahead, so that there is something to collect</param>
public sealed record Itinerary(int Seed, Moment Goal, bool IsRift, int Hours)
{
    public const string Variable = "QUARNEL_ITINERARY";

    public bool NeedsBattle => Goal >= Moment.Entering;
}

/// <summary>One line from the passenger to his killer.</summary>
public sealed record Message(MessageKind Kind, string Text);

public enum MessageKind
{
    /// <summary>The fingerprint of the books at the start.</summary>
    Found,

    /// <summary>That of a frame which is about to be written.</summary>
    Closed,

    /// <summary>The next frame has begun, so the last must be on the disk.</summary>
    Written,

    /// <summary>A <see cref="Moment"/>, and after a blank the scene.</summary>
    Happened,
    Fault,

    /// <summary>The answer to a killer who has waited in vain.</summary>
    Stuck,
}
