/*
 * Checks how ManagerBase turns table text into records and finds them by key. Setup reads the
 * column names from a row led by 9, fills records from the rows below and calls AfterSetup on
 * them; if something is wrong, it returns false and keeps the old table. ShoeDataManager is keyed
 * by id and NumberedDataManager has no key column.
 */
using Zel.DataBase;

namespace Zel.Tests;

public class ManagerBaseTests
{
    private const string Header = "9,id,name,kind,rate,unknown\n";

    public enum Kind { Small = 1 }

    public class ShoeData : DataBasis
    {
        public int id;
        public string? name;
        public Kind kind;
        public float rate = 0.5f;
        [NonSerialized] public int unknown;
        [NonSerialized] public string label = "";

        public override void AfterSetup() => label = $"{name}{id}";
    }

    public class ShoeDataManager() : ManagerBase<ShoeDataManager, ShoeData>("shoes");

    public class NumberedDataManager() : ManagerBase<NumberedDataManager, ShoeData>("numbered", null);

    /// <summary>
    /// The instance is shared by the tests of this class, so each one starts by emptying it.
    /// </summary>
    public ManagerBaseTests() => ShoeDataManager.Instance.Clear();

    [Fact]
    public void Rows_fill_records_by_column_name()
    {
        // Rows led by 1 or 3 become records. Those led by 0, 2, zz or nothing are passed over, and
        // so is a second row led by 9.
        Assert.True(ShoeDataManager.Instance.Setup(
            "0,a note\n" + Header + "1, -12,boot,7,1.25,9\n3,2\n2,3,other device\n,,,\n9,x,y\nzz,5\n1,4,,,,\n", 6));

        Assert.Equal(["-12", "2", "4"], ShoeDataManager.AllIdnt);
        var boot = ShoeDataManager.Get(-12);
        // Kind 7 has no name in the enum and is still kept. The column unknown holds 9, but its
        // field is not serialized and stays 0.
        Assert.Equal(("boot", (Kind)7, 1.25f, 0, "boot-12"), (boot.name, boot.kind, boot.rate, boot.unknown, boot.label));
        var empty = ShoeDataManager.Get("4");
        // Empty cells leave the field as the record was made, so rate keeps its 0.5.
        Assert.Equal((null, (Kind)0, 0.5f), (empty.name, empty.kind, empty.rate));
        Assert.Equal(6, ShoeDataManager.Instance.MasterVersion);
        // Keys are compared as text, so "04" does not find 4.
        Assert.False(ShoeDataManager.ContainsId("04"));
        Assert.Equal("nothing data. database=ShoeDataManager idnt=[9]",
            Assert.Throws<KeyNotFoundException>(() => ShoeDataManager.Get(9)).Message);
    }

    /// <summary>
    /// The cases are data before the header, an id that is not whole, a malformed number, a
    /// repeated key, a repeated column and an open quote.
    /// </summary>
    [Theory]
    [InlineData("1,1,before the header\n" + Header)]
    [InlineData(Header + "1,1.5")]
    [InlineData(Header + "1,2,,,1;5")]
    [InlineData(Header + "1,2\n1,2")]
    [InlineData("9,id,id\n1,2,2")]
    [InlineData(Header + "1,2,\"open")]
    public void A_faulty_table_changes_nothing(string text)
    {
        Assert.True(ShoeDataManager.Instance.Setup(Header + "1,1,boot", 3));
        Assert.False(ShoeDataManager.Instance.Setup(text, 4));
        Assert.Equal(("boot", 3), (ShoeDataManager.Get(1).name, ShoeDataManager.Instance.MasterVersion));
    }

    [Fact]
    public void Rows_without_a_key_are_numbered()
    {
        // Numbers start at 0 and count only the rows that are kept, so b is 1 although a skipped
        // row stands before it. The repeated id 7 does not clash.
        Assert.True(NumberedDataManager.Instance.Setup(Header + "1,7,a\n0,8\n1,7,b", 1));
        Assert.Equal("b", NumberedDataManager.Get(1).name);
    }
}
