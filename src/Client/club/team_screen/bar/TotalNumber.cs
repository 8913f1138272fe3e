/*
 * Keeps a total on a label and animates its changes. Show compares the new value with the last one
 * asked for, then either writes it at once or runs NumberAnimation, which floats a copy of the
 * difference, writes the total and flashes it. Write alone sets the label, so a text given to
 * Cover stays visible while the number goes on changing behind it.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Zel.Engine;

namespace Zel.Club;

/// <summary>A total on the label of its object. A gain rises into it and a loss sinks out of it; either makes it flash.</summary>
public sealed class TotalNumber : Component
{
    private const float RiseTime = .7f, SinkDelay = .15f, SinkTime = 1, FlashTime = .75f, FlashAlpha = .55f;
    private const float PulseTime = .15f, Pulse = 1.15f;
    private static readonly Vector3 below = new(-5, -24, 0);

    /// <summary>
    /// The value last asked for and the one last written; they differ while an animation is under
    /// way.
    /// </summary>
    private int newest, shown;
    private string? cover;

    public string Format { get; init; } = "#,0";

    private Label Label => Get<Label>()!;

    /// <summary>How near a difference comes, so that both can be read.</summary>
    private float Underneath => -(Label.textSize + TextStyles.Value.Size) / 2;

    /// <summary>Lets an object swell once.</summary>
    public static void ScaleText(SceneObject text)
    {
        var scale = text.LocalScale;
        text.ScaleBy(new(Pulse, Pulse, 1), PulseTime).Then(() => text.ScaleTo(scale, PulseTime));
    }

    public void Show(int value, bool animate)
    {
        var difference = value - newest;
        newest = value;
        if (!animate || !IsWorking) Write(value);
        else if (difference != 0) Run(NumberAnimation(difference));
    }

    /// <summary>Shows a text in the number's place; null shows the number again.</summary>
    public void Cover(string? text)
    {
        cover = text;
        Write(shown);
    }

    private IEnumerator NumberAnimation(int difference)
    {
        var text = difference.ToString(CultureInfo.InvariantCulture);
        if (difference > 0)
        {
            var gain = Copy(text, TextStyles.Value with { Colour = Theme.Success }, Underneath);
            gain.AlphaFrom(0, RiseTime);
            gain.MoveFrom(gain.LocalPosition + below, RiseTime).Then(gain.Destroy);
            yield return Wait.Seconds(RiseTime);
        }
        else
        {
            yield return Wait.Seconds(SinkDelay);
            var loss = Copy(text, TextStyles.Value with { Colour = Theme.DangerText }, Underneath);
            loss.AlphaTo(0, SinkTime, EaseType.InQuint);
            loss.MoveBy(below, SinkTime).Then(loss.Destroy);
        }
        // Reads the field, not a value of its own: from 10, Show(12) and then Show(15) in quick
        // succession float 2 and 3, and both end on 15.
        Write(newest);
        FlashText();
    }

    private void FlashText()
    {
        // Copies what the label says now, so it has to come after Write.
        var flash = Copy(Label.Text, Label.Style with { Colour = Label.textColor with { A = FlashAlpha } }, 0);
        flash.AlphaTo(0, FlashTime);
        flash.ScaleBy(new(2, 2, 1), FlashTime).Then(flash.Destroy);
    }

    private SceneObject Copy(string text, TextStyle style, float y)
    {
        // The letters are white so that the tint alone gives the colour.
        var copy = new TextDrawing { Text = text, Style = style with { Colour = Colour.White }, Tint = style.Colour };
        return World.Add(Piece.At(Label.DrawnWidth / 2, y, -1, copy), Object);
    }

    private void Write(int value)
    {
        shown = value;
        Label.Text = cover ?? value.ToString(Format, CultureInfo.InvariantCulture);
    }
}
