using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>A model as a picture in the <see cref="RawImage"/> beside it. It moves while the game stands still too.</summary>
public sealed class Portrait(string model = "", string clip = "idle") : Component
{
    /// <summary>How high the picture is, in heights of the model.</summary>
    public const float HeightShown = 1.28f;

    private const float BlendShare = 0.15f;

    private CameraPicture? _picture;
    private GameObject? _shown;
    private Animator? _figure;

    /// <summary>How much more of the world it shows than a figure that stands needs.</summary>
    public float Room { get; init; } = 1f;

    /// <summary>Draws only one frame in so many: enough for what hardly moves.</summary>
    public int FramesPerPicture { get; init; } = 1;

    /// <summary>1 is the clips' own speed.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Another model takes the picture over; the same one goes over to the clip.</summary>
    public void Play(string nextModel, string nextClip)
    {
        var isSame = nextModel == model;
        (model, clip) = (nextModel, nextClip);
        if (isSame && _shown.IsAlive())
            _figure!.CrossFade(clip, BlendShare);
        else
            Clear();
    }

    protected override void OnUpdate()
    {
        // Not before now: the picture needs its size from the layout.
        if (_shown == null && model.Length > 0)
            SetUp();
        _figure?.Speed = Speed;
    }

    protected override void OnDisable() => Clear();

    protected override void OnDestroy() => Clear();

    /// <summary>A canvas is a hundred times smaller than the world.</summary>
    internal static GameObject? WorldAbove(GameObject? at)
    {
        while (at?.Transform is ElementRect)
            at = at.Parent;
        return at;
    }

    private void SetUp()
    {
        LayoutPass.RebuildAround(Object);
        _picture = CameraPicture.Make((int)Rect.Width, (int)Rect.Height);
        _shown = new GameObject(model, WorldAbove(Object));
        var kin = Kin.Of(model);
        var clips = ClipSet.Load(kin.Model)!;
        _figure = _shown.Add(new Animator { Clips = clips, IsRealTime = true });
        _figure.Play(clip);
        _shown.Add(new ModelView(kin.Model) { Tint = kin.Dye, Yaw = 38f, Lean = 0f, HasShadow = false });
        var camera = new GameObject("Camera", _shown)
            .Add(new Camera { Target = _picture, Subject = _shown, FramesPerPicture = FramesPerPicture });
        // A little before him, so that his weapon is in the picture.
        camera.Place(CameraView.LookingAt(new Vector3(0.13f, 0.5f, 0f) * clips.Height, pitch: 8f, halfHeight: clips.Height * HeightShown * Room / 2f));
        Object.Get<RawImage>()!.Texture = _picture;
    }

    private void Clear()
    {
        if (_shown.IsAlive())
        {
            _shown.SetActive(false);
            _shown.Destroy();
        }
        if (Object.Get<RawImage>() is { } image)
            image.Texture = null;
        _picture?.Dispose();
        (_shown, _figure, _picture) = (null, null, null);
    }
}
