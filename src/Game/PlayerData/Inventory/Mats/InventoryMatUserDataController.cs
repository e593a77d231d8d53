/*
 * Holds one stack for each pair of mat and level, and turns lower mats into higher ones over time.
 * Merge takes the mats at once and records a job; CheckMerges hands out the units that are due
 * through Add and leaves a routine waiting for the next. Refresh, Merge and Accel all lead to that
 * check, so time spent closed is made up on the next Refresh.
 */
namespace UserData.Mat;

/// <summary>Mats stack by level. Their merges go by the calendar's clock, so they run on while the game is closed.</summary>
public abstract class InventoryMatUserDataController<TData> : InventoryUserDataController<TData>, IInventoryMatUserData
    where TData : InventoryMatUserData, new()
{
    /// <summary>
    /// At most one wait is kept: CheckMerges stops the old one before it starts another.
    /// </summary>
    private Routine? _nextCheck;

    public override ItemType ItemType => ItemType.Mat;

    public abstract MatType MatType { get; }

    protected abstract string RedDotKey { get; }

    /// <summary>
    /// True for an empty stack too, which stays while its merge runs.
    /// </summary>
    public bool HasItem(int itemId, int level) => GetOriginalItem(itemId, level) != null;

    public virtual MatMergeItem? GetMatMergeItem(int itemId, int level) => _data.GetMergeItem(itemId, level);

    public override void Refresh()
    {
        base.Refresh();
        TakeApart();
        CheckMerges();
    }

    /// <summary>Answers with the whole stack.</summary>
    public override InventoryItem? Add(ItemData item)
    {
        if (!IsGain(item))
            return null;

        if (GetOriginalItem(item.Id, item.Level) is { } stack)
            stack.Count = Math.Min(stack.Count + item.Count, item.ItemTable.MaxCount);
        else
            AddData(stack = item.ToInventoryItem());
        RedDot.AddRedDot(RedDotType.MatForge, RedDotKey);
        RedDot.AddRedDot(RedDotType.Inventory, stack.UId);
        GameSystem.Mission.SetMission(MissionType.ItemGet, item.Id, stack.Count);
        SaveAndAnnounce(item.Id);
        return stack;
    }

    /// <summary>Takes from the stack of that level only.</summary>
    public override void Remove(ItemData item)
    {
        if (!CanItemId(item.Id) || GetOriginalItem(item.Id, item.Level) is not { } stack)
            return;
        stack.Count = Math.Max(stack.Count - item.Count, 0);
        DropIfSpent(stack, isSave: false);
        SaveAndAnnounce(item.Id);
    }

    public virtual bool Merge(string uId, int count)
    {
        if (count < 1)
            return Refuse("mergershort");
        if (GetItemOriginal(uId) is not { } stack)
            return Fail($"아이템이 존재하지 않습니다. UId: {uId}");
        if (stack.Level >= Table.ItemMat.ItemMap[stack.Id].MaxLevel)
            return Refuse("max_level_reach");
        // Whole units only: if a unit took 3 mats, a stack of 10 would allow 3 units and refuse 4.
        // Passing this check also keeps the product below within stack.Count, so the stack can't
        // go under zero.
        if (stack.Count / ItemHelper.MatMergeCount < count)
            return Fail($"합성할 수 있는 갯수가 부족합니다. UId: {uId}");
        if (_data.IsMergeItem(stack.Id, stack.Level))
            return Fail($"이미 합성중인 동일한 아이템이 있습니다. ItemId: {stack.Id}");

        stack.Count -= count * ItemHelper.MatMergeCount;
        _data.MergeItems.Add(new MatMergeItem
        {
            ItemId = stack.Id,
            Level = stack.Level,
            TotalCount = count,
            RemainCount = count,
            MergeTime = Utility.GetTime(),
        });
        SaveAndAnnounce(stack.Id);
        CheckMerges();
        return true;
    }

    public virtual bool Accel(int itemId, int level, int accelTimeM)
    {
        Log.Info($"Accel itemId: {itemId}, level: {level}, accelTimeM: {accelTimeM}");
        if (_data.GetMergeItem(itemId, level) is not { } job)
            return false;
        // Unit times count from MergeTime, so moving it back brings all remaining units forward.
        // With 10 minutes a unit and 4 gone, an Accel of 20 makes 24: two units are due and the
        // third needs 6 more.
        job.MergeTime = Utility.AddTimeM(job.MergeTime, -accelTimeM);
        Save();
        CheckMerges();
        return true;
    }

    protected InventoryItem? GetOriginalItem(int itemId, int level) => GetOriginalItems(itemId)?.Find(stack => stack.Level == level);

    protected override void AddData(InventoryItem item)
    {
        item.Grade = item.ItemTable.Grade;
        base.AddData(item);
    }

    /// <summary>What was merged further than anybody asks for becomes again what it was made of.</summary>
    private void TakeApart()
    {
        // FindAll gives a list of its own, as RemoveData and Add change _data.Items inside the
        // loop. Empty stacks are passed over, since Add takes no count of zero.
        foreach (var stack in _data.Items.FindAll(static stack => stack.Count > 0 && Table.ItemMat.ItemMap.ContainsKey(stack.Id)))
        {
            var highest = Table.ItemMat.ItemMap[stack.Id].MaxLevel;
            if (stack.Level <= highest)
                continue;
            // If a merge took 3 mats, 2 mats two levels too high would become 2 * 9 = 18. The
            // product is a double and is capped at MaxCount before the cast, so a high power can't
            // overflow the int.
            var made = stack.Count * Math.Pow(ItemHelper.MatMergeCount, stack.Level - highest);
            RemoveData(stack, isSave: false);
            Add(new ItemData(stack.Id, (int)Math.Min(made, stack.ItemTable.MaxCount), highest));
        }
    }

    /// <summary>Hands out the units that are done, and comes back when the next one is.</summary>
    private void CheckMerges()
    {
        var now = Utility.GetTime();
        // Jobs whose mat has no row are left untouched, since their times can't be worked out. The
        // separate list also lets Advance remove jobs during the loop.
        var jobs = _data.MergeItems.FindAll(job => Table.ItemMat.ItemMap.ContainsKey(job.ItemId));
        foreach (var job in jobs)
            Advance(job, now);

        if (jobs.Where(job => job.RemainCount > 0).Min(job => (double?)job.NextUnitTime) is not { } next)
            return;
        Log.Info($"다음 체크 시간: {next - now}");
        GameSystem.Coroutine.StopCoroutine(_nextCheck);
        _nextCheck = GameSystem.StartRoutine(CheckAt(next));
    }

    /// <summary>The machine may sleep while a unit is made: the calendar goes on then, and game time doesn't.</summary>
    private IEnumerator<RoutineStep> CheckAt(double time)
    {
        yield return RoutineStep.Until(() => Utility.GetTime() >= time);
        CheckMerges();
    }

    private void Advance(MatMergeItem job, double now)
    {
        var done = 0;
        // Each step lowers RemainCount, which raises MergeCount and so moves NextUnitTime on by
        // one unit. This comes before Add, so the save that Add starts already holds the lower
        // count.
        for (; job.RemainCount > 0 && job.NextUnitTime <= now; job.RemainCount--)
            done++;
        if (done > 0)
        {
            Log.Info($"합성 완료: {done}개");
            Add(new ItemData(job.ItemId, done, job.Level + 1));
            Announce(LobbyEventType.MatMerged, job);
        }
        if (job.RemainCount > 0)
            return;

        // The job has to go first, or DropIfSpent would still find it and keep the empty stack.
        _data.MergeItems.Remove(job);
        Save();
        if (GetOriginalItem(job.ItemId, job.Level) is { } source)
            DropIfSpent(source, isSave: true);
    }

    /// <summary>An empty stack stays while its merge runs: the merge is shown on it.</summary>
    private void DropIfSpent(InventoryItem stack, bool isSave)
    {
        if (stack.Count < 1 && !_data.IsMergeItem(stack.Id, stack.Level))
            RemoveData(stack, isSave);
    }
}
