namespace InGame.Actor.System;

/// <summary>The systems of a unit: it walks, and in the rift it fires its action skills by itself.</summary>
public class UnitSystems : ActorSystems<Unit>
{
    public ActorPhysicsSystem PhysicsSystem { get; } = new();

    /// <summary>Only for the player's troops in the rift.</summary>
    public AutoPlaySystem? AutoPlaySystem { get; private set; }

    public override void Initialize(Unit actor, ActorSpawnInfo info)
    {
        // First of all, so that it hears of the weapons that the others take up.
        if (GameSystem.Instance.InGameModeBase!.ModeType == ModeType.Rift && info.TableData.isPlayable)
        {
            AutoPlaySystem = new AutoPlaySystem();
            AutoPlaySystem.Initialize(actor);
        }
        base.Initialize(actor, info);
        PhysicsSystem.Initialize(actor);
    }

    public override void Release()
    {
        base.Release();
        PhysicsSystem.Release();
        AutoPlaySystem?.Release();
    }
}
