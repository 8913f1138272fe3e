/*
 * Settles where a drawn man goes: into the squad, into the in-box, or into the copy that the club
 * already has. DrawRequests.Play calls Sign for one man after the other, so each meets the places
 * and copies that the one before him left. The answer holds an owned footballer only when one
 * joined or was raised.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Brings a drawn footballer to his club.</summary>
internal static class Signing
{
    /// <param name="isPersonal">A personal ticket has paid: he can't be given away.</param>
    public static ElevenData Sign(Work work, Club club, PcFootballerData person, bool isPersonal)
    {
        // The order of the arms matters. A copy in the centre or in a trade isn't raised, so the
        // man is posted; another copy is raised even when the squad is full, as the limit is
        // looked at only without a copy.
        var (result, owned) = Duplicates.Find(work, club.id, person.id) switch
        {
            { footballer_type: OwnedFootballerType.Center } or { trade: > 0 } => Post(GachaStatus.SAME_AND_SEND_TO_BOX),
            { } copy => Raise(copy),
            _ when Footballers.All(work, club.id).Count >= club.max_footballer_cnt => Post(GachaStatus.SEND_TO_BOX),
            _ => Join(),
        };
        return new() { gacha_result = result, pc_footballer_id = person.id, user_footballer = owned };

        (GachaStatus, OwnedFootballerData?) Join()
        {
            var newcomer = Footballers.Make(person, club.id);
            if (isPersonal) newcomer.can_gift = 0;
            Footballers.Add(work, newcomer);
            Teams.FillBench(work, club.id);
            return (GachaStatus.JOINED_TEAM, newcomer);
        }

        (GachaStatus, OwnedFootballerData?) Post(GachaStatus why)
        {
            InBox.Put(work, club, isPersonal ? InBoxReason.MYGACHA : InBoxReason.GACHA, ItemType.PC_FOOTBALLER, person.id, 1);
            return (why, null);
        }

        (GachaStatus, OwnedFootballerData?) Raise(OwnedFootballerData copy)
        {
            // Any status but EXCHANGED_MONEY ends here with the copy. Otherwise the man's worth is
            // posted as club money; at a worth of 0 nothing is posted, though the status is the
            // same.
            if (Duplicates.Raise(work, club, copy) is not GachaStatus.EXCHANGED_MONEY and var raised) return (raised, copy);
            if (Duplicates.Worth(person) is > 0 and var worth)
                InBox.Put(work, club, InBoxReason.GACHA, ItemType.ITEM, CurrencyItem.ClubMoney, worth);
            return (GachaStatus.EXCHANGED_MONEY, null);
        }
    }
}
