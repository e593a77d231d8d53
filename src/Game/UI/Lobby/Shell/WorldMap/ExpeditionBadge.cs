using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>How hard a region is: red when that is more than one step beyond the hardest that the player has won.</summary>
[Element]
public sealed class ExpeditionBadge : GameSystemComponent
{
    private Image _frame = null!;
    private Image _level = null!;

    public static Piece Make(out ExpeditionBadge badge, float size)
    {
        badge = new ExpeditionBadge();
        return Layers(Icon(size).As(out badge._frame).On(Pin.Middle), Icon(size * 0.8f).As(out badge._level).On(Pin.Middle))
            .With(new Image { Color = Color.Clear }).Hint("region_danger_hint").Size(size).With(badge).Named("Badge");
    }

    public void Show(int level)
    {
        var isDaring = GameSystem.UserData.DefenseWorld.ClearMaxHotSpotLevel + 1 < level;
        _frame.SetSprite(isDaring ? "icon_info_expeditionlevel_frame_red" : "icon_info_expeditionlevel_frame_yellow");
        _level.SetSprite($"icon_info_expeditionlevel_{level}");
    }
}
