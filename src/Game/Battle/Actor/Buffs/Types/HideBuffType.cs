namespace InGame.Actor;

/// <summary>Nobody can aim at its bearer.</summary>
public class HideBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    protected override void OnStart() => Actor.SetCanBeTarget(false, this);

    protected override void OnKill() => Actor.SetCanBeTarget(true, this);
}
