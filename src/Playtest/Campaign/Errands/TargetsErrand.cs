/*
 * Lists the rewards of the current strategic target: one for each mission that is won but not
 * collected, then the target's own. Use opens the popup and looks for the control inside the
 * target's view, where missions count from one.
 */
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class TargetsErrand : Errand
{
    public override IEnumerable<Wish> ListWishes()
    {
        var targets = Records.StrategicTarget;
        var (id, missions) = (targets.CurrentStrategicTarget.Id, targets.GetAllMissionData());
        foreach (var mission in missions.Where(static it => it is { IsMissionSuccess: true, IsRewardReceived: false }))
            yield return Collect($"mission {mission.Index + 1} of target {id}", $"missionView_{mission.Index + 1}");
        // The target's reward comes after those of its missions, so it appears in a later listing,
        // when the last of them has been received.
        if (!targets.IsRewardReceived && missions.All(static it => it.IsRewardReceived))
            yield return Collect($"target {id}", "rewardButton");
    }

    private static Wish Collect(string what, string control) => new($"collect {what}", () => Use(control)) { IsGift = true };

    private static async Task Use(string control)
    {
        await Enter<PopupStrategicTarget>("strategicTargetPreView");
        await Press<PopupStrategicTarget>(nameof(StrategicTargetView), control);
    }
}
