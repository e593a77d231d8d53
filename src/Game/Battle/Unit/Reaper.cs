using System.Numerics;

namespace InGame.Actor;

public class Reaper : Unit
{
    /// <summary>Whether it has only just avoided an attack.</summary>
    public static bool ReaperJudgement(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition) =>
        throw new NotImplementedException();
}
