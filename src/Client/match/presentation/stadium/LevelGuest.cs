using Zel.Engine;

namespace Zel.Match;

/// <summary>Keeps its object from level to level, until one comes that has not invited it.</summary>
internal sealed class LevelGuest : Component
{
    private bool isInvited;

    /// <summary>To be called by each level that wants it, while that level is created.</summary>
    public void Invite() => isInvited = true;

    protected override void OnCreate()
    {
        Object.KeepAcrossLevels = true;
        World.LevelLoaded += StayOrGo;
    }

    // An invitation that came when its level was running already does not hold for the next one.
    protected override void OnLateFrame() => isInvited = false;

    protected override void OnDestroy() => World.LevelLoaded -= StayOrGo;

    private void StayOrGo(string level)
    {
        if (!isInvited) Object.DestroyNow();
    }
}
