namespace ActorSystem;

public partial class BuffSystem
{
    /// <summary>Gives a buff of the table.</summary>
    public Buff? AddBuff(int casterId, string buffInfoId, int level, ViewLocation effectLocation) =>
        AddBuff(casterId, Table.BuffInfo.BuffInfosMap[buffInfoId] with { EffectLocation = effectLocation }, level);

    /// <summary>Gives a buff, if nothing speaks against it.</summary>
    /// <returns>also a refused buff; null from a locked system, or when the carrier is gone</returns>
    public Buff? AddBuff(int casterId, BuffInfo buffInfo, int level = 0)
    {
        if (IsLock && !LockExceptIds.Contains(buffInfo.BuffTypeId))
            return null;
        if (!GameSystem.Instance.ActionActorContainer.IsValid(Actor.Id))
            return null; // the next life of the pooled object would have it
        var row = buffInfo.BuffTypeTableData;
        if (row.IsDebuff && InGameStatCalculator.GetDebuffDurationReduction(Actor) is var reduction and not 0f)
            buffInfo = buffInfo with { Duration = MathF.Max((reduction / -100f) + 1f, 0f) * buffInfo.Duration };

        var dropCount = _dropCount;
        var isAccepted = IsAccepted(buffInfo, row, casterId);
        var buff = new Buff(buffInfo, Actor.Id, casterId, level);
        if (!isAccepted)
        {
            buff.Release();
            Events.DispatchEvent(new ActorEventTryGetBuff(buff, false));
            return buff;
        }

        RemoveRivals(row);
        if (dropCount != _dropCount)
        {
            buff.Release(); // it died meanwhile
            return buff;
        }
        Store(buff, row, dropCount);
        return buff;
    }

    /// <summary>For trying things out.</summary>
    public Buff? CheatAddBuff(string buffInfoId, int level) => AddBuff(-1, buffInfoId, level, ViewLocation.Middle);

    /// <summary>Drops a kind that is there.</summary>
    public void RemoveBuffType(string buffTypeId)
    {
        var type = CurrentBuffTypeGroups[buffTypeId];
        CurrentBuffTypeGroups.Remove(buffTypeId);
        type.Release();
        Events.DispatchEvent(new ActorEventRemoveBuffType(buffTypeId, Actor.Id));
    }

    public void RemoveBuffType(BuffType buffType) => RemoveBuffType(buffType.TableData.ID);

    /// <summary>Stuns, fears and the like.</summary>
    public void RemoveCC() => RemoveBuffTypes(static type => type.IsCC);

    public void RemoveDebuff() => RemoveBuffTypes(static type => type.IsDebuff);

    public void RemoveStatusEffect(bool isDebuff) => RemoveBuffTypes(type => type.IsStatusEffect && type.IsDebuff == isDebuff);

    public void RemoveBuff(Buff buff) => GetBuffType(buff.Info.BuffTypeId)?.RemoveBuff(buff);

    /// <summary>Removes all buffs of a definition.</summary>
    public void RemoveAllBuff(string buffId)
    {
        foreach (var type in GetBuffTypes())
            type.RemoveAllBuffInfos(buffId);
    }

    private bool IsAccepted(BuffInfo buffInfo, Table.BuffType row, int casterId)
    {
        var isAccepted = !(Actor.IsInvincible && row.IsDebuff);
        // Asked in any case: some count the attempts, or see to the buff in their own way.
        foreach (var module in Actor.ActorSystems.ModuleSystem.GetAllModules())
        {
            if (module is not IRemoveBuffType judge || judge.CheckAddBuff(buffInfo, casterId, Actor.Id))
                continue;
            isAccepted = false;
            break;
        }
        if (row.ID == GlobalNames.BuffTypeNames.Stagger && Utility.IsPassProbability(Actor.Info.HoldingChance))
            isAccepted = false;
        return isAccepted;
    }

    private void RemoveRivals(Table.BuffType row)
    {
        if (!string.IsNullOrWhiteSpace(row.TagMatchId))
            RemoveBuffTypes(type => type.TagMatchId == row.TagMatchId && type.ID != row.ID);
    }

    private void Store(Buff buff, Table.BuffType row, int dropCount)
    {
        var isNew = !CurrentBuffTypeGroups.TryGetValue(row.ID, out var type);
        if (type == null)
        {
            type = new BuffType(this, row);
            if (dropCount != _dropCount)
            {
                type.RemoveBuffTypeModule(); // its beginning was the carrier's end
                buff.Release();
                return;
            }
            CurrentBuffTypeGroups.Add(row.ID, type);
            _frames.SetAwake(true);
        }
        type.AddBuff(buff);

        // Whoever hears of it may kill the carrier; the rest of the story would be about somebody else then.
        if (isNew && dropCount == _dropCount)
            Events.DispatchEvent(new ActorEventGiveBuffType(row.ID, buff.CasterId));
        if (isNew && dropCount == _dropCount)
            Events.DispatchEvent(new ActorEventGetBuffType(row.ID, buff.TargetId));
        if (dropCount == _dropCount)
            Events.DispatchEvent(new ActorEventGiveBuff(buff));
        if (dropCount == _dropCount)
            Events.DispatchEvent(new ActorEventGetBuff(buff));
        if (dropCount == _dropCount)
            Events.DispatchEvent(new ActorEventTryGetBuff(buff, true));
    }

    private void RemoveBuffTypes(Func<Table.BuffType, bool> isMeant)
    {
        if (CurrentBuffTypeGroups.Count == 0)
            return;
        foreach (var type in GetBuffTypes())
        {
            // One that went may have taken others along.
            if (isMeant(type.TableData) && GetBuffType(type.TableData.ID) == type)
                RemoveBuffType(type);
        }
    }
}
