using InGame.Effect;
using Quarnel.Engine.Space;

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

    /// <summary>Makes an effect a part of a projectile or an area for good.</summary>
    public static Effect AddLook(this GameObject owner, string effectName) =>
        Templates.Make(effectName, owner.Transform.Position, parent: owner)?.Get<Effect>()
        ?? throw new ArgumentException($"There is no effect '{effectName}'", nameof(effectName));

    /// <summary>The actor whose body was touched, if it was one.</summary>
    public static IActionActor? FindActor(this Contact contact) =>
        contact.OtherObject is { Tag: "Actor" } body ? body.Get<IActionActor>() : null;

    public static Target[] ToTargets(this IEnumerable<IActionActor> actors) => [.. actors.Select(static actor => actor.Self)];

    /// <summary>Nothing for who has died or left meanwhile.</summary>
    public static void AddBuff(this Target target, int casterId, BuffInfo buff)
    {
        if (target.GetActor() is { IsDie: false } actor)
            actor.ActorSystems.BuffSystem.AddBuff(casterId, buff);
    }

    public static bool HasShield(this IActionActor actor) => actor.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Shield);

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
