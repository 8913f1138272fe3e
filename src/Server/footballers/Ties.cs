namespace Zel.Server;

/// <summary>What keeps the footballers of a club from being sold, stored, given or traded, at one moment.</summary>
internal sealed class Ties
{
    /// <summary>The decks of which a club has but one.</summary>
    private static readonly (TeamKind Kind, FootballerInfoType Tie)[] Decks =
        [(TeamKind.Legend, FootballerInfoType.LEGEND_PLAYER), (TeamKind.Live, FootballerInfoType.REALTIME_PLAYER)];

    private readonly Dictionary<long, int> places = [];

    public Ties(Work work, int userId)
    {
        var usual = Teams.Find(work, userId);
        Bench = usual?.subPlayers ?? [];
        Mark(usual, FootballerInfoType.NORMAL_STAMEN, withBench: false);
        foreach (var cup in Teams.CupsOf(work, userId).Where(cup => !Cups.IsOver(work, cup)))
            Mark(Teams.Find(work, userId, TeamKind.Cup, cup), FootballerInfoType.CUP_PLAYER);
        foreach (var (kind, tie) in Decks) Mark(Teams.Find(work, userId, kind), tie);
    }

    /// <summary>The substitutes of the usual line-up, whom that alone does not tie.</summary>
    public IReadOnlyList<long> Bench { get; }

    /// <summary>One bit for each <see cref="FootballerInfoType"/> that holds for him.</summary>
    public int StateOf(OwnedFootballerData footballer) =>
        Of(footballer) | (MayBeGiven(footballer) ? 0 : Bit(FootballerInfoType.PRESENT_NG));

    /// <summary>Whether he is tied. One who only may not be given away is not.</summary>
    public bool Hold(OwnedFootballerData footballer) => Of(footballer) != 0;

    public bool Hold(OwnedFootballerData footballer, FootballerInfoType tie) => (Of(footballer) & Bit(tie)) != 0;

    private static int Bit(FootballerInfoType state) => 1 << ((int)state - 1);

    private static bool MayBeGiven(OwnedFootballerData footballer) => footballer.can_gift != 0
        && (footballer.footballer_type == OwnedFootballerType.Barcode
            || PcFootballerDataManager.Get(footballer.footballer_id).can_gift != 0);

    private int Of(OwnedFootballerData footballer) =>
        places.GetValueOrDefault(footballer.id) | (footballer.trade > 0 ? Bit(FootballerInfoType.TRADE) : 0);

    private void Mark(TeamData? team, FootballerInfoType tie, bool withBench = true)
    {
        if (team == null) return;
        foreach (var id in team.fieldPlayers.Append(team.goalKeeper).Concat(withBench ? team.subPlayers : []))
            places[id] = places.GetValueOrDefault(id) | Bit(tie);
    }
}
