using Zel.Engine;

namespace Zel.Development;

/// <summary>Writes a sample table to the log, line by line.</summary>
public sealed class ReadingCSV : Component
{
    protected override void OnCreate()
    {
        foreach (var line in World.Resources.Text("Development/PlayersData")?.Split('\n') ?? []) Debug.Log(line);
    }
}
