using InGame.Effect;

namespace Quarnel;

/// <summary>What is seen of a shot that hits at once and so has no projectile.</summary>
public static class Gunfire
{
    public static void ShowFlash(IActionActor shooter, ViewLocation muzzle = ViewLocation.Projectile, string? effect = "effect_muzzle")
    {
        var position = shooter.View.GetEffectPosition(muzzle);
        var ahead = ActorHelper.GetInfo.GetActorDirection(shooter, ActorDirection.Front);
        GameSystem.Instance.EffectService.Show(effect, position, EffectService.GetRotation(position, position + ahead));
    }

    public static void ShowTracer(IActionActor shooter, Vector3 to, ViewLocation muzzle = ViewLocation.Projectile)
    {
        var from = shooter.View.GetEffectPosition(muzzle);
        (GameSystem.Instance.EffectService.Show("effect_tracer", from) as Tracer)?.Fly(from, to);
    }

    /// <summary>A streak that is at its goal before the spark of the hit has faded, however far that is.</summary>
    private sealed class Tracer : Effect
    {
        private const float Seconds = 0.14f;

        /// <summary>As a share of the way.</summary>
        private const float Length = 0.4f;

        private Vector3 _from;
        private Vector3 _to;
        private float _tail;

        public void Fly(Vector3 from, Vector3 to)
        {
            (_from, _to, _tail) = (from, to, 0f);
            Stretch();
        }

        protected override void OnUpdate()
        {
            base.OnUpdate();
            _tail += Time.Delta / Seconds;
            if (_tail < 1f)
                Stretch();
            else
                Kill();
        }

        [Template("effect_tracer")]
        private static void Build(GameObject effect)
        {
            effect.Add(new Tracer());
            effect.Add(new SpriteView(Figure.Beam) { Size = new(1.2f, 0.3f), Color = Color.FromHex(0xFFA030, 0.8f), IsLight = true });
            effect.Add(new SpriteView(Figure.Needle) { Size = new(1f, 0.06f) });
        }

        private void Stretch() =>
            LinkedLineEffect.Stretch(Transform, Vector3.Lerp(_from, _to, _tail), Vector3.Lerp(_from, _to, MathF.Min(_tail + Length, 1f)));
    }
}
