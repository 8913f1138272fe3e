/*
 * Reads the words of each text in a sight and yields faults for leftovers such as text keys, for
 * signs that no font draws, and for texts cut short. Typed holds what the player wrote himself,
 * and leftovers or cuts found in it are passed over. It must be filled before the result of Find
 * is enumerated, as faults are made lazily.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>What is wrong with a text wherever it stands.</summary>
internal sealed partial class WordFaults
{
    private static readonly (Regex Pattern, string Reason)[] spoilers =
    [
        (TextKey(), "shows the text key"),
        (Gap(), "has nothing filled in for"),
        (Markup(), "shows the markup"),
    ];

    /// <summary>What the player has written.</summary>
    public HashSet<string> Typed { get; } = [];

    public IEnumerable<Fault> Find(Sight sight)
    {
        foreach (var seen in sight.Texts)
        {
            var text = (TextDrawing)seen.Piece;
            // A pattern gives at most one fault for a text, for its first match that wasn't typed.
            foreach (var (pattern, reason) in spoilers)
                if (pattern.Matches(seen.Words).FirstOrDefault(match => !IsTyped(match.Value)) is { } match)
                    yield return new($"{seen}", $"{reason} \"{match.Value}\"");
            if (text.Layout.FirstMissingSign is { } index)
                yield return new($"{seen}", $"has a sign that no font draws, \"{StringInfo.GetNextTextElement(seen.Words, index)}\"");
            if (seen.IsAtRest && text.Layout.IsShortened && !IsTyped(seen.Words) && text.Object.GetInParents<Abridged>() == null)
                yield return new($"{seen}", "is cut off with \"…\": it needs more room, fewer words, or the component Abridged");
        }
    }

    private bool IsTyped(string piece) => Typed.Any(text => text.Contains(piece, StringComparison.Ordinal));

    /// <summary>
    /// Needs an underscore: C_CUP_BUTTON_NEXT matches, NEXT doesn't.
    /// </summary>
    [GeneratedRegex(@"\b[A-Z][A-Z0-9]*(_+[A-Z0-9]+)+\b")]
    private static partial Regex TextKey();

    [GeneratedRegex(@"\{\d+([:,][^}]*)?\}")]
    private static partial Regex Gap();

    [GeneratedRegex(@"</?[a-z]+[0-9]?([= ][^<>]*)?/?>|\[(fontSize:|#)[^\]]*\]|\\n|&[a-z]+;")]
    private static partial Regex Markup();
}
