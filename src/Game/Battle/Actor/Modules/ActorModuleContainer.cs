using System.Diagnostics.CodeAnalysis;

namespace InGame.Actor.System;

/// <summary>Modules by what they came with, for whoever takes them off again by that.</summary>
public class ActorModuleContainer<TType, TBaseModule>(IActionActor actor)
    where TType : notnull
    where TBaseModule : class, IActorModule
{
    /// <summary>Made when it is asked for: each life of each enemy has its containers, and leaves them empty.</summary>
    public Dictionary<TType, List<TBaseModule>> EquippedModuleMap => field ??= [];

    public IActionActor Actor { get; } = actor;

    private ModuleSystem ModuleSystem => Actor.ActorSystems.ModuleSystem;

    public void Add(TType type, TBaseModule module, bool isReconnect)
    {
        ModuleSystem.AddModule(module, isReconnect);
        if (!EquippedModuleMap.TryGetValue(type, out var modules))
            EquippedModuleMap[type] = modules = [];
        modules.Add(module);
    }

    /// <summary>Only when there is exactly one.</summary>
    public bool TryGet(TType type, [NotNullWhen(true)] out TBaseModule? module)
    {
        module = EquippedModuleMap.TryGetValue(type, out var modules) && modules.Count == 1 ? modules[0] : null;
        return module != null;
    }

    /// <inheritdoc cref="TryGet(TType, out TBaseModule)"/>
    public bool TryGet<TModule>(TType type, [NotNullWhen(true)] out TModule? module) where TModule : class, TBaseModule
    {
        module = (TModule?)Get(type);
        return module != null;
    }

    /// <inheritdoc cref="TryGet(TType, out TBaseModule)"/>
    public TBaseModule? Get(TType type) => TryGet(type, out var module) ? module : null;

    /// <inheritdoc cref="TryGet(TType, out TBaseModule)"/>
    public TModule? Get<TModule>(TType type) where TModule : class, TBaseModule => (TModule?)Get(type);

    /// <summary>The container's own list, not a copy.</summary>
    public bool TryGetAll(TType type, [NotNullWhen(true)] out List<TBaseModule>? modules) =>
        EquippedModuleMap.TryGetValue(type, out modules);

    public bool TryGetAll<TModule>(TType type, [NotNullWhen(true)] out List<TModule>? modules) where TModule : class, TBaseModule
    {
        modules = GetAll<TModule>(type);
        return modules != null;
    }

    /// <inheritdoc cref="TryGetAll(TType, out List{TBaseModule})"/>
    public List<TBaseModule>? GetAll(TType type) => EquippedModuleMap.GetValueOrDefault(type);

    public List<TModule>? GetAll<TModule>(TType type) where TModule : class, TBaseModule => GetAll(type)?.Cast<TModule>().ToList();

    public List<TBaseModule> GetAll() => [.. EquippedModuleMap.Values.SelectMany(static modules => modules)];

    /// <summary>True also when the last one was taken off by itself.</summary>
    public bool Has(TType type) => EquippedModuleMap.ContainsKey(type);

    public void RemoveModule(TBaseModule module)
    {
        foreach (var modules in EquippedModuleMap.Values)
        {
            if (!modules.Contains(module))
                continue;
            ModuleSystem.RemoveModule(module);
            modules.Remove(module);
            return;
        }
    }

    public void RemoveModuleGroup(TType type)
    {
        if (!EquippedModuleMap.TryGetValue(type, out var modules))
            return;
        foreach (var module in modules.ToArray())
            ModuleSystem.RemoveModule(module);
        EquippedModuleMap.Remove(type);
    }

    public void RemoveAll()
    {
        foreach (var type in EquippedModuleMap.Keys.ToArray())
            RemoveModuleGroup(type);
    }
}
