namespace Quarnel.Engine.World;

/// <summary>
/// Shows the world, or some layers of it, from where its object stands. Cameras draw one over the other in their order.
/// </summary>
public sealed class Camera : Component
{
    private CameraView _view;
    private int _viewVersion = -1;

    /// <summary>The camera of the scene: the lowest that draws on the screen.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in VisibleWorld.Current.Cameras)
            {
                if (camera.Target == null)
                    return camera;
            }
            return null;
        }
    }

    /// <summary>Higher ones draw over lower ones.</summary>
    public int Order { get; init; }

    /// <summary>Half of what it shows from bottom to top, in world units.</summary>
    public float OrthographicSize { get; set; } = 5f;

    public float FarClip { get; set; } = 200f;

    /// <summary>The part of the screen that it fills.</summary>
    public ViewBox Viewport { get; set; } = ViewBox.Whole;

    /// <summary>The layers that it shows; none named means all.</summary>
    public string[] Layers { get; set; } = [];

    /// <summary>Shows only this object and what is below it.</summary>
    public GameObject? Subject { get; set; }

    /// <summary>Draws here instead of on the screen.</summary>
    public CameraPicture? Target { get; set; }

    /// <summary>For a <see cref="Target"/> of something that hardly moves: it is drawn only once in so many frames.</summary>
    public int FramesPerPicture { get; set; } = 1;

    /// <summary>Those that are drawn less often take turns.</summary>
    /// <param name="frame">counts those that are drawn: a fast run leaves most of the game's out</param>
    public bool IsDue(int frame) => FramesPerPicture <= 1 || (frame + CreationNumber) % FramesPerPicture == 0;

    /// <summary>Laid over what is there already, before this camera draws: dims the world behind a few lit figures.</summary>
    public Color Veil { get; set; } = Color.Clear;

    public CameraView View
    {
        get
        {
            if (_viewVersion != Transform.Version)
            {
                _viewVersion = Transform.Version;
                _view = new CameraView(Transform.Position, Transform.Rotation, 0f, 0f);
            }
            var aspect = Target?.Aspect ?? (ScreenSpace.Aspect * Viewport.Width / Viewport.Height);
            return _view with { HalfHeight = OrthographicSize, Aspect = aspect };
        }
    }

    /// <summary>Puts it where the battle is seen as meant, or another point in the same way.</summary>
    public Camera Place(CameraView view)
    {
        Transform.Position = view.Position;
        Transform.Rotation = view.Rotation;
        OrthographicSize = view.HalfHeight;
        return this;
    }

    public bool Shows(GameObject thing)
    {
        if (Layers.Length > 0 && Array.IndexOf(Layers, thing.Layer) < 0)
            return false;
        if (Subject == null)
            return true;
        for (var at = thing; at != null; at = at.Parent)
        {
            if (at == Subject)
                return true;
        }
        return false;
    }

    protected override void OnEnable() => VisibleWorld.Current.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Remove(this);
}
