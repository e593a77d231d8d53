namespace InGame.Actor;

/// <summary>Saws faster and faster at whoever stays before it. Who leaves only at full speed is chased at full speed.</summary>
public sealed class WorkingMachine : Unit
{
    public const string PerfectShredderSkillKey = "workingmachine_perfectshredder";

    private StatContainer<ExternalStatType> _moveSpeedUp = null!;

    /// <summary>Whether its tracks can take over the speed of the saw.</summary>
    public bool CanUseMoveSpeedUp { get; set; }

    public float MaxMoveSpeedUpDuration { get; set; }

    /// <summary>Seconds that are left of the chase.</summary>
    public float MoveSpeedUpDuration { get; set; }

    /// <summary>In percent, at the start of the chase.</summary>
    public float MaxMoveSpeedUp { get; set; }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        _moveSpeedUp = Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(WorkingMachine));
        (CanUseMoveSpeedUp, MoveSpeedUpDuration) = (false, 0f);
    }

    protected override void OnUpdate()
    {
        if (!CanUseMoveSpeedUp || MoveSpeedUpDuration <= 0f)
            return;
        MoveSpeedUpDuration -= Time.Delta;
        if (MoveSpeedUpDuration > 0f)
            _moveSpeedUp.SetValue(ExternalStatType.PerMoveSpeed, MaxMoveSpeedUp * MoveSpeedUpDuration.ShareOf(MaxMoveSpeedUpDuration));
        else
            _moveSpeedUp.Reset();
    }

    [Template("WorkingMachine")]
    [Template("DrivenMachine")]
    private static void Build(GameObject body) => body.Add(new WorkingMachine()).BuildBody(body.Name.ToLowerInvariant(), ModelLight.Enemy);
}
