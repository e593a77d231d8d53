/*
 * Shows the charge of the first auto skill in the actor's list, amber while it fills and bone when
 * full. OnUpdate finds the skill anew each time, hides the content if there is none, sets both
 * fills to one share and has Divide draw the lines between the parts.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>The charge of the actor's first auto skill, in as many parts as it takes.</summary>
public sealed class SpGauge : HeadBarGaugeBase
{
    /// <summary>More lines would leave nothing of the gauge.</summary>
    private const int MostDividers = 11;

    private GameObject _goViewRoot = null!;
    private GameObject _dividers = null!;
    private Image _imgSp = null!;
    private Image _imgSpProcess = null!;

    public static Piece Make()
    {
        var view = new SpGauge();
        var content = Empty().Cover().Pinned(
            Fill("amber").As(out view._imgSpProcess), Fill("bone").As(out view._imgSp), Empty().Cover().As(out view._dividers));
        return Empty().Named(nameof(SpGauge)).With(view).Pinned(content.As(out view._goViewRoot));
    }

    protected override void OnUpdate()
    {
        var skill = FindAutoSkill();
        _goViewRoot.SetActive(skill != null);
        if (skill == null)
            return;

        var max = skill.MaxGearGauge;
        var share = _imgSp.FillAmount = _imgSpProcess.FillAmount = ShareOf(skill.CurrentGearGauge, max);
        _imgSp.Object.SetActive(share >= 1f);
        _imgSpProcess.Object.SetActive(share < 1f);

        // One line fewer than there are parts: a maximum of 5 gives 4 lines, at 0.2, 0.4, 0.6 and
        // 0.8. A maximum of 12 gives 11, the most that are drawn, and 13 gives none at all.
        var wanted = Math.Max(0, (int)MathF.Round(max - 1f));
        Divide(wanted > MostDividers ? 0 : wanted);
    }

    private AutoSkillStatus? FindAutoSkill()
    {
        var skills = Actor.ActorSystems.SkillSystem.GetSkillStatusList();
        for (var i = 0; i < skills.Count; i++)
        {
            if (skills[i] is AutoSkillStatus skill)
                return skill;
        }
        return null;
    }

    private void Divide(int count)
    {
        if (_dividers.Children.Count == count)
            return;

        // They must go at once, since the check above takes the number of children for the number
        // of lines.
        Utility.DestroyAllChildren(_dividers, immediate: true);
        for (var i = 1; i <= count; i++)
            Divider(i / (count + 1f)).AddTo(_dividers);
    }
}
