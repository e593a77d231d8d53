namespace InGame.Actor;

/// <summary>Fights hand to hand, and dashes through the enemy's lines.</summary>
public class SwordUser : Unit
{
    public const string RoadOfSlashSkillId = "sworduser_action_roadofslash";

    /// <summary>How far the dash goes after a walk of that length: what stamina is left, but never less than the skill promises.</summary>
    public float MoveDistanceByStamina(float moveDistance) => MathF.Max(
        ActorSystems.StaminaSystem.GetMovableDistance() - moveDistance,
        ActorSystems.SkillSystem.GetSkillStatusById(RoadOfSlashSkillId)!.EffectValues[2]);
}
