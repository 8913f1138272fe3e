using Zel.Network;

namespace Zel;

/// <summary>What the server told about the club. Screens read it here and change it here.</summary>
public sealed partial class GameStateManager
{
    public static readonly GameStateParam<UserData> UserData = GameStateParam.Of(
        (ended, closed) => new MessageGetUser(ended, closed), message => message.UserData, ClubRecord.Adopt);

    /// <summary>Holds the one number of days on which the club was here.</summary>
    public static readonly GameStateParam<List<int>> TotalLoginData = GameStateParam.Of(
        (ended, closed) => new MessageGetUser(ended, closed), message => message.TotalLoginCount);

    /// <summary>The club's own line-up.</summary>
    public static readonly GameStateParam<TeamData> TeamData = GameStateParam.Of(
        (ended, closed) => new MessageGetUserTeam(ended, closed), message => message.TeamData);

    /// <summary>By owned id.</summary>
    public static readonly GameStateParam<Dictionary<long, OwnedFootballerData>> OwnedFootballerData = GameStateParam.Of(
        (ended, closed) => new MessageGetUserTeam(ended, closed), message => message.OwnedFootballers);

    /// <summary>The formations that the club has learned.</summary>
    public static readonly GameStateParam<List<int>> FomationData = GameStateParam.Of(
        (ended, closed) => new MessageGetUserTeam(ended, closed), message => message.Formations);

    /// <summary>Footballers made from barcodes, by their id.</summary>
    public static readonly GameStateParam<Dictionary<int, PitchwrightData>> PitchwrightData = GameStateParam.Of(
        (ended, closed) => new MessageGetPitchwrights(ended, closed), message => message.Pitchwrights);

    /// <summary>By the training's id.</summary>
    public static readonly GameStateParam<Dictionary<int, TrainingTeamState>> TrainingTeamState = GameStateParam.Of(
        (ended, closed) => new MessageGetTacticalTrainingStates(ended, closed), message => message.States);

    public static readonly GameStateParam<Dictionary<int, LeagueMatchState>> LeagueMatchState = GameStateParam.Of(
        (ended, closed) => new MessageGetLeagueMatchStats(ended, closed), message => message.States);

    public static readonly GameStateParam<List<LeagueMatchHistory>> LeagueMatchHistory = GameStateParam.Of(
        (ended, closed) => new MessageGetLeagueMatchStats(ended, closed), message => message.Histories);

    /// <summary>By the item's id.</summary>
    public static readonly GameStateParam<Dictionary<int, ItemStack>> ItemStack = GameStateParam.Of(
        (ended, closed) => new MessageGetUserItemStacks(ended, closed), message => message.ItemStacks, ClubRecord.AdoptStacks);

    public static readonly GameStateParam<CupInfo> CupInfo = GameStateParam.Of(
        (ended, closed) => new MessageGetCupInfo(ended, closed), message => message.InfoData);

    public static readonly GameStateParam<NightCupInfo> NightCupInfo = GameStateParam.Of(
        (ended, closed) => new MessageGetNightCupInfo(ended, closed), message => message.InfoData);

    public static readonly GameStateParam<LegendInfo> LegendInfo = GameStateParam.Of(
        (ended, closed) => new MessageGetLegendInfo(ended, closed), message => message.InfoData);

    private static readonly GameStateParamManager[] holders =
    [
        UserData, TotalLoginData, TeamData, OwnedFootballerData, FomationData, PitchwrightData, TrainingTeamState, LeagueMatchState,
        LeagueMatchHistory, ItemStack, CupInfo, NightCupInfo, LegendInfo,
    ];

    /// <summary>The decks registered for competitions, null without one.</summary>
    public static TeamData? _CupTeamData { get; set; } = new();
    public static TeamData? _LegendTeamData { get; set; } = new();
    public static TeamData? _RealtimeMatchTeamData { get; set; } = new();

    /// <summary>The server may have booked a change that never arrived here.</summary>
    public static bool IsClubInDoubt { get; set; }

    /// <summary>Lets a reply's record of the club replace the held one, with the badges; a reply without one changes nothing.</summary>
    public static void AdoptUser(UserData? user)
    {
        if (user is not null) UserData.UpdateData(user);
    }

    /// <summary>Fetches club, squad, stacks and matches anew, and tells whether all of them came.</summary>
    public static void RefreshClub(Action<bool> ended, Message.CallbackErrorDialog? errorClosed = null) => ClubRecord.Refresh(
        isFresh =>
        {
            IsClubInDoubt &= !isFresh;
            ended(isFresh);
        },
        errorClosed);

    public static bool IsCupDeckSignUp() => _CupTeamData != null;

    public static bool IsLegendDeckSignUp() => _LegendTeamData != null;

    public static bool IsRealtimeMatchDeckSignUp() => _RealtimeMatchTeamData != null;

    /// <summary>The number of the cup that takes registrations, 0 for none.</summary>
    public static int getCupDeckCupNumber() =>
        CupInfo.Value?.getRagistationCup() is { registration: 1 } schedule ? schedule.cup_number : 0;
}
