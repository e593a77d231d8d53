/*
 * Puts a troop into one chosen state so that an order can be tried on it. Bring first refills
 * health, move cooldown and stamina, then changes the one thing that its plight stands for, so the
 * refill must come first or it would undo that change. Buffs and the leap wear off by time.
 */
namespace Quarnel.Playtest;

/// <summary>What a troop is in when an order reaches it. The battle around it adds more.</summary>
public enum Plight { Free, Stunned, Thrown, Snared, Frightened, Reloading, Leaping, Resting, Exhausted, Dying, Busy }

public static class PlightStage
{
    private const float Seconds = 1.5f;
    private const float PushDistance = 2f;

    /// <summary>Brings it about. In all else the troop is well.</summary>
    public static void Bring(this Plight plight, Unit troop, Chance chance)
    {
        var info = troop.Info;
        (info.Hp, info.MoveCoolTime, info.Stamina) = (info.MaxHp, info.MaxMoveCoolTime, info.MaxStamina);
        // Free and Busy have no case here: they leave the troop just refilled.
        switch (plight)
        {
            case Plight.Stunned:
                troop.Self.AddBuff(casterId: -1, BuffInfoFactory.Stun(Seconds));
                break;
            case Plight.Thrown:
                // The blow's place is drawn anew beside the troop, so the push doesn't go the same
                // way each time.
                var blow = troop.Position + new Vector3(chance.Around(1f), 0f, chance.Around(1f));
                ActorHelper.Behaviour.KnockBack(troop, blow, PushDistance, ownerId: -1);
                break;
            case Plight.Snared:
                troop.Self.AddBuff(casterId: -1, BuffInfoFactory.Bound(Seconds));
                break;
            case Plight.Frightened:
                troop.Self.AddBuff(casterId: -1, BuffInfoFactory.Fear(Seconds));
                break;
            case Plight.Reloading:
                info.ATKCount = 0;
                break;
            case Plight.Resting:
                info.MoveCoolTime = 0f;
                break;
            case Plight.Exhausted:
                info.Stamina = 0f;
                break;
            case Plight.Dying:
                info.Hp = 1f;
                break;
            case Plight.Leaping:
                // Not awaited, yet the lock is on when Bring returns: Leap runs up to its first
                // wait at once.
                Leap(troop).Forget();
                break;
        }
    }

    /// <summary>As a troop that dodges: for a moment it hears nobody.</summary>
    private static async Task Leap(Unit troop)
    {
        // One key object for both calls ties the release to this leap's own lock.
        var (key, gone) = (new object(), troop.CTSOnDestroy.Token);
        troop.SetCanAct(false, key, immediateCancelBt: false);
        // After 0.75 s he may act again; if the troop is destroyed meanwhile, the wait is
        // cancelled and it isn't touched.
        if (!await Wait.Seconds(Seconds / 2f, gone).Quietly())
            troop.SetCanAct(true, key, immediateCancelBt: false);
    }
}
