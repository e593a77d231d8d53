namespace Bootstrap;

/// <summary>Signs the player in. Without it the game runs on this machine's records alone.</summary>
public class Login
{
    private const string EventPrefix = "login_local_";

    /// <summary>One try without the player and one with him count; whatever the third answer is, it comes too late.</summary>
    private const int LastAnswer = 3;

    public bool LoginSuccess { get; private set; }

    /// <summary>Who knows the signed-in player's id.</summary>
    public IAccounts AuthInstance => PlayerServices.Accounts;

    /// <summary>The answer is <see cref="LoginSuccess"/>; it doesn't say that the cloud took the player in.</summary>
    public async Task<bool> StartLogin()
    {
        LoginSuccess = false;
        await Wait.NextFrame();
        Send("start");

        LoginSuccess = await Authenticate();
        if (LoginSuccess && ServerConfig.IsConnectNetwork)
            await SignInToCloud();
        Send($"finish_{LoginSuccess}");
        return LoginSuccess;
    }

    private static void Send(string step) => EventLog.SendEvent(EventPrefix + step);

    private Task<bool> Authenticate()
    {
        var answered = new TaskCompletionSource<bool>();
        var answers = 0;
        AuthInstance.Authenticate(HandleAnswer);
        return answered.Task;

        void HandleAnswer(SignInStatus status)
        {
            if (++answers == LastAnswer)
            {
                answered.TrySetResult(false);
                Send("failed");
                return;
            }
            Send(status.ToString().ToLowerInvariant());
            if (status == SignInStatus.Success)
            {
                answered.TrySetResult(true);
                Log.Info("Success to login");
                return;
            }
            AuthInstance.AuthenticateManually(HandleAnswer);
            Log.Info($"Failed to login {answers}");
        }
    }

    private async Task SignInToCloud()
    {
        var isSignedIn = false;
        try
        {
            var code = await AuthInstance.RequestAccessCode();
            Send("request_server_side_access_success");
            await AuthInstance.SignIn(code);
            isSignedIn = AuthInstance.CurrentUser != null;
            Log.Info("Sign-in completed");
        }
        catch (OperationCanceledException)
        {
            Log.Warning("Sign-in canceled.");
        }
        catch (Exception failure) // offline play is always possible
        {
            Log.Warning($"Sign-in encounted an error. {failure.Message}");
        }
        Log.Info(isSignedIn ? $"{AuthInstance.CurrentUser!.DisplayName} signed in" : "Sign-in failed");
        Send($"folder_{isSignedIn}");
    }
}
