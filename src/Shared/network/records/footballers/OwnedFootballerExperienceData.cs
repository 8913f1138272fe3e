/*
 * Pairs an amount of experience with a footballer's record, named by a long as in
 * OwnedFootballerData.id, not by the int footballer_id.
 */
namespace Zel;

/// <summary>What one footballer learned in a match.</summary>
[JsonSerializable]
public class OwnedFootballerExperienceData
{
    public long user_footballer_id;
    public int experience;

    public OwnedFootballerExperienceData()
    {
    }

    public OwnedFootballerExperienceData(long user_footballer_id, int experience)
    {
        this.user_footballer_id = user_footballer_id;
        this.experience = experience;
    }
}
