namespace Quarnel.Engine.World;

/// <summary>
/// What a particle or sprite looks like. Flat figures face the camera or lie on the ground; bodies are small faceted
/// solids. All are one unit wide at size 1 and are drawn without any texture.
/// </summary>
public enum Figure
{
    /// <summary>A soft round light.</summary>
    Glow,

    /// <summary>A filled circle.</summary>
    Disc,

    /// <summary>A circle's line.</summary>
    Ring,

    /// <summary>A soft light along x, bright in its middle: what surrounds a ray or a shot.</summary>
    Beam,

    /// <summary>A plain bar along x.</summary>
    Bar,

    /// <summary>A pointed streak along x, thickest near its front end.</summary>
    Needle,

    /// <summary>A muzzle's flash: five rays, the longest along x.</summary>
    Star,

    /// <summary>The trace of a blade, bulging towards x.</summary>
    Crescent,

    /// <summary>A zigzag along x that changes all the time.</summary>
    Bolt,

    Plus,

    /// <summary>The outline of a hexagon.</summary>
    Hexagon,

    /// <summary>An arrow head that points along x.</summary>
    Chevron,

    /// <summary>A faceted ball.</summary>
    Ball,

    /// <summary>A splinter of stone or metal.</summary>
    Shard,

    /// <summary>A thorn with its foot at the centre, pointing up.</summary>
    Spike,

    /// <summary>Not seen itself: lights ground and units around it.</summary>
    Light,
}
