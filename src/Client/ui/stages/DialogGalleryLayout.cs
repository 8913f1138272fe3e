/*
 * Lays out a stage with one button for each entry of DialogGallery.Examples and two more for the
 * error and the busy state, all of them acting on the one gallery component placed on the same
 * page.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel;

public static class DialogGalleryLayout
{
    [Level("Dialogs", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        var gallery = new DialogGallery();
        return GalleryPage.Create("Dialogs",
        [
            At(0, 0, gallery),
            .. DialogGallery.Examples.Select((example, i) =>
                Button(i, example.Type.ToString(), () => gallery.Open(example.Type, example.Message))),
            Button(16, "Error", gallery.OpenError),
            Button(17, "Busy", gallery.BeBusy),
        ]);
    }

    /// <summary>
    /// Fills rows of four from the upper left. Index 5 gives column 1 and, by whole division, row
    /// 1: x = -320 + 214 = -106 and y = 200 - 68 = 132.
    /// </summary>
    internal static SceneObject Button(int index, string text, Action open) => new(text)
    {
        LocalPosition = new(-320 + index % 4 * 214, 200 - index / 4 * 68, 0),
        Components = { new LabelButton { Size = new(196, Theme.ButtonHeight), Text = text, Clicked = open } },
    };
}
