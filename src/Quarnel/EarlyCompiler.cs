using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quarnel.Start;

/// <summary>
/// Compiles all of the game's code beside its first moments. Otherwise each method waits for its first use, and whatever
/// happens for the first time in a battle stops it for a moment.
/// </summary>
internal static class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Start(params Assembly[] assemblies) => new Thread(() => Compile(assemblies))
    {
        IsBackground = true,
        Priority = ThreadPriority.BelowNormal,
        Name = nameof(EarlyCompiler),
    }.Start();

    private static void Compile(Assembly[] assemblies)
    {
        var done = new HashSet<Type>();
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
        {
            // Generic types are compiled as what others derive from them.
            for (var part = type; part != null && assemblies.Contains(part.Assembly); part = part.BaseType)
            {
                if (!part.ContainsGenericParameters && done.Add(part))
                    Compile(part);
            }
        }
    }

    private static void Compile(Type type)
    {
        var filling = type.IsGenericType ? Array.ConvertAll(type.GetGenericArguments(), static it => it.TypeHandle) : null;
        foreach (var method in (IEnumerable<MethodBase>)[.. type.GetMethods(Own), .. type.GetConstructors(Own)])
        {
            if (!method.ContainsGenericParameters && method.GetMethodBody() != null)
                RuntimeHelpers.PrepareMethod(method.MethodHandle, filling);
        }
    }
}
