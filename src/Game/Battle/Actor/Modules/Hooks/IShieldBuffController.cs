namespace InGame.Actor;

/// <summary>Changes each new shield of its actor.</summary>
public interface IShieldBuffController
{
    void ControlBuff(Buff buff);
}
