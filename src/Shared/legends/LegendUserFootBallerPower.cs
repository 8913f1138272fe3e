namespace Zel;

/// <summary>What one of a club's footballers adds to its strongest eleven.</summary>
/// <param name="type">0 for a footballer of the catalogue, 1 for one made from a barcode.</param>
public readonly record struct LegendUserFootBallerPower(int id, int type, int power)
{
    public bool IsLegend => type == 0 && PcFootballerDataManager.GetPcFootBaller(id)?.legend == 1;
}
