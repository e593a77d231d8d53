using Quarnel.Engine.Animation;
using Quarnel.Engine.World;

namespace Quarnel.Gallery;

/// <summary>A model as a picture in the interface, playing one clip.</summary>
internal sealed class Portrait(string model, string clip = "idle") : Component
{
    private CameraPicture? _picture;

    protected override void OnStart()
    {
        LayoutPass.RebuildAround(Object);
        var size = Rect.Size;
        _picture = CameraPicture.Make((int)size.X, (int)size.Y);
        var shown = new GameObject(model, WorldAbove(Object));
        var clips = ClipSet.Load(model)!;
        shown.Add(new Animator { Clips = clips }).Play(clip);
        shown.Add(new ModelView(model) { Yaw = 38f, Lean = 0f, HasShadow = false });
        var camera = new GameObject("Camera", shown).Add(new Camera { Target = _picture, Subject = shown });
        // A little before him, so that his weapon is in the picture.
        camera.Place(CameraView.LookingAt(new Vector3(0.13f, 0.5f, 0f) * clips.Height, pitch: 8f, halfHeight: clips.Height * 0.64f));
        Object.Get<RawImage>()!.Texture = _picture;
    }

    /// <summary>A canvas is a hundred times smaller than the world.</summary>
    private static GameObject? WorldAbove(GameObject? at)
    {
        while (at?.Transform is ElementRect)
            at = at.Parent;
        return at;
    }

    protected override void OnDestroy() => _picture?.Dispose();
}
