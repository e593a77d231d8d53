namespace InGame.AOE;

public record AoeRoadOfSlashInfo : BaseAOECastInfo
{
    public float Damage { get; set; }
    public int AttackerId { get; set; } = -1;

    /// <summary>Who is held until the cut.</summary>
    public int TargetId { get; set; } = -1;

    /// <summary>More damage to those who burn, in percent.</summary>
    public float FlameCutterBurningDamage { get; set; }

    /// <summary>That the cut sets fire, in percent.</summary>
    public float BurningPointChance { get; set; }

    public float BurningBaseDamage { get; set; }

    /// <summary>The attacker's, as they were at the dash.</summary>
    public StatContainer<ActorStatType> Stats { get; set; } = new();
}

/// <summary>Holds an enemy whom the sword user has passed, then cuts everybody in its circle once.</summary>
public sealed class AOE_SwordUserRoadOfSlash : AOE_CastTargets<AoeRoadOfSlashInfo>
{
    [Template("aoe_sword_user_roadofslash")]
    private static void Build(GameObject area) => area.Add(new AOE_SwordUserRoadOfSlash { Look = "effect_area_sword_user_roadofslash" });

    protected override void OnAfterInit() => Hold(true);

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        Hold(false);
        if (hasTarget)
            BattleSound.Play("sworduser_heavyslash");
        foreach (var victim in targets.ToTargets())
            Cut(victim);
    }

    protected override void OnEnd(bool isKill) => Hold(false);

    private void Hold(bool isHeld) =>
        GameSystem.ActionActorContainer.Get(_info.TargetId)?.SetCanAct(!isHeld, this, immediateCancelBt: true);

    private void Cut(Target victim)
    {
        var isBurning = victim.GetActor()?.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Burning) == true;
        var damage = _info.Damage * (isBurning ? 1f + (_info.FlameCutterBurningDamage / 100f) : 1f);
        var cause = new ActorHelper.SkillDamageFrom(SwordUser.RoadOfSlashId);
        GameSystem.EffectService.Show("effect_slashroad_slash", victim.MiddlePosition);
        ActorHelper.Behaviour.DoDamage(damage, new Target(_info.AttackerId), _info.CastFilter.MyTeam, cause, _info.Stats, null, victim);
        if (Utility.IsPassProbability(_info.BurningPointChance))
            victim.AddBuff(_info.AttackerId, BuffInfoFactory.Burning(_info.BurningBaseDamage));
    }
}
