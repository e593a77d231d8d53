/*
 * Lets ActorPhysicsSystem drive walkers and flyers alike, pausing one mover when it switches to
 * the other.
 */
namespace Quarnel;

/// <summary>Moves one unit.</summary>
public interface IMoveSystem
{
    void Move(Vector3 offset);

    void MoveToDestination(Vector3 destination, float speed);

    void Stop();

    void Warp(Vector3 warpPosition);

    void PauseSystem(bool isPause);
}
