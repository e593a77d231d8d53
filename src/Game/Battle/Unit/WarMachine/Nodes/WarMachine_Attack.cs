/*
 * Strikes once, on start, through a cone that LayCone has stored beforehand. LayCone must
 * therefore run before each attack, or the blow falls on the previous cone, or on an empty one the
 * first time.
 */
namespace Quarnel;

/// <summary>Hits all enemies in a cone towards the target.</summary>
public sealed class WarMachine_Attack : UnitNode_Base<WarMachine>
{
    private const float Opening = 90f;
    private const int Bursts = 7;

    private Physics2D.ArcShape _cone;

    /// <summary>Towards where the target stands now. Later others may have jostled the machine.</summary>
    public Physics2D.ArcShape LayCone() =>
        _cone = new(Actor.Position.XZO(), (Actor.Target.Position - Actor.Position).XZO(), Skill.Extent[0], Opening);

    protected override void OnStart()
    {
        base.OnStart();
        ShowFire(_cone);
        var victims = Physics2D.FindTargets(_cone, Actor.Enemies(Skill.Data.TargetLayers));
        Actor.Attack(SkillId.Value!, victims);
        foreach (var victim in victims.GetAll<IActionActor>())
            System.EffectService.SpawnWithHolder("effect_hit_3", victim, ViewLocation.Middle);
    }

    /// <summary>
    /// Only for show: the damage is dealt by the cone search in OnStart.
    /// </summary>
    private void ShowFire(Physics2D.ArcShape cone)
    {
        Gunfire.ShowFlash(Actor, effect: "effect_muzzle_enemy");
        for (var i = 0; i < Bursts; i++)
        {
            // Splits the opening into seven equal slices and fires through the middle of each:
            // burst 0 at -38.6 degrees, burst 3 straight ahead, burst 6 at +38.6.
            var way = cone.Dir.XOY().TurnedOnGround(Opening * (((i + 0.5f) / Bursts) - 0.5f));
            // Even bursts land at 85% of the reach and odd ones at 55%.
            var place = cone.Origin.XOY() + (way * cone.Radius * (i % 2 == 0 ? 0.85f : 0.55f));
            Gunfire.ShowTracer(Actor, place);
            SlamEffects.ShowSlam(new Physics2D.CircleShape(place.XZO(), 0.6f), "effect_slam_shell");
        }
    }
}
