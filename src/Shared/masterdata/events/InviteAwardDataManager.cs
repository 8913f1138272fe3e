namespace Zel;

public class InviteAwardDataManager() : ManagerBase<InviteAwardDataManager, InviteAwardData>("invite_awards")
{
    public static InviteAwardData[] MakeList(int type_id) => [.. AllData.Where(award => award.type_id == type_id)];
}
