namespace UserData;

/// <summary>The player's collection.</summary>
public sealed class ArchiveUserData : BaseUserData
{
    public SquadModuleArchiveData SquadModuleArchiveData = new();

    public ArchiveUserData Copy()
    {
        var copy = (ArchiveUserData)MemberwiseClone();
        copy.SquadModuleArchiveData = SquadModuleArchiveData.Copy();
        return copy;
    }
}

/// <summary>The squad modules that a squad has had, and those of them whose reward was taken.</summary>
public sealed class SquadModuleArchiveData
{
    public List<int> FoundSquadModuleIds = [];
    public List<int> RegisteredSquadModuleIds = [];

    public List<SquadModuleType> CanRegisterSquadModuleIds =>
        [.. FoundSquadModuleIds.Except(RegisteredSquadModuleIds).Select(id => (SquadModuleType)id)];

    public SquadModuleArchiveData Copy() =>
        new() { FoundSquadModuleIds = [.. FoundSquadModuleIds], RegisteredSquadModuleIds = [.. RegisteredSquadModuleIds] };
}
