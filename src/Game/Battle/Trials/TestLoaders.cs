/*
 * Binds template names to the scenes that a trial can open. TestSceneLoader finds a loader by that
 * name and calls its Load, which has TestEntry build the battle data and then enters the scene;
 * only "Rift" uses rift data, the others share the defense's.
 */
namespace Scene;

[Template("Defense")]
public sealed class TestInGameDefenseSceneLoader : TestSceneLoader
{
    /// <summary>
    /// Building the data already changes the player's records, even if no scene is entered with it.
    /// </summary>
    public static InGameDefenseScene.Data CreateTestData(TestSetup setup) => new() { EnterInGameData = TestEntry.ForDefense(setup) };

    protected override Task Load(TestSetup setup) => InGameDefenseScene.Enter(TestEntry.ForDefense(setup));
}

[Template("Rift")]
public sealed class TestInGameRiftInfiltrationSceneLoader : TestSceneLoader
{
    protected override Task Load(TestSetup setup) => InGameRiftInfiltrationScene.Enter(TestEntry.ForRift(setup));
}

[Template("Test")]
public sealed class TestInGameTestSceneLoader : TestSceneLoader
{
    protected override Task Load(TestSetup setup) =>
        GameSystem.Scene.ChangeScene<InGameTestScene, InGameTestScene.Data>(new() { EnterInGameData = TestEntry.ForDefense(setup) });
}

[Template("Preview")]
public sealed class TestPreviewSceneLoader : TestSceneLoader
{
    protected override Task Load(TestSetup setup) =>
        GameSystem.Scene.ChangeScene<StagePreviewScene, InGameDefenseScene.Data>(TestInGameDefenseSceneLoader.CreateTestData(setup));
}
