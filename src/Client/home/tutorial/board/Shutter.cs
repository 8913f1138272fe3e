using Zel.Engine;

namespace Zel.Home;

/// <summary>Two black leaves close over the screen, and fade to show what has taken its place.</summary>
public sealed class Shutter : Composite
{
    private const float FADE_START_WAIT = .6f, START_WAIT = .5f;

    private readonly Picture upper = OverlayLayout.Cover(Colour.Clear), lower = OverlayLayout.Cover(Colour.Clear);

    /// <param name="closed">Called while nothing can be seen.</param>
    public StepMachine Add(StepMachine steps, Action closed) => steps
        .Do(() => Sound.PlaySe("67_panel_in"))
        .Over(FADE_START_WAIT, t => Show(t, 1))
        .Do(closed)
        .Over(START_WAIT, t => Show(1, 1 - t))
        .Do(() => Object.ActiveSelf = false);

    protected override IEnumerable<SceneObject> Build() => [Piece.At(0, 0, upper), Piece.At(0, 0, lower)];

    private void Show(float closure, float alpha)
    {
        var y = (Canvas.Everywhere.Y + (1 - closure) * Canvas.Height) / 2;
        (upper.Object.LocalPosition, lower.Object.LocalPosition) = (new(0, y, 0), new(0, -y, 0));
        upper.Tint = lower.Tint = Colour.Black with { A = alpha };
    }
}
