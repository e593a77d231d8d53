namespace Quarnel;

public abstract partial class InGameModeStage
{
    /// <summary>The container of what the lab's research adds.</summary>
    public const string LabStats = "LabMutationBuffs";

    /// <summary>How far from the edge whoever has left the fight area is put back.</summary>
    private const float EdgeStep = 0.1f;

    /// <summary>The first of the squad with that row.</summary>
    public Unit? FindTroop(int troopId) => SubUnits.FirstOrDefault(troop => troop.DataId == troopId) as Unit;

    /// <summary>For a lesson: the troop's action skill is ready at once, and its card answers.</summary>
    public void OfferActionSkill(int troopId)
    {
        foreach (var skill in FindTroop(troopId)?.ActorSystems.SkillSystem.GetSkillStatusList<ActionSkillStatus>() ?? [])
            skill.ElapsedTimeFromUseSkill = skill.MaxCoolTime;
        SetInputActive(SkillInput, true);
    }

    /// <param name="position">the map's place of that index, unless it is given</param>
    public virtual IActionActor SpawnMyTroop(TroopSettings settings, int spawnIndex, Vector3? position = null, bool isReconnect = false)
    {
        var troop = SpawnTroop(MyPlayerState, settings, spawnIndex, position, isReconnect);
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.MyTroopSpawn, troop);
        return troop;
    }

    /// <summary>What the lab's research is worth to all who are spawned from now on.</summary>
    protected void AddLabMutationBuffs()
    {
        var stats = MyPlayerState.ExternalStatGroup.GetOrCreateStatContainer(LabStats);
        foreach (var group in MyPlayerState.MutationPool.GroupBy(static mutation => Table.Mutation.ItemMap[mutation.Type].Type))
        {
            var (stat, value) = Table.LabMutationBuffs.ItemMap[group.Key].GetStatValue(group.Count(), group.Sum(static it => it.Level));
            stats.AddValue(stat, value);
            Log.Info($"AddMutationBuffStat : {stat}, {value}");
        }
    }

    protected void SpawnSquad(bool isReconnect)
    {
        for (var i = 0; i < MyPlayerState.Troops.Count; i++)
            SpawnMyTroop(MyPlayerState.Troops[i], i, isReconnect: isReconnect);
    }

    /// <summary>The troops begin at the map's own places, whatever the player chose before.</summary>
    protected void ResetStartPositions() =>
        _recordedStartMovementPos = _defaultStartMovement = [.. Map!.SpawnSubUnitPoint.Select(static point => point.Position)];

    /// <summary>Every stage begins with a squad that is whole and rested. Its modules wait for the start.</summary>
    protected virtual void OnResetMyUnit()
    {
        foreach (var unit in SubDieUnits.ToList())
            unit.Revive(1f);
        foreach (var actor in GetSquadWithFamilies())
        {
            actor.ActorSystems.Reset();
            if (actor is not InGame.Actor.Rcr)
                actor.Info.Reset();
            PauseModules(actor, true, nameof(OnResetMyUnit));
        }
    }

    protected virtual void OnStartMyUnit(bool isContinue)
    {
        foreach (var actor in GetSquadWithFamilies())
            PauseModules(actor, false, nameof(OnStartMyUnit));
    }

    protected static void PauseModules(IActionActor actor, bool isPause, string reason)
    {
        Log.Info($"ModuleSystemPause {(isPause ? "true" : "false")} : {reason}");
        actor.ActorSystems.ModuleSystem.Pause(isPause);
    }

    /// <summary>Keeps the troops between the left and the right edge of the fight area.</summary>
    protected virtual void LimitPlayableUnitPosition()
    {
        var area = Map!.FightAreaCollider;
        var middle = area.Transform.Position.X;
        var reach = (area.Transform.LocalScale.X * area.Size.X * 0.5f) - Map.TroopPadding;
        for (var i = 0; i < SubUnits.Count; i++)
        {
            var offset = SubUnits[i].Position.X - middle;
            if (MathF.Abs(offset) <= reach || SubUnits[i] is not Unit unit)
                continue;
            unit.NavMeshAgent.Move(new Vector3(MathF.CopySign(reach - EdgeStep, offset) - offset, 0f, 0f));
        }
    }

    private List<IActionActor> GetSquadWithFamilies() =>
        [.. SubUnits, .. SubUnits.SelectMany(static unit => unit.ActorSystems.FamilySystem.GetChildren())];
}
