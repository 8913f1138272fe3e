/*
 * Builds three stages that lay out the kit's faces, its text styles with the icon set, and
 * footballer cards at fixed places, for looking at and not for use. Each stage begins with Page,
 * which supplies the camera, a background far behind and a title. The first stage then draws one
 * Column for each state and three list rows through Row, while Labelled pairs a face with its
 * text. A smaller z is nearer the viewer: faces stand at 0, and what lies on them at -1 or -2.
 */
using Zel.Engine;
using Zel.Footballers;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>Every drawing of the kit in every state, to be looked at side by side.</summary>
public static class LookGallery
{
    /// <summary>
    /// The order here is the order of the columns: index 0 stands at x = -400 and index 4 at 80.
    /// Pressed also carries Hovered, because FaceState is a set of flags and a pointer that presses
    /// a face is over it as well.
    /// </summary>
    private static readonly (string Name, FaceState State)[] states =
    [
        ("Normal", FaceState.Normal),
        ("Hovered", FaceState.Hovered),
        ("Pressed", FaceState.Hovered | FaceState.Pressed),
        ("Disabled", FaceState.Disabled),
        ("Focused", FaceState.Focused),
    ];

    /// <summary>
    /// The star rows have their pivot at the left edge, so they line up whatever their rarity. The
    /// meters grow in height, value and bonus together: at i = 4 the height is 8, the value .88 and
    /// the bonus .24, a sum of more than 1.
    /// </summary>
    [Level("Look", IsStage = true)]
    private static IEnumerable<SceneObject> Faces() =>
    [
        .. Page("Look"),
        .. states.SelectMany((state, column) => Column(state.Name, state.State, -400 + column * 120)),
        .. Row(FaceState.Normal, 330, 230),
        .. Row(FaceState.Hovered, 330, 158),
        .. Row(FaceState.Selected, 330, 86),
        At(330, 6, 0, new WindowFace { Size = new(260, 76) }),
        At(250, 10, -1, new Plate { Size = new(58, 46) }),
        At(250, 10, -2, new Icon { Symbol = "info-circle", Size = new(30), Tint = Theme.OnAccent }),
        At(320, 10, -2, new BusyMark()),
        At(370, 10, -1, new BadgeFace()),
        At(400, 10, -1, new BadgeFace { Count = 7 }),
        At(434, 10, -1, new BadgeFace { Count = 42 }),
        .. Enumerable.Range(1, 7).Select(rarity => At(200, -52 - rarity * 22, 0, new Stars { Rarity = rarity, Pivot = new(0, .5f) })),
        .. new[] { "GK", "DF", "MF", "FW" }.Select((position, i) =>
            At(420, -76 - i * 26, 0, new PositionPlate { Position = position, Size = new(33, 20) })),
        .. Enumerable.Range(0, 5).Select(i => At(330, -240 - i * 14, 0, new MeterFace
        {
            Size = new(260, 4 + i), Value = .2f + i * .17f, Bonus = i * .06f, BonusFill = Theme.BonusClass(i),
        })),
    ];

    /// <summary>
    /// Icons fill a grid of 26 to a line: number 25 ends the first line at x = 420, and number 26
    /// starts the next at x = -430, y = -120. Ordinal sorting keeps the order the same under every
    /// culture.
    /// </summary>
    [Level("Look of texts", IsStage = true)]
    private static IEnumerable<SceneObject> Texts() =>
    [
        .. Page("Look of texts"),
        Text(-440, 190, "8,542", TextStyles.Hero),
        Text(-440, 90, "Merrow Bay", TextStyles.SubjectName),
        Text(-440, 35, "Squad", TextStyles.Title),
        Text(-440, -5, "1,234", TextStyles.ValueLarge),
        Text(-340, -5, "1,234", TextStyles.Value),
        Text(-260, -5, "1,234", TextStyles.ValueSmall),
        Text(-190, -5, "1,234", TextStyles.StatusValue),
        Text(0, 220, "Sell Nils Okkers?", TextStyles.DialogTitle),
        Text(0, 184, "Atlantic Cup", TextStyles.Heading),
        Text(0, 150, "Teo Marazul", TextStyles.RowName),
        Text(0, 108, "You get 4,800 club money. He leaves the\nclub for good, and you cannot buy him back.", TextStyles.Message),
        Text(0, 58, "Double supporters in every league match", TextStyles.Body),
        Text(0, 34, "Group phase, 6 h 12 min left", TextStyles.Label),
        Text(0, 12, "00:14:20", TextStyles.Time),
        .. IconSet.Names.Order(StringComparer.Ordinal).Select((name, i) =>
            At(-430 + i % 26 * 34, -80 - i / 26 * 40, 0, new Icon { Symbol = name, Tint = Theme.Muted })),
    ];

    [Level("Look of cards", IsStage = true)]
    private static IEnumerable<SceneObject> Cards()
    {
        // Must come first: the cards read the footballer table, and the user's uniform comes from
        // the club that Load puts in place when there is no user yet.
        ShippedTables.Load();
        return
        [
            .. Page("Look of cards", "GUI/ClubhouseBack/bgClubhouse4"),
            .. Enumerable.Range(0, 7).Select(i =>
            {
                // Takes the first footballer of each rarity from 1 to 7. First throws when there
                // is none, so the table has to cover all seven.
                var footballer = PcFootballerDataManager.AllData.First(f => f.rarity_id == i + 1);
                var card = FootballerCard.Create(footballer, ClientState.Current.User!.field_uniform);
                // Four cards stand in the upper line and three in the lower, which is shifted by
                // half a step. Card 3 lands at (270, 130), card 4 at (-230, -140) and card 6 at
                // (170, -140).
                card.LocalPosition = new(-330 + i % 4 * 200 + i / 4 * 100, 130 - i / 4 * 270, 0);
                return card;
            }),
        ];
    }

    private static IEnumerable<SceneObject> Page(string title, string backdrop = "") =>
    [
        InterfaceCamera.Create(),
        At(0, 0, 100, new PageBackground { Backdrop = World.Current.Resources.Texture(backdrop) }),
        Text(-456, 290, title, TextStyles.Title),
    ];

    /// <summary>
    /// Stacks one state from the top down, with x as the middle of faces 104 wide, so the heading
    /// at x - 52 starts at their left edge. Heights are fixed: buttons step down by 62 from 210,
    /// which leaves room for three kinds, as index 3 would fall at 24, on the tabs that begin at
    /// 20.
    /// </summary>
    private static IEnumerable<SceneObject> Column(string name, FaceState state, float x) =>
    [
        Text(x - 52, 252, name, TextStyles.Label),
        .. Enum.GetValues<ButtonKind>().SelectMany((kind, i) =>
        {
            var face = new ButtonFace { Size = new(104, Theme.ButtonHeight), Kind = kind, State = state };
            // The face works out the label colour from its kind and state, so it has to be built
            // first. The with expression copies the style, and the shared one stays as it is.
            return Labelled(face, x, 210 - i * 62, kind.ToString(), TextStyles.Button with { Colour = face.LabelColour });
        }),
        .. new[] { state, state | FaceState.Selected }.SelectMany((shown, i) =>
        {
            // Each state appears twice, plain and with Selected added; IsChosen then decides which
            // text style goes with it.
            var face = new TabFace { Size = new(104, Theme.TabHeight), State = shown };
            var style = face.IsChosen ? TextStyles.Button : TextStyles.Label;
            return Labelled(face, x, 20 - i * 50, "Starters", style with { Colour = face.LabelColour });
        }),
        .. Labelled(new InputFace { Size = new(104, Theme.InputHeight), State = state }, x, -84, "Skerry 2", TextStyles.Choice),
        .. Enum.GetValues<IconButtonKind>().SelectMany((kind, i) =>
        {
            var face = new IconButtonFace { Size = new(40), Kind = kind, State = state };
            var symbol = kind == IconButtonKind.InRow ? "info-circle" : kind == IconButtonKind.Alone ? "arrow-left" : "plus";
            var icon = new Icon { Symbol = symbol, Size = new(22), Tint = face.LabelColour };
            // The cast gives the collection expression a type, which SelectMany cannot infer from
            // the brackets alone.
            return (SceneObject[])[At(x, -144 - i * 52, 0, face), At(x, -144 - i * 52, -1, icon)];
        }),
    ];

    /// <summary>
    /// The plate gets its selection as a separate flag, since the row's state does not reach it.
    /// Plate, name, stars and value are placed relative to x and y, so a row can be moved as a
    /// whole.
    /// </summary>
    private static IEnumerable<SceneObject> Row(FaceState state, float x, float y) =>
    [
        At(x, y, 0, new RowFace { Size = new(260, Theme.RowHeight), State = state }),
        At(x - 98, y, -1, new PositionPlate { Position = "MF", IsSelected = state == FaceState.Selected, Size = new(42) }),
        Text(x - 62, y + 13, "Salvez", TextStyles.RowName),
        At(x - 62, y - 14, -1, new Stars { Rarity = 5, Side = 14, Pivot = new(0, .5f) }),
        Text(x + 60, y, "824", TextStyles.Value),
    ];

    private static SceneObject[] Labelled(Drawing face, float x, float y, string text, TextStyle style) =>
        [At(x, y, 0, face), At(x, y, -1, new TextDrawing { Text = text, Style = style })];
}
