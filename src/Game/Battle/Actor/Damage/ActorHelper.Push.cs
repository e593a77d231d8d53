/*
 * Moves units against their will: away from a point, towards it, or step by step. KnockBack and
 * KnockIn first ask TrySetKnockBackForce, which may refuse or rescale the force. They then work
 * out distance and duration, hold the unit with a buff for that time, hand the movement to its
 * physics through Push and report it through Announce. Pull stands apart: it shifts the unit
 * directly, with no buff, event or resistance check.
 */
namespace Quarnel;

public static partial class ActorHelper
{
    public static partial class Behaviour
    {
        /// <summary>
        /// At this mass a force stays as it is; 2000 halves it and 500 doubles it.
        /// </summary>
        private const float MassOfNominalForce = 1000f;
        private const float ShortestPush = 0.5f;

        /// <summary>The buff that holds a unit while it flies back.</summary>
        public static string KnockBackKey => "KnockBack_stagger";

        /// <summary>Throws a unit away from a point.</summary>
        public static void KnockBack(Unit target, Vector3 startPosition, float force, int ownerId)
        {
            // The force comes back changed, so everything below uses the value after mass.
            if (!TrySetKnockBackForce(target, ref force))
                return;
            var direction = (target.Position - startPosition).Normalized();
            // A unit right on the point has no direction away from it, so chance picks one.
            if (direction == Vector3.Zero)
                direction = Dice.InDisc().XOY();

            var goal = target.Position + (direction * force);
            // Playable units are kept inside the fight area whichever way they fly, others only
            // when thrown towards smaller X.
            if (goal.X < target.Position.X || target.Info.IsPlayable)
                goal = GameSystem.Instance.InGameModeBase!.Map!.ClampPositionToFightArea(goal, padding: 1f);
            // Measured again after the clamp: a throw cut short at the border also takes less time
            // and jumps lower.
            var offset = goal - target.Position;
            var distance = offset.Length();
            // A distance of 3 takes 2 / 0.2 * 0.015 + 0.5 = 0.65 s; up to 1 it is 0.5 s.
            var duration = GetDuration(distance);

            Push(target, offset, duration);
            // Lasts exactly as long as the flight, so the unit is held until it lands.
            var buff = new BuffInfo
            {
                ID = KnockBackKey,
                BuffTypeId = GlobalNames.BuffTypeNames.Stagger,
                Duration = duration,
                EffectName = "",
            };
            target.ActorSystems.BuffSystem.AddBuff(ownerId, buff, 0);
            target.View.StartJumpMotion(duration, distance / 2f);
            Announce(target, ownerId, distance, duration, PushType.KnockBack);
        }

        public static void KnockBack(Vector3 startPosition, float force, int ownerId, params Unit[] units)
        {
            foreach (var unit in units)
                KnockBack(unit, startPosition, force, ownerId);
        }

        /// <param name="sendEvent">whether things that lie about fly too</param>
        public static void KnockBack(KnockBackInfo info, int ownerId, bool sendEvent, params Unit[] units)
        {
            KnockBack(info.StartPosition, info.Force, ownerId, units);
            // Sent once after the units, even if none of them gave way.
            if (sendEvent)
                GameSystem.Instance.InGameEvent.DispatchEvent(InGameEventType.KnockBack, info);
        }

        /// <summary>Pulls a unit towards a point, not beyond it.</summary>
        public static void KnockIn(Unit target, Vector3 startPosition, float force, int ownerId)
        {
            if (!TrySetKnockBackForce(target, ref force))
                return;
            var way = startPosition - target.Position;
            // A force of 5 on a unit 3 away moves it 3. A negative force moves it nowhere but
            // still stuns it for the shortest time.
            var distance = force < 0f ? 0f : MathF.Min(force, way.XZO().Length());
            var duration = force < 0f ? ShortestPush : GetDuration(distance);

            target.ActorSystems.BuffSystem.AddBuff(ownerId, BuffInfoFactory.Stun(duration, ""), 0);
            target.View.StartJumpMotion(duration, distance / 2f);
            Push(target, way.Normalized() * distance, duration);
            Announce(target, ownerId, distance, duration, PushType.KnockIn);
        }

        /// <summary>
        /// Whether a unit gives way at all, and to what force: heavy ones fly less far, tenacious ones only lose tenacity.
        /// </summary>
        public static bool TrySetKnockBackForce(Unit target, ref float force)
        {
            if (target.IsDie || !target.CanKnockBack)
                return false;
            var systems = target.ActorSystems;
            if (target.Info.Tenacity > 0f)
            {
                // Tenacity takes the full force, before mass is counted, and the unit stays where
                // it is even if this uses up the last of it.
                systems.ModuleSystem.FindModule<TenacityModule>()?.DecreaseTenacityByKnockBack(force);
                return false;
            }
            if (systems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Unstoppable)
                || Utility.IsPassProbability(target.Info.HoldingChance))
                return false;
            // Mass counts as at least 1, which keeps zero out of the division.
            force /= MathF.Max(target.Info.Mass, 1f) / MassOfNominalForce;
            return true;
        }

        /// <summary>How long it takes to fly that far.</summary>
        public static float GetDuration(float force) => force <= 1f ? ShortestPush : ((force - 1f) / 0.2f * 0.015f) + ShortestPush;

        /// <summary>Dangerous ones are harder to pull along.</summary>
        public static float GetPullSpeed(IActionActor target, float speed)
        {
            // Tested first, so a unit with both tags is pulled at half speed, not at 0.3.
            if (target.Info.Tags.Contains(ActorTag.HighDanger))
                return speed * 0.5f;
            return target.Info.Tags.Contains(ActorTag.Disaster) ? speed * 0.3f : speed;
        }

        /// <summary>Drags a unit a step towards a point, not beyond it. Who walks stays on walkable ground, and keeps his way.</summary>
        public static void Pull(Unit unit, Vector3 center, float step)
        {
            // Height is dropped, so the pull neither lifts nor sinks the unit.
            var way = (center - unit.Position).XOZ();
            // Slowed before it is compared with the way: a step of 1 becomes 0.5 for a dangerous
            // unit, which then stops short of a point 0.8 away.
            step = GetPullSpeed(unit, step);
            var offset = way.Length() <= step ? way : way.Normalized() * step;
            if (unit.NavMeshAgent.IsOn)
                unit.NavMeshAgent.Move(offset);
            else
                unit.Transform.Position += offset;
        }

        private static void Push(Unit target, Vector3 offset, float duration)
        {
            var physics = target.ActorSystems.PhysicsSystem;
            // Walking and earlier forces are ended first, so that the new push covers its own
            // offset and does not add to an old one.
            physics.Stop();
            physics.ClearMoveForce();
            physics.AddForce(offset, duration);
        }

        private static void Announce(Unit target, int ownerId, float distance, float duration, PushType type)
        {
            var events = GameSystem.Instance.ActorEvent;
            // The same push told from both sides, with the ids swapped: first for who pushed, then
            // for who was pushed.
            events.DispatchEvent(new ActorEventPush(ownerId, target.Id, distance, duration, type));
            events.DispatchEvent(new ActorEventBePushed(target.Id, ownerId, distance, duration, type));
        }
    }
}
