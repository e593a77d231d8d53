/*
 * Chooses what the scripted player does with his troops before a wave and during it. Deploy serves
 * the pause between waves, Fight the wave itself. Fight asks a row of Try methods, each of which
 * returns null if it has nothing to do, and the first that starts a gesture ends the look. Troops
 * are moved through Send, a mouse drag from the troop to a place on the ground.
 */
using InGame.Actor.FieldItem;

namespace Quarnel.Playtest;

// Distances are world units.
public sealed partial class ScriptedPlayer
{
    private const float DangerDistance = 1.2f;
    private const float RetreatDistance = 3f;
    private const float DeployDistance = 2f;
    private const float StrollDistance = 6f;
    private const float SkillDistance = 6f;
    private const float CrowdRadius = 2f;

    /// <summary>From the rover: who comes for it from behind is met before he strikes.</summary>
    private const float AlarmDistance = 8f;

    /// <summary>Who shoots farther than this has no business next to an enemy.</summary>
    private const float MeleeRange = 2.5f;

    private const float ShareOfReach = 0.8f;
    private const float HurtHpShare = 0.6f;
    private const float LowHpShare = 0.3f;

    private Task Deploy(InGameModeStage mode)
    {
        // Half of the looks move a troop, the others press a button of the deploying view. Who
        // doesn't fight presses at every look, so waves start in any manner.
        if (manner.Fights && chance.OneIn(2))
            return mode.ModeType == ModeType.Rift ? SwapPosts(mode) : SendAnybody(mode, DeployDistance);
        return Click(static it => it.Get<CustomButton>() != null && it.GetInParents<DeplyingForWaveView>() != null);
    }

    private Task Fight(InGameModeStage mode)
    {
        var enemies = Game.ActionActorContainer.GetAll().Where(actor => mode.IsEnemyUnit(actor) && !actor.IsDie).ToList();
        if (enemies.Count == 0)
            return Task.CompletedTask;
        // The order is the priority. A Task that comes back has already begun its input, so ??
        // must stop there, or two gestures would share one mouse.
        return TryDodge(mode) ?? (manner.Aims ? TryAim(mode, enemies) : null) ?? TryFetchHealKit(mode) ?? TryRetreat(mode, enemies)
            ?? (manner.JoinsIn ? TryJoinIn(mode, enemies) : null) ?? (manner.IsRestless ? SendAnybody(mode, StrollDistance) : Task.CompletedTask);
    }

    private Task? TryAim(InGameModeStage mode, List<IActionActor> enemies)
    {
        var cards = new List<IUsingSkillButton>();
        mode.View.Object.CollectInChildren(cards);
        if (cards.FindAll(static it => it.CanUseSkill()) is not { Count: > 0 } ready)
            return null;
        var card = chance.Of(ready);
        // Null for a card that isn't a troop's; then no distance limits the target.
        var user = (card as TroopInfoView)?.ParamData.Actor;
        // Takes the enemy in the thickest crowd. Each counts itself too: one with two others
        // within 2 units scores 3.
        var target = enemies.Where(enemy => user == null || Distance(user, enemy) < SkillDistance)
            .MaxBy(enemy => enemies.Count(other => Distance(enemy, other) < CrowdRadius));
        return target != null && Sight.FindClickable(it => it == card.Object) is { } found ? Aim(found.Point, target) : null;
    }

    /// <summary>Both ways in turn: a skill for friends finds nobody when dragged onto an enemy, but does when clicked.</summary>
    private async Task Aim(Vector2 card, IActionActor target)
    {
        var point = Sight.PointOf(target.MiddlePosition);
        if (chance.OneIn(2))
        {
            await Hand.Drag(card, point);
            return;
        }
        await Hand.Click(card);
        Input.Post(InputEvent.Move(point));
        await Wait.RealSeconds(manner.Senses.SecondsBetweenLooks);
        await Hand.Click(point, manner.Fidgets && chance.OneIn(10) ? Key.MouseRight : Key.MouseLeft);
    }

    private static Task? TryFetchHealKit(InGameModeStage mode)
    {
        // Of 100 health he must have less than 60. Only the first such troop is considered.
        var hurt = mode.SubAliveUnits.FirstOrDefault(static troop => troop.Info.Hp < troop.Info.MaxHp * HurtHpShare && CanGo(troop));
        // Stamina is read as the distance that a troop can still go.
        var kit = hurt == null ? null : ObjectTree.Current.FindAll<FieldItemHealkit>()
            .Find(it => Vector3.Distance(it.Transform.Position, hurt.Position) < hurt.Info.Stamina);
        return kit == null ? null : Send(hurt!, kit.Transform.Position with { Y = 0f });
    }

    private Task? TryRetreat(InGameModeStage mode, List<IActionActor> enemies)
    {
        if (mode.ModeType != ModeType.Defense)
            return null;
        foreach (var troop in mode.SubAliveUnits.Where(CanRetreat))
        {
            // Only an enemy that has chosen this very troop drives it off, not one that merely
            // passes.
            var threat = enemies.Find(enemy => enemy.Target.Id == troop.Id && Distance(troop, enemy) < DangerDistance);
            if (threat == null || threat.Info.DangerLevel >= DangerLevel.HighDanger) // a boss warns: the move is kept for that
                continue;
            // The sideways part varies the direction only; normalizing again keeps the way at 3
            // units.
            var away = (troop.Position - threat.Position).Normalized() + new Vector3(0f, 0f, chance.Around(1f));
            return Send(troop, troop.Position + (away.Normalized() * RetreatDistance));
        }
        return null;
    }

    /// <summary>Who stands idle while others are fought goes to where he can reach the enemy. For the rover anybody does.</summary>
    private Task? TryJoinIn(InGameModeStage mode, List<IActionActor> enemies)
    {
        if (mode.ModeType != ModeType.Defense)
            return null;
        var attackers = enemies.FindAll(IsAttacking);
        // Those who go for the rover and are near it: already striking, or behind it, at a smaller
        // X.
        var atRover = enemies.FindAll(static enemy => enemy.Target.GetActor() is Rcr rover && Distance(enemy, rover) < AlarmDistance
            && (IsAttacking(enemy) || enemy.Position.X < rover.Position.X));
        foreach (var troop in mode.SubAliveUnits.Where(CanGo))
        {
            var reach = troop.Info.TableData.SearchRange * ShareOfReach;
            // With nobody at the rover, a troop that has a target gets the empty list, finds no
            // enemy in it and stays where it is.
            var wanted = atRover.Count > 0 || troop.Target.GetActor() != null ? atRover : attackers;
            if (wanted.MinBy(enemy => Distance(troop, enemy)) is not { } enemy || Distance(troop, enemy) < reach)
                continue;
            // With a search range of 10 the reach is 8: an enemy 12 away means 4 units, one 8.5
            // away 1.5 instead of 0.5, since a shorter drag is called off. CanGo's least stamina
            // of 3 keeps the upper bound above the lower, without which Clamp would throw.
            var way = Math.Clamp(Distance(troop, enemy) - reach, ShortestDodgeSteps * StepOfSearch, troop.Info.Stamina);
            var place = troop.Position + (((enemy.Position - troop.Position) with { Y = 0f }).Normalized() * way);
            if (!_warnings.Touch(place, troop.SizeRadius + SafetyMargin))
                return Send(troop, place);
        }
        return null;
    }

    private static bool IsAttacking(IActionActor enemy) =>
        enemy.Target.GetActor() is { } victim && Distance(enemy, victim) <= GetRange(enemy);

    /// <summary>
    /// Range of the first normal skill. Without one it is 0, so such an actor is no shooter and
    /// attacks only at touching distance.
    /// </summary>
    private static float GetRange(IActionActor actor) =>
        actor.ActorSystems.SkillSystem.GetSkillStatusList(SkillType.NormalSkill) is [var skill, ..] ? skill.ATKRange : 0f;

    /// <summary>
    /// The stamina must cover a whole retreat, which is dragged at full length.
    /// </summary>
    private static bool CanGo(IActionActor troop) => CanBeSent(troop) && troop.Info.Stamina >= RetreatDistance;

    /// <summary>
    /// Shooters give way at any health, others only below 30 percent.
    /// </summary>
    private static bool CanRetreat(IActionActor troop) =>
        CanGo(troop) && (troop.Info.Hp < troop.Info.MaxHp * LowHpShare || IsShooter(troop));

    private static bool IsShooter(IActionActor troop) => troop.Info.TroopType != TroopType.Tanker && GetRange(troop) > MeleeRange;

    private Task SendAnybody(InGameModeStage mode, float reach) =>
        mode.SubAliveUnits.ToList() is { Count: > 0 } troops && chance.Of(troops) is var troop
            ? Send(troop, troop.Position + new Vector3(chance.Around(reach), 0f, chance.Around(reach)))
            : Task.CompletedTask;

    /// <summary>
    /// PointOf keeps the end of the drag inside the screen, so a place beyond the view is cut off
    /// at its edge.
    /// </summary>
    private static Task Send(IActionActor troop, Vector3 place) => Hand.Drag(ActorPicker.ScreenPointOf(troop), Sight.PointOf(place));

    /// <summary>Between their bodies.</summary>
    private static float Distance(IActionActor one, IActionActor other) =>
        Vector3.Distance(one.Position, other.Position) - one.SizeRadius - other.SizeRadius;
}
