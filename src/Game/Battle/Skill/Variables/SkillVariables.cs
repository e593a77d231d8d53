namespace Quarnel;

/// <summary>What the steps of a skill's tree tell each other.</summary>
public static class SkillVariables
{
    extension(TreeVariables skill)
    {
        /// <summary>The skill whose tree this is.</summary>
        public SharedString CurrentSkillId => skill.Text("CurrentSkillId");

        /// <summary>What it was ordered with; empty for a skill that the actor chose itself.</summary>
        public SharedUserSkillCommandData Order => skill.Get<SharedUserSkillCommandData>("UserSkillCommandData");

        /// <summary>Where the order aims.</summary>
        public SharedVector3 TouchPosition => skill.Point("TouchPosition");

        /// <summary>Where the order sends the unit.</summary>
        public SharedVector3 Destination => skill.Point("Destination");

        public SharedDirection LookDirection => skill.Get<SharedDirection>("LookDirection");

        /// <summary>In seconds, at normal speed.</summary>
        public SharedFloat ActionLength => skill.Float("ActionLength");

        /// <summary>Of the action, as fast as the actor performs it.</summary>
        public SharedFloat SecondsLeft => skill.Float("SecondsLeft");

        public SharedFloat AttackRange => skill.Float("AttackRange");

        /// <summary>Half of the first extent.</summary>
        public SharedFloat Radius => skill.Float("Radius");

        public SharedLayer TargetLayers => skill.Get<SharedLayer>("TargetLayers");

        /// <summary>How fast the clip plays, so that it fills the action.</summary>
        public SharedFloat AnimationSpeed => skill.Float("AnimationSpeed");

        /// <summary>How much faster than normal the actor acts: 1.5 for +50 % attack speed.</summary>
        public SharedFloat SpeedBuff => skill.Float("SpeedBuff");

        /// <summary>Before the first task: one use of the skill keeps its numbers.</summary>
        public void TakeNumbers(ISkillStatus status)
        {
            skill.ActionLength.Value = status.Data.ActionLength;
            skill.AttackRange.Value = status.ATKRange;
            skill.Radius.Value = status.Extent is [var diameter, ..] ? diameter / 2f : 0f;
            skill.TargetLayers.Value = status.Data.TargetLayers;
        }
    }
}
