namespace Zel.Engine;

/// <summary>Fades its object and everything below it together; the tints of the single pieces stay what they are.</summary>
public sealed class Opacity : Component
{
    private NearestAbove<Opacity> outer;

    /// <summary>From 0, not to be seen, to 1.</summary>
    public float Value { get; set; } = 1;

    /// <summary>With all that fades further out.</summary>
    public float Total => Value * (Object.Parent is { } parent && outer.Of(parent) is { } around ? around.Total : 1);

    protected override void OnEnable() => World.GroupsChanged();

    protected override void OnDisable() => World.GroupsChanged();
}
