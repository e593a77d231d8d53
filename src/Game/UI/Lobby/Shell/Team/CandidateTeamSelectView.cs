namespace View.Lobby;

/// <summary>The candidates of one roll.</summary>
[Template]
public class CandidateTeamSelectView : ViewContainer<CandidateCharacterItemView, CandidateCharacterItemView.Data>
{
    protected override void Build() => _trRoot = Kit.Column().Gap(20f).Named("Cards").AsRoot(Object).Object;
}
