/*
 * Equips the rover with base weapons and at most one tactical weapon, and takes them off again.
 * Initialize must come first, as it creates the containers that EquipWeapon and ReleaseWeapon work
 * on. Each weapon becomes a skill, a main module and one module for each upgrade unlocked at its
 * level. EquippedWeaponModuleMap is the record of what is equipped: it stops doubles and tells
 * ReleaseWeapon what to remove.
 */
namespace InGame.Actor.System;

/// <summary>Turns the rover's weapons into its skills and modules: one that works, and one for each unlocked upgrade.</summary>
public class RcrWeaponSystem
{
    private Rcr _rcr = null!;
    /// <summary>
    /// Handed on with each module that is added, so it has to be set before the first EquipWeapon.
    /// </summary>
    private bool _isReconnect;

    /// <summary>By the weapon's name.</summary>
    public ActorModuleContainer<string, RcrWeaponMainModule> MainModuleContainer { get; private set; } = null!;

    public ActorModuleContainer<RcrWeaponModuleType, RcrWeaponModule> ModuleContainer { get; private set; } = null!;

    /// <summary>The upgrades of each weapon that is equipped.</summary>
    public Dictionary<string, List<RcrWeaponModuleType>> EquippedWeaponModuleMap { get; } = [];

    public List<UserData.RcrBaseWeaponInfo> EquippedWeapons { get; private set; } = [];

    public TacticalWeaponSettings? TacticalWeaponSettings { get; private set; }

    /// <summary>
    /// Null without a tactical weapon, and also when the equipped one has no class derived from
    /// RcrTwMainModule.
    /// </summary>
    public RcrTwMainModule? TacticalWeaponMainModule { get; private set; }

    public bool IsRunningTacticalWeapon => TacticalWeaponMainModule is { IsRunning: true };

    public void Initialize(Rcr rcr, List<UserData.RcrBaseWeaponInfo> baseWeapons, TacticalWeaponSettings? twSettings, bool isReconnect)
    {
        (_rcr, EquippedWeapons, TacticalWeaponSettings, _isReconnect) = (rcr, baseWeapons, twSettings, isReconnect);
        MainModuleContainer = new(rcr);
        ModuleContainer = new(rcr);
        // The map outlives a second Initialize while the containers are new; an entry left in it
        // would make EquipWeapon skip that weapon.
        EquippedWeaponModuleMap.Clear();
        TacticalWeaponMainModule = null;

        foreach (var weapon in baseWeapons)
            EquipWeapon(weapon.Id.ToString(), weapon.Level);
        if (twSettings is null or { DataId: RcrTacticalWeapon.None })
            return;
        var id = twSettings.DataId.ToString();
        EquipWeapon(id, twSettings.Level);
        TacticalWeaponMainModule = MainModuleContainer.Get(id) as RcrTwMainModule;
    }

    public void EquipWeapon(string id, int level)
    {
        // A weapon that is already equipped keeps its level; a new level takes effect only after
        // ReleaseWeapon.
        if (EquippedWeaponModuleMap.ContainsKey(id))
            return;
        var row = Table.RcrWeapons.ItemMap[id];
        _rcr.ActorSystems.SkillSystem.AddSkill(row.SkillId, level);

        // Before the main module, which reads their values as it starts.
        var types = EquippedWeaponModuleMap[id] = [];
        var subModules = new Dictionary<RcrWeaponModuleType, RcrWeaponModule>();
        foreach (var (type, values, _) in row.GetUnlockedInfos(level))
        {
            subModules[type] = RcrWeaponModuleFactory.Create(type, values);
            // The same instance goes into the container and into the main module's own map, so
            // both see one set of values.
            ModuleContainer.Add(type, subModules[type], _isReconnect);
            types.Add(type);
        }
        MainModuleContainer.Add(id, RcrWeaponMainModuleFactory.Create(id, subModules, level), _isReconnect);
    }

    public void ReleaseWeapon(string id)
    {
        if (!EquippedWeaponModuleMap.TryGetValue(id, out var types))
            return;
        foreach (var type in types)
            ModuleContainer.RemoveModuleGroup(type);
        MainModuleContainer.RemoveModuleGroup(id);
        EquippedWeaponModuleMap.Remove(id);
        _rcr.ActorSystems.SkillSystem.RemoveSkill(Table.RcrWeapons.ItemMap[id].SkillId);
    }

    public void Release()
    {
        // Works on a copy of the keys, because ReleaseWeapon removes entries from the map.
        foreach (var id in EquippedWeaponModuleMap.Keys.ToArray())
            ReleaseWeapon(id);
    }

    public void LaunchTacticalWeapon(object? arg)
    {
        // IsRunning can be overridden to stay true while something is left on the field, so this
        // check may refuse where the one inside Launch would not.
        if (TacticalWeaponMainModule is { IsRunning: false } weapon)
            weapon.Launch(arg);
    }
}
