using Zel.Engine;

namespace Zel;

/// <summary>Gives a plain text its colour at the start.</summary>
public sealed class ShortText : Component
{
    public Colour maincolor { get; set; } = Colour.White;

    protected override void OnStart()
    {
        if (Get<FlatRenderer>() is { } drawn) drawn.Tint = maincolor;
    }
}
