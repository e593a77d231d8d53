/*
 * Drives the mining machine's life through its animations. After the spawn it either lands or, on
 * a resumed run, stands idle; then stage events switch it between mining and idle. The GameOver
 * event kills it through ForceKill, which ends in OnDie and the take-off. MiningMachineSystem sets
 * up the weapons and the expansion runner that work on the same actor.
 */
namespace InGame.Actor;

/// <summary>Lands when a run begins, mines while the squad fights, and leaves when it has fallen. Nothing can hurt it.</summary>
[Template]
public class MiningMachine : LastingActor<MiningMachineInfo, MiningMachineSystem>
{
    public const int MiningMachineDataId = ActorDataId.MiningMachine;
    public const string LandingState = "miningmachine_landing";
    public const string TakeOffState = "miningmachine_takeoff";
    public const string IdleState = "miningmachine_idle";
    public const string MiningState = "miningmachine_mining";

    private const float SecondsToLanding = 1f;
    private const float Transition = 0.2f;

    public new MiningMachineView View => (MiningMachineView)view;

    /// <summary>None until an expansion raises one.</summary>
    public MiningMachineBarrier? Barrier { get; set; }

    /// <summary>It is never hurt, and shall show no numbers.</summary>
    public override void Heal(float healAmount, int? healerId = null) { }

    protected override void Build()
    {
        view = Object.Add<MiningMachineView>().Assemble();
        _collider = FixedBody.AddTo(view, FixedBody.VehiclePriority);
    }

    protected override MiningMachineInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        // Both are set before the first wait, so they also hold while the machine is still hidden.
        SetInvincible(true, this);
        SetCanBeTarget(false, this);
        if (spawnInfo.IsReconnect)
        {
            View.PlayAnimation(IdleState, Transition);
            return;
        }

        View.SetHide(true);
        // The wait hangs on the machine's own death token, so it does not outlast a machine that
        // dies before landing.
        await Wait.Seconds(SecondsToLanding, CTSOnDie.Token);
        View.SetHide(false);
        // No blend: the machine has only just become visible and must appear in the landing's
        // first pose, not in a mix with an earlier one.
        View.PlayAnimation(LandingState, 0f);
    }

    protected override void OnDie() => View.PlayAnimation(TakeOffState, Transition);

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.StartStage)
            View.PlayAnimation(MiningState, Transition);
        else if (type == InGameEventType.ClearStage)
            View.PlayAnimation(IdleState, Transition);
        else if (type == InGameEventType.GameOver)
            ForceKill();
    }
}

public class MiningMachineInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    : ActionActorInfo(actor, tableData, level, grade, team);

public class MiningMachineSystem : ActorSystems<MiningMachine>
{
    public MiningMachineWeaponSystem MiningMachineWeaponSystem { get; } = new();

    public override void Initialize(MiningMachine actor, ActorSpawnInfo info)
    {
        base.Initialize(actor, info);
        // Before the expansion runner, because EquipWeapon needs the module container that is made
        // here, and expansions may mount weapons as the runner starts.
        MiningMachineWeaponSystem.Initialize(actor, info.IsReconnect);
        // Without an expansion system the runner that the bundle already has is kept, and is
        // initialised with null.
        if (actor.ExpansionSystem != null)
            ExpansionRunnerSystem = new MiningMachineExpansionRunnerSystem();
        ExpansionRunnerSystem.Initialize(actor, actor.ExpansionSystem);
    }

    /// <summary>The weapons first: after the bundle's release their modules would be killed a second time.</summary>
    public override void Release()
    {
        ExpansionRunnerSystem.Release();
        MiningMachineWeaponSystem.Release();
        base.Release();
    }
}
