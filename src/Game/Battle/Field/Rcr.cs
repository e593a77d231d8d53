namespace InGame.Actor;

/// <summary>The armed rover.</summary>
public abstract class Rcr : ActionActor<ActionActorInfo, ActorSystems<Rcr>>;
