namespace InGame.Actor;

/// <summary>What a module is made from.</summary>
public interface IActorModuleInfo;
