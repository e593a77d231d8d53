/*
 * Shows one technology as an icon in a frame, either alone or in a row with its name. Make and
 * MakeRow each create the component first, let the builders fill its fields, and close with
 * Finish, which makes the button and attaches the component. Initialize can then be called again
 * for any technology, and PlayOpenAnim adds the burst and sound of learning. The look of a learned
 * cell comes from Initialize alone, not from the animation.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A technology in the frame of its grade. It stays dull until it is learned.</summary>
[Element]
public class CellTech : GameSystemUIComponent
{
    /// <summary>
    /// Named once for both uses: BuildSign gives it to the burst and PlayOpenAnim plays it.
    /// </summary>
    private const string OpenState = "CellTech_Open";

    private Image _iconImage = null!;
    private Image _frameImage = null!;
    private Image _coverImage = null!;
    /// <summary>
    /// Null in a cell from Make, which has no label; Initialize then passes over the name.
    /// </summary>
    private Label? _nameText;
    private Animator _anim = null!;
    private CustomButton _customButton = null!;

    /// <param name="IsUnlock">It is learned.</param>
    public readonly record struct Argument(Technology Technology, bool IsUnlock, Action<Technology>? ClickEventCallback = null);

    public CustomButton CustomButton => _customButton;

    /// <summary>The sign alone.</summary>
    public static Piece Make(float size)
    {
        var cell = new CellTech();
        return cell.Finish(cell.BuildSign(size)).Size(size);
    }

    /// <summary>With its name beside it.</summary>
    public static Piece MakeRow()
    {
        var cell = new CellTech();
        var name = Plain("", 22f, TextFace.Bold).Wrapped().As(out cell._nameText).Grow();
        return cell.Finish(Well(cell.BuildSign(112f), name).Gap(14f).Padding(12f, 0f, 8f, 0f)).Height(144f);
    }

    public void Initialize(Argument arg)
    {
        var row = Table.WorkshopTechnologies.ItemMap[arg.Technology];
        // Takes a cell that is used again out of an opening animation played earlier.
        _anim.Play("Idle");
        _iconImage.SetSprite("icon_tech_" + row.NameKey);
        _iconImage.Alpha = arg.IsUnlock ? 1f : 0.75f;
        _frameImage.SetSprite("panel_tech_" + row.Grade.Key());
        _frameImage.Color = arg.IsUnlock ? Color.White : Ink.Disabled;
        _coverImage.SetSprite($"panel_tech_{row.Grade.Key()}_cover");
        _coverImage.Object.SetActive(arg.IsUnlock);
        _nameText?.Text = LocalizationManager.L(row.NameKey);
        _nameText?.Color = arg.IsUnlock ? Ink.Second : Ink.Bone; // what is still to be learned calls louder
        // Without a callback the button gets null and so no click of its own. Otherwise the click
        // reports the technology of this call, not of an earlier one.
        _customButton.SetClickOrRest(arg.ClickEventCallback is { } clicked ? () => clicked(arg.Technology) : null);
    }

    public void PlayOpenAnim()
    {
        _anim.Play(OpenState);
        SoundPlayerManger.Instance.PlayOneShotSFX("upgrade_workshop");
    }

    /// <summary>
    /// The icon takes 0.62 of the frame, about 69 of the 112 used in a row. The cover comes last
    /// and so lies over both when it is shown.
    /// </summary>
    private Piece BuildSign(float size)
        => Layers(Icon(size).As(out _frameImage), Icon(size * 0.62f).As(out _iconImage).On(Pin.Middle), Icon(size).As(out _coverImage))
            .Size(size).Bursting(out _anim, OpenState, 0.9f, Ink.Gain, size * 2.4f);

    private Piece Finish(Piece body) => Rising(body, "kit_focus_12", rise: 3f).As(out _customButton).With(this);
}
