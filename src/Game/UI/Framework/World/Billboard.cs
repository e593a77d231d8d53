namespace Quarnel;

/// <summary>Turns its object to the player: once, or all the time.</summary>
public sealed class Billboard(bool update = false) : Component
{
    private readonly bool _update = update;

    private Transform? mainCam;

    public void ToBillboard()
    {
        if (mainCam is { Object.IsDestroyed: false })
            Transform.Rotation = mainCam.Rotation;
    }

    /// <summary>Looks for the camera anew, in the next frame.</summary>
    public void SettingForEditor() => StartRoutine(CoDelayEditor());

    protected override void OnCreate() => FaceCamera();

    protected override void OnLateUpdate()
    {
        if (_update)
            ToBillboard();
    }

    private IEnumerator<RoutineStep> CoDelayEditor()
    {
        yield return RoutineStep.NextFrame;
        FaceCamera();
    }

    private void FaceCamera()
    {
        mainCam = Camera.Main?.Transform;
        ToBillboard();
    }
}
