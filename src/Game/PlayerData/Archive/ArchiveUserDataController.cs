/*
 * Loads the archive's data and hands it to the squad module controller, which does the finding and
 * registering. CheckUnlock reveals the archive once the player's world progress suffices.
 */
namespace UserData;

/// <summary>The collection book.</summary>
public sealed class ArchiveUserDataController : BaseUserDataController<ArchiveUserData>
{
    /// <summary>The region of the first world that opens the archive.</summary>
    public const int OpeningRegion = 4;

    private ArchiveSquadModuleController? _squadModule;

    public ArchiveUserData OriginData => _data;

    public ArchiveUserData CopyData => _data.Copy();

    public ArchiveSquadModuleController SquadModule => _squadModule ?? throw new InvalidOperationException("The archive isn't loaded yet");

    public override async Task Initialize(
        GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        // Made only after the base has initialized; until then SquadModule throws.
        _squadModule = new ArchiveSquadModuleController(this, gameSystem);
    }

    /// <summary>
    /// Any world after the first is enough; within world 1, region 4 must be cleared.
    /// </summary>
    public Task CheckUnlock() =>
        UserData.DefenseWorld.WorldTableId > 1 || UserData.DefenseWorld.IsClearHotSpot(1, OpeningRegion)
            ? GameSystem.Reward.Reveal(Unlock.Archive)
            : Task.CompletedTask;
}
