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

    /// <summary>A tongue with a bright heart, its foot at the centre. It sways by itself.</summary>
    Flame,

    /// <summary>A filled outline with round bays, another for each particle.</summary>
    Puddle,

    /// <summary>A filled outline with sharp rays, another for each particle.</summary>
    Scorch,

    /// <summary>Three arms that wind into the middle.</summary>
    Spiral,

    /// <summary>Half a ball of glinting cells. It stands on the ground, however it is turned.</summary>
    Dome,

    /// <summary>Like the following, a sign that stands upright.</summary>
    Drop,

    Skull,

    /// <summary>A star with five points.</summary>
    Spangle,

    /// <summary>Points up.</summary>
    Arrow,

    Lightning,

    /// <summary>A shield, split from top to bottom.</summary>
    BrokenShield,

    Shield,

    Ghost,

    Hourglass,

    Padlock,

    /// <summary>Points up.</summary>
    Sword,

    BrokenHeart,

    /// <summary>An eye, struck through.</summary>
    BlindEye,

    /// <summary>A square with pins.</summary>
    Chip,

    /// <summary>Not seen itself: lights ground and units around it.</summary>
    Light,
}
