namespace InGame;

/// <summary>
/// Flies at an even speed and turns towards the target of the projectile's present record, ever more sharply, so that it
/// can't circle for ever.
/// </summary>
public sealed class GuidedMissileMove : ProjectileMove
{
    private const float TurnGainPerSecond = 2f;
    private const float Tiny = 1e-5f;

    private float _addTurnSpeed;
    private Vector3 _currentDirection;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 10f;

    /// <summary>Radians a second at the start of a leg.</summary>
    public float BaseTurnSpeed { get; set; } = 6f;

    public float TurnSpeed => BaseTurnSpeed + _addTurnSpeed;

    public bool LookAtTarget { get; set; } = true;

    /// <summary>Points along its way; this wins over <see cref="LookAtTarget"/>.</summary>
    public bool LookDirection { get; set; } = true;

    /// <param name="direction">none: it keeps its heading</param>
    public void StartMove(Vector3? direction = null)
    {
        _currentDirection = (direction ?? _currentDirection).Normalized();
        _addTurnSpeed = 0f;
        BeginMove();
    }

    /// <summary>The collider's radius counts as a square here: with 0.25 it arrives within half a unit.</summary>
    public override bool IsArrive() => Vector3.DistanceSquared(Projectile.Position, GetTargetPosition()) < Projectile.Collider.Radius;

    public override void UpdatePosition()
    {
        var wanted = (GetTargetPosition() - Projectile.Position).Normalized();
        _currentDirection = Turn(_currentDirection, wanted, TurnSpeed * Time.FixedStep);
        _addTurnSpeed += BaseTurnSpeed * TurnGainPerSecond * Time.FixedStep;
        Projectile.Position += _currentDirection * Speed * Time.FixedStep;
    }

    public override void UpdateView()
    {
        if (LookDirection)
            TurnTowards(Projectile.Position + _currentDirection);
        else if (LookAtTarget)
            TurnTowards(GetTargetPosition());
    }

    public override Vector3 GetTargetPosition() => Projectile.Info.Target.MiddlePosition;

    private static Vector3 Turn(Vector3 heading, Vector3 wanted, float mostRadians)
    {
        // Without a heading it would hang in the air for ever.
        if (heading == Vector3.Zero || MathF.Acos(Math.Clamp(Vector3.Dot(heading, wanted), -1f, 1f)) <= mostRadians)
            return wanted;
        var axis = Vector3.Cross(heading, wanted);
        if (axis.Length() < Tiny) // straight behind it: any side will do
            axis = MathF.Abs(heading.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ;
        return Vector3.Transform(heading, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), mostRadians)).Normalized();
    }
}
