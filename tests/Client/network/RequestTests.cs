/*
 * Checks the path, query and body that each kind of request sends. Requests pairs an expected text
 * with a factory; the theory makes the message, sends it, runs the stage, and turns the recorded
 * call back into the same notation for the comparison. Parts that are the same for all requests or
 * change with time are cut off first. A separate test covers requests started by a web page, which
 * are let through only for listed paths. To add a request, add a pair to the list; the theory
 * itself needs no change.
 */
using System.Text;
using Zel.Network;

namespace Zel.Tests;

/// <summary>What every kind of request asks for: path, query and body.</summary>
public class RequestTests
{
    /// <summary>
    /// The query starts with this part, which is removed before comparing. That is why the expected
    /// texts join their first parameter with &amp; instead of a question mark.
    /// </summary>
    private const string Version = "?client_type=2&client_version=63024";

    private readonly NetworkStage stage = new();

    private static int CandidateCount
    {
        get
        {
            // The list of requests is built before xUnit creates the test class, so no stage
            // exists yet and the constants have to be loaded here. A missing constant would throw
            // while the list is built and so take down all its cases, not just the one for friend
            // candidates.
            GameContent.Load();
            return GameConstantDataManager.GetConstantData("GET_FRIEND_CANDIDATE_COUNT")!.intValue;
        }
    }

    /// <summary>
    /// The four numbers differ, so a mix-up of id and count or of the two entries would show in the
    /// body of accept_trade.
    /// </summary>
    private static readonly List<TradeItemData> Items = [new() { item_id = 1, item_count = 2 }, new() { item_id = 3, item_count = 4 }];

    /// <summary>
    /// An entry reads as name, parameters with &amp;, then a blank and the JSON body. Many pairs
    /// pin down how empty input is treated: pitchwright ids of null leave the parameter out, while
    /// an empty list sends "ids=". A zero in propose_trade is skipped without renumbering, so 5, 0,
    /// 7, 8 becomes user_footballer_id1=5 and user_footballer_id3=7, and the fourth is not sent.
    /// Zeros among the user ids of the cup helpers vanish, so 0, 12, 0, 15 gives "12,15". Long
    /// bodies may be wrapped, since line breaks are removed before comparing.
    /// </summary>
    public static TheoryData<string, Func<Message>> Requests => new()
    {
        { "get_user", () => new MessageGetUser(null, null) },
        { "get_user&user_id=1234", () => new MessageGetUser(null, 1234, null) },
        { "save_user_uniform", () => new MessageSaveUserUniform(null, 0, null, null) },
        { """save_user_uniform {"emblem_id":5}""", () => new MessageSaveUserUniform(null, 5, null, null) },
        { """save_access_history {"to_id":"12","scene_id":"3"}""", () => new MessageSaveAccessHistory(12, 3, null) },
        { """activate_serial {"campaign_id":"a","serial_id":"b"}""", () => new MessageSerial(null, "a", "b") },
        { """save_user_nicknames {"id":4}""", () => new MessageSaveNickName(null, 4) },
        { "get_user_team", () => new MessageGetUserTeam(null, null) },
        { "get_user_team&user_id=7&cup_number=3", () => new MessageGetUserTeam(null, 7, 3, null) },
        { "get_pitchwrights&ids=5,9", () => new MessageGetPitchwrights(null, [5, 9], null) },
        { "get_pitchwrights&ids=", () => new MessageGetPitchwrights(null, [], null) },
        { "get_pitchwrights", () => new MessageGetPitchwrights(null, null, null) },
        { "check_barcode_id&code=a%2Bb&is_check_digit=1", () => new MessageCheckBarcodeId(null, "a+b", 1) },
        { "check_barcode_id_with_campaign_serial&code=1&is_check_digit=0",
            () => new MessageCheckBarcodeIdWithCampaignSerial(null, "1", 0) },
        { """create_pitchwright {"code":"49","award":true}""", () => new MessageCreatePitchwright(null, "49", true, null, null) },
        { """move_footballer_from_to_center {"footballer_id":8,"move_to_center":1,"use_item":0}""",
            () => new MessageMoveFootballerFromToCenter(null, 8, true, false) },
        { """use_item_change_name {"item_id":9,"updatedName":"Ü","isCheck":false}""",
            () => new MessageUseItemChangeName(null, 9, "Ü", false) },
        { """sell_item {"item_type":3,"item_id":5,"sale_return_type":0}""", () => new MessageSellItem(null, ItemType.BC_FOOTBALLER, 5) },
        { """use_item_footballer_level_up {"user_footballer_id":4294967297}""", () => new MessageUseLevelupItem(null, 4294967297) },
        { """extract_skill_ball {"user_footballer_id":1,"item_id":2}""", () => new MessageExtractSkillBall(null, 1, 2, null) },
        { """use_item_footballer_del_skill {"user_footballer_id":1,"item_id":2}""",
            () => new MessageUseItemFootballerDelSkill(null, 1, 2, null) },
        { """use_item_footballer_give_skill {"user_footballer_id":1,"item_id":2,"skill_slot_number":3}""",
            () => new MessageUseItemFootballerGiveSkill(null, 1, 2, 3, null) },
        { """use_item_footballer_experience_up {"user_footballer_id":1,"item_id":2,"exec":0}""",
            () => new MessageUseItemFootballerExperienceUp(null, 1, 2, ItemUtilizationMethod.DryRun, null) },
        { """footballer_limit_break {"user_footballer_id":1,"limit_break_id":2}""",
            () => new MessageFootballerLimitBreak(null, 1, 2, null) },
        { "begin_individual_training_transaction {}", () => new MessageMiniGameTransactionState(null) },
        { """start_individual_training {"transaction_id":"T","game_point":100,"training_point":30,"game_type":1}""",
            () => new MessageMiniGameStartState(null,
                new() { transaction_id = "T", game_point = 100, training_point = 30, game_type = 1 }) },
        { "cancel_trade&trade_id=0", () => new MessageCancelTrade(null, 0) },
        { """play_slot_gacha {"gacha_group_id":3}""", () => new MessagePlaySlotGacha(null, 3) },
        { "get_campaign_activities", () => new MessageGetCampaignActivities(null) },
        { """extract_skill_ball {"user_footballer_id":3,"item_id":4}""", () => new Network.Swagger.MessageExtractSkillBall(null, 3, 4) },
        { """use_item_footballer_experience_up {"user_footballer_id":1,"item_id":2,"exec":1}""",
            () => new Network.Swagger.MessageUseItemFootballerExperienceUp(null, 1, 2, ItemUtilizationMethod.ConsumeActually) },
        { """start_league_match {"transaction_id":"as it was"}""", () =>
            {
                // The message has to take over the parameter's values when it is constructed,
                // because the caller keeps the object and may go on changing it.
                var parameter = new StartMatchParameter { transaction_id = "as it was" };
                var message = new MessageStartLeagueMatch(null, parameter);
                // This change falls between construction and Send. A message that wrote its body
                // from the live object only on sending would carry "changed later" and fail the
                // case.
                parameter.transaction_id = "changed later";
                return message;
            } },
        { "begin_cup_match_transaction", () => new MessageBeginCupMatchTransaction(null) },
        { """start_cup_match {"transaction_id":"T","cup_schedule_id":5}""",
            () => new MessageStartCupMatch(null, new() { transaction_id = "T", cup_schedule_id = 5 }) },
        { """
            save_cup_match {"transaction_id":"T","cup_schedule_id":5,"opponent_id":8,
            "user_score_half":1,"opponent_score_half":0,"user_score":2,"opponent_score":0,
            "user_scorer_footballer_id":77,"user_scorer_footballer_name":"Ann",
            "opponent_scorer_footballer_id":0,"opponent_scorer_footballer_name":null,
            "experiences":[{"user_footballer_id":77,"experience":12}],
            "helpers":[{"from_user_id":4,"footballer_type":1,"footballer_id":100,"score":2}],
            "tactical_training_id_1st":0,"tactical_training_id_2nd":0}
            """,
            () => new MessageSaveCupMatch(null, new()
            {
                transaction_id = "T", cup_schedule_id = 5, opponent_id = 8, user_score_half = 1, user_score = 2,
                user_scorer_footballer_id = 77, opponent_scorer_footballer_id = 0, user_scorer_footballer_name = "Ann",
                helpers = [new(4, OwnedFootballerType.Pc, 100, 2)], experiences = [new(77, 12)],
            }) },
        { "get_league_match_opponents", () => new MessageGetLeagueMatchOpponents(null) },
        { "get_league_match_opponents&cnt=3", () => new MessageGetLeagueMatchOpponents(null, 3) },
        { "get_league_match_stats_of_users&user_ids=", () => new MessageGetLeagueMatchStatsOfUsers(null, new List<int>()) },
        { "get_friend_match_opponents&user_id=6", () => new MessageGetFriendMatchOpponent(6, null) },
        { "get_cup_calculated_flags&cup_number=4", () => new MessageGetCupCalculatedFlags(4, null, null) },
        { "get_night_cup_calculated_flags&night_cup_schedule_id=4", () => new MessageGetNightCupCalculatedFlags(4, null, null) },
        { "get_night_cup_rank_users&night_cup_schedule_id=4", () => new MessageGetNightCupRankUsers(4, null, null) },
        { """save_night_cup_result_viewed {"night_cup_schedule_id":4}""", () => new MessageSaveNightCupResultViewed(4, null, null) },
        { "get_cup_helpers&cup_schedule_id=4", () => new MessageGetHelpers(4, -1, null, null) },
        { "get_user_cup_helper_footballer&user_id=12,15&sort_type=1&sort_order=2&filter_type=3&limit=4&offset=5",
            () => new MessageGetUserCupHelperFootballer(new([0, 12, 0, 15], 4, 5, 1, 2, 3), null, null) },
        { "get_user_legend_helper_footballer&sort_type=1&sort_order=2&filter_type=3&limit=4&offset=5",
            () => new MessageGetUserLegendHelperFootballer(new([], 4, 5, 1, 2, 3), null, null) },
        { """play_gacha {"gacha_group_id":1,"is_my_ticket":0,"cost":30,"reference":null}""",
            () => new MessagePlayGacha(null, 1, 0, 30, null) },
        { "get_gacha_play_histories&is_campaign=1", () => new MessageGetCampaignGachaPlayHistories(null) },
        { "get_gacha_footballer_histories", () => new MessageGetGatyaHistory(null, 0) },
        { "get_user_box_histories&page=2&type=2", () => new MessageGetUserBoxSendHistoryItems(null, 2) },
        { """play_item_combine {"item_combine_id":1,"consume_item_dataString":"5:2","quantity":3}""",
            () => new MessagePlayItemCombine(null, 1, "5:2", 3) },
        { "get_friendships", () => new MessageGetFriendships(null, 2, "x") },
        { "get_friendships&filter_type=1&filter_value=a%26b", () => new MessageGetFriendships(null, 1, "a&b") },
        { $"get_friend_candidates&type=3&value=%23%25%20FC&cnt={CandidateCount}", () => new MessageGetFriendCandidates(null, 3, "#% FC") },
        { "propose_trade&to_user_id=4&user_footballer_id1=5&user_footballer_id3=7 ",
            () => new MessageProposeTrade(null, 4, [5, 0, 7, 8], null) },
        { """accept_trade&trade_id=4 {"user_trade_item_list":[{"item_id":1,"item_count":2},{"item_id":3,"item_count":4}]}""",
            () => new MessageAcceptTrade(null, 4, [], Items) },
        { "get_trade", () => new MessageGetTrade(null, 0) },
        { "notify_trade&trade_id=4", () => new MessageTradeNotify(null, 4) },
        { "get_user_box_items&limit=9&offset=0&filter_type=1", () => new MessageGetUserBoxItems(null, 9, 0, InBoxFilter.ALL) },
        { """send_gift {"to_user_id":4,"id":5,"type":"pitchwright"}""", () => new MessageSendGift(null, 4, 5, ItemType.BC_FOOTBALLER) },
        { """receive_multi_user_box_item {"id":[11,12],"received_count":2,"received_id1":11,"received_id2":12}""",
            () => new MessageReceiveMultiUserBoxItem(null, [11, 12]) },
        { """sell_user_box_item {"id":4,"sale_return_type":0}""", () => new MessageSellUserBoxItem(null, 4) },
        { """
            create_realtime_match_room {"is_private_room":0,"room_name":"r","room_type":2,"tournament_type":3,
            "room_owner_observer":1,"regulation_type":1,
            "regulation_info":{"bet_item_cnt":2,"min_level":null,"max_level":9,"max_rarities":null,"deck_cost":null,
            "barcode_enable":null,"legend_enable":null,"barcode_only":null,"limit_time":null}}
            """,
            () => new MessageCreateRealtimeMatchRoom(
                null, 0, "r", RoomType.QuickMatch, TournamentType.Octal, RoomOwnerRole.Player, 1,
                new() { bet_item_cnt = 2, max_level = 9 }) },
        { "get_realtime_quick_match_info", () => new MessageGetRealtimeQuickMatchInfo(null) },
    };

    /// <summary>
    /// Each pair runs as a case with a stage of its own. The message is made inside the test and
    /// not in the list, so it is created when that stage already exists.
    /// </summary>
    [Theory]
    [MemberData(nameof(Requests))]
    public void A_request_carries_what_it_was_made_with(string expected, Func<Message> make)
    {
        // None of the factories passes a callback, so sending must also work when nobody listens
        // for the result.
        Assert.True(make().Send());
        // The call is recorded while the stage runs, so stage.Call can be read only after this.
        stage.Run();
        // With server and version removed,
        // "get_user?client_type=2&client_version=63024&user_id=1234" is left as
        // "get_user&user_id=1234", still followed by the time stamp.
        var path = stage.Call.Url[(NetworkStage.Server + "api/v1/").Length..].Replace(Version, "");
        // No body adds nothing, as for begin_cup_match_transaction. An empty object adds " {}", as
        // for begin_individual_training_transaction, and a body of zero bytes adds a lone blank,
        // which is why the text for propose_trade ends in one.
        var body = stage.Call.Body == null ? "" : " " + Encoding.UTF8.GetString(stage.Call.Body);
        // The time stamp differs from run to run, so the path is cut in front of it and whatever
        // follows is not compared. A request without a time stamp fails here too, because IndexOf
        // then returns -1 and the range throws.
        Assert.Equal(expected.Replace("\n", ""), path[..path.IndexOf("&msg_time_stamp", StringComparison.Ordinal)] + body);
    }

    [Fact]
    public void A_page_reaches_only_listed_paths_with_the_right_key()
    {
        // These settings are shared by the whole process, and the list must be set before the
        // checks below, which depend on it.
        InstallationSettings.Current.WebEventPaths = ["take_reward"];
        // The key is calculated from the path and the salt, so it belongs to this one path.
        var key = WebEventKey.Calculate("take_reward", InstallationSettings.Current.WebEventSalt);
        Assert.True(MessageWebEventApi.IsValidType("take_reward", key));
        // The key is a proper one, but it was made for take_reward, and save_user is not on the
        // list either.
        Assert.False(MessageWebEventApi.IsValidType("save_user", key));
        Assert.False(MessageWebEventApi.IsValidType("", ""));

        var page = new JsonObject { ["type"] = "take_reward", ["key"] = key, ["day"] = 3 };
        // The page names take_reward and brings the right key for it, yet Send returns false: the
        // path given as the first argument has to pass as well.
        Assert.False(new MessageWebEventApi("save_user", page, null).Send());
        Assert.True(new MessageWebEventApi("take_reward", page, null).Send());
        stage.Run();
        // Only the start of the address is compared, up to the client type.
        Assert.StartsWith(NetworkStage.Server + "api/v1/take_reward?client_type=2", stage.Call.Url, StringComparison.Ordinal);
        // The page object is sent whole, with type and key still in it beside the day.
        Assert.Equal(JsonWriter.WriteBytes(page), stage.Call.Body);
    }
}
