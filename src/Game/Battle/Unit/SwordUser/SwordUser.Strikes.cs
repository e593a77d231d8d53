namespace InGame.Actor;

/// <summary>His cuts. Each hits everybody in a circle that reaches from him towards whom it is meant for.</summary>
public partial class SwordUser
{
    private const float SecondsBetweenCuts = 0.417f;

    /// <param name="showsBlade">the arc of the blade is drawn</param>
    public void NormalAttackDoDamage(int baseTargetId, bool showsBlade) =>
        Strike(OriginNormalAttackId, 1f, baseTargetId, showsBlade ? "effect_sworduser_attack_normal" : null);

    /// <inheritdoc cref="NormalAttackDoDamage"/>
    public void HeavySwordNormalAttackDoDamage(int baseTargetId, bool showsBlade) => Strike(
        HeavySwordNormalAttackId,
        this.GetFactor(SquadModuleType.HeavySlashStance),
        baseTargetId,
        showsBlade ? "effect_sworduser_attack_heavy" : null);

    /// <summary>A whole attack in his present form, beside whatever he is doing.</summary>
    public async Task CounterNormalAttackDoDamage(Target attacker)
    {
        if (ActorSystems.SkillSystem.HasSkill(HeavySwordNormalAttackId))
        {
            HeavySwordNormalAttackDoDamage(attacker.Id, showsBlade: true);
            return;
        }

        var fallen = CTSOnDie.Token;
        NormalAttackDoDamage(attacker.Id, showsBlade: true);
        await Wait.Seconds(SecondsBetweenCuts, fallen);
        NormalAttackDoDamage(attacker.Id, showsBlade: false);
    }

    /// <summary>Nothing in a form that he has left meanwhile.</summary>
    private void Strike(string skillId, float reachFactor, int targetId, string? blade)
    {
        if (this.FindSkill(skillId) is not { } skill)
            return;

        var radius = skill.Extent[0] * reachFactor / 2f;
        var aim = ActionActorContainer.Get(targetId)?.Position ?? Target.Position;
        var circle = new Physics2D.CircleShape(Position.XZO() + ((aim - Position).XZO().Normalized() * radius), radius);
        var mirror = new Vector3(circle.Origin.X > Position.X ? 1f : -1f, 1f, 1f);
        GameSystem.EffectService.SpawnWithHolder(
            blade, this, ViewLocation.Middle, onSpawn: arc => arc.Transform.LocalScale *= mirror * reachFactor);

        var victims = Physics2D.FindTargets(circle, this.Enemies(skill.Data.TargetLayers));
        foreach (var victim in victims)
            GameSystem.EffectService.Show("effect_hit_2", victim.MiddlePosition);
        Attack(skillId, victims);
    }
}
