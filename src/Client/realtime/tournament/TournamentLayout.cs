/*
 * Builds the object tree of the tournament panel: buttons, page, bracket and effect anchors, and
 * the stake box. Create makes the buttons first, because both the page and the panel take them,
 * then the panel, and then places the panel's labels and anchors on the page. The page is turned
 * into a tree only after its head, body and foot have been filled.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class TournamentLayout
{
    private const float EffectZ = -60, PotWidth = 156;

    public static SceneObject Create()
    {
        // The click handlers capture this variable, not its value, so they find the panel that is
        // assigned below, provided that none runs before then.
        RtmPanelTournament panel = null!;
        var next = LabelButton.InDialog("C_LIVE_NEXT_MATCH", 200, () => panel.OnClickNext(), ButtonKind.Primary);
        var buttons = new RtmButtonAliasTournament
        {
            mButtonNext = next,
            mButtonGiveup = LabelButton.InDialog("C_LIVE_GIVE_UP", 140, () => panel.OnClickGiveup()),
            mButtonSignup = LabelButton.InDialog("C_LIVE_LINE_UP", 140, () => panel.OnClickTeam()),
            Glow = Piece.At(0, -1, .5f, new Plate { Size = next.Size + new Vector2(16), Radius = 10 }, new RtmGlow()),
        };
        var page = RealtimeMatchSceneLayout.Page(
            "C_LIVE_TITLE", () => panel.OnClickBack(), next, [buttons.mButtonSignup, buttons.mButtonGiveup]);
        panel = new()
        {
            Page = page,
            mButtonAlias = buttons,
            BracketAnchor = new("Bracket"),
            EffectAnchor = new("Effects") { LocalPosition = new(0, 0, EffectZ) },
            Regulation = TextLine.Right("", TextStyles.Body, 220),
            RoomHash = TextLine.Right("", TextStyles.Time, 220),
            BetItemTotal = TextLine.Left("", TextStyles.RowName, PotWidth - 48),
            WaitTime = new(TextLine.Left("", TextStyles.ValueLarge, 320)),
        };
        // The room's labels move left by the width of the stake box plus padding when there is
        // one, and else keep to the edge.
        var rulesX = RtmSwitches.HasStakes ? PotWidth + Theme.PanelPadding : 0;
        page.Head.Put(Edge.Right, rulesX, 9, panel.Regulation).Put(Edge.Right, rulesX, -12, panel.RoomHash);
        if (RtmSwitches.HasStakes)
        {
            page.Head.Put(Edge.Right, PotWidth / 2, 0, Piece.At(0, 0, new Panel { Size = new(PotWidth, Theme.TabHeight) }))
                .Put(Edge.Right, PotWidth - 22, 0, RealtimeMatchSceneLayout.Coin(28))
                .Put(Edge.Right, PotWidth - 44, 0, panel.BetItemTotal);
        }
        page.Body.Put(Edge.Middle, 0, 0, panel.BracketAnchor).Put(Edge.Middle, 0, 0, panel.EffectAnchor);
        page.Foot.Put(Edge.Left, 0, 0, panel.WaitTime.Create());
        var tree = page.Create(panel);
        // As a child of the button the glow follows it; being 16 larger each way, it reaches 8
        // beyond every edge.
        next.Object.Children.Add(buttons.Glow);
        return tree;
    }
}
