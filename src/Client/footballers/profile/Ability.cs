using Zel.Match;
using Zel.Network;
using static Zel.Footballers.PlayerParameterRenderer;

namespace Zel.Footballers;

/// <summary>One of the twelve abilities, as the profile and the points window name and read it.</summary>
/// <param name="Word">Ends the key of its name.</param>
/// <param name="Place">Among the twelve, in the order of the tables.</param>
/// <param name="Entry">Its value among the shared texts of a detail view.</param>
/// <param name="Ask">Writes points for it into the request.</param>
internal sealed record Ability(string Word, int Place, paramIndex Entry, Action<AssignBonusPointsParameter, int> Ask)
{
    public const int Count = 12;

    /// <summary>So many stand below each other.</summary>
    public const int InColumn = 5;

    private static readonly Ability toughness = new("TOUGHNESS", 3, paramIndex.Toughness, (wish, points) => wish.toughness = points);
    private static readonly Ability defense = new("DEFENSE", 7, paramIndex.Defense, (wish, points) => wish.defense = points);
    private static readonly Ability stamina = new("STAMINA", 9, paramIndex.Stamina, (wish, points) => wish.stamina = points);

    private static readonly Ability[] ofFieldPlayers =
    [
        new("KICK", 0, paramIndex.Kick, (wish, points) => wish.kick = points),
        new("HEADING", 1, paramIndex.Header, (wish, points) => wish.heading = points),
        new("SPEED", 2, paramIndex.Speed, (wish, points) => wish.speed = points),
        toughness,
        stamina,
        new("DECISION", 4, paramIndex.Agilty, (wish, points) => wish.finish = points),
        new("ASIST", 5, paramIndex.Assist, (wish, points) => wish.assist = points),
        new("CONTROLL", 6, paramIndex.Control, (wish, points) => wish.control = points),
        defense,
        new("COMMAND", 8, paramIndex.Tactics, (wish, points) => wish.strategy = points),
    ];

    private static readonly Ability[] ofKeepers =
    [
        new("JUMP", 10, paramIndex.Jump, (wish, points) => wish.jump = points),
        toughness,
        new("SAVING", 11, paramIndex.Saving, (wish, points) => wish.saving = points),
        stamina,
        defense,
    ];

    public string Name => TextDataManager.Change("C_SELFTRAINING_LABEL_" + Word);

    /// <summary>Those that a position uses, column by column.</summary>
    public static IReadOnlyList<Ability> Of(bool isKeeper) => isKeeper ? ofKeepers : ofFieldPlayers;

    public int ValueOf(OwnedFootballerData footballer) => PlayerFilling.GetAbilities(footballer.dynamicData!)[Place];

    /// <summary>What he can, and what his place and his side add.</summary>
    public (int Value, int Bonus) ValueOf(Player player)
    {
        if (player is FieldPlayer field)
        {
            var id = (int)FieldPlayer.parameterIDs.ShotPower + Place;
            return (field.Parameters[id], field.Bonuses[id]);
        }
        var keeper = (GoalKeeper)player;
        int[] values = [keeper.Jump, keeper.Toughness, keeper.Saving, keeper.Stamina, keeper.Defense];
        return (values[Array.IndexOf(ofKeepers, this)], keeper.gkCoachSysBonus);
    }
}
