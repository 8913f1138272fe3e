using Zel.Engine;

namespace Zel.Match;

/// <summary>Shows the next level of stadium whenever somebody runs into its box.</summary>
public sealed class StadiumChangeTrigger : Component
{
    /// <summary>The level that comes next, from 1 on.</summary>
    public int index { get; set; } = 1;

    /// <summary>The stadium that is there now.</summary>
    public SceneObject? stadium { get; set; }

    protected override void OnEnter(Collider own, Collider other)
    {
        stadium?.Destroy();
        stadium = index is >= 1 and <= StadiumLevels.Count ? World.Create(StadiumLevels.Name(index)) : null;
        index = index < StadiumLevels.Count ? index + 1 : 1;
    }
}
