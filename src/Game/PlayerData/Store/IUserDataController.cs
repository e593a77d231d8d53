namespace UserData;

/// <summary>The keeper of one record, as the systems that start, upload and download all records see it.</summary>
public interface IUserDataController
{
    /// <summary>False for a record that stays on this machine.</summary>
    bool UseNet { get; }

    bool UseLocal { get; }

    /// <summary>Loads this machine's copy: at the start, and again after every download.</summary>
    Task Initialize(GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler);

    /// <summary>After each load, and before each <see cref="Refresh"/>, for the clock may have been set back meanwhile.</summary>
    void KeepWithinLimits();

    /// <summary>When all records are loaded.</summary>
    void Check();

    /// <summary>At every scene's enter.</summary>
    void Refresh();

    /// <summary>Begins the record anew.</summary>
    void Delete();

    Task<bool> SaveToLocal();

    /// <summary>True when the cloud's copy is current afterwards.</summary>
    Task<bool> SaveToNet(bool force);

    Task<bool> LoadFromNet();

    /// <summary>The record's key.</summary>
    string GetPath();

    /// <summary>Hands the live record over for an upload of all records.</summary>
    (string Path, BaseUserData Data) GetUserDataFromServer();

    /// <summary>Throws when the text is not a record of its kind, or of a later version. Changes nothing.</summary>
    void Validate(string data);

    /// <summary>Takes a downloaded record; with an empty text, what this machine holds.</summary>
    Task SetUserDataFromServer(string data);

    /// <summary>What <see cref="GetUserDataFromServer"/> handed over has arrived.</summary>
    void OnUserDataSavedToServer();
}
