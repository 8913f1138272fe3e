namespace Zel.Match;

public sealed partial class FinishPattern
{
    /// <summary>A skill that came to use in a chance.</summary>
    /// <param name="Id">What was used, NULL for nothing.</param>
    /// <param name="Base">The base skill that the situation asked for; cut scenes choose their effect by it.</param>
    /// <param name="IntensityRatio">How strong the skill was there, in percent.</param>
    public record struct UsedSkill(Player.SkillID Id, Player.SkillID Base, int IntensityRatio)
    {
        /// <summary>A base skill, used as itself.</summary>
        public UsedSkill(Player.SkillID skill) : this(skill, skill, FinishPatternUtil.GetIntensityRatio(skill, skill))
        {
        }

        public readonly bool IsUsed => Id != Player.SkillID.NULL;

        /// <summary>What it adds in the hands of a footballer.</summary>
        public readonly int GetIntensity(Player player) => player.GetSkillIntensityByLogicID(Id, IntensityRatio);

        public readonly bool IsOf(Player.SkillID category) => FinishPatternUtil.IsEqualSkillCategory(category, Id);

        public override readonly string ToString() => Id.ToString();
    }
}
