/*
 * Runs a mine from its fall to its blast. OnAfterInit keeps it hidden and blind, OnStartAction
 * shows and arms it after the start delay, and OnStepIn lights a fuse of its own for each actor
 * that enters. DelayExplosion then searches again, and only a search that finds somebody damages,
 * shows the blast and ends the mine.
 */
using InGame.Effect;

namespace InGame.AOE;

public record MineInfo : BaseAOEInfo
{
    public int Team { get; set; }

    public float Damage { get; set; }

    /// <summary>Of its blast.</summary>
    public float Radius { get; set; }

    public float DetectRadius { get; set; }
}

/// <summary>Lies until an enemy on foot comes near. Half a second later it explodes, if anybody is still in reach.</summary>
public sealed class AOE_Mine : AOE_Trap<MineInfo>
{
    public const string ExplosionEffectName = "effect_explosion_areshelling_minebomb";

    private const float FuseSeconds = 0.5f;

    protected override float Diameter => 0.55f;

    private Effect.Effect Mine => _innerEffects[0];

    /// <summary>It comes down with a shell.</summary>
    [Template("aoe_mine")]
    private static void Build(GameObject area) => area.Add(new AOE_Mine { Look = "effect_area_mine", AddStartDelay = 0.5f });

    protected override void OnAfterInit()
    {
        // The collider stays off while the shell is still falling, so nobody can set off a mine
        // that hasn't landed.
        _filter = new Physics2D.CastFilter { MyTeam = _info.Team, TargetLayer = Layer.Ground };
        (_collider.Radius, _collider.Enabled) = (_info.DetectRadius, false);
        Mine.Object.SetActive(false);
    }

    protected override void OnStartAction()
    {
        Mine.Object.SetActive(true);
        Mine.Play();
        _collider.Enabled = true;
    }

    protected override void OnStepIn(IActionActor actor) => DelayExplosion(EndToken).Forget();

    private async Task DelayExplosion(CancellationToken gone)
    {
        await Wait.Seconds(FuseSeconds, gone);
        // Searches the blast's Radius, not DetectRadius, so whoever lit the fuse can escape while
        // others are hit.
        var victims = Physics2D.FindInCircle(Position, _info.Radius, _filter).ToTargets();
        // With nobody in reach the mine isn't killed: it lies on, and the next step in lights a
        // new fuse.
        if (victims.Length == 0 || _info.CancellationToken.IsCancellationRequested)
            return;
        SpawnExplosionEffect();
        // The damage names no attacker, only the team.
        ActorHelper.Behaviour.DoDamage(_info.Damage, Target.Empty, _info.Team, null, victims);
        Kill();
    }

    private void SpawnExplosionEffect()
    {
        GameSystem.EffectService.SpawnWithHolder(
            ExplosionEffectName,
            Position,
            onSpawn: blast =>
            {
                blast.ReachTo(_info.Radius);
                // Bound to the token from the info, not to the mine, which is killed right after
                // the blast has been spawned.
                blast.GetFunction<DestroyByCancellationToken>().Set(_info.CancellationToken);
            });
        BattleSound.Play("areashelling_explosion");
    }
}
