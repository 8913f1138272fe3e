namespace Zel;

/// <summary>A footballer whom a choosy coach takes.</summary>
public class VekCoachConditionData : DataBasis
{
    public int item_id;
    public int footballer_id;
}
