/*
 * Builds one stage, "Lists", which sets four samples on a page made by GalleryPage's Create. Each
 * builder returns a parent object holding a caption and, beside it, its sample. In three of them
 * the list component and the component that supplies its words go to At together, so they belong
 * to one object, and all three draw on the same formation names. The fourth has no list and shows
 * an empty state on a panel.
 */
using Zel.Engine;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>Lists that scroll, snap, turn without end and lie on their side.</summary>
public static class ListGallery
{
    private const float Top = 204;

    private static readonly string[] formations =
        ["4-4-2 Wide", "4-3-3 Press", "3-5-2 Libero", "5-3-2 Counter", "4-2-3-1 Control", "3-4-3 Attack", "4-5-1 Wall", "4-1-4-1 Anchor"];

    [Level("Lists", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => Create("Lists", Arrows(), Looping(), Sideways(), Empty());

    /// <summary>Comes to rest on a row; signs at both ends tell whether there is more.</summary>
    private static SceneObject Arrows() => new("Snapping")
    {
        Children =
        {
            Caption(-456, 236, "Rests on a row"),
            At(-346, 44, new ScrollList
            {
                ViewSize = new(220, 4 * 68 + 3 * Theme.RowGap),
                Snaps = true,
                TemplateDec = () => Sign("chevron-up"),
                TemplateInc = () => Sign("chevron-down"),
            }, new GalleryWords { Words = formations, RowTemplate = () => Row(220) }),
        },
    };

    /// <summary>
    /// The view is 448 high, and topY and bottomY lie half of that, 224, above and below zero, so
    /// the three numbers must change together.
    /// </summary>
    private static SceneObject Looping()
    {
        var list = new ScrollListEx { ViewSize = new(220, 448), topY = 224, bottomY = -224, Snaps = true };
        return new("Without end")
        {
            Children =
            {
                Caption(-190, 236, "Turns without end"),
                At(-80, Top - 208, list, new GalleryWheel { Words = formations }),
            },
        };
    }

    /// <summary>
    /// Rows are as high as the view, 112, and 150 wide. The eight of them need at least 1200
    /// against a width of 382, so there is something to scroll.
    /// </summary>
    private static SceneObject Sideways() => new("Sideways")
    {
        Children =
        {
            Caption(74, 236, "Sideways"),
            At(265, 160,
                new ScrollList { ViewSize = new(382, 112), IsHorizontal = true },
                new GalleryWords { Words = formations, RowTemplate = () => Row(150, 112) }),
        },
    };

    private static SceneObject Empty() => new("Nothing")
    {
        Children =
        {
            Caption(74, 72, "Nothing to show"),
            At(265, -56, new Panel { Size = new(382, 224), Fill = Theme.Surface }),
            At(265, -60, new EmptyState("mail-opened", "C_INBOX_LABEL_LIST_EMPTY", "C_COMMON_BUTTON_RETRY", () => { }) { Width = 320 }),
        },
    };

    /// <summary>
    /// Passed on inside a lambda as a template, so each call must return a new object and not a
    /// shared one.
    /// </summary>
    private static SceneObject Row(float width, float height = Theme.RowHeight) =>
        new("Row") { Components = { new LabelListItem { Size = new(width, height), Style = TextStyles.Body } } };

    private static SceneObject Sign(string symbol) => new("Sign") { Components = { new Icon { Symbol = symbol, Tint = Theme.Muted } } };
}
