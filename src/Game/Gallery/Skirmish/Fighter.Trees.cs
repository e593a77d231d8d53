/*
 * Decides what a fighter does at each moment, as a behaviour tree. The selector tries its children
 * in order: dying, obeying an order, fighting, standing. Fight and Stand always report Running, so
 * something of higher rank gets its turn only by interrupting them. The tasks share no state but
 * the Fighter itself and the order variable; Fight keeps its own timers.
 */
using Quarnel.Engine.Trees;

namespace Quarnel.Gallery;

public sealed partial class Fighter
{
    [Tree(Fights)]
    private static Node PlantTree(TreeVariables variables)
    {
        // One variable for both sides: the event node is given it and Obey reads the command from
        // it.
        var order = variables.Get<OrderVariable>("Order");
        return new Selector(
            new When(new MustDie(), new Death()) { Interrupts = true },
            new OnEvent(CommandSystem.DispatchEvent, order, new Obey(order)),
            new When(new CanFight(), new Fight()) { Interrupts = true, IsWatched = true },
            new Stand());
    }

    public sealed class OrderVariable : SharedVariable<DispatchCommand>;

    private abstract class FighterTask : ActionNode
    {
        protected Fighter Me { get; private set; } = null!;

        protected override void OnAwake() => Me = Object.Get<Fighter>()!;

        protected void Show(AnimationState state, float speed = 1f) => Me.View.ActorAnimationPlayer!.SetAnimationState(state, speed);
    }

    private sealed class MustDie : FighterTask
    {
        /// <summary>
        /// Fails once IsDyingOnBt is set, so a death under way isn't started again.
        /// </summary>
        protected override NodeStatus OnUpdate() =>
            !Me.IsDyingOnBt && (Me.IsRequestDieSequenceOnBt || Me.Info.Hp <= 0f) ? NodeStatus.Success : NodeStatus.Failure;
    }

    private sealed class CanFight : FighterTask
    {
        protected override NodeStatus OnUpdate() => Me.CanAct ? NodeStatus.Success : NodeStatus.Failure;
    }

    /// <summary>Falls, lies there for a moment and is gone.</summary>
    private sealed class Death : FighterTask
    {
        private const float Rest = 0.25f;

        private float _left;

        protected override void OnStart()
        {
            // Set before anything else, so that MustDie already fails when the calls below cancel
            // the tree.
            Me.IsDyingOnBt = true;
            Me.SetCanAct(false, this, immediateCancelBt: true);
            Me.SetCanBeTarget(false, this);
            Me.SetInvincible(true, this);
            var animation = Me.View.ActorAnimationPlayer!;
            animation.SetAnimationState(AnimationState.Dead, 1f, forceRun: true);
            // Read after the animation is set, so that it is the length of the death clip: 1.2
            // seconds give 1.45 with the rest.
            _left = animation.Animator.Length + Rest;
        }

        protected override NodeStatus OnUpdate()
        {
            _left -= Time.Delta;
            if (_left > 0f)
                return NodeStatus.Running;
            Me.ForceKill();
            return NodeStatus.Success;
        }
    }

    private sealed class Obey(OrderVariable order) : FighterTask
    {
        protected override void OnStart()
        {
            // Running skills are cancelled first, so the command starts from a clean state.
            Me.CancelSkills();
            order.Value.Command.SendCommand(Me);
        }
    }

    private sealed class Stand : FighterTask
    {
        protected override NodeStatus OnUpdate()
        {
            Me.State.SetState(ActorStateType.Idle, isCommand: false);
            return NodeStatus.Running;
        }
    }

    /// <summary>Goes for the nearest enemy and hits it, unless it has to run.</summary>
    private sealed class Fight : FighterTask
    {
        private const float SecondsBetweenLooks = 0.25f;

        private float _untilLook;
        private float _untilAttack;
        /// <summary>
        /// Null while no swing is under way, otherwise the seconds left until it lands.
        /// </summary>
        private float? _untilHit;

        protected override void OnStart()
        {
            _untilHit = null;
            // A random first delay keeps fighters that start together from striking in step.
            _untilAttack = Dice.Range(0f, 0.4f);
            _untilLook = 0f;
        }

        protected override NodeStatus OnUpdate()
        {
            _untilAttack -= Time.Delta;
            _untilLook -= Time.Delta;
            // The order matters: a forced move beats everything, and a swing under way is finished
            // before a new target is looked for. A gap beyond reach means walking, and only in
            // reach does the attack pause count.
            if (Me.ForceMoveDirection is { } away)
                Walk(Me.Position + away);
            else if (_untilHit != null)
                Strike();
            else if (!FindTarget())
                Wait();
            else if (Gap() > Me.Way.Reach)
                Walk(Me.Target.Position);
            else if (_untilAttack > 0f)
                Wait();
            else
                Swing();
            return NodeStatus.Running;
        }

        private bool FindTarget()
        {
            // Keeps a living target between looks, so the search runs about four times a second
            // and not every frame.
            if (_untilLook > 0f && !Me.Target.IsDie)
                return true;
            _untilLook = SecondsBetweenLooks;
            using var enemies = Candidates.Rent();
            Me.ActionActorContainer.Collect(Me.Info.Team, isAlly: false, enemies);
            IActionActor? nearest = null;
            var distance = float.PositiveInfinity;
            foreach (var enemy in enemies)
            {
                // Squared distances order the enemies just as well and save the root.
                var gap = Vector3.DistanceSquared(enemy.Position, Me.Position);
                if (enemy.CanBeTarget && enemy != Me && gap < distance)
                    (nearest, distance) = (enemy, gap);
            }
            // The target is replaced only when it changes; -1 stands for the id when no enemy was
            // found.
            if (Me.Target.Id != (nearest?.Id ?? -1))
                Me.Target = nearest?.Self ?? Target.Empty;
            return nearest != null;
        }

        /// <summary>
        /// Measured from edge to edge: centres 5 apart with radii of 0.5 and 0.7 leave 3.8.
        /// Overlapping fighters give a negative gap, which is always in reach of a positive one.
        /// </summary>
        private float Gap() => Vector3.Distance(Me.Target.Position, Me.Position) - Me.SizeRadius - Me.Target.SizeRadius;

        private void Walk(Vector3 goal)
        {
            Me.State.SetState(ActorStateType.Move, isCommand: false);
            ActorHelper.Action.LookPosition(Me, goal);
            Me.ActorSystems.PhysicsSystem.MoveToDestination(FrameLoop.Current.Navigation.FindNearest(goal));
            // Steps keep pace with the ground: moving at 3 with a stat of 2 plays the run at 1.5.
            Show(AnimationState.Run, Me.Info.MoveSpeed / Me.Info.ActorStats.GetValueOrDefault(ActorStatType.MoveSpeed));
        }

        private void Wait()
        {
            Me.State.SetState(ActorStateType.Idle, isCommand: false);
            Me.ActorSystems.PhysicsSystem.Stop();
            // Running stops at once, but any other animation, such as a swing, plays to its end
            // first.
            if (Me.View.ActorAnimationPlayer!.Animator.NormalizedTime >= 1f || Me.View.ActorAnimationPlayer.AnimationState == AnimationState.Run)
                Show(AnimationState.IdleAttack);
        }

        private void Swing()
        {
            Me.State.SetState(ActorStateType.Skill, isCommand: false);
            Me.ActorSystems.PhysicsSystem.Stop();
            ActorHelper.Action.LookTarget(Me);
            Show(AnimationState.Skill_1);
            // The blow lands at the clip's first event, so "skill_1" must exist and have one.
            _untilHit = Me.View.ActorAnimationPlayer!.Animator.Clips!.Clips["skill_1"].Events[0].Time;
            // Counted from the start of the swing: with a pause of 1 and a hit at 0.4, the next
            // swing may start 0.6 after the hit.
            _untilAttack = Me.Way.Pause;
        }

        private void Strike()
        {
            _untilHit -= Time.Delta;
            if (_untilHit > 0f)
                return;
            // Cleared before the strike, so that the next update chooses afresh.
            _untilHit = null;
            Me.Strike(Me.Target);
        }
    }
}
