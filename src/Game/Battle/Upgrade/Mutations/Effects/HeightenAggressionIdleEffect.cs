/*
 * Lights up to three stage objects by the number of hits, each on top of those before, and falls
 * back to the first alone when it is set up in the pool.
 */
namespace InGame.Effect;

/// <summary>Burns higher the more hits have landed.</summary>
public sealed class HeightenAggressionIdleEffect(GameObject idleEffect, GameObject idleEffect2, GameObject idleEffect3) : Effect
{
    private const int StacksPerStage = 15;

    /// <summary>
    /// 14 shows one stage, 15 two and 30 all three.
    /// </summary>
    public void SetStack(int stack)
    {
        idleEffect.SetActive(true);
        idleEffect2.SetActive(stack >= StacksPerStage);
        idleEffect3.SetActive(stack >= 2 * StacksPerStage);
    }

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        SetStack(0);
    }
}
