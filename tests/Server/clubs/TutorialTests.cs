/*
 * Checks how far a player's own saves can move the lessons and the mission board, and which
 * missions the server clears by itself. Claim and ClaimBoard go through Save, which reads the
 * club, changes it, sends it whole and reads it again, so they compare what the server kept with
 * what was claimed. The class has a stage of its own instead of the collection's.
 */
using Zel.Network;
using static Zel.Tutorial2State;
using static Zel.TutorialState;

namespace Zel.Tests;

public sealed class TutorialTests(ServerStage stage) : IClassFixture<ServerStage>
{
    /// <summary>
    /// Mission n has bit n - 1: Founded is mission 3, with value 4, and NextDay is mission 9, with
    /// value 256. All covers nine missions.
    /// </summary>
    private const int Founded = 0b100, NextDay = 0b1_0000_0000, All = 0b1_1111_1111;

    [Fact]
    public async Task Only_the_founding_ends_the_lessons_and_only_the_server_clears_missions()
    {
        using var player = await stage.NewClub();
        await Claim(player, (CREATECLUB, CREATECLUB), (TOP_PUSH_ICON_TRAINING, TOP_PUSH_ICON_TRAINING));
        // Save insists on Success, so a forged state is passed over silently, not refused.
        foreach (var forged in (TutorialState[])[COMPLETION, TUTORIAL_FINISH, TOP_PUSH_ICON_MATCH, TRAINING_FINISH, (TutorialState)7])
            await Claim(player, (forged, TOP_PUSH_ICON_TRAINING));
        Assert.Equal((PROGRESS.NONE, 0, 0), await ClaimBoard(player, PROGRESS.START));

        await player.Ask(Command.ClubSignUp, player.Club("Gullmere Rovers"));
        // The claim sends all nine bits, but only the founding, which the server has seen itself,
        // is set.
        Assert.Equal((PROGRESS.NONE, Founded, Founded), await ClaimBoard(player, PROGRESS.START));
        // The founding has left TUTORIAL_FINISH, and a claim of START does not lead back.
        // COMPLETION is accepted from there and is then final.
        await Claim(player, (START, TUTORIAL_FINISH), (COMPLETION, COMPLETION), (TUTORIAL_FINISH, COMPLETION));
        // END cannot be reached straight from NONE, while START can, and NONE does not undo it.
        Assert.Equal((PROGRESS.NONE, Founded, Founded), await ClaimBoard(player, PROGRESS.END));
        Assert.Equal((PROGRESS.START, Founded, Founded), await ClaimBoard(player, PROGRESS.START));
        Assert.Equal((PROGRESS.START, Founded, Founded), await ClaimBoard(player, PROGRESS.NONE));
    }

    [Fact]
    public async Task Coming_back_on_a_later_day_is_a_mission_and_an_older_club_gets_what_it_has_earned_once()
    {
        using var player = await stage.NewClub();
        await player.Ask(Command.ClubSignUp, player.Club("Heron Park"));
        await stage.Change(work =>
        {
            var club = Server.Clubs.Get(work, player.UserId);
            // This makes an older club: mission 5 is cleared, the founding is not marked, and no
            // award is on record.
            club.tutorial2 = new() { status = 0b1_0000 };
            Server.Clubs.Save(work, club);
            work.Sql.Run($"delete from mission_awards where user_id = {club.id}");
        });
        var gifts = (await player.GetClub()).user_box_cnt + AwardsOf(3) + AwardsOf(5);
        await SignInTwice(0b1_0000 | Founded);

        // Founding it 86,400 seconds earlier makes today a later day without moving the clock.
        await stage.Change(work => work.Sql.Run($"update accounts set founded_at = founded_at - 86400 where user_id = {player.UserId}"));
        gifts += AwardsOf(9);
        await SignInTwice(0b1_0000 | Founded | NextDay);

        async Task SignInTwice(int status)
        {
            await player.SignIn();
            // The second time must neither bring the gifts again nor change the board.
            await player.SignIn();
            var club = await player.GetClub();
            Assert.Equal((status, Founded, gifts), (club.tutorial2.status, club.tutorial2.effect_status, club.user_box_cnt));
        }

        static int AwardsOf(int mission) => Tutorial2AwardsDataManager.GetAwards(mission).Count();
    }

    private static async Task Claim(Player player, params (TutorialState Claimed, TutorialState Kept)[] saves)
    {
        foreach (var (claimed, kept) in saves) Assert.Equal(kept, (await Save(player, club => club.tutorial = claimed)).tutorial);
    }

    private static async Task<(PROGRESS, int, int)> ClaimBoard(Player player, PROGRESS progress)
    {
        var claim = new Tutorial2State { progress = progress, status = All, effect_status = All };
        var board = (await Save(player, club => club.tutorial2 = claim)).tutorial2;
        return (board.progress, board.status, board.effect_status);
    }

    private static async Task<UserData> Save(Player player, Action<UserData> change)
    {
        var club = await player.GetClub();
        change(club);
        Assert.Equal(StatusCode.Success, (await player.Ask(Command.SaveUser, JsonHelper.ToJson(club))).Code);
        return await player.GetClub();
    }
}
