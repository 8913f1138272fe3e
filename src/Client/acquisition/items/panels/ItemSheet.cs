/*
 * Draws the content of a panel about one item or footballer into the area it is given. Show puts
 * in the picture and the name; Line and Money then add rows beneath, Note a sentence above the
 * buttons, and Foot the buttons themselves. The rows share a running height, so the order of the
 * calls is their order on the panel. A sheet serves for one drawing: ItemTabPanelChild makes a new
 * one over a cleared area each time it opens.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using Zel.PlayerAvatar;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>How a panel about one thing looks: its picture at the left; at the right its words, line by line, and the buttons.</summary>
public sealed class ItemSheet(Area area)
{
    /// <summary>From the lower edge to the middle of the buttons.</summary>
    public const float FootLine = 40;

    /// <summary>
    /// Words begin at 344 + 32 = 376, to the right of the stage.
    /// </summary>
    private const float StageWidth = 344, WordsLeft = StageWidth + 32, PictureSide = 232, FigureHeight = 350, FeetY = 44;
    private const float ButtonWidth = 172, ButtonGap = 12, LineStep = 46, ValueLeft = 232;

    /// <summary>
    /// Height of the next free row. It starts below the description, which begins at 68 and is 78
    /// high, so ends at 146.
    /// </summary>
    private float line = 176;

    public static LabelButton Button(string textId, Action click, ButtonKind kind = ButtonKind.Secondary) =>
        LabelButton.InDialog(textId, ButtonWidth, click, kind);

    /// <summary>Picture, name and description. A part of a kit is tried on by one of the team.</summary>
    public ItemSheet Show(ItemData item)
    {
        Stage(new Panel());
        // A part of a kit is shown worn, since it has to be seen on a figure; anything else is a
        // flat picture.
        if (item.category_id == ItemCategoryId.AVATAR) Figure(TryOn(item));
        else area.Put(Edge.Left, StageWidth / 2, Theme.PanelGap / 2, new ItemArt(item, PictureSide));

        // An emblem's name and description come from its own table, and from the item where that
        // has none.
        var emblem = item.category_id == ItemCategoryId.EMBLEM ? EmblemDataManager.GetData(item) : null;
        Name(emblem?.name ?? item.name);
        var style = TextStyles.Message with { Colour = Theme.Muted };
        Words(
            Edge.TopLeft, 68, new() { Style = style, Text = emblem?.description ?? item.description, textHeight = 78, Pivot = new(0, 1) });
        return this;
    }

    /// <summary>A footballer in the club's kit, and what he was born with.</summary>
    public void Show(CommonFootballerData person, bool isFromBarcode)
    {
        Stage(RarityFace.Profile(person.rarity_id));
        Figure(FootballerLook.Of(person));
        Name(person.name);
        area.Put(Edge.TopLeft, 40, 36, new PositionPlate { Position = person.position_id.ToString(), Size = new(48, 40) })
            .Put(Edge.TopLeft, StageWidth - 16, 32, new Flag { Nationality = person.nationalityData, Pivot = new(1, .5f) })
            .Put(Edge.TopLeft, WordsLeft, 62, new Stars { Rarity = person.rarity_id, Pivot = new(0, .5f) })
            .Put(Edge.BottomLeft, StageWidth - 16, 32, TextLine.Right(person.Season, TextStyles.Body, 120))
            .Put(Edge.TopLeft, WordsLeft, 76, new FootballerFacts { Width = 520 }.Show(person));
        if (isFromBarcode) area.Put(Edge.TopLeft, 40, 80, new Icon { Symbol = "barcode", Size = new(30) });
    }

    public ItemSheet Line(string key, params object?[] values)
    {
        // The width of 0 is a mere start: Words sets the real one from the area.
        Words(Edge.TopLeft, NextLine(), TextLine.Left(TextDataManager.Format(key, values), TextStyles.DialogTitle, 0));
        return this;
    }

    /// <param name="from">The sum counts up from this.</param>
    public ItemSheet Money(string key, long sum, long? from = null)
    {
        // The height is taken once, so that label, coin and number stand in one row and use up a
        // single step.
        var (y, style) = (NextLine(), TextStyles.ValueLarge with { Colour = Theme.ClubMoney });
        // With from 500 and sum 800 the number starts at 500 and is sent to 800 once the panel
        // starts. Without from it begins at the sum and has nowhere to count.
        var number = new CountingNumber { Write = value => value.ToString("N0", CultureInfo.InvariantCulture), Value = from ?? sum };
        var text = new TextDrawing { Style = style, Pivot = new(0, .5f) };
        area.Put(Edge.TopLeft, WordsLeft, y, TextLine.Left(TextDataManager.Change(key), TextStyles.BodyLarge, ValueLeft))
            .Put(Edge.TopLeft, WordsLeft + ValueLeft + 12, y, new Icon { Symbol = "coin-filled", Tint = Theme.ClubMoney })
            .Put(Edge.TopLeft, WordsLeft + ValueLeft + 32, y, text, number, new AtStart(() => number.Value = sum));
        return this;
    }

    /// <summary>
    /// Its height is 40 + 42 = 82 from the lower edge, clear of the buttons.
    /// </summary>
    public void Note(string text) => Words(Edge.BottomLeft, FootLine + 42, TextLine.Left(text, TextStyles.Body, 0));

    /// <summary>From left to right. Escape presses the first, Enter a primary one.</summary>
    public void Foot(LabelButton[] buttons)
    {
        // Begins as the width of the whole row, measured from the right edge, and shrinks as the
        // buttons are placed. Two buttons of 172 take 2 * 184 = 368: leaving the overhang aside,
        // the first has its middle at 184 + 86 = 270 and the second at 86.
        var x = Slant.Overhang(Theme.ButtonHeightInDialog) + buttons.Sum(button => button.Size.X + ButtonGap);
        foreach (var button in buttons)
        {
            x -= button.Size.X + ButtonGap;
            button.IsWary = true;
            var piece = At(0, 0, -1, button);
            // The first button is known by reference. An empty array never gets here, so
            // buttons[0] is not read for it.
            if (button == buttons[0]) piece.Add(new EscapeKey());
            if (button.Kind == ButtonKind.Primary) piece.Add(new EnterKey());
            area.Put(Edge.BottomRight, x + button.Size.X / 2, FootLine, piece);
        }
    }

    private static AvatarInfomation TryOn(ItemData part)
    {
        // The wearer is the goalkeeper for a goalkeeper's part, and otherwise the first field
        // player. Without a team the id is 0, and if no footballer is found the first of the table
        // stands in.
        var (team, kit) = (GameStateManager.TeamData.Value, GameStateManager.UserData.Value!.GetUniform(part.avatar_player_type));
        var wearer = (part.avatar_player_type == PlayerAvatarType.GoalKeeper ? team?.goalKeeper : team?.fieldPlayers[0]) ?? 0;
        // The part goes into the kit before the look is made from it; the other way round, the
        // figure would be dressed without it.
        part.SetupUniform(kit);
        return FootballerLook.Of(ProfileSubject.Find(wearer)?.commonData ?? PcFootballerDataManager.AllData[0], kit);
    }

    /// <summary>
    /// The ground follows the area's height, less the gap, and is shifted by half the gap so that
    /// the whole gap lies at one end.
    /// </summary>
    private void Stage(Drawing ground) => area.Fit(size => ground.Size = new(StageWidth, size.Y - Theme.PanelGap))
        .Put(Edge.Left, StageWidth / 2, Theme.PanelGap / 2, At(0, 0, ground));

    private void Figure(AvatarInfomation look) =>
        area.Put(Edge.BottomLeft, StageWidth / 2, FeetY, new FootballerPreview { Height = FigureHeight }.Show(look));

    /// <summary>
    /// The width is read here and now, so the area must already have its size; ClearSheet sees to
    /// that for the item panels.
    /// </summary>
    private void Name(string name) =>
        area.Put(Edge.TopLeft, WordsLeft, 28, FootballerSheet.Name(name, TextStyles.SubjectNameInWindow, area.Size.X - WordsLeft));

    /// <summary>
    /// The width is set through Fit, so the words wrap to the area's size and not to what the label
    /// was made with.
    /// </summary>
    private void Words(Edge edge, float y, Label label) =>
        area.Fit(size => label.textWidth = size.X - WordsLeft).Put(edge, WordsLeft, y, label);

    /// <summary>
    /// Moves on by a step but returns the height from before: 176 first, then 222, then 268.
    /// </summary>
    private float NextLine() => (line += LineStep) - LineStep;
}
