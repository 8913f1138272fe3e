/*
 * Gives pages about cup schedules their own row type; the fields come from CupPageData.
 */
namespace Zel;

public class CupNewsSchedulesData : CupPageData;
