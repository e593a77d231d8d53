namespace View;

public static class ViewHelper
{
    /// <summary>Where on the scene's canvas a point of the world is seen; false before there is a scene.</summary>
    public static bool TryGetWorldToCanvasPosition(Vector3 worldPosition, out Vector2 uiPosition)
    {
        uiPosition = default;
        if (GameSystem.Instance.GetCurrentScene() is not { } scene)
            return false;
        var position = scene.UIRootCanvas.Transform.ToLocal(Canvas.PositionOf(worldPosition, scene.MainCamera));
        uiPosition = new Vector2(position.X, position.Y);
        return true;
    }
}
