/*
 * Leaves a tinted copy of a body standing for 0.4 seconds and then returns itself to the pool.
 * Initialize must run after each time it is taken out, since it sets place, model and pose and
 * turns the clock back; OnUpdate then moves the clock on and repaints.
 */
namespace InGame.Effect;

/// <summary>A fading copy of a body, frozen in the pose in which it dodged.</summary>
[Template("bone_after_image")]
public sealed class BoneAfterImage : PoolableGameObject
{
    private const float _duration = 0.4f;

    private static readonly Color Fresh = Color.FromHex(0x5A2A9A, 0.6f);
    private static readonly Color Faded = Color.FromHex(0x3B2562, 0f);

    private ModelView? _copyBone;
    private float _elapsedTime;

    /// <param name="goBone">the <see cref="ActorView.Bone"/> of whoever leaves it behind</param>
    public void Initialize(GameObject goBone)
    {
        var body = goBone.Get<ModelView>()!;
        Transform.WorldPlace = goBone.Transform.WorldPlace;
        // The view outlives a stay in the pool, so it is added once and later given another model.
        _copyBone ??= Object.Add(new ModelView(body.Model) { HasShadow = false });
        _copyBone.Model = body.Model;
        // The values are copied out because the body's own pose moves on; a body without a pose
        // gives a copy without one.
        _copyBone.Pose = body.Pose is { } now ? new FrozenPose(now.Clip, now.Time, now.PreviousClip, now.PreviousTime, now.Blend) : null;
        _elapsedTime = 0f;
        Paint(_copyBone);
    }

    protected override void OnUpdate()
    {
        if (_copyBone == null)
            return;
        _elapsedTime += Time.Delta;
        if (_elapsedTime > _duration)
            PoolService.PushToPool(this);
        else
            Paint(_copyBone);
    }

    private void Paint(ModelView copy)
    {
        // Halfway, at 0.2 seconds, opacity is 0.3. The alpha goes into Opacity alone, while the
        // tint keeps full strength.
        var color = Color.Lerp(Fresh, Faded, _elapsedTime / _duration);
        (copy.Flash, copy.Opacity) = (color with { A = 1f }, color.A);
    }

    private sealed record FrozenPose(string Clip, float Time, string? PreviousClip, float PreviousTime, float Blend) : IPose;
}
