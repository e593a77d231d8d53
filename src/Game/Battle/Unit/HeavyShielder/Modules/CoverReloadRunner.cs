namespace InGame;

/// <summary>He reloads behind his shield, and blocks more as long as that takes.</summary>
[ModuleFor(SquadModuleType.CoverReload)]
public sealed class CoverReloadRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float BLKChance => EffectValues[0];

    protected override void OnSetAnimationState(AnimationState animationState)
    {
        if (animationState == AnimationState.Reload)
            OwnStats.SetValue(ExternalStatType.BLKChance, BLKChance);
        else
            OwnStats.Reset();
    }

    protected override void OnKill() => OwnStats.Reset();
}
