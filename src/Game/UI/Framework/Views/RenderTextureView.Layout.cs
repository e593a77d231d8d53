using static Quarnel.Kit;

namespace View;

public partial class RenderTextureView<TData>
{
    // Where no scene's camera looks.
    private static readonly Vector3 FarAway = new(0f, -100_000f, 0f);

    protected RawImage _rawImgRenderTexture = null!;
    protected Camera _renderCamera = null!;
    protected GameObject _goModelRoot = null!;
    protected GameObject _goStudioRoot = null!;

    /// <summary>Size of the picture; 0: as large as the view.</summary>
    protected int _renderTextureWidth;
    protected int _renderTextureHeight;

    /// <summary>Covers the view with the picture and sets up the studio, in which the canvas's scale is undone.</summary>
    /// <param name="middle">The height of the model at which the camera looks.</param>
    /// <param name="pitch">How far the camera looks down, in degrees.</param>
    protected void BuildStudio(float middle, float pitch = 8f)
    {
        Empty().As(out _rawImgRenderTexture).Cover().AddTo(Object);
        _goStudioRoot = new GameObject("Studio", Object)
        {
            Transform = { LocalPosition = FarAway, LocalScale = new Vector3(1f / Canvas.WorldUnits) },
        };
        _goModelRoot = new GameObject("Model", _goStudioRoot);
        var view = CameraView.LookingAt(Vector3.UnitY * middle, pitch, halfHeight: 1f);
        var stand = new GameObject("Camera", _goStudioRoot);
        (stand.Transform.LocalPosition, stand.Transform.LocalRotation) = (view.Position, view.Rotation);
        _renderCamera = stand.Add(new Camera { Subject = _goStudioRoot, Enabled = false }); // without a picture it would draw on the screen
    }
}
