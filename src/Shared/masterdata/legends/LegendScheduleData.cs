namespace Zel;

/// <summary>A legend club and the time of its visit.</summary>
public class LegendScheduleData : UniformedClubData, IScheduled
{
    /// <summary>The footballer who stands for the club.</summary>
    public int captain_id;
    public int formation_id;
    public int max_circle;
    public string start_at = "";
    public string end_at = "";

    /// <summary>Not 0: the manager stands for the club in the captain's place.</summary>
    public int manager_flg;
    public string manager_name = "";
    public int pc_footballer_id1, pc_footballer_id2, pc_footballer_id3, pc_footballer_id4, pc_footballer_id5;
    public int pc_footballer_id6, pc_footballer_id7, pc_footballer_id8, pc_footballer_id9, pc_footballer_id10;
    public int pc_footballer_id_keeper;

    public bool isOpening(DateTime date) => ServerTime.IsWithin(start_at, end_at, date);

    /// <summary>Negative while the club is visiting.</summary>
    public TimeSpan GetTimeSpanFromEnd(DateTime date) => ServerTime.Between(ServerTime.ToDevice(end_at), date);

    /// <summary>Refuses a man who is in no table: a match against the club could not begin.</summary>
    public override void AfterSetup()
    {
        base.AfterSetup();
        ServerTime.Require(start_at, end_at);
        var club = new LegendClubData();
        SetUpLegendClubData(club);
        foreach (var id in club.GetFieldPlayers().Append(club.footballer_id_keeper)) PcFootballerDataManager.Get(id);
        if (captain_id > 0) PcFootballerDataManager.Get(captain_id);
    }

    /// <summary>Of the manager or the captain who stands for the club; null when his row is missing.</summary>
    public string? GetLeaderName() => manager_flg != 0 ? manager_name : PcFootballerDataManager.GetPcFootBaller(captain_id)?.name;

    public string GetString_StartAt() => ScheduleText.Show(start_at);

    public string GetString_EndAt() => ScheduleText.Show(end_at);

    /// <summary>Makes this the club of a match; its looks are shared.</summary>
    public void SetUpLegendClubData(LegendClubData _pClub)
    {
        _pClub.id = id;
        _pClub.name = name;
        _pClub.description = description;
        _pClub.emblem_id = emblem_id;
        _pClub.field_uniform = field_uniform;
        _pClub.keeper_uniform = keeper_uniform;
        _pClub.footballer_id1 = pc_footballer_id1;
        _pClub.footballer_id2 = pc_footballer_id2;
        _pClub.footballer_id3 = pc_footballer_id3;
        _pClub.footballer_id4 = pc_footballer_id4;
        _pClub.footballer_id5 = pc_footballer_id5;
        _pClub.footballer_id6 = pc_footballer_id6;
        _pClub.footballer_id7 = pc_footballer_id7;
        _pClub.footballer_id8 = pc_footballer_id8;
        _pClub.footballer_id9 = pc_footballer_id9;
        _pClub.footballer_id10 = pc_footballer_id10;
        _pClub.footballer_id_keeper = pc_footballer_id_keeper;
    }
}
