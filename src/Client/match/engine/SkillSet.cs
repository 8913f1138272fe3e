using System.Diagnostics.CodeAnalysis;

namespace Zel.Match;

public static partial class FinishPatternUtil
{
    /// <summary>The skills that a footballer can use in a situation, the best first.</summary>
    public sealed class SKillSet
    {
        /// <summary>What being picked up adds to the use of a skill, in percent.</summary>
        private const int PickUpBonus = 5;

        public SkillValue[]? skillValues;

        /// <summary>Whose skills they are, where it counts whether he is picked up.</summary>
        public Player? myPlayer;

        [MemberNotNullWhen(true, nameof(skillValues))]
        public bool IsExist => skillValues is { Length: > 0 };

        /// <summary>The best skill.</summary>
        public Player.SkillID Id => IsExist ? (Player.SkillID)skillValues[0].logicSkillId : Player.SkillID.NULL;

        /// <summary>How strong the best skill is, or how often it comes to use.</summary>
        public int Value => IsExist ? skillValues[0].skillValue + (myPlayer == null ? 0 : PickUpBonus * PickUp.GetMark(myPlayer)) : 0;

        /// <summary>How strong it is in percent of the base skill.</summary>
        public int IntensityRatio =>
            IsExist && skillValues[0].skillData is SkillTypeData row ? row.intensity_percent : BASE_INTENSITY_RATIO;

        public T Data<T>() where T : new() => Datas<T>(0);

        /// <summary>The row behind a skill, an empty one when there is no such skill.</summary>
        public T Datas<T>(int index) where T : new() =>
            index >= 0 && index < skillValues?.Length ? (T)skillValues[index].skillData! : new T();

        /// <summary>The best skill in the place of the base skill; without any, the base skill itself.</summary>
        public FinishPattern.UsedSkill Use(Player.SkillID baseSkill) => IsExist ? new(Id, baseSkill, IntensityRatio) : new(baseSkill);
    }
}
