/*
 * Builds the scene objects of a footballer's profile at fixed places on the sheet. Create makes
 * the window with its left half only; Facts puts together the right half from Values, Skills and
 * either the lender or the foot. Nothing is kept between calls: the pieces are made from the
 * ProfileSubject as it is at that moment, so after a change the facts have to be built anew. The
 * ability numbers and the experience figure are built empty and wait for ShowNumbers, while power,
 * level, bonuses and meters get their values as they are built.
 */
using System.Globalization;
using Zel.Club;
using Zel.Engine;
using Zel.Match;
using static Zel.Footballers.FootballerSheet;
using static Zel.Footballers.PlayerParameterRenderer;

namespace Zel.Footballers;

internal static class ProfileLayout
{
    public const float FootLine = 456, ButtonWidth = 220;

    /// <summary>
    /// Right is the end of the second column. Keeper rows, right-aligned texts and the foot button
    /// are all measured from it, so a change to the columns moves them together. LevelLeft starts
    /// 40 before the second column, not on it.
    /// </summary>
    private const float Right = FirstColumn + ColumnStep + ColumnWidth, LevelLeft = FirstColumn + ColumnStep - 40, LevelWidth = 170;
    private const float CaptionLine = 34, SkillsLine = 348, BonusWidth = 38, SignSide = 18;

    private static readonly Colour meterFill = Colour.Mix(Theme.Text, Theme.Muted, .35f);

    /// <summary>
    /// The window comes back inactive. The pieces are appended to window.Sheet, so a second call
    /// for the same window would put a second ground, portrait and close button there.
    /// </summary>
    public static SceneObject Create(PlayerInformationWindow window)
    {
        window.Sheet.Children.Add([Ground(), .. Portrait(window.Subject), CloseButton(window.CloseTheWindow)]);
        return new("Player Information Window")
        {
            ActiveSelf = false,
            Components = { window, new WindowMotion() },
            Children = { window.Sheet },
        };
    }

    /// <summary>The left half.</summary>
    public static IEnumerable<SceneObject> Portrait(ProfileSubject subject)
    {
        var player = subject.Player;
        // Person is given this record and not the player, so a fact that the portrait needs has to
        // be copied here; fields that are not set keep their defaults.
        var person = new CommonFootballerData
        {
            name = player.Name,
            playing_year = player.PlayingYear,
            position_id = player.positionCategory,
            rarity_id = player.rarityCount,
            nationalityData = NationalityDataManager.Find(player.nationalityID)!,
        };
        var pieces = Person(person, subject.Look);
        return subject.IsFromBarcode ? pieces.Append(At(70, 124, new Icon { Symbol = "barcode", Size = new(30) })) : pieces;
    }

    /// <summary>Says that he can't be given away where the foot has no room for it; beside his head, which may have high hair.</summary>
    public static SceneObject PresentNote(ProfileSubject subject) =>
        At(390, 109, TextLine.Right(subject.PresentNote, TextStyles.Label with { Colour = Theme.Text }, 140));

    /// <summary>The right half, which changes as he learns.</summary>
    public static SceneObject Facts(PlayerInformationWindow window)
    {
        var subject = window.Subject;
        // A man with a lender gets the lender's name and button in place of the foot, so neither
        // the note about giving him away nor the button for points is built for him.
        SceneObject[] pieces =
        [
            .. Values(subject),
            .. Skills(subject),
            .. subject.Lender is { } lender
                ? Lender(lender, window.OnClickAffiliationButton)
                : Foot(subject, window.OnClickStatusSetupButton),
        ];
        return new("Facts") { Children = { pieces } };
    }

    /// <summary>Power, level and abilities.</summary>
    public static IEnumerable<SceneObject> Values(ProfileSubject subject) =>
    [
        .. Power(subject),
        .. Level(subject),
        .. Ability.Of(subject.Player is GoalKeeper).Select((ability, place) => Row(subject, ability, place)),
    ];

    /// <summary>Fills in the numbers of the values, once they stand in the world.</summary>
    public static void ShowNumbers(SceneObject values, ProfileSubject subject)
    {
        // This goes before the loop: the renderers hold only an index and no subject, so the
        // numbers of this footballer must be laid down before they are shown.
        GetPlayerParameters(subject.Player, subject.IsOpponent);
        foreach (var renderer in values.GetAllInChildren<PlayerParameterRenderer>()) renderer.ShowTheNumber();
    }

    private static IEnumerable<SceneObject> Power(ProfileSubject subject)
    {
        var (power, bonus) = subject.Player.GetPower();
        var (text, style) = (power.ToString(CultureInfo.InvariantCulture), TextStyles.SubjectName with { Size = 64 });
        yield return Caption(FirstColumn, CaptionLine, "C_FOOTBALLER_LABEL_POWER", LevelWidth);
        yield return At(FirstColumn, 76, TextLine.Left(text, style, LevelWidth));
        // The bonus has no fixed place but follows the measured width of the number, 8 behind it,
        // so the text and style measured here must be the ones that are drawn.
        yield return At(FirstColumn + TextLayout.Width(text, style) + 8, 92, Bonus(subject, bonus, TextStyles.Value));
    }

    private static IEnumerable<SceneObject> Level(ProfileSubject subject)
    {
        var (player, style) = (subject.Player, TextStyles.ValueLarge);
        var level = player.CurrentLevel.ToString(CultureInfo.InvariantCulture);
        yield return Caption(LevelLeft, CaptionLine, "C_FOOTBALLER_LABEL_LEVEL", LevelWidth);
        yield return At(LevelLeft, 61, TextLine.Left(level, style, 60));
        // Beyond his maximum only the level is written: 50 of 50 gives "50 / 50", while 52 of 50
        // gives "52" alone.
        if (player.CurrentLevel <= player.MaxLevel)
            yield return At(
                LevelLeft + TextLayout.Width(level, style) + 7, 61,
                TextLine.Left($"/ {player.MaxLevel}", style with { Colour = Theme.Muted }, 80));
        // For an opponent the list ends here, without meter, caption or experience.
        if (subject.IsOpponent) yield break;

        var isAtTop = player.CurrentLevel >= player.MaxLevel;
        // The top is tested first, so at the maximum level the meter is full whatever his
        // experience. A NeededEXP of 0 gives an empty meter instead of a division by zero. The
        // cast keeps the fraction: 30 of 120 is .25, where whole numbers would give 0.
        var share = isAtTop ? 1 : player.NeededEXP == 0 ? 0 : (float)player.CurrentEXP / player.NeededEXP;
        var meter = new MeterFace { Size = new(LevelWidth, Theme.MeterHeightOfLevel), Fill = Theme.Accent };
        yield return At(LevelLeft + LevelWidth / 2, 92, meter, new MeterFilling { Value = share });
        var (caption, width) = isAtTop ? ("C_SELFTRAINING_LABEL_LVMAX", 72) : ("C_SELFTRAINING_LABEL_EXP", 32);
        yield return Caption(LevelLeft + LevelWidth + 12, 92, caption, width);
        yield return At(Right, 92, TextLine.Right("", TextStyles.Label, 38), new PlayerParameterRenderer { index = paramIndex.Exp });
    }

    private static SceneObject Row(ProfileSubject subject, Ability ability, int place)
    {
        // A keeper's row runs across both columns, so his abilities have to fit into the first: a
        // place of InColumn or more would start in the second and run past Right.
        var width = subject.Player is GoalKeeper ? Right - FirstColumn : ColumnWidth;
        // When the subject is secret the ability is not even read: value and bonus are both 0,
        // which leaves the meter empty.
        var (value, bonus) = subject.IsSecret ? default : ability.ValueOf(subject.Player);
        var meter = new MeterFace
        {
            Size = new(width, Theme.MeterHeightInTable), Fill = meterFill, BonusFill = Theme.BonusClass(subject.Player.GetBonusClass()),
        };

        // The meter has room for a bonus on top of the best that he can become.
        var full = subject.Top * 1.1f;
        var (column, line) = Math.DivRem(place, Ability.InColumn);
        var shown = new PlayerParameterRenderer { index = ability.Entry };
        return At(FirstColumn + column * ColumnStep, FirstRow + line * RowStep, new SceneObject(ability.Word)
        {
            Children =
            {
                Piece.At(0, 0, TextLine.Left(ability.Name, TextStyles.Body, 120)),
                Piece.At(width - BonusWidth, 0, TextLine.Right("", TextStyles.Value, 48), shown),
                Piece.At(width - BonusWidth + 5, -2, Bonus(subject, bonus, TextStyles.StatusValue)),
                Piece.At(width / 2, -17, meter, new MeterFilling { Value = value / full, Bonus = bonus / full }),
            },
        });
    }

    /// <summary>It shimmers for what an own field player gains by his place.</summary>
    private static Component[] Bonus(ProfileSubject subject, int bonus, TextStyle style)
    {
        var text = new TextDrawing { Style = style with { Colour = Colour.White }, Pivot = new(0, .5f) };
        var indicator = new BonusValueIndicator { bonusText = text, Enabled = !subject.IsOpponent && subject.Player is FieldPlayer };
        // A negative bonus is shown as 0, so a loss does not appear as one.
        indicator.Show(subject.IsSecret ? 0 : Math.Max(bonus, 0), subject.Player.GetBonusClass());
        return [text, indicator];
    }

    public static IEnumerable<SceneObject> Skills(ProfileSubject subject)
    {
        yield return Caption(FirstColumn, SkillsLine, "C_SELFTRAINING_LABEL_SKILL", 100);
        if (subject.PlaceName is { Length: > 0 } place)
        {
            // The name is measured so that its caption can end 8 before it, however long it is.
            var width = TextLayout.Width(place, TextStyles.Body) + 1;
            yield return At(Right, SkillsLine, TextLine.Right(place, TextStyles.Body, width));
            yield return At(
                Right - width - 8, SkillsLine, TextLine.Right(TextDataManager.Change("C_PROFILE_LABEL_PLACE"), TextStyles.Label, 140));
        }
        // Slots count from 0 here but SkillBallSlot counts from 1, so a value of 1 marks slot 0,
        // and 0 matches no slot.
        for (var slot = 0; slot < CommonFootballerData.SKILL_COUNT; slot++)
            yield return Skill(slot, subject.Player.GetSkillNameByIndex(slot), hasBall: subject.SkillBallSlot == slot + 1);
    }

    private static SceneObject Skill(int slot, string name, bool hasBall)
    {
        // A ball takes 18 + 6 = 24 from the width of the name, and the name moves right by half of
        // that, 12.
        var (well, room) = (SkillWell(slot, SkillsLine + 38), hasBall ? SignSide + 6 : 0);
        var (style, width) = (SkillStyle, SkillWidth - 12 - room);
        if (name.Length == 0) (name, style) = ("–", style with { Colour = Theme.Faint });
        well.Children.Add(Piece.At(room / 2, 0, -1, SkillName(name, style, width)));
        if (hasBall)
        {
            // Ball and name are centred as a pair, 6 apart: a name 100 wide lies from -38 to 62,
            // and the ball's middle is (18 - 24 - 100) / 2 = -53, so it covers -62 to -44. The
            // smaller width counts, as the name is given no more room than that.
            var ball = new Icon { Symbol = "ball-football", Size = new(SignSide), Tint = Theme.Accent };
            well.Children.Add(Piece.At((SignSide - room - MathF.Min(TextLayout.Width(name, style), width)) / 2, 0, -1, ball));
        }
        return well;
    }

    private static IEnumerable<SceneObject> Foot(ProfileSubject subject, Action assign)
    {
        yield return At(FirstColumn, FootLine, TextLine.Left(subject.PresentNote, TextStyles.Label, ColumnWidth));
        // Points is 0 without a record, so for men of other clubs there is no button, and the note
        // above is empty too.
        if (subject.Points == 0) yield break;

        var button = new LabelButton
        {
            Kind = ButtonKind.Primary, Size = new(ButtonWidth, Theme.ButtonHeightInDialog), Clicked = assign,
            Text = TextDataManager.Format(subject.Points == 1 ? "C_PROFILE_BUTTON_POINT" : "C_PROFILE_BUTTON_POINTS", subject.Points),
        };
        yield return FootButton("Assign points", button, new EnterKey());
    }

    private static IEnumerable<SceneObject> Lender(UserData club, Action show) =>
    [
        Caption(FirstColumn, FootLine - 12, "C_PROFILE_LABEL_LENDER"),
        At(FirstColumn, FootLine + 11, TextLine.Left(club.club_name, TextStyles.RowName, ColumnWidth), new Abridged()),
        FootButton("Lender", LabelButton.InDialog("C_PROFILE_BUTTON_LENDER", ButtonWidth, show)),
    ];

    /// <summary>
    /// Half the width is taken off because the place is that of the button's middle, and the
    /// overhang so that its slanted edge stays within Right.
    /// </summary>
    public static SceneObject FootButton(string name, params Component[] button) => At(
        Right - ButtonWidth / 2 - Slant.Overhang(Theme.ButtonHeightInDialog), FootLine, new SceneObject(name) { Components = { button } });
}
