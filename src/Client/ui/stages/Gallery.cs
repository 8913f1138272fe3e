/*
 * Builds one stage page from four groups: a club form, a long list, text panels behind tabs and a
 * box of tools. Each group has its own method that returns a scene object, and its children are
 * placed relative to that object, so a group moves as a whole. Parts that act on each other, such
 * as the name field with Save and Cancel or the tabs with their panels, are tied by callbacks over
 * local variables. Nothing is stored: Save has no action, and the data are the arrays at the top.
 */
using Zel.Engine;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>The toolkit on one page: fields, a long list, panels behind tabs, and texts in the scripts that the game speaks.</summary>
public static class Gallery
{
    // Thai has no blanks between words; marks of no width tell where a line may break.
    private const string Thai =
        "ก่อตั้ง\u200bสโมสร รวบรวม\u200bนักเตะ แล้ว\u200bพา\u200bทีม\u200bคว้า\u200bถ้วย\u200bแชมป์ ที่\u200bสนาม\u200bริม\u200bน้ำ";

    /// <summary>
    /// Each entry makes one tab and one panel, in this order. The tabs share a fixed width, so more
    /// entries make each tab narrower: three get 76 each.
    /// </summary>
    private static readonly (string Tab, string Title, string Text)[] scripts =
    [
        ("Latin", "Your story", "Found a club, collect footballers and lead them to the cup. Ærø, Łódź, Žižkov: they all play."),
        ("ไทย", "เรื่องของคุณ", Thai),
        ("日本語", "あなたの物語", "クラブを作り、選手を集めて、一番下のリーグから優勝をめざそう。監督はあなたです。"),
    ];

    private static readonly string[] towns =
        ["Merrow Bay", "Skerry Coast", "Vellmark", "Northern Isles", "Harrow Sound", "Old Lighthouse", "Ferry Hill", "Cape Anselm"];

    /// <summary>
    /// The texts 1 to 23, since Range takes a start and a count.
    /// </summary>
    private static readonly string[] numbers = [.. Enumerable.Range(1, 23).Select(number => $"{number}")];

    [Level("Gallery", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => Create("Gallery", ClubPanel(), Footballers(), Scripts(), Tools());

    private static SceneObject ClubPanel()
    {
        // The left edge, -130, seen from the middle of the panel. The panel is wider than the
        // contents by its padding on both sides.
        const float Width = 260, Left = -Width / 2;
        var name = new TextField { Size = new(Width, Theme.InputHeight), Text = "Merrow Bay" };
        // Save and Cancel fit together by their numbers: Cancel reaches from -125 to -21 and Save
        // from -9 to 125, with 12 between them. A longer word on one means new places for both.
        var save = new LabelButton { Size = new(134, Theme.ButtonHeight), Text = "Save", Kind = ButtonKind.Primary };
        var cancel = new LabelButton { Size = new(104, Theme.ButtonHeight), Text = "Cancel", Clicked = () => name.Text = "Merrow Bay" };
        // Set here and not with the field, because save has to exist first. An empty name switches
        // Save off, and the first letter switches it on again. The length alone is tested, so a
        // single blank counts as a name.
        name.Edited = () => save.controlIsEnabled = name.Text.Length > 0;
        return new("Club")
        {
            LocalPosition = new(-302, -20, 0),
            Components = { new Panel { Size = new(Width + 2 * Theme.PanelPadding, 536) } },
            Children =
            {
                Text(Left, 226, "Your club", TextStyles.Heading),
                Caption(Left, 190, "Name"),
                At(0, 158, name),
                Caption(Left, 112, "Home town"),
                Place(0, 80, DropDownLayout.Create(new Choice(), new GalleryWords { Words = towns }, Width)),
                Caption(Left, 34, "Tell me about"),
                Tick("Matches", 0, isOn: true),
                Tick("Presents", 1, isOn: false),
                Tick("News", 2, isOn: true),
                Caption(Left, -134, "Supporters"),
                Text(Left, -162, "18,240", TextStyles.ValueLarge),
                At(50, -162, new ProgressMeter { frameWidth = 150, Progress = .62f }),
                At(-73, -220, cancel),
                At(58, -220, save),
            },
        };

        // Rows lie 40 apart, at 2, -38 and -78. A fourth would come to -118 and run into the
        // caption at -134, so the lower part would have to move down.
        static SceneObject Tick(string text, int row, bool isOn) => new(text)
        {
            LocalPosition = new(0, 2 - row * 40, 0),
            Children =
            {
                At(Left + 14, 0, new CheckBox { Size = new(Theme.HitMinimum), IsSelected = isOn }, new CheckBoxFace()),
                Text(Left + 42, 0, text, TextStyles.Body),
            },
        };
    }

    /// <summary>
    /// The list and its generator sit on one object. The caption repeats the default Number of
    /// GalleryFootballers, so change the two together.
    /// </summary>
    private static SceneObject Footballers() => new("Footballers")
    {
        Children =
        {
            Caption(124, 238, "1,000 footballers"),
            At(292, -60, new ScrollList { ViewSize = new(336, 560) }, new GalleryFootballers()),
        },
    };

    private static SceneObject Scripts()
    {
        const float Width = 228;
        // Made before the tabs, since their callback passes the chosen tab on to it. Tabs and
        // panels come from the same array, which keeps the two in step.
        var panels = new PanelManager();
        var tabs = new TabBar
        {
            Texts = [.. scripts.Select(script => script.Tab)],
            TabSize = new(Width / scripts.Length, Theme.TabHeight),
            Chosen = tab => panels.BringIn(tab),
        };
        return new("Scripts")
        {
            LocalPosition = new(-20, 0, 0),
            Children =
            {
                At(0, 226, tabs),
                new SceneObject("Panels")
                {
                    Components = { panels },
                    Children = { scripts.Select(script => TextPanel(script.Title, script.Text)) },
                },
            },
        };

        // The panel covers y from -78 to 198, under the tabs and above the tools. Heading and text
        // keep the same margin at the left, and the text wraps within what both margins leave of
        // the width.
        static SceneObject TextPanel(string title, string text) => new(title)
        {
            LocalPosition = new(0, 60, 0),
            Components = { new Panel { Size = new(Width, 276) } },
            Children =
            {
                Text(-Width / 2 + Theme.RowPadding, 108, title, TextStyles.Heading),
                At(0, -18, new Label { Style = TextStyles.Body, Text = text, textWidth = Width - 2 * Theme.RowPadding, textHeight = 210 }),
            },
        };
    }

    private static SceneObject Tools()
    {
        // The first place inside the padding. Three signs follow at steps of 48 from Left + 20, to
        // Left + 116, and the plus stands 60 further on, so that the main action is set apart.
        const float Width = 228, Left = -Width / 2 + Theme.RowPadding;
        return new("Tools")
        {
            LocalPosition = new(-20, -188, 0),
            Components = { new Panel { Size = new(Width, 200) } },
            Children =
            {
                Caption(Left, 78, "Shirt number"),
                Place(0, 48, DropDownLayout.Create(new NumSelector { m_strList = numbers }, Width - 2 * Theme.RowPadding, 3)),
                new[] { "search", "filter", "share" }.Select((sign, i) =>
                    At(Left + 20 + i * 48, -5, new LabelButton { Size = new(Theme.HitMinimum), Icon = sign })),
                At(Left + 176, -5, new LabelButton { Size = new(Theme.HitMinimum), Icon = "plus", Kind = ButtonKind.Primary }),
                At(0, -64, new LabelButton { Size = new(186, Theme.ButtonHeight), Text = "Close the club", Kind = ButtonKind.Danger }),
            },
        };
    }
}
