namespace InGame.Actor;

/// <summary>Its bearer stands dazed until it is over.</summary>
public class StunBuffType(BuffTypeModuleInfo info) : HoldBuffType(info)
{
    private static float StunAnimDuration => 0.5f;

    protected override void OnStart()
    {
        base.OnStart();
        ShowStagger(StunAnimDuration);
    }
}
