/*
 * Builds 27 footballer figures in a row and prints their cost in processor time. Measure first
 * points the bundles and the data tables at the built content, because Build needs both, then
 * calls Build once for each number. The first figure is reported apart from the others, as it also
 * pays for what happens only on first use.
 */
using Zel.DataBase;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Benchmarks;

/// <summary>
/// Both squads of a match, built one after the other as a loading picture hides it: the first one may cost more than 15 ms, no other.
/// </summary>
public static class FigureRuns
{
    private const int Squads = 27;

    public static void Measure()
    {
        var made = Path.Combine(Repository.Root, "artifacts", "content");
        var world = new World(new()
        {
            Resources = new ResourceFolder(Path.Combine(made, "resources")), Catalogue = new(typeof(AvatarController).Assembly),
        });
        BundleStore.Server = Path.Combine(made, "bundles");
        DataDefine.ReadResource = world.Resources.Text;
        foreach (var table in DataDefine.AllManager) table.LocalSetup();

        // ToArray runs the builds here, once and in order, so times[0] is the cold one and
        // times[1..] holds 26 warm ones.
        var times = Enumerable.Range(0, Squads).Select(Build).ToArray();
        Console.WriteLine($"{Squads} footballers: the first {times[0]:F1} ms of processor time, " +
            $"the others {times[1..].Average():F1} ms, the longest {times[1..].Max():F1} ms");
    }

    private static double Build(int number)
    {
        // The number is the seed, so a given figure gets the same look in every run.
        var random = new Random(number);
        var look = new AvatarInfomation { headMesh = random.Next(4), hairMesh = random.Next(12), hairTexture = random.Next(12) };
        look.facePartTexture = [random.Next(9), random.Next(7), random.Next(10), random.Next(11), random.Next(10), random.Next(7)];
        look.bodyPartTextureDesign[(int)BodyPart.Skin] = look.facePartTexture[0];
        // This counts the whole process: work on other threads is included, waiting is not.
        var start = Environment.CpuUsage.TotalTime;
        AvatarController.Create(look);
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
    }
}
