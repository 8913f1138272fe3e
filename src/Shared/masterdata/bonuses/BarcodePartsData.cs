namespace Zel;

/// <summary>A part that footballers made from barcodes may look like.</summary>
public class BarcodePartsData : DataBasis
{
    public int id;
    public Type type;
    public int parts_id;

    public enum Type
    {
        None = 0,
        Hair = 1,
        Face = 2,
        Wrinkle = 3,
        Eye = 4,
        Eyebrow = 5,
        Mouth = 6,
        Bread = 7,
        Skin = 8,
    }
}
