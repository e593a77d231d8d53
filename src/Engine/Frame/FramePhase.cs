namespace Quarnel.Engine;

/// <summary>
/// The steps of a frame, in their order. Objects' own hooks have places of their own: fixed ones before
/// <see cref="Contacts"/>, every-frame streams and updates before <see cref="Trees"/>, late ones before <see cref="Interface"/>.
/// </summary>
public enum FramePhase
{
    /// <summary>What the player did since the last frame.</summary>
    Input,

    /// <summary>After the fixed hooks of each fixed step.</summary>
    Contacts,

    /// <summary>Behaviour trees.</summary>
    Trees,

    /// <summary>Animators, then the events of their clips.</summary>
    Animators,

    /// <summary>Particles and other things that only look.</summary>
    Effects,

    /// <summary>Layout of the interface.</summary>
    Interface,

    /// <summary>Drawing; nobody does it without a window.</summary>
    Draw,

    /// <summary>After everything else, before destroyed objects go.</summary>
    End,
}
