/*
 * Builds a stage with one button for each example dialog, and two more for an error and the busy
 * state. Each button calls the gallery component, which opens the dialog; Page and Button supply
 * the frame and the grid.
 */
using Zel.Engine;

namespace Zel;

public static class DialogGalleryLayout
{
    [Level("Dialogs", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        ShippedTables.Load();
        var gallery = new DialogGallery();
        return
        [
            .. Page("Dialogs"),
            new("Gallery")
            {
                Components = { gallery },
                Children =
                {
                    DialogGallery.Examples.Select((example, i) => Button(i, example.Type.ToString(), () => gallery.Open(example.Type, example.Message))),
                    Button(16, "Error", gallery.OpenError),
                    Button(17, "Busy", gallery.BeBusy),
                },
            },
        ];
    }

    internal static IEnumerable<SceneObject> Page(string title) =>
    [
        InterfaceCamera.Create(),
        new("Background") { LocalPosition = new(0, 0, 100), Components = { new PageBackground() } },
        new("Title") { LocalPosition = new(-440, 280, 0), Components = { new TextDrawing { Text = title, Style = TextStyles.Title, Pivot = new(0, .5f) } } },
    ];

    /// <summary>
    /// Fills rows of four: index 17 is column 1 of row 4, at x = -106 and y = -72. The fixed
    /// indices 16 and 17 leave room for 16 examples.
    /// </summary>
    internal static SceneObject Button(int index, string text, Action open) => new(text)
    {
        LocalPosition = new(-320 + index % 4 * 214, 200 - index / 4 * 68, 0),
        Components = { new LabelButton { Size = new(196, Theme.ButtonHeight), Text = text, Clicked = open } },
    };
}
