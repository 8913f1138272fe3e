/*
 * Replays what the game asks for when a player opens a screen. Screens holds the requests as data,
 * and All turns each row into one Habit that sends them through Regular.Ask, with a full sign-in
 * added as a last entry. The replies are not used.
 */
using Zel.Network;
using static Zel.Network.Command;

namespace Zel.Tests;

/// <summary>Opening a screen, with all that the game asks for there.</summary>
internal static class ScreenHabits
{
    /// <summary>
    /// The weights add up to 73, and the sign-in below brings 4 more, so the first row takes 12 of
    /// 77 chances here. Queries start with &amp; because they are added to others.
    /// </summary>
    private static readonly (int Weight, (Command Command, string Query)[] Requests)[] Screens =
    [
        (12, [(GetUser, ""), (GetUserTeam, "")]),
        (8, [(GetLeagueMatchStats, ""), (GetLeagueMatchOpponents, "")]),
        (8, [(GetTacticalTrainingStates, "")]),
        (8, [(GetUserBoxItems, "&limit=30&offset=0&filter_type=1"), (GetUserItemStacks, "")]),
        (5, [(GetFriendships, ""), (GetActivity, "")]),
        (4, [(GetCupInfo, ""), (GetNightCupInfo, "")]),
        (4, [(GetLegendInfo, ""), (GetLegendHelpers, ""), (GetLegendUserTeam, "")]),
        (4, [(GetAvailableGachaList, ""), (GetGachaPlayHistories, ""), (GetGachaPlayHistories, "&is_campaign=1")]),
        (3, [(GetFriendCandidates, "&type=1&value=25&cnt=30")]),
        (3, [(GetTradeStatusOfFriend, ""), (TradeNotify, ""), (GetTrade, "")]),
        (2, [(GetGifts, "&limit=100&offset=0")]),
        (2, [(GetItemCombineList, ""), (GetExchangeStatus, "")]),
        (2, [(GetFootballerCenter, "")]),
        (2, [(GetUserBoxHistoryItems, "&page=1"), (GetUserBoxSendHistoryItems, "&page=1&type=2")]),
        (2, [(GetRealtimeMatchUserTeam, ""), (ReflectTournamentResults, "")]),
        (1, [(GetGachaListHistories, "&page=1"), (GetItemGachaHistories, "&page=1")]),
        (1, [(GetUserCupResults, ""), (GetUserNightCupResults, "")]),
        (1, [(GetNickNames, "")]),
        (1, [(GetUserCupHelperSetting, ""), (GetUserLegendHelperSetting, "")]),
    ];

    /// <summary>
    /// Must stay below Screens: static fields are set in the order of the text, and the spread
    /// reads Screens at once.
    /// </summary>
    public static readonly Habit[] All =
    [
        .. Screens.Select(screen => new Habit(screen.Weight, async regular =>
        {
            // One after another, in the order of the row; if one throws, the rest are not sent.
            foreach (var (command, query) in screen.Requests) await regular.Ask(command, query: query);
        })),
        new(4, regular => Rush.SignIn(regular.Player)),
    ];
}
