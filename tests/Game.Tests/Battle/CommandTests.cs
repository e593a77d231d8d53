/*
 * Tests how a unit takes orders: which one is kept when several come, how long it waits, and what
 * the player sees when it can't be carried out. A CommandSystem holds one order in NextCommand
 * until the unit is free, and the shadow under a troop shows a refusal. Some tests reserve
 * commands directly, others go through the battle's Order and let time run. Strike puts a unit
 * into one of the plights that get in the way.
 */
using UserData;

namespace Quarnel.Game.Tests;

public class CommandTests : IDisposable
{
    private const int Shielder = 4002;
    private const string ShieldUp = "shieldman_action_shieldup";

    private static readonly Vector3 Goal = new(-4f, 0f, 1f);

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _unit;

    public CommandTests() => _unit = _battle.Troop(4001);

    private CommandSystem Commands => _unit.ActorSystems.CommandSystem;

    /// <summary>
    /// Each access makes a new command, so a test that compares identity has to keep the one it
    /// reserved.
    /// </summary>
    private static MoveCommand Move => new(Vector3.UnitX, useStamina: false);

    private static SkillCommand Skill => new(new UserSkillCommandData { SelectedSkillKey = "any" });

    /// <summary>
    /// A skill beats a move whichever comes first, and CancelAllBts holds against a skill that
    /// comes later. A stop given after a move takes its place.
    /// </summary>
    public static TheoryData<BaseActorCommand[], Type> Orders => new()
    {
        { [Move, Skill], typeof(SkillCommand) },
        { [Skill, Move], typeof(SkillCommand) },
        { [Move, new StopCommand()], typeof(StopCommand) },
        { [new CancelAllBts(), Skill], typeof(CancelAllBts) },
    };

    public void Dispose() => _battle.Dispose();

    [Theory]
    [MemberData(nameof(Orders))]
    public void TheLastOfTheMostImportantOrdersWins(BaseActorCommand[] commands, Type expected)
    {
        foreach (var command in commands)
            Commands.ReserveCommand(command);

        Assert.IsType(expected, Commands.NextCommand);
    }

    /// <summary>
    /// While a skill that was itself ordered is running, RunNextCommand leaves the order where it
    /// is. Once the unit is idle, two steps are enough to pass it on; it must be heard exactly once
    /// and leave the slot empty.
    /// </summary>
    [Fact]
    public void AnOrderWaitsForAnOrderedSkillAndThenReachesTheTree()
    {
        var heard = new List<BaseActorCommand>();
        _battle.System.ActorEvent.AddListener((param, _) => heard.AddRange(param is ActorEventCommand order ? [order.Command] : []));
        _unit.State.SetState(ActorStateType.Skill, isCommand: true);
        var move = Move;
        Commands.ReserveCommand(move);
        Commands.RunNextCommand();
        Assert.Same(move, Commands.NextCommand);

        _unit.State.SetState(ActorStateType.Idle, isCommand: false);
        _battle.Step();
        _battle.Step();

        Assert.Null(Commands.NextCommand);
        Assert.Equal([move], heard);
    }

    public enum Plight { Stunned, Thrown, Snared, Frightened }

    /// <param name="isUnderWay">it strikes him on his way, and not before the order comes</param>
    [Theory]
    [InlineData(Plight.Stunned, false, true)]
    [InlineData(Plight.Thrown, false, true)]
    [InlineData(Plight.Frightened, false, true)]
    [InlineData(Plight.Snared, false, false)] // he hears it, but can't
    [InlineData(Plight.Stunned, true, false)]
    [InlineData(Plight.Thrown, true, false)]
    [InlineData(Plight.Snared, true, false)]
    public void WhoIsSentSomewhereGetsThereOrShowsThatHeWillNot(Plight plight, bool isUnderWay, bool getsThere)
    {
        // The tenth of a second after this lets the plight take hold before the order arrives. In
        // the other case the unit has walked for 0.4 seconds when it is struck.
        if (!isUnderWay)
            Strike(_unit, plight);
        _battle.Run(0.1f);
        _battle.Order(_unit, new MoveCommand(Goal, useStamina: true) { IsPlayers = true });
        _battle.Run(isUnderWay ? 0.4f : 0.1f);
        if (isUnderWay)
            Strike(_unit, plight);

        // The sign of refusal passes, so it is looked for every tenth of a second; one look at the
        // end would miss it.
        var isRefused = false;
        for (var seconds = 0f; seconds < 6f; seconds += 0.1f)
        {
            isRefused |= IsRefusing(_unit);
            _battle.Run(0.1f);
        }

        // Exactly one of the two must be true: he arrives and showed nothing, or he showed it and
        // isn't there. A unit that quietly stays behind fails.
        Assert.Equal((getsThere, !getsThere), (_unit.Position.GroundDistance(Goal) < 0.2f, isRefused));
    }

    /// <summary>
    /// The stun lasts one second. The orders come at 0.1, the first check at 0.9 finds the skill
    /// still waiting, and the last at 1.5 finds it used once, or refused if the target has died.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASkillWaitsForTheEndOfAStunUnlessItsTargetDiesMeanwhile(bool dies)
    {
        var shielder = _battle.Troop(Shielder, z: 2f, weapons: new WeaponInfo(Weapon.PortableEnergyShield, 0));
        var (skill, enemy) = (shielder.FindSkill(ShieldUp)!, _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 3f));
        // With the cooldown filled, the stun alone keeps the skill from being used.
        skill.FullChargeCoolTime();
        Strike(shielder, Plight.Stunned);
        _battle.Run(0.1f);

        _battle.Order(shielder, new SkillCommand(new() { SelectedSkillKey = ShieldUp, Target = enemy.Self }) { IsPlayers = true });
        Assert.False(IsRefusing(shielder));
        _battle.Order(shielder, new MoveCommand(Goal, useStamina: true) { IsPlayers = true });
        Assert.True(IsRefusing(shielder), "only one order waits, and the skill comes first");

        _battle.Run(0.8f);
        // By now the sign for the refused move has gone, so a later one can only concern the
        // skill.
        Assert.Equal((0, false), (skill.SkillUseCount, IsRefusing(shielder)));
        if (dies)
            enemy.ForceKill();
        _battle.Run(0.6f);
        Assert.Equal(dies ? (0, true) : (1, false), (skill.SkillUseCount, IsRefusing(shielder)));
    }

    /// <summary>
    /// The controller is called by hand and no time runs, so the command it reserves is still in
    /// the slot. Without an enemy it must reserve nothing.
    /// </summary>
    [Fact]
    public void TheRiftAimsByItself()
    {
        var skill = new ActionSkillStatus("shell", _unit, Table.UnitSkills.ItemMap["rifleman_action_gravitygrenade"], 0);
        skill.FullChargeCoolTime();
        var auto = new GravityShellAutoController(_unit, skill);
        auto.OnUpdate();
        Assert.Null(Commands.NextCommand);

        _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 3f, z: 2f);
        auto.OnUpdate();

        Assert.IsType<SkillCommand>(Commands.NextCommand);
    }

    /// <summary>
    /// Needs a unit with a ShadowTroop among its children; for another one this throws.
    /// </summary>
    private static bool IsRefusing(Unit unit) => unit.Object.GetInChildren<ShadowTroop>()!.IsRefusing;

    private static void Strike(Unit unit, Plight plight)
    {
        var buffs = unit.ActorSystems.BuffSystem;
        switch (plight)
        {
            case Plight.Stunned: buffs.AddBuff(-1, BuffInfoFactory.Stun(1f), 0); break;
            case Plight.Thrown: ActorHelper.Behaviour.KnockBack(unit, unit.Position - Vector3.UnitX, 2f, -1); break;
            case Plight.Snared: buffs.AddBuff(-1, BuffInfoFactory.Bound(1f), 0); break;
            case Plight.Frightened: buffs.AddBuff(-1, BuffInfoFactory.Fear(1f), 0); break;
        }
    }
}
