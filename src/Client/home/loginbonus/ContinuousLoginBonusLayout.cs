/*
 * Builds the tree of the stamp card dialog and, later, the boxes of its days. Build makes the
 * window, title, button and an empty holder, and hands the dialog the places where boxes go. The
 * dialog calls AddBox for each place whenever it lays out a card, so the boxes of an old card can
 * be destroyed and made anew in the same holder. Text sizes come from the game constants, with
 * defaults here.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Home;

internal static class ContinuousLoginBonusLayout
{
    private const float Width = 896, Height = 396, Margin = 25, Z = -500;
    private const float TitleY = Height / 2 - 52, BoxesY = 34, ButtonY = -Height / 2 + 56;
    private const int Days = 7;
    /// <summary>
    /// Step is the way from one box's middle to the next: (896 - 50 - 114) / 6 = 122, which leaves
    /// a gap of 8. The seven middles then run from -366 to 366, and the outer boxes end 423 from
    /// the centre, just at the margin.
    /// </summary>
    private const float BoxWidth = 114, Step = (Width - 2 * Margin - BoxWidth) / (Days - 1);
    /// <summary>The box's picture is a square in which the box stands upright.</summary>
    private const float PictureSide = 150, HighlightSide = 190, NameY = -102, NameHeight = 42;
    private const float LabelY = 54, ItemY = 2, ItemSide = 60, CountY = -50, StampSide = 76;

    [Template(GameStateManager.CONTINUOUS_LOGIN_BONUS_DIALOG_FILENAME)]
    private static SceneObject Build()
    {
        var next = new LabelButton
        {
            Kind = ButtonKind.Primary, Size = new(196, Theme.ButtonHeightInDialog), textId = "C_COMMON_BUTTON_OK",
        };
        // The height of the boxes lies in stampPositions and not in movingTween, because the
        // dialog overwrites the holder's Y when cards change and brings it to rest at 0.
        var dialog = new ContinuousLoginBonusDialog
        {
            buttonNext = next,
            background = new() { Size = new(Width, Height), Enabled = false },
            defaultBG = new("Window") { LocalPosition = new(0, 0, 1), Components = { new WindowFace { Size = new(Width, Height) } } },
            movingTween = new("Boxes"),
            stampPositions = [.. Enumerable.Range(0, Days).Select(i => new Vector3((i - (Days - 1) / 2f) * Step, BoxesY, 0))],
        };
        // Set only now, as the dialog needs the button and the button needs the dialog.
        next.Clicked = dialog.ClickNext;
        return new()
        {
            LocalPosition = new(0, 0, Z),
            Components = { dialog, new WindowMotion() },
            Children =
            {
                new SceneObject("Screen")
                {
                    // A greater Z lies further back, so the shade and the touch area for closing
                    // are behind the window at 1 and the button at 0.
                    LocalPosition = new(0, 0, 2),
                    Components = { new TouchButton { Size = Canvas.Everywhere, Clicked = dialog.OnClickScreen }, new Shade() },
                },
                dialog.defaultBG,
                At(0, 0, 1, dialog.background),
                new SceneObject("Title") { LocalPosition = new(0, TitleY, 0), Components = { Title() } },
                new SceneObject("Boxes") { Children = { dialog.movingTween } },
                At(0, ButtonY, next, new EnterKey()),
            },
        };
    }

    /// <summary>
    /// The parent must already be in a world, as the box is added through it. The box has no
    /// content yet: the caller has to call Show for the pictures and texts, and SetStamp for a
    /// stamp. The stamp lies at -2, so that it covers the item at -1.
    /// </summary>
    public static ContinuousLoginBonusStamp AddBox(SceneObject parent, Vector3 place, int day)
    {
        var box = new ContinuousLoginBonusStamp(day)
        {
            ImageStampBG = new() { Size = new(PictureSide) },
            ImageItem = new() { Size = new(ItemSide) },
            Highlight = new() { Size = new(HighlightSide) },
            ItemName = new() { Style = TextStyles.Label, drawAlign = Label.Align.Center, textWidth = BoxWidth, textHeight = NameHeight },
            ItemCount = new() { Style = TextStyles.ValueSmall, drawAlign = Label.Align.Center, textWidth = BoxWidth },
            ImageStamp = new() { Size = new(StampSide) },
        };
        parent.World!.Add(new SceneObject($"Day {day}")
        {
            LocalPosition = place,
            Components = { box, box.ImageStampBG },
            Children =
            {
                At(0, 0, .5f, box.Highlight),
                At(0, NameY, -1, box.ItemName),
                At(0, LabelY, -1, DayLabel(day)),
                At(0, ItemY, -1, box.ImageItem),
                At(0, CountY, -1, box.ItemCount),
                At(0, ItemY, -2, box.ImageStamp),
            },
        }, parent);
        return box;
    }

    private static Label Title() => new()
    {
        Style = TextStyles.DialogTitle,
        textId = "CLB_TITLE_TEXT",
        textSize = Constant("CLB_TITLE_TEXT_SIZE", 28),
        textWidth = Constant("CLB_TITLE_TEXT_WIDTH", 600),
        textHeight = Constant("CLB_TITLE_TEXT_HEIGHT", 40),
        drawAlign = Label.Align.Center,
    };

    private static Label DayLabel(int day)
    {
        // Day 6 still takes the usual sizes; day 7 takes those of a box that stands out.
        var isUsual = day < ContinuousLoginBonusDialog.FirstHighlight;
        var (kind, size, height) = isUsual ? ("CLB_LABEL", 28, 20) : ("CLB_LABEL_HIGHTLIGHT", 32, 40);
        return new()
        {
            Style = TextStyles.Choice,
            Text = TextDataManager.Format("LABEL_STAMP_DAY", day),
            textSize = Constant($"{kind}_TEXT_SIZE", size),
            textWidth = Constant($"{kind}_TEXT_WIDTH", 70),
            textHeight = Constant($"{kind}_TEXT_HEIGHT", height),
            drawAlign = Label.Align.Center,
        };
    }

    /// <summary>
    /// The default counts only when the constant is missing; one that is set to 0 is used as 0.
    /// </summary>
    private static int Constant(string key, int otherwise) => GameConstantDataManager.GetConstantData(key)?.intValue ?? otherwise;
}
