namespace Quarnel.Gallery;

/// <summary>A unit that does what every fighter can: goes for the nearest enemy, hits it, and dies.</summary>
public sealed partial class Fighter : Unit
{
    /// <summary>The tree of one who fights. Without any a fighter just stands there.</summary>
    public const string Fights = "Skirmish";

    private static readonly Dictionary<int, Manner> Manners = new()
    {
        [4001] = new(4.5f, 0.8f, Gift: 0.06f, static () => BuffInfoFactory.Burning(50f)),
        [4002] = new(0.5f, 1.2f, Gift: 0.2f, static () => BuffInfoFactory.Stun(1.2f), Push: 2.2f),
        [4007] = new(0.7f, 1f, Gift: 0.25f, static () => BuffInfoFactory.Bleeding(15f, 3f)),
        [5001] = new(0.4f, 1.4f, Gift: 0.1f, static () => BuffInfoFactory.Slow(40f, 2f)),
        [5002] = new(4f, 1.3f, Gift: 0.1f, static () => BuffInfoFactory.Vulnerable(3f)),
        [5003] = new(0.6f, 1.8f, Gift: 0.4f, static () => BuffInfoFactory.Fear(1f), Push: 2.8f),
    };

    /// <param name="Reach">from edge to edge</param>
    /// <param name="Pause">seconds from one attack to the next</param>
    /// <param name="Gift">how often a hit brings its buff</param>
    /// <param name="Push">how far a hit throws back, now and then</param>
    private sealed record Manner(float Reach, float Pause, float Gift, Func<BuffInfo> MakeBuff, float Push = 0f);

    public static IReadOnlyList<int> Squad { get; } = [4001, 4001, 4002, 4007];

    public static IReadOnlyList<int> Enemies { get; } = [5001, 5001, 5001, 5002, 5003];

    public string Tree { get; set; } = Fights;

    private Manner Way => Manners[DataId];

    protected override ActionActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new FighterInfo(this, tableData, level, gradeType, teamNumber);

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        IsSelfDestroy = false; // nobody revives anybody here
    }

    private sealed class FighterInfo(Fighter fighter, Table.Actors tableData, int level, GradeType grade, int team)
        : ActionActorInfo(fighter, tableData, level, grade, team)
    {
        public override string BTAssetName { get; } = fighter.Tree;
    }
}
