/*
 * Plays the hand of a player in a trial battle and checks what aiming a troop's walk or a card's
 * skill leads to. A test opens its own battle, presses on a troop or on its card, moves the
 * pointer, runs the battle for a while and lets go. It then reads the troop's position, the orders
 * sent or the skill's RunCount. Charge has to come before a skill is aimed, as it fills the
 * cooldown, and AssertNobodyAims checks that an ended aim has left no trace in time, cameras,
 * layers or events.
 */
namespace Quarnel.Game.Tests;

public class AimingTests
{
    private static readonly TestSetup Grenadier = new() { Squad = ["RifleMan"], Weapons = [Weapon.GravityShell] };

    /// <param name="isQuick">the hand is on its way before the game hears of the press</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADraggedTroopWalksToWhereThePointerLetGo(bool isQuick)
    {
        // The dummies stand on both sides of the limit, measured from the goal and not from the
        // troop: one 2 away from it, the other 1 beyond the search range.
        using var battle = TrialBattle.Quiet();
        var goal = battle.Troop.Position + new Vector3(2f, 0f, -2f);
        var (near, far) = (battle.Dummy(goal.X + 2f, goal.Z), battle.Dummy(goal.X + battle.Troop.Info.SearchRange + 1f));

        // The pointer goes to the goal less DragOffset, while the troop is expected at the goal
        // itself.
        var letGoAt = TrialBattle.OnScreen(goal - InGameInputMoveSystem.DragOffset);
        battle.Move(ActorPicker.ScreenPointOf(battle.Troop));
        // In the quick case the press already comes at the far point, so the troop can be grabbed
        // only by where the pointer was just before.
        battle.Press(isQuick ? letGoAt : ActorPicker.ScreenPointOf(battle.Troop));
        battle.Move(letGoAt);
        battle.Run(0.4f);

        // Looked at while the button is still down, since slow time and the lit layer end with the
        // aim.
        Assert.Equal(0.1f, Time.Scale, 0.001f);
        Assert.Equal([true, true, false], new[] { battle.Troop, near, far }.Select(IsLit));

        battle.LetGo();
        battle.Run(3f);

        Assert.Equal(0f, Vector3.Distance(goal, battle.Troop.Position), 0.1f);
        AssertNobodyAims(battle);
    }

    [Theory]
    [InlineData(2f, 6f, -1.3f)] // as far as its stamina goes
    [InlineData(50f, -30f, -7.5f)] // not off the field
    public void ATroopIsSentNoFurtherThanItMayGo(float stamina, float wantedX, float x)
    {
        using var battle = TrialBattle.Quiet();
        battle.Troop.ActorSystems.PhysicsSystem.Warp(battle.Troop.Position with { Z = -3f }); // clear of the rover
        battle.Troop.Info.Stamina = stamina;

        // Asks the clamp alone: no order is given and no time runs, so the result is the place
        // that a drag would be allowed.
        var goal = InGameInputMoveSystem.ClampMoveTouchPosition(battle.Troop, battle.Troop.Position with { X = wantedX });

        Assert.Equal(x, goal.X, 0.01f);
    }

    [Fact]
    public void WhoIsSentOntoTheRoverStandsBesideIt()
    {
        using var battle = TrialBattle.Quiet();
        battle.Troop.ActorSystems.PhysicsSystem.Warp(battle.Rover.Position + new Vector3(3f, 0f, -1f));

        battle.Press(ActorPicker.ScreenPointOf(battle.Troop));
        // This point is about 0.36 from the rover's centre, far inside the distance of 1 that the
        // troop has to keep.
        battle.Move(TrialBattle.OnScreen(battle.Rover.Position + new Vector3(-0.2f, 0f, 0.3f)));
        battle.Run(0.3f);
        // The marker is read before the release, while the drag still shows it. Where the troop
        // ends up must match it, so that the player isn't shown one place and given another.
        var shown = ObjectTree.Current.FindAll<ActorMoveDragEffect>()[0].Transform.Position;
        battle.LetGo();
        battle.Run(4f);

        Assert.InRange(battle.Troop.Position.GroundDistance(battle.Rover.Position), 1f, 1.6f);
        Assert.Equal(0f, battle.Troop.Position.GroundDistance(shown), 0.15f);
    }

    [Fact]
    public void WhoStandsBehindTheRoverIsSentPastItAlongTheFieldsEdge()
    {
        using var battle = TrialBattle.Fighting();
        // The straight way is blocked: from (-0.7, 1) to (0.5, -4) it passes the rover's z about
        // 0.46 beside its centre, so the troop has to go round.
        battle.Troop.ActorSystems.PhysicsSystem.Warp(battle.Rover.Position + new Vector3(-0.7f, 0f, 1f));
        var goal = battle.Rover.Position + new Vector3(0.5f, 0f, -4f);

        InGameInputMoveSystem.SendMoveCommand(battle.Troop, goal, useStamina: true);
        battle.Run(2.5f);

        Assert.Equal(0f, battle.Troop.Position.GroundDistance(goal), 0.15f);
    }

    /// <summary>
    /// One card must change its answer with the use count: at 0 it asks for a place, at 1 it is
    /// used on the jumper himself. The count is set by hand, so no flight has to be played.
    /// </summary>
    [Fact]
    public void TheJumpersCardAsksForAPlaceOnlyOnTheWayOut()
    {
        using var battle = TrialBattle.Fighting(new() { Squad = ["AssaultJumper"] });
        var card = Card(battle);
        Assert.Equal(BulletTimeUsageGuideType.Move, card.UsageGuideType);

        ((AssaultJumper)battle.Troop).CurrentFlightAssaultUseCount = 1;

        Assert.Equal(BulletTimeUsageGuideType.Oneself, card.UsageGuideType);
    }

    [Fact]
    public void ASwarmIsAsWideAsItsAim()
    {
        using var battle = TrialBattle.Quiet(
            new() { Squad = ["DronePilot"], Weapons = [Weapon.NanoDroneHive], Modules = [SquadModuleType.Vortex] });
        Charge(battle);
        battle.Press(CardOf(battle));
        battle.Move(TrialBattle.OnScreen(battle.Troop.Position + new Vector3(3f, 0f, -1f)));
        battle.Run(0.4f);
        // The width is taken while the aim is open, to be held against the scale of the effect
        // that the released skill leaves on the field.
        var aim = Assert.Single(ObjectTree.Current.FindAll<CircleActionSkillRange>()).GetWidth();
        battle.LetGo();
        battle.Run(2f);

        var swarm = Assert.Single(ObjectTree.Current.FindAll<InGame.AOE.AOE_NanoDroneHive>());
        Assert.Equal(aim, swarm.Object.GetInChildren<InGame.Effect.Effect>()!.Transform.WorldScale.X, 0.01f);
    }

    /// <summary>
    /// Each way out is tried in the middle of a drag, and the button is let go only afterwards.
    /// That late release must neither send the troop nor use the skill.
    /// </summary>
    [Theory]
    [InlineData("troop", "right click")]
    [InlineData("troop", "escape")]
    [InlineData("troop", "back")]
    [InlineData("troop", "death")]
    [InlineData("troop", "focus")]
    [InlineData("card", "right click")]
    [InlineData("card", "escape")]
    [InlineData("card", "death")]
    [InlineData("card", "focus")]
    public void EveryWayOutOfAnAimEndsSlowTimeAndOrdersNothing(string grabbed, string wayOut)
    {
        using var battle = TrialBattle.Fighting(Grenadier);
        var (troop, skill) = (battle.Troop, Charge(battle));
        // The place is noted before the drag, so that the end of the test can tell whether the
        // troop has moved.
        var (place, grip) = (troop.Position, grabbed == "card" ? CardOf(battle) : ActorPicker.ScreenPointOf(troop));
        battle.Press(grip);
        battle.Move(TrialBattle.OnScreen(place + new Vector3(3f, 0f, -1f)));
        battle.Run(0.4f);
        Assert.True(Time.Scale < 0.2f);

        switch (wayOut)
        {
            case "right click": battle.Tap(Key.MouseRight); break;
            case "escape": battle.Tap(Key.Escape); break;
            // Going back means pointing at the troop's feet, which cancels although the grip was
            // elsewhere on the body.
            case "back": battle.Move(ActorPicker.ScreenPointOf(troop, ViewLocation.Bottom)); break;
            case "death": troop.ForceKill(); break;
            default: Application.SetPaused(true); break;
        }
        battle.LetGo();
        battle.Run(0.5f);
        // Only the loss of focus may pause the battle here. Escape is used up by the aim, so it
        // must not open the pause as well.
        Assert.Equal(wayOut == "focus", battle.Mode.IsPause);
        // Clears away the pause's popup in the focus case, so that the battle can run on and show
        // an order that slipped through.
        battle.System.Popup.AllClear();
        battle.Run(1f);

        AssertNobodyAims(battle);
        Assert.Equal(0, skill.RunCount);
        Assert.Equal(0f, Vector3.Distance(place, troop.Position), 0.05f);

        battle.Tap(Key.Escape);
        Assert.True(battle.Mode.IsPause, "the back key is the pause's again");
    }

    [Theory]
    [InlineData(ViewLocation.Bottom)]
    [InlineData(ViewLocation.Middle)]
    [InlineData(ViewLocation.Top)]
    public void GrippedAnywhereATroopStaysWhenTheDragComesBackAndElseGoesUnderThePointer(ViewLocation gripped)
    {
        using var battle = TrialBattle.Quiet(new()
        {
            Squad = ["RifleMan", "HeavyShielder", "DronePilot", "FangTracker", "SwordUser", "AssaultJumper"],
        });
        // Collects the destinations of the player's own move orders only; moves that troops decide
        // on by themselves would spoil the count.
        var sent = new List<Vector3>();
        battle.System.ActorEvent.AddListener((happened, _) =>
        {
            if (happened is ActorEventCommand { Command: MoveCommand { IsPlayers: true } move })
                sent.Add(move.Destination);
        });
        foreach (var troop in battle.Mode.SubUnits)
        {
            var (grip, feet) = (ActorPicker.ScreenPointOf(troop, gripped), ActorPicker.ScreenPointOf(troop, ViewLocation.Bottom));
            // Two inexact returns: 5 along the screen's Y from the grip, and halfway from the grip
            // to the feet. For a grip at the bottom the second is the grip itself.
            foreach (var end in new[] { grip + (5f * Vector2.UnitY), (grip + feet) / 2f }) // no hand is more exact
            {
                battle.Press(grip);
                // The pointer first goes well away, so that this is a real drag that comes back
                // and not a mere click.
                battle.Move(TrialBattle.OnScreen(troop.Position + new Vector3(3f, 0f, -1f)));
                battle.Move(end);
                battle.LetGo();
            }
            Assert.Empty(sent);

            var near = troop.Position + new Vector3(1f, 0f, -0.3f);
            battle.Press(grip);
            battle.Move(TrialBattle.OnScreen(near));
            battle.LetGo();
            // Exactly one order, and to the point under the pointer: the height of the grip on the
            // body must not shift it.
            Assert.Equal(0f, Vector3.Distance(near, Assert.Single(sent)), 0.02f);
            // Emptied for the next troop, whose drags back are checked against an empty list.
            sent.Clear();
        }
    }

    /// <param name="isSent">a player's order is what the aim stops, and not his own will</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAimCostsAMoveOnlyWhoeverWasSentSomewhere(bool isSent)
    {
        using var battle = TrialBattle.Fighting(new() { Squad = ["SwordUser"] });
        var (troop, skill) = (battle.Troop, Charge(battle));
        var goal = InGameInputMoveSystem.ClampMoveTouchPosition(troop, troop.Position + new Vector3(3f, 0f, 1f));
        // With the order given first and 0.3 run, the troop is on its way when the aim begins;
        // otherwise it has no order that the aim could stop.
        if (isSent)
        {
            troop.ActorSystems.CommandSystem.ReserveCommand(new MoveCommand(goal, useStamina: true));
            battle.Run(0.3f);
        }
        battle.Press(CardOf(battle));
        battle.Move(TrialBattle.OnScreen(goal));
        battle.Run(1f);
        battle.Tap(Key.Escape);
        battle.LetGo();
        battle.Run(0.3f);
        // The cancelled aim leaves neither the old walk nor a used skill behind.
        Assert.Equal((false, 0), (troop.State.IsCommandMove, skill.RunCount));

        // The enemy comes only now, to show that the troop fights again after the aim, whether or
        // not it had been sent.
        var enemy = battle.Dummy(goal.X, goal.Z);
        battle.Run(1.5f);

        Assert.True(enemy.Info.Hp < enemy.Info.MaxHp);
        // A cooldown below its maximum is the mark of a spent move. It must be there after an
        // order and missing without one.
        Assert.Equal(isSent, troop.Info.MoveCoolTime < troop.Info.MaxMoveCoolTime);
    }

    [Theory]
    [InlineData("field", 1)]
    [InlineData("card", 0)]
    [InlineData("escape", 0)]
    public void LetGoOnItsOwnCardAnAimStaysOpen(string next, int uses)
    {
        using var battle = TrialBattle.Quiet(Grenadier);
        var (skill, from) = (Charge(battle), battle.Troop.Position);
        battle.Press(CardOf(battle));
        battle.Move(TrialBattle.OnScreen(from + (Vector3.UnitX * 6f)));
        battle.Move(CardOf(battle));
        battle.LetGo();
        battle.Run(0.5f);
        // The scale is rounded because a tuple is compared exactly, with no tolerance for the
        // float.
        Assert.Equal((0.1f, 0), (MathF.Round(Time.Scale, 3), skill.RunCount));

        // The aim is now at 4, not at the 6 of the drag, so a controller that no longer followed
        // the pointer would be found out.
        var aim = from + (Vector3.UnitX * 4f);
        battle.Move(TrialBattle.OnScreen(aim));
        Assert.Equal(0f, Card(battle).Object.GetInChildren<DragActionSkillController>()!.SkillCenterPosition.GroundDistance(aim), 0.02f);
        // With the aim held open, a click on the field uses the skill, while the card or escape
        // closes it unused.
        if (next == "escape")
            battle.Tap(Key.Escape);
        else
            battle.Click(next == "card" ? CardOf(battle) : TrialBattle.OnScreen(aim));
        battle.Run(0.5f);

        Assert.Equal(uses, skill.RunCount);
        AssertNobodyAims(battle);
    }

    [Theory]
    [InlineData(true, 4f, 4f)]
    [InlineData(false, 4f, 4f)] // a click on the card, a click on the field
    [InlineData(true, 11f, 8f)] // no further than it can be thrown
    public void ASkillLandsWhereItIsAimed(bool isDragged, float ahead, float lands)
    {
        using var battle = TrialBattle.Quiet(Grenadier);
        var skill = Charge(battle);
        var (from, aim) = (battle.Troop.Position, TrialBattle.OnScreen(battle.Troop.Position + (Vector3.UnitX * ahead)));

        // The two ways to aim must end alike: a drag gives the order on release, whereas clicks
        // need one to open the aim and one to place it.
        if (isDragged)
        {
            battle.Press(CardOf(battle));
            battle.Move(aim);
            battle.LetGo();
        }
        else
        {
            battle.Click(CardOf(battle));
            battle.Click(aim);
        }
        battle.Run(0.5f);

        Assert.Equal(1, skill.RunCount);
        var controller = Card(battle).Object.GetInChildren<DragActionSkillController>()!;
        Assert.Equal(0f, Vector3.Distance(from + (Vector3.UnitX * lands), controller.SkillCenterPosition), 0.02f);
        AssertNobodyAims(battle);
    }

    [Theory]
    [InlineData("stun")]
    [InlineData("move")]
    public void WhoeverIsStunnedOrSentAwayIsAimedWithNoLonger(string happened)
    {
        using var battle = TrialBattle.Quiet(Grenadier);
        var (troop, skill) = (battle.Troop, Charge(battle));
        battle.Press(CardOf(battle));
        battle.Move(TrialBattle.OnScreen(troop.Position + (Vector3.UnitX * 4f)));
        if (happened == "stun")
            troop.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(1f), 0);
        else
            troop.ActorSystems.CommandSystem.ReserveCommand(new MoveCommand(troop.Position + Vector3.UnitX, useStamina: false));
        // Time has to pass before the release, so that the stun or the order can end the aim
        // first; the release then finds nothing to fire.
        battle.Run(0.5f);
        battle.LetGo();
        battle.Run(0.5f);

        Assert.Equal(0, skill.RunCount);
        AssertNobodyAims(battle);
    }

    /// <summary>
    /// The death of a troop ends its aim, but a drone is an actor of its own. Its fall must leave
    /// the pilot's aim open, so the release still uses the skill once.
    /// </summary>
    [Fact]
    public void ADroneThatFallsLeavesItsPilotsAimAlone()
    {
        using var battle = TrialBattle.Quiet(new() { Squad = ["DronePilot"], Weapons = [Weapon.NanoDroneHive] });
        var skill = Charge(battle);
        battle.Press(CardOf(battle));
        battle.Move(TrialBattle.OnScreen(battle.Troop.Position + (Vector3.UnitX * 3f)));
        battle.Run(0.4f);

        ((DronePilot)battle.Troop).Drones[0].Kill();
        battle.Run(0.4f);
        battle.LetGo();
        battle.Run(0.5f);

        Assert.Equal(1, skill.RunCount);
    }

    [Fact]
    public void ATargetLineTakesEnemiesOnlyAndLetsTheDeadGo()
    {
        using var battle = TrialBattle.Quiet(Grenadier);
        var (enemy, bridge) = (battle.Dummy(3f), new InputBridge<PointerEvent?>());
        var controller = new GameObject().Add<HighDensityBulletSkillController>();
        controller.Initialize(battle.Troop, Charge(battle), bridge);
        // Before the click there is no target, and so no order to be had.
        Assert.False(controller.TryGetSkillCommandData(out _));

        bridge.PointerClick(null);
        var other = battle.Dummy(6f, 2f);
        // The rover is no enemy, so pointing at it leaves the target as it was, on the first
        // dummy.
        battle.Move(ActorPicker.ScreenPointOf(battle.Rover));
        Assert.Equal(enemy.Id, AimedAt());

        battle.Move(ActorPicker.ScreenPointOf(other));
        Assert.Equal(other.Id, AimedAt());

        other.ForceKill();
        battle.Run(0.1f);
        // When the target dies the line falls back to the enemy still alive; when that one dies
        // too, the aim closes by itself.
        Assert.Equal(enemy.Id, AimedAt());

        enemy.ForceKill();
        battle.Run(0.5f);
        AssertNobodyAims(battle);

        int AimedAt() => controller.TryGetSkillCommandData(out var order) ? order.Target.Id : -1;
    }

    /// <summary>
    /// Being lit means that the actor's model has been put on the slow-time layer.
    /// </summary>
    private static bool IsLit(IActionActor actor) => actor.View.Model!.Object.Layer == RenderLayers.BulletTime;

    /// <summary>
    /// Fills the cooldown at once and hands back the status, whose RunCount then tells how often
    /// the skill was used.
    /// </summary>
    private static ActionSkillStatus Charge(TrialBattle battle)
    {
        var skill = Card(battle).ActionSkillStatus!;
        skill.FullChargeCoolTime();
        return skill;
    }

    /// <summary>
    /// Takes the first card found, so it suits squads of one troop.
    /// </summary>
    private static TroopInfoView Card(TrialBattle battle) => battle.Mode.View.Object.GetInChildren<TroopInfoView>()!;

    /// <summary>
    /// The middle of the card is worked out in its own coordinates, then taken through the world to
    /// the screen point that the pointer needs.
    /// </summary>
    private static Vector2 CardOf(TrialBattle battle)
    {
        var rect = Card(battle).Rect;
        return Canvas.ScreenAt(rect.ToWorld(new Vector3((rect.Min + rect.Max) / 2f, 0f)));
    }

    private static void AssertNobodyAims(TrialBattle battle)
    {
        // Compared with the multiplier that the battle itself asks for, and not with 1, so it
        // holds at other speeds too.
        Assert.Equal(battle.System.TimeScale.GetMultiplierValue(), Time.Scale);
        Assert.Single(VisibleWorld.Current.Cameras);
        Assert.DoesNotContain(VisibleWorld.Current.Models, model => model.Object.Layer == RenderLayers.BulletTime || model.Outline.A > 0f);
        Assert.DoesNotContain(VisibleWorld.Current.Sprites, sprite => sprite.Object.Layer == RenderLayers.BulletTime);
        // Every start of slow time needs its end. None of either passes as well, which lets tests
        // call this when no aim was opened.
        Assert.Equal(battle.Count(InGameEventType.BulletTimeStart), battle.Count(InGameEventType.BulletTimeEnd));
    }
}
