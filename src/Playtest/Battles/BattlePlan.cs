/*
 * Settles everything about one battle before it is played, from a seed and from the wishes that
 * overrule chance. The constructor draws place, squad, level and the player's manner, in that
 * order, and puts the first three into a TestSetup. That also carries Outfit, a method that hands
 * out weapons, modules, gear and expansions once there is a player to receive them. Outfit draws
 * from a Chance of its own, so the two sets of draws don't disturb each other.
 */
using UserData;

namespace Quarnel.Playtest;

/// <summary>What is not to be left to chance.</summary>
public sealed class BattleWishes
{
    public bool IsRift { get; set; }

    /// <summary>
    /// As with Region and Level, null leaves it to chance. In the rift it is also taken as the id
    /// of the infiltration.
    /// </summary>
    public int? World { get; set; }

    public int? Region { get; set; }

    public int? Level { get; set; }

    public string[] Squad { get; set; } = [];

    /// <summary>
    /// Counts only while Squad is empty.
    /// </summary>
    public string? Troop { get; set; }

    public SquadModuleType[] Modules { get; set; } = [];

    /// <summary>The kinds that the squad may bring along.</summary>
    public UpgradeKind[] Kinds { get; set; } = Enum.GetValues<UpgradeKind>();

    public bool OnlyWatches { get; set; }

    /// <summary>No pauses, closings, revivals or odd frames: for figures that are to be compared.</summary>
    public bool IsSteady { get; set; }

    /// <summary>
    /// A wish that is null is replaced by the row's own value, which equals itself, so it rules
    /// nothing out.
    /// </summary>
    public List<InGameInfo> Regions =>
        Content.Regions.FindAll(it => it.TableDataId == (World ?? it.TableDataId) && it.RegionIndex == (Region ?? it.RegionIndex));
}

/// <summary>One battle, drawn from a seed: where, with whom and what, and how it is played.</summary>
public sealed class BattlePlan
{
    /// <summary>
    /// For the drawn ones; those that are wished for come on top.
    /// </summary>
    private const int MostModules = 14;
    private const int MostChips = 12;
    private const int MostMutations = 4;
    private const int HighestGearLevel = 6;
    private const int HighestRoverWeaponLevel = 14;

    private readonly BattleWishes _wishes;
    private readonly List<Table.Actors> _squad;

    public BattlePlan(int seed, BattleWishes wishes)
    {
        (Seed, _wishes) = (seed, wishes);
        // All draws of the constructor come from this one in turn. A draw that is added, left out
        // or moved changes what follows it, and old seeds then stand for other battles.
        var chance = new Chance(seed);
        var region = chance.Of(wishes.Regions);
        // Grows with the region's place in the list: with 20 regions and a highest level of 40,
        // the one at index 5 is due at 5 * 40 / 20 = 10. Multiplying comes first, or whole numbers
        // would round the fraction down to 0.
        var dueLevel = Content.Regions.IndexOf(region) * Content.HighestLevel / Content.Regions.Count;
        var drawn = chance.Some(Content.Troops, chance.Between(1, StageRewardComponent.LargestSquad)).Select(static row => row.NameKey);
        // The wished troop goes in front so that the limit on the squad can't cut it off, and
        // Distinct drops it where it was drawn as well. OfType leaves out a null.
        var names = wishes.Squad.Length > 0 ? wishes.Squad
            : drawn.Prepend(wishes.Troop).OfType<string>().Distinct(StringComparer.OrdinalIgnoreCase);
        _squad = [.. names.Take(StageRewardComponent.LargestSquad).Select(Content.GetTroop)];
        Setup = new TestSetup
        {
            World = wishes.IsRift ? wishes.World ?? chance.Of(Table.RiftInfiltration.Items).Id : region.TableDataId,
            Region = region.RegionIndex,
            Squad = _squad.ConvertAll(static row => row.NameKey),
            Level = wishes.Level ?? Math.Clamp(dueLevel + chance.Between(-4, 6), 0, Content.HighestLevel),
            Outfit = Outfit,
        };
        // As a player does, he picks his squad in the rift, troop by troop. A squad that stands there at once can bring its gear.
        if (wishes is { IsRift: true, Squad: [], Troop: null } && (wishes.IsSteady || chance.OneIn(2)))
            Setup = Setup with { Squad = [] };
        // A steady plan ends here, with the usual frame time and no closing second.
        Manner = new Manner { Fights = !wishes.OnlyWatches };
        if (wishes.IsSteady)
            return;
        Manner = Manner with { Fidgets = chance.OneIn(2), Revives = chance.OneIn(2) };
        // 30 stands there three times to be the likeliest.
        FrameSeconds = 1f / chance.Of([12, 20, 30, 30, 30, 60]);
        ClosingSecond = chance.OneIn(4) ? chance.Between(1, 240) : null;
    }

    public int Seed { get; }

    public bool IsRift => _wishes.IsRift;

    public TestSetup Setup { get; }

    public Manner Manner { get; }

    public float FrameSeconds { get; } = Session.UsualFrameSeconds;

    /// <summary>When the game is closed, to be started again and resumed.</summary>
    public int? ClosingSecond { get; }

    private string SquadName => Setup.Squad.Count > 0 ? string.Join('+', Setup.Squad) : "a squad of his choice";

    public override string ToString() =>
        $"seed {Seed}, {(IsRift ? $"rift {Setup.World}" : $"region {Setup.World}-{Setup.Region}")}, {SquadName} at {Setup.Level}";

    private void Outfit(BaseModePlayerState player)
    {
        // Made anew at each call, so that a plan that is played twice hands out the same things
        // both times. The complement differs from any seed it is made from: 1 becomes -2.
        var chance = new Chance(~Seed);
        player.WeaponPool.ForEach(weapon => weapon.Level = Brings(UpgradeKind.WeaponModule) ? chance.Between(0, HighestGearLevel) : 0);
        // These are given whatever Kinds says, and before any that are drawn.
        foreach (var module in _wishes.Modules)
            player.TryGive(module);
        if (Brings(UpgradeKind.SquadModule))
            GiveModules(player, chance);
        foreach (var troop in player.Troops)
            GiveGear(troop, player.MutationPool, chance);
        if (player is DefenseModePlayerState { Rcr: var rover } && Brings(UpgradeKind.Rover))
            GiveWeapons(rover, chance);
        if (player is RiftModePlayerState miner && Brings(UpgradeKind.Expansion))
        {
            foreach (var row in chance.Some(Table.Expansions.Items.Where(static row => row.IsActive), chance.Between(0, 4)))
                miner.Give(row.Id, chance.Between(0, row.MaxLevel));
        }
    }

    private void GiveModules(BaseModePlayerState player, Chance chance)
    {
        var mode = IsRift ? ModeType.Rift : ModeType.Defense;
        // Only modules that suit the squad and are active in this mode are drawn from.
        var fitting = Content.GetModules(_squad).Where(row => row.IsActiveIn(mode));
        foreach (var row in chance.Some(fitting, chance.Between(0, MostModules)))
            player.TryGive(row.Id, chance.Between(0, row.LevelMax));
    }

    private void GiveGear(TroopSettings troop, List<Mutation> mutations, Chance chance)
    {
        if (Brings(UpgradeKind.Chip))
            chance.Some(Table.ItemUpgradeChips.Items, chance.Between(0, MostChips)).ForEach(troop.Give);
        if (Brings(UpgradeKind.Mutation))
            troop.Mutations = chance.Some(mutations, chance.Between(0, MostMutations)).ConvertAll(mutation => Research(mutation, chance));
    }

    /// <summary>
    /// Builds a new mutation, because the whole one stays in the player's pool, from which the
    /// other troops draw too. Each subtype is kept or dropped by a draw of its own.
    /// </summary>
    private static Mutation Research(Mutation whole, Chance chance) => new()
    {
        Type = whole.Type,
        Level = chance.Between(0, HighestGearLevel),
        SubTypes = whole.SubTypes.FindAll(_ => chance.OneIn(2)),
    };

    private static void GiveWeapons(RcrSettings rover, Chance chance)
    {
        rover.BaseWeapons = chance.Some(Table.RcrBaseWeapons.Items, chance.Between(1, Table.RcrBaseWeapons.Items.Count))
            .ConvertAll(row => new RcrBaseWeaponInfo(row.Id, chance.Between(0, HighestRoverWeaponLevel)));
        // None is one of the choices, so a rover may go without.
        rover.TwSettings = new TacticalWeaponSettings
        {
            DataId = chance.Of([RcrTacticalWeapon.None, .. Content.TacticalWeapons]),
            Level = chance.Between(0, HighestRoverWeaponLevel),
        };
    }

    private bool Brings(UpgradeKind kind) => _wishes.Kinds.Contains(kind);
}
