using System.Text;

namespace Zel;

/// <summary>Reads a text record by record, its fields parted by <see cref="Delimiters"/>.</summary>
public class TextFieldParser
{
    public const char MARK_QUOTATION = '"';
    public const char MARK_NEWLINE = '\n';

    private string[] lines = [];
    private int next;
    private string line = "";
    private int at;

    public TextFieldParser(string text) => SetSource(text);

    public List<string> Delimiters { get; set; } = [];

    /// <summary>A line that begins with one of these is no record. Call <see cref="UpdateEndFlag"/> after a change.</summary>
    public List<string> CommentTokens { get; set; } = [];

    public bool HasFieldsEnclosedInQuotes { get; set; }
    public bool TrimWhiteSpace { get; set; } = true;
    public bool EndOfData { get; private set; }

    /// <summary>Index of the next line to read, -1 at the end.</summary>
    public long LineNumber => EndOfData ? -1 : next;

    /// <summary>The line being read; after an error, the faulty one.</summary>
    public string ErrorLine { get; private set; } = "";
    public long ErrorLineNumber { get; private set; } = -1;

    public void SetSource(string text)
    {
        lines = text.Split(MARK_NEWLINE);
        next = 0;
        UpdateEndFlag();
    }

    public void UpdateEndFlag() => EndOfData = FindRecord() == lines.Length;

    public void ClearError()
    {
        ErrorLine = "";
        ErrorLineNumber = -1;
    }

    /// <summary>The fields of the next record, or null at the end.</summary>
    public List<string>? ReadFields()
    {
        if (EndOfData) return null;
        next = FindRecord();
        if (next == lines.Length) throw new MalformedLineException("nothing data.");

        var fields = ReadRecord();
        ClearError();
        UpdateEndFlag();
        return fields;
    }

    private int FindRecord()
    {
        var found = next;
        while (found < lines.Length && (lines[found].Length == 0 || IsComment(lines[found]))) found++;
        return found;
    }

    private bool IsComment(string text) => CommentTokens.Exists(token => text.StartsWith(token, StringComparison.Ordinal));

    private List<string> ReadRecord()
    {
        var fields = new List<string>();
        NextLine();
        while (at < line.Length)
        {
            var field = HasFieldsEnclosedInQuotes && line[at] == MARK_QUOTATION ? ReadQuoted() : ReadPlain();
            fields.Add(TrimWhiteSpace ? field.Trim() : field);
        }
        return fields;
    }

    private void NextLine()
    {
        ErrorLineNumber = next;
        ErrorLine = line = lines[next++];
        at = 0;
    }

    private string ReadPlain()
    {
        var (end, length) = FindDelimiter();
        var field = line[at..end];
        var quote = HasFieldsEnclosedInQuotes ? field.IndexOf(MARK_QUOTATION) : -1;
        if (quote >= 0) throw Malformed($"wrong start quoation. index={at + quote} line-text=[{line}]");
        at = end + length;
        return field;
    }

    private string ReadQuoted()
    {
        var field = new StringBuilder();
        at++;
        while (true)
        {
            var quote = line.IndexOf(MARK_QUOTATION, at);
            if (quote < 0)
            {
                if (next == lines.Length) throw Malformed("not found end quoation.");
                field.Append(line, at, line.Length - at).Append(MARK_NEWLINE);
                NextLine();
                continue;
            }

            field.Append(line, at, quote - at);
            at = quote + 1;
            if (at == line.Length) return field.ToString();
            if (line[at] != MARK_QUOTATION)
            {
                var (end, length) = FindDelimiter();
                if (end != at) throw Malformed($"wrong end quoation. index={at} line-text=[{line}]");
                at += length;
                return field.ToString();
            }
            field.Append(MARK_QUOTATION);
            at++;
        }
    }

    /// <summary>Where the next delimiter begins (the line's end without one) and how long it is.</summary>
    private (int At, int Length) FindDelimiter()
    {
        var found = (At: line.Length, Length: 0);
        foreach (var delimiter in Delimiters)
        {
            var index = line.IndexOf(delimiter, at, found.At - at, StringComparison.Ordinal);
            if (index >= 0) found = (index, delimiter.Length);
        }
        return found;
    }

    private static MalformedLineException Malformed(string error) => new("fail e=" + error);

    public class MalformedLineException(string message) : Exception(message);
}
