/*
 * Lets a ring around him pulse at the pace of its skill. OnAfterInitialize reads radius, cooldown
 * and shares from the skill data; OnUpdate then counts the time, announces the ring shortly before
 * the pulse, calls AreaSkill and starts over. PilgrimBossDead inherits all this and adds its own
 * clock.
 */
namespace InGame.Actor;

/// <summary>Walks in a ring of thorns, which heal his flock and hurt all others. When he falls, he rises once more.</summary>
public class PilgrimBoss : Unit
{
    private const string _skillId = "pilgrim_routeofthorns";

    private static readonly ActorHelper.SkillDamageFrom Thorns = new(_skillId);

    private float _radius;
    private Layer _targetLayer;
    private float _coolTime;
    private float _healPerByMaxHp;
    private float _damagePerByMaxHp;
    private float _elapsedTime;
    private float _warningSeconds;
    private bool _isAnnounced;

    /// <summary>
    /// Made anew from his position at each use, so the ring goes where he goes.
    /// </summary>
    private Physics2D.CircleShape Ring => new(Position.XZO(), _radius);

    /// <summary>One pulse of the thorns.</summary>
    public void AreaSkill()
    {
        SlamEffects.ShowSlam(Ring, "effect_slam_thorns");
        // Widened to all teams, because the loop heals allies as well as hurting the others.
        foreach (var target in Physics2D.FindTargets(Ring, this.Enemies(_targetLayer).SetFindAllTeam()))
        {
            if (target.GetActor() is not { } actor)
                continue;
            // Both shares are of the target's own maximum HP: at 5 percent, one with 2000 gains or
            // is dealt 100.
            if (GameSystem.Alliance.IsAlliance(Info.Team, actor.Info.Team))
                actor.Heal(actor.Info.MaxHp * _healPerByMaxHp, Id);
            else
                ActorHelper.Behaviour.DoDamage(actor.Info.MaxHp * _damagePerByMaxHp, Self, Info.Team, Thorns, target);
        }
    }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        // The radius has to be set before the warning time, which is worked out from the ring.
        var thorns = this.FindSkill(_skillId)!;
        (_radius, _targetLayer, _coolTime) = (thorns.Extent[0] / 2f, thorns.Data.TargetLayers, thorns.Data.CoolTime);
        (_healPerByMaxHp, _damagePerByMaxHp) = (thorns.EffectValues[0] / 100f, thorns.EffectValues[1] / 100f);
        (_elapsedTime, _isAnnounced, _warningSeconds) = (0f, false, DangerZone.GetSecondsToEscape(Ring));
    }

    protected override void OnUpdate()
    {
        if (IsDyingOnBt)
            return;
        _elapsedTime += Time.Delta;
        // With a cooldown of 5 and a warning of 1.2 seconds the ring is announced at 3.8. The flag
        // keeps it to one announcement for each pulse.
        if (!_isAnnounced && _elapsedTime >= _coolTime - _warningSeconds)
        {
            _isAnnounced = true;
            DangerZone.Announce(Ring, _coolTime - _elapsedTime, bearer: this);
        }
        if (_elapsedTime < _coolTime)
            return;
        AreaSkill();
        (_elapsedTime, _isAnnounced) = (0f, false);
    }

    [Template("Pilgrim")]
    private static void Build(GameObject body) => body.Add(new PilgrimBoss()).BuildBody("pilgrim", ModelLight.Enemy);
}
