/*
 * Keeps a line-up in two forms: separate nullable ids that are serialized, and an array with a
 * keeper beside it for code that works with places. AfterSetup fills the second form from the
 * first, and WorkToParam writes it back. Neither follows the other by itself, so WorkToParam has
 * to run after places change and before the record is serialized.
 */
namespace Zel;

/// <summary>The line-up that the first tutorial plays with.</summary>
[JsonSerializable]
public class TutorialTeamData : IDataAfterSetup
{
    public int id;
    public int emblem_id;
    public int formation_id;
    public string name = "";
    public long? user_footballer_id1, user_footballer_id2, user_footballer_id3, user_footballer_id4, user_footballer_id5;
    public long? user_footballer_id6, user_footballer_id7, user_footballer_id8, user_footballer_id9, user_footballer_id10;
    public long? user_footballer_id_keeper;

    /// <summary>The same places for screens and matches, 0 for an empty one.</summary>
    [JsonNonSerialized] public long[] fieldPlayers = new long[10];
    [JsonNonSerialized] public long goalKeeper;

    public void AfterSetup()
    {
        // The order sets the places: user_footballer_id1 lands at index 0 and user_footballer_id10
        // at index 9.
        fieldPlayers = Array.ConvertAll(
            [
                user_footballer_id1, user_footballer_id2, user_footballer_id3, user_footballer_id4, user_footballer_id5,
                user_footballer_id6, user_footballer_id7, user_footballer_id8, user_footballer_id9, user_footballer_id10,
            ],
            TeamData.ToLong);
        goalKeeper = TeamData.ToLong(user_footballer_id_keeper);
    }

    public void WorkToParam()
    {
        // Needs at least ten places; a shorter array throws, and entries after the tenth are
        // dropped.
        var f = Array.ConvertAll(fieldPlayers, TeamData.ToLongNull);
        (user_footballer_id1, user_footballer_id2, user_footballer_id3) = (f[0], f[1], f[2]);
        (user_footballer_id4, user_footballer_id5, user_footballer_id6) = (f[3], f[4], f[5]);
        (user_footballer_id7, user_footballer_id8, user_footballer_id9, user_footballer_id10) = (f[6], f[7], f[8], f[9]);
        user_footballer_id_keeper = TeamData.ToLongNull(goalKeeper);
    }
}
