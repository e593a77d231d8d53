/*
 * Joins an actor to its capture gauge, the circle that shows it and the table row that sets its
 * pace. A subclass calls BuildBody while it is built, because CaptureSystem.Initialize already
 * needs the Effect made there. After that the gauge steps itself each frame and reports a new
 * state through OnChangeCaptureState, which subclasses extend.
 */
namespace InGame.Actor;

/// <summary>A thing that the squad takes by standing beside it.</summary>
public class CaptureObject : ActionActor<CaptureObjectInfo, CaptureObjectSystems>
{
    public CaptureEffect Effect { get; private set; } = null!;

    public virtual void OnChangeCaptureState(CaptureState state) => Effect.ChangeState(state);

    protected void BuildBody(string model)
    {
        view = Object.Add<ActorView>().Wear(model, ModelLight.Squad);
        _collider = FixedBody.AddTo(view);
        Effect = CaptureEffect.AddTo(Object);
    }

    protected override CaptureObjectInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        ActorSystems.BuffSystem.IsLock = true;
        return Task.CompletedTask;
    }
}

public class CaptureObjectInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    : ActionActorInfo(actor, tableData, level, grade, team)
{
    /// <summary>
    /// Found by the actor's own id, so an actor of this kind needs a row in Capture as well as in
    /// Actors.
    /// </summary>
    private readonly Table.Capture _row = Table.Capture.ItemMap[tableData.Id];

    public float CaptureTime => _row.CaptureTime;

    public float CaptureAreaRadius => _row.CaptureAreaRadius;

    public float IncreaseSpeed => _row.IncreaseSpeed;

    public float DecreaseSpeed => _row.DecreaseSpeed;
}

public class CaptureObjectSystems : ActorSystems<CaptureObject>
{
    public ICaptureSystem CaptureSystem { get; } = new CaptureSystem();

    public override void Initialize(CaptureObject actor, ActorSpawnInfo info)
    {
        base.Initialize(actor, info);
        CaptureSystem.Initialize(actor);
    }

    public override void Release()
    {
        base.Release();
        // Ends the gauge's subscription to the frame loop, which would otherwise keep stepping it
        // after the actor's release.
        CaptureSystem.Release();
    }
}
