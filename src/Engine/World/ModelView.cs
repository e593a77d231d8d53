using System.Numerics;
using Quarnel.Engine.Animation;

namespace Quarnel.Engine.World;

/// <summary>Whose light falls on a model: sides are told apart by it in a crowd.</summary>
public enum ModelLight
{
    Squad,
    Enemy,

    /// <summary>That of the place, as on the ground.</summary>
    Neutral,
}

/// <summary>Shows a model where its object is, in the pose that an <see cref="IPose"/> on the same object gives.</summary>
public sealed class ModelView : Component
{
    private ClipSet? _clips;
    private string _model = "";
    private Matrix4x4 _matrix;
    private int _matrixVersion = -1;
    private (float Yaw, float Lean)? _stance;

    public ModelView() { }

    public ModelView(string model) => Model = model;

    /// <summary>The address below <c>models</c>.</summary>
    public string Model
    {
        get => _model;
        set
        {
            if (_model == value)
                return;
            _model = value;
            _clips = null;
            _matrixVersion = -1;
        }
    }

    /// <summary>Without one the model stands as it was built.</summary>
    public IPose? Pose { get; set; }

    public ModelLight Light { get; set; }

    /// <summary>The colour of eyes and lamps, for a figure that has changed sides; clear leaves the model's own.</summary>
    public Color Lamps { get; set; } = Color.Clear;

    /// <summary>Multiplies the model's own colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Added to the lit colour: black changes nothing.</summary>
    public Color Flash { get; set; } = Color.Black;

    /// <summary>Below 1 what lies behind shines through.</summary>
    public float Opacity { get; set; } = 1f;

    /// <summary>0 is whole, 1 is gone; in between it falls to ashes.</summary>
    public float Dissolve { get; set; }

    /// <summary>1 takes all colour away.</summary>
    public float Greyscale { get; set; }

    /// <summary>A bright line around the figure, to point it out; clear draws none.</summary>
    public Color Outline { get; set; } = Color.Clear;

    /// <summary>In world units.</summary>
    public float OutlineWidth { get; set; } = 0.05f;

    public bool HasShadow { get; set; } = true;

    public bool IsHidden { get; set; }

    /// <summary>Degrees by which it turns towards the camera: shows faces instead of helmets. The model knows best.</summary>
    public float Yaw
    {
        get => Stance.Yaw;
        set => SetStance(Stance with { Yaw = value });
    }

    /// <summary>Degrees by which it leans back from the camera. The model knows best.</summary>
    public float Lean
    {
        get => Stance.Lean;
        set => SetStance(Stance with { Lean = value });
    }

    /// <summary>Its size, anchors and clips; null when there is no such model.</summary>
    public ClipSet? Clips => _clips ??= ClipSet.Load(Model);

    /// <summary>From the model's own space (y up, looking along x, z to the right) to the world.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (_matrixVersion == Transform.Version)
                return _matrix;
            _matrixVersion = Transform.Version;
            // Turned before it is mirrored, leant after it: a unit that faces left turns and leans to the camera too.
            return _matrix = Matrix4x4.CreateScale(1f, 1f, -1f)
                * Matrix4x4.CreateRotationY(Rotations.Radians(Yaw))
                * Matrix4x4.CreateScale(Transform.WorldScale)
                * Matrix4x4.CreateFromQuaternion(Transform.Rotation)
                * Matrix4x4.CreateRotationX(Rotations.Radians(Lean))
                * Matrix4x4.CreateTranslation(Transform.Position);
        }
    }

    private (float Yaw, float Lean) Stance => _stance ?? Clips?.Stance ?? (22f, 16f);

    /// <summary>The place of a point that effects and bars stick to ("muzzle"); without such an anchor its middle.</summary>
    public Vector3 Anchor(string name)
    {
        if (Clips is not { } clips)
            return Transform.Position;
        var at = clips.Anchors.TryGetValue(name, out var anchor) ? anchor.At : new Vector3(0f, clips.Height / 2f, 0f);
        // Files of models have z to the other side.
        return Vector3.Transform(at with { Z = -at.Z }, Matrix);
    }

    protected override void OnCreate() => Pose ??= Object.Get<IPose>() ?? Object.GetInParents<IPose>();

    protected override void OnEnable() => VisibleWorld.Current.Models.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Models.RemoveSame(this);

    private void SetStance((float Yaw, float Lean) stance)
    {
        _stance = stance;
        _matrixVersion = -1;
    }
}
