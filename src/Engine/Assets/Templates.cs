using System.Numerics;
using System.Reflection;

namespace Quarnel.Engine;

/// <summary>All templates by address.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Template> Known = new(StringComparer.OrdinalIgnoreCase);
    private static readonly HashSet<Assembly> Scanned = [];

    private readonly record struct Template(bool IsElement, Action<GameObject> Fill);

    public static IEnumerable<string> Addresses => Known.Keys.Order(StringComparer.OrdinalIgnoreCase);

    /// <summary>Finds everything marked with <see cref="TemplateAttribute"/>.</summary>
    public static void AddFrom(Assembly assembly)
    {
        if (!Scanned.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            foreach (var mark in type.GetCustomAttributes<TemplateAttribute>(inherit: false))
            {
                var isElement = type.IsDefined(typeof(ElementAttribute), inherit: true);
                Add(mark.Address ?? type.Name, isElement, target => AddBuilt(target, type));
            }
            foreach (var method in type.GetMethods(
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                foreach (var mark in method.GetCustomAttributes<TemplateAttribute>(inherit: false))
                {
                    var address = mark.Address
                        ?? throw new InvalidOperationException($"{type.Name}.{method.Name}: its template needs an address");
                    Add(address, mark.IsElement, method.CreateDelegate<Action<GameObject>>());
                }
            }
        }
    }

    public static void Add(string address, bool isElement, Action<GameObject> fill)
    {
        if (!Known.TryAdd(address, new Template(isElement, fill)))
            throw new InvalidOperationException($"Two templates have the address '{address}'");
    }

    public static bool Exists(string address) => Known.ContainsKey(address);

    /// <summary>Whether it belongs to the interface.</summary>
    public static bool IsElement(string address) => Known.TryGetValue(address, out var template) && template.IsElement;

    /// <summary>
    /// Makes the object at a place in the world, below the parent; null for an unknown address. Creation hooks run once
    /// everything is filled and in its place, inside this call when the parent is active.
    /// </summary>
    public static GameObject? Make(string address, Vector3 position = default, Quaternion? rotation = null, GameObject? parent = null)
    {
        if ((Stock.Current?.TakeObject(address) ?? Build(address)) is not { } made)
            return null;
        made.SetParent(parent, keepWorldPlace: false);
        Place(made, position, rotation);
        made.EndBuilding();
        return made;
    }

    /// <summary>Puts it at a place in the world. An element's place is its layout's business, unless the caller asks for one.</summary>
    public static void Place(GameObject made, Vector3 position, Quaternion? rotation)
    {
        var isElement = made.Transform is ElementRect;
        if (!isElement || position != default)
            made.Transform.Position = position;
        if (!isElement || rotation != null)
            made.Transform.Rotation = rotation ?? Quaternion.Identity;
    }

    /// <summary>Makes an element as a part of another layout (<see cref="GameObject.Part"/>).</summary>
    public static GameObject? MakePart(string address)
    {
        if (!Known.TryGetValue(address, out var template))
            return null;
        var made = GameObject.Part(address);
        Fill(made, template);
        return made;
    }

    /// <summary>Filled, but asleep.</summary>
    internal static GameObject? Build(string address)
    {
        if (!Known.TryGetValue(address, out var template))
            return null;
        var made = new GameObject(address, isElement: template.IsElement);
        made.BeginBuilding();
        Fill(made, template);
        return made;
    }

    private static void Fill(GameObject made, Template template)
    {
        try
        {
            template.Fill(made);
        }
        catch
        {
            made.DestroyNow();
            throw;
        }
    }

    private static void AddBuilt(GameObject target, Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        target.Add(component);
        component.Build();
    }
}
