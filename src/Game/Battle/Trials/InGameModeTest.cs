/*
 * Sets up a battle from the player's own troops and rover. Initialize takes the map that the scene
 * has already spawned, puts the troops in by their index, enters the play state, adds the rover
 * and shows the squad. The input systems come last, the move system built on the first one.
 */
namespace Quarnel;

/// <summary>The squad and its rover on a field where nothing happens by itself: no stages, no end, nothing saved.</summary>
public class InGameModeTest : InGameModeBase
{
    /// <summary>
    /// True from the start, whatever _currentState holds, so it also answers true while Initialize
    /// is still awaiting its base.
    /// </summary>
    public override bool IsPlay => true;

    public new DefenseModePlayerState MyPlayerState => (DefenseModePlayerState)base.MyPlayerState;

    public Rcr? MyRcr => MyPlayerState.TwRcr?.ActorRcr;

    public StageRewardComponent Reward { get; private set; } = null!;

    public InGameBulletTimeComponent BulletTime { get; private set; } = null!;

    public InGameTestScene InGameTestScene => (InGameTestScene)InGameScene;

    public override async Task Initialize(params object[] args)
    {
        await base.Initialize(args);
        var (scene, player) = (InGameTestScene, MyPlayerState);
        Map = scene.Map;
        for (var i = 0; i < player.Troops.Count; i++)
            SpawnTroop(player, player.Troops[i], i, position: null, isReconnect: false);
        _currentState = InGameModeState.Play;

        SpawnRover(player, isReconnect: false);
        ShowSquad(player);

        InGameInputSystem = new InGameInputSystem(scene.MainCamera, scene.CTSOnExit!.Token);
        InGameInputMoveSystem = new InGameInputMoveSystem(InGameInputSystem);
    }

    public override void Release()
    {
        base.Release();
        // BulletTime is set only in InitComponents, so a mode released before that has none.
        BulletTime?.Release();
    }

    protected override Task InitComponents()
    {
        Reward = Object.GetOrAdd<StageRewardComponent>();
        BulletTime = Object.GetOrAdd<InGameBulletTimeComponent>();
        BulletTime.Initialize(this);
        return Task.CompletedTask;
    }
}
