/*
 * Fetches an actor from the pool by its table row's template, initializes it and, if the row names
 * a head bar, hangs one on it; a template that yields no actor throws.
 */
namespace InGame.System;

/// <summary>Spawns an actor without the mode hearing of it: it gets none of its player's stats.</summary>
public class ActorSpawnSystem : BaseSystem
{
    public IActionActor SpawnActor(int ownerPlayerId, Table.Actors tableData, int level, int teamNumber, int? id, Vector3 spawnPoint)
    {
        var actor = PoolService.SpawnGameObject<IActionActor>(tableData.UnitPrefab, spawnPoint, Quaternion.Identity)
            ?? throw new InvalidOperationException($"The template '{tableData.UnitPrefab}' of actor {tableData.Id} is no actor");
        actor.Initialize(new ActorSpawnInfo(ownerPlayerId, tableData.Id, level, teamNumber, id));
        if (tableData.HpPrefab.IsNullOrEmpty())
            return actor;

        actor.HeadBarView = PoolService.SpawnGameObject<HeadBarView>(tableData.HpPrefab, parent: GameSystem.InGameScene!.UIWorldRoot_1);
        // Show is not awaited: the actor is returned without waiting for the bar.
        actor.HeadBarView?.Show(actor).Forget();
        return actor;
    }
}
