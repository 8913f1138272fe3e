using Zel.Network;

namespace Zel.Server;

/// <summary>What becomes of a footballer whom a club has already. A form that broke its limit is another footballer.</summary>
internal static class Duplicates
{
    /// <summary>The item that opens the extra levels.</summary>
    private const int LevelLimitExtension = 24;

    /// <summary>The club's own copy, with who he is; the one in the squad before one in the footballer centre.</summary>
    public static OwnedFootballerData? Find(Work work, int userId, int footballerId)
    {
        var owned = work.Sql.Find<OwnedFootballerData>(
            $"""
            select * from footballers
            where user_id = {userId} and footballer_id = {footballerId} and footballer_type <> {OwnedFootballerType.Barcode}
            order by footballer_type = {OwnedFootballerType.Center}, id
            """);
        owned?.SetupCommon(PcFootballerDataManager.Get(footballerId));
        return owned;
    }

    /// <summary>Takes the copy one level up and stores him. Where that can't be, nothing changes, and the caller owes his worth.</summary>
    public static GachaStatus Raise(Work work, Club club, OwnedFootballerData owned)
    {
        var result = Growth.LevelUp(owned) ? GachaStatus.LEVEL_UP
            : owned.is_extra_level == 0 && Items.Take(work, club, LevelLimitExtension) && Growth.LevelUpBeyondTop(owned)
                ? GachaStatus.EX_LEVEL_UP
            : GachaStatus.EXCHANGED_MONEY;
        Footballers.Save(work, owned);
        return result;
    }

    /// <summary>The club money for a duplicate of a footballer at his top.</summary>
    public static int Worth(PcFootballerData person) => person.sell_price * Work.Constant("GET_LAVELMAX_FOOTBALLER_BY_GACHA");
}
