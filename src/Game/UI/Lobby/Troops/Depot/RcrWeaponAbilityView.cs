/*
 * Shows one ability of a rover weapon with its level, name, description and a lock or check sign.
 * OnBeforeShow copies an Arg into the parts and keeps it in CachedArg, from which the weapon popup
 * tells at its next refresh whether the ability was locked. The unlock effect is separate: the
 * popup starts it through PlayUpgradeAnim before calling Show.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What a rover weapon gains at one of its levels.</summary>
[Template]
public class RcrWeaponAbilityView : View<RcrWeaponAbilityView.Arg>
{
    private Label _txtStep = null!;
    private Label _txtName = null!;
    private Label _txtDesc = null!;
    private Image _sign = null!;
    private Animator _upgradeEffect = null!;

    /// <summary>
    /// The fade follows Alpha and the sign follows IsOpen, so the caller must keep the two in
    /// agreement.
    /// </summary>
    public sealed record Arg(string Step, string Name, string Desc, float Alpha, bool IsOpen);

    /// <summary>What it shows; null once it was told to forget.</summary>
    public Arg? CachedArg { get; set; }

    /// <summary>
    /// False plays the idle clip, which takes the place of an unlock clip left from an earlier use.
    /// </summary>
    public void PlayUpgradeAnim(bool play) => _upgradeEffect.Play(play ? "EffectStatUnlock" : "EffectStatIdle");

    protected override void Build() =>
        Well(
            Layers(Icon(30f).As(out _sign).On(Pin.Middle)).Size(36f)
                .Bursting(out _upgradeEffect, "EffectStatUnlock", 0.9f, Ink.Gain, 260f, rest: "EffectStatIdle"),
            Number(26f).As(out _txtStep).Width(76f),
            Column(Heading().As(out _txtName), Note().Color(Ink.Bone).Wrapped().As(out _txtDesc)).Gap(0f).Grow().Shrinking())
            .Gap(12f).Padding(16f, 10f).AtLeast(0f, 120f).AsRoot(Object);

    protected override Task OnBeforeShow(Arg arg)
    {
        CachedArg = arg;
        (_txtStep.Text, _txtName.Text, _txtDesc.Text) = (arg.Step, arg.Name, arg.Desc);
        // Fades the row as a whole through one group, which is added if the object has none yet.
        Object.GetOrAdd<ElementGroup>().Alpha = arg.Alpha;
        _sign.SetSprite(arg.IsOpen ? "icon_ui_check" : "icon_ui_lock");
        _sign.Color = arg.IsOpen ? Ink.Gain : Ink.Bone;
        return base.OnBeforeShow(arg);
    }
}
