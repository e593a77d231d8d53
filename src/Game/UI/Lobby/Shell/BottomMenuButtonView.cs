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

    public CustomButton ShopButton => _shopButton;

    public static Piece Make(string sprite, string key)
    {
        var view = new BottomMenuButtonView();
        var button = MenuButton(sprite, key).As(out view._shopButton).With(view);
        view._name = button.Object.GetInChildren<Label>(includeInactive: true)!;
        view._iconImage = button.Object.GetNamed<Image>("Sign");
        view._redDotGo = button.Object.GetNamed<Image>("RedDot").Object;
        LockSign(60f).As(out view._iconLockImage).Hidden().AddTo(view._name.Object.Parent!).Object.SiblingIndex = 0;
        return button;
    }

    public BottomMenuButtonView SetUnLock(bool isUnlock)
    {
        _iconImage.Object.SetActive(isUnlock);
        _iconLockImage.Object.SetActive(!isUnlock);
        _redDotGo.Get<Image>()!.Alpha = isUnlock ? 1f : 0f; // news behind a locked door call to nothing
        _name.Color = isUnlock ? Ink.Bone : Ink.Disabled;
        return this;
    }

    public BottomMenuButtonView SetRedDot(bool isShow)
    {
        _redDotGo.SetActive(isShow);
        return this;
    }

    public BottomMenuButtonView SetClickEvent(Action? callback)
    {
        _shopButton.SetClickEvent(() => callback?.Invoke());
        return this;
    }
}
