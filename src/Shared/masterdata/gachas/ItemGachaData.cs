namespace Zel;

/// <summary>A slot machine that draws items.</summary>
public class ItemGachaData : ScheduledData
{
    public const string RESOURCE_TEXTURE_PATH = GachaGroupData.RESOURCE_TEXTURE_PATH;
    public const string LARGE_ICON_POSTFIX = GachaGroupData.LARGE_ICON_POSTFIX;

    /// <summary>One item a draw.</summary>
    public const int ITEMGACHA_TYPE_SINGLE = 1;

    /// <summary>A package of items a draw.</summary>
    public const int ITEMGACHA_TYPE_PACKAGE = 2;

    /// <summary>One item for watching an advertisement.</summary>
    public const int ITEMGACHA_TYPE_SINGLE_ADS = 300;

    public int id;
    public string name = "";
    public int position_id;
    public int type;

    /// <summary>What a draw costs.</summary>
    public int payment_item_id, payment_item_count;

    /// <summary>What a draw gives besides.</summary>
    public int bonus_item_id, bonus_item_count;
    public string icon = "";
    public string background = "";

    /// <summary>Draws that a club may make, 0 for no limit.</summary>
    public int limit_count;

    /// <summary>Draws and time left, as the server last told.</summary>
    [NonSerialized] public int myRemain_count;
    [NonSerialized] public int myRemain_Time;

    /// <summary>The icon's name within a bundle; among the game's own pictures <see cref="RESOURCE_TEXTURE_PATH"/> precedes it.</summary>
    public string GetIconName(bool isLarge) => isLarge ? icon + LARGE_ICON_POSTFIX : icon;
}
