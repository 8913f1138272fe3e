using static Zel.Match.FieldPlayer;

namespace Zel.Match;

/// <summary>Four types of place are played one way or another, as the skills and abilities of the footballer suggest.</summary>
internal static class PlaceVariant
{
    private const int CenterForward = 8, ShadowStriker = 11, PlaceKicker = 12;

    /// <summary>The kind of a place as this footballer plays it.</summary>
    /// <param name="parameters">His abilities, by <see cref="parameterIDs"/>.</param>
    /// <param name="skills">How much he has of a group of skills.</param>
    public static int Choose(int positionBonusId, int[] parameters, Func<SkillGroupCategory, int> skills)
    {
        var type = getBonusType(positionBonusId);
        var variant = type switch
        {
            4 when IsPlaceKicker() => PlaceKicker,
            5 when IsShadowStriker(SkillGroupCategory.PS_SideAttacker) => ShadowStriker,
            6 when IsShadowStriker(SkillGroupCategory.PS_PlayMaker) => ShadowStriker,
            10 when IsCenterForward() => CenterForward,
            _ => type,
        };
        return positionBonusId - type + variant;

        int Of(parameterIDs one, parameterIDs other) => parameters[(int)one] + parameters[(int)other];

        bool IsPlaceKicker() =>
            skills(SkillGroupCategory.PS_PlaceKicker) + Of(parameterIDs.Control, parameterIDs.ShotPower) >
            skills(SkillGroupCategory.PS_SideHalf) + Of(parameterIDs.Speed, parameterIDs.Defense);

        // Skills speak for the creator only.
        bool IsShadowStriker(SkillGroupCategory creator)
        {
            var lead = Of(parameterIDs.Agility, parameterIDs.Speed) - Of(parameterIDs.Control, parameterIDs.Assist);
            return lead > skills(creator);
        }

        bool IsCenterForward() =>
            skills(SkillGroupCategory.PS_CenterForward) is > 0 and var centre && centre >= skills(SkillGroupCategory.PS_Striker);
    }
}
