namespace View;

public partial class PopupInGameRevival : InGamePopup<int, bool>;
