/*
 * Stacks the candidate cards under a headline; _trRoot must be set here, as it names the column
 * that holds them.
 */
namespace View.Lobby;

/// <summary>The candidates of one roll.</summary>
[Template]
public class CandidateTeamSelectView : ViewContainer<CandidateCharacterItemView, CandidateCharacterItemView.Data>
{
    protected override void Build()
    {
        var cards = Kit.Column().Gap(20f).Named("Cards");
        Kit.Column(Kit.Headline("sub_unit_choice_title").Outlined(), cards).AsRoot(Object);
        _trRoot = cards.Object;
    }
}
