/*
 * Raises the rover's max HP at the start and answers events with whatever upgrades it has.
 * OnUpdate keeps the thorns in step with max HP, a hit may release a poison area, and the start of
 * a stage may heal. The stage of the last poison is kept in SaveValues, so the pause between two
 * releases outlasts a reconnect.
 */
using InGame.AOE;

namespace InGame;

/// <summary>More HP for the rover; with its upgrades thorns, a poisonous answer to the first hit, and repairs between stages.</summary>
public sealed class ExternalArmorMainModule(RcrWeaponMainModuleInfo info) : RcrWeaponMainModule(info)
{
    /// <summary>
    /// Far enough below any real stage that the first hit passes the test: in stage 1 the
    /// difference is 100.
    /// </summary>
    private const int Never = -99;

    /// <summary>
    /// Made at a hit and kept until the stage is cleared, so further hits don't add a second one.
    /// </summary>
    private AddressableHolder? _thornHolder;

    /// <summary>The stage in which it last gave off poison. Saved with the battle.</summary>
    public int ActiveBattleStage
    {
        get => (int)SaveValues.GetOrDefault(0, 0f);
        private set => SaveValues.Set(0, value);
    }

    protected override void OnStart(bool isReconnect)
    {
        // After a reconnect the saved stage must stand, or the poison would be ready again too
        // early.
        if (!isReconnect && FindValues(RcrWeaponModuleType.ExternalArmorToxic) != null)
            ActiveBattleStage = Never;
        OwnStats.AddValue(ExternalStatType.PerMaxHp, Skill.EffectValues[0]);
    }

    protected override void OnUpdate()
    {
        // Set anew each frame, as max HP can change in battle; SetValue replaces the old number,
        // so nothing piles up.
        if (FindValues(RcrWeaponModuleType.ExternalArmorThorn) is [var percent, ..])
            OwnStats.SetValue(ExternalStatType.Thorns, Actor.Info.MaxHp * percent / 100f);
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventBeHit
            || FindValues(RcrWeaponModuleType.ExternalArmorToxic) is not [var seconds, var diameter, var damagePercent, var stageGap, ..]
            || GameSystem.Instance.InGameModeBase is not InGameModeDefense mode)
        {
            return;
        }
        // The difference must be greater than the gap: after poison in stage 3 with a gap of 2,
        // stages 4 and 5 pass without it and stage 6 has it again.
        if (mode.CurrentBattleStageNum - ActiveBattleStage > stageGap)
        {
            ActiveBattleStage = mode.CurrentBattleStageNum;
            SpawnToxic(seconds, diameter, damagePercent);
        }
        _thornHolder ??= ShowThorns(Actor);
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
        {
            _thornHolder?.Destroy();
            _thornHolder = null;
        }
        else if (type == InGameEventType.StartStage && FindValues(RcrWeaponModuleType.ExternalArmorRecover) is [var percent, ..])
        {
            Actor.RCRHealRatio(percent / 100f);
        }
    }

    private void SpawnToxic(float seconds, float diameter, float damagePercent) =>
        AreaFactory.Spawn("aoe_external_armor_toxic", Actor.Position, new AoeExternalArmorToxic
        {
            Stats = InGameStatCalculator.GetCalcActorStatContainer(Actor),
            CastFilter = Actor.Enemies(),
            Duration = seconds,
            Interval = 1f,
            Radius = diameter / 2f,
            Damage = Actor.Info.Damage * damagePercent / 100f,
            AttackerId = Actor.Id,
            CancellationToken = AreaFactory.StageToken,
        });
}
