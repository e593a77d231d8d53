namespace InGame.Actor;

/// <summary>A module that is asked before others. Those without a priority have 0.</summary>
public interface IPriorityModule
{
    int Priority { get; }
}
