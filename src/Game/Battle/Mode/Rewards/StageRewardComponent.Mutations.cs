using UserData;

namespace InGame;

// Offers of mutations.
public partial class StageRewardComponent
{
    /// <summary>Who has so many is passed over when chance picks the troop.</summary>
    private const int MostMutations = 5;

    /// <summary>What its player has researched and it doesn't have yet, shuffled.</summary>
    public List<Mutation> GetMutationCandidates(IActionActor target, IReadOnlyCollection<MutationType>? ignoreTypes = null) =>
        (_mode.GetPlayerState(target.OwnerPlayerId)?.MutationPool ?? [])
        .Where(it => ignoreTypes?.Contains(it.Type) != true && target.ActorSystems.MutationSystem.GetMutation(it.Type) == null)
        .Mix();

    /// <summary>At least one. A choice that is declined ends them all.</summary>
    /// <param name="actorId">drawn anew for each, unless it is above 0</param>
    public async Task OnMutationUpgrade(int count, int actorId, bool isChoice)
    {
        do
        {
            if (FindMutationTarget(actorId) is not { } target)
            {
                Log.Warning("There is no troop to mutate");
                return;
            }
            if (GetMutationCandidates(target) is not [var offered, ..])
            {
                Log.Warning("돌연변이 후보가 없습니다.");
                return;
            }
            if ((isChoice ? await LetChoose(target, offered) : offered) is not { } mutation || _mode.IsOver)
                return;
            target.ActorSystems.MutationSystem.AddMutation(mutation, isReconnect: false);
            GameSystem.Mission.SetMission(MissionType.ObtainMutation, target.DataId, 1);
            ShowEffect("PrefabName_ConsumeMutation", target);
            if (!isChoice)
                TellOf(mutation, target);
        }
        while (--count > 0);
    }

    /// <summary>The player hasn't seen its card.</summary>
    private void TellOf(Mutation mutation, Unit target) => GameSystem.Toast.SetToastMessage(
        $"{target.GetTroopSettings()?.Name ?? target.Info.ActorName}: {Table.Mutation.ItemMap[mutation.Type].Name}", ToastMessageType.Overlap);

    private Unit? FindMutationTarget(int actorId) => actorId > 0
        ? _mode.ActionActorContainer.Get<Unit>(actorId)
        : AliveSubUnits.Mix().Find(static troop => troop.ActorSystems.MutationSystem.CurrentMutations.Count < MostMutations);

    private async Task<Mutation?> LetChoose(Unit target, Mutation offered)
    {
        var argument = new PopupMutationSelection.Argument(
            target.GetTroopSettings()?.Name ?? "", $"{target.Info.ActorName} : lv.{target.Info.Level + 1}",
            target, offered, Reselect);
        var (isTaken, mutation) = await SpawnPopup<PopupMutationSelection>().Show(argument);
        return isTaken ? mutation : null;

        // When all have been shown they come round again, but not the same twice running. A single one stays.
        void Reselect(PopupMutationSelection popup)
        {
            var shown = popup.IgnoreMutationTypeArray;
            var unseen = GetMutationCandidates(target, shown);
            var others = unseen.Count > 0 ? unseen : GetMutationCandidates(target, [.. shown.TakeLast(1)]);
            if (others is [var next, ..])
                popup.RefreshMutation(next);
        }
    }
}
