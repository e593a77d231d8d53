using InGame.Actor.FieldItem;
using static Quarnel.Kit;

namespace View;

/// <summary>Says what to do with something that lies on the field, as long as it lies there.</summary>
[Template]
public sealed class ItemHintView : View<ItemHintView.Data>
{
    private const float LongestSeconds = 7f;

    /// <summary>Under the item's ring, where no head bars are.</summary>
    private const float Below = 62f;

    /// <summary>Over the item, if the cards would hide the hint.</summary>
    private const float Above = 84f;
    private const float LowestItem = 380f;

    private Label _text = null!;
    private int _life;
    private float _age;

    public sealed record Data(FieldItem Item, string TextKey);

    protected override void Build() =>
        Strip(Small().Centred().Color(Ink.Bone).Wrapped().Size(270f, 54f).As(out _text)).Padding(14f, 8f).Untouchable().On(Pin.Middle)
            .AddTo(Object);

    protected override Task OnBeforeShow(Data arg)
    {
        (_life, _age, _text.Text) = (arg.Item.LifeNumber, 0f, LocalizationManager.L(arg.TextKey));
        return base.OnBeforeShow(arg);
    }

    protected override void OnLateUpdate()
    {
        if (!IsShown)
            return;
        _age += Time.Delta;
        if (_age > LongestSeconds || !CachedData.Item.IsAlive() || CachedData.Item.LifeNumber != _life)
        {
            Close().Forget();
            return;
        }
        var seen = ScreenSpace.FromWorld(CachedData.Item.Position);
        Transform.Position = Canvas.PositionAt(new Vector2(seen.X, seen.Y + (seen.Y < LowestItem ? Above : -Below)));
    }
}
