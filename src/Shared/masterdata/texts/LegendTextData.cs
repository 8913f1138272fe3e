/*
 * Gives the legend texts their own row type, adding nothing to TextData.
 */
namespace Zel;

public class LegendTextData : TextData;
