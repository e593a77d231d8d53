/*
 * Shows at most one buff icon beside the bar. On each update Find walks BuffIcons from the top and
 * returns the first entry whose buff the actor has, or null, and OnUpdate shows or hides the image
 * to match. A new buff needs a row at the place that its priority demands.
 */
using static Quarnel.GlobalNames;

namespace View;

/// <summary>The one state of an actor that the player most needs to know of, beside its bar.</summary>
public sealed class IconStatus : HeadBarGaugeBase
{
    /// <summary>An earlier one wins.</summary>
    private static readonly BuffIcon[] BuffIcons =
    [
        new(BuffTypeNames.Invincible, "icon_buff_invincible"),
        new(BuffTypeNames.Madness, "icon_buff_madness"),
        new(BuffTypeNames.Stagger, "icon_buff_stagger"),
        new(BuffTypeNames.Stun, "icon_buff_stun"),
        new(BuffTypeNames.Fear, "icon_buff_fear"),
        new(BuffTypeNames.Bound, "icon_buff_bound"),
        new(BuffTypeNames.TrackerMarking, "icon_buff_tracker_marking"),
        new(BuffTypeNames.Exposed, "icon_buff_exposed"),
        new(BuffTypeNames.Vulnerable, "icon_buff_vulnerable"),
    ];

    private Image _image = null!;

    private sealed record BuffIcon(string BuffType, string Icon);

    public static Piece Make(float size)
    {
        var view = new IconStatus();
        return Kit.Empty().Named(nameof(IconStatus)).With(view).Size(size).On(Pin.Right, (size / 2f) + 6f)
            .Pinned(Kit.Icon("buff_stun", size).As(out view._image).Hidden());
    }

    protected override void OnUpdate()
    {
        var found = Find();
        _image.Object.SetActive(found != null);
        // The sprite is looked up only when the icon changes. This counts on a sprite's Name being
        // the name it was found by.
        if (found != null && _image.Sprite?.Name != found.Icon)
            _image.Sprite = Sprite.Find(found.Icon);
    }

    private BuffIcon? Find()
    {
        var buffs = Actor.ActorSystems.BuffSystem;
        // An actor without buffs is done here, before each type is asked for in turn.
        if (buffs.CurrentBuffTypeGroups.Count == 0)
            return null;

        foreach (var icon in BuffIcons)
        {
            if (buffs.HasBuffType(icon.BuffType))
                return icon;
        }
        return null;
    }
}
