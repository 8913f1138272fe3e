/*
 * Gathers the box and stamp textures from a bundle and the awards of the card's level from the
 * data tables, so that the dialog and its boxes need no lookups of their own.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>Puts together what a stamp card shows.</summary>
public static class ContinuousLoginBonusDataConverter
{
    /// <summary>
    /// bg_Texture stays unset, so a card made here gets the usual window. The key of an award has
    /// to be its day, as a box looks itself up by day, from 1; without an entry it shows no item.
    /// </summary>
    public static CLBDisplayData ConvertData(AssetBundle bundle, UserContinuousLoginBonusData userContinuousLoginBonusData) => new()
    {
        day_num = userContinuousLoginBonusData.day_num,
        clbState = userContinuousLoginBonusData.status,
        stampHighLightMaterial = bundle.Texture(ContinuousLoginBonusDialog.CLB_STAMP_BG_HIGHLIGHT_MATERIAL_FILENAME),
        stamp_BG = bundle.Texture(ContinuousLoginBonusDialog.CLB_STAMP_BG_NORMAL_FILENAME),
        stamp_BGHIGHLIGHT = bundle.Texture(ContinuousLoginBonusDialog.CLB_STAMP_BG_HIGHLIGHT_FILENAME),
        stamp_Success = bundle.Texture(ContinuousLoginBonusDialog.CLB_STAMP_SUCCESS_FILE_NAME),
        stamp_Fail = bundle.Texture(ContinuousLoginBonusDialog.CLB_STAMP_FAIL_FILE_NAME),
        item_img = ContinuousLoginBonusAwardDataManager.GetDataByLevelID(userContinuousLoginBonusData.level_id).ToDictionary(
            award => award.Key,
            award => Describe(ItemDataManager.Get(award.Value.item_id), award.Value.item_cnt)),
    };

    /// <summary>The picture of an item, none when it is missing.</summary>
    public static Texture? loadImageFromAssetBundle(string path) => Pictures.Load(AssetBundleData.Type.ITEM.GetLabel(), path);

    /// <summary>
    /// A picture that is missing stays null: the box then hides its place but still shows name and
    /// count.
    /// </summary>
    private static (Texture?, string, string) Describe(ItemData item, int count) =>
        (loadImageFromAssetBundle(item.image_id), item.name, ItemWords.CountOf(item, count));
}
