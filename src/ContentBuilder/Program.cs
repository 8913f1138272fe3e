/*
 * Runs one build from the command line and reports by exit code: 0 when it is done, 1 when files
 * could not be read, written or understood, 2 for wrong arguments.
 */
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
catch (Exception error) when (FindCauses(error).All(cause => cause is IOException or InvalidDataException))
{
    // Clips made side by side can fail for one shared cause, such as a missing skeleton; the same
    // message is printed once.
    foreach (var message in FindCauses(error).Select(cause => cause.Message).Distinct()) Console.Error.WriteLine($"content: {message}");
    return 1;
}

// Files are made side by side, and several may fail.
static IEnumerable<Exception> FindCauses(Exception error) => error is AggregateException all ? all.Flatten().InnerExceptions : [error];
