/*
 * Builds the stage "Selectors" from three groups side by side: drop-downs and numbers on the left,
 * progress meters in the middle and SpriteGallery's pictures on the right. The tables are loaded
 * before the groups are built, because SpriteGallery reads the divisions from them. Numbers and
 * the gliding meter receive their values through AtStart, once their components exist and the
 * stage runs.
 */
using Zel.Engine;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>What one chooses from, and how numbers and progress are shown.</summary>
public static class SelectorGallery
{
    private const float Width = 260, Left = -456, Middle = -140;

    private static readonly string[] counts = [.. Enumerable.Range(1, 12).Select(n => $"{n}")];

    [Level("Selectors", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        ShippedTables.Load();
        return Create("Selectors", Choices(), Meters(), SpriteGallery.Create());
    }

    private static SceneObject Choices()
    {
        // The method to call is given by name as a string, so the compiler does not notice when
        // that method is renamed.
        var region = new ChoiceForRegionAndServer { methodToInvokeOnChoice = "OnChoicePanelNameRegion" };
        var kits = new CreateClubUniformListGenerator { RowTemplate = DropDownLayout.CreateRow };
        // Drop-downs are placed by their middle, -456 + 130 = -326, while captions start at Left,
        // so both share a left edge.
        const float X = Left + Width / 2;
        return new("Choices")
        {
            Children =
            {
                Caption(Left, 236, "One of several"),
                Place(X, 204, DropDownLayout.Create(new Choice(), kits, Width, shown: 3)),
                Caption(Left, 158, "Only one"),
                Place(X, 126, DropDownLayout.Create(new Choice(), new GalleryWords { Words = ["Northern Europe"] }, Width)),
                Caption(Left, 80, "None yet"),
                Place(X, 48, DropDownLayout.Create(region, new GalleryWords(), Width)),
                Caption(Left, 2, "A number"),
                Place(X, -30, DropDownLayout.Create(new NumSelector { m_strList = counts }, Width)),
                Caption(Left, -92, "Numbers up to four digits, and longer ones"),
                Number(0, 9999),
                Number(1, 12345),
                Number(2, 1234567),
            },
        };
    }

    /// <summary>
    /// Columns stand 96 apart at -414, -318 and -222. A label is 84 wide, so the offset of 42
    /// brings the first one's left edge to Left, and 12 remain between neighbours. Label and
    /// renderer sit on one object.
    /// </summary>
    private static SceneObject Number(int column, int number)
    {
        var renderer = new NumberRenderer();
        var label = new Label { Style = TextStyles.ValueLarge, textWidth = 84 };
        return At(Left + 42 + column * 96, -128, label, renderer, new AtStart(() => renderer.UpdateTheNumber(number)));
    }

    private static SceneObject Meters()
    {
        // Kept in a variable because the last child sets its Value at the start. Given here, the
        // value would be there from the beginning and there would be no change to glide through.
        var training = new Meter();
        var framed = new ProgressMeter
        {
            Progress = .456f,
            frameHeight = 40,
            marginX = 4,
            marginY = 4,
            FrameTemplate = () => new Plate { Tint = Theme.Well },
            MeterTemplate = () => new Plate { Tint = Theme.Control },
            LabelTemplate = () => new Label { Style = TextStyles.ValueSmall },
        };
        return new("Meters")
        {
            Children =
            {
                Caption(Middle, 236, "Progress"),
                new[] { 0, .08f, .456f, 1 }.Select((progress, i) => Progress(204 - i * 32, progress)),
                Caption(Middle, 72, "In a frame"),
                At(Middle + 100, 36, framed),
                Caption(Middle, -20, "Glides to its value"),
                At(Middle + 130, -46, new MeterFace { Size = new(260, Theme.MeterHeight), Fill = Theme.TrainingStamina }, training),
                At(0, 0, new AtStart(() => training.Value = .8f)),
            },
        };
    }

    /// <summary>
    /// The same label is both handed to the meter and added as a child: the meter needs it to write
    /// the value, and the scene needs it to draw it. Two separate labels would leave the visible
    /// one empty.
    /// </summary>
    private static SceneObject Progress(float y, float progress)
    {
        var value = new Label { Style = TextStyles.ValueSmall, textWidth = 60, drawAlign = Label.Align.Right };
        return new("Progress")
        {
            LocalPosition = new(Middle + 100, y, 0),
            Components = { new ProgressMeter { Progress = progress, labelValue = value } },
            Children = { At(140, 0, value) },
        };
    }
}
