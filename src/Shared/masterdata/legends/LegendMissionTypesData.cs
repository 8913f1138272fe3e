namespace Zel;

/// <summary>The wording of a task.</summary>
public class LegendMissionTypesData : DataBasis
{
    public int id;
    public string text = "";
    public string nickname_id = "";
}
