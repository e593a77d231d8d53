/*
 * Decides whom an area query counts, first by team and then one by one. Cast asks CollectFindTeams
 * whose members are to be tested against the shape, then runs IsPass on the hits. IsPass looks at
 * the team again, because actors that a caller hands to Cast himself haven't been chosen by team.
 * The setters change this same object and return it, so everyone who shares the filter sees the
 * change.
 */
namespace InGame;

public static partial class Physics2D
{
    /// <summary>Who counts among those that a shape covers.</summary>
    public record CastFilter
    {
        public List<int>? ExceptIds { get; set; }

        public List<int>? ExceptDataIds { get; set; }

        public List<ActorType>? ExceptActorTypes { get; set; }

        /// <summary>The team that asks.</summary>
        public int MyTeam { get; set; }

        public bool FindAlly { get; set; }

        public bool FindEnemy { get; set; } = true;

        public bool OnlyFindAlly => FindAlly && !FindEnemy;

        public bool OnlyFindEnemy => FindEnemy && !FindAlly;

        /// <summary>Where they may stand.</summary>
        public Layer TargetLayer { get; set; } = Layer.All;

        public CastFilter SetTargetLayer(Layer layer)
        {
            TargetLayer = layer;
            return this;
        }

        /// <param name="exceptIds">kept as it is: what the caller changes later counts</param>
        public CastFilter SetExceptList(List<int>? exceptIds)
        {
            ExceptIds = exceptIds;
            return this;
        }

        public CastFilter SetExceptActorTypes(List<ActorType>? exceptActorTypes)
        {
            ExceptActorTypes = exceptActorTypes;
            return this;
        }

        public CastFilter SetMyTeam(int team)
        {
            MyTeam = team;
            return this;
        }

        public CastFilter SetOnlyFindAlly() => SetFindAlly(true).SetFindEnemy(false);

        public CastFilter SetOnlyFindEnemy() => SetFindAlly(false).SetFindEnemy(true);

        public CastFilter SetFindAllTeam() => SetFindAlly(true).SetFindEnemy(true);

        public CastFilter SetFindAlly(bool isFind)
        {
            FindAlly = isFind;
            return this;
        }

        public CastFilter SetFindEnemy(bool isFind)
        {
            FindEnemy = isFind;
            return this;
        }

        /// <summary>
        /// An id that is no longer registered fails.
        /// </summary>
        public bool IsPass(int actorId) => GameSystem.Instance.ActionActorContainer.TryGet(actorId, out var actor) && IsPass(actor);

        /// <summary>
        /// A null list excludes nobody. All layer bits of the actor must lie within TargetLayer: a
        /// layer of 3 against a target of 1 leaves 3 &amp; ~1 = 2, and the actor fails.
        /// </summary>
        public bool IsPass(IActionActor actor) =>
            ExceptIds?.Contains(actor.Id) != true
            && ExceptActorTypes?.Contains(actor.Info.ActorType) != true
            && (actor.Info.Layer & ~TargetLayer) == 0
            && actor.CanBeTarget
            && IsWanted(actor.Info.Team);

        /// <summary>The teams that count, in a new list.</summary>
        public List<int> GetFindTeams()
        {
            var teams = new List<int>();
            CollectFindTeams(teams);
            return teams;
        }

        internal void CollectFindTeams(List<int> into)
        {
            into.Clear();
            // Unless only allies count, all teams the registry knows are taken and thinned out.
            // For allies alone the alliance entry names the teams, and without an entry MyTeam
            // stands by itself.
            if (!OnlyFindAlly)
            {
                GameSystem.Instance.ActionActorContainer.CollectTeamNumbers(into);
                // Backwards, so that RemoveAt doesn't shift entries still to be looked at.
                for (var i = into.Count - 1; i >= 0; i--)
                {
                    if (!IsWanted(into[i]))
                        into.RemoveAt(i);
                }
            }
            else if (GameSystem.Instance.Alliance.RelationshipByTeam.TryGetValue(MyTeam, out var relationship))
                into.AddRange(relationship.Allies);
            else
                into.Add(MyTeam);
        }

        /// <summary>
        /// The neutral team can pass only in a search for allies alone, if it is allied. With both
        /// flags on, all other teams count.
        /// </summary>
        private bool IsWanted(int team)
        {
            var isAlly = GameSystem.Instance.Alliance.IsAlliance(MyTeam, team);
            if (OnlyFindAlly)
                return isAlly;
            return team != InGameModeBase.NeutralityTeam && !(OnlyFindEnemy && isAlly);
        }
    }
}
