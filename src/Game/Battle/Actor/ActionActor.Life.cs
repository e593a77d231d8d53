/*
 * Runs the life of a pooled actor, from Initialize through any deaths and revivals to Destroy,
 * which gives the object back to the pool. Death comes by ForceKill at once, by DieInPlace without
 * hiding it, or by a request from Kill that only sets a flag. Each step changes the flags first
 * and calls hooks and events later, so that a nested call finds the new state and returns. The
 * sources behind CTSOnDie and CTSOnRevive are cancelled to wake whoever waits for these moments.
 * Between Initialize and Destroy the actor also listens to actor and battle events.
 */
using InGameHelper;

namespace Quarnel;

public abstract partial class ActionActor<TActorInfo, TActorSystems>
{
    // Kept for all its lives: each mention of a method would make a new delegate.
    private Action<ActorEventParam, object[]> ActorListener => field ??= HandleActorEvent;

    private Action<InGameEventType, object[]> BattleListener => field ??= HandleInGameEvent;

    /// <summary>
    /// Everything left by the last life has to be replaced or reset here, since the same object is
    /// used again. A new field that changes during a life needs its reset here too.
    /// </summary>
    public void Initialize(ActorSpawnInfo spawnInfo)
    {
        IsSelfDestroy = false; // its last life may have ended in a stomach
        OnBeforeInitialize(spawnInfo).Forget();
        LastMovePosition = Position;
        ForceMoveDirection = null;
        TimeStamp.Clear();
        OwnerPlayerId = spawnInfo.OwnerPlayerId;
        _info = MakeInfo(spawnInfo.TableData, spawnInfo.Level, spawnInfo.GradeType, spawnInfo.TeamNum);
        // Set before the container, the systems and the listeners below, which go by this id.
        Id = spawnInfo.Id ?? IdGenerator.GetId();
        DataId = spawnInfo.DataId;

        // Whoever still waits on a token of the last life is cancelled before the new life is set
        // up.
        CTSOnDestroy = Utility.CancelAndRefresh(CTSOnDestroy);
        EndWaits(ref _onRevive);
        EndWaits(ref _onDie);
        _isLifeOver = IsDyingOnBt = IsDie = IsRequestDieSequenceOnBt = false;
        EndAllContacts();

        ActionActorContainer.Add(this);
        _self = new Target(this);
        _state = new ActorState(this);
        View.Initialize(this);
        ActorSystems.Initialize(this, spawnInfo);
        CanDropSkull = IsShowDestroyEffect = true;
        if (_collider != null)
        {
            _collider.Enabled = true;
            SizeRadius = _collider.WorldRadius;
        }
        SetActorBt();
        SetLayer(Info.TableData.Layer);
        // The systems have been initialized by now, so a lock that they closed while starting
        // would be opened again here. Locks meant to last belong after this point, as in
        // OnAfterInitialize.
        LockInvincible.Reset();
        LockCanNotAct.Reset();
        LockPauseMainBt.Reset();
        LockCanNotBeTarget.Reset();
        Target = Target.Empty;
        AddNature();

        // Unless its interests take in all actors, a kind hears only events with its own id, and
        // OnActorEvent gets no others.
        var interests = Interests.Of(GetType(), typeof(ActionActor<,>));
        GameSystem.ActorEvent.AddListener(ActorListener, interests.AllActors ? Topic.All : Id);
        GameSystem.InGameEvent.AddListener(BattleListener, interests.Battle ? Topic.All : (int)InGameEventType.NextWave);
        // OnContactEnter ignores contacts until this is set, as the modules that it tells must be
        // in place.
        IsInit = true;
        Enabled = true;
        OnAfterInitialize(spawnInfo).Forget();
        // Comes after the first part of the hook, so a MaxHp that it raises from 100 to 120 gives
        // a start with 120. The spawn event follows, and its listeners see full HP.
        Info.Hp = Info.MaxHp;
        GameSystem.ActorEvent.DispatchEvent(new ActorEventSpawn(Id));
    }

    /// <summary>
    /// Nothing dies yet: the flag stands until the behaviour tree acts on it, or until ForceKill,
    /// Revive or a new life clears it.
    /// </summary>
    public virtual void Kill() => IsRequestDieSequenceOnBt = true;

    public virtual void ForceKill()
    {
        if (_isLifeOver || IsDie)
            return;
        Info.Hp = 0f;
        Target = Target.Empty;
        // Set before the hooks and events below: a second ForceKill from one of them returns at
        // once, and HandleActorEvent keeps the actor's own death from its hooks.
        IsDie = true;
        IsRequestDieSequenceOnBt = false;
        Enabled = false;
        CancelSkills(); // the order below comes a frame later: the dead would get a last shot off
        Log.Info($"ModuleSystemPause true : Actor Die ({Object.Name})");
        ActorSystems.ModuleSystem.Pause(true);
        ActorSystems.BuffSystem.Release();
        ActorSystems.CommandSystem.ReserveCommand(new CancelAllBts());
        // Cancelling is the signal here: whoever holds a token of CTSOnDie learns of the death.
        EndWaits(ref _onDie);
        EndAllContacts();
        ForceMoveDirection = null;
        LastMovePosition = Position;
        View.SetHide(true);
        if (_collider != null)
            _collider.Enabled = false;
        OnDie();
        ActorSystems.ModuleSystem.Die();
        // Most are destroyed and back in the pool when the second of these returns.
        GameSystem.ActorEvent.DispatchEvent(new ActorEventDie(this));
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.RequestActorDestroy, new InGameEventRequestActorDestroy(Id));
    }

    public void Revive(float hpRatio)
    {
        // Only a dead actor whose life isn't over can come back; after Destroy the object may
        // already be in the pool.
        if (!IsDie || _isLifeOver)
            return;
        IsDyingOnBt = IsDie = IsRequestDieSequenceOnBt = false;
        Enabled = true;
        // A share of MaxHp: 0.5 of 800 gives 400.
        Info.Hp = Info.MaxHp * hpRatio;
        Log.Info($"ModuleSystemPause false : Actor Revive ({Object.Name})");
        ActorSystems.ModuleSystem.Pause(false);
        View.SetHide(false);
        if (_collider != null)
            _collider.Enabled = true;
        OnRevive();
        // Last, so that whoever waits for the revival finds the actor visible, solid and with its
        // modules running.
        EndWaits(ref _onRevive);
    }

    public virtual void Destroy()
    {
        if (_isLifeOver)
            return;
        // Set first, so that the callback and the listeners below can call Destroy again without a
        // second release.
        IsDie = _isLifeOver = true;
        Enabled = false;
        ActorBt?.Stop(); // its tasks clear up while all that they used is still there
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.ActorDestroy, new InGameEventActorDestroy(Id));
        CallbackDestroy?.Invoke(this);
        // The callback serves one life only; kept, it would be called for the next user of the
        // pooled object.
        CallbackDestroy = null;
        LockCanNotAct.Reset();
        LockPauseMainBt.Reset();
        LockInvincible.Reset();
        LockCanNotBeTarget.Reset();
        CTSOnDie.CancelSafe();
        CTSOnDestroy.CancelSafe();
        EndAllContacts();
        ActorSystems.Release();
        ActionActorContainer.Remove(this);
        BtHelper.DestroyBT(ActorBt);
        IsInit = false;
        HeadBarView?.Close().Forget();
        HeadBarView = null; // it may serve somebody else soon
        GameSystem.ActorEvent.RemoveListener(ActorListener);
        GameSystem.InGameEvent.RemoveListener(BattleListener);
        // An object that the engine is destroying must not go back to the pool, where it would be
        // handed out again.
        if (!_isBeingDestroyed)
            PoolService.PushToPool(Object);
        OnDestroyActor();
    }

    /// <summary>Dead, and nothing more: it stays where it is, seen and solid, and nobody is asked to destroy it.</summary>
    protected void DieInPlace()
    {
        // The modules aren't paused, the buffs stay and Enabled isn't touched, unlike in
        // ForceKill.
        Info.Hp = 0f;
        Target = Target.Empty;
        IsDie = true;
        OnDie();
        EndWaits(ref _onDie);
        GameSystem.ActorEvent.DispatchEvent(new ActorEventDie(this));
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);
        if (!isDestroy)
            return;
        // Tells Destroy to leave out the pool. A plain return to the pool has left above, as
        // Destroy has done the rest by then.
        _isBeingDestroyed = true;
        if (GameSystem.IsCreated) // at the very end it may have gone first
            Destroy();
    }

    /// <summary>The next source is made when somebody asks: for most actors nobody does.</summary>
    private static void EndWaits(ref CancellationTokenSource? source)
    {
        // Cancelled before it is dropped: tokens already given out fire, and the next reader of
        // the property gets a fresh source.
        source.CancelSafe();
        source = null;
    }

    private void SetActorBt()
    {
        BtHelper.DestroyBT(ActorBt);
        ActorBt = null;
        // An actor without a tree name is allowed and keeps ActorBt null.
        if (string.IsNullOrEmpty(Info.BTAssetName))
            return;
        ActorBt = new BehaviorTree { TreeName = Info.BTAssetName, RestartWhenComplete = true };
        BtHelper.Plant(ActorBt, TreeDefinition.Find(Info.BTAssetName), this);
        if (ActorBt.Definition == null)
            Log.Error($"There is no behaviour tree '{Info.BTAssetName}' for actor {DataId}");
    }

    /// <summary>What every actor can do.</summary>
    private void AddNature()
    {
        var modules = ActorSystems.ModuleSystem;
        modules.AddModule(new RunSpecialSkillModule(), isReconnect: false);
        // Made by a virtual method, so that a kind of actor can bring its own counter.
        modules.AddModule(GetCounterModule(), isReconnect: false);
        modules.AddModule(new TenacityModule(), isReconnect: false);
        modules.AddModule(new LifeDrainModule(), isReconnect: false);
    }

    private void HandleActorEvent(ActorEventParam param, object[] args)
    {
        // The dead hear nothing, so no skill or buff event reaches their hooks.
        if (IsDie)
            return;
        OnActorEvent(param, args);
        if (param.ActorId != Id)
            return;
        OnMyActorEvent(param, args);
        if (param is ActorEventStartSkill start)
            SpReturn(start);
        else if (param is ActorEventRemoveBuffType removed)
            OnRemoveBuffType(removed.BuffTypeName);
    }

    /// <summary>Most kinds listen only to the next wave: see the topic in <see cref="Initialize"/> before waiting for more here.</summary>
    private void HandleInGameEvent(InGameEventType type, object[] args)
    {
        // Unlike HandleActorEvent this doesn't stop for the dead, so an override has to ask IsDie
        // itself where it matters.
        OnInGameEvent(type, args);
        if (type == InGameEventType.NextWave)
            HpRegen();
    }
}
