/*
 * Checks that Stock builds objects of a template ahead, while their components get OnCreate only
 * when Templates.Make hands them out. The template counts what is built, and Witness notes the
 * position it has on creation.
 */
using System.Numerics;

namespace Quarnel.Engine.Tests;

public sealed class StockTests : IDisposable
{
    private readonly FrameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void WhatIsBuiltAheadComesIntoBeingOnlyWhenItIsTaken()
    {
        var (built, created) = (0, new List<Vector3>());
        Templates.Add("stocked", isElement: false, made =>
        {
            built++;
            made.Add(new Witness(created));
        });
        var stock = new GameObject().Add<Stock>();

        stock.AddObjects("stocked", 2);
        _loop.Step(0.02f);
        Assert.Equal((2, 0), (built, created.Count));

        // Comes from the stock, so the count stays at 2. Once the stock is destroyed the next one
        // has to be built, which makes 3, and the one already taken lives on.
        var taken = Templates.Make("stocked", Vector3.UnitX);
        Assert.Equal(2, built);

        stock.Object.DestroyNow();
        Templates.Make("stocked", Vector3.UnitZ);
        Assert.Equal((3, true), (built, taken.IsAlive()));
        Assert.Equal([Vector3.UnitX, Vector3.UnitZ], created);
    }

    private sealed class Witness(List<Vector3> created) : Component
    {
        protected override void OnCreate() => created.Add(Transform.Position);
    }
}
