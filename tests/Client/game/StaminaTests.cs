/*
 * Plays short days of spending and regaining match points against the stamina rules, with a limit
 * of 5 points and 50 seconds for each. A day is a line of words: the server's state is taken
 * first, then each word lets time pass or changes the points.
 */
namespace Zel.Tests;

public sealed class StaminaTests : IDisposable
{
    private readonly UserData club = new() { max_match_point = 5 };
    private readonly Stamina stamina = new(
        "TEST_SECONDS",
        user => ref user.match_point,
        user => ref user.max_match_point,
        user => ref user.seconds_to_recover_match_point);

    public StaminaTests()
    {
        GameContent.Load();
        GameConstantDataManager.Instance.Setup("9,id,name,value\n1,1,TEST_SECONDS,50\n", 0);
    }

    public void Dispose() => GameConstantDataManager.Instance.LocalSetup();

    /// <summary>
    /// In "3 70" two points are missing, so the next comes after 20 seconds and the last 50 later.
    /// At 19 seconds 51 are left, and paying one point adds 50, which gives "2 101". A cost that
    /// cannot be met changes nothing, and points above the limit are cut to 5.
    /// </summary>
    public static TheoryData<string, string> Days => new()
    {
        // Points and the server's seconds until full; then @ the seconds that have passed, +- what is given or paid; what is left.
        { "3 70 @20", "4 50" },
        { "3 70 @19", "3 51" },
        { "3 70 @19 -1", "2 101" },
        { "5 0 @33 -2", "3 100" },
        { "5 0 @33 -2 @82", "3 51" },
        { "5 0 @33 -2 @83", "4 50" },
        { "0 250 @175", "3 75" },
        { "0 250 @1000", "5 0" },
        { "0 250 @60 @99 +1", "2 101" },
        { "2 150 -3", "2 150" },
        { "4 50 +3", "5 0" },
        { "9 0", "5 0" },
    };

    [Theory]
    [MemberData(nameof(Days))]
    public void Points_come_back_one_by_one_and_no_second_is_lost(string day, string left)
    {
        var words = day.Split(' ');
        (club.match_point, club.seconds_to_recover_match_point) = (int.Parse(words[0]), int.Parse(words[1]));
        var time = TimeSpan.FromHours(1);
        stamina.Take(club, time);
        foreach (var word in words[2..])
        {
            // Times count from the first taking, not from the previous word.
            if (word[0] == '@') stamina.HealCost(club, time = TimeSpan.FromHours(1) + TimeSpan.FromSeconds(int.Parse(word[1..])));
            else
            {
                // The trial run must give the same answer as the real one and leave the club
                // unchanged, or the totals would be off.
                var isEnough = stamina.AddCost(club, int.Parse(word), test: true, time);
                Assert.Equal(isEnough, stamina.AddCost(club, int.Parse(word), test: false, time));
            }
        }
        Assert.Equal(left, $"{club.match_point} {club.seconds_to_recover_match_point}");
    }
}
