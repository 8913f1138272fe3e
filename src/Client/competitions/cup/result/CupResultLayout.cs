/*
 * Builds the objects of the result window and of its pages. The first Create wires name, rank,
 * banner and button into a dialog and returns it unopened; the second makes one page, which the
 * dialog puts on its stage at a press. A page shows either a prize or an icon with words.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using static Zel.Piece;

namespace Zel.Competitions;

/// <summary>A result fills the window, before the stadium at night.</summary>
internal static class CupResultLayout
{
    private const float TitleY = 196, RankY = 16, RankDrop = 20, TextWidth = 800;

    public static CupResultDialog Create(CupSeries series, UnseenResult result)
    {
        var round = result.Round;
        // Two equal images of the name: CupResultAction slides them together from both sides and
        // then destroys the twin.
        var (name, twin, rank) = (new CupResultNameImage(round), new CupResultNameImage(round), new CupResultRankImage(result.Rank));
        var words = TextDataManager.Change("C_CUP_RESULT_THROUGH");
        // Starts hidden, and the dialog turns it on after the opening if the rank lets the club
        // through.
        var through = new SceneObject("Through")
        {
            ActiveSelf = false, LocalPosition = new(0, -148, 0), Components = { new Entrance() },
            Children =
            {
                At(0, 0, new Plate { Size = new(380, 52), Tint = Theme.Success }),
                At(0, 0, -1, TextLine.Centre(words, TextStyles.Heading with { Colour = Theme.OnAccent }, 350)),
            },
        };
        // A round without a Day leaves this line empty.
        var cup = TextLine.Centre(round.Day is null ? "" : round.Name, TextStyles.BodyLarge, TextWidth);
        // Without the banner below it the place sits 20 lower, at -4 instead of 16. The stage
        // holds all that the first page replaces.
        var stage = new SceneObject("Stage")
        {
            LocalPosition = new(0, 0, -1),
            Children =
            {
                At(0, TitleY + 58, cup), At(0, TitleY, name), At(0, TitleY, twin),
                At(0, round.LetsThrough(result.Rank) ? RankY : RankY - RankDrop, rank), through,
            },
        };
        // Gets an empty handler at first, because the dialog needs the button before the button
        // can know the dialog; the real one is set once both exist.
        var button = LabelButton.InDialog("C_CUP_BUTTON_CONTINUE", 220, () => { }, ButtonKind.Primary);
        var dialog = new CupResultDialog(series, result)
        {
            Action = new(name, twin, rank), Stage = stage, imgGoNext = through, button = button,
        };
        // No page is passed unread by a double click.
        (button.Clicked, button.IsWary, button.IsHarmless) = (dialog.OnClickButton, true, true);
        // The object is not kept here, since the dialog returned is a component of it. It starts
        // inactive until the window is opened. The depths put the background at .5 behind the dark
        // mask at .25, and the stage and button at -1 in front. The button's object is inactive
        // too, and with it the enter key, until EndAction turns both on.
        _ = new SceneObject("Cup result")
        {
            ActiveSelf = false,
            Components = { dialog },
            Children =
            {
                At(0, 0, .5f, new PageBackground { Backdrop = World.Current.Resources.Texture("GUI/ClubhouseBack/bgClubhouse4") }),
                At(0, 0, .25f, new Picture { Texture = Shade.White, Size = Canvas.Everywhere, Tint = Theme.Mask with { A = .5f } }),
                stage,
                new SceneObject("Continue")
                {
                    ActiveSelf = false, LocalPosition = new(0, -262, -1), Components = { button, new EnterKey() },
                },
            },
        };
        return dialog;
    }

    /// <summary>
    /// The prize decides the form, and the page's text goes into both.
    /// </summary>
    public static SceneObject Create(CupResultPage page) => new("Page")
    {
        Components = { new Entrance() },
        Children = { page.Prize is { } prize ? ShowPrize(prize, page.Text) : ShowWords(page.Icon, page.Text) },
    };

    private static SceneObject[] ShowWords(string icon, string text) =>
    [
        At(0, 170, new Plate { Size = new(114, 96), Tint = Theme.Rarity(7) }),
        At(0, 170, -1, new Icon { Symbol = icon, Size = new(66), Tint = Theme.OnAccent }),
        At(0, -10, Paragraph(text, TextStyles.DialogTitle, 190)),
    ];

    /// <summary>
    /// A footballer_id of 0 means that the prize is an item, shown by its icon; any other id shows
    /// a preview of that footballer. The name below comes from NameOf in both cases.
    /// </summary>
    private static SceneObject[] ShowPrize(CupAwardBase prize, string text) =>
    [
        prize.footballer_id == 0
            ? At(0, 120, new NamedPicture { Picture = ItemDataManager.Get(prize.item_id).Icon, Size = 220 })
            : At(0, -30, new FootballerPreview { Height = 320 }.Show(PcFootballerDataManager.Get(prize.footballer_id))),
        At(0, -84, TextLine.Centre(CupResultPage.NameOf(prize), TextStyles.SubjectName with { Colour = Theme.Accent }, TextWidth)),
        At(0, -166, Paragraph(text, TextStyles.Message, 80)),
    ];

    /// <summary>
    /// Centred both ways in a box of fixed width, so that short and long texts keep the same
    /// middle; the caller gives the height, 190 for words alone and 80 below a prize.
    /// </summary>
    private static Label Paragraph(string text, TextStyle style, float height) => new()
    {
        Style = style, Text = text, textWidth = TextWidth, textHeight = height,
        drawAlign = Label.Align.Center, VerticalAlign = VerticalAlign.Middle,
    };
}
