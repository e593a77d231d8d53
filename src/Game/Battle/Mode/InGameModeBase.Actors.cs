namespace Quarnel;

public abstract partial class InGameModeBase
{
    private const string TechnologyStats = "WorkshopTechnologies";

    /// <summary>Kept apart from the registry, whose order changes as actors come and go.</summary>
    private readonly List<IActionActor> _subUnits = [];

    /// <summary>The player's troops in the order of their coming, the dead among them.</summary>
    public virtual IReadOnlyList<IActionActor> SubUnits => _subUnits;

    public virtual IEnumerable<IActionActor> SubAliveUnits => SubUnits.Where(static unit => !unit.IsDie);

    public virtual IEnumerable<IActionActor> SubDieUnits => SubUnits.Where(static unit => unit.IsDie);

    public virtual IEnumerable<IActionActor> ObjectActors =>
        ActionActorContainer.GetAll().Where(static actor => actor.Info.ActorType == ActorType.Object);

    /// <summary>How many troops are alive.</summary>
    public virtual int CurrentMyUnitCount
    {
        get
        {
            var alive = 0;
            for (var i = 0; i < SubUnits.Count; i++)
                alive += SubUnits[i].IsDie ? 0 : 1;
            return alive;
        }
    }

    /// <summary>The enemies' units, as long as they are not destroyed.</summary>
    public virtual int CurrentEnemyCount => ActionActorContainer.CountUnits(EnemyPlayerId);

    public virtual bool HasEnemy => CurrentEnemyCount > 0;

    /// <summary>Anybody of the player's team, not only a troop.</summary>
    public virtual bool HasDieMyUnit => ActionActorContainer.GetAllByTeam(MyTeam).Any(static actor => actor.IsDie);

    public bool IsEnemyUnit(IActionActor actor) => actor is Unit && actor.OwnerPlayerId == EnemyPlayerId;

    /// <summary>For those that a stage brings.</summary>
    public virtual ActorSpawnInfo GetSpawnInfo(int unitDataId, int level, int team) => new(EnemyPlayerId, unitDataId, level, team, null);

    /// <summary>Takes an actor from the pool and lets its life begin.</summary>
    /// <param name="onAfterInit">before the others hear of it</param>
    public IActionActor SpawnActor(ActorSpawnInfo spawnInfo, Vector3 spawnPosition, Action<IActionActor>? onAfterInit = null)
    {
        var actor = GetActor(PoolService.SpawnGameObject(GetTemplate(spawnInfo), spawnPosition), spawnInfo);
        ActorInitialize(actor, spawnInfo, onAfterInit);
        return actor;
    }

    /// <returns>none when it was cut short</returns>
    public async Task<IActionActor?> SpawnActorAsync(
        ActorSpawnInfo spawnInfo, Vector3 spawnPosition, CancellationToken ended, Action<IActionActor>? onAfterInit = null)
    {
        if (ended.IsCancellationRequested)
            return null;
        var spawned = await PoolService.SpawnGameObjectAsync(GetTemplate(spawnInfo), spawnPosition);
        if (ended.IsCancellationRequested)
        {
            PoolService.PushToPool(spawned);
            return null;
        }
        var actor = GetActor(spawned, spawnInfo);
        ActorInitialize(actor, spawnInfo, onAfterInit);
        return actor;
    }

    public Rcr SpawnRCR(ActorSpawnInfo spawnInfo, Vector3 spawnPosition, float hpRatio, Action<IActionActor>? onAfterInit = null) =>
        (Rcr)WithHp(SpawnActor(spawnInfo, spawnPosition, onAfterInit), hpRatio);

    public MiningMachine SpawnMiningMachine(
        ActorSpawnInfo spawnInfo, Vector3 spawnPosition, float hpRatio, Action<IActionActor>? onAfterInit = null) =>
        (MiningMachine)WithHp(SpawnActor(spawnInfo, spawnPosition, onAfterInit), hpRatio);

    public void ActorInitialize(IActionActor actor, ActorSpawnInfo spawnInfo, Action<IActionActor>? onAfterInit)
    {
        actor.Initialize(spawnInfo);
        if (actor.Info.IsPlayable && actor.Info.OriginTeam == MyTeam)
            _subUnits.Add(actor);
        onAfterInit?.Invoke(actor);
        if (!string.IsNullOrWhiteSpace(spawnInfo.TableData.HpPrefab))
            SpawnHpBar(actor, spawnInfo.TableData.HpPrefab);
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.ActorSpawn, new InGameEventActorSpawn(actor.Id));
    }

    public void DestroyActor<T>(int playerId) where T : class, IActionActor =>
        DestroyAll(actor => actor is T && actor.OwnerPlayerId == playerId);

    public void DestroyActor(ActorType actorType) => DestroyAll(actor => actor.Info.ActorType == actorType);

    /// <summary>What an actor is made of.</summary>
    protected virtual string GetTemplate(ActorSpawnInfo spawnInfo) => spawnInfo.TableData.UnitPrefab;

    protected virtual void SpawnHpBar(IActionActor actor, string template)
    {
        actor.HeadBarView = PoolService.SpawnGameObject<HeadBarView>(template, parent: InGameScene.UIWorldRoot_1);
        actor.HeadBarView?.Show(actor).Forget();
    }

    /// <summary>Gives it what its player has for all: boosts, the lab's buffs, the workshop's technologies.</summary>
    protected virtual void OnSpawnActionActor(IActionActor actor)
    {
        if (GetPlayerState(actor.OwnerPlayerId) is not { } player)
            return;
        var stats = actor.Info.ExternalStatGroup;
        foreach (var (source, container) in player.ExternalStatGroup.StatContainerMap)
            stats.AddStatContainer(source, container);

        if (actor.Info.TroopType is not { } troopType)
            return;
        foreach (var technology in player.WorkshopTechnologies)
        {
            if (technology.TableData.TechnologyType != TechnologyType.TroopStatUp)
                continue;
            var (forTypes, stat, value) = ((Table.TroopStatUpParser)technology.TableData.Parser).GetValue(technology.Count);
            if (forTypes.HasFlag(troopType) || troopType == TroopType.Supporter)
                stats.GetOrCreateStatContainer(TechnologyStats).AddValue(stat, value);
        }
    }

    protected virtual void OnDieActionActor(IActionActor actor) { }

    /// <summary>It can still be found.</summary>
    protected virtual void OnDestroyActionActor(IActionActor actor) { }

    /// <summary>Destroys who has died, unless its owner sees to that.</summary>
    protected virtual void OnRequestDestroy(int actorId)
    {
        if (FindOrComplain(actorId) is { IsSelfDestroy: false } actor)
            actor.Destroy();
    }

    private static IActionActor WithHp(IActionActor actor, float hpRatio)
    {
        actor.Info.Hp = actor.Info.MaxHp * hpRatio;
        return actor;
    }

    private IActionActor GetActor(GameObject? spawned, ActorSpawnInfo spawnInfo) => spawned?.Get<IActionActor>()
        ?? throw new InvalidOperationException($"The template '{GetTemplate(spawnInfo)}' of actor {spawnInfo.DataId} is no actor");

    private IActionActor? FindOrComplain(int actorId)
    {
        var actor = ActionActorContainer.Get(actorId);
        if (actor == null)
            Log.Error($"{actorId}는 {nameof(ActionActorContainer)}에 존재하지 않는 아이디입니다.");
        return actor;
    }

    private void DestroyAll(Func<IActionActor, bool> isMeant)
    {
        // By id: one's end may take others along, whose objects may then serve somebody new.
        foreach (var id in ActionActorContainer.GetAll().Where(isMeant).Select(static actor => actor.Id).ToList())
            ActionActorContainer.Get(id)?.Destroy();
    }
}
