/*
 * Holds the state of an actor that the other parts of the class work on, and what can be read from
 * it: its place, its owner's systems and its tokens. Initialize fills the state anew for each life
 * and Destroy ends it, while the systems object, the locks and the event delegates stay with the
 * pooled object. Info, State and Self throw until the first life has begun. OnCreate leaves the
 * component disabled, and Initialize enables it.
 */
using Quarnel.Engine.Space;
using HeadBar = View.HeadBarView;

namespace Quarnel;

/// <summary>
/// Base of every actor. The object is pooled and lives many lives: each begins with <see cref="Initialize"/> and ends with
/// <see cref="Destroy"/>, and between them it can die and be revived any number of times.
/// </summary>
public abstract partial class ActionActor<TActorInfo, TActorSystems> : PoolableGameObject, IActionActor, IContactReceiver
    where TActorInfo : ActionActorInfo
    where TActorSystems : IActorSystems, new()
{
    protected ActorView view = null!;
    /// <summary>
    /// Can be null, so check it before use. Without it, positions fall back to the transform.
    /// </summary>
    protected CapsuleCollider? _collider;

    private readonly Dictionary<string, string> _btExtraParams = [];

    /// <summary>
    /// Null only before the first Initialize. After Destroy it still holds the last life's values,
    /// so having an Info doesn't mean that the actor lives.
    /// </summary>
    private TActorInfo? _info;
    private ActorState? _state;
    private Target? _self;
    /// <summary>
    /// Null until somebody reads CTSOnRevive, and again after EndWaits.
    /// </summary>
    private CancellationTokenSource? _onRevive;
    private CancellationTokenSource? _onDie;
    /// <summary>
    /// True from the start, so that Destroy does nothing for an object that is destroyed before its
    /// first life.
    /// </summary>
    private bool _isLifeOver = true;
    /// <summary>
    /// Set when the object itself is going, and never cleared, as no life follows.
    /// </summary>
    private bool _isBeingDestroyed;

    public int Id { get; private set; }

    public int DataId { get; private set; }

    /// <summary>
    /// Minus one until the first life; PlayerState looks up the owner by it.
    /// </summary>
    public int OwnerPlayerId { get; private set; } = -1;

    public ActorView View => view;

    /// <summary>Its body. Without one it touches nothing, and its size is what it was.</summary>
    public CapsuleCollider? Collider => _collider;

    public TActorInfo Info => _info ?? throw new InvalidOperationException($"{Object} has not begun its life");

    public TActorSystems ActorSystems { get; } = new();

    public ActorState State => _state ?? throw new InvalidOperationException($"{Object} has not begun its life");

    public TimeStamp TimeStamp { get; } = new();

    public Dictionary<string, string> BtExtraParams => _btExtraParams;

    /// <summary>
    /// Called once by Destroy, while the systems are still in place, and then cleared. Set it anew
    /// for each life.
    /// </summary>
    public Action<IActionActor>? CallbackDestroy { get; set; }

    public BehaviorTree? ActorBt { get; private set; }

    public Target Target { get; set; } = Target.Empty;

    /// <summary>
    /// Goes through Refresh at each read, so ask for it when it is needed.
    /// </summary>
    public Target Self => _self?.Refresh() ?? throw new InvalidOperationException($"{Object} has not begun its life");

    public HeadBar? HeadBarView { get; set; }

    /// <summary>
    /// Measured once in Initialize; a collider that changes its size later isn't followed.
    /// </summary>
    public float SizeRadius { get; private set; }

    public Vector3? ForceMoveDirection { get; set; }

    public Vector3 LastMovePosition { get; set; }

    /// <summary>
    /// True from near the end of Initialize until Destroy, through death and revival too. Ask IsDie
    /// to know whether it is alive.
    /// </summary>
    public bool IsInit { get; private set; }

    /// <summary>
    /// Also true after Destroy, but false before the first life, so false alone doesn't prove that
    /// a life has begun.
    /// </summary>
    public bool IsDie { get; private set; }

    public bool IsDyingOnBt { get; set; }

    public bool IsRequestDieSequenceOnBt { get; private set; }

    public bool IsSelfDestroy { get; set; }

    public bool IsShowDestroyEffect { get; set; } = true;

    public bool CanDropSkull { get; set; } = true;

    /// <summary>
    /// Made at the first read and cancelled by the next revival. A token serves for one revival
    /// only, and for another the property must be read again; CTSOnDie works alike for deaths.
    /// </summary>
    public CancellationTokenSource CTSOnRevive => _onRevive ??= new();

    public CancellationTokenSource CTSOnDie => _onDie ??= new();

    public CancellationTokenSource CTSOnDestroy { get; private set; } = new();

    /// <summary>
    /// X and Z come from the body, the height from the object. With the object and its collider at
    /// (2, 1, 5) and a collider centre of (0.5, 1, 0), it is (2.5, 1, 5).
    /// </summary>
    public Vector3 Position => BodyPosition with { Y = Transform.Position.Y };

    /// <summary>The collider of a flyer reaches from the ground to its top.</summary>
    public virtual Vector3 MiddlePosition => _collider == null
        ? Transform.Position
        : BodyPosition with { Y = Transform.Position.Y + ((_collider.Height + view.Altitude) * Transform.WorldScale.Y / 2f) };

    public IReadOnlyList<BehaviorTree> CurrentAttachedBTs
    {
        get
        {
            var trees = ActorSystems.SkillSystem.ActorSkillBTs;
            if (ActorBt != null)
                trees.Insert(0, ActorBt);
            return trees;
        }
    }

    public virtual WeaponSystem WeaponSystem => ActorSystems.WeaponSystem;

    /// <summary>
    /// Null when the owner has no player state, so callers need to check.
    /// </summary>
    public SquadModuleSystem? SquadModuleSystem => PlayerState?.SquadModuleSystem;

    /// <summary>Only in the rift.</summary>
    public ExpansionSystem? ExpansionSystem => (PlayerState as RiftModePlayerState)?.ExpansionSystem;

    ActionActorInfo IActionActor.Info => Info;

    IActorSystems IActionActor.ActorSystems => ActorSystems;

    /// <summary>
    /// Needs a running game mode: without one this throws instead of giving null.
    /// </summary>
    protected BaseModePlayerState? PlayerState => GameSystem.InGameModeBase!.GetPlayerState(OwnerPlayerId);

    protected ActionActorContainer ActionActorContainer => GameSystem.ActionActorContainer;

    private Vector3 BodyPosition => _collider == null ? Transform.Position : _collider.Transform.Position + _collider.Center.XOZ();

    /// <summary>
    /// Only for actors that have troop settings; for others it throws. Ask GetTroopSettings first
    /// when unsure.
    /// </summary>
    public int GetSpawnIndex() => GetTroopSettings()!.SpawnIndex;

    public TroopSettings? GetTroopSettings() => PlayerState?.GetTroopSettings(Id);

    public virtual void SetLayer(Layer layer) => Info.Layer = layer;

    public void OnSetAnimationState(AnimationState animationState) => ActorSystems.ModuleSystem.SetAnimationState(animationState);

    public virtual void Reload()
    {
        // Filled before the hook and the modules are told, so both already see the full count.
        Info.ATKCount = Info.MaxATKCount;
        SpawnMagazine(ViewLocation.Magazine);
        SoundPlayerManger.Instance.PlayOneShotSFX("reload", "InGame");
        OnReload();
        ActorSystems.ModuleSystem.Reload();
    }

    /// <summary>Drops the empty one.</summary>
    protected virtual void SpawnMagazine(ViewLocation viewLocation)
    {
        var position = View.GetRoot(viewLocation).Position;
        PoolService.SpawnGameObject("field_item_magazine", position);
        GameSystem.EffectService.Show("effect_reload", position);
    }

    /// <summary>What is known of it in a new life.</summary>
    protected abstract TActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber);

    /// <summary>
    /// Called once in each life by AddNature, so an override should give a new module every time.
    /// </summary>
    protected virtual CounterModule GetCounterModule() => new();

    protected override void OnCreate()
    {
        base.OnCreate();
        // A missing collider is only logged; the actor goes on without contacts.
        if (_collider == null)
            Log.Error($"{Object.Name} collider is null");
        Enabled = false; // updates begin with a life and end with a death
    }
}
