using Zel.Engine;

namespace Zel;

/// <summary>
/// Opens popups above the screen. While one is open, screens take no touches; dialogs still do. Screens ask
/// <see cref="isPopUpExist"/> before they answer a button.
/// </summary>
public sealed class PopupManager : Component
{
    /// <summary>Each is made by the template "Popup/" and its name.</summary>
    public enum POPUP_TYPE
    {
        POPUP_CHANGE_CLUB_NAME,
        POPUP_ITEM_GACHA_RESULT,
        POPUP_LEGEND_MISSIONS,
        POPUP_QR,
        EVENT_MISSION,
        ITEM_SELECT,
        MESSAGE,
        FOOTBALLER_DETAIL,
        INBOX_FILTER,
    }

    // In front of the screens and their windows, behind the dialogs, with room for the depth of a figure.
    private const float Z = -600;

    private readonly List<SceneObject> myLst_CurrentPopup = [];
    private SceneObject? content;

    public static PopupManager Instance =>
        Singleton<PopupManager>.Instance
        ?? World.Current.Add(new(nameof(PopupManager)) { Components = { new PopupManager() } }).Get<PopupManager>()!;

    public SceneObject ShowMessage(
        MessagePopup.POPUP_TYPE type, string title, string message, Action? okcallBack = null, Action? nocallBack = null) =>
        Show<MessagePopup>(POPUP_TYPE.MESSAGE, popup => popup.Open(type, title, message, okcallBack, nocallBack));

    public SceneObject ShowGachaPopup(string message, IReadOnlyList<ItemGachaRewardData>? list = null, Action<bool>? callBack = null) =>
        Show<GachaPopup>(POPUP_TYPE.POPUP_ITEM_GACHA_RESULT, popup => popup.Open(message, list, callBack));

    public SceneObject ShowLegendMissionPopup(Action<bool>? callBack = null) =>
        Show<LegendMissionPopup>(POPUP_TYPE.POPUP_LEGEND_MISSIONS, popup => popup.Open(callBack));

    /// <summary>Shows a footballer, compared with what he becomes if that is given.</summary>
    public SceneObject ShowFootballerDetail(PcFootballerData data, PcFootballerData? dataNew = null, Action? nocallBack = null) =>
        Show<FootballerDetailPopup>(POPUP_TYPE.FOOTBALLER_DETAIL, popup => popup.Open(data, dataNew, nocallBack));

    /// <param name="callback">Takes the id of the choice, or <see cref="ItemSelectionPopup.None"/>.</param>
    public SceneObject ShowItemSelect(string title, IEnumerable<ItemSelectionPopup.Entry> entries, long chosen, Action<long> callback) =>
        Show<ItemSelectionPopup>(POPUP_TYPE.ITEM_SELECT, popup => popup.Open(title, entries, chosen, callback));

    public SceneObject ShowQRCode(Action<bool>? callBack = null) => Show<QrCodePopup>(POPUP_TYPE.POPUP_QR, popup => popup.Open(callBack));

    /// <summary>Opens a popup of a type and lets the caller fill it.</summary>
    public SceneObject Show<T>(POPUP_TYPE type, Action<T> fill) where T : Component
    {
        // Popups go with the level that opened them.
        if (content is not { IsDestroyed: false }) content = World.Add(new("Popups") { LocalPosition = new(0, 0, Z) });
        var popup = World.Create(TemplateOf(type), content);
        try
        {
            fill(popup.Get<T>()!);
        }
        catch
        {
            popup.Destroy();
            throw;
        }
        popup.SetLayerRecursively(GameLayers.Popup);
        myLst_CurrentPopup.Add(popup);
        UpdateInput();
        return popup;
    }

    public void HidePopup(SceneObject target)
    {
        if (myLst_CurrentPopup.RemoveAll(popup => popup == target) > 0) WindowMotion.Leave(target);
        UpdateInput();
    }

    public bool isPopUpExist()
    {
        myLst_CurrentPopup.RemoveAll(popup => popup.IsDestroyed);
        return myLst_CurrentPopup.Count > 0;
    }

    /// <summary>A new popup for a caller who opens it himself; nothing when there is no such popup.</summary>
    public T? getPopupTemplate<T>(POPUP_TYPE type) where T : Component => World.Catalogue.Template(TemplateOf(type))?.Get<T>();

    protected override void OnCreate() => Singleton<PopupManager>.Claim(this);

    /// <summary>A popup may go without a word, with its level or with an error.</summary>
    protected override void OnFrame() => UpdateInput();

    private static string TemplateOf(POPUP_TYPE type) => $"Popup/{type}";

    private void UpdateInput()
    {
        var isLimited = World.Touches.Mask == GameLayers.InFront;
        if (isPopUpExist()) World.Touches.Mask = GameLayers.InFront;
        else if (isLimited) World.Touches.Mask = -1;
    }
}
