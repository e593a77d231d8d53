using UserData;

namespace View.Lobby;

/// <summary>The map of the world that the player is in. It covers the whole canvas and brings its own ground.</summary>
[Template("WorldView_1")]
[Template("WorldView_2")]
[Template("WorldView_3")]
public partial class WorldView : View<List<HotSpotData>>
{
    public void Refresh(List<HotSpotData> hotSpots) { }

    protected override void Build() => Rect.Stretch();
}
