using Zel.Network;

namespace Zel;

/// <summary>What one screen leaves for another. Whoever reads a one-shot flag clears it.</summary>
public sealed partial class GameStateManager
{
    public enum RepresentationType
    {
        TOP,
        FRIENDSELECT,
        DISPATCH,
        CHANGE,
    }

    /// <summary>The friends open on their invitations.</summary>
    public static bool IsJumpInvite { get; set; }

    /// <summary>The items open on the emblems.</summary>
    public static bool IsJumpItemEmblem { get; set; }

    /// <summary>Where the items lead back to after something bought was used at once.</summary>
    public static GameScene SceneJumpToShop { get; set; } = GameScene.Kind;

    /// <summary>The in-box shows a new player how he gets his first bonus.</summary>
    public static bool IsFirstBonus { get; set; }

    /// <summary>These were shown in this session.</summary>
    public static bool IsCheckMemory { get; set; }
    public static bool IsCheckCampaign { get; set; }
    public static bool IsCheckTopWebView { get; set; }

    /// <summary>A match was started and is not saved yet.</summary>
    public static bool IsStartGame { get; set; }

    /// <summary>The matches that earlier sessions have left unfinished, until the next of their kind begins.</summary>
    public static List<BrokenMatch> BrokenMatches { get; set; } = [];

    /// <summary>What the server had booked when this session began: the last of it may not have been shown.</summary>
    public static List<string> BookedTransactions { get; set; } = [];

    /// <summary>Which deck the line-up screen is about.</summary>
    public static bool IsDeckSignUp { get; set; }
    public static bool IsLegendDeck { get; set; }
    public static bool IsLegendMatch { get; set; }
    public static bool IsRealtimeMatchDeck { get; set; }
    public static bool IsRealtimeMatchDeckRegulationCheck { get; set; }
    public static bool IsRealtimeMatchDeckShowRemainTime { get; set; }
    public static bool IsRealtimeMatchTeamEdit { get; set; }

    /// <summary>A rematch costs no stamina.</summary>
    public static bool IsRealtimeMatchRematch { get; set; }

    /// <summary>The live room in which the club sits, null for none.</summary>
    public static string? RealtimeMatchRoomSessionId { get; set; }
    public static TimeSpan RealtimeMatchFixedLeftTime { get; set; }
    public static RegulationInfo RealtimeMatchRegulationInfo { get; private set; } = new();
    public static TournamentRegulation RealtimeMatchTournamentRegulation { get; set; } = new();

    /// <summary>The regulation that limits nothing, -1 before the first session.</summary>
    public static int RealtimeRegulationTypeLimitless { get; private set; } = -1;
    public static bool isLinkedLobi { get; set; }

    /// <summary>How the cup scenes are entered.</summary>
    public static RepresentationType CurrentRepresentationType { get; set; }

    /// <summary>The tab on which the helpers of legend missions open.</summary>
    public static RepresentationType CurrentLegendMissionTabType { get; set; }

    /// <summary>The scouting opens its shop.</summary>
    public static bool m_jumpToZelPointShop { get; set; }

    /// <summary>What the club gets for coming back today; null once it was shown.</summary>
    public static LoginBonus? BonusData { get; set; }

    /// <summary>The stamp card and the one before it, and whether today brought a stamp.</summary>
    public static UserContinuousLoginBonusData? UserContinuousLoginBonusData { get; set; }
    public static UserContinuousLoginBonusData? PreviousUserContinuousLoginBonusData { get; set; }
    public static bool IsNewStamp { get; set; }

    public static void UpdateRealtimeRegulationTypeLimitless() =>
        RealtimeRegulationTypeLimitless = GameConstantDataManager.Get("VK_REALTIME_MATCH_LIMITLESS_REGULATION_ID").intValue;

    /// <summary>Sets the rules of a live match back to those of an open room.</summary>
    public static void ClearTournamentRegulation()
    {
        var row = RealtimeMatchRegulationDataManager.Get(1);
        RealtimeMatchRegulationInfo = new()
        {
            min_level = row.min_level,
            max_level = row.max_level,
            max_rarities = row.max_rarities,
            deck_cost = row.deck_cost,
            barcode_enable = 0,
            legend_enable = 0,
            barcode_only = 0,
            limit_time = 0,
        };
        RealtimeMatchTournamentRegulation = TournamentRegulation.Of(row);
    }

    private static void ResetFlags()
    {
        IsJumpInvite = IsJumpItemEmblem = IsFirstBonus = IsStartGame = false;
        IsCheckMemory = IsCheckCampaign = IsCheckTopWebView = false;
        SceneJumpToShop = GameScene.Kind;
        (BrokenMatches, BookedTransactions) = ([], []);
    }
}
