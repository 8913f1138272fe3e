using Zel.Engine;

namespace Zel;

/// <summary>Somebody on the way to his next level.</summary>
public interface IExperienced
{
    int CurrentEXP { get; }

    int NeededEXP { get; }
}

/// <summary>Shows on the meter beside it how near a footballer is to his next level.</summary>
public sealed class ProgressBar : Component
{
    public void UpdatePlayerEXP(SceneObject footballer)
    {
        if (Get<Meter>() is { } meter && footballer.Get<IExperienced>() is { NeededEXP: > 0 } player)
            meter.Value = (float)player.CurrentEXP / player.NeededEXP;
    }
}
