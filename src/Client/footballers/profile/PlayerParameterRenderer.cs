/*
 * Keeps one shared table of texts, indexed by paramIndex, from which each label copies its entry.
 * GetPlayerParameters writes level, experience and points, then the abilities of a keeper or a
 * field player, and last covers what must stay secret. Labels do not follow the table:
 * ShowTheNumber has to be called after each fill. Since the table is static, filling it for
 * another footballer changes what a label shows at its next call.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Match;
using static Zel.Footballers.PlayerParameterRenderer.paramIndex;
using static Zel.Match.FieldPlayer;

namespace Zel.Footballers;

/// <summary>
/// Shows one value of the footballer whom a detail view is about. All such labels share the values: the view fills them once with
/// <see cref="GetPlayerParameters"/> and then lets each label show its own.
/// </summary>
public sealed class PlayerParameterRenderer : Component
{
    // By ability of a field player: its value and its bonus. Tactics never has one.
    private static readonly (parameterIDs Ability, paramIndex Value, paramIndex? Bonus)[] fieldAbilities =
    [
        (parameterIDs.ShotPower, Kick, KickBonus),
        (parameterIDs.Header, Header, HeaderBonus),
        (parameterIDs.Speed, Speed, SpeedBonus),
        (parameterIDs.Toughness, Toughness, ToughnessBonus),
        (parameterIDs.Stamina, paramIndex.Stamina, StaminaBonus),
        (parameterIDs.Agility, Agilty, AgilityBonus),
        (parameterIDs.Assist, Assist, AssistBonus),
        (parameterIDs.Control, Control, ControlBonus),
        (parameterIDs.Defense, Defense, DefenseBonus),
        (parameterIDs.Tactics, Tactics, null),
    ];

    /// <summary>
    /// In the order of the numbers in Fill, which are paired with these by place.
    /// </summary>
    private static readonly paramIndex[] keeperAbilities = [Jump, Toughness, Saving, paramIndex.Stamina, Defense];
    private static readonly paramIndex[] keeperBonuses =
        [GK_DefenseBonus, GK_JumpBonus, GK_SavingBonus, GK_StaminaBonus, GK_ToughnessBonus];

    /// <summary>
    /// GK_ToughnessBonus has to stay the last member of paramIndex, as it sets the length: 28 + 1 =
    /// 29 entries.
    /// </summary>
    private static readonly string[] textData = [.. Enumerable.Repeat("", (int)GK_ToughnessBonus + 1)];

    private static readonly Colour unspent = new(1, .92156863f, .015686275f);

    private Label? fontRenderer;

    public enum paramIndex
    {
        Kick, KickBonus, Header, HeaderBonus, Speed, SpeedBonus, Toughness, ToughnessBonus, Stamina, StaminaBonus, Agilty, AgilityBonus,
        Assist, AssistBonus, Control, ControlBonus, Defense, DefenseBonus, Tactics, Jump, Saving, Level, Exp, AllocatablePt,
        GK_DefenseBonus, GK_JumpBonus, GK_SavingBonus, GK_StaminaBonus, GK_ToughnessBonus,
    }

    public enum statusType
    {
        staus,
        bonus,
    }

    public required paramIndex index { get; init; }

    public statusType statustype { get; init; }

    /// <summary>On the team screen, what an opponent can do stays a secret.</summary>
    public static bool IsSecret(bool isOpponent) => isOpponent && World.Current.Level == GameScene.Team.GetLabel();

    public static void GetPlayerParameters(SceneObject player, bool isOpponent) => GetPlayerParameters(player.Get<Player>()!, isOpponent);

    /// <summary>Takes the values of a footballer, who needs no body for it.</summary>
    public static void GetPlayerParameters(Player footballer, bool isOpponent)
    {
        // A level above the maximum stands alone: 12 of 40 reads 12 / 40, but 41 of 40 reads 41.
        textData[(int)Level] = footballer.CurrentLevel <= footballer.MaxLevel
            ? $"{Text(footballer.CurrentLevel)} / {Text(footballer.MaxLevel)}"
            : Text(footballer.CurrentLevel);
        textData[(int)Exp] = !isOpponent && footballer.CurrentLevel < footballer.MaxLevel ? Experience(footballer) : "";
        textData[(int)AllocatablePt] = isOpponent ? "" : Text(footballer.AllocatablePt);
        // Only entries of his own kind are written; those of the other kind keep the texts of an
        // earlier footballer.
        if (footballer is GoalKeeper keeper) Fill(keeper, isOpponent);
        else if (footballer is FieldPlayer field) Fill(field);
        // Comes last, since it overwrites what Fill has just written.
        if (IsSecret(isOpponent)) Hide(footballer is GoalKeeper);
    }

    /// <summary>Shows the value as it was last taken.</summary>
    public void ShowTheNumber()
    {
        fontRenderer ??= Get<Label>();
        if (fontRenderer is null) return;
        fontRenderer.Text = textData[(int)index];
        // The colour hangs on the text, not on a number: 0 is white, and points left to spend are
        // yellow.
        if (index == AllocatablePt) fontRenderer.textColor = fontRenderer.Text == "0" ? Colour.White : unspent;
    }

    private static void Fill(GoalKeeper keeper, bool isOpponent)
    {
        int[] abilities = [keeper.Jump, keeper.Toughness, keeper.Saving, keeper.Stamina, keeper.Defense];
        foreach (var (value, ability) in keeperAbilities.Zip(abilities))
            textData[(int)value] = Text(ability);
        // A keeper has one bonus, which all five entries repeat, so the order of keeperBonuses
        // does not matter.
        foreach (var bonus in keeperBonuses) textData[(int)bonus] = isOpponent ? "" : Bonus(keeper.gkCoachSysBonus);
    }

    private static void Fill(FieldPlayer field)
    {
        foreach (var (ability, value, bonus) in fieldAbilities)
        {
            textData[(int)value] = Text(field.Parameters[(int)ability]);
            if (bonus is { } place) textData[(int)place] = Bonus(field.Bonuses[(int)ability]);
        }
    }

    private static void Hide(bool isKeeper)
    {
        var secret = TextDataManager.Change("C_PLAYER_WINDOW_OPPONENT_INVAID");
        foreach (var value in isKeeper ? keeperAbilities : fieldAbilities.Select(ability => ability.Value)) textData[(int)value] = secret;
        // Hide runs only for opponents, and Fill has already left a keeper's bonuses empty for
        // them.
        if (isKeeper) return;
        foreach (var (_, _, bonus) in fieldAbilities)
            if (bonus is { } place) textData[(int)place] = "";
    }

    /// <summary>
    /// The product is formed in 64 bits and the division cuts off: 199 of 200 gives 99%. A need of
    /// 0 gives 0% instead of a division by zero.
    /// </summary>
    private static string Experience(Player footballer) =>
        Text(footballer.NeededEXP == 0 ? 0 : (int)(footballer.CurrentEXP * 100L / footballer.NeededEXP)) + "%";

    /// <summary>
    /// A bonus of zero or less leaves its label empty.
    /// </summary>
    private static string Bonus(int bonus) => bonus < 1 ? "" : Text(bonus);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
