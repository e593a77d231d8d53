/*
 * Maps each kind of upgrade to the constructor of the class marked for it, so that a new upgrade
 * needs only a marked class. The map is a static field of a generic class: each combination of
 * type arguments has its own, filled by one scan of the assembly that holds TModule. Create then
 * looks up the kind and invokes the constructor with the info.
 */
using System.Reflection;

namespace InGame;

/// <summary>Finds the classes marked with <see cref="ModuleForAttribute"/> for one sort of upgrade, wherever they stand.</summary>
public static class ModuleCatalog<TKind, TInfo, TModule>
    where TKind : struct, Enum
    where TModule : ActorModule<TInfo>
{
    /// <summary>
    /// Wrong marks throw while this is initialized, so they surface as a
    /// TypeInitializationException around the message from Scan.
    /// </summary>
    private static readonly Dictionary<TKind, ConstructorInvoker> Constructors = Scan();

    public static IEnumerable<TKind> Kinds => Constructors.Keys;

    /// <returns>null for a kind that has no class</returns>
    public static TModule? Create(TKind kind, TInfo info) => (TModule?)Constructors.GetValueOrDefault(kind)?.Invoke(info);

    private static Dictionary<TKind, ConstructorInvoker> Scan()
    {
        var constructors = new Dictionary<TKind, ConstructorInvoker>();
        foreach (var type in typeof(TModule).Assembly.GetTypes().Where(typeof(TModule).IsAssignableFrom))
        {
            // Unmarked classes, such as abstract bases, yield an empty list and are skipped.
            foreach (var mark in type.GetCustomAttribute<ModuleForAttribute>()?.Kinds ?? [])
            {
                // The attribute takes plain objects, so the compiler can't check that a mark fits
                // the module's sort; this does.
                if (mark is not TKind kind)
                    throw new InvalidOperationException($"{type.Name} is marked for {mark}, which is no {typeof(TKind).Name}");
                var constructor = type.GetConstructor([typeof(TInfo)])
                    ?? throw new InvalidOperationException($"{type.Name} needs a constructor that takes a {typeof(TInfo).Name}");
                if (!constructors.TryAdd(kind, ConstructorInvoker.Create(constructor)))
                    throw new InvalidOperationException($"Two classes are marked for {kind}");
            }
        }
        return constructors;
    }
}
