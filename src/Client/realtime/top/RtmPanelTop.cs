/*
 * Runs the top panel: SetUpPanel shows the holdings and then either starts the opening or, when
 * tournaments are closed, covers the place of the cards. The click handlers pass through Act,
 * which cuts a running opening short before doing the deed. The campaign appears when the opening
 * ends, or at once if there is none to play. Quick match asks for a room and enters it, and opens
 * a room of its own when there is none to enter.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Home;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The ways into a tournament, with what the club holds and the week's campaign.</summary>
public sealed class RtmPanelTop : RtmPanel
{
    public required NewsView newsView { get; init; }

    public required RtmOpening Opening { get; init; }

    public required ItemPicture Coins { get; init; }
    public required ItemPicture Tickets { get; init; }

    public required SceneObject Campaign { get; init; }
    public required Label AchievementName { get; init; }
    public required Label AchievementState { get; init; }
    public required MeterFace Achievement { get; init; }

    /// <summary>Lies over the cards while live tournaments are closed.</summary>
    public required SceneObject GrayOut { get; init; }

    public override void SetUpPanel()
    {
        Coins.Show(ItemDataManager.Get(LiveRules.Coin), GameStateManager.HaveItemStack(LiveRules.Coin));
        Tickets.Show(ItemDataManager.Get(LiveRules.Ticket), GameStateManager.HaveItemStack(LiveRules.Ticket));
        (Campaign.ActiveSelf, GrayOut.ActiveSelf) = (false, !RealtimeMatchScene.isTournamentOpen);
        // Start calls challengeCampaign after the last step, or straight away when the opening was
        // played before. When closed, hiding the button is enough, since sign and words are its
        // children.
        if (RealtimeMatchScene.isTournamentOpen) Opening.Start(challengeCampaign);
        else foreach (var card in Opening.Cards) card.Button.ActiveSelf = false;
    }

    public void OnClickQuickMatch() => Act(MsgGetQuickMatchInfo);

    public void OnClickCreateTournament() => Act(() => Scene.BringIn(PanelId.Panel_Regulation));

    public void OnClickJoinTournament() => Act(() => Scene.BringIn(PanelId.Panel_KeyInput));

    public void OnClickHelp() => Act(() => newsView.Open(Settings.Instance.Current.REALTIME_HELP_TOURNAMENT ?? ""));

    public void OnClickCampaign() => Act(() => newsView.Open(Settings.Instance.Current.REALTIME_CAMPAIGN_INFORMATION ?? ""));

    public void OnClickExchange() => Act(() => GameStateManager.GotoScene(GameScene.Exchange));

    /// <summary>
    /// The regulation is cleared before the scene changes, so the line-up does not open with that
    /// of an earlier tournament.
    /// </summary>
    public void OnClickTeamSignUp() => Act(() =>
    {
        GameStateManager.ClearTournamentRegulation();
        RealtimeMatchScene.GotoLineUp(isEdit: false);
    });

    public override void OnClickBack() => Act(RealtimeMatchScene.GotoHome);

    private void Act(Action deed) => Push(() =>
    {
        // While the news is open a press does nothing, and a running opening plays on.
        if (newsView.isOpen) return;
        // The opening comes to the campaign last.
        if (RtmOpening.effectStatus == RtmOpening.EffectStatus.PLAYING) ShowCampaign();
        // Has to follow the check above, because Stop ends the PLAYING status. Stop does not call
        // challengeCampaign, so a waiting success text is kept for the next time the panel is set
        // up.
        Opening.Stop();
        deed();
    });

    private void challengeCampaign()
    {
        ShowCampaign();
        // With another dialog up, the text is left in place for a later set-up. It is emptied only
        // once shown, so it is told one time.
        if (RealtimeMatchScene.CampaignSuccessText.Length == 0 || DialogManager.Instance.IsExistAppliDialo) return;
        DialogManager.Instance.CallDefaulSuccesseDialog(RealtimeMatchScene.CampaignSuccessText);
        RealtimeMatchScene.CampaignSuccessText = "";
    }

    private void ShowCampaign()
    {
        // An id without a campaign leaves the strip hidden, as SetUpPanel set it.
        if (RealtimeMatchCampaignSchedulesDataManager.Find(RealtimeMatchScene.CampaignId) is not { } campaign) return;
        var progress = RealtimeMatchScene.UserCampaignProgress;
        (Campaign.ActiveSelf, AchievementName.Text) = (true, campaign.campaign_goal_text);
        // The table's text takes the progress as {0} and the goal as {1}.
        AchievementState.Text =
            string.Format(CultureInfo.InvariantCulture, campaign.campaign_achievement_text, progress, campaign.goal_achievement_cnt);
        // The cast keeps the fraction: 3 of 5 fills .6 of the meter, where whole numbers would
        // give 0.
        Achievement.Value = (float)progress / campaign.goal_achievement_cnt;
    }

    /// <summary>A room may fill up before the club is in; then it asks for the next.</summary>
    private void MsgGetQuickMatchInfo()
    {
        // Regulation, stake and privacy are set here for both outcomes; createRealtimeMatchRoom
        // relies on them and adds only the name and size.
        GameStateManager.ClearTournamentRegulation();
        (Info.regulationType, Info.betItemCount, Info.isPrivate) = (LiveRules.QuickRegulation, LiveRules.QuickStake, false);
        Guard.Fetch(
            done => new MessageGetRealtimeQuickMatchInfo(done),
            reply =>
            {
                Info.IntRoomKey = reply.Response!.room_key;
                // The key must be in Info before entering. If the room has shut, the whole request
                // starts again; if the club is barred, it opens a room instead.
                new RoomEntrance(Scene, Guard).MsgEnterRoom(shut: _ => MsgGetQuickMatchInfo(), barred: createRealtimeMatchRoom);
            },
            handle: reply =>
            {
                // Having no room is an expected answer and leads to a new one. Any other status
                // returns false and is not dealt with here.
                if (reply.StatusCode != StatusCode.NO_QUICK_MATCH_ROOMS) return false;
                createRealtimeMatchRoom();
                return true;
            });
    }

    /// <summary>
    /// Call only after MsgGetQuickMatchInfo has filled in the rest of Info.
    /// </summary>
    private void createRealtimeMatchRoom()
    {
        (Info.roomName, Info.teamCount) = (RoomEntrance.DefaultName, LiveRules.QuickSize.Clubs());
        new RoomEntrance(Scene, Guard).CreateRoom(isPlaying: true);
    }
}
