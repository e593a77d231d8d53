namespace View.Lobby;

/// <summary>One page of the shop.</summary>
[Element]
public abstract class BasePanelShop : GameSystemComponent
{
    public abstract ShopType ShopType { get; }

    /// <summary>Its elements, with itself on the outermost.</summary>
    public abstract Piece Make();

    /// <summary>Fills it anew from the record.</summary>
    public abstract void Initialize();

    /// <summary>What the player owns has changed.</summary>
    public abstract void RefreshPrices();

    public abstract void Release();
}
