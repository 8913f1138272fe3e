/*
 * Draws a track and a thumb beside a RowList and turns pulls on them into its scroll position. The
 * bar keeps no position of its own: a drag writes to the list, and each late frame reads size and
 * position back from it to place the thumb. Both plates start disabled and show only while part of
 * the list is out of view.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>The thin bar beside a list: how much of it is seen, and where. It can be pulled.</summary>
public sealed class ScrollBar : Component, ITouchable
{
    private const float LeastThumb = 32, TouchWidth = 20;
    private const float TrackAlpha = .1f;

    private readonly Plate track = MakePlate(Theme.Text with { A = TrackAlpha });
    private readonly Plate thumb = MakePlate(Theme.Muted);
    private readonly BoxCollider reach = new();
    private readonly RowList list;
    private readonly float distance;
    private float grip;

    private ScrollBar(RowList list, float distance) => (this.list, this.distance) = (list, distance);

    /// <summary>A bar for the right edge of a list.</summary>
    public static SceneObject Create(RowList list, float distance)
    {
        var bar = new ScrollBar(list, distance);
        return new SceneObject("Scroll Bar")
        {
            Layer = list.Object.Layer,
            Components = { bar, bar.reach },
            Children =
            {
                new SceneObject("Track") { Layer = list.Object.Layer, Components = { bar.track } },
                new SceneObject("Thumb") { Layer = list.Object.Layer, Components = { bar.thumb } },
            },
        };
    }

    /// <summary>
    /// How far the thumb's middle can travel: a window 400 high with a thumb of 100 leaves 300, so
    /// ThumbY runs from 150 at scroll position 0 to -150 at 1.
    /// </summary>
    private float Way => list.ViewSize.Y - thumb.Size.Y;

    private float ThumbY => Way * (.5f - list.ScrollPosition);

    public void OnPress(Vector3 point)
    {
        var at = Object.ToLocal(point).Y - ThumbY;
        // A press on the thumb keeps its distance from the thumb's middle, so the thumb doesn't
        // jump. A press elsewhere on the track brings the middle to the finger.
        grip = MathF.Abs(at) < thumb.Size.Y / 2 ? at : 0;
        OnDrag(point);
    }

    public void OnDrag(Vector3 point)
    {
        // ThumbY solved for the position: with Way 300 and no grip, a point at 75 gives .25.
        // Without room to travel the division would fail, and pulls past the ends are clamped.
        if (list.touchScroll && Way > 0) list.ScrollPosition = Math.Clamp(.5f - (Object.ToLocal(point).Y - grip) / Way, 0, 1);
    }

    public void OnRelease(Vector3 point, bool isOver) { }

    public void OnTouchLost() { }

    public void OnHover(bool isOver) => thumb.Tint = isOver ? Theme.Text : Theme.Muted;

    protected override void OnCreate() => Follow();

    protected override void OnLateFrame()
    {
        Follow();
        var share = list.ShownShare;
        track.Enabled = thumb.Enabled = share < 1;
        if (share >= 1) return;
        track.Size = new(Theme.ScrollBarWidth, list.ViewSize.Y);
        // Set before the position below, which reads the thumb's height through Way.
        thumb.Size = new(Theme.ScrollBarWidth, MathF.Round(MathF.Max(list.ViewSize.Y * share, LeastThumb)));
        thumb.Object.LocalPosition = new(0, ThumbY, 0);
    }

    /// <summary>The list changes its size with the window.</summary>
    private void Follow()
    {
        Object.LocalPosition = new(list.ViewSize.X / 2 + distance, 0, -.5f);
        reach.Size = new(TouchWidth, list.ViewSize.Y, 0);
    }

    private static Plate MakePlate(Colour colour) =>
        new() { IsSlanted = false, Radius = Theme.ScrollBarWidth / 2, Tint = colour, Enabled = false };
}
