/*
 * Creates the controllers for the defense and rift battles and hands them out.
 */
namespace InGame.System;

/// <summary>Holds what leads from the lobby into a battle.</summary>
public class EnterInGameSystem : BaseSystem
{
    private EnterInGameDefenseController? _defense;
    private EnterInGameRiftInfiltrationController? _riftInfiltration;

    /// <summary>
    /// Reading this before Initialize has run throws at once, instead of passing a null on to the
    /// caller.
    /// </summary>
    public EnterInGameDefenseController Defense => _defense ?? throw new InvalidOperationException("The battle entry is not initialised");

    public EnterInGameRiftInfiltrationController RiftInfiltration =>
        _riftInfiltration ?? throw new InvalidOperationException("The battle entry is not initialised");

    public override async Task Initialize(GameSystem gameSystem)
    {
        // The base is initialised first; the controllers then take the same game system.
        await base.Initialize(gameSystem);
        _defense = new EnterInGameDefenseController(gameSystem);
        _riftInfiltration = new EnterInGameRiftInfiltrationController(gameSystem);
    }
}
