namespace Quarnel.Playtest;

/// <summary>Whether it pays to heed a boss's warnings: the same squad meets him twice, left standing and moved.</summary>
public sealed class BossSurvey : Survey
{
    private const int Level = 10;
    private const int SquadSize = 3;
    private const float LongestSeconds = 45f;

    /// <summary>On his HP: he is to strike often enough for a figure.</summary>
    private const float Toughness = 3f;

    /// <summary>Of what a standing squad takes. A boss from whom a moved one takes more doesn't reward it enough.</summary>
    private const double MostShare = 0.5;

    private static readonly Vector3 Entrance = new(6f, 0f, 0f);

    private List<Table.Actors> _bosses = [];
    private int _count = 8;

    public BossSurvey() => Options.Add("--count N", "squads for each boss, 8 unless given", text => _count = Options.Number(text));

    public override string Name => "bosses";

    protected override string Purpose => "each boss against squads that stand and that are moved. A fault: moving hardly helps.";

    protected override int Prepare() => (_bosses = Content.Enemies.FindAll(static row => row.DangerLevel >= DangerLevel.HighDanger)).Count;

    protected override Verdict Play(int number)
    {
        var (boss, faults) = (_bosses[number], new List<string>());
        var standing = Enumerable.Range(1, _count).Average(seed => Meet(boss, seed, isMoved: false, faults));
        var moved = Enumerable.Range(1, _count).Average(seed => Meet(boss, seed, isMoved: true, faults));
        if (moved > standing * MostShare)
            faults.Add("Moving spares the squad too little");
        return new Verdict("met", $"{boss.NameKey}: standing took {standing:0}, moved {moved:0} ({moved / standing:P0})", faults);
    }

    protected override string Repeat(int number) => Options.GivenBut("--jobs").Trim();

    protected override string Sum(IReadOnlyList<Verdict> verdicts) =>
        $"{verdicts.Count} bosses, {verdicts.Sum(static it => it.Faults.Count)} faults";

    /// <returns>the damage that troops and rover have taken; not their dogs, whom nobody can drag</returns>
    private static double Meet(Table.Actors boss, int seed, bool isMoved, List<string> faults)
    {
        var squad = new Chance(seed).Some(Content.Troops, SquadSize).ConvertAll(static row => row.NameKey);
        var taken = 0d;
        using var profile = new Profile();
        using var session = new Session(profile, seed, faults);
        session.Play(async () =>
        {
            await Battle.Enter(isRift: false, new TestSetup { Region = 2, Squad = squad, Level = Level });
            new ScriptedPlayer(new Manner { Fights = isMoved, Aims = false }, new Chance(seed)).PlayBattle().Forget();
            await Wait.Until(static () => GameSystem.Instance.InGameModeBase is { IsPlay: true });
            GameSystem.Instance.ActorEvent.AddListener(Count);
            await Stage(boss, (InGameModeStage)GameSystem.Instance.InGameModeBase!);
        });
        return taken;

        void Count(ActorEventParam param, object[] args)
        {
            if (param is ActorEventBeHit { Info: var hit } && hit.Victim.GetActor() is Rcr or { Info.IsPlayable: true })
                taken += hit.Damage;
        }
    }

    /// <summary>He comes in place of the stage's waves, and is fought until he and all whom he has called are gone.</summary>
    private static async Task Stage(Table.Actors boss, InGameModeStage mode)
    {
        var actors = GameSystem.Instance.ActionActorContainer;
        mode.Rule!.RuleCancel();
        actors.GetAll().Where(mode.IsEnemyUnit).ToList().ForEach(static enemy => enemy.Destroy());
        var info = mode.SpawnActor(mode.GetSpawnInfo(boss.Id, Level, team: 0), Entrance).Info;
        info.ActorStats.SetValue(ActorStatType.MaxHp, info.MaxHp * Toughness);
        info.Hp = info.MaxHp;
        var end = Time.Now + LongestSeconds;
        await Wait.Until(() => Time.Now > end || !mode.HasEnemy || mode.IsOver || mode.IsContinue);
    }
}
