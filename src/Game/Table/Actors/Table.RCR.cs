/*
 * Reads the vehicle table, keyed by Id, whose rows the merge turns into Actors through Record.
 * Size, Mass and Layer have no column here: the merge gives both kinds XL, 1000 and Ground.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The rover and the mining machine.</summary>
    public sealed class RCR(TableRecord record) : TableClass<RCR, int>
    {
        public override int __key__ => Id;

        /// <summary>Gives the columns once more, to the row that <see cref="Actors"/> has for it.</summary>
        internal TableRecord Record { get; } = record.AllowGaps();

        /// <summary>
        /// Also decides the kind: the row with ActorDataId.Rcr becomes ActorType.RCR, and any other
        /// id becomes a MiningMachine. The merge handles vehicles last, so an id used by another
        /// source costs the vehicle its place.
        /// </summary>
        public int Id { get; } = record.Int();
        public string NameKey { get; } = record.String();
        public string UnitPrefab { get; } = record.String();
        public string HpPrefab { get; } = record.String();
        public float ATKDamage { get; } = record.Float();
        public float DamageUpgradeValue { get; } = record.Float();
        public float HP { get; } = record.Float();
        public float HpUpgradeValue { get; } = record.Float();
        public float MoveSpeed { get; } = record.Float();
        public float CriticalChance { get; } = record.Float();
        public float CriticalDamage { get; } = record.Float();
        public float DMGReduction { get; } = record.Float();
        public float BLKChance { get; } = record.Float();
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();
        public IReadOnlyList<string> SkillIds { get; } = record.Strings();
    }
}
