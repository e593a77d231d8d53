using InGame.Effect;

namespace Quarnel;

/// <summary>
/// The one way to show an effect of the battle: by the address of its template. The effect is there when the call returns;
/// keep the holder, not the effect, which soon serves somebody else. An empty name shows nothing.
/// </summary>
public class EffectService : BaseSystem
{
    private static readonly Quaternion TurnedAround = Rotations.AboutZ(180f);

    /// <summary>The living effects by name, oldest first.</summary>
    public Dictionary<string, List<Effect>> SpawnedEffects { get; } = [];

    /// <summary>The direction between two points as the player sees it, in degrees; 0 is to the right.</summary>
    public static float GetAngle(Vector3 currentPos, Vector3 targetPos) => ScreenPlane.AngleOf(targetPos - currentPos);

    /// <summary>Lets something that looks along x point from one place to the other on the screen.</summary>
    public static Quaternion GetRotation(Vector3 currentPos, Vector3 targetPos) => Rotations.AboutZ(GetAngle(currentPos, targetPos));

    /// <summary>At a place, for what ends by itself and comes with every shot: it leaves no holder behind.</summary>
    /// <returns>to be set up at once, not to be kept</returns>
    public Effect? Show(string? effectName, Vector3 position, Quaternion? rotation = null) => Spawn(effectName, position, rotation, null);

    /// <summary>At a place.</summary>
    public AddressableHolder SpawnWithHolder(
        string? effectName, Vector3 position, Quaternion? rotation = null, GameObject? parent = null, Action<Effect>? onSpawn = null) =>
        HandOver(Spawn(effectName, position, rotation, parent), onSpawn);

    /// <summary>At a point of an actor, as large as suits it.</summary>
    public AddressableHolder SpawnWithHolder(
        string? effectName,
        IActionActor targetActor,
        ViewLocation effectLocation,
        bool isAttachToUnit = false,
        Action<Effect>? onSpawn = null) =>
        SpawnWithHolder(effectName, targetActor, targetActor, effectLocation, isAttachToUnit, lookCaster: false, onSpawn);

    /// <summary>At a point of an actor, for what another one did to it.</summary>
    /// <param name="lookCaster">points to the side on which the caster stands</param>
    public AddressableHolder SpawnWithHolder(
        string? effectName,
        IActionActor casterActor,
        IActionActor targetActor,
        ViewLocation effectLocation,
        bool isAttachToUnit = false,
        bool lookCaster = false,
        Action<Effect>? onSpawn = null)
    {
        var view = targetActor.View;
        var anchor = view.GetRoot(effectLocation);
        var position = view.GetEffectPosition(effectLocation);
        var rotation = lookCaster && targetActor.Position.X > casterActor.Position.X ? TurnedAround : Quaternion.Identity;
        var effect = Spawn(effectName, position, rotation, isAttachToUnit ? anchor.Object : null);
        if (effect != null)
        {
            var size = new Vector3(effect.UseActorSize ? view.GetEffectSize() : 1f);
            effect.Transform.Position = position;
            effect.Transform.LocalScale = isAttachToUnit ? size / Vector3.Abs(anchor.WorldScale) : size;
        }
        return HandOver(effect, onSpawn);
    }

    /// <summary>For <see cref="Effect.Kill"/>.</summary>
    public void DestroyEffect(Effect effect)
    {
        if (!effect.IsAlive())
            Log.Warning("effect.gameObject is null : " + effect.ObjectKey);
        else if (effect.ObjectKey == null)
            Log.Warning("effect.ObjectKey is null : " + effect.Object.Name);
        else
            PoolService.PushToPool(effect);
    }

    public override Task Release()
    {
        SpawnedEffects.Clear();
        return base.Release();
    }

    /// <summary>The holder is made first: the callback may end the effect, and the holder must know that.</summary>
    private static AddressableHolder HandOver(Effect? effect, Action<Effect>? onSpawn)
    {
        if (effect == null)
            return new AddressableHolder(Task.FromResult<GameObject?>(null), null);
        var holder = new AddressableHolder(effect.Object, null);
        onSpawn?.Invoke(effect);
        return holder;
    }

    private Effect? Spawn(string? effectName, Vector3 position, Quaternion? rotation, GameObject? parent)
    {
        if (string.IsNullOrWhiteSpace(effectName) || !Exists(effectName))
            return null;
        if (!SpawnedEffects.TryGetValue(effectName, out var living))
            SpawnedEffects[effectName] = living = [];
        if (living is [var oldest, ..] && living.Count >= oldest.LimitSpawnCount && PoolService.GetRemainPoolCount(effectName) < 1)
            oldest.Kill(); // and taken out again at once, in a new life that its last owner can't reach

        var made = PoolService.SpawnGameObject(effectName, position, rotation, parent);
        if (made?.Get<Effect>() is not { } effect)
        {
            Log.Error("effect is null : " + effectName);
            PoolService.PushToPool(made);
            return null;
        }
        effect.Init();
        effect.Transform.LocalScale = Vector3.One;
        effect.ReachTo(null);
        effect.LiveList = living;
        living.Add(effect);
        if (parent?.GetInParents<PoolableGameObject>() is { } bearer)
            effect.EndWith(bearer);

        if (effect.Elements.Exists(static element => element.IsPlayOnAwake))
        {
            effect.Play();
        }
        else
        {
            Log.Info("effect is not play on awake : " + effectName);
            effect.Stop();
        }
        return effect;
    }

    private static bool Exists(string effectName)
    {
        if (Templates.Exists(effectName))
            return true;
        Log.ErrorOnce($"There is no effect '{effectName}'");
        return false;
    }
}
