/*
 * Holds a login bonus's row; its texts start empty, not null.
 */
namespace Zel;

public class LoginBonusData : DataBasis
{
    public int id;
    public int login_days;
    public string name = "";
    public string description = "";
}
