/*
 * Declares three types without state; CheckUnitDie does nothing when called.
 */
namespace InGame;

public class InGameInputSystem;

public class InGameInputMoveSystem
{
    public void CheckUnitDie() { }
}

public class InGameBulletTimeComponent : GameSystemComponent;
