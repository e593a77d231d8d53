/*
 * Reads the player table, keyed by ID. The merge into Actors takes nothing from it, so these ids
 * are not compared with those of actors.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Loaded with the others; no rule reads it.</summary>
    public sealed class Players(TableRecord record) : TableClass<Players, int>
    {
        public override int __key__ => ID;

        public int ID { get; } = record.Int();
        public string Type { get; } = record.String();
        public string Prefab { get; } = record.String();
        public IReadOnlyList<int> Skills { get; } = record.Ints("0");
        public string Tag { get; } = record.String();
    }
}
