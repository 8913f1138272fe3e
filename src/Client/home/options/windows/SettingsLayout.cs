/*
 * Lays out the sound and picture window. It creates the icons and buttons, works out the height
 * from the number of rows, and then adds the rows from top to bottom, tying each button to its
 * handler in OP_OptionSetView. WindowLayout.Create gets the finished rows at the end.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The window for sound and picture: a row for each setting.</summary>
internal static class SettingsLayout
{
    /// <summary>
    /// Pitch is the step from one row to the next, the gap included.
    /// </summary>
    private const float Inside = Theme.DialogWidth - 2 * WindowLayout.Margin, Pitch = Theme.RowHeight + Theme.RowGap, ButtonWidth = 132;

    /// <param name="hasFrameRate">False for the window that is only about sound.</param>
    public static OP_OptionSetView Create(bool hasFrameRate = true)
    {
        var window = new OP_OptionSetView
        {
            buttonBGM = Setting("music"), buttonSE = Setting("volume"), pFrameButton = hasFrameRate ? Setting("device-desktop") : null,
        };
        // Has to be known before the first Add, which measures down from the window's upper edge.
        // Three rows with the frame rate, two without.
        var height = WindowLayout.HeadHeight + (hasFrameRate ? 3 : 2) * Pitch + 2 * Theme.PanelGap + WindowLayout.FootHeight;
        List<SceneObject> rows = [];
        Add(window.buttonBGM, "C_OPTION_LABEL_MUSIC", window.OnButtonClickBGM);
        Add(window.buttonSE, "C_OPTION_LABEL_EFFECTS", window.OnButtonClickSE);
        // For sound alone the button is null, so neither row nor handler is made.
        if (window.pFrameButton is { } frames) Add(frames, "C_OPTION_LABEL_FRAME_RATE", window.OnButtonClickFrameRate);
        var title = hasFrameRate ? "C_OPTION_BUTTON_SOUND" : "C_OPTION_TITLE_SOUND";
        WindowLayout.Create(window, Theme.DialogWidth, height, title, "", [WindowLayout.Close(window)], [.. rows]);
        return window;

        void Add(OP_OptionSetView.Setting setting, string text, Action click)
        {
            setting.Button.Clicked = click;
            var row = new Area(text) { Size = new(Inside, Theme.RowHeight) };
            row.Root.Add(new Panel { Size = row.Size, Radius = Theme.RowRadius });
            row.Put(Edge.Left, 32, 0, setting.Sign)
                .Put(Edge.Left, 62, 0, new Label { Style = TextStyles.RowName, textId = text, Pivot = new(0, .5f) })
                .Put(Edge.Right, Theme.PanelPadding + ButtonWidth / 2, 0, Piece.At(0, 0, -1, setting.Button));
            // The list's count before adding is the row's number: the first row's middle lies half
            // a pitch below head and gap, the second's one and a half. The order of the Add calls
            // is therefore the order on screen.
            rows.Add(Piece.Place(0, height / 2 - WindowLayout.HeadHeight - Theme.PanelGap - (rows.Count + .5f) * Pitch, row.Root, -1));
        }
    }

    private static OP_OptionSetView.Setting Setting(string symbol) =>
        new(new() { Symbol = symbol, Size = new(28) }, new() { Size = new(ButtonWidth, Theme.ButtonHeightInRow) });
}
