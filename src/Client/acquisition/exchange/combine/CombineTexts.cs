/*
 * Turns an order, a recipe or the server's result string into the text of a popup: a heading
 * looked up by its key, then one bulleted line for each entry. TellResult opens its dialog itself,
 * while the other methods return a string that the caller shows.
 */
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>The lists in the popups of the combination.</summary>
internal static class CombineTexts
{
    private const string Bullet = "・";

    public static string List(string heading, IEnumerable<string> lines) =>
        string.Join('\n', lines.Select(line => Bullet + line).Prepend(TextDataManager.Change(heading)));

    /// <param name="inCenter">The men in the footballer centre.</param>
    public static string Question(CombineOrder order, IEnumerable<OwnedFootballerData> inCenter)
    {
        var question = List("C_ITEM_COMBINE_CONFIRM_CONTENT", order.Given);
        // Only for this kind of target is target_id the id of a footballer, so only then can it be
        // compared with those that the club has.
        return order.Recipe.target_type == ItemCombineDataManager.TARGET_TYPE.PC_FOOTBALLER
            ? CopyNote.AddTo(question, order.Recipe.target_id, inCenter)
            : question;
    }

    public static string Shortfall(IEnumerable<string> lines) => string.Join(
        '\n', lines.Select(line => $"<color=red>{Bullet}{line}</color>")
            .Prepend(TextDataManager.Change("C_ITEM_COMBINE_CONFIRM_CONTENT_NOT_FILL")));

    /// <summary>What a recipe makes, or may make.</summary>
    public static string Prizes(ItemCombineData recipe) => recipe.target_type == ItemCombineDataManager.TARGET_TYPE.GROUP
        ? List("C_ITEM_COMBINE_RESULT_DETAIL_GACHA_LIST",
            recipe.GetGroup().Select(row => Prize((ItemType)row.target_type, row.target_id, row.target_cnt)))
        : List("C_ITEM_COMBINE_RESULT_DETAIL_LIST", [Prize((ItemType)recipe.target_type, recipe.target_id, recipe.target_cnt)]);

    /// <summary>Shows what a combination has brought.</summary>
    /// <param name="result">Entries of kind, id and count, as "1:20:3;2:7:1".</param>
    public static void TellResult(string result)
    {
        // A part that is no number becomes 0, and entries of another kind or with fewer than three
        // parts are dropped, so an empty result yields no prizes instead of an exception.
        // "1:20:3;2:7:1" is read as [1, 20, 3] and [2, 7, 1], grouped by the first number. A
        // lookup gives an empty sequence for a kind that didn't come, so both kinds can be asked
        // for without a check.
        var prizes =
            result.Split(';').Select(entry => Array.ConvertAll(entry.Split(':'), part => int.TryParse(part, out var number) ? number : 0))
            .Where(parts => parts is [(int)ItemType.ITEM or (int)ItemType.PC_FOOTBALLER, _, _, ..]).ToLookup(parts => (ItemType)parts[0]);
        var men = prizes[ItemType.PC_FOOTBALLER].Select(parts => PcFootballerDataManager.Get(parts[1])).ToArray();
        // One footballer among the prizes is enough for the words about the box, even if items
        // came with him.
        var text = TextDataManager.Change("C_ITEM_COMBINE_RESULT_TITLE") + "\n"
            + TextDataManager.Change(men.Length > 0 ? "C_ITEM_COMBINE_IN_BOX" : "C_ITEM_COMBINE_GET_RESULT");
        DialogManager.Instance.CallDefaulSuccesseDialog(text).ShowPrizes(
        [
            .. prizes[ItemType.ITEM].Select(parts => PrizeRow.Item(ItemDataManager.Get(parts[1]), parts[2])),
            .. PrizeRow.Footballers(men),
        ]);
    }

    /// <summary>
    /// Whatever isn't an item is looked up as a footballer, so the id must be one of his table; the
    /// count is written for items only.
    /// </summary>
    private static string Prize(ItemType type, int id, int count)
    {
        if (type == ItemType.ITEM) return ItemWords.NameOf(ItemDataManager.Get(id), count);
        var person = PcFootballerDataManager.Get(id);
        return $"{TextDataManager.Format("C_KEY_FOOTBALLER_NAME", person.rarity_id)} {person.getDisplayName()}";
    }
}
