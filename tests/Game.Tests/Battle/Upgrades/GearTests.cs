/*
 * Checks that gear changes a troop's skills, modules and stats when it is put on, and that the
 * change goes when the gear does. Most of it works on one rifleman from a fresh battle, reaching
 * his weapon, chip, mutation or module system directly and then reading the troop himself. The
 * first test instead runs the factories over whole tables and enums, and the last one times a
 * mutation declared here.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>Weapons, chips and mutations on a troop.</summary>
public sealed class GearTests : IDisposable
{
    private const int RiflemanId = 4001;

    private readonly TestBattle _battle = TestBattle.Start();

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void EveryMarkedClassCanBeMade()
    {
        // Rows linked to a weapon must give an EquipWeapon. The checks after this one look at no
        // result: a factory that throws is what fails them.
        Assert.All(Table.SquadModules.Items.Where(row => row.IsLinkedWeapon),
            row => Assert.IsType<EquipWeapon>(SquadModuleRunnerSystem.CreateSquadModule(new SquadModuleInfo(row))));
        Assert.All(Table.SquadModules.Items, row => SquadModuleRunnerSystem.CreateSquadModule(new SquadModuleInfo(row)));
        Assert.All(Enum.GetValues<WeaponModuleType>(), type => WeaponModuleFactory.Create(type, []));
        Assert.All(Enum.GetValues<UpgradeChipModuleType>(), type => UpgradeChipModuleFactory.Create(type, [], []));
        Assert.All(Table.Mutation.Items, row => MutationFactory.Create(new Mutation { Type = row.ID }));
    }

    [Fact]
    public void AWeaponComesReadyAndTakesAllAlongWhenAnotherOfItsTypeComes()
    {
        var rifleman = _battle.Troop(RiflemanId);
        var weapons = rifleman.WeaponSystem;

        weapons.EquipWeapon(new WeaponInfo(Weapon.OverloadFireSystem, 0));
        weapons.EquipWeapon(new WeaponInfo(Weapon.GrenadeGenerator, 4));
        var grenade = (AutoSkillStatus)rifleman.FindSkill(Rifleman.GrenadeSkillId)!;
        Assert.True(grenade.CanUseSkill() && rifleman.FindSkill(Rifleman.BulletSpreeSkillId)!.CanUseSkill());
        // The skill takes over the weapon's level, 4, and at that level the burning module is
        // there while the spawning one is not.
        Assert.Equal((4, 8f), (grenade.Level, grenade.MaxGearGauge));
        Assert.Equal((true, false), (rifleman.Has(WeaponModuleType.GrenadeBurning), rifleman.Has(WeaponModuleType.GrenadeSpawnOnDie)));

        // The shield generator pushes the grenade generator out, so the grenade skill and the
        // module that came with it must both be gone.
        weapons.EquipWeapon(new WeaponInfo(Weapon.ShieldGenerator, 0));
        Assert.Null(rifleman.FindSkill(Rifleman.GrenadeSkillId));
        Assert.False(rifleman.Has(WeaponModuleType.GrenadeBurning));
        Assert.Equal(16f, ((AutoSkillStatus)rifleman.FindSkill(Rifleman.ShieldGeneratorSkillId)!).MaxGearGauge);
    }

    [Fact]
    public void TwoChipsOfAKindAddUpAndTheNextLifeBeginsBare()
    {
        var rifleman = _battle.Troop(RiflemanId);
        var chips = rifleman.ActorSystems.UpgradeChipSystem;

        chips.EquipCyberWare(new CyberWareInfo(CyberWareType.Body, 10, null)); // 15 %
        chips.EquipUpgradeChip(new UpgradeChipInfo(UpgradeChip.ATKEnhancerChipCommonBody, [0])); // 4 %
        chips.EquipUpgradeChip(new UpgradeChipInfo(UpgradeChip.ATKEnhancerChipCommonBody, [2])); // 6 %
        chips.EquipUpgradeChip(new UpgradeChipInfo(UpgradeChip.OverheatRunnerSuperiorBody, [1]));
        // The percentages are added before they are applied: 15 + 4 + 6 = 25, and 50 × 1.25 =
        // 62.5.
        Assert.Equal(62.5f, rifleman.Info.Damage, 0.01f);
        Assert.Equal([5f, 4f], chips.ModuleContainer.Get(UpgradeChip.OverheatRunnerSuperiorBody)!.EffectValues);

        chips.ReleaseUpgradeChip(UpgradeChip.ATKEnhancerChipCommonBody);
        // 50 × 1.19 = 59.5, so one release takes off one chip of the kind, here the 6 % one put on
        // last, and 15 + 4 remain.
        Assert.Equal(59.5f, rifleman.Info.Damage, 0.01f);

        rifleman.Destroy();
        // The same object is handed out again after Destroy, so gear that was not cleared would
        // show up in the new life as damage above 50 or as leftover entries.
        Assert.Same(rifleman, _battle.Troop(RiflemanId));
        Assert.Equal((50f, 0, 0), (rifleman.Info.Damage, chips.EquippedCyberWareInfos.Count, chips.EquippedUpgradeChips.Count));
    }

    [Fact]
    public void AMutationIsNotedOnceAndNotAgainWhenTheTroopComesBack()
    {
        var rifleman = _battle.Troop(RiflemanId);
        var mutations = rifleman.ActorSystems.MutationSystem;

        mutations.AddMutation(new Mutation { Type = MutationType.RageFlesh, Level = 3 }, isReconnect: false);
        mutations.AddMutation(new Mutation { Type = MutationType.RageFlesh }, isReconnect: false);
        // A mutation added as a reconnect is active but is not written to the troop's settings.
        // That is why one current mutation and no saved one remain after RageFlesh is removed.
        mutations.AddMutation(new Mutation { Type = MutationType.ColdBlood }, isReconnect: true);

        Assert.Equal(["Already exist mutation : RageFlesh"], _battle.TakeErrors());
        Assert.Equal(MutationType.RageFlesh, Assert.Single(rifleman.GetTroopSettings()!.Mutations).Type);
        Assert.Equal(78f, mutations.GetMutation(MutationType.RageFlesh)!.EffectValues[0]);

        mutations.RemoveMutation(MutationType.RageFlesh);
        Assert.Equal((1, 0), (mutations.CurrentMutations.Count, rifleman.GetTroopSettings()!.Mutations.Count));
    }

    [Theory]
    [InlineData(false, 15f)] // three seconds of action, then twelve of rest
    [InlineData(true, 6f)] // a pause breaks the action off and leaves half of the rest
    public void AMutationRestsOnlyAfterItsAction(bool isPaused, float secondsUntilReady)
    {
        var modules = _battle.Troop(RiflemanId).ActorSystems.ModuleSystem;
        var mutation = new SlowMutation();
        modules.AddModule(mutation, isReconnect: false);

        // The action is started and not awaited, so the pause falls in the middle of its three
        // seconds. Without a pause 3 + 12 = 15 pass until it is ready; broken off at once, 12 / 2
        // = 6.
        mutation.Action();
        modules.Pause(isPaused);
        modules.Pause(false);

        Assert.Equal(secondsUntilReady, _battle.RunUntil(() => mutation.CanAction), 0.1f);
    }

    private sealed class SlowMutation() : MutationModule(new(new Mutation { Type = MutationType.RageFlesh }))
    {
        // Waits on the token it is given, so that an interruption ends the action before its three
        // seconds are over.
        protected override async Task OnAction(object[] args, CancellationToken interrupted) => await Wait.Seconds(3f, interrupted);
    }
}
