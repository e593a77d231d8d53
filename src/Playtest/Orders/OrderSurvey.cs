/*
 * Plays battles in which a troop, a card or the rover gets an order at a random moment, and counts
 * what becomes of each. Play builds squad, plan and session from one seed, enters the battle and
 * sets a Stagehand to work beside it. Drill then picks one order after another, has the Commander
 * give it, and hands the outcome back to Play. Only a swallowed order is a fault, while the other
 * outcomes are just tallied for Sum.
 */
namespace Quarnel.Playtest;

public sealed class OrderSurvey : Survey
{
    private const int OrdersPerBattle = 20;
    private const int BattlesPerRun = 5;
    private const int SwapsPerStage = 4;
    private const int SquadSize = 4;

    /// <summary>One skill in so many is ordered though its card may be dark.</summary>
    private const int DarkCards = 8;

    /// <summary>One order in so many goes to the rover.</summary>
    private const int Strikes = 6;

    /// <summary>Real seconds, in which he gives what orders he can.</summary>
    private const float LongestBattle = 900f;

    /// <summary>It goes on and on, with blows of every kind.</summary>
    private static readonly Situation Fight = new("a drill", Seconds: 0) { Crowd = 8, HasAllKinds = true, Torments = true };

    private int _count = 500;
    private int _firstSeed = 1;

    public OrderSurvey()
    {
        Options.Add("--count N", "how many, 500 unless given", text => _count = Options.Number(text));
        Options.Add("--seed S", "of the first battle; each further one has the next", text => _firstSeed = Options.Number(text));
    }

    public override string Name => "orders";

    protected override string Purpose =>
        "moves, skills, swaps and strikes, ordered to troops in any state. A fault: one is neither carried out nor visibly refused.";

    /// <summary>
    /// Whole battles only: 500 orders make 25, and 30 make 2, which may then give 40.
    /// </summary>
    protected override int Prepare() => (_count + OrdersPerBattle - 1) / OrdersPerBattle;

    protected override Verdict Play(int number)
    {
        // All chance in the battle starts from this seed, so the seed alone is enough to repeat
        // it.
        var seed = _firstSeed + number;
        var squad = new Chance(seed).Some(Content.Troops, SquadSize);
        // Each seed that 5 divides gets a rift, so one battle in five has one.
        var plan = new BattlePlan(seed, new BattleWishes
        {
            IsSteady = true,
            IsRift = seed % BattlesPerRun == 0,
            Squad = [.. squad.Select(static row => row.NameKey)],
            Modules = PickSpecialWeapons(squad, new Chance(seed)),
        });
        var (faults, answers) = (new List<string>(), new Dictionary<string, int>());
        using var profile = new Profile();
        using var session = new Session(profile, seed, faults);
        session.Play(async () =>
        {
            await Battle.Enter(plan.IsRift, plan.Setup);
            var chance = new Chance(seed);
            // It has a Chance of its own because it works at the same time as the drill. With a
            // shared one, the draws of each would depend on which came first.
            new Stagehand(Fight, new Chance(seed)).Work().Forget();
            await Drill(chance, (order, answer) =>
            {
                Log.Info($"ORDER {order}: {answer}");
                // The first word of the order and its outcome: "Move of a" some troop, if carried
                // out, counts as "Move CarriedOut".
                var topic = $"{order.Split(' ')[0]} {answer}";
                answers[topic] = answers.GetValueOrDefault(topic) + 1;
                if (answer == Outcome.Swallowed)
                    faults.Add($"{order}: nothing has come of it, and nothing was shown");
            });
        });
        return new Verdict("drilled", $"{plan}: {answers.Values.Sum()} orders", faults) { Tallies = { [Name] = answers } };
    }

    protected override string Repeat(int number) => $"--count {OrdersPerBattle} --seed {_firstSeed + number}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts)
    {
        var answers = Gather(verdicts, Name);
        var lines = answers.OrderBy(static it => it.Key).Select(static it => $"{it.Key}: {it.Sum()}");
        return $"{string.Join('\n', lines)}\n{answers.Sum(static it => it.Sum())} orders, {verdicts.Sum(static it => it.Faults.Count)} faults";
    }

    /// <summary>Most troops have no skill to order before they have one.</summary>
    private static SquadModuleType[] PickSpecialWeapons(IEnumerable<Table.Actors> squad, Chance chance) =>
    [
        .. squad.Select(troop => Content.GetModules([troop])
            .Where(static row => row.IsLinkedWeapon && Table.Weapons.ItemMap[row.LinkedWeapon].Type == WeaponType.SpecialWeapon).ToList())
            .Where(static weapons => weapons.Count > 0).Select(weapons => chance.Of(weapons).Id),
    ];

    /// <summary>
    /// Gives orders until there are enough, the time is up or the battle is over, so a battle may
    /// end with fewer than 20. Each turn looks at the battle anew and takes the first kind of order
    /// that fits. When none does, the player acts instead.
    /// </summary>
    private static async Task Drill(Chance chance, Action<string, Outcome> take)
    {
        var player = new ScriptedPlayer(new Manner { Fights = false }, chance);
        var commander = new Commander(player, chance);
        // Before the first order, since the commander learns only from these events who was struck
        // while an order was on its way.
        GameSystem.Instance.ActorEvent.AddListener(commander.Watch);
        var (given, swaps) = (0, (Stage: 0, Count: 0));
        while (given < OrdersPerBattle && Time.RealNow < LongestBattle && Whereabouts.Battle is { IsOver: false } mode)
        {
            await Wait.RealSeconds(0.3f);
            // The limit holds for each stage, so a new one begins again at 0.
            if (swaps.Stage != mode.CurrentStageNum)
                swaps = (mode.CurrentStageNum, 0);
            // While a popup is open no order is given, and the turn falls to the player.
            var isFree = GameSystem.Instance.Popup.GetPopupCount() == 0;
            // After four swaps the turn goes on to the branches below, so that swapping can't use
            // up all the orders of a battle.
            if (isFree && mode is InGameModeRiftInfiltration { View.DeplyingForWaveView.IsOpen: true } rift && swaps.Count < SwapsPerStage)
            {
                // Counted before the outcome is known, so a refused swap uses up the limit too.
                swaps.Count++;
                take("Swap", await commander.Swap(rift));
            }
            else if (isFree && chance.OneIn(Strikes)
                && mode is InGameModeDefense { IsPlay: true, MyRcr: { IsDie: false } rover, MyPlayerState.TwRcr: { IsEmpty: false } weapon })
            {
                // Filled up first, so that a strike doesn't fail for want of points.
                weapon.AddTacticalPoint(float.MaxValue);
                await Wait.Frames(chance.Between(0, 3));
                take("Strike", await commander.Strike(rover, weapon));
            }
            else if (isFree && mode.IsPlay && mode.SubAliveUnits.OfType<Unit>().ToList() is { Count: > 0 } troops)
            {
                var (order, outcome) = await OrderTroop(commander, chance.Of(troops), chance, canUseSkills: mode is not InGameModeRiftInfiltration);
                take(order, outcome);
            }
            else
            {
                // This was no order, so it isn't counted among those given.
                await player.Act();
                continue;
            }
            given++;
        }
    }

    private static async Task<(string Order, Outcome Outcome)> OrderTroop(Commander commander, Unit troop, Chance chance, bool canUseSkills)
    {
        var plight = chance.Of(Enum.GetValues<Plight>());
        // Two of three are moves, and where skills can't be used, all are.
        var isMove = !canUseSkills || !chance.OneIn(3);
        // The troop is brought into its plight first, and the order follows up to 3 frames later,
        // so it can fall at different moments of it.
        plight.Bring(troop, chance);
        await Wait.Frames(chance.Between(0, 3));
        if (isMove)
            return ($"Move of a {troop.Info.TableData.NameKey}, {plight}", await commander.Move(troop, plight));
        // Seven times in eight the skill is charged. Otherwise it stays as it is, and a card that
        // can't be used then gives Dark. A troop without a skill is passed over here and ends as
        // Dark too.
        if (!chance.OneIn(DarkCards))
            troop.ActorSystems.SkillSystem.GetFirstSkillStatus<ActionSkillStatus>()?.FullChargeCoolTime();
        return ($"Skill of a {troop.Info.TableData.NameKey}, {plight}", await commander.UseSkill(troop));
    }
}
