/*
 * Keeps one spawned effect per effect name, however many buffs share that look. BuffType calls
 * OnChangeBuff after a buff is stored or removed; it walks all buffs of the system, spawns the
 * looks that are missing, then fades out those that no buff has any more. DestroyAll is the hard
 * way out, used when the BuffSystem starts a life or drops everything.
 */
using InGame.Effect;

namespace ActorSystem;

/// <summary>Shows one effect for each look among an actor's buffs.</summary>
public class BuffEffectSystem(BuffSystem buffSystem)
{
    /// <summary>A troop's bar carries numbers where the badges of others stand.</summary>
    private static readonly Action<Effect> ClearNumbers = static effect => effect.Transform.Position += ScreenPlane.Up * 0.28f;

    private readonly OrderedDictionary<string, AddressableHolder> _effects = [];
    private readonly BuffSystem _buffSystem = buffSystem;

    /// <summary>When it can't, what shows already goes on showing.</summary>
    public bool CanShowEffect { get; set; } = true;

    /// <summary>After every buff that comes or goes.</summary>
    public void OnChangeBuff()
    {
        // Nothing is spawned or ended meanwhile, and switching it back on does not catch up by
        // itself: the next change of a buff does.
        if (!CanShowEffect)
            return;
        foreach (var (_, type) in _buffSystem.CurrentBuffTypeGroups)
        {
            foreach (var buffs in type.BuffInfosGroup.Values)
            {
                foreach (var buff in buffs)
                {
                    var (name, location) = StateMarks.LookOf(buff.Info);
                    // The first buff found with a look also decides the location; later ones with
                    // the same name add nothing.
                    if (!string.IsNullOrEmpty(name) && !_effects.ContainsKey(name))
                        _effects[name] = Spawn(name, location);
                }
            }
        }
        // Backwards, so that RemoveAt does not shift entries still to be visited.
        for (var i = _effects.Count - 1; i >= 0; i--)
        {
            var (name, effect) = _effects.GetAt(i);
            if (IsWanted(name))
                continue;
            // Unlisted before it fades, so a look that comes back meanwhile gets a fresh effect.
            _effects.RemoveAt(i);
            effect.SmoothKill();
        }
    }

    public void DestroyAll()
    {
        foreach (var (_, effect) in _effects)
            effect.Destroy();
        _effects.Clear();
    }

    private AddressableHolder Spawn(string name, ViewLocation location)
    {
        var actor = _buffSystem.Actor;
        var lift = location == ViewLocation.HP && actor.Info.IsPlayable ? ClearNumbers : null;
        return GameSystem.Instance.EffectService.SpawnWithHolder(name, actor, location, isAttachToUnit: true, onSpawn: lift);
    }

    private bool IsWanted(string effectName)
    {
        foreach (var (_, type) in _buffSystem.CurrentBuffTypeGroups)
        {
            foreach (var buffs in type.BuffInfosGroup.Values)
            {
                foreach (var buff in buffs)
                {
                    if (StateMarks.LookOf(buff.Info).Effect == effectName)
                        return true;
                }
            }
        }
        return false;
    }
}
