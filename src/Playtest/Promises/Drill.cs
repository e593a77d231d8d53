namespace Quarnel.Playtest;

/// <summary>
/// A real battle in which nothing is left to luck or to the enemy: dummies stand in a crowd and can take anything, others
/// march in from afar and die, and the squad is hit, hurt, stunned and sent about by the clock.
/// </summary>
public sealed partial class Drill(Meter meter, int seed)
{
    /// <summary>A large one.</summary>
    private const int MaulerId = 5013;

    /// <summary>Not the usual ones: its clock counts them, and what passes for proof is set for them.</summary>
    public const float SecondsPerFrame = 1 / 30f;

    /// <summary>At first the enemies come from afar: the first shots tell how far the squad reaches.</summary>
    private const float SecondsOfMarch = 9f;
    private const int Crowd = 9;
    private const int Strollers = 8;
    private const float Endurance = 1_000_000f;

    /// <summary>When those who stroll about do it around the rover.</summary>
    private const float Siege = 30f;
    private const float SecondsOfSiege = 12f;

    /// <summary>From now on automatic skills come as often as they can.</summary>
    private const float Hurry = 36f;

    // Steps that never meet again.
    private const float GoldenShare = 0.618034f;
    private const float PlasticShare = 0.7548777f;

    private readonly List<IActionActor> _dummies = [];
    private readonly List<IActionActor> _marchers = [];

    /// <summary>They never stand still: sooner or later one is hit at the very edge of whatever area there is.</summary>
    private readonly List<IActionActor> _strollers = [];
    private int _frame;

    private static GameSystem Game => GameSystem.Instance;

    private static InGameModeStage Mode => (InGameModeStage)Game.InGameModeBase!;

    /// <param name="seconds">of the fight</param>
    public async Task Run(float seconds)
    {
        Dice.Seed(seed + 1);
        while (!Mode.IsPlay)
        {
            Answer();
            await Wait.NextFrame();
        }
        meter.Listen();
        var end = Time.Now + seconds;
        while (Time.Now < end && Game.InGameModeBase is InGameModeStage { IsOver: false })
        {
            Dice.HoldLuck(GetLuck(meter.Blows.Dealt));
            if (Time.Delta > 0f)
                Direct(_frame++);
            Answer();
            await Wait.NextFrame();
            meter.Look();
        }
    }

    /// <summary>Nothing may come in between that the other battle doesn't have.</summary>
    private static void Answer()
    {
        if (Mode.Currency is { KillPointAmount.Value: > 0f and var earned } purse)
            purse.AddActorDropItem(purse.KillPointItemId, -earned);
        if (Game.Popup.GetPopupCount() > 0)
            Game.Popup.AllClear();
        if (Mode.View.DeplyingForWaveView.IsOpen)
            Mode.View.DeplyingForWaveView.SkipTimer();
    }

    /// <summary>Spread evenly over the blows, and never quite the least.</summary>
    private float GetLuck(int blow) => 100f * (((blow * GoldenShare) + (seed * PlasticShare) + 0.5f) % 1f);

    private static bool Beat(int frame, float everySeconds, float at = 0f) =>
        frame % (int)(everySeconds / SecondsPerFrame) == (int)(at / SecondsPerFrame);

    private void Direct(int frame)
    {
        foreach (var stranger in Game.ActionActorContainer.GetAll().Where(it => Mode.IsEnemyUnit(it) && !IsMine(it)).ToList())
            stranger.Destroy();
        var troops = Mode.SubUnits.ToList();
        var middle = Mode.Map!.GetSubUnitSpawnPos(0) + new Vector3(3.5f, 0f, 0f);
        if (frame == 0)
            troops.ForEach(static troop => Place(troop, troop.Position with { X = -1000f })); // as far off as there is room
        if (_dummies.Count == 0 && frame > SecondsOfMarch / SecondsPerFrame)
            EndMarch(troops, middle);
        if (Beat(frame, 3f))
            Afflict();
        _marchers.RemoveAll(static it => it.IsDie);
        Replace(_dummies);
        Replace(_strollers);
        if (Beat(frame, 2f) && _marchers.Count < 2)
            _marchers.Add(SpawnMarcher(middle + new Vector3(8f, 0f, (frame / 60 % 3) - 1f)));

        if (Beat(frame, 20f, 12f)
                && Mode.MyPlayerState is DefenseModePlayerState { TwRcr: { IsEmpty: false, IsRunningTacticalWeapon: false } weapon })
            weapon.LaunchTacticalWeapon(middle);
        if (Beat(frame, 7f, 6f))
            Game.InGameEvent.DispatchEvent(InGameEventType.NextWave, 1, 1, true);
        meter.IsHurried = frame > Hurry / SecondsPerFrame;

        var rover = Game.ActionActorContainer.GetAll().FirstOrDefault(static it => it is Rcr);
        var besieged = frame * SecondsPerFrame is > Siege and < Siege + SecondsOfSiege ? rover : null;
        Stroll(frame, around: besieged?.Position ?? middle); // before any blow, so that whom it misses stands where he stood
        if (besieged != null && Beat(frame, Siege, 1f))
            Strike(_strollers[0], besieged, besieged.Info.MaxHp * DeepWound);
        HurtCoversAndPets(frame, troops);
        foreach (var troop in troops)
        {
            KeepAlive(troop);
            if (Beat(frame, 0.7f, 0.2f)
                && _dummies.Concat(_marchers).MinBy(it => it.Position.GroundDistance(troop.Position)) is { } nearest)
                Strike(nearest, troop, nearest.Info.Damage);
            if (_dummies.Count == 0)
                continue;
            Torment(frame, troop);
            SendAbout(frame, troop);
            UseSkills(frame, troop, middle);
        }
    }

    /// <summary>From now on the squad stands before a crowd that can take anything.</summary>
    private void EndMarch(List<IActionActor> troops, Vector3 middle)
    {
        _marchers.ForEach(static it => it.Destroy());
        _marchers.Clear();
        PlaceDummies(middle);
        foreach (var (i, troop) in troops.Index())
            Place(troop, Mode.Map!.GetSubUnitSpawnPos(i));
    }

    /// <summary>Behind the crowd: from the front they would draw all the fire.</summary>
    private void Stroll(int frame, Vector3 around)
    {
        foreach (var (i, stroller) in _strollers.Index())
        {
            var (sin, cos) = MathF.SinCos((((frame * GoldenShare) + (i / (float)_strollers.Count)) % 1f * MathF.PI) - (MathF.PI / 2f));
            stroller.Transform.Position = around + (new Vector3(cos, 0f, sin) * (0.8f + (frame * PlasticShare % 1f * 3.2f)));
        }
    }

    private static void SendAbout(int frame, IActionActor troop)
    {
        if (Beat(frame, 7f, 3f))
            troop.ActorSystems.CommandSystem.ReserveCommand(
                new MoveCommand(Mode.Map!.GetSubUnitSpawnPos(0)
                    + new Vector3(frame / 210 % 2 == 0 ? -1.5f : 0.5f, 0f, troop.Position.Z),
                    useStamina: true));
    }

    private void UseSkills(int frame, IActionActor troop, Vector3 middle)
    {
        var skills = troop.ActorSystems.SkillSystem;
        if (meter.IsHurried && Beat(frame, 3f, 1.5f))
        {
            foreach (var skill in skills.GetSkillStatusList<AutoSkillStatus>())
                skill.SetMaxGearGauge();
        }
        foreach (var skill in skills.GetSkillStatusList(SkillType.ActionSkill))
        {
            if (meter.HasTimed(skill.Key) && Beat(frame, 3f))
                skill.FullChargeCoolTime();
            if (Beat(frame, 1f) && skill.CanUseSkill())
                Order(troop, skill.Key, middle);
        }
    }

    private static void Place(IActionActor troop, Vector3 place) => ((Unit)troop).ActorSystems.PhysicsSystem.Warp(
        NavigationHelper.GetClosestReachablePosition(Mode.Map!.ClampPositionToFightArea(place, Map.TroopPadding)));

    private void Order(IActionActor troop, string skill, Vector3 place) =>
        troop.ActorSystems.CommandSystem.ReserveCommand(new SkillCommand(new UserSkillCommandData
        {
            SelectedSkillKey = skill,
            Destination = place,
            TouchPosition = place,
            LookDirection = Direction.Right,
            Targets = skill.Contains("flyingexplosivearmor", StringComparison.Ordinal)
                ? [(Mode.SubUnits.FirstOrDefault(it => it != troop) ?? troop).Self] // or nobody sees whose numbers count
                : _dummies.ConvertAll(static it => it.Self),
        }));

    private bool IsMine(IActionActor enemy) => _dummies.Contains(enemy) || _marchers.Contains(enemy) || _strollers.Contains(enemy);

    private void PlaceDummies(Vector3 middle)
    {
        for (var i = 0; i < Crowd; i++)
            _dummies.Add(SpawnDummy(middle + new Vector3(((i % 3) - 1) * 0.8f, 0f, ((i / 3) - 1) * 0.8f)));
        for (var i = 0; i < Strollers; i++)
            _strollers.Add(SpawnDummy(middle, i % 2 == 0 ? MaulerId : ActorDataId.Drifter));
    }

    /// <summary>They can take anything, but some things kill outright.</summary>
    private static void Replace(List<IActionActor> dummies)
    {
        for (var i = 0; i < dummies.Count; i++)
        {
            if (dummies[i].IsDie)
                dummies[i] = SpawnDummy(dummies[i].Position, dummies[i].DataId);
        }
    }

    /// <summary>The first ones live long enough to come into everybody's range.</summary>
    private IActionActor SpawnMarcher(Vector3 place)
    {
        var enemy = Spawn(place);
        if (_dummies.Count == 0)
            Harden(enemy);
        return enemy;
    }

    private static IActionActor SpawnDummy(Vector3 place, int dataId = ActorDataId.Drifter)
    {
        var dummy = Spawn(place, dataId);
        ((Unit)dummy).ActorBt!.Enabled = false;
        Harden(dummy);
        return dummy;
    }

    private static void Harden(IActionActor enemy)
    {
        enemy.Info.ActorStats.SetValue(ActorStatType.MaxHp, Endurance);
        enemy.Info.Hp = Endurance;
    }

    private static IActionActor Spawn(Vector3 place, int dataId = ActorDataId.Drifter)
    {
        var enemy = Mode.SpawnActor(Mode.GetSpawnInfo(dataId, level: 0, team: 0), place);
        enemy.Info.ActorStats.SetValue(ActorStatType.DMGReduction, 0f);
        return enemy;
    }
}
