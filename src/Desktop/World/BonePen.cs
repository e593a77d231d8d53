/*
 * Hands a shader three vectors per bone, posed by the model's skeleton or, where it has none, a
 * single bone that moves nothing.
 */
using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Tells shaders how the bones of a model stand.</summary>
internal sealed class BonePen
{
    private static readonly Vector4[] Still = [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ];

    /// <summary>
    /// Used again by each call: beyond the current skeleton's bones it may still hold those of a
    /// larger one, so only the filled part is sent.
    /// </summary>
    private readonly Vector4[] _bones = new Vector4[Skeleton.MostBones * 3];

    public void Set(Shader shader, Model model, IPose? pose)
    {
        if (model.Skeleton is not { } skeleton)
        {
            shader.Set("bones", Still);
            return;
        }
        skeleton.Pose(pose, _bones);
        shader.Set("bones", _bones.AsSpan(0, skeleton.Count * 3));
    }
}
