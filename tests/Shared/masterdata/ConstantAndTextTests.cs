/*
 * Checks how constants and texts from the tables are read. A constant's one string yields its
 * long, int and float forms in AfterSetup, and a text table turns a key into its text or a
 * fallback. The two text tests work on the one NoteDataManager.Instance, so rows left by one could
 * be seen by the other.
 */
namespace Zel.Tests;

public class ConstantAndTextTests
{
    public class NoteDataManager() : TextManagerBase<NoteDataManager, TextData>("notes");

    /// <summary>
    /// A form that cannot hold the value becomes 0 by itself: 2147483648 is kept as long and float
    /// but not as int, and 1.5 only as float. AfterSetup also empties the description.
    /// </summary>
    [Theory]
    [InlineData("3", 3L, 3, 3f)]
    [InlineData(" -5", -5L, -5, -5f)]
    [InlineData("1.5", 0L, 0, 1.5f)]
    [InlineData("2147483648", 2147483648L, 0, 2147483648f)]
    [InlineData("-2147483649", -2147483649L, 0, -2147483649f)]
    [InlineData("soon", 0L, 0, 0f)]
    [InlineData(null, 0L, 0, 0f)]
    public void A_constant_is_read_in_every_form(string? value, long asLong, int asInt, float asFloat)
    {
        var constant = new GameConstantData { name = "X", value = value, description = "note" };
        constant.AfterSetup();
        Assert.Equal((value, asLong, asInt, asFloat, ""),
            (constant.stringValue, constant.longValue, constant.intValue, constant.floatValue, constant.description));
    }

    [Fact]
    public void A_text_is_found_by_key_and_a_missing_one_shows_its_key()
    {
        var table = NoteDataManager.Instance;
        Assert.True(table.Setup("9,key,jp,en\n1,HELLO,Hi,Hello\n1,BARE", 1));
        Assert.Equal("Hi", NoteDataManager.Change("HELLO"));
        // BARE has a row without a text cell, so it gives an empty text; only a key without a row
        // is shown itself.
        Assert.Equal("", NoteDataManager.Change("BARE"));
        Assert.Equal("NOBODY", NoteDataManager.Change("NOBODY"));
        // A table without the jp column is refused, and so is a row without a key.
        Assert.False(table.Setup("9,key,en\n1,HELLO,Hello", 2));
        Assert.False(table.Setup("9,key,jp\n1,,nameless", 2));
    }

    [Fact]
    public void Where_the_server_has_no_text_or_one_that_the_game_cannot_fill_the_shipped_one_stands_in()
    {
        var table = NoteDataManager.Instance;
        Assert.True(table.Setup("9,key,jp\n1,SAME,{0} goals\n1,MORE,{0} goals\n1,BROKEN,{0} goals\n1,MISSING,{0} goals", 0));
        // Version 0 above is the fallback for this one. MORE asks for {1}, which the fallback
        // lacks, and BROKEN has a placeholder that is not a number, so both keep the first text.
        // SAME only moves {0} and is taken over.
        Assert.True(table.Setup("9,key,jp\n1,SAME,Goals: {0}\n1,MORE,{0} of {1}\n1,BROKEN,{goals}\n1,NEW,New", 1));
        string[] keys = ["SAME", "MORE", "BROKEN", "MISSING", "NEW"];
        Assert.Equal(["Goals: 3", "3 goals", "3 goals", "3 goals", "New"], keys.Select(key => NoteDataManager.Format(key, 3)));
        table.Clear();
    }
}
