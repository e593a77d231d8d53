namespace Quarnel;

/// <summary>The actors that code knows by the number of their row. The content check sees to it that each has one.</summary>
public static class ActorDataId
{
    public const int DropCover = 1002;
    public const int FlameBarrier = 1017;
    public const int RepulsiveBarrier = 1018;
    public const int Rifleman = 4001;
    public const int HeavyShielder = 4002;
    public const int DronePilot = 4003;
    public const int Drone = 4004;
    public const int FangTracker = 4005;
    public const int AttackDog = 4006;
    public const int SwordUser = 4007;
    public const int AssaultJumper = 4008;
    public const int Drifter = 5001;
    public const int Rcr = 10000;
    public const int MiningMachine = 10001;

    public static IEnumerable<int> All => typeof(ActorDataId).GetFields().Select(static it => (int)it.GetRawConstantValue()!);
}
