/*
 * Shows one stack of mats and lets the player merge it into the next level or speed up a merge
 * that runs. Fill is the centre: it takes the item, works out how many merges its count allows,
 * and then goes on either to RefreshScrollbar for choosing a number or to ShowJob for a running
 * merge. MatMerged events and the player's own actions come back through Refresh, which fills the
 * popup anew or closes it when nothing is left. PopupAccel is opened from here and is kept in step
 * by RefreshSpeedUp.
 */
using UserData;
using UserData.Mat;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>One stack of mats: who carries them, and their merge into the next level.</summary>
public partial class PopupMatInfo : LobbyMainPopupView<InventoryItem>
{
    /// <summary>
    /// Set in OnBeforeShow and again by Fill; UId and Job read it, so neither may be used before
    /// the popup is shown.
    /// </summary>
    private InventoryItem _item = null!;
    private int _maxMergeCount;
    private int _currentMergeCount;
    /// <summary>
    /// Minutes for one merge at the item's grade; a whole job takes this times its TotalCount.
    /// </summary>
    private int _matMergeTimeM;

    public override bool OnLobbyEvent => true;

    public string UId => _item.UId;

    private InventorySystem Inventory => GameSystem.UserData.InventorySystem;

    /// <summary>The news of a merge's last unit comes while the merge is still listed.</summary>
    private MatMergeItem? Job => Inventory.GetMatMergeItem(_item.Id, _item.Level) is { RemainCount: > 0 } job ? job : null;

    public void Refresh(string uId)
    {
        // A merge may have used up the whole stack, so a count of 0 closes the popup only if no
        // job is running.
        if (Inventory.GetItem(uId) is { } item && (item.Count > 0 || Job != null))
            Fill(item);
        else
            OnClose();
    }

    /// <param name="count">-1: as the slider stands.</param>
    public void RefreshScrollbar(int count)
    {
        // A negative count leaves the slider alone, except when no merge is possible: then it is
        // put to 0, which also avoids a division by zero.
        if (_maxMergeCount == 0 || count >= 0)
            _scrollbar.SetQuietly(_maxMergeCount == 0 ? 0f : (float)count / _maxMergeCount);
        // The count is read back from the slider in both cases. Of 5 possible merges, 0.3 gives
        // 1.5 and becomes 2, while 0.5 gives 2.5 and also becomes 2, since halves go to the even
        // number.
        _currentMergeCount = (int)MathF.Round(_scrollbar.Value * _maxMergeCount, MidpointRounding.ToEven);
        _minusButton.SetActive(_currentMergeCount > 0);
        _pulsButton.SetActive(_currentMergeCount < _maxMergeCount);
        _mergeButton.Offer(_currentMergeCount > 0, Merge);
        _mergeCountAndTimeText.Text = L("mat_merge_timeleft_m", _currentMergeCount, _maxMergeCount, _matMergeTimeM * _currentMergeCount);
    }

    public override void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        // The type is tested first, so args[0] is read only for a merge event. Id and level must
        // both match, because the same mat at another level is a different job.
        if (type != LobbyEventType.MatMerged || args[0] is not MatMergeItem job || (job.ItemId, job.Level) != (_item.Id, _item.Level))
            return;
        Refresh(UId);
        RefreshSpeedUp();
    }

    protected override async Task OnBeforeShow(InventoryItem arg)
    {
        _item = arg;
        await base.OnBeforeShow(arg);
        Fill(arg);
    }

    protected override async Task OnBeforeClose()
    {
        await base.OnBeforeClose();
        _coRefreshMergeView.Stop();
        // Runs after the base close and does nothing if PopupAccel is not open.
        GameSystem.Popup.Get<PopupAccel>()?.OnClose(); // the merge that it would speed up is over
    }

    private void Fill(InventoryItem item)
    {
        // Comes first because Job looks up the merge by the id and level of _item.
        _item = item;
        var (row, mat) = (item.ItemTable, Table.ItemMat.ItemMap[item.Id]);
        // Integer division drops the rest: if a merge took 5 mats, a count of 14 would give 2
        // merges and leave 4 mats over.
        _maxMergeCount = item.Count / ItemHelper.MatMergeCount;
        _matMergeTimeM = Table.Config.GetIntDataList("MatGradeMergeTimeM")[row.Grade];
        (_typeText.Text, _nameAndLevelText.Text) = (L(mat.MatTypeNameKey), $"{row.GetName()} Lv.{item.Level + 1}");
        _ruleText.Text = item.Level >= mat.MaxLevel ? L("max_level_reach") : L("mat_merge_rule", ItemHelper.MatMergeCount);
        _itemView.SetIcon(row.Icon).SetGradePanel((GradeType2)row.Grade).SetLevel(item.Level + 1).SetCount(item.Count);
        // The old cells are removed at once, so they do not stand beside the new ones added below.
        Utility.DestroyAllChildren(_sourceMonsterRoot, immediate: true);
        foreach (var monster in mat.SourceMonsterId.Select(static id => Table.Actors.ItemMap[id]))
            AddMonster().SetMonsterIcon(monster.PortraitName).SetMonsterName(monster.Name);

        var job = Job;
        // A running merge hides the slider, and a stack at its top level without a job shows
        // neither panel.
        _mergeRoot.SetActive(job == null && item.Level < mat.MaxLevel);
        _aeccelRoot.SetActive(job != null);
        // Without a job nothing sets the countdown again, so an old one would go on calling
        // ShowJob.
        _coRefreshMergeView.Stop();
        if (job == null)
            RefreshScrollbar(0);
        else
            ShowJob(job);
    }

    private void ShowJob(MatMergeItem job)
    {
        // The end is the job's MergeTime plus the minutes for all its units. With 10 minutes a
        // unit and 3 units that is 30 minutes, so 12 minutes after MergeTime 18 are left.
        var left = Utility.AddTimeM(job.MergeTime, _matMergeTimeM * job.TotalCount) - Utility.GetTime();
        _aeccelProgressText.Text = L("merge_progress", job.MergeCount, job.TotalCount);
        _progressImage.Set((float)job.MergeCount / job.TotalCount);
        // Seconds are rounded up to whole minutes and never shown below 1: 61 seconds give 2, and
        // 0 gives 1.
        _aeccelTimeLeftText.Text = L("timeleft_m", Math.Max(1, (int)Math.Ceiling(left / 60)));
        // Reads the job again when the countdown calls, and falls back on the one already shown if
        // none is listed by then.
        _coRefreshMergeView.Set(left, () => ShowJob(Job ?? job), inHours: false);
    }

    private void Merge()
    {
        if (Inventory.MergeMat(UId, _currentMergeCount))
            Refresh(UId);
    }

    private void OfferSpeedUp()
    {
        if (GameSystem.Popup.GetOrSpawn<PopupAccel>() is not { } popup)
            return;
        // Copied because Fill can replace _item while the offer is open; the handler keeps to the
        // stack it was made for.
        var (id, level) = (_item.Id, _item.Level);
        popup.Show().Forget();
        popup.SetClickEvent((isAds, _) =>
        {
            // The speed-up is tried first, and the popup's state is looked at only after it
            // succeeds. A closed or closing popup therefore skips the redraw but not the speed-up.
            if (!(isAds ? Inventory.AccelMatAds(id, level) : Inventory.AccelMat(id, level)) || !IsShown || IsClosing)
                return;
            // An advertisement may shorten the merge without finishing a unit, and then nobody tells.
            Refresh(UId);
            RefreshSpeedUp();
        });
        // Gives the new popup its job at once, or closes it again if the merge has ended
        // meanwhile.
        RefreshSpeedUp();
    }

    private void RefreshSpeedUp()
    {
        var popup = GameSystem.Popup.Get<PopupAccel>();
        if (Job is { } job)
            popup?.Refresh(job);
        else
            popup?.OnClose();
    }
}
