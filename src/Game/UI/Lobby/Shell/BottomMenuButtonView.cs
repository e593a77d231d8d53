/*
 * Wraps a menu button with its lock, red dot and label. Make builds the visible tree and stores
 * its parts in a fresh component, so instances should come from there. The setters then switch
 * those parts and return the component, which lets calls be chained.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>One place of the lobby's bottom menu.</summary>
[Element]
public class BottomMenuButtonView : Component
{
    private CustomButton _shopButton = null!;
    private Image _iconImage = null!;
    private Image _iconLockImage = null!;
    private GameObject _redDotGo = null!;
    private Label _name = null!;
    private Image _lockedCover = null!;

    public CustomButton ShopButton => _shopButton;

    public static Piece Make(string sprite, string key)
    {
        var view = new BottomMenuButtonView();
        var button = MenuButton(sprite, key).As(out view._shopButton).With(view);
        view._name = button.Object.GetInChildren<Label>(includeInactive: true)!;
        // The icon and the dot are found by name, so these strings have to match the children that
        // MenuButton creates.
        view._iconImage = button.Object.GetNamed<Image>("Sign");
        view._redDotGo = button.Object.GetNamed<Image>("RedDot").Object;
        // Sibling index 0 puts the lock ahead of the label in their common parent.
        LockSign(60f).As(out view._iconLockImage).Hidden().AddTo(view._name.Object.Parent!).Object.SiblingIndex = 0;
        // The cover is transparent and spans the whole button. SetUnLock keeps it active only
        // while the room is locked, so the explanation from SetCondition goes away with the lock.
        Empty().With(new Image { Color = Color.Clear }).As(out view._lockedCover).Cover().AddTo(button.Object);
        return button;
    }

    public BottomMenuButtonView SetUnLock(bool isUnlock)
    {
        _iconImage.Object.SetActive(isUnlock);
        _iconLockImage.Object.SetActive(!isUnlock);
        _lockedCover.Object.SetActive(!isUnlock);
        _name.Color = isUnlock ? Ink.Bone : Ink.Disabled;
        return this;
    }

    /// <summary>What opens it, for as long as it is locked.</summary>
    public BottomMenuButtonView SetCondition(string words)
    {
        _lockedCover.Explain(words);
        return this;
    }

    public BottomMenuButtonView SetRedDot(bool isShow)
    {
        _redDotGo.SetActive(isShow);
        return this;
    }

    public BottomMenuButtonView SetClickEvent(Action? callback)
    {
        // The wrapper lets null stand for a click that does nothing.
        _shopButton.SetClickEvent(() => callback?.Invoke());
        return this;
    }
}
