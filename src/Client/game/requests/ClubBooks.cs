using Zel.Network;

namespace Zel;

/// <summary>Keeps the club's records true on the screens where footballers and items come and go.</summary>
internal static class ClubBooks
{
    /// <summary>Goes on at once, or when everything that a lost answer may have changed was fetched anew.</summary>
    public static void Settle(RequestGuard guard, Action done, Action failed)
    {
        if (!GameStateManager.IsClubInDoubt) done();
        else
        {
            GameStateManager.RefreshClub(isFresh =>
            {
                // The doubt lasts until the last of the answers has come.
                GameStateManager.IsClubInDoubt = true;
                if (isFresh) FetchTeam(guard, Finish, _ => failed());
                else failed();
            });
        }

        void Finish()
        {
            GameStateManager.IsClubInDoubt = false;
            done();
        }
    }

    /// <summary>The squad and its line-up, and who those are that have come from barcodes since.</summary>
    public static void FetchTeam(RequestGuard guard, Action done, Action<Message> failed) => guard.Fetch(
        answered => new MessageGetUserTeam(answered, null),
        team =>
        {
            GameStateManager.TeamData.UpdateData(team.TeamData);
            GameStateManager.OwnedFootballerData.UpdateData(team.OwnedFootballers);
            GameStateManager.FomationData.UpdateData(team.Formations);
            FetchStrangers(guard, team.OwnedFootballers!.Values, records =>
            {
                if (records.Count > 0) GameStateManager.PitchwrightData.UpdateData(records);
                done();
            }, failed);
        },
        failed: failed.Invoke);

    /// <summary>Fetches the barcode records of those footballers of whom it is not known who they are.</summary>
    public static void FetchStrangers(
        RequestGuard guard, IEnumerable<OwnedFootballerData> footballers, Action<Dictionary<int, PitchwrightData>> done,
        Action<Message> failed)
    {
        int[] ids = [.. footballers.Where(man => man.commonData == null).Select(man => man.footballer_id)];
        if (ids.Length == 0) done([]);
        else guard.Fetch(take => new MessageGetPitchwrights(take, ids, null), reply => done(reply.Pitchwrights!), failed: failed.Invoke);
    }

    /// <summary>Books items that have come. Points and money are left out: they come with the club's record.</summary>
    public static void Stack(ItemData item, int count)
    {
        if (item.category_id is not (ItemCategoryId.FRIEND_POINT or ItemCategoryId.ZEL_POINT or ItemCategoryId.CLUB_MONEY))
            GameStateManager.IncItemStack(item.id, count);
    }
}
