/*
 * Checks how mode data is read from JSON, how broken data is reported and which stages count for a
 * player. Two of the tests put a world and a stage text into a temporary folder through Write,
 * which then points the static Assets.Root there; the third builds its world in memory.
 * Assets.Root outlives a test, so Dispose puts the former root back before it deletes the folder
 * and ends the game.
 */
namespace Quarnel.Game.Tests;

public sealed class ModeDataTests : IDisposable
{
    private const string World = """{"StageGroupDataList":[{"StageDataNameList":"w/one","levellist":null}]}""";
    private const string Stage =
        """{"StageType":0,"FieldActorGroupDataList":[{}],"WaveActorGroupDataList":[{"ActorData":[{"Id":5001}]}]}""";

    private readonly TestGame _game = TestGame.Start();
    /// <summary>
    /// Field initializers run from top to bottom, so this holds the root as it stands once the game
    /// has started.
    /// </summary>
    private readonly string _assets = Assets.Root;
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void WhatAFileLeavesOutHasItsDefault()
    {
        // The lower-case metalmax must still fill MetalMax, and the name that matches nothing must
        // not stop the load.
        Write(World.Replace("{\"StageG", "{\"metalmax\":7,\"Unknown\":1,\"StageG"), Stage);

        var world = ModeDataCheck.LoadSoundWorld("w/Region");

        var stage = Assert.IsType<ModeDefenseWaveStageData>(world.StageGroupDataList[0].StageDataList);
        Assert.Equal((1, 1, 7), (world.TroopsCount, world.Expeditionlevel, world.MetalMax));
        Assert.Equal((30f, 60f, 1), (stage.NextWaveTime, stage.LastWaveLimitTime, stage.TotalActorCount));

        stage.SetStageName("w/One");
        stage.WaveActorGroupDataList.Add(stage.WaveActorGroupDataList[0].Clone());
        ModeDataHelper.SaveJsonConvert(ModeDataHelper.ModeStageDataPath, stage);
        // One actor 5001 in each of two groups, the loaded one and its clone, makes 2; a count of
        // 1 would mean that the saved stage was not read back.
        Assert.Equal(2, ModeDataHelper.GetDefenseWorldMonsterId("w/region", ActorType.Unit)[5001]);
    }

    [Theory]
    [InlineData("]}]}", "]}", "Stage/w/one.json:1: letter ")]
    [InlineData("5001", "\"many\"", "Stage/w/one.json: WaveActorGroupDataList[0].ActorData[0].Id: ")]
    [InlineData("5001", "99", "Stage/w/one.json: WaveActorGroupDataList[0].ActorData[0]: there is no actor 99")]
    [InlineData("5001", "5001,\"SpawnType\":1", "Stage/w/one.json: WaveActorGroupDataList[0].ActorData[0]: actor 5001 has 0 places")]
    [InlineData("Type\":0", "Type\": 0", "Stage/w/one.json: StageType: ")]
    [InlineData("w/one", "w/two", "Stage/w/two.json: the file is missing")]
    [InlineData("null", "[]", "World/w/region.json: StageGroupDataList[0].LevelList: ")]
    [InlineData("levellist", "KillPointList\":[1],\"levellist", "World/w/region.json: StageGroupDataList[0].KillPointList: needs 2 weights")]
    [InlineData("levellist", "StageHour\":\"tea\",\"levellist", "World/w/region.json: StageGroupDataList[0].StageHour: there is no hour")]
    public void ABrokenFileIsNamedWithItsPlace(string sound, string broken, string complaint)
    {
        // The replacement runs on both texts, but each sound part occurs in only one of them, so a
        // case changes a single file. A part such as levellist starts inside its quotes, which is
        // why the replacements open without one.
        Write(World.Replace(sound, broken), Stage.Replace(sound, broken));

        var failure = Assert.Throws<ModeDataException>(() => ModeDataCheck.LoadSoundWorld("w/region"));

        // One break can bring further faults, so the expected one need only be among them.
        Assert.Contains(ModeDataCheck.FindWorldFaults("w/region"), fault => fault.ToString().StartsWith("ModeDefense/" + complaint));
        Assert.StartsWith("ModeDefense/", failure.Message);
    }

    [Theory]
    [InlineData(DefenseStageTriggerType.FirstEnterWorld, 2, 2)]
    [InlineData(DefenseStageTriggerType.ClearWorld, 1, 1)]
    public void MeetingsAndStagesOfOthersAreNotCounted(DefenseStageTriggerType player, int third, int total)
    {
        // A FirstEnterWorld player counts groups one and three, so stage 3 is shown as 2 of 2; for
        // ClearWorld only group one is left, giving 1 and 1.
        var world = new ModeDefenseWorldData2
        {
            StageGroupDataList =
            [
                new() { StageDataList = new ModeDefenseWaveStageData() },
                new() { StageDataList = new ModeDefenseMeetStageData() },
                new() { StageDataList = new ModeDefenseWaveStageData(), StageTriggerType = DefenseStageTriggerType.FirstEnterWorld },
            ],
        };

        Assert.Equal((third, total), (world.GetStageViewNum(3, player), world.TotalBattleStageCount(player)));
    }

    public void Dispose()
    {
        Assets.Root = _assets;
        Directory.Delete(_folder, recursive: true);
        _game.Dispose();
    }

    private void Write(string world, string stage)
    {
        File.WriteAllText(Directory.CreateDirectory(_folder + "/ModeDefense/World/w") + "/region.json", world);
        File.WriteAllText(Directory.CreateDirectory(_folder + "/ModeDefense/Stage/w") + "/one.json", stage);
        Assets.Root = _folder;
    }
}
