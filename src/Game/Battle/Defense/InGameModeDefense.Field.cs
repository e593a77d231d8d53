namespace Quarnel;

// What the defense adds to the events of the field: the rover's gauge, metal and heal kits, and time that burns with the rover.
public partial class InGameModeDefense
{
    private const float SecondsToRoverBurning = 1f;

    private Task _rcrBurningTask = Task.CompletedTask;

    /// <summary>Percent more, of each piece and of the region's reward.</summary>
    private float MetalBonus => GetModuleValue(SquadModuleType.MetalExtractor) + GetTechnologyValue(Technology.MetalGainUp);

    public override Transform GetVoidFactorTrans() => MyRcr!.View.RootItemSuction;

    /// <summary>The rover fights on alone, and there is nothing left for the player to do.</summary>
    public bool CanStartRCRBurningTime() => _rcrBurningTask.IsCompleted && SubUnitAllDie && MyRcr is { IsDie: false };

    /// <summary>Lasts as long as it burns.</summary>
    public async Task StartRCRBurningTime(CancellationToken ended)
    {
        Log.Info(nameof(StartRCRBurningTime));
        using var main = LinkToStage(MyRcr!.CTSOnDie.Token, ended);
        await BurnAfter(SecondsToRoverBurning, main.Token);
    }

    protected override async Task StartWaveBurningTime(CancellationToken ended)
    {
        using var main = LinkToStage(MyRcr!.CTSOnDie.Token, ended);
        await base.StartWaveBurningTime(main.Token);
    }

    protected override void OnPlayFrame(RuleBase rule)
    {
        base.OnPlayFrame(rule);
        if (CanStartRCRBurningTime())
            (_rcrBurningTask = StartRCRBurningTime(CTSOnClearStage.Token)).Forget();
    }

    protected override void OnSpawnActionActor(IActionActor actor)
    {
        base.OnSpawnActionActor(actor);
        if (IsInvincibility && actor.OwnerPlayerId == MyPlayerState.PlayerId)
            actor.ActorSystems.ModuleSystem.AddModule(new TutorialInvincibleModule(), isReconnect: false);
    }

    protected override void OnReceiveRequestDropItem(InGameEventRequestDropItem request)
    {
        if (IsPlayAndPause)
            Drop.OnActorDropItem(request.DataId, request.SpawnPosition, request.CanDropSkull, true);
    }

    protected override void OnDestroyEnemy(IActionActor actor)
    {
        if (actor.Info.ActorType == ActorType.Object)
            OnDestroyCrate();
        if (IsEnd || actor.Info.ActorType == ActorType.Object || !actor.Info.GiveKillPoint)
            return;
        base.OnDestroyEnemy(actor);
        var points = GetKillPoint(isIgnoreTechnology: true);

        // The weapon doesn't pay for its own next use.
        if (MyPlayerState.TwRcr is { IsRunningTacticalWeapon: false } weapon && points > 0f)
            weapon.AddTacticalPoint(points);
    }

    protected override void OnCollectFieldItem(StageDropItemData data, IActionActor? collector)
    {
        if (data.item.Id == Currency.MetalItemId)
            CollectMetal();
        else if (data.item == Table.Items.GetItem(InGameItem.HealingKit))
            CollectHealKit(data.amount, collector);
        else
            base.OnCollectFieldItem(data, collector);
    }

    /// <summary>The region says what a piece is worth, not the piece.</summary>
    private void CollectMetal()
    {
        var metal = _worldData is { } world ? Dice.Range(world.MetalMin, world.MetalMax) : 0;
        Currency.AddActorDropItem(Currency.MetalItemId, metal + (metal * MetalBonus * 0.01f));
    }

    private void CollectHealKit(int percent, IActionActor? collector)
    {
        if (collector == null)
            return;
        Reward.Heal(collector.Id, percent); // past the rewards, which wait for the player's hand
        if (GetModuleValue(SquadModuleType.VitalSynchronizer) / 100f is not (> 0f and var share))
            return;
        foreach (var other in SubUnits.Where(troop => troop != collector).ToList())
            Reward.Heal(other.Id, MathF.Round(share * percent));
    }
}
