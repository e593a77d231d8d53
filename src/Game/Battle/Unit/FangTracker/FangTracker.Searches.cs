/*
 * Answers yes or no to whether he may shield or unfold his dogs, with stricter conditions in a
 * rift.
 */
using static Quarnel.ActorHelper.SkillTargetSearch;

namespace Quarnel;

// When he may use what works on his dogs.
public sealed partial class FangTracker
{
    /// <summary>
    /// In a rift he needs a dog that isn't invincible, so having none means no.
    /// </summary>
    [TargetSearch("ShieldDog")]
    public static bool CanShieldDog(ISkillStatus skill, IActionActor tracker, Vector3 from) =>
        !IsRift || ((FangTracker)tracker).Dogs.Exists(static dog => !dog.IsInvincible);

    [TargetSearch("DogTurret")]
    public static bool CanUnfoldDog(ISkillStatus skill, IActionActor tracker, Vector3 from) =>
        !(IsRift && !HasEnemy(tracker)) && !((FangTracker)tracker).Dogs.Exists(static dog => dog.DogStormController.IsRunning);
}
