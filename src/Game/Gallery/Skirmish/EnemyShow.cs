/*
 * Plays an endless demonstration of enemy groups against three passive troops. Entering the scene
 * starts Repeat, which spawns both sides, lets them fight for SecondsToShow, kills the enemies,
 * waits for their deaths and clears the field. The loop isn't awaited, so entering completes at
 * once, and DestroyToken stops it at its next wait.
 */
namespace Quarnel.Gallery;

[Template("Gallery.Enemies")]
internal sealed class EnemyShowPage : SkirmishPage
{
    protected override string SceneName => nameof(EnemyShow);
}

/// <summary>The enemies that have more to show than a claw, a few at a time, against troops that only take it. Then they die.</summary>
[Template]
internal sealed class EnemyShow : SkirmishScene
{
    private const float TroopHp = 3000f;
    private const float SecondsToShow = 14f;
    private const float SecondsToDie = 6f;

    /// <summary>
    /// One inner array per round, holding the data ids that enter together.
    /// </summary>
    private static readonly int[][] Rounds =
        [[5101, 5102, 5304, 5013], [5301, 5302], [5305, 5306], [5021, 5022], [5204], [5303], [5201], [5202], [5203], [5205]];
    private static readonly Vector3[] Places = [new(-1f, 0f, 1.5f), new(-2f, 0f, -2f), new(-5.5f, 0f, 0f)];

    protected override int FightersPerSide => 0;

    private static List<IActionActor> Everybody => [.. GameSystem.Instance.ActionActorContainer.GetAll()];

    protected override async Task OnEnterScene()
    {
        await base.OnEnterScene();
        Repeat(DestroyToken).Forget();
    }

    private async Task Repeat(CancellationToken closed)
    {
        for (var round = 0; ; round++)
        {
            var troops = Array.ConvertAll(Places, Stand);
            var kinds = Rounds[round % Rounds.Length];
            // Spaces the enemies 2 apart around z = 0: four stand at -3, -1, 1 and 3, a single one
            // at 0. ToList spawns them here, once; a lazy query would spawn them again at each
            // walk.
            var enemies = kinds.Select((id, i) => Enter(id, z: 2f * (i - ((kinds.Length - 1) / 2f)))).ToList();
            for (var second = 0; second < SecondsToShow; second++)
            {
                await Wait.Seconds(1f, closed);
                // Refilled every second, so a troop's health has to last only from one refill to
                // the next.
                Array.ForEach(troops, static troop => troop.Info.Hp = troop.Info.MaxHp);
                ActorHelper.Behaviour.DoDamage(1f, troops[0].Self, Skirmish.SquadTeam, null, [.. enemies]); // some answer a hit
            }
            enemies.ForEach(static enemy => enemy.GetActor()?.Kill());
            await Wait.Seconds(SecondsToDie, closed);
            // Removes whatever is left, not just what this round spawned. Everybody is a copy, so
            // destroying actors doesn't disturb the walk.
            Everybody.ForEach(static actor => actor.Destroy());
        }
    }

    private IActionActor Stand(Vector3 place)
    {
        var troop = Skirmish.Spawn(ActorDataId.Rifleman, Skirmish.SquadTeam, place);
        troop.Info.ActorStats.SetValue(ActorStatType.MaxHp, TroopHp);
        // Without its behaviour tree the troop neither moves nor attacks.
        troop.ActorBt!.Enabled = false;
        return troop;
    }

    private Target Enter(int dataId, float z) => Skirmish.Spawn(dataId, InGameModeBase.EnemyTeam, new Vector3(4f, 0f, z)).Self;
}
