/*
 * Moves an item by simple physics of its own, one fixed step at a time, until it rests at its
 * floating height. Each step applies gravity, moves and clamps the position, bounces or slows the
 * velocity, turns the model and checks for rest. The order matters, since bounce and drag judge
 * the new position against the previous one. A body at rest skips all this until AddForce,
 * SetFloating or the IsRigidbodyStop setter wakes it. Contacts and changes of state go to
 * callbacks that others add and clear.
 */
using Quarnel.Engine.Space;

namespace InGame.Actor.FieldItem;

/// <summary>Lets an item fly, bounce, slide and come to rest: on the ground, or floating above it.</summary>
public class FieldItemRigidbody : GameSystemComponent, IContactReceiver
{
    public const float GravityStrength = 9.81f;

    /// <summary>Small things look right when their time runs faster than the battle's.</summary>
    public const float MoveSpeed = 2f;

    public const float Tolerance = 0.015f;

    private const float Mass = 2f;
    private const float LinearDrag = 15f;
    private const float FloatingLinearDrag = 10f;

    /// <summary>What is slower than this slides instead.</summary>
    private const float Bounce = 5f;

    private const float MaxPower = 8f;

    private Vector3 _prevPosition;
    private float _euler;
    private bool _isRigidbodyStop;
    private Action<Collider>? _onTriggerEnter;
    private Action<Collider>? _onTriggerExit;
    private Action<bool>? _onActiveCollider;
    private Action<bool>? _onRigidbodyStop;

    public Collider? Collider { get; init; }

    /// <summary>Tumbles as the body moves.</summary>
    public Transform? RotationObject { get; init; }

    /// <summary>Degrees a step for each unit of speed over the ground.</summary>
    public float AngularDrag { get; init; } = 0.38f;

    public Vector3 Velocity { get; private set; }

    /// <summary>The height at which it rests.</summary>
    public float Floating { get; private set; }

    public bool IsActiveCollider => Collider is { Enabled: true };

    public bool IsOnGround => Transform.Position.Y <= Tolerance;

    /// <summary>A troop is to fetch it, and none can leave the fight area.</summary>
    public bool StaysInFightArea { get; init; }

    /// <summary>Its walls throw the body back.</summary>
    public BoxCollider? AreaBox => GameSystem.InGameModeBase?.Map is not { } map ? null
        : StaysInFightArea ? map.FightAreaCollider : map.GroundBoxCollider;

    public bool IsRigidbodyStop
    {
        get => _isRigidbodyStop;
        set
        {
            // Only a change is reported, though CheckRigidbodyStop sets this on every step of a
            // moving body.
            if (_isRigidbodyStop == value)
                return;
            _isRigidbodyStop = value;
            _onRigidbodyStop?.Invoke(value);
        }
    }

    /// <summary>
    /// Lifts by the Floating of this moment and does not wake a resting body. A later SetFloating
    /// changes the height it seeks, not where it is.
    /// </summary>
    public void OnReset(Vector3 position)
    {
        Transform.Position = position + new Vector3(0f, Floating, 0f);
        SetForce(Vector3.Zero);
    }

    public void SetActiveCollider(bool active)
    {
        if (Collider == null)
            return;
        Collider.Enabled = active;
        _onActiveCollider?.Invoke(IsActiveCollider);
    }

    public void SetFloating(float y)
    {
        Floating = y;
        IsRigidbodyStop = false;
    }

    /// <summary>Pushes it away from a point; distance and its own mass weaken the push.</summary>
    public void AddForce(Vector3 targetPos, float force)
    {
        var away = Transform.Position - targetPos;
        // A force of 10 from 3 away pushes with 10 - 3 - 2 = 5; from 8 or farther it does nothing,
        // and a resting body stays at rest.
        var push = force - away.Length() - Mass;
        if (push <= 0f)
            return;
        IsRigidbodyStop = false;
        SetForce(Velocity + (away.Normalized() * push));
    }

    /// <summary>
    /// Replaces the velocity, capped at MaxPower, and derives the tumbling from it: (3, 0, 4) has a
    /// ground speed of 5, so -5 * 0.38 = -1.9 degrees a step. It does not wake a resting body.
    /// </summary>
    public void SetForce(Vector3 force)
    {
        Velocity = force.Length() > MaxPower ? force.Normalized() * MaxPower : force;
        _euler = (Velocity.X > 0f ? -1f : 1f) * Velocity.XZO().Length() * AngularDrag;
    }

    public void AddActiveCollider(Action<bool> callback) => _onActiveCollider += callback;

    public void AddCallbackTriggerEnter(Action<Collider> callback) => _onTriggerEnter += callback;

    public void AddCallbackTriggerExit(Action<Collider> callback) => _onTriggerExit += callback;

    public void AddCallbackRigidbodyStop(Action<bool> callback) => _onRigidbodyStop += callback;

    public void ClearActiveCollider() => _onActiveCollider = null;

    public void ClearCallbackTriggerEnter() => _onTriggerEnter = null;

    public void ClearCallbackTriggerExit() => _onTriggerExit = null;

    public void ClearCallbackRigidbodyStop() => _onRigidbodyStop = null;

    public void OnContactEnter(Contact contact) => _onTriggerEnter?.Invoke(contact.Other);

    public void OnContactExit(Contact contact) => _onTriggerExit?.Invoke(contact.Other);

    protected override void OnFixedUpdate()
    {
        if (IsRigidbodyStop)
            return;
        RefreshGravity();
        RefreshMove();
        RefreshLinearDrag();
        RefreshRotation();
        CheckRigidbodyStop();
    }

    /// <summary>Pulls towards the height of rest, from below too.</summary>
    private void RefreshGravity()
    {
        var above = Transform.Position.Y - Floating;
        // Bypasses SetForce, so cap and tumbling catch up only at its next call. With a step of
        // 0.02 s the change is about 0.39.
        if (MathF.Abs(above) > Tolerance)
            Velocity -= new Vector3(0f, MathF.CopySign(GravityStrength * Time.FixedStep * MoveSpeed, above), 0f);
    }

    private void RefreshMove()
    {
        _prevPosition = Transform.Position;
        var next = _prevPosition + (Velocity * Time.FixedStep * MoveSpeed);
        // The floor is at height 0, for a floating body and without an AreaBox too.
        next.Y = MathF.Max(next.Y, 0f);
        Transform.Position = AreaBox is { } area ? Map.ClampPositionToField(next, area, Vector2.Zero, 0f, 0f) : next;
    }

    private void RefreshLinearDrag()
    {
        var position = Transform.Position;
        // A wall goes before the ground. Falling straight down at 6, a body bounces up at 4;
        // landing at 5 or less, it slides unless it floats. The last case brakes only what sinks
        // at or below its floating height, so that the swing about it dies down.
        if (FindWallNormal(position) is { } normal)
            Reflect(normal);
        else if (IsOnGround && Floating <= 0f && Velocity.Length() <= Bounce)
            SetForce(Slowed(Velocity.XOZ(), LinearDrag));
        else if (IsOnGround)
            Reflect(Vector3.UnitY);
        else if (position.Y < Floating + Tolerance && position.Y < _prevPosition.Y)
            SetForce(Slowed(Velocity, FloatingLinearDrag));
    }

    private Vector3? FindWallNormal(Vector3 position)
    {
        if (AreaBox is not { } area)
            return null;
        var offset = position - area.WorldCenter;
        // The clamp in RefreshMove stops the body at the edge, so the wall has to begin a little
        // earlier: at 4.985 for a half width of 5. Only outward motion counts, or a body just
        // thrown back would be turned again. In a corner x goes first.
        var half = (area.WorldSize / 2f) - new Vector3(Tolerance);
        if (MathF.Abs(offset.X) > half.X && offset.X * Velocity.X > 0f)
            return new Vector3(-MathF.Sign(offset.X), 0f, 0f);
        if (MathF.Abs(offset.Z) > half.Z && offset.Z * Velocity.Z > 0f)
            return new Vector3(0f, 0f, -MathF.Sign(offset.Z));
        return null;
    }

    /// <summary>What is slower than its mass stops at the wall; it must not be thrown back into it.</summary>
    private void Reflect(Vector3 normal) =>
        SetForce(Vector3.Reflect(Velocity.Normalized(), normal) * MathF.Max(Velocity.Length() - Mass, 0f));

    /// <summary>
    /// Ends at zero, so that drag cannot turn the motion round.
    /// </summary>
    private static Vector3 Slowed(Vector3 velocity, float drag) =>
        velocity.Normalized() * MathF.Max(velocity.Length() - (drag * Time.FixedStep), 0f);

    private void RefreshRotation()
    {
        if (RotationObject != null && AngularDrag > 0f)
            RotationObject.LocalRotation = Quaternion.Normalize(RotationObject.LocalRotation * Rotations.AboutZ(_euler));
    }

    /// <summary>
    /// Both conditions are needed: at the top of a bounce the speed is small, but the body is not
    /// at its height.
    /// </summary>
    private void CheckRigidbodyStop() =>
        IsRigidbodyStop = Velocity.Length() <= Tolerance && MathF.Abs(Transform.Position.Y - Floating) < Tolerance;
}
