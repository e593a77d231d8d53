namespace View;

/// <summary>Drag a troop into a ring. Sent anywhere else, it stays where it is.</summary>
public sealed class MoveGuide : TutorialGuide
{
    private const float NearEnough = 1.2f;

    /// <summary>A drag that ends nearer to the troop than this is likely to be taken as withdrawn.</summary>
    private const float ShortestWay = 1.4f;

    private readonly Unit _dragTargetUnit;
    private readonly Vector3 _dragTargetPos;
    private readonly Vector3 _touchOffset;
    private readonly GameObject _effectSkillRangeCircleGo = new("TutorialRing") { Layer = RenderLayers.BulletTime };

    private MoveGuide(Unit unit, Vector3 destination, Vector3 touchOffset)
    {
        (_dragTargetUnit, _dragTargetPos, _touchOffset) = (unit, destination, touchOffset);
        GroundCircle.AddTo(_effectSkillRangeCircleGo, AimLook.Strike with { Fill = 0.3f, EdgeWidth = 0.09f }).SetRadius(NearEnough * 0.85f);
        _effectSkillRangeCircleGo.Transform.Position = destination;
    }

    public override Vector2 From =>
        ScreenSpace.FromWorld(_dragTargetUnit.View.GetRoot(ViewLocation.Middle).Position + _touchOffset).AsVector2();

    public override Vector2? To => ScreenSpace.FromWorld(_dragTargetPos - InGameInputMoveSystem.DragOffset).AsVector2();

    public override bool IsPossible => _dragTargetUnit is { Object.IsActive: true, IsDie: false };

    public override bool IsUnderWay => GameSystem.Instance.InGameModeBase is InGameModeStage { BulletTime.IsPlayBulletTime: true };

    /// <returns>none when there is no troop, or it stands there already</returns>
    public static MoveGuide? Make(GameObject start, Table.Tutorial row)
    {
        if (start.Get<Unit>() is not { } unit || TutorialPath.Find(row.DragTargetName) is not { } goal)
        {
            Log.Error($"Row {row.Id} of the tutorials names no troop and place");
            return null;
        }
        unit.Info.Stamina = unit.Info.MaxStamina;
        var destination = InGameInputMoveSystem.ClampMoveTouchPosition(unit, goal.Transform.Position + row.DragOffset);
        return Vector3.Distance(unit.Position, destination) < ShortestWay ? null : new MoveGuide(unit, destination, row.TouchOffset);
    }

    public override void Update()
    {
        // Time may stand still, and then he would never get his breath back.
        _dragTargetUnit.Info.MoveCoolTime = _dragTargetUnit.Info.MaxMoveCoolTime;
        var layer = IsUnderWay ? RenderLayers.BulletTime : _dragTargetUnit.Object.Layer;
        if (_effectSkillRangeCircleGo.Layer != layer)
            Utility.SetLayerName(_effectSkillRangeCircleGo, layer);

        var commands = _dragTargetUnit.ActorSystems.CommandSystem;
        if (commands.NextCommand is not MoveCommand move)
            return;
        var distance = Vector3.Distance(move.Destination, _dragTargetPos);
        Log.Info($"distance : {distance}");
        IsDone = distance < NearEnough;
        if (IsDone)
            return;
        commands.ReserveCommand(new StopCommand());
        Tween.PunchScale(_effectSkillRangeCircleGo.Transform, 0.35f, 0.7f, vibrato: 7).InRealTime(); // here, not there
    }

    public override void Dispose() => _effectSkillRangeCircleGo.Destroy();
}
