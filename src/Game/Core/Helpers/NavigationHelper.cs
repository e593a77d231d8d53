namespace Quarnel;

public static class NavigationHelper
{
    /// <summary>The nearest point where one can walk, at the asked height; the target itself where there is no ground.</summary>
    public static Vector3 GetClosestReachablePosition(Vector3 target) => FrameLoop.Current.Navigation.FindNearest(target);
}
