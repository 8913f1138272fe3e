/*
 * Runs a word through one chain of steps: it shrinks from 1.4 times its size to its own, stands,
 * fades and is emptied. Say may be called while an earlier word still shows, and the new word then
 * takes its place.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>A word over the pitch that jumps out and fades.</summary>
public sealed class Shout(TextStyle style) : Composite
{
    private const float Width = 800, InTime = .18f, OutTime = .15f, ScaleFrom = 1.4f;

    private static readonly TextShadow shadow = new(new(0, -2), 5, Theme.Background with { A = .9f });

    private readonly Label label = TextLine.Centre("", style with { Shadow = shadow }, Width);
    private readonly Opacity opacity = new();
    private StepMachine? steps;

    /// <param name="seconds">Until it is gone.</param>
    public void Say(string words, Colour colour, float seconds = float.MaxValue)
    {
        // The old run must stop before the new values are set, or it would go on fading the label
        // and empty it under the new word.
        steps?.Stop();
        (label.Text, label.textColor, opacity.Value) = (words, colour, 1);
        // The wait is what both movements leave of the time: .8 seconds are .18 in, .47 still and
        // .15 out.
        steps = new StepMachine()
            .Over(InTime, t => label.Object.LocalScale = new Vector3(new Vector2(float.Lerp(ScaleFrom, 1, t)), 1), EaseType.OutCubic)
            .Wait(seconds - InTime - OutTime)
            .Over(OutTime, t => opacity.Value = 1 - t)
            .Do(() => label.Text = "")
            .Play(this);
    }

    public void Hide() => steps?.Skip();

    protected override IEnumerable<SceneObject> Build() => [Piece.At(0, 0, label, opacity)];
}
