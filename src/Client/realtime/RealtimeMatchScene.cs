using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Live tournaments: eight panels, and what they all know about the player's room.</summary>
public sealed class RealtimeMatchScene : Component
{
    /// <summary>The watches that run from the last reply on, so that countdowns go on between two.</summary>
    public const string SW_ID_REALTIME_MATCH = "RealtimeMatch", SW_ID_REALTIME_MATCH_ROOM_BROWSER = "RealtimeMatchRoomBrowser";

    private readonly RequestGuard guard;

    public RealtimeMatchScene() => guard = new(this);

    public enum PanelId
    {
        Panel_Top,
        Panel_Regulation,
        Panel_BetItem,
        Panel_KeyInput,
        Panel_RoomBrowser,
        Panel_Room,
        Panel_Tournament,
        Panel_Match,
    }

    /// <summary>False once the server has said that live tournaments are closed.</summary>
    public static bool isTournamentOpen { get; set; } = true;

    /// <summary>The week's campaign, 0 for none, and what is still to be told of it.</summary>
    public static int CampaignId { get; set; }
    public static int UserCampaignProgress { get; set; }
    public static string CampaignSuccessText { get; set; } = "";

    public InfoDescription InfoDesc { get; } = new();

    public required PanelManager PanelManager { get; init; }

    /// <summary>Dark grass, behind all panels but the first.</summary>
    public required SceneObject Ground { get; init; }

    public PanelId? PrevPanel { get; private set; }

    public static void GotoHome() => GameStateManager.GotoScene(GameScene.Top);

    /// <summary>Opens the team screen for the live deck, which is checked against the present rules.</summary>
    /// <param name="isEdit">It speaks of changing the deck, not of signing one up.</param>
    public static void GotoLineUp(bool isEdit)
    {
        GameStateManager.IsRealtimeMatchDeck = GameStateManager.IsRealtimeMatchDeckRegulationCheck = true;
        (GameStateManager.IsRealtimeMatchDeckShowRemainTime, GameStateManager.IsRealtimeMatchTeamEdit) = (false, isEdit);
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }

    public void BringIn(PanelId id)
    {
        PrevPanel = PanelManager.CurrentPanel is null ? null : (PanelId)PanelManager.CurrentIndex;
        Ground.ActiveSelf = id != PanelId.Panel_Top;
        PanelManager.BringIn((int)id);
        PanelManager.CurrentPanel!.Get<RtmPanel>()!.SetUpPanel();
    }

    /// <summary>Fetches deck, coins, tickets and campaign.</summary>
    /// <param name="done">Hears whether the server was reached; after any other failure the sign-in follows.</param>
    public void MsgGetUserTeam(Action<bool> done)
    {
        GameStateManager._RealtimeMatchTeamData = null;
        guard.Fetch<MessageGetRealtimeMatchUserTeam>(
            answer => new MessageGetRealtimeMatchUserTeam(answer, InfoDesc.roomSessionId ?? ""),
            reply =>
            {
                Take(reply.Response!);
                done(true);
            },
            failed: RtmPanel.OnLostLine(() => done(false)),
            handle: reply =>
            {
                if (reply.StatusCode != StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE) return false;
                isTournamentOpen = false;
                done(true);
                return true;
            });
    }

    /// <summary>Forgets the room, and goes on with what the club holds now that its stake is settled.</summary>
    public void ClearTo(PanelId panel)
    {
        InfoDesc.roomSessionId = null;
        MsgGetUserTeam(isReached =>
        {
            InfoDesc.Initialize();
            if (isReached) BringIn(panel);
            else GotoHome();
        });
    }

    protected override void OnCreate()
    {
        GameStateManager.ClearTournamentRegulation();
        StopWatch.Start(SW_ID_REALTIME_MATCH);
        isTournamentOpen = true;
    }

    private void Take(ResponseGetRealtimeMatchUserTeam reply)
    {
        // The points of a match that broke off are back.
        GameStateManager.AdoptUser(reply.user);
        GameStateManager._RealtimeMatchTeamData = reply.user_team;
        InfoDesc.isTeamEntry = reply.user_team != null;
        GameStateManager.ModifyItemStack(LiveRules.Coin, reply.rt_bet_cnt);
        GameStateManager.ModifyItemStack(LiveRules.Ticket, reply.rt_reward_cnt);
        (CampaignId, UserCampaignProgress) = (reply.campaign_id, reply.user_campaign_progress);
        if (reply.campaign_success_flag == 1)
            CampaignSuccessText = RealtimeMatchCampaignSchedulesDataManager.Find(CampaignId)?.campaign_success_text ?? "";
    }
}
