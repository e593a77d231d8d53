namespace InGame;

/// <summary>A way to fly. Each projectile object has its own, tuned by the template.</summary>
public abstract class ProjectileMove
{
    public bool IsMoving { get; private set; }

    public IProjectile Projectile { get; private set; } = null!;

    public void Initialize(IProjectile projectile) => (Projectile, IsMoving) = (projectile, false);

    public void Stop()
    {
        IsMoving = false;
        OnStop();
    }

    public abstract bool IsArrive();

    /// <summary>One fixed step.</summary>
    public abstract void UpdatePosition();

    /// <summary>Turns what is seen, every frame.</summary>
    public abstract void UpdateView();

    public abstract Vector3 GetTargetPosition();

    /// <summary>The end of every kind's own <c>StartMove</c>.</summary>
    protected void BeginMove()
    {
        IsMoving = true;
        OnStartMove();
    }

    protected virtual void OnStartMove() { }

    protected virtual void OnStop() { }

    /// <summary>Lets the view face the side on which a point lies.</summary>
    protected void MirrorTowards(Vector3 point)
    {
        var scale = Projectile.ViewRoot.LocalScale;
        Projectile.ViewRoot.LocalScale = scale with { X = MathF.Abs(scale.X) * (point.X < Projectile.Position.X ? -1f : 1f) };
    }

    /// <summary>Lets the view's nose point at a place on the screen. A mirrored one has turned half the way already.</summary>
    protected void TurnTowards(Vector3 point)
    {
        var angle = EffectService.GetAngle(Projectile.Position, point);
        Projectile.ViewRoot.LocalRotation = Rotations.AboutZ(Projectile.ViewRoot.LocalScale.X < 0f ? angle - 180f : angle);
    }
}
