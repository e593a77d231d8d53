/*
 * Tries out the rover's base and tactical weapons in a real region instead of the bare test scene.
 * Each test first arms the rover through the player's settings and plays on until the fight has
 * begun, mostly by way of Enter. It then launches the weapon or provokes it with a spawned enemy,
 * and watches actors, buffs and area effects in the object tree. Pausing the rover's module system
 * stands for the end of a stage, after which nothing of a tactical weapon may be left.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using InGame.AOE;

namespace Quarnel.Game.Tests;

public sealed class RoverWeaponTests : IDisposable
{
    private const int AllUpgrades = 14;
    private const int ReaperId = 5204;

    /// <summary>
    /// Empty until a test enters a region, which must be its first step: the rover, the helpers and
    /// Dispose all go through it.
    /// </summary>
    private TestRegion _region = null!;

    private Rcr Rover => _region.System.ActionActorContainer.GetAll<Rcr>().Single();

    public void Dispose() => _region.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(AllUpgrades)]
    public void TheCannonHitsWhoComesNear(int level)
    {
        Enter(rover => rover.BaseWeapons = [new UserData.RcrBaseWeaponInfo(RcrBaseWeapon.KineticCannon, level)]);
        var hits = 0;
        var id = Rover.Id;
        // Attack events come from all actors, so only those that carry the rover's id are counted.
        _region.System.ActorEvent.AddListener((happened, _) => hits += happened is ActorEventAttack && happened.ActorId == id ? 1 : 0);
        Spawn(ahead: 4f, level: 2000);

        _region.WaitUntil(() => hits >= 3, seconds: 4f);
    }

    [Theory]
    [InlineData(0)] // no field after the blast
    [InlineData(AllUpgrades)]
    public void TheFieldBurstsOnceInABattle(int level)
    {
        Enter(rover => rover.BaseWeapons = [new UserData.RcrBaseWeaponInfo(RcrBaseWeapon.ShieldingField, level)]);
        var near = Spawn(ahead: 2f, level: 100);
        var before = near.Position.X;

        // Falling to half health is what sets off the burst.
        Rover.Info.Hp = Rover.Info.MaxHp / 2f;
        _region.Game.Run(0.5f);
        Assert.True(near.Position.X > before + 1f && near.Info.Hp < near.Info.MaxHp);
        // The blast comes at either level, but only an upgraded weapon leaves a field standing
        // afterwards.
        Assert.Equal(level > 0, ObjectTree.Current.Find<AOE_ShieldingField>() != null);

        var field = Rover.ActorSystems.ModuleSystem.FindModule<ShieldingFieldMainModule>()!;
        Assert.False(field.CanActive);
        // Read from a copy of the player's state: the spent burst has to be part of what is saved,
        // or a resumed battle would grant it again.
        Assert.Equal(1f,
            _region.Mode.MyPlayerState.Copy().SaveValueContainer.GetValuesOrCreate("ShieldingFieldMainModule").GetOrDefault(0, 0f));
    }

    [Fact]
    public void TheArmoursFumesMaddenOnlyWhileTheyLast()
    {
        Enter(rover => rover.BaseWeapons = [new UserData.RcrBaseWeaponInfo(RcrBaseWeapon.ExternalArmor, AllUpgrades)]);
        var attacker = Spawn(ahead: 1.5f, level: 500);
        // With its behaviour switched off the enemy does not strike by itself, so the single point
        // of damage below is the one thing that can provoke the armour.
        attacker.ActorBt!.Enabled = false;
        Assert.Equal(Rover.Info.MaxHp, Rover.Info.Hp, 0.1f);

        ActorHelper.Behaviour.DoDamage(1f, attacker.Self, attacker.Info.Team, null, Rover.Self);

        _region.WaitUntil(() => attacker.ActorSystems.BuffSystem.HasBuffType("madness"), seconds: 1f);
        _region.WaitUntil(() => !attacker.ActorSystems.BuffSystem.HasBuffType("madness"), seconds: 10f);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(AllUpgrades, 3)]
    public void CoversStandUntilTheStageIsOver(int level, int count)
    {
        Enter(rover => rover.TwSettings = new TacticalWeaponSettings { DataId = RcrTacticalWeapon.DropCover, Level = level });

        Rover.LaunchTacticalWeapon(new Vector3(2f, 0f, 0f));
        _region.WaitUntil(() => Covers().Count == count, seconds: 5f);
        _region.Game.Run(1f);
        // The weapon counts as running while its covers stand, not just while they fall.
        Assert.True(Rover.IsRunningTacticalWeapon);
        // A cover has 30 percent of the rover's health plus 2 for each level: 30 percent at level
        // 0, 58 at level 14.
        Assert.Equal(Rover.Info.MaxHp * (30f + (2f * level)) / 100f, Covers()[0].Info.ActorStats.GetValue(ActorStatType.MaxHp), 0.1f);

        Rover.ActorSystems.ModuleSystem.Pause(true);
        Assert.Equal((0, false), (Covers().Count, Rover.IsRunningTacticalWeapon));
    }

    [Fact]
    public void ACoverInTheFarCornerHoldsNobodyOutsideTheField()
    {
        Enter(rover => rover.TwSettings = new TacticalWeaponSettings { DataId = RcrTacticalWeapon.DropCover });
        var corner = _region.Mode.Map!.ClampPositionToFightArea(new Vector3(100f, 0f, -100f));
        // Covers land at fixed offsets from the target, so taking off the second offset puts that
        // cover exactly into the corner.
        Rover.LaunchTacticalWeapon(corner - DropCoverMainModule.Places[1]);
        _region.WaitUntil(() => Covers().Count == 2, seconds: 5f);
        // Too much health to be broken in time, so the reaper has to get past the covers, not
        // through them.
        Covers().ForEach(static cover => cover.Info.Hp = 1e6f);

        var reaper = _region.Mode.SpawnActor(
            new ActorSpawnInfo(_region.Mode.EnemyPlayerId, ReaperId, 2000, InGameModeBase.EnemyTeam, null), corner + (Vector3.UnitX * 3f));

        // He starts 3 to the right of the corner, outside the field, and passes once his left edge
        // has crossed the border.
        _region.WaitUntil(() => reaper.Position.X - reaper.SizeRadius < _region.Mode.Map.FightAreaRight, seconds: 8f);
    }

    [Fact]
    public void CoversLandOnTheirMarksInTheFarCornerToo()
    {
        Enter(rover => rover.TwSettings = new TacticalWeaponSettings { DataId = RcrTacticalWeapon.DropCover });
        // Fills the gauge, so that the click on the weapon's button can start the aiming.
        _region.Mode.MyPlayerState.TwRcr!.SetTacticalPoint(float.MaxValue);
        _region.Game.Run(0.5f);
        Input.Click(ScreenBox.Of(((InGameDefenseView)_region.Mode.View).TacticalWeaponUIView.Rect).Middle);
        _region.Game.Run(0.1f);
        var aim = ScreenSpace.FromWorld(_region.Mode.Map!.ClampPositionToFightArea(new Vector3(100f, 0f, -100f))).AsVector2();
        Input.Post(InputEvent.Move(aim));
        _region.Game.Run(0.1f);
        // The marks' positions are copied before the click, so they can be compared with the
        // covers after the aiming has ended.
        var marks = ObjectTree.Current.FindAll<CircleTwRange>().ConvertAll(static mark => mark.Transform.Position);

        Input.Click(aim);
        _region.WaitUntil(() => Covers().Count == 2, seconds: 5f);

        Assert.All(Covers(), cover => Assert.Contains(marks, mark => mark.GroundDistance(cover.Position) < 0.1f));
    }

    [Fact]
    public void ASwordUserBehindACoverGetsToHisEnemy()
    {
        _region = TestRegion.Enter(new TestSetup { Squad = ["SwordUser"], Region = 4 },
            equip: static player => player.Rcr.TwSettings = new TacticalWeaponSettings { DataId = RcrTacticalWeapon.DropCover });
        _region.PlayUntil(() => _region.Mode.IsPlay);
        Rover.LaunchTacticalWeapon(new Vector3(9f, 0f, 0f));
        _region.WaitUntil(() => Covers().Count == 2, seconds: 5f);
        var (cover, troop) = (Covers()[0].Position, _region.Mode.SubUnits[0]);
        // Spawn measures from the rover, so its position is taken off to place the enemy relative
        // to the cover.
        var enemy = Spawn(cover - Rover.Position + new Vector3(1.2f, 0f, -2.2f), level: 2000);
        enemy.SetCanAct(false, this, immediateCancelBt: true);

        troop.Transform.Position = cover + new Vector3(0.7f, 0f, 0.33f); // as near to the edge as he may go

        // They start about 2.6 apart, with the cover in between, and the enemy stands still. The
        // sword user must close some 1.3 of that within 0.8 seconds, which leaves no time for
        // getting stuck at the edge.
        _region.WaitUntil(() => troop.Position.GroundDistance(enemy.Position) < 1.25f, seconds: 0.8f);
    }

    [Theory]
    [InlineData(0.2f)] // before the signal is up
    [InlineData(3f)]
    public void TheStagesEndTakesAllOfAShellingAlong(float after)
    {
        Enter(rover => rover.TwSettings = new TacticalWeaponSettings { DataId = RcrTacticalWeapon.AreaShelling, Level = AllUpgrades });
        Rover.LaunchTacticalWeapon(null);
        _region.Game.Run(after);
        // After 0.2 seconds no shelling area exists yet, after 3 there must be one, so the stop is
        // tried in both phases.
        Assert.Equal(after > 1f, ObjectTree.Current.Find<AOE_TickDamage>() != null);

        Rover.ActorSystems.ModuleSystem.Pause(true);
        // Gives anything still scheduled time to appear after the stop.
        _region.Game.Run(2f);

        Assert.Equal((false, null, null),
            (Rover.IsRunningTacticalWeapon, ObjectTree.Current.Find<AOE_TickDamage>(), ObjectTree.Current.Find<AOE_Mine>()));
    }

    [Fact]
    public void AsManyMinesFallAsTheirCardSays()
    {
        Enter(rover => rover.TwSettings = new TacticalWeaponSettings { DataId = RcrTacticalWeapon.AreaShelling, Level = AllUpgrades });
        var card = Table.StringRcrWeapon.GetLockedStats("AreaShelling", new() { WeaponId = "AreaShelling", WeaponLv = AllUpgrades })[2].Desc;
        // Effects are reused, so an object alone does not identify a shell. Paired with its life
        // number, one object seen in two lives counts as two.
        var (shells, mines) = (new HashSet<(object, int)>(), new HashSet<(object, int)>());

        Rover.LaunchTacticalWeapon(null);
        // The condition also does the gathering: each time it is asked it adds what is there at
        // that moment, until the weapon has finished.
        _region.WaitUntil(() =>
        {
            shells.UnionWith(ObjectTree.Current.FindAll<AOE_TickDamage>().Select(static it => ((object)it, it.LifeNumber)));
            mines.UnionWith(ObjectTree.Current.FindAll<AOE_Mine>().Select(static it => ((object)it, it.LifeNumber)));
            return !Rover.IsRunningTacticalWeapon;
        });

        // The first number on the card is taken as a percentage of the shells, cut to a whole:
        // were it 50, seven shells would bring three mines.
        Assert.Equal(shells.Count * int.Parse(Regex.Match(card, "[0-9]+").Value, CultureInfo.InvariantCulture) / 100, mines.Count);
    }

    /// <summary>
    /// The settings are changed while the region is being entered, before the fight begins, and the
    /// test goes on only once it is under way.
    /// </summary>
    private void Enter(Action<RcrSettings> arm)
    {
        _region = TestRegion.Enter(equip: player => arm(player.Rcr));
        _region.PlayUntil(() => _region.Mode.IsPlay);
    }

    /// <summary>
    /// A new list on each call, so a held result does not follow later landings or losses.
    /// </summary>
    private List<CoverDrop> Covers() => [.. _region.System.ActionActorContainer.GetAll<CoverDrop>()];

    private IActionActor Spawn(float ahead, int level) => Spawn(new Vector3(ahead, 0f, 0f), level);

    private IActionActor Spawn(Vector3 fromRover, int level) => _region.Mode.SpawnActor(
        new ActorSpawnInfo(_region.Mode.EnemyPlayerId, 5001, level, InGameModeBase.EnemyTeam, null), Rover.Position + fromRover);
}
