/*
 * Checks how text is split into a grid and how the underlying parser reports errors. Show turns a
 * grid into one string, so expected results fit on a line. Malformed text yields null instead of a
 * grid.
 */
namespace Zel.Tests;

public class CsvReaderTests
{
    /// <summary>
    /// Rows are padded to the widest one: "a,b" above "1,2,3" gets a missing third cell. Blank
    /// lines vanish, except inside quotes.
    /// </summary>
    [Theory]
    [InlineData("a,b\n1,2,3", "a|b|-/1|2|3")]
    [InlineData("a,b,\na,,b\na,,\n,", "a|b|-/a||b/a||-/|-|-")]
    [InlineData("\n\na\n\nb\n", "a/b")]
    [InlineData("a, b \r\n", "a| b \r")]
    [InlineData("\"x,y\",\"say \"\"hi\"\"\"", "x,y|say \"hi\"")]
    [InlineData("a,\"1\n\n2\",c\nd", "a|1\n\n2|c/d|-|-")]
    [InlineData("a,\"\"", "a|")]
    [InlineData("\"\"", "")]
    [InlineData("", "")]
    public void Makes_a_grid(string text, string expected) => Assert.Equal(expected, Show(CsvReader.Analyze(text)!));

    [Theory]
    [InlineData("a,b\"c")]
    [InlineData("\"a\"b,c")]
    [InlineData("a,\"b\nc")]
    public void A_malformed_text_gives_no_grid(string text) => Assert.Null(CsvReader.Analyze(text));

    [Fact]
    public void An_error_names_its_line()
    {
        var parser = new TextFieldParser("a\n\nb\"") { Delimiters = [","], HasFieldsEnclosedInQuotes = true };
        Assert.Equal(["a"], parser.ReadFields());
        Assert.Equal(-1, parser.ErrorLineNumber);

        var error = Assert.Throws<TextFieldParser.MalformedLineException>(parser.ReadFields);
        // The message is compared letter by letter, its spelling included.
        Assert.Equal("fail e=wrong start quoation. index=1 line-text=[b\"]", error.Message);
        Assert.Equal((2, "b\""), (parser.ErrorLineNumber, parser.ErrorLine));
    }

    [Theory]
    [InlineData("# note\n a ; b::\"c\"\n# end")]
    [InlineData(" a , b ::\"c\"")]
    public void Other_settings_hold_too(string text)
    {
        // Delimiters may be longer than one character. Without the quote setting, quotation marks
        // stay in the field, while blanks around it go.
        var parser = new TextFieldParser(text) { Delimiters = [";", ",", "::"], CommentTokens = ["#"] };
        Assert.Equal(["a", "b", "\"c\""], parser.ReadFields());
        Assert.True(parser.EndOfData);
        Assert.Null(parser.ReadFields());
    }

    /// <summary>
    /// A missing cell shows as "-" and an empty one as nothing, so the two can be told apart.
    /// </summary>
    private static string Show(string?[,] grid) => string.Join("/", Enumerable.Range(0, grid.GetLength(0)).Select(row =>
        string.Join("|", Enumerable.Range(0, grid.GetLength(1)).Select(column => grid[row, column] ?? "-"))));
}
