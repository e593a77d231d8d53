/*
 * Runs a cloud transfer and reports success as a bool, turning both a false result and an
 * exception into a toast.
 */
using UserData;

namespace View.Lobby;

internal static class CloudTransfer
{
    /// <summary>A transfer that the player asked for: however it fails, he is told.</summary>
    public static async Task<bool> Try(Func<Task<bool>> transfer, string failureKey)
    {
        // A cancellation isn't caught: it goes on to the caller without a toast.
        try
        {
            if (await transfer())
                return true;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Warning($"The cloud failed: {failure.Message}");
            if (failure is LaterVersionException)
                failureKey = LaterVersionException.TextKey;
        }

        GameSystem.Instance.Toast.SetToastMessage(LocalizationManager.L(failureKey));
        return false;
    }
}
