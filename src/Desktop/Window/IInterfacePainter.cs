namespace Quarnel.Desktop;

/// <summary>Draws the interface over the finished world, once a frame.</summary>
public interface IInterfacePainter
{
    /// <summary>
    /// Before anything is drawn on the screen: the place to fill textures. Screen and matrices are as raylib leaves them.
    /// </summary>
    void Prepare();

    /// <summary>
    /// One unit is one canvas unit, (0, 0) lower left, (1920, 1080) upper right, y up (<see cref="Engine.ScreenSpace"/>);
    /// what lies outside is cut off. Alpha blending is on, depth test and culling are off; leave it so.
    /// </summary>
    void Paint();
}
