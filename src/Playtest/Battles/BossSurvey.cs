/*
 * Measures for each boss how much damage a squad is spared by moving. Play has MeetAll run the
 * same seeds twice, once standing and once moved, and compares the averages. Each Meet is a
 * session of its own: it enters a region, starts a scripted player, and lets Stage swap the
 * enemies for the boss, while Count adds up every hit on troops and rover. Prepare must have run
 * first, since Play and Repeat find their boss by his place in the list that it fills.
 */
namespace Quarnel.Playtest;

/// <summary>Whether it pays to heed a boss's warnings: the same squad meets him twice, left standing and moved.</summary>
public sealed class BossSurvey : Survey
{
    /// <summary>
    /// For the squad and the boss alike.
    /// </summary>
    private const int Level = 10;
    private const int SquadSize = 3;
    private const float LongestSeconds = 45f;

    /// <summary>On his HP: he is to strike often enough for a figure.</summary>
    private const float Toughness = 3f;

    /// <summary>Of what a standing squad takes. A boss from whom a moved one takes more doesn't reward it enough.</summary>
    private const double MostShare = 0.5;

    private static readonly Vector3 Entrance = new(6f, 0f, 0f);

    private List<Table.Actors> _bosses = [];
    private int _count = 48;
    private int _firstSeed = 1;
    /// <summary>
    /// Empty means all bosses.
    /// </summary>
    private string[] _names = [];

    public BossSurvey()
    {
        Options.Add("--count N", "squads for each boss, 48 unless given", text => _count = Options.Number(text));
        Options.Add("--seed S", "of the first squad; each further one has the next", text => _firstSeed = Options.Number(text));
        Options.Add("--boss A,B", "only these", text => _names = text.Split(','));
    }

    public override string Name => "bosses";

    protected override string Purpose => "each boss against squads that stand and that are moved. A fault: moving hardly helps.";

    protected override int Prepare()
    {
        // Case doesn't matter in the names, and one that fits no boss is passed over.
        _bosses = Content.Enemies.FindAll(row =>
            row.DangerLevel >= DangerLevel.HighDanger && (_names is [] || _names.Contains(row.NameKey, StringComparer.OrdinalIgnoreCase)));
        return _bosses.Count;
    }

    protected override Verdict Play(int number)
    {
        var (boss, faults) = (_bosses[number], new List<string>());
        // Both use the same seeds and thus the same squads, so that moving is the only thing set
        // differently.
        var (standing, moved) = (MeetAll(boss, isMoved: false, faults), MeetAll(boss, isMoved: true, faults));
        var (standingSum, movedSum) = (standing.Values.Sum(), moved.Values.Sum());
        // If standing cost 1000, a moved squad may take 500, and 501 is a fault. If standing cost
        // nothing, any damage to the moved one is a fault.
        if (movedSum > standingSum * MostShare)
            faults.Add("Moving spares the squad too little");
        // A blow that fell in only one of the two ways is listed too, with 0 for the other. What
        // hurts a moved squad most comes first.
        var blows = from blow in standing.Keys.Union(moved.Keys)
                    let took = (Standing: standing.GetValueOrDefault(blow), Moved: moved.GetValueOrDefault(blow))
                    orderby took.Moved descending
                    select $"\n    {blow} {took.Standing:0}, {took.Moved:0}";
        return new Verdict(
            "met",
            $"{boss.NameKey}: standing took {standingSum:0}, moved {movedSum:0} ({movedSum / standingSum:P0}){string.Concat(blows)}",
            faults);
    }

    /// <summary>
    /// Keeps --count and --seed, because the verdict is an average over all those squads.
    /// </summary>
    protected override string Repeat(int number) => $"--boss {_bosses[number].NameKey}{Options.GivenBut("--boss", "--jobs")}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts) =>
        $"{verdicts.Count} bosses, {verdicts.Sum(static it => it.Faults.Count)} faults";

    /// <returns>what an average squad takes, by who strikes and with what</returns>
    private Dictionary<string, double> MeetAll(Table.Actors boss, bool isMoved, List<string> faults)
    {
        var taken = new Dictionary<string, double>();
        for (var seed = _firstSeed; seed < _firstSeed + _count; seed++)
            Meet(boss, seed, isMoved, taken, faults);
        // Divides by all squads, not just those that were struck: 480 damage from one blow over 48
        // squads makes 10, even if a single squad took it all.
        return taken.ToDictionary(static it => it.Key, it => it.Value / _count);
    }

    /// <param name="taken">grows by the damage to troops and rover; not to their dogs, whom nobody can drag</param>
    private static void Meet(Table.Actors boss, int seed, bool isMoved, Dictionary<string, double> taken, List<string> faults)
    {
        // Drawn from the seed alone, so that it doesn't depend on the boss or on whether the squad
        // is moved.
        var squad = new Chance(seed).Some(Content.Troops, SquadSize).ConvertAll(static row => row.NameKey);
        using var profile = new Profile();
        using var session = new Session(profile, seed, faults);
        session.Play(async () =>
        {
            await Battle.Enter(isRift: false, new TestSetup { Region = 2, Squad = squad, Level = Level });
            // Not awaited: the player acts alongside, and the session's script ends with Stage.
            new ScriptedPlayer(new Manner { Fights = isMoved, Aims = false, JoinsIn = false }, new Chance(seed)).PlayBattle().Forget();
            await Wait.Until(static () => GameSystem.Instance.InGameModeBase is { IsPlay: true });
            // Added before the boss appears, so that his first blow counts.
            GameSystem.Instance.ActorEvent.AddListener(Count);
            await Stage(boss, (InGameModeStage)GameSystem.Instance.InGameModeBase!);
        });

        void Count(ActorEventParam param, object[] args)
        {
            if (param is not ActorEventBeHit { Info: var hit } || hit.Victim.GetActor() is not (Rcr or { Info.IsPlayable: true }))
                return;
            var cause = hit.DamageFrom switch
            {
                ActorHelper.SkillDamageFrom skill => skill.SkillId,
                ActorHelper.BuffDamageFrom buff => buff.BuffTypeId,
                var other => other.Id,
            };
            // Names and ids, not single actors, make up the key, so that the same blow adds up
            // over all squads. If the attacker can't be found, his name stays blank.
            var blow = $"{hit.Attacker.GetActor()?.Info.TableData.NameKey}: {cause} at {(hit.Victim.GetActor() is Rcr ? "the rover" : "troops")}";
            taken[blow] = taken.GetValueOrDefault(blow) + hit.Damage;
        }
    }

    /// <summary>He comes in place of the stage's waves, and is fought until he and all whom he has called are gone.</summary>
    private static async Task Stage(Table.Actors boss, InGameModeStage mode)
    {
        var actors = GameSystem.Instance.ActionActorContainer;
        // Cancelled before the field is cleared, since the boss is to stand in for the waves.
        mode.Rule!.RuleCancel();
        // The list is made first, because destroying actors may change the collection that is
        // being walked through.
        actors.GetAll().Where(mode.IsEnemyUnit).ToList().ForEach(static enemy => enemy.Destroy());
        var info = mode.SpawnActor(mode.GetSpawnInfo(boss.Id, Level, team: 0), Entrance).Info;
        info.ActorStats.SetValue(ActorStatType.MaxHp, info.MaxHp * Toughness);
        // Only after the maximum is raised, or he would start with his ordinary HP: 1000 is to
        // become 3000.
        info.Hp = info.MaxHp;
        var end = Time.Now + LongestSeconds;
        // An offered revival ends it too, so that a beaten squad doesn't have to wait for the time
        // to run out.
        await Wait.Until(() => Time.Now > end || !mode.HasEnemy || mode.IsOver || mode.IsContinue);
    }
}
