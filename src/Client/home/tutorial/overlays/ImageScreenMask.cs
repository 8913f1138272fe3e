using Zel.Engine;

namespace Zel.Home;

/// <summary>One still picture above the screen, until it is clicked away.</summary>
public sealed class ImageScreenMask : Component
{
    private const float WAIT_SCREEN_FADEOUT = .5f, WAIT_SCREEN_FADEIN = .5f;

    /// <summary>Stills are taken at twice the size of the canvas.</summary>
    private const float PixelsPerUnit = 2;

    private EscapeHandler escape = null!;

    public delegate void Callback();

    public required Picture objImage { get; init; }
    public required TouchPrompt objTouchScreen { get; init; }
    public required Opacity Opacity { get; init; }

    /// <param name="tex">Without one the picture stays what it was.</param>
    public void SetImage(Texture? tex, Callback callback)
    {
        if (tex is not null) (objImage.Texture, objImage.Size) = (tex, new(tex.Width / PixelsPerUnit, tex.Height / PixelsPerUnit));
        objTouchScreen.Ask(new StepMachine().Over(WAIT_SCREEN_FADEOUT, t => Opacity.Value = t))
            .Over(WAIT_SCREEN_FADEIN, t => Opacity.Value = 1 - t)
            .Do(() => callback())
            .Play(this);
    }

    public void SetImage(string resource_path, Callback callback) => SetImage(World.Resources.Texture(resource_path), callback);

    public void OnClickImage() => objTouchScreen.Answer();

    protected override void OnCreate() => (escape = EscapeHandler.Instance).Push(OnClickImage);

    protected override void OnDestroy() => escape.RemoveIfContain(OnClickImage);
}
