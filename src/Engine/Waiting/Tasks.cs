namespace Quarnel.Engine;

public static class Tasks
{
    /// <summary>Lets a method run on by itself; a failure is logged, a cancellation is none.</summary>
    public static void Forget(this Task task)
    {
        if (!task.IsCompletedSuccessfully)
            _ = LogFailure(task);
    }

    public static void Forget(this ValueTask task)
    {
        if (task.IsCompletedSuccessfully)
            task.GetAwaiter().GetResult();
        else
            task.AsTask().Forget();
    }

    public static void Forget<T>(this ValueTask<T> task) => task.AsTask().Forget();

    /// <summary>Ends without throwing when cancelled; the answer is whether it was.</summary>
    public static async ValueTask<bool> Quietly(this ValueTask task)
    {
        try
        {
            await task;
            return false;
        }
        catch (OperationCanceledException)
        {
            return true;
        }
    }

    /// <inheritdoc cref="Quietly(ValueTask)"/>
    public static ValueTask<bool> Quietly(this Task task) => new ValueTask(task).Quietly();

    /// <summary>The pair (was it cancelled, its result) in place of an exception.</summary>
    public static async ValueTask<(bool IsCancelled, T? Result)> Quietly<T>(this Task<T> task)
    {
        try
        {
            return (false, await task);
        }
        catch (OperationCanceledException)
        {
            return (true, default);
        }
    }

    private static async Task LogFailure(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // whoever cancelled knows
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }
}
