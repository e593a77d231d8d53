using InGame.Actor.FieldItem;
using static Quarnel.Kit;

namespace View;

/// <summary>Says what to do with something that lies on the field, as long as it lies there.</summary>
[Template]
public sealed class ItemHintView : View<ItemHintView.Data>
{
    private const float LongestSeconds = 12f;

    private Label _text = null!;
    private int _life;
    private float _age;

    public sealed record Data(FieldItem Item, string TextKey);

    protected override void Build() =>
        Small().Color(Ink.Bone).Outlined().Centred().Size(420f, 60f).As(out _text).On(Pin.Middle, 0f, 74f).AddTo(Object);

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
            Close().Forget();
        else
            Transform.Position = Canvas.PositionOf(CachedData.Item.Position);
    }
}
