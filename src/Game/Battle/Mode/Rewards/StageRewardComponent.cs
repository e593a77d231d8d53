/*
 * Runs the rewards of a battle one after another. OnGiveReward and GiveRewardAsync start a reward
 * at once or, while IsRewarding is set, put it in the queue. SetStageRewardData then waits for the
 * player, lets Give choose the method for the reward's type, calls back, records the reward and
 * starts the next one. Initialize must come first, because the mode it stores is the way to the
 * squad, the player's state and the scene.
 */
namespace InGame;

/// <summary>Gives all that the squad gains in a battle, but currencies: one reward at a time, in the order of their coming.</summary>
public partial class StageRewardComponent : GameSystemComponent
{
    private readonly Queue<(InGameRewardData.Data Reward, Action<InGameRewardData.Data>? Callback)> _queueDataArg = [];

    private InGameModeStage _mode = null!;

    /// <summary>
    /// Stays set from the start of one reward until the queue is empty, also between two rewards.
    /// </summary>
    public bool IsRewarding { get; set; }

    private IInGameScene Scene => _mode.InGameScene;

    private BaseModePlayerState MyPlayerState => _mode.MyPlayerState;

    private SupplyRewardSettings MySupplyReward => MyPlayerState.SupplyReward;

    private SquadModuleSystem MySquadModuleSystem => _mode.MySquadModuleSystem!;

    /// <summary>
    /// Built anew at each read, so a caller can loop over it while the squad changes. Actors that
    /// aren't a Unit are left out.
    /// </summary>
    private List<Unit> SubUnits => [.. _mode.SubUnits.OfType<Unit>()];

    private List<Unit> AliveSubUnits => [.. _mode.SubAliveUnits.OfType<Unit>()];

    private List<Unit> DieSubUnits => [.. _mode.SubDieUnits.OfType<Unit>()];

    /// <summary>It helps the whole squad until the battle ends, and nothing on the field shows it.</summary>
    public static bool IsBoost(EventRewardType type) =>
        type is >= EventRewardType.AddAttackDamage and <= EventRewardType.AddATKSpeedAndCriticalChance;

    /// <summary>Before anybody is spawned. Of all rewards only the boosts leave no other trace in a snapshot.</summary>
    public void Initialize(InGameModeStage mode)
    {
        // Set before the loop, since MySupplyReward is read through it.
        _mode = mode;
        foreach (var reward in MySupplyReward.ObtainedRewards)
        {
            if (IsBoost(reward.RewardType))
                OnGiveReward(reward, isReconnect: true);
        }
    }

    /// <param name="callback">when it has been given, or has come to nothing</param>
    /// <param name="isReconnect">it is on the record already</param>
    public void OnGiveReward(InGameRewardData.Data data, Action<InGameRewardData.Data>? callback = null, bool isReconnect = false)
    {
        if (IsRewarding)
            _queueDataArg.Enqueue((data, callback));
        else
            SetStageRewardData(data, callback, isReconnect).Forget();
    }

    /// <summary>Ends when the last has had its turn; it may still be being given.</summary>
    /// <param name="callback">for the last one</param>
    public async Task OnGiveReward(InGameRewardData? rewards, Action<InGameRewardData.Data>? callback = null)
    {
        if (rewards is not { HasRewardData: true })
            return;
        var all = rewards.GetAll();
        // Only the last reward carries the callback: of three, the one at index 2.
        for (var i = 0; i < all.Length; i++)
            await GiveRewardAsync(all[i], i == all.Length - 1 ? callback : null);
        await Wait.Until(() => _queueDataArg.Count == 0, _mode.SceneExitToken).Quietly();
    }

    /// <summary>Ends when it has been given, or at once if it has to queue.</summary>
    public Task GiveRewardAsync(InGameRewardData.Data data, Action<InGameRewardData.Data>? callback = null)
    {
        if (!IsRewarding)
            return SetStageRewardData(data, callback, isReconnect: false);
        _queueDataArg.Enqueue((data, callback));
        return Task.CompletedTask;
    }

    /// <summary>Never fails: the next stage waits for the last reward.</summary>
    public async Task SetStageRewardData(InGameRewardData.Data data, Action<InGameRewardData.Data>? callback, bool isReconnect)
    {
        Log.Info($"SetStageRewardData : {data.RewardType}");
        // Set before the first await, so a reward that comes in meanwhile queues up instead of
        // starting beside this one.
        IsRewarding = true;
        try
        {
            await _mode.WaitForPlayer();
            // The battle may have ended during the wait. Then nothing is given, but the steps
            // after the try still run.
            if (!_mode.IsOver)
                await Give(data).Quietly();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
        // Stands after the try, so it is reached also when giving has failed or was skipped.
        if (callback != null)
            Guard.Run(data, callback);
        if (!isReconnect)
            MySupplyReward.ObtainedRewards.Add(data);
        Log.Info($"SetStageRewardData End : {data.RewardType}");

        // The flag stays set while the next reward takes over, so none can slip in ahead of it.
        // The next one isn't awaited: whoever awaits this task waits for its own reward only.
        if (_queueDataArg.TryDequeue(out var next))
            SetStageRewardData(next.Reward, next.Callback, isReconnect: false).Forget();
        else
            IsRewarding = false;
    }

    private Task Give(InGameRewardData.Data data)
    {
        var (type, target, count, _) = data;
        // What the number means depends on the type: a percentage for heals, an id for AddPet and
        // AddTroop, the number of module picks for AddTroop_Choice.
        var value = data.WholeValue;
        var forced = data.Value as SquadModuleType?;
        // OnAddPet is started and then let go, so the queue moves on without waiting for the
        // player to pick an owner. Types that aren't listed finish at once with nothing given.
        return type switch
        {
            EventRewardType.ReviveAll => Now(() => OnReviveAll(value)),
            EventRewardType.Revive => OnRevive(value, target),
            EventRewardType.HealAll => Now(() => OnHealAll(value)),
            EventRewardType.HealRCR => OnHealRCR(value),
            EventRewardType.Heal => OnHeal(value, target),
            EventRewardType.Squadmodule => OnSquadModule(count, target, isUpgrade: false, isChoice: false),
            EventRewardType.SquadmoduleUpgrade => OnSquadModule(count, target, isUpgrade: true, isChoice: false),
            EventRewardType.Squadmodule_Choice => OnSquadModule(count, target, isUpgrade: false, isChoice: true, forced),
            EventRewardType.SquadmoduleUpgrade_Choice => OnSquadModule(count, target, isUpgrade: true, isChoice: true, forced),
            EventRewardType.Mutation => OnMutationUpgrade(count, target, isChoice: false),
            EventRewardType.Mutation_Choice => OnMutationUpgrade(count, target, isChoice: true),
            EventRewardType.AddPet => Now(OnAddPet(value, target).Forget),
            EventRewardType.AddAttackDamage => OnAddAttackDamage(value),
            EventRewardType.AddMaxHP => OnAddMaxHP(value),
            EventRewardType.AddMoveSpeedAndStamina => OnAddMoveSpeedAndStamina(value),
            EventRewardType.AddATKSpeedAndCriticalChance => OnAddATKSpeedAndCriticalChance(value),
            EventRewardType.AddTroop => OnAddTroop(isChoice: false, troopId: value, modulePicks: 0),
            EventRewardType.AddTroop_Choice => OnAddTroop(isChoice: true, troopId: -1, modulePicks: value),
            EventRewardType.Expansion_Choice => OnExpansion(),
            _ => Task.CompletedTask,
        };
    }

    private static Task Now(Action give)
    {
        give();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Throwing ends the reward in hand; for those that are awaited, SetStageRewardData logs it and
    /// the queue goes on.
    /// </summary>
    private T SpawnPopup<T>() where T : class =>
        GameSystem.Popup.Spawn<T>(Scene.PopupRoot_1) ?? throw new InvalidOperationException($"There is no {typeof(T).Name}");

    private void ShowEffect(string configKey, IActionActor actor)
    {
        // Without such a config entry no effect is shown, and the reward counts all the same.
        if (Table.Config.TryGetStringData(configKey, out var effect) && effect != null)
            GameSystem.EffectService.SpawnWithHolder(effect, actor, ViewLocation.Middle);
    }
}
