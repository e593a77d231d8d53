using Bootstrap;

namespace UserData;

/// <summary>
/// Owns one live record. An action changes it and calls <see cref="Save"/>. What is saved in one frame reaches the disk together,
/// so an action takes its price and gives its goods before its first wait.
/// </summary>
public abstract class BaseUserDataController<TData> : IUserDataController where TData : BaseUserData, new()
{
    /// <summary>Replaced by every load: don't keep it, or a part of it.</summary>
    protected TData _data = new();

    private bool _isInit;
    private GameSystem? _gameSystem;
    private IUserDataHandler? _localUserDataHandler;
    private IUserDataHandler? _netUserDataHandler;

    // An upload takes its time. If the record is saved meanwhile, the cloud's copy is old when it arrives.
    private int _saveCount;
    private int _saveCountAtHandOver;

    public GameSystem GameSystem => _gameSystem ?? throw NotInitialized();

    public UserDataSystem UserData => GameSystem.UserData;

    public bool IsInit => _isInit;

    public string? Version => _data.Version;

    public bool IsCurrentVersionData => Version == Application.Version;

    public bool IsConnectNetwork => _netUserDataHandler is { IsActive: true } && ServerConfig.IsConnectNetworkAndLogin;

    public virtual bool UseNet => true;

    public virtual bool UseLocal => true;

    protected InventorySystem Inventory => UserData.InventorySystem;

    protected RedDotUserDataController RedDot => UserData.RedDot;

    protected IUserDataHandler NetStore => _netUserDataHandler ?? throw NotInitialized();

    private IUserDataHandler LocalStore => _localUserDataHandler ?? throw NotInitialized();

    public virtual async Task Initialize(GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        _isInit = false;
        (_gameSystem, _localUserDataHandler, _netUserDataHandler) = (gameSystem, localUserDataHandler, netUserDataHandler);
        await RefreshData();
        KeepWithinLimits();
        _isInit = true;
    }

    public virtual async Task RefreshData()
    {
        if (!await LoadFromLocal())
            InitData();
    }

    /// <summary>What it mends stays of the version that wrote it: some records are of use to that one alone.</summary>
    public void KeepWithinLimits()
    {
        var limits = new Limits(GetPath());
        _data.KeepWithin(limits);
        if (limits.HasCut)
            Store(_data, addLocalDataChanged: true).Forget();
    }

    public virtual void Check() { }

    public virtual void Refresh() { }

    public string GetPath() => typeof(TData).Name;

    public void Delete()
    {
        InitData();
        Save();
    }

    /// <summary>Where nothing is stored the record is bare: it has no version and no times.</summary>
    public virtual async Task<bool> LoadFromLocal() => UseLocal && await Take(LocalStore);

    public virtual async Task<bool> LoadFromNet() => UseNet && IsConnectNetwork && await Take(NetStore);

    public virtual Task<bool> SaveToLocal() => SaveToLocal(_data, addLocalDataChanged: true);

    /// <summary>With it goes the whole account: a record alone would be of another day than the rest.</summary>
    public async Task<bool> SaveToNet(bool force)
        => UseNet && IsConnectNetwork && ((!force && !UserData.IsLocalDataChanged(this)) || await UserData.SaveToNetAllForce());

    public virtual (string Path, BaseUserData Data) GetUserDataFromServer()
    {
        _saveCountAtHandOver = _saveCount;
        _data.LastNetSaveTime = Utility.GetTime();
        return (GetPath(), _data);
    }

    public virtual void OnUserDataSavedToServer()
    {
        if (_saveCountAtHandOver == _saveCount)
            UserData.SetLocalDataChanged(this, false);
    }

    public void Validate(string data)
    {
        if (NetStore.GetDataFromJson<TData>(data).Version is { } version
            && Utility.GetVersionInt(version) > Utility.GetVersionInt(Application.Version))
            throw new LaterVersionException(version);
    }

    public virtual async Task SetUserDataFromServer(string data)
    {
        if (data.Length > 0)
            await SaveToLocal(_data = ReadDownloaded(data), addLocalDataChanged: false);
        await Initialize(GameSystem, LocalStore, _netUserDataHandler);
    }

    protected virtual TData ReadDownloaded(string data) => NetStore.GetDataFromJson<TData>(data);

    protected void InitData() => _data = new TData { Version = Application.Version, LastUpdateTime = Utility.GetTime() };

    /// <summary>It is done when the call returns, the events of an override included.</summary>
    protected void Save() => SaveToLocal().Forget();

    protected Task<bool> SaveToLocal(TData data, bool addLocalDataChanged)
    {
        data.Version = Application.Version;
        return Store(data, addLocalDataChanged);
    }

    private async Task<bool> Store(TData data, bool addLocalDataChanged)
    {
        if (!UseLocal)
            return false;

        using var hold = new WaitingScreenHold(GameSystem, this);
        data.LastUpdateTime = Utility.GetTime();
        if (!await SaveAsync(LocalStore, data))
            return false;
        _data = data;
        _saveCount++;
        UserData.SetLocalDataChanged(this, addLocalDataChanged);
        return true;
    }

    protected async Task<TData?> LoadAsync(IUserDataHandler handler)
    {
        try
        {
            Log.Info($"1. LoadAsync data : {GetPath()}");
            var data = await handler.Load<TData>();
            Log.Info("2. LoadAsync");
            return data;
        }
        catch (Exception failure)
        {
            Log.Error($"LoadAsync Error : {failure.Message}");
            throw;
        }
    }

    protected Task<bool> SaveAsync(IUserDataHandler handler, TData data)
    {
        Log.Info($"SaveAsync data : {GetPath()}, userDataHandler : {handler.GetType().Name}");
        return handler.Save(data);
    }

    /// <summary>Tells the player why not. Always false, for <c>return Refuse(…)</c>.</summary>
    protected bool Refuse(string textKey, params object[] arguments)
    {
        GameSystem.Toast.SetToastMessage(LocalizationManager.L(textKey, arguments));
        return false;
    }

    /// <summary>For what no player can cause. Always false.</summary>
    protected static bool Fail(string error)
    {
        Log.Error(error);
        return false;
    }

    /// <summary>A screen that fails on the news can't stop the action half way, between its price and its goods.</summary>
    protected void Announce(GameSystemEventType type, params object[] args) => Announce(GameSystem.GameSystemEvent, type, args);

    /// <inheritdoc cref="Announce(GameSystemEventType, object[])"/>
    protected void Announce(LobbyEventType type, params object[] args) => Announce(GameSystem.LobbyEvent, type, args);

    private static void Announce<TEvent>(EventDispatcher<TEvent> bus, TEvent type, object[] args)
    {
        try
        {
            bus.DispatchEvent(type, args);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }

    /// <param name="name">for the log</param>
    protected void DeleteIfOfAnotherVersion(string name)
    {
        if (IsCurrentVersionData)
            return;

        if (!string.IsNullOrEmpty(Version)) // a new player has none
            Log.Warning($"{name} is not current version data");
        Delete();
    }

    private async Task<bool> Take(IUserDataHandler store)
    {
        using var hold = new WaitingScreenHold(GameSystem, this);
        _data = await LoadAsync(store) ?? new TData();
        return true;
    }

    private InvalidOperationException NotInitialized() => new($"{GetType().Name} is used before it is initialised");
}
