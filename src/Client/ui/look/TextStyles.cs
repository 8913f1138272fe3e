using Zel.Engine;

namespace Zel;

/// <summary>
/// How texts look, by what they are. Anton speaks in numbers, titles and the name of whoever a screen is about; Kanit says
/// the rest. Change alignment and colour with <c>with</c>: <c>TextStyles.Value with { Colour = Theme.Accent }</c>.
/// </summary>
public static class TextStyles
{
    private const string Numbers = "Anton", Words = "Kanit";

    /// <summary>The one big number of a screen.</summary>
    public static readonly TextStyle Hero = Number(136);
    /// <summary>"Win" on the result screen.</summary>
    public static readonly TextStyle Outcome = Number(118);
    public static readonly TextStyle Rank = Number(100);
    public static readonly TextStyle NewFootballer = Number(92);
    public static readonly TextStyle Score = Number(76);
    /// <summary>The name of the club or footballer that a view is about.</summary>
    public static readonly TextStyle SubjectName = Number(56);
    /// <summary>The same beside his figure, where there is less room.</summary>
    public static readonly TextStyle SubjectNameInWindow = Number(40);
    /// <summary>An ability on a board of a match.</summary>
    public static readonly TextStyle BoardValue = Number(48);
    /// <summary>What a match counts in the corner of the picture.</summary>
    public static readonly TextStyle Counter = Number(36);
    /// <summary>The name of the screen.</summary>
    public static readonly TextStyle Title = Number(36);
    /// <summary>The power of the footballer on a card.</summary>
    public static readonly TextStyle CardPower = Number(34);
    public static readonly TextStyle ValueLarge = Number(30);
    public static readonly TextStyle Value = Number(24);
    public static readonly TextStyle ValueSmall = Number(20);
    public static readonly TextStyle StatusValue = Number(17);
    public static readonly TextStyle Badge = Number(15);

    public static readonly TextStyle DialogTitle = Bold(28);
    public static readonly TextStyle Heading = Bold(24);
    public static readonly TextStyle SkillName = Bold(21);
    public static readonly TextStyle ButtonInDialog = Bold(19);
    public static readonly TextStyle RowName = Bold(18);
    public static readonly TextStyle Button = Bold(17);
    public static readonly TextStyle Choice = Bold(17);
    /// <summary>The letters on a position plate.</summary>
    public static readonly TextStyle Position = Bold(17);
    public static readonly TextStyle ButtonInRow = Bold(15);
    /// <summary>A name above a footballer on the pitch.</summary>
    public static readonly TextStyle NameOn3D =
        Bold(14) with { Shadow = new(new(0, 1), 1.5f, Colour.Hex("00140A") with { A = .95f }) };

    public static readonly TextStyle Commentary = Regular(24);
    /// <summary>The text of a dialog, with room between its lines.</summary>
    public static readonly TextStyle Message = Regular(18) with { LineHeight = 26f / 18 };
    public static readonly TextStyle BodyLarge = Regular(18);
    public static readonly TextStyle Body = Regular(16);
    /// <summary>What a value means, and secondary facts.</summary>
    public static readonly TextStyle Label = Regular(15) with { Colour = Theme.Muted };
    public static readonly TextStyle Menu = Regular(13) with { Colour = Theme.Muted };
    public static readonly TextStyle Time = Regular(13) with { Colour = Theme.Muted };

    private static TextStyle Number(float size) => new() { Font = Numbers, Size = size, Colour = Theme.Text, LineHeight = 1 };

    private static TextStyle Bold(float size) => Regular(size) with { Bold = true };

    private static TextStyle Regular(float size) => new() { Font = Words, Size = size, Colour = Theme.Text };
}
