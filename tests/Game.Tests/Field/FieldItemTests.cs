/*
 * Tries out the things that lie on the battlefield to be picked up, and what a drop is worth. A
 * test opens a TrialBattle, quiet or fighting, lays items down through the mode's drop component
 * or directly through Lay, and lets simulated time pass with Run. It then reads the outcome from
 * the recorded events, the item container or the currency totals. Dispatching BeforeClearStage
 * sends waiting items home, which takes time, so each such test runs on before it looks.
 */
using InGame.Actor.FieldItem;
using Quarnel.Engine.Space;

namespace Quarnel.Game.Tests;

public class FieldItemTests
{
    private static Table.Items Metal => Table.Items.GetItem(Currency.Metal)!;

    [Fact]
    public void MetalComesToRestOnTheFieldAndTheRoverTakesInAllThatIsLeftOfIt()
    {
        using var battle = TrialBattle.Fighting(new TestSetup { Squad = ["RifleMan"], Region = 1 });
        var mode = (InGameModeDefense)battle.Mode;
        // The most metal pieces that may lie about at once; the drop below asks for three more
        // than that, and still exactly this many pieces must appear.
        var cap = Table.Config.GetIntData("InGameFiledMaxMetalCount");
        // ToList takes a snapshot, so the loop does not depend on the container staying unchanged
        // while actors are stopped.
        foreach (var fighter in battle.System.ActionActorContainer.GetAll().ToList())
            fighter.SetCanAct(false, this, immediateCancelBt: true); // or whoever dies meanwhile leaves more

        mode.Drop.OnDropItem(new StageDropItemData(Metal, cap + 3, new Vector3(-8.5f, 0f, -3.8f))); // into a corner
        battle.Run(2f);

        var pieces = battle.System.FieldItemContainer.GetAll<FieldItemMetal>().ToList();
        Assert.Equal(cap, pieces.Count);
        Assert.All(pieces, piece => Assert.True(piece.Rigidbody.IsRigidbodyStop && mode.Map!.GroundBoxCollider!.Contains(piece.Position)));

        // Noted before the sweep, so that a piece left by an enemy who falls afterwards is not
        // mistaken for one of these.
        var ids = pieces.ConvertAll(static piece => piece.Id);
        battle.System.InGameEvent.DispatchEvent(InGameEventType.BeforeClearStage);
        battle.Run(1f); // in which some enemy may fall, and leave a new piece

        Assert.Equal(cap, battle.Count(InGameEventType.CollectFieldItem));
        // Only a lower bound, one unit for each piece, since metal from elsewhere may come on top.
        Assert.InRange(mode.Currency.MetalAmount.Value, cap, int.MaxValue);
        Assert.DoesNotContain(battle.System.FieldItemContainer.GetAll<FieldItemMetal>(), piece => ids.Contains(piece.Id));
    }

    [Fact]
    public void AHealKitWaitsUntilATroopOnItIsHurtAndHelpsOnce()
    {
        using var battle = TrialBattle.Quiet(new TestSetup { Squad = ["RifleMan", "RifleMan"] });
        var other = (Unit)battle.Mode.SubUnits[1];
        // Without avoidance the second rifleman can stand on the very spot of the first, so both
        // are on the kit when it is laid there.
        other.NavMeshAgent.Avoids = false;
        other.NavMeshAgent.Warp(battle.Troop.Position);
        var kit = Lay<FieldItemHealkit>(InGameItem.HealingKit, other.Position);
        kit.Rigidbody.OnReset(other.Position);
        battle.Run(1f);
        // A second on the kit at full health must not use it up.
        Assert.Equal(0, battle.Count(InGameEventType.CollectFieldItem));

        // Both troops lose a point in the same frame, so both could use the kit, yet only one
        // collection may follow.
        other.AddHp(-1f);
        battle.Troop.AddHp(-1f);
        // Short enough that the sound is still among the playing voices; the other 0.9 seconds
        // give a second, wrong collection time to show itself.
        battle.Run(0.1f);
        Assert.Contains(battle.Game.Loop.Sounds.Voices, static it => it.Clip.Name == "healkit_get");
        battle.Run(0.9f);

        Assert.Equal(1, battle.Count(InGameEventType.CollectFieldItem));
        Assert.False(kit.IsInUse);
    }

    [Fact]
    public void ATroopCanFetchEveryHealKitThatFallsInTheFarCorner()
    {
        using var battle = TrialBattle.Quiet();
        battle.Troop.Info.Stamina = 99f;
        // The point lies far outside the field, so clamping turns it into the corner of the fight
        // area.
        var corner = battle.Mode.Map!.ClampPositionToFightArea(new Vector3(100f, 0f, -100f));
        for (var i = 0; i < 20; i++)
            Lay<FieldItemHealkit>(InGameItem.HealingKit, corner);
        battle.Run(1.5f);

        Assert.All(battle.System.FieldItemContainer.GetAll<FieldItemHealkit>(), kit =>
        {
            var nearest = InGameInputMoveSystem.ClampMoveTouchPosition(battle.Troop, kit.Position);
            // A troop touches a kit when their circles meet, so the gap may be as wide as both
            // radii together: with radii of 0.5 and 0.3, a kit 0.8 from the nearest standing place
            // would still do.
            var reach = battle.Troop.SizeRadius + ((CapsuleCollider)kit.Rigidbody.Collider!).Radius;
            Assert.InRange(nearest.GroundDistance(kit.Position), 0f, reach);
        });
    }

    [Fact]
    public void AVoidFactorWakesOnTimeInEachOfItsLivesAndGoesToOneTroop()
    {
        using var battle = TrialBattle.Quiet();
        var first = Lay<FieldItemVoidfactor>(InGameItem.VoidFactor, Vector3.Zero);
        battle.Run(2f);
        // Ends the first life after 2 seconds, before it woke. Had its clock run on into the next
        // life, it would stand at 5.7 seconds after the 3.7 below, and the factor would wake too
        // early.
        first.FieldItemDestroy();

        var factor = Lay<FieldItemVoidfactor>(InGameItem.VoidFactor, Vector3.Zero);
        // Proves that the pool handed the same object back; otherwise the test would say nothing
        // about a second life.
        Assert.Same(first, factor);
        battle.Run(3.7f);
        Assert.Equal(0, battle.Count(InGameEventType.VoidFactorActive));
        battle.Run(2f);
        Assert.Equal(1, battle.Count(InGameEventType.VoidFactorActive));
        Assert.Equal(0.8f, factor.Position.Y, 0.3f);

        // Three claims in a row: the troop's, the rover's and the sweep's. Single fails on a
        // second collection, and the event's second argument must be the troop, who came first.
        factor.OnAbsorb(battle.Troop);
        factor.OnAbsorb(battle.Rover);
        battle.System.InGameEvent.DispatchEvent(InGameEventType.BeforeClearStage);
        battle.Run(1.5f);

        Assert.Same(battle.Troop, battle.Events.Single(it => it.Type == InGameEventType.CollectFieldItem).Args[1]);
    }

    [Theory]
    [InlineData(1f, false, 0)] // swept home before it has woken
    [InlineData(5f, false, 3)]
    [InlineData(8f, true, 6)]
    public void AVoidFactorPaysAsItWakesAndADetectorFindsAnother(float secondsOnTheField, bool hasDetector, int paid)
    {
        using var battle = TrialBattle.Fighting();
        // With a minimum of 3 and a maximum of 4 a waking factor is expected to pay 3, so the
        // totals are 0, 3, or 6 when the detector finds another.
        var mode = (InGameModeDefense)battle.Mode;
        (mode.MyPlayerState.Lab.VoidFactorMin, mode.MyPlayerState.Lab.VoidFactorMax, mode.MyPlayerState.Lab.MutationAbsorbRate) = (3, 4, 0);
        mode.Drop.OnDropItem(new StageDropItemData(Table.Items.GetItem(InGameItem.VoidFactor)!, 2, battle.Troop.Position));

        if (hasDetector)
        {
            mode.MySquadModuleSystem!.Add(SquadModuleType.VoidDetector, isReconnect: true);
            // Holds the luck, so that the detector's find does not hang on a chance roll.
            Dice.HoldLuck(10f);
        }

        battle.Run(secondsOnTheField);
        battle.System.InGameEvent.DispatchEvent(InGameEventType.BeforeClearStage);
        battle.Run(1.4f);
        battle.System.InGameEvent.DispatchEvent(InGameEventType.ClearStage);

        Assert.Equal(paid, mode.Currency.VoidFactorAmount.Value);
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void AVoidFactorThatIsDueAsAPopupStopsTheTimeWakesAfterIt(bool isSweptHome, int paid)
    {
        using var battle = TrialBattle.Fighting();
        var mode = (InGameModeDefense)battle.Mode;
        (mode.MyPlayerState.Lab.VoidFactorMin, mode.MyPlayerState.Lab.VoidFactorMax, mode.MyPlayerState.Lab.MutationAbsorbRate) = (3, 4, 0);
        mode.Drop.OnDropItem(new StageDropItemData(Table.Items.GetItem(InGameItem.VoidFactor)!, 1, battle.Troop.Position));
        // Just past the 3.7 seconds at which a factor is still asleep in the test above, so the
        // pause catches it when it is about to wake.
        battle.Game.Await(Wait.Seconds(3.75f).AsTask());

        mode.OnPauseGame(true, 0.3f);
        battle.Run(1f);
        // A whole second passes under the pause without any pay, so waking has to wait for the
        // game to go on.
        Assert.Equal(0, mode.Currency.VoidFactorAmount.Value);
        if (isSweptHome)
            battle.System.InGameEvent.DispatchEvent(InGameEventType.BeforeClearStage);
        // After the pause the factor has 1.5 seconds to wake and pay its 3; one swept home during
        // the pause pays nothing.
        mode.OnPauseGame(false, 0.3f);
        battle.Run(1.5f);

        Assert.Equal(paid, mode.Currency.VoidFactorAmount.Value);
    }

    [Fact]
    public void ABlastThrowsOnlyWhatLiesWithinIt()
    {
        using var battle = TrialBattle.Quiet();
        var (inside, outside) = (Lay<FieldItemSkull>(InGameItem.Skull_1, default), Lay<FieldItemSkull>(InGameItem.Skull_1, default));
        // The blast is a circle of radius 2 around the origin: 1 lies within it, 3 outside. The
        // first skull must end at least 1 further out, the other must not move at all.
        inside.Rigidbody.OnReset(new Vector3(1f, 0f, 0f));
        outside.Rigidbody.OnReset(new Vector3(3f, 0f, 0f));

        var blast = new KnockBackInfo(new Physics2D.CircleShape(default, 2f), default, 3f);
        battle.System.InGameEvent.DispatchEvent(InGameEventType.KnockBack, blast);
        battle.Run(2f);

        Assert.InRange(inside.Position.X, 2f, 8f);
        Assert.Equal(3f, outside.Position.X);
    }

    /// <summary>
    /// First row: 0.5 rounds to 0, 2 stays 2, and half of it on top gives 3. Second row: 1.5 rounds
    /// to 2, 25 becomes 27, and ten percent more is 29.7, cut to 29.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5f, 50f, 3)] // the half goes to the even 0
    [InlineData(25, 1.5f, 10f, 29)] // percent of the raised amount, cut
    public void BonusesRaiseADropsAmount(int amount, float add, float percent, int expected) =>
        Assert.Equal(expected, DefenseDropComponent.GetDefaultAmount([amount], add, percent));

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void ABossLeavesItsHealKitOnlyWhereThatIsAllowedAndTheRestAnyway(bool allowsKits, int kits)
    {
        using var battle = TrialBattle.Quiet();
        // The component gets a currency of its own, so the booking checked below holds nothing but
        // this one drop.
        var (drops, currency) = (new GameObject().Add<DefenseDropComponent>(), new InGameCurrencyComponent());
        drops.Initialize(battle.Mode, currency);

        drops.OnActorDropItem(5203, Vector3.Zero, canDropSkull: true, allowsKits);

        Assert.Equal(kits, battle.System.FieldItemContainer.GetAll<FieldItemHealkit>().Count());
        Assert.Equal(3, battle.System.FieldItemContainer.GetAll<FieldItemMetal>().Count());
        Assert.Equal(new Dictionary<int, float> { [3] = 4f }, currency.DropItems); // what can't lie about is booked at once
    }

    /// <summary>
    /// Spawns from the pool and then initializes, which gives the item its table row and an amount
    /// of 1. T must be the component that the row's prefab carries.
    /// </summary>
    private static T Lay<T>(InGameItem kind, Vector3 place) where T : FieldItem
    {
        var row = Table.Items.GetItem(kind)!;
        var item = PoolService.SpawnGameObject<T>(row.Prefab, place)!;
        item.Initialize(new StageDropItemData(row, 1, place));
        return item;
    }
}
