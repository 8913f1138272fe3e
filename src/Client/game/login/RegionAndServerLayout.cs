/*
 * Builds the panel in which the player picks a region and a server. Create hands the selector the
 * same choices, label, OK button and server generator that it places in the scene, so the selector
 * can change what is on show. Picks and clicks go back to the selector's methods, and its Open
 * makes the panel visible.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel;

internal static class RegionAndServerLayout
{
    private const float Width = 336, Height = 352, Inside = Width - 2 * Theme.PanelPadding, Left = -Inside / 2;
    private const float CancelWidth = 118, OkWidth = 146, ButtonY = -132;

    /// <summary>The panel at the right edge of its parent, hidden until it is opened.</summary>
    public static SceneObject Create()
    {
        var (headline, body) = Split(TextDataManager.Change("VK_REGION_SELECTION_MESSAGE1"));
        // Shared by the selector, which tells it the region, and the lower drop-down, which takes
        // its rows from it.
        var servers = new CreateServerListGenerator { RowTemplate = DropDownLayout.CreateRow };
        // The selector recolours this label when no region is chosen, so it needs the object
        // itself.
        var server = new Label { Style = TextStyles.Label, textId = "C_LOGIN_LABEL_SERVER", textWidth = Inside };
        var ok = new LabelButton { Kind = ButtonKind.Primary, Size = new(OkWidth, Theme.ButtonHeight) };
        var selector = new RegionAndServerSelector
        {
            regionChoice = new(), serverChoice = new(), Servers = servers, labelServer = server, okButton = ok,
        };
        // This has to wait until here: the selector takes both choices when it is created, and
        // only then can they point back at it. The two methods are found by name.
        selector.regionChoice.scriptWithMethodToInvoke = selector.serverChoice.scriptWithMethodToInvoke = selector;
        selector.regionChoice.methodToInvokeOnChoice = nameof(RegionAndServerSelector.OnChoicePanelNameRegion);
        selector.serverChoice.methodToInvokeOnChoice = nameof(RegionAndServerSelector.OnChoicePanelNameServer);
        var cancel = new LabelButton { Size = new(CancelWidth, Theme.ButtonHeight), textId = "C_LOGIN_BUTTON_CANCEL" };
        cancel.Clicked = selector.OnButtonClickCancel;
        // The lambda drops the bool that OnButtonClickOk returns.
        ok.Clicked = () => selector.OnButtonClickOk();
        // Both buttons are set in from the panel's inner edges by this much. Left is negative, so
        // -Left is the right edge.
        var overhang = Slant.Overhang(Theme.ButtonHeight);
        return new("Region and server")
        {
            ActiveSelf = false,
            LocalPosition = new(-Theme.Margin - Width / 2, 32, -50),
            Components = { selector, new Panel { Size = new(Width, Height) } },
            Children =
            {
                Text(140, new() { Style = TextStyles.Heading, Text = headline }),
                Text(99, new() { Style = TextStyles.Label, Text = body, textHeight = 40 }),
                Text(57, new() { Style = TextStyles.Label, textId = "C_LOGIN_LABEL_REGION" }),
                Drop(19, selector.regionChoice, new CreateRegionListGenerator { RowTemplate = DropDownLayout.CreateRow }),
                Text(-25, server),
                Drop(-63, selector.serverChoice, servers),
                new SceneObject("Cancel") { LocalPosition = new(Left + overhang + CancelWidth / 2, ButtonY, -1), Components = { cancel } },
                new SceneObject("OK")
                {
                    LocalPosition = new(-Left - overhang - OkWidth / 2, ButtonY, -1),
                    Components = { ok, new EnterKey() },
                },
            },
        };
    }

    /// <summary>The first sentence stands large above the others.</summary>
    private static (string Headline, string Body) Split(string text)
    {
        // The sign stays with the headline: "Where? Pick one." is cut at 6 into "Where?" and "Pick
        // one.". Without any of the signs IndexOfAny gives -1, end is 0, and the whole text
        // becomes the body.
        var end = text.IndexOfAny(['?', '!', '.']) + 1;
        return (text[..end], text[end..].Trim());
    }

    private static SceneObject Text(float y, Label label)
    {
        label.textWidth = Inside;
        // A height of 40 or more is kept, as the body text needs it; anything less becomes 20,
        // even 30.
        if (label.textHeight < 40) label.textHeight = 20;
        return new("Text") { LocalPosition = new(0, y, -1), Components = { label } };
    }

    private static SceneObject Drop(float y, Choice choice, ListGenerator rows) =>
        Place(0, y, DropDownLayout.Create(choice, rows, Inside, shown: 3), -1);
}
