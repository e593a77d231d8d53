namespace InGame;

/// <summary>What those who aim tell bullet time, the interface and the items on the field.</summary>
public static class AimSignals
{
    /// <summary>Targets are told in every frame; nobody keeps the array.</summary>
    private static readonly object[] _targets = new object[1];

    private static EventDispatcher<InGameEventType> Bus => GameSystem.Instance.InGameEvent;

    public static void Start(SkillUsingType kind, IActionActor actor) => Bus.DispatchEvent(InGameEventType.BulletTimeStart, kind, actor);

    /// <summary>Who would be struck now.</summary>
    public static void Targets(IReadOnlyList<IActionActor> targets)
    {
        _targets[0] = targets;
        Bus.DispatchEvent(InGameEventType.BulletTimeTargetActors, _targets);
    }

    public static void End() => Bus.DispatchEvent(InGameEventType.BulletTimeEnd);
}
