namespace InGame.Actor;

/// <summary>Whirls his scythe, leaps away from the next shot, and comes down on whoever stands farthest back.</summary>
public sealed class Reaper : Unit
{
    private const float JudgementSeconds = 0.5f;

    /// <summary>When it last avoided an attack.</summary>
    public float? LastAvoidTime { get; set; }

    /// <summary>Whether it will leap away from the next hit.</summary>
    public bool HasAvoidChance { get; set; }

    /// <summary>Whether it has only just avoided an attack.</summary>
    [TargetSearch(nameof(ReaperJudgement))]
    public static bool ReaperJudgement(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition) =>
        actionActor is Reaper { LastAvoidTime: { } avoided } && (float)Time.Now <= avoided + JudgementSeconds;

    [TargetSearch(nameof(HasAvoidChance))]
    public static bool WillAvoid(ISkillStatus skill, IActionActor reaper, Vector3 from) => reaper is Reaper { HasAvoidChance: true };

    public override void SetCanAct(bool isCanAct, object key, bool immediateCancelBt)
    {
        base.SetCanAct(isCanAct, key, immediateCancelBt);
        HasAvoidChance |= isCanAct;
    }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        HasAvoidChance = false;
    }

    [Template("Reaper")]
    private static void Build(GameObject body)
    {
        var reaper = body.Add(new Reaper());
        reaper.BuildBody("reaper", ModelLight.Enemy);
        reaper.view.AirRoot!.LocalScale = new Vector3(1.4f); // so thin a boss must tower, or he is lost among the squad
    }
}
