using Zel.Engine;

namespace Zel;

/// <summary>The popups by the names of their types.</summary>
internal static class PopupLayout
{
    [Template("Popup/MESSAGE")]
    private static SceneObject Message() => new MessagePopup().Root;

    [Template("Popup/POPUP_ITEM_GACHA_RESULT")]
    private static SceneObject ItemGachaResult() => new GachaPopup().Root;

    [Template("Popup/POPUP_LEGEND_MISSIONS")]
    private static SceneObject LegendMissions() => new LegendMissionPopup().Root;
}
