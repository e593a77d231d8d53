/*
 * Flies a pooled model along an arc from one point to another within a second. Fly takes it from
 * the pool, moves it each frame and, landed or cancelled, hands it to SmoothKill, which returns it
 * to the pool once the trail has faded.
 */
namespace InGame;

/// <summary>A cover on its way from the launcher to its place, in a high arc. It is only for the eye.</summary>
[Template("projectile_coverdrop")]
public sealed class FlyingCover : PoolableGameObject
{
    private const float FlySeconds = 1f;
    private const float Height = 8f;
    private const float TrailSeconds = 1f;

    private GameObject _view = null!;
    private Effect.Effect _trail = null!;

    /// <summary>Ends at the landing.</summary>
    public static async Task Fly(Vector3 from, Vector3 to, CancellationToken ended)
    {
        var cover = PoolService.SpawnGameObject<FlyingCover>("projectile_coverdrop", from)!;
        try
        {
            // SmoothKill hid the model at the end of the last flight, so a reused one must be
            // shown again.
            cover._view.SetActive(true);
            cover._trail.Play();
            for (var seconds = 0f; seconds < FlySeconds; seconds += Time.Delta)
            {
                cover.Move(from, to, seconds / FlySeconds);
                await Wait.NextFrame(ended);
            }
        }
        finally
        {
            // Runs after a cancelled flight too; the check passes over an object that is already
            // gone.
            if (cover.IsAlive())
                cover.SmoothKill().Forget();
        }
    }

    protected override void Build()
    {
        _view = new GameObject("img_projectile_coverdrop", Object) { Transform = { LocalScale = new Vector3(0.6f) } };
        _view.Add(new ModelView("dropcover"));
        _trail = Object.AddLook("effect_trail_cover");
    }

    private void Move(Vector3 from, Vector3 to, float progress)
    {
        // Goes from 1 over 0 to -1, and its square makes the arc: no extra height at either end, 6
        // at a quarter of the way and the full 8 in the middle.
        var fromApex = 2f * (0.5f - progress);
        Transform.Position = Vector3.Lerp(from, to, progress) + (Vector3.UnitY * Height * (1f - (fromApex * fromApex)));
        _view.Transform.LocalRotation = Rotations.AboutZ(float.Lerp(75f, -90f, progress));
    }

    private async Task SmoothKill()
    {
        // The model goes at once, while the object waits for its trail, which would otherwise be
        // cut off.
        _view.SetActive(false);
        _trail.SmoothStop();
        await Wait.Seconds(TrailSeconds, UseToken);
        PoolService.PushToPool(this);
    }
}
