/*
 * Plays battles with and without a card's upgrade and looks in the readings for each number of the
 * card's text. Prepare groups the catalog into _cards, which Play and Repeat index, so it must run
 * first. Play lines up lazy battles for each level, lets Promise.ReadAll split the text into
 * numbers and has Examine seek each one; a number neither found nor excused becomes a fault.
 * Measure fights a single battle with its own profile, session and Meter. Sum adds up the tallies
 * that Play leaves in its verdicts.
 */
namespace Quarnel.Playtest;

/// <summary>Holds every number that a card prints against what the same thing does in a battle.</summary>
public sealed class PromiseSurvey : Survey
{
    private const int SquadSize = 2;
    private const string Rover = "Rcr";
    private const float Seconds = 70f;

    /// <summary>A number that would be kept even so many times as high proves little.</summary>
    private const float Lie = 1.333f;

    /// <summary>Battles that may show it: some occasions come or don't.</summary>
    private const int Trials = 24;

    private const string Numbers = "numbers";
    private const string Reasons = "reasons";

    private CardKind[] _kinds = Enum.GetValues<CardKind>();
    private string[] _names = [];
    private List<List<Card>> _cards = [];
    private int _firstSeed;
    private bool _showsReadings;

    public PromiseSurvey()
    {
        // The help text is built before an option can narrow _kinds, so it lists every kind.
        Options.Add("--kinds A,B", $"only of {string.Join(", ", _kinds)}", text => _kinds = Options.Names<CardKind>(text));
        Options.Add("--readings", "tell all that was measured", () => _showsReadings = true);
        Options.Add("--only A,B", "only those of these names", text => _names = text.Split(','));
        Options.Add("--seed S", "of each card's first battle; each further one has the next", text => _firstSeed = Options.Number(text));
    }

    public override string Name => "promises";

    protected override string Purpose => "reads what the cards promise, and measures in battle whether it is true.";

    protected override int Prepare()
    {
        // All levels of a card form one group in the catalog's order, so that they can share the
        // battles without the upgrade.
        _cards =
        [
            .. CardCatalog.All.Where(it => _kinds.Contains(it.Kind)
                && (_names.Length == 0 || _names.Contains(it.Name, StringComparer.OrdinalIgnoreCase)))
                .GroupBy(static it => (it.Kind, it.Name)).Select(static levels => levels.ToList()),
        ];
        // An empty choice throws, or else a mistyped name would look like a survey without faults.
        return _cards.Count > 0 ? _cards.Count : throw new FormatException("No card is meant by that");
    }

    protected override Verdict Play(int number)
    {
        var (cards, faults, story) = (_cards[number], new List<string>(), new List<string>());
        var (numbers, reasons) = (new Dictionary<string, int>(), new Dictionary<string, int>());
        // The baseline is fought with the upgrade taken away, so one serves all levels. Whole
        // cards have none, and their evidence gets null instead.
        var without = Try(trial => cards[0].IsWhole ? null : Measure(cards[0], hasUpgrade: false, _firstSeed + trial, faults).Readings);
        foreach (var card in cards)
        {
            var with = Try(trial => Measure(card, hasUpgrade: true, _firstSeed + trial, faults));
            // Both sides of a trial use the same drill seed. Neither is fought before this
            // evidence is asked for, and Lazy then keeps it for the card's other numbers. The
            // companion is the last of the squad, not the bearer.
            var trials = Try(trial => new Evidence(with[trial].Value.Readings, without[trial].Value) { Companion = GetSquad(card)[^1] });
            story.Add($"{card}");
            foreach (var promise in Promise.ReadAll(with[0].Value.Text, isOffer: !card.IsWhole))
            {
                var (proof, reason, evidence) = Examine(promise, card, trials);
                // The same evidence is asked for a higher number, 40 where 30 is printed. If that
                // passes too, the proof is weak; this is told and tallied, but is no fault.
                var looseProof = proof == null ? null : evidence.Find(promise with { Value = promise.Value * Lie });
                story.Add($"  {promise.Sign}{promise.Value} in \"{promise.Line}\": {proof ?? reason ?? "NOT SEEN"}"
                    + (looseProof == null ? "" : $" (a third more would pass: {looseProof})"));
                Count(numbers, looseProof != null ? "kept, as a third more would be" : proof != null ? "kept"
                    : reason != null ? "beyond the drill" : "not seen");
                // A reason excuses the number, so only one with neither proof nor reason becomes a
                // fault.
                if (reason != null)
                    Count(reasons, reason);
                else if (proof == null)
                    faults.Add($"level {card.Level + 1}, \"{promise.Line}\": {promise.Value} is not seen. "
                        + $"Nearest: {evidence.FindNearest(promise)}");
            }
            if (_showsReadings)
                story.AddRange(with[0].Value.Readings.Select(static reading => $"    {reading}"));
        }
        return new Verdict(faults.Count == 0 ? "kept" : "not seen", string.Join('\n', story), faults)
        {
            Tallies = { [Numbers] = numbers, [Reasons] = reasons },
        };
    }

    /// <summary>
    /// Name and first seed bring the same battles back, since trial n takes the first seed plus n.
    /// </summary>
    protected override string Repeat(int number) => $"--only {_cards[number][0].Name} --seed {_firstSeed}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts) => string.Join('\n',
    [
        $"{verdicts.Count} cards. Printed numbers: "
            + string.Join(", ", Gather(verdicts, Numbers).OrderBy(static it => it.Key).Select(static it => $"{it.Sum()} {it.Key}")),
        .. Gather(verdicts, Reasons).OrderByDescending(static it => it.Sum())
            .Select(static it => $"{it.Sum(),5} beyond the drill. {it.Key}"),
    ]);

    /// <summary>One battle after another, until one keeps the promise, or there is a reason why none can.</summary>
    /// <returns>what keeps it or why none can, and the evidence that was looked at last</returns>
    private static (string? Proof, string? Reason, Evidence Evidence) Examine(Promise promise, Card card, Lazy<Evidence>[] trials)
    {
        // This fights the first battle even if a reason follows, because the caller needs some
        // evidence in any case.
        var first = trials[0].Value;
        if (Immeasurable.FindReason(promise) is { } reason)
            return (null, reason, first);
        if (first.Find(promise) is { } proof)
            return (proof, null, first);
        // Asked only after the first battle has failed to show it, so a proof there outweighs an
        // excuse, and an excuse spares the other 23 trials.
        if (Immeasurable.FindExcuse(promise, card.Name) is { } excuse)
            return (null, excuse, first);
        foreach (var trial in trials.Skip(1))
        {
            if (trial.Value.Find(promise) is { } lateProof)
                return (lateProof, null, trial.Value);
        }
        // The caller names the nearest reading from this last battle.
        return (null, null, trials[^1].Value);
    }

    private static void Count(Dictionary<string, int> counts, string name) => counts[name] = counts.GetValueOrDefault(name) + 1;

    /// <summary>Only those that are asked for.</summary>
    private static Lazy<T>[] Try<T>(Func<int, T> measure) =>
        [.. Enumerable.Range(0, Trials).Select(trial => new Lazy<T>(() => measure(trial)))];

    private static (string Text, List<Reading> Readings) Measure(Card card, bool hasUpgrade, int seed, List<string> faults)
    {
        var (text, meter) = ("", new Meter());
        using var profile = new Profile();
        // The session's seed stays 1 in every trial; only the drill's seed varies.
        using var session = new Session(profile, seed: 1, faults) { FrameSeconds = Drill.SecondsPerFrame };
        try
        {
            session.Play(async () =>
            {
                // Text printed here comes before the outfit is put on; cards that are read in
                // battle must wait until Enter is done.
                if (!card.IsReadInBattle)
                    text = card.Print();
                await Battle.Enter(card.Upgrade.IsForRift, GetSetup(card, hasUpgrade));
                if (card.IsReadInBattle)
                    text = card.Print();
                await new Drill(meter, seed).Run(Seconds);
            });
        }
        finally
        {
            // Runs even when the battle throws, and while session and profile still exist, as both
            // are disposed only at the end of the method.
            card.Upgrade.PutBack?.Invoke();
        }
        // For a whole card, readings that name others are dropped. With a rover card these are
        // both troops; with any other kind, the second troop and the rover, as the first of the
        // squad bears the weapon. The strength of others stays if the text speaks of a wearer.
        return (text, meter.Sum().FindAll(reading => !card.IsWhole || IsOfWearer(text, reading) || !IsOfOthers(card, reading)));
    }

    /// <summary>A weapon's own numbers aren't found at somebody else's.</summary>
    private static bool IsOfOthers(Card card, Reading reading) => GetSquad(card).Append(Rover).Skip(card.Kind == CardKind.Rover ? 0 : 1)
        .Any(name => (name != Rover || card.Kind != CardKind.Rover) && reading.What.Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Somebody else may put it on, and then it hits as hard as he does.</summary>
    private static bool IsOfWearer(string text, Reading reading) =>
        text.Contains("wearer", StringComparison.Ordinal) && reading.What.StartsWith("strength of", StringComparison.Ordinal);

    /// <summary>
    /// The first bearer leads, and Union keeps him from coming twice: bearer B and troops A, B, C
    /// give B, A. Without bearers it is A, B. Others rely on this order.
    /// </summary>
    private static List<string> GetSquad(Card card) =>
        [.. card.Upgrade.Bearers.Take(1).Union(Content.Troops).Take(SquadSize).Select(static row => row.NameKey)];

    private static TestSetup GetSetup(Card card, bool hasUpgrade) => new()
    {
        Squad = GetSquad(card),
        Level = CardCatalog.TroopLevel,
        Outfit = player =>
        {
            // Strip goes first, since it clears levels and chips that Give may set.
            Strip(player);
            card.Upgrade.Give(player);
            foreach (var weapon in Content.GetModules(Content.Troops).Where(static row => row.IsLinkedWeapon))
                player.TryGive(weapon.Id); // so that there are skills
            // Taken away last, because the loop above could give a linked weapon back.
            if (!hasUpgrade)
                card.Upgrade.TakeAway(player);
        },
    };

    /// <summary>All that would raise numbers without being on the card.</summary>
    private static void Strip(BaseModePlayerState player)
    {
        player.WeaponPool.ForEach(static weapon => weapon.Level = 0);
        (player.MutationPool, player.WorkshopTechnologies) = ([], []);
        foreach (var troop in player.Troops)
        {
            (troop.AbilityId, troop.AbilityId2) = (null, null);
            // Only the chips go; the parts themselves stay in place.
            troop.CyberWares.ForEach(static part => part.UpgradeChips.Clear());
        }
    }
}
