namespace Zel;

/// <summary>One place in the ranking of a cup phase.</summary>
public abstract class RankingInfoBase<TResult>(UserData user, TResult info, int phase_ranking, int league_ranking, int friend_status)
{
    public UserData user = user;
    public TResult info = info;
    public int phase_ranking = phase_ranking;
    public int league_ranking = league_ranking;

    /// <summary>How the club stands to the one that asks, a value of <see cref="FriendData.STATE"/>.</summary>
    public int friend_status = friend_status;
}

public class CupRankingInfo(UserData user, CupResultInfo info, int phase_ranking, int league_ranking, int friend_status)
    : RankingInfoBase<CupResultInfo>(user, info, phase_ranking, league_ranking, friend_status);

public class NightCupRankingInfo(UserData user, NightCupResultInfo info, int phase_ranking, int league_ranking, int friend_status)
    : RankingInfoBase<NightCupResultInfo>(user, info, phase_ranking, league_ranking, friend_status);
