/*
 * Heals, revives, strengthens and enlarges the squad. Give calls the methods for each reward type;
 * those that may need the player's choice await a popup that yields an actor id, where 0 stands
 * for nobody. The actor is then looked up in the mode's container, and if none is found nothing
 * happens. Boosts and new troops are also written to the player's state, not just to the units on
 * the field.
 */
namespace InGame;

// Rewards that act on the squad itself. Where one names no troop, the player picks it.
public partial class StageRewardComponent
{
    private const string BoostStats = nameof(StageRewardComponent);

    private Rcr? MyRcr => (_mode as InGameModeDefense)?.MyRcr;

    public void Heal(int actorId, float healPercent)
    {
        if (_mode.ActionActorContainer.Get(actorId) is { } actor)
            Heal(actor, healPercent);
    }

    public void Heal(IActionActor actor, float healPercent)
    {
        // The dead aren't healed; bringing them back is left to Revive.
        if (actor.IsDie)
            return;
        // Rewards give a percentage, the heal methods take a share: 30 becomes 0.3. The rover has
        // its own method for it.
        if (actor is Rcr rover)
            rover.RCRHealRatio(healPercent * 0.01f);
        else
            actor.HealRatio(healPercent * 0.01f);
        ShowEffect("PrefabName_ConsumeHealkit", actor);
    }

    public async Task OnHeal(float healPercent, int actorId) => Heal(actorId > 0 ? actorId : await GetAliveActorId("sub_unit_choice_heal"), healPercent);

    public Task OnHealRCR(float healPercent) => Now(() => Heal(MyRcr?.Id ?? 0, healPercent));

    public void OnHealAll(float healPercent) => AliveSubUnits.ForEach(troop => Heal(troop, healPercent));

    /// <summary>Always with full HP, whatever the reward says.</summary>
    public void Revive(int actorId, float hpRatio) => _mode.ActionActorContainer.Get(actorId)?.Revive(1f);

    public async Task OnRevive(float hpRatio, int actorId)
    {
        var chosen = actorId > 0 ? actorId : await GetDieActorId();
        // Read again after the choice, during which the last of the dead may have come back.
        if (DieSubUnits.Count > 0)
            Revive(chosen, hpRatio);
    }

    public void OnReviveAll(float hpRatio)
    {
        // DieSubUnits builds a new list, so reviving can't disturb the loop.
        DieSubUnits.ForEach(troop => Revive(troop.Id, hpRatio));
        MyRcr?.Revive(1f);
    }

    /// <summary>For all of the player's who are there, and all who come later.</summary>
    public void AddStat(ExternalStatType stat, float value)
    {
        // Both places need the value: the player's group for troops yet to come, and the own group
        // of each actor who is already there.
        MyPlayerState.ExternalStatGroup.GetOrCreateStatContainer(BoostStats).AddValue(stat, value);
        foreach (var actor in _mode.ActionActorContainer.GetAll().Where(actor => actor.OwnerPlayerId == MyPlayerState.PlayerId).ToList())
            actor.Info.ExternalStatGroup.GetOrCreateStatContainer(BoostStats).AddValue(stat, value);
    }

    public Task OnAddAttackDamage(float value) => Boost(value, ExternalStatType.PerATKDamage);

    public Task OnAddMaxHP(float value) => Boost(value, ExternalStatType.PerMaxHp);

    public Task OnAddATKSpeedAndCriticalChance(float value) => Boost(value, ExternalStatType.PerATKSpeed, ExternalStatType.CriticalChance);

    public Task OnAddMoveSpeedAndStamina(float value) => Boost(value, ExternalStatType.PerMoveSpeedAndStamina);

    /// <param name="troopId">any candidate, unless it is above 0</param>
    /// <param name="modulePicks">offered for the newcomer right afterwards</param>
    public async Task OnAddTroop(bool isChoice, int troopId, int modulePicks)
    {
        var candidates = MakeCandidates();
        // A choice comes first, then the named troop, then a random one. Without candidates all
        // three ways end in null, and so in the warning below.
        var troop = isChoice && candidates.Count > 0 ? await LetChoose(candidates)
            : troopId > 0 ? candidates.Find(it => it.DataId == troopId)
            : candidates.Mix().FirstOrDefault();
        if (_mode.IsOver)
            return;
        if (troop == null)
        {
            Log.Warning($"There is no troop to add ({troopId})");
            return;
        }

        var settings = new TroopSettings(troop);
        MyPlayerState.Troops.Add(settings);
        // The index is the size of the squad before the spawn: with 3 troops there, the newcomer
        // gets 3.
        _mode.SpawnMyTroop(settings, _mode.SubUnits.Count);
        // While this reward is being given IsRewarding is set, so the picks go to the end of the
        // queue and come after rewards that already wait.
        if (modulePicks > 0)
            OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, settings.DataId, modulePicks));
    }

    public async Task OnAddPet(int petId, int actorId)
    {
        if (_mode.ActionActorContainer.Get(actorId > 0 ? actorId : await GetAliveActorId("sub_unit_choice_pet")) is not { } owner)
            return;
        owner.ActorSystems.PetSystem.AddPet(petId);
        owner.GetTroopSettings()?.Pets.Add(petId);
    }

    /// <param name="titleKey">what the player is asked</param>
    /// <returns>0 when nobody was picked</returns>
    public Task<int> GetAliveActorId(string titleKey = "sub_unit_choice_title") => Pick(AliveSubUnits, titleKey);

    /// <inheritdoc cref="GetAliveActorId"/>
    public Task<int> GetDieActorId() => Pick(DieSubUnits, "sub_unit_choice_revive");

    private List<UserData.Troop> MakeCandidates() =>
        GameSystem.TroopMaker.MakeCandidateTroopList(_mode.ModeType, SubUnits.ConvertAll(static it => it.DataId)) ?? [];

    private async Task<UserData.Troop?> LetChoose(List<UserData.Troop> candidates)
    {
        var popup = SpawnPopup<PopupTroopDropSelection>();
        List<Unit> squad = [.. SubUnits.OrderBy(static troop => troop.GetSpawnIndex())];
        return (await popup.Show(new PopupTroopDropSelection.Argument(candidates, squad, () => popup.Refresh(MakeCandidates())))).Result;
    }

    /// <summary>
    /// A method with a span parameter can't be async, so this one works at once and returns a
    /// finished task.
    /// </summary>
    private Task Boost(float value, params ReadOnlySpan<ExternalStatType> stats)
    {
        foreach (var stat in stats)
            AddStat(stat, value);
        return Task.CompletedTask;
    }

    private async Task<int> Pick(List<Unit> troops, string titleKey)
    {
        if (troops.Count == 0)
        {
            Log.Warning("There is no troop to pick");
            return 0;
        }
        var pickedId = 0;
        var popup = SpawnPopup<PopupSelectSubUnit>();
        popup.Initialize(troops, troop => pickedId = troop.Id, titleKey);
        // Three things end the wait: a pick, the end of the battle, or the popup's being gone. In
        // the last two pickedId can still be 0, which callers must take as nobody.
        await Wait.Until(() => pickedId > 0 || _mode.IsOver || !GameSystem.Popup.Has<PopupSelectSubUnit>());
        return pickedId;
    }
}
