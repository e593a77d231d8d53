/*
 * Shows one place of the squad and keeps it up to date. OnAfterShow sets what depends on the
 * argument, and OnLateUpdate then polls the unit for its life and its weapon's cool-down. To keep
 * that polling cheap, the last shown life state and time are remembered, and an unchanged one is
 * not written again.
 */
namespace View;

/// <summary>
/// A place of the squad in the rift, with its troop. Troops fire their special weapons themselves here, so it is no button.
/// </summary>
public partial class RiftTroopInfoView : View<RiftTroopInfoView.Argument>
{
    /// <summary>Up to this share of its cool-down a weapon looks as if it had just been fired.</summary>
    private const float JustUsed = 0.03f;

    private bool _isShowGauge = true;
    /// <summary>
    /// Null until the first ShowLife, so that call sets the card up whichever state it brings.
    /// </summary>
    private bool? _isAliveView;
    /// <summary>
    /// Starting at 0 hides no first text: counting needs more than half a second left, which gives
    /// at least 5.
    /// </summary>
    private int _shownTenths;

    public readonly record struct Argument(bool IsHighlight, bool IsLock, Unit? Unit);

    /// <summary>The portrait, which can be lifted off the card.</summary>
    public GameObject TroopRootGo => _troopRootGo;

    public Argument ArgumentData => CachedData;

    public void ResetTroopRootGo()
    {
        _troopRootGo.SetParent(_buttonRootGo, keepWorldPlace: false);
        // First among its siblings and back at the centre, because the drag has changed both
        // parent and position.
        _troopRootGo.SiblingIndex = 0;
        _troopRootGo.Rect.AnchoredPosition = Vector2.Zero;
    }

    public void RefreshView(Unit? unit, bool isFocus)
    {
        // IsAlive also takes the null of an empty place. A unit that passes may still have IsDie
        // set, and then loses its weapon bar and turns grey.
        if (!unit.IsAlive() || isFocus)
            return;

        ShowSpecialWeapon(unit.IsDie ? null : unit.ActorSystems.SkillSystem.GetFirstSkillStatus<ActionSkillStatus>());
        ShowLife(!unit.IsDie);
    }

    protected override Task OnAfterShow(Argument arg)
    {
        _troopRootGo.SetActive(arg.Unit != null);
        _gaugeRootGo.SetActive(arg.Unit != null);
        _highlightGo.SetActive(arg.IsHighlight);
        _lockRootGo.SetActive(arg.IsLock);
        // Clears the grey of the troop shown before, also for a place now empty; RefreshView below
        // greys the card again if the new unit has fallen.
        ShowLife(isAlive: true);
        if (arg.Unit is { } unit)
        {
            _levelText.Text = $"lv{unit.Info.Level + 1}";
            _portraitImage1.SetSprite(unit.Info.TableData.PortraitName);
            _portraitImage2.SetSprite(unit.Info.TableData.PortraitName);
            _classIconView.Show(ClassIconView.Data.Of(unit)).Forget();
            RefreshView(unit, isFocus: false);
        }

        _portraitImage2.Alpha = arg.Unit == null ? 0f : GhostAlpha;
        return Task.CompletedTask;
    }

    protected override void OnLateUpdate() => RefreshView(CachedData.Unit, isFocus: false);

    private void ShowSpecialWeapon(ActionSkillStatus? skill)
    {
        _speacialWeaponRoot.SetActive(skill != null);
        if (skill == null)
            return;

        var (max, elapsed) = (skill.MaxCoolTime, skill.ElapsedTimeFromUseSkill);
        // Round takes an exact half to the even number, so 0.5 seconds left already counts as
        // ready, while 0.6 still counts down.
        var isCounting = _isShowGauge && MathF.Round(max - elapsed) > 0f;
        _speacialWeaponCountingGo.SetActive(isCounting);
        _speacialWeaponPreparedGo.SetActive(!isCounting);
        if (!isCounting)
            return;

        // With a cool-down of 20 the limit is 0.6: after 0.5 seconds the bar is still empty and
        // all 20 are left, after 0.7 it stands at 0.035.
        elapsed = elapsed > JustUsed * max ? elapsed : 0f;
        _speacialWeaponCoolTimeSlider.FillAmount = elapsed / max;
        var left = max - elapsed;
        // From one second up the time is rounded to whole seconds, below that to tenths: 4.6 left
        // gives 50, 0.74 gives 7. The text is thus rewritten about once a second until the last
        // one.
        var tenths = left >= 1f ? 10 * (int)(left + 0.5f) : (int)((left * 10f) + 0.5f);
        if (tenths != _shownTenths) // a text is garbage: only when it reads otherwise
            (_shownTenths, _speacialWeaponCoolTimeText.Text) = (tenths, TroopInfoView.ToCoolTime(left));
    }

    private void ShowLife(bool isAlive)
    {
        if (_isAliveView == isAlive)
            return;

        _isAliveView = isAlive;
        _dieGo.SetActive(!isAlive);
        _portraitImage1.IsGrey = _portraitImage2.IsGrey = !isAlive;
        _classIconView.SetGrey(!isAlive);
    }
}
