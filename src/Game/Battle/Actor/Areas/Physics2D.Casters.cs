/*
 * Holds the geometry of the area queries: one caster per kind of shape, each treating an actor as
 * a disc on the ground. Physics2D keeps one instance of each and calls SetShape before Cast, which
 * walks the actors and asks IsInner about them. IsInner takes its shape as an argument and leaves
 * the stored one alone, so it can also be called by itself. The filter isn't applied here; that
 * follows in Physics2D.Cast.
 */
namespace InGame;

public static partial class Physics2D
{
    /// <summary>Tests actors against one kind of shape.</summary>
    public abstract class CasterBase<TShape> where TShape : struct, IShape
    {
        /// <summary>
        /// Reused by each query of this caster, so a Cast must be finished before the next one
        /// starts on it.
        /// </summary>
        private readonly List<IActionActor> _candidates = [];

        private TShape _shape;

        public void SetShape(TShape shape) => _shape = shape;

        /// <summary>Refills the list with the ids of those inside.</summary>
        /// <param name="targetActors">the only ones to look at; else all of the wanted teams</param>
        public void Cast(List<int> hitIds, IReadOnlyList<IActionActor>? targetActors, IReadOnlyList<int> wantTeams)
        {
            hitIds.Clear();
            // The wanted teams matter only here: a list given by the caller is taken whole.
            if (targetActors == null)
            {
                // Collect only appends, so the actors of the last query have to go first.
                _candidates.Clear();
                GameSystem.Instance.ActionActorContainer.Collect(wantTeams, _candidates);
                targetActors = _candidates;
            }
            for (var i = 0; i < targetActors.Count; i++)
            {
                var actor = targetActors[i];
                if (actor.CanBeTarget && IsInner(_shape, actor.Position.XZO(), actor.SizeRadius))
                    hitIds.Add(actor.Id);
            }
        }

        /// <summary>Whether a disc reaches into the shape.</summary>
        public abstract bool IsInner(TShape shape, Vector2 position, float radius);
    }

    public sealed class CircleCaster : CasterBase<CircleShape>
    {
        public override bool IsInner(CircleShape shape, Vector2 position, float radius)
        {
            // Comparing squares saves the root. With radii of 3 and 0.5, a distance of exactly 3.5
            // still counts.
            var reach = shape.Radius + radius;
            return Vector2.DistanceSquared(shape.Origin, position) <= reach * reach;
        }
    }

    /// <summary>A disc beside a corner counts as inside although it doesn't quite touch it.</summary>
    public sealed class BoxCaster : CasterBase<BoxShape>
    {
        public override bool IsInner(BoxShape shape, Vector2 position, float radius)
        {
            var offset = position - shape.Origin;
            // Turns the offset back by the angle, into the box's own axes. At 90 degrees an offset
            // of (0, 2) becomes about (2, 0): it lies along the length, so a box of size (6, 2)
            // covers it.
            if (shape.Angle != 0f)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(shape.Angle));
                offset = new Vector2((offset.X * cos) + (offset.Y * sin), (offset.Y * cos) - (offset.X * sin));
            }
            return MathF.Abs(offset.X) <= (shape.Size.X * 0.5f) + radius && MathF.Abs(offset.Y) <= (shape.Size.Y * 0.5f) + radius;
        }
    }

    public sealed class ArcCaster : CasterBase<ArcShape>
    {
        private const double NoAngle = 1e-15;

        public override bool IsInner(ArcShape shape, Vector2 position, float radius)
        {
            var offset = position - shape.Origin;
            var distanceSquared = offset.LengthSquared();
            var reach = shape.Radius + radius;
            if (distanceSquared > reach * reach)
                return false;

            // An offset or direction of zero length has no angle; it counts as straight ahead,
            // which also avoids dividing by zero. The clamp catches rounding past 1 or -1, for
            // which Acos would give NaN.
            var lengths = MathF.Sqrt(distanceSquared * shape.Dir.LengthSquared());
            var cosine = lengths < NoAngle ? 1f : Math.Clamp(Vector2.Dot(offset, shape.Dir) / lengths, -1f, 1f);
            if (float.RadiansToDegrees(MathF.Acos(cosine)) <= shape.Angle * 0.5f)
                return true;
            return IsAtEdge(shape, offset, radius);
        }

        /// <summary>Whether a disc outside the angle still reaches the slice's nearer edge.</summary>
        private static bool IsAtEdge(ArcShape shape, Vector2 offset, float radius)
        {
            // The sign tells on which side of the middle line the disc lies, and the edge is
            // turned to that side. For Dir (1, 0), an angle of 90 and an offset of (1, 2), side is
            // -2 and the edge about (0.71, 0.71). The nearest point is (1.5, 1.5), at a squared
            // distance of 0.5: a radius of 0.8 reaches it, 0.7 doesn't.
            var side = (offset.X * shape.Dir.Y) - (offset.Y * shape.Dir.X);
            var turn = float.DegreesToRadians(side < 0f ? shape.Angle * -0.5f : shape.Angle * 0.5f);
            var (sin, cos) = MathF.SinCos(turn);
            var edge = new Vector2((shape.Dir.X * cos) + (shape.Dir.Y * sin), (shape.Dir.Y * cos) - (shape.Dir.X * sin));
            var along = Vector2.Dot(offset, edge);
            // Behind the tip, the tip itself is nearest. The far end needs no bound here, as
            // IsInner has already tested the reach.
            var nearest = along <= 0f ? Vector2.Zero : edge * along;
            return Vector2.DistanceSquared(nearest, offset) <= radius * radius;
        }
    }
}
