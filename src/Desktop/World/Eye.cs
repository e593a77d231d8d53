using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>A camera's view as the graphics card wants it.</summary>
internal readonly struct Eye
{
    public Eye(CameraView view, float far)
    {
        View = view;
        DepthOfUnit = 2f / far;
        var (right, up, forward) = (view.Right / (view.HalfHeight * view.Aspect), view.Up / view.HalfHeight, view.Forward * 2f / far);
        ToScreen = new Matrix4x4(
            right.X, up.X, forward.X, 0f,
            right.Y, up.Y, forward.Y, 0f,
            right.Z, up.Z, forward.Z, 0f,
            -Vector3.Dot(view.Position, right), -Vector3.Dot(view.Position, up), -Vector3.Dot(view.Position, forward) - 1f, 1f);
    }

    public CameraView View { get; }

    /// <summary>How much the depth on the screen changes over one world unit.</summary>
    public float DepthOfUnit { get; }

    /// <summary>Points are multiplied from the left.</summary>
    public Matrix4x4 ToScreen { get; }

    /// <summary>Whether anything within that distance of the point can be seen.</summary>
    public bool Sees(Vector3 point, float reach)
    {
        var at = View.Project(point);
        return MathF.Abs(at.X) < 1f + (reach / (View.HalfHeight * View.Aspect)) && MathF.Abs(at.Y) < 1f + (reach / View.HalfHeight);
    }
}
