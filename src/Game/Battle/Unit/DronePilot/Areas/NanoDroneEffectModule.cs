using InGame.AOE;
using InGame.Effect;

namespace InGame.Actor;

/// <summary>The pulses that one unit has got of one swarm.</summary>
public sealed class NanoDroneEffectCounter
{
    public int Count { get; set; }

    /// <summary>Until then none are counted.</summary>
    public double LockTime { get; set; }
}

/// <summary>Nano drones on a unit, from one action of their swarm to the next: they heal a friend and hurt anybody else.</summary>
public sealed class NanoDroneEffectModule(NanoDroneEffectModule.ModuleInfo info) : ActorModule<NanoDroneEffectModule.ModuleInfo>(info)
{
    private readonly ActorHelper.SkillDamageFrom _cause = new(DronePilot.SkillIdNanoDroneHive);
    private double _nextPulseTime;
    private double _killTime;
    private bool _isAlly;
    private bool _hasAllyAndEnemy;
    private Buff? _madnessBuff;

    public AOE_NanoDroneHive.AOEInfo AoeInfo => Info.AoeInfo;

    /// <summary>That of its swarm.</summary>
    public int Id => AoeInfo.IdAOE;

    public int Team => AoeInfo.CastFilter.MyTeam;

    /// <summary>Its unit has left the swarm, and it stays on.</summary>
    public bool IsLingering { get; private set; }

    public void SetHasAllyAndEnemy(bool hasAllyAndEnemy) => _hasAllyAndEnemy = hasAllyAndEnemy;

    /// <summary>Lets it stay so many seconds longer.</summary>
    /// <param name="lockTime">seconds after that in which pulses count for nothing yet</param>
    public void SetInternalPenetrate(float time, float lockTime)
    {
        IsLingering = true;
        _killTime += time;
        Info.Counter.LockTime = _killTime + lockTime;
        GameSystem.Instance.EffectService.SpawnWithHolder(
            "effect_debuff_internalpenetrate",
            Actor,
            ViewLocation.Middle,
            isAttachToUnit: true,
            effect => effect.GetFunction<DestroyByCancellationToken>().Set(KillToken, smoothDestroy: true));
        if (!AoeInfo.HasMadnessProtocol || _isAlly)
            return;
        var madness = BuffInfoFactory.Madness(-1f) with { EndConditionType = BuffEndConditionType.None };
        _madnessBuff ??= Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, madness);
    }

    protected override void OnStart()
    {
        _isAlly = GameSystem.Instance.Alliance.IsAlliance(Team, Actor.Info.Team);
        _killTime = Time.Now + AoeInfo.Interval;
    }

    protected override void OnUpdate()
    {
        if (Time.Now >= _killTime)
            System.RemoveModule(this);
        if (Time.Now >= _nextPulseTime)
            Pulse();
    }

    /// <summary>Its unit has died, or the stage is over.</summary>
    protected override void OnPause(bool isPause)
    {
        if (isPause)
            System.RemoveModule(this);
    }

    protected override void OnKill()
    {
        if (_madnessBuff != null)
            Actor.ActorSystems.BuffSystem.RemoveBuff(_madnessBuff);
    }

    private void Pulse()
    {
        _nextPulseTime = Time.Now + (_isAlly ? AoeInfo.HealInterval : AoeInfo.DamageInterval);
        if (Time.Now >= Info.Counter.LockTime)
            Info.Counter.Count++;

        var percent = 100f + (_hasAllyAndEnemy ? AoeInfo.ChainReactionEffectValues?[0] ?? 0f : 0f);
        if (!_isAlly)
        {
            var damage = AoeInfo.BaseValue * (percent + (AoeInfo.VortexEffectValues?[0] ?? 0f)) / 100f;
            ActorHelper.Behaviour.DoDamageTryCalc(damage, AoeInfo.OwnerActorTarget, _cause, null, Actor.Self);
        }
        else if (Actor.Info.Hp > 0f)
        {
            Actor.Heal(AoeInfo.BaseValue * percent / 100f, AoeInfo.OwnerActorTarget.Id);
        }
    }

    public sealed record ModuleInfo(AOE_NanoDroneHive.AOEInfo AoeInfo, NanoDroneEffectCounter Counter) : IActorModuleInfo;
}
