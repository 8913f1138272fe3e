/*
 * Builds the page before a match: the own club on the left, the opponent on the right, and the
 * time left between them. The parts start out blank, and RtmPanelMatch fills them and shows or
 * hides the rematch notice in SetUpPanel. The panel must exist before the parts are placed, since
 * they are taken from it.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class MatchLayout
{
    /// <summary>
    /// A card is 340 wide, so its inner edge lies 286 - 170 = 116 from the centre. That leaves 232
    /// between the cards, enough for the middle column of 200.
    /// </summary>
    private const float SideX = 286, Middle = 200;

    public static SceneObject Create()
    {
        RtmPanelMatch panel = null!;
        var start = LabelButton.InDialog("C_LIVE_KICK_OFF", 220, () => panel.OnClickMatchStart(), ButtonKind.Primary);
        var page = RealtimeMatchSceneLayout.Page("C_LIVE_TITLE", () => panel.OnClickBack(), start);
        panel = new()
        {
            Page = page, Player = new(), Enemy = new(), CostLine = new(),
            mRegulationName = TextLine.Right("", TextStyles.Body, 300),
            RematchCaption = new("Rematch")
            {
                Children =
                {
                    Tag("C_REALTIME_MATCH_REMATCH_CAPTION", TextStyles.Button, new(164, 36), Theme.Info),
                    // Whoever has won his own match wonders why he is to play again.
                    Piece.At(0, -36, TextLine.Centre(TextDataManager.Change("C_LIVE_REMATCH_REASON"), TextStyles.Label, Middle)),
                },
            },
            mRtmLeftTime = new(TextLine.Centre("", TextStyles.SubjectName with { Colour = Theme.Accent }, Middle)),
        };
        // Blanks at the ends would push the centred text aside.
        var caption = TextDataManager.Change("C_REALTIME_MATCH_TIME_LEFT_TIME_CAPTION").Trim();
        page.Head.Put(Edge.Right, 0, 0, panel.mRegulationName);
        page.Body.Put(Edge.Middle, -SideX, 0, panel.Player).Put(Edge.Middle, SideX, 0, panel.Enemy)
            .Put(Edge.Middle, 0, 72, Tag("C_LEAGUE_LABEL_VERSUS", TextStyles.Title, new(76, 60), Theme.Text))
            .Put(Edge.Middle, 0, -20, TextLine.Centre(caption, TextStyles.Label, Middle))
            .Put(Edge.Middle, 0, -64, panel.mRtmLeftTime.Create())
            .Put(Edge.Middle, 0, -136, panel.RematchCaption);
        page.Foot.Put(Edge.Left, 0, 0, panel.CostLine);
        return page.Create(panel);
    }

    /// <summary>
    /// The colour in the given style is overridden, so a caller chooses only that of the plate.
    /// </summary>
    private static SceneObject Tag(string key, TextStyle style, Vector2 size, Colour colour) => new("Tag")
    {
        Components = { new Plate { Size = size, Tint = colour } },
        Children = { Piece.At(0, 0, -1, TextLine.Centre(TextDataManager.Change(key), style with { Colour = Theme.OnAccent }, size.X)) },
    };
}
