namespace InGame;

/// <summary>One heavy cut in place of two quick ones.</summary>
[ModuleFor(SquadModuleType.HeavySlashStance)]
public sealed class HeavySlashStanceRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    protected override void OnStart() => (Actor as SwordUser)?.ChangeNormalAttack(isHeavySwordAttack: true).Forget();

    protected override void OnKill() => (Actor as SwordUser)?.ChangeNormalAttack(isHeavySwordAttack: false).Forget();
}
