namespace InGame;

// What is worth being offered at the moment.
public partial class StageRewardComponent
{
    /// <summary>More don't fit beside each other, on the field or on their cards.</summary>
    public const int LargestSquad = 5;

    /// <summary>Whether it would change anything now. Revivals and better modules are judged where offers are drawn.</summary>
    public bool IsOfUse(Table.SupplyRewards reward) => reward.RewardType switch
    {
        EventRewardType.HealAll or EventRewardType.Heal => AliveSubUnits.Exists(IsHurt),
        EventRewardType.HealRCR => MyRcr is { IsDie: false } rover && IsHurt(rover),
        EventRewardType.Squadmodule or EventRewardType.Squadmodule_Choice =>
            MySquadModuleSystem.GetGettableSquadModuleDataList(_mode.ModeType, SubUnits).Count > 0,
        EventRewardType.Mutation or EventRewardType.Mutation_Choice => AliveSubUnits.Exists(CanMutate),
        EventRewardType.AddTroop or EventRewardType.AddTroop_Choice => SubUnits.Count < LargestSquad
            && GameSystem.UserData.Troops.GetTroopDataList(SubUnits.ConvertAll(static troop => troop.DataId)).Count > 0,
        EventRewardType.Expansion_Choice => _mode is InGameModeRiftInfiltration,
        EventRewardType.ReviveCheck => false,
        _ => true,
    };

    private static bool IsHurt(IActionActor actor) => actor.Info.Hp < actor.Info.MaxHp;

    private bool CanMutate(Unit troop) =>
        troop.ActorSystems.MutationSystem.CurrentMutations.Count < MostMutations && GetMutationCandidates(troop).Count > 0;
}
