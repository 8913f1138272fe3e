/*
 * Draws one side of a trade: the club with its costs on top, and a list of the footballers and
 * items it gives below. PutInto lays the panel out in its room, and Show fills it again whenever
 * the trade is displayed. Of the three CreateRow overloads, one makes the plain row and the other
 * two fill it for an item or a footballer.
 */
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Social;

/// <summary>One club and what it puts into a trade.</summary>
/// <param name="side">-1 at the left, 1 at the right.</param>
/// <param name="inform">Opens a footballer's profile.</param>
internal sealed class TradeSideView(int side, Action<OwnedFootballerData> inform)
{
    private const float HeadHeight = 76, NameWidth = 264, RowHeight = 60, Inset = 8, Slide = 72, SlideTime = .35f;

    private readonly ClubRowHead head = new() { NameWidth = NameWidth };
    private readonly Area panel = new("Side");

    public ListPane tradeList { get; } = new() { Empty = new() { Width = 280 } };

    public void PutInto(Area room)
    {
        // The side has a panel of its own within the room because Show shifts the panel's root,
        // and the room itself must stay in place.
        room.Root.Children.Add(panel.Root);
        room.Fit(size => panel.Size = size);
        panel.On(new Panel { Fill = Theme.Surface })
            .Put(Edge.TopLeft, Theme.RowPadding, HeadHeight / 2, head, new Abridged())
            .Fill(tradeList, top: HeadHeight, bottom: Inset, left: Inset, right: Theme.RowPadding + Theme.RowGap);
    }

    /// <param name="got">The other side, which this one's fee depends on.</param>
    /// <param name="isDecided">False while the club has yet to choose.</param>
    public void Show(UserData club, TradeData given, TradeData got, bool isDecided, bool slides)
    {
        // The side's own men go first and the other side's second, the same order in which
        // TradeConfirmPanel works out the player's fee, so both figures agree.
        var (men, fee) = (given.FootBallerDatas, PresentRules.TradeFee(given.FootBallerDatas, got.FootBallerDatas));
        head.Show(club, TextDataManager.Format("C_TRADE_LABEL_COSTS", PresentRules.SendCostOf(men), fee));
        tradeList.Empty.Say(isDecided ? "minus" : "clock", isDecided ? "C_TRADE_LABEL_NOTHING" : "C_TRADE_LABEL_NO_ANSWER");
        // Footballers come before items. The rows are finished objects, hence the row => row, and
        // the scroll place is kept unless the panel has just come in.
        tradeList.Show(men.Select(CreateRow).Concat(given.ItemDatas.Select(CreateRow)), row => row, keepPlace: !slides);
        if (!slides) return;
        // Starts 72 units outwards, at -72 for the left side and 72 for the right, and glides to
        // its place at 0 in .35 seconds.
        panel.Root.LocalPosition = new(side * Slide, 0, 0);
        panel.Root.MoveTo(default, SlideTime, EaseType.OutCubic);
    }

    private static SceneObject CreateRow(Action<Area> fill) => ListRow.Create(fill, height: RowHeight, isTouchable: false);

    private static SceneObject CreateRow(TradeItemData offered) => CreateRow(row =>
    {
        var (item, picture) = (ItemDataManager.Get(offered.item_id), new ItemPicture { Side = 42, NameWidth = NameWidth });
        picture.Show(item, offered.item_count);
        row.Put(Edge.Left, Inset, 0, picture);
    });

    /// <summary>
    /// Needs commonData to be present, as the year is read from it. The year stands further in than
    /// the information button, which takes the right end.
    /// </summary>
    private SceneObject CreateRow(OwnedFootballerData man) => CreateRow(row => row
        .Put(Edge.Left, Inset, 0, new FootballerRowHead(man) { NameWidth = 168 })
        .Put(Edge.Right, Theme.HitMinimum + 2 * Inset, 0, TextLine.Right(man.commonData!.playing_year, TextStyles.Label, 48))
        .Put(Edge.Right, (Theme.HitMinimum + Inset) / 2, 0, new PlayerInformationButton
        {
            HasPoints = man.bonus_point > 0, Clicked = () => inform(man),
        }));
}
