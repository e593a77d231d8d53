using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Pieces that the screens of barracks and depot have in common.</summary>
internal static class TroopKit
{
    // Models stand left of it, panels right.
    public const float PanelLeft = 880f;
    public const float PanelWidth = 1012f;

    /// <summary>Fills the screen and fades in and out as one.</summary>
    public static void BuildRoom(GameObject popup, string hall, string titleKey, Currency[] currencies, params ReadOnlySpan<Piece> pieces)
    {
        popup.Rect.Stretch();
        Layers([Hall(hall), .. pieces, TopMenuView.Make(titleKey, currencies)]).Cover().With(new PopIn { From = 1f }).AddTo(popup);
    }

    /// <summary>A plate in the middle of the screen; a click beside it or on its cross closes it.</summary>
    public static void BuildPopup(GameObject popup, Piece plate)
    {
        var owner = popup.Get<IPopup>()!;
        popup.Rect.Stretch();
        Dim(0.74f).OnClick(() => PopupExit.OnBackGround(owner)).AddTo(popup);
        plate.Closable(() => PopupExit.OnCloseButton(owner), "closeButton").AddTo(popup);
    }

    /// <summary>A celebration: who has grown stands in a burst of light, beside what is different now.</summary>
    public static void BuildResult(
        GameObject popup, string titleKey, Color color, out UnitRenderTextureView model, out Animator burst,
            params ReadOnlySpan<Piece> rows)
    {
        var owner = popup.Get<IPopup>()!;
        popup.Rect.Stretch();
        Dim(0.97f).AddTo(popup); // over the room, which is dark: a picture of the sunlit map would flash
        Layers(
            Halo(color, 1000f).Box(70f, 20f, 1000f, 1000f),
            Empty().Bursting(out burst, "Open", 1.6f, color, 900f).Box(570f, 500f, 0f, 0f),
            ModelStage(out model, 640f, 840f).Box(250f, 110f, 640f, 840f),
            Column(Banner(titleKey).Color(color).Capitals().Centred(), Plate(rows).Light(color))
                .Gap(20f).Width(760f).At(Pin.Left, 980f, 20f).Springing(),
            ContinueHint())
            .Cover().With(new PopIn { From = 1f }).AddTo(popup);
        Dim(0f).OnClick(() => PopupExit.OnBackGround(owner)).AddTo(popup);
    }

    /// <summary>A troop's face with its class.</summary>
    public static Piece TroopFace(out Image portrait, out Image classIcon, float size) =>
        Layers(
            Picture("kit_backing"),
            Icon(size).As(out portrait).At(Pin.Bottom),
            Layers(Picture("kit_well_8"), Icon(32f).As(out classIcon).On(Pin.Middle)).Size(44f).At(Pin.TopLeft, 4f, -4f)).Size(size);

    /// <summary>Enough has been collected for the next level.</summary>
    public static Piece UpMark(float size = 30f) => Icon("ui_upgrade", size).Color(Ink.Gain);

    public static Piece MaxStamp() => Stamp("max_level");
}
