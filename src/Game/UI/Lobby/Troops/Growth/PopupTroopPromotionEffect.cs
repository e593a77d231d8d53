/*
 * Shows the grade step, up to four stat changes and the landing unit after a promotion. The
 * argument describes the troop before it, so DescribeStep and TroopStatsView.Compare derive the
 * new side themselves. OnBeforeShow writes the texts, then OnAfterShow starts sound and animation
 * and loads the unit.
 */
using Quarnel.Engine.Animation;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Celebrates a promotion. It is shown with the troop as it was; for its first second nothing closes it.</summary>
[Template]
public class PopupTroopPromotionEffect : CommonPopupView<TroopStatsView.Argument>
{
    private readonly StatChangeView[] _statViews = new StatChangeView[4];
    private Label _gradeText = null!;
    private UnitRenderTextureView _unitView = null!;
    private Animator _animator = null!;

    /// <summary>
    /// The lower-case enum names serve as text keys. The grade passed in needs a next one: past the
    /// last member, ToString gives digits, not a name. PopupTroopGradeUp uses this for the same
    /// line.
    /// </summary>
    public static string DescribeStep(GradeType from) =>
        StatTexts.Arrow(L(from.ToString().ToLowerInvariant()), L((from + 1).ToString().ToLowerInvariant()));

    protected override void Build()
    {
        _blockOnCloseDuration = 1f;
        TroopKit.BuildResult(Object, "result_promotion", Ink.OfGrade(6), out _unitView, out _animator,
            [Kit.Headline().Centred().As(out _gradeText).Height(64f),
                .. _statViews.Select((_, i) => StatChangeView.Make(out _statViews[i]))]);
    }

    protected override async Task OnBeforeShow(TroopStatsView.Argument arg)
    {
        await base.OnBeforeShow(arg);
        _gradeText.Text = DescribeStep(arg.TroopData.Grade);
        var changes = TroopStatsView.Compare(arg);
        for (var i = 0; i < _statViews.Length; i++)
        {
            // Set both ways, so a row hidden for a short list returns for a longer one. With two
            // changes, rows 0 and 1 show; a fifth change has no row.
            _statViews[i].Object.SetActive(i < changes.Count);
            if (i < changes.Count)
                _statViews[i].Show(changes[i]);
        }
    }

    protected override async Task OnAfterShow(TroopStatsView.Argument arg)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("promotion");
        _animator.Play("Open");
        await _unitView.Show(new UnitRenderTextureView.Data(arg.TroopData.TroopId));
        _unitView.LobbyActor?.Perform("landing");
    }
}
