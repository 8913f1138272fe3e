/*
 * Checks the records of a club: its way through JSON and back, its tutorial missions, its kit and
 * its line-up. MakeClub builds the club for the JSON tests, and the rows that its ids link to come
 * from SmallTables. The line-up test also replaces the shared ClientState.Current, from which a
 * team learns whose footballers it may draw on.
 */
namespace Zel.Tests;

[Collection(nameof(SmallTables))]
public class ClubRecordTests
{
    /// <summary>
    /// The friend list holds an empty entry and a blank before the 9 on purpose; both have to be
    /// survived when it is split.
    /// </summary>
    private static UserData MakeClub() => new()
    {
        id = SmallTables.Me,
        club_name = "Zel United",
        level = 2,
        money_android = 5,
        tutorial = TutorialState.COMPLETION,
        friend_list = "12,,7, 9",
        invited_list = "33",
        user_nickname_id = null,
        club_phrases_id1 = 1,
        club_phrases_id2 = 2,
        field_uniform_items = SmallTables.Kit,
        keeper_uniform_items = SmallTables.Kit,
        tutorial2 = new Tutorial2State { status = 0b11 },
    };

    [Fact]
    public void A_club_travels_whole_and_finds_its_links()
    {
        // The linked level row must stay out of the JSON, since it is found again from level on
        // reading. Going through written text, not just the object, also tests the writer and the
        // reader.
        var json = JsonHelper.ToJson(MakeClub())!;
        Assert.DoesNotContain("clubLevelData", json.Keys);
        Assert.True(JsonHelper.FromJson<UserData>(JsonReader.Read(JsonWriter.Write(json)) as JsonObject, out var club));

        Assert.Equal(("Zel United", 5, 2, true), (club!.club_name, club.Money, club.clubLevelData!.level, club.IsCompletedTutorial()));
        // Shirt 31 and number 3 come from item 1 of the kit, pants 32 from item 2.
        Assert.Equal((31, 32, 3), (club.field_uniform.shirt_id, club.field_uniform.pants_id, club.field_uniform.number_id));
        Assert.Equal("Never stop", club.CreateClubPhrase());
        // 33 counts through the invited list. 0 must not, although the friend list has an empty
        // entry that could be taken for a zero.
        Assert.Equal([true, true, true, true, false], new[] { 12, 7, 9, 33, 0 }.Select(club.IsFriend));
        Assert.Equal(JsonWriter.Write(json), JsonWriter.Write(JsonHelper.ToJson(club.Clone())));
    }

    [Theory]
    [InlineData("is_newbie", true)]
    [InlineData("extra_center_headcount", true)]
    [InlineData("nickname", false)]
    [InlineData("tutorial2", false)]
    public void Only_two_keys_of_a_club_may_be_missing(string key, bool isOptional)
    {
        // Copies the club's JSON without the one key. If ToJson did not write a key that is
        // needed, nothing would be taken out and the read would succeed, so the false cases also
        // prove that the key is written.
        var json = new JsonObject();
        foreach (var (name, value) in JsonHelper.ToJson(MakeClub())!.Where(member => member.Key != key)) json.Add(name, value);
        Assert.Equal(isOptional, JsonHelper.FromJson<UserData>(json, out var club));
        Assert.Equal(isOptional, club is { is_newbie: 0 or 2, extra_center_headcount: 0 });
    }

    [Fact]
    public void A_newly_cleared_mission_is_told_once()
    {
        var board = new Tutorial2State { status = 0b01 };
        board.CopyFrom(new Tutorial2State { status = 0b11, progress = Tutorial2State.PROGRESS.START });
        // Mission 1 was set before the copy, so it is no news. Mission 2 came with it and is told
        // at the first question, not at the second; GetState still knows it afterwards.
        Assert.Equal([false, true, false, false], new[] { 1, 2, 2, 10 }.Select(board.IsClear));
        Assert.True(board.GetState(2));
    }

    [Fact]
    public void A_kit_needs_all_its_pieces_in_their_places()
    {
        Assert.True(SmallTables.Kit.IsValid());
        Assert.False(new UniformItemSet().IsValid());
        // In turn: no item, a shirt, pants for another avatar_player_type, an item of another
        // category, and an id without a row.
        foreach (var wrongPants in new[] { 0, 1, 6, 7, 99 })
        {
            var kit = SmallTables.Kit;
            kit.pants_item_id = wrongPants;
            Assert.False(kit.IsValid());
        }
        Assert.False(new UniformItemSet().CheckUse(0));
    }

    [Fact]
    public void A_line_up_closes_its_bench_and_a_deck_fills_it()
    {
        var footballers = Enumerable.Range(1, 9).Select(id => new OwnedFootballerData { id = id }).ToArray();
        footballers[8].trade = 1;
        ClientState.Current = new SmallTables.Club(footballers);
        var team = new TeamData
        {
            user_id = SmallTables.Me,
            user_footballer_id1 = 1,
            user_footballer_id_bench2 = 2,
            user_footballer_id_bench5 = 3
        };

        team.AfterSetup();
        // The gaps before places 2 and 5 are closed. The reserves are the owned footballers
        // without a place, in order, and number 9 is among them despite his trade.
        Assert.Equal([2, 3, 0, 0, 0], team.subPlayers);
        Assert.Equal([4, 5, 6, 7, 8, 9], team.reserves);

        team.AfterSetupCupTradeOut();
        // Here 2 and 3 are back in bench places 2 and 5, and the gaps are filled from the reserves
        // in order. Number 9, who is being traded, drops out, which leaves 7 and 8.
        Assert.Equal([4, 2, 5, 6, 3], team.subPlayers);
        Assert.Equal([7, 8], team.reserves);

        // Writes the working lists back into the numbered fields, where an empty place becomes
        // null and not 0.
        team.WorkToParam();
        Assert.Equal((1, null, 4, 3),
            (team.user_footballer_id1, team.user_footballer_id2, team.user_footballer_id_bench1, team.user_footballer_id_bench5));

        var copy = team.Clone();
        copy.fieldPlayers[0] = 5;
        Assert.Equal(1, team.fieldPlayers[0]);

        // User 8 is not the playing club, so its owned footballers are not offered as reserves.
        team.user_id = 8;
        team.AfterSetup();
        Assert.Empty(team.reserves);
    }
}
