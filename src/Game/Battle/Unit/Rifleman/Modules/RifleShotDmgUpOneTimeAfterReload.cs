namespace InGame;

/// <summary>The first shot of a fresh magazine hits harder.</summary>
[ModuleFor(WeaponModuleType.RifleShotDmgUpOneTimeAfterReload)]
public sealed class RifleShotDmgUpOneTimeAfterReload(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    /// <summary>The run of the rifle shot that gets the bonus; none before the first reload.</summary>
    public int TargetRunCount { get; private set; } = -1;

    public float GetDamageFactor(ISkillStatus rifleShot) => rifleShot.RunCount == TargetRunCount ? 1f + (EffectValues[0] / 100f) : 1f;

    protected override void OnReload()
    {
        if (Actor.FindSkill(Rifleman.RifleShotSkillId) is { } rifleShot)
            TargetRunCount = rifleShot.RunCount + 1;
    }
}
