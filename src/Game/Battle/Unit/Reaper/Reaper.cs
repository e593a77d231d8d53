namespace InGame.Actor;

public class Reaper : Unit
{
    private const float JudgementSeconds = 0.5f;

    /// <summary>When it last avoided an attack.</summary>
    public float? LastAvoidTime { get; set; }

    /// <summary>Whether it has only just avoided an attack.</summary>
    public static bool ReaperJudgement(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition) =>
        actionActor is Reaper { LastAvoidTime: { } avoided } && (float)Time.Now <= avoided + JudgementSeconds;
}
