namespace View;

public partial class PopupGameOver : InGamePopup<PopupGameOver.Argument, bool>
{
    public readonly record struct Argument(string stageName, float playTime, int killCount);
}
