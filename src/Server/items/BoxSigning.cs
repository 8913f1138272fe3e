/*
 * Decides whether a footballer from the in-box joins the club as a new man or is merged into the
 * copy it already owns. The copy is looked up once, on construction, and the three public methods
 * branch on it: Receive signs or merges, while LevelUp and LevelUpBeyondTop can only merge.
 * Closing the entry is left to the caller.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>What becomes of a footballer who is taken out of the in-box. Each way says which of the club's men is new or changed.</summary>
internal sealed class BoxSigning(Call call, Club club, BoxEntry entry)
{
    /// <summary>
    /// Stays null when there is no Person(), so the two raising methods then refuse, and
    /// MakeFromBarcode has to search for a duplicate itself.
    /// </summary>
    private readonly OwnedFootballerData? copy = entry.Person() == null ? null : Duplicates.Find(call, club.id, entry.target_id);

    private bool IsGiftable => !entry.reason_id.IsRestricted() && entry.Person() is { can_gift: not 0 };

    private bool IsCopyInCenter => copy?.footballer_type == OwnedFootballerType.Center;

    /// <summary>Whoever is up for trade would take the new copy along.</summary>
    private OwnedFootballerData? OwnCopy =>
        IsCopyInCenter ? null : copy is { trade: > 0 } ? throw new Refusal(StatusCode.LIMIT_BREAK_STILL_IN_TRADE) : copy;

    public OwnedFootballerData Receive(bool toCenter)
    {
        if (OwnCopy is not { } own) return IsCopyInCenter ? throw new Refusal(StatusCode.HAS_SAME_FOOTBALLER) : Sign(toCenter);
        // A copy that can rise no further still absorbs the entry if that makes him giftable: the
        // entry must be giftable and his can_gift still 0. LevelUp below makes no such exception.
        if (!Growth.LevelUp(own) && !(IsGiftable && own.can_gift == 0)) throw new Refusal(StatusCode.HAS_SAME_FOOTBALLER);
        call.Code = StatusCode.USER_BOX_RAISED_LEVEL;
        return Merge(own);
    }

    public OwnedFootballerData LevelUp()
    {
        var own = OwnCopy
            ?? throw new Refusal(IsCopyInCenter ? StatusCode.CANNOT_LEVELUP_FOOTBALLER_IN_CENTER : StatusCode.USER_FOOTBALLER_NOT_FOUND);
        if (!Growth.LevelUp(own)) throw new Refusal(StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL);
        call.Code = StatusCode.USER_BOX_RAISED_LEVEL;
        return Merge(own);
    }

    public OwnedFootballerData LevelUpBeyondTop()
    {
        var own = OwnCopy ?? throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);
        if (!Growth.LevelUpBeyondTop(own)) throw new Refusal(StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL);
        // The growth so far is only in memory. Merge saves it, and is reached only once the stone
        // has been taken.
        var stone = InBoxRules.StoneFor(own.GetRarity(), item => Items.Count(call, club, item));
        return Items.Take(call, club, stone) ? Merge(own) : throw new Refusal(StatusCode.ITEM_COUNT_NOT_ENOUGH);
    }

    private OwnedFootballerData Merge(OwnedFootballerData own)
    {
        // Merging can grant the right to be given away but never withdraws it.
        if (IsGiftable) own.can_gift = 1;
        Footballers.Save(call, own);
        return own;
    }

    private OwnedFootballerData Sign(bool toCenter)
    {
        var squad = Footballers.All(call, club.id);
        var newcomer = entry.Person() is { } person ? Footballers.Make(person, club.id) : MakeFromBarcode(squad);
        if (entry.reason_id.IsRestricted()) newcomer.can_gift = 0;
        // With a full squad and toCenter unset, the centre is checked first: if it is full too,
        // that is the refusal, and only if it has room is the player told to try sending him
        // there.
        if (toCenter || squad.Count >= club.max_footballer_cnt)
        {
            // The centre takes nobody who was made from a barcode.
            if (entry.Person() == null || Footballers.InCenter(call, club.id).Count >= FootballerCenter.PlacesOf(club))
                throw new Refusal(StatusCode.FOOTBALLER_CENTER_ALREADY_FULL);
            if (!toCenter) throw new Refusal(StatusCode.TOO_MANY_USER_FOOTBALLERS_TRY_SEND_TO_CENTER);
            newcomer.footballer_type = OwnedFootballerType.Center;
        }
        Footballers.Add(call, newcomer);
        Teams.FillBench(call, club.id);
        return newcomer;
    }

    private OwnedFootballerData MakeFromBarcode(List<OwnedFootballerData> squad)
    {
        // The index presumes that the entry's pitchwright exists; an empty result would throw
        // here. Duplicates are then recognised by code, not by id.
        var person = Footballers.Pitchwrights(call, [entry.target_id])[0];
        return Footballers.Pitchwrights(call, squad).Exists(held => held.code == person.code)
            ? throw new Refusal(StatusCode.HAS_SAME_FOOTBALLER)
            : Footballers.Make(person, club.id);
    }
}
