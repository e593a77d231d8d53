namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The sounds that the game plays by name.</summary>
    public sealed class Sounds(TableRecord record) : TableClass<Sounds, string>
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public string AssetName { get; } = record.String();

        /// <summary>For this many real seconds after a play the clip isn't played again.</summary>
        public float OverlapBlockTime { get; } = record.Float("0.1");

        public float Volume { get; } = record.Float("1");
    }
}
