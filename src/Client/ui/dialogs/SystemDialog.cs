using Zel.Engine;

namespace Zel;

/// <summary>
/// The one message dialog of the game. An appearance gives it sign and colour, a button type its buttons; a message may have
/// several pages, turned with OK.
/// </summary>
public sealed class SystemDialog : Dialog
{
    public enum Result
    {
        Ok,
        Yes,
        No,
        Kind,
    }

    public enum ButtonType
    {
        SystemNotSet = -1,
        Ok,
        OkRed,
        YesNo,
        Kind,
    }

    public enum AppearanceType
    {
        SystemNotSet = -1,
        Non,
        Error,
        Warning,
        Confirm,
        Infomation,
        Help,
        Tips,
        Tutorial,
        LoginBonus,
        FootballerLevelUp,
        ClubLevelUp,
        FormationGet,
        LeagueUp,
        Present,
        NationalityBonus,
        ItemGacha,
        ExLevelUp,
        Legend,
        Kind,
    }

    public const string CODE_NEW_PAGE = "#%$p#";
    public const string CODE_IMAGE_START = "#%$is#";
    public const string CODE_IMAGE_END = "#%$ie#";

    private const string ErrorSound = "16_popup_error", NoticeSound = "15_popup_tuujyou";

    private AppearanceType appearanceType = AppearanceType.SystemNotSet;
    private ButtonType buttonType = ButtonType.SystemNotSet;
    private DialogPage[] messages = [];
    private int page;
    private float waitTime = -1;
    private bool isDangerous;

    public LabelButtonWrapper buttonOk { get; internal set; } = null!;
    public LabelButtonWrapper buttonOkRed { get; internal set; } = null!;
    public LabelButtonWrapper buttonYes { get; internal set; } = null!;
    public LabelButtonWrapper buttonNo { get; internal set; } = null!;

    /// <summary>Stands for Yes, or for OK, where that can't be undone.</summary>
    public LabelButtonWrapper buttonDanger { get; internal set; } = null!;

    /// <summary>Whatever is answered does something: Escape gives no answer, and OK takes no double press.</summary>
    public bool HasNoWayOut
    {
        get;
        set => field = buttonOk.Button.IsWary = value;
    }

    /// <summary>The rows of a level-up report; shown with the appearances <c>FootballerLevelUp</c> and <c>LeagueUp</c>.</summary>
    public ScrollList listInfo => View.List;

    /// <summary>Its surface, sign, texts and pictures.</summary>
    internal SystemDialogView View { get; set; } = null!;

    /// <summary>The text of the shown page without its codes.</summary>
    public string pageMessage => page < messages.Length ? messages[page].Text : "";

    private bool IsLastPage => page >= messages.Length - 1;

    private ButtonType ShownButtons => IsLastPage ? buttonType : ButtonType.Ok;

    public void SetAppearanceType(AppearanceType type)
    {
        appearanceType = type;
        View.SetAppearance(type);
        UpdateButtons();
    }

    public void SetButtonType(ButtonType type)
    {
        buttonType = type;
        UpdateButtons();
    }

    /// <summary>
    /// For what can't be undone: the way on is a danger button, and No has the keyboard. A dialog with OK alone gets a No too.
    /// </summary>
    public void SetDangerous()
    {
        isDangerous = true;
        UpdateButtons();
        World.Focus.Show(buttonNo.Button);
    }

    /// <summary>Shows a message from its first page. Only texts of the game may hold codes; see <see cref="TextDataManager"/>.</summary>
    public void SetMessage(string message)
    {
        (message, var yes, var no) = TextCode.ReadAnswers(message);
        if (yes is not null)
        {
            SetLabel(buttonYes, yes);
            SetLabel(buttonDanger, yes);
            SetLabel(buttonNo, no ?? TextDataManager.Change("C_COMMON_BUTTON_CANCEL"));
        }
        (messages, page) = ([], 0);
        messages = [.. message.Split(CODE_NEW_PAGE).Select(DialogPage.Read)];
        View.Reserve(messages);
        // A notice may be closed at once, but no page is passed unread.
        buttonOk.Button.IsWary = buttonOkRed.Button.IsWary = messages.Length > 1;
        ShowPage();
    }

    /// <summary>Replaces the text of the shown page.</summary>
    public void SetMessageProcess(string message)
    {
        if (messages.Length == 0) messages = [DialogPage.Read(message)];
        else messages[page] = DialogPage.Read(message);
        View.Reserve(messages);
        ShowPage();
    }

    /// <summary>Fills <see cref="listInfo"/>; a few rows take no more room than they need.</summary>
    public void SetRows(IEnumerable<SceneObject> rows) => View.SetRows(rows);

    /// <summary>Lists below the text what it is about, with any appearance.</summary>
    public void ShowPrizes(IEnumerable<SceneObject> rows)
    {
        listInfo.Object.ActiveSelf = true;
        View.SetRows(rows, SystemDialogView.PrizesHeight);
    }

    public void SetWaitTime(float _wait) => waitTime = _wait;

    /// <summary>Shows a picture on the page.</summary>
    public void SetImage(Texture? image) => View.SetImage(image);

    public void SetNationalityImage(Texture? image) => View.SetFlag(image);

    public void SetButtonLabel(Result idnt, string label) => SetLabel(GetButton(idnt), label);

    public LabelButtonWrapper GetButton(Result idnt) => idnt switch
    {
        Result.Ok or Result.Yes when isDangerous && IsLastPage => buttonDanger,
        Result.Ok => appearanceType == AppearanceType.Warning ? buttonOkRed : buttonOk,
        Result.Yes => buttonYes,
        Result.No => buttonNo,
        _ => throw new ArgumentException($"wrong button idnt={idnt}"),
    };

    public override void Enter() =>
        Sound.PlaySe(appearanceType is AppearanceType.Error or AppearanceType.Warning ? ErrorSound : NoticeSound);

    /// <summary>Turns the page, and ends the dialog after the last one. Without an OK button nothing happens.</summary>
    public void OnButtonClickOk()
    {
        if (ShownButtons is not (ButtonType.Ok or ButtonType.OkRed)) return;
        FirstLoginFunnel.LogPage(page);
        if (IsLastPage)
        {
            Finish((int)Result.Ok);
            return;
        }
        page++;
        ShowPage();
    }

    public void OnButtonClickYes() => Finish((int)Result.Yes);

    public void OnButtonClickNo() => Finish((int)Result.No);

    public void OnButtonClickDanger() => Finish((int)(buttonType == ButtonType.YesNo ? Result.Yes : Result.Ok));

    public override string ToString() => $"{nameof(SystemDialog)}<{pageMessage}>";

    protected override void OnCreate() => EscapeHandler.Instance.Push(OnBackKey);

    protected override void OnFrame()
    {
        if (waitTime <= 0) return;
        waitTime -= World.Delta;
        if (waitTime > 0) return;
        waitTime = 0;
        OnButtonClickOk();
    }

    protected override void OnDestroy()
    {
        EscapeHandler.Instance.RemoveIfContain(OnBackKey);
        base.OnDestroy();
    }

    private static void SetLabel(LabelButtonWrapper button, string label)
    {
        var (words, size) = TextCode.ReadSize(label);
        button.Text = words;
        button.Button?.Text = words;
        if (size != 0) button.Button?.view?.textSize = size;
    }

    private void OnBackKey()
    {
        if (HasNoWayOut) return;
        if (buttonNo.Object.ActiveSelf) OnButtonClickNo();
        else OnButtonClickOk();
    }

    private void ShowPage()
    {
        View.Show(messages[page]);
        UpdateButtons();
    }

    private void UpdateButtons()
    {
        var shown = ShownButtons;
        if (shown is < ButtonType.SystemNotSet or >= ButtonType.Kind) Debug.Log($"wrong button type={shown}");
        var hasOk = shown is ButtonType.Ok or ButtonType.OkRed;
        buttonOk.Object.ActiveSelf = hasOk && GetButton(Result.Ok) == buttonOk;
        buttonOkRed.Object.ActiveSelf = hasOk && GetButton(Result.Ok) == buttonOkRed;
        buttonDanger.Object.ActiveSelf = GetButton(Result.Yes) == buttonDanger;
        buttonYes.Object.ActiveSelf = shown == ButtonType.YesNo && !buttonDanger.Object.ActiveSelf;
        buttonNo.Object.ActiveSelf = buttonYes.Object.ActiveSelf || buttonDanger.Object.ActiveSelf;
    }
}
