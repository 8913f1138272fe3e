using Zel.Engine;

namespace Zel.Home;

/// <summary>Asks for a click anywhere, or Enter, and blinks until it comes. At other times it takes none.</summary>
public sealed class TouchPrompt : Composite
{
    private const float WAIT_TOUCH_BLINK = 1, Width = 220, Height = 36;

    private SceneObject button = null!, words = null!;

    /// <summary>Where the words stand, from the middle of the screen.</summary>
    public System.Numerics.Vector2 Place { get; init; } = new(0, -284);

    /// <summary>Hears every click that it takes.</summary>
    public Action? Touched { get; set; }

    public bool IsWaiting => button.ActiveSelf;

    public void Answer()
    {
        if (!IsWaiting) return;
        button.ActiveSelf = words.ActiveSelf = false;
        Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        Touched?.Invoke();
    }

    /// <summary>Lets a sequence wait for the click.</summary>
    /// <param name="isDarkFirst">The words come only after a second.</param>
    public StepMachine Ask(StepMachine steps, bool isDarkFirst = false) => steps
        .Do(() => button.ActiveSelf = true)
        .Until(() => !IsWaiting, time => words.ActiveSelf = (int)(time / WAIT_TOUCH_BLINK) % 2 == (isDarkFirst ? 1 : 0));

    protected override IEnumerable<SceneObject> Build()
    {
        button = Piece.At(0, 0, new TouchButton { Size = Canvas.Everywhere, Clicked = Answer }, new EnterKey());
        words = Piece.At(Place.X, Place.Y, new Plate { Size = new(Width, Height), Tint = Theme.WellOn3D });
        words.Children.Add(Piece.At(0, 0, -.5f, TextLine.Centre(TextDataManager.Change("CAMPAIGN_TOUCH"), TextStyles.BodyLarge, Width)));
        button.ActiveSelf = words.ActiveSelf = false;
        return [button, words];
    }
}
