using InGame.Effect;

namespace Quarnel;

public static partial class Extension
{
    /// <summary>Lets a spawned effect fade out. Anything else, and what is still to come, goes back to the pool at once.</summary>
    public static void SmoothKill(this AddressableHolder holder)
    {
        if (holder.TryGetResult(out var spawned) && spawned.TryGet<Effect>(out var effect))
            effect.SmoothKill();
        else
            holder.Destroy();
    }

    /// <summary>The actors of that type among the targets.</summary>
    public static IEnumerable<TActor> GetAll<TActor>(this IEnumerable<Target> targets) where TActor : class
    {
        foreach (var target in targets)
        {
            if (target.TryGetActor<TActor>(out var actor))
                yield return actor;
        }
    }
}
