/*
 * Names the groups that SkillGroupData rows belong to and by which SkillGroupDataManager selects
 * them.
 */
namespace Zel;

public enum SkillGroupCategory
{
    NULL = 0,
    Dribble = 1,
    PunchingBeat = 2,
    ExclusiveShoot = 3,
    PS_SideHalf = 100,
    PS_PlaceKicker = 101,
    PS_SideAttacker = 102,
    PS_PlayMaker = 103,
    PS_CenterForward = 104,
    PS_Striker = 105,
}
