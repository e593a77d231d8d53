using Config;
using View.Lobby;

namespace UserData;

/// <summary>Levels the player, and knows whether the cloud's records were written by this machine.</summary>
public sealed class ProfileUserDataController : BaseUserDataController<ProfileUserData>
{
    public const string Unknown = "<UNKNOWN>";

    /// <summary>The name of a state in the cloud that is new to this machine, if there is one.</summary>
    private string? _news;

    private string? _postponed;

    public string CurrentId => CurrentUId;

    public string UserName => PlayerServices.Accounts.CurrentUser?.DisplayName ?? Unknown;

    /// <summary>Who is signed in now.</summary>
    public string CurrentUId => PlayerServices.Accounts.CurrentUser?.UserId ?? Unknown;

    public string UID => CurrentUId;

    public string Id => _data.Id ?? Unknown;

    /// <summary>Who was signed in when the profile was last saved.</summary>
    public string LocalUid => _data.UId ?? Unknown;

    /// <summary>No profile was found at the start of this run.</summary>
    public bool IsFirstLogin { get; set; }

    /// <summary>A copy.</summary>
    public ProfileUserData LocalData => _data.Copy();

    public ProfileUserData GetUserData => LocalData;

    /// <summary>The profile as it was last read from the cloud or written to it.</summary>
    public ProfileUserData? NetData { get; private set; }

    /// <summary>This machine goes on from the cloud's progress.</summary>
    public bool IsSynchronized => NetData != null && IsCloudOurs;

    /// <summary>As far as this machine knows, the cloud holds no progress that is new to it.</summary>
    public bool IsCloudOurs => _news == null;

    /// <summary>The cloud holds what this machine has last written or taken.</summary>
    public bool IsUploaded => NetData?.LastNetSaveTime == _data.LastNetSaveTime;

    /// <summary>The cloud has news, and the player hasn't said "later" to them.</summary>
    public bool HasToChoose => IsConnectNetwork && !IsCloudOurs && _news != _postponed;

    public int Level => _data.Level;

    public int Exp => _data.Exp;

    public Table.LevelUser LevelUserTable => _data.LevelUserTable;

    public bool IsBan => _data.IsBan;

    /// <summary>Nobody is asked twice, and nobody without a page to send him to.</summary>
    public bool CanShowReviewPopup => _data.ReviewState == ReviewState.None && LocalConfigAsset.Instance.StoreLink.Length > 0;

    public override async Task Initialize(GameSystem gameSystem, IUserDataHandler localUserDataHandler,
        IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        if (_data is not { Name.Length: > 0, DeviceName.Length: > 0, DeviceUniqueIdentifier.Length: > 0 })
        {
            _data = new ProfileUserData { Id = CurrentId, FirstLoginTime = Utility.GetTime(), LastUpdateTime = Utility.GetTime() };
            InitUserDevice();
            IsFirstLogin = true;
        }
        if (_data.UId == null || _data.Id == null)
        {
            _data.Id ??= CurrentId;
            await SaveToLocal();
        }
        await UpdateNetData();
    }

    /// <summary>Gives the things that everybody starts with.</summary>
    public override void Check()
    {
        base.Check();
        foreach (var (itemId, count) in Table.Config.GetIntDataList("DefaultItemId").Zip(Table.Config.GetIntDataList("DefaultItemCount")))
        {
            // Not by count: who has spent it all would get it again at every start.
            if (Inventory.GetItems(itemId).Count == 0)
                Inventory.AddItem(itemId, count);
        }
    }

    /// <summary>Signs the record with this machine and the signed-in player.</summary>
    public void InitUserDevice() => Sign(_data);

    /// <summary>False when the cloud doesn't answer; true also when it holds no profile.</summary>
    public async Task<bool> UpdateNetData()
    {
        if (!UserData.NetHandler.IsActive)
            await UserData.NetHandler.Initialize(); // its drive may have come after the start
        if (!IsConnectNetwork)
            return false;
        try
        {
            _news = await UserData.NetHandler.FindNews();
            NetData = await NetStore.Load<ProfileUserData>();
            NetData?.KeepWithin(new Limits("the cloud's profile"));
            return true;
        }
        catch (Exception failure) // the game starts whatever state the cloud is in
        {
            Log.Warning($"The cloud's profile can't be read: {failure.Message}");
            return false;
        }
    }

    /// <summary>He isn't asked again about the same progress until the next start. Meanwhile nothing is saved to the cloud.</summary>
    public void PostponeChoice() => _postponed = _news;

    /// <summary>The level follows at the next <see cref="CheckLevel"/>.</summary>
    public void AddExp(int exp)
    {
        _data.Exp += exp;
        Save();
    }

    /// <summary>Gives every level that the experience allows, with its rewards, and shows them.</summary>
    public async Task CheckLevel()
    {
        var rewards = new List<ItemData>();
        while (_data.CanLevelUp)
        {
            _data.Exp -= _data.MaxExp;
            _data.Level++;
            rewards.Add(new ItemData(Table.Items.GetItem(Currency.Power)!.Id, LevelUserTable.RewardPower));
            rewards.Add(new ItemData(LevelUserTable.RewardId, LevelUserTable.RewardCount));
        }
        if (rewards.Count == 0)
            return;

        var granted = GameSystem.Reward.OnRewardItem([.. rewards]);
        Save();
        if (GameSystem.Popup.Spawn<PopupBaseLevelUp>() is { } popup)
            await popup.Show(new PopupBaseLevelUp.Argument(LevelUserTable, granted));
    }

    /// <summary>For tools: no rewards are given.</summary>
    public void SetLevel(int level)
    {
        (_data.Level, _data.Exp) = (Math.Clamp(level, 0, Table.LevelUser.ItemMap.Keys.Max()), 0);
        Save();
    }

    public void SetReviewState(ReviewState state)
    {
        _data.ReviewState = state;
        Save();
    }

    /// <summary>True when that is news.</summary>
    public bool SetBan(bool isBan)
    {
        if (_data.IsBan == isBan)
            return false;
        _data.IsBan = isBan;
        Save();
        return true;
    }

    public override Task<bool> SaveToLocal() => SaveSigned(addLocalDataChanged: true);

    public override (string Path, BaseUserData Data) GetUserDataFromServer()
    {
        InitUserDevice();
        return base.GetUserDataFromServer();
    }

    public override void OnUserDataSavedToServer()
    {
        base.OnUserDataSavedToServer();
        (NetData, _news) = (_data, null);
        SaveSigned(UserData.IsLocalDataChanged(this)).Forget();
    }

    protected override ProfileUserData ReadDownloaded(string data) => Sign(base.ReadDownloaded(data));

    private ProfileUserData Sign(ProfileUserData profile)
    {
        (profile.DeviceName, profile.DeviceUniqueIdentifier) = (PlayerServices.Identity.DeviceName, PlayerServices.Identity.DeviceId);
        (profile.Name, profile.UId) = (UserName, CurrentUId);
        return profile;
    }

    private async Task<bool> SaveSigned(bool addLocalDataChanged)
    {
        if (!await SaveToLocal(Sign(_data), addLocalDataChanged))
            return false;
        Announce(LobbyEventType.ProfileUpdated);
        if (UserData.Lab.IsInit) // at the start it is loaded after the profile
            await UserData.Lab.CheckMutationUnlock();
        return true;
    }
}
