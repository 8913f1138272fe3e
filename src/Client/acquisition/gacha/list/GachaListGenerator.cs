/*
 * Builds and moves the horizontal strip of cards. Setup asks IsListed about each draw and machine,
 * which also copies the server's counts into them, then orders both kinds together by position_id.
 * Build lays out strip and arrows, and its Fit callback runs Setup again because the cards are
 * given their size when they are created. Arrows and keys both end in Step, which glides by whole
 * cards. BringIntoView needs the cards that Setup has made.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>The strip of all that is on offer: draws of footballers and machines of items, four in view.</summary>
internal sealed class GachaListGenerator(GachaScene gachaScene) : Component
{
    private const int DISPLAY_GACHA_COUNT = 4;
    private const float ArrowRoom = 52, Nudge = 5, NudgeTime = .25f, GlideTime = .25f;

    private readonly SceneObject leftArrow = new("Left arrow"), rightArrow = new("Right arrow");

    public ScrollList Strip { get; } = new() { IsHorizontal = true, Snaps = true, RowSpacing = Theme.PanelGap };

    /// <summary>
    /// Four cards and the three gaps between them fill the view: at a width of 1000 and a gap of 20
    /// a card is (1000 + 20) / 4 - 20 = 235 wide, and 4 * 235 + 3 * 20 = 1000.
    /// </summary>
    private Vector2 CardSize => Strip.ViewSize with { X = (Strip.ViewSize.X + Theme.PanelGap) / DISPLAY_GACHA_COUNT - Theme.PanelGap };

    public void Build(Area panel)
    {
        leftArrow.Add(Arrow("chevron-left", -1));
        rightArrow.Add(Arrow("chevron-right", 1));
        panel.Put(Edge.Middle, 0, Theme.PanelGap / 2, Strip, this)
            .Put(Edge.Left, Theme.HitMinimum / 2, 0, new SceneObject("Left") { Children = { leftArrow } })
            .Put(Edge.Right, Theme.HitMinimum / 2, 0, new SceneObject("Right") { Children = { rightArrow } })
            .Fit(size =>
            {
                Strip.ViewSize = size - new Vector2(2 * ArrowRoom, Theme.PanelGap);
                if (Strip.Count > 0) Setup();
            });
    }

    /// <summary>Builds the cards anew, and keeps the strip where it was.</summary>
    public void Setup()
    {
        var place = Strip.Count > 0 ? Strip.ScrollPosition : 0;
        // The filter writes the counts through ref before the card is made from them, so Where
        // must stay ahead of Select. Both queries run in the loop below, after the strip was
        // cleared.
        var draws = GachaScene.GetCurrentGachaGroupDatas()
            .Where(draw =>
                IsListed(draw.id, AdsLogData.ADS_CATEGORY_PLAYER_GACHA, draw.limit_count, ref draw.myRemain_count, ref draw.myRemain_Time))
            .Select(draw => (draw.position_id, Card: CardOf(draw)));
        var machines = ItemGachaDataManager.GetItemGachaDataList(ClientState.Current.Now)
            .Where(one =>
                IsListed(one.id, AdsLogData.ADS_CATEGORY_ITEM_GACHA, one.limit_count, ref one.myRemain_count, ref one.myRemain_Time))
            .Select(one => (one.position_id, Card: GachaListItem.Create(
                NameOf(one), GachaTexts.CardOf(one), CardSize, () => gachaScene.onClick_ItemGatcha(one))));
        Strip.ClearList();
        // The sort is stable, so at equal positions a draw stands before a machine.
        foreach (var (_, card) in draws.Concat(machines).OrderBy(offer => offer.position_id)) Strip.InsertItem(card);
        Strip.ScrollPosition = place;
    }

    /// <summary>The lever works once a visit, so whoever comes back from a machine may well want it again.</summary>
    public void BringIntoView(ItemGachaData machine)
    {
        // Falls back to the last card if the machine is no longer listed.
        var card = Enumerable.Range(0, Strip.Count).FirstOrDefault(index => Strip.GetItem(index).Name == NameOf(machine), Strip.Count - 1);
        // Puts the card second in view: index 5 of 10 cards gives (5 - 1) / (10 - 4), four of six
        // possible steps. The clamp catches the first card, which would give less than 0.
        Strip.ScrollPosition = Math.Clamp((card - 1f) / Math.Max(Strip.Count - DISPLAY_GACHA_COUNT, 1), 0, 1);
    }

    protected override void OnStart()
    {
        leftArrow.MoveBy(new(-Nudge, 0, 0), NudgeTime, EaseType.InOutExpo).Looping(LoopType.PingPong);
        rightArrow.MoveBy(new(Nudge, 0, 0), NudgeTime, EaseType.InOutExpo).Looping(LoopType.PingPong);
    }

    protected override void OnFrame()
    {
        var (place, end) = (Strip.Scroller.Offset, Strip.Scroller.Max);
        (leftArrow.ActiveSelf, rightArrow.ActiveSelf) = (place > 1, place < end - 1);
        if (World.Focus.LeftOver.Count > 0 && World.Touches.CanReachInto(Object))
            Step(StripKeys.Take(World.Focus, Strip.Count, page: DISPLAY_GACHA_COUNT));
    }

    private static string NameOf(ItemGachaData machine) => $"ItemGachListItem{machine.id}";

    private LabelButton Arrow(string sign, int cards) => new() { Icon = sign, Size = new(Theme.HitMinimum), Clicked = () => Step(cards) };

    private void Step(int cards)
    {
        var pitch = CardSize.X + Theme.PanelGap;
        // Counts from the destination and not from the present offset, so quick presses add up.
        // Zero is left out, or a call without a step would start a glide of its own.
        if (cards != 0) Strip.Scroller.GlideTo((MathF.Round(Strip.Scroller.Destination / pitch) + cards) * pitch, GlideTime);
    }

    private SceneObject CardOf(GachaGroupData draw)
    {
        var name = $"GachListItem{draw.id}";
        if (draw.id == GachaGroupData.TUTO_GACHA_GROUP_ID) GachaScene.setButtonNameForTutorial(name);
        return GachaListItem.Create(
            name, GachaTexts.CardOf(gachaScene.mGachaMessenger.PriceOf(draw)), CardSize, () => gachaScene.onClick_Category(draw));
    }

    /// <summary>The server says what is open and how often; if it has named nothing, all is listed.</summary>
    private bool IsListed(int id, int type, int limit, ref int left, ref int time)
    {
        var open = gachaScene.mGachaMessenger.myGachaDataList;
        // Once the server has named anything, an offer that it did not name is hidden.
        if (open.Find(entry => entry.type == type && Payload.ToInt(entry.id) == id) is not { } entry) return open.Count == 0;
        (left, time) = (entry.remain_count, entry.remain_time);
        return limit < 1 || left > 0;
    }
}
