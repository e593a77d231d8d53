/*
 * Shows one kind of shard as a clickable cell with icon, name, worth and count. PopupTroopTraining
 * holds two of them, fills them through the chained setters and marks the chosen one with
 * OnSelect. The cell keeps no state of its own about the choice: a click runs the given action,
 * and the host then updates both cells.
 */
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>One kind of shard to train with.</summary>
[Template]
[Element]
public class TacticalShardView : Component
{
    private Image _iconImage = null!;
    private Label _nameText = null!;
    private Label _worthText = null!;
    private Label _countText = null!;
    private GameObject _selectGo = null!;
    private CustomButton _button = null!;

    /// <summary>
    /// Returns the view, as do the other setters but SetClickEvent, which therefore ends a chain.
    /// </summary>
    public TacticalShardView SetIcon(string iconName)
    {
        _iconImage.SetSprite(iconName);
        return this;
    }

    public TacticalShardView SetCount(int count)
    {
        (_countText.Text, _countText.Color) = ($"{count:n0}", count > 0 ? Ink.Bone : Ink.Loss);
        return this;
    }

    public TacticalShardView SetTexts(string name, int expPerShard)
    {
        (_nameText.Text, _worthText.Text) = (name, L("train_shard_worth", expPerShard));
        return this;
    }

    public TacticalShardView OnSelect(bool isSelected)
    {
        _selectGo.SetActive(isSelected);
        return this;
    }

    public void SetClickEvent(Action action) => _button.SetClickEvent(action);

    /// <summary>
    /// The selection frame is pinned over the cell inside the button, so OnSelect switches it
    /// without moving the content.
    /// </summary>
    protected override void Build() =>
        Rising(
            Cell(
                Row(
                    Layers(Picture("kit_well"), Icon(96f).As(out _iconImage).On(Pin.Middle)).Size(128f),
                    Column(Heading().As(out _nameText), Note().As(out _worthText), Number(38f).As(out _countText)).Gap(0f).Grow()
                        .Shrinking())
                    .Gap(16f))
                .Pinned(Picture("kit_selected_20").Cover().As(out _selectGo)),
            "kit_focus_20", rise: 4f).Width(474f).As(out _button).AsRoot(Object);
}
