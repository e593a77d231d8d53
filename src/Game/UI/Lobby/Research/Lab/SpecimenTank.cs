/*
 * Draws a tube with tinted liquid, rising bubbles and a floating creature, and moves them every
 * frame. Make builds the pieces and attaches the component, Fill sets colour, specimen and pace
 * for a group, and IsWatched switches between sleeping and waking. Both lead to Pose, which plays
 * the animation for the current model. OnUpdate works all movement out from one running time, so
 * nothing is stored for a single bubble.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>
/// A glass tube full of a group's colour. One of the creatures from which its mutations are taken sleeps in it, and wakes when it is looked at.
/// </summary>
[Element]
public sealed class SpecimenTank : Component
{
    private const int BubbleCount = 14;
    private const float BoilingSpeed = 3.5f;
    private const float SleepingSpeed = 0.3f;

    // Its multiples lie evenly between 0 and 1 without a pattern that the eye would find.
    private const float Golden = 0.618034f;

    /// <summary>By group. The size makes up for broad shoulders and long arms.</summary>
    private static readonly (string Model, float Size)[] Creatures =
        [("drifterspitter", 1f), ("martyr", 0.86f), ("drifterstalker", 1.08f), ("reaper", 1.08f), ("driftermauler", 0.82f)];

    private readonly Portrait _creature = new() { FramesPerPicture = 4, Room = 1.1f };

    private Image[] _liquid = [];
    private Image[] _bubbles = [];
    private ElementRect _body = null!;
    private Image _specimen = null!;
    /// <summary>
    /// Empty at first, which matches no entry of Creatures, so the first Fill goes through to Pose.
    /// </summary>
    private string _model = "";
    private bool _isAwake;
    private float _speed = 1f;
    /// <summary>
    /// Shifts the movement by group, so that tanks side by side do not sway in step.
    /// </summary>
    private float _phase;
    private float _time;

    /// <summary>Somebody looks at it.</summary>
    public bool IsWatched
    {
        set
        {
            // Setting the same value again must not start the animation anew.
            if (value == _isAwake)
                return;
            _isAwake = value;
            Pose();
        }
    }

    public static Piece Make(float width, float height)
    {
        // White with different strengths: Fill lays the group's colour over each layer, and Tint
        // keeps the strength given here.
        Piece[] liquid =
        [
            Block(Color.White.WithAlpha(0.3f)).Cover(0f, 28f, 0f, 0f),
            Block(Color.White.WithAlpha(0.8f)).Size(width, 3f).At(Pin.Top, 0f, -26f),
            Picture("kit_glow").Color(Color.White.WithAlpha(0.9f)).Size(width * 1.6f, height * 1.1f).On(Pin.Bottom),
            Picture("kit_glow").Color(Color.White.WithAlpha(0.9f)).Size(width * 1.5f, height).On(Pin.Middle),
        ];
        // The remainder by 4 gives sizes of 7, 11, 15 and 19 in turn.
        Piece[] bubbles =
            [.. Enumerable.Range(0, BubbleCount).Select(static i => Picture("kit_bubble").Size(7f + (i % 4 * 4f)).On(Pin.Bottom))];
        // The tank has to exist before the creature and the specimen are built, because those
        // write into its fields.
        var tank = new SpecimenTank { _liquid = ImagesOf(liquid), _bubbles = ImagesOf(bubbles) };
        var creature = Figure(tank._creature).Size(width * 1.7f, height).As(out tank._body).On(Pin.Middle);
        var specimen = Layers(Picture("kit_well_8"), Icon(46f).As(out tank._specimen).On(Pin.Middle)).Size(58f).At(Pin.TopRight, -14f, -42f);
        // Later pieces lie in front: liquid, creature, bubbles, glass, then the specimen's sign.
        // The glows and the figure are wider than the tube, and the mask cuts them off at its
        // edge.
        return Layers([Block(Ink.Dark.WithAlpha(0.8f)), .. liquid, creature, .. bubbles, Picture("kit_glass"), specimen])
            .Size(width, height).With(new Mask()).With(tank);

        static Image[] ImagesOf(Piece[] pieces) => [.. pieces.Select(static piece => piece.Object.Get<Image>()!)];
    }

    /// <param name="specimen">Null leaves it empty.</param>
    public void Fill(MutationGroupType group, MutationType? specimen, bool isBoiling)
    {
        foreach (var layer in _liquid)
            layer.Tint(Config.ConfigAsset.Instance.MutationTypeColor[group]);
        // The parent is the small well around the icon, so both vanish together.
        _specimen.Object.Parent!.SetActive(specimen != null);
        _body.Object.SetActive(specimen != null);
        if (specimen is { } type)
            _specimen.SetSprite(Table.Mutation.ItemMap[type].IconName);
        (_speed, _phase) = (isBoiling ? BoilingSpeed : 1f, (int)group * 7.3f);
        // The group's number is the place in Creatures. A new group needs an entry at its own
        // place, or this throws.
        var (model, size) = Creatures[(int)group];
        // The negative width mirrors the creature.
        _body.LocalScale = new Vector3(-size, size, 1f);
        // Filling again with the same creature leaves its animation running. Colour, icon and
        // speed have been renewed by then.
        if (model == _model)
            return;
        _model = model;
        Pose();
    }

    protected override void OnUpdate()
    {
        // The speed goes into the sum and is not multiplied in later, so a change of pace does not
        // make anything jump.
        _time += Time.RealDelta * _speed;
        var (time, size) = (_time + _phase, Rect.Size);
        _body.AnchoredPosition = new Vector2(MathF.Sin(time * 0.6f) * 5f, 6f + (MathF.Sin(time * 0.9f) * 10f));
        _body.LocalRotation = Rotations.AboutZ(MathF.Sin(time * 0.5f) * 5f);
        for (var i = 0; i < _bubbles.Length; i++)
        {
            // Share of the way up, from 0 to just under 1, after which the bubble starts again
            // from below. The four speeds run from 0.07 to 0.13, and at time 0 bubble 1 begins at
            // about 0.146.
            var risen = ((time * (0.07f + (i % 4 * 0.02f))) + (i * Golden * Golden * 3f)) % 1f;
            // Stays within 0.4 of the width on either side of the middle. Bubble 1 gets (0.618 -
            // 0.5) * 0.8, about 0.094 of the width to the right.
            var across = ((i * Golden % 1f) - 0.5f) * size.X * 0.8f;
            _bubbles[i].Rect.AnchoredPosition = new Vector2(across + (MathF.Sin((time * 1.4f) + i) * 5f), risen * (size.Y - 34f));
            // Stays at 0.5 up to seven eighths of the way and then fades: 0.2 at 0.95, nearly
            // nothing at the top.
            _bubbles[i].Alpha = Math.Min(0.5f, (1f - risen) * 4f);
        }
    }

    private void Pose()
    {
        _creature.Speed = _isAwake ? 1f : SleepingSpeed;
        _creature.Play(_model, _isAwake ? "idle_attack" : "stagger");
    }
}
