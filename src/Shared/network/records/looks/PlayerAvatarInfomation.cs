/*
 * Joins a person, a kit and a shirt number into one look that can be copied as a unit.
 */
namespace Zel;

/// <summary>A whole footballer's look: person, kit and shirt number.</summary>
public class PlayerAvatarInfomation
{
    public PersonAvatarInfomation person = new();
    public UniformAvatarInfomation uniform = new();
    public int number = 1;
    public int footballer_id;

    public void CopyFrom(PlayerAvatarInfomation src)
    {
        person.CopyFrom(src.person);
        uniform.CopyFrom(src.uniform);
        number = src.number;
    }

    public PlayerAvatarInfomation Clone()
    {
        // Starts with fresh parts and fills them; a memberwise clone would share person and
        // uniform with the source.
        var clone = new PlayerAvatarInfomation();
        clone.CopyFrom(this);
        return clone;
    }
}
