using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>What the player says when he is asked which progress is to stay.</summary>
public enum Answer
{
    Mine,
    Theirs,

    /// <summary>A click beside the question.</summary>
    Later,
}

/// <summary>What the player does between one start of the game and its end, and what becomes of his progress meanwhile.</summary>
public sealed class Life(Annals annals, Chance chance)
{
    private const double LongestSeconds = 200;

    private static Type[]? _records;

    private readonly Dictionary<Type, string> _texts = [];
    private Machine _machine = null!;
    private List<string> _faults = null!;

    /// <summary>The state that he has chosen, or made: the machine may go over to no other.</summary>
    private int? _chosen;

    /// <summary>He has said "later", so the cloud must stay as it is.</summary>
    private bool _isUndecided;

    private bool _isNewcomer;
    private bool _isActing;

    /// <summary>It dies in that frame.</summary>
    public int? LastFrame { get; set; }

    /// <summary>It dies with that write to the cloud.</summary>
    public int? LastWrite { get; init; }

    public int Deeds { get; init; }

    /// <summary>Without it he says anything.</summary>
    public Answer? Answer { get; init; }

    /// <summary>He sees to it that his progress is in the cloud at the end.</summary>
    public bool IsSaving { get; init; }

    /// <summary>The states that have reached the cloud.</summary>
    public HashSet<int> Uploaded { get; } = [];

    public List<string> Story { get; } = [];

    private static GameSystem Game => GameSystem.Instance;

    private static UserDataSystem Records => Game.UserData;

    private static int CurrentState => Annals.FindState(Books.TextOf(typeof(ProfileUserData))) ?? Annals.Blank;

    /// <summary>The records that go with the account.</summary>
    private static Type[] Traveling => _records ??=
    [
        .. from record in typeof(BaseUserData).Assembly.GetTypes()
           join keeper in Records.AllControllers.Where(static it => it.UseNet) on record.Name equals keeper.GetPath()
           select record,
    ];

    public void Begin(Machine machine, MortalCloud cloud, List<string> faults)
    {
        (_machine, _faults) = (machine, faults);
        _machine.State = CurrentState;
        _isNewcomer = _machine.State == Annals.Blank;
        cloud.Written += HandleUpload;
        Story.Add($"has {_machine.State}");
    }

    public async Task Play()
    {
        for (var deeds = Deeds; Time.RealNow < LongestSeconds; await Wait.Frames(chance.Between(1, 6)))
        {
            if (Game.InGameScene != null)
                return; // a newcomer's first battle: he waits until his progress has come
            if (ObjectTree.Current.Find<PopupConnectionLocalData>() is { IsShown: true } question)
                await Decide(question);
            else if (!Whereabouts.IsInLobby)
                continue;
            else if (deeds-- > 0)
                await Act();
            else if (IsSaving && deeds == -1)
                await Save();
            else
                return;
        }
        _faults.Add($"The game doesn't get on, at {Whereabouts.Screen}");
    }

    /// <summary>Before the disk hears of the frame.</summary>
    public void CloseFrame()
    {
        if (!GameSystem.IsCreated || !Game.IsInitialized)
            return;
        var state = CurrentState;
        if (state != _machine.State)
            GoOverTo(state);
        foreach (var record in Traveling)
        {
            var text = Books.TextOf(record);
            if (ReferenceEquals(_texts.GetValueOrDefault(record), text))
                continue;
            _texts[record] = text;
            annals.Note(state, record, text);
        }
    }

    private static Task Press(string name) =>
        Sight.FindClickable(it => it.Name == name) is { } way ? Hand.Click(way.Point) : Task.CompletedTask;

    private void HandleUpload(string json)
    {
        if (Annals.FindState(json) is not { } state)
            return;
        if (_isUndecided)
            _faults.Add($"The {_machine.Name} writes state {state} to the cloud, though the player has put off his answer");
        if (Uploaded.Add(state))
            Story.Add($"uploads {state}");
    }

    private void GoOverTo(int state)
    {
        if (state != _chosen && !_isNewcomer)
            _faults.Add($"The {_machine.Name} goes from state {_machine.State} to {state}, and nobody was asked");
        var others = Traveling.Where(record => !annals.WasSo(state, record, Books.TextOf(record))).Select(static it => it.Name).ToList();
        if (others.Count > 0 && !_isActing && state != Annals.Blank)
            _faults.Add($"The {_machine.Name} takes state {state}, which never had such {string.Join(", ", others)}");
        _machine.State = state;
        _texts.Clear();
        Story.Add($"{(_isActing ? "makes" : "takes")} {state}");
    }

    private async Task Decide(PopupConnectionLocalData question)
    {
        var (mine, theirs) = (CurrentState, Records.Profile.NetData is { Level: > 0 } net ? net.Exp : Annals.Blank);
        var answer = mine == Annals.Blank ? Playtest.Answer.Theirs : Answer ?? chance.Of(Enum.GetValues<Answer>());
        Story.Add($"is asked {mine} or {theirs}{(annals.Contains(mine, theirs) ? " (needlessly)" : "")}: {answer}");
        if (answer == Playtest.Answer.Mine)
            annals.GiveUp(theirs, mine);
        if (answer == Playtest.Answer.Theirs)
            annals.GiveUp(mine, theirs);
        _chosen = answer == Playtest.Answer.Theirs ? theirs : null;
        _isUndecided = answer == Playtest.Answer.Later;
        if (!IsSaving && chance.OneIn(3))
            LastFrame = chance.Between(4, 12); // in the exchange

        await Wait.RealSeconds(2.5f); // before that a click beside it doesn't count
        await (answer switch
        {
            Playtest.Answer.Mine => Press("localSaveButton"),
            Playtest.Answer.Theirs => Press("netSaveButton"),
            _ => Hand.Click(Vector2.One),
        });
        for (var frames = 0; question.IsAlive() && question.IsShown && frames < 20; frames++)
            await Wait.NextFrame();
    }

    private async Task Act()
    {
        switch (chance.Between(1, 8))
        {
            case <= 3:
                await ReturnFromBattle();
                break;
            case 4:
                ToggleSaving();
                break;
            default:
                MakeProgress();
                break;
        }
    }

    /// <summary>Changes most records at once, so that none can be of another state unnoticed.</summary>
    private void MakeProgress()
    {
        _isActing = true;
        _chosen = annals.AddDeed(_machine.State);
        Records.Profile.AddExp(_chosen.Value - Records.Profile.Exp);
        foreach (var goods in Table.Items.ItemMap.Values.GroupBy(static it => Records.InventorySystem.GetInventoryController(it.Id)))
        {
            if (goods.Key is { UseNet: true, ItemType: not ItemType.Unlock } inventory)
                inventory.Add(new ItemData(chance.Of([.. goods]).Id, 1));
        }
        foreach (var troop in Records.Troops.TroopDataList)
            Records.Troops.AddExp(1, troop.TroopId);
        CloseFrame();
        _isActing = false;
    }

    private static async Task ReturnFromBattle()
    {
        LoadingScene.LeadToLobby().Forget();
        await Wait.Until(static () => Game.GetCurrentScene() is LoadingScene);
    }

    /// <summary>In the settings.</summary>
    private static void ToggleSaving()
    {
        (Game.Popup.Get<PopupSettings>() ?? Game.Popup.Spawn<PopupSettings>())!.Show().Forget();
        ObjectTree.Current.Find<SaveDataButtonView>()!.OnClick().Forget();
    }

    private async Task Save()
    {
        if (!Records.GameSettings.Data.IsAutoSaveOn)
            ToggleSaving();
        else
            await ReturnFromBattle();
    }
}
