using UserData;

namespace InGame.System;

/// <summary>Makes candidates for a squad out of owned troops: each draws abilities and a name of its own.</summary>
public class TroopMakerSystem : BaseSystem
{
    private const int CandidatesInBattle = 3;

    /// <summary>What a battle offers when a troop may join; null in a mode where none does.</summary>
    public List<Troop>? MakeCandidateTroopList(ModeType mode, IReadOnlyList<int>? ignoreTroopIdList) =>
        mode is ModeType.Defense or ModeType.Rift ? MakeCandidateCharacters(mode, CandidatesInBattle, ignoreTroopIdList) : null;

    /// <summary>The same troop may come several times. Empty when all are ignored.</summary>
    public List<Troop> MakeCandidateCharacters(ModeType modeType, int amount, IReadOnlyList<int>? ignoreTroopIdList = null) =>
        [.. Enumerable.Range(0, amount).Select(_ => MakeRandomCharacterData(modeType, ignoreTroopIdList)).OfType<Troop>()];

    public Troop? MakeRandomCharacterData(ModeType modeType, IReadOnlyList<int>? ignoreTroopIdList) =>
        UserData.Troops.GetTroopDataList(ignoreTroopIdList).Mix() is [var troop, ..] ? MakeCharacterData(modeType, troop) : null;

    public Troop MakeCharacterData(ModeType modeType, TroopData troopData)
    {
        var abilities = GetRandomAbilityIds(modeType);
        var troop = new Troop
        {
            DataId = troopData.TroopId,
            AbilityId = abilities.ElementAtOrDefault(0) ?? "",
            AbilityId2 = abilities.ElementAtOrDefault(1) ?? "",
            PrefixNameId = GetRandomPrefixNameId(),
            SuffixNameId = GetRandomSuffixNameId(),
        };
        troop.GrowTo(troopData);
        return troop;
    }

    public List<string> GetRandomAbilityIds(ModeType modeType) => Table.Ability.GetPickUp(modeType).ConvertAll(ability => ability.ID);

    public string GetRandomPrefixNameId() => DrawName().PrefixKey;

    public string GetRandomSuffixNameId() => DrawName().SuffixKey;

    private static Table.StringName DrawName() => Table.StringName.Items[Utility.GetRandomRange(0, Table.StringName.Items.Count)];
}
