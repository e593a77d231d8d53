namespace Quarnel;

/// <summary>What skills, trees and modules do with actors.</summary>
public static partial class ActorHelper
{
    public enum DamageFromType { None = -1, Skill, Buff }

    /// <summary>What caused a hit.</summary>
    public abstract record BaseDamageFrom
    {
        protected BaseDamageFrom(string? id, DamageFromType type)
        {
            Id = id ?? "";
            Type = type;
        }

        /// <summary>A name of the cause's own choice, often none.</summary>
        public string Id { get; }

        public DamageFromType Type { get; }
    }

    /// <summary>Neither a skill nor a buff.</summary>
    public record EmptyDamageFrom : BaseDamageFrom
    {
        public EmptyDamageFrom(string? id = null) : base(id, DamageFromType.None)
        {
        }

        public static EmptyDamageFrom Nameless { get; } = new();
    }

    public record SkillDamageFrom : BaseDamageFrom
    {
        private readonly Table.UnitSkills _skillData;

        public SkillDamageFrom(string skillId, string? id = null) : base(id, DamageFromType.Skill)
        {
            SkillId = skillId;
            _skillData = Table.UnitSkills.ItemMap[skillId];
        }

        public string SkillId { get; }

        public SkillType SkillType => _skillData.SkillType;
    }

    public record BuffDamageFrom(string BuffTypeId) : BaseDamageFrom(null, DamageFromType.Buff)
    {
        public Table.BuffType TableData => Table.BuffType.ItemMap[BuffTypeId];
    }
}
