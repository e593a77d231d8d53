namespace View;

public partial class PopupInGamePause : InGamePopup;
