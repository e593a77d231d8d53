namespace InGame.Actor.FieldItem;

/// <summary>What is left of an enemy. Only a corpse eater has a use for it.</summary>
[Template("field_item_skull_1")]
public class FieldItemSkull : FieldItem
{
    private const float SecondsAfterStage = 8f;

    private static readonly CappedItems _activeItems = new("InGameFiledMaxSkullCount");

    public override bool IsAcquireItem => false;

    private protected override CappedItems Others => _activeItems;

    public static void Init() => _activeItems.Clear();

    public override void OnActionDestroy() => PushToPool(SecondsAfterStage);

    protected override void Build() => BuildItem("skull", scale: 0.72f);
}
