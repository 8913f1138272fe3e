/*
 * Builds the two cup pieces in the right column of the top page: the main cup panel, with its
 * award place and Go button, and the night cup's row below it. Each method makes its labels first,
 * then hands the same instances to the panel component that fills them and to the children that
 * show them. TopSceneLayout afterwards finds the components by type, and "Award place" and "Go" by
 * name, so a rename here must be made there too.
 */
using Zel.Engine;
using static Zel.Home.TopPiece;

namespace Zel.Home;

internal static class CupPanelLayout
{
    /// <summary>
    /// ColumnHeight is the depth at which the column's button row ends: TopButtonsLayout starts
    /// that row, 66 high, at 468 - 66 = 402. The banners of the left half are placed by it too.
    /// </summary>
    public const float Width = 458, Height = 318, NightHeight = 60, ColumnHeight = 468;

    private const float Padding = Theme.PanelPadding;
    /// <summary>
    /// What remains beside the award window once both paddings and one gap are taken off.
    /// </summary>
    private const float TextWidth = Width - 2 * Padding - AwardWindowLayout.Width - Theme.PanelGap;

    public static SceneObject Create()
    {
        var (info, schedule, caption) = (
            new Label
            {
                Style = TextStyles.SkillName, textWidth = TextWidth, textHeight = 82, Pivot = new(0, 1), VerticalAlign = VerticalAlign.Top,
            },
            Text(TextStyles.Label, TextWidth), Text(TextStyles.Label, TextWidth));
        var (value, clock) = (Number(TextStyles.Rank), new Countdown());
        return new("Cup")
        {
            Components =
            {
                new CupPanel { m_labelCupInfo = info, m_labelCupSchedule = schedule, Caption = caption, Value = value, Clock = clock },
                clock,
                new Entrance(),
            },
            Children =
            {
                At(Width / 2, Height / 2, new Panel { Size = new(Width, Height) }),
                At(Padding, 22, info),
                At(Padding, 0, schedule),
                At(Padding, 133, caption),
                At(Padding - 2, 190, value),
                new SceneObject("Award place") { LocalPosition = new(Width - Padding - AwardWindowLayout.Width, -20, 0) },
                new SceneObject("Go")
                {
                    LocalPosition = new(Padding + 104, -270, 0),
                    Components =
                    {
                        new LabelButton
                        {
                            Kind = ButtonKind.Primary, Size = new(198, Theme.ButtonHeight), textId = "C_TOP_BUTTON_CUP",
                        },
                        new EnterKey(),
                    },
                },
            },
        };
    }

    public static SceneObject CreateNightCup()
    {
        // This row's origin is its centre, not its upper left corner, so x runs from -229 to 229
        // and the moon lies at 34 - 229 = -195.
        const float Middle = NightHeight / 2;
        var info = Text(TextStyles.Label, 320);
        return new("Night cup")
        {
            LocalPosition = new(Width / 2, -Height - Theme.PanelGap - Middle, 0),
            Components =
            {
                new NightCupPanel { nightLabelCupInfo = info },
                new RowFace(),
                new LabelButton { Size = new(Width, NightHeight) },
                new Entrance { Delay = .05f },
            },
            Children =
            {
                new SceneObject("Words")
                {
                    Children =
                    {
                        At(34 - Width / 2, 0, new Icon { Symbol = "moon-stars", Size = new(28), Tint = Theme.LegendStamina }),
                        At(62 - Width / 2, -10, Text(TextStyles.RowName, 300, "C_MENUBAR_LABEL_NIGHTREPRESENTATIONGAME")),
                        At(62 - Width / 2, 11, info),
                        At(Width / 2 - 30, 0, new Icon { Symbol = "chevron-right", Tint = Theme.Muted }),
                    },
                },
            },
        };
    }
}
