namespace InGame;

public class InGameInputSystem;

public class InGameInputMoveSystem
{
    public void CheckUnitDie() { }
}

public class InGameCurrencyComponent;

public class DefenseDropComponent : GameSystemComponent;

public class InGameBulletTimeComponent : GameSystemComponent;
