/*
 * Checks the helpers of Utility for showing numbers, labelling ranges, deriving keys, enciphering
 * QR text, printing records and sizing textures. Two tests first write to state of the whole
 * process, the texts in TextDataManager.Instance and the QR secrets in
 * InstallationSettings.Current, because the helpers read them there. The collection keeps the
 * class from running beside other tests of the same collection.
 */
namespace Zel.Tests;

[Collection(nameof(SmallTables))]
public class UtilityTests
{
    /// <summary>
    /// Digits past the second decimal are cut by rounding down, not to the nearest: 1239999 gives
    /// 1.23M, while -1234567 goes away from zero to -1.24M. Numbers below a million stay whole.
    /// </summary>
    [Theory]
    [InlineData(999999, "999999")]
    [InlineData(1000000, "1M")]
    [InlineData(1239999, "1.23M")]
    [InlineData(123456789, "123.45M")]
    [InlineData(1234567890, "1.23B")]
    [InlineData(long.MaxValue, "9.22Quin")]
    [InlineData(-1234567, "-1.24M")]
    public void Long_numbers_are_shown_short(long number, string text) => Assert.Equal(text, Utility.getNumber(number));

    [Theory]
    [InlineData(999, "999")]
    [InlineData(1480, "1,480")]
    [InlineData(999999, "999,999")]
    [InlineData(1000000, "1M")]
    public void Amounts_are_grouped_until_they_are_shown_short(long number, string text) => Assert.Equal(text, Utility.getAmount(number));

    /// <summary>
    /// The smaller amount comes first whatever the order of the ends, and the sign follows as 1 or
    /// -1: from -5 to 0 gives "0 5 -1". Equal ends use the single label, and zero goes with either
    /// sign.
    /// </summary>
    [Theory]
    [InlineData(4, 4, "4")]
    [InlineData(-3, -10, "3 10 -1")]
    [InlineData(0, 5, "0 5 1")]
    [InlineData(-5, 0, "0 5 -1")]
    public void A_range_is_told_by_amounts_and_sign(int from, int to, string text)
    {
        // The templates only print their arguments, so the result shows exactly what was passed to
        // them.
        TextDataManager.Instance.Setup(
            "9,key,jp\n1,C_COMMON_LABEL_VALUE_VARIABLE_SINGLE,{0}\n1,C_COMMON_LABEL_VALUE_VARIABLE_RANGE,{0} {1} {2}", 1);

        Assert.Equal(text, Utility.MakeValueRangeLabel(from, to));
        // A range across zero has no single sign to tell, so it is refused.
        Assert.Throws<ArgumentException>(() => Utility.MakeValueRangeLabel(-3, 5));
    }

    /// <summary>300 characters end in three digits that say where the key begins: 0x122 is 290.</summary>
    [Fact]
    public void The_key_wraps_round_its_text()
    {
        var text = string.Concat(Enumerable.Range(0, 297).Select(i => (char)('a' + i % 26))) + "122";

        // From 290 only 10 characters are left, so the other 22 of the 32 come from the start. The
        // space and line break must be trimmed first, or the closing digits would not be found at
        // the end.
        Assert.Equal(text[290..] + text[..22], Utility.GetKeyNetworkFromString($" {text}\n"));
        Assert.Equal(32, Utility.GetKeyNetworkFromString(new InstallationSettings().textKeyNetwork).Length);
        // With the extra letter the last three characters are "22x", which is no hexadecimal
        // number. The next text is too short to hold three digits.
        Assert.Throws<FormatException>(() => Utility.GetKeyNetworkFromString(text + "x"));
        Assert.Throws<FormatException>(() => Utility.GetKeyNetworkFromString("12"));
    }

    /// <summary>The cipher text was made by an independent program.</summary>
    [Fact]
    public void The_text_of_QR_codes_is_enciphered()
    {
        // Both values must be set before the call, as the expected cipher text depends on them.
        InstallationSettings.Current.QrKey = "KEY_OF_24_CHARACTERS____";
        InstallationSettings.Current.QrVector = "VECTOR_OF_27_CHARACTERS____";

        Assert.Equal("QJF/hxnMuTaPi0eudbo4Yg==", Utility.EncryptToString("Zél 12"));
    }

    [Fact]
    public void A_record_tells_all_that_it_holds()
    {
        // Unset members are printed too: item_amount as empty brackets here, and created_at below
        // as an empty string in quotes.
        var record = new LoginBonus { isBonus = true, friendPoint = 5, item_id = [7, 8] };
        Assert.Equal("LoginBonus <isBonus=True,friendPoint=5,item_id=<[0]=7,[1]=8>,item_amount=<>> ", Utility.ToDefaultString(record));
        Assert.Equal(
            "CNickNameData <id=1,nickname=\"The Wall\",created_at=\"\"> ",
            Utility.ToDefaultString(new Network.CNickNameData { id = 1, nickname = "The Wall" }));
        Assert.Equal("(null)", Utility.ToDefaultString(null));
    }

    /// <summary>
    /// A power of two stays as it is, 257 goes up to the next one, and 0 gives 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(256, 256)]
    [InlineData(257, 512)]
    public void Textures_have_sizes_of_two_to_a_power(int size, int expected) => Assert.Equal(expected, Utility.CalcTextureSize(size));
}
