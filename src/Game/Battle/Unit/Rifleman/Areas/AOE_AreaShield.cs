/*
 * Runs a protective dome around a pool of HP. OnBeforeInit sizes the pool from the owner's health
 * and upgrades and puts an override on his skill's gauge; OnAction then gives each ally found a
 * module whose CanHit pays for hits out of _remainShieldAmount. OnUpdate drains the same field and
 * ends the dome, and OnEnd takes back the modules, the bonuses and the override. Every
 * AreaShieldModule and the gauge read the dome's live field, so they agree on what is left.
 */
namespace InGame.AOE;

/// <summary>
/// A dome that takes every hit on the allies in it out of one pool. The pool drains by itself; the dome ends when it is
/// empty or nobody stands in it. Meanwhile the skill's gauge shows the pool and can't fill.
/// </summary>
public sealed partial class AOE_AreaShield : AOE_CastTargets<AOE_AreaShield.AOEInfo>
{
    public const float ForceDestroyTimeIfNobodyIn = 3f;

    /// <summary>
    /// Modules handed out in the latest round, by actor ID. They are kept so that ClearProtection
    /// can remove the very same ones.
    /// </summary>
    private readonly Dictionary<int, AreaShieldModule> _shieldedActors = [];

    private GameObject _goElectricityShield = null!;
    private float _remainShieldAmount;
    /// <summary>
    /// Seconds in a row without anybody protected.
    /// </summary>
    private float _forceDestroyElapsedTime;

    /// <summary>None when he has left the battle; his dome stands on.</summary>
    private IActionActor? Owner => GameSystem.ActionActorContainer.Get(_info.OwnerId);

    [Template("aoe_areashield")]
    private static void Build(GameObject area) => area.Add(new AOE_AreaShield { Look = "effect_area_areashield" });

    protected override void OnCreate()
    {
        base.OnCreate();
        _goElectricityShield = AddInnerEffect("effect_area_electricityshield").Object;
    }

    protected override void OnBeforeInit(ref AOEInfo info)
    {
        var owner = GameSystem.ActionActorContainer.Get(info.OwnerId);
        // A missing owner yields no skill either, so this throws for both, and the owner can be
        // relied on below.
        var skill = FindSkill(owner) ?? throw new InvalidOperationException($"Actor {info.OwnerId} has no shield generator");
        var capacity = owner.GetFactor(WeaponModuleType.ShieldGeneratorShieldUp)
            + (owner.GetValue(SquadModuleType.HighCapacityShield) / 100f);
        // Max HP of 1000, an effect value of 30 and a capacity of 1.2 give a pool of 360. The
        // capacity is a sum: a factor of 1.1 and a value of 10 make that 1.2.
        _remainShieldAmount = owner!.Info.MaxHp * skill.EffectValues[2] / 100f * capacity;
        _forceDestroyElapsedTime = 0f;
        // The full amount is stored beside the running one, as the measure for the drain and the
        // gauge. The endless duration leaves it to OnUpdate to end the dome. A battery value of 25
        // turns a drain of 4 percent into 3.
        info = info with
        {
            ShieldAmount = _remainShieldAmount,
            DecreasePercentPerSec = info.DecreasePercentPerSec * (1f - (owner.GetValue(SquadModuleType.LargeShieldBattery) / 100f)),
            Radius = info.Radius * owner.GetFactor(SquadModuleType.ExpansionShield),
            Duration = float.MaxValue,
        };
        skill.OverrideGearGauge = new OverrideGearGauge(this, skill.MaxGearGauge);
        ReadUpgrades(owner);
    }

    protected override void OnAfterInit() => BattleSound.Play("rifleman_shieldgenerator_spawn");

    protected override void OnUpdate()
    {
        HealWhenDue();
        ShockWhenDue();
        // The drain is a share of the full pool, so it is even: 5 percent of 400 takes 20 a
        // second, whatever is left.
        _remainShieldAmount -= Time.Delta * _info.ShieldAmount * _info.DecreasePercentPerSec / 100f;

        // The test uses the time from before this update, so the dome ends one update after the
        // count has reached 3 seconds. One protected ally sets the count back to 0.
        var wasEmptyFor = _forceDestroyElapsedTime;
        _forceDestroyElapsedTime = _shieldedActors.Count == 0 ? wasEmptyFor + Time.Delta : 0f;
        if (wasEmptyFor >= ForceDestroyTimeIfNobodyIn || _remainShieldAmount <= 0f)
            End(isKill: false);
    }

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        // Everybody is stripped first and those still inside are covered anew. That is how allies
        // who walked out lose module and bonus, and nobody carries two modules of this dome.
        ClearProtection();
        foreach (var ally in targets)
        {
            var module = _shieldedActors[ally.Id] = new AreaShieldModule(this);
            ally.ActorSystems.ModuleSystem.AddModule(module, isReconnect: false);
            Encourage(ally);
        }
    }

    protected override void OnEnd(bool isKill)
    {
        // Protection goes before the discharge, so what Discharge grants isn't taken back here.
        ClearProtection();
        var size = new Vector3(Diameter);
        GameSystem.EffectService.SpawnWithHolder("effect_area_areashield_end", Position, onSpawn: it => it.Transform.LocalScale = size);
        // The owner may have left by now; then there is no gauge to give back.
        FindSkill(Owner)?.EndOverride();
        if (!isKill)
            Discharge();
        BattleSound.Play("rifleman_shieldgenerator_destroy");
    }

    private static AutoSkillStatus? FindSkill(IActionActor? owner) =>
        owner?.ActorSystems.SkillSystem.GetSkillStatusByKey(Rifleman.ShieldGeneratorSkillId) as AutoSkillStatus;

    private static StatContainer<ExternalStatType> BonusOf(IActionActor ally) =>
        ally.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(AOE_AreaShield));

    /// <summary>
    /// Safe to call with nobody covered. An ally who has left the battle is skipped, but his entry
    /// is cleared with the rest, since the count decides whether the dome is empty.
    /// </summary>
    private void ClearProtection()
    {
        foreach (var (id, module) in _shieldedActors)
        {
            if (!GameSystem.ActionActorContainer.TryGet(id, out var ally))
                continue;
            BonusOf(ally).Reset();
            ally.ActorSystems.ModuleSystem.RemoveModule(module);
        }
        _shieldedActors.Clear();
    }

    public record AOEInfo : BaseAOECastInfo
    {
        public AOEInfo(int ownerId, Physics2D.CastFilter filter, float decreasePercentPerSec, float radius, CancellationToken ended)
        {
            (OwnerId, CastFilter, DecreasePercentPerSec, Radius) = (ownerId, filter, decreasePercentPerSec, radius);
            (CancellationToken, Interval) = (ended, 0.5f);
        }

        public int OwnerId { get; set; }

        /// <summary>The full pool, in HP; the dome works it out itself.</summary>
        public float ShieldAmount { get; set; }

        public float DecreasePercentPerSec { get; set; }
    }

    /// <summary>On everybody in the dome. As long as anything is left of the pool, it takes a hit whole.</summary>
    public sealed class AreaShieldModule(AOE_AreaShield areaShield) : ActorModule<AOE_AreaShield>(areaShield), ICalcBeforeCanHitModule
    {
        /// <summary>
        /// False stops the hit. The hit that empties the pool is still taken whole: with 10 left, a
        /// hit of 50 leaves -40 and does no harm, and the next one gets through unless the dome has
        /// ended.
        /// </summary>
        public bool CanHit(float originDamage, Target attacker)
        {
            if (Info._remainShieldAmount <= 0f)
                return true;
            Info._remainShieldAmount -= originDamage;
            Log.Info($"Shielded! Remain Shield Amount: {Info._remainShieldAmount}");
            Info.GameSystem.EffectService.SpawnWithHolder("effect_areashield_absorb", Actor, ViewLocation.Middle);
            return false;
        }

        protected override void OnMyActorEvent(ActorEventParam param, object[] args)
        {
            if (param is ActorEventAttack attack)
                Info.ShowChargedHits(attack);
        }
    }

    /// <summary>The pool, as the skill's gauge. It is never full, so no second dome comes.</summary>
    public sealed class OverrideGearGauge(AOE_AreaShield aoeShield, float maxGearGauge) : IGearGauge
    {
        public float Shield => aoeShield._remainShieldAmount;

        public float MaxShield => aoeShield._info.ShieldAmount;

        /// <summary>
        /// Scales the pool to the gauge: 300 of 400 on a gauge of 100 shows 75. A pool that was
        /// overdrawn below zero shows 0.
        /// </summary>
        public float GearGauge => Shield <= 0f ? 0f : MathF.Round(Shield / MaxShield * MaxGearGauge);

        public float MaxGearGauge { get; } = maxGearGauge;

        public bool IsFullGearGauge => false;
    }
}
