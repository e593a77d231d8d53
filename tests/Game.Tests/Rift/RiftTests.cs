/*
 * Plays rift runs in a test game and checks what comes of them: rewards, resuming, expansions,
 * barriers, and where troops stand and fight. Nearly all tests enter through TestRift.Enter, with
 * chosen expansions or troops if need be, and act on rift.Mode. Time passes only through Game.Run,
 * for a fixed span, or PlayUntil, up to a condition. With slays: true the enemies fall as it
 * plays, except the one held in rift.Spared. Listeners must be added before the play whose events
 * they count.
 */
namespace Quarnel.Game.Tests;

[Trait("Length", "Long")]
public sealed class RiftTests
{
    [Fact]
    public void FilmsBringOtherTroopsToChooseFromUntilTheDaysAreUsedUp()
    {
        using var rift = TestRift.Enter();
        // Stands in for the film and reports it as watched, so that each click on the button earns
        // a new draw.
        SponsorBroadcasts.Screen = static () => Task.FromResult(true);
        rift.System.UserData.Troops.AddTroop(Table.Troops.Items.First(static row => row.NameKey == "SwordUser").Id);
        rift.Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.AddTroop_Choice));
        rift.Game.Run(2f);
        var popup = rift.System.Popup.Get<PopupTroopDropSelection>()!;
        var button = popup.Object.Find("adsButton")!;

        for (var left = rift.System.Ads.GetLimitCount(AdsLimitType.TroopReroll); left > 0; left--)
        {
            var offered = Read();
            button.GetInChildren<CustomButton>()!.OnPointerClick(null);
            rift.Game.Run(3f);
            // Each film must change the offer. The button stays only while films are left, so it
            // is gone after the round in which left is 1.
            Assert.Equal((false, left > 1), (offered == Read(), button.ActiveSelf));
        }

        popup.OnClickSubmit();
        rift.PlayUntil(() => rift.Mode.SubUnits.Any(static troop => troop is SwordUser));

        string Read()
        {
            List<Label> labels = [];
            // Goes from one candidate up to the common parent and joins the labels of all of them,
            // so a change in any candidate changes the string.
            popup.Object.GetInChildren<View.Lobby.CandidateCharacterItemView>()!.Object.Parent!.CollectInChildren(labels);
            return string.Concat(labels.Select(static label => label.Text));
        }
    }

    [Fact]
    public void AnEnemyWhoCannotBeBeatenHitsEverHarderInOvertime()
    {
        using var rift = TestRift.Enter();
        var enemy = rift.Spared = rift.PlaceTarget(new Vector3(0f, 0f, -8f));
        var damage = enemy.Info.Damage;
        // Invincible and spared, the enemy outlives the time limit. His damage must not move until
        // the time is over, and only then grow, here to at least double.
        enemy.ActorSystems.BuffSystem.AddBuff(enemy.Id, BuffInfoFactory.Invincible(1000f));

        rift.PlayUntil(() => rift.Mode.Rule!.IsTimeOver, slays: true);
        Assert.Equal(damage, enemy.Info.Damage);

        rift.PlayUntil(() => enemy.Info.Damage >= damage * 2f, slays: true);
    }

    [Fact]
    public void AResumedRunKeepsWhatItHadAndIsPaidOnce()
    {
        // Levels count from 0, so the same turret taken three times is one skill at level 2, which
        // is what the resumed run must show.
        using var rift = TestRift.Enter(Expansion.MachineGunTurret, Expansion.MachineGunTurret, Expansion.MachineGunTurret);
        var (records, machine) = (rift.System.UserData, rift.Mode.RiftScene.View.ExcavationView.SlotMachine);
        rift.Mode.CheatAddRiftStone(3);
        rift.Mode.CheatExcavationJackpot();
        var prize = Assert.Single(rift.Mode.ExcavationItemList);
        // The prize is so far held only by the run. The inventory is counted now, so that the
        // payment at the end can be told apart.
        var owned = records.InventorySystem.GetItemCount(prize.Id);

        rift.PlayUntil(() => rift.Mode.Rule!.IsSuccess && machine.CurrentState == ExcavationSlotMachineView.State.TrinityIdle, slays: true);
        rift.Game.Run(3f);
        Assert.Equal(1, rift.Mode.CurrentStageNum); // it waits for the jackpot to be taken
        Assert.All(machine.Reels, reel => Assert.Equal(prize.Id, reel.Symbol!.Id));
        machine.HandleEventTrinityTouch();
        rift.PlayUntil(() => rift.Mode.CurrentStageNum == 2);
        Assert.Equal(3, records.RiftInfiltration.GetMaxClearWave(1));

        // Resume builds a new mode, so the old one is kept to see when it has been replaced. Until
        // then rift.Mode would still answer for the run that was left.
        var (before, troops) = (rift.Mode, rift.Mode.SubUnits.Count);
        records.RiftModeSetting.Resume();
        rift.PlayUntil(() => rift.Mode != before && rift.Mode is { IsPlay: true });
        Assert.Equal((2, 3 + 1, troops), (rift.Mode.CurrentStageNum, rift.Mode.RiftStoneCount, rift.Mode.SubUnits.Count));
        Assert.Equal(2, Assert.Single(rift.Machine.ActorSystems.SkillSystem.GetSkillStatusList()).Level);
        Assert.Equal(prize.Count, Assert.Single(rift.Mode.ExcavationItemList).Count);

        // With the whole squad dead the run ends and pays. The stages may have given more of the
        // same item, hence at least the prize and not exactly it.
        rift.Mode.SubUnits.ToList().ForEach(static troop => troop.ForceKill());
        rift.PlayUntil(() => rift.System.InGameScene == null);
        var paid = records.InventorySystem.GetItemCount(prize.Id);
        Assert.True(paid >= owned + prize.Count);
        // The run is paid already, so giving it up must add nothing.
        rift.Game.Await(records.RiftModeSetting.GiveUp());
        Assert.Equal(paid, records.InventorySystem.GetItemCount(prize.Id));
    }

    [Fact]
    public void AJackpotIsHadAtOnceThoughTheStageBeginsAgain()
    {
        using var rift = TestRift.Enter();
        var (records, machine) = (rift.System.UserData, rift.Mode.RiftScene.View.ExcavationView.SlotMachine);
        // Raises the bonus well above zero, so that the 0 expected at the end shows that the
        // jackpot used it up.
        records.RiftInfiltration.AddJackpotBonusPer(1, 700f);
        rift.Mode.CheatAddRiftStone(6);
        rift.Mode.CheatExcavationJackpot();
        var prize = Assert.Single(rift.Mode.ExcavationItemList);
        rift.PlayUntil(() => machine.CurrentState == ExcavationSlotMachineView.State.TrinityIdle);
        machine.HandleEventTrinityTouch();
        rift.PlayUntil(() => rift.Mode.CanExcavate);
        // This spin is still running when the game restarts, so its price and prize must have been
        // saved when it began.
        rift.Mode.HandleExcavation();

        rift.Game.Restart();

        var run = records.RiftModeSetting.CopyData;
        // The second spin may win the same item, so the count may exceed the first prize.
        Assert.Contains(run.ExcavationItemList, won => won.Id == prize.Id && won.Count >= prize.Count);
        // The stage is kept as it began, without the six stones of the cheat, but both spins stay
        // paid: 2 x 3 stones make -6.
        Assert.Equal((1, -6, 0f), (run.Stage, run.RiftStoneCount, records.RiftInfiltration.GetJackpotBonusPer(1)));
    }

    [Fact]
    public void StonesThatWereSpentBeforeTheStageBeganAgainAreNotShownAsADebt()
    {
        using var rift = TestRift.Enter();
        var (before, run) = (rift.Mode, rift.System.UserData.RiftModeSetting);
        run.SaveSpin(before, price: 5);

        run.Resume();
        // Five stones were spent, and the stage begins with one: 1 - 5 = -4. The three added next
        // bring it to -1, and play earns the rest.
        rift.PlayUntil(() => rift.Mode != before && rift.Mode.RiftStoneCount == -4);
        rift.Mode.CheatAddRiftStone(3);
        // The count itself may be negative, but the gauge shows no less than 0 of the 3 that a
        // spin costs.
        foreach (var (stones, shown) in new[] { (-1, "0/3"), (0, "0/3"), (1, "1/3") })
        {
            rift.PlayUntil(() => rift.Mode.RiftStoneCount == stones, slays: true);
            rift.Game.Run(1.5f);
            Assert.Equal(shown, rift.Mode.RiftScene.View.Object.GetInChildren<ExcavationGaugeView>()!.Object.GetNamed<Label>("riftStoneCountText").Text);
        }
    }

    [Fact]
    public void ASpinCostsItsStonesOnceAndRaisesTheJackpotUnlessItWinsIt()
    {
        using var rift = TestRift.Enter(Expansion.RiftStoneCompiler);
        var panel = rift.Mode.RiftScene.View.ExcavationView;
        // There are too few stones for a spin yet, so nothing may start.
        rift.Mode.HandleExcavation();
        Assert.False(panel.IsPlaying);

        rift.Mode.CheatAddRiftStone(6);
        rift.Mode.HandleExcavation();
        // The first spin is still running, so this call must neither start another nor take
        // stones: 1 + 6 - 3 = 4.
        rift.Mode.HandleExcavation();
        Assert.Equal(4, rift.Mode.RiftStoneCount);
        rift.PlayUntil(() => panel.SlotMachine.CurrentState != ExcavationSlotMachineView.State.Progress);
        // Finds the symbol that stands on the most reels. Two alike already win the item; three
        // are the jackpot, which sets the bonus back to 0, while anything less raises it to 40.
        var alike = panel.SlotMachine.Reels.CountBy(static reel => reel.Symbol!).MaxBy(static same => same.Value);
        Assert.Equal(alike.Value > 1 ? [alike.Key.Id] : [], rift.Mode.ExcavationItemList.Select(static won => won.Id));
        Assert.Equal(alike.Value == 3 ? 0f : 20f + 20f, rift.Mode.AddJackpotBonusPer);
    }

    [Fact]
    public void AnExtractorThatNeverFailsDoublesTheStones()
    {
        using var rift = TestRift.Enter(Expansion.MultiExtractor);
        rift.Expansions.SetLevel(Expansion.MultiExtractor, 5);
        // Counted after entering, so the stone that the stage begins with is left out. The stage's
        // own two stones, doubled, make the 4.
        var stones = rift.Mode.RiftStoneCount;
        rift.PlayUntil(() => rift.Mode.Rule!.IsSuccess, slays: true);
        Assert.Equal(stones + 4, rift.Mode.RiftStoneCount);
    }

    [Theory]
    [InlineData(0, 5 + 1)]
    [InlineData(4, 5 + 3)]
    public void AStorageTankAddsItsWholeShareToTheCrystals(int level, int crystals)
    {
        // Levels count from 0, so level 4 takes five tanks. The run then pays 5 crystals and 3
        // from the tanks, against 5 and 1 with a single tank.
        using var rift = TestRift.Enter([.. Enumerable.Repeat(Expansion.StorageTank, level + 1)]);
        var (inventory, id) = (rift.System.UserData.InventorySystem, Table.Items.GetItem(Currency.Crystal)!.Id);
        var owned = inventory.GetItemCount(id);

        // The payment is not awaited: the crystals must be in the inventory when the call returns.
        // Without the revival check the run ends at once.
        rift.Mode.OnGameOver(isCheckRevival: false).Forget();

        Assert.Equal(crystals, inventory.GetItemCount(id) - owned);
    }

    [Fact]
    public void OnlyWhatFitsTheMachineIsOffered()
    {
        using var rift = TestRift.Enter();
        var held = rift.Expansions;
        // An empty machine is offered things that work alone. What only improves a turret or a
        // barrier has to wait until there is one.
        Offers([Expansion.MachineGunTurret, Expansion.FlameBarrier],
            not: [Expansion.EnhancedTurret, Expansion.EnhancedBarrier, Expansion.AcidBombLauncher]);
        held.Equip(Expansion.MachineGunTurret);
        Offers([Expansion.MachineGunTurret, Expansion.HEShellLauncher, Expansion.EnhancedTurret, Expansion.HugeMachineGun],
            not: [Expansion.FlammableAdditive]);
        held.Equip(Expansion.HEShellLauncher);
        held.Equip(Expansion.FlameBarrier);
        held.Equip(Expansion.EnhancedBarrier);
        // With two turrets and a barrier held, neither another barrier nor a third turret fits,
        // and even the turret that is held is no longer offered.
        Offers([Expansion.EnhancedBarrier],
            not: [Expansion.MachineGunTurret, Expansion.AntiMaterialRound, Expansion.RepulsiveBarrier, Expansion.HighPoweredBarrier]);
        // Level 4 is the last of EnhancedBarrier. It is then no longer offered itself, but opens
        // the way to HighPoweredBarrier.
        held.SetLevel(Expansion.EnhancedBarrier, 4);
        Offers([Expansion.HighPoweredBarrier], not: [Expansion.EnhancedBarrier]);

        // Filters both lists together and expects exactly the first, so one comparison proves that
        // all of the first can appear and none of the second.
        void Offers(Expansion[] all, Expansion[] not) => Assert.Equal(all, all.Concat(not).Where(held.CanAppear));
    }

    [Fact]
    public void ABarrierSheltersTheSquadUntilItBreaksAndIsWholeInTheNextStage()
    {
        using var rift = TestRift.Enter(Expansion.RepulsiveBarrier, Expansion.EnhancedBarrier);
        var (barrier, squad) = (rift.Machine.Barrier!, rift.Mode.SubUnits);
        // A tenth of the squad's health is added to 1500, and EnhancedBarrier adds a quarter. A
        // squad with 5000 in all gives (1500 + 500) x 1.25 = 2500.
        Assert.Equal((1500f + (squad.Sum(static troop => troop.Info.MaxHp) / 10f)) * 1.25f, barrier.Info.MaxHp, 0.1f);
        Assert.All(squad, static troop => Assert.True(troop.IsInvincible && !troop.CanBeTarget));
        // While the barrier stands, a shield meant for a troop must end up on the barrier instead.
        squad[0].ActorSystems.BuffSystem.AddBuff(squad[0].Id, BuffInfoFactory.Shield(10f));
        Assert.False(squad[0].ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Shield));
        Assert.True(barrier.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Shield));

        barrier.AddHp(-barrier.Info.MaxHp);
        rift.PlayUntil(() => barrier.IsDie);
        Assert.All(squad, static troop => Assert.True(!troop.IsInvincible && troop.CanBeTarget));

        // The next stage must bring the broken barrier back with full health and as a target
        // again.
        rift.PlayUntil(() => rift.Mode.CurrentStageNum == 2, slays: true);
        Assert.Equal((true, barrier.Info.MaxHp), (barrier.CanBeTarget, barrier.Info.Hp));
    }

    [Fact]
    public void TheSquadFightsWhoeverReachesTheBarrier()
    {
        using var rift = TestRift.Enter(Expansion.RepulsiveBarrier);
        var boss = rift.PlaceTarget(new Vector3(0f, 0f, -6.4f)); // as far off as the longest scythe

        // Nobody is slain here, so health lost in these three seconds was taken by the squad or
        // the machine's own means.
        rift.Game.Run(3f);

        Assert.True(boss.Info.Hp < boss.Info.MaxHp);
    }

    [Fact]
    public void AnEnemyFightsWhereTheSquadCanStrikeBack()
    {
        using var rift = TestRift.Enter();
        var birth = new ActorSpawnInfo(rift.Mode.EnemyPlayerId, 5004, 0, InGameModeBase.EnemyTeam, null);
        var spitter = rift.Mode.SpawnActor(birth, new Vector3(0f, 0f, -6f)); // the squad is within its reach already

        rift.PlayUntil(() => spitter.State.CurrentState == ActorStateType.Skill);

        // Being in reach is not enough. By the time he uses his skill he must have come to where
        // the squad can hit him too.
        Assert.True(ActorHelper.SkillTargetSearch.IsInFightArea(spitter.Position, spitter.SizeRadius));
    }

    [Fact]
    public void AFlameBarrierLightsWhoStaysForThreeCasts()
    {
        using var rift = TestRift.Enter(Expansion.FlameBarrier);
        var (barrier, enemy, casts) = (rift.Machine.Barrier!, rift.PlaceTarget(new Vector3(0f, 0f, -5f)), 0);
        // Counts only blows that the barrier itself dealt to this enemy, so hits by the squad
        // don't spoil the number.
        rift.System.ActorEvent.AddListener((happened, _) =>
            casts += happened is ActorEventBeHit hit && hit.ActorId == enemy.Id && hit.Info.Attacker.Id == barrier.Id ? 1 : 0);

        // The list pattern asks for exactly one burning buff from the barrier, so play stops at
        // the cast that lights him.
        rift.PlayUntil(() => enemy.ActorSystems.BuffSystem.GetBuffs(nameof(FlameBarrier), GlobalNames.BuffTypeNames.Burning) is [_]);

        Assert.Equal(3, casts);
    }

    [Fact]
    public void ARepulsiveBarrierAnswersSomeBlowsAndThrowsTheAttackerOff()
    {
        using var rift = TestRift.Enter(Expansion.RepulsiveBarrier);
        var (barrier, enemy) = (rift.Machine.Barrier!, rift.PlaceTarget(new Vector3(0f, 0f, -5f)));
        var (hp, distance) = (enemy.Info.Hp, enemy.Position.GroundDistance(barrier.Position));

        for (var blow = 0; blow < 100; blow++)
            ActorHelper.Behaviour.DoDamage(1f, enemy.Self, enemy.Info.Team, null, barrier.Self);

        // Each answer costs the attacker 4% of the barrier's health, so the quotient is the number
        // of answers. With 2000 health an answer takes 80, and 2400 lost would mean 30. The range
        // is wide because chance decides which blows are answered.
        Assert.InRange((hp - enemy.Info.Hp) / (barrier.Info.MaxHp * 0.04f), 15f, 45f);
        // Being thrown back takes game time, while the blows above all fell in one moment.
        rift.Game.Run(1f);
        Assert.True(enemy.Position.GroundDistance(barrier.Position) > distance + 0.5f);
    }

    [Fact]
    public void ASwordfighterIsCalledBackOnlyWhenNobodyIsLeftNearHisPost()
    {
        using var rift = TestRift.Enter(["SwordUser"]);
        var (troop, post, recalls) = ((Unit)rift.Mode.SubUnits[0], rift.Mode.Map!.GetSubUnitSpawnPos(0), 0);
        // PlaceTarget counts from the machine, so the machine's position is taken off a point on
        // the map. Spared keeps this enemy near the post while the others fall.
        var enemy = rift.Spared = rift.PlaceTarget(post + new Vector3(-2.5f, 0f, 0f) - rift.Machine.Position);
        rift.System.ActorEvent.AddListener((happened, _) =>
            recalls += happened is ActorEventCommand { Command: MoveCommand } order && order.ActorId == troop.Id ? 1 : 0);

        // For six seconds somebody is always near the post, so no move order may come, and he must
        // have struck the enemy meanwhile.
        var end = Time.Now + 6f;
        rift.PlayUntil(() => Time.Now > end, slays: true);
        Assert.Equal(0, recalls);
        Assert.True(enemy.Info.Hp < enemy.Info.MaxHp);

        // Once this enemy may fall too, nobody keeps him away and he has to return to within 0.35
        // of his post.
        rift.Spared = null;
        rift.PlayUntil(() => troop.Position.GroundDistance(post) < 0.35f, slays: true);
    }

    [Fact]
    public void WhoShootsGoesBackToHisPostInTheMidstOfAFight()
    {
        using var rift = TestRift.Enter(["HeavyShielder"]);
        var (troop, post) = ((Unit)rift.Mode.SubUnits[0], rift.Mode.Map!.GetSubUnitSpawnPos(0));
        rift.Spared = rift.PlaceTarget(post + new Vector3(-3.5f, 0f, 0f) - rift.Machine.Position);
        // Repeated so that one lucky return isn't enough. Each time he is moved 1.5 off in the
        // middle of a skill and has 2.5 seconds to get back, though the enemy is still alive.
        for (var time = 0; time < 4; time++)
        {
            rift.PlayUntil(() => troop.State.CurrentState == ActorStateType.Skill, slays: true);
            troop.ActorSystems.PhysicsSystem.Warp(post + new Vector3(-1.5f, 0f, 0f));
            var end = Time.Now + 2.5f;
            rift.PlayUntil(() => Time.Now > end, slays: true);
            Assert.Equal(0f, troop.Position.GroundDistance(post), 0.35f);
        }
    }

    [Fact]
    public void TheSquadLeavesItsPostsForALastEnemyBeyondItsReach()
    {
        using var rift = TestRift.Enter();
        // The straggler is placed only when no wave is left to come, since the wait before the
        // squad may leave is measured from here.
        rift.PlayUntil(() => !rift.Mode.RuleWave!.HasNextWave, slays: true);
        var (lastWave, straggler) = (Time.Now, rift.PlaceTarget(new Vector3(9f, 0f, -5f)));
        rift.Spared = straggler;

        rift.PlayUntil(() => rift.Mode.LimitMove.CanMove, slays: true);
        // The squad is released about thirty seconds after the last wave, not at once. The play
        // after this shows that it really reaches him.
        Assert.InRange(Time.Now - lastWave, 29.5, 32.0);
        rift.PlayUntil(() => straggler.Info.Hp < straggler.Info.MaxHp, slays: true);

        rift.Spared = null;
        rift.PlayUntil(() => rift.Mode.CurrentStageNum == 2, slays: true);
        // The freedom to move ends with the stage, so the squad is bound to its posts again.
        Assert.False(rift.Mode.LimitMove.CanMove);
    }

    [Fact]
    public void ANewcomerBringsFiveModulesEachALevelHigher()
    {
        using var rift = TestRift.Enter();
        rift.System.UserData.Troops.AddTroop(Table.Troops.Items.First(static row => row.NameKey == "SwordUser").Id);
        // Levels count from 0, so one is added for each module. A new module and a raised one then
        // both add 1, whichever the newcomer brings.
        int CountLevels() => rift.Mode.MySquadModuleSystem!.EquippedSquadModuleInfos.Values.Sum(static module => module.Level + 1);
        var troops = rift.Mode.SubUnits.Count;
        rift.PlayUntil(() => rift.Mode.SubUnits.Count > troops, slays: true);
        // Counted when the newcomer has joined but before play begins, because the five levels are
        // given in between.
        var before = CountLevels();

        rift.PlayUntil(() => rift.Mode.IsPlay);

        Assert.Equal(before + 5, CountLevels());
    }

    [Fact]
    public void AFullGaugeAndAVoidFactorMakeTheirOffersAtOnceAlsoInAFight()
    {
        using var rift = TestRift.Enter();
        var (mode, lab) = (rift.Mode, rift.Mode.MyPlayerState.Lab);
        (lab.MutationAbsorbRate, lab.MutationAbsorbMax) = (100f, 5);

        // The whole gauge is filled by one drop while the wave is running. The offer must come
        // within 0.7 seconds and not wait for the end of the stage.
        mode.Currency.AddActorDropItem(mode.Currency.KillPointItemId, mode.MaxKillPoint);
        rift.Game.Run(0.7f);
        Assert.NotNull(rift.System.Popup.Get<PopupSquadmodSelection>());

        // The first offer has to be settled before the void factor drops, so that the second popup
        // can come from that drop alone.
        rift.PlayUntil(() => mode.KillPointToSquareModuleCount == 1);
        mode.Drop.OnDropItem(new StageDropItemData(Table.Items.GetItem(InGameItem.VoidFactor)!, 1, rift.Machine.Position));
        rift.Game.Run(6f);
        Assert.NotNull(rift.System.Popup.Get<PopupMutationSelection>());
    }

    [Fact]
    public void EnemiesWhoWereCalledBringNoWaveForward()
    {
        using var rift = TestRift.Enter();
        // Called enemies count as kills but belong to no wave. A hundred of them must leave the
        // wave number at 0.
        for (var called = 0; called < 100; called++)
            rift.PlaceTarget(new Vector3(0f, 0f, -8f)).ForceKill();
        rift.Game.Run(0.1f);

        Assert.Equal((0, true), (rift.Mode.GetTotalWave(), rift.Mode.KillCount >= 100));
    }

    [Fact]
    public void ALateStageBringsAllTheWavesThatItsRecordCounts()
    {
        using var rift = TestRift.Enter();
        rift.Mode.OnChangeStage(20);
        rift.PlayUntil(() => rift.Mode is { CurrentStageNum: 20, IsPlay: true });

        // GetWaveCount is the number that the record goes by. If the waves really played were
        // fewer or more, the record of a cleared stage would be wrong.
        Assert.Equal(InGameModeRiftInfiltration.GetWaveCount(20), rift.Mode.RuleWave!.MaxWaveCount);
    }

    [Fact]
    public void AnOfferOfExpansionsIsDrawnAnewOnlyOnce()
    {
        using var rift = TestRift.Enter();
        rift.Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Expansion_Choice));
        rift.Game.Run(2f);
        var popup = rift.System.Popup.Get<PopupExpansionSelection>()!;

        popup.OnClickRerollButton();
        // The second click must do nothing: one redraw is counted and the handler is gone from the
        // popup.
        popup.OnClickRerollButton();
        rift.Game.Run(2f);
        Assert.Equal((1, null), (rift.Mode.MyPlayerState.Ads.ExpansionRerollCount, popup.OnClickReroll));

        // Choosing from the redrawn offer must still work, and must bring one expansion and not
        // one from each draw.
        popup.Object.GetInChildren<CellExpansion>()!.OnClick();
        rift.Game.Run(2f);
        Assert.Single(rift.Expansions.EquippedExpansions);
    }

    [Fact]
    public void AWeaponThatIsTakenWhileAWaveStandsStillIsReadyAtOnce()
    {
        using var rift = TestRift.Enter();
        var rifleman = rift.Mode.SubUnits.OfType<Rifleman>().Single();

        // While the game stands still no cooldown can run down, so the grenade has to be ready
        // from the moment the weapon is taken.
        rift.Mode.OnPauseGame(true, 0f);
        rifleman.WeaponSystem.EquipWeapon(new UserData.WeaponInfo(Weapon.GravityShell, 0));

        Assert.True(rifleman.FindSkill(Rifleman.GravityGrenadeSkillId)!.CanUseSkill());
    }

    [Theory]
    [InlineData(Expansion.MachineGunTurret, 35f)]
    [InlineData(Expansion.HEShellLauncher, 260f)]
    [InlineData(Expansion.AntiMaterialRound, 600f)]
    public void ATurretHitsAndEachLevelAddsAFifthAsItsCardSays(Expansion turret, float percent)
    {
        using var rift = TestRift.Enter(turret);
        var damage = rift.Machine.Info.Damage * percent / 100f;
        // The card is read while the turret is still at level 0, so its numbers must come from the
        // level passed in. With a damage of 100 and 35 percent, level 1 says 35 x 1.2 = 42.0; from
        // 100 on the decimal is dropped.
        var card = Table.StringExpansions.GetLongDesc(rift.Mode, turret, level: 1);
        rift.Expansions.SetLevel(turret, 1);
        Assert.Equal(damage * 1.2f, rift.Machine.ActorSystems.SkillSystem.GetSkillStatusList()[0].Damage, 0.01f);
        Assert.Contains(Utility.ToStatNum(damage * 1.2f, damage * 1.2f < 100f ? 1 : 0), card);

        // The right number on paper is not enough: the turret must also be seen to attack.
        var hasHit = false;
        rift.System.ActorEvent.AddListener((happened, _) => hasHit |= happened is ActorEventAttack && happened.ActorId == rift.Machine.Id);
        rift.PlayUntil(() => hasHit);
    }

    [Fact]
    public void ATurretWastesNoRoundOnWhoeverFellWhileItSwungRound()
    {
        using var rift = TestRift.Enter(Expansion.AntiMaterialRound);
        var (start, hit) = (Time.Now, 0.0);
        // The turret begins to swing towards this one on the left. After 0.3 seconds another
        // stands on the right, and slaying leaves only him, so the round that is ready must go to
        // him.
        rift.PlaceTarget(new Vector3(-3f, 0f, -6f));
        rift.Game.Run(0.3f);
        var next = rift.Spared = rift.PlaceTarget(new Vector3(3f, 0f, -6f));
        rift.System.ActorEvent.AddListener((happened, _) =>
        {
            if (happened is ActorEventBeHit { Info: var blow } && happened.ActorId == next.Id && blow.Attacker.Id == rift.Machine.Id)
                hit = Time.Now;
        });

        rift.PlayUntil(() => hit > 0.0, slays: true);

        Assert.InRange(hit - start, 0.5, 2.9); // the round after it would come three seconds later
    }

    [Fact]
    public void EachLevelOfAnImpatientLoaderShortensOnlyThePauseBetweenBursts()
    {
        using var rift = TestRift.Enter(Expansion.MachineGunTurret);
        var hits = new List<double>();
        rift.Spared = rift.PlaceTarget(new Vector3(4f, 0f, 2f));
        rift.System.ActorEvent.AddListener((happened, _) =>
        {
            if (happened is ActorEventAttack && happened.ActorId == rift.Machine.Id)
                hits.Add(Time.Now);
        });

        var (burst, round) = Measure();
        // Loads the loader at level 0 first, and the loop goes through its last level. Each round
        // is compared with the level before, not with the start.
        rift.Expansions.Equip(Expansion.QuickReloader);
        for (var level = 0; level <= Table.Expansions.ItemMap[Expansion.QuickReloader].MaxLevel; level++)
        {
            rift.Expansions.SetLevel(Expansion.QuickReloader, level);
            var now = Measure();
            Assert.Equal(burst, now.Burst, 0.1);
            // A round holds the burst and the pause, so it can't be shorter than the burst, and
            // each level must save at least 0.05 seconds.
            Assert.InRange(now.Round, burst, round - 0.05);
            round = now.Round;
        }

        (double Burst, double Round) Measure()
        {
            const int ShotsPerBurst = 6;
            const int Bursts = 5;
            for (var burst = 0; burst < 2; burst++) // the first is of the old speed
            {
                hits.Clear();
                // The first pass waits for more than 6 hits and drops them. The second needs more
                // than 30, so that first and last hit lie five whole rounds apart.
                rift.PlayUntil(() => hits.Count > ShotsPerBurst * (burst == 0 ? 1 : Bursts), slays: true);
            }
            // Six hits in a row span the burst only if no pause falls between them, so the
            // shortest span is taken. With shots 0.1 apart and a pause of 1 second, the burst is
            // 0.5 and the round 1.5.
            return (hits.Zip(hits.Skip(ShotsPerBurst - 1), static (first, last) => last - first).Min(), (hits[^1] - hits[0]) / Bursts);
        }
    }

    [Fact]
    public void SwappedTroopsWalkToEachOthersPosts()
    {
        using var rift = TestRift.Enter();
        var (first, second, map) = ((Unit)rift.Mode.SubUnits[0], (Unit)rift.Mode.SubUnits[1], rift.Mode.Map!);
        rift.System.InGameEvent.DispatchEvent(InGameEventType.MyTroopStageChange, first, second);
        // The order in the player's state changes at once, while the troops themselves still have
        // to walk to their new posts.
        Assert.Equal([second.DataId, first.DataId], rift.Mode.MyPlayerState.Troops.Take(2).Select(static troop => troop.DataId));
        rift.PlayUntil(() => IsAt(first, 1) && IsAt(second, 0));

        bool IsAt(Unit troop, int post) => Vector3.Distance(troop.Position, map.GetSubUnitSpawnPos(post)) < 0.35f;
    }

    [Fact]
    public void WhoFellAwayFromHisPostStandsAtItWhenTheNextStageIsPrepared()
    {
        using var rift = TestRift.Enter();
        var troop = (Unit)rift.Mode.SubUnits[1];
        var post = rift.Mode.Map!.GetSubUnitSpawnPos(1);
        var isPrepared = false;
        // He is moved away before he is killed, so he falls some three steps from his post and
        // can't pass by merely standing up where he lies.
        troop.ActorSystems.PhysicsSystem.Warp(post + new Vector3(3f, 0f, 1f));
        troop.ForceKill();
        rift.System.InGameEvent.AddListener((type, _) => isPrepared |= type == InGameEventType.ReadStage);

        rift.PlayUntil(() => isPrepared, slays: true);
        rift.Game.Run(3f);

        // Play must not have begun yet, so he was put back by the preparation and not by a walk
        // during the fight.
        Assert.False(rift.Mode.IsPlay);
        Assert.Equal(0f, troop.Position.GroundDistance(post), 0.35f);
    }

    [Fact]
    public void TwoClicksAtTheDoorCostOneTicket()
    {
        using var game = TestGame.Start();
        game.Await(TestSceneLoader.Enter("GrownLobby", new TestSetup()));
        var (door, purse) = (game.System.EnterInGame.RiftInfiltration, game.System.UserData.InventorySystem.Currency);
        var tickets = purse.GetItemCount(Currency.RiftInfiltration);

        // Both clicks come before any game time passes, so the second meets an entry that is still
        // under way. It must answer false and take no ticket.
        Task<bool>[] clicks = [door.EnterInGame(1, isFade: true), door.EnterInGame(1, isFade: true)];
        game.Run(2f);
        Assert.Equal([true, false], clicks.Select(static click => click.Result));
        Assert.Equal(tickets - 1, purse.GetItemCount(Currency.RiftInfiltration));
        Assert.IsType<InGameRiftInfiltrationScene>(game.System.InGameScene);
    }
}
