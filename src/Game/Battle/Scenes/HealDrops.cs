namespace Scene;

/// <summary>Who drains life is healed a little by every shot: such drops are told as a sum, or the field would be full of "+1".</summary>
internal sealed class HealDrops
{
    private const float ShareWorthTelling = 0.02f;

    private readonly Dictionary<int, float> _untold = [];

    /// <returns>how much to tell now; 0 while it is too little</returns>
    public float Add(IActionActor actor, float amount)
    {
        var sum = _untold.GetValueOrDefault(actor.Id) + amount;
        var isEnough = sum >= actor.Info.MaxHp * ShareWorthTelling;
        _untold[actor.Id] = isEnough ? 0f : sum;
        return isEnough ? sum : 0f;
    }
}
