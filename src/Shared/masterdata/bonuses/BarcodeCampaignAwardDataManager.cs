/*
 * Ties BarcodeCampaignAwardData rows to their table, adding nothing to ManagerBase.
 */
namespace Zel;

public class BarcodeCampaignAwardDataManager()
    : ManagerBase<BarcodeCampaignAwardDataManager, BarcodeCampaignAwardData>("barcode_campaign_award");
