using InGame.AOE;

namespace InGame;

/// <summary>
/// The one way in which enemies say where it is going to hurt: a red, hatched piece of the ground that fills up, and is full
/// when the blow lands. Nothing that helps the squad may look like it.
/// </summary>
public sealed class DangerZone : PoolableGameObject
{
    internal const float FillOpacity = 0.36f;

    private const string TemplateName = "danger_zone";

    /// <summary>To notice it and to drag: a second and a little, as long as nobody hurries the battle.</summary>
    private const float ReactionSeconds = 1.2f * TimeScaleSystem.BattleSpeed;
    private const float SlowestTroopSpeed = 1.9f;
    private const float WidestTroopRadius = 0.4f;

    private const float FlashSeconds = 0.1f;
    private const float FlashOpacity = 0.75f;

    /// <summary>What lies in a lasting one, fire or filth, is to be seen through it.</summary>
    private const float LastingOpacity = 0.14f;

    private WarningView _view = null!;
    private CancellationToken _stageEnded;
    private Target? _bearer;
    private float _seconds;
    private float _staysSeconds;
    private float _elapsed;

    /// <summary>How long before its blow an area must be shown, so that a rested troop can be dragged out of its middle.</summary>
    public static float GetSecondsToEscape(Physics2D.IShape area) =>
        ReactionSeconds + ((ShapeOf(area).Depth + WidestTroopRadius) / SlowestTroopSpeed);

    /// <summary>It goes by itself, and with the stage. Destroy the holder when the blow is called off.</summary>
    /// <param name="seconds">until the blow; 0 for what hurts already</param>
    /// <param name="staysSeconds">how long it goes on hurting after that</param>
    /// <param name="bearer">who carries it about, as long as he lives</param>
    public static AddressableHolder Announce(Physics2D.IShape area, float seconds, float staysSeconds = 0f, IActionActor? bearer = null)
    {
        var zone = PoolService.SpawnGameObject<DangerZone>(TemplateName)!;
        (zone._seconds, zone._staysSeconds, zone._elapsed) = (seconds, staysSeconds, 0f);
        (zone._bearer, zone._stageEnded) = (bearer?.Self, AreaFactory.StageToken);
        zone._view.Shape = ShapeOf(area);
        zone.Show();
        if (seconds > 0f)
            BattleSound.Play("danger");
        return new AddressableHolder(zone.Object, null);
    }

    internal static WarningView MakeView() => new() { Color = Color.FromHex(EffectKit.Danger), Edge = Color.FromHex(0x24080E) };

    protected override void OnLateUpdate()
    {
        _elapsed += Time.Delta;
        var isOver = _elapsed >= _seconds + MathF.Max(_staysSeconds, FlashSeconds);
        if (isOver || _stageEnded.IsCancellationRequested || _bearer is { IsDie: true })
            PoolService.PushToPool(this);
        else
            Show();
    }

    /// <summary>It stays bright while the player aims: that is when he drags somebody out of it.</summary>
    [Template(TemplateName)]
    private static void BuildZone(GameObject zone)
    {
        zone.Layer = RenderLayers.BulletTime;
        zone.Add<DangerZone>()._view = zone.Add(MakeView());
    }

    private static WarningShape ShapeOf(Physics2D.IShape area)
    {
        switch (area)
        {
            case Physics2D.CircleShape circle:
                return new WarningShape(WarningForm.Circle, circle.Origin, Vector2.UnitX, circle.Radius, 0f);
            case Physics2D.ArcShape cone:
                return new WarningShape(WarningForm.Cone, cone.Origin, cone.Dir, cone.Radius, cone.Angle);
            case Physics2D.BoxShape lane:
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(lane.Angle));
                var along = new Vector2(cos, sin);
                return new WarningShape(WarningForm.Lane, lane.Origin - (along * lane.Size.X / 2f), along, lane.Size.X, lane.Size.Y);
            default:
                throw new ArgumentException($"{area} covers no ground", nameof(area));
        }
    }

    private void Show()
    {
        if (_bearer != null)
            _view.Shape = _view.Shape with { Origin = _bearer.Position.XZO() };
        _view.Fill = _elapsed.ShareOf(_seconds);
        _view.FillOpacity = _elapsed < _seconds ? FillOpacity : _elapsed < _seconds + FlashSeconds ? FlashOpacity : LastingOpacity;
    }
}
