namespace InGame;

public static class DragHelper
{
    /// <summary>How to lay something that is long along x from one point to another; the angle is about the height axis.</summary>
    public static (float Angle, float Length, Vector3 Middle) GetGroundLine(Vector3 from, Vector3 to)
    {
        var way = to - from;
        var degrees = float.RadiansToDegrees(MathF.Atan2(way.Z, way.X));
        return (-(degrees < 0f ? degrees + 360f : degrees), way.Length(), (from + to) / 2f);
    }
}
