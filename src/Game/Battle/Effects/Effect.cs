namespace InGame.Effect;

/// <summary>Something that is seen for a while: plays, and goes back to the pool.</summary>
public class Effect : PoolableGameObject
{
    /// <summary>Lets it fade out first.</summary>
    public void SmoothKill() => throw new NotImplementedException();

    public void Kill() => throw new NotImplementedException();
}
