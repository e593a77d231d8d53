namespace View;

/// <summary>Gives a screen element another look when its state is named, instead of touching each part of it.</summary>
public interface IStateGroupController<in TState>
{
    /// <summary>These states hold now, and no others.</summary>
    void ChangeState(params TState[] keys);
}
