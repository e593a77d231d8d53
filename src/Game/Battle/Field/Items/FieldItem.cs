using Quarnel.Engine.Space;

namespace InGame.Actor.FieldItem;

/// <summary>Something that lies on the field until somebody picks it up, or the stage is over.</summary>
public abstract partial class FieldItem : PoolableGameObject, IActor
{
    private const float DropOffsetY = -0.5f;
    private const float DropDistanceMin = 0.5f;
    private const float DropDistanceMax = 1f;

    private const float KnockBackOffsetY = -0.5f;
    private const float KnockBackMaxForce = 8f;
    private const float KnockBackDistance = 0.5f;
    private const float KnockBackRadius = 0.1f;

    private const float FollowSeconds = 0.6f;
    private const float DissolveSeconds = 0.4f;

    /// <summary>Steep at first: the mass eats a weak push whole.</summary>
    private static readonly Curve _knockBackCurve = new((0f, 0f), (0.15f, 0.6f), (0.5f, 0.9f), (1f, 1f));

    private StageDropItemData _dropItemData;
    private bool _isBulletTime;

    // Kept for all its lives: each mention of a method would make a new delegate.
    private Action<Collider>? _entered;
    private Action<Collider>? _left;
    private Action<bool>? _activated;
    private Action<bool>? _stopped;

    public int Id { get; private set; }

    public FieldItemRigidbody Rigidbody { get; private set; } = null!;

    public Vector3 Position => Transform.Position;

    /// <summary>Whether the battle hears of it when it is picked up.</summary>
    public abstract bool IsAcquireItem { get; }

    /// <summary>How hard it is thrown when it appears.</summary>
    protected virtual float DropForce => 7f;

    /// <summary>Those of its kind, if only so many may lie about.</summary>
    private protected virtual CappedItems? Others => null;

    /// <summary>It flies to somebody, and nothing else moves it.</summary>
    protected bool IsFollowing => !Rigidbody.Enabled;

    private Action<InGameEventType, object[]> BattleListener => field ??= HandleEvent;

    public void Initialize(StageDropItemData dropItemData) => _dropItemData = dropItemData;

    /// <summary>Throws it up and a little aside.</summary>
    public void OnDrop()
    {
        var side = new Vector3(Dice.Range(-1f, 1f), 0f, Dice.Range(-1f, 1f)).Normalized();
        var source = Position + (side * Dice.Range(DropDistanceMin, DropDistanceMax)) + new Vector3(0f, DropOffsetY, 0f);
        Rigidbody.AddForce(source, DropForce);
    }

    /// <param name="isInnerCheck">only if it lies within the blast</param>
    public void OnKnockBack(KnockBackInfo knockBackInfo, bool isInnerCheck)
    {
        if (isInnerCheck && !Physics2D.IsInner(knockBackInfo.Shape, Position, KnockBackRadius))
            return;
        var source = Position + ((knockBackInfo.StartPosition - Position).XOZ().Normalized() * KnockBackDistance);
        var force = KnockBackMaxForce * MathF.Min(_knockBackCurve.Evaluate(knockBackInfo.Force / KnockBackMaxForce), 1f);
        Rigidbody.AddForce(source with { Y = KnockBackOffsetY + Rigidbody.Floating }, force);
    }

    /// <param name="targetActor">none when it goes to the squad as a whole</param>
    public virtual void OnAcquireItemInField(IActionActor? targetActor)
    {
        if (IsAcquireItem)
            GameSystem.InGameEvent.DispatchEvent(InGameEventType.CollectFieldItem, _dropItemData, targetActor!);
        PushToPool();
    }

    /// <summary>The stage is about to be cleared.</summary>
    public virtual void OnActionDestroy() => PushToPool();

    public virtual void OnEndGameDestroy() => PushToPool();

    /// <summary>For whoever uses it up.</summary>
    public void FieldItemDestroy() => PushToPool();

    /// <param name="delay">in game time</param>
    public void PushToPool(float delay = 0f)
    {
        if (delay > 0f)
            StartRoutine(GameSystem.Coroutine.CoDelaySeconds(delay, () => PushToPool()));
        else if (IsInUse)
            PoolService.PushToPool(this);
    }

    /// <summary>Flies to a point that may move meanwhile.</summary>
    public IEnumerator<RoutineStep> CoFollow(Transform targetTransform, Action callback)
    {
        Rigidbody.Enabled = false;
        var start = Position;
        for (var seconds = 0f; seconds <= FollowSeconds;)
        {
            seconds += Time.Delta;
            Transform.Position = Vector3.Lerp(start, targetTransform.Position, Ease.InQuad.Apply(MathF.Min(seconds / FollowSeconds, 1f)));
            yield return RoutineStep.NextFrame;
        }
        _particles?.Stop();
        callback();
    }

    protected override void OnInitializeInPool()
    {
        GameSystem.InGameEvent.AddListener(BattleListener);
        ResetLook();
        Rigidbody.Enabled = true;
        Rigidbody.OnReset(Position);
        Rigidbody.AddCallbackTriggerEnter(_entered ??= OnTriggerEnter);
        Rigidbody.AddCallbackTriggerExit(_left ??= OnTriggerExit);
        Rigidbody.AddActiveCollider(_activated ??= OnActiveCollider);
        Rigidbody.AddCallbackRigidbodyStop(_stopped ??= OnCallbackRigidbodyStop);
        Id = IdGenerator.GetId();
        GameSystem.FieldItemContainer.Add(this);
        OnDrop();
        Others?.Add(this);
    }

    protected override void OnReleaseInPool()
    {
        Others?.Remove(this);
        Tween.KillAll(this);
        Rigidbody.OnReset(Position);
        Rigidbody.ClearCallbackTriggerEnter();
        Rigidbody.ClearCallbackTriggerExit();
        Rigidbody.ClearActiveCollider();
        Rigidbody.ClearCallbackRigidbodyStop();
        _isBulletTime = false;
        OnBulletTimeEnd();
        if (!GameSystem.IsCreated) // at the very end it may have gone first
            return;
        GameSystem.InGameEvent.RemoveListener(BattleListener);
        GameSystem.FieldItemContainer.Remove(this);
    }

    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    protected virtual void OnCallbackRigidbodyStop(bool isStop) { }

    protected virtual void OnActiveCollider(bool isActive)
    {
        if (_isBulletTime && isActive)
            OnBulletTimeStart();
        else
            OnBulletTimeEnd();
    }

    protected virtual void OnBulletTimeStart() => Utility.SetLayerName(Object, RenderLayers.BulletTime);

    protected virtual void OnBulletTimeEnd() => Utility.SetLayerName(Object, RenderLayers.Default);

    /// <summary>Where the rover or the mining machine takes things in.</summary>
    protected Transform? FindSuctionPoint() => GameSystem.GetInGameMode<InGameModeStage>()?.GetVoidFactorTrans();

    /// <param name="amount">0 is whole, 1 is gone</param>
    protected Tween Dissolve(float amount)
    {
        Tween.KillAll(this);
        return Tween.Value(DissolveAmount, amount, DissolveSeconds, now => DissolveAmount = now, this);
    }

    private void HandleEvent(InGameEventType type, object[] args)
    {
        if (!IsInUse)
            return;
        switch (type)
        {
            case InGameEventType.BeforeClearStage:
                OnActionDestroy();
                break;
            case InGameEventType.ClearStage:
                OnAcquireItemInField(null);
                break;
            case InGameEventType.GameEnd:
                OnEndGameDestroy();
                break;
            case InGameEventType.BulletTimeStart or InGameEventType.BulletTimeEnd when IsAcquireItem:
                _isBulletTime = type == InGameEventType.BulletTimeStart;
                OnActiveCollider(Rigidbody.IsActiveCollider);
                break;
            case InGameEventType.KnockBack when args is [KnockBackInfo blast, ..]:
                OnKnockBack(blast, isInnerCheck: true);
                break;
        }
    }
}
