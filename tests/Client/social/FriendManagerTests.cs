/*
 * Checks how friend candidates are sorted and who hears of a refused friendship proposal, with the
 * server's replies scripted on a NetworkStage.
 */
using static Zel.Social.FD_FriendDataManager;

namespace Zel.Tests;

public sealed class FriendManagerTests
{
    private readonly NetworkStage stage = new();

    [Fact]
    public void Candidates_stand_last_played_first_and_near_ties_keep_their_order()
    {
        string?[] times = ["2019-01-01 00:00:00", null, "2020-05-01 10:00:00", "2011-12-01 23:00:00", "2020-05-01 10:00:01"];
        var clubs = times.Select((time, id) => new UserData { id = id, played_at = time });
        // Ids are positions in times. Null and the 2011 date drop out; 4 is one second later than
        // 2 but stays behind it.
        Assert.Equal([2, 4, 0], SortUserList_Played_At(clubs).Select(club => club.id));
    }

    [Theory]
    [InlineData(26, RESULT.INVITER_OVER)]
    [InlineData(25, RESULT.TARGET_OVER)]
    [InlineData(24, RESULT.ERROR)]
    public void A_refusal_goes_to_whoever_asked_last_and_only_an_unknown_one_gets_the_standard_dialog(int code, RESULT expected)
    {
        var heard = new List<(int, RESULT)>();
        stage.Answer = _ => stage.Reply("", code);
        GetInstance().ProposeFriendships(1, result => heard.Add((1, result)));
        GetInstance().ProposeFriendships(2, result => heard.Add((2, result)));
        stage.Run();
        // Both replies reach the second callback, because the later proposal replaces the first
        // one's listener.
        Assert.Equal([(2, expected), (2, expected)], heard);
        Assert.Equal(expected == RESULT.ERROR, stage.Close != null);
        // This static flag would otherwise outlive the test.
        GameStateManager.IsClubInDoubt = false;
    }
}
