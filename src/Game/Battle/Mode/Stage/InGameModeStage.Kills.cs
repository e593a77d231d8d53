namespace Quarnel;

// What a kill is worth and what it leaves behind.
public abstract partial class InGameModeStage
{
    /// <summary>Item ids, by the number of the kill in this stage that drops them.</summary>
    protected readonly Dictionary<int, List<int>> _stageDropItemDic = [];

    protected int _stageDieMonsterCount;

    /// <summary>The sum of the weights by which the stage's segments share its kill points.</summary>
    protected float _currentStageTotalKillPoint;

    /// <summary>Of the latest kill: its segment's share of the stage's points, divided among that segment's enemies.</summary>
    public virtual float GetKillPoint(bool isIgnoreTechnology)
    {
        if (_currentStageGroupData is not { KillPoint: > 0 } group || _rule is not RuleWave rule)
            return 0f;
        var segment = rule.GetWave(_stageDieMonsterCount);
        var (points, enemies) = group.KillPointList is { } weights && segment < weights.Count && _currentStageTotalKillPoint > 0f
            ? (weights[segment] / _currentStageTotalKillPoint * group.KillPoint, rule.GetActorCount(segment))
            : (group.KillPoint, rule.TotalActorCount);
        if (enemies < 1)
            return 0f;
        var bonusPercent = isIgnoreTechnology ? 0f : GetTechnologyValue(Technology.KillPointGainUp);
        return points / enemies * (1f + (bonusPercent / 100f));
    }

    /// <summary>Draws how many of the stage's void factors the latest kill drops. The last enemy drops all that are left.</summary>
    public int GetFieldItemVoidFactorCount()
    {
        if (_currentStageGroupData is not { VoidfactorCount: > 0 and var remaining } group || _rule is not RuleWave rule)
            return 0;
        var enemiesLeft = rule.NextWaveTotalActorCount + rule.PendingSpawnMonsterCount + CurrentEnemyCount;
        var chance = (remaining / (float)enemiesLeft * 100f) + GetTechnologyValue(Technology.VoidFactorDropChanceUp);
        if (!Utility.IsPassProbability(chance))
            return 0;
        var count = enemiesLeft > 1 ? Dice.Range(1, Math.Max(remaining - enemiesLeft + 1, 1) + 1) : remaining;
        group.VoidfactorCount -= count;
        return count;
    }

    protected virtual void RefreshTotalKillPoint()
    {
        _currentStageTotalKillPoint = _rule is RuleWave rule && _currentStageGroupData?.KillPointList is { } weights
            ? weights.Take(rule.MaxWaveCount + 1).Skip(rule.GetFieldActorCount(ActorType.Unit) < 1 ? 1 : 0).Sum()
            : 0f;
    }

    /// <summary>Lets one of this stage's kills drop the item, but not the last two: it would be swept home before it wakes.</summary>
    protected void PlanDrop(int itemId)
    {
        if (_rule is not { TotalActorCount: > 0 and var kills })
            return;
        var kill = Dice.Range(1, Math.Max(kills - 1, 2));
        if (!_stageDropItemDic.TryGetValue(kill, out var items))
            _stageDropItemDic[kill] = items = [];
        items.Add(itemId);
    }

    /// <summary>0 unless it is learned.</summary>
    protected float GetTechnologyValue(Technology id) => MyPlayerState.FindTechnology(id) is { } technology
        ? ((Table.EffectValueParser)technology.TableData.Parser).GetValue(technology.Count)
        : 0f;

    /// <summary>Its first value; 0 unless the squad has it.</summary>
    protected float GetModuleValue(SquadModuleType type) => MySquadModuleSystem?.Get(type)?.EffectValues[0] ?? 0f;

    protected override void OnDestroyActionActor(IActionActor actor)
    {
        if (actor.OwnerPlayerId == EnemyPlayerId)
            OnDestroyEnemy(actor);
    }

    protected virtual void OnDestroyEnemy(IActionActor actor)
    {
        if (IsEnd || actor.Info.ActorType == ActorType.Object)
            return;
        _stageDieMonsterCount++;
        if (GetKillPoint(isIgnoreTechnology: false) is > 0f and var points)
            Currency.AddActorDropItem(Currency.KillPointItemId, points);
        Currency.AddActorDropItem(Currency.SkullItemId, 1f);

        var place = actor.View.GetRoot(ViewLocation.Middle).Position;
        OnReceiveRequestDropItem(
            new() { ActorId = actor.Id, DataId = actor.DataId, CanDropSkull = actor.CanDropSkull, SpawnPosition = place });
        if (GetFieldItemVoidFactorCount() is > 0 and var voidFactors)
            Drop.OnDropItem(new StageDropItemData(VoidFactorItem, voidFactors, place));
        if (!_stageDropItemDic.Remove(_stageDieMonsterCount, out var planned))
            return;
        foreach (var itemId in planned)
        {
            Drop.OnDropItem(new StageDropItemData(Table.Items.ItemMap[itemId], 1, place));
            Log.Info($"DropItem : {itemId}");
        }
    }

    /// <summary>What a dog kills counts for its handler.</summary>
    private void CountKills(ActorEventAttack attack)
    {
        var kills = 0;
        for (var i = 0; i < attack.Infos.Count; i++)
            kills += attack.Infos[i].IsKill ? 1 : 0;
        if (kills == 0)
            return;
        var killerId = ActionActorContainer.Get<Unit>(attack.ActorId) is { IsCompanion: true } dog
            ? dog.ActorSystems.FamilySystem.ParentId : attack.ActorId;
        if (MyPlayerState.GetTroopSettings(killerId) is { } troop)
            troop.KillCount += kills;
    }
}
