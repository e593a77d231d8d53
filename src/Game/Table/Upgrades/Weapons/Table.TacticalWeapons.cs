/*
 * Describes what the rover can call and how the troops' action skills are aimed. A TacticalWeapons
 * row derives its icon, button and text names from its enum id, so renaming an enum member also
 * changes the names that are looked for. GetWeaponDataByItemId goes from item to item key to enum
 * to row; an unknown item gives null, but an item whose key names no RcrTacticalWeapon makes
 * Enum.Parse throw. UnitActionSkills is plain data under the skill's string id.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What the rover can call, and how much it takes.</summary>
    public sealed class TacticalWeapons(TableRecord record) : TableClass<TacticalWeapons, RcrTacticalWeapon>
    {
        public override RcrTacticalWeapon __key__ => Id;

        public RcrTacticalWeapon Id { get; } = record.Enum<RcrTacticalWeapon>();
        public string PartsName { get; } = record.String();
        public int NeedTacticalPoint { get; } = record.Int();
        public TacticalWeaponType TacticalWeaponType { get; } = record.Enum<TacticalWeaponType>();

        public string IconName => "icon_tw_" + LowerName;

        public string ButtonPrefName => LowerName + "InfoView";

        public string Name => LocalizationManager.L(LowerName);

        /// <summary>
        /// The shared stem of the three names above: OrbitalLaserStrike gives
        /// "icon_tw_orbitallaserstrike", "orbitallaserstrikeInfoView" and the text key
        /// "orbitallaserstrike".
        /// </summary>
        private string LowerName => Id.ToString().ToLowerInvariant();

        /// <returns>null when there is no such item, or it has no row</returns>
        public static TacticalWeapons? GetWeaponDataByItemId(int itemId) =>
            Table.Items.ItemMap.TryGetValue(itemId, out var item)
                ? ItemMap.GetValueOrDefault(Enum.Parse<RcrTacticalWeapon>(item.Key))
                : null;
    }

    /// <summary>How the player aims a skill that a troop fires on command.</summary>
    public sealed class UnitActionSkills(TableRecord record) : TableClass<UnitActionSkills, string>
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public string SkillSlotPrefabName { get; } = record.String();
        public ActionSkillRunCondition RunCondition { get; } = record.Enum<ActionSkillRunCondition>();
        public SkillRangePositionType SkillRangePositionType { get; } = record.Enum<SkillRangePositionType>();
        public ActorDirection SkillDirection { get; } = record.Enum<ActorDirection>();
        public bool UseRotate { get; } = record.Bool();
        public bool UseMove { get; } = record.Bool();
        public bool IsAttached { get; } = record.Bool();
    }
}
