/*
 * Checks which squad modules a player is offered: how often each grade comes, which modules
 * exclude each other, which are certain, and where a guide leads. Rows builds the pool to draw
 * from and Held the modules already owned, and both go into the methods of Table.SquadModules.
 * Draws come from the shared Dice, which the constructor seeds after loading the tables, so
 * results repeat from run to run.
 */
using UserData;

using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

public sealed class SquadModuleOfferTests : IDisposable
{
    public SquadModuleOfferTests()
    {
        TestTables.Load();
        Dice.Seed(5);
        Log.Sink = (_, _) => { }; // an offer that runs out of modules says so as an error
    }

    public void Dispose() => Log.Sink = null;

    [Fact]
    public void GradesComeAsOftenAsTheirWeights()
    {
        const int Draws = 20000;
        WorkshopTechnology[] technologies = [new() { Id = Technology.AdvancedSquadmodChanceUp, Count = 2 }];

        // Each round asks for an offer of one from all modules with nothing held, so the rounds
        // don't influence each other.
        var grades = Enumerable.Range(0, Draws)
            .Select(_ => Table.SquadModules.PickUpSquadModules(Table.SquadModules.Items, Held(), technologies, 1).Single().Grade)
            .CountBy(grade => grade).ToDictionary();

        // 70, 25 and 5 in the settings; each time the technology is learned adds 5 to the second.
        Assert.Equal(70f / 110f, (float)grades[GradeType.Common] / Draws, 0.015f);
        // 25 + 2 × 5 = 35, and the sum of the weights grows with it to 70 + 35 + 5 = 110. The
        // share of the other grades therefore falls.
        Assert.Equal(35f / 110f, (float)grades[GradeType.Advanced] / Draws, 0.015f);
        Assert.Equal(5f / 110f, (float)grades[GradeType.Superior] / Draws, 0.015f);
    }

    [Fact]
    public void ATroopIsOfferedOneWeaponForEachHand()
    {
        var pool = Rows(HandGrenade, ShieldGenerator, OverfireSystem, GravityShellLauncher, ShieldThruster);

        for (var i = 0; i < 100; i++)
        {
            var offer = Table.SquadModules.PickUpSquadModules(pool, Held(), [], 3);
            // Two modules whose weapons share troop and type would bring the count below 3, and so
            // would an offer that is too short.
            Assert.Equal(3, offer.Select(module => Table.Weapons.ItemMap[module.LinkedWeapon])
                .DistinctBy(row => (row.CanEquipTroopId, row.Type)).Count());
        }
        Assert.Empty(Table.SquadModules.PickUpSquadModules([], Held(), [], 3));
    }

    [Fact]
    public void WhatASquadWorkedForNeverMisses()
    {
        var pool = Rows(FatBullet, RifleingUpgrade, HyperPenetrator);

        // HyperPenetrator needs SmartBullet at level 1 and TacticalAI at level 0. With both held
        // it must come each time, even when the offer has one place for a pool of three.
        for (var i = 0; i < 100; i++)
            Assert.Contains(HyperPenetrator, Table.SquadModules.PickUpSquadModules(
                pool, Held((SquadModuleType.SmartBullet, 1), (TacticalAI, 0)), [], 1).Select(module => module.Id));

        // This asks ahead: TacticalAI at level 0 is the module about to be taken, so it isn't
        // among those held. SmartBullet at level 0 is still one level short.
        Assert.False(Table.SquadModules.IsNextAlwaysGetSuperior(pool, TacticalAI, 0, Held((SquadModuleType.SmartBullet, 0))));
        Assert.True(Table.SquadModules.IsNextAlwaysGetSuperior(pool, TacticalAI, 0, Held((SquadModuleType.SmartBullet, 1))));
    }

    [Fact]
    public void AGuideLeadsStepByStep()
    {
        // The test's only guide aims at HyperPenetrator, level 0. The row stays in the shared
        // table until the next load of all tables.
        Table.SquadModuleGuide.Load("-,-,-,-,-,-\nId,TargetWorld,TargetStage,AppearChance,TroopId,TargetSquadModules\n-,-,-,-,-,-\n1,1,1,50,4001,\"HyperPenetrator,0\"\n");
        TableMerge.StartMerge();
        var guide = Table.SquadModuleGuide.ItemMap[1];

        // No guidance becomes an empty list, so each step can be compared as a list.
        List<SquadModuleType> Next(params (SquadModuleType, int)[] held) =>
            Table.SquadModules.TryGetGuidedSquadModule(guide, Held(held), out var next) ? next : [];

        Assert.Equal([SquadModuleType.SmartBullet], Next()); // both needs begin with it
        // SmartBullet still lacks its level 1, and at level 0 it already opens the way to
        // TacticalAI.
        Assert.Equal([SquadModuleType.SmartBullet, TacticalAI], Next((SquadModuleType.SmartBullet, 0)));
        Assert.Equal([HyperPenetrator], Next((SquadModuleType.SmartBullet, 1), (TacticalAI, 0)));
        // The goal itself is held, so nothing is left to lead to, even though its needs are
        // absent.
        Assert.Empty(Next((HyperPenetrator, 0)));
    }

    private static List<Table.SquadModules> Rows(params SquadModuleType[] ids) => [.. ids.Select(id => Table.SquadModules.ItemMap[id])];

    /// <summary>
    /// Levels count from 0, so a module at level 0 is already owned.
    /// </summary>
    private static List<SquadModuleInfo> Held(params (SquadModuleType Id, int Level)[] modules) =>
    [
        .. modules.Select(module =>
        {
            var info = new SquadModuleInfo(Table.SquadModules.ItemMap[module.Id]);
            info.SetLevel(module.Level);
            return info;
        }),
    ];
}
