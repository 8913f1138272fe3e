/*
 * Holds one entry of the help menu, its text and a help_id.
 */
namespace Zel;

public class HelpMenuData : DataBasis
{
    public int id;
    public int help_id;
    public string text = "";
}
