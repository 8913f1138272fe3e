/*
 * Draws one footballer of a proposed change: card, figure, facts, total power and a column of
 * abilities. Show fills in the man and stores his numbers, but writes no ability lines, because
 * their number, spacing and shading depend on the other half. Both halves must therefore have had
 * their Show before CompareWith is called on one of them, which then writes the lines of both. The
 * left half also draws the captions and stripes that the two share.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;
using Zel.PlayerAvatar;
using static Zel.Match.FieldPlayer;

namespace Zel.Club;

/// <summary>
/// One half of the change window: the man at the window's edge, his abilities towards the middle, where both halves share the captions.
/// </summary>
public sealed class ChangeSide(bool isLeft) : Composite
{
    private const string Caption = "C_SELFTRAINING_LABEL_";
    private const float CardX = 346, CardY = 54, FirstLine = 138, Step = 28, ValueX = 140, TotalY = 184;

    /// <summary>
    /// The order is that of the lines in the window, and GetAbilities places a keeper's values by
    /// the same indices. Each name is the end of a text key after Caption, so its spelling has to
    /// match that key.
    /// </summary>
    private static readonly (string Name, parameterIDs Id)[] fieldAbilities =
    [
        ("KICK", parameterIDs.ShotPower), ("HEADING", parameterIDs.Header), ("SPEED", parameterIDs.Speed),
        ("TOUGHNESS", parameterIDs.Toughness), ("STAMINA", parameterIDs.Stamina), ("DECISION", parameterIDs.Agility),
        ("ASIST", parameterIDs.Assist), ("CONTROLL", parameterIDs.Control), ("DEFENSE", parameterIDs.Defense),
        ("COMMAND", parameterIDs.Tactics),
    ];

    private readonly FootballerPreview figure = new() { Height = 232, Turn = isLeft ? -14 : 14 };
    private readonly RarityFace card = RarityFace.Card(1);
    private readonly Label name = TextLine.Centre("", TextStyles.Value, 184), facts = TextLine.Centre("", TextStyles.Label, 184);
    private readonly Label total = TextLine.Centre("", TextStyles.Title, 90);
    private readonly PositionPlate position = new() { Size = new(34, 24) };
    private readonly Stars stars = new() { Side = 14 };
    private readonly Flag flag = new() { Pivot = new(1, .5f) };
    private readonly SceneObject lines = new("Abilities");

    /// <summary>What he shows, line by line; null where a keeper has no such ability.</summary>
    public IReadOnlyList<(string Name, int Value, int Bonus)?> Abilities { get; private set; } = [];
    public int Total { get; private set; }

    private float Sign => isLeft ? -1 : 1;
    private Colour bonusColour;

    /// <summary>
    /// Reads the numbers at once and keeps them: MemberChangeWindow calls this for the newcomer
    /// inside Exchange.Try, and compares only after that has returned.
    /// </summary>
    public void Show(Player player, Kits kits)
    {
        var (power, bonus) = player.GetPower();
        (Total, Abilities, bonusColour) = (power + bonus, GetAbilities(player), Theme.BonusClass(player.GetBonusClass()));
        (name.Text, position.Position) = (player.Name, player.positionCategory.ToString());
        stars.Rarity = card.Rarity = player.rarityCount;
        flag.Nationality = NationalityDataManager.Find(player.nationalityID);
        total.Text = Text(Total);
        // Empty at the highest level, and also where NeededEXP is 0, which would otherwise be a
        // division by zero. 100L makes the product a long, and the division rounds down: 50 of 200
        // gives 25%, 199 of 200 gives 99%.
        var experience = player.CurrentLevel < player.MaxLevel && player.NeededEXP > 0
            ? $"{TextDataManager.Change(Caption + "EXP")} {player.CurrentEXP * 100L / player.NeededEXP}%" : "";
        var level = $"{TextDataManager.Change(Caption + "LV")} {player.CurrentLevel}";
        // Empty facts are dropped, so no separator is left hanging.
        facts.Text = string.Join(" · ", new[] { player.PlayingYear, level, experience }
            .Where(fact => fact.Length > 0));
        figure.Show(player.GetLook(kits)).Play(isLeft ? AnimationId.F_Stand : AnimationId.C_Select);
    }

    /// <summary>Writes the lines of both halves, now that each knows what it is compared with.</summary>
    public void CompareWith(ChangeSide other)
    {
        // Only the total of the half that is called turns green, and only when it is higher; an
        // equal one keeps the plain colour.
        total.textColor = Total > other.Total ? Theme.Success : Theme.Text;
        WriteLines(other);
        other.WriteLines(this);
    }

    protected override IEnumerable<SceneObject> Build()
    {
        // The pieces are set out around the middle of the window, so the sign alone mirrors the
        // halves: the cards stand at -346 and 346. A smaller depth is nearer, which puts the plate
        // at -129 before the figure and the words at -130 before the plate.
        var x = Sign * CardX;
        card.Size = new(196, 364);
        return
        [
            Piece.At(x, CardY, card), Piece.At(x, -30, -1, figure),
            Piece.At(x, -84, -129, new Plate { IsSlanted = false, Size = new(196, 88), Radius = Theme.PanelRadius, Tint = Theme.Well }),
            Piece.At(x - 70, 212, -130, position), Piece.At(x + 87, 212, -130, flag),
            Piece.At(x, -62, -130, name), Piece.At(x, -88, -130, stars), Piece.At(x, -111, -130, facts),
            Piece.At(Sign * ValueX, TotalY + 34, new Label
            {
                Style = TextStyles.Label, textId = isLeft ? "C_TEAM_LABEL_LEAVES" : "C_TEAM_LABEL_COMES", drawAlign = Label.Align.Center,
            }),
            Piece.At(Sign * ValueX, TotalY, total), lines,
        ];
    }

    private void WriteLines(ChangeSide other)
    {
        // Works on a copy of the list, as destroying a line may change the children.
        foreach (var old in lines.Children.ToArray()) old.Destroy();
        // A line stays if either man has the ability: 10 for two field players, 5 for two keepers,
        // 12 for one of each. Both halves find the same lines, so their rows are level.
        var shown = Enumerable.Range(0, Abilities.Count).Where(line => (Abilities[line] ?? other.Abilities[line]) != null).ToArray();
        // Few lines are spread out, many are squeezed into the height of ten: 5 lines get 42 each,
        // 10 get 28, and 12 get 280 / 12, about 23.3.
        var step = Math.Min(Step * (shown.Length < 6 ? 1.5f : 1), Step * 10 / shown.Length);
        foreach (var (row, line) in shown.Index())
        {
            var y = FirstLine - row * step;
            var (own, theirs) = (Abilities[line], other.Abilities[line]);
            if (isLeft)
            {
                // Centred on the window and wide enough for both halves, so one half draws it, on
                // every second row.
                if (row % 2 == 0) Add(0, y, new Plate { IsSlanted = false, Size = new(464, step), Tint = Theme.Panel });
                Add(0, y, TextLine.Centre(TextDataManager.Change(Caption + (own ?? theirs)!.Value.Name), TextStyles.Label, 110));
            }
            // Null does not match the pattern: the caption stands, but this side of the line stays
            // empty.
            if (own is not var (_, value, bonus)) continue;
            // An ability that the other lacks counts as 0. A tie is good enough for both: 70 + 5
            // against 75 + 0 leaves neither value muted.
            var isBetter = value + bonus >= (theirs?.Value + theirs?.Bonus ?? 0);
            var style = TextStyles.ValueSmall with { Colour = isBetter ? Theme.Text : Theme.Muted };
            Add(Sign * ValueX - 2, y, TextLine.Right(Text(value), style, 44));
            if (bonus > 0)
                Add(Sign * ValueX + 4, y, TextLine.Left("+" + Text(bonus), TextStyles.StatusValue with { Colour = bonusColour }, 44));
        }

        // The stripes lie behind the words of both halves.
        void Add(float x, float y, Component piece) => lines.Children.Add(Piece.At(x, y, piece is Plate ? .5f : 0, piece));
    }

    /// <summary>The ten of a field player, then jump and saving.</summary>
    private static (string, int, int)?[] GetAbilities(Player player)
    {
        // Either kind of player yields twelve places, and the same index means the same ability in
        // both; WriteLines relies on this when it reads the two lists side by side.
        if (player is FieldPlayer field)
            return [.. fieldAbilities.Select(it => (it.Name, field.Parameters[(int)it.Id], field.Bonuses[(int)it.Id])), null, null];
        // Whoever is no field player has to be a keeper, or the cast throws. One bonus serves all
        // of a keeper's abilities.
        var keeper = (GoalKeeper)player;
        return
        [
            null, null, null, Of("TOUGHNESS", keeper.Toughness), Of("STAMINA", keeper.Stamina), null, null, null,
            Of("DEFENSE", keeper.Defense),
            null, Of("JUMP", keeper.Jump), Of("SAVING", keeper.Saving),
        ];

        (string, int, int) Of(string name, int value) => (name, value, keeper.gkCoachSysBonus);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
