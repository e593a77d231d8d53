/*
 * Plays the reward count and then passes the rewards on. Before showing, both lists become hidden
 * slots; after showing, the cue clip starts one routine for each list, and these reveal the slots
 * one at a time. Both routines read _canSkip, which the end of the excavation list or a call of
 * Hurry sets. Closing stops the routines, merges the two lists and waits for the reward popup.
 */
using UserData;

namespace View;

/// <summary>Counts up what a run in the rift has paid for its waves, and what its excavations have won.</summary>
public partial class PopupRiftRewardSum : InGamePopup<PopupRiftRewardSum.Argument, bool>, IPresentation
{
    private const string BaseCue = "Base";
    private const string ExcavationCue = "Excavation";
    private const float FirstItemSeconds = 0.5f;
    private const float ItemShowDelay = 0.35f;

    private List<ItemInventoryView> _baseItemViewList = [];
    private List<ItemInventoryView> _itemViewList = [];

    /// <summary>Nothing is waited for any more, and the next click closes.</summary>
    private bool _canSkip;

    public readonly record struct Argument(List<InventoryItem> BaseInventoryItemList, List<InventoryItem> ExcavationInventoryItemList);

    /// <summary>
    /// The end of this list opens nothing, because leaving is tied to the excavation list, which
    /// starts later.
    /// </summary>
    public void ShowBaseRewardItem() => StartRoutine(CoShowRewardItems(_baseItemViewList, static () => { }));

    public void ShowExcavationRewardItem() => StartRoutine(CoShowRewardItems(_itemViewList, AllowToLeave));

    /// <summary>
    /// Returns true when it used up the call by hurrying, and false when nothing was left to hurry.
    /// Running routines finish their current wait and then show the rest at once; a list whose cue
    /// is still to come appears without waits.
    /// </summary>
    public bool Hurry()
    {
        if (_canSkip)
            return false;
        AllowToLeave();
        return true;
    }

    protected override Task OnBeforeShow(Argument arg)
    {
        _canSkip = false;
        _continueHint.SetActive(false);
        // Has to precede both SpawnItemView calls, which build their slots in the look it picks.
        MakeRoomFor(arg.BaseInventoryItemList.Count, arg.ExcavationInventoryItemList.Count);
        _baseItemViewList = SpawnItemView(arg.BaseInventoryItemList, _baseContentRoot);
        _itemViewList = SpawnItemView(arg.ExcavationInventoryItemList, _contentRoot);
        return base.OnBeforeShow(arg);
    }

    protected override Task OnAfterShow(Argument arg)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("swish");
        _cues.Play(CueClip);
        return Task.CompletedTask;
    }

    protected override async Task OnBeforeClose()
    {
        StopAllRoutines();
        await base.OnBeforeClose();
        List<InventoryItem> all = [.. CachedData.BaseInventoryItemList];
        // A won item whose id is already listed adds its count to that entry, and others are
        // appended: 3 paid and 2 won of one id give a single entry of 5.
        foreach (var won in CachedData.ExcavationInventoryItemList)
        {
            if (all.Find(item => item.Id == won.Id) is { } same)
                same.Count += won.Count;
            else
                all.Add(won);
        }

        await GameSystem.Reward.ShowRewardPopup(all, null);
    }

    private void OnCue(string cue)
    {
        if (cue == BaseCue)
            ShowBaseRewardItem();
        else if (cue == ExcavationCue)
            ShowExcavationRewardItem();
    }

    private void AllowToLeave()
    {
        _canSkip = true;
        _continueHint.SetActive(true);
    }

    private List<ItemInventoryView> SpawnItemView(List<InventoryItem> items, GameObject parent)
    {
        // Clears the slots of an earlier showing at once, so that the grid does not lay them out
        // beside the new ones.
        Utility.DestroyAllChildren(parent, immediate: true);
        return items.ConvertAll(item => PopupReward.Fill(this, AddSlot(parent), item, static () => false));
    }

    /// <summary>
    /// Two slots appear 0.5 and 0.85 seconds after the start, and onEnd follows at 1.2. An empty
    /// list still waits the first 0.5 seconds and then calls onEnd. The flag is read anew before
    /// each wait, so it takes effect in the middle of a list.
    /// </summary>
    private IEnumerator<RoutineStep> CoShowRewardItems(List<ItemInventoryView> slots, Action onEnd)
    {
        if (!_canSkip)
            yield return RoutineStep.RealSeconds(FirstItemSeconds);

        foreach (var slot in slots)
        {
            slot.Object.SetActive(true);
            SoundPlayerManger.Instance.PlayOneShotSFX("item_pop");
            if (!_canSkip)
                yield return RoutineStep.RealSeconds(ItemShowDelay);
        }

        onEnd();
    }
}
