namespace InGame.Actor;

/// <summary>Fights hand to hand, answers blows with blows, and dashes through the enemy's lines.</summary>
public sealed partial class SwordUser : Unit
{
    public const string OriginNormalAttackId = "sworduser_attack_hhswordtechnique";
    public const string HeavySwordNormalAttackId = "sworduser_attack_hhstheavysword";
    public const string CounterTechniqueId = "sworduser_auto_countertechnique";
    public const string RoadOfSlashId = "sworduser_action_roadofslash";
    public const string CounterBuffId = "sworduser_counter";

    private const string OriginClips = "";
    private const string HeavyClips = "_heavy";

    /// <summary>How far the dash goes after a walk of that length: what stamina is left, but never less than the skill promises.</summary>
    public float MoveDistanceByStamina(float moveDistance) => MathF.Max(
        ActorSystems.StaminaSystem.GetMovableDistance() - moveDistance,
        ActorSystems.SkillSystem.GetSkillStatusById(RoadOfSlashId)!.EffectValues[2]);

    /// <summary>Changes between two quick cuts and a heavy one, as soon as that cuts no ordered skill short.</summary>
    public async Task ChangeNormalAttack(bool isHeavySwordAttack)
    {
        var destroyed = CTSOnDestroy.Token;
        do
            await Wait.NextFrame(destroyed);
        while (State.IsCommandSkill);

        var (newId, oldId) = isHeavySwordAttack
            ? (HeavySwordNormalAttackId, OriginNormalAttackId)
            : (OriginNormalAttackId, HeavySwordNormalAttackId);
        if (this.FindSkill(oldId) is not { } old)
            return;

        RequestCancelBt();
        View.ActorAnimationPlayer!.SetAnimationController(isHeavySwordAttack ? HeavyClips : OriginClips);

        // A form's first value is about the form that follows it.
        var cuts = old.EffectValues[0];
        Info.ActorStats.SetValue(ActorStatType.MaxATKCount, cuts);
        Info.ActorStats.SetValue(ActorStatType.ATKCount, cuts);
        ActorSystems.SkillSystem.RemoveSkill(oldId);
        ActorSystems.SkillSystem.AddSkill(newId, old.Level);
        if (this.FindSkill(newId) is NormalAttackStatus attack)
            attack.AutoSkillGauge = (int)cuts;
    }

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        View.ActorAnimationPlayer!.SetAnimationController(OriginClips); // his last life may have ended in the other form
        return base.OnAfterInitialize(spawnInfo);
    }

    protected override void SpawnMagazine(ViewLocation viewLocation) { }

    protected override CounterModule GetCounterModule() => new SwordUserCounter();

    [Template("SwordUser")]
    private static void Build(GameObject body) => body.Add(new SwordUser()).BuildBody("sworduser", ModelLight.Squad);
}
