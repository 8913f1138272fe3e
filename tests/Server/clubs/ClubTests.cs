/*
 * Checks what a player's requests may do to a club: saving it, looking at another, renaming it and
 * redeeming codes, and also the limits of money and stamina. Most steps go through Player.Ask,
 * while stage.Change works on the stored data directly. Two tests alter rows of tables that the
 * process shares, so they put the old values back in a finally block.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class ClubTests(ServerStage stage)
{
    [Fact]
    public async Task A_saved_club_takes_over_only_what_its_player_may_set()
    {
        using var player = await stage.NewClub();
        var before = await player.GetClub();
        var wish = before.Clone();
        (wish.help, wish.notified_cup_schedule_id) = (5, 7);
        wish.tutorial = TutorialState.CREATECLUB;
        (wish.club_phrases_id1, wish.club_phrases_id2, wish.club_phrases_id3) = (2, 102, 202);
        Assert.Equal(StatusCode.Success, (await Save(player, wish)).Code);
        // Comparing the whole club as JSON also shows that nothing besides the wished fields has
        // moved.
        Assert.Equal(JsonWriter.Write(JsonHelper.ToJson(wish)), JsonWriter.Write(JsonHelper.ToJson(await player.GetClub())));

        // It starts from the state just accepted, so a difference in the second comparison can
        // only come from a forged field.
        var forged = wish.Clone();
        (forged.id, forged.level, forged.Money, forged.game_point, forged.greeting_point) = (1, 99, 99999, 99999, 99999);
        (forged.match_point, forged.league_id, forged.supporter_cnt, forged.extra_slot_count) = (99, 20, 99999, 100);
        (forged.club_name, forged.invitation_id) = ("Cheats", "CHEAT");
        (forged.emblem_id, forged.field_uniform_items.shirt_item_id) = (9, 10000);
        (forged.keeper_uniform_items.shirt_item_id, forged.club_phrases_id1) = (wish.field_uniform_items.shirt_item_id, 201);
        (forged.tutorial2.status, forged.tutorial2.effect_status) = (511, 511);
        forged.tactical_training_id = TacticalTrainingDataManager.AllData[^1].id;
        // The reply's code is left open here; what counts is that the stored club still equals the
        // wish.
        await Save(player, forged);
        Assert.Equal(JsonWriter.Write(JsonHelper.ToJson(wish)), JsonWriter.Write(JsonHelper.ToJson(await player.GetClub())));
    }

    [Fact]
    public async Task Nobody_learns_another_clubs_secrets()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var seen = await player.Ask(Command.GetUser, query: $"&user_id={other.UserId}");
        var (club, own) = (seen.Data.Record<UserData>(Key.user), await other.GetClub());
        Assert.Equal((own.id, own.club_name, own.level), (club.id, club.club_name, club.level));
        Assert.Equal((0, 0, 0L), (club.Money, club.greeting_point, club.game_point));
        // Searching the whole reply as text finds a secret in whatever field it may hide.
        var text = JsonWriter.Write(seen.Json);
        Assert.All([own.invitation_id!, other.Uuid, other.Session], secret => Assert.DoesNotContain(secret, text));
    }

    [Fact]
    public async Task A_name_costs_its_item_and_stays_for_a_while()
    {
        using var player = await stage.NewClub();
        // A check with an empty name asks only how long the club must wait, which is 0 for a new
        // one.
        Assert.Equal(0, (await Rename("", isCheck: true)).Data.Get<long>(Key.timeRemain));
        Assert.Equal(StatusCode.ITEM_COUNT_NOT_ENOUGH, (await Rename("Corkhaven Rovers")).Code);
        // The refused request must leave the name that the club had before.
        Assert.Equal("ZEL", (await player.GetClub()).club_name);

        Task<Reply> Rename(string name, bool isCheck = false) => player.Ask(
            Command.UseItemChangeName, new() { [Key.item_id] = 51, [Key.updatedName] = name, [Key.isCheck] = isCheck });
    }

    [Fact]
    public async Task A_campaigns_code_is_good_once()
    {
        using var player = await stage.NewClub();
        Assert.Equal(StatusCode.CAMPAING_SERIAL_IS_NOT_FOUND, await Redeem("welcome", "SESAME"));
        // The code exists but belongs to the other campaign, which is told apart from an unknown
        // code.
        Assert.Equal(StatusCode.CAMPAIGN_ID_AND_SERIAL_NOT_MATCH, await Redeem("welcome", "GOAL"));
        // Sent at the same time, the two spellings are one code, since case and outer spaces do
        // not count. Exactly one of them may succeed.
        Assert.Single(await Task.WhenAll(Redeem("welcome", "kickoff"), Redeem("welcome", " Kickoff ")), StatusCode.Success);
        Assert.Equal(StatusCode.CAMPAIGN_SERIAL_ALREADY_USED, await Redeem("welcome", "KICKOFF"));
        Assert.Equal(StatusCode.Success, await Redeem("fanclub", "GOAL"));
        Assert.Equal(StatusCode.Success, await Redeem("fanclub", "GOOAL"));
        // One gift for each success: KICKOFF, GOAL and GOOAL.
        Assert.Equal(3, (await player.GetClub()).user_box_cnt);

        async Task<StatusCode> Redeem(string campaign, string code) =>
            (await player.Ask(Command.Serial, new() { [Key.campaign_id] = campaign, [Key.serial_id] = code })).Code;
    }

    /// <summary>No row of the tables is like this at present.</summary>
    [Fact]
    public async Task A_code_in_small_letters_brings_a_footballer_whom_the_table_does_not_count()
    {
        using var player = await stage.NewClub();
        var row = CampaignDataManager.Get("welcome");
        var usual = (row.serial, row.footballer_id, row.item_id, row.cnt);
        try
        {
            (row.serial, row.footballer_id, row.item_id, row.cnt) = ("Far-post", 1001, 0, 0);
            // The row itself holds small letters, so a server that raised only the player's text
            // to capitals would find no match. Its cnt of 0 must still bring one footballer.
            var reply = await player.Ask(Command.Serial, new() { [Key.campaign_id] = row.id, [Key.serial_id] = "Far-post" });
            Assert.Equal((StatusCode.Success, 1), (reply.Code, (await player.GetClub()).user_box_cnt));
        }
        finally
        {
            (row.serial, row.footballer_id, row.item_id, row.cnt) = usual;
        }
    }

    [Fact]
    public async Task Money_may_outgrow_an_int_and_stamina_may_come_back_at_once()
    {
        // An int ends at 2,147,483,647, so this limit needs a long.
        const long most = 3_000_000_000;
        (string Name, string Value)[] wishes =
            [("MAX_GAME_POINT", $"{most}"), ("RECOVERY_TIME_MATCH_POINT", "0"), ("RECOVERY_TIME_TRAINING_POINT", "0")];
        // Kept in the order of wishes, because Zip pairs the two lists when the values are put
        // back.
        var before = Array.ConvertAll(wishes, wish => GameConstantDataManager.Get(wish.Name).value!);
        using var player = await stage.NewClub();
        try
        {
            foreach (var (name, value) in wishes) Set(name, value);
            await stage.Change(work =>
            {
                var club = Clubs.Get(work, player.UserId);
                (club.game_point, club.match_full_at) = (most - 9, work.Time + 3600);
                Growth.Gain(club, 0, money: 5);
                // From 9 below the limit, the first 5 leave the club 4 short; the next 5 would go
                // 1 over and are cut off at the limit.
                Assert.Equal(most - 4, club.game_point);
                Growth.Gain(club, 0, money: 5);
                Assert.Equal(most, club.game_point);

                // With a recovery time of 0, points spent at this moment are back at the same
                // moment, with no seconds left to wait.
                Assert.True(club.SpendMatch(club.max_match_point, work.Time) && club.SpendTraining(1, work.Time, work.Time));
                club.Reckon(work.Time);
                Assert.Equal((club.max_match_point, 0), (club.match_point, club.seconds_to_recover_match_point));
            });
        }
        finally
        {
            foreach (var (wish, value) in wishes.Zip(before)) Set(wish.Name, value);
        }

        static void Set(string name, string value)
        {
            var constant = GameConstantDataManager.Get(name);
            constant.value = value;
            // AfterSetup has to run again after a change of value, also when the old text is put
            // back.
            constant.AfterSetup();
        }
    }

    private static Task<Reply> Save(Player player, UserData club) => player.Ask(Command.SaveUser, JsonHelper.ToJson(club));
}
