/*
 * Keeps a shadow under Target and scales it by the height of HeightTarget. OnCreate records the
 * starting scale and the top of the map's ground box, and OnLateUpdate moves and scales from those
 * two values. Each step is skipped on its own while its target is null or destroyed, so the shadow
 * then keeps its last place or size.
 */
namespace Quarnel;

/// <summary>Lies on the ground below something, and shrinks as that rises.</summary>
public class Shadow : GameSystemComponent
{
    private const float _heightPerScale = 0.05f;
    private const float _heightScaleThreshold = 0.5f;

    private Vector3 _groundPosition;
    private Vector3 _originSize;

    /// <summary>What it lies under.</summary>
    public Transform? Target { get; set; }

    /// <summary>Whose height shrinks it.</summary>
    public Transform? HeightTarget { get; set; }

    public bool AttatchGround { get; init; }

    public bool FollowX { get; init; } = true;

    public bool FollowZ { get; init; }

    public void UpdatePosition()
    {
        if (Target is not { Object.IsDestroyed: false })
            return;
        var (to, own) = (Target.Position, Transform.Position);
        Transform.Position = new Vector3(FollowX ? to.X : own.X, AttatchGround ? _groundPosition.Y : own.Y, FollowZ ? to.Z : own.Z);
    }

    public void UpdateScale()
    {
        if (HeightTarget is not { Object.IsDestroyed: false })
            return;
        // At 4 above the ground the loss is 0.2, leaving 0.8 of the original scale; from 10 up it
        // stays at half.
        var loss = Math.Min((HeightTarget.Position.Y - _groundPosition.Y) * _heightPerScale, _heightScaleThreshold);
        Transform.LocalScale = _originSize * (1f - loss);
    }

    protected override void OnCreate()
    {
        _originSize = Transform.LocalScale;
        if (GameSystem.InGameModeBase?.Map?.GroundBoxCollider is { } ground)
            _groundPosition = ground.Transform.Position + new Vector3(0f, ground.Size.Y * 0.5f, 0f);
    }

    protected override void OnLateUpdate()
    {
        UpdatePosition();
        UpdateScale();
    }
}
