/*
 * Holds the parts and setters that the rover's weapon cells have in common. The public setters run
 * their change through Do, which returns the cell as its concrete type, so base and derived
 * setters mix in one chain. A derived Build calls the Build here with its level-up clip and its
 * extra text pieces. That call assigns the fields, so no setter may run before it.
 */
using Config;
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What the cells of both kinds of the rover's weapons share. Setters chain.</summary>
[Element]
public abstract class ItemRcrWeaponView<TSelf> : Component
    where TSelf : ItemRcrWeaponView<TSelf>
{
    /// <summary>
    /// Shared by the burst, the copies' level-up display and the weapon popup's wait, so a change
    /// here keeps them in step.
    /// </summary>
    public const float LevelUpSeconds = 0.75f;

    private Image _iconImage = null!;
    private GameObject _lockImage = null!;
    private Label _nameText = null!;
    private CustomButton _customButton = null!;
    private Animator _animator = null!;
    private CopiesView _copies = null!;
    private Image _frameImage = null!;

    protected CopiesView Copies => _copies;

    protected Image FrameImage => _frameImage;

    /// <summary>
    /// Holds if a subclass names itself as TSelf. The constraint does not enforce that, and another
    /// type would fail at this cast.
    /// </summary>
    private TSelf Self => (TSelf)this;

    public TSelf SetIcon(string spriteName) => Do(() => _iconImage.SetSprite(spriteName));

    public TSelf SetName(string name) => Do(() => _nameText.Text = name);

    public TSelf SetLevel(int level, ITmpColor? color = null) => Do(() =>
    {
        _copies.LevelText.Text = $"lv{level}";
        _copies.LevelText.SetColors(color);
    });

    public TSelf SetLock(bool isLock) => Do(() =>
    {
        _lockImage.SetActive(isLock);
        _iconImage.Alpha = _frameImage.Alpha = isLock ? 0.5f : 1f;
    });

    public TSelf SetClickEvent(Action? action) => Do(() => _customButton.SetClickOrRest(action));

    /// <summary>
    /// The weapon popup passes the LevelUpClip that the same kind of cell gave to Build.
    /// </summary>
    public TSelf PlayAnim(string animationName) => Do(() =>
    {
        _animator.Play(animationName);
        _copies.SetLevelUp(false);
    });

    /// <summary>
    /// Runs the change at once, so chained setters take effect in the order written and a later one
    /// wins.
    /// </summary>
    protected TSelf Do(Action change)
    {
        change();
        return Self;
    }

    protected void Build(string levelUpClip, params ReadOnlySpan<Piece> facts)
    {
        var picture = Layers(
            Picture("kit_slot_grade_2").As(out _frameImage),
            Icon(96f).As(out _iconImage).On(Pin.Middle),
            LockedSlotCover().As(out _lockImage)).Size(144f).Bursting(out _animator, levelUpClip, LevelUpSeconds, Ink.Gain, 300f);
        var row = Row(
            picture,
            Column([Headline().As(out _nameText), .. facts]).Gap(2f).Grow().Shrinking(),
            CopiesView.Make(out _copies).Width(240f)).Gap(24f).Padding(0f, 0f, 12f, 0f);
        Rising(Cell(row), "kit_focus_20", rise: 4f).As(out _customButton).AsRoot(Object);
    }
}
