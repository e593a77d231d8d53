namespace Scene;

public abstract partial class InGameScene<TSceneData>
{
    /// <summary>While something else moves the camera.</summary>
    protected bool _isLockCameraMove;

    private Vector3? _mainCameraPosition;
    private Tween? _shakeTween;
    private float _currentPower;
    private double _endShakeTime;

    /// <summary>For whoever moves the camera himself: nothing shakes it until he lifts the lock, and then around its new place.</summary>
    protected void TakeCamera()
    {
        _shakeTween?.Kill(complete: true);
        (_mainCameraPosition, _isLockCameraMove) = (null, true);
    }

    public void ShakeCamera(ShakeCameraPower power)
    {
        var (duration, strength) = power switch
        {
            ShakeCameraPower.Small => (0.2f, 0.2f),
            ShakeCameraPower.Medium => (0.3f, 0.4f),
            ShakeCameraPower.Large => (0.6f, 0.6f),
            _ => throw new ArgumentOutOfRangeException(nameof(power), power, null),
        };
        ShakeCamera(duration, strength);
    }

    /// <summary>A weaker shake never interrupts a stronger one, an equal one only one that is half over.</summary>
    public void ShakeCamera(float duration, float power)
    {
        if (_isLockCameraMove || power < _currentPower || (power == _currentPower && _endShakeTime > Time.Now + (duration / 2f)))
            return;
        _endShakeTime = Time.Now + duration;
        _shakeTween?.Kill(complete: true);
        var rest = _mainCameraPosition ??= MainCamera.Transform.Position;
        _currentPower = power;
        _shakeTween = Tween.Shake(MainCamera.Transform, duration, new Vector3(power))
            .OnComplete(() => (MainCamera.Transform.Position, _currentPower, _shakeTween) = (rest, 0f, null));
    }
}
