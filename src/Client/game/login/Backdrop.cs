using Zel.Engine;

namespace Zel;

/// <summary>
/// A picture that fills the window behind a screen, however wide that is. What lies below its object goes with it and is measured in
/// the picture's pixels, from its middle.
/// </summary>
public sealed class Backdrop : Component
{
    private const float GlideTime = .35f;

    private readonly Picture picture = new();
    private float focus;

    /// <summary>The picture among those that ship with the game.</summary>
    public required string Picture { get; init; }

    /// <summary>
    /// What stays in sight when the window is narrower than the picture: 0 for its left edge, 1 for its right. It glides there.
    /// </summary>
    public float Focus { get; set; } = .5f;

    protected override void OnCreate()
    {
        picture.Texture = World.Resources.Texture("Backdrops/" + Picture);
        Object.Add(picture);
        focus = Focus;
        Fill();
    }

    protected override void OnFrame()
    {
        focus += (Focus - focus) * MathF.Min(World.Delta / GlideTime * 3, 1);
        Fill();
    }

    private void Fill()
    {
        if (picture.Texture is not { } texture) return;
        var canvas = Canvas.Size(World.Screen);
        var scale = Math.Max(canvas.X / texture.Width, canvas.Y / texture.Height);
        Object.LocalScale = new(scale);
        Object.LocalPosition = new((texture.Width * scale - canvas.X) * (.5f - focus), 0, Object.LocalPosition.Z);
    }
}
