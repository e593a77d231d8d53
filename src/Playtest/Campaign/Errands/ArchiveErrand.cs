/*
 * Registers found modules in the archive, one for each wish, and glances at the module tree. Both
 * ways lead through UseFirst, which opens the archive, picks its first entry and presses a button
 * there.
 */
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class ArchiveErrand : Errand
{
    public override bool IsOpen => Standing.Has(Unlock.Archive);

    public override IEnumerable<Wish> ListWishes()
    {
        var (archive, unlisted) = (Records.Archive.SquadModule, new ModuleReach(Records).GetAllUnknownIds());
        // Ids that ModuleReach reports as unknown are left out, so they can't cause a wish to
        // register something.
        var found = Table.SquadModules.Items.Count(row => row.IsActive && archive.CanRegister(row.Id) && !unlisted.Contains(row.Id));
        if (found > 0)
            yield return new($"register one of {found} modules", static () => UseFirst("btnReward"));
        yield return Glance<PopupSquadModuleTree>(static () => UseFirst("btnLookPath"));
    }

    /// <summary>What waits to be registered stands first.</summary>
    private static async Task UseFirst(string button)
    {
        await Enter<PopupArchive>("archiveButton");
        await PressEntry<PopupArchive>(0);
        await Press<PopupArchive>(button);
    }
}
