/*
 * Keeps the list of chips and cyberware a troop wears and brings their stats and modules to its
 * actor. Initialize must come first, because both stats and modules are reached through the module
 * container, which throws until then. Equipping a chip builds an EquippedUpgradeChip, adds its
 * stats to a container shared by the chips, and starts its module if it has one; releasing undoes
 * the same steps. Cyberware has its own stat container, apart from that of the chips.
 */
using UserData;

namespace InGame.Actor.System;

/// <summary>Runs a troop's chips and cyberware on its actor. Two chips of a kind both count.</summary>
public class UpgradeChipSystem
{
    /// <summary>The container of what the cyberware adds.</summary>
    public const string CyberWareStatsKey = "CyberWare";

    private readonly List<CyberWareInfo> _equippedCyberWareInfos = [];
    private readonly List<EquippedUpgradeChip> _equippedUpgradeChips = [];

    private ActorModuleContainer<UpgradeChip, BaseUpgradeChipModule>? _moduleContainer;

    public ChipSign Sign { get; } = new();

    public IReadOnlyList<CyberWareInfo> EquippedCyberWareInfos => _equippedCyberWareInfos;

    /// <summary>In a new list.</summary>
    public IReadOnlyList<EquippedUpgradeChip> EquippedUpgradeChips => [.. _equippedUpgradeChips];

    public ActorModuleContainer<UpgradeChip, BaseUpgradeChipModule> ModuleContainer =>
        _moduleContainer ?? throw new InvalidOperationException("The actor has not begun its life");

    private StatContainer<ExternalStatType> ChipStats => Sources.GetOrCreateStatContainer(nameof(UpgradeChipSystem));

    private StatContainer<ExternalStatType> CyberWareStats => Sources.GetOrCreateStatContainer(CyberWareStatsKey);

    private StatContainerGroup<ExternalStatType, string> Sources => ModuleContainer.Actor.Info.ExternalStatGroup;

    public void Initialize(IActionActor actor) => _moduleContainer = new(actor);

    public void Release()
    {
        // Goes from the newest back. The release takes the last chip with the given id, which is
        // this very one, so every round shortens the list and the loop ends.
        while (_equippedUpgradeChips is [.., var last])
            ReleaseUpgradeChip(last.Id);
        _equippedCyberWareInfos.Clear();
    }

    /// <summary>The part alone, without the chips in it.</summary>
    public void EquipCyberWare(CyberWareInfo info)
    {
        CyberWareStats.AddContainerValues(InGameStatCalculator.GetCyberWareStatContainer(info));
        _equippedCyberWareInfos.Add(info);
    }

    public void EquipUpgradeChip(UpgradeChipInfo info)
    {
        var chip = new EquippedUpgradeChip(info);
        _equippedUpgradeChips.Add(chip);
        // The values join those of the other chips in one container, so a release has to take out
        // exactly this chip's share.
        ChipStats.AddContainerValues(chip.Stats);
        if (chip.Module != null)
            ModuleContainer.Add(chip.Id, chip.Module, isReconnect: false);
    }

    /// <summary>Of two, the later one.</summary>
    public void ReleaseUpgradeChip(UpgradeChip id)
    {
        // An id that is not worn is passed over silently.
        if (_equippedUpgradeChips.FindLast(worn => worn.Id == id) is not { } chip)
            return;
        // Removes this one entry even if another chip has the same id, since the class defines no
        // equality of its own and is compared by reference.
        _equippedUpgradeChips.Remove(chip);
        ChipStats.RemoveContainerValues(chip.Stats);
        if (chip.Module != null)
            ModuleContainer.RemoveModule(chip.Module);
    }

    /// <summary>A chip with what it brings: a stat or a module.</summary>
    public sealed class EquippedUpgradeChip
    {
        /// <summary>
        /// The order matters: TypeData, EffectValues and GachaValues read ItemData, and GachaValues
        /// reads Info as well, so both must be set before the module is made.
        /// </summary>
        public EquippedUpgradeChip(UpgradeChipInfo info)
        {
            Info = info;
            ItemData = Table.UpgradeChips.GetItemUpgradeChipData(info.Id);
            // Worked out once and kept, so that the release takes away the same values that were
            // added.
            Stats = InGameStatCalculator.GetUpgradeChipStatContainer(info);
            // With any other parser Module stays null, and equipping and releasing then deal with
            // stats alone.
            if (TypeData.Parser is Table.UpgradeChips.AddModuleParser parser)
                Module = UpgradeChipModuleFactory.Create(parser.Value, EffectValues, GachaValues);
        }

        public UpgradeChipInfo Info { get; }

        public Table.ItemUpgradeChips ItemData { get; }

        /// <summary>
        /// Looked up through ItemData at each use, as are the id, grade and effect values below, so
        /// nothing here has to be kept in step.
        /// </summary>
        public Table.UpgradeChips TypeData => ItemData.UpgradeChipData;

        public UpgradeChip Id => Info.Id;

        public UpgradeChipType TypeId => TypeData.Id;

        public UpgradeChipGrade Grade => ItemData.Grade;

        /// <summary>What every chip of its type and grade has.</summary>
        public IReadOnlyList<float> EffectValues => TypeData.EffectValuesByGrade[Grade];

        /// <summary>What this one has rolled.</summary>
        public IReadOnlyList<float> GachaValues => ItemData.GetGachaValues(Info.GachaValueIndexes);

        internal StatContainer<ExternalStatType> Stats { get; }

        internal BaseUpgradeChipModule? Module { get; }
    }
}
