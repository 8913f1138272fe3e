/*
 * Builds the object tree of a prize window and the prizes that are later put into it. Both public
 * Create methods hand a factory to the private one, which makes the title, the two empty holders
 * and the marks first, since the window takes them as required properties. AwardWindowBase then
 * fills the holders through MainPrize and SmallPrize each time its data is set. Heights are
 * counted downwards, so they enter the positions as negative numbers.
 */
using Zel.Engine;
using Zel.Footballers;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>Windows of prizes, laid out from their upper left corner.</summary>
public static class AwardWindowLayout
{
    /// <summary>
    /// The marks hang MarksGap below this height, so whoever places the window has to leave room
    /// for them.
    /// </summary>
    public const float Width = FootballerCard.Width, Height = CardTop + FootballerCard.Height;

    private const float CardTop = 26, LineY = 9, IconSide = 24, SmallPrizeY = 54, SmallPrizeRight = 12, InFront = -250;
    private const float PictureSide = 120, PictureY = 104, MarksGap = 10;

    private sealed record Places(Label Title, SceneObject Main, SceneObject Small, NavigationCreateController Marks);

    public static SceneObject Create() => Create(places => new AwardWindow
    {
        label_Aword = places.Title, MainPlace = places.Main, SmallPlace = places.Small, Marks = places.Marks,
    });

    public static SceneObject CreateForNight() => Create(places => new NightAwardWindow
    {
        label_Aword = places.Title, MainPlace = places.Main, SmallPlace = places.Small, Marks = places.Marks,
    });

    /// <summary>A footballer on his card, in the club's kit, or a thing with its name.</summary>
    internal static SceneObject MainPrize(CupAwardBase award, UserData club)
    {
        // A footballer_id of 0 means that the prize is an item; only then is item_id read.
        if (award.footballer_id == 0) return Thing(award);
        var footballer = PcFootballerDataManager.Get(award.footballer_id);
        var isKeeper = footballer.position_id == FootballerPositionType.GK;
        return FootballerCard.Create(footballer, isKeeper ? club.keeper_uniform : club.field_uniform);
    }

    internal static SceneObject SmallPrize(CupAwardBase award)
    {
        var item = ItemDataManager.Get(award.item_id);
        // The pivot holds the right end of the text at -30, so that a longer number grows to the
        // left, away from the icon.
        var count = new TextDrawing { Style = TextStyles.StatusValue, Text = ItemWords.CountOf(item, award.cnt), Pivot = new(1, .5f) };
        return new("Prize")
        {
            Children =
            {
                At(-IconSide / 2, 0, new NamedPicture { Picture = item.Icon, Size = IconSide }),
                At(-IconSide - 6, 0, count),
            },
        };
    }

    private static SceneObject Create(Func<Places, AwardWindowBase> make)
    {
        var title = new Label { Style = TextStyles.Label, textWidth = Width, textHeight = 20, Pivot = new(0, .5f) };
        var (main, small) = (new SceneObject("Main prize"), new SceneObject("Small prize"));
        main.LocalPosition = new(Width / 2, -CardTop - FootballerCard.Height / 2, 0);
        // The corner for the small prize, whose parts reach to the left from here: y is -26 - 54 =
        // -80, over the card, hence the z of its own.
        small.LocalPosition = new(Width - SmallPrizeRight, -CardTop - SmallPrizeY, InFront);
        var marks = BannerCarouselLayout.CreateMarks();
        return new("Awards")
        {
            Components = { make(new(title, main, small, marks)) },
            Children = { At(0, -LineY, title), main, small, At(Width / 2, -Height - MarksGap, marks) },
        };
    }

    private static SceneObject Thing(CupAwardBase award)
    {
        // The holder lies on the middle of the card, so half the height leads to the upper edge,
        // from which PictureY is counted.
        const float Top = FootballerCard.Height / 2;
        var item = ItemDataManager.Get(award.item_id);
        return new("Prize")
        {
            Children =
            {
                At(0, 0, 1, new Panel { Size = new(Width, FootballerCard.Height), Fill = Theme.Well }),
                At(0, Top - PictureY, new ItemPicture(item, award.cnt) { IsTile = true, Side = PictureSide, NameWidth = Width - 24 }),
            },
        };
    }
}
