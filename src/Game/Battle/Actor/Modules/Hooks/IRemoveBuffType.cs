namespace InGame.Actor;

/// <summary>Can refuse buffs, or see to them in its own way.</summary>
public interface IRemoveBuffType
{
    /// <returns>false refuses the buff</returns>
    bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId);
}
