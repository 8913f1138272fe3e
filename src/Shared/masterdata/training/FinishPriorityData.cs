namespace Zel;

/// <summary>How much a formation leans to one attacking pattern.</summary>
public class FinishPriorityData : DataBasis
{
    public int id;
    public int formation_id;

    /// <summary>The pattern, counted from 1.</summary>
    public int finish_priority_no;
    public int value;
}
