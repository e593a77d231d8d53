using System.Reflection;

namespace Quarnel.Engine.Trees;

/// <summary>Marks a static method that builds a behaviour tree: it takes the tree's variables and gives its root.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TreeAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>How a tree is made, by name.</summary>
public sealed record TreeDefinition(string Name, Func<TreeVariables, Node> Build)
{
    private static readonly Dictionary<string, TreeDefinition> Known = new(StringComparer.OrdinalIgnoreCase);
    private static readonly HashSet<Assembly> Scanned = [];

    public static TreeDefinition? Find(string name) => Known.GetValueOrDefault(name);

    /// <summary>Finds everything marked with <see cref="TreeAttribute"/>.</summary>
    public static void AddFrom(Assembly assembly)
    {
        if (!Scanned.Add(assembly))
            return;
        var methods = assembly.GetTypes().SelectMany(static type =>
            type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        foreach (var method in methods)
        {
            foreach (var mark in method.GetCustomAttributes<TreeAttribute>())
            {
                if (!Known.TryAdd(mark.Name, new TreeDefinition(mark.Name, method.CreateDelegate<Func<TreeVariables, Node>>())))
                    throw new InvalidOperationException($"Two behaviour trees are named '{mark.Name}'");
            }
        }
    }
}
