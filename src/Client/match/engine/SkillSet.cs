namespace Zel;

public static partial class FinishPatternUtil
{
    /// <summary>The skills that a footballer can use in a situation, the best first.</summary>
    public sealed partial class SKillSet
    {
        public SkillValue[]? skillValues;
        public Player? myPlayer;

        public T Data<T>() where T : new() => Datas<T>(0);

        /// <summary>The row behind a skill, an empty one when there is no such skill.</summary>
        public T Datas<T>(int index) where T : new() =>
            index >= 0 && index < skillValues?.Length ? (T)skillValues[index].skillData! : new T();
    }
}
