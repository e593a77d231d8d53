namespace Quarnel;

public enum Direction
{
    Left = 0,
    Right = 1,
}

public static partial class Utility
{
    /// <summary>The first object of that name: the target itself, then each child with all below it.</summary>
    public static GameObject? Search(GameObject target, string name) => target.Find(name);

    /// <inheritdoc cref="Search(GameObject, string)"/>
    public static GameObject? Search(Component target, string name) => target.Object.Find(name);

    public static T? Search<T>(GameObject target, string name) where T : class => target.Find(name)?.Get<T>();

    public static T? Search<T>(Component target, string name) where T : class => Search<T>(target.Object, name);

    /// <summary>All objects of that name, in the order of the tree.</summary>
    public static List<GameObject> SearchAll(GameObject target, string name, List<GameObject>? result = null)
    {
        result ??= [];
        if (target.Name == name)
            result.Add(target);
        foreach (var child in target.Children)
            SearchAll(child, name, result);
        return result;
    }

    /// <inheritdoc cref="Search(GameObject, string)"/>
    public static GameObject? Get(GameObject target, string name) => target.Find(name);

    /// <inheritdoc cref="Search(GameObject, string)"/>
    public static GameObject? Get(Component target, string name) => target.Object.Find(name);

    /// <summary>The component of the target itself, or of the object with that name below it.</summary>
    public static T? Get<T>(GameObject target, string? name = null) where T : class
        => string.IsNullOrEmpty(name) ? target.Get<T>() : Search<T>(target, name);

    /// <inheritdoc cref="Get{T}(GameObject, string?)"/>
    public static T? Get<T>(Component target, string? name = null) where T : class => Get<T>(target.Object, name);

    public static T GetOrAdd<T>(Component target) where T : Component, new() => target.Object.GetOrAdd<T>();

    public static T GetOrAddComponent<T>(GameObject target) where T : Component, new() => target.GetOrAdd<T>();

    /// <summary>Everywhere in the scene, inactive objects included; not what waits in the pool.</summary>
    public static List<T> FindObjectsOfTypeAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in ObjectTree.Current.AllRoots.Where(static root => !root.SurvivesScenes))
            root.CollectInChildren(found, includeInactive: true);
        return found;
    }

    /// <summary>Switches the component's object; nothing happens when it is gone.</summary>
    public static void SetActive(Component? target, bool value)
    {
        if (target.IsAlive())
            target.Object.SetActive(value);
    }

    /// <summary>The object's own switch.</summary>
    public static bool IsActive(Component target) => target.Object.ActiveSelf;

    public static void SetActiveAllChildren(GameObject target, bool active)
    {
        foreach (var child in target.Children.ToArray())
            child.SetActive(active);
    }

    /// <summary>At the end of the frame, or at once.</summary>
    public static void DestroyAllChildren(GameObject target, bool onlyActive = false, bool immediate = false)
    {
        foreach (var child in target.Children.Reverse().ToArray())
        {
            if (onlyActive && !child.ActiveSelf)
                continue;
            if (immediate)
                child.DestroyNow();
            else
                child.Destroy();
        }
    }

    /// <summary>A copy beside the original.</summary>
    public static GameObject Clone(GameObject target, bool active = true)
    {
        var copy = target.Clone();
        copy.SetActive(active);
        return copy;
    }

    /// <summary>
    /// Moves the object and all below it to a layer. Whoever is there already is left alone with everything below, unless
    /// <paramref name="everyDescendant"/> is asked for.
    /// </summary>
    public static void SetLayerName(GameObject target, string layerName, bool everyDescendant = false)
    {
        if (target.Layer == layerName && !everyDescendant)
            return;
        target.Layer = layerName;
        foreach (var child in target.Children)
            SetLayerName(child, layerName, everyDescendant);
    }

    public static void ResetLocalTransform(Transform target)
    {
        target.LocalPosition = Vector3.Zero;
        target.LocalScale = Vector3.One;
        target.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Lets an interface element fill its parent.</summary>
    public static void RefreshRectTransform(Transform target)
    {
        if (target is not ElementRect rect)
            return;
        rect.AnchoredPosition = Vector2.Zero;
        SetLeft(rect, 0f);
        SetRight(rect, 0f);
        SetTop(rect, 0f);
        SetBottom(rect, 0f);
    }

    /// <summary>The margin between an element's edge and its parent's.</summary>
    public static void SetLeft(ElementRect rect, float value) => rect.OffsetMin = rect.OffsetMin with { X = value };

    /// <inheritdoc cref="SetLeft"/>
    public static void SetRight(ElementRect rect, float value) => rect.OffsetMax = rect.OffsetMax with { X = -value };

    /// <inheritdoc cref="SetLeft"/>
    public static void SetTop(ElementRect rect, float value) => rect.OffsetMax = rect.OffsetMax with { Y = -value };

    /// <inheritdoc cref="SetLeft"/>
    public static void SetBottom(ElementRect rect, float value) => rect.OffsetMin = rect.OffsetMin with { Y = value };

    public static Vector2 ToVector2(IReadOnlyList<float> values) => new(values[0], values[1]);

    public static Vector3 ToVector3(Vector2 value) => new(value, 0f);

    public static Vector3 GetVector(Direction direction) => direction == Direction.Right ? Vector3.UnitX : -Vector3.UnitX;

    /// <summary>Turns a point around another, about the z axis.</summary>
    public static Vector3 RotateVector2D(Vector3 pt, Vector3 origin, float angle)
        => origin + Vector3.Transform(pt - origin, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angle)));
}
