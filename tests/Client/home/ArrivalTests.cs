/*
 * Plays the notices that follow a login, from bonuses and the stamp card over campaigns to the
 * legend and the cups. The constructor fills the static state of GameStateManager and uses
 * AlwaysOpen to decide which table rows are running; Dispose loads those tables anew. NameOf waits
 * for the notice on show and names it, and Close answers it by key or click. The class is also the
 * server: Send notes each request and can fail like a broken line, while TopPage plays the page
 * that the notices need.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Tests;

public sealed class ArrivalTests : IHttp, IDisposable
{
    /// <summary>
    /// Ids of rows in three different tables, which is why they may be equal.
    /// </summary>
    private const int Cup = 1, NightCup = 1, Legend = 1;

    private readonly GameStage stage = new();
    private readonly AlwaysOpen periods = new();
    private readonly List<string> told = [];
    private readonly List<string> requests = [];
    private bool isLineBroken;

    public ArrivalTests()
    {
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), this);
        NetworkDefine.SetSeverURL(NetworkStage.Server);
        _ = GameStateManager.Instance;
        // Campaigns of types 9 and 12 run and the others are over, so two campaign headlines are
        // expected.
        periods.Set(CampaginSchedulesDataManager.Instance, CampaginSchedulesDataManager.AllData, row => row.campaign_type is 9 or 12);
        periods.Set(CupScheduleDataManager.Instance, CupScheduleDataManager.AllData, row => row.id == Cup);
        periods.Set(NightCupScheduleDataManager.Instance, NightCupScheduleDataManager.AllData, row => row.id == NightCup);
        // Tutorial and mission board are both over, so neither should come between the notices;
        // TopPage throws if the board is started after all.
        GameStateManager.UserData.Value = new()
        {
            tutorial = TutorialState.COMPLETION, level = 30, hometown_id = 1, tutorial2 = { progress = Tutorial2State.PROGRESS.END },
        };
        GameStateManager.CupInfo.Value = new()
        {
            current_cup_schedule_id = Cup, current_cup_result = { cup_number = Cup, group_number = [5, 0, 0, 0] },
        };
        GameStateManager.NightCupInfo.Value = new()
        {
            current_night_cup_schedule_id = NightCup, current_night_cup_result = { cup_number = NightCup, group_number = 2 },
        };
        // Item 3 is told as friend points, five of them. 10,005,056 is told as footballer 5056,
        // what remains after 10,000,000 is taken off.
        GameStateManager.BonusData = new() { isBonus = true, friendPoint = 30, item_id = [3, 10_005_056], item_amount = [5, 1] };
        GameStateManager.UserContinuousLoginBonusData = new() { level_id = 1, day_num = 2, status = 1 };
        GameStateManager.IsNewStamp = true;
        GameStateManager.IsCheckCampaign = false;
        stage.World.Add(new("Top") { Components = { new TopPage() } });
    }

    public void Dispose() => periods.Dispose();

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Notices_come_one_by_one_and_leave_the_hands_free(bool isByKey, bool isLineBroken)
    {
        this.isLineBroken = isLineBroken;
        // Lies beneath the notices. The click on it at the end shows that nothing covers the page
        // any more.
        var button = stage.AddButton();
        GameStateManager.StartLoginBonusDialog();
        while (NameOf() is { } notice)
        {
            told.Add(notice);
            // A notice that does not close would keep the loop going for ever, so it fails at the
            // twentieth and lists what was told.
            Assert.True(told.Count < 20, string.Join('\n', told));
            Close(isByKey);
        }
        var captain = PcFootballerDataManager.Get(LegendScheduleDataManager.GetData(Legend)!.captain_id);
        var nightCup = NightCupScheduleDataManager.GetData(NightCup, 0)!;
        // The order is part of the test: 30 points from the bonus, 5 from the first item, the
        // footballer, the stamp card, two campaigns, the legend, the night cup and the cup.
        string[] expected =
        [
            TextDataManager.Format("C_LOGINBONUS_GET_FRIEND_POINT", 30), TextDataManager.Format("C_LOGINBONUS_GET_FRIEND_POINT", 5),
            TextDataManager.Format("C_LOGINBONUS_GET_ITEM", PcFootballerDataManager.Get(5056).name, 1),
            "stamp card", "Double experience in training", "Cup week: match drinks are cheaper",
            LegendTextDataManager.Format("LEGEND_MESSAGE_MISSION_START", captain.name),
            TextDataManager.Format("C_NIGHT_CUP_MESSAGE_CUP_OPENING_DIALOG", nightCup.GetCupName(false)),
            TextDataManager.Format("C_CUP_MESSAGE_CUP_OPENING_DIALOG", CupScheduleDataManager.Get(Cup).GetCupName(false)),
        ];
        // A broken line holds no notice back; one message about the connection comes after all the
        // others.
        Assert.Equal(isLineBroken ? [.. expected, TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT")] : expected, told);
        // The legend is asked for again after its notice was saved as seen. When that saving fails
        // the question is left out, but save_user is still sent.
        string[] afterTelling = isLineBroken ? [] : ["get_legend_info"];
        Assert.Equal(["save_legend_entry_viewed", .. afterTelling, "save_user"], requests);
        Assert.Equal(Cup, GameStateManager.UserData.Value!.notified_cup_schedule_id);
        Assert.True(stage.Click(button.Button));
        Assert.True(EscapeHandler.Instance.IsEmpty());
        Assert.Empty(stage.Errors);

        // The first round has marked everything as told, so the same call now brings nothing.
        GameStateManager.StartLoginBonusDialog();
        Assert.Null(NameOf());
    }

    [Fact]
    public void A_next_cup_asks_for_a_line_up_once_and_only_clubs_that_may_play()
    {
        // With no cup running, the next cup alone can bring a notice.
        periods.Set(CupScheduleDataManager.Instance, CupScheduleDataManager.AllData, _ => false);
        var next = CupScheduleDataManager.AllData.First(phase => phase.registration == 1);
        GameStateManager.CupInfo.Value = new() { next_cup_schedule_id = next.id };
        GameStateManager._CupTeamData = null;
        GameStateManager.StartCupCommonDialog();
        // The text on show has to be the beginning of the table's text and need not be all of it.
        Assert.StartsWith(NameOf()!, TextDataManager.Change("C_CUP_DECK_SIGN_UP_INFOMATION"));
        DialogManager.Instance.DestroyAppliDialog();
        // Team data that is there, even with nothing filled in, keeps the dialog away.
        GameStateManager._CupTeamData = new();
        GameStateManager.StartCupCommonDialog();
        Assert.Null(NameOf());
    }

    Task<HttpReply> IHttp.Send(HttpCall call)
    {
        requests.Add(new Uri(call.Url).AbsolutePath.Split('/')[^1]);
        // Thrown after the request was noted, so failed requests count in the expected list too.
        if (isLineBroken) throw new IOException("the line broke");
        // The reply bears the time of the stage's own world, so server and client agree. The
        // offset is in seconds: one hour ahead of UTC is sent as 3600.
        var now = new DateTimeOffset(stage.World.LocalNow);
        var time = now.ToString("yyyyMMdd HHmmss", CultureInfo.InvariantCulture);
        return Task.FromResult(new HttpReply(200, $$"""{"time":"{{time}}","gmt_offset":"{{now.Offset.TotalSeconds}}","result_code":0}"""));
    }

    /// <summary>
    /// Lets time pass, so each call moves the game on. It looks for a system dialog, then the stamp
    /// card, then a campaign, and null ends the loop of the caller.
    /// </summary>
    private string? NameOf()
    {
        // Nobody reads one in less, and a double click would close only the first.
        stage.Wait(.5f);
        return stage.World.Find<SystemDialog>()?.pageMessage
            ?? (stage.World.Find<ContinuousLoginBonusDialog>() != null ? "stamp card" : null)
            ?? Campaign()?.Headline.Text;
    }

    /// <summary>The campaign notice that is to be seen; each needs a moment to appear.</summary>
    private CampaignInfoDialog? Campaign()
    {
        if (stage.World.Find<CampaignInfoDialog>() is not { } dialog) return null;
        stage.Wait(2);
        return dialog;
    }

    /// <summary>
    /// The stamp card gets 3.2 seconds before it is answered. The click looks for the dialogs in
    /// the same order as NameOf, so that the notice just named is the one closed.
    /// </summary>
    private void Close(bool isByKey)
    {
        if (stage.World.Find<ContinuousLoginBonusDialog>() is not null) stage.Wait(3.2f);
        if (isByKey) stage.Press(Key.Escape);
        else Assert.True(stage.Click(
            stage.World.Find<SystemDialog>()?.GetButton(SystemDialog.Result.Ok).Button
            ?? stage.World.Find<ContinuousLoginBonusDialog>()?.Object.GetInChildren<LabelButton>()
            ?? stage.World.Find<CampaignInfoDialog>()!.Object.GetInChildren<TouchButton>()!));
    }

    private sealed class TopPage : Component, ITopPage
    {
        public bool StartCampaignInfo(int state, CampaignInfoDialog.Callback callback) =>
            World.Create(CampaignInfoLayout.Template).Get<CampaignInfoDialog>()!.StartScene(state, callback);

        public void StartT2Scene() => throw new InvalidOperationException("the board is over");

        public bool StartT2MissionClear() => false;

        /// <summary>
        /// Answers at once with the legend's row, which leads to the notice about its mission.
        /// </summary>
        public void callLegendAppearance(Action<int, LegendScheduleData?> in_callBack) =>
            in_callBack(0, LegendScheduleDataManager.GetData(Legend));
    }
}
