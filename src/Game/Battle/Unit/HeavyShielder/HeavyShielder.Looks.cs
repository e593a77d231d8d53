namespace InGame.Actor;

public partial class HeavyShielder
{
    /// <summary>He fires with it in place of his first clip when the pistol is a shotgun.</summary>
    public const string ShotgunModAttackClip = "skill_1_shotgun";

    /// <summary>An effect that stays with him, and goes when he falls.</summary>
    public void Wear(string effect, ViewLocation location) => GameSystem.EffectService.SpawnWithHolder(
        effect, this, location, isAttachToUnit: true, it => it.GetFunction<Effect.DestroyByCancellationToken>().Set(CTSOnDie.Token));

    [Template("HeavyShielder")]
    private static void Build(GameObject body)
    {
        var shielder = body.Add(new HeavyShielder());
        shielder.BuildBody("heavyshielder", ModelLight.Squad);
        shielder.View.SetRoot(ViewLocation.Projectile2, shielder.View.AddPoint("Shield"));
    }
}
