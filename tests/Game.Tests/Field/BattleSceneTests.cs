/*
 * Checks what surrounds a battle: the start options, the developers' calls, the floating heal
 * numbers, the camera's fades and shakes, and the preview tool. TrialBattle.Open starts a scene by
 * name, while one test loads the players' own battle scene through TestGame. Effects are judged
 * after running the battle long enough for them to appear or to end.
 */
using Mode.Defense.Tool;

namespace Quarnel.Game.Tests;

public class BattleSceneTests
{
    [Fact]
    public void AStartOptionOpensTheBattleThatItNames()
    {
        // The name is in lower case on purpose of the check: the troop must be found all the same.
        // No grade is given, yet Advanced is expected at level 12.
        var setup = new TestSetup { World = 2, Region = 5, Squad = ["rifleman"], Level = 12, Modules = [SquadModuleType.SmartBullet] };
        using var battle = TrialBattle.Open("Defense", setup);
        var (mode, records) = ((InGameModeDefense)battle.Mode, battle.System.UserData);

        Assert.Equal((2, 5), (mode.CurrentWorldId, mode.RegionIndex));
        Assert.Equal(mode.InGameInfo, records.DefenseWorld.GetIndexToInGameInfo(records.DefenseModeSetting.CopyData.Index));
        Assert.Equal((12, GradeType.Advanced), (battle.Troop.GetTroopSettings()!.Level, battle.Troop.Info.Grade));
        Assert.True(battle.Troop.Has(SquadModuleType.SmartBullet));
        Assert.True(records.DefenseModeSetting.IsPlaying);
    }

    [Fact]
    public void DevelopersKeysDoNothingInAPlayersBattle()
    {
        TreeDefinition.AddFrom(typeof(GameSystem).Assembly);
        using var game = TestGame.Start();
        var data = TestInGameDefenseSceneLoader.CreateTestData(new TestSetup());
        game.Await(game.System.Scene.ChangeScene<InGameDefenseScene, InGameDefenseScene.Data>(data));
        var scene = game.System.GetCurrentScene<InGameDefenseScene>()!;

        // Both calls must pass without effect in this scene: the battle isn't won and no item lies
        // on the field.
        scene.ClearMainWorld();
        scene.SpawnItem(InGameItem.HealingKit);

        Assert.False(scene.Mode.IsEnd);
        Assert.Empty(game.System.FieldItemContainer.GetAll());
    }

    /// <summary>
    /// A heal of 1 on a wound of 50 shows nothing, but 30 of them in a row add up to a number worth
    /// showing. Without a wound even 30 stay hidden.
    /// </summary>
    [Theory]
    [InlineData(0f, 30, false)]
    [InlineData(50f, 1, false)]
    [InlineData(50f, 30, true)]
    public void AHealShowsOnlyOnWhoIsHurtAndDropsAsASum(float wound, int drops, bool isShown)
    {
        using var battle = TrialBattle.Quiet();
        battle.Troop.AddHp(-wound);

        for (var i = 0; i < drops; i++)
            battle.Troop.Heal(1f);
        battle.Run(0.1f);

        Assert.Equal(isShown, battle.System.GetCurrentScene<InGameTestScene>()!.Object.GetInChildren<View.FloatingTextView>() != null);
    }

    [Fact]
    public void TheLastFadeWinsAndShakesLeaveTheCameraWhereItWas()
    {
        using var battle = TrialBattle.Quiet();
        var scene = battle.System.GetCurrentScene<InGameTestScene>()!;
        var rest = scene.MainCamera.Transform.Position;

        scene.OnFade(0f, 1f, 2f);
        scene.ShakeCamera(ShakeCameraPower.Small);
        battle.Run(0.1f);
        scene.OnFade(1f, 0f, 0.2f);
        scene.ShakeCamera(ShakeCameraPower.Large);
        scene.ShakeCamera(ShakeCameraPower.Small);
        // In all 2.4 are run, longer than the first fade's 2. Had it gone on beside the second, it
        // would have brought the alpha back to 1.
        battle.Run(0.3f);
        Assert.NotEqual(rest, scene.MainCamera.Transform.Position); // the weak one hasn't cut the strong one short
        battle.Run(2f);

        Assert.Equal((0f, false), (scene.View.FadeImage.Alpha, scene.View.FadeImage.IsPointerTarget));
        Assert.Equal(rest, scene.MainCamera.Transform.Position);
    }

    [Fact]
    public void ThePreviewShowsWhoStandsWhereAndPlaysAWorldToItsEnd()
    {
        using var battle = TrialBattle.Open("Preview");
        var tool = (Tool_InGameModeDefense)battle.Mode;
        var crates = new ModeDefenseActorData { Id = 1001, FieldSpawnPoints = [Vector3.UnitX, Vector3.UnitZ] };
        tool.PreviewFieldActor(new ModeDefenseActorGroupData { ActorData = [crates] });
        crates.FieldSpawnPoints[1] = Vector3.UnitX * 5f;
        tool.RefreshFieldActor();
        // The query is lazy and looks at the world anew at each use, so the last check sees what
        // is left after the end.
        var shown = VisibleWorld.Current.Models.Where(model => model.Object.GetInParents<Map>() == null);
        Assert.Equal([1f, 5f], shown.Select(model => model.Transform.Position.X).Order());

        var world = ModeDataHelper.GetDefenseWorldData(tool.InGameInfo.WorldDataKey);
        var fight = world.StageGroupDataList[0];
        // The meeting is put between two fights, so one step must lead from the first stage to the
        // third, and the next one past the end.
        world.StageGroupDataList = [fight, world.StageGroupDataList.First(group => group.StageDataList is ModeDefenseMeetStageData), fight];
        battle.Game.Await(tool.PlayWorld(world));
        battle.Run(5f);
        Assert.Contains(battle.System.ActionActorContainer.GetAll(), tool.IsEnemyUnit);

        battle.Game.Await(tool.NextStage());
        battle.Run(0.1f);
        Assert.Equal(3, tool.CurrentStageNum); // past the meeting

        battle.Game.Await(tool.NextStage());
        Assert.Null(tool.Rule);
        Assert.Empty(shown);
        Assert.Equal(0, battle.System.Popup.GetPopupCount());
    }
}
