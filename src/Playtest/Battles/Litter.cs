using InGame.Effect;

namespace Quarnel.Playtest;

/// <summary>Notices effects that were shown and forgotten: they lie on one spot, on nobody, and never end.</summary>
public sealed class Litter
{
    /// <summary>Game seconds; no area lasts half as long.</summary>
    private const float LongestStay = 60f;

    private readonly Dictionary<Effect, (int Life, Vector3 Place, double Since)> _seen = [];

    public void Look()
    {
        foreach (var (name, effects) in GameSystem.Instance.EffectService.SpawnedEffects)
        {
            foreach (var effect in effects)
            {
                if (effect.Object.Parent == PoolService.SceneRoot && HasStayed(effect))
                    Log.ErrorOnce($"Left lying: the effect {name}");
            }
        }
    }

    private bool HasStayed(Effect effect)
    {
        var place = effect.Transform.Position;
        if (!_seen.TryGetValue(effect, out var seen) || seen.Life != effect.LifeNumber || seen.Place != place)
            _seen[effect] = seen = (effect.LifeNumber, place, Time.Now);
        return Time.Now - seen.Since > LongestStay;
    }
}
