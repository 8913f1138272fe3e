using Zel.Engine;

namespace Zel.Club;

/// <summary>Says how many footballers the club has, and for how many it has room.</summary>
public sealed class RemainingSlotLabel : Component
{
    private (int Owned, int Room) shown;

    protected override void OnFrame()
    {
        if (GameStateManager.OwnedFootballerData.Value is not { } owned || GameStateManager.UserData.Value is not { } club) return;
        if (shown == (owned.Count, club.max_footballer_cnt)) return;
        shown = (owned.Count, club.max_footballer_cnt);
        Get<Label>()!.SetText("C_TEAM_LABEL_OWNED", TextDataManager.Format("C_TOP_LABEL_OWNED_FOOTBALLER_VALUE", shown.Owned, shown.Room));
    }
}
