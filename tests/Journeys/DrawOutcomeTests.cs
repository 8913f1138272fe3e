/*
 * Plays the draws of the real game client against a shared test server and compares what the
 * player is told with the state that was prepared for him. Each case writes that state into the
 * database through Change, which then makes the client fetch it, and plays the draw or opens the
 * in-box. Footballers are made by copying the row of the club's own goalkeeper into a temporary
 * table and altering it. The device folder is new for each test, so each begins with a club of its
 * own.
 */
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>Every kind of draw and all that can become of a drawn footballer, with the real game at a real server.</summary>
public sealed class DrawOutcomeTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private const int Gold = 5, Welcome = 7, LevelLimitExtension = 24;
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    /// <summary>
    /// Read anew at each use, so it shows the club as the last refresh left it.
    /// </summary>
    private static UserData Club => GameStateManager.UserData.Value!;

    public void Dispose() => Directory.Delete(device, recursive: true);

    [Fact]
    public void What_is_shown_is_charged_and_the_books_agree()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        // The club gets enough of everything to pay for the draws: money, points, places, and nine
        // of each listed item but number 17, of which it gets one.
        Change(game, $"""
            update clubs set money_android = 2000, game_point = 9000, extra_slot_count = 40 where id = {Club.id};
            insert or replace into items select {Club.id}, value, iif(value = 17, 1, 9) from json_each('[11, 12, 13, 14, 17, 18]');
            """);
        game.Open(DrawsJourney.Level);
        var draws = GachaGroupDataManager.MakeList();
        // Nine categories must be on offer, or a kind of draw could vanish and the loop below
        // would pass without it.
        Assert.Equal(9, draws.DistinctBy(draw => draw.Category).Count());
        foreach (var draw in draws.Append(GachaGroupDataManager.Get(Gold))) DrawsJourney.Play(game, draw);
        DrawsJourney.ExpectAgreement(game);

        // Whoever comes out of the welcome draw finds the same state of things.
        var (welcome, pattern) = (GachaGroupDataManager.Get(Welcome), GameStateManager.TeamData.Value!.goalKeeper);
        // All the men whom the welcome draw can give are put into the same state, so the expected
        // words don't depend on chance.
        var list = GachaDataManager.MakeList(Welcome).Select(row => PcFootballerDataManager.Get(row.pc_footballer_id)).ToArray();
        var theirs = $"user_id = {Club.id} and footballer_id in ({string.Join(',', list.Select(man => man.id))})";
        // The cases build on each other and their order matters. Nobody owned gives a welcome; no
        // place left asks for room; a copy in the centre is replaced by the new one; level 6 rises
        // to 7; a man at his top brings money. The last case keeps those men at their top and adds
        // one extension item, which the draw must use up.
        Expect($"delete from footballers where {theirs};", "Welcome to the club");
        Expect($"delete from footballers where {theirs}; update clubs set extra_slot_count = -99 where id = {Club.id};", "Make room");
        Expect(Own(OwnedFootballerType.Center, _ => 1), "The new copy");
        Expect(Own(OwnedFootballerType.Pc, _ => 6), "level 7");
        Expect(Own(OwnedFootballerType.Pc, man => FootballerLevelDataManager.LevelMax[man.rarity_id]), "club money");
        Expect($"insert into items values ({Club.id}, {LevelLimitExtension}, 1);", "Extra level");
        Assert.Equal(0, GameStateManager.HaveItemStack(LevelLimitExtension));

        // The words are looked for in what the draw showed, and the books are compared after each
        // case, so a wrong charge is found where it arises.
        void Expect(string change, string words)
        {
            Change(game, change);
            Assert.Contains(words, DrawsJourney.Play(game, welcome), StringComparison.Ordinal);
            DrawsJourney.ExpectAgreement(game);
        }

        // The old copies go first and the goalkeeper is copied next, so he must not be one of the
        // draw's men himself, or the pattern would be empty. With a null id each inserted row gets
        // a new one.
        string Own(OwnedFootballerType type, Func<PcFootballerData, int> level) =>
            $"delete from footballers where {theirs}; create temp table pattern as select * from footballers where id = {pattern};"
            + string.Concat(list.Select(man => $"""
                update pattern set id = null, footballer_id = {man.id}, footballer_type = {(int)type}, level = {level(man)};
                insert into footballers select * from pattern;
                """));
    }

    /// <summary>One's own can be given away afterwards, if anybody may ever give him away.</summary>
    [Theory]
    [InlineData(1, "You can then give yours to a friend")]
    [InlineData(0, "Sell the new copy?")]
    public void A_copy_from_the_in_box_of_a_man_at_his_top_says_what_it_is_good_for(int canGift, string words)
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        // He has to be a goalkeeper because the pattern is the club's own goalkeeper.
        var man = PcFootballerDataManager.AllData.First(
            man => man.can_gift == canGift && man.position_id == FootballerPositionType.GK && man.rarity_id > 4);
        var top = FootballerLevelDataManager.LevelMax[man.rarity_id];
        // His own copy begins with can_gift at 0, so only the new copy can make a difference to
        // whether he may be given away.
        Change(game, $"""
            create temp table pattern as select * from footballers where id = {GameStateManager.TeamData.Value!.goalKeeper};
            update pattern set id = null, footballer_id = {man.id}, level = {top}, can_gift = 0;
            insert into footballers select * from pattern;
            insert into box (user_id, reason_id, target_type, target_id, cnt, stored_at)
                values ({Club.id}, 5, 2, {man.id}, 1, '2026-01-05');
            """);
        game.Open(InBoxJourney.Level);
        InBoxJourney.Act(game, entry => entry.target_id == man.id);
        game.Rest();
        Assert.True(game.Shows(words), words);
        // For a man who can never be given away the offer to sell is the end; for the other the
        // player agrees and is told the level, which stays at the top.
        if (canGift == 0) return;
        InBoxJourney.Agree(game);
        Assert.Contains($"is at level {top}", game.CloseDialog(), StringComparison.Ordinal);
    }

    /// <summary>Behind the server's back; the game then fetches what it has.</summary>
    private void Change(GameClient game, string statements)
    {
        // The database comes first and the refresh second; the other way round the client would go
        // on with the old state.
        server.Change(statements);
        DrawsJourney.Refresh(game);
    }
}
