/*
 * Holds a regular icosahedron as twelve shared corners and twenty triples of indices into them,
 * from which Dome builds its cells.
 */
using System.Numerics;

namespace Quarnel.Desktop.World;

/// <summary>The twenty facets of a faceted ball of radius 1.</summary>
internal static class Ball
{
    /// <summary>
    /// The squares of both add up to 1, about 0.276 + 0.724, which puts each corner at distance 1
    /// from the middle.
    /// </summary>
    private const float Short = 0.5257311f;
    private const float Long = 0.8506508f;

    public static readonly Vector3[] Corners =
    [
        new(-Short, Long, 0f), new(Short, Long, 0f), new(-Short, -Long, 0f), new(Short, -Long, 0f),
        new(0f, -Short, Long), new(0f, Short, Long), new(0f, -Short, -Long), new(0f, Short, -Long),
        new(Long, 0f, -Short), new(Long, 0f, Short), new(-Long, 0f, -Short), new(-Long, 0f, Short),
    ];

    public static readonly (int A, int B, int C)[] Facets =
    [
        (0, 11, 5), (0, 5, 1), (0, 1, 7), (0, 7, 10), (0, 10, 11),
        (1, 5, 9), (5, 11, 4), (11, 10, 2), (10, 7, 6), (7, 1, 8),
        (3, 9, 4), (3, 4, 2), (3, 2, 6), (3, 6, 8), (3, 8, 9),
        (4, 9, 5), (2, 4, 11), (6, 2, 10), (8, 6, 7), (9, 8, 1),
    ];
}
