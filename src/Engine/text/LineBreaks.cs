using System.Buffers;

namespace Zel.Engine;

/// <summary>Where a line of text may end: after blanks and hyphens, at zero-width spaces, and between Chinese and Japanese signs.</summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> neverFirst = SearchValues.Create(
        ")]}〉》」』】〕〗〙〟’”»›、。，．・：；？！‼⁇⁈⁉,.:;?!…‥ー～〜々ゝゞヽヾぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ％%°）］｝ะาำๅๆฯ");
    private static readonly SearchValues<char> neverLast = SearchValues.Create("([{〈《「『【〔〖〘〝‘“«‹$£¥€#（［｛เแโใไ");

    public static bool IsBlank(char c) => c is ' ' or '\t' or '\u200B' or '\u3000' or '\r';

    /// <summary>Whether the next line may begin with this character.</summary>
    public static bool Allows(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (IsBlank(before)) return !IsBlank(after);
        if (IsBlank(after) || IsBad(text, index)) return false;
        if (IsWide(before) || IsWide(after)) return true;
        return before is '-' or '–' or '/' && index > 1 && char.IsLetter(text[index - 2]) && char.IsLetter(after);
    }

    /// <summary>Whether a line should rather end earlier: two letters don't part from their word, nor "no." from its number.</summary>
    public static bool IsPoor(string text, int index) =>
        text[index - 1] == '-' ? IsShort(text, index - 2, -1) || IsShort(text, index, 1)
        : char.IsDigit(text[index]) && text.AsSpan(0, index).EndsWith(". ") && IsShort(text, index - 3, -1);

    /// <summary>Whether a word that is too long for any line should rather not be cut here.</summary>
    public static bool IsBad(string text, int index) => neverFirst.Contains(text[index]) || neverLast.Contains(text[index - 1]);

    /// <summary>Whether only one or two letters stand together from a place on, or back from it.</summary>
    private static bool IsShort(string text, int index, int step)
    {
        var letters = 0;
        for (; (uint)index < text.Length && char.IsLetter(text[index]) && !IsWide(text[index]); index += step) letters++;
        return letters is 1 or 2;
    }

    private static bool IsWide(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFF60' || char.IsSurrogate(c);
}
