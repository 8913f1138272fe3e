/*
 * Builds the option windows for server, home town, campaign code and transfer password. Each
 * creator makes the window object first, because the buttons need its handlers, and then gives it
 * to WindowLayout.Create with size, texts, buttons and placed pieces. Window and layout share the
 * same labels, fields and lists, so what the window's own code changes is what the player sees.
 * Field, button row and captioned piece come from the helpers at the end.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The small windows of the options. Places count from a window's middle.</summary>
internal static class OptionForms
{
    /// <summary>
    /// Inside is what the margins leave of the width. Half is one of two columns with Gap between
    /// them, so 2 * Half + Gap gives Inside again.
    /// </summary>
    private const float Width = Theme.DialogWidth, Inside = Width - 2 * WindowLayout.Margin, Gap = 16, Half = (Inside - Gap) / 2;
    /// <summary>
    /// Holds for campaign codes and passwords alike. It is above the 16 characters that
    /// TransferPassword accepts, so it doesn't replace the length check there.
    /// </summary>
    private const int LongestInput = 32;

    public static OP_ServerInfoView CreateServer()
    {
        // The window is 680 wide, so its left edge lies at -340. The first column's middle is
        // Margin + (200 - 680) / 2 = Margin - 240, which puts the column's left edge exactly one
        // margin inside the window.
        const float Wide = 680, Column = 200;
        var window = new OP_ServerInfoView { RegionLabel = Value(), ServerLabel = Value() };
        WindowLayout.Create(window, Wide, 316, "C_LOGIN_LABEL_SERVER", "C_OPTION_MESSAGE_SERVER",
            Buttons(window, "C_OPTION_BUTTON_LEAVE", window.OnClickExitButton, ButtonKind.Danger),
            Captioned(WindowLayout.Margin + (Column - Wide) / 2, 8, Column, "C_LOGIN_LABEL_REGION", Piece.At(0, 0, window.RegionLabel), 30),
            Captioned(40, 8, Column, "C_LOGIN_LABEL_SERVER", Piece.At(0, 0, window.ServerLabel), 30));
        return window;

        static Label Value() => new() { Style = TextStyles.Heading, textWidth = Column };
    }

    public static OP_HometownSwitcherWindow CreateHometown()
    {
        var areas = new CreateClubAreaListGenerator { RowTemplate = DropDownLayout.CreateRow };
        var towns = new CreateClubTownListGenerator { RowTemplate = DropDownLayout.CreateRow };
        // The generator in Towns must be the one that fills the town drop-down below; otherwise
        // SetArea would change a list that nobody sees. The area choice calls its handler by name,
        // and nameof keeps that name right when the method is renamed.
        var window = new OP_HometownSwitcherWindow
        {
            areaChoice = new() { Question = areas.Question }, townChoice = new() { Question = towns.Question }, Towns = towns,
        };
        (window.areaChoice.scriptWithMethodToInvoke, window.areaChoice.methodToInvokeOnChoice) =
            (window, nameof(window.OnChoicePanelNameArea));
        // The columns' middles lie (Half + Gap) / 2 to either side of the centre, which leaves Gap
        // / 2 free on each side of it.
        WindowLayout.Create(window, Width, 336, "C_OPTION_BUTTON_HOMETOWN", "C_OPTION_MESSAGE_HOMETOWN",
            Buttons(window, "C_OPTION_BUTTON_MOVE", window.OnClickSubmitButton),
            Captioned(-(Half + Gap) / 2, 18, Half, "C_CREATECLUB_CAPTION_AREA",
                DropDownLayout.Create(window.areaChoice, areas, Half, 5.5f)),
            Captioned((Half + Gap) / 2, 18, Half, "C_CREATECLUB_CAPTION_HOMETOWN",
                DropDownLayout.Create(window.townChoice, towns, Half, 5.5f)));
        return window;
    }

    public static OP_SerialInputView CreateSerial()
    {
        var window = new OP_SerialInputView
        {
            Campaigns = new() { RowTemplate = DropDownLayout.CreateRow },
            inputField = CreateField(),
            pOnryOnce = CreateCampaignListGenerator.CreateOnceOnlyNote(),
        };
        // Starts hidden, as no campaign is chosen yet; from then on the window's OnFrame decides.
        window.pOnryOnce.ActiveSelf = false;
        // The note has the same height, 62, as the campaign's caption and sits at the right end of
        // that line.
        WindowLayout.Create(window, Width, 420, "C_OPTION_BUTTON_SERIAL", "C_OPTION_MESSAGE_SERIAL",
            Buttons(window, "C_OPTION_BUTTON_REDEEM", window.OnButtonClickOK),
            Captioned(0, 62, Inside, "C_OPTION_LABEL_CAMPAIGN", DropDownLayout.Create(new Choice(), window.Campaigns, Inside, 4)),
            Piece.Place(Inside / 2, 62, window.pOnryOnce, -1),
            Captioned(0, -22, Inside, "C_OPTION_LABEL_CODE", Piece.At(0, 0, window.inputField)));
        return window;
    }

    public static OP_DeviceChangeView CreatePassword()
    {
        var window = new OP_DeviceChangeView
        {
            inputField = CreateField(isSecret: true),
            Label_InviteValue = new()
            {
                Style = TextStyles.SubjectName with { Colour = Theme.Accent }, textWidth = Inside, textHeight = 64,
            },
        };
        // Captioned puts its piece below the given height: the invite value lands at 92 - 46 = 46,
        // the input at -12 - 38 = -50, and the rules follow at -104.
        WindowLayout.Create(window, Width, 484, "C_OPTION_BUTTON_PASSWORD", "C_OPTION_MESSAGE_PASSWORD",
            Buttons(window, "C_OPTION_BUTTON_SET_PASSWORD", window.OnButtonClickOK),
            Captioned(0, 92, Inside, "C_DEVICE_CHANGE_WINDOW_LABEL_INVITE_ID_FOR_LOGIN", Piece.At(0, 0, window.Label_InviteValue), 46),
            Captioned(0, -12, Inside, "C_OPTION_LABEL_PASSWORD", Piece.At(0, 0, window.inputField)),
            Piece.At(0, -104, -1,
                new Label { Style = TextStyles.Label, textId = "C_OPTION_MESSAGE_PASSWORD_RULES", textWidth = Inside, textHeight = 42 }));
        return window;
    }

    /// <summary>
    /// Fills the inner width of a standard dialog, so it belongs in windows of that width.
    /// </summary>
    public static TextField CreateField(bool isSecret = false) =>
        new() { Size = new(Inside, Theme.InputHeight), MaxLength = LongestInput, IsSecret = isSecret };

    /// <summary>
    /// Cancel comes first and the window's own action second. The window must exist before this
    /// call, since its Cancel method is bound here.
    /// </summary>
    public static LabelButton[] Buttons(GameWindow window, string text, Action click, ButtonKind kind = ButtonKind.Primary) =>
        [LabelButton.InDialog("C_COMMON_BUTTON_CANCEL", 150, window.Cancel), LabelButton.InDialog(text, 184, click, kind)];

    /// <summary>A caption at a place, and below it what it names.</summary>
    public static SceneObject Captioned(float x, float y, float width, string text, SceneObject piece, float distance = 38) => new(text)
    {
        LocalPosition = new(x, y, -1),
        Children =
        {
            Piece.At(0, 0, new Label { Style = TextStyles.Label, textId = text, textWidth = width, textHeight = 20 }),
            Piece.Place(0, -distance, piece),
        },
    };
}
