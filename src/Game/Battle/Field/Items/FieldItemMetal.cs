/*
 * Shares one capped set among all scrap and, when told to go, draws a piece to the suction point
 * or, where there is none, returns it to the pool at once.
 */
namespace InGame.Actor.FieldItem;

/// <summary>Scrap that the rover takes in when the stage is won.</summary>
[Template("field_item_metal")]
public class FieldItemMetal : FieldItem
{
    private static readonly CappedItems _activeItems = new("InGameFiledMaxMetalCount");

    public override bool IsAcquireItem => true;

    private protected override CappedItems Others => _activeItems;

    public static void Init() => _activeItems.Clear();

    public override void OnActionDestroy()
    {
        // A piece already on its way is not sent twice; on arrival it is acquired with no actor.
        if (FindSuctionPoint() is not { } point)
            PushToPool();
        else if (!IsFollowing)
            StartRoutine(CoFollow(point, () => OnAcquireItemInField(null)));
    }

    protected override void Build() => BuildItem("metal");
}
