/*
 * Turns the game's tables into cards, each pairing a text to print with the upgrade that puts the
 * same thing into a battle. All joins one generator per kind, in a fixed order. Listing the cards
 * prints nothing and gives nothing: Print and the upgrade's actions run only when a caller invokes
 * them. Weapon and troop cards also share the user's records: Print calls Grow, which makes the
 * player own and level the troop, and the upgrade calls Outfit, which copies that troop into the
 * battle. For those two kinds Print must therefore run before the upgrade is given.
 */
using UserData;

namespace Quarnel.Playtest;

/// <summary>All cards whose numbers a battle can show, each at its first level and at its last. New rows join by themselves.</summary>
public static class CardCatalog
{
    /// <summary>
    /// Grow hands this both to the experience it adds and to the levelling that follows, so the two
    /// stay in step.
    /// </summary>
    public const int TroopLevel = 10;

    private const int PartLevel = 4;

    /// <summary>
    /// Nothing is kept: each pass over it queries the tables again and makes new cards.
    /// </summary>
    public static IEnumerable<Card> All => Modules().Concat(WeaponSteps()).Concat(Weapons()).Concat(Chips()).Concat(Mutations())
        .Concat(Technologies()).Concat(Labs()).Concat(Troops()).Concat(Traits()).Concat(Rover()).Concat(Expansions());

    /// <summary>
    /// These belong to the running game, so what Grow adds for one card is still there when later
    /// ones are printed.
    /// </summary>
    private static UserDataSystem Records => GameSystem.Instance.UserData;

    /// <summary>
    /// Distinct leaves a single card where the highest level is 0.
    /// </summary>
    private static IEnumerable<Card> Modules() =>
        from row in Table.SquadModules.Items
        where row.IsActive
        from level in new[] { 0, row.LevelMax }.Distinct()
        select new Card(
            CardKind.Module, $"{row.Id}", level, () => Screens.ReadModule(row, level),
            new Upgrade(UpgradeKind.SquadModule, $"{row.Id}", it => it.TryGive(row.Id, level),
                it => it.SquadModules.RemoveAll(held => held.Type == row.Id))
            {
                Bearers = Content.GetBearers(row),
                Modes = row.UsingModeTypes,
            });

    /// <summary>
    /// The text comes from the weapon table and the upgrade from UpgradeCatalog, matched by the
    /// module type's name. An upgrade that no weapon teaches makes First throw.
    /// </summary>
    private static IEnumerable<Card> WeaponSteps() =>
        from upgrade in UpgradeCatalog.All
        where upgrade.Kind == UpgradeKind.WeaponModule
        let step = Table.Weapons.Items.SelectMany(static row => row.LockedInfos).First(it =>
            it.Parser is Table.Weapons.AddModuleParser module && $"{module.Value.Type}" == upgrade.Name)
        select new Card(CardKind.WeaponStep, upgrade.Name, step.UnlockLevel, step.GetViewString, upgrade);

    /// <summary>In the hands of a troop that has cyberware.</summary>
    private static IEnumerable<Card> Weapons() =>
        from row in Table.Weapons.Items
        let bearer = Content.Troops.Find(troop => row.CanEquipTroop(troop.Id))
        where bearer != null
        let item = Table.Items.GetItem(row.Id)!
        from level in new[] { 0, row.LockedInfos.Count }
        select MakeWeapon(row, bearer, item.Id, level);

    /// <summary>What the weapon has learned stands in lines of its own.</summary>
    private static Card MakeWeapon(Table.Weapons row, Table.Actors bearer, int itemId, int level)
    {
        // Each card has its own. It is empty until the upgrade is given, and until then PutBack
        // does nothing. Giving twice overwrites the first action, so put back before giving again.
        Action? putBack = null;
        return new Card(
            CardKind.Weapon, $"{row.Id}", level,
            () =>
            {
                // Only the change to the records matters here: Outfit reads them when the weapon
                // is given.
                Grow(bearer.Id);
                return Screens.ReadWeapon(itemId, level);
            },
            new Upgrade(UpgradeKind.None, $"{row.Id}", it =>
                {
                    it.Give(row.Id, level);
                    Outfit(it.Troops[0]);
                    putBack = UpgradeCatalog.TakeSteps(row);
                },
                static _ => { })
            {
                Bearers = [bearer],
                PutBack = () => putBack?.Invoke(),
            })
        {
            IsWhole = true,
        };
    }

    /// <summary>
    /// One card for the lowest grade of a type and one for the highest, or a single one when the
    /// same chip is both. The rolls are the last index of each pool: a pool of 5 gives 4.
    /// </summary>
    private static IEnumerable<Card> Chips() =>
        from type in Table.ItemUpgradeChips.Items.GroupBy(static chip => chip.Type)
        from chip in new[] { type.MinBy(static it => it.Grade)!, type.MaxBy(static it => it.Grade)! }.Distinct()
        let rolls = chip.GachaPools.Select(static pool => pool.Count - 1).ToList()
        select new Card(
            CardKind.Chip, $"{chip.Type}", (int)chip.Grade, () => Screens.ReadChip(chip, rolls),
            new Upgrade(UpgradeKind.Chip, $"{chip.Type}", it => it.Troops[0].Give(chip),
                static it => it.Troops[0].CyberWares.ForEach(static part => part.UpgradeChips.Clear())));

    private static IEnumerable<Card> Mutations()
    {
        foreach (var row in Table.Mutation.Items)
        {
            // When no value set grows with the level, the last level would read like the first, so
            // 0 stands for both and Distinct drops the second.
            var highest = row.UpgradeValueSets.Any(static set => set.UpgradeValue != 0f) ? Table.LabActiveNode.MaxLevel : 0;
            foreach (var level in new[] { 0, highest }.Distinct())
                yield return new Card(CardKind.Mutation, $"{row.ID}", level, () => Screens.ReadMutation(row, level), Grown(row, level, []));
            foreach (var branch in row.SubTypeEffectValuesMap.Keys)
                yield return new Card(CardKind.Mutation, $"{branch}", 0, () => Screens.ReadBranch(row, branch), Grown(row, 0, [branch]));
        }

        // Taking away a branch leaves the mutation itself, so the two battles differ by the branch
        // alone. Without branches the whole list is emptied.
        static Upgrade Grown(Table.Mutation row, int level, List<MutationSubType> branches) => new(
            UpgradeKind.Mutation,
            $"{row.ID}",
            it => it.Troops[0].Mutations = [new Mutation { Type = row.ID, Level = level, SubTypes = branches }],
            it => it.Troops[0].Mutations = branches.Count > 0 ? [new Mutation { Type = row.ID }] : []);
    }

    /// <summary>Those that the workshop teaches.</summary>
    private static IEnumerable<Card> Technologies() => Table.WorkshopTechnologies.Items
        .Where(static row => Table.Workshop.Items.Any(step => step.TechList.Contains(row.Id))).Select(static row => new Card(
        CardKind.Technology, $"{row.Id}", 0, () => row.GetStat(1),
        new Upgrade(UpgradeKind.None, $"{row.Id}", it => it.WorkshopTechnologies = [new WorkshopTechnology { Id = row.Id, Count = 1 }],
            static it => it.WorkshopTechnologies = [])
        {
            // Only a value that starts with one particular troop type narrows the bearers to that
            // type. Whatever else the parser yields, All included, leaves every troop as a bearer.
            Bearers = row.Parser.Value is (TroopType and not TroopType.All and var type, ExternalStatType _, float _)
                ? Content.Troops.FindAll(troop => troop.TroopType == type)
                : Content.Troops,
        }));

    private static IEnumerable<Card> Labs()
    {
        foreach (var group in Table.LabMutationBuffs.Items)
        {
            foreach (var level in new[] { 1, Table.LabActiveNode.MaxLevel })
            {
                // Holds all mutations of the group at one level. Print reads this tank and the
                // upgrade builds the battle's pool from the same list, so both speak of the same
                // levels.
                var tank = new LabData(group.Id)
                {
                    MutationDataList = [.. Table.Mutation.Items.Where(row => row.Type == group.Id)
                        .Select(row => new MutationData(row.ID) { Level = level })],
                };
                yield return new Card(CardKind.Lab, $"{group.Id}", level, () => Screens.ReadLab(tank),
                    new Upgrade(UpgradeKind.None, $"{group.Id}",
                        it => it.MutationPool = tank.MutationDataList
                            .ConvertAll(static it => new Mutation { Type = it.MutationType, Level = it.Level }),
                        static it => it.MutationPool = []));
            }
        }
    }

    /// <summary>
    /// Taking away does nothing, since such a card is not measured as a difference.
    /// </summary>
    private static IEnumerable<Card> Troops() => Content.Troops.Select(static row => new Card(
        CardKind.Troop, row.NameKey, 0, () => Screens.ReadTroop(Grow(row.Id)),
        new Upgrade(UpgradeKind.None, row.NameKey, static it => Outfit(it.Troops[0]), static _ => { }) { Bearers = [row] })
    {
        IsWhole = true,
    });

    private static IEnumerable<Card> Traits() => Table.Ability.Items.Select(static row => new Card(
        CardKind.Trait, row.ID, 0, () => Screens.ReadTrait(row.ID),
        new Upgrade(UpgradeKind.None, row.ID, it => it.Troops[0].AbilityId = row.ID, static it => it.Troops[0].AbilityId = null)));

    private static IEnumerable<Card> Rover()
    {
        foreach (var upgrade in UpgradeCatalog.All.Where(static it => it.Kind == UpgradeKind.Rover))
        {
            var weapon = Table.RcrWeapons.Items.FirstOrDefault(row => row.Id == upgrade.Name);
            // Rover upgrades that are no weapon get no card of their own here; they come in below
            // as steps of a weapon.
            if (weapon != null)
            {
                yield return new Card(CardKind.Rover, upgrade.Name, 0, () => Screens.ReadRoverWeapon(weapon.Id, 0), upgrade)
                {
                    IsWhole = true,
                };
                foreach (var (i, step) in weapon.LockedInfos.Index())
                {
                    // The step's type is looked up by name among the rover upgrades, and First
                    // throws if it is missing. Weapons that share a step share its upgrade, so the
                    // card's name starts with the weapon.
                    var give = UpgradeCatalog.All.First(it => it.Kind == UpgradeKind.Rover && it.Name == $"{step.Type}");
                    yield return new Card(CardKind.Rover, $"{weapon.Id}.{step.Type}", step.UnlockLevel,
                        () => Screens.ReadRoverStep(weapon.Id, step.UnlockLevel, i), give);
                }
            }
        }
    }

    private static IEnumerable<Card> Expansions() =>
        from row in Table.Expansions.Items
        where row.IsActive
        from level in new[] { 0, row.MaxLevel }.Distinct()
        select new Card(
            CardKind.Expansion, $"{row.Id}", level, () => Screens.ReadExpansion(row.Id, level),
            new Upgrade(UpgradeKind.Expansion, $"{row.Id}", it => UpgradeCatalog.Expand((RiftModePlayerState)it, row, level),
                it => ((RiftModePlayerState)it).Expansions.RemoveAll(held => held.Id == row.Id))
            {
                // The upgrade casts the player's state to the Rift one, which would throw in
                // another mode.
                Modes = [ModeType.Rift],
            })
        {
            IsReadInBattle = true,
        };

    /// <summary>Makes the player own it as the battle has it.</summary>
    private static TroopData Grow(int troopId)
    {
        var troops = Records.Troops;
        // Only this is guarded against repetition. Currency, experience and levels are given again
        // at each call.
        if (!troops.HasTroop(troopId))
            troops.AddTroop(troopId);
        // Comes before the levelling, so that the purse is full by then.
        foreach (var row in Table.Items.Items.Where(static row => row.Type == ItemType.Currency))
            Records.InventorySystem.AddItem(row.Id, 9000);
        troops.AddExp(troops.GetTroopData(troopId)!.GetExpForLevels(TroopLevel), troopId);
        troops.LevelUp(troopId, TroopLevel);
        // The first two parts in the order of unlocking, or fewer if the troop has fewer.
        foreach (var part in troops.GetTroopData(troopId)!.CyberWareUnlockOrder.Take(2))
            troops.LevelUpCyberWare(troopId, part, PartLevel);
        return troops.GetTroopData(troopId)!;
    }

    /// <summary>
    /// Looks the troop up by its own id, so the squad's first troop must be the one that Grow
    /// raised. It replaces the cyberware list as a whole.
    /// </summary>
    private static void Outfit(TroopSettings troop)
    {
        var owned = Records.Troops.GetTroopData(troop.DataId)!;
        (troop.Level, troop.Grade) = (owned.Level, owned.Grade);
        troop.CyberWares = owned.CyberWareDataList.ConvertAll(static part => new CyberWareInfo(part));
    }
}
