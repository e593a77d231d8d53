/*
 * Builds the upper edge of the battle's screen and keeps the parts that the event handling later
 * fills and shows: stage name, upgrades, timer and wave bar. The timer and the wave bar start
 * hidden. ShowWaves finds the green mark of a cell by the name PresentMark, so the cells made here
 * must carry it.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class InGameInfoView
{
    private const string PresentMark = "WaveNow";

    private Label _stageName = null!;
    private InGameUpgradeInfoView _upgradeInfoView = null!;
    private GameObject _stageTimerRoot = null!;
    private Label _stageTimerText = null!;
    private GameObject _waveRoot = null!;
    private IndicatorProgressView _waveProgressView = null!;
    private BurningTimeView _burningTimeView = null!;

    protected override void Build()
    {
        new Piece(Object).Untouchable().Cover();
        var title = TitleTag().AtLeast(372f).Height(46f).Fit(height: false, maxWidth: 560f).Named("StageName").At(Pin.TopLeft, 32f, -26f);
        _stageName = title.AddTo(Object).Object.GetInChildren<Label>(includeInactive: true)!;
        (_stageName.FontSize, _stageName.Align) = (24f, TextAlign.Left);
        Child<InGameUpgradeInfoView>().As(out _upgradeInfoView).At(Pin.TopLeft, 32f, -86f).AddTo(Object);

        // They hang from the top, where a layout can move them sideways by their local place.
        Layers(
            Layers(Picture("kit_visor"), Number(48f).Centred().As(out _stageTimerText).Cover(60f, 50f, 60f, 4f))
                .Size(310f, 114f).As(out _stageTimerRoot).On(Pin.Middle).Hidden(),
            Child<BurningTimeView>().As(out _burningTimeView).On(Pin.Middle).Hidden()).Named("Timer").Size(0f).On(Pin.Top, 0f, -57f)
                .AddTo(Object);

        var waves = Child<IndicatorProgressView>().As(out _waveProgressView).Gap(0f).Gather(LayoutAlign.Middle);
        // The size comes from Cover below: 660 less 64 on either side leaves 532, and 54 less 13
        // and 15 leaves 26, the height of a cell. Fitting to the content would work against that.
        waves.Object.Get<FitToContent>()!.Enabled = false;
        _waveProgressView.SetCells(Wave(), Wave(), Wave(), Wave());
        Layers(Picture("kit_visor"), waves.Cover(64f, 13f, 64f, 15f)).Size(660f, 54f).As(out _waveRoot).At(Pin.Top).Hidden().AddTo(Object);
    }

    /// <summary>
    /// Three layers: the plain cell, the bone one with a check, and the green one for the present
    /// wave. The last two start hidden, so a new cell looks plain.
    /// </summary>
    private static Piece Wave()
        => Layers(
            Picture("kit_cell"),
            Layers(Picture("kit_cell_bone"), Icon("ui_check", 16f).Color(Ink.Dark).On(Pin.Middle)).Named("WaveClear").Hidden(),
            Picture("kit_cell_green").Named(PresentMark).Hidden()).Grow().Shrinking().Height(26f);
}
