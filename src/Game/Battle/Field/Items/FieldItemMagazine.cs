/*
 * Leaves the magazine lying for ten seconds, fades it out over another half second and then
 * destroys it, 10.5 seconds after each start from the pool.
 */
namespace InGame.Actor.FieldItem;

/// <summary>Thrown away at a reload.</summary>
[Template("field_item_magazine")]
public class FieldItemMagazine : FieldItem
{
    private const float DestroySeconds = 10f;
    private const float FadeOutSeconds = 0.5f;

    private Action<float>? _fade;
    private Action? _end;

    public override bool IsAcquireItem => false;

    protected override float DropForce => 4.5f;

    protected override void Build() => BuildItem("magazine", scale: 0.7f);

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        // Both delegates are kept, so a reused magazine makes no new ones.
        Tween.Value(1f, 0f, FadeOutSeconds, _fade ??= opacity => Opacity = opacity, this)
            .After(DestroySeconds)
            .OnComplete(_end ??= FieldItemDestroy);
    }
}
