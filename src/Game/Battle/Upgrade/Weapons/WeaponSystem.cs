using UserData;

namespace InGame.Actor.System;

/// <summary>An actor's weapons and what they have learned.</summary>
public class WeaponSystem
{
    private ActorModuleContainer<WeaponModuleType, BaseWeaponModule>? _moduleContainer;

    public IReadOnlyList<EquippedWeapon> EquippedWeapons { get; private set; } = [];

    public ActorModuleContainer<WeaponModuleType, BaseWeaponModule> ModuleContainer =>
        _moduleContainer ?? throw new InvalidOperationException("The actor has not begun its life");

    public void Initialize(IActionActor actor, List<WeaponInfo>? weapons) => _moduleContainer = new(actor);

    public void Release() { }

    public class EquippedWeapon(Weapon id, string skillId)
    {
        public Weapon Id { get; } = id;

        public string SkillId { get; } = skillId;
    }
}
