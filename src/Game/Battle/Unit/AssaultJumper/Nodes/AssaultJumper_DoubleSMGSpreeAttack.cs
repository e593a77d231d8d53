namespace Quarnel;

/// <summary>One round of a spree. It hits anybody who stands near his target, or nobody.</summary>
public sealed class AssaultJumper_DoubleSMGSpreeAttack : UnitNode_Base<AssaultJumper>
{
    private readonly List<int> _hits = [];
    private Physics2D.CastFilter? _enemies;
    private ActorHelper.SkillDamageFrom? _cause;

    public required SharedFloat CastRadius { get; init; }
    public ViewLocation Gun { get; init; } = ViewLocation.Projectile;

    protected override void OnAwake()
    {
        base.OnAwake();
        _enemies = null;
    }

    protected override NodeStatus OnUpdate()
    {
        _enemies ??= Actor.Enemies(Skill.Data.TargetLayers);
        Physics2D.Cast(new Physics2D.CastParam<Physics2D.CircleShape>
        {
            Shape = new(Actor.Target.Position.XZO(), CastRadius.Value),
            Filter = _enemies.SetMyTeam(Actor.Info.Team),
            HitIds = _hits,
            LimitCount = 1,
            Random = true,
        });

        var victim = _hits is [var id] ? ActionActorContainer.Get(id)?.Self : null;
        Gunfire.ShowTracer(Actor, (victim ?? Actor.Target).MiddlePosition, Gun);
        if (victim != null)
            Hit(victim);
        return NodeStatus.Success;
    }

    /// <summary>A hot round hits harder, and brings his next flight nearer if it hurts.</summary>
    private void Hit(Target victim)
    {
        const SquadModuleType Heat = SquadModuleType.HeatReleaseSystem;
        var isHot = Utility.IsPassProbability(Actor.GetValue(Heat));
        _cause ??= new ActorHelper.SkillDamageFrom(Skill.Data.Id);
        var hits = Actor.Attack(Skill.Damage * (isHot ? Actor.GetFactor(Heat, 2) : 1f), _cause, victim);
        System.EffectService.Show(isHot ? "effect_hit_overheatbullet" : "effect_hit_1", victim.MiddlePosition);

        if (isHot && hits is [{ Damage: > 0f }, ..] && Actor.FindSkill(AssaultJumper.FlightAssaultSkillId) is { } flight)
            flight.ElapsedTimeFromUseSkill += Actor.GetValue(Heat, 1);
    }
}

/// <summary>Fails for a round that goes astray: the likelier the farther his target is, up to a limit.</summary>
public sealed class AssaultJumper_IsPassMiss : UnitNode_Base<AssaultJumper>
{
    protected override NodeStatus OnUpdate()
    {
        var values = Skill.EffectValues;
        var (percentPerUnit, worstDistance) = (values[0], values[1]);
        var distance = MathF.Min(MathF.Max(Actor.Position.GroundDistance(Actor.Target.Position), 1f), worstDistance);
        return SuccessIf(!Utility.IsPassProbability(percentPerUnit * distance));
    }
}
