/*
 * Holds the part of the gravity zone that depends on upgrades. ReadUpgrades copies the owner's
 * values before the zone starts, and a missing upgrade leaves a null list that makes its method
 * return at once. Compress runs once at the start, Shackle with every pull, ReleaseParticleWhenDue
 * and WarnOfCollapseWhenDue at every update, and Collapse at an end that isn't a kill. Shackle's
 * stats go into the container that LetGo resets.
 */
namespace InGame.AOE;

/// <summary>What upgrades add to the zone. They count as they were when it opened.</summary>
public sealed partial class AOE_GravityGrenade
{
    private const float ShackleDamageTakenPercent = 10f;
    private const float WarningSeconds = 1f;

    private IReadOnlyList<float>? _gravityCompressionEffectValues;
    private IReadOnlyList<float>? _gravityShackleEffectValues;
    private IReadOnlyList<float>? _spaceSinkingEffectValues;
    private IReadOnlyList<float>? _particleReleaseEffectValues;
    private float _attackSpeedPerEnemy;
    private float _secondsPerKill;
    private float _pullFactor;
    private float _particleSpawnInterval;
    private double _nextParticleSpawnTime;
    private int _particleSoundIndex;
    /// <summary>
    /// Keeps the warning to one showing for each zone.
    /// </summary>
    private bool _isSpawnSpaceSinkingEffect;

    /// <param name="baseDuration">the particles are spread over it: a zone that lasts longer releases more</param>
    private void ReadUpgrades(IActionActor? owner, float baseDuration)
    {
        // The owner may be null here, as the zone can open after he has left.
        _attackSpeedPerEnemy = owner.GetValue(WeaponModuleType.GravityShellATKSpeedUpPerEnemy);
        _secondsPerKill = owner.GetValue(WeaponModuleType.GravityShellDurationUpOnEnemyKill);
        _pullFactor = owner.GetFactor(SquadModuleType.GFieldPowerUp);
        _gravityCompressionEffectValues = owner.FindValues(SquadModuleType.GravityCompression);
        _gravityShackleEffectValues = owner.FindValues(SquadModuleType.GravityShackle);
        _spaceSinkingEffectValues = owner.FindValues(SquadModuleType.SpaceSinking);
        _particleReleaseEffectValues = owner.FindValues(SquadModuleType.ParticleRelease);
        // The first value is the number of particles for the base duration: 6 seconds and 3
        // particles make one every 2 seconds. Without the upgrade the result isn't used.
        _particleSpawnInterval = baseDuration / (_particleReleaseEffectValues?[0] ?? 1f);
        (_nextParticleSpawnTime, _isSpawnSpaceSinkingEffect) = (0, false);
    }

    private void Compress()
    {
        if (_gravityCompressionEffectValues is not [var force, var widerPercent, ..])
            return;
        // Reaches beyond the zone itself: 50 percent on a radius of 4 gives 6.
        var radius = _info.Radius * (1f + (widerPercent / 100f));
        foreach (var unit in Physics2D.FindInCircle(Position, radius, _info.CastFilter).OfType<Unit>())
            ActorHelper.Behaviour.KnockIn(unit, Position, force, _info.OwnerId);
    }

    /// <summary>
    /// Called at every update for each caught unit. It sets the same values again and doesn't add
    /// them up.
    /// </summary>
    private void Shackle(Unit unit)
    {
        if (_gravityShackleEffectValues is not [var slow, ..])
            return;
        var stats = StatsOn(unit);
        stats.SetValue(ExternalStatType.DamageTaken, ShackleDamageTakenPercent);
        stats.SetValue(ExternalStatType.Slow, slow);
    }

    private void ReleaseParticleWhenDue()
    {
        // The first value is passed over because it has already gone into the interval.
        if (_particleReleaseEffectValues is not [_, var damagePercent, var seconds, var diameter, var slow, var slowSeconds, ..]
            || Time.Now <= _nextParticleSpawnTime)
        {
            return;
        }
        _nextParticleSpawnTime = Time.Now + _particleSpawnInterval;
        // The particle gets the zone's own cancellation token, stats and filter, and a percent of
        // its damage: 40 percent of 50 gives 20.
        AreaFactory.Spawn("aoe_gravitygrenadeparticle", Position, new AOE_GravityGrenadeParticle.AOEInfo
        {
            OwnerId = _info.OwnerId,
            CalcStats = _info.CalcStats,
            CastFilter = _info.CastFilter,
            CancellationToken = _info.CancellationToken,
            Damage = _info.Damage * damagePercent / 100f,
            Duration = seconds,
            ExplosionRadius = diameter / 2f,
            SlowStatValue = slow,
            SlowDuration = slowSeconds,
        });
        // The two sounds take turns.
        BattleSound.Play(_particleSoundIndex++ % 2 == 0 ? "rifleman_particlerelease_spawn_1" : "rifleman_particlerelease_spawn_2");
    }

    private void WarnOfCollapseWhenDue()
    {
        // A zone of 6 seconds warns once more than 5 have passed. The duration is read afresh each
        // time, not fixed at the start.
        if (_spaceSinkingEffectValues == null || _isSpawnSpaceSinkingEffect || _elapsedTime <= _info.Duration - WarningSeconds)
            return;
        _isSpawnSpaceSinkingEffect = true;
        GameSystem.EffectService.SpawnWithHolder("effect_gravityzone_spacesinking", Position);
        BattleSound.Play("rifleman_spacesinking_charge");
    }

    /// <summary>Reaches every enemy on the field, but nothing that is neutral or can't be a target.</summary>
    private void Collapse()
    {
        if (_spaceSinkingEffectValues is not [var force, var damagePercent, ..])
            return;
        // No target layer is set, unlike in the zone's own filter, and no circle is searched: the
        // filter is put to every actor in the battle.
        var enemies = new Physics2D.CastFilter { MyTeam = _info.CastFilter.MyTeam };
        foreach (var victim in GameSystem.ActionActorContainer.GetAll().Where(enemies.IsPass).ToTargets())
        {
            // Just units can be drawn in, but the damage below goes to each victim, unit or not.
            if (victim.GetActor() is Unit unit)
                ActorHelper.Behaviour.KnockIn(unit, Position, force, _info.OwnerId);
            Hurt(victim, _info.Damage * damagePercent / 100f, stats: null);
        }
        BattleSound.Play("rifleman_spacesinking_pull");
    }
}
