/*
 * Shows the rover's model with what is mounted on it, above a panel with its level and the parts
 * collected. Make builds the elements and attaches the view to them; OnBeforeShow starts Refresh,
 * which can also be awaited from outside to redraw. Refresh sets the texts and the gauge before it
 * loads the model, so they need not wait for it.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The rover on its stage with all that it carries, its level and the parts collected for the next.</summary>
public class DepotRcrView : View<RcrData>
{
    private UnitRenderTextureView _renderTextureView = null!;
    private Label _levelText = null!;
    private Label _expText = null!;
    private Gauge _expGauge = null!;
    private GameObject _maxLevelGo = null!;
    private GameObject _fullFillGo = null!;

    public static Piece Make(float width, float stageHeight)
    {
        var view = new DepotRcrView();
        return Column(
            ModelStage(out view._renderTextureView, width, stageHeight, isVehicle: true),
            Cell(
                Row(
                    Number(38f).As(out view._levelText), TroopKit.MaxStamp().As(out view._maxLevelGo), Filler(),
                    Icon("item_resourcescollectingrover", 36f), Number().As(out view._expText)),
                Gauge("bone", steps: 10).As(out view._expGauge).Pinned(Picture("kit_ready_8").Cover(1f).As(out view._fullFillGo)))
                .Padding(24f, 14f, 24f, 22f))
            .Gather(LayoutAlign.End).Width(width).With(view);
    }

    public async Task Refresh(RcrData data)
    {
        var rover = GameSystem.UserData.Rcr;
        var (owned, cost) = (rover.ResourcesCollectingRoverCount, data.LevelRcrTable.ResourcesCollectingRoverCost);
        _levelText.Text = StatTexts.LevelText(data.Level, data.IsMaxLevel ? 0 : 1);
        _expText.Text = data.IsMaxLevel ? $"({owned})" : $"({owned} / {cost})";
        // The comparison also covers a cost of 0, which fills the gauge instead of dividing by
        // zero. With 30 of 40 parts the cast gives 0.75, where integer division would give 0.
        _expGauge.Set(owned >= cost ? 1f : (float)owned / cost);
        _maxLevelGo.SetActive(data.IsMaxLevel);
        _fullFillGo.SetActive(owned >= cost);

        // The actor is read only after the stage has been shown. If it is not a LobbyRcr, the cast
        // gives null and nothing is mounted.
        await _renderTextureView.Show(new UnitRenderTextureView.Data(data.RcrActorId));
        (_renderTextureView.LobbyActor as LobbyRcr)?.Mount(rover.GetRcr());
    }

    protected override Task OnBeforeShow(RcrData data)
    {
        // Not awaited, so the view's own show does not wait for the model.
        Refresh(data).Forget();
        return base.OnBeforeShow(data);
    }
}
