using System.Reflection;
using System.Runtime.CompilerServices;
using Quarnel.Engine;

namespace Quarnel.Desktop;

/// <summary>
/// Compiles all of the game's code beside its first moments. Otherwise each method waits for its first use, and whatever
/// happens for the first time in a battle stops it for a moment.
/// </summary>
public sealed class EarlyCompiler
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly HashSet<Type> _seen = [];
    private readonly Queue<Type> _waiting = [];

    public static void Start(params Assembly[] assemblies) => new Thread(() => new EarlyCompiler().TryCompile(assemblies))
    {
        IsBackground = true,
        Priority = ThreadPriority.BelowNormal,
        Name = nameof(EarlyCompiler),
    }.Start();

    private void TryCompile(Assembly[] assemblies)
    {
        try
        {
            Compile(assemblies);
        }
        catch (Exception failure)
        {
            Log.Warning($"The rest is compiled when it is used: {failure.Message}"); // nobody needs to stop for that
        }
    }

    private void Compile(Assembly[] assemblies)
    {
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
        {
            // Generic types are compiled as what others derive from them.
            for (var part = type; part != null && assemblies.Contains(part.Assembly); part = part.BaseType)
                Add(part);
        }
        while (_waiting.TryDequeue(out var type))
            Compile(type);
    }

    private void Add(Type type)
    {
        if (!type.ContainsGenericParameters && _seen.Add(type))
            _waiting.Enqueue(type);
    }

    private void Compile(Type type)
    {
        foreach (var method in (IEnumerable<MethodBase>)[.. type.GetMethods(Own), .. type.GetConstructors(Own)])
            Compile(method);
        foreach (var field in type.GetFields(Own))
            AddFilled(field.FieldType);
        if (type.IsInterface)
            return;
        // Named by their class alone, they would be compiled once more at the first call through the interface.
        foreach (var face in type.GetInterfaces())
        {
            foreach (var method in type.GetInterfaceMap(face).TargetMethods)
                Compile(method);
        }
    }

    private void Compile(MethodBase? method)
    {
        if (method == null || method.ContainsGenericParameters || method.GetMethodBody() is not { } body)
            return;
        var type = method.DeclaringType!;
        var filling = type.IsGenericType ? Array.ConvertAll(type.GetGenericArguments(), static it => it.TypeHandle) : null;
        RuntimeHelpers.PrepareMethod(method.MethodHandle, filling);
        foreach (var local in body.LocalVariables)
            AddFilled(local.LocalType);
    }

    /// <summary>Lists and the like exist once for all objects, but anew for each kind of value.</summary>
    private void AddFilled(Type used)
    {
        if (used.IsGenericType && used.GetGenericArguments().Any(static it => it.IsValueType && !it.IsPrimitive))
            Add(used);
    }
}
