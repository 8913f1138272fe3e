/*
 * Lists the invite awards of one kind, leaving out rows that name neither footballer nor item.
 */
namespace Zel;

public class InviteAwardDataManager() : ManagerBase<InviteAwardDataManager, InviteAwardData>("invite_awards")
{
    /// <summary>The kinds of awards.</summary>
    public const int ForInviter = 1, ForGuest = 2;

    public static InviteAwardData[] MakeList(int type_id) => [.. AllData.Where(award => award.type_id == type_id && !award.IsEmpty)];
}
