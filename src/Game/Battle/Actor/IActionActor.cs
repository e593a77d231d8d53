using InGame.Actor;

namespace Quarnel;

/// <summary>Anything that fights or can be fought.</summary>
public partial interface IActionActor
{
    ActionActorInfo Info { get; }
}
