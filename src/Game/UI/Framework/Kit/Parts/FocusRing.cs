namespace Quarnel;

/// <summary>The ring of bone around what the pointer or the keyboard is at. There is only one.</summary>
public static class FocusRing
{
    private static GameObject? _ring;

    /// <summary>The element that has it.</summary>
    public static GameObject? Holder => _ring.IsAlive() && _ring.ActiveSelf ? _ring.Parent : null;

    public static void Show(GameObject holder, string sprite)
    {
        if (!_ring.IsAlive())
            _ring = Kit.Picture(sprite).Cover().Object;
        _ring.SetParent(holder, keepWorldPlace: false);
        _ring.SiblingIndex = int.MaxValue;
        _ring.Get<Image>()!.Sprite = Sprite.Find(sprite);
        _ring.SetActive(true);
    }

    public static void Hide(GameObject holder)
    {
        if (Holder == holder)
            _ring!.SetActive(false);
    }
}
