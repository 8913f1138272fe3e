/*
 * Saves a small table of hats to disk and checks what loading restores, also when the file is
 * damaged, missing or older than the shipped table. The constructor runs before each test, writes
 * two hats at version 5 and clears the manager. The data folder and the manager are static state,
 * so Dispose has to put the folder back.
 */
using Zel.DataBase;

namespace Zel.Tests;

[Collection(nameof(LoadedTables))]
public sealed class TableFileTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly string home = Utility.DataFolder;
    private readonly HatDataManager hats = HatDataManager.Instance;

    public TableFileTests()
    {
        Utility.DataFolder = folder.Path;
        Assert.True(hats.Setup("9,id,name\n1,2,\"top, black\"\n1,1,cap", 5));
        hats.Save();
        hats.Clear();
    }

    private static string FilePath => Utility.GetCachePath() + "hats.db";

    public void Dispose()
    {
        Utility.DataFolder = home;
        folder.Dispose();
    }

    [Fact]
    public void A_table_comes_back_as_it_was_saved()
    {
        Assert.True(hats.Load());
        Assert.Equal(5, hats.MasterVersion);
        Assert.Equal(["top, black2", "cap1"], HatDataManager.AllData.Select(hat => hat.label));
        Assert.DoesNotContain("cap", File.ReadAllText(FilePath));
    }

    [Fact]
    public void A_damaged_file_or_none_changes_nothing()
    {
        var bytes = File.ReadAllBytes(FilePath);
        // One flipped bit is enough for Load to refuse the file, and the hats set up at version 6
        // must survive that.
        bytes[^1] ^= 1;
        File.WriteAllBytes(FilePath, bytes);
        Assert.True(hats.Setup("9,id,name\n1,3,fez", 6));

        Assert.False(hats.Load());
        hats.DeleteFile();
        Assert.False(hats.Load());
        Assert.Equal((6, "fez3"), (hats.MasterVersion, HatDataManager.Get(3).label));
    }

    [Fact]
    public void What_an_older_file_lacks_comes_from_the_shipped_table()
    {
        Assert.True(hats.Setup("9,id,name\n1,1,bowler\n1,4,beret", DataDefine.LOCAL_MASTER_VERASION));

        Assert.True(hats.Load());
        // Id 1 is in both tables and the file's row wins; id 4 comes from the shipped one, yet
        // Count tells just the file's two rows.
        Assert.Equal(["cap1", "beret4"], new[] { 1, 4 }.Select(id => HatDataManager.Get(id).label));
        Assert.Equal(2, HatDataManager.Count);
        // A newer table drops the shipped rows behind it too.
        Assert.True(hats.Setup("9,id,name\n1,1,cap", 6));
        Assert.False(HatDataManager.ContainsId(4));
    }

    public class HatData : DataBasis
    {
        public int id;
        public string name = "";
        [NonSerialized] public string label = "";

        /// <summary>
        /// Labels aren't saved, so a right label after Load shows that this ran again.
        /// </summary>
        public override void AfterSetup() => label = name + id;
    }

    public class HatDataManager() : ManagerBase<HatDataManager, HatData>("hats");
}
