using InGame.Effect;

namespace InGame.AOE;

public record BaseAoeTickDamageInfo : BaseAOECastInfo
{
    /// <summary>The damage is his also after his death; his modules count only while he is there.</summary>
    public int AttackerId { get; set; } = -1;

    /// <summary>For each action and victim.</summary>
    public float Damage { get; set; }

    /// <summary>The attacker's, as they were when the area was placed.</summary>
    public StatContainer<ActorStatType> Stats { get; set; } = new();

    public ActorHelper.BaseDamageFrom DamageFrom { get; set; } = ActorHelper.EmptyDamageFrom.Nameless;

    public float KnockBackDistance { get; set; }

    public Vector3 ActionEffectScale { get; set; } = Vector3.One;
}

/// <summary>An area that hurts whoever stands in it, at each action. Plain ones need only a template.</summary>
public class AOE_TickDamage : AOE_CastTargets<BaseAoeTickDamageInfo>
{
    /// <summary>Shown at each action, also when nobody is hit.</summary>
    public string? ActionEffectName { get; init; }

    public string? ActionSoundName { get; init; }

    /// <summary>None when he has left the battle.</summary>
    protected IActionActor? Attacker => GameSystem.ActionActorContainer.Get(_info.AttackerId);

    protected sealed override void Action(Physics2D.IShape shape, List<IActionActor> targets)
    {
        base.Action(shape, targets);
        SpawnActionEffect();
        if (ActionSoundName != null)
            BattleSound.Play(ActionSoundName);
        if (targets.Count == 0)
            return;

        // One victim's death can take another along, whose object may serve somebody else at once.
        var victims = targets.ToTargets();
        foreach (var victim in victims)
            DoDamage(victim);
        if (_info.KnockBackDistance > 0f && shape is not Physics2D.EmptyShape)
        {
            var blast = new KnockBackInfo(shape, Position, _info.KnockBackDistance);
            ActorHelper.Behaviour.KnockBack(blast, _info.AttackerId, sendEvent: true, [.. victims.GetAll<Unit>()]);
        }
    }

    /// <summary>Also for one who dodged.</summary>
    protected virtual void OnDoDamage(IActionActor target) { }

    private void DoDamage(Target victim)
    {
        var (attacker, team) = (Attacker, _info.CastFilter.MyTeam);
        ActorHelper.Behaviour.DoDamage(
            _info.Damage, attacker?.Self ?? Target.Empty, team, _info.DamageFrom, _info.Stats, attacker?.GetCalcAtkModules(), victim);
        if (victim.GetActor() is { } actor)
            OnDoDamage(actor);
    }

    private void SpawnActionEffect()
    {
        if (string.IsNullOrWhiteSpace(ActionEffectName))
            return;
        GameSystem.EffectService.SpawnWithHolder(ActionEffectName, Position, onSpawn: effect =>
        {
            effect.Transform.LocalScale = _info.ActionEffectScale;
            effect.ReachTo(_info.Radius);
            effect.GetFunction<DestroyByCancellationToken>().Set(_info.CancellationToken);
        });
    }
}
