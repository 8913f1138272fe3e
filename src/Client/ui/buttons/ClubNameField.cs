using System.Text;
using Zel.Engine;

namespace Zel;

/// <summary>
/// Takes a club's name, and only signs that it may have. Below it stand how long the name is and which sign was left out.
/// </summary>
public sealed class ClubNameField : TextField
{
    private const float HintHeight = 20, CountWidth = 48, HintGap = 4;

    private readonly Label count = new() { Style = TextStyles.Label, textWidth = CountWidth, drawAlign = Label.Align.Right };
    private readonly Label refusal = new() { Style = TextStyles.Label with { Colour = Theme.Warning } };
    private int counted = -1;

    /// <summary>A name stands there before the player has one: he clicks and types his own.</summary>
    public ClubNameField() => SelectsAtFirstClick = true;

    /// <summary>For the name of something else than a club.</summary>
    public int? Longest { get; init; }

    /// <summary>Why the last input was not taken as it came; empty when it was.</summary>
    public string Refusal => refusal.Text;

    /// <summary>A name that the game puts there ends what was said about the player's own.</summary>
    public override string Text
    {
        get => base.Text;
        set
        {
            if (value != base.Text) refusal.Text = "";
            base.Text = value;
        }
    }

    protected override string Admit(string text)
    {
        refusal.Text = ClubNameRules.FindStrange(text) is { } sign
            ? TextDataManager.Format("C_CLUB_NAME_STRANGE_SIGN", NameOf(sign))
            : "";
        return string.Concat(text.EnumerateRunes().Where(ClubNameRules.Takes));
    }

    /// <summary>What no font can draw is called by its number, and so are blanks, joiners and accents: they show nothing alone.</summary>
    private string NameOf(Rune sign) =>
        HasShape(sign) && Fonts.Get(refusal.Style.Font).CanDraw($"{sign}") ? $"“{sign}”" : ClubNameRules.NameOf(sign);

    private static bool HasShape(Rune sign) =>
        Rune.IsLetter(sign) || Rune.IsNumber(sign) || Rune.IsPunctuation(sign) || Rune.IsSymbol(sign);

    protected override void OnCreate()
    {
        MaxLength = Longest ?? ClubNameRules.MaxLength;
        refusal.textWidth = Size.X - CountWidth;
        AddHint("Refusal", -CountWidth / 2, refusal);
        AddHint("Count", (Size.X - CountWidth) / 2, count);
        base.OnCreate();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (counted == Text.Length) return;
        counted = Text.Length;
        count.Text = TextDataManager.Format("C_CLUB_NAME_LENGTH", counted, MaxLength);
        count.textColor = counted < MaxLength ? Theme.Muted : Theme.Warning;
    }

    private void AddHint(string name, float x, Label label)
    {
        label.textHeight = HintHeight;
        var place = Piece.At(x, -(Size.Y + HintHeight) / 2 - HintGap, label);
        (place.Name, place.Layer) = (name, Object.Layer);
        Object.Children.Add(place);
    }
}
