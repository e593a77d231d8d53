/*
 * Gathers the settings of an area query step by step and hands them to Cast as a CastParam. The
 * setters for teams, layers and exceptions pass through to the filter, while shape, limit, chance
 * and answer list are kept in the builder itself. Each setter returns the builder, so calls can be
 * chained up to Build.
 */
using System.Runtime.CompilerServices;

namespace InGame;

public static partial class Physics2D
{
    /// <summary>
    /// Describes an area query. Unless told otherwise it finds every enemy in reach. Who asks often keeps a list for the
    /// answers (<see cref="SetRefList"/>).
    /// </summary>
    public class CastParamBuilder<TShape>(TShape shape, CastFilter filter) where TShape : struct, IShape
    {
        public CastParamBuilder(TShape shape) : this(shape, new CastFilter())
        {
        }

        public List<int>? RefHitIds { get; set; }

        public TShape Shape { get; set; } = shape;

        public bool Random { get; set; }

        public int LimitCount { get; set; } = int.MaxValue;

        /// <summary>Shared with whoever gave it: the setters change his too.</summary>
        public CastFilter Filter { get; set; } = filter;

        public CastParamBuilder<TShape> SetTargetLayer(Layer layer) => With(Filter.SetTargetLayer(layer));

        /// <param name="exceptIds">kept as it is: what the caller changes later counts</param>
        [OverloadResolutionPriority(1)]
        public CastParamBuilder<TShape> SetExceptList(List<int> exceptIds) => With(Filter.SetExceptList(exceptIds));

        /// <summary>
        /// Copies the array, so later changes to it don't count, unlike with the list overload. A
        /// call like SetExceptList([1, 2]) would fit both; the priority sends it to the list.
        /// </summary>
        public CastParamBuilder<TShape> SetExceptList(int[] exceptIds) => With(Filter.SetExceptList([.. exceptIds]));

        public CastParamBuilder<TShape> SetExceptActorTypes(List<ActorType> exceptActorTypes) =>
            With(Filter.SetExceptActorTypes(exceptActorTypes));

        public CastParamBuilder<TShape> SetMyTeam(int team) => With(Filter.SetMyTeam(team));

        public CastParamBuilder<TShape> SetOnlyFindAlly() => With(Filter.SetOnlyFindAlly());

        public CastParamBuilder<TShape> SetOnlyFindEnemy() => With(Filter.SetOnlyFindEnemy());

        public CastParamBuilder<TShape> SetFindAllTeam() => With(Filter.SetFindAllTeam());

        public CastParamBuilder<TShape> SetFindAlly(bool isFind) => With(Filter.SetFindAlly(isFind));

        public CastParamBuilder<TShape> SetFindEnemy(bool isFind) => With(Filter.SetFindEnemy(isFind));

        /// <summary>
        /// Cast mixes the hits before it applies the limit, so without a limit only their order
        /// changes.
        /// </summary>
        public CastParamBuilder<TShape> SetRandom()
        {
            Random = true;
            return this;
        }

        /// <summary>
        /// A null is logged and leaves the earlier list in place.
        /// </summary>
        public CastParamBuilder<TShape> SetRefList(List<int>? refHitIds)
        {
            if (refHitIds == null)
                Log.Error("refHitIds is null");
            else
                RefHitIds = refHitIds;
            return this;
        }

        /// <summary>
        /// Only hits that pass the filter use up the limit, counted from the end: of hits 1 to 5
        /// with a limit of 2, where 5 fails the filter, 3 and 4 remain.
        /// </summary>
        public CastParamBuilder<TShape> SetLimitCount(int limitCount)
        {
            LimitCount = limitCount;
            return this;
        }

        /// <summary>
        /// Shape, limit and chance are copied, but filter and answer list are shared: a filter
        /// setter called later still changes a query already built. Without a list of its own, each
        /// call makes a new one.
        /// </summary>
        public CastParam<TShape> Build() => new()
        {
            HitIds = RefHitIds ?? [],
            Shape = Shape,
            LimitCount = LimitCount,
            Random = Random,
            Filter = Filter,
        };

        private CastParamBuilder<TShape> With(CastFilter filter)
        {
            Filter = filter;
            return this;
        }
    }
}
