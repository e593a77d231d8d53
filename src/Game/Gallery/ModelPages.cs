/*
 * Adds one page for each model that has a clip file and shows the model there once per clip. Build
 * works out a grid from the model's own size, places a figure for each clip and captions it with
 * the clip's name and length. A ClipLoop on each figure keeps its clip playing.
 */
using Quarnel.Engine.Animation;

namespace Quarnel.Gallery;

/// <summary>Every model with all its clips side by side, and all models together.</summary>
internal static class ModelPages
{
    private const string Ending = ".clips.json";

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        // The whole ending is cut by hand, since it has two dots and removing just the extension
        // would leave ".clips" on the name.
        var models = Assets.FilesIn("models", Ending).Select(static file => Path.GetFileName(file)[..^Ending.Length]).ToArray();
        foreach (var model in models)
            pages.Add((model, page => Build(page, model)));
    }

    private static void Build(GameObject page, string model)
    {
        var canvas = Plain.Build(page);
        var clips = ClipSet.Load(model)!;
        var wide = Math.Max(2f, clips.Radius * 3f);
        var high = Math.Max(3.4f, clips.Height + 1.5f);
        // As many as fit into 17 units, but at least one: figures 2 units wide stand eight to a
        // row, and ten clips then need two rows.
        var columns = Math.Max(1, (int)(17f / wide));
        var rows = Math.Max(1, (int)MathF.Ceiling(clips.Clips.Count / (float)columns));
        var isEnemy = Table.Monsters.Items.Any(enemy => Kin.Of(enemy.UnitPrefab).Model.Equals(model, StringComparison.OrdinalIgnoreCase));
        var number = 0;
        // A model without clips still gets one figure, with the stand-by clip.
        foreach (var clip in clips.Clips.Values.DefaultIfEmpty(Clip.Nothing))
        {
            // Centres the grid on x = 0: three clips stand at columns -1, 0 and 1. A short last
            // row begins at the left like the others.
            var column = (number % columns) - ((Math.Min(columns, Math.Max(1, clips.Clips.Count)) - 1) / 2f);
            var row = number++ / columns;
            var place = new Vector3(column * wide, 0f, ((rows - 1) * high / 2f) - (row * high) - (clips.Height / 2f));
            var shown = new GameObject(clip.Name, page);
            shown.Transform.LocalPosition = place;
            shown.Transform.LocalScale = new Vector3(isEnemy ? -1f : 1f, 1f, 1f);
            shown.Add(new Animator { Clips = clips });
            shown.Add(new ClipLoop(clip));
            shown.Add(new ModelView(model) { Light = isEnemy ? ModelLight.Enemy : ModelLight.Squad });
            Caption.Add(canvas, $"{clip.Name}  {clip.Length:0.0#}", place - new Vector3(0f, 0f, 0.55f));
        }
    }

    /// <summary>Plays one clip for ever, with a rest after those that end.</summary>
    private sealed class ClipLoop(Clip clip) : Component
    {
        private const float Rest = 0.6f;

        /// <summary>
        /// Begins at zero, so the clip starts with the first update.
        /// </summary>
        private float _left;

        protected override void OnUpdate()
        {
            _left -= Time.Delta;
            if (_left > 0f || clip.Name.Length == 0)
                return;
            // A looping clip is started once and then left alone. One that ends is started again:
            // 1.2 seconds long, it plays every 1.8.
            _left = clip.IsLoop ? float.PositiveInfinity : clip.Length + Rest;
            Object.Get<Animator>()!.Play(clip.Name);
        }
    }
}
