/*
 * Builds the object tree of the window that spreads points: the footballer on a strip at the left,
 * ability rows to the right, OK and Cancel below. Create needs a window whose Points exist, and
 * subscribes to its Changed event, which refreshes the rows and the count of points left. Clicks
 * go the other way, from a row into the window, which changes Points and raises Changed again.
 */
using System.Globalization;
using Zel.Engine;
using Zel.PlayerAvatar;
using static Zel.Footballers.FootballerSheet;

namespace Zel.Footballers;

internal static class PlayerStatusSetupLayout
{
    private const float Side = 236, Margin = Theme.PanelPadding, Left = Side + Margin, Right = Width - Margin, ColumnGap = 28;
    private const float TopRow = 156, Step = 54, FootLine = 456, OkWidth = 196, CancelWidth = 160, ButtonGap = 16;

    public static SceneObject Create(PlayerStatusSetup window, AvatarInfomation look)
    {
        var points = window.Points;
        // A goalkeeper's rows take the full width; for others two columns share what the gap
        // leaves.
        var rowWidth = points.Footballer.IsGk() ? Right - Left : (Right - Left - ColumnGap) / 2;
        PointRow[] rows = [.. points.Abilities.Select(ability => new PointRow(window, ability, rowWidth))];
        var left = TextLine.Left("", TextStyles.Score, 140);
        // The window raises Changed when it opens, and that fills the label and sets the buttons
        // for the first time, so this must be subscribed before.
        window.Changed += () =>
        {
            foreach (var row in rows) row.Show();
            left.Text = points.m_nPoint.ToString(CultureInfo.InvariantCulture);
            left.textColor = points.m_nPoint > 0 ? Theme.Accent : Theme.Text;
        };

        var cap = TextDataManager.Change("C_SELFTRAINING_LABEL_PT_MAX_PARAM") + points.PARAM_MAX;
        var ok = LabelButton.InDialog("C_COMMON_BUTTON_OK", OkWidth, window.OnButtonClickPlayerStatusSetupOk, ButtonKind.Primary);
        ok.IsWary = true;
        // Pieces are placed by their centre, so half the width comes off, and the overhang too, to
        // keep the slanted end left of Right.
        var okX = Right - OkWidth / 2 - Slant.Overhang(Theme.ButtonHeightInDialog);
        // Rows run down a column first: place / InColumn picks the column and the remainder the
        // line, so the row at place InColumn starts the second column at TopRow. Cancel's centre
        // lies 194 left of OK's: half of both widths plus the gap.
        SceneObject[] pieces =
        [
            Ground(),
            .. Person(points.Footballer, look),
            Caption(Left, 34, "C_SELFTRAINING_LABEL_PT"),
            At(Left, 82, left),
            At(Right, 34, TextLine.Right(cap, TextStyles.Label, 240)),
            .. rows.Select((row, place) =>
                At(Left + place / Ability.InColumn * (rowWidth + ColumnGap), TopRow + place % Ability.InColumn * Step, row)),
            At(okX - (OkWidth + CancelWidth) / 2 - ButtonGap, FootLine,
                LabelButton.InDialog("C_PROFILE_BUTTON_CANCEL", CancelWidth, window.OnButtonClickPlayerStatusSetupCancel)),
            At(okX, FootLine, ok, new EnterKey()),
        ];
        // Left inactive, because PlayerStatusSetup.Open opens the window after this returns.
        return new("Player Status Setup") { ActiveSelf = false, Components = { window, new WindowMotion() }, Children = { pieces } };
    }

    private static IEnumerable<SceneObject> Person(OwnedFootballerData footballer, AvatarInfomation look)
    {
        // commonData must be set; without it the window cannot be built and this throws.
        var person = footballer.commonData!;
        var level = $"{TextDataManager.Change("C_SELFTRAINING_LABEL_LV")} {footballer.level}";
        return
        [
            Bands(person.rarity_id, Side),
            At(Margin, 42, Name(person.name, TextStyles.ValueLarge, Side - 2 * Margin)),
            At(Margin + 21, 86, new PositionPlate { Position = person.position_id.ToString(), Size = new(42, 36) }),
            At(Margin + 54, 86, TextLine.Left(level, TextStyles.ValueSmall, 120)),
            At(Side / 2, 462, new FootballerPreview { Height = 300 }.Show(look)),
        ];
    }
}
