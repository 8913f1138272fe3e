namespace Zel.Engine;

/// <summary>Changes the colours of an object's pieces and materials, and of its children's if asked.</summary>
internal sealed class ColourTween : Tween
{
    private readonly bool withChildren, isFrom;
    private readonly Colour given;
    private (IColoured What, Colour Start, Colour End)[] parts = [];

    /// <param name="given">the colour at the end, or at the start if <paramref name="isFrom"/>; what is no number stays as it is</param>
    public ColourTween(SceneObject target, Colour given, float seconds, EaseType ease, bool withChildren, bool isFrom)
        : base(target, TweenKind.Colour, seconds, ease)
    {
        (this.given, this.withChildren, this.isFrom) = (given, withChildren, isFrom);
        if (!isFrom) return;
        Collect();
        Apply(0, 0);
    }

    private protected override void Begin()
    {
        if (!isFrom) Collect();
    }

    private protected override void Apply(float share, float dt)
    {
        foreach (var (what, start, end) in parts) what.Colour = Colour.Mix(start, end, share);
    }

    private void Collect()
    {
        var renderers = withChildren ? Target.GetAllInChildren<Renderer>() : Target.GetAll<Renderer>();
        parts = [.. renderers.SelectMany(r => r.ColouredParts).Select(part =>
        {
            var (present, other) = (part.Colour, Complete(part.Colour));
            return isFrom ? (part, other, present) : (part, present, other);
        })];
    }

    private Colour Complete(Colour present)
    {
        return new(Part(given.R, present.R), Part(given.G, present.G), Part(given.B, present.B), Part(given.A, present.A));
        static float Part(float wanted, float present) => float.IsNaN(wanted) ? present : wanted;
    }
}
