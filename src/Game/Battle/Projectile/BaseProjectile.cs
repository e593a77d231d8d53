using Quarnel.Engine.Space;

namespace InGame;

/// <summary>
/// Anything that flies to hurt. Its move carries it on fixed steps; a kind of projectile starts that move in
/// <see cref="OnAfterInitialize"/> and says in the other hooks what happens. Its template sets the properties.
/// </summary>
public abstract class BaseProjectile<TProjectileInfo, TProjectileMove> : PoolableGameObject, IProjectile, IContactReceiver
    where TProjectileInfo : ProjectileInfo
    where TProjectileMove : ProjectileMove, new()
{
    private GameObject _viewRoot = null!;
    private Vector3 _lastStep;

    /// <summary>The effect that it carries: "effect_projectile_…".</summary>
    public required string Look { get; init; }

    public string? DestroyEffect { get; init; }

    public string? DestroySound { get; init; }

    /// <summary>Whether it notices whom it touches on the way.</summary>
    public bool UseCollision { get; init; }

    public CapsuleCollider Collider { get; } = new() { Radius = 0.1f, Height = 0.2f, IsSwept = true };

    public TProjectileMove ProjectileMove { get; } = new();

    public TProjectileInfo CachedInfo { get; set; } = null!;

    /// <summary>Whom it may hit.</summary>
    public Physics2D.CastFilter Filter { get; private set; } = null!;

    public Transform ViewRoot => _viewRoot.Transform;

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    ProjectileInfo IProjectile.Info => CachedInfo;

    /// <summary>How far it hurts when it bursts, and shows that it does.</summary>
    protected virtual float? BlastRadius => null;

    /// <summary>None when the shooter has left the battle; his shots fly on.</summary>
    protected IActionActor? Owner => CachedInfo.OwnerActor.GetActor();

    void IProjectile.Initialize(ProjectileInfo info) => Initialize((TProjectileInfo)info);

    public void Initialize(TProjectileInfo info)
    {
        CachedInfo = info;
        Filter = MakeCastFilter();
        ProjectileMove.Initialize(this);
        _lastStep = Vector3.Zero;
        SetHide(false);
        OnAfterInitialize();
    }

    public void SetHide(bool isHide) => _viewRoot.SetActive(!isHide);

    /// <summary>Once for a flight: a shell that touches two bodies doesn't burst twice.</summary>
    public virtual void Kill()
    {
        if (!IsInUse)
            return;
        SpawnDestroyEffect();
        OnKill();
        PoolService.PushToPool(this);
    }

    void IContactReceiver.OnContactEnter(Contact contact)
    {
        if (CachedInfo == null)
            return; // it stands in the gallery
        if (contact.FindActor() is { } actor)
        {
            if (Filter.IsPass(actor))
                OnTriggerActor(actor);
        }
        else if (contact.Other.Object.Tag == "Walkable")
        {
            OnCollisionGround();
        }
    }

    void IContactReceiver.OnContactExit(Contact contact) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _viewRoot = new GameObject("View", Object);
        _viewRoot.AddLook(Look);
        Collider.Enabled = UseCollision;
        Object.Add<Body>();
        Object.Add(Collider);
    }

    /// <summary>Arrival is tested first: so whom it touches at the end of its way is told before it is gone.</summary>
    protected sealed override void OnFixedUpdate()
    {
        _lastStep = Vector3.Zero;
        if (!ProjectileMove.IsMoving)
            return;
        if (ProjectileMove.IsArrive())
            Arrive();
        else
            Move();
    }

    /// <summary>It is drawn between its last two places: fifty steps a second would judder on any screen.</summary>
    protected sealed override void OnLateUpdate()
    {
        ViewRoot.LocalPosition = _lastStep * (Time.FixedShare - 1f);
        if (ProjectileMove.IsMoving && !ProjectileMove.IsArrive())
            ProjectileMove.UpdateView();
    }

    protected Physics2D.CastFilter MakeCastFilter() => new() { MyTeam = CachedInfo.Team, TargetLayer = CachedInfo.Layer };

    /// <summary>Whom it may hit in a circle around it.</summary>
    protected List<IActionActor> FindAround(float radius) => Physics2D.FindInCircle(Position, radius, Filter);

    /// <summary>Hurts all whom it may hit within its blast's radius, and throws them back with that force.</summary>
    /// <returns>whether anybody was there</returns>
    protected bool Blast(float damage, float? knockBackForce = null)
    {
        var radius = BlastRadius ?? 0f;
        var victims = FindAround(radius).ToTargets();
        if (victims.Length == 0)
            return false;
        DoDamage(damage, victims);
        if (knockBackForce is { } force)
        {
            var blast = new KnockBackInfo(new Physics2D.CircleShape(Position.XZO(), radius), Position, force);
            ActorHelper.Behaviour.KnockBack(blast, CachedInfo.OwnerActor.Id, sendEvent: true, [.. victims.GetAll<Unit>()]);
        }
        return true;
    }

    protected IReadOnlyList<HitInfo> DoDamage(params Target[] targets) => DoDamage(CachedInfo.Damage, targets);

    protected IReadOnlyList<HitInfo> DoDamage(float damage, params Target[] targets) => DoDamage(damage, CachedInfo.DamageFrom, targets);

    protected virtual IReadOnlyList<HitInfo> DoDamage(float damage, ActorHelper.BaseDamageFrom damageFrom, params Target[] targets)
    {
        var info = CachedInfo;
        var modules = Owner?.GetCalcAtkModules();
        var hits = ActorHelper.Behaviour.DoDamage(damage, info.OwnerActor, info.Team, damageFrom, info.Stats, modules, targets);
        info.OnDoDamage?.Invoke(targets);
        OnDoDamage(damage, targets, hits);
        return hits;
    }

    protected virtual void SpawnDestroyEffect()
    {
        GameSystem.EffectService.Show(DestroyEffect, Position)?.ReachTo(BlastRadius);
        BattleSound.Play(DestroySound);
    }

    /// <summary>Start the move here; one that is never started never arrives.</summary>
    protected virtual void OnAfterInitialize() { }

    protected virtual void OnMove() { }

    protected virtual void OnArrive() { }

    protected virtual void OnCollisionGround() { }

    /// <summary>It touches somebody whom it may hit.</summary>
    protected virtual void OnTriggerActor(IActionActor actor) { }

    protected virtual void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits) { }

    protected virtual void OnKill() { }

    private void Arrive()
    {
        ProjectileMove.Stop();
        OnArrive();
    }

    private void Move()
    {
        var before = Position;
        ProjectileMove.UpdatePosition();
        _lastStep = Position - before;
        OnMove();
    }
}
