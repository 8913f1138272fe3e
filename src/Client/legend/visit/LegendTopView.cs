/*
 * Draws the first view of a visit in one of two states: open, with the captain on the left and the
 * prizes in a column on the right, or shut, with a gate, a lock and a message. PutInto builds both
 * once and sizes them with the page; Show picks one and fills it from the visit. The scene calls
 * UpdateEndSpan in each frame of an open visit to keep the clock going.
 */
using Zel.Engine;
using Zel.Home;
using static Zel.Legend.LegendArt;

namespace Zel.Legend;

/// <summary>The legend with his challenge, the skills to win and the time left; or the shut gate.</summary>
public sealed class LegendTopView
{
    /// <summary>
    /// Middle is a share of the hero's width, used for both the light and the captain, so that he
    /// stands in it at any size. Feet is the height of the floor, and is taken off the captain's
    /// third measure for the same reason.
    /// </summary>
    private const float Inset = Theme.PanelPadding, Column = 400, Inside = Column - 2 * Inset, WellHeight = 68, Feet = 20, Middle = .72f;

    private readonly Area view = new("Top view"), open = new("Open"), shut = new("Shut");
    private readonly LegendCaptain captain = new(376, 432, 216 - Feet);
    private readonly NamedPicture emblem = new() { Sign = "shield", Size = 64 };
    private readonly Label pLegendName =
        Paragraph(TextStyles.SubjectNameInWindow with { LineHeight = 1.12f }, 232, 96, VerticalAlign.Bottom);
    private readonly Label club = Paragraph(TextStyles.RowName with { Colour = Violet }, 232, 48, VerticalAlign.Top);
    private readonly Label pLegendLebel = TextLine.Centre("", TextStyles.Value with { Colour = Theme.OnAccent }, 76);
    private readonly Label pLegendAdvent = TextLine.Left("", TextStyles.Heading, Inside);
    private readonly Label pBarEndSpan = TextLine.Left("", TextStyles.Value, 240);
    private readonly Label lockMessage = TextLine.Centre("", TextStyles.Heading, 860);
    private readonly ItemPicture[] pSkills = [Skill(), Skill(), Skill()];
    /// <summary>
    /// No real value is below 0, so -1 makes the first update write its text.
    /// </summary>
    private long shownSeconds = -1;

    public SceneObject Root => view.Root;

    public void Show(LegendVisit? visit, LegendInfo info)
    {
        // Exactly one of the two is active. A visit that is finished or past counts as shut, just
        // like none.
        open.Root.ActiveSelf = visit is { IsOpen: true };
        shut.Root.ActiveSelf = !open.Root.ActiveSelf;
        if (visit is not { IsOpen: true, Schedule: var schedule })
        {
            // A shut visit with the current schedule's id has been played to its end; the visit
            // before it has another id and gives the closed message.
            lockMessage.SetText(visit?.Schedule.id == info.legend_schedule_id ? "C_LEGEND_LABEL_FINISHED" : "C_LEGEND_LABEL_CLOSED");
            // The gate opens as soon as the player has met who stands before it.
            lockMessage.Object.ActiveSelf = LegendArrival.Of(info, ClientState.Current.Now) is not (LegendNotice.Arrived, _);
            return;
        }
        captain.Show(schedule);
        (pLegendName.Text, club.Text) = (schedule.GetLeaderName() ?? "", schedule.name);
        emblem.Picture = EmblemDataManager.Get(schedule.emblem_id).Icon;
        pLegendLebel.SetText("C_LEGEND_LABEL_LEVEL_NUMBER", info.legend_level == 0 ? "-" : info.legend_level);
        pLegendAdvent.Text = LegendTextDataManager.Format("LEGEND_CHARENGE_NAME", pLegendName.Text);
        foreach (var (well, id) in pSkills.Zip(visit.Circle.GetSkills()))
        {
            // An id of 0 stands for no skill, and its well is hidden.
            well.Object.ActiveSelf = id != 0;
            if (SkillDataManager.Find(id) is { } skill) well.Show(ItemDataManager.Get(skill.item_id).Icon, skill.name, "");
        }
    }

    public void UpdateEndSpan(TimeSpan left)
    {
        // Held at 0 once the time is over, so the clock never shows a negative number.
        var seconds = Math.Max((long)left.TotalSeconds, 0);
        // Called every frame, but the text is only built when the second changes.
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        // Hours are not cut into days: 3725 seconds give 1, 2 and 5, and two days give 48 hours.
        pBarEndSpan.Text = LegendTextDataManager.Format("RETURN_LEGEND", seconds / 3600, seconds / 60 % 60, seconds % 60);
    }

    public void PutInto(Area body)
    {
        var (hero, prizes) = (Hero(), Prizes());
        // The hero is narrower than the page by the column and a gap, so moving its middle left by
        // half of that puts it flush with the left side. The prizes stand half a column in from
        // the right.
        open.Put(Edge.Middle, -(Column + Theme.PanelGap) / 2, 0, hero.Root).Put(Edge.Right, Column / 2, 0, prizes.Root);
        BuildGate();
        view.Put(Edge.Middle, 0, 0, open.Root).Put(Edge.Middle, 0, 0, shut.Root);
        body.Put(Edge.Middle, 0, 0, Root).Fit(size =>
        {
            // The hero gets what the column leaves, and no less than 0.
            open.Size = shut.Size = size;
            (hero.Size, prizes.Size) = (size with { X = MathF.Max(size.X - Column - Theme.PanelGap, 0) }, size with { X = Column });
        });
    }

    private Area Hero()
    {
        var light = new Floodlight { Middle = Middle, BandWidth = 58, Floor = Feet, Radius = Theme.PanelRadius };
        var man = Piece.At(0, 0, -2, captain);
        return new Area("Hero").Put(Edge.Middle, 0, 0, Piece.At(0, 0, light))
            .Put(Edge.Bottom, 0, Feet, man)
            .Put(Edge.TopLeft, Inset + 32, Inset + 32, emblem)
            .Put(Edge.Left, Inset, 14, pLegendName)
            .Put(Edge.Left, Inset, -66, club)
            .Put(Edge.BottomLeft, Inset + 46, Inset + 20, new Plate { Size = new(84, 40), Tint = Violet })
            .Put(Edge.BottomLeft, Inset + 46, Inset + 20, Piece.At(0, 0, -2, pLegendLebel))
            .Fit(size => (light.Size, man.LocalPosition) = (size, man.LocalPosition with { X = size.X * (Middle - .5f) }));
    }

    private Area Prizes()
    {
        var panel = new Panel();
        var area = new Area("Prizes").Put(Edge.Middle, 0, 0, Piece.At(0, 0, panel)).Fit(size => panel.Size = size)
            .Put(Edge.TopLeft, Inset, 38, pLegendAdvent)
            .Put(Edge.TopLeft, Inset, 78, TextLine.Left(TextDataManager.Change("C_LEGEND_LABEL_SKILLS"), TextStyles.Label, Inside))
            .Put(Edge.BottomLeft, Inset + 12, 38, new Icon { Symbol = "clock", Tint = Violet })
            .Put(Edge.BottomLeft, Inset + 36, 38, pBarEndSpan);
        foreach (var (i, skill) in pSkills.Index())
        {
            // The wells start at 134 from the top and follow each other at their own height plus
            // two row gaps.
            var y = 134 + i * (WellHeight + 2 * Theme.RowGap);
            area.Put(Edge.Top, 0, y, new Panel { Size = new(Inside, WellHeight), Fill = Theme.Well })
                .Put(Edge.TopLeft, Inset + 8, y, Piece.At(0, 0, -2, skill));
        }
        return area;
    }

    private void BuildGate()
    {
        // The leaves meet 30 above the middle, where the wheel and the lock sit. Each has its
        // pivot on that seam and grows away from it: at a height of 600 the upper leaf gets 270
        // and the lower 330.
        foreach (var side in (int[])[1, -1])
        {
            var leaf = new Gate { IsUpper = side > 0, Pivot = new(.5f, side > 0 ? 0 : 1) };
            shut.Put(Edge.Middle, 0, 30, Piece.At(0, 0, leaf))
                .Fit(size => leaf.Size = size with { Y = MathF.Max(size.Y / 2 - side * 30, 0) });
        }
        shut.Put(Edge.Middle, 0, 30, new Wheel { Size = new(216) })
            .Put(Edge.Middle, 0, 30, Piece.At(0, 0, -2, new Icon { Symbol = "lock", Size = new(60), Tint = Gold }))
            .Put(Edge.Bottom, 0, 56, lockMessage);
    }

    private static ItemPicture Skill() => new() { Side = 44, NameWidth = Inside - 80 };

    /// <summary>
    /// Placed by the middle of its left side. The name fills its box from the bottom and the club
    /// from the top, so they stay 8 apart however many lines the name has.
    /// </summary>
    private static Label Paragraph(TextStyle style, float width, float height, VerticalAlign align) =>
        new() { Style = style, textWidth = width, textHeight = height, VerticalAlign = align, Pivot = new(0, .5f) };
}
