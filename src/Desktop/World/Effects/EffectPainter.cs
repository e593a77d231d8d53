/*
 * Turns the visible sprites, particles and trails into triangles in one shared batch, in two
 * separate passes. PaintGround and Paint each fill and sort _entries through Collect, let
 * PaintEntries pass every entry to the method for its kind, and end by drawing the batch. Sprites
 * and particles become a FigureLook for the figure painter, while trails and the veil add strips
 * to the batch directly. Because _entries and _batch are shared, a pass has to run to its end
 * before another begins.
 */
using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Draws sprites, particles and trails: first those on the ground, after the units all others.</summary>
internal sealed class EffectPainter : IDisposable
{
    // Half a figure's depth: sparks at a chest are seen, a blast behind a unit stays behind it.
    private const float Nearer = 0.7f;

    // Clear of the widest body.
    private const float InFront = 1.6f;

    /// <summary>
    /// Multiplied by a time and cut to a whole number, this gives a bolt's seed, so a bolt holds
    /// one form for a thirtieth of a second: at 2.05 s the product is 61.5 and the seed 61.
    /// </summary>
    private const float BoltChangesPerSecond = 30f;

    /// <summary>
    /// Owned and disposed here. Both painters below get this same instance, so whatever is to
    /// appear in a pass must be added before that pass calls its Draw.
    /// </summary>
    private readonly EffectBatch _batch = new();
    private readonly FigurePainter _figures;
    private readonly WarningPainter _warnings;
    /// <summary>
    /// Kept between passes to reuse its memory. Collect empties it first, so it holds the entries
    /// of the latest pass.
    /// </summary>
    private readonly List<Entry> _entries = [];

    /// <summary>
    /// The painters are made here because a field initializer may not read another instance field
    /// such as _batch.
    /// </summary>
    public EffectPainter() => (_figures, _warnings) = (new FigurePainter(_batch), new WarningPainter(_batch));

    /// <summary>Lower order first, then what is further up the screen, then what came first.</summary>
    private readonly record struct Entry(int Order, float Depth, int Number, Component View) : IComparable<Entry>
    {
        /// <summary>
        /// List.Sort does not keep equal items in their order, so Number is needed as the last key;
        /// without it, overlapping effects of equal order and depth could swap places from frame to
        /// frame.
        /// </summary>
        public int CompareTo(Entry other)
        {
            if (Order != other.Order)
                return Order.CompareTo(other.Order);
            // The depths are compared the other way round, so a larger Z comes first: Z 5 is
            // painted before Z 3, and the nearer one lies on top.
            return Depth != other.Depth ? other.Depth.CompareTo(Depth) : Number.CompareTo(other.Number);
        }
    }

    /// <param name="isHidden">by those who stand there already</param>
    public void PaintGround(VisibleWorld world, Camera camera, in Eye eye, bool isHidden, bool isCutOut)
    {
        Collect(world, camera, isFlat: true);
        PaintEntries(eye, isFlat: true);
        // Follows the flat entries and precedes the draw call, since the warnings use the same
        // batch.
        _warnings.Draw(world.Warnings, camera);
        _batch.Draw(eye, 0f, isHidden, isCutOut);
    }

    public void Paint(VisibleWorld world, Camera camera, in Eye eye, bool isCutOut, bool leavesDepth)
    {
        Collect(world, camera, isFlat: false);
        PaintEntries(eye, isFlat: false);
        // The units have been drawn by now, so these are always hidden by what stands before them;
        // Nearer softens that test a little.
        _batch.Draw(eye, Nearer, isHidden: true, isCutOut, leavesDepth);
    }

    /// <summary>Covers the whole view.</summary>
    public void PaintVeil(Engine.Color color, bool isHidden = false)
    {
        // A fixed eye of its own makes the veil independent of the world's camera; the strip spans
        // -1 to 1 both ways at Z 0.
        var eye = new Eye(new CameraView(-Vector3.UnitZ, Quaternion.Identity, 1f, 1f), 2f);
        // Colours in the batch are already multiplied by their alpha: red 1 at alpha 0.5 is stored
        // as 0.5.
        var paint = new Vector4(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        _batch.AddStrip(new Vector3(-1f, -1f, 0f), new Vector3(1f, -1f, 0f), paint, new Vector3(-1f, 1f, 0f),
            new Vector3(1f, 1f, 0f), paint);
        _batch.Draw(eye, 0f, isHidden, isCutOut: false);
    }

    public void Dispose() => _batch.Dispose();

    /// <summary>
    /// Picks what the camera shows for one pass and sorts it. The running count serves as Number,
    /// so at equal order and depth sprites come before particles, and particles before trails.
    /// </summary>
    private void Collect(VisibleWorld world, Camera camera, bool isFlat)
    {
        _entries.Clear();
        foreach (var sprite in world.Sprites)
        {
            if (sprite.IsFlat == isFlat && camera.Shows(sprite.Object))
                _entries.Add(new Entry(sprite.Order, sprite.Transform.Position.Z, _entries.Count, sprite));
        }
        // Not filtered by isFlat, because flatness belongs to each particle's emitter and one view
        // may hold both kinds; PaintParticles sorts them out.
        foreach (var view in world.Particles)
        {
            if (view.Particles.Length > 0 && camera.Shows(view.Object))
                _entries.Add(new Entry(view.Order, view.Transform.Position.Z, _entries.Count, view));
        }
        if (!isFlat)
        {
            foreach (var trail in world.Trails)
            {
                // A band needs two points at least.
                if (trail.Count > 1 && camera.Shows(trail.Object))
                    _entries.Add(new Entry(trail.Order, trail.Transform.Position.Z, _entries.Count, trail));
            }
        }
        _entries.Sort();
    }

    private void PaintEntries(in Eye eye, bool isFlat)
    {
        foreach (var entry in _entries)
        {
            switch (entry.View)
            {
                case SpriteView sprite:
                    PaintSprite(sprite, eye);
                    break;
                case ParticleView view:
                    // Only the upright pass needs two rounds. On the ground the second call paints
                    // glows together with everything else.
                    if (!isFlat)
                        PaintParticles(view, eye, isFlat, areGlows: true);
                    PaintParticles(view, eye, isFlat, areGlows: false);
                    break;
                case TrailView trail:
                    PaintTrail(trail, eye);
                    break;
            }
        }
    }

    private void PaintSprite(SpriteView sprite, in Eye eye)
    {
        var scale = sprite.Transform.WorldScale;
        var angle = sprite.IsFlat ? ScreenPlane.GroundAngleOf(sprite.Transform) : ScreenPlane.AngleOf(sprite.Transform);
        var (x, y) = Axes(eye, angle, sprite.IsFlat);
        var color = sprite.Color;
        // Size and scale set the lengths of the axes, and Abs keeps a negative scale from
        // mirroring the figure. A flat sprite takes its height from the Z scale, as its up axis
        // lies along Z, and is raised by 0.01 to keep off the plane it lies on. Flash adds to the
        // colour but leaves the alpha alone.
        _figures.Draw(new FigureLook
        {
            Figure = sprite.Figure,
            At = sprite.Transform.Position + (sprite.IsFlat ? new Vector3(0f, 0.01f, 0f) : Vector3.Zero),
            X = x * sprite.Size.X * MathF.Abs(scale.X),
            Y = y * sprite.Size.Y * MathF.Abs(sprite.IsFlat ? scale.Z : scale.Y),
            Color = new Engine.Color(color.R + sprite.Flash.R, color.G + sprite.Flash.G, color.B + sprite.Flash.B, color.A),
            IsLight = sprite.IsLight,
            Line = sprite.Line,
            Edge = sprite.Edge,
            ArcFrom = sprite.ArcFrom,
            ArcTo = sprite.ArcTo,
            Seed = (uint)(Time.Now * BoltChangesPerSecond),
        });
    }

    /// <param name="areGlows">Those in the air come first, so that the shapes lie on them and keep their colours.</param>
    private void PaintParticles(ParticleView view, in Eye eye, bool isFlat, bool areGlows)
    {
        foreach (ref var particle in view.Particles)
        {
            var emitter = particle.Emitter;
            // On the ground areGlows is false and every flat figure but Light passes. In the air,
            // one round takes Glow and the other takes the rest.
            if (emitter.IsFlat != isFlat || emitter.Figure == Figure.Light || areGlows != (!isFlat && emitter.Figure == Figure.Glow))
                continue;
            // A particle at rest has no direction of flight, so it keeps its own angle.
            var angle = emitter.FollowsFlight && !isFlat && particle.Velocity != Vector3.Zero
                ? ScreenPlane.AngleOf(particle.Velocity)
                : particle.Angle;
            var (x, y) = Axes(eye, angle, isFlat);
            var size = particle.SizeNow;
            // The edge is held to 15% of the size so that it cannot swallow a shrinking particle:
            // at size 0.1 it is at most 0.015. ArcTo must be set, since its default of 0 would
            // turn a full disc into an empty sector. Only a bolt's seed moves on with age; other
            // figures keep their form for life.
            _figures.Draw(new FigureLook
            {
                Figure = emitter.Figure,
                At = view.PlaceOf(particle) - (emitter.IsInFront ? eye.View.Forward * InFront : Vector3.Zero),
                X = x * size,
                Y = y * size * emitter.Thickness,
                Color = particle.ColorNow,
                IsLight = emitter.IsLight,
                IsShaded = emitter.IsShaded,
                Line = emitter.Line,
                Edge = Math.Min(emitter.Edge, size * 0.15f),
                ArcTo = 360f,
                Seed = emitter.Figure == Figure.Bolt ? particle.Seed + (uint)(particle.Age * BoltChangesPerSecond) : particle.Seed,
            });
        }
    }

    private void PaintTrail(TrailView trail, in Eye eye)
    {
        var last = default((Vector3 Left, Vector3 Right, Vector4 Paint));
        for (var i = 0; i < trail.Count; i++)
        {
            var at = trail[i].Position;
            // The direction is taken across both neighbours, which smooths the bends. At either
            // end the index is clamped, so the point itself stands in for the missing neighbour.
            var along = trail[Math.Max(0, i - 1)].Position - trail[Math.Min(trail.Count - 1, i + 1)].Position;
            // Square to both the view and the path, so the band turns its width to the camera.
            var side = Vector3.Cross(eye.View.Forward, along);
            // Too short when neighbours coincide or the path runs straight along the view;
            // normalizing it would divide by almost nothing.
            if (side.LengthSquared() < 1e-10f)
                continue;
            var share = Math.Clamp(trail[i].Age / trail.Life, 0f, 1f);
            // Width shrinks with age: 0.4 at a share of 0.25 leaves 0.3, which is 0.15 to each
            // side.
            var width = i == 0 || i == trail.Count - 1 ? 0f : trail.Width * (1f - share); // pointed, or it is a cut plank
            side = Vector3.Normalize(side) * (width / 2f);
            var color = Blend(trail.Colors, share);
            var opacity = trail.Opacity * (1f - share);
            // Light is given alpha 0, so it adds to what is behind it instead of covering it.
            var now = (at - side, at + side,
                new Vector4(color.R * opacity, color.G * opacity, color.B * opacity, trail.IsLight ? 0f : opacity));
            if (i > 0)
                _batch.AddStrip(last.Left, last.Right, last.Paint, now.Item1, now.Item2, now.Item3);
            last = now;
        }
    }

    /// <summary>
    /// Spreads the colours evenly over 0 to 1. With three colours a share of 0.75 gives 1.5,
    /// halfway between the second and the third. A single colour is mixed with itself; an empty
    /// array throws.
    /// </summary>
    private static Engine.Color Blend(uint[] colors, float share)
    {
        var at = share * (colors.Length - 1);
        // Stops one short of the end, so that a share of 1 still has a pair to mix and yields
        // exactly the last colour.
        var from = Math.Clamp((int)at, 0, Math.Max(0, colors.Length - 2));
        return Engine.Color.Lerp(Engine.Color.FromHex(colors[from]),
            Engine.Color.FromHex(colors[Math.Min(from + 1, colors.Length - 1)]), at - from);
    }

    /// <summary>Right and up of a figure that is turned by that angle, on the ground or facing the camera.</summary>
    private static (Vector3 X, Vector3 Y) Axes(in Eye eye, float degrees, bool isFlat)
    {
        // Turns anticlockwise from right towards up: at 90 degrees X becomes up and Y becomes
        // left. Both stay of length one and square to each other, so callers can scale them
        // freely.
        var (sin, cos) = MathF.SinCos(Rotations.Radians(degrees));
        var (right, up) = isFlat ? (Vector3.UnitX, Vector3.UnitZ) : (eye.View.Right, eye.View.Up);
        return ((right * cos) + (up * sin), (up * cos) - (right * sin));
    }
}
