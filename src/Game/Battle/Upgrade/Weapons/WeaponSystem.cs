/*
 * Holds an actor's weapons and ties their skills and modules to them. Initialize creates the
 * module container, through which the actor is reached, so it must run before anything is
 * equipped. EquipWeapon first releases the weapon of the same type, then adds skills and unlocked
 * modules; ReleaseWeapon takes the same ones away again. Both change the list before they dispatch
 * ActorEventChangeWeapon, so listeners see the new state.
 */
using UserData;

namespace InGame.Actor.System;

/// <summary>An actor's weapons, one of each type: they bring their skills and what they have learned.</summary>
public class WeaponSystem
{
    private readonly List<EquippedWeapon> _equippedWeapons = [];

    private ActorModuleContainer<WeaponModuleType, BaseWeaponModule>? _moduleContainer;

    /// <summary>In a new list.</summary>
    public IReadOnlyList<EquippedWeapon> EquippedWeapons => [.. _equippedWeapons];

    public ActorModuleContainer<WeaponModuleType, BaseWeaponModule> ModuleContainer =>
        _moduleContainer ?? throw new InvalidOperationException("The actor has not begun its life");

    private IActionActor Actor => ModuleContainer.Actor;

    /// <summary>A new weapon can be tried at once, but the rift gives nothing away between its waves.</summary>
    private static bool IsReadyAtOnce =>
        GameSystem.Instance.InGameModeBase is not InGameModeRiftInfiltration rift || rift.RuleWave is { IsPlaying: true };

    public void Initialize(IActionActor actor, List<WeaponInfo>? weapons)
    {
        _moduleContainer = new(actor);
        foreach (var weapon in weapons ?? [])
            EquipWeapon(weapon);
    }

    public void Release()
    {
        if (_equippedWeapons.Count == 0)
            return;
        // Last equipped goes first. The loop runs over a copy, because ReleaseWeapon takes each
        // weapon out of the list itself.
        foreach (var weapon in EquippedWeapons.Reverse())
            ReleaseWeapon(weapon.Id);
    }

    /// <summary>In place of the one of its type.</summary>
    public void EquipWeapon(WeaponInfo info)
    {
        if (info.Id == Weapon.None)
            return;

        var weapon = new EquippedWeapon(info);
        // Must come before the new skills are added: if both weapons share a skill id, a later
        // release would take away the new skill. The same weapon at another level also goes this
        // way, so a replacement dispatches two change events.
        if (_equippedWeapons.Find(held => held.Type == weapon.Type) is { } replaced)
            ReleaseWeapon(replaced.Id);

        foreach (var skillId in weapon.TableData.SkillIds)
            AddSkill(skillId, weapon.Level);
        foreach (var unlocked in weapon.GetUnlockedInfos())
        {
            // Only unlocks that add a module matter here; other kinds are passed over.
            if (unlocked.Parser is not Table.Weapons.AddModuleParser { Value: var (type, values) })
                continue;
            var module = WeaponModuleFactory.Create(type, values);
            // Remembered so that ReleaseWeapon removes exactly the instances this weapon brought.
            weapon.Modules.Add(module);
            ModuleContainer.Add(type, module, isReconnect: false);
        }
        // Until here EquippedWeapons doesn't show the weapon, so code that runs while its skills
        // and modules are added doesn't find it.
        _equippedWeapons.Add(weapon);
        GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventChangeWeapon(Actor.Id));
    }

    public void ReleaseWeapon(Weapon id)
    {
        // An id that isn't equipped changes nothing and dispatches no event.
        if (_equippedWeapons.Find(held => held.Id == id) is not { } weapon)
            return;

        _equippedWeapons.Remove(weapon);
        foreach (var skillId in weapon.TableData.SkillIds)
            Actor.ActorSystems.SkillSystem.RemoveSkill(skillId);
        foreach (var module in weapon.Modules)
            ModuleContainer.RemoveModule(module);
        GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventChangeWeapon(Actor.Id));
    }

    /// <summary>
    /// The skill has to be added before its status can be fetched and filled. An action skill gets
    /// its full cool time as already elapsed, an auto skill a full gear gauge; when IsReadyAtOnce
    /// is false, both stay as AddSkill left them.
    /// </summary>
    private void AddSkill(string skillId, int level)
    {
        var skills = Actor.ActorSystems.SkillSystem;
        skills.AddSkill(skillId, level);
        if (!IsReadyAtOnce)
            return;

        var skill = skills.GetSkillStatusByKey(skillId);
        if (skill is ActionSkillStatus)
            skill.ElapsedTimeFromUseSkill = skill.MaxCoolTime;
        (skill as AutoSkillStatus)?.SetMaxGearGauge();
    }

    public sealed class EquippedWeapon(WeaponInfo info)
    {
        public WeaponInfo Info { get; } = info;

        public Weapon Id => Info.Id;

        public int Level => Info.Level;

        public Table.Weapons TableData => Table.Weapons.ItemMap[Id];

        public WeaponType Type => TableData.Type;

        /// <summary>The skill that stands for the weapon.</summary>
        public string SkillId => TableData.SkillIds[0];

        /// <summary>
        /// Filled by EquipWeapon with one instance for each unlocked module.
        /// </summary>
        internal List<BaseWeaponModule> Modules { get; } = [];

        public IReadOnlyList<Table.Weapons.LockInfo> GetUnlockedInfos() => TableData.GetUnlockedInfos(Level);

        public IReadOnlyList<Table.Weapons.LockInfo> GetUnlockedInfosByType(WeaponLockType type) =>
            [.. GetUnlockedInfos().Where(unlocked => unlocked.Type == type)];
    }
}
