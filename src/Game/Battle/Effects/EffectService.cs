using System.Numerics;
using InGame.Effect;
using InGame.System;
using Quarnel.Engine;

namespace Quarnel;

/// <summary>The one way to show an effect of the battle: by the address of its template.</summary>
public class EffectService : BaseSystem
{
    /// <summary>At a place.</summary>
    public AddressableHolder SpawnWithHolder(
        string effectName,
        Vector3 position,
        Quaternion? rotation = null,
        GameObject? parent = null,
        Action<Effect>? onSpawn = null,
        bool immediateSpawn = false) => throw new NotImplementedException();

    /// <summary>At a point of an actor.</summary>
    public AddressableHolder SpawnWithHolder(
        string effectName,
        IActionActor targetActor,
        ViewLocation effectLocation,
        bool isAttachToUnit = false,
        Action<Effect>? onSpawn = null,
        bool immediateSpawn = false) =>
        SpawnWithHolder(effectName, targetActor, targetActor, effectLocation, isAttachToUnit, false, onSpawn, immediateSpawn);

    /// <inheritdoc cref="SpawnWithHolder(string, IActionActor, ViewLocation, bool, Action{Effect}?, bool)"/>
    public AddressableHolder SpawnWithHolder(
        string effectName,
        IActionActor casterActor,
        IActionActor targetActor,
        ViewLocation effectLocation,
        bool isAttachToUnit = false,
        bool lookCaster = false,
        Action<Effect>? onSpawn = null,
        bool immediateSpawn = false) => throw new NotImplementedException();

    public void DestroyEffect(Effect effect) => throw new NotImplementedException();
}
