using System.Globalization;
using Zel.Engine;
using Zel.Footballers;

namespace Zel;

/// <summary>The pieces of a footballer's window: who he is at the left, what he can at the right.</summary>
internal static class FootballerDetailLayout
{
    private const float Width = 920, Height = 504, LeftWidth = 420;
    private const float FigureHeight = 323, FeetY = 446;
    private const float ColumnWidth = 213, ColumnStep = 239, FirstColumn = 444, FirstRow = 130, RowStep = 39;
    private const float SkillsTop = 362, SkillWidth = 145, SkillHeight = 40, SkillStep = 153.5f;
    private const float MostOfAnAbility = 99;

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
                new SceneObject("Window") { Components = { new WindowFace { Size = new(Width, Height), HasBands = false } } },
                At(Width - 44, 38, new LabelButton { Icon = "x", Size = new(Theme.HitMinimum), Clicked = popup.OnClickClose }),
            },
        };
    }

    public static IEnumerable<SceneObject> Person(PcFootballerData footballer)
    {
        var face = RarityFace.Profile(footballer.rarity_id);
        face.Pivot = new(0, 1);
        return
        [
            At(0, 0, face, -.5f),
            At(LeftWidth / 2, FeetY, new FootballerPreview { Height = FigureHeight }.Show(FootballerLook.Of(footballer, number: 1))),
            At(70, 62, new PositionPlate { Position = footballer.position_id.ToString(), Size = new(76, 68) }),
            Text(133, 46, footballer.name, TextStyles.SubjectNameInWindow, 264),
            At(134, 84, new Stars { Rarity = footballer.rarity_id, Side = 22, Pivot = new(0, .5f) }),
            At(47, 470, new Flag { Nationality = footballer.nationalityData }),
            Text(73, 470, footballer.nationalityData.name, TextStyles.Body, 190),
            Text(390, 470, footballer.playing_year, TextStyles.Body, 120, Label.Align.Right),
        ];
    }

    /// <summary>Power and level above the abilities, and the heading of the skills.</summary>
    public static IEnumerable<SceneObject> Headings(int before, int after, int topLevel)
    {
        var power = new SceneObject("Power") { LocalPosition = Place(FirstColumn, 72, -1) };
        Change(power, before, after, TextStyles.SubjectName, TextStyles.Title, 0, isRightAligned: false);
        return
        [
            Text(FirstColumn, 29, TextDataManager.Change("C_FOOTBALLER_LABEL_POWER"), TextStyles.Label, ColumnWidth),
            power,
            Text(FirstColumn + ColumnStep, 29, TextDataManager.Change("C_FOOTBALLER_LABEL_LEVEL"), TextStyles.Label, ColumnWidth),
            Text(FirstColumn + ColumnStep, 64, $"1/{topLevel}", TextStyles.ValueLarge, ColumnWidth),
            Text(FirstColumn, SkillsTop - 18, TextDataManager.Change("C_SELFTRAINING_LABEL_SKILL"), TextStyles.Label, ColumnWidth),
        ];
    }

    /// <summary>A named value with its meter, on one of ten places in two columns.</summary>
    public static SceneObject Value(int place, string name, int before, int after)
    {
        var row = new SceneObject(name)
        {
            LocalPosition = Place(FirstColumn + place % 2 * ColumnStep, FirstRow + place / 2 * RowStep, -1),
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
        return row;
    }

    /// <param name="next">what takes the skill's place; null when it stays</param>
    public static SceneObject Skill(int place, string name, string? next)
    {
        var skill = new SceneObject("Skill")
        {
            LocalPosition = Place(FirstColumn + SkillWidth / 2 + place * SkillStep, SkillsTop + 20, -1),
            Components =
            {
                new Plate { IsSlanted = false, Tint = Theme.Well, Radius = Theme.ControlRadius, Size = new(SkillWidth, SkillHeight) },
            },
            Children = { Name(0, name, next is null ? Theme.Text : Theme.Muted) },
        };
        if (next is null) return skill;
        skill.Children.Add(Arrow(0, -34, "arrow-down", Theme.Success));
        skill.Children.Add(Name(-60, next, Theme.Success));
        return skill;

        static SceneObject Name(float y, string text, Colour colour)
        {
            var style = TextStyles.Body with { Colour = colour };
            var label = new Label { Style = style, Text = text, textWidth = SkillWidth - 16, drawAlign = Label.Align.Center };
            return new("Name") { LocalPosition = new(0, y, -1), Components = { label } };
        }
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

    private static SceneObject Text(float x, float y, string text, TextStyle style, float width, Label.Align align = Label.Align.Left) =>
        At(x, y, new Label
        {
            Style = style, Text = text, drawAlign = align,
            textWidth = width, textHeight = style.Size * style.LineHeight, Pivot = new(align == Label.Align.Right ? 1 : 0, .5f),
        });

    private static SceneObject At(float x, float y, Component piece, float z = -1) =>
        new(piece.GetType().Name) { LocalPosition = Place(x, y, z), Components = { piece } };

    /// <summary>From the upper left corner of the window.</summary>
    private static System.Numerics.Vector3 Place(float x, float y, float z) => new(x - Width / 2, Height / 2 - y, z);
}
