namespace Zel;

/// <summary>A computer-run opponent of a league season.</summary>
public class LeagueNpcMatchData : DataBasis
{
    public int id;
    public int league_id;
    public int category_id;
    public int possibility;
    public int npc_club_id;
    public int formation_id;
}
