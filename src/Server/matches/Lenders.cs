using Zel.Network;

namespace Zel.Server;

/// <summary>The clubs whose footballers played a match for another one, as its client tells.</summary>
internal sealed class Lenders
{
    private readonly Work work;
    private readonly int borrower;
    private readonly HelperFootballerResultData[] helpers;

    /// <summary>Refuses what can't have happened. Friendships are not looked at: one may have ended since the kick-off.</summary>
    /// <param name="most">how many helpers the match allows</param>
    /// <param name="goals">of the whole side</param>
    public Lenders(Work work, int borrower, HelperFootballerResultData[] helpers, int most, int goals)
    {
        (this.work, this.borrower, this.helpers) = (work, borrower, helpers);
        var isPossible = helpers.Length <= most
            && helpers.DistinctBy(helper => helper.from_user_id).Count() == helpers.Length
            && helpers.All(helper => helper.score >= 0 && helper.from_user_id != borrower && Clubs.Exists(work, helper.from_user_id))
            && helpers.Sum(helper => (long)helper.score) <= goals;
        if (!isPossible) throw new Refusal(StatusCode.INCONSISTENT);
    }

    /// <summary>Whether a scorer is one of their men, or can have been until his club parted with him during the match.</summary>
    public bool HaveLent(long scorer)
    {
        var owner = work.Sql.Find<int?>($"select user_id from footballers where id = {scorer}");
        return helpers.Any(helper => owner == helper.from_user_id || (helper.score > 0 && (owner == null || HasLeft(helper))));
    }

    /// <summary>Sends friend points to those who are friends. Computer-run clubs never look into their in-boxes.</summary>
    public void Pay(int forPlaying, int forGoal)
    {
        var friends = Relations.Friends(work, borrower);
        foreach (var helper in helpers.Where(helper => friends.Contains(helper.from_user_id)))
        {
            var points = forPlaying + (forGoal * helper.score);
            if (points > 0 && Clubs.Get(work, helper.from_user_id).is_computer == 0)
                InBox.Put(work, helper.from_user_id, InBoxReason.REWARD, ItemType.ITEM, FriendPoints.Item, points);
        }
    }

    private bool HasLeft(HelperFootballerResultData helper) =>
        !Footballers.All(work, helper.from_user_id).Exists(man => man.footballer_id == helper.footballer_id);
}
