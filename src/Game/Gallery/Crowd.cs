/*
 * Fills a page with a fixed load: animated, colliding units in a grid, repeating effects among
 * them, and a bar with a number for each unit on a shared canvas. Build creates everything once;
 * after that Pacing moves each unit in the update and Bars follows it in the late update. The
 * unit's index is handed to both, to set them out of step with their neighbours.
 */
using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;

namespace Quarnel.Gallery;

/// <summary>As much as a battle ever shows at once, to measure what a frame costs (--figures).</summary>
internal static class Crowd
{
    /// <summary>
    /// Must stay at 101 or below, since Bars looks up its text by the unit's index.
    /// </summary>
    private const int Units = 100;
    private const int Effects = 16;

    private static readonly string[] Models = ["rifleman", "heavyshielder", "sworduser", "drifter", "drifterbrute", "driftergunner"];

    [Template("Gallery.Crowd")]
    private static void Build(GameObject page)
    {
        new GameObject("Camera", page).Add<Camera>().Place(CameraView.Battle);
        new GameObject("Ground", page).Add(new GroundView("map_oldroad"));
        var canvas = new GameObject("Canvas", page, isElement: true);
        canvas.Add<Canvas>();
        for (var i = 0; i < Units; i++)
        {
            var model = Models[i % Models.Length];
            var isSquad = i % Models.Length < 3;
            var unit = new GameObject(model, page) { Tag = "Actor" };
            // Rows of 17, one apart, from x -8 to 8. Units 0 to 99 make six rows, from z -3.25 to
            // 3.25, the last with 15 units.
            unit.Transform.LocalPosition = new Vector3(((i % 17) - 8f) * 1f, 0f, ((i / 17) - 2.5f) * 1.3f);
            unit.Transform.LocalScale = new Vector3(isSquad ? 1f : -1f, 1f, 1f);
            unit.Add<Body>();
            unit.Add(new CapsuleCollider { Radius = 0.3f });
            var animator = unit.Add(new Animator { Clips = ClipSet.Load(model) });
            animator.Play("run");
            // Gait is added while the initializer runs and reads the animator, which therefore has
            // to exist before this line.
            unit.Add(new ModelView(model) { Light = isSquad ? ModelLight.Squad : ModelLight.Enemy, Pose = unit.Add(new Gait(animator)) });
            unit.Add(new Pacing(i));
            unit.Add(new Bars(canvas, i));
        }
        for (var i = 0; i < Effects; i++)
        {
            var stand = new GameObject("Effect", page);
            // The division is between integers, so i / 8 is 0 or 1 and the two rows lie at z -2
            // and 2.
            stand.Transform.LocalPosition = new Vector3(((i % 8) - 3.5f) * 2f, 0.4f, (i / 8 * 4f) - 2f);
            var effect = i % 4 == 0 ? "effect_explosion_object_1" : "effect_debuff_burning";
            // Starts are spread from 0 to 0.75, so that the sixteen effects don't all begin in one
            // frame.
            stand.Add(new Repeated(effect, seconds: 0.8f) { FirstAfter = i * 0.05f });
        }
    }

    /// <summary>Walks to and fro.</summary>
    private sealed class Pacing(int number) : Component
    {
        /// <summary>
        /// Each frame's place is worked out from here and not from the last one, so the unit can't
        /// drift away.
        /// </summary>
        private Vector3 _home;

        protected override void OnStart() => _home = Transform.Position;

        protected override void OnUpdate()
        {
            // The index shifts the phase by one radian per unit. The path is an ellipse, one unit
            // wide to each side and half a unit deep.
            var (sin, cos) = MathF.SinCos((float)Time.Now + number);
            Transform.Position = _home + new Vector3(sin, 0f, cos * 0.5f);
        }
    }

    /// <summary>What hangs over a fighter: a life bar and a number that goes with it.</summary>
    private sealed class Bars(GameObject canvas, int number) : Component
    {
        /// <summary>
        /// Texts for 0 to 100, made once, so that no string is built per frame and the measurement
        /// isn't disturbed.
        /// </summary>
        private static readonly string[] Numbers = [.. Enumerable.Range(0, 101).Select(static it => it.ToString())];

        private Image _life = null!;
        private Label _text = null!;

        protected override void OnStart()
        {
            var frame = Add(new Image { Color = Color.FromHex(0x120D18, 0.8f) }, canvas, new Vector2(70f, 10f), Vector2.Zero);
            _life = Add(new Image { Color = Color.FromHex(0x96FF1E), FillMode = FillMode.Horizontal }, frame.Object,
                new Vector2(66f, 6f), Vector2.Zero);
            _text = Add(new Label { FontSize = 18f, Align = TextAlign.Middle }, frame.Object, new Vector2(70f, 24f), new Vector2(0f, 18f));
        }

        protected override void OnLateUpdate()
        {
            // Moves the frame, which carries the life bar and the number along as its children.
            // Done in the late update, when Pacing has already moved the unit.
            _life.Rect.Parent!.Position = Canvas.PositionOf(Transform.Position + new Vector3(0f, 1.5f, 0f));
            // Swings between 0 and 1, so the fill changes every frame.
            _life.FillAmount = 0.5f + (0.5f * MathF.Sin((float)Time.Now + number));
            _text.Text = Numbers[number];
        }

        private static T Add<T>(T graphic, GameObject parent, Vector2 size, Vector2 at) where T : Graphic
        {
            var element = new GameObject("Bar", parent, isElement: true);
            (element.Rect.Size, element.Rect.AnchoredPosition) = (size, at);
            return element.Add(graphic);
        }
    }
}
