namespace InGame;

// Offers of squad modules.
public partial class StageRewardComponent
{
    private const int OfferSize = 3;

    /// <summary>New modules or further levels; none when there is nothing to offer.</summary>
    /// <param name="forced">comes only when the draw leaves room for it</param>
    public List<SquadModuleCandidate>? GetSquadModulesList(bool isUpgrade, SquadModuleType? forced = null)
    {
        var eligible = isUpgrade
            ? [.. MySquadModuleSystem.EquippedSquadModuleInfos.Values.Where(static it => !it.IsMaxLevel).Select(static it => it.TableData)]
            : MySquadModuleSystem.GetGettableSquadModuleDataList(_mode.ModeType, SubUnits);
        if (eligible.Count == 0)
            return null;
        var offer = Table.SquadModules.PickUpSquadModules([.. eligible], SubUnits, MyPlayerState.WorkshopTechnologies, OfferSize)
            .ConvertAll(row => MakeCandidate(row.Id));
        if (!isUpgrade && _mode is InGameModeDefense { SquadModuleGuide: { } guide })
            FollowGuide(offer, guide, eligible);
        if (forced is { } id && eligible.Exists(row => row.Id == id) && !offer.Exists(candidate => candidate.Id == id))
            offer.Add(MakeCandidate(id));
        return offer.Count == 0 ? null : [.. offer.Take(OfferSize)];
    }

    /// <param name="troopId">the row of the one troop that the offer is shown for; all, unless it is above 0</param>
    public async Task OnSquadModule(int count, int troopId, bool isUpgrade, bool isChoice, SquadModuleType? forced = null)
    {
        if (MySquadModuleSystem.Get(SquadModuleType.RewardHacking) is { } hacking && Utility.IsPassProbability(hacking.EffectValues[0]))
            count++;
        if (MakeOffer() is not { } offer)
            return;

        var given = new List<SquadModuleType>();
        if (isChoice)
            await LetChoose(offer, count, troopId, MakeOffer, Take);
        else
            offer.Take(count > 0 ? count : offer.Count).ToList().ForEach(candidate => Take(candidate.Id));
        given.ForEach(type => Report(type, isUpgrade));

        List<SquadModuleCandidate>? MakeOffer()
        {
            var made = GetSquadModulesList(isUpgrade, forced);
            if (made == null)
                Log.Warning("보상할 수 있는 부대 모듈이 없습니다.");
            return made;
        }

        void Take(SquadModuleType type)
        {
            MySquadModuleSystem.Add(type, isReconnect: false);
            given.Add(type);
        }
    }

    /// <summary>An offer that nobody sees, while the scene loads: otherwise the first real one stalls the battle.</summary>
    public Task RehearseOffer() => GameSystem.Popup.Prepare<PopupSquadmodSelection>(popup =>
    {
        var offer = Dice.Aside(() => GetSquadModulesList(isUpgrade: false)) ?? [];
        return popup.Rehearse(new PopupSquadmodSelection.Argument(_mode.ModeType, GetNames(troopId: 0), offer, static _ => { }));
    });

    private SquadModuleCandidate MakeCandidate(SquadModuleType type) => new(type, (MySquadModuleSystem.Get(type)?.Level ?? -1) + 1);

    /// <summary>Marks what the guide recommends, and may put in what the draw has missed. A superior first card stays.</summary>
    private void FollowGuide(List<SquadModuleCandidate> offer, Table.SquadModuleGuide guide, List<Table.SquadModules> eligible)
    {
        if (!Table.SquadModules.TryGetGuidedSquadModule(guide, [.. MySquadModuleSystem.EquippedSquadModuleInfos.Values], out var guided))
            return;
        var missed = new Queue<SquadModuleType>(guided
            .Intersect(eligible.Select(static row => row.Id)) // its next step may wait for a better weapon
            .Except(offer.Select(static candidate => candidate.Id)));
        for (var i = 0; i < offer.Count; i++)
        {
            if (!guided.Contains(offer[i].Id))
            {
                var isKept = i == 0 && offer[i].TableData.Grade == GradeType.Superior;
                if (isKept || missed.Count == 0 || !Utility.IsPassProbability(guide.AppearChance))
                    continue;
                offer[i] = MakeCandidate(missed.Dequeue());
            }
            (offer[i].IsGuide, offer[i].GuidTableId) = (true, guide.Id);
        }
    }

    /// <summary>One popup for all picks. It ends early when nothing is left to offer, or the popup is closed for the player.</summary>
    private async Task LetChoose(
        List<SquadModuleCandidate> offer, int count, int troopId, Func<List<SquadModuleCandidate>?> makeOffer, Action<SquadModuleType> take)
    {
        await Wait.NextFrame(_mode.SceneExitToken); // drawing the offer and showing it would be too much for one
        await WaitForLesson();
        await _mode.WaitForPlayer(); // he may have paused in that very frame, or killed the last enemy
        if (_mode.IsOver || _mode.IsFoughtOut)
            return;
        var tutorial = PutTutorialModule(offer);
        var popup = SpawnPopup<PopupSquadmodSelection>();
        try
        {
            await popup.Show(new PopupSquadmodSelection.Argument(_mode.ModeType, GetNames(troopId), offer, it => TryRenew(it), count));
            if (tutorial is { } lesson && !_mode.IsOver)
                Tutorials.PlayTutorial(lesson);
            while (!_mode.IsOver && await popup.WaitSelectAndGetResult().Quietly() is (false, var picked))
            {
                take(picked);
                if (tutorial is { } advice && Tutorials.PopupTutorial is { } talk && talk.IsTeaching(advice))
                    Tutorials.StopTutorial(); // he has chosen without hearing it out
                if (--count <= 0 || !TryRenew(popup))
                    break;
            }
        }
        finally
        {
            if (popup.IsAlive() && !popup.IsClose)
                await popup.Close();
        }
        if (tutorial == TutorialType.InGameSquadModule6)
            await TeachActionSkill();

        bool TryRenew(PopupSquadmodSelection open)
        {
            if (makeOffer() is not { } next)
                return false;
            open.Refresh(next);
            open.PlayAppearCellAnim();
            return true;
        }
    }

    private Dictionary<Unit, (string First, string Second)> GetNames(int troopId) =>
        (troopId > 0 ? SubUnits.Where(troop => troop.DataId == troopId).Take(1) : SubUnits.OrderBy(static troop => troop.GetSpawnIndex()))
        .ToDictionary(
            static troop => troop,
            static troop => troop.GetTroopSettings() is { PrefixNameId: { } first, SuffixNameId: { } second }
                ? (LocalizationManager.L(first), LocalizationManager.L(second))
                : (troop.Info.ActorName, ""));

    private void Report(SquadModuleType type, bool isUpgrade)
    {
        GameSystem.Mission.SetMission(MissionType.SquadModuleGet, (int)type, 1);
        if (isUpgrade && MySquadModuleSystem.Get(type) is { } info)
        {
            var message = LocalizationManager.L("levelup_message", info.TableData.Name, info.Level, info.Level + 1);
            GameSystem.Toast.SetToastMessage(message, ToastMessageType.Overlap);
        }
    }
}
