/*
 * Uses up one item for its effect on the club. Use refuses unknown items and categories without a
 * use, spends one, asks ClubItems.CanUse and then runs the effect found by category. The effects
 * only change the club in memory, so the save that follows them is what keeps the change.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Items that act on the club as a whole.</summary>
internal static class UseRequests
{
    private static readonly Dictionary<ItemCategoryId, Action<Work, Club, ItemData>> Effects = new()
    {
        [ItemCategoryId.FOR_TRAINING] = (work, club, _) => club.training_full_at = work.Time,
        [ItemCategoryId.FOR_MATCH] = (work, club, _) => club.match_full_at = work.Time,
        [ItemCategoryId.FOR_LEGEND] = (work, club, _) => club.legend_full_at = work.Time,
        [ItemCategoryId.FOR_EXTEND_FOOTBALLER_SLOT] = (_, club, item) => Widen(ref club.extra_slot_count, item, ClubItems.MostSquadPlaces),
        [ItemCategoryId.FOR_EXTEND_FOOTBALLER_CENTER] = (_, club, item) =>
            Widen(ref club.extra_center_headcount, item, ClubItems.MostCenterPlaces),
        [ItemCategoryId.ITEM_NUMBER_COLOR] = (_, club, item) => club.num_color = item.texture_name,
    };

    [Answers(Command.UseItem)]
    public static void Use(Call call)
    {
        var (club, item) = (Clubs.Get(call, call.UserId), ItemDataManager.Find(call.Body.Get<int>(Key.item_id)));
        if (item == null || !(Effects.ContainsKey(item.category_id) || ClubItems.IsSwitchedOn(item.category_id)))
            throw new Refusal(StatusCode.ITEM_CANNOT_BE_USED);
        Items.Spend(call, club, item.id);
        if (!ClubItems.CanUse(item, club))
        {
            throw new Refusal(item.category_id == ItemCategoryId.FOR_EXTEND_FOOTBALLER_CENTER
                ? StatusCode.MAX_CENTER_EXTRA_HEADCOUNT_EXCEEDED
                : StatusCode.ITEM_NEED_NOT_BE_USED);
        }

        // A category let through by IsSwitchedOn alone has no effect listed, so the lookup may
        // give null and nothing is invoked.
        Effects.GetValueOrDefault(item.category_id)?.Invoke(call, club, item);
        Clubs.Save(call, club);
        call.Answer(Key.user, Clubs.Get(call, club.id));
    }

    /// <summary>
    /// Adds the item's places, but never past the limit: with 45 places, a limit of 50 and an item
    /// worth 10, it adds 5. At or above the limit it adds 0.
    /// </summary>
    private static void Widen(ref int places, ItemData item, int most) =>
        places += Math.Clamp(most - places, 0, ClubItems.PlacesOf(item));
}
