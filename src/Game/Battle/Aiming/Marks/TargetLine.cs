using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace InGame;

/// <summary>A line on the screen from a troop to a sight, which snaps shut when it has found somebody.</summary>
[Element]
public abstract class TargetLine : BaseActionSkillRange
{
    private const string TargetingCheck = "TargetingCheck";
    private const float SightSize = 84f;

    /// <summary>The line stops short of the sight.</summary>
    private const float EndOffset = SightSize * 0.55f;

    private ElementRect _trStartPoint = null!;
    private ElementRect _trEndPoint = null!;
    private ElementRect _trLine = null!;
    private Animator _animator = null!;

    public void PlayTargetAnim() => _animator.Play(TargetingCheck);

    /// <summary>Both are screen points.</summary>
    public void SetEndPoint(Vector2 start, Vector2 end)
    {
        _trStartPoint.Position = Canvas.PositionAt(start);
        _trEndPoint.Position = Canvas.PositionAt(end);
        SetView();
    }

    public override void SetView()
    {
        var way = _trEndPoint.AnchoredPosition - _trStartPoint.AnchoredPosition;
        _trLine.AnchoredPosition = _trStartPoint.AnchoredPosition;
        _trLine.Width = MathF.Max(way.Length() - EndOffset, 0f);
        _trLine.LocalRotation = Rotations.AboutZ(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    /// <summary>A line covers no ground: its controller knows whom it has picked.</summary>
    public override IReadOnlyList<IActionActor> Cast() => [];

    protected override void Build()
    {
        Block(Ink.Gain.WithAlpha(0.85f)).Size(0f, 4f).As(out _trLine).AddTo(Object);
        _trLine.Pivot = new Vector2(0f, 0.5f);
        Block(Ink.Gain).Size(14f).Turned(45f).As(out _trStartPoint).AddTo(Object);
        Empty().Size(SightSize).As(out _trEndPoint).AddTo(Object);
        for (var corner = 0; corner < 4; corner++)
            AddCorner(Empty().Size(SightSize).Turned(corner * 90f).AddTo(_trEndPoint.Object).Object);

        _animator = Object.Add(new Animator { IsRealTime = true }).Add(TargetingCheck, 0.22f, share =>
        {
            var open = 1f - Ease.OutCubic.Apply(share);
            _trEndPoint.LocalScale = new Vector3(1f + (0.9f * open));
            _trEndPoint.LocalRotation = Rotations.AboutZ(60f * open);
        });
    }

    private static void AddCorner(GameObject sight)
    {
        Block(Ink.Gain).Size(26f, 6f).At(Pin.TopLeft).AddTo(sight);
        Block(Ink.Gain).Size(6f, 26f).At(Pin.TopLeft).AddTo(sight);
    }
}

/// <summary>From the troop to the one whom the player picks.</summary>
[Template]
public class TargetingActionSkillRange : TargetLine
{
    /// <param name="touchPosition">a screen point</param>
    public void SetEndPoint(Vector2 touchPosition) => SetEndPoint(ActorPicker.ScreenPointOf(Actor), touchPosition);
}

/// <summary>From the troop to one of several targets.</summary>
[Template]
public class ParasiticBurstShotRange : TargetLine
{
    public IActionActor? TargetActor { get; set; }
}
