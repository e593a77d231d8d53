/*
 * Reads the modules suggested for a world and its stages, with a chance and a troop. Initialize
 * parses the "name,level" texts into a map from module to level, which is empty until then.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Modules that a stage suggests, so that new players see what can be built.</summary>
    public sealed class SquadModuleGuide(TableRecord record) : TableClass<SquadModuleGuide, int>
    {
        private readonly Dictionary<SquadModuleType, int> _idAndLevel = [];

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int TargetWorld { get; } = record.Int();
        public IReadOnlyList<int> TargetStage { get; } = record.Ints();
        public float AppearChance { get; } = record.Float();
        public int TroopId { get; } = record.Int();
        public IReadOnlyList<string> TargetSquadModules { get; } = record.Strings();

        public IReadOnlyDictionary<SquadModuleType, int> SquadModuleGuideIdAndLevel => _idAndLevel;

        [TableInitializer]
        private TableLog Initialize()
        {
            // Starts from an empty map, so that running Initialize again does not add the same
            // keys twice.
            _idAndLevel.Clear();
            foreach (var text in TargetSquadModules)
            {
                var pieces = text.Split(',');
                // "SmartBullet,3" becomes SmartBullet at level 3. The level is required, and a
                // module listed twice throws.
                _idAndLevel.Add(Enum.Parse<SquadModuleType>(pieces[0]), int.Parse(pieces[1]));
            }
            return new TableLog();
        }
    }
}
