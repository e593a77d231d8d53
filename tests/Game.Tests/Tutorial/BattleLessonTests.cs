/*
 * Checks that a player who presses the speed button before its lesson comes is spared that lesson.
 */
namespace Quarnel.Game.Tests;

public sealed class BattleLessonTests
{
    [Fact]
    public void WhoHasFoundTheBattlesSpeedHimselfIsNotMadeToPressItAgain()
    {
        // The button is unlocked but its lesson not cleared, so without the click below the lesson
        // would still be due.
        using var region = TestRegion.Enter(equip: static _ =>
        {
            var records = GameSystem.Instance.UserData;
            records.InventorySystem.Unlock.SetUnlock(Unlock.FastForward);
            records.Tutorial.RemoveClearedTutorial(TutorialType.InGameFastForward);
        });
        region.WaitUntil(() => region.Mode.View.DeplyingForWaveView.IsOpen);

        region.Mode.View.Object.GetInChildren<FastForwardButtonView>()!.OnClickFast();
        region.Mode.View.DeplyingForWaveView.SkipTimer();
        // Gives the battle time in which the lesson could begin.
        region.Game.Run(5f);

        Assert.False(region.System.UserData.Tutorial.IsPlayingTutorial, "its click would slow him down");
    }
}
