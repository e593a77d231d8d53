/*
 * Builds and animates the visible part of a barrier out of sprites and particles. AddTo creates
 * the object and assembles a hidden shell of lines, together with a burst of shards that waits.
 * Raise shows the shell, Break hides it and plays the shards, and ShowHit sets a flare that the
 * update drains while it works out each line's alpha anew. The two templates build separate
 * effects, which the barriers show by name.
 */
using static Quarnel.EffectKit;

namespace InGame.Actor;

/// <summary>
/// What is seen of a barrier: a dome of cells above the squad, which flares when it is hit and falls apart when it breaks.
/// </summary>
public sealed class BarrierDome : Component
{
    /// <summary>Height by radius. Half a ball would hide the machine's head behind its cells.</summary>
    private const float Flatness = 0.8f;
    private const int Rings = 6;
    private const float RaiseSeconds = 0.6f;
    private const float HitSeconds = 0.2f;

    /// <summary>
    /// Alpha is the value from assembly. The update starts from it and not from the line's present
    /// colour, so that its changes don't pile up.
    /// </summary>
    private readonly List<(SpriteView Line, float Alpha)> _lines = [];
    private GameObject _shell = null!;
    private ParticleView _shards = null!;
    /// <summary>
    /// 1 right after a hit, then down to 0 within HitSeconds.
    /// </summary>
    private float _hit;

    public static BarrierDome AddTo(GameObject barrier, float radius, uint color, uint pale)
    {
        var dome = new GameObject("Dome", barrier).Add<BarrierDome>();
        dome.Assemble(radius, color, pale);
        return dome;
    }

    public void Raise()
    {
        _shell.SetActive(true);
        // The shell keeps its size while hidden, so without this a second raising would have
        // nothing to grow from.
        _shell.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(_shell.Transform, 1f, RaiseSeconds).With(Ease.OutBack);
        ShowHit();
    }

    public void Break()
    {
        _shell.SetActive(false);
        _shards.Play();
    }

    public void ShowHit() => _hit = 1f;

    protected override void OnUpdate()
    {
        _hit = Math.Max(_hit - (Time.Delta / HitSeconds), 0f);
        for (var i = 0; i < _lines.Count; i++)
        {
            var (line, alpha) = _lines[i];
            // Swings between 0.6 and 1, and each line lags the one before it. With a full flare
            // the dome's 0.75 reaches 0.75 * 1.7 = 1.275 at the peak and is capped at 1, while the
            // disc's 0.1 only gets to 0.17.
            var swell = 0.8f + (0.2f * (float)Math.Sin((Time.Now * 2.5) - (i * 0.9)));
            line.Color = line.Color.WithAlpha(Math.Min(alpha * (swell + (0.7f * _hit)), 1f));
        }
    }

    [Template("effect_flamebarrier_pulse")]
    private static void BuildPulse(GameObject effect) => Show(effect, new Emitter(Figure.Flame)
    {
        Count = 48,
        Colors = [0xFF8A1E, 0xF26A1E, 0xB53A1E],
        Size = (0.4f, 0.8f),
        Growth = Popping,
        Flight = Flight.Ground,
        Radius = (4.1f, 4.3f),
        Offset = new Vector3(0f, 0.2f, 0f),
        Speed = (2f, 6f),
        Life = (0.3f, 0.5f),
        IsEven = true,
        FadeOut = 0.5f,
    });

    [Template("effect_repulsivebarrier_counter")]
    private static void BuildCounter(GameObject effect) =>
        Show(effect, [Halo(PaleSpark, 1.8f, 0.25f), .. Cells(1f)]).LimitSpawnCount = MostHits;

    private void Assemble(float radius, uint color, uint pale)
    {
        _shell = new GameObject("Shell", Object);
        _shell.SetActive(false);
        AddLine(new SpriteView(Figure.Disc) { Size = new Vector2(2f * radius), IsFlat = true }, color, 0.1f);
        AddLine(new SpriteView(Figure.Ring) { Size = new Vector2(2f * radius), IsFlat = true, Line = 0.006f }, Lime, 0.9f);
        AddLine(new SpriteView(Figure.Ring) { Size = new Vector2(2f * radius), IsFlat = true, Line = 0.05f, IsLight = true }, color, 0.35f);

        AddLine(new SpriteView(Figure.Dome) { Size = new Vector2(2f * radius, 2f * radius * Flatness) }, color, 0.75f);

        List<Emitter> shards = [Wave(pale, 2.6f * radius, 0.45f, 0.03f)];
        for (var ring = 0; ring < Rings; ring++)
        {
            // Spreads the rings from 9 to 84 degrees of the quarter circle, so none lies on the
            // ground or at the very top. The count follows the ring's width: with radius 4.2 the
            // lowest gets 20 shards, the highest 2.
            var (sin, cos) = MathF.SinCos((ring + 0.6f) / Rings * MathF.PI / 2f);
            var (across, height) = (radius * cos, radius * Flatness * sin);
            shards.Add(new Emitter(Figure.Hexagon)
            {
                Count = (int)(5f * across),
                Colors = [pale, color],
                Size = (0.5f, 0.7f),
                Line = 0.07f,
                Flight = Flight.Ground,
                Radius = across,
                Offset = new Vector3(0f, height, 0f),
                Life = (0.5f, 0.9f),
                Speed = (0.5f, 2f),
                Gravity = 6f,
                Spin = (-300f, 300f),
            });
        }
        // Sits on the dome's own object and not in the shell, or hiding the shell in Break would
        // hide the shards too.
        _shards = Object.Add(new ParticleView([.. shards]) { PlaysOnAwake = false });
    }

    private void AddLine(SpriteView line, uint color, float alpha)
    {
        line.Color = Color.FromHex(color, alpha);
        new GameObject("Line", _shell).Add(line);
        _lines.Add((line, alpha));
    }
}
