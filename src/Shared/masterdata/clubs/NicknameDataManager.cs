/*
 * Joins the texts of nickname rows into one title, in the order of the ids and without separators;
 * no ids give an empty title.
 */
namespace Zel;

public class NicknameDataManager() : ManagerBase<NicknameDataManager, NicknameData>("nicknames")
{
    /// <summary>The whole title.</summary>
    public static string GetNickname(IEnumerable<int> nicknameIds) => string.Concat(nicknameIds.Select(id => Get(id).text));
}
