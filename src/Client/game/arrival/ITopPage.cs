using Zel.Home;

namespace Zel;

/// <summary>What the top page does for the notices of an arrival.</summary>
public interface ITopPage
{
    /// <summary>Shows the campaigns whose bits are set; false when there is nothing to show.</summary>
    bool StartCampaignInfo(int state, CampaignInfoDialog.Callback callback);

    /// <summary>Opens the board of beginner missions. The page goes on from there.</summary>
    void StartT2Scene();

    /// <summary>
    /// Shows that missions were cleared, and goes on with <see cref="GameStateManager.StartBlackListDialog"/>; false when none was.
    /// </summary>
    bool StartT2MissionClear();

    /// <summary>Finds out what there is to tell about legends: 0 for one who has arrived, 1 for one who has left, 2 for nothing.</summary>
    void callLegendAppearance(Action<int, LegendScheduleData?> in_callBack);
}
