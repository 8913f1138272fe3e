using Zel.Engine;

namespace Zel;

/// <summary>The popups by the names of their types.</summary>
internal static class PopupLayout
{
    /// <summary>Stands in front of the screen that opens it, as a window of its own.</summary>
    [Template("Popup/POPUP_CHANGE_CLUB_NAME")]
    private static SceneObject ChangeClubName()
    {
        var field = new ClubNameField { Size = new(InputWindowLayout.FieldWidth, Theme.InputHeight) };
        var window = new PlayerChangeName { InputNewNameField = field };
        return InputWindowLayout.Create(window, field, "C_TITLE_CONFIRM_NAME_CHANGE", window.OnClick_Cancel, window.OnClick_OK);
    }

    [Template("Popup/ITEM_SELECT")]
    private static SceneObject ItemSelect() => new ItemSelectionPopup().Root;

    [Template("Popup/MESSAGE")]
    private static SceneObject Message() => new MessagePopup().Root;

    [Template("Popup/POPUP_ITEM_GACHA_RESULT")]
    private static SceneObject ItemGachaResult() => new GachaPopup().Root;

    [Template("Popup/POPUP_LEGEND_MISSIONS")]
    private static SceneObject LegendMissions() => new LegendMissionPopup().Root;

    [Template("Popup/POPUP_QR")]
    private static SceneObject Qr() => new QrCodePopup().Root;
}
