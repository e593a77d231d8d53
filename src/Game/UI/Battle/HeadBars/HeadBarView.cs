namespace View;

public partial class HeadBarView : PositionSortingView<IActionActor>;
