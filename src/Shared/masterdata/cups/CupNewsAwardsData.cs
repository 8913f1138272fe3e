/*
 * Gives pages about cup awards their own row type; the fields come from CupPageData.
 */
namespace Zel;

public class CupNewsAwardsData : CupPageData;
