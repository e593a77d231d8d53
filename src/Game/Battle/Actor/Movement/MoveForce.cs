namespace InGame.Actor.System;

/// <summary>A push that is spread over a while.</summary>
/// <param name="force">the whole way that it pushes</param>
public class MoveForce(Vector3 force, float duration)
{
    public Vector3 Force { get; } = force;

    public Vector3 AppliedForce { get; set; }

    public float Duration { get; } = duration;
}
