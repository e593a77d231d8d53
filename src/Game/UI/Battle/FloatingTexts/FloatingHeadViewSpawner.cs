/*
 * Turns a hit, a heal or a blocked blow into a floating text: it picks the template, the starting
 * point in the world and the parent, then spawns the view and shows it. Numbers go under two
 * shared roots, one for plain and one for heavy hits, which GetSpawnRoot makes on demand. Words of
 * blocking go straight under the scene's world root.
 */
using static View.FloatingTextView;

namespace View;

/// <param name="IsWPA">It struck a weak point.</param>
public readonly record struct FloatingDamageViewInfo(IActionActor TargetActor, int Damage, bool IsCritical, bool IsWPA)
{
    public bool IsWPACritical => IsCritical && IsWPA;
}

public readonly record struct FloatingHealViewInfo(IActionActor TargetActor, int HealAmount);

public readonly record struct FloatingTextViewInfo(IActionActor TargetActor, DamageBlockType DamageBlockType);

/// <summary>Lets numbers and words rise over those who are hit, healed or missed.</summary>
public static class FloatingHeadViewSpawner
{
    /// <summary>
    /// Static, so it outlives a scene; GetSpawnRoot checks it before use. The other two are its
    /// children and are replaced along with it.
    /// </summary>
    private static GameObject? SpawnRoot;
    private static GameObject? SmoothRoot;
    private static GameObject? ImpactRoot;

    private static GameObject? WorldRoot => GameSystem.Instance.GetCurrentScene()?.UIWorldRoot_1;

    public static void SpawnFloatingDamageView(FloatingDamageViewInfo info)
    {
        // Either flag alone makes a hit heavy, which decides both its movement and its root.
        var style = info.IsCritical || info.IsWPA ? TweenType.Impact : TweenType.Smooth;
        // Both flags together are tested first, or a critical hit on a weak point would pass for a
        // plain critical one.
        var template = info.IsWPACritical ? "WPACriticalFloatingDamageView"
            : info.IsCritical ? "CriticalFloatingDamageView"
            : info.IsWPA ? "WPAFloatingDamageView"
            : "FloatingDamageView";
        var start = info.TargetActor.View.GetFloatingDamageViewPosition();
        Spawn(template, GetSpawnRoot(style), new(start, $"{info.Damage}", style));
    }

    public static void SpawnFloatingHealView(FloatingHealViewInfo info)
        => Spawn("FloatingHealView", GetSpawnRoot(TweenType.Smooth), new(TopOf(info.TargetActor), $"{info.HealAmount}"));

    public static void SpawnFloatingBlockView(FloatingTextViewInfo info)
    {
        // The template brings its own word, so no text is passed along. Other block types give
        // null, which logs an error and spawns nothing.
        var template = info.DamageBlockType switch
        {
            DamageBlockType.Block => "FloatingBlockView",
            DamageBlockType.Dodge => "FloatingDodgeView",
            DamageBlockType.Counter => "FloatingCounterView",
            _ => null,
        };
        if (template == null)
            Log.Error("Not fount floating view");
        else
            Spawn(template, WorldRoot, new(TopOf(info.TargetActor)));
    }

    /// <summary>The heavy hits lie over the plain ones, and both over the head bars.</summary>
    public static GameObject GetSpawnRoot(TweenType style)
    {
        // A change of scene gives another WorldRoot, and the old root may be gone with its scene;
        // in both cases the three are made anew.
        if (!SpawnRoot.IsAlive() || SpawnRoot.Parent != WorldRoot)
        {
            SpawnRoot = new GameObject("FloatingHeadViewRoot", WorldRoot, isElement: true);
            SmoothRoot = new GameObject(nameof(SmoothRoot), SpawnRoot, isElement: true);
            // Made after SmoothRoot, and so drawn over it; swapping the two would put plain hits
            // on top.
            ImpactRoot = new GameObject(nameof(ImpactRoot), SpawnRoot, isElement: true);
        }
        return style == TweenType.Impact ? ImpactRoot! : SmoothRoot!;
    }

    private static Vector3 TopOf(IActionActor actor) => actor.View.GetRoot(ViewLocation.Top).Position;

    private static void Spawn(string template, GameObject? parent, FloatingTextView.Data text)
        => GameSystem.Instance.View.Spawn<FloatingTextView>(template, parent)?.Show(text).Forget();
}
