/*
 * Gives the blocks of one help page in table order.
 */
namespace Zel;

public class HelpTextDataManager() : ManagerBase<HelpTextDataManager, HelpTextData>("help_texts")
{
    /// <summary>
    /// Matches help_id, not the row's own id; an unknown page gives an empty array.
    /// </summary>
    public static HelpTextData[] GetHelpTextDataList(int id) => [.. AllData.Where(block => block.help_id == id)];
}
