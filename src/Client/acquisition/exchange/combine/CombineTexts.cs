using Zel.Network;

namespace Zel.Acquisition;

/// <summary>The lists in the popups of the combination.</summary>
internal static class CombineTexts
{
    private const string Bullet = "・";

    public static string Count(ItemData item, long count) => $"{item.name} x {count}";

    public static string List(string heading, IEnumerable<string> lines) =>
        string.Join('\n', lines.Select(line => Bullet + line).Prepend(TextDataManager.Change(heading)));

    public static string Shortfall(IEnumerable<string> lines) => string.Join(
        '\n', lines.Select(line => $"<color=red>{Bullet}{line}</color>")
            .Prepend(TextDataManager.Change("C_ITEM_COMBINE_CONFIRM_CONTENT_NOT_FILL")));

    /// <summary>What a recipe makes, or may make.</summary>
    public static string Prizes(ItemCombineData recipe) => recipe.target_type == ItemCombineDataManager.TARGET_TYPE.GROUP
        ? List("C_ITEM_COMBINE_RESULT_DETAIL_GACHA_LIST",
            recipe.GetGroup().Select(row => Prize((ItemType)row.target_type, row.target_id, row.target_cnt)))
        : List("C_ITEM_COMBINE_RESULT_DETAIL_LIST", [Prize((ItemType)recipe.target_type, recipe.target_id, recipe.target_cnt)]);

    /// <param name="result">Entries of kind, id and count, as "1:20:3;2:7:1".</param>
    public static string Result(string result)
    {
        var prizes =
            result.Split(';').Select(entry => Array.ConvertAll(entry.Split(':'), part => int.TryParse(part, out var number) ? number : 0))
            .Where(parts => parts is [(int)ItemType.ITEM or (int)ItemType.PC_FOOTBALLER, _, _, ..]).ToList();
        var text = List("C_ITEM_COMBINE_GET_RESULT", prizes.Select(parts => Prize((ItemType)parts[0], parts[1], parts[2])));
        var hasFootballer = prizes.Exists(parts => parts[0] == (int)ItemType.PC_FOOTBALLER);
        return hasFootballer ? $"{text}\n{TextDataManager.Change("C_ITEM_COMBINE_IN_BOX")}" : text;
    }

    private static string Prize(ItemType type, int id, int count)
    {
        if (type == ItemType.ITEM) return Count(ItemDataManager.Get(id), count);
        var person = PcFootballerDataManager.Get(id);
        return $"{TextDataManager.Format("C_KEY_FOOTBALLER_NAME", person.rarity_id)} {person.getDisplayName()}";
    }
}
