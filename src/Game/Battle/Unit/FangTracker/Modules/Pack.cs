namespace InGame;

/// <summary>How a tracker's modules get at his dogs. Each stage brings new ones.</summary>
public static class Pack
{
    /// <summary>The dog that this event announces, if it does.</summary>
    public static DogUnit? FindNewDog(this ActorEventParam param) =>
        param is ActorEventSpawnPet spawn ? GameSystem.Instance.ActionActorContainer.Get<DogUnit>(spawn.PetId) : null;

    /// <summary>What a module adds to a dog's stats, as a source named after its class.</summary>
    public static StatContainer<ExternalStatType> StatsFrom(this DogUnit dog, IActorModule module) =>
        dog.Info.ExternalStatGroup.GetOrCreateStatContainer(module.GetType().Name);
}
