/*
 * Fills the pause popup from the running stage mode and takes the player's wish to give up.
 * Mutations and modules become pooled icons, which _cachedGoList remembers until ReturnIcons hands
 * them back. Without a stage mode the squad's icons and the stage name are left as they are.
 * Giving up goes through a question first, then closes the popup and ends the game without a
 * revival check.
 */
namespace View;

/// <summary>The battle stands still: the volumes, all that the squad has gained so far, and the way out.</summary>
public partial class PopupInGamePause : InGamePopup
{
    /// <summary>About as many as a squad has towards the end.</summary>
    private const int ModulesAhead = 12;
    private const int MutationsAhead = 4;

    /// <summary>
    /// ShowObtained only adds to it, so it has to be empty before a show. Rehearse and
    /// OnBeforeClose see to that.
    /// </summary>
    private readonly List<BaseView> _cachedGoList = [];

    public void OnClickGiveUp()
    {
        if (!IsClosing)
            GiveUpQuestion.Ask(GiveUp);
    }

    /// <summary>Mutations first, then the modules by falling grade.</summary>
    public void ShowObtained(string stageName, IEnumerable<MutationIconView.Param> mutations, IEnumerable<SquadModuleInfo> modules)
    {
        _txtStageName.Text = stageName;
        foreach (var mutation in mutations)
            Add<MutationIconView>()?.Show(mutation).Forget();
        // The sort is stable: modules of equal grade keep the order in which they came.
        foreach (var module in modules.OrderByDescending(static module => module.TableData.Grade))
            Add<SquadModuleIconView>()?.Show(new SquadModuleIconView.InGameArg(module.Id, module.Level)).Forget();
        // Counted after both loops, so one icon of either kind is enough to hide the note.
        _goNothingYet.SetActive(_cachedGoList.Count == 0);
    }

    /// <summary>Fills it unseen, and leaves icons in the pool.</summary>
    public Task Rehearse()
    {
        ShowSquad();
        for (var i = 0; i < ModulesAhead; i++)
            Add<SquadModuleIconView>();
        for (var i = 0; i < MutationsAhead; i++)
            Add<MutationIconView>();
        // Without this the next show would add its icons behind the rehearsed ones.
        ReturnIcons();
        return Task.CompletedTask;
    }

    protected override async Task OnBeforeShow()
    {
        _bgmVolumeView.Show(SoundType.BGM).Forget();
        _sfxVolumeView.Show(SoundType.SFX).Forget();
        ShowSquad();
        _btnGiveUp.Object.SetActive(GameSystem.UserData.Tutorial.IsClearedTutorial(TutorialType.TutorialInGameAll));
        await base.OnBeforeShow();
        _upgradeInfoView.RefreshKillPoint(); // enemies fell while the battle came to rest
    }

    protected override async Task OnBeforeClose()
    {
        // The icons go back only after the base has lowered the open flag and waited for the
        // battle to resume. Returned earlier, they would vanish from a popup still in view.
        await base.OnBeforeClose();
        ReturnIcons();
    }

    private static string GetStageName(InGameModeStage mode) => mode switch
    {
        InGameModeDefense defense => defense.StageName,
        InGameModeRiftInfiltration rift => $"{LocalizationManager.L(rift.RiftInfiltrationTableData.NameKey)} {rift.CurrentStageNum}",
        _ => "",
    };

    /// <summary>
    /// One icon for each mutation type, with all who bear it: if two units have type A and one of
    /// them B too, A comes with two bearers and B with one.
    /// </summary>
    private static IEnumerable<MutationIconView.Param> GetMutations(InGameModeStage mode)
        => from unit in mode.SubUnits
           from mutation in unit.ActorSystems.MutationSystem.CurrentMutations
           group ClassIconView.Data.Of(unit) by mutation.Info.Mutation.Type into bearers
           select new MutationIconView.Param(bearers.Key, [.. bearers]);

    private void GiveUp()
    {
        // Asked again because the popup may have begun to close while the question was open.
        if (IsClosing)
            return;
        Close().Forget();
        GameSystem.GetInGameMode<InGameModeStage>()?.OnGameOver(isCheckRevival: false).Forget();
    }

    private void ShowSquad()
    {
        _upgradeInfoView.Refresh();
        if (GameSystem.GetInGameMode<InGameModeStage>() is { } mode)
            ShowObtained(GetStageName(mode), GetMutations(mode), mode.MySquadModuleSystem?.EquippedSquadModuleInfos.Values ?? []);
    }

    private void ReturnIcons()
    {
        foreach (var icon in _cachedGoList)
            PoolService.PushToPool(icon);
        _cachedGoList.Clear();
    }

    /// <summary>
    /// Spawn may yield null. Then nothing is remembered, and callers go on with a null check.
    /// </summary>
    private T? Add<T>() where T : BaseView
    {
        var icon = GameSystem.View.Spawn<T>(_trObtainedItems);
        if (icon != null)
            _cachedGoList.Add(icon);
        return icon;
    }
}
