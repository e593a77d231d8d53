/*
 * Requests a camera shake of the chosen power at each start.
 */
using InGame.Effect;

namespace Quarnel;

public sealed class Node_ShakeCamera : ActionNode
{
    public ShakeCameraPower Power { get; init; }

    protected override void OnStart() => ShakeCamera.Request(Power);
}
