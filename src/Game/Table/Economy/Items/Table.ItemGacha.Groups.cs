/*
 * Works out which items a gacha can turn into. GetItemTable asks for the group anew at each draw,
 * so weapon plans follow the troops the player has at that moment. Most groups start from another
 * table's rows and go through Find to the matching item, which must exist; chips are looked up by
 * id instead. An empty group is returned as it is, and GetItemTable throws on it.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class ItemGacha
    {
        /// <summary>What the item can turn into now: weapon plans are only for troops that the player has.</summary>
        public List<Items> GetItemGroup() => GachaType switch
        {
            Gacha.BodyData => [.. CyberWare.Items.Select(part => Find(part.CostType))],
            Gacha.Sample => [.. CostLab.Items.Select(group => Find(group.CostSampleType))],
            >= Gacha.UpgradeChipSemiCommon and <= Gacha.UpgradeChipSuperior =>
                GetChips(UpgradeChipGrade.SemiCommon + (GachaType - Gacha.UpgradeChipSemiCommon)),
            Gacha.WeaponDrawing => [.. Weapons.Items.Where(weapon => GameSystem.Instance.UserData.Troops.HasTroop(weapon.CanEquipTroopId))
                .Select(weapon => Find(weapon.Id))],
            Gacha.Shard => GetShards(),
            Gacha.RcrWeapon => [.. GetBaseWeapons(), .. GetTacticalWeapons()],
            Gacha.RcrBaseWeapon => [.. GetBaseWeapons()],
            Gacha.RcrTacticalWeapon => [.. GetTacticalWeapons()],
            _ => throw new InvalidOperationException($"ItemGacha {Id}: nothing is drawn from {GachaType}"),
        };

        /// <summary>
        /// The grade comes as a distance: UpgradeChipAdvanced is 3 after UpgradeChipSemiCommon, so
        /// it becomes SemiCommon + 3. Gacha and UpgradeChipGrade must therefore list these grades
        /// in the same order. Plain Items would be the inherited list of gachas here, hence
        /// Table.Items.
        /// </summary>
        private static List<Items> GetChips(UpgradeChipGrade grade) =>
            [.. ItemUpgradeChips.Items.Where(chip => chip.Grade == grade).Select(chip => Table.Items.ItemMap[chip.Id])];

        /// <summary>Some troops' shards come from their own worlds alone.</summary>
        private static List<Items> GetShards()
        {
            var unlockTroops = Config.GetIntDataList("UnlockTroops");
            return [.. Troops.Items.Where(troop => troop.isPlayable && !unlockTroops.Contains(troop.Id))
                .Select(troop => Find(troop.UpgradeCostType))];
        }

        /// <summary>
        /// For RcrWeapon this list is joined with the tactical one, so each weapon has the same
        /// chance, not each kind.
        /// </summary>
        private static IEnumerable<Items> GetBaseWeapons() => RcrBaseWeapons.Items.Select(weapon => Find(weapon.Id));

        private static IEnumerable<Items> GetTacticalWeapons() => TacticalWeapons.Items.Select(weapon => Find(weapon.Id));

        /// <summary>
        /// The lookup key is built from the value and its enum's name, so T must be called like the
        /// ItemType of the item.
        /// </summary>
        private static Items Find<T>(T value) where T : struct, Enum =>
            Table.Items.GetItem(value) ?? throw new InvalidDataException($"Items has no {typeof(T).Name} {value}, which a gacha can draw");
    }
}
