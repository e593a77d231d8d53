/*
 * Checks two pieces of lobby logic on plain data, without a screen: the X places that TreeHelpers
 * gives the nodes of a tree, and the modules that ModuleReach reports as unknown for a player's
 * records. The first test reads a tree from a bracket string. The second lets one set of records
 * grow in stages and asks a new ModuleReach after each.
 */
using Tree;
using View.Lobby;
using Table = Quarnel.Generated.Table;

namespace Quarnel.Game.Tests;

public sealed class ModuleNeedsTests
{
    /// <param name="shape">A pair of brackets for each node below the root.</param>
    /// <param name="places">Each node before those below it.</param>
    [Theory]
    [InlineData("(())", new[] { 0f, 0f, 0f })]
    [InlineData("(()())(()())", new[] { 1.5f, 0.5f, 0f, 1f, 2.5f, 2f, 3f })]
    [InlineData("(()()())()(()()())", new[] { 2.5f, 1f, 0f, 1f, 2f, 2.5f, 4f, 3f, 4f, 5f })]
    [InlineData("()((()()))", new[] { 0.5f, 0f, 1f, 1f, 0.5f, 1.5f })]
    [InlineData("()(()()()())", new[] { 1f, 0.5f, 1.5f, 0f, 1f, 2f, 3f })]
    public void BranchesKeepClearOfEachOther(string shape, float[] places)
    {
        var at = new TreeNodeModel<int>(0, null);
        List<TreeNodeModel<int>> nodes = [at];
        foreach (var bracket in shape)
        {
            if (bracket == '(')
            {
                nodes.Add(new TreeNodeModel<int>(0, at));
                at.Children.Add(nodes[^1]);
            }
            // An opening bracket steps into the node just added and a closing one back to its
            // parent, so a balanced shape ends at the root. "(())" makes root, child and
            // grandchild, hence three places.
            at = bracket == '(' ? nodes[^1] : at.Parent!;
        }

        TreeHelpers<int>.CalculateNodePositions(at);

        Assert.Equal(places, nodes.Select(static node => node.X));
    }

    [Fact]
    public void WhatLacksItsTroopTechnologyOrAWeaponFurtherDownIsOutOfReach()
    {
        using var game = TestGame.Start();
        var records = game.System.UserData;
        var taught = Table.SquadModules.Items.First(static row => row.IsNeedTechnologies).Id;
        SquadModuleType[] modules = [SquadModuleType.SmartBullet, SquadModuleType.BladePropeller, SquadModuleType.SpaceSinking, taught];
        // Intersect keeps the order of modules, whose entries come within reach from the front, so
        // each stage is compared with a shorter tail.
        Assert.Equal(modules[1..], modules.Intersect(new ModuleReach(records).GetAllUnknownIds()));

        TestGrownLobbySceneLoader.Grow(records, new TestSetup());
        Assert.Equal(modules[2..], modules.Intersect(new ModuleReach(records).GetAllUnknownIds()));

        var (weapon, level) = Table.SquadModules.ItemMap[SquadModuleType.SpaceSinking].NeedWeapons.Single();
        var weapons = records.InventorySystem.Weapon;
        for (var i = 0; i < level; i++)
        {
            var step = Table.LevelWeapon.ItemMap[i];
            var price = new ItemData(Table.Items.GetItem(step.LevelUpCostType)!.Id, step.LevelUpCost);
            // Price and weapon items are added anew for each level, since every step names its own
            // currency and cost.
            records.InventorySystem.AddItem([price, new ItemData(weapons.GetItem(weapon)!.Id, 9999)]);
            Assert.True(weapons.LevelUp(weapons.GetItem(weapon)!.UId), $"level {i}");
        }
        Assert.Equal([taught], modules.Intersect(new ModuleReach(records).GetAllUnknownIds()));
    }
}
