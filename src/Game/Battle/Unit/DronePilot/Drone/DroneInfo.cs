namespace InGame.Actor;

/// <summary>A drone fights for its pilot's team, with his bonuses on top of its own.</summary>
public sealed class DroneInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    : ActionActorInfo(actor, tableData, level, grade, team)
{
    /// <summary>For what this drone alone has.</summary>
    public StatContainerGroup<ExternalStatType, string> DroneExternalStatGroup { get; } = new();

    /// <summary>
    /// Only to be read. What the whole squad is given is written here too, and doesn't count: the drone has it from its pilot.
    /// </summary>
    public override StatContainerGroup<ExternalStatType, string> ExternalStatGroup => field ??= new SharedStats(this);

    public DronePilot? DronePilot => ((DroneUnit)Actor).Parent;

    public override int Team => DronePilot?.Info.Team ?? base.Team;

    private sealed class SharedStats(DroneInfo drone) : StatContainerGroup<ExternalStatType, string>
    {
        public override float GetAllValue(ExternalStatType stat) =>
            drone.DroneExternalStatGroup.GetAllValue(stat) + (drone.DronePilot?.Info.ExternalStatGroup.GetAllValue(stat) ?? 0f);

        public override StatContainer<ExternalStatType> GetMergeContainer()
        {
            var merged = drone.DronePilot?.Info.ExternalStatGroup.GetMergeContainer() ?? new();
            merged.AddContainerValues(drone.DroneExternalStatGroup.GetMergeContainer());
            return merged;
        }
    }
}
