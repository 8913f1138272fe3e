/*
 * Gives night cup news pages their own row type, adding no fields.
 */
namespace Zel;

public class NightCupNewsScheduleData : CupPageData;
