using InGameHelper;

namespace Quarnel;

/// <summary>A decorator that works for one actor.</summary>
public abstract class UnitDecorator_Base : Decorator
{
    public IActionActor Actor { get; set; } = null!;

    protected GameSystem System => GameSystem.Instance;

    protected ActionActorContainer ActionActorContainer => System.ActionActorContainer;

    /// <summary>An actor that is gone is reported by the tasks below.</summary>
    protected override void OnAwake() => Actor = ActionActorContainer.Get(BtHelper.GetActorId(Tree))!;
}
