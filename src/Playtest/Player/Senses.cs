namespace Quarnel.Playtest;

/// <summary>How much of the screen the scripted player takes in.</summary>
/// <param name="SecondsBetweenLooks">real ones, as the next</param>
/// <param name="SecondsToNotice">from a warning's first frame to where he knows of it</param>
/// <param name="OverlooksOneIn">so many warnings; 0 is none</param>
public sealed record Senses(float SecondsBetweenLooks, float SecondsToNotice, int OverlooksOneIn)
{
    /// <summary>Faster than anybody: he gets far, and meets much on the way.</summary>
    public static Senses Sharp { get; } = new(0.3f, 0f, 0);

    /// <summary>Somebody who plays reasonably well. The enemies are set for him.</summary>
    public static Senses Ordinary { get; } = new(0.8f, 0.5f, 4);
}
