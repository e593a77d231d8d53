/*
 * Tests the modules a squad collects: whom they reach, how they are saved and resumed, which are
 * offered, and what some of them do in battle. Modules are given through the battle, and the
 * results are read from the units, from the player state or from recorded events. Whether a troop
 * is spawned before or after a module is given matters in several tests, since both ways must lead
 * to the same effect.
 */
using UserData;
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

public sealed class SquadModuleTests : IDisposable
{
    private const int RiflemanId = 4001;
    private const int DrifterId = 5001;

    private readonly TestBattle _battle = TestBattle.Start();

    private BaseModePlayerState Player => _battle.Mode.MyPlayerState;

    /// <summary>
    /// Read anew from the player state on each use, because a resumed battle puts another system in
    /// its place.
    /// </summary>
    private SquadModuleSystem Squad => Player.SquadModuleSystem!;

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void AModuleReachesThoseWhoAreThereAndThoseWhoComeUntilItIsRemoved()
    {
        // One rifleman is there before the modules and one comes after them, and both must end
        // with the same health. The enemy shows that modules stay within the squad.
        var (early, enemy) = (_battle.Troop(RiflemanId), _battle.Spawn(DrifterId, InGameModeBase.EnemyTeam, x: 8f));
        _battle.Give(RiflemanMaxHpUp);
        _battle.Give(RiflemanMaxHpUp);
        _battle.Give(HeavyShielderMaxHpUp);
        _battle.Give(WeaknessChecker);
        var late = _battle.Troop(RiflemanId, z: 1f);

        // Two levels lift 500 to 700, while the heavy shielder's module adds nothing to a
        // rifleman.
        Assert.Equal((700f, 700f, 700f), (early.Info.MaxHp, early.Info.Hp, late.Info.Hp));
        Assert.Empty(enemy.ActorSystems.SquadModuleRunnerSystem.Runners);

        // Taking one level away leaves 625, so the first level is worth 125 and the second 75.
        // Taking the last one removes the module from the saved list too.
        Squad.AddLvIfMinusRemove(RiflemanMaxHpUp, -1);
        Assert.Equal(625f, late.Info.MaxHp);
        Squad.AddLvIfMinusRemove(RiflemanMaxHpUp, -1);
        Assert.Equal((500f, 500f), (early.Info.MaxHp, late.Info.MaxHp));
        Assert.DoesNotContain(Player.SquadModules, saved => saved.Type == RiflemanMaxHpUp);
    }

    [Fact]
    public void AResumedBattleHasItsModulesAtTheirLevelsAndOnlyOnce()
    {
        // HandGrenade needs its weapon in the pool, and the pool's level, 1, is the one the
        // rifleman must later carry.
        Player.WeaponPool.Add(new WeaponInfo(Weapon.GrenadeGenerator, 1));
        foreach (var module in new[] { FatBullet, HandGrenade, FatBullet, QuickCoolingSys, FatBullet })
            _battle.Give(module);

        // A new system built on the same player state plays the resumption. It must restore the
        // modules from the saved list without adding to that list again.
        Player.SquadModuleSystem = new SquadModuleSystem(Player);
        var rifleman = _battle.Troop(RiflemanId);

        // Levels count from zero, so three FatBullets are saved once at level 2. QuickCoolingSys
        // was given as well but is not among the saved modules.
        Assert.Equal([(FatBullet, 2), (HandGrenade, 0)], Player.SquadModules.Select(saved => (saved.Type, saved.Level)));
        Assert.Equal(60f, rifleman.GetValue(FatBullet));
        Assert.Contains(rifleman.WeaponSystem.EquippedWeapons, weapon => weapon is { Id: Weapon.GrenadeGenerator, Level: 1 });
        Assert.True(_battle.System.UserData.Archive.SquadModule.IsFound(FatBullet));
    }

    [Theory]
    [InlineData(FatBullet, 0, true)]
    [InlineData(HeavyShielderCritUp, 0, false)] // nobody is there for it
    [InlineData(AutoReloadMod, 0, true)]
    [InlineData(ExplosionBullet, 1, false)] // the rifle opens it at level 2
    [InlineData(ExplosionBullet, 2, true)]
    [InlineData(HandGrenade, 0, true)]
    [InlineData(OverfireSystem, 0, false)] // the player doesn't own the weapon
    [InlineData(ShieldGenerator, 0, false, HandGrenade)] // the hand is taken
    [InlineData(GrenadeUpgrade, 0, false)]
    [InlineData(GrenadeUpgrade, 0, true, HandGrenade)]
    [InlineData(Fireworks, 6, false, SquadModuleType.SmartBullet)] // it needs the next level of that
    [InlineData(Fireworks, 6, true, SquadModuleType.SmartBullet, SquadModuleType.SmartBullet)]
    [InlineData(ShockMac, 0, false, ShockMac, ShockMac, ShockMac)] // at its highest
    public void OnlyWhatTheSquadCanUseIsOffered(SquadModuleType module, int rifleLevel, bool isOffered, params SquadModuleType[] taken)
    {
        Player.WeaponPool.AddRange([new WeaponInfo(Weapon.GrenadeGenerator, 0), new WeaponInfo(Weapon.ShieldGenerator, 0)]);
        // Owning each technology once keeps a missing one from being the reason for a refusal, so
        // a case turns on weapon, level, troop or modules taken.
        Player.WorkshopTechnologies.AddRange(
            Table.WorkshopTechnologies.Items.Select(row => new WorkshopTechnology { Id = row.Id, Count = 1 }));
        var rifleman = _battle.Troop(RiflemanId, weapons: new WeaponInfo(Weapon.ServiceAssaultRifle, rifleLevel));
        Array.ForEach(taken, _battle.Give);

        Assert.Equal(isOffered, Squad.GetGettableSquadModuleDataList(ModeType.Defense, [rifleman]).Exists(row => row.Id == module));
    }

    [Fact]
    public void AModuleOfTheWorkshopWaitsForItsTechnology()
    {
        var module = Table.SquadModules.Items.First(row => row.IsNeedTechnologies);
        Assert.False(SquadModuleSystem.IsObtainedTechnology(module.Id, Player.PlayerId));

        // Only the first of the needed technologies is granted, and for the row picked here that
        // has to be enough.
        Player.WorkshopTechnologies.Add(new WorkshopTechnology { Id = module.NeedTechnologies[0], Count = 1 });
        Assert.True(SquadModuleSystem.IsObtainedTechnology(module.Id, Player.PlayerId));
    }

    [Fact]
    public void EachValueGoesToItsOwnStat()
    {
        var rifleman = _battle.Troop(RiflemanId);
        _battle.Give(RiflemanMoveUp);
        _battle.Give(SmartBlood);
        rifleman.Info.Hp = 100f;

        _battle.System.InGameEvent.DispatchEvent(InGameEventType.NextWave);

        Assert.Equal(2.88f, rifleman.Info.MoveSpeed, 0.01f);
        Assert.Equal(15.6f, rifleman.Info.MaxStamina, 0.01f);
        // The new wave heals 50, from 100 to 150.
        Assert.Equal(150f, rifleman.Info.Hp, 0.01f);
    }

    [Fact]
    public void OnlyTheLivingAreSeenToRegenerate()
    {
        _battle.Troop(RiflemanId);
        var fallen = _battle.Troop(RiflemanId, z: 1f);
        _battle.Give(SmartBlood);
        // He falls before the recording starts and before the wave, so he is dead when the healing
        // is handed out.
        fallen.ForceKill();
        var heals = _battle.Record<ActorEventGetHeal>();

        _battle.System.InGameEvent.DispatchEvent(InGameEventType.NextWave);

        // Two heal events are recorded but a single effect is spawned: the event alone doesn't
        // make healing visible.
        Assert.Equal((2, 1), (heals.Count, _battle.System.EffectService.SpawnedEffects["effect_buff_heal_small"].Count));
    }

    [Fact]
    public void AFreshMagazineHitsHarderForFiveSecondsFromTheLastReload()
    {
        var rifleman = _battle.Troop(RiflemanId);
        _battle.Give(ReloadBoost);

        rifleman.Reload();
        _battle.Run(3f);
        rifleman.Reload();
        _battle.Run(4.9f);
        // This is 7.9 seconds after the first reload and 4.9 after the second. The bonus must have
        // outlived the first one's five seconds and must not have doubled: 50 × 1.3 = 65.
        Assert.Equal(65f, rifleman.Info.Damage, 0.01f);
        _battle.Run(0.2f);
        Assert.Equal(50f, rifleman.Info.Damage, 0.01f);
    }

    [Fact]
    public void EachSeriousInjuryBringsAShieldButNotWithinTwentySecondsNorForStayingHurt()
    {
        var rifleman = _battle.Troop(RiflemanId);
        _battle.Give(EnergyDisperser);
        var buffs = _battle.Record<ActorEventGetBuff>();

        // Each entry sets the health, runs the seconds and gives the shields counted so far. The
        // fall to 150 brings the first; 10 is no new fall; the next fall comes too soon. Staying
        // at 150 for 20 seconds brings none either, and only rising to 300 and falling again
        // brings the second.
        foreach (var (hp, seconds, shields) in new[] { (300f, 1f, 0), (150f, 1f, 1), (10f, 1f, 1), (300f, 1f, 1), (150f, 1f, 1), (150f, 20f, 1), (300f, 1f, 1), (150f, 1f, 2) })
        {
            rifleman.Info.Hp = hp;
            _battle.Run(seconds);
            Assert.Equal(shields, buffs.Count(static it => it.Buff.Info.BuffTypeId == GlobalNames.BuffTypeNames.Shield));
        }
    }

    [Fact]
    public void ASkillGivesStaminaBackAndEachKillSharpensTheAim()
    {
        var rifleman = _battle.Troop(RiflemanId, x: -3f, weapons: new WeaponInfo(Weapon.GrenadeGenerator, 0));
        _battle.Give(TacticalPositioning);
        _battle.Give(ConcentrationDrug);
        rifleman.Info.Stamina = 0f;
        // Both drifters have 1 health and stand 0.8 apart, so they die easily, and with the rifle
        // shot locked that skill cannot be what kills them.
        foreach (var z in new[] { -0.4f, 0.4f })
            _battle.Spawn(DrifterId, InGameModeBase.EnemyTeam, z: z).Info.Hp = 1f;
        rifleman.FindSkill(Rifleman.RifleShotSkillId)!.LockCanUse.Lock(this);

        _battle.Run(2f);

        Assert.Equal((12f, 45f), (rifleman.Info.Stamina, InGameStatCalculator.GetCriticalChance(rifleman)));
    }
}
