namespace View.Lobby;

/// <summary>A price inside a button. It is red for as long as the player can't pay it.</summary>
[Element]
public sealed class PriceTag : GameSystemComponent
{
    private Image _icon = null!;
    private Label _amount = null!;
    private (int ItemId, int Count) _price;

    public static Piece Make(out PriceTag tag)
    {
        tag = new PriceTag();
        var price = Kit.Price("item_crystal", out tag._amount);
        tag._icon = price.Object.Children[0].Get<Image>()!;
        return price.With(tag);
    }

    public void Show(Table.Items item, int count)
    {
        _price = (item.Id, count);
        _icon.SetSprite(item.Icon);
        _icon.Explain(item.GetName());
        _amount.Text = Utility.ToMoneyNum(count);
        Judge();
    }

    protected override void OnEnable() => GameSystem.GameSystemEvent.AddListener(HandleEvent);

    protected override void OnDisable()
    {
        if (GameSystem.IsCreated)
            GameSystem.GameSystemEvent.RemoveListener(HandleEvent);
    }

    private void HandleEvent(GameSystemEventType type, object[] args)
    {
        // The power for a battle is gone a moment before its button is.
        var staysWhite = _amount.Color != Ink.Loss && _price.ItemId == Table.Items.GetItem(Currency.Power)!.Id;
        if (type == GameSystemEventType.InventoryUserDataUpdated && !staysWhite)
            Judge();
    }

    private void Judge() =>
        _amount.Color = GameSystem.UserData.InventorySystem.GetItemCount(_price.ItemId) < _price.Count ? Ink.Loss : Color.White;
}
