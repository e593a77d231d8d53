using System.Text.Json.Serialization;

namespace UserData;

/// <summary>The player's rover as a battle takes it along.</summary>
public partial class Rcr
{
    private int _level;

    [JsonInclude]
    public int DataId => 10000;

    /// <summary>Decides the grade too.</summary>
    public int Level
    {
        get => _level;
        set
        {
            _level = value;
            Grade = ItemHelper.GetRcrLevelToGradeType(value);
        }
    }

    [JsonInclude]
    public GradeType Grade { get; private set; } = GradeType.Common;
}
