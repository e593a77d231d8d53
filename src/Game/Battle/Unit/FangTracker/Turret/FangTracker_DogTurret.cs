namespace Quarnel;

/// <summary>Reloads, which may bring a dog back, and turns the dogs into turrets. The gauge then shows how long they last.</summary>
public sealed class FangTracker_DogTurret : UnitNode_Base<FangTracker>
{
    protected override NodeStatus OnUpdate()
    {
        if (Skill is AutoSkillStatus { GearGauge: DogTurretGearGauge })
            return NodeStatus.Success;

        var isSkipEject = Actor.Dogs.Exists(static dog => dog.IsDie); // that one gets up beside him anyway
        Actor.Reload();
        foreach (var dog in Actor.Dogs.Where(static dog => !dog.IsDie))
            Actor.InstallDogTurret(dog, 0f, isSkipEject);
        return NodeStatus.Success;
    }

    public sealed class DogTurretGearGauge(float seconds, float maxGearGauge) : CountdownGauge(seconds, maxGearGauge);
}
