namespace View;

/// <summary>
/// Lies over the battlefield during bullet time: it says what is being aimed and how, holds up the button that began it, and hands
/// that button the clicks and drags of the whole screen.
/// </summary>
public partial class SkillUsingInfoView : View, IPointerDown, IPointerClick, IDrag, IEndDrag
{
    private const float FadeSeconds = 0.5f;
    private const float FadeAlpha = 0.6f;

    private IUsingSkillButton? _baseUsingSkillButton;

    public static Table.Weapons? FindWeapon(ActionSkillStatus status)
        => Table.Weapons.Items.FirstOrDefault(weapon => weapon.SkillIds.Contains(status.Data.Id));

    /// <summary>Whose skill comes from no weapon is named himself.</summary>
    public SkillUsingInfoView RefreshView(IActionActor actor, ActionSkillStatus status)
    {
        var (weapon, troop) = (FindWeapon(status), actor.Info.TableData);
        _skillNameText.Text = weapon?.Name ?? troop.Name;
        _skillDescriptionText.SetTextOrHide(Table.StringSkillTip.GetActionSkillDesc(actor, status.Data.Id, status.Level));
        _imgWeaponIcon.SetSprite(weapon?.SmallIconName ?? troop.PortraitName);
        _goSkillInfoView.SetActive(true);
        return this;
    }

    /// <summary>A tactical weapon bears its name on its button.</summary>
    public SkillUsingInfoView RefreshView(TwRcr twRcr)
    {
        _skillNameText.Text = "";
        return RefreshMoveView();
    }

    public SkillUsingInfoView RefreshMoveView()
    {
        _goSkillInfoView.SetActive(false);
        return this;
    }

    public void SetBulletTimeUsageGuide(BulletTimeUsageGuideType type)
        => _usageGuideText.Text = type == BulletTimeUsageGuideType.None
            ? ""
            : LocalizationManager.L("bullettime_usageguide_" + type.ToString().ToLowerInvariant());

    /// <summary>The button stays where it is on the screen. Its owner takes it back.</summary>
    public void OnSkillUsingView(IUsingSkillButton? button)
    {
        _baseUsingSkillButton = button;
        if (button != null)
        {
            button.Object.SetParent(Object);
            button.Object.Transform.LocalRotation = Quaternion.Identity;
            button.OnCancelSkill(true);
        }
        OnShow();
    }

    public void OffSkillUsingView()
    {
        _baseUsingSkillButton?.OnCancelSkill(false);
        _baseUsingSkillButton = null;
        OnHide();
    }

    public void OnShow()
    {
        OnFade();
        _animator.SetBool(IPopup.IsOpen, true);
    }

    public void OnHide()
    {
        OffFade();
        _animator.SetBool(IPopup.IsOpen, false);
    }

    public void OnFade() => Fade(FadeAlpha);

    public void OffFade() => Fade(0f);

    public void OnPointerClick(PointerEvent? pointer) => _baseUsingSkillButton?.OnRunSkill();

    public void OnDrag(PointerEvent? pointer) => _baseUsingSkillButton?.OnDrag(pointer);

    public void OnEndDrag(PointerEvent? pointer)
    {
        _baseUsingSkillButton?.OnEndDrag(pointer);

        // Still held: the drag has ended on the button and fired nothing. A click ends the bullet time.
        _baseUsingSkillButton?.OnPointerClick(pointer);
    }

    void IPointerDown.OnPointerDown(PointerEvent? pointer) { }

    private void Fade(float alpha)
    {
        _fadeImage.IsPointerTarget = alpha > 0f;
        Tween.KillAll(_fadeImage);
        Tween.Value(_fadeImage.Alpha, alpha, FadeSeconds, value => _fadeImage.Alpha = value, _fadeImage).InRealTime();
    }
}
