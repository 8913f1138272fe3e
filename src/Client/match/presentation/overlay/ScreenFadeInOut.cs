using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A plate over the whole picture: the black from which a scene comes and into which it goes, or a flash.</summary>
public sealed class ScreenFadeInOut : Component
{
    private readonly Picture plate = new() { Texture = Shade.White, Size = Canvas.Everywhere };
    private bool isFadingOut;

    /// <summary>The fade-in waits until the scene has reached <see cref="whenStart"/>.</summary>
    public bool useFlag { get; set; }
    public CutScene.Progress whenStart { get; set; }

    /// <summary>Seconds from the placing of the men to the fade-in.</summary>
    public float waitTime { get; set; }
    public float fadeInTime { get; init; } = .3f;
    public float fadeOutTime { get; init; } = .3f;
    public Colour fadeInColor { get; init; } = Colour.Clear;
    public Colour fadeOutColor { get; init; } = Colour.Black;

    /// <summary>How much it hides, from 0 to 1.</summary>
    public float Alpha => plate.Tint.A;

    public void FadeIn() => Object.ColourTo(fadeInColor, fadeInTime);

    public void FadeOut()
    {
        isFadingOut = true;
        Object.ColourTo(fadeOutColor, fadeOutTime);
    }

    protected override void OnCreate()
    {
        plate.Tint = fadeOutColor;
        Object.Add(plate);
    }

    // Outside a match its owner says when.
    protected override void OnStart()
    {
        if (World.Find<CutScene>() is { } scene) Run(Open(scene));
    }

    // A clear plate costs as much to draw as a black one.
    protected override void OnLateFrame() => plate.Enabled = Alpha > 0;

    private IEnumerator Open(CutScene scene)
    {
        yield return Wait.Until(() => scene.IsPlaced && (!useFlag || scene.progress == whenStart));
        yield return Wait.Seconds(waitTime);
        if (!isFadingOut) FadeIn();
    }
}
