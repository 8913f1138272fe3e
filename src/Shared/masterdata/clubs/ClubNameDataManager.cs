/*
 * Lists words for a place in a name; BOTH words fit either, so HEAD yields HEAD and BOTH.
 */
namespace Zel;

public class ClubNameDataManager() : ManagerBase<ClubNameDataManager, ClubNameData>("club_names")
{
    public static ClubNameData[] GetData(ClubNameData.TYPE type) =>
        [.. AllData.Where(word => word.type_id == type || word.type_id == ClubNameData.TYPE.BOTH)];
}
