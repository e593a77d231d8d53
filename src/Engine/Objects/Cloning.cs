/*
 * Clones a tree of objects in two steps. CopyTree first makes bare copies of objects, transforms
 * and components and notes each in a map from original to copy. Clone then goes through the
 * reference fields of the copied components and lets Translate swap what they hold for its
 * counterpart. The map must hold the whole tree before the second step, because a component may
 * refer to a part that is copied after it. Delegates and marked objects lead on to TranslateCalls
 * and CopyAlong, which enter further copies in the same map.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quarnel.Engine;

/// <summary>On the class of plain objects that belong to the component which holds them: its copies get their own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CopiedAlongAttribute : Attribute;

/// <summary>
/// Copies an object with all below it. References among the copied parts point at the copies, all others stay. Meant for
/// parts of a layout that are repeated; what a component holds beyond such references is shared with the original, unless
/// it is <see cref="CopiedAlongAttribute">copied along</see>.
/// </summary>
internal static class Cloning
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> KnownFields = new();

    /// <summary>
    /// MemberwiseClone is protected; as an open delegate it takes the object to be copied as its
    /// argument.
    /// </summary>
    private static readonly Func<object, object> CopyBare =
        typeof(object)
            .GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    public static GameObject Clone(GameObject original, GameObject? parent)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(original, copies);
        // An array, because Translate may enter closures and marked objects in the map during the
        // loop, which would break an enumeration of it.
        foreach (var component in copies.Values.OfType<Component>().ToArray())
        {
            foreach (var field in FieldsOf(component.GetType()))
                field.SetValue(component, Translate(field.GetValue(component), copies));
        }
        copy.SetParent(parent, keepWorldPlace: false);
        copy.EndBuilding();
        return copy;
    }

    private static GameObject CopyTree(GameObject original, Dictionary<object, object> copies)
    {
        var isElement = original.Transform is ElementRect;
        var copy = new GameObject(original.Name, isElement: isElement) { Layer = original.Layer, Tag = original.Tag };
        copy.BeginBuilding();
        copy.SetActive(original.ActiveSelf);
        copies[original] = copy;
        copies[original.Transform] = copy.Transform;
        copy.Transform.CopyFrom(original.Transform);
        foreach (var component in original.Components)
            copies[component] = copy.Add(component.CopyBare());
        foreach (var child in original.Children)
        {
            // A child ends its building here, but that of the topmost copy stays open until Clone
            // has translated the fields.
            var childCopy = CopyTree(child, copies);
            childCopy.SetParent(copy, keepWorldPlace: false);
            childCopy.EndBuilding();
        }
        return copy;
    }

    private static object? Translate(object? value, Dictionary<object, object> copies)
    {
        switch (value)
        {
            case null or string:
                return value;
            case Delegate call when call.Target != null:
                return TranslateCalls(call, copies);
            case IList list when IsA(value, typeof(List<>)):
                var copy = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    copy.Add(Translate(item, copies));
                return copy;
            case IDictionary map when IsA(value, typeof(Dictionary<,>)):
                var mapCopy = (IDictionary)MakeEmpty(value);
                foreach (DictionaryEntry pair in map)
                    mapCopy.Add(Translate(pair.Key, copies)!, Translate(pair.Value, copies));
                return mapCopy;
            case IEnumerable set when IsA(value, typeof(HashSet<>)):
                var setCopy = MakeEmpty(value);
                // Sets have no untyped interface with an Add, so it is found by reflection.
                foreach (var item in set)
                    value.GetType().GetMethod(nameof(HashSet<>.Add))!.Invoke(setCopy, [Translate(item, copies)]);
                return setCopy;
            // An array of value types goes on to the default case and stays shared.
            case Array { Rank: 1 } array when !array.GetType().GetElementType()!.IsValueType:
                var items = (Array)array.Clone();
                for (var i = 0; i < items.Length; i++)
                    items.SetValue(Translate(items.GetValue(i), copies), i);
                return items;
            default:
                return copies.GetValueOrDefault(value)
                    ?? (value.GetType().IsDefined(typeof(CopiedAlongAttribute)) ? CopyAlong(value, copies) : value);
        }
    }

    /// <summary>
    /// Matches the generic type exactly: a list of strings counts as List, a class derived from
    /// List doesn't and goes to the default case.
    /// </summary>
    private static bool IsA(object value, Type kind) =>
        value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == kind;

    /// <summary>A map or set of the same kind that compares in the same way.</summary>
    private static object MakeEmpty(object original)
    {
        var type = original.GetType();
        return Activator.CreateInstance(type, type.GetProperty(nameof(HashSet<>.Comparer))!.GetValue(original))!;
    }

    /// <summary>
    /// Rebinds each call by itself and keeps their order. With one call on a copied component and
    /// one on an object outside the tree, the first gets the copy as its target and the second
    /// stays as it is, like calls of static methods.
    /// </summary>
    private static Delegate? TranslateCalls(Delegate all, Dictionary<object, object> copies)
        => Delegate.Combine([.. all.GetInvocationList()
            .Select(call => call.Target != null && CopyOf(call.Target, copies) is var target && target != call.Target
            ? Delegate.CreateDelegate(call.GetType(), target, call.Method)
            : call)]);

    /// <summary>What a layout's lambda has captured is an object too. It comes along when it holds parts that were copied.</summary>
    private static object CopyOf(object called, Dictionary<object, object> copies)
    {
        if (copies.TryGetValue(called, out var known) || !called.GetType().IsDefined(typeof(CompilerGeneratedAttribute)))
            return known ?? called;
        // Noted before its fields are walked, so that closures which point at one another come to
        // an end, and two lambdas that share a closure share its copy too. No constructor runs;
        // the loop below fills every field.
        var copy = copies[called] = RuntimeHelpers.GetUninitializedObject(called.GetType());
        var holdsCopies = false;
        foreach (var field in called.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var captured = field.GetValue(called);
            var own = captured is null or ValueType ? captured : CopyOf(captured, copies);
            // Compares references: a captured value type passes through as the same box and never
            // counts as a copy.
            holdsCopies |= own != captured;
            field.SetValue(copy, own);
        }
        // A closure that holds only a counter is mapped back to itself and stays shared; one that
        // also holds a copied label gets its own counter, which goes on from the present number.
        return copies[called] = holdsCopies ? copy : called;
    }

    private static object CopyAlong(object original, Dictionary<object, object> copies)
    {
        // Noted before its fields are translated, so an object that refers back to itself finds
        // this copy, and components that share it share the copy as well.
        var copy = copies[original] = CopyBare(original);
        foreach (var field in FieldsOf(original.GetType()))
            field.SetValue(copy, Translate(field.GetValue(original), copies));
        return copy;
    }

    private static FieldInfo[] FieldsOf(Type type) => KnownFields.GetOrAdd(type, static type =>
    {
        var fields = new List<FieldInfo>();
        // Private fields of base classes are found only on the class that declares them, hence the
        // walk upwards. It stops before Component, whose owner and transform are set by Attach and
        // must not be overwritten. Value types are left out, as the bare copy has them already.
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
            fields.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(static field => !field.FieldType.IsValueType));
        return [.. fields];
    });
}
