namespace Quarnel;

/// <summary>Stays where another object is, along the chosen axes.</summary>
public sealed class FollowTransform(Transform? target) : Component
{
    private readonly Transform? _target = target;

    public bool X { get; init; }

    public bool Y { get; init; }

    public bool Z { get; init; }

    public bool FollowRotation { get; init; }

    /// <summary>At once; otherwise it follows at the end of each frame.</summary>
    public void Set()
    {
        if (_target is not { Object.IsDestroyed: false })
            return;
        var (to, own) = (_target.Position, Transform.Position);
        Transform.Position = new Vector3(X ? to.X : own.X, Y ? to.Y : own.Y, Z ? to.Z : own.Z);
        if (FollowRotation)
            Transform.Rotation = _target.Rotation;
    }

    protected override void OnLateUpdate() => Set();
}
