using View.Lobby;

namespace Quarnel.Gallery;

internal static partial class ScreenSamples
{
    private static Task Show(PopupRiftInfiltration view) => view.Show(1);

    private static Task Show(PopupExpansionSelection view) => view.Show(new PopupExpansionSelection.Arg(
        [new(Expansion.MachineGunTurret, 1), new(Expansion.BarrierRegenerator, 0), new(Expansion.InterferenceField, 0)], static _ => { }));

    private static Task Show(CellExpansion view)
    {
        view.Initialize(Expansion.MachineGunTurret, level: 1);
        return view.Show();
    }

    private static Task Show(InGameRiftInfiltrationView view)
    {
        view.ExcavationView.Initialize(riftStoneCount: -2, riftStoneMax: 3, jackpotBonus: 30, view.Transform);
        view.OnBottomCanvasGroupFadeIn();
        return view.Show();
    }

    private static Task Show(RiftTroopInfoView view) => view.Show(new(IsHighlight: false, IsLock: false, Squad()[0]));

    private static Task Show(CandidateCharacterItemView view)
    {
        var troop = GameSystem.Instance.TroopMaker.MakeCharacterData(ModeType.Rift, new UserData.TroopData(TroopIds[1]));
        return view.Show(new(troop, Index: 0, SelectedIndex: 0, IsFocus: true, static _ => { }));
    }

    private static Task Show(PopupTroopDropSelection view) => view.Show(new PopupTroopDropSelection.Argument(
        [.. Table.Actors.Items.Where(static row => row.isPlayable).Take(3)
            .Select(static row => GameSystem.Instance.TroopMaker.MakeCharacterData(ModeType.Rift, new UserData.TroopData(row.Id)))],
        [],
        static () => { }));

    private static Task Show(PopupRiftRewardSum view)
    {
        var prizes = RewardSystem.GetRealRewardItem([.. Table.RiftInfiltration.Items[0].RewardItemList])
            .Select(static it => it.ToInventoryItem());
        return view.Show(new PopupRiftRewardSum.Argument([.. prizes.Take(2)], [.. prizes.SkipLast(1)]));
    }
}
