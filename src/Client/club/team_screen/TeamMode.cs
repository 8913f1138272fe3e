using Zel.Match;
using Zel.Network;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Club;

/// <summary>Which of a club's four line-ups the team screen is about, and all that follows from it.</summary>
public sealed class TeamMode
{
    public static readonly TeamMode Usual = new()
    {
        Title = "C_MENUBAR_LABEL_TEAM",
        Stored = () => GameStateManager.TeamData.Value,
        Keep = record => GameStateManager.TeamData.UpdateData(record),
        Limit = DeckLimit.OfMatch,
        Save = (done, record) => new MessageSaveUserTeam(done, record),
        Saved = () => TextDataManager.Change("C_TEAM_MESSAGE_CONFIRM_SAVED"),
    };

    public static readonly TeamMode Cup = new()
    {
        Rules = Kind.RepresentationGame,
        Title = "C_TEAM_TITLE_CUP",
        Prefix = "CUP_",
        Stored = () => GameStateManager._CupTeamData,
        Keep = record => GameStateManager._CupTeamData = record,
        Limit = () => OpenCup is { } cup ? DeckLimit.OfCup(cup) : DeckLimit.OfMatch(),
        Save = (done, record) =>
        {
            record.SetCupNumber(OpenCup!.cup_number);
            return new MessageSaveUserTeam(done, record, OpenCup.cup_number);
        },
        Saved = () => TextDataManager.Change("C_CUP_DECK_SIGN_UP_COMPLETE"),
        Closed = () => TextDataManager.Change("C_CUP DECK_SIGN_UP_ERROR"),
        Unsaved = () => TextDataManager.Change("C_CUP_RETURN DECK_SIGN_UP"),
    };

    public static readonly TeamMode Legend = new()
    {
        Rules = Kind.LegendMission,
        Title = "C_TEAM_TITLE_LEGEND",
        Prefix = "LEGEND_",
        Stored = () => GameStateManager._LegendTeamData,
        Keep = record => GameStateManager._LegendTeamData = record,
        Limit = DeckLimit.OfMatch,
        Save = (done, record) => new MessageSaveLegendUserTeam(done, record),
        Saved = () => LegendTextDataManager.Change("C_LEGEND_DECK_SIGN_UP_COMPLETE"),
        Closed = () => LegendTextDataManager.Change("LEGEND DECK_SIGN_UP_ERROR"),
        Unsaved = () => LegendTextDataManager.Change("C_LEGEND_RETURN_DECK_SIGN_UP"),
    };

    public static readonly TeamMode Live = new()
    {
        Rules = Kind.RealtimeMatch,
        Title = "C_TEAM_TITLE_LIVE",
        Prefix = "REALTIME_",
        Stored = () => GameStateManager._RealtimeMatchTeamData,
        Keep = record => GameStateManager._RealtimeMatchTeamData = record,
        Limit = () => GameStateManager.IsRealtimeMatchDeckRegulationCheck
            ? DeckLimit.OfRealtimeMatch(GameStateManager.RealtimeMatchTournamentRegulation)
            : new() { max_legend = int.MaxValue },
        Save = (done, record) => new MessageSaveRealtimeMatchUserTeam(done, GameStateManager.RealtimeMatchRoomSessionId ?? "", record),
        Saved = () => TextDataManager.Change(
            GameStateManager.IsRealtimeMatchTeamEdit ? "C_REALTIME_MATCH_DECK_EDIT_COMPLETE" : "C_REALTIME_MATCH_DECK_SIGN_UP_COMPLETE"),
        Unsaved = () => TextDataManager.Change("C_REALTIME_MATCH_RETURN_DECK_SIGN_UP"),
    };

    private static readonly TeamMode[] decks = [Cup, Legend, Live];

    /// <summary>The matches that the line-up is for; null for the usual one.</summary>
    public Kind? Rules { get; private init; }
    public required string Title { get; init; }

    /// <summary>Of the settings that keep its super substitutes.</summary>
    public string Prefix { get; private init; } = "";

    /// <summary>The record as the game holds it, and how it takes a new one.</summary>
    public required Func<TeamData?> Stored { get; init; }
    public required Action<TeamData> Keep { get; init; }

    /// <summary>What it must keep to before it is sent, and the request that sends it.</summary>
    public required Func<DeckLimit> Limit { get; init; }
    public required Func<Message.Callback, TeamData, Message> Save { get; init; }

    /// <summary>What the player reads when it is saved, when its competition takes no more, and before he gives up his changes.</summary>
    public required Func<string> Saved { get; init; }
    public Func<string>? Closed { get; private init; }
    public Func<string>? Unsaved { get; private init; }

    /// <summary>The cup that a deck would be signed up for.</summary>
    public static CupScheduleData? OpenCup => GameStateManager.CupInfo.Value?.getRagistationCup();

    /// <summary>The mode of a match, else the one that the last scene asked for. Its request is used up.</summary>
    public static TeamMode Take(TheGame? game)
    {
        var asked = GameStateManager.IsDeckSignUp ? Cup : GameStateManager.IsLegendDeck ? Legend :
            GameStateManager.IsRealtimeMatchDeck ? Live : Usual;
        GameStateManager.IsDeckSignUp = GameStateManager.IsLegendDeck = GameStateManager.IsRealtimeMatchDeck = false;
        return game == null ? asked : Array.Find(decks, deck => deck.Rules == game.matchType) ?? Usual;
    }

    /// <summary>A copy of the line-up to begin with. Without a deck, and in a cup that registers none, that is the usual one.</summary>
    public TeamData Open(TheGame? game)
    {
        var isOpenCup = this == Cup && game != null && CupScheduleDataManager.Get(game.cup_schedule_id).registration != 1;
        var deck = this != Usual && !isOpenCup && Stored() is { user_footballer_id_keeper: not null } stored ? stored : null;
        var record = (deck ?? Usual.Stored() ?? throw new InvalidOperationException("the club has no line-up")).Clone();
        if (deck != null || (this != Usual && game == null)) record.ParamToWorkDeck(trade_out: true);
        else record.AfterSetupTradeOut();
        return record;
    }
}
