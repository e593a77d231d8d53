namespace InGame.Actor;

/// <summary>Flies into the thick of it, and back to where he left his flag. His two guns hit the better the nearer he is.</summary>
public sealed partial class AssaultJumper : Unit
{
    public const string DoubleSMGSkillId = "assaultjumper_attack_doublesmg";
    public const string GrenadeSkillId = "assaultjumper_auto_grenade";
    public const string EvasionFlightSkillId = "assaultjumper_auto_evasionflight";
    public const string FlightAssaultSkillId = "assaultjumper_action_flightassault";

    /// <summary>Ends the wait of the flag that stands.</summary>
    private CancellationTokenSource? _cts;

    public AssaultJumperFlag? Flag { get; private set; }

    /// <summary>Flights since he planted the flag.</summary>
    public int CurrentFlightAssaultUseCount { get; set; }

    public bool CanReturnFlightAssault => CurrentFlightAssaultUseCount > (this.Has(SquadModuleType.ManueverAssault) ? 1 : 0);

    /// <summary>The nearest enemy within the circle of the evasive flight: without one he has nothing to evade.</summary>
    public static IActionActor? FindThreat(ISkillStatus evasion, IActionActor jumper)
    {
        using var enemies = ActorHelper.SkillTargetSearch.GetEnemies(evasion, jumper, jumper.Position, -1f);
        ActorHelper.SkillTargetSearch.InSearchRange(enemies, jumper.Position, evasion.Extent[0] / 2f);
        return ActorHelper.SkillTargetSearch.OrderByDistance(enemies, jumper.Position) is [var nearest, ..] ? nearest : null;
    }

    [TargetSearch(nameof(IsThreatened))]
    public static bool IsThreatened(ISkillStatus evasion, IActionActor jumper, Vector3 from) => FindThreat(evasion, jumper) != null;

    /// <summary>Plants the flag where he stands.</summary>
    public async Task SpawnFlagWithDuration(float duration)
    {
        Flag = PoolService.SpawnGameObject<AssaultJumperFlag>("effect_assault_flag", Position);
        _cts = new CancellationTokenSource();
        await Wait.Seconds(duration, _cts.Token);
        DestroyFlag();
    }

    public void DestroyFlag()
    {
        var (flag, timer) = (Flag, _cts);
        (Flag, _cts, CurrentFlightAssaultUseCount) = (null, null, 0);
        timer.CancelSafe();
        if (flag.IsAlive())
            PoolService.PushToPool(flag);
    }

    /// <summary>A magazine for each gun.</summary>
    public override void Reload()
    {
        base.Reload();
        SpawnMagazine(ViewLocation.Magazine2);
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
            DestroyFlag();
    }

    protected override void OnDie()
    {
        base.OnDie();
        DestroyFlag();
    }

    protected override void OnDestroyActor()
    {
        base.OnDestroyActor();
        DestroyFlag();
    }
}

/// <summary>Where the jumper comes back to.</summary>
public sealed class AssaultJumperFlag : Effect.Effect;
