namespace Zel;

/// <summary>The texts of the legend missions.</summary>
public class LegendTextDataManager() : TextManagerBase<LegendTextDataManager, LegendTextData>("legend_text_resources");
