using Zel.Network;

namespace Zel.Server;

/// <summary>The nine missions for beginners.</summary>
internal static class Missions
{
    /// <summary>The award for all nine together.</summary>
    private const int Complete = 10;

    /// <summary>Counts a mission as cleared, in the record that is handed in and in the world. Its awards are sent once.</summary>
    public static void Clear(Work work, Club club, Tutorial2State.MISSION mission)
    {
        if (club.is_computer != 0) return;
        club.tutorial2.Clear(mission);
        Clubs.Save(work, club);
        // All of them: a world from before the awards has cleared missions that were never paid.
        foreach (var number in Enumerable.Range(1, Complete - 1).Where(club.tutorial2.GetState)) Award(work, club, number);
        if (club.tutorial2.IsComplete()) Award(work, club, Complete);
    }

    /// <summary>For a club that is made with all its missions behind it.</summary>
    public static void CountAsAwarded(Work work, Club club)
    {
        for (var number = 1; number <= Complete; number++) Claim(work, club, number);
    }

    private static bool Claim(Work work, Club club, int number) =>
        work.Sql.Run($"insert or ignore into mission_awards (user_id, award_id) values ({club.id}, {number})") > 0;

    private static void Award(Work work, Club club, int number)
    {
        if (!Claim(work, club, number)) return;
        foreach (var award in Tutorial2AwardsDataManager.GetAwards(number)) InBox.Put(work, club.id, award);
        club.user_box_cnt = InBox.Count(work, club.id);
    }
}
