using System.Globalization;
using Zel.Engine;
using static Zel.Footballers.FootballerSheet;

namespace Zel;

/// <summary>The pieces of a footballer's window: who he is at the left, what he can at the right.</summary>
internal static class FootballerDetailLayout
{
    private const float SkillsTop = 362, MostOfAnAbility = 99;

    [Template("Popup/FOOTBALLER_DETAIL")]
    private static SceneObject Build()
    {
        var popup = new FootballerDetailPopup();
        return new("Popup")
        {
            Components = { popup, new WindowMotion() },
            Children =
            {
                new SceneObject("Shade") { LocalPosition = new(0, 0, 1), Components = { new Shade() } },
                Ground(),
                CloseButton(popup.OnClickClose),
            },
        };
    }

    /// <summary>Power and level above the abilities, and the heading of the skills.</summary>
    public static IEnumerable<SceneObject> Headings(int before, int after, int topLevel, int level = 1)
    {
        var power = At(FirstColumn, 76, new SceneObject("Power"));
        Change(power, before, after, TextStyles.SubjectName, TextStyles.Title, 0, isRightAligned: false);
        return
        [
            Caption(FirstColumn, 34, "C_FOOTBALLER_LABEL_POWER"),
            power,
            Caption(FirstColumn + ColumnStep, 34, "C_FOOTBALLER_LABEL_LEVEL", 160),
            At(FirstColumn + ColumnStep, 68, TextLine.Left($"{level} / {topLevel}", TextStyles.ValueLarge, 120)),
            Caption(FirstColumn, SkillsTop - 18, "C_SELFTRAINING_LABEL_SKILL"),
        ];
    }

    /// <summary>A named value with its meter, on one of ten places in two columns.</summary>
    public static SceneObject Value(int place, string name, int before, int after)
    {
        var row = new SceneObject(name)
        {
            Children =
            {
                Line(0, 0, name, TextStyles.Body),
                new SceneObject("Meter")
                {
                    LocalPosition = new(ColumnWidth / 2, -16, 0),
                    Components =
                    {
                        new MeterFace
                        {
                            Size = new(ColumnWidth, Theme.MeterHeightInTable),
                            Value = Math.Min(before, after) / MostOfAnAbility,
                            Bonus = Math.Abs(after - before) / MostOfAnAbility,
                            BonusFill = after > before ? Theme.Success : Theme.DangerText,
                        },
                    },
                },
            },
        };
        Change(row, before, after, TextStyles.ValueSmall, TextStyles.ValueSmall, ColumnWidth, isRightAligned: true);
        return At(FirstColumn + place % 2 * ColumnStep, FirstRow + place / 2 * RowStep, row);
    }

    /// <param name="next">what takes the skill's place; null when it stays</param>
    public static SceneObject Skill(int place, string name, string? next)
    {
        var skill = SkillWell(place, SkillsTop + SkillHeight / 2);
        skill.Children.Add(Name(0, name, next is null ? Theme.Text : Theme.Muted));
        if (next is null) return skill;
        skill.Children.Add(Arrow(0, -34, "arrow-down", Theme.Success));
        skill.Children.Add(Name(-60, next, Theme.Success));
        return skill;

        static SceneObject Name(float y, string text, Colour colour) =>
            Piece.At(0, y, -1, SkillName(text, SkillStyle with { Colour = colour }, SkillWidth - 12));
    }

    /// <summary>The value, or the old one, an arrow and the new one.</summary>
    private static void Change(SceneObject row, int before, int after, TextStyle style, TextStyle oldStyle, float x, bool isRightAligned)
    {
        var (now, then) = (after.ToString(CultureInfo.InvariantCulture), before.ToString(CultureInfo.InvariantCulture));
        var (nowWidth, thenWidth, gap) = (TextLayout.Width(now, style), TextLayout.Width(then, oldStyle), 26f);
        if (before == after) (thenWidth, gap) = (0, 0);
        else style = style with { Colour = after > before ? Theme.Success : Theme.DangerText };
        var left = isRightAligned ? x - nowWidth - gap - thenWidth : x;
        row.Children.Add(Line(left + thenWidth + gap, 0, now, style));
        if (before == after) return;
        row.Children.Add(Line(left, 0, then, oldStyle with { Colour = Theme.Muted }));
        row.Children.Add(Arrow(left + thenWidth + gap / 2, 0, "arrow-right", Theme.Muted));
    }

    private static SceneObject Arrow(float x, float y, string symbol, Colour colour) =>
        new("Arrow") { LocalPosition = new(x, y, 0), Components = { new Icon { Symbol = symbol, Size = new(18), Tint = colour } } };

    private static SceneObject Line(float x, float y, string text, TextStyle style) =>
        new(text) { LocalPosition = new(x, y, 0), Components = { new TextDrawing { Text = text, Style = style, Pivot = new(0, .5f) } } };
}
