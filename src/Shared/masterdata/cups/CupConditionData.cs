namespace Zel;

/// <summary>A footballer who fulfils a cup's condition.</summary>
public class CupConditionData : DataBasis
{
    public int id;
    public int condition_id;
    public OwnedFootballerType footballer_type;
    public int footballer_id;
}
