namespace Zel.Live;

/// <summary>An opponent for live matches that is made of the catalogue's footballers.</summary>
public sealed class RealtimeMatchClubData : UniformedClubData
{
    public int level;
    public int footballer_id1, footballer_id2, footballer_id3, footballer_id4, footballer_id5;
    public int footballer_id6, footballer_id7, footballer_id8, footballer_id9, footballer_id10;
    public int footballer_id_keeper;

    /// <summary>The club's power, once it is reckoned.</summary>
    [NonSerialized] public int RealtimeMatchPlayerPow;

    public void SetUpUniform() => AfterSetup();

    /// <summary>Adds up the abilities that each man's position uses.</summary>
    public void GetRealtimeMatchCorrection()
    {
        int[] field =
        [
            footballer_id1, footballer_id2, footballer_id3, footballer_id4, footballer_id5,
            footballer_id6, footballer_id7, footballer_id8, footballer_id9, footballer_id10,
        ];
        var keeper = PcFootballerDataManager.Get(footballer_id_keeper);
        RealtimeMatchPlayerPow = keeper.jump + keeper.toughness + keeper.stamina + keeper.saving + keeper.defense
            + field.Select(PcFootballerDataManager.Get).Sum(man =>
                man.kick + man.heading + man.finish + man.assist + man.control + man.defense + man.speed + man.toughness + man.stamina);
    }
}
