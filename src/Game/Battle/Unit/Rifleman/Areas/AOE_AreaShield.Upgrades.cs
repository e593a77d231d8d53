/*
 * Holds the part of the dome that depends on upgrades. ReadUpgrades takes the owner's values once,
 * while the dome is being set up, and the other methods work from those copies of the references.
 * The dome's update calls HealWhenDue and ShockWhenDue, which keep their own clocks; its action
 * calls Encourage for each ally it covers; the module on an ally calls ShowChargedHits; and an end
 * that isn't a kill calls Discharge. Damage is reckoned from the full pool in _info.ShieldAmount,
 * not from what is left of it.
 */
namespace InGame.AOE;

/// <summary>What upgrades add to the dome. They count as they were when it was placed.</summary>
public sealed partial class AOE_AreaShield
{
    /// <summary>
    /// A null list means that the upgrade is missing. The list patterns below fail on null as well
    /// as on too few values, so they serve as the check for owning it.
    /// </summary>
    private IReadOnlyList<float>? _electricityShieldEffectValues;
    private IReadOnlyList<float>? _energySpreeShieldEffectValues;
    private IReadOnlyList<float>? _stimulantShieldEffectValues;
    private IReadOnlyList<float>? _shieldOverloadEffectValues;
    private IReadOnlyList<float>? _voltageReleaseEffectValues;
    private IReadOnlyList<float>? _shieldGeneratorRecoveryHp;
    private IReadOnlyList<float>? _shieldGeneratorEncore;
    private ChainLightning.ProjectileInfo? _projectileInfo;
    private double _nextAtkTime;
    private double _nextHealTime;

    /// <summary>
    /// Needs _goElectricityShield, so OnCreate must have run.
    /// </summary>
    private void ReadUpgrades(IActionActor owner)
    {
        _electricityShieldEffectValues = owner.FindValues(SquadModuleType.ElectricityShield);
        _energySpreeShieldEffectValues = owner.FindValues(SquadModuleType.EnergySpreeShield);
        _stimulantShieldEffectValues = owner.FindValues(SquadModuleType.StimulantShield);
        _shieldOverloadEffectValues = owner.FindValues(SquadModuleType.ShieldOverload);
        _voltageReleaseEffectValues = owner.FindValues(SquadModuleType.VoltageRelease);
        _shieldGeneratorRecoveryHp = owner.FindValues(WeaponModuleType.ShieldGeneratorRecoveryHp);
        _shieldGeneratorEncore = owner.FindValues(WeaponModuleType.ShieldGeneratorEncore);
        _projectileInfo = ProjectileFactory.GetBaseProjectileInfo<ChainLightning.ProjectileInfo>(owner, null);
        // Zero makes both the healing and the shock due at the first update.
        _nextAtkTime = _nextHealTime = 0;
        _goElectricityShield.SetActive(_electricityShieldEffectValues != null);
    }

    /// <summary>
    /// With an interval of 2 and a percent of 5, allies in the dome get a ratio of 0.05 every 2
    /// seconds.
    /// </summary>
    private void HealWhenDue()
    {
        if (_shieldGeneratorRecoveryHp is not [var interval, var percent, ..] || Time.Now < _nextHealTime)
            return;
        _nextHealTime = Time.Now + interval;
        foreach (var ally in GetTargets().Targets)
            ally.HealRatio(percent / 100f, _info.OwnerId);
    }

    private void ShockWhenDue()
    {
        if (_electricityShieldEffectValues is not [var interval, var damagePercent, var radiusPercent, ..] || Time.Now < _nextAtkTime)
            return;
        // The wait starts before the search, so a shock that finds nobody is spent too, and the
        // search isn't repeated every frame.
        _nextAtkTime = Time.Now + interval;
        // The reach is a percent of the dome's own radius: 120 on a radius of 5 gives 6.
        var victims = FindEnemies(_info.Radius * radiusPercent / 100f, _info.CastFilter.TargetLayer).ToTargets();
        if (victims.Length == 0)
            return;
        BattleSound.Play("electronic");
        foreach (var victim in victims)
            GameSystem.EffectService.SpawnWithHolder("effect_hit_electric", victim.MiddlePosition);
        // A full pool of 500 and 20 percent give 100, however much the dome has already taken.
        var damage = _info.ShieldAmount * damagePercent / 100f;
        ActorHelper.Behaviour.DoDamage(damage, new Target(_info.OwnerId), _info.CastFilter.MyTeam, null, victims);
    }

    /// <summary>
    /// Writes to the container that ClearProtection resets, so the bonus lasts until the next round
    /// of targets or the end of the dome.
    /// </summary>
    private void Encourage(IActionActor ally)
    {
        if (_energySpreeShieldEffectValues is [var damage, ..])
            BonusOf(ally).SetValue(ExternalStatType.PerATKDamage, damage);
        if (_stimulantShieldEffectValues is [var speed, ..])
            BonusOf(ally).SetValue(ExternalStatType.PerATKSpeed, speed);
    }

    private void ShowChargedHits(ActorEventAttack attack)
    {
        if (_energySpreeShieldEffectValues == null)
            return;
        foreach (var hit in attack.Infos)
        {
            // Blocked hits show no spark, nor do victims whose actor can't be found any more.
            if (!hit.IsBlock && hit.Victim.GetActor() is { } victim)
                GameSystem.EffectService.SpawnWithHolder("effect_shieldgenerator_energyspreeshield_hit", victim, ViewLocation.Middle);
        }
    }

    /// <summary>What it leaves when it has run its course.</summary>
    private void Discharge()
    {
        if (_shieldOverloadEffectValues is [var ratio, ..])
        {
            foreach (var ally in GetTargets().Targets)
                ally.ActorSystems.BuffSystem.AddBuff(_info.OwnerId, BuffInfoFactory.Shield(ratio), 0);
        }
        // The upgrade gives a diameter, while the search wants a radius, hence the half.
        if (_voltageReleaseEffectValues is [var sparks, var damagePercent, var jumps, var diameter, ..])
            ReleaseVoltage((int)sparks, _info.ShieldAmount * damagePercent / 100f, (int)jumps, diameter / 2f);
        // The chance is rolled before the owner is looked up. He must still be in the battle and
        // alive to set up another dome.
        if (_shieldGeneratorEncore is [var chance, ..] && Utility.IsPassProbability(chance) && Owner is Rifleman { IsDie: false } rifleman)
            rifleman.SpawnAreaShield();
    }

    /// <summary>With fewer enemies than sparks, some get several.</summary>
    private void ReleaseVoltage(int sparks, float damage, int jumps, float radius)
    {
        // Takes every layer, unlike the shock, which keeps to the dome's own target layer.
        var victims = FindEnemies(radius, Layer.All).Mix();
        // The copy leaves _projectileInfo as it was read; each spark then gets a copy with its own
        // target.
        var spark = _projectileInfo! with { Layer = Layer.All, Damage = damage, SearchRadius = radius, MaxChainCount = jumps };
        for (var i = 0; i < sparks && victims.Count > 0; i++)
        {
            // Goes round the list: 5 sparks on 2 victims give the first 3 and the second 2.
            var victim = victims[i % victims.Count].Self;
            ProjectileFactory.SpawnProjectile("projectile_voltagerelease", Position, spark with { Target = victim });
        }
    }

    private List<IActionActor> FindEnemies(float radius, Layer layer) =>
        Physics2D.FindInCircle(Position, radius, new Physics2D.CastFilter { MyTeam = _info.CastFilter.MyTeam, TargetLayer = layer });
}
