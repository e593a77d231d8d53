/*
 * Shows one stretch of beam and finds the enemies it crosses. SetLaserScaleAndPosition stores the
 * two ends and GetTriggerActors searches between them, so the ends must be set before each
 * question about a moved beam. SetPowerLaser picks one of the rays that Build made, along with the
 * matching sparks at the hit.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace InGame.Actor;

/// <summary>A straight stretch of a drone's laser.</summary>
public sealed class InterceptionLaser(Transform viewRoot, GameObject[] goLaserPowerList, InterceptionLaserHit hit) : PoolableGameObject
{
    /// <summary>
    /// The breadth that hits, the same at each power; the visible breadth is in Powers.
    /// </summary>
    private const float Width = 0.3f;

    /// <summary>From orange over yellow to blue heat.</summary>
    private static readonly (float Core, float Glow, uint Color)[] Powers =
        [(0.05f, 0.36f, 0xFF7A20), (0.1f, 0.6f, 0xFFD23E), (0.17f, 0.9f, 0x59B8FF)];

    private readonly AreaSearch _crossing = new();
    /// <summary>
    /// Matches no power, so the first call of SetPowerLaser isn't taken for a repeat.
    /// </summary>
    private int _currentPower = -1;
    private Vector2 _start;
    private Vector2 _end;

    /// <param name="power">from 1 to 3</param>
    public void SetPowerLaser(int power)
    {
        if (power == _currentPower)
            return;
        _currentPower = power;
        // Powers count from 1 and the rays from 0: power 2 lights ray 1 and puts out rays 0 and 2.
        for (var i = 0; i < goLaserPowerList.Length; i++)
            goLaserPowerList[i].SetActive(i == power - 1);
        hit.SetActive(power - 1);
    }

    public void SetLaserScaleAndPosition(Vector3 start, Vector3 end)
    {
        (_start, _end) = (start.XZO(), end.XZO());
        LinkedLineEffect.Stretch(viewRoot, start, end);
        hit.Transform.Position = end - (Vector3.UnitZ * 0.1f);
    }

    /// <summary>The shooter's enemies who stand in its way, good until the next question.</summary>
    public IReadOnlyList<IActionActor> GetTriggerActors(IActionActor shooter)
    {
        // From (0, 0) to (4, 0) the box is centred on (2, 0), 4 long and 0.3 wide, and turned
        // along the beam.
        var way = _end - _start;
        return _crossing.Find(new Physics2D.BoxShape(_start + (way / 2f), new Vector2(way.Length(), Width), way), shooter, Layer.All);
    }

    /// <summary>
    /// A laser taken from the pool again may still show its last power.
    /// </summary>
    protected override void OnInitializeInPool() => SetPowerLaser(1);

    [Template("effect_interceptionlaser")]
    private static void Build(GameObject laser)
    {
        var (beam, spot) = (new GameObject("Beam", laser), new GameObject("Hit", laser));
        // Rays and sparks both follow the order of Powers, since one index selects from both. The
        // bars are one unit long, for Stretch to draw out.
        var rays = Array.ConvertAll(Powers, power =>
        {
            var ray = new GameObject("Ray", beam);
            var glow = Color.FromHex(power.Color, 0.85f);
            ray.Add(new SpriteView(Figure.Beam) { Size = new(1.02f, power.Glow), Color = glow, IsLight = true });
            ray.Add(new SpriteView(Figure.Bar) { Size = new(1f, power.Core * 1.6f), Color = Color.FromHex(power.Color), Order = 1 });
            ray.Add(new SpriteView(Figure.Bar) { Size = new(1f, power.Core * 0.6f), Color = Color.White, Order = 2 });
            return ray;
        });
        // Stronger beams throw more sparks: 60 × 0.36 = 21.6 at the lowest power, 60 × 0.9 = 54 at
        // the highest.
        var sparks = Array.ConvertAll(Powers, power => new GameObject("Sparks", spot).Add(new ParticleView(
            Aura(Figure.Glow, power.Color, 0.5f + power.Glow, 0.8f),
            Sparks(0, [White, 0xFFD65C, power.Color], (0.15f, 0.35f), (2f, 4f), 0.2f) with { Rate = 60f * power.Glow })));
        laser.Add(new InterceptionLaser(beam.Transform, rays, spot.Add(new InterceptionLaserHit(sparks))));
    }
}
