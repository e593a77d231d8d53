/*
 * Defines the templates of the floating texts, which differ in lane, size, colour and ribbon but
 * share one Build. Each template method makes the label and passes it on; Build adds the view,
 * fills its fields and places the content. The spawner picks a template by its name, so the names
 * here and there must match.
 */
using static Quarnel.Kit;

namespace View;

public sealed partial class FloatingTextView
{
    // Where they begin, seen from the head: each kind has a lane of its own, clear of the bar.
    private static readonly Vector2 WordLane = new(0f, 44f);
    private static readonly Vector2 HitLane = new(-24f, 30f);
    private static readonly Vector2 HeavyHitLane = new(32f, 40f);
    private static readonly Vector2 HealLane = new(74f, -34f);

    /// <summary>
    /// Carries the lane and the swelling, while the rise moves the view's own Rect, so neither
    /// overwrites the other.
    /// </summary>
    private ElementRect _content = null!;
    private Label _txt = null!;
    /// <summary>
    /// Null on templates without a ribbon.
    /// </summary>
    private Image? _ribbon;
    /// <summary>
    /// Fading starts from this colour on each update, not from the label's current one, so the fade
    /// doesn't add up.
    /// </summary>
    private Color _originColor;
    private string _sign = "";

    // Plain hits are many: they stay small, for they swell by half.
    [Template("FloatingDamageView", IsElement = true)]
    private static void BuildHit(GameObject view) => Build(view, HitLane, Number(19f), Ink.Bone);

    [Template("WPAFloatingDamageView", IsElement = true)]
    private static void BuildWeakPoint(GameObject view) => Build(view, HeavyHitLane, Number(32f), Color.FromHex(0xFF8A4C));

    [Template("CriticalFloatingDamageView", IsElement = true)]
    private static void BuildCritical(GameObject view) => Build(view, HeavyHitLane, Number(36f), Ink.Power, hasRibbon: true);

    [Template("WPACriticalFloatingDamageView", IsElement = true)]
    private static void BuildBoth(GameObject view) => Build(view, HeavyHitLane, Number(44f), Color.FromHex(0xFFF3C4), hasRibbon: true);

    /// <summary>
    /// The sign is put before the number when it is shown: a heal of 25 reads "+25".
    /// </summary>
    [Template("FloatingHealView", IsElement = true)]
    private static void BuildHeal(GameObject view) => Build(view, HealLane, Number(20f), Ink.Gain)._sign = "+";

    /// <summary>
    /// Shown without a text, so the word set here stays.
    /// </summary>
    [Template("FloatingBlockView", IsElement = true)]
    private static void BuildBlock(GameObject view) => Build(view, WordLane, Small("floating_block"), Ink.Shield);

    [Template("FloatingDodgeView", IsElement = true)]
    private static void BuildDodge(GameObject view) => Build(view, WordLane, Small("floating_dodge"), Ink.Bone);

    [Template("FloatingCounterView", IsElement = true)]
    private static void BuildCounter(GameObject view) => Build(view, WordLane, Small("floating_counter"), Ink.Caution);

    private static FloatingTextView Build(GameObject root, Vector2 lane, Piece text, Color color, bool hasRibbon = false)
    {
        var view = root.Add(new FloatingTextView { _originColor = color });
        // The label is kept because every showing of a number rewrites its text and every pose its
        // colour.
        view._txt = text.Outlined(hasRibbon ? 4.5f : 3f).Centred().Size(320f, 80f).Object.Get<Label>()!;
        view._txt.HasShadow = false;
        // The ribbon is pinned before the text, so it lies behind. Only its height is set here;
        // the width follows the text on showing: "128" at size 36 gives 3 * 36 * 0.58 + 72, about
        // 135.
        var content = hasRibbon
            ? Empty().Pinned(Picture("kit_ribbon").Height(view._txt.FontSize).As(out view._ribbon), text)
            : text;
        view._content = content.AddTo(root).Object.Rect;
        view._content.AnchoredPosition = lane;
        return view;
    }
}
