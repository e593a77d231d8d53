namespace Quarnel.Playtest;

// In the rift the squad fights by itself. He swaps its posts, and never leaves the lever alone for long.
public sealed partial class ScriptedPlayer
{
    private Task SwapPosts(InGameModeStage mode)
    {
        var cards = mode.View.DeplyingForWaveView.Object.GetInChildren<RiftTroopInfoViewContainer>()!.Cards;
        return Hand.Drag(Canvas.ScreenAt(chance.Of(cards).Rect.Position), Canvas.ScreenAt(chance.Of(cards).Rect.Position));
    }

    /// <summary>None unless there is a lever to pull, or a jackpot to take.</summary>
    private static Task? TryExcavate(InGameModeStage mode) =>
        mode is InGameModeRiftInfiltration { RiftScene.View.ExcavationView: var panel } rift
        && (rift.CanExcavate || panel is { IsPlaying: true, SlotMachine.CurrentState: ExcavationSlotMachineView.State.TrinityIdle })
        && Sight.FindClickable(static it => it.GetInParents<ExcavationView>() != null) is { } found
            ? Hand.Click(found.Point)
            : null;
}
