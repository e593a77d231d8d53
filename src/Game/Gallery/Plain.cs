namespace Quarnel.Gallery;

/// <summary>An empty floor with a square for each world unit, seen as a battle is.</summary>
internal static class Plain
{
    /// <summary>Answers the canvas for captions.</summary>
    public static GameObject Build(GameObject page)
    {
        new GameObject("Camera", page).Add<Camera>().Place(CameraView.Battle);
        new GameObject("Ground", page).Add(new GroundView(GroundView.Plain));
        var canvas = new GameObject("Canvas", page, isElement: true);
        canvas.Add<Canvas>();
        return canvas;
    }
}
