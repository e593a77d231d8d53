using InGame;

namespace Quarnel;

public partial interface IActionActor
{
    /// <summary>The squad modules of the player it belongs to.</summary>
    SquadModuleSystem SquadModuleSystem => throw new NotImplementedException();
}
