namespace Zel;

/// <summary>
/// One kind of stamina. The server says how many seconds are left until it is full; from then on the points come back here, one at a
/// time, and no fraction of a point gets lost.
/// </summary>
/// <param name="secondsPerPoint">The constant that holds them.</param>
/// <param name="now">The record's points,</param>
/// <param name="max">its top,</param>
/// <param name="full">and its seconds until it is full.</param>
internal sealed class Stamina(string secondsPerPoint, Stamina.Field now, Stamina.Field max, Stamina.Field full)
{
    private int pntsec;

    /// <summary>When the next point began to come back.</summary>
    private TimeSpan startTime;

    public delegate ref int Field(UserData user);

    /// <summary>Begins from a record as the server sent it.</summary>
    public void Take(UserData user, TimeSpan time)
    {
        pntsec = GameConstantDataManager.Get(secondsPerPoint).intValue;
        startTime = time + TimeSpan.FromSeconds(full(user) + ((now(user) - max(user)) * (double)pntsec));
        AddCost(user, 0, test: false, time);
    }

    /// <summary>Gives points or takes them; false when there are too few.</summary>
    /// <param name="test">Only asks.</param>
    public bool AddCost(UserData user, int add, bool test, TimeSpan time)
    {
        var value = Math.Min(now(user) + add, max(user));
        if (value < 0)
        {
            Debug.Log($"cost missing type={secondsPerPoint} now={now(user)} need={add} test={test}");
            return false;
        }
        if (test) return true;
        now(user) = value;
        if (value >= max(user))
        {
            full(user) = 0;
            return true;
        }
        if (full(user) == 0) startTime = time;
        full(user) = (pntsec * (max(user) - value)) - Passed(time);
        return true;
    }

    /// <summary>Gives back the points that have come by now.</summary>
    public void HealCost(UserData user, TimeSpan time)
    {
        if (max(user) - now(user) < 1) return;
        var add = pntsec == 0 ? 0 : Math.Max(Passed(time) / pntsec, 0);
        startTime += TimeSpan.FromSeconds((double)add * pntsec);
        AddCost(user, add, test: false, time);
    }

    private int Passed(TimeSpan time) => (int)(time - startTime).TotalSeconds;
}
