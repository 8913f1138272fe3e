/*
 * Plays scripted replies to request messages and checks what each message makes of the reply code
 * and the JSON content. A test hands Play a code, the content and a factory for the message; Play
 * stores the answer on the stage, lets the stage run the message, and returns it so that its
 * properties can be asserted. Content is a list of JSON members without outer braces, so the
 * fragments User, Footballers and Team can be joined with commas. Some tests also read or change
 * shared singletons such as Settings.Instance and NetworkManager.Instance.
 */
using Zel.Network;

namespace Zel.Tests;

/// <summary>What requests make of their replies.</summary>
public class ReplyTests
{
    /// <summary>
    /// xUnit creates the test class anew for each case, so calls and events recorded here do not
    /// carry over from one case to the next.
    /// </summary>
    private readonly NetworkStage stage = new();

    /// <summary>
    /// Later asserts rely on these numbers: id 7, user_box_cnt 4, and money_android 5, which is
    /// read back as Money.
    /// </summary>
    private static string User => $"\"user\":{JsonWriter.Write(JsonHelper.ToJson(new UserData
    {
        id = 7,
        level = 1,
        money_android = 5,
        user_box_cnt = 4,
        field_uniform_items = UniformSetDataManager.Get(1).field_uniform_items,
        keeper_uniform_items = UniformSetDataManager.Get(1).keeper_uniform_items,
    }))}";

    private static string Stan(long id) =>
        JsonWriter.Write(JsonHelper.ToJson(new OwnedFootballerData(id, 7, OwnedFootballerType.Pc, 1) { level = 1 }));

    private static string Footballers => $"\"user_footballers\":[{Stan(1)},{Stan(2)}]";

    private static string Team => $"\"user_team\":{JsonWriter.Write(JsonHelper.ToJson(new TeamData { user_footballer_id1 = 1 }))}";

    /// <summary>
    /// The answer ignores the request, so it stays in force until the next Play or a new Answer.
    /// With isHandled false the last event is expected to be the standard error text instead of the
    /// callback.
    /// </summary>
    private T Play<T>(int code, string content, Func<Message.Callback, T> make, bool isHandled = true) where T : Message
    {
        stage.Answer = _ => stage.Reply(content, code);
        return stage.Play(make, isHandled);
    }

    [Fact]
    public void A_result_that_was_booked_before_counts_as_saved()
    {
        MessageSaveFriendMatch Save(int code, string content, bool isHandled = true) =>
            Play(code, content, callback => new MessageSaveFriendMatch(callback, new()), isHandled);

        // Code 31 leaves ErrorType at Etc, yet it counts as success because user and footballers
        // can both be read.
        var saved = Save(31, $"{User},{Footballers}");
        Assert.Equal((true, false, ErrorType.Etc, 5, 2),
            (saved.IsSuccess, saved.IsInvalidTransaction, saved.ErrorType, saved.UserData!.Money, saved.OwnedFootballers!.Count));
        Assert.Equal("callback", stage.Events[^1]);

        // The same code without the user record is no success, so code 31 alone is not enough.
        Assert.False(Save(31, Footballers).IsSuccess);
        Save(31, $"{User},{Footballers}", isHandled: false);
        Assert.StartsWith(NetworkStage.TextOf("C_NETWORK_MESSGE_ERROR_ETC"), stage.Events[^1], StringComparison.Ordinal);
        // Code 30 sets IsInvalidTransaction, and UserData stays null although the reply carries a
        // readable user.
        var lost = Save(30, $"{User},{Footballers}");
        Assert.Equal((false, true, null), (lost.IsSuccess, lost.IsInvalidTransaction, lost.UserData));
    }

    [Fact]
    public void A_move_is_done_also_without_the_records_that_it_changes()
    {
        Assert.True(Play(0, "", callback => new MessageRequestSwitchHometown(callback, 3)).IsSuccess);
        var centre = Footballers.Replace("user_footballers", "user_footballers_in_center", StringComparison.Ordinal);
        // There is no user_team in this reply: TeamData is null, but the move still succeeds and
        // the centre list has its two entries.
        var move = Play(0, $"{Footballers},{centre},\"use_item_id\":0,\"use_item_cnt\":0",
            callback => new MessageMoveFootballerFromToCenter(callback, 1, true, false));
        Assert.Equal((true, null, 2), (move.IsSuccess, move.TeamData, move.FootballerInCenter?.Count));
    }

    [Theory]
    [InlineData(120, true)]
    [InlineData(121, true)]
    [InlineData(122, true)]
    [InlineData(123, false)]
    public void A_closed_cup_is_no_common_failure(int code, bool isNotOpen)
    {
        var start = Play(code, "", callback => new MessageStartNightCupMatch(callback, new()));
        Assert.Equal((false, isNotOpen), (start.IsSuccess, start.IsNotOpen));
        var opponent = Play(code, "", callback => new MessageGetCupMatchOpponent(1, callback));
        // Assert.Single fails on no match as well as on two, so each of the four codes must set
        // exactly one of these flags.
        Assert.Single(new[] { opponent.IsCupNotOpen, opponent.IsNotJoinedCup, opponent.IsNotReachedPhase, opponent.IsPassedByDefault },
            flag => flag);
    }

    [Fact]
    public void A_login_opens_the_club()
    {
        const string Session = "\"session_id\":\"s\",\"user_id\":7,\"domain_id\":1";
        const string Bonus = "\"login_bonus\":1,\"login_bonus_friend_point\":20";
        const string Rest = "\"blacklist_type\":0,\"room_session_id\":null";
        MessageDeviceLogin Login(string content, int code = 0) => Play(code, content, callback => new MessageDeviceLogin(callback));

        // With two dollar signs single braces stay JSON and double ones insert a value. The blank
        // before the closing quotes keeps the quote after 6 apart from them. match_count arrives
        // as the text "6" and is checked as the number 6 in Settings, not on the message.
        var login = Login(
            $$"""{{Session}},{{Bonus}},"login_bonus_items":[{"item_id":3,"amount":4}],{{Rest}},"match_count":"6" """);
        Assert.Equal((true, "s", 7, 20, 4, 6),
            (login.IsSuccess, login.SessionId, login.UserId, login.BonusData!.friendPoint, login.BonusData.item_amount[0],
                Settings.Instance.LeagueMatchCountForDaily));
        // A null bonus list is accepted, and so is a missing match_count; an entry without its
        // amount, as in the next line, makes the whole login fail.
        Assert.True(Login($"{Session},{Bonus},\"login_bonus_items\":null,{Rest}").IsSuccess);
        Assert.False(Login($$"""{{Session}},{{Bonus}},"login_bonus_items":[{"item_id":3}],{{Rest}}""").IsSuccess);
        Assert.True(Login("", 6).IsUserNotFound);
    }

    /// <summary>
    /// The client sends 63024 as its own version, so 63025 as the newest one means ErrorVersion.
    /// With the version matching, code 100 gives ErrorMaintenance and code 5 ErrorServer.
    /// </summary>
    [Theory]
    [InlineData(63024, 0, MessageGetApplicationStatus.Result.Success)]
    [InlineData(63025, 0, MessageGetApplicationStatus.Result.ErrorVersion)]
    [InlineData(63024, 100, MessageGetApplicationStatus.Result.ErrorMaintenance)]
    [InlineData(63024, 5, MessageGetApplicationStatus.Result.ErrorServer)]
    public void Only_the_newest_client_may_start(int version, int code, MessageGetApplicationStatus.Result result)
    {
        var status = Play(code, $"\"newest_client_version\":{version},\"client_update_location\":\"x\"",
            callback => new MessageGetApplicationStatus(callback));
        Assert.Equal((result, result == MessageGetApplicationStatus.Result.Success), (status.ResultCode, status.IsSuccess));
    }

    [Fact]
    public void Tables_come_with_a_version_each_or_not_at_all()
    {
        MessageGetMasters Get(string content) => Play(0, content, callback => new MessageGetMasters(callback));
        // The doubled backslash leaves a JSON escape for the byte order mark in front of the table
        // text. The expected "9,id" shows that the mark is taken off.
        var masters = Get("\"versions\":{\"areas\":3},\"masters\":{\"areas\":\"\\uFEFF9,id\"}");
        Assert.Equal((true, 3, "9,id"), (masters.IsSuccess, masters.Versions["areas"], masters.Datas["areas"]));
        // A version without its table fails the whole reply.
        Assert.False(Get("\"versions\":{\"areas\":3},\"masters\":{}").IsSuccess);
        Assert.False(Get("\"versions\":{\"areas\":\"3\"},\"masters\":{\"areas\":\"\"}").IsSuccess);
    }

    [Fact]
    public void The_in_box_may_raise_a_footballer_instead()
    {
        var content = $"{Team},\"user_footballer\":{Stan(1)},\"pitchwright\":null,{User}";
        // Code 62 is not a success, but IsRaisedLevel is set and both footballer and user are
        // still read from the reply.
        var raised = Play(62, content, callback => new MessageReceiveUserBoxItem(callback, 1, false));
        Assert.Equal((false, true, 1, 4),
            (raised.IsSuccess, raised.IsRaisedLevel, raised.OwnedFootballer!.id, raised.MyData!.user_box_cnt));
        // Code 17 gets the same content, yet TeamData stays null: which records are taken over
        // depends on the code.
        var same = Play(17, content, callback => new MessageReceiveUserBoxItem(callback, 1, false));
        Assert.Equal((true, true, null), (same.IsSamePlayerExist, same.IsRequestPlayerSale, same.TeamData));

        // For the variant with level-up, code 62 reports the raise along with the team, while code
        // 0 counts neither as a success nor as a raise.
        Assert.Equal((false, true), Raise(62));
        Assert.Equal((false, false), Raise(0));

        (bool, bool) Raise(int code)
        {
            var message = Play(code, content, callback => new MessageReceiveUserBoxItemWithLevelup(callback, 1));
            return (message.IsSuccess, message.IsRaisedLevel && message.TeamData != null);
        }
    }

    [Fact]
    public void Money_may_outgrow_an_int()
    {
        const string Stamina = "\"training_point\":1,\"max_training_point\":2,\"seconds_to_recover_training_point\":3";
        // This is above int.MaxValue (2,147,483,647), so an int anywhere on the way from the reply
        // to the property could not hold it.
        const long Money = 3_000_000_000;
        Assert.Equal(Money, Play(
            0, $"\"game_point\":{Money},{Stamina}", callback => new MessageMiniGameStartState(callback, new())).GamePoint);
        // User brings a Money of 5 in the same reply, so the expected amount can only come from
        // game_point.
        Assert.Equal(Money, Play(
            0, $"\"game_point\":{Money},\"item_id\":0,\"item_count\":0,{User}",
            callback => new MessageSellUserBoxItem(callback, 1)).InBoxClubMoney);
    }

    [Fact]
    public void Several_entries_are_counted_from_zero_in_the_reply()
    {
        // The reply numbers its ids from received_id0, whereas the request body numbers them from
        // received_id1. The ids come as text.
        var content = $$"""{{User}},"received_count":2,"received_id0":"11","received_id1":"13","total_Point":1,"total_Money":2""";
        var received = Play(0, content, callback => new MessageReceiveMultiUserBoxItem(callback, [11, 12, 13]));
        Assert.Equal(["11", "13"], received.SuccessReceivedID);
        Assert.Equal((true, null, false), (received.IsSuccess, received.ReceivedItems, received.HasItemCannotReceive));
        // Item 1 is listed twice, first with the text "2" and then with 3. The result is 3, not 5:
        // the later entry replaces the earlier one.
        received = Play(0, content + ",\"received_items\":[{\"item_id\":1,\"count\":\"2\"},{\"item_id\":1,\"count\":3}]",
            callback => new MessageReceiveMultiUserBoxItem(callback, []));
        Assert.Equal(3, received.ReceivedItems![1]);
    }

    [Fact]
    public void A_draw_brings_one_footballer_or_several()
    {
        // The text in more is put right behind User, so it has to start with a comma.
        MessagePlayGacha Draw(string more, int code = 0) => Play(code,
            $"\"pc_footballer_id\":100,\"gacha_result\":1,{Team},\"user_footballer\":null,{User}{more}",
            callback => new MessagePlayGacha(callback, 1, 0, 5, null));

        var one = Draw("");
        Assert.Equal((true, GachaStatus.JOINED_TEAM, null, false, ""),
            (one.IsSuccess, one.GachaPcFootballerStatus, one.ElevenDataList, one.IsGachaEleven, one.CampaignMsgs));
        // Two entries without a footballer are enough for IsGachaEleven; neither the number eleven
        // nor a filled record is needed.
        var nobody = """{"user_footballer":null,"pc_footballer_id":null,"gacha_result":2}""";
        Assert.True(Draw($",\"user_footballers\":[{nobody},{nobody}]").IsGachaEleven);
        Assert.True(Draw("", 422).IsNgDiffPoint);

        // Here a refusal still reports IsSuccess, so a caller has to look at _StatusCode to tell
        // that nothing was drawn.
        var refused = Play(3002, "", callback => new MessagePlayItemGacha(callback, 1, "", null));
        Assert.Equal((true, StatusCode.ITEM_GACHA_NOT_ENOUGH_POINT, null), (refused.IsSuccess, refused._StatusCode, refused.userData));
        // Beside a list of ids the single id may be missing or 0, and reads as 0 both times. A
        // reply with neither fails, as the last assert shows.
        foreach (var none in new[] { "", "\"item_gacha_reward_id\":0," })
        {
            var several = $"{none}\"item_gacha_reward_ids\":[4,5],{User}";
            var items = Play(0, several, callback => new MessagePlayItemGacha(callback, 1, "", null));
            Assert.Equal((true, 0, 2), (items.IsSuccess, items.item_gacha_reward_id, items.item_gacha_reward_ids.Length));
        }
        Assert.False(Play(0, User, callback => new MessagePlayItemGacha(callback, 1, "", null)).IsSuccess);
    }

    [Fact]
    public void Friends_are_taken_all_or_none()
    {
        // Of the three opening braces the first belongs to the JSON and the other two insert User.
        // An is_greeting of 2 is read as true.
        var friend = $$"""[{{{User}},"time":"2025-01-01 00:00:00","is_greeting":2}]""";
        var content = $"\"friends\":{friend},\"inviting\":null,\"invited\":[],{User}";
        var list = Play(0, content, callback => new MessageGetFriendships(callback));
        Assert.Equal((FriendData.STATE.STATUS_FRIEND, true, 0, 0),
            (list.Friends![0].friendState, list.Friends[0].isGreeting, list.Inviting!.Count, list.Initial!.Count));
        // With a filter in the request the same reply is refused, and Friends is null rather than
        // partly filled.
        var found = Play(0, content, callback => new MessageGetFriendships(callback, 1, "id"));
        Assert.Equal((false, null), (found.IsSuccess, found.Friends));
    }

    [Fact]
    public void Cup_flags_cover_all_phases()
    {
        // One flag in the reply is filled up with false to four.
        Assert.Equal([true, false, false, false],
            Play(0, "\"flags\":[true]", callback => new MessageGetCupCalculatedFlags(1, callback, null)).Flags!);
        Assert.False(Play(0, "\"flags\":[1]", callback => new MessageGetCupCalculatedFlags(1, callback, null)).IsSuccess);
        Assert.False(Play(0, "\"flags\":2", callback => new MessageGetNightCupCalculatedFlags(1, callback, null)).Flags);
    }

    [Fact]
    public void A_ranking_shows_a_club_without_a_result()
    {
        MessageGetCupRankUsers Get(string place) => Play(
            0, $"\"ranking\":[{{{User},\"cup_result\":null,\"phase_ranking\":3,\"league_ranking\":9{place}}}]",
            callback => new MessageGetCupRankUsers(1, callback, null));

        // friend_status may be null and then reads as 0, but the member must be there: without it
        // the ranking fails. A null cup_result gives an info with cup_number 0.
        var club = Get(",\"friend_status\":null").RankingList![0];
        Assert.Equal((7, 3, 9, 0, 0), (club.user.id, club.phase_ranking, club.league_ranking, club.friend_status, club.info.cup_number));
        Assert.False(Get("").IsSuccess);
    }

    [Fact]
    public void Legend_circles_are_only_read_for_a_schedule()
    {
        MessageGetLegendInfo Get(string content) => Play(0, content, callback => new MessageGetLegendInfo(callback, null));
        const string None = "\"current_legend_schedule_id\":0,\"previous_legend_schedule_id\":0,\"next_legend_schedule_id\":3";
        Assert.Equal(3, Get(None).InfoData!.next_legend_schedule_id);
        // Once the previous schedule id is 2 instead of 0 the reply no longer suffices, and
        // InfoData is null.
        Assert.Null(Get(None.Replace("previous_legend_schedule_id\":0", "previous_legend_schedule_id\":2")).InfoData);
    }

    [Fact]
    public void Real_time_requests_name_their_refusals()
    {
        var room = Play(904, "", callback => new MessageGetRealtimeQuickMatchInfo(callback));
        Assert.Equal(MessageGetRealtimeQuickMatchInfo.Result.ErrorNoQuickMatchRooms, room.ResultCode);
        Assert.Equal(MessageGetRealtimeQuickMatchInfo.Result.ErrorServer,
            Play(5, "", callback => new MessageGetRealtimeQuickMatchInfo(callback)).ResultCode);
        // Code 0 without a room_key is reported like a server error.
        Assert.Equal(MessageGetRealtimeQuickMatchInfo.Result.ErrorServer,
            Play(0, "", callback => new MessageGetRealtimeQuickMatchInfo(callback)).ResultCode);
        Assert.Equal(4, Play(0, "\"room_key\":4", callback => new MessageGetRealtimeQuickMatchInfo(callback)).Response!.room_key);

        var info = new ResponseGetRealtimeMatchTournamentInfo { room_hash_value = "abcdefghij", npc_id = 3 };
        // The outer braces are cut off because content is made of bare members.
        var bracket = JsonWriter.Write(JsonHelper.ToJson(info))[1..^1];
        // Code 120 still fills Response when the body is readable, and the hash abcdefghij is
        // shortened to its first seven letters in capitals. With an empty body, as below,
        // ErrorServer takes precedence.
        var late = Play(120, bracket, callback => new MessageGetRealtimeMatchTournamentInfo(callback, "r"));
        Assert.Equal((false, MessageGetRealtimeMatchTournamentInfo.Result.ErrorCupNotOpen, "ABCDEFG"),
            (late.IsSuccess, late.ResultCode, late.Response!.TruncatedRoomHashValue()));
        var broken = Play(120, "", callback => new MessageGetRealtimeMatchTournamentInfo(callback, "r"));
        Assert.Equal((MessageGetRealtimeMatchTournamentInfo.Result.ErrorServer, null), (broken.ResultCode, broken.Response));
    }

    [Fact]
    public void Posts_without_a_class_go_one_after_the_other()
    {
        var codes = new List<(int, string)>();
        NetManager.WWWParam Post(string api, params NetManager.KeyValue[] pairs) =>
            new() { strApiName = api, pList = [.. pairs], callback = (code, reply) => codes.Add((code, reply)) };

        // One reply is handed out per request, in this order: ok, status 500, and a cancelled
        // task, which needs a token that is already cancelled. Four posts follow, so
        // save_use_agreement must not use up a reply: a fourth Dequeue would throw.
        var replies = new Queue<Task<HttpReply>>([NetworkStage.Plain("ok"), NetworkStage.Plain("no", 500),
            Task.FromCanceled<HttpReply>(new(true))]);
        stage.Answer = _ => replies.Dequeue();
        NetManager.getInstance().connect(Post("save_use_agreement"));
        foreach (var api in new[] { "a", "b", "c" }) NetManager.getInstance().connect(Post(api, new("k", "v\""), new("n", "5", 1)));
        stage.Run(12);

        // Status 500 becomes CONNECT and the cancelled task TIME_OUT; both callbacks get an empty
        // text, so the "no" is dropped.
        Assert.Equal([(NetErrorID.SUCCESS, "ok"), (NetErrorID.CONNECT, ""), (NetErrorID.TIME_OUT, "")], codes);
        // The comparison is byte for byte, blanks included. The quote inside the value is escaped,
        // and the pair made with a third argument of 1 is written without quotes.
        Assert.Equal("""{ "k" : "v\"", "n" : 5 }"""u8.ToArray(), stage.Call.Body);
        Assert.Equal(NetworkStage.Server + "api/v1/c?client_type=2&client_version=63024", stage.Call.Url);
        // Starting at the last character of Server leaves out the host, so the hash covers path,
        // query, body and key.
        var target = stage.Call.Url[(NetworkStage.Server.Length - 1)..];
        Assert.Equal(
            RequestHash.Calculate(target, stage.Call.Body, NetworkManager.Instance.KeyNetwork), stage.Call.Headers["X-ZEL-RequestHash"]);
        Assert.Equal(0, stage.Busy);
    }

    [Fact]
    public void A_paid_draw_survives_an_unreadable_list_and_null_is_a_record()
    {
        // The 5 stands where a footballer record belongs. Only the list is given up and becomes
        // null; the draw itself stays a success.
        const string Drawn = "\"pc_footballer_id\":1,\"gacha_result\":1,\"user_footballers\":[5]";
        var draw = Play(0, $"{Drawn},\"user_team\":null,\"user_footballer\":null,{User}",
            callback => new MessagePlayGacha(callback, 1, 0, 0, null));
        Assert.Equal((true, null, null), (draw.IsSuccess, draw.ElevenDataList, draw.TeamData));
    }

    /// <summary>
    /// Equal numbers or a text that is no number refuse the whole page, including its readable
    /// first row.
    /// </summary>
    [Theory]
    [InlineData("1", "2", true)]
    [InlineData("1", "1", false)]
    [InlineData("1", "x", false)]
    public void Every_draw_of_a_history_has_a_number_of_its_own(string first, string second, bool isRead)
    {
        static string Row(string id) => JsonWriter.Write(JsonHelper.ToJson(new GatyaHistoryData { id = id }));

        const string Paging = "\"now_page\":1,\"max_page\":1,\"count_per_page\":9";
        var page = Play(0, $"{Paging},\"gacha_footballer_histories\":[{Row(first)},{Row(second)}]",
            callback => new MessageGetGatyaHistory(callback, 1));
        Assert.Equal((isRead, isRead), (page.IsSuccess, page.listHistoryFootBaller != null));
    }

    [Fact]
    public void Forced_errors_hit_the_request_that_is_named()
    {
        var manager = NetworkManager.Instance;
        (manager.debugForceErrorNetwork, manager.debugForceErrorLimitIdnt) = (true, nameof(MessageStartLeagueMatch));
        // The forced connection error comes without a call being made, and only for the class
        // named in the limit; the friend match below goes through.
        Assert.Equal(ErrorType.Connect, Play(0, "", callback => new MessageStartLeagueMatch(callback, new())).ErrorType);
        Assert.Empty(stage.Calls);
        Assert.True(Play(0, "", callback => new MessageStartFriendMatch(callback, new())).IsSuccess);

        var signed = stage.Call.Headers[RequestHash.Header];
        (manager.debugForceErrorNetwork, manager.debugForceErrorServer, manager.debugForceErrorLimitIdnt) = (false, true, "");
        // A forced server error is not made up locally: the request still goes out, but with a
        // different hash in its header.
        Play(0, "", callback => new MessageStartFriendMatch(callback, new()));
        Assert.NotEqual(signed, stage.Call.Headers[RequestHash.Header]);
    }
}
