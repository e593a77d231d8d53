using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

/// <summary>Stands for an object whose spawning may still be under way.</summary>
public class AddressableHolder
{
    /// <summary>None for an object that was at hand.</summary>
    private readonly TaskCompletionSource? _spawned;

    private GameObject? _result;
    private int? _lifeNumber;

    /// <summary>For an object at hand: the callback runs at once.</summary>
    public AddressableHolder(GameObject result, Action<GameObject>? callback)
    {
        Hold(result);
        callback?.Invoke(result);
    }

    /// <summary>For an object to come: the callback runs with it before the holder has it.</summary>
    public AddressableHolder(Task<GameObject?> pending, Action<GameObject>? callback, CancellationToken ended = default)
    {
        _spawned = new TaskCompletionSource();
        WaitForResult(pending, callback, ended).Forget();
    }

    public bool TryGetResult([NotNullWhen(true)] out GameObject? result)
    {
        result = GetResult();
        return result != null;
    }

    /// <summary>The object, as long as it exists and the pool hasn't given it to somebody else.</summary>
    public GameObject? GetResult() => _result.IsAlive() && LifeNumberOf(_result) is { } life && life == _lifeNumber ? _result : null;

    /// <summary>Returns the object to the pool, as soon as there is one.</summary>
    public void Destroy() => DestroyAsync().Forget();

    public async Task DestroyAsync()
    {
        if (_spawned != null)
            await _spawned.Task;
        PoolService.PushToPool(GetResult());
        _result = null;
    }

    private async Task WaitForResult(Task<GameObject?> pending, Action<GameObject>? callback, CancellationToken ended)
    {
        try
        {
            var made = await pending;
            if (ended.IsCancellationRequested)
            {
                made?.Destroy(); // cancelled too late to stop it: nobody would own it
                return;
            }
            if (made == null)
                return;
            callback?.Invoke(made);
            Hold(made);
        }
        finally
        {
            _spawned!.SetResult(); // also after a failure, or whoever wants to destroy it would wait for ever
        }
    }

    private void Hold(GameObject made) => (_result, _lifeNumber) = (made, LifeNumberOf(made));

    /// <summary>None while it waits in the pool.</summary>
    private static int? LifeNumberOf(GameObject made)
        => made.Get<PoolableGameObject>() is { } pooled ? pooled.IsInUse ? pooled.LifeNumber : null : 0;
}
