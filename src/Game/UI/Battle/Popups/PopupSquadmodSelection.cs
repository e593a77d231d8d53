namespace View;

public partial class PopupSquadmodSelection : InGamePopup<PopupSquadmodSelection.Argument>
{
    public readonly record struct Argument(
        ModeType Mode,
        IReadOnlyDictionary<Unit, (string First, string Second)> Units,
        IReadOnlyList<SquadModuleCandidate> SquadData,
        Action<PopupSquadmodSelection> OnClickReroll);

    /// <summary>The next pick. It ends as cancelled when the popup is closed first.</summary>
    public Task<SquadModuleType> WaitSelectAndGetResult() => throw new NotImplementedException();
    public void Refresh(IReadOnlyList<SquadModuleCandidate> squadData) => throw new NotImplementedException();
    public void PlayAppearCellAnim() => throw new NotImplementedException();
}
