using System.Runtime.CompilerServices;
using System.Text;

namespace Zel;

/// <summary>Reads a text record by record, its fields parted by <see cref="Delimiters"/>.</summary>
public class TextFieldParser
{
    public const char MARK_QUOTATION = '"';
    public const char MARK_NEWLINE = '\n';

    /// <summary>Whether a character may end a field or be a fault within it.</summary>
    private bool[] stops = [];

    private string source = "";
    private int at;
    private int lineStart;

    public TextFieldParser(string text) => SetSource(text);

    public string[] Delimiters
    {
        get;
        set
        {
            field = value;
            FindStops();
        }
    } = [];

    /// <summary>A line that begins with one of these is no record.</summary>
    public string[] CommentTokens
    {
        get;
        set
        {
            field = value;
            FindRecord();
        }
    } = [];

    public bool HasFieldsEnclosedInQuotes { get; set; }
    public bool TrimWhiteSpace { get; set; } = true;
    public bool EndOfData => at >= source.Length;

    /// <summary>Whether the last field read was the last of its record.</summary>
    public bool EndOfRecord { get; private set; }

    /// <summary>Index of the line that is read next, -1 at the end.</summary>
    public long LineNumber => EndOfData ? -1 : Line;

    /// <summary>After an error the faulty line, otherwise empty.</summary>
    public string ErrorLine { get; private set; } = "";
    public long ErrorLineNumber { get; private set; } = -1;

    private int Line { get; set; }

    public void SetSource(string text)
    {
        source = text;
        at = lineStart = Line = 0;
        ErrorLine = "";
        ErrorLineNumber = -1;
        FindStops();
        FindRecord();
    }

    /// <summary>The fields of the next record, or null at the end.</summary>
    public List<string>? ReadFields()
    {
        if (EndOfData) return null;
        var fields = new List<string>();
        do fields.Add(ReadField().ToString());
        while (!EndOfRecord);
        return fields;
    }

    /// <summary>The next field; after the last of a record the next record follows.</summary>
    /// <remarks>Optimised from its first call on, as tables are read right at the start.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public ReadOnlySpan<char> ReadField()
    {
        var (text, marks, start, end) = (source, stops, at, at);
        while ((uint)end < (uint)text.Length && (text[end] >= marks.Length || !marks[text[end]])) end++;

        // Nearly every field of a big table ends here, so this way is the short one.
        if (end + 1 < text.Length && text[end] == ',' && text[end + 1] != MARK_NEWLINE && !TrimWhiteSpace)
        {
            at = end + 1;
            EndOfRecord = false;
            return text.AsSpan(start, end - start);
        }
        return ReadOther(end);
    }

    private ReadOnlySpan<char> ReadOther(int end)
    {
        if (EndOfData) throw new MalformedLineException("nothing data.");
        var text = HasFieldsEnclosedInQuotes && source[at] == MARK_QUOTATION ? ReadQuoted() : ReadPlain(end);
        if (EndOfRecord) FindRecord();
        return TrimWhiteSpace ? text.Trim() : text;
    }

    private ReadOnlySpan<char> ReadPlain(int end)
    {
        var start = at;
        for (; !EndField(end); end++)
        {
            if (HasFieldsEnclosedInQuotes && source[end] == MARK_QUOTATION) throw Malformed("wrong start quoation.", end);
        }
        return source.AsSpan(start, end - start);
    }

    private ReadOnlySpan<char> ReadQuoted()
    {
        var text = new StringBuilder();
        for (var start = at + 1; ;)
        {
            var length = source.AsSpan(start).IndexOf(MARK_QUOTATION);
            if (length < 0) throw Malformed("not found end quoation.");
            CountLines(start, start + length);
            text.Append(source, start, length);
            start += length + 1;
            if (EndField(start)) return text.ToString();
            if (source[start] != MARK_QUOTATION) throw Malformed("wrong end quoation.", start);
            text.Append(MARK_QUOTATION);
            start++;
        }
    }

    /// <summary>Whether a field can end at a place; then the next one begins behind its delimiter.</summary>
    private bool EndField(int end)
    {
        if (IsLineEnd(end))
        {
            at = end;
            return EndOfRecord = true;
        }
        foreach (var delimiter in Delimiters)
        {
            if (source[end] != delimiter[0] || (delimiter.Length > 1 && !source.AsSpan(end).StartsWith(delimiter))) continue;
            at = end + delimiter.Length;
            EndOfRecord = IsLineEnd(at);
            return true;
        }
        return false;
    }

    private bool IsLineEnd(int place) => place >= source.Length || source[place] == MARK_NEWLINE;

    private void FindRecord()
    {
        while (at < source.Length && (source[at] == MARK_NEWLINE || IsComment()))
        {
            var length = source.AsSpan(at).IndexOf(MARK_NEWLINE);
            at = length < 0 ? source.Length : at + length + 1;
            lineStart = at;
            Line++;
        }
    }

    private bool IsComment()
    {
        foreach (var token in CommentTokens)
        {
            if (at == lineStart && source.AsSpan(at).StartsWith(token)) return true;
        }
        return false;
    }

    private void CountLines(int start, int end)
    {
        for (var i = start; i < end; i++)
        {
            if (source[i] != MARK_NEWLINE) continue;
            lineStart = i + 1;
            Line++;
        }
    }

    private void FindStops()
    {
        stops = new bool[128];
        stops[MARK_QUOTATION] = stops[MARK_NEWLINE] = true;
        foreach (var delimiter in Delimiters)
        {
            if (delimiter[0] >= stops.Length) Array.Resize(ref stops, delimiter[0] + 1);
            stops[delimiter[0]] = true;
        }
    }

    private MalformedLineException Malformed(string error, int? place = null)
    {
        var line = source.AsSpan(lineStart);
        var end = line.IndexOf(MARK_NEWLINE);
        ErrorLine = (end < 0 ? line : line[..end]).ToString();
        ErrorLineNumber = Line;
        return new MalformedLineException("fail e=" + error + (place == null ? "" : $" index={place - lineStart} line-text=[{ErrorLine}]"));
    }

    public class MalformedLineException(string message) : Exception(message);
}
