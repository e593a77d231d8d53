namespace Quarnel.Playtest;

// What happens to everybody: many upgrades only act on who is hit, low, stunned or bleeding.
public sealed partial class Drill
{
    /// <summary>Of a trooper's max HP.</summary>
    private const float HeavyBlow = 0.25f;
    private const float Scratch = 0.001f;

    /// <summary>The same for the rover and its covers, which do something when they are low or break.</summary>
    private const float DeepWound = 0.7f;

    /// <summary>One is always stunned, one burns and one bleeds: for some that makes a difference.</summary>
    private void Afflict()
    {
        if (_dummies.Count == 0)
            return;
        (int Dummy, BuffInfo State)[] cases =
            [(0, BuffInfoFactory.Stun(1000f)), (6, BuffInfoFactory.Burning(0.01f, 1000f)), (4, BuffInfoFactory.Bleeding(0.01f, 1000f))];
        foreach (var (i, state) in cases)
        {
            if (!_dummies[i].ActorSystems.BuffSystem.HasBuffType(state.BuffTypeId))
                _dummies[i].ActorSystems.BuffSystem.AddBuff(_dummies[i].Id, state);
        }
    }

    private void Strike(IActionActor enemy, IActionActor troop, float damage)
    {
        Dice.HoldLuck(GetLuck(meter.Blows.Taken));
        enemy.Attack(damage, ActorHelper.EmptyDamageFrom.Nameless, troop.Self);
        Dice.HoldLuck(GetLuck(meter.Blows.Dealt));
    }

    private void HurtCoversAndPets(int frame, List<IActionActor> troops)
    {
        if (_dummies.Count == 0)
            return;
        var ours = Game.ActionActorContainer.GetAll().Where(static it => it.Info.OriginTeam == Mode.MyTeam);
        if (Beat(frame, 5f))
        {
            foreach (var cover in ours.Where(static it => it is not (Unit or Rcr)).ToList())
                Strike(_dummies[0], cover, cover.Info.MaxHp * DeepWound);
        }
        if (Beat(frame, 1f))
        {
            foreach (var pet in ours.Where(it => it is Unit { CanBeTarget: true } && !troops.Contains(it)).ToList())
                Strike(_dummies[0], pet, pet.Info.MaxHp * (Beat(frame, 6f, 2f) ? HeavyBlow : Scratch));
        }
    }

    private static void KeepAlive(IActionActor troop)
    {
        if (troop.IsDie)
            troop.Revive(1f);
        else if (troop.Info.Hp < troop.Info.MaxHp * 0.08f)
            troop.Info.Hp = troop.Info.MaxHp;
    }

    private void Torment(int frame, IActionActor troop)
    {
        if (Beat(frame, 6f, 4.5f) && troop.Info.Hp > troop.Info.MaxHp * 0.4f)
            Strike(_dummies[0], troop, troop.Info.MaxHp * HeavyBlow);
        if (Beat(frame, 9f, 5f))
            troop.Self.AddBuff(_dummies[0].Id, BuffInfoFactory.Stun(1f));
        if (Beat(frame, 13f, 10f))
            troop.Self.AddBuff(troop.Id, BuffInfoFactory.Shield(200f, 2f));
        if (Beat(frame, 9f, 7.5f))
            troop.Self.AddBuff(_dummies[0].Id, BuffInfoFactory.Bleeding(troop.Info.MaxHp * 0.01f, 1f));
    }
}
