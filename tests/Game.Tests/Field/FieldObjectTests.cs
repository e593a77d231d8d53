/*
 * Tries out the objects that stand on the field: crates and stones to shoot open, boxes to
 * capture, covers, and people to talk to. Most tests spawn the object into a TrialBattle, act on
 * it directly or let the squad do so, and run the clock; one enters a real region to follow the
 * change from placing troops to fighting. Results are read from the object's own state, its
 * neighbours, the recorded events, the open popups or the sounds being played.
 */
namespace Quarnel.Game.Tests;

public class FieldObjectTests
{
    [Theory]
    [InlineData(1001)]
    [InlineData(1003)]
    public void TheSquadShootsCratesAndStonesOpenForTheirLoot(int dataId)
    {
        using var battle = TrialBattle.Fighting();
        var thing = battle.Mode.SpawnActor(battle.Mode.GetSpawnInfo(dataId, 0, RuleBase.FieldTeam), new Vector3(-1f, 0f, 1f));
        // Asked from the enemies' side: they count the field team as allies, while the squad still
        // shoots at it.
        Assert.True(battle.System.Alliance.IsAlliance(InGameModeBase.EnemyTeam, thing.Info.Team), "enemies leave it alone");

        var id = thing.Id;
        // With one point left a single hit is enough, so three seconds suffice.
        thing.Info.Hp = 1f;
        battle.Run(3f);

        // Looks through the arguments of all recorded events; Single fails both when no loot was
        // asked for and when it was asked for twice.
        var request = battle.Events.SelectMany(it => it.Args).OfType<InGameEventRequestDropItem>().Single(it => it.ActorId == id);
        Assert.Equal((dataId, -1f), (request.DataId, MathF.Round(request.SpawnPosition.X)));
    }

    [Fact]
    public void AModBoxIsTakenByStandingBesideItIsLostAgainAndOpensOnce()
    {
        using var battle = TrialBattle.Quiet();
        var box = battle.Spawn<ModBox>(1004, InGameModeBase.NeutralityTeam, x: 4f);
        // The box stands at 4, so beside it means 1.3 away. The far place is the troop's position
        // before the first warp.
        var (beside, away) = (new Vector3(2.7f, 0f, 0f), battle.Troop.Position);

        // Each check goes on from the state the last one left, so their order matters. Seven
        // seconds far off do nothing; beside the box, capture is unfinished at 5.8 seconds and
        // done by 6.2; once left, the box is held at 11.8 seconds and lost by 12.2.
        Assert.Equal((CaptureState.NotCaptured, InGameModeBase.NeutralityTeam), After(away, 7f));
        Assert.Equal((CaptureState.Capturing, InGameModeBase.NeutralityTeam), After(beside, 5.8f));
        Assert.Equal((CaptureState.Captured, battle.Mode.MyTeam), After(beside, 0.4f));
        Assert.Equal((CaptureState.Captured, battle.Mode.MyTeam), After(away, 11.8f));
        Assert.Equal((CaptureState.NotCaptured, InGameModeBase.NeutralityTeam), After(away, 0.4f));
        Assert.Equal((CaptureState.Captured, battle.Mode.MyTeam), After(beside, 6.2f));
        // The box was captured twice but may ask for its loot only once.
        Assert.Equal(1, battle.Count(InGameEventType.RequestDropItem));

        (CaptureState, int) After(Vector3 place, float seconds)
        {
            // A warp costs no walking time, so all the seconds count at the new place.
            battle.Troop.NavMeshAgent.Warp(place);
            battle.Run(seconds);
            return (box.ActorSystems.CaptureSystem.CurrentState, box.Info.Team);
        }
    }

    [Fact]
    public void ABoxBesideWhichSomebodyIsPlacedOpensOnlyInTheFight()
    {
        using var region = TestRegion.Enter(new TestSetup { Squad = ["RifleMan"], Region = 3 });
        region.WaitUntil(() => region.Mode.View.DeplyingForWaveView.IsOpen);
        var (troop, box) = ((Unit)region.Mode.SubUnits[0], region.System.ActionActorContainer.GetAll<ModBox>().Single());
        InGameInputMoveSystem.SendMoveCommand(troop, InGameInputMoveSystem.ClampMoveTouchPosition(troop, box.Position), useStamina: true);

        region.WaitUntil(() => region.Mode.IsPlay);
        // He was sent to the box during placement, yet it must still be shut when the fight
        // begins.
        Assert.False(box.IsOpen);

        troop.SetCanAct(false, this, immediateCancelBt: true); // he stays
        // Half a second of grace on top of the box's own capture time.
        region.WaitUntil(() => box.IsOpen, seconds: box.Info.CaptureTime + 0.5f);
    }

    [Fact]
    public void ACoverMendsItselfWhenLeftAloneAndTakesItsNeighboursAlong()
    {
        using var battle = TrialBattle.Quiet();
        // Removes the rifleman, who could otherwise shoot the dummies and blur whose damage is
        // measured.
        battle.Troop.ForceKill();
        var cover = battle.Spawn<CoverDrop>(1002, battle.Mode.MyTeam, x: 3f);
        // The cover stands at 3, so the dummies are 1.2 and 5 away; with both radii at 2 only the
        // first is in reach.
        var (near, far) = (battle.Dummy(4.2f), battle.Dummy(8f));
        var info = cover.CoverDropInfo;
        (info.UseRecovery, info.RecoveryAmount, info.NoHitTimeForRecover) = (true, 10f, 3f);
        (info.UseDieExplosion, info.ExplosionDamage, info.ExplosionRangeRadius) = (true, 5f, 2f);
        info.KnockBackForce = 2f;
        (info.UseDropExplosion, info.DropRangeRadius, info.StunDuration) = (true, 2f, 1f);

        // The landing blast leaves even the near dummy able to act; it is stunned only once the
        // cover is killed below.
        cover.DropExplosion();
        Assert.True(near.CanAct && far.CanAct);

        ActorHelper.Behaviour.DoDamage(100f, Target.Empty, InGameModeBase.EnemyTeam, null, cover.Self);
        cover.Heal(50f);
        battle.Run(4.5f);
        // Of the 100 points lost 20 are back, two helpings of 10 once the 3 quiet seconds are
        // over. The 50 from Heal do not count, or the gap would be smaller.
        Assert.Equal(info.MaxHp - 80f, info.Hp, 0.01f);

        cover.ForceKill();
        Assert.Equal((false, true), (near.CanAct, far.CanAct));
        battle.Run(1f);
        Assert.True(near.Info.Hp < near.Info.MaxHp && near.Position.X > 5f);
        Assert.True(far.Info.Hp == far.Info.MaxHp && far.CanAct);
    }

    [Fact]
    public void WhatBreaksAndOpensIsHeard()
    {
        using var battle = TrialBattle.Quiet();
        var cover = battle.Spawn<CoverDrop>(1002, battle.Mode.MyTeam, x: 6f);
        (cover.CoverDropInfo.UseDieExplosion, cover.CoverDropInfo.ExplosionRangeRadius) = (true, 1f);
        var box = battle.Spawn<ModBox>(1004, InGameModeBase.NeutralityTeam, x: 3f);

        // The crate is spawned while the argument is evaluated, so before Heard starts its three
        // quiet seconds; only ForceKill itself waits for them.
        Assert.Equal("die_object", Heard(battle.Spawn<SupplyCrate>(1001, InGameModeBase.EnemyTeam, x: 5f).ForceKill));
        Assert.Equal("die_object", Heard(battle.Spawn<VoidStone>(1003, InGameModeBase.EnemyTeam, x: 5f).ForceKill));
        Assert.Equal("heshelllauncher_hit", Heard(cover.ForceKill));
        Assert.Equal("equip", Heard(() => box.OnChangeCaptureState(CaptureState.Captured)));

        string Heard(Action happens)
        {
            // Lets earlier sounds fade. The names of all playing voices are joined, so a leftover
            // would turn the answer into two names and fail the check.
            battle.Run(3f);
            happens();
            battle.Run(0.1f);
            return string.Join(", ", battle.Game.Loop.Sounds.Voices.Where(static it => !it.Source.IsMusic).Select(static it => it.Clip.Name));
        }
    }

    [Fact]
    public void SomebodyOnTheRoadTalksOnceInEachOfHisLives()
    {
        using var battle = TrialBattle.Open("Defense");
        for (var life = 0; life < 2; life++)
        {
            var person = battle.Spawn<MeetObject>(1121, InGameModeBase.NeutralityTeam, x: 2f);
            Assert.False(person.IsDialogueOver || person.CanBeTarget);

            // The start of a stage opens the dialogue; it counts as over only when the popup has
            // been closed.
            battle.System.InGameEvent.DispatchEvent(InGameEventType.StartStage, ((InGameModeStage)battle.Mode).Rule!);
            battle.Run(1f);
            Assert.False(person.IsDialogueOver);
            battle.Game.Await(battle.System.Popup.Get<PopupDialogue>()!.Close());
            Assert.True(person.IsDialogueOver);

            battle.System.InGameEvent.DispatchEvent(InGameEventType.StartStage, ((InGameModeStage)battle.Mode).Rule!);
            Assert.False(battle.System.Popup.Has<PopupDialogue>());
            // Ends this life, so the next pass checks that a newly spawned person has not kept the
            // finished dialogue.
            person.Destroy();
        }
    }
}
