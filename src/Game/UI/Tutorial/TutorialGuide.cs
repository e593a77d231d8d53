namespace View;

/// <summary>A click or a drag that a row of a tutorial asks for.</summary>
public abstract class TutorialGuide : IDisposable
{
    /// <summary>The screen point to press.</summary>
    public abstract Vector2 From { get; }

    /// <summary>Where to let go; none for a click.</summary>
    public abstract Vector2? To { get; }

    public bool IsDone { get; protected set; }

    /// <summary>False when its target has gone or doesn't answer.</summary>
    public abstract bool IsPossible { get; }

    /// <summary>The player is in the middle of the drag.</summary>
    public abstract bool IsUnderWay { get; }

    /// <summary>Once a frame, when everybody has moved.</summary>
    public abstract void Update();

    public abstract void Dispose();
}
