/*
 * Finds upgrades that change nothing in a battle. Prepare picks them by the options and must come
 * first, as Play and Repeat index into its list. Play compares battles with and without one
 * upgrade until a difference shows, and Sum counts those where none did. Plain battles are kept
 * from one Play to the next, so upgrades that need nothing else can share them.
 */
namespace Quarnel.Playtest;

public sealed class UpgradeSurvey : Survey
{
    private const string Idle = "without effect";

    /// <summary>Through all situations, each with other dice: what acts by chance may well miss a whole round.</summary>
    private const int Rounds = 2;

    /// <summary>
    /// The situation needs no place in the key, because the seed settles it: seed modulo the number
    /// of situations is the situation's index.
    /// </summary>
    private readonly Dictionary<(bool IsRift, int Seed), Chronicle> _plainBattles = [];
    private UpgradeKind[] _kinds = Enum.GetValues<UpgradeKind>();
    private string[] _names = [];
    private string? _troop;
    private int _seed = 1;
    private List<Upgrade> _upgrades = [];

    public UpgradeSurvey()
    {
        Options.Add("--kinds A,B", $"only of {string.Join(", ", _kinds[1..])}", text => _kinds = Options.Names<UpgradeKind>(text));
        Options.Add("--troop NAME", "only those that are meant for it, and not for all", text => _troop = text);
        Options.Add("--only A,B", "only those of these names", text => _names = text.Split(','));
        Options.Add("--seed S", "of the battles", text => _seed = Options.Number(text));
    }

    public override string Name => "upgrades";

    protected override string Purpose =>
        "names what is sold and does nothing, in a region or in the rift: plays each upgrade against the same battles without it.";

    protected override int Prepare()
    {
        var troop = _troop == null ? null : Content.GetTroop(_troop);
        // Without names all pass. With a troop given, upgrades that every troop can bear are left
        // out.
        _upgrades =
        [
            .. UpgradeCatalog.ByMode.Where(it => _kinds.Contains(it.Kind)
                && (troop == null || (it.Bearers.Contains(troop) && it.Bearers.Count < Content.Troops.Count))
                && (_names.Length == 0 || _names.Contains(it.Name, StringComparer.OrdinalIgnoreCase))),
        ];
        // An empty choice is refused, or a misspelt name would look like a survey without
        // findings.
        return _upgrades.Count > 0 ? _upgrades.Count : throw new FormatException("No upgrade that a player can have is meant by that");
    }

    protected override Verdict Play(int number)
    {
        var (upgrade, faults) = (_upgrades[number], new List<string>());
        var title = $"{upgrade.Kind} {upgrade.Name}{(upgrade.IsForRift ? " in the rift" : "")}";
        for (var index = 0; index < Rounds * Situation.All.Count; index++)
        {
            // With four situations and --seed 1, indexes 0 to 7 get seeds 4 to 11. Index 5 plays
            // situation 1 with seed 9, and 9 modulo 4 is 1 again.
            var (situation, seed) = (Situation.All[index % Situation.All.Count], (_seed * Situation.All.Count) + index);
            var trial = new Trial(upgrade, situation, seed, faults);
            // In a situation with all modules, or for an upgrade that builds on something, the
            // battle without it is its own and is played anew.
            var without = PlayWithout(trial, upgrade.NeedsNothing && !situation.HasAllModules ? (upgrade.IsForRift, seed) : null);
            var with = trial.Play(hasUpgrade: true, against: without);
            if (with.FindDifference(without) is not { } difference)
                continue;

            // Otherwise a battle that never goes the same way twice would pass every upgrade.
            if (trial.Play(hasUpgrade: false, against: without, with.Frame).FindDifference(without) is { } noise)
                faults.Add($"The same seed gives another battle in {situation.Name}: {noise}");
            return new Verdict("acts", $"{title} acts in {situation.Name}, {difference}", faults);
        }
        return new Verdict(Idle, title, [.. faults, "It changes nothing"]);
    }

    protected override string Repeat(int number) => $"--only {_upgrades[number].Name} --seed {_seed}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts)
    {
        var idle = verdicts.Count(static it => it.Outcome == Idle);
        // Each idle verdict carries one fault that only says so. Five faults with three idle
        // upgrades leave two others.
        var others = verdicts.Sum(static it => it.Faults.Count) - idle;
        return $"{(others > 0 ? $"{others} faults on the way\n" : "")}{verdicts.Count} upgrades, {idle} {Idle}";
    }

    /// <param name="shared">under which the battle is kept for other upgrades</param>
    private Chronicle PlayWithout(Trial trial, (bool IsRift, int Seed)? shared)
    {
        if (shared is not { } battle)
            return trial.Play(hasUpgrade: false);
        // Whichever upgrade comes first plays the battle; later ones get the same Chronicle, which
        // therefore must not be changed.
        return _plainBattles.GetValueOrDefault(battle) ?? (_plainBattles[battle] = trial.Play(hasUpgrade: false));
    }
}
