/*
 * Builds the object tree that SystemDialogMaker creates by its template name. One SystemDialog and
 * one SystemDialogView are made first and then share the pieces: the dialog switches the buttons,
 * the view moves and fills the rest. Buttons that take each other's place are stacked at the same
 * spot, and SystemDialog.UpdateButtons decides which of them are active. Most x and y positions
 * are left at zero here, because the view sets them when it arranges itself.
 */
using Zel.Engine;

namespace Zel;

internal static class SystemDialogLayout
{
    /// <summary>
    /// No and Yes take 176 + 16 + 196 = 388 of the view's 400 wide column, not counting the
    /// overhang that shifts the row.
    /// </summary>
    private const float ButtonGap = 16, SecondaryWidth = 176, PrimaryWidth = 196;

    [Template("GUI/SystemDialog")]
    private static SceneObject Build()
    {
        var dialog = new SystemDialog();
        // The plate's height of 64 is repeated as PlateHeight in SystemDialogView, which centres
        // the symbol with it; change both together.
        var view = dialog.View = new()
        {
            Window = new(),
            Plate = new() { Size = new(76, 64) },
            Sign = new() { Size = new(44) },
            Flag = new() { Enabled = false },
            Symbol = new("Symbol"),
            ExtraLevelUp = ExtraLevelUp(),
            Title = new() { Style = TextStyles.DialogTitle, Pivot = new(0, 1), VerticalAlign = VerticalAlign.Top },
            Message = new(),
            Image = new() { Enabled = false },
            List = new() { ViewSize = new(SystemDialogView.ListWidth, SystemDialogView.ListHeight) },
            Buttons = new("Buttons") { LocalPosition = new(0, 0, -1) },
        };
        // A smaller z is nearer to the viewer. The view's Put keeps z, so the order of depth
        // chosen here lasts.
        view.Symbol.LocalPosition = new(0, 0, -1);
        view.Symbol.Components.Add(view.Plate);
        view.Symbol.Children.Add(new SceneObject("Sign") { LocalPosition = new(0, 0, -1), Components = { view.Sign } });
        view.Symbol.Children.Add(new SceneObject("Flag") { LocalPosition = new(0, 0, -2), Components = { view.Flag } });
        view.Symbol.Children.Add(view.ExtraLevelUp);
        // The way out stands left of the way on.
        var start = Slant.Overhang(Theme.ButtonHeightInDialog);
        // OK, its red twin and No share one left edge. That works because No is shown only with
        // Yes or the danger button, and then neither OK is.
        dialog.buttonOk = Add("OK", start, ButtonKind.Primary, "C_COMMON_BUTTON_OK", nameof(dialog.OnButtonClickOk));
        dialog.buttonOkRed = Add("OK in red", start, ButtonKind.Danger, "C_COMMON_BUTTON_OK", nameof(dialog.OnButtonClickOk));
        dialog.buttonNo = Add("No", start, ButtonKind.Secondary, "C_COMMON_BUTTON_NO", nameof(dialog.OnButtonClickNo));
        start += SecondaryWidth + ButtonGap;
        dialog.buttonYes = Add("Yes", start, ButtonKind.Primary, "C_COMMON_BUTTON_YES", nameof(dialog.OnButtonClickYes));
        dialog.buttonDanger = Add("Yes in red", start, ButtonKind.Danger, "C_COMMON_BUTTON_YES", nameof(dialog.OnButtonClickDanger));
        // No and the danger button get no EnterKey; SetDangerous gives the keyboard to No instead.
        // The loop has to follow the Add calls, which put each button on the object used here.
        foreach (var main in new[] { dialog.buttonOk, dialog.buttonOkRed, dialog.buttonYes }) main.Object.Add(new EnterKey());
        return new("SystemDialog")
        {
            Components = { dialog, new WindowMotion() },
            Children =
            {
                new SceneObject("Window") { Components = { view.Window } },
                view.Symbol,
                new SceneObject("Title") { LocalPosition = new(0, 0, -1), Components = { view.Title } },
                new SceneObject("Message") { LocalPosition = new(0, 0, -1), Components = { view.Message } },
                new SceneObject("Image") { LocalPosition = new(0, 0, -1), Components = { view.Image } },
                new SceneObject("List") { LocalPosition = new(0, 0, -1), Components = { view.List } },
                view.Buttons,
            },
        };

        // Hangs a button into the row and ties it to a method of the dialog by name, so the method
        // must be one of SystemDialog's.
        LabelButtonWrapper Add(string name, float left, ButtonKind kind, string text, string method)
        {
            var width = kind == ButtonKind.Secondary ? SecondaryWidth : PrimaryWidth;
            // OK only turns or closes pages, so it starts harmless and not wary; SetMessage makes
            // it wary when there are several pages. Yes, No and danger are answers and wary from
            // the start.
            var isAnswer = method != nameof(dialog.OnButtonClickOk);
            var button = new LabelButtonWrapper
            {
                ButtonTemplate = () =>
                    new() { Size = new(width, Theme.ButtonHeightInDialog), Kind = kind, IsWary = isAnswer, IsHarmless = !isAnswer },
                textId = text,
                scriptWithMethodToInvoke = dialog,
                methodToInvoke = method,
            };
            // An object's position is its middle, hence half the width: No stands at start + 88,
            // Yes at start + 192 + 98 = start + 290.
            view.Buttons.Children.Add(new SceneObject(name) { LocalPosition = new(left + width / 2, 0, 0), Components = { button } });
            return button;
        }
    }

    /// <summary>Stars rise over the plate of a footballer who has gone beyond his top level.</summary>
    private static SceneObject ExtraLevelUp()
    {
        var stars = new SceneObject("Extra level up");
        // Offsets count from the plate's middle, whose upper edge is at 32. 44 - 14 / 2 and 48 -
        // 22 / 2 both give 37, so the stars share a lower edge 5 above the plate.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-16, 44, 14), (8, 48, 22), (32, 44, 14)])
            stars.Children.Add(Piece.At(x, y, new Icon { Symbol = "star-filled", Size = new(size), Tint = Theme.Rarity(7) }));
        return stars;
    }
}
