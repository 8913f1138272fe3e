using System.Globalization;

namespace Zel.Engine;

/// <summary>A line of text in the making: caret, selection and undo, without a picture. Places are numbers of characters.</summary>
public sealed class TextEdit(string text = "")
{
    private readonly Stack<(string Text, int Caret)> past = new();
    private bool isTyping;

    public string Text { get; private set; } = text;

    /// <summary>Where the next letter goes.</summary>
    public int Caret { get; private set; } = text.Length;

    /// <summary>The other end of the selection, the caret itself when nothing is selected.</summary>
    public int Anchor { get; private set; } = text.Length;

    /// <summary>0 for no limit.</summary>
    public int MaxLength { get; set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => Text[Start..End];

    public void SetText(string text)
    {
        past.Clear();
        Text = text;
        Caret = Anchor = text.Length;
    }

    /// <summary>Puts a text in place of the selection, as much of it as there is room for.</summary>
    public void Insert(string more)
    {
        if (MaxLength > 0) more = Cut(more, MaxLength - (Text.Length - (End - Start)));
        if (more.Length == 0 && Start == End) return;
        // Letters typed one after another are taken back together.
        var continues = isTyping && Start == End && more.Length == 1;
        if (!continues) Remember();
        isTyping = more.Length == 1;
        Replace(Start, End, more);
    }

    /// <summary>Takes away the selection or the sign before the caret; of a letter with marks the last mark first.</summary>
    public void Backspace()
    {
        if (Start == End && Start > 0) Anchor = Caret - (Caret > 1 && char.IsSurrogatePair(Text, Caret - 2) ? 2 : 1);
        Remove();
    }

    /// <summary>Takes away the selection or the letter behind the caret, with all its marks.</summary>
    public void Delete()
    {
        if (Start == End) Anchor = Next(Caret);
        Remove();
    }

    public void MoveTo(int place, bool selects)
    {
        isTyping = false;
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects) Anchor = Caret;
    }

    public void Left(bool selects) => MoveTo(selects || Start == End ? Previous(Caret) : Start, selects);

    public void Right(bool selects) => MoveTo(selects || Start == End ? Next(Caret) : End, selects);

    public void SelectAll()
    {
        MoveTo(0, selects: false);
        MoveTo(Text.Length, selects: true);
    }

    public void Undo()
    {
        isTyping = false;
        if (!past.TryPop(out var before)) return;
        Text = before.Text;
        Caret = Anchor = before.Caret;
    }

    /// <summary>The beginning of a text that is no longer than some characters and ends with a whole letter.</summary>
    public static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        var end = 0;
        for (var next = 0; next <= length; next += StringInfo.GetNextTextElementLength(text.AsSpan(next))) end = next;
        return text[..end];
    }

    private int Next(int place) => place == Text.Length ? place : place + StringInfo.GetNextTextElementLength(Text.AsSpan(place));

    private int Previous(int place)
    {
        var start = 0;
        for (var next = 0; next < place; next = Next(next)) start = next;
        return start;
    }

    private void Remove()
    {
        if (Start == End) return;
        Remember();
        isTyping = false;
        Replace(Start, End, "");
    }

    private void Remember() => past.Push((Text, Caret));

    private void Replace(int start, int end, string more)
    {
        Text = string.Concat(Text.AsSpan(0, start), more, Text.AsSpan(end));
        Caret = Anchor = start + more.Length;
    }
}
