/*
 * Ties BarcodeAwardsData rows to the table barcode_awards, adding nothing to ManagerBase.
 */
namespace Zel;

public class BarcodeAwardsDataManager() : ManagerBase<BarcodeAwardsDataManager, BarcodeAwardsData>("barcode_awards");
