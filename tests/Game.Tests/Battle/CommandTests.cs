using UserData;

namespace Quarnel.Game.Tests;

public class CommandTests : IDisposable
{
    private const int Shielder = 4002;
    private const int SwordUser = 4007;
    private const string ShieldUp = "shieldman_action_shieldup";

    private static readonly Vector3 Goal = new(-4f, 0f, 1f);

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
        _unit.SetPauseMainBt(false, this);
        _battle.Step();
        _battle.Step();

        Assert.Null(Commands.NextCommand);
        Assert.Equal([move], heard);
    }

    public enum Plight { Stunned, Thrown, Snared, Frightened, Led }

    public static TheoryData<Plight, bool> Plights
    {
        get
        {
            var cases = new TheoryData<Plight, bool>();
            foreach (var plight in Enum.GetValues<Plight>())
            {
                cases.Add(plight, false);
                cases.Add(plight, true);
            }
            return cases;
        }
    }

    /// <param name="isUnderWay">it strikes him on his way, and not before the order comes</param>
    [Theory]
    [MemberData(nameof(Plights))]
    public void WhoeverWasSentSomewhereGetsThere(Plight plight, bool isUnderWay)
    {
        if (!isUnderWay)
            Strike(plight);
        _battle.Order(_unit, new MoveCommand(Goal, useStamina: true));
        _battle.Run(isUnderWay ? 0.4f : 0.1f);
        if (isUnderWay)
            Strike(plight);

        _battle.RunUntil(() => _unit.Position.GroundDistance(Goal) < 0.2f, atMost: 8f);
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.1f)] // in the middle of his wind-up
    public void ASkillThatWasOrderedComesAfterTheStunAndTheMoveAfterIt(float secondsBefore)
    {
        var shielder = _battle.Troop(Shielder, z: 2f, weapons: new WeaponInfo(Weapon.PortableEnergyShield, 0));
        var skill = shielder.FindSkill(ShieldUp)!;
        skill.FullChargeCoolTime();
        if (secondsBefore == 0f)
            shielder.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(1f), 0);
        _battle.Order(shielder, new SkillCommand(new UserSkillCommandData { SelectedSkillKey = ShieldUp }));
        _battle.Run(secondsBefore);
        if (secondsBefore > 0f)
            shielder.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(1f), 0);
        _battle.Order(shielder, new MoveCommand(Goal, useStamina: true));
        _battle.Run(0.5f);
        Assert.Equal(0, skill.SkillUseCount);

        _battle.RunUntil(() => shielder.Position.GroundDistance(Goal) < 0.2f, atMost: 10f);

        Assert.Equal(1, skill.SkillUseCount);
    }

    [Theory]
    [InlineData(1f, -1f, 2.5f)] // away from the enemy
    [InlineData(1f, 1f, 0f)] // towards him
    [InlineData(0.2f, -1f, 7f)]
    [InlineData(0.2f, 1f, 7f)]
    public void ASwordUserWhoWasCalledAwayDoesNotRunBackAtOnce(float hpShare, float side, float atLeast)
    {
        var swordUser = _battle.Troop(SwordUser, x: -side, z: -2f);
        swordUser.Info.Hp = swordUser.Info.MaxHp * hpShare;
        _battle.Order(swordUser, new MoveCommand(swordUser.Position with { X = side }, useStamina: true));
        _battle.RunUntil(() => swordUser.State.IsCommandMove);
        _battle.RunUntil(() => !swordUser.State.IsCommandMove);
        var enemy = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 3.3f, z: -2f);
        if (side < 0f)
            enemy.Transform.Position = enemy.Position with { X = 1.5f };

        var seconds = _battle.RunUntil(() => swordUser.State.CurrentState == ActorStateType.Move, atMost: 12f);

        Assert.InRange(seconds, atLeast, atLeast + 1.5f);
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

    private void Strike(Plight plight)
    {
        var buffs = _unit.ActorSystems.BuffSystem;
        switch (plight)
        {
            case Plight.Stunned: buffs.AddBuff(-1, BuffInfoFactory.Stun(1f), 0); break;
            case Plight.Thrown: ActorHelper.Behaviour.KnockBack(_unit, _unit.Position - Vector3.UnitX, 2f, -1); break;
            case Plight.Snared: buffs.AddBuff(-1, BuffInfoFactory.Bound(1f), 0); break;
            case Plight.Frightened: buffs.AddBuff(-1, BuffInfoFactory.Fear(1f), 0); break;
            case Plight.Led:
                _unit.SetPauseMainBt(true, this);
                LetGo().Forget();
                break;
        }

        async Task LetGo()
        {
            await Wait.Seconds(1f);
            _unit.SetPauseMainBt(false, this);
        }
    }
}
