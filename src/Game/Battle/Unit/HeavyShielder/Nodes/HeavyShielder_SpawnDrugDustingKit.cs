/*
 * Spawns the kit's area where he stands when the node starts, bound to the stage's token rather
 * than to his own life.
 */
using InGame.AOE;

namespace Quarnel;

public sealed class HeavyShielder_SpawnDrugDustingKit : UnitNode_Base<HeavyShielder>
{
    protected override void OnStart()
    {
        base.OnStart();
        AreaFactory.Spawn("aoe_drugdustingkit", Actor.Position, new AOE_DrugDustingKit.AOEInfo(Actor, AreaFactory.StageToken));
    }
}
