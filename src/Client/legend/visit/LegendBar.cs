using Zel.Engine;
using static Zel.Legend.LegendMissionScene;

namespace Zel.Legend;

/// <summary>The tabs and the buttons of the page, which follow its view.</summary>
public sealed class LegendBar
{
    public LabelButton NextButton { get; } = LabelButton.InDialog("C_LEGEND_BUTTON_NEXT", 200, () => { }, ButtonKind.Primary);

    /// <summary>What gives way to the cost line before a match.</summary>
    public List<Component> Others { get; } = [];

    public void Show(NowState view, bool canGoOn)
    {
        NextButton.controlIsEnabled = canGoOn;
        if (canGoOn) NextButton.textId = view == NowState.MATCH ? "C_LEAGUE_BUTTON_PLAY" : "C_LEGEND_BUTTON_NEXT";
        else NextButton.Text = LegendTextDataManager.Change("C_LEGEND_CHARENG_WAIT");
        foreach (var other in Others) other.Object.ActiveSelf = view != NowState.MATCH;
    }
}
