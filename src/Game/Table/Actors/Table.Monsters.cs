/*
 * Reads the monster table, one object per row, keyed by Id. The merge builds an Actors row from
 * Record alone and copies none of the values parsed here. A new column therefore reaches the
 * merged actor only when Actors declares it as well.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Enemy units.</summary>
    public sealed class Monsters(TableRecord record) : TableClass<Monsters, int>
    {
        /// <summary>
        /// Must also differ from the ids of troops, objects and vehicles, since the merge puts them
        /// all in one map.
        /// </summary>
        public override int __key__ => Id;

        /// <summary>Gives the columns once more, to the row that <see cref="Actors"/> has for it.</summary>
        internal TableRecord Record { get; } = record.AllowGaps();

        public int Id { get; } = record.Int();
        public string NameKey { get; } = record.String();
        public IReadOnlyList<ActorSpawnType> ActorSpawnTypes { get; } = record.Enums<ActorSpawnType>();
        public string UnitPrefab { get; } = record.String();
        public string DeathEffect { get; } = record.String();
        public string DeathSound { get; } = record.String();
        public string HpPrefab { get; } = record.String();
        /// <summary>
        /// Kept by the merge, so a monster can stand in the air, unlike objects and vehicles.
        /// </summary>
        public Layer Layer { get; } = record.Enum<Layer>();
        public int KillPoint { get; } = record.Int();
        public float SearchRange { get; } = record.Float();
        public float ATKDamage { get; } = record.Float();
        public float DamageUpgradeValue { get; } = record.Float();
        public float HP { get; } = record.Float();
        public float HpUpgradeValue { get; } = record.Float();
        public float MoveSpeed { get; } = record.Float();
        public float Stamina { get; } = record.Float();
        public float Tenacity { get; } = record.Float();
        public float CriticalChance { get; } = record.Float();
        public float CriticalDamage { get; } = record.Float();
        public float DMGReduction { get; } = record.Float();
        public float BLKChance { get; } = record.Float();
        public int ATKCount { get; } = record.Int();
        public float Mass { get; } = record.Float();
        /// <summary>
        /// Picks the settings for effect scale and stagger: M leads to EffectSize_M and
        /// HoldingChance_M.
        /// </summary>
        public Size Size { get; } = record.Enum<Size>();
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();
        public string BTAssetName { get; } = record.String();
        public IReadOnlyList<string> SkillIds { get; } = record.Strings();
        /// <summary>
        /// More than one class tag is logged as an error, and HighDanger or Disaster makes the
        /// monster a boss.
        /// </summary>
        public IReadOnlyList<ActorTag> Tags { get; } = record.Enums<ActorTag>();
    }
}
