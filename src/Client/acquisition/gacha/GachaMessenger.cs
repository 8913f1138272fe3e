using System.Globalization;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>What the scouting asks of the server, and how the answers get into the club's records.</summary>
internal sealed class GachaMessenger(RequestGuard guard, GachaPurse purse)
{
    private static readonly Refusals refusals = new()
    {
        [StatusCode.GACHA_NG_DIFF_ZEL_POINT] = "C_GACHA_ERROR_DIFF_ZEL_POINT",
        [StatusCode.GACHA_NG_DIFF_CLUB_MOMEY] = "C_GACHA_ERROR_DIFF_CLUB_MONEY",
        [StatusCode.GACHA_NG_DIFF_FRIEND_POINT] = "C_GACHA_ERROR_DIFF_FRIEND_POINT",
        [StatusCode.GACHA_NOT_ACTIVE] = GachaScene.OutOfPeriod,
    };

    /// <summary>What the server has open for this club; empty when it would not say.</summary>
    public List<GachaListData> myGachaDataList { get; private set; } = [];

    /// <summary>The last play of each draw, and those at a campaign's first price; null until they have come.</summary>
    public Dictionary<int, GachaPlayHistory>? mGachaHistories { get; private set; }
    public Dictionary<int, GachaPlayHistory>? mGachaCampaignHistories { get; private set; }

    /// <summary>What the last play had to say besides.</summary>
    public string CampaignMsgs { get; private set; } = "";

    public GachaPrice PriceOf(GachaGroupData draw) =>
        new GachaPrice(draw, ClientState.Current.Now).After(mGachaHistories, mGachaCampaignHistories);

    /// <summary>Fetches offers and last plays, and before them the club, if a request has left it in doubt.</summary>
    /// <param name="failed">Called when the player has been told.</param>
    public void Fetch(Action done, Action<Message> failed)
    {
        if (!GameStateManager.IsClubInDoubt) FetchList();
        else GameStateManager.RefreshClub(
            isFresh =>
            {
                if (isFresh) FetchList();
            },
            (message, _, _) =>
            {
                failed(message);
                return false;
            });

        void FetchList() => guard.Fetch<MessageGetAvailableGachaList>(
            callback => new MessageGetAvailableGachaList(callback),
            reply => Take(reply.myGachaDataList),
            failed: failed,
            handle: GoesOnWithout);

        void Take(List<GachaListData> list)
        {
            myGachaDataList = list;
            sendGetGachaPlayCampaignsHistories(done, failed);
        }

        bool GoesOnWithout(MessageGetAvailableGachaList reply)
        {
            var key = $"C_{reply.StatusCode}";
            if (ClientState.Current.User?.tutorial > TutorialState.TOP_PUSH_ICON_GACHAPON && TextDataManager.ContainsId(key))
                DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(key));
            if (reply.StatusCode != StatusCode.SERVER_NOT_UPDATE) return false;
            Take([]);
            return true;
        }
    }

    /// <summary>Plays a draw for what the purse has set aside.</summary>
    /// <param name="done">Takes those who were drawn, when the club's records and the last plays are up to date.</param>
    /// <param name="failed">Called when the player has been told; true when what the screen shows is out of date.</param>
    public void sendPlayGacha(GachaPrice price, bool isMyTicket, string reference, Action<List<ElevenData>> done, Action<bool> failed)
    {
        var draw = price.Draw;
        guard.Send<GachaMessage>(
            callback => draw.Category == GachaCategory.ELEVEN
                ? new MessagePlayGachaEleven(callback, draw.id, purse.requestCost, reference)
                : new MessagePlayGacha(callback, draw.id, isMyTicket ? 1 : 0, purse.requestCost, reference),
            reply =>
            {
                var drawn = TakeIn(reply, draw);
                if (drawn.Count == 0) Fail(isStale: false);
                else CatchUp(price, drawn, () => done(drawn));
            },
            refusals,
            failed: reply => Fail(refusals.TextOf(reply.StatusCode) != null));

        void Fail(bool isStale)
        {
            purse.getUserData();
            failed(isStale);
        }
    }

    private static List<ElevenData> DrawnIn(GachaMessage reply) => reply is MessagePlayGacha { IsGachaEleven: false } one
        ? [OnlyMan(one)]
        : reply.ElevenDataList!;

    private static ElevenData OnlyMan(MessagePlayGacha one) => new()
    {
        gacha_result = one.GachaPcFootballerStatus, pc_footballer_id = one.GachaPcFootballerId, user_footballer = one.OwnedFootballer,
    };

    private void sendGetGachaPlayCampaignsHistories(Action done, Action<Message> failed)
    {
        guard.Fetch<MessageGetGachaPlayHistories>(callback => new MessageGetCampaignGachaPlayHistories(callback), FetchAll, failed: failed);

        void FetchAll(MessageGetGachaPlayHistories campaigns) => guard.Fetch<MessageGetGachaPlayHistories>(
            callback => new(callback),
            plays =>
            {
                (mGachaCampaignHistories, mGachaHistories) = (campaigns.GachaHistories, plays.GachaHistories);
                done();
            },
            failed: failed);
    }

    /// <summary>The reply's balances are left aside: the purse has them.</summary>
    private List<ElevenData> TakeIn(GachaMessage reply, GachaGroupData draw)
    {
        var drawn = DrawnIn(reply).FindAll(man => man.gacha_result != GachaStatus.NONE);
        if (draw.limit_count > 0) UpdateGachaRemain(draw, reply.myRemain_Count);
        foreach (var owned in drawn.Select(man => man.user_footballer).OfType<OwnedFootballerData>())
        {
            owned.SetupMyTeam();
            GameStateManager.OwnedFootballerData.Value![owned.id] = owned;
        }
        if (reply.TeamData is { } team)
        {
            team.ParamToWork(false);
            GameStateManager.TeamData.UpdateData(team);
        }
        if (reply.MyData is { } fresh && GameStateManager.UserData.Value is { } club)
        {
            GameStateManager.SetInboxNum(club.user_box_cnt = fresh.user_box_cnt);
            GameStateManager.SetInvitedNum(fresh.friend_invited_count);
            club.tutorial2.CopyFrom(fresh.tutorial2);
        }
        CampaignMsgs = (reply as MessagePlayGacha)?.CampaignMsgs ?? "";
        return drawn;
    }

    private void UpdateGachaRemain(GachaGroupData draw, int remain)
    {
        draw.myRemain_count = remain;
        myGachaDataList.Find(
            entry => entry.type == AdsLogData.ADS_CATEGORY_PLAYER_GACHA && Payload.ToInt(entry.id) == draw.id)?.remain_count = remain;
    }

    /// <summary>The play is paid: without a connection it is noted here, and the player sees his footballer all the same.</summary>
    private void CatchUp(GachaPrice price, List<ElevenData> drawn, Action done)
    {
        var now = (ClientState.Current.Now - ClientState.Current.TimeDifference).ToString(ServerTime.Format, CultureInfo.InvariantCulture);
        var play = new GachaPlayHistory { gacha_group_id = price.Draw.id, played_at = now };
        mGachaHistories?[play.gacha_group_id] = play;
        if (price is { IsCampaign: true, IsSpecial: false }) mGachaCampaignHistories?[play.gacha_group_id] = play;
        var hasUsedAnItem = drawn.Exists(man => man.gacha_result == GachaStatus.EX_LEVEL_UP);
        sendGetGachaPlayCampaignsHistories(hasUsedAnItem ? FetchStacks : done, GoOn);

        void FetchStacks()
        {
            // First, or the ticket would be taken from stacks that lack it already.
            purse.updateUserData();
            guard.Fetch<MessageGetUserItemStacks>(
                callback => new MessageGetUserItemStacks(callback, null),
                reply =>
                {
                    GameStateManager.ItemStack.UpdateData(reply.ItemStacks);
                    done();
                },
                failed: GoOn);
        }

        void GoOn(Message failed)
        {
            purse.updateUserData();
            GameStateManager.IsClubInDoubt |= hasUsedAnItem;
            if (failed.ErrorType == ErrorType.Connect) done();
        }
    }
}
