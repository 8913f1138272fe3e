/*
 * Builds the page on which the stake for a new room is chosen. Create places labels without text
 * and a plate that marks where the choice belongs, but no stakes. These come from CreateChoice,
 * which needs the rows of the stake table and so is called separately.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class BetItemLayout
{
    /// <summary>
    /// CostX sets the two costs equally far from the middle, one match on the left and all matches
    /// on the right.
    /// </summary>
    private const float TabWidth = 88, CostX = 130;

    private static readonly Vector2 Size = new(720, 420);

    public static SceneObject Create()
    {
        RtmPanelBetItem panel = null!;
        var open = LabelButton.InDialog("C_LIVE_CREATE", 200, () => panel.OnClickNext(), ButtonKind.Primary);
        var page = RealtimeMatchSceneLayout.Page("C_LIVE_STAKE_TITLE", () => panel.OnClickBack(), open);
        // The plate is cut for six tabs: 6 * 88 + 4 = 532, a rim of 2 on either side. Another
        // number of stakes needs another width.
        panel = new()
        {
            Page = page,
            StakesAnchor = Piece.At(0, 0, -.5f, new Plate { Size = new(6 * TabWidth + 4, Theme.TabHeight + 4), Tint = Theme.Well }),
            labelBetItemCount = TextLine.Left("", TextStyles.Hero with { Colour = Theme.Accent }, 220),
            labelPossessionItemCount = TextLine.Left("", TextStyles.BodyLarge, 240),
            labelOneMatchCost = TextLine.Centre("", TextStyles.ValueLarge, 120),
            labelAllMatchCost = TextLine.Centre("", TextStyles.ValueLarge, 120),
        };
        page.Body.Put(Edge.Middle, 0, 0, Piece.At(0, 0, new Panel { Size = Size }))
            .Put(Edge.Middle, -64, 112, RealtimeMatchSceneLayout.Coin(104))
            .Put(Edge.Middle, 8, 112, panel.labelBetItemCount)
            .Put(Edge.Middle, 0, 20, Centred("C_LIVE_STAKE_NOTE", 640))
            .Put(Edge.Middle, 0, -36, panel.StakesAnchor)
            .Put(Edge.Middle, -CostX, -124, panel.labelOneMatchCost).Put(Edge.Middle, -CostX, -158, Centred("C_LIVE_COST_ONE", 240))
            .Put(Edge.Middle, CostX, -124, panel.labelAllMatchCost).Put(Edge.Middle, CostX, -158, Centred("C_LIVE_COST_ALL", 240));
        // The coin is placed by its centre and covers 0 to 32, so the count at 42 follows after a
        // gap of 10.
        page.Foot.Put(Edge.Left, 16, 0, RealtimeMatchSceneLayout.Coin(32)).Put(Edge.Left, 42, 0, panel.labelPossessionItemCount);
        return page.Create(panel);
    }

    /// <summary>
    /// The tabs keep the order of the rows, so the index passed to chosen is also the index into
    /// stakes.
    /// </summary>
    public static TabBar CreateChoice(RealtimeMatchBetItemsData[] stakes, Action<int> chosen) =>
        new() { Texts = Array.ConvertAll(stakes, row => $"{row.bet_item_cnt}"), TabSize = new(TabWidth, Theme.TabHeight), Chosen = chosen };

    private static Label Centred(string key, float width) => TextLine.Centre(TextDataManager.Change(key), TextStyles.Label, width);
}
