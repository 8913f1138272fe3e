namespace Zel.Match;

/// <summary>An effect that loses its parts before it goes itself.</summary>
public sealed class EffectEmitterKai : EffectEmitter
{
    public float mainDuration
    {
        get => duration;
        set => duration = value;
    }

    public float subDuration { get; set; } = 1;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (t >= mainDuration || t < subDuration) return;
        foreach (var part in Object.Children) part.ActiveSelf = false;
    }
}
