/*
 * Adds a barcode record's own fields to the common footballer data; OwnedFootballerData looks it
 * up by id.
 */
namespace Zel;

/// <summary>A footballer made from a barcode.</summary>
[JsonSerializable]
public class PitchwrightData : CommonFootballerData
{
    public int id;
    public string? code;
    public int generate_user_id;
    public int initial_level;
    public int can_sell;
    public int sell_price;
    public int can_gift;
    public PersonAvatarInfomation appearance = new();

    public override void AfterSetup()
    {
        base.AfterSetup();
        // Shares the object instead of copying it, and replaces whatever the base setup left in
        // person.
        person = appearance;
    }
}
