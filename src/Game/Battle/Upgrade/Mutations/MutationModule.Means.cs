namespace InGame;

// The few means that mutations have in common.
public abstract partial class MutationModule
{
    /// <summary>Neither dead nor about to fall.</summary>
    protected bool IsStanding => !Actor.IsDie && Actor.Info.Hp > 0f;

    protected BuffSystem Buffs => Actor.ActorSystems.BuffSystem;

    protected static EffectService Effects => GameSystem.Instance.EffectService;

    /// <summary>Empty unless the player has chosen the branch.</summary>
    protected IReadOnlyList<float> SubValues(MutationSubType branch) => SubTypeEffectValuesMap.GetValueOrDefault(branch) ?? [];

    /// <summary>The first of them, or 0.</summary>
    protected float SubValue(MutationSubType branch) => SubValues(branch) is [var first, ..] ? first : 0f;

    /// <summary>For a branch that makes something greater by so many percent.</summary>
    protected float SubFactor(MutationSubType branch) => 1f + (SubValue(branch) / 100f);

    protected bool IsFoe(IActionActor other) => !GameSystem.Instance.Alliance.IsAlliance(Actor.Info.Team, other.Info.Team);

    protected Target[] FindEnemies(Vector3 center, float diameter) =>
        Physics2D.FindTargets(new Physics2D.CircleShape(center.XZO(), diameter / 2f), Actor.Enemies());

    /// <summary>Plain damage, as an attack of its own.</summary>
    /// <returns>none for who was down already</returns>
    protected HitInfo? Hurt(Target victim, float damage, ActorHelper.BaseDamageFrom? cause = null) =>
        ActorHelper.Behaviour.DoDamage(damage, Actor.Self, Actor.Info.Team, cause, victim) is [var hit] ? hit : null;

    /// <summary>The same, and with luck the victim burns.</summary>
    /// <param name="branch">its values: the chance, the seconds, and each tick in percent of the hit</param>
    protected void Scorch(Target victim, float damage, MutationSubType branch)
    {
        if (Hurt(victim, damage) is { IsBlock: false } hit && SubValues(branch) is [var chance, var seconds, var percent]
            && Utility.IsPassProbability(chance))
            victim.AddBuff(Actor.Id, BuffInfoFactory.Burning(hit.Damage * percent / 100f, seconds));
    }

    /// <summary>Nothing brings back who has fallen, though his last shots land and his last meal arrives.</summary>
    protected void Heal(float amount)
    {
        if (amount > 0f && IsStanding)
            Actor.Heal(amount, Actor.Id);
    }

    protected void HealPercent(float percent) => Heal(Actor.Info.MaxHp * percent / 100f);

    protected void AddBuff(BuffInfo buff) => Actor.Self.AddBuff(Actor.Id, buff);

    protected void Show(string effect, ViewLocation location = ViewLocation.Middle) => Effects.SpawnWithHolder(effect, Actor, location);

    protected static void ShowOn(Target whom, string effect)
    {
        if (whom.GetActor() is { } actor)
            Effects.SpawnWithHolder(effect, actor, ViewLocation.Middle);
    }

    /// <summary>For one that tells how far something reaches, whoever causes it.</summary>
    /// <param name="drawnDiameter">that for which the effect was made</param>
    protected static void ShowSized(string effect, Vector3 place, float diameter, float drawnDiameter)
    {
        if (Effects.Show(effect, place) is not { } shown)
            return;
        shown.Transform.LocalScale = new Vector3(diameter / drawnDiameter);
        shown.ReachTo(diameter / 2f);
    }

    /// <summary>An effect that stays on the troop until it is taken off.</summary>
    protected AddressableHolder Wear(string effect, ViewLocation location = ViewLocation.Middle) =>
        Effects.SpawnWithHolder(effect, Actor, location, isAttachToUnit: true);

    /// <summary>For one that is worn and tells how far something reaches, however large its wearer is.</summary>
    protected static void Resize(AddressableHolder? worn, float scale)
    {
        if (worn?.GetResult()?.Transform is { } shown)
            shown.LocalScale *= scale / MathF.Abs(shown.WorldScale.X);
    }

    protected static void TakeOff(ref AddressableHolder? effect)
    {
        effect?.SmoothKill();
        effect = null;
    }
}
