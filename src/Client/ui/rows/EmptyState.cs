using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>What stands where there is nothing to list: a sign, one sentence, and perhaps the button that helps.</summary>
public sealed class EmptyState : Composite
{
    private const float SignSide = 44, SignY = 60, SentenceHeight = 48, ButtonY = -56, ButtonWidth = 220;

    private readonly Icon sign = new() { Symbol = "list", Size = new(SignSide), Tint = Theme.Muted };
    private readonly Label sentence = new()
    {
        Style = TextStyles.BodyLarge,
        drawAlign = Label.Align.Center,
        VerticalAlign = VerticalAlign.Middle,
        textWidth = 480,
        textHeight = SentenceHeight,
    };

    private readonly LabelButton button;

    public EmptyState(ButtonKind kind = ButtonKind.Secondary)
    {
        button = new() { Kind = kind, Size = new(ButtonWidth, Theme.ButtonHeight) };
        var place = At(0, ButtonY, button);
        (place.ActiveSelf, place.IsSwitchedAlone) = (false, true);
    }

    /// <inheritdoc cref="Say"/>
    public EmptyState(string icon, string text, string buttonText = "", Action? click = null, ButtonKind kind = ButtonKind.Secondary)
        : this(kind) => Say(icon, text, buttonText, click);

    /// <summary>For a narrow column: the sentence then takes two lines.</summary>
    public float Width
    {
        init => sentence.textWidth = value;
    }

    /// <summary>Says something else, such as that a filter found nobody or that the list did not come.</summary>
    /// <param name="text">The key of the sentence.</param>
    /// <param name="buttonText">The key of the button's words; there is none without a <paramref name="click"/>.</param>
    public void Say(string icon, string text, string buttonText = "", Action? click = null)
    {
        (sign.Symbol, sentence.textId, button.textId, button.Clicked) = (icon, text, buttonText, click);
        button.Object.ActiveSelf = click is not null;
    }

    /// <summary>Says that the list did not come, and offers to fetch it again.</summary>
    public void SayFailure(Action retry) => Say("refresh", "C_FRIEND_MESSAGE_NOT_FETCHED", "C_COMMON_BUTTON_RETRY", retry);

    /// <summary>For a sentence with something put into it, and without a button.</summary>
    public void Tell(string icon, string words)
    {
        Say(icon, "");
        sentence.Text = words;
    }

    protected override IEnumerable<SceneObject> Build() => [At(0, SignY, sign), At(0, 6, sentence), button.Object];
}
