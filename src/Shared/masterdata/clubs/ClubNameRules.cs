using System.Text;
using System.Text.RegularExpressions;

namespace Zel;

/// <summary>What a club may be called. The field that takes a name and the server that keeps it both ask here.</summary>
public static partial class ClubNameRules
{
    /// <summary>What texts of the game are marked up with; in a name it would be read by everybody else's game.</summary>
    private const string Marks = "<>[]{}";

    private const string SingleSigns = "ȘșȚțƠơƯư–’★☆♥・ー々";

    /// <summary>What the game's fonts can draw. Thai apart, accents come only as a part of their letter.</summary>
    private static readonly (char First, char Last)[] scripts =
    [
        (' ', '~'), ('¡', '¬'), ('®', 'ž'), ('Ạ', 'ỹ'), // Latin
        ('Ά', 'Ά'), ('Έ', 'Ί'), ('Ό', 'Ό'), ('Ύ', 'Ρ'), ('Σ', 'ώ'), // Greek
        ('Ѐ', 'џ'), ('Ґ', 'ґ'), // Cyrillic
        ('ก', '\u0E3A'), ('เ', '๙'), // Thai
        ('ぁ', 'ゖ'), ('ァ', 'ヺ'), ('一', '龥'), // Japanese and Chinese
    ];

    /// <summary>The most UTF-16 units of a name.</summary>
    public static int MaxLength => GameConstantDataManager.Get("LENGTH_CLUB_NAME").intValue;

    /// <summary>Whether a sign may stand in a name.</summary>
    public static bool Takes(Rune sign)
    {
        if (!sign.IsBmp) return false;
        var character = (char)sign.Value;
        return !Marks.Contains(character)
            && (SingleSigns.Contains(character) || scripts.Any(script => character >= script.First && character <= script.Last));
    }

    /// <summary>One line without blanks around it, cut to the longest name; a sign is never cut in two.</summary>
    public static string Clean(string input)
    {
        var name = input.Replace("\r", "").Replace("\n", "").Trim();
        if (name.Length <= MaxLength) return name;
        return name[..(char.IsHighSurrogate(name[MaxLength - 1]) ? MaxLength - 1 : MaxLength)].TrimEnd();
    }

    /// <summary>Says what is wrong with a name, null when it is a good one.</summary>
    public static string? Refuse(string name) => Refuse(name, MaxLength);

    /// <summary>The same for the name of something else, which has a length of its own.</summary>
    public static string? Refuse(string name, int longest) =>
        name.Length > longest ? TextDataManager.Format("C_CREATECLUB_MESSAGE_INPUTNAME_MAX_OVER", longest)
        : name.Length == 0 ? TextDataManager.Change("C_CREATECLUB_MESSAGE_ERROR_NOTHING_CLUBNAME")
        : FindStrange(name) is { } sign ? TextDataManager.Format("C_CLUB_NAME_STRANGE_SIGN", NameOf(sign))
        : !name.Any(char.IsLetterOrDigit) ? TextDataManager.Change("C_CLUB_NAME_NO_LETTER")
        : IsRude(name) || TextCode.IsIn(name)
            ? TextDataManager.Change("C_CREATECLUB_MESSAGE_ERROR_WRONG_CLUBNAME")
        : null;

    /// <summary>The first sign of a text that can't stand in a name.</summary>
    public static Rune? FindStrange(string text) => text.EnumerateRunes().Where(sign => !Takes(sign)).Cast<Rune?>().FirstOrDefault();

    /// <summary>What can't be drawn is called by its number.</summary>
    public static string NameOf(Rune sign) => sign.IsAscii && !Rune.IsControl(sign) ? $"“{sign}”" : $"U+{sign.Value:X4}";

    /// <summary>
    /// Words that are rude only by themselves stand between blanks in their table, so "Maputo" is a good name. Others, as "http:", are
    /// sought in the name as it is written.
    /// </summary>
    private static bool IsRude(string name) =>
        !NgWordDataManager.IsValid($" {name} ") || !NgWordDataManager.IsValid($" {WordEnd().Replace(name, " ")} ");

    /// <summary>What parts the words of "FC-Bears", "Bears1", "FCBears" and "BearsFC".</summary>
    [GeneratedRegex(@"\P{L}+|(?<=\p{Ll})(?=\p{Lu})|(?<=\p{L})(?=\p{Lu}\p{Ll})")]
    private static partial Regex WordEnd();
}
