namespace InGame.Actor;

public partial class HeavyShielder
{
    /// <summary>He fires with it in place of his first clip when the pistol is a shotgun.</summary>
    public const string ShotgunModAttackClip = "skill_1_shotgun";

    /// <summary>An effect that stays with him, and goes when he falls.</summary>
    /// <param name="reach">how far it hurts, if it does</param>
    public void Wear(string effect, ViewLocation location, float? reach = null) => GameSystem.EffectService.SpawnWithHolder(
        effect,
        this,
        location,
        isAttachToUnit: true,
        it =>
        {
            it.ReachTo(reach);
            it.GetFunction<Effect.DestroyByCancellationToken>().Set(CTSOnDie.Token);
        });

    [Template("HeavyShielder")]
    private static void Build(GameObject body)
    {
        var shielder = body.Add(new HeavyShielder());
        shielder.BuildBody("heavyshielder", ModelLight.Squad);
        shielder.View.SetRoot(ViewLocation.Projectile2, shielder.View.AddPoint("Shield"));
    }
}
