namespace Quarnel;

/// <summary>Hits all enemies in a cone towards the target.</summary>
public sealed class WarMachine_Attack : UnitNode_Base<WarMachine>
{
    private const float Opening = 90f;
    private const int Bursts = 7;

    public Physics2D.ArcShape Cone => new(Actor.Position.XZO(), (Actor.Target.Position - Actor.Position).XZO(), Skill.Extent[0], Opening);

    protected override void OnStart()
    {
        base.OnStart();
        ShowFire(Cone);
        var victims = Physics2D.FindTargets(Cone, Actor.Enemies(Skill.Data.TargetLayers));
        Actor.Attack(SkillId.Value!, victims);
        foreach (var victim in victims.GetAll<IActionActor>())
            System.EffectService.SpawnWithHolder("effect_hit_3", victim, ViewLocation.Middle);
    }

    private void ShowFire(Physics2D.ArcShape cone)
    {
        Gunfire.ShowFlash(Actor, effect: "effect_muzzle_enemy");
        for (var i = 0; i < Bursts; i++)
        {
            var way = cone.Dir.XOY().TurnedOnGround(Opening * (((i + 0.5f) / Bursts) - 0.5f));
            var place = Actor.Position + (way * cone.Radius * (i % 2 == 0 ? 0.85f : 0.55f));
            Gunfire.ShowTracer(Actor, place);
            SlamEffects.ShowSlam(new Physics2D.CircleShape(place.XZO(), 0.6f), "effect_slam_shell");
        }
    }
}
