/*
 * Serves the barcode parts, filtered by type on each call into a new array.
 */
namespace Zel;

public class BarcodePartsDataManager() : ManagerBase<BarcodePartsDataManager, BarcodePartsData>("barcode_parts")
{
    public static BarcodePartsData[] GetPartsList(BarcodePartsData.Type type) => [.. AllData.Where(part => part.type == type)];
}
