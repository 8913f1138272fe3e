/*
 * Builds a small content folder of its own and looks at what comes out: how many things were made,
 * what a bundle holds and which mistake is named. The constructor writes the sources, Build runs
 * the converter over them and Dispose removes everything; as xUnit creates the class anew for each
 * test, no test sees another's files.
 */
using Zel.ContentBuilder;
using Zel.Engine;

namespace Zel.Tests;

public sealed class ContentBuildTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;

    private string Sources => Path.Combine(folder, "sources");
    private string Output => Path.Combine(folder, "made");

    public ContentBuildTests()
    {
        // Each line names a target and its sources. The bundle's single star takes a.txt but not
        // deep/b.txt, and = gives it another name.
        Write("contents.txt", "Texts  texts/**\nbundle:words  texts/*.txt=renamed  # a remark");
        Write("texts/a.txt", "one");
        Write("texts/deep/b.txt", "two");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_what_changed_is_made_anew_and_what_went_is_removed()
    {
        // Two texts and one bundle make three.
        Assert.Equal(3, Build());
        Assert.Equal("two", new ResourceFolder(Path.Combine(Output, "resources")).Text("Texts/deep/b"));
        Assert.Equal(0, Build());
        Write("texts/deep/b.txt", "three");
        // The bundle doesn't hold deep/b.txt, so only the text itself is made again.
        Assert.Equal(1, Build());
        File.Delete(Path.Combine(Sources, "texts/deep/b.txt"));
        // Removing an output doesn't count as making one.
        Assert.Equal(0, Build());
        Assert.False(File.Exists(Path.Combine(Output, "resources/Texts/deep/b.txt")));
    }

    [Fact]
    public void A_bundle_gives_its_files_by_name()
    {
        Build();
        using var bundle = AssetBundle.Load(Path.Combine(Output, "bundles/words.bundle"))!;
        Assert.Equal(["renamed.txt"], bundle.Files);
        Assert.Equal("one", bundle.Text("renamed"));
        Assert.Null(bundle.Text("a"));
    }

    [Fact]
    public void A_mistake_in_the_content_is_named()
    {
        Write("contents.txt", "Texts  texts/c.txt");
        Assert.Contains("texts/c.txt", Assert.Throws<InvalidDataException>(() => Build()).Message);
        Write("contents.txt", "bundle:item  picture:*");
        Write("tables/icons.csv", "image_id;set;icon;colour");
        Assert.Contains("icons.csv", Assert.Throws<InvalidDataException>(() => Build()).Message);
        // None of these is one colour or two parted by a space: a word, a pair with a semicolon,
        // and three colours.
        foreach (var colours in (string[])["gold", "#FFDB1F;#FFC91F", "#FFDB1F #FFC91F #FFDB1F"])
        {
            Write("tables/icons.csv", $"image_id,set,icon,colour\nitem_stone,fluent-emoji,rock,{colours}");
            Assert.Contains("item_stone needs one colour", Assert.Throws<InvalidDataException>(() => Build()).Message);
        }
    }

    private int Build() => new ContentBuild(Sources, Output).Run();

    private void Write(string file, string text)
    {
        var path = Path.Combine(Sources, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
