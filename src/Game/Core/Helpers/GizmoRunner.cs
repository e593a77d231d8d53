namespace Quarnel;

/// <summary>Lets area queries show where they look, for a while. Whoever draws a debug picture calls <see cref="Draw"/>.</summary>
public sealed class GizmoRunner : Component
{
    private const string GroupName = "GizmoRunnerGroup";

    private Action _onDraw = static () => { };

    public static void Create(Action onDraw, float duration) => CreateAsync(onDraw, duration).Forget();

    public static async Task CreateAsync(Action onDraw, float duration)
    {
        var group = ObjectTree.Current.FindActive(GroupName) ?? new GameObject(GroupName);
        var runner = new GameObject(nameof(GizmoRunner), group);
        runner.Add(new GizmoRunner { _onDraw = onDraw });
        await Wait.RealSeconds(duration, runner.DestroyToken);
        runner.Destroy();
    }

    public void Draw() => _onDraw();
}
