namespace InGame.Effect;

/// <summary>A berserker's rage: each step of injury comes on top of those before.</summary>
public sealed class BerserkerIdle(params GameObject[] steps) : Effect
{
    private readonly GameObject[] _steps = steps;

    /// <summary>0 shows the first.</summary>
    public void SetStep(int step)
    {
        Log.Info($"SetStep: {step}");
        Show(step);
    }

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        Show(-1); // nothing, until the mutation says how far the rage has come
    }

    private void Show(int step)
    {
        for (var i = 0; i < _steps.Length; i++)
            _steps[i].SetActive(step >= i);
    }
}
