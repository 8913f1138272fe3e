namespace Zel.Workbench;

/// <summary>Something that a viewer would find wrong with a scene.</summary>
/// <param name="Second">since the picture began to fade in</param>
/// <param name="Man">his letter, or "ball", "camera", "scene"</param>
/// <param name="Measure">which rule is broken</param>
/// <param name="Detail">what was measured, and what would be right</param>
public sealed record Finding(string Scene, string Branch, float Second, string Man, string Measure, string Detail)
{
    public override string ToString() => $"{Scene} [{Branch}] {Second:0.00} s, {Man}: {Measure}: {Detail}";
}
