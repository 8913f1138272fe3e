namespace Zel;

/// <summary>
/// A line-up: the club's own, or the deck registered for a competition. Every place travels as an owned id of its own;
/// screens and matches read the working form (<see cref="fieldPlayers"/> and the others, 0 for an empty place).
/// </summary>
[JsonSerializable]
public class TeamData : IDataAfterSetup
{
    public int user_id;
    public int formation_id;
    public long? user_footballer_id1, user_footballer_id2, user_footballer_id3, user_footballer_id4, user_footballer_id5;
    public long? user_footballer_id6, user_footballer_id7, user_footballer_id8, user_footballer_id9, user_footballer_id10;
    public long? user_footballer_id_keeper;
    public long? user_footballer_id_bench1, user_footballer_id_bench2, user_footballer_id_bench3;
    public long? user_footballer_id_bench4, user_footballer_id_bench5;
    public long? captain_user_footballer_id;
    public long? star_player_user_footballer_id;

    /// <summary>The cup that the deck is registered for.</summary>
    [JsonNonSerialized] public long? cup_number;
    [JsonNonSerialized] public long[] fieldPlayers = new long[10];
    [JsonNonSerialized] public long goalKeeper;
    [JsonNonSerialized] public long[] subPlayers = new long[5];

    /// <summary>The club's footballers without a place in the line-up.</summary>
    [JsonNonSerialized] public long[] reserves = [];

    public void AfterSetup() => ParamToWork(false);

    public void AfterSetupTradeOut() => ParamToWork(true);

    public void AfterSetupCupTradeOut() => ParamToWorkDeck(true);

    public void AfterSetupLegendTradeOut() => ParamToWorkDeck(true);

    public void AfterSetupRealtimeMatchTradeOut() => ParamToWorkDeck(true);

    /// <param name="trade_out">Leaves out footballers who are offered in a trade.</param>
    public void ParamToWork(bool trade_out)
    {
        TakePlaces();
        subPlayers = [.. subPlayers.OrderBy(id => id == 0)];
        reserves = FindFree(trade_out);
    }

    /// <summary>A deck's empty places on the bench go to the first free footballers.</summary>
    public void ParamToWorkDeck(bool trade_out)
    {
        TakePlaces();
        var free = new Queue<long>(FindFree(trade_out));
        for (var i = 0; i < subPlayers.Length && free.Count > 0; i++)
            if (subPlayers[i] == 0) subPlayers[i] = free.Dequeue();
        reserves = [.. free];
    }

    /// <summary>Writes the working form back, as it must be before the line-up is sent.</summary>
    public void WorkToParam()
    {
        var f = Array.ConvertAll(fieldPlayers, ToLongNull);
        (user_footballer_id1, user_footballer_id2, user_footballer_id3) = (f[0], f[1], f[2]);
        (user_footballer_id4, user_footballer_id5, user_footballer_id6) = (f[3], f[4], f[5]);
        (user_footballer_id7, user_footballer_id8, user_footballer_id9, user_footballer_id10) = (f[6], f[7], f[8], f[9]);
        user_footballer_id_keeper = ToLongNull(goalKeeper);
        var s = Array.ConvertAll(subPlayers, ToLongNull);
        (user_footballer_id_bench1, user_footballer_id_bench2, user_footballer_id_bench3) = (s[0], s[1], s[2]);
        (user_footballer_id_bench4, user_footballer_id_bench5) = (s[3], s[4]);
        cup_number = null;
    }

    public static long ToLong(long? id) => id ?? 0;

    public static long? ToLongNull(long id) => id == 0 ? null : id;

    /// <summary>Whether the footballer has a place on the field, in goal or on the bench.</summary>
    public bool Contains(long footballerID) => FieldIds.Append(user_footballer_id_keeper).Concat(BenchIds).Contains(footballerID);

    /// <summary>Empties a footballer's place on the bench; false when he has none.</summary>
    public bool LeaveBench(long footballerID)
    {
        if (!subPlayers.Contains(footballerID)) return false;
        subPlayers = [.. subPlayers.Where(id => id != footballerID), 0];
        WorkToParam();
        return true;
    }

    /// <summary>Gives the empty places on the bench to these footballers, as far as they go; false when nobody found one.</summary>
    public bool JoinBench(IEnumerable<long> footballers)
    {
        var seated = Array.FindAll(subPlayers, id => id != 0);
        long[] bench = [.. seated, .. footballers.Take(subPlayers.Length - seated.Length)];
        if (bench.Length == seated.Length) return false;
        bench.CopyTo(subPlayers, 0);
        WorkToParam();
        return true;
    }

    public void SetCupNumber(long _cup_number) => cup_number = ToLongNull(_cup_number);

    public TeamData Clone()
    {
        var clone = new TeamData();
        clone.CopyFrom(this);
        return clone;
    }

    /// <summary>Copies all but the reserves.</summary>
    public void CopyFrom(TeamData src)
    {
        var own = reserves;
        foreach (var field in FieldSet.Of(typeof(TeamData))) field.SetValue(this, field.GetValue(src));
        fieldPlayers = [.. src.fieldPlayers];
        subPlayers = [.. src.subPlayers];
        reserves = own;
    }

    private long?[] FieldIds =>
    [
        user_footballer_id1, user_footballer_id2, user_footballer_id3, user_footballer_id4, user_footballer_id5,
        user_footballer_id6, user_footballer_id7, user_footballer_id8, user_footballer_id9, user_footballer_id10,
    ];

    private long?[] BenchIds =>
    [
        user_footballer_id_bench1, user_footballer_id_bench2, user_footballer_id_bench3,
        user_footballer_id_bench4, user_footballer_id_bench5,
    ];

    private void TakePlaces()
    {
        fieldPlayers = Array.ConvertAll(FieldIds, ToLong);
        goalKeeper = ToLong(user_footballer_id_keeper);
        subPlayers = Array.ConvertAll(BenchIds, ToLong);
    }

    /// <summary>The playing club's footballers without a place; another club's are not known here.</summary>
    private long[] FindFree(bool trade_out)
    {
        if (user_id != ClientState.Current.UserId || ClientState.Current.OwnedFootballers is not { } owned) return [];
        var placed = new HashSet<long>([.. fieldPlayers, goalKeeper, .. subPlayers]);
        return [.. owned.Where(entry => !placed.Contains(entry.Key) && !(trade_out && entry.Value.trade > 0)).Select(entry => entry.Key)];
    }
}
