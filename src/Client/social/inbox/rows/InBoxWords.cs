using System.Globalization;
using Zel.Network;

namespace Zel.Social;

/// <summary>How entries are named in rows and dialogs.</summary>
internal static class InBoxWords
{
    /// <summary>Items with their number.</summary>
    public static string NameOf(InBoxItemData entry) => entry.Item() switch
    {
        null => entry.Person()?.name ?? (entry.IsFootballer() ? entry.name : ""),
        var item when entry.cnt < 1 => item.name,
        var item => ItemWords.NameOf(item, entry.cnt),
    };

    /// <summary>The reasons of a range share the text of its first.</summary>
    public static string ReasonOf(InBoxItemData entry)
    {
        var reason = entry.reason_id switch
        {
            > InBoxReason.CAMPAIGN_GACHA_CANT_GIFT_START and < InBoxReason.CAMPAIGN_GACHA_CANT_GIFT_END =>
                InBoxReason.CAMPAIGN_GACHA_CANT_GIFT_START,
            > InBoxReason.FORCE_GACHA_CANT_GIFT_START and < InBoxReason.FORCE_GACHA_CANT_GIFT_END =>
                InBoxReason.FORCE_GACHA_CANT_GIFT_START,
            var other => other,
        };
        return TextDataManager.Format("C_INBOX_LABEL_REASON_" + ((int)reason).ToString(CultureInfo.InvariantCulture), entry.send_club_name);
    }

    /// <param name="before">The entries on earlier pages.</param>
    public static string Range(int before, int count) =>
        count == 0 ? "" : TextDataManager.Format("C_INBOX_LABEL_ROWS", before + 1, before + count);
}
