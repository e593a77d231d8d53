namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The screen corner of a tutorial's speech.</summary>
    public enum TutorialDialogPosType { None = -1, TopLeft, TopRight, BottomLeft, BottomRight }

    /// <summary>Steps of the tutorials, in order.</summary>
    public sealed class Tutorial(TableRecord record) : TableClass<Tutorial, int>
    {
        private static Dictionary<TutorialType, List<Tutorial>> _typeByDataDic = [];

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public TutorialType Type { get; } = record.Enum<TutorialType>();

        /// <summary>Who speaks.</summary>
        public TroopItem TroopType { get; } = record.Enum<TroopItem>();
        public TutorialDialogPosType PosType { get; } = record.Enum<TutorialDialogPosType>();
        public string DialogStringKey { get; } = record.String();

        /// <summary>Seconds, whatever the game's speed.</summary>
        public float WaitTime { get; } = record.Float("0");

        /// <summary>Seconds after which the step goes on by itself.</summary>
        public float AutoTouch { get; } = record.Float("0");

        /// <summary>Elements that stand out above the dim.</summary>
        public IReadOnlyList<string> FontUIName { get; } = record.Strings();
        public bool OnBackBlock { get; } = record.Bool();
        public bool OnDialogBackTouch { get; } = record.Bool();
        public IReadOnlyList<string> TouchTargetName { get; } = record.Strings();
        public float TouchOffsetX { get; } = record.Float("0");
        public float TouchOffsetY { get; } = record.Float("0");
        public float TouchOffsetZ { get; } = record.Float("0");
        public IReadOnlyList<string> DragTargetName { get; } = record.Strings();
        public float DragOffsetX { get; } = record.Float("0");
        public float DragOffsetY { get; } = record.Float("0");
        public float DragOffsetZ { get; } = record.Float("0");

        /// <summary>Touch and drag targets are elements of the interface.</summary>
        public bool IsUITouch { get; } = record.Bool();
        public IReadOnlyList<string> PointViewName { get; } = record.Strings();
        public float PointOffsetX { get; } = record.Float("0");
        public float PointOffsetY { get; } = record.Float("0");
        public bool IsUIPoint { get; } = record.Bool();
        public IReadOnlyList<string> CircleName { get; } = record.Strings();
        public bool IsUICircle { get; } = record.Bool();

        public Vector3 TouchOffset => new(TouchOffsetX, TouchOffsetY, TouchOffsetZ);
        public Vector3 DragOffset => new(DragOffsetX, DragOffsetY, DragOffsetZ);

        // A list of names that is only a number stands for a list of the row with that id.
        public IReadOnlyList<string> TouchPath => Referred(TouchTargetName)?.TouchTargetName ?? TouchTargetName;
        public IReadOnlyList<string> PointPath => Referred(PointViewName)?.PointViewName ?? PointViewName;
        public IReadOnlyList<string> CirclePath => Referred(CircleName)?.TouchTargetName ?? CircleName;
        public IReadOnlyList<string> FrontPath => Referred(FontUIName)?.FontUIName ?? FontUIName;

        public static bool HasRows(TutorialType type) => _typeByDataDic.ContainsKey(type);

        /// <summary>The steps of one tutorial, which has to have some.</summary>
        public static IReadOnlyList<Tutorial> GetTutorialData(TutorialType type) => _typeByDataDic[type];

        private static Tutorial? Referred(IReadOnlyList<string> names) =>
            names is [var only] && int.TryParse(only, out var id) ? ItemMap.GetValueOrDefault(id) : null;

        [TableInitializer]
        private static TableLog Initialize()
        {
            _typeByDataDic = Items.GroupBy(step => step.Type).ToDictionary(tutorial => tutorial.Key, tutorial => tutorial.ToList());
            return new TableLog();
        }
    }
}
