namespace Quarnel.Game.Tests;

public class CommandTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _unit;

    public CommandTests() => _unit = _battle.Troop(4001);

    private CommandSystem Commands => _unit.ActorSystems.CommandSystem;

    private static MoveCommand Move => new(Vector3.UnitX, useStamina: false);

    private static SkillCommand Skill => new(new UserSkillCommandData { SelectedSkillKey = "any" });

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

    [Fact]
    public void AnOrderWaitsForAnOrderedSkillAndThenReachesTheTree()
    {
        var heard = new List<BaseActorCommand>();
        _battle.System.ActorEvent.AddListener((param, _) => heard.AddRange(param is ActorEventCommand order ? [order.Command] : []));
        _unit.SetPauseMainBt(true, this);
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
}
