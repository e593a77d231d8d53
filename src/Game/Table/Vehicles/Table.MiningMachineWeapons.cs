namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Where a weapon sits on the mining machine.</summary>
    public enum MiningMachineMainWeaponType { Turret, Barrier }

    /// <summary>The weapons that expansions mount on the mining machine.</summary>
    public sealed class MiningMachineWeapons(TableRecord record) : TableClass<MiningMachineWeapons, MiningMachineMainWeapon>
    {
        public override MiningMachineMainWeapon __key__ => Id;

        public MiningMachineMainWeapon Id { get; } = record.Enum<MiningMachineMainWeapon>();
        public MiningMachineMainWeaponType WeaponType { get; } = record.Enum<MiningMachineMainWeaponType>();
        public string SkillId { get; } = record.String();
        public Expansion LinkedExpansion { get; } = record.Enum<Expansion>();

        /// <summary>Under this key the machine holds the weapon's skill.</summary>
        public string SkillKey => $"{Id}_{SkillId}";
    }
}
