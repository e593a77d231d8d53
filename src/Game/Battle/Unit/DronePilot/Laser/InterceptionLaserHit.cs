namespace InGame.Effect;

/// <summary>The sparks where a drone's laser burns: one kind for each power.</summary>
public sealed class InterceptionLaserHit(params ParticleView[] psHits) : Component
{
    private readonly ParticleView[] _psHits = psHits;

    /// <summary>An index that there isn't shows none.</summary>
    public void SetActive(int index)
    {
        for (var i = 0; i < _psHits.Length; i++)
            _psHits[i].Object.SetActive(i == index);
    }
}
