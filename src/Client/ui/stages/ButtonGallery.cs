/*
 * Builds a stage page with buttons, text fields and check boxes side by side in their different
 * states. Build hands three groups to GalleryPage.Create, which puts camera, background and title
 * before them. Each group is a plain object whose children stand at fixed places, so a new row
 * needs room made for it by hand. The small helpers return scene objects, so that they can be used
 * right inside the lists of children.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>Everything that is pressed or typed into, in its states.</summary>
public static class ButtonGallery
{
    /// <summary>
    /// Chosen to be too long: it follows other words on a button 144 wide and fills a field 288
    /// wide, which shows how both deal with text that doesn't fit.
    /// </summary>
    private const string LongName = "The Very Old Harbour Workers' Football Club of Skerry Coast";

    private static readonly (string Icon, ButtonKind Kind)[] signs =
        [("arrow-left", ButtonKind.Secondary), ("info-circle", ButtonKind.Secondary), ("plus", ButtonKind.Primary)];

    private static readonly Vector2 size = new(144, Theme.ButtonHeight), tabSize = new(144, Theme.TabHeight);

    [Level("Buttons", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => Create("Buttons", Buttons(), Fields(), Boxes());

    private static SceneObject Buttons()
    {
        // The first column, at -379. The next ones follow in steps of 160, so buttons 144 wide
        // leave a gap of 16. Texts laid over a bare face get a depth of -1, which brings them in
        // front of it.
        const float Left = -456 + 77;
        var toggle = new TabFace { Size = tabSize };
        return new("Buttons")
        {
            Children =
            {
                Caption(-456, 236, "In dialogs, alone, in rows"),
                Kinds(Left, 196, Theme.ButtonHeightInDialog, isEnabled: true),
                Kinds(Left, 134, Theme.ButtonHeight, isEnabled: true),
                Kinds(Left, 78, Theme.ButtonHeightInRow, isEnabled: true),
                Caption(-456, 26, "Switched off"),
                Kinds(Left, -12, Theme.ButtonHeight, isEnabled: false),
                Caption(-456, -66, "With a sign, with too many words, with a name that looks like a code"),
                At(Left, -104, new LabelButton { Size = size, Text = "Scouting", Icon = "search" }),
                At(Left + 160, -104, new LabelButton { Size = size, Text = "Send all presents back to " + LongName }),
                At(Left + 320, -104, new LabelButton { Size = size, Text = "[fontSize:900]<color=red>#%$p#" }),
                Caption(-456, -158, "Signs alone"),
                signs.Select((sign, i) =>
                    At(-436 + i * 52, -194, new LabelButton { Size = new(Theme.HitMinimum), Icon = sign.Icon, Kind = sign.Kind })),
                Caption(-256, -158, "Keeps its state, fires at once"),
                At(Left + 200, -196, toggle, new SimpleButton { m_bToggle = true, On = true }),
                At(Left + 200, -196, -1, new TextDrawing { Text = "Auto", Style = TextStyles.Button with { Colour = Theme.OnAccent } }),
                At(Left + 360, -196, new ButtonFace { Size = size }, new SimpleButton { PushTrigger = true, PushScl = .94f }),
                At(Left + 360, -196, -1, new TextDrawing { Text = "Shoot", Style = TextStyles.Button }),
                new[] { "Starters", "Formation", "Reserves" }.Select((text, i) =>
                    At(Left + i * 160, -272, new TabFace(), new LabelButton { Size = tabSize, Text = text, IsSelected = i == 0 })),
            },
        };
    }

    /// <summary>
    /// One row with the three kinds of button. The width comes from size and the height from the
    /// caller, so rows of different heights keep the same columns: from x = -379 they stand at
    /// -379, -219 and -59.
    /// </summary>
    private static IEnumerable<SceneObject> Kinds(float x, float y, float height, bool isEnabled) =>
        new[] { ("Keep him", ButtonKind.Secondary), ("Go to the cup", ButtonKind.Primary), ("Sell", ButtonKind.Danger) }.Select((kind, i) =>
            At(x + i * 160, y, new LabelButton
            {
                Size = new(size.X, height),
                Text = kind.Item1,
                Kind = kind.Item2,
                controlIsEnabled = isEnabled,
            }));

    private static SceneObject Fields()
    {
        // X comes to 268, the middle of the fields, so the captions begin at their left edge, 268
        // - 144 = 124. Each pair stands 78 below the last, with the field 32 under its caption:
        // the fifth has them at -76 and -108.
        const float Width = 288, X = 228 - 40 + Width / 2 - 64;
        (string Caption, TextField Field)[] fields =
        [
            ("Empty", new()),
            ("Longer than the field", new() { Text = LongName }),
            ("Only digits, four at most", new() { Text = "2026", IsNumber = true, MaxLength = 4 }),
            ("Secret", new() { Text = "offside trap", IsSecret = true }),
            ("Switched off", new() { Text = "Merrow Bay", controlIsEnabled = false }),
        ];
        return new("Fields")
        {
            Children =
            {
                fields.Select((field, i) => Caption(X - Width / 2, 236 - i * 78, field.Caption)),
                fields.Select((field, i) => At(X, 204 - i * 78, Sized(field.Field))),
            },
        };

        // Gives all fields one size, so that the table above holds just what differs. It changes
        // the field it gets and returns the same one, which lets the call stand inside At.
        static TextField Sized(TextField field)
        {
            field.Size = new(Width, Theme.InputHeight);
            return field;
        }
    }

    /// <summary>
    /// Takes the states in the order of their numbers and leaves out the last. The words are
    /// matched by index, so a fourth state that isn't skipped would run past the three words and
    /// throw when the page is built.
    /// </summary>
    private static SceneObject Boxes() => new("Boxes")
    {
        Children =
        {
            Enum.GetValues<CheckBoxController.ECheckBoxState>().SkipLast(1).SelectMany((state, i) => new[]
            {
                Named($"{i} {state}", At(138 + i * 104, -186, new CheckBoxController { ECheckState = state })),
                Text(160 + i * 104, -186, new[] { "To do", "Locked", "Done" }[i], TextStyles.Body),
            }),
        },
    };

    /// <summary>
    /// Renames the object that At has made and returns it, so each box carries the number and name
    /// of its state in the scene.
    /// </summary>
    private static SceneObject Named(string name, SceneObject piece)
    {
        piece.Name = name;
        return piece;
    }
}
