/*
 * Builds the page for opening a room, with a form on the left and the rules on the right. Create
 * makes the controls and the panel first; Sheet, PutBlock and PutRules then place them. The
 * switches decide what is placed, yet the panel receives its controls in every case. Widths that
 * depend on the body are worked out in Fit callbacks, so they are not known while the page is
 * being put together.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class RegulationLayout
{
    private const float Inset = Theme.PanelPadding, FormWidth = 348, Inside = FormWidth - 2 * Inset, ListWidth = 240, Height = 420;
    /// <summary>
    /// Heights count downwards from the top of a sheet. Captions of the blocks 0, 1 and 2 stand at
    /// 36, 160 and 284, and their controls 40 lower, at 76, 200 and 324.
    /// </summary>
    private const float FirstLine = 36, BlockStep = 124, CaptionGap = 40, NoteGap = 30;
    /// <summary>
    /// ListHeight reaches from the upper edge of the first tab, half a tab above FirstLine +
    /// CaptionGap, down to the inset at the bottom.
    /// </summary>
    private const float ListHeight = Height - FirstLine - CaptionGap + Theme.TabHeight / 2 - Inset, ListMargin = 8;

    public static SceneObject Create()
    {
        RtmPanelRegulation panel = null!;
        // The label tells whether another step follows: with stakes the press leads on, without
        // them it creates the room.
        var next = LabelButton.InDialog(
            RtmSwitches.HasStakes ? "C_LIVE_NEXT" : "C_LIVE_CREATE", 200, () => panel.OnClickNext(), ButtonKind.Primary);
        var page = RealtimeMatchSceneLayout.Page("C_LIVE_CREATE", () => panel.OnClickBack(), next);
        // The panel is told the index of the tab, not the number of clubs: 0 means 2 clubs, 1
        // means 4 and 2 means 8.
        string[] sizes = RtmSwitches.HasRoomsOfEight ? ["2", "4", "8"] : ["2", "4"];
        panel = new()
        {
            Page = page,
            inputFieldTournamentName = new ClubNameField { Size = new(Inside, Theme.InputHeight), Longest = LiveRules.LongestRoomName },
            Clubs = Line(sizes, tab => panel.OnClickClubs(tab)),
            Access = Line([TextDataManager.Change("C_LIVE_PUBLIC"), TextDataManager.Change("C_LIVE_PRIVATE")],
                tab => panel.OnClickAccess(tab == 1)),
            Regulations = new()
            {
                Texts = Array.ConvertAll(RtmPanelRegulation.Offered, rules => rules.name), IsUpright = true,
                TabSize = new(ListWidth, Theme.TabHeight), Chosen = tab => panel.OnRtmRegulationClicked(tab),
            },
            RulesName = TextLine.Left("", TextStyles.RowName, 0),
            Limits = new() { Style = TextStyles.Label with { LineHeight = 2 }, textHeight = 220, Pivot = new(0, 1) },
        };
        var form = Sheet(page.Body, Edge.TopLeft, _ => FormWidth);
        PutBlock(form, 0, "C_LIVE_NAME", panel.inputFieldTournamentName);
        PutBlock(form, 1, "C_LIVE_SEATS", panel.Clubs);
        // Without the browser the choice of access is still created for the panel, but never
        // placed.
        if (RtmSwitches.HasBrowser)
        {
            PutBlock(form, 2, "C_LIVE_ACCESS", panel.Access);
            form.Put(Edge.TopLeft, Inset, FirstLine + 2 * BlockStep + CaptionGap + NoteGap, new Label
            {
                Text = TextDataManager.Change("C_LIVE_ACCESS_NOTE"), Style = TextStyles.Label,
                textWidth = Inside, textHeight = 60, Pivot = new(0, 1),
            });
        }
        PutRules(Sheet(page.Body, Edge.TopRight, width => width - FormWidth - Theme.PanelGap), panel);
        return page.Create(panel);
    }

    private static TabBar Line(string[] texts, Action<int> chosen) =>
        new() { Texts = texts, TabSize = new(Inside / texts.Length, Theme.TabHeight), Chosen = chosen };

    /// <summary>A panel along one side of the body.</summary>
    private static Area Sheet(Area body, Edge side, Func<float, float> widthOf)
    {
        var face = new Panel();
        var sheet = new Area(Piece.At(0, 0, face));
        body.Root.Children.Add(sheet.Root);
        body.Fit(size =>
        {
            // A body narrower than the form would give a negative width, hence the floor of 0. The
            // position is that of the centre: in a body 900 wide, the form of 348 goes to -(900 -
            // 348) / 2 = -276 and so covers -450 to -102, flush with the left edge.
            face.Size = sheet.Size = new(MathF.Max(widthOf(size.X), 0), Height);
            sheet.Root.LocalPosition = new((size.X - sheet.Size.X) / (side == Edge.TopLeft ? -2 : 2), 0, 0);
        });
        return sheet;
    }

    private static void PutBlock(Area form, int place, string caption, Component control)
    {
        var y = FirstLine + place * BlockStep;
        form.Put(Edge.TopLeft, Inset, y, RealtimeMatchSceneLayout.Caption(caption, Inside)).Put(Edge.Top, 0, y + CaptionGap, control);
        // Only tab bars get a sunken plate, which shows 2 beyond them on each side.
        if (control is TabBar tabs)
            form.Put(Edge.Top, 0, y + CaptionGap, Piece.At(0, 0, -.5f, new Plate { Size = tabs.Size + new Vector2(4), Tint = Theme.Well }));
    }

    private static void PutRules(Area sheet, RtmPanelRegulation panel)
    {
        // Beside a list, the details begin after its width and an inset on either side; without
        // one they move to the left inset.
        var left = RtmSwitches.HasChoiceOfRules ? ListWidth + 2 * Inset : Inset;
        var top = FirstLine + CaptionGap;
        // PutChoice wants an upper edge, and half a tab higher brings the middle of the first tab
        // level with the name of the rules.
        if (RtmSwitches.HasChoiceOfRules) PutChoice(sheet, top - Theme.TabHeight / 2, panel.Regulations);
        // The name was created with width 0 and gets its real one in Fit; both texts keep at least
        // 1 on a narrow sheet.
        sheet.Put(Edge.TopLeft, Inset, FirstLine, RealtimeMatchSceneLayout.Caption("C_LIVE_RULES", ListWidth))
            .Put(Edge.TopLeft, left, top, panel.RulesName)
            .Put(Edge.TopLeft, left, top + 20, panel.Limits)
            .Fit(size => panel.RulesName.textWidth = panel.Limits.textWidth = MathF.Max(size.X - left - Theme.RowPadding, 1));
    }

    /// <summary>More rules than the sheet has room for are scrolled.</summary>
    private static void PutChoice(Area sheet, float top, TabBar rules)
    {
        var (choice, height) = (Piece.At(0, 0, -1, rules), MathF.Min(rules.Size.Y, ListHeight));
        // A bar that fits is placed directly and needs no list.
        if (rules.Size.Y > height)
        {
            // The ends of a tab and the line around it reach beyond its size.
            var list = new ScrollList { ViewSize = new(ListWidth + 2 * ListMargin, height), ScrollBarDistance = 4 };
            (var rows, choice) = (choice, Piece.At(0, 0, -1, list));
            // The whole bar is one row at its full height, so it scrolls as a piece. By now choice
            // means the list, and the placing below serves both cases.
            rows.Add(new ListItem { Size = rules.Size, IsTouchable = false });
            list.InsertItem(rows);
        }
        // Pieces are placed by their centre, so half the width and half the visible height are
        // added to the corner.
        sheet.Put(Edge.TopLeft, Inset + ListWidth / 2, top + height / 2, choice);
    }
}
