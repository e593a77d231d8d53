namespace InGame;

/// <summary>The squad modules of one player in one battle.</summary>
public partial class SquadModuleSystem
{
    private readonly Dictionary<SquadModuleType, SquadModuleInfo> _equipped = [];

    public IReadOnlyDictionary<SquadModuleType, SquadModuleInfo> EquippedSquadModuleInfos => _equipped;
}
