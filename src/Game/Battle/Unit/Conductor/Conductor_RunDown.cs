/*
 * Strikes whoever the runner's circle touches while he moves along the lane, remembering ids so
 * that nobody is hit twice in one run. It returns Running on each update, so the node around it
 * must end it, as the jump does in the charge.
 */
namespace Quarnel;

/// <summary>Strikes everybody on a lane once, as he comes by. Runs until it is stopped.</summary>
public sealed class Conductor_RunDown : UnitNode_Base<Unit>
{
    private readonly List<int> _struck = [];

    public required SharedBoxShape Lane { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        // Without this, those struck in an earlier charge would be spared in the next.
        _struck.Clear();
        BattleSound.Play("conductor_charge");
    }

    protected override NodeStatus OnUpdate()
    {
        // The circle is as wide as the lane, but it also reaches behind its start, hence the lane
        // check below.
        var here = new Physics2D.CircleShape(Actor.Position.XZO(), Lane.Value.Size.Y / 2f);
        foreach (var target in Physics2D.FindTargets(here, Actor.Enemies(Skill.Data.TargetLayers)))
        {
            if (_struck.Contains(target.Id) || target.GetActor() is not { } victim
                || !Physics2D.IsInner(Lane.Value, victim.Position, victim.SizeRadius))
                continue;
            _struck.Add(target.Id);
            System.EffectService.Show("effect_hit_3", victim.MiddlePosition);
            BattleSound.Play("enemy_hit");
            Actor.Attack(SkillId.Value!, target);
        }
        return NodeStatus.Running;
    }
}
