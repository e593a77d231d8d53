/*
 * Maps module values to stats by their position and leaves the rest to the base class; None holds
 * the place of a value.
 */
namespace InGame;

[ModuleFor(SquadModuleType.OverloadedSlug)]
public sealed class OverloadedSlugRunner(SquadModuleInfo info)
    : ExternalStatSquadModuleRunner(info, ExternalStatType.PerNormalSkillATKRange);

/// <summary>The first value is the bash's.</summary>
[ModuleFor(SquadModuleType.SharpenShield)]
public sealed class SharpenShieldRunner(SquadModuleInfo info)
    : ExternalStatSquadModuleRunner(info, ExternalStatType.None, ExternalStatType.PerMaxHp);
