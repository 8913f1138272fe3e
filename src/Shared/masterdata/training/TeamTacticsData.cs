namespace Zel;

/// <summary>A place of a formation and a role it plays.</summary>
public class TeamTacticsData : DataBasis
{
    public int id;
    public int formation_id;
    public int position_role_id;

    /// <summary>The place.</summary>
    public int number;
    public string description = "";
}
