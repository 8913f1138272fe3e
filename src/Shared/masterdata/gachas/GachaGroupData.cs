namespace Zel;

/// <summary>A draw of footballers as the scouting screen offers it.</summary>
public class GachaGroupData : ScheduledData
{
    public const string RESOURCE_TEXTURE_PATH = "GUI/GachaIcon/";
    public const string LARGE_ICON_POSTFIX = "_L";

    /// <summary>Draws that only new clubs are offered.</summary>
    public const int NEWBIE_CATEGORY = 201;

    /// <summary>The first signing, which only the tutorial offers.</summary>
    public const int TUTO_GACHA_GROUP_ID = 3;

    public int id;

    /// <summary>
    /// What pays for the draw: 1 friend points, 2 to 4 ZEL points (3 draws an eleven), 100, 102, 200 and 201 tickets,
    /// 104 club money, 300 nothing.
    /// </summary>
    public int category_id;

    /// <summary>Draws that a club may make, 0 for no limit.</summary>
    public int limit_count;

    /// <summary>The draw's slot on the screen.</summary>
    public int position_id;

    /// <summary>Price of a club's first draw, normally and in a campaign.</summary>
    public int init_price, init_price_campaign;
    public int price, price_campaign;
    public string name = "";
    public string description = "";
    public string icon = "";
    public int gacha_eleven_id;

    /// <summary>The ticket that pays.</summary>
    public int payment_item_id;

    /// <summary>Draws and time left, as the server last told.</summary>
    [NonSerialized] public int myRemain_count;
    [NonSerialized] public int myRemain_Time;

    public GachaCategory Category => (GachaCategory)category_id;

    /// <summary>Whether the draw is on offer; without a period it always is.</summary>
    public bool IsInPeriod() => start_at.Length == 0 || end_at.Length == 0 || isOpening(ClientState.Current.Now);

    public override void AfterSetup()
    {
        if (start_at.Length > 0) ServerTime.Require(start_at);
        if (end_at.Length > 0) ServerTime.Require(end_at);
    }

    /// <summary>The icon's name within a bundle; among the game's own pictures <see cref="RESOURCE_TEXTURE_PATH"/> precedes it.</summary>
    public string GetIconName(bool isLarge) => isLarge ? icon + LARGE_ICON_POSTFIX : icon;
}
