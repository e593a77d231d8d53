/*
 * Passes one set of states on to several controllers, in the order they were given, so where two
 * change the same thing the later one wins. A container is itself a controller and can be nested;
 * the component version hands its calls to a container it holds.
 */
namespace View;

/// <summary>Switches several controllers together.</summary>
[CopiedAlong]
public class StateGroupControllerContainer<TState>(params IStateGroupController<TState>[] controllers) : IStateGroupController<TState>
{
    protected readonly List<IStateGroupController<TState>> stateGroupControllers = [.. controllers];

    public virtual void ChangeState(params TState[] keys)
    {
        foreach (var controller in stateGroupControllers)
            controller.ChangeState(keys);
    }
}

/// <summary>The same on an object of its own, with states that have names.</summary>
[Element]
public sealed class StateGroupControllerContainerMono(params IStateGroupController<string>[] controllers) : Component,
    IStateGroupController<string>
{
    private readonly StateGroupControllerContainer<string> _stateGroupControllerContainer = new(controllers);

    public void ChangeState(params string[] keys) => _stateGroupControllerContainer.ChangeState(keys);
}
