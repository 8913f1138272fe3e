using Zel.Engine;

namespace Zel;

/// <summary>
/// A drop-down: the button on its object shows the selected row of a list, and a click opens the list. While it is open the
/// rest of the screen takes no touches.
/// </summary>
public class Choice : Component
{
    private int lastSelectItem;

    protected LabelButton? button { get; private set; }

    public ScrollList? list { get; set; }

    /// <summary>Called when the player has picked another row.</summary>
    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvokeOnChoice { get; set; } = "";

    /// <summary>The cameras of the lists, for layouts that show them through such.</summary>
    public Camera? pAreaListCamera { get; set; }
    public Camera? pTownListCamera { get; set; }

    /// <summary>The key of what the button says while nothing is chosen.</summary>
    public string Question { get; init; } = "";

    public bool isListVisible { get; private set; }

    /// <summary>The lower edge of the lists' views on windows narrower than 3:2.</summary>
    protected virtual float ListViewY => .28f;

    /// <summary>Rebuilds the list through its generator.</summary>
    public void SetupList()
    {
        list?.Get<ListGenerator>()?.SetupList();
        UpdateButton();
    }

    /// <summary>Selects without telling the screen.</summary>
    public void SetSelectedItem(int index)
    {
        list?.SetSelectedItem(index);
        UpdateButton();
    }

    public void SetSelectedItemWithData(object? data)
    {
        list?.SetSelectedItemWithData(data);
        UpdateButton();
    }

    /// <summary>Shows the selected row on the button, which only answers when there is something to choose.</summary>
    public virtual void UpdateButton()
    {
        lastSelectItem = list?.SelectedItem?.Index ?? (Question.Length > 0 ? -1 : 0);
        if (button is null) return;
        button.Text = list?.SelectedItem is LabelListItem row ? row.Text : Question.Length > 0 ? TextDataManager.Change(Question) : "";
        button.controlIsEnabled = list?.Count > (lastSelectItem < 0 ? 0 : 1);
        if (list?.SelectedItem is null) Close();
    }

    public void OnButtonClick()
    {
        if (list is null || isListVisible) return;
        SetListVisible(true);
        list.SetPositionToSelectedItem(false);
        CreateClubHomeCamRectForIPad();
        DialogManager.Instance.AddModal();
        // Out of the shade that now lies over the screen, and in front of a dialog that it may belong to.
        var front = MathF.Min(Object.Position.Z, DialogManager.Instance.objectScreenMaskAppli.Position.Z);
        list.Object.Position = list.Object.Position with { Z = front - DialogManager.SPACE_MASK_TO_DIALOG / 2 };
        ListKeys.Open(list, Close);
    }

    public void OnListSelect()
    {
        if (!isListVisible) return;
        var before = lastSelectItem;
        Close();
        UpdateButton();
        if (lastSelectItem != before) scriptWithMethodToInvoke?.SendSoon(methodToInvokeOnChoice);
    }

    /// <summary>Fits the lists' cameras to a window narrower than 3:2.</summary>
    public void CreateClubHomeCamRectForIPad()
    {
        if (World.Screen.Aspect >= Canvas.LeastWidth / Canvas.Height) return;
        if (pAreaListCamera is not null) pAreaListCamera.Viewport = new(.17f, ListViewY, .33f, .53f);
        if (pTownListCamera is not null) pTownListCamera.Viewport = new(.5f, ListViewY, .33f, .53f);
    }

    protected void SetListVisible(bool value)
    {
        isListVisible = value;
        if (list is not null) list.Object.ActiveSelf = value;
    }

    protected override void OnCreate()
    {
        button = Get<LabelButton>();
        if (button is null) Debug.LogError("Choice not found button");
    }

    protected override void OnStart()
    {
        if (button is null) return;
        (button.scriptWithMethodToInvoke, button.methodToInvoke) = (this, nameof(OnButtonClick));
        if (list is not null)
        {
            (list.scriptWithMethodToInvoke, list.methodToInvokeOnSelect) = (this, nameof(OnListSelect));
            if (list.Count == 0) SetupList();
            SetListVisible(false);
        }
        UpdateButton();
    }

    protected override void OnFrame()
    {
        if (!isListVisible) return;
        // A click beside the list leaves everything as it was.
        if ((World.Input.IsPressed && World.Touches is { IsEcho: false, Hovered: ScreenMask }) || ListKeys.IsLeft(list!)) Close();
    }

    protected override void OnDisable() => Close();

    private void Close()
    {
        if (!isListVisible) return;
        SetListVisible(false);
        // At the end of the program the dialogs may be gone before the screens.
        if (DialogManager.IsExistInstance) DialogManager.Instance.SubModal();
        ListKeys.Close(button, Close);
    }
}
