using InGame.Effect;

namespace Quarnel;

/// <summary>The one way to show an effect of the battle: by the address of its template.</summary>
public class EffectService : BaseSystem
{
    /// <summary>At a place.</summary>
    public AddressableHolder SpawnWithHolder(
        string effectName, Vector3 position, Quaternion? rotation = null, GameObject? parent = null, Action<Effect>? onSpawn = null)
    {
        var made = PoolService.SpawnGameObject(effectName, position, rotation, parent);
        if (made == null)
            return new AddressableHolder(Task.FromResult(made), null);
        made.Transform.LocalScale = Vector3.One;
        if (made.Get<Effect>() is { } effect)
            onSpawn?.Invoke(effect);
        else
            Log.Error("effect is null : " + effectName);
        return new AddressableHolder(made, null);
    }

    /// <summary>At a point of an actor, as large as suits it.</summary>
    public AddressableHolder SpawnWithHolder(
        string effectName, IActionActor targetActor, ViewLocation effectLocation, bool isAttachToUnit = false, Action<Effect>? onSpawn = null)
    {
        var view = targetActor.View;
        var root = view.GetRoot(effectLocation);
        var holder = SpawnWithHolder(effectName, view.GetEffectPosition(effectLocation), null, isAttachToUnit ? root.Object : null);
        if (!holder.TryGetResult(out var made) || made.Get<Effect>() is not { } effect)
            return holder;
        if (isAttachToUnit)
            made.Transform.Position = view.GetEffectPosition(effectLocation);
        made.Transform.LocalScale = new Vector3(view.GetEffectSize()) / (isAttachToUnit ? root.WorldScale : Vector3.One);
        onSpawn?.Invoke(effect);
        return holder;
    }

    public void DestroyEffect(Effect effect) => PoolService.PushToPool(effect);
}
