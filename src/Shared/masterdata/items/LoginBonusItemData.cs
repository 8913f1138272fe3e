namespace Zel;

/// <summary>An item of a login bonus.</summary>
public class LoginBonusItemData : DataBasis
{
    public int id;
    public int item_id;
    public int login_bonus_id;
    public int amount;
}
