namespace InGame.Actor;

/// <summary>What the squad defends in the rift.</summary>
public abstract class MiningMachine : ActionActor<ActionActorInfo, ActorSystems<MiningMachine>>;
