/*
 * Spreads the burning patches of one spree over its duration. RifleMan_ShotAllBullets makes one
 * instance per spree and passes the elapsed time on each update; _litCount keeps what is already
 * lit, so a call adds just those that have come due.
 */
using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>The patches of fire that one spree scatters over its cone, evenly in time. None without the module.</summary>
internal sealed class FirePatches(Rifleman rifleman, Physics2D.ArcShape cone, float spreeSeconds)
{
    private const int WidestTurn = RifleMan_ShotAllBullets.ConeDegrees / 2;

    private int _litCount;

    public void LightUpTo(float elapsedSeconds)
    {
        if (rifleman.FindValues(BurningSea) is not [var count, var radius, var seconds, var burnSeconds, var burnPercent, ..])
            return;

        // Patch n is due once the time passes spreeSeconds * n / count: for 3 s and 6 patches at
        // 0, 0.5, 1 and so on. A slow frame from 0.4 to 1.1 lights two.
        for (; _litCount < (int)count && spreeSeconds * _litCount / (int)count < elapsedSeconds; _litCount++)
        {
            AreaFactory.Spawn("aoe_burningsea", PickPlace(radius), new BaseAoeBurningSea
            {
                OwnerId = rifleman.Id,
                Team = rifleman.Info.Team,
                TargetLayer = Layer.Ground,
                Radius = radius,
                Duration = seconds,
                Damage = rifleman.Info.Damage,
                BurningDuration = burnSeconds,
                BurningDamageRatio = burnPercent,
                CancellationToken = AreaFactory.StageToken,
            });
        }
    }

    /// <summary>Never under his own feet.</summary>
    private Vector3 PickPlace(float radius)
    {
        // Starts at the patch's radius plus his own, so that its edge stays off him.
        var distance = Dice.Range(radius + rifleman.SizeRadius, cone.Radius);
        return cone.Origin.XOY() + (cone.Dir.XOY() * distance).TurnedOnGround(Dice.Range(-WidestTurn, WidestTurn));
    }
}
