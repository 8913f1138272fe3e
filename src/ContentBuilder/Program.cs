using System.Diagnostics;
using Zel.ContentBuilder;

if (args is not [var content, var output])
{
    Console.Error.WriteLine("zel-content CONTENT OUTPUT    brings the game's files in OUTPUT up to date with their sources in CONTENT");
    return 2;
}
var watch = Stopwatch.StartNew();
try
{
    var count = new ContentBuild(content, output).Run();
    Console.WriteLine($"content: {count} files made in {watch.Elapsed.TotalSeconds:F1} s");
    return 0;
}
catch (Exception error) when (error is IOException or InvalidDataException)
{
    Console.Error.WriteLine($"content: {error.Message}");
    return 1;
}
