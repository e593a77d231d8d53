namespace InGame.AOE;

public record AOEWarMachineMissile : BaseAoeTickDamageInfo;

/// <summary>One missile of a salvo: a ring that warns while it falls, then one blast.</summary>
public sealed class AOE_WarMachineMissile : AOE_TickDamage
{
    /// <summary>Time enough to drag a troop from under it.</summary>
    public const float FallSeconds = 2.25f;

    public AOEWarMachineMissile? Info => _info as AOEWarMachineMissile;

    [Template("aoe_warmachine_missile")]
    private static void Build(GameObject area) =>
        area.Add(new AOE_WarMachineMissile { Look = "effect_area_warmachine_missile", AddStartDelay = FallSeconds, DestroyDelay = 0f });

    protected override void OnAfterInit() =>
        DangerZone.Announce(new Physics2D.CircleShape(Position.XZO(), _info.Radius), FallSeconds);

    protected override void StopInnerEffect(bool isSmoothStop) { }

    protected override void OnKill() => base.StopInnerEffect(isSmoothStop: false);

    protected override void OnEnd(bool isKill)
    {
        if (isKill)
            return;
        GameSystem.EffectService.Show("effect_explosion_shootingfire", Position)?.ReachTo(_info.Radius);
        BattleSound.Play("bombarddrone_bomb");
    }
}
