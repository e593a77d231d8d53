/*
 * Plays defence battles in a test region and checks what must hold through them: pay given once,
 * missions counted, saves resumed, offers and talks held back by a pause, maps changed. Each test
 * enters a region of its own, moves time on with PlayUntil, WaitUntil, WaitFor or the game loop,
 * and then reads the mode, the save or the user data. A revival puts another battle into
 * region.Mode, so a test that crosses one has to read it afresh. The small helpers at the end read
 * metal and stats so that two moments can be compared.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed class DefenseTests
{
    /// <summary>
    /// The stage with the talk. Tests that need the way to it enter at Meeting - 1, and the next
    /// fight is at Meeting + 1.
    /// </summary>
    private const int Meeting = 3;
    private const int LastStage = 5;
    /// <summary>
    /// Can be shot at and destroyed like an enemy, but moves no kill mission.
    /// </summary>
    private const int Crate = 1001;

    [Fact]
    public void RiflemenClearARegionAndArePaidOnce()
    {
        using var region = TestRegion.Enter(troops: 3, level: 25);
        var mode = region.Mode;
        var metal = CountMetal(region);

        region.PlayUntil(() => mode.IsEnd, slays: false);
        var paid = CountMetal(region);
        // Both endings are called again on a battle that is already won. The state has to stay
        // GameClear and the metal at what was paid.
        mode.OnGameClear().Forget();
        mode.OnGameOver(isCheckRevival: false).Forget();
        Assert.Equal((InGameModeState.GameClear, LastStage), (mode.State, mode.CurrentStageNum));
        // The plan for the region that Enter opens by default. The kill count must equal the sum
        // of its units, so an enemy who was never spawned or was counted twice would show.
        var enemies = ModeDataHelper.GetDefenseWorldMonsterId("world1/region2", ActorType.Unit);
        Assert.Equal(enemies.Sum(static it => it.Value), mode.KillCount);
        Assert.NotEmpty(mode.MyPlayerState.SquadModules);

        region.Leave<PopupGameComplete>();
        // A reconnect after the popup has gone must find nothing left to pay; the last assertion
        // compares the metal with the sum from before and expects one clear.
        region.Game.Await(region.System.UserData.DefenseModeSetting.Reconnect());

        Assert.True(paid > metal);
        Assert.Equal((paid, 1), (CountMetal(region), region.System.UserData.DefenseWorld.ClearCountHotSpot(1, 2)));
    }

    [Fact]
    public void ARehearsedVictoryPaysNothingAndThrowsNoDice()
    {
        using var region = TestRegion.Enter();

        // Arguments are evaluated from left to right, so the idle run gives the measure before the
        // rehearsal is tried.
        Assert.Equal(LookAfter(static () => { }), LookAfter(region.Mode.RehearseClear));

        (int, int, float) LookAfter(Action deed)
        {
            // The same seed before each deed makes the next Luck equal, unless the deed has drawn
            // a number in between.
            Dice.Seed(1);
            deed();
            return (CountMetal(region), region.System.UserData.DefenseWorld.ClearCountHotSpot(1, 2), Dice.Luck());
        }
    }

    [Fact]
    public void WhenTheLastTrooperHasFallenTheRoverFightsOnFaster()
    {
        using var region = TestRegion.Enter(troops: 2);
        region.PlayUntil(() => region.Mode.IsPlay);
        region.Mode.SubUnits[0].ForceKill();
        // With one of two troopers still standing, even five seconds must not change the speed.
        region.Game.Run(5f);
        Assert.Equal(TimeScaleSystem.BattleSpeed, Time.Scale);

        region.Mode.SubUnits[1].ForceKill();
        // The change comes with a delay: half a second after the last death the speed is still the
        // usual one, and within the following 4.5 seconds it has risen.
        region.Game.Run(0.5f);
        Assert.Equal(TimeScaleSystem.BattleSpeed, Time.Scale);
        region.Game.Run(4.5f);
        Assert.True(Time.Scale > TimeScaleSystem.BattleSpeed);
    }

    [Fact]
    public void MissionsCountAnEnemyWhoFallsApart()
    {
        using var region = TestRegion.Enter();
        // A row is looked up by its prefab, so the test depends on the table having a BellRinger;
        // First throws if there is none.
        var (mode, ringer) = (region.Mode, Table.Monsters.Items.First(static row => row.UnitPrefab == "BellRinger"));
        var missions = MissionData.Begin(
            [new(MissionType.MonsterKill, ringer.Id, 9), new(MissionType.GradeMonsterKill, (int)DangerLevel.HighDanger, 9)], region.System);
        region.System.UserData.StrategicTarget.Data.MissionDataList = missions;
        region.PlayUntil(() => mode.IsPlay);

        var enemy = mode.SpawnActor(mode.GetSpawnInfo(ringer.Id, 0, 0), mode.SubUnits[0].Position + (10f * Vector3.UnitX));
        // Invincible and down to one hit point, he is struck by no blow from the test, so the
        // death awaited below is one that he brings about himself.
        enemy.SetInvincible(true, this);
        enemy.Info.Hp = 1f;
        region.WaitUntil(() => enemy.IsDie);

        // One death moves both missions, the one that asks for his id and the one that asks for
        // his danger level, and each by exactly one.
        Assert.Equal([1, 1], missions.Select(static mission => mission.CurrentCount));
    }

    [Fact]
    public void MissionsCountNoCrateAndAMutationAgainAtTheEnd()
    {
        using var region = TestRegion.Enter(equip: static player => player.MutationPool = [new() { Type = MutationType.RageFlesh }]);
        // An enemy of the region with the same id would be counted too and spoil the expected 1,
        // so the id comes from the far end of the table.
        var (mode, stranger) = (region.Mode, Table.Monsters.Items[^1].Id);
        var missions = MissionData.Begin(
            [new(MissionType.MonsterKill, Crate, 9), new(MissionType.MonsterKill, stranger, 9), new(MissionType.ObtainMutation, -1, 9)],
            region.System);
        region.System.UserData.StrategicTarget.Data.MissionDataList = missions;
        region.PlayUntil(() => mode.IsPlay);

        foreach (var id in new[] { Crate, stranger })
        {
            var victim = mode.SpawnActor(mode.GetSpawnInfo(id, 0, 0), mode.SubUnits[0].Position + Vector3.UnitX);
            ActorHelper.Behaviour.DoDamage(1e6f, new Target(mode.SubUnits[0]), mode.MyTeam, null, new Target(victim));
        }
        region.Game.Await(mode.Reward.GiveRewardAsync(new InGameRewardData.Data(EventRewardType.Mutation, Count: 1)));
        mode.OnGameOver(isCheckRevival: false).Forget();
        region.WaitFor<PopupGameOver>();

        // In the order of the list: the crate counts nothing, the stranger once, and the single
        // mutation twice, when it is received and again when the battle ends.
        Assert.Equal([0, 1, 2], missions.Select(static mission => mission.CurrentCount));
    }

    [Fact]
    public void EachStageStartsTheSkillsCoolDownAnew()
    {
        using var region = TestRegion.Enter();
        var skills = region.Mode.SubUnits[0].ActorSystems.SkillSystem;
        skills.AddSkill("rifleman_action_gravitygrenade", 0);
        region.PlayUntil(() => region.Mode.IsPlay);
        var skill = Assert.Single(skills.GetSkillStatusList<ActionSkillStatus>());
        // Moves the cooldown away from its starting value. Otherwise the test could pass without
        // the second stage resetting anything.
        skill.FullChargeCoolTime();

        region.PlayUntil(() => region.Mode is { CurrentStageNum: 2, IsPlay: true });

        // The tolerance covers the time that has run between the start of the stage and this
        // check.
        Assert.Equal(skill.Data.StartCoolTime, skill.ElapsedTimeFromUseSkill, tolerance: 0.5f);
    }

    [Fact]
    public void NoDronesStayOnTheSquadBetweenTwoStages()
    {
        using var region = TestRegion.Enter(new TestSetup
        {
            Squad = ["DronePilot"],
            Modules = [SquadModuleType.InternalPenetrate],
            Outfit = static player => player.Troops[0].Weapons = [new(Weapon.NanoDroneHive, 0)],
        });
        var pilot = (DronePilot)region.Mode.SubUnits[0];
        var last = InGameEventType.None;
        // Keeps only the latest event, so the waits below can stop between two phases that the
        // mode's own state doesn't tell apart here.
        region.System.InGameEvent.AddListener((type, _) => last = type);
        region.PlayUntil(() => last == InGameEventType.BeforeClearStage);
        region.Game.Run(2f);

        // Spawned when the stage is already being cleared, and meant to last for a while, so the
        // hive is still new as the squad moves on. By ReadStage its module must have been taken
        // away.
        pilot.SpawnNanoDroneHive(isFollowOwner: true, overlapDuration: 4f);
        region.PlayUntil(() => last == InGameEventType.ReadStage);

        Assert.Null(pilot.ActorSystems.ModuleSystem.FindModule<NanoDroneEffectModule>());
    }

    [Fact]
    public void ARevivalBeginsTheStageAgainAsItWasSaved()
    {
        using var region = TestRegion.Enter(equip: static player => player.MutationPool = [new() { Type = MutationType.RageFlesh }]);
        // Given before the second stage is saved, so this bonus belongs to the stats that each
        // revival has to bring back.
        region.Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.AddMaxHP, Value: 20));
        region.PlayUntil(() => region.Mode is { CurrentStageNum: 2, IsPlay: true });
        var stats = ListStats(region.Mode.SubUnits[0]);
        // Kills are saved as a drop item, so the number to return to is read from there and later
        // compared with KillCount.
        var kills = region.Saved.MyPlayerState.DropItem.Items[region.Mode.Currency.SkullItemId];

        // Uses up all the revivals that the config allows. The death after the loop must then lead
        // straight to the game over popup.
        for (var revivals = 1; revivals <= Table.Config.GetIntData("RevivalMaxCount"); revivals++)
        {
            // The old battle is held on to, since a revival is recognised below by region.Mode
            // being another object.
            var lost = region.Mode;
            region.PlayUntil(() => lost.KillCount > kills && lost.IsPlay);
            // Gained after the save, so it has to be lost again: the stats compared below must not
            // contain these 15.
            lost.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.AddAttackDamage, Value: 15));
            lost.MyRcr!.ForceKill();
            var offer = region.WaitFor<PopupInGameRevival>();
            // The battle is already saved as finished while the offer is open, and accepting it
            // sets the save back to playing.
            Assert.Equal(ModeState.Finish, region.Saved.State);
            offer.OnReviveAll().Forget();
            Assert.Equal(ModeState.Playing, region.Saved.State); // with its price, not when the popup has gone
            region.WaitUntil(() => region.Mode is { IsPlay: true } mode && mode != lost);

            Assert.Equal((2, kills), (region.Mode.CurrentStageNum, region.Mode.KillCount));
            Assert.Equal(revivals, region.Saved.MyPlayerState.Ads.RevivalCount);
            Assert.Equal(stats, ListStats(region.Mode.SubUnits[0]));
            Assert.Equal((ModeState.Playing, region.Mode.MyRcr!.Info.MaxHp), (region.Saved.State, region.Mode.MyRcr.Info.Hp));
        }

        region.Mode.MyRcr!.ForceKill();
        region.Leave<PopupGameOver>();
        Assert.Equal(ModeState.Finish, region.Saved.State);
        // However many revivals lie between, the log holds one start and one failure for the
        // battle.
        Assert.Single(region.Game.Lines, static line => line.Contains("start_game_1_2"));
        Assert.Single(region.Game.Lines, static line => line.Contains("fail_game_1_2_2"));
    }

    [Fact]
    public void ClosingTheGameWhileARevivalIsOfferedPaysAsDecliningItDoes()
    {
        // The two runs differ only in how the offer is left, so their experience and drops must
        // agree. Two runs that paid nothing would agree as well, which the checks on 7 drops and
        // on positive experience rule out.
        var declined = Lose(closesGame: false);

        Assert.Equal(declined, Lose(closesGame: true));
        Assert.Equal(7, declined.Drops);
        Assert.True(declined.Exp > 0);

        static (int Exp, int TroopExp, int Drops) Lose(bool closesGame)
        {
            using var region = TestRegion.Enter();
            region.PlayUntil(() => region.Mode is { CurrentStageNum: 2, IsPlay: true });
            region.PlayUntil(() => region.Mode.Rule is RuleWave { CurrentWaveIndex: 1 });
            var find = Table.Items.GetItem(Currency.Superconductor)!.Id;
            // Added to the battle's drops, not to the inventory, so the 7 found there at the end
            // can only have come through the payment, and only once.
            region.Mode.Currency.AddActorDropItem(find, 7f);
            region.Mode.MyRcr!.ForceKill();
            var offer = region.WaitFor<PopupInGameRevival>();
            if (closesGame)
            {
                region.Game.Restart();
                // The lost battle can't be taken up again after a restart. It is opening the lobby
                // that settles the outstanding pay, hence the wait for IsUnpaid to end.
                Assert.False(region.System.UserData.DefenseModeSetting.CanReconnect());
                LobbyScene.Open().Forget();
                region.WaitUntil(() => !region.System.UserData.DefenseModeSetting.IsUnpaid);
            }
            else
            {
                offer.Close(false).Forget();
                region.Leave<PopupGameOver>();
            }
            region.Game.Await(region.System.UserData.DefenseModeSetting.Reconnect()); // it has been paid
            var records = region.System.UserData;
            return (records.Profile.Exp, records.Troops.TroopDataList[0].Exp, records.InventorySystem.GetItemCount(find));
        }
    }

    [Theory]
    [InlineData(1, 2, LastStage)]
    [InlineData(2, 5, 6)] // it has a further stage, but only for those who have won there
    public void ABattleSavedBeyondTheEndOfAShortenedRegionGoesOnWithTheLastStage(int world, int number, int last)
    {
        using var region = TestRegion.Enter(new TestSetup { Squad = ["RifleMan"], World = world, Region = number, Stage = 9 },
            equip: _ =>
            {
                // The region can't be used inside its own initializer, so the callback goes
                // through GameSystem.Instance.
                var worlds = GameSystem.Instance.UserData.DefenseWorld;
                // FailHotSpot takes the place in the list of slots, not the region's number, so
                // the place is searched for first. The recorded defeat makes this a later visit
                // without a victory.
                worlds.FailHotSpot(worlds.GetHotSpotUserData().FindIndex(slot => slot.RegionIndex == number), 1);
            });
        // Saved at stage 9, the battle is brought back to 5 in the first case and to 6 in the
        // second. The count of battle stages has to be brought back with it.
        Assert.Equal(last, region.Mode.CurrentStageNum);
        Assert.Equal(region.Mode.TotalBattleStageNum, region.Mode.CurrentBattleStageNum);

        region.PlayUntil(() => region.Mode.IsEnd);
        Assert.Equal(InGameModeState.GameClear, region.Mode.State);
    }

    [Theory]
    [InlineData(LastStage - 1, 1)]
    [InlineData(LastStage, 0)] // nobody is left to use it on
    public void TheLastKillOfAStageBuysAModuleOnlyIfAnotherStageFollows(int stage, int offers)
    {
        using var region = TestRegion.Enter(stage: stage);
        var mode = region.Mode;
        // Waits until the wave can be cleared, so that the kill points added next arrive as the
        // stage's last ones.
        region.PlayUntil(() => mode.Rule is RuleWave wave && wave.CanClearRule());
        // Modules bought earlier in the stage are subtracted below, so only the purchase from the
        // filled bar counts: one at stage 4, none at stage 5.
        var bought = mode.KillPointToSquareModuleCount;
        mode.Currency.AddActorDropItem(mode.Currency.KillPointItemId, mode.MaxKillPoint);
        region.PlayUntil(() => mode.IsEnd || mode.CurrentStageNum > stage);

        Assert.Equal(offers, mode.KillPointToSquareModuleCount - bought);
    }

    [Fact]
    public void AnInterruptedBattleGoesOnWithTheStageThatItWasIn()
    {
        using var region = TestRegion.Enter(stage: Meeting - 1);
        // A damaged rover makes the saved ratio worth comparing. With full health, a resume that
        // simply built a new rover would pass too.
        region.Mode.MyRcr!.Info.Hp /= 4f;
        region.Mode.WorldDropItemDic.Add(1, Table.Items.GetItem(Currency.VoidFactor)!.Id, 7); // more than chance would plan
        region.PlayUntil(() => region.Mode is { CurrentStageNum: Meeting + 1, IsPlay: true });
        // Taken as the stage begins. The battle then runs on into its second wave, so that the
        // state left behind differs from the one to be restored.
        var saved = region.Saved;
        region.PlayUntil(() => region.Mode.Rule is RuleWave { CurrentWaveIndex: 1 });

        region.Game.Await(region.System.Scene.ChangeScene<EmptyScene>());
        region.Game.Run(1f);
        region.System.UserData.DefenseModeSetting.Resume();
        region.WaitUntil(() => region.Mode is { IsPlay: true });

        var mode = region.Mode;
        var modules = mode.MySquadModuleSystem!.EquippedSquadModuleInfos.Keys;
        // Stage 4 is the third battle stage, because the talk at stage 3 isn't counted as a
        // battle. That talk must still be remembered, and only once.
        Assert.Equal((Meeting + 1, Meeting, 1), (mode.CurrentStageNum, mode.CurrentBattleStageNum, mode.NotOverlapMeetIdList.Count));
        Assert.Equal(saved.MyPlayerState.DropItem.Items, mode.Currency.DropItems);
        Assert.Contains(mode.WorldDropItemDic.ItemDataDic[1], static planned => planned.Count >= 7);
        Assert.Equal(saved.MyPlayerState.SquadModules.Select(static it => it.Type), modules);
        Assert.Equal(saved.MyPlayerState.Rcr.HpRatio, mode.MyRcr!.Info.Hp / mode.MyRcr.Info.MaxHp, 3);
        Assert.InRange(saved.MyPlayerState.Rcr.HpRatio, 0.2f, 0.8f);
    }

    [Fact]
    public void AnInterruptedTalkGoesOnWithTheSamePerson()
    {
        using var region = TestRegion.Enter(stage: Meeting - 1);
        region.PlayUntil(IsTalking);
        // Single also makes sure that one person, and no second one, stands there.
        var person = region.Mode.ObjectActors.Single().DataId;

        region.Game.Await(region.System.Scene.ChangeScene<EmptyScene>());
        region.System.UserData.DefenseModeSetting.Resume();
        region.WaitUntil(IsTalking);

        Assert.Equal(person, region.Mode.ObjectActors.Single().DataId);
        // Beginning the talk again must neither draw somebody new nor enter the same person twice.
        Assert.Equal([person], region.Mode.NotOverlapMeetIdList);

        bool IsTalking() => region.Mode is { CurrentStageNum: Meeting, IsPlayAndPause: true };
    }

    [Fact]
    public void DronesAndDogsComeBackOnceAfterAnInterruption()
    {
        using var region = TestRegion.Enter(new TestSetup { Squad = ["DronePilot", "FangTracker"] }, equip: static player =>
            player.SquadModules = [new(SquadModuleType.TwoHeadSnake, 1), new(SquadModuleType.Cerberus, 0)]);
        region.PlayUntil(() => region.Mode is { CurrentStageNum: 2, IsPlay: true });
        var before = ListPets();

        region.Game.Await(region.System.Scene.ChangeScene<EmptyScene>());
        region.System.UserData.DefenseModeSetting.Resume();
        region.WaitUntil(() => region.Mode is { IsPlay: true });

        // Both kinds of pet must have been there before the interruption; two empty lists would be
        // equal as well.
        Assert.Superset(new HashSet<string> { "AttackDog of FangTracker", "Drone of DronePilot" }, before.ToHashSet());
        Assert.Equal(before, ListPets());

        // A sorted list, not a set: the order in which pets return doesn't matter, but a pet that
        // comes back twice makes the list longer.
        List<string> ListPets() =>
        [
            .. region.System.ActionActorContainer.GetAll().Where(static it => it.Info.TableData.NameKey is "Drone" or "AttackDog")
                .Select(static pet => $"{pet.Info.TableData.NameKey} of {pet.ActorSystems.FamilySystem.GetParent()?.GetType().Name}")
                .Order(),
        ];
    }

    [Fact]
    public void AnEnemyWhoHasPassedTheRoverOutOfSightTurnsOnIt()
    {
        using var region = TestRegion.Enter(troops: 1);
        region.PlayUntil(() => Enemies().Any(), slays: false);
        var (rover, straggler) = (region.Mode.MyRcr!, (Unit)Enemies().First());
        // With the only trooper gone, the rover is the one target left to turn to.
        region.Mode.SubUnits[0].ForceKill();
        straggler.Transform.Position = new Vector3(-8.8f, 0f, -4f);
        // The shortened range keeps him from noticing the rover merely because it is near.
        straggler.Info.ActorStats.SetValue(ActorStatType.SearchRange, 3f);

        region.WaitUntil(() => straggler.Target.Id == rover.Id, seconds: 6f);

        IEnumerable<IActionActor> Enemies() => region.System.ActionActorContainer.GetAll().Where(region.Mode.IsEnemyUnit);
    }

    /// <summary>At moments all through a stage, its offers, the march to the meeting and the meeting itself.</summary>
    [Theory, Trait("Length", "Long")]
    [InlineData("pause")]
    [InlineData("give up")]
    [InlineData("leave")]
    public void NoMomentIsWithoutAWayOn(string interruption)
    {
        // The moments are frames, 0, 55, 110 and so on up to 440, so nine battles are played. Each
        // uses its moment as the seed too, which varies the luck along with the time.
        for (var moment = 0; moment < 450; moment += 55)
        {
            using var region = TestRegion.Enter(troops: 1, stage: Meeting - 1, seed: moment);
            var (mode, frames) = (region.Mode, 0);
            // The count is compared before it is raised, so moment 0 interrupts at the very first
            // check.
            region.PlayUntil(() => frames++ == moment);

            if (interruption == "pause")
            {
                var pause = region.System.Popup.Spawn<PopupInGamePause>()!;
                pause.Show().Forget();
                region.Game.Loop.Run(12f, frameSeconds: 0.25f);
                Assert.Equal(0f, Time.Scale);
                pause.Close().Forget();
                // Being unpaused isn't enough: the battle has to get past the talk and into the
                // next fight at full speed or faster.
                region.PlayUntil(() => mode is { CurrentStageNum: > Meeting, IsPlay: true } && Time.Scale >= 1f);
                continue;
            }
            if (interruption == "give up")
            {
                mode.OnGameOver(isCheckRevival: false).Forget();
                region.WaitFor<PopupGameOver>();
                region.Game.Loop.Run(5f, frameSeconds: 0.25f);
                // Exactly one popup may be open, so an offer or talk that was due at that moment
                // must not have joined the game over.
                Assert.Equal((1, ModeState.Finish), (region.System.Popup.GetPopupCount(), region.Saved.State));
                region.Leave<PopupGameOver>();
            }
            else
            {
                region.Game.Await(region.System.Scene.ChangeScene<EmptyScene>());
            }
            region.Game.Loop.Run(5f, frameSeconds: 0.25f);
            // Whether given up or left, the battle must leave normal speed behind, and neither
            // actors nor popups.
            Assert.Equal((1f, 0, 0), (Time.Scale, region.System.ActionActorContainer.Count, region.System.Popup.GetPopupCount()));
        }
    }

    [Theory]
    [InlineData("offer", 1)]
    [InlineData("offer on its way", 1)]
    [InlineData("countdown", 1)]
    [InlineData("talk", Meeting)]
    public void WhatFallsDueInThePlayersPauseWaitsForItsEnd(string due, int stage)
    {
        using var region = TestRegion.Enter(stage: stage);
        var (mode, popups) = (region.Mode, region.System.Popup);
        // A talk stage is not made to wait for the countdown; its condition holds at once.
        region.WaitUntil(() => due == "talk" || mode.View.DeplyingForWaveView.IsOpen);

        // This offer is made just before the pause and the plain one just after it, so both orders
        // are covered.
        if (due == "offer on its way")
            Offer();
        mode.View.OnClickPause();
        if (due == "offer")
            Offer();
        else if (due == "talk")
            region.System.InGameEvent.DispatchEvent(InGameEventType.StartStage, mode.Rule!);
        // Twenty seconds would outlast the countdown of fifteen, so a countdown that ran on during
        // the pause would have closed its view by the check below.
        region.Game.Loop.Run(20f, frameSeconds: 0.25f);
        // The one popup is the pause itself; whatever has fallen due must not lie over or under
        // it.
        Assert.Equal((1, due != "talk"), (popups.GetPopupCount(), mode.View.DeplyingForWaveView.IsOpen));

        popups.Back();
        region.WaitUntil(() => due switch
        {
            "offer" or "offer on its way" => popups.Has<PopupSquadmodSelection>(),
            "talk" => popups.Has<PopupDialogue>(),
            _ => mode.IsPlay,
        });

        void Offer() => mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: 1));
    }

    /// <param name="steps">of the drag, when the offer falls due</param>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void AnOfferWaitsUntilTheOrderIsGiven(int steps)
    {
        using var region = TestRegion.Enter();
        var (mode, popups) = (region.Mode, region.System.Popup);
        region.PlayUntil(() => mode.IsPlay);
        var troop = mode.SubAliveUnits.First();
        // Both ends of the drag are points on the screen, the goal 150 to the right of the
        // trooper.
        var (grip, goal) = (ActorPicker.ScreenPointOf(troop), ActorPicker.ScreenPointOf(troop) + new Vector2(150f, 0f));

        Input.Post(InputEvent.Move(grip));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        region.Game.Run(0.1f);
        // Five moves, at 0, 0.25, 0.5, 0.75 and 1 of the way. The offer falls due with the first
        // or the last of them.
        for (var step = 0; step <= 4; step++)
        {
            Input.Post(InputEvent.Move(Vector2.Lerp(grip, goal, step / 4f)));
            if (step == steps)
                mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: 1));
            region.Game.Run(0.1f);
        }
        region.Game.Run(2f);
        // Two seconds after the last move the button is still down, so the player is still aiming
        // and the offer has to be waiting.
        Assert.Equal((true, 0), (mode.BulletTime.IsPlayersAim, popups.GetPopupCount()));

        Input.Post(InputEvent.Release(Key.MouseLeft));
        region.WaitFor<PopupSquadmodSelection>();
        // The popup that opens on release must not swallow the order which that release has given.
        Assert.True(troop.State.IsCommandMove);
    }

    /// <param name="isAway">by the focus that the window has lost, not by a key</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PausesWhileTheSquadIsPlacedBreakNoCrateAndCostNoTime(bool isAway)
    {
        using var region = TestRegion.Enter();
        var (mode, popups, counted) = (region.Mode, region.System.Popup, 0f);
        region.WaitUntil(() => mode.View.DeplyingForWaveView.IsOpen);
        // Stands close to the squad, where a shot fired during any of the pauses would be likely
        // to mark it.
        var crate = mode.SpawnActor(mode.GetSpawnInfo(Crate, 0, team: 0), mode.SubUnits[0].Position + new Vector3(1.5f, 0f, 0f));

        for (var pauses = 0; pauses < 8; pauses++)
        {
            // The pauses come at about 0.6, 1.6 and so on up to 7.6 counted seconds, so all eight
            // fall within the countdown.
            Count(() => counted > pauses + 0.6f);
            if (isAway)
                Application.SetPaused(true);
            else
                Input.Tap(Key.Escape);
            region.Game.Run(2f);
            Assert.True(popups.Has<PopupInGamePause>());
            Application.SetPaused(false);
            popups.Back();
            region.WaitUntil(() => !popups.Has<PopupInGamePause>());
        }
        Assert.Equal(crate.Info.MaxHp, crate.Info.Hp);

        Count(() => mode.IsPlay);
        // Only steps taken by Count are added up, not the two seconds of each pause. If the pauses
        // cost or gained time, the sum would miss 15.
        Assert.Equal(15f, counted, 0.5f);

        void Count(Func<bool> isReached)
        {
            // The loop adds the delta after each step, so the time of the step that reaches the
            // goal is included.
            for (; !isReached(); counted += Time.RealDelta)
                region.Game.Step();
        }
    }

    /// <param name="isOver">the stage ends while he is under way, and doesn't begin</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoIsUnderWayAsAStageBeginsOrEndsHasRefusedNothing(bool isOver)
    {
        using var region = TestRegion.Enter(troops: 1);
        var (mode, isRefused) = (region.Mode, false);
        region.WaitUntil(() => mode.View.DeplyingForWaveView.IsOpen);
        if (isOver)
        {
            region.PlayUntil(() => mode.Rule is RuleWave { HasNextWave: false });
            // The last wave has nobody left to spawn, so the stage can end while the trooper is
            // still on his way.
            region.WaitUntil(() => mode.Rule is RuleWave { PendingSpawnMonsterCount: 0 });
        }
        var troop = (Unit)mode.SubUnits[0];

        InGameInputMoveSystem.SendMoveCommand(troop, new Vector3(isOver ? -7f : 1f, 0f, 2f), useStamina: true);
        region.PlayUntil(() =>
        {
            // Gathered at every check, because a refusal that shows for a moment would be gone by
            // the end.
            isRefused |= troop.Object.GetInChildren<ShadowTroop>()!.IsRefusing;
            return isOver ? mode.CurrentStageNum == 2 : mode.InGameModePlayTime > 1f;
        });

        Assert.False(isRefused);
    }

    [Fact]
    public void NoFightBeginsWhileThePlayerIsInAnotherWindow()
    {
        using var region = TestRegion.Enter();

        Application.SetPaused(true); // the squad is still marching in
        // Long enough for the march and the countdown to have passed, had the lost focus not
        // stopped them.
        region.Game.Loop.Run(25f, frameSeconds: 0.25f);

        Assert.True(region.System.Popup.Has<PopupInGamePause>());
        Assert.False(region.Mode.Rule!.IsPlaying);
    }

    [Fact]
    public void TheSquadHasArrivedWhenAMeetingBegins()
    {
        using var region = TestRegion.Enter(troops: 4, stage: Meeting);
        var mode = region.Mode;

        region.WaitFor<PopupDialogue>();

        Assert.Equal(0f, Vector3.Distance(mode.Map!.SpawnRcrPoint.Position, mode.MyRcr!.Position), 0.01f);
        // Measured along the ground and with some play, since troopers stop near their places,
        // while the rover has to stand on its point.
        Assert.All(mode.GetFormation(), static it => Assert.Equal(0f, it.Troop.Position.GroundDistance(it.Place), 0.3f));
    }

    [Fact]
    public void WhoTalksAtTheStagesEndIsHeardOutBeforeTheNextFight()
    {
        using var region = TestRegion.Enter(stage: Meeting - 1);
        // Moves the talks from a stage's start to its end by loading a changed copy of the table.
        // This has to happen before the stage is played out.
        Table.MeetEvent.Load(Bootstrap.Table.GetCsv(typeof(Table.MeetEvent)).Replace("StageStart", "StageClear"));
        region.PlayUntil(() => region.System.Popup.Has<PopupDialogue>());

        // Nobody answers the talk for thirty seconds; it must still be open, and no enemy may have
        // come.
        region.Game.Run(30f);
        Assert.Equal((true, 0), (region.System.Popup.Has<PopupDialogue>(), region.Mode.CurrentEnemyCount));

        region.PlayUntil(() => region.Mode is { CurrentStageNum: Meeting + 1, CurrentEnemyCount: > 0 }, slays: false);
        Assert.False(region.System.Popup.Has<PopupDialogue>());
    }

    [Fact]
    public void TheHudWarnsWhenTheRoverIsHalfGone()
    {
        using var region = TestRegion.Enter();
        region.PlayUntil(() => region.Mode.IsPlay);
        var warning = region.Mode.View.Object.Find("RoverAlert")!.Get<AlertMessageView>()!;

        // Each round takes three tenths of the full health. From a whole rover that leaves 70
        // percent, with no warning, and then 40 percent, with one.
        foreach (var isLow in new[] { false, true })
        {
            region.Mode.MyRcr!.AddHp(-0.3f * region.Mode.MyRcr.Info.MaxHp);
            region.Game.Run(0.1f);
            Assert.Equal(isLow, warning.IsOpen);
        }
    }

    [Fact]
    public void ADrawIsEndedByEnemiesWhoHitHarderAndThePlayerIsTold()
    {
        using var region = TestRegion.Enter();
        var alert = region.Mode.View.Object.Find("RageAlert")!;
        region.PlayUntil(() => region.Mode.CurrentEnemyCount > 0, slays: false);
        var enemy = region.System.ActionActorContainer.GetAll().First(region.Mode.IsEnemyUnit);
        // Read before the rage sets in, as the measure for the half that is added: a damage of 10
        // would have to become 15.
        var calm = enemy.Info.Damage;

        region.PlayUntil(
            () =>
            {
                // Everybody is healed at every check so that neither side wins and the draw lasts.
                // The loop runs over a copy, so it doesn't depend on the container staying
                // unchanged.
                foreach (var actor in region.System.ActionActorContainer.GetAll().ToList())
                    actor.Info.Hp = actor.Info.MaxHp;
                return alert.Get<AlertMessageView>()!.IsOpen;
            },
            slays: false);
        region.Game.Run(0.1f);

        Assert.Contains("+50%", alert.GetInChildren<Label>()!.Text);
        Assert.Equal(calm * 1.5f, enemy.Info.Damage, 0.1f);
    }

    [Fact]
    public void TheRoverHoldsItsFireUntilTheSquadIsDeployed()
    {
        using var region = TestRegion.Enter();
        region.WaitUntil(() => region.Mode.View.DeplyingForWaveView.IsOpen);
        var target = region.Mode.SpawnActor(region.Mode.GetSpawnInfo(Crate, 100, team: 0), new Vector3(-3f, 0f, 3f))!;

        region.Game.Run(3f);
        Assert.Equal(target.Info.MaxHp, target.Info.Hp);

        // The counterpart to the check above: once play goes on the crate is soon hit, so it was
        // not merely out of reach before.
        region.PlayUntil(() => target.Info.Hp < target.Info.MaxHp, slays: false, seconds: 5f);
    }

    [Fact]
    public void TheRoverSparesCratesOnceTheLastEnemyHasFallen()
    {
        using var region = TestRegion.Enter(equip: static player =>
            player.Rcr.BaseWeapons = [new RcrBaseWeaponInfo(RcrBaseWeapon.KineticCannon, 0)]);
        var mode = region.Mode;
        region.PlayUntil(() => mode.Rule is RuleWave wave && wave.CanClearRule());
        // The troopers are kept from acting, so any damage to the crate would have to be the
        // rover's.
        foreach (var troop in mode.SubUnits)
            troop.SetCanAct(false, this, immediateCancelBt: true);

        var crate = mode.SpawnActor(mode.GetSpawnInfo(Crate, 0, team: 0), mode.MyRcr!.Position + new Vector3(5f, 0f, 0f));
        region.Game.Run(3f);

        Assert.Equal(crate.Info.MaxHp, crate.Info.Hp);
    }

    [Fact]
    public void MetalThatFallsAfterARegionsLastEnemyCounts()
    {
        using var region = TestRegion.Enter(stage: LastStage);
        var mode = region.Mode;
        region.PlayUntil(() => mode.IsPlay && mode.IsFoughtOut);
        region.Game.Run(0.8f); // what lay there is home
        var before = mode.Currency.MetalAmount.CurrentValue;

        // Dropped after the fighting is over but before the battle has ended, which is the gap
        // that this test is about.
        mode.Drop.OnDropItem(new StageDropItemData(Table.Items.GetItem(Currency.Metal)!, 3, Vector3.Zero));
        region.WaitUntil(() => mode.IsEnd);

        // The upper bound is open, since other metal may still come in; at least these 3 must be
        // added.
        Assert.InRange(mode.Currency.MetalAmount.CurrentValue, before + 3, int.MaxValue);
    }

    [Fact]
    public void TheSquadFightsOnWhenAStageLiesOnAnotherMapAtAnotherHour()
    {
        using var region = TestRegion.Enter(troops: 3, level: 25);
        var (mode, first) = (region.Mode, region.Mode.Map!);
        var world = ModeDataHelper.GetDefenseWorldData(mode.InGameInfo.WorldDataKey);
        // The default hour is for stages that name none. The second stage gets a map and an hour
        // of its own, and the third must fall back to this one.
        world.DefaultHour = "dusk";
        (world.StageGroupDataList[1].StageMapName, world.StageGroupDataList[1].StageHour) = ("Map_Dock", "night");
        // The mode is handed the changed world before the second stage is reached.
        mode.RefreshWorld(world);

        region.PlayUntil(() => mode.CurrentStageNum == 2);
        region.WaitUntil(() => mode.IsPlay);
        // The change must both bring another map and switch the first one off.
        Assert.True(mode.Map != first && !first.IsOn);
        Assert.Equal(WorldLight.Of("map_dock", "night"), mode.Map!.Object.Get<GroundView>()!.Light);
        // The formation has to be laid out around the rover on the new map: nobody more than 1
        // behind it or beyond 0.
        Assert.All(mode.GetFormation(), it => Assert.InRange(it.Place.X, mode.MyRcr!.Position.X - 1f, 0f));

        region.PlayUntil(() => mode is { CurrentStageNum: 3, IsPlay: true }, slays: false);
        // Counts the active maps under the root, so one left on from the stage before would be
        // noticed.
        Assert.Single(mode.MapRoot.Children, static map => map.IsActive);
        Assert.Equal(WorldLight.Of("map_oldroad", "dusk"), mode.Map!.Object.Get<GroundView>()!.Light);
    }

    [Fact]
    public void AFastSquadMarchesOffWithoutLosingItsWay()
    {
        using var region = TestRegion.Enter(troops: 1);
        // A large bonus to speed is given at once, so that the whole first stage and the march
        // after it are done with it.
        region.Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.AddMoveSpeedAndStamina, Value: 400));

        region.PlayUntil(() => region.Mode.CurrentStageNum == 2);

        // A failed search for a path shows in the log and not in the mode's state, so the lines
        // are searched.
        Assert.DoesNotContain(region.Game.Lines, static line => line.Contains("valid destination"));
    }

    /// <summary>Its first stage is for the first visit alone.</summary>
    [Fact]
    public void ALaterVisitBeginsWithItsFirstFight()
    {
        using var region = TestRegion.Enter(new TestSetup { World = 2, Region = 2, Squad = ["RifleMan"], Level = 20 }, equip: static player =>
        {
            player.WorkshopTechnologies.Add(new WorkshopTechnology { Id = Technology.PreSquadModUnlock, Count = 1 });
            var map = GameSystem.Instance.UserData.DefenseWorld;
            // A recorded defeat turns this visit into a later one.
            map.FailHotSpot(map.GetHotSpotUserData().FindIndex(static slot => slot.RegionIndex == 2), 0);
        });
        region.WaitUntil(() => region.Mode.View.DeplyingForWaveView.IsOpen);
        region.Mode.View.DeplyingForWaveView.SkipTimer();
        region.WaitFor<PopupSquadmodSelection>();
        Assert.Equal(0, region.Mode.KillCount); // so it is the workshop's
        // Kept from before the restart, to compare with what the reconnect popup writes on its
        // labels.
        var stage = region.Mode.StageName;

        region.Game.Restart(); // he closes the game, and starts it again
        region.System.UserData.DefenseModeSetting.Reconnect().Forget();

        region.WaitFor<View.Lobby.PopupReconnect>();
        Assert.Contains(stage, ObjectTree.Current.FindAll<Label>().Select(static label => label.Text));
    }

    [Fact]
    public void AStageThatDragsOnBurnsUntilItIsWon()
    {
        using var region = TestRegion.Enter(troops: 0, equip: static player => player.Rcr.BaseWeapons = []);
        var mode = region.Mode;
        var usual = Time.Scale;
        // The rover can neither be destroyed nor act, and there are no troops, so the stage drags
        // on until the test lets it be won.
        mode.MyRcr!.SetInvincible(true, this);
        mode.MyRcr.SetCanAct(false, this, immediateCancelBt: true);

        // Speed rises in two steps, to 1.5 and then to 2.5 times the usual. The limits lie just
        // below these so that rounding can't miss them, and only the second step means that time
        // is over.
        region.PlayUntil(() => Time.Scale >= 1.499f * usual, slays: false, seconds: 20f); // the rover is alone
        Assert.False(mode.Rule!.IsTimeOver);
        region.PlayUntil(() => Time.Scale >= 2.499f * usual, slays: false);
        Assert.True(mode.Rule.IsTimeOver);

        region.PlayUntil(() => mode.CurrentStageNum == 2);
        Assert.Equal(usual, Time.Scale);
    }

    [Fact]
    public void APodCrushesWhoStandsBelowAndThenOpens()
    {
        using var region = TestRegion.Enter(troops: 0);
        var mode = region.Mode;
        var below = mode.SpawnActor(mode.GetSpawnInfo(5001, 0, 0), Vector3.UnitX).Self;
        // Far enough from the other to show that the pod crushes what is under it and not all that
        // is around.
        var beside = mode.SpawnActor(mode.GetSpawnInfo(5001, 0, 0), new Vector3(8f, 0f, 0f)).Self;

        mode.DropPodTroop(4001);
        var troop = Assert.Single(mode.SubUnits);
        region.WaitUntil(() => below.IsDie, seconds: 1f);
        // The trooper already belongs to the squad while the pod is closed, but is hidden and
        // can't act; he is released in the wait below.
        Assert.True(troop is { CanAct: false, View.IsHide: true } && !beside.IsDie);

        region.WaitUntil(() => troop is { CanAct: true, CanBeTarget: true, View.IsHide: false }, seconds: 2f);
    }

    /// <summary>
    /// Reads the player's inventory and not the battle's drops, so metal shows here only once it
    /// has been paid out.
    /// </summary>
    private static int CountMetal(TestRegion region) =>
        region.System.UserData.InventorySystem.GetItemCount(Table.Items.GetItem(Currency.Metal)!.Id);

    /// <summary>
    /// The values follow the order of the enum, so two lists can be compared place by place, and a
    /// change in any stat is found.
    /// </summary>
    private static float[] ListStats(IActionActor troop) =>
        [.. Enum.GetValues<ExternalStatType>().Select(troop.Info.ExternalStatGroup.GetAllValue)];
}
