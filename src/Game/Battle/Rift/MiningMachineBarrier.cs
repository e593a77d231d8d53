namespace InGame.Actor;

/// <summary>A barrier around the mining machine. Takes only shields.</summary>
public abstract class MiningMachineBarrier : ActionActor<ActionActorInfo, ActorSystems<MiningMachineBarrier>>;
