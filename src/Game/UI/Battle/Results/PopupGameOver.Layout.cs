/*
 * Lays out the defeat screen: a backdrop, a red glow, a row of enemies and, in front of them, a
 * panel with the stage, the figures and the return button. Build stores the labels and the button
 * in fields for OnBeforeShow to fill and lock. The backdrop stays outside the content, so it can
 * remain for the fade after the content is hidden.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupGameOver
{
    private GameObject _content = null!;
    private GameObject _backdrop = null!;
    private Label stageNameText = null!;
    private Label playTimeText = null!;
    private Label killCountText = null!;
    private CustomButton returnButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Backdrop(0.76f).As(out _backdrop).AddTo(Object);
        Layers(
            Picture("kit_glow").Color(Ink.Danger.WithAlpha(0.5f)).Size(2100f, 1100f).On(Pin.Middle, 0f, 220f),
            Layers(Foe("driftergunner", 400f, -560f), Foe("drifter", 470f, -310f), Foe("driftergunner", 400f, 560f), Foe("drifter", 470f, 310f),
                    Foe("drifterbrute", 640f, 0f))
                .With(new Mask { Fade = 150f }).Cover(0f, -160f, 0f, 470f),
            Column(
                DangerBanner(Banner("game_over_title")).AtLeast(760f).Height(116f),
                Plate(
                    Title().Centred().As(out stageNameText),
                    Row(
                        BattleEnd.Figure("ui_clock", "result_play_time", out playTimeText).Grow(),
                        BattleEnd.Figure("ui_skull", "result_kills", out killCountText).Grow()),
                    Paragraph("game_over_advice").Centred()).Gap(20f).Padding(32f, 24f, 32f, 28f).Width(760f).Light(Ink.Danger),
                GreenButton("return_button").Main().AtLeast(380f).As(out returnButton).OnClick(ClosePopup))
                .Gap(36f).Across(LayoutAlign.Middle).With(new PopIn { From = 1.08f, Seconds = 0.5f }).On(Pin.Middle, 0f, -176f))
            .As(out _content).Cover().AddTo(Object);
        _animator = OpenAndClose(Object);
    }

    /// <summary>One of those who hold the field now: they look to the middle.</summary>
    private static Piece Foe(string model, float size, float across)
    {
        // Smaller figures are sunk below the edge in proportion to what they lack of 640: a size
        // of 400 gives -84, 470 gives -59.5 and 640 gives 0.
        var foe = Figure(new Portrait(model, "idle_attack") { FramesPerPicture = 3 }).Size(size, size).At(Pin.Bottom, across, (size - 640f) * 0.35f);
        foe.Object.Rect.LocalScale = new Vector3(across > 0f ? -1f : 1f, 1f, 1f);
        return foe;
    }
}
