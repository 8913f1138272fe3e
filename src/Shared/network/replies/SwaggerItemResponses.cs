/*
 * Carries a club's user, team, footballers and formation ids in one reply; the derived reply adds
 * a single footballer, who may be null.
 */
namespace Zel.Network;

[JsonSerializable]
public class ResponseExtractSkillBall
{
    public UserData user = new();
    public TeamData user_team = new();
    public List<OwnedFootballerData> user_footballers = [];
    public List<int> formation_ids = [];
}

[JsonSerializable]
public class ResponseUseItemFootballerExperienceUp : ResponseExtractSkillBall
{
    /// <summary>The footballer after the item.</summary>
    public OwnedFootballerData? status;
}
