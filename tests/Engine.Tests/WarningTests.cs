using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Engine.Tests;

public sealed class WarningTests
{
    /// <summary>Where two warnings touch, only what lies in neither other is drawn as their shore.</summary>
    [Theory]
    [InlineData(-2f, 0f, 2f, 0f, 0.25f, 0.75f)] // through
    [InlineData(0f, 0f, 4f, 0f, 0f, 0.25f)] // out of it
    [InlineData(-0.5f, 0f, 0.5f, 0f, 0f, 1f)] // wholly inside
    [InlineData(-2f, 0.5f, 2f, 0.5f, 0f, 0f)] // along its edge, as two equal warnings lie: both keep theirs
    [InlineData(-2f, 2f, 2f, 2f, 0f, 0f)] // past it
    [InlineData(-2f, 0f, 0f, 2f, 0f, 0f)] // past its corner
    public void AWarningHidesThePartOfALineThatLiesInIt(float fromX, float fromY, float toX, float toY, float enters, float leaves)
    {
        var lane = new WarningShape(WarningForm.Lane, new Vector2(-1f, 0f), Vector2.UnitX, 2f, 1f);
        var corners = lane.Trace(stackalloc Vector2[WarningShape.MostCorners]);

        var (from, to) = WarningShape.FindWithin(corners, new Vector2(fromX, fromY), new Vector2(toX, toY));

        Assert.Equal((enters, leaves), from < to ? (MathF.Round(from, 2), MathF.Round(to, 2)) : (0f, 0f));
    }
}
