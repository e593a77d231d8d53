namespace Quarnel.Playtest;

/// <summary>One of the player's machines.</summary>
public sealed class Machine(string name, Annals annals, List<string> faults) : IDisposable
{
    /// <summary>Few, for much has to happen in many lives.</summary>
    private const float FrameSeconds = 0.5f;

    private const int Plenty = 1000;

    private readonly Profile _profile = new();
    private readonly List<Profile> _backups = [];

    public string Name => name;

    /// <summary>The shared folder that its player has named last.</summary>
    public string Cloud { get; set; } = "";

    /// <summary>What it holds of the player's account.</summary>
    public int State { get; set; } = Annals.Blank;

    /// <summary>From the game's start until it is closed, or dies.</summary>
    public void Start(Life life, string cloudFolder, int seed, DateTime now)
    {
        using var remains = new Profile();
        var (hasDied, onDisk) = (false, State);
        using (var session = new Session(_profile, seed, faults) { HasIntro = true, StartTime = now, FrameSeconds = FrameSeconds })
        {
            var cloud = new MortalCloud(cloudFolder) { LastWrite = life.LastWrite };
            cloud.Died += Die;
            PlayerServices.Cloud = new FolderCloud(cloud);
            life.Begin(this, cloud, faults);
            onDisk = State;
            FrameLoop.Current.AfterFrame.Subscribe(() =>
            {
                life.CloseFrame();
                if (life.LastFrame-- == 0)
                    Die();
                if (!hasDied)
                    onDisk = State;
            });
            session.Play(life.Play);
        }
        if (hasDied)
        {
            Restore(remains);
            State = onDisk;
        }

        // The disk hasn't heard of this frame yet.
        void Die()
        {
            if (!hasDied)
                _profile.CopyTo(remains.Folder);
            hasDied = true;
            Log.Sink = static (_, _) => { }; // what it says now nobody hears
            life.Story.Add("dies");
            Application.Quit();
        }
    }

    /// <summary>Gives it progress of its own.</summary>
    public void GrowUp()
    {
        using var session = new Session(_profile, seed: 1, faults) { HasIntro = true, FrameSeconds = FrameSeconds };
        session.Play(() =>
        {
            var records = GameSystem.Instance.UserData;
            records.Tutorial.AddClearedTutorial(TutorialType.All);
            records.GameSettings.SetAutoSave(true);
            TestGrownLobbySceneLoader.Grow(records, new TestSetup { Level = int.MaxValue });
            foreach (var currency in Table.CurrencyAutoCharge.ItemMap.Keys)
                records.InventorySystem.AddItem(Table.Items.GetItem(currency)!.Id, Plenty); // it refills no more: only deeds change the account
            records.Profile.AddExp(State = annals.AddDeed(Annals.Blank));
            return Task.WhenAll(records.AllControllers.Select(static it => it.SaveToLocal()));
        });
    }

    public void BackUp()
    {
        _backups.Add(new Profile());
        _profile.CopyTo(_backups[^1].Folder);
    }

    /// <summary>The player puts an old profile back.</summary>
    /// <returns>false when he has none</returns>
    public bool TryGoBack(Chance chance)
    {
        if (_backups.Count > 0)
            Restore(chance.Of(_backups));
        return _backups.Count > 0;
    }

    public void Dispose()
    {
        _profile.Dispose();
        _backups.ForEach(static it => it.Dispose());
    }

    private void Restore(Profile copy)
    {
        Directory.Delete(_profile.Folder, recursive: true);
        copy.CopyTo(_profile.Folder);
    }
}
