namespace Quarnel.Engine;

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}

/// <summary>Whose records the cloud keeps.</summary>
public sealed record CloudUser(string UserId, string DisplayName);

/// <summary>Signs the player in: first to the service that knows players, then with its access code to the cloud.</summary>
public interface IAccounts
{
    /// <summary>Signed in to the cloud, now or since an earlier run.</summary>
    CloudUser? CurrentUser { get; }

    /// <summary>Tries without asking the player.</summary>
    void Authenticate(Action<SignInStatus> answer);

    /// <summary>Asks the player.</summary>
    void AuthenticateManually(Action<SignInStatus> answer);

    Task<string> RequestAccessCode();

    Task SignIn(string accessCode);
}

/// <summary>The one account of this machine: always there, offline too.</summary>
public sealed class LocalAccounts(Identity identity) : IAccounts
{
    public CloudUser? CurrentUser { get; } = new(identity.AccountId, identity.PlayerName);

    public void Authenticate(Action<SignInStatus> answer) => answer(SignInStatus.Success);

    public void AuthenticateManually(Action<SignInStatus> answer) => answer(SignInStatus.Success);

    public Task<string> RequestAccessCode() => Task.FromResult(identity.AccountId);

    public Task SignIn(string accessCode) => Task.CompletedTask;
}
