namespace InGame.System;

/// <summary>Owns the speed of game time: the product of all named multipliers and a base scale that moves in real time.</summary>
public class TimeScaleSystem : BaseSystem
{
    /// <summary>The slowest that a battle runs at by itself. What leaves the player time to react is measured at that.</summary>
    public const float BattleSpeed = 1.2f;

    private const float SecondsToStop = 0.3f;

    private readonly Dictionary<string, float> _timeMultiplier = [];
    private readonly List<object> _isLock = [];

    private float _timeScale = 1f;
    private Routine? _coTimeScale;

    public override Task Initialize(GameSystem gameSystem)
    {
        _timeScale = 1f;
        return base.Initialize(gameSystem);
    }

    /// <summary>Every scene starts at normal speed, whatever the last one left behind.</summary>
    public override Task Release()
    {
        StopChange();
        _timeMultiplier.Clear();
        _isLock.Clear(); // a popup that closes with its scene unlocks too late
        SetTimeScale(1f);
        return base.Release();
    }

    /// <summary>Moves the base scale evenly to its target, in real time. Refused while anybody holds a lock.</summary>
    public void SetTimeScale(float target, float duration)
    {
        if (_isLock.Count > 0)
        {
            Log.Info("SetTimeScale : Lock");
            return;
        }
        Log.Info($"SetTimeScale : Enter {target}");
        if (_coTimeScale != null)
        {
            Log.Info($"SetTimeScale : StopCoroutine {target}");
            StopChange();
        }
        _coTimeScale = GameSystem.StartRoutine(CoTimeScale(target, duration));
    }

    /// <summary>At once, whoever holds a lock.</summary>
    public void SetTimeScale(float scale)
    {
        _timeScale = scale;
        ApplyTimeScale();
    }

    /// <summary>A key can lock several times; each lock needs an unlock of its own.</summary>
    public void SetLock(object key) => _isLock.Add(key);

    public void SetUnlock(object key) => _isLock.Remove(key);

    /// <summary>For a lesson: time comes to rest, and only <see cref="Restart"/> lets it go on.</summary>
    public void Stop(object key)
    {
        SetTimeScale(0f, SecondsToStop);
        SetLock(key); // only now, or it would refuse the stop itself
    }

    public void Restart(object key)
    {
        SetUnlock(key);
        SetTimeScale(1f, SecondsToStop);
    }

    public void SetTimeMultiplier(string key, float value)
    {
        _timeMultiplier[key] = value;
        ApplyTimeScale();
    }

    public void RemoveTimeMultiplier(string key)
    {
        _timeMultiplier.Remove(key);
        ApplyTimeScale();
    }

    public float GetMultiplierValue()
    {
        var product = 1f;
        foreach (var (_, value) in _timeMultiplier)
            product *= value;
        return product;
    }

    public void ApplyTimeScale() => Time.Scale = GetMultiplierValue() * _timeScale;

    private IEnumerator<RoutineStep> CoTimeScale(float target, float duration)
    {
        Log.Info($"SetTimeScale : StartCoroutine {target}");
        var start = _timeScale;
        var elapsed = 0f;
        while (elapsed <= duration)
        {
            elapsed += Time.RealDelta;
            var share = duration > 0f ? Math.Clamp(elapsed / duration, 0f, 1f) : 1f;
            SetTimeScale(start + (share * (target - start)));
            yield return RoutineStep.NextFrame;
        }
        SetTimeScale(target);
        _coTimeScale = null;
        Log.Info($"SetTimeScale : EndCoroutine {target}");
    }

    private void StopChange()
    {
        GameSystem.Coroutine.StopCoroutine(_coTimeScale);
        _coTimeScale = null;
    }
}
