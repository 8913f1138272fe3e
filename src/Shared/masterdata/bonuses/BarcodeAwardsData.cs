namespace Zel;

/// <summary>A footballer whom barcodes may bring as an award.</summary>
public class BarcodeAwardsData : DataBasis
{
    public int id;
    public int footballer_id;
}
