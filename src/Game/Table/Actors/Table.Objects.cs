/*
 * Reads the table of objects, keyed by Id, and hands each row's Record to the merge, which builds
 * the matching Actors row from it. There is no Layer or weapon column here: the merge sets Ground
 * and no weapon.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Things on the field that can be hit.</summary>
    public sealed class Objects(TableRecord record) : TableClass<Objects, int>
    {
        public override int __key__ => Id;

        /// <summary>Gives the columns once more, to the row that <see cref="Actors"/> has for it.</summary>
        internal TableRecord Record { get; } = record.AllowGaps();

        /// <summary>
        /// Shares one number range with the other actors; an id already used by a troop or monster
        /// makes the merge drop the object.
        /// </summary>
        public int Id { get; } = record.Int();
        public bool isPlayable { get; } = record.Bool();
        public string NameKey { get; } = record.String();
        public string UnitPrefab { get; } = record.String();
        public IReadOnlyList<ActorSpawnType> ActorSpawnTypes { get; } = record.Enums<ActorSpawnType>();
        public string DeathEffect { get; } = record.String();
        public string HpPrefab { get; } = record.String();
        public float ATKDamage { get; } = record.Float();
        public float DamageUpgradeValue { get; } = record.Float();
        public float HP { get; } = record.Float();
        public float HpUpgradeValue { get; } = record.Float();
        /// <summary>
        /// Needed although objects stand still in the table: effect scale and holding chance are
        /// looked up by it.
        /// </summary>
        public Size Size { get; } = record.Enum<Size>();
        public string BTAssetName { get; } = record.String();
        public IReadOnlyList<string> SkillIds { get; } = record.Strings();
        public IReadOnlyList<ActorTag> Tags { get; } = record.Enums<ActorTag>();
    }
}
