/*
 * Draws one module as a button with icon, name and frame in the colours of its grade, or dimmed
 * and nameless while it isn't known. OnBeforeShow sets all of this from the argument and the table
 * row. Focus and shortcut marks start off and are set from outside afterwards.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A module in the diagram of needs. One that isn't found yet keeps its name to itself.</summary>
[Template]
public class SquadModuleNodeView : View<SquadModuleNodeView.Argument>
{
    /// <summary>
    /// The diagram computes distances and line ends from this size, so a change here moves the
    /// whole layout.
    /// </summary>
    public const float Width = 310f;
    public const float Height = 96f;

    private Label _txtName = null!;
    private GameObject _txtShortCut = null!;
    private Image _imgIcon = null!;
    private Image _imgFill = null!;
    private Image _imgFrame = null!;
    private GameObject _goFocus = null!;
    private GameObject _goLock = null!;
    private CustomButton _button = null!;

    /// <param name="NeedLevel">From 0; null shows none.</param>
    public sealed record Argument(SquadModuleType Id, int? NeedLevel, bool IsLock, bool IsUnknown, Action<SquadModuleType>? OnClick);

    /// <summary>
    /// Read from the shown argument, so it is meaningful only once Show has been called.
    /// </summary>
    public SquadModuleType Id => CachedData.Id;

    public void OnClick() => CachedData.OnClick?.Invoke(Id);

    public void SetFocus(bool isOn) => _goFocus.SetActive(isOn);

    public void SetShortCut(bool isOn) => _txtShortCut.SetActive(isOn);

    protected override void Build()
        => Rising(
            Layers(
                Picture("kit_plate_20"),
                Picture("btn_tap_common_gradient").As(out _imgFill).Cover(3f, 20f, 3f, 3f),
                Picture("btn_tap_common_line").As(out _imgFrame),
                Row(Icon(60f).As(out _imgIcon), Plain("", 22f, TextFace.Bold).Wrapped().As(out _txtName).Grow()).Padding(16f, 0f),
                LockSign(32f).As(out _goLock).On(Pin.Right, -34f),
                Picture("kit_ready_20").As(out _goFocus),
                Tag(Small("archive_path_follow")).AtLeast(0f, 30f).Padding(14f, 0f).As(out _txtShortCut).On(Pin.Bottom, 0f, -2f)),
            "kit_focus_20",
            rise: 3f).Size(Width, Height).As(out _button).AsRoot(Object);

    protected override Task OnBeforeShow(Argument arg)
    {
        var row = Table.SquadModules.ItemMap[arg.Id];
        // A found module that is locked is treated as unknown as well.
        var isKnown = !arg.IsUnknown && !arg.IsLock;
        _imgFill.SetSprite($"btn_tap_{row.Grade.Key()}_gradient");
        _imgFill.Object.SetActive(isKnown);
        _imgFrame.SetSprite($"btn_tap_{row.Grade.Key()}_line");
        _imgIcon.SetSprite(row.SpriteIconName);
        _imgIcon.Alpha = _imgFrame.Alpha = isKnown ? 1f : 0.35f;
        // Levels count from 0 in the data and from 1 on screen: a NeedLevel of 2 reads lv.3. Null
        // leaves the bare name.
        _txtName.Text = !isKnown ? "???" : arg.NeedLevel is { } level ? $"{row.Name} lv.{level + 1}" : row.Name;
        // Only a locked module gets the sign; one that merely isn't found shows question marks
        // without it.
        _goLock.SetActive(arg.IsLock);
        _button.SetClickOrRest(arg.OnClick == null ? null : OnClick);
        // A new show starts unmarked, so marks must be set after it.
        SetFocus(false);
        SetShortCut(false);
        return base.OnBeforeShow(arg);
    }
}
