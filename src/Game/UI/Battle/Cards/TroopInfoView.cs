/*
 * Keeps a troop's card in step with the troop: portrait, cool time, stamina, danger mark and
 * readiness of the skill. OnBeforeShow clears the remembered values and hands the skill to the
 * controller, OnAfterShow sets the first ready state, and OnUpdate polls from then on. The
 * remembered values hold what the elements show now, so that they are written only on a change. A
 * troop that is down skips cool time and stamina and shows the dead panel instead.
 */
namespace View;

/// <summary>A troop's card: how it is doing, and the button of its action skill.</summary>
public partial class TroopInfoView : BaseUsingSkillButton<TroopInfoView.Param>
{
    private const float LowStamina = 0.35f;

    /// <summary>
    /// Null means not yet set, which equals neither true nor false, so the first update applies the
    /// portrait either way.
    /// </summary>
    private bool? _isSetDeadPortrait;
    private bool _canUseSkill;
    private int _shownStamina;
    /// <summary>
    /// The cool time last written, in tenths of a second; -1 after a reset, -2 for an empty text.
    /// </summary>
    private int _shownTenths;

    public sealed record Param(Unit Actor, ActionSkillStatus? ActionSkillStatus, InputBridge<PointerEvent?> InputBridge);

    public Param ParamData => CachedData;

    public ActionSkillStatus? ActionSkillStatus => CachedData.ActionSkillStatus;

    /// <summary>The jumper's flight back has nothing to aim at.</summary>
    public override BulletTimeUsageGuideType UsageGuideType
        => _actionSkillController is FlightAssaultActionSkillController { IsWayBack: true }
            ? BulletTimeUsageGuideType.Oneself
            : base.UsageGuideType;

    private Unit Actor => CachedData.Actor;

    private bool IsDown => !Actor.IsAlive() || Actor.IsDie;

    /// <summary>Whole seconds, and tenths during the last one.</summary>
    public static string ToCoolTime(float coolTime) => coolTime >= 1f ? $"{coolTime:0}" : coolTime > 0f ? $"{coolTime:0.0}" : "";

    /// <summary>
    /// ExistCachedData comes first because IsDown and ActionSkillStatus read the cached data. A
    /// tutorial skips the controller's say, but not the skill's own.
    /// </summary>
    public override bool CanUseSkill()
        => ExistCachedData && !IsDown && ActionSkillStatus is { } skill
            && (IsTutorial || _actionSkillController is { CanActionSkill: true }) && skill.CanUseSkill();

    /// <summary>Who has learnt that cards are clicked, clicks this one too.</summary>
    public override void OnPointerClick(PointerEvent? pointer)
    {
        base.OnPointerClick(pointer);
        if (ActionSkillStatus == null && !IsDown)
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_troop_noskill"));
    }

    public override void OnRunSkill()
    {
        base.OnRunSkill();
        _actionSkillController?.RunSkill();
    }

    protected override async Task OnBeforeShow(Param arg)
    {
        await base.OnBeforeShow(arg);
        SetSkillController(_actionSkillController);
        SetInputBridge(arg.InputBridge);
        (_isSetDeadPortrait, _shownStamina, _shownTenths) = (null, -1, -1);
        _imgPortrait.Sprite = _imgCoolTimeProgress.Sprite = PoolService.Load<Sprite>(arg.Actor.Info.TableData.PortraitName);
        _classIconView.Show(ClassIconView.Data.Of(arg.Actor)).Forget();
        if (arg.ActionSkillStatus is { } skill)
        {
            // Only a troop with a skill gets this far; without one the controller is left
            // uninitialized.
            _actionSkillController?.Initialize(arg.Actor, skill, arg.InputBridge);
            _imgActionSkill.SetSprite(SkillUsingInfoView.FindWeapon(skill)?.SmallIconName ?? "icon_ui_target");
        }
        // A card without a skill keeps this full portrait and empty text, for UpdateCoolTime
        // returns early on it.
        ShowCoolTime(progress: 1f, secondsLeft: 0f);
    }

    protected override Task OnAfterShow(Param param)
    {
        // Set without comparing: _canUseSkill starts as false while the ready frame is built
        // visible, so a comparison would leave the frame on a card that isn't ready.
        UpdateSkillState(CanUseSkill());
        return base.OnAfterShow(param);
    }

    protected override void OnUpdate()
    {
        SetPortrait(IsDown);
        if (IsDown)
        {
            // Repeated on every update while the troop is down, so it has to bear calls with no
            // drag under way.
            OnEndDrag(null);
        }
        else
        {
            UpdateCoolTime();
            UpdateStamina();
        }

        _goDanger.SetActive(!IsDown && HpGauge.IsInDanger(Actor));
        // The two differ here, so the negated old value is the new one.
        if (CanUseSkill() != _canUseSkill)
            UpdateSkillState(!_canUseSkill);
    }

    private void UpdateCoolTime()
    {
        if (ActionSkillStatus is not { } skill)
            return;

        var (max, elapsed) = (skill.MaxCoolTime, skill.ElapsedTimeFromUseSkill);
        // With 6 of 8 seconds gone the progress is 0.75 and 2 seconds are left. Past the maximum
        // the rest turns negative, which reads as no text; a maximum of zero counts as finished.
        ShowCoolTime(max > 0f ? elapsed / max : 1f, Math.Min(max, max - elapsed));
    }

    private void ShowCoolTime(float progress, float secondsLeft)
    {
        _imgCoolTimeProgress.FillAmount = progress;
        _coolLine.Object.SetActive(progress < 1f);
        // At a progress of 0.75 the line stands at 105 of the portrait's 140, rounded to a whole
        // unit.
        _coolLine.AnchoredPosition = new Vector2(0f, MathF.Round(_imgCoolTimeProgress.FillAmount * PortraitSize));

        // Mirrors the rounding of ToCoolTime: 2.4 seconds give 20 and read "2", 0.42 give 4 and
        // read "0.4". Coming down from 1.2, 0.96 still gives 10, so the text stays "1" until
        // "0.9". Change both together, or the text goes stale.
        var tenths = secondsLeft >= 1f ? 10 * (int)(secondsLeft + 0.5f) : secondsLeft > 0f ? (int)((secondsLeft * 10f) + 0.5f) : -2;
        if (tenths != _shownTenths) // a text is garbage: only when it reads otherwise
            (_shownTenths, _txtCoolTime.Text) = (tenths, ToCoolTime(secondsLeft));
    }

    private void UpdateStamina()
    {
        var max = Actor.Info.MaxStamina;
        var ratio = max > 0f ? Math.Clamp(Actor.Info.Stamina / max, 0f, 1f) : 0f;
        // Text, gauge and colours all wait for the next whole percent.
        if ((int)(ratio * 100f) == _shownStamina)
            return;

        _shownStamina = (int)(ratio * 100f);
        _txtStaminaPecent.Text = $"{_shownStamina}%";
        _sliderStaminaGuage.Set(ratio);
        _sliderStaminaGuage.Fill.Color = ratio < LowStamina ? Ink.Caution : Color.White;
        _txtStaminaPecent.Color = ratio < LowStamina ? Ink.Caution : Ink.Bone;
    }

    private void SetPortrait(bool isDie)
    {
        if (_isSetDeadPortrait == isDie)
            return;

        _isSetDeadPortrait = isDie;
        _imgCoolTimeProgress.IsGrey = isDie;
        _classIconView.SetGrey(isDie);
        _staminaGuagePanel.SetActive(!isDie);
        _deadPanel.SetActive(isDie);
        // UpdateCoolTime no longer runs for a fallen troop, so a running count would otherwise
        // freeze on the card.
        if (isDie)
            ShowCoolTime(progress: 1f, secondsLeft: 0f);
    }

    private void UpdateSkillState(bool canUseSkill)
    {
        _canUseSkill = canUseSkill;
        _goCanSkillFrame.SetActive(canUseSkill);
        _goReadyGround.SetActive(canUseSkill);
        _imgActionSkill.Object.SetActive(canUseSkill);
        _animator.SetBool(SkillActive, canUseSkill);
    }
}
