namespace Zel;

/// <summary>A footballer's three skills, of which one at a time may come from a ball. Slots count from 1.</summary>
public static class SkillSlots
{
    public const int Count = CommonFootballerData.SKILL_COUNT;

    public static int[] Of(OwnedFootballerData man) => [man.skill_id1, man.skill_id2, man.skill_id3];

    public static int[] BornWith(CommonFootballerData person) => [person.skill_id1, person.skill_id2, person.skill_id3];

    /// <summary>The skill that he has from a ball; null when he has none.</summary>
    public static SkillData? FromBall(OwnedFootballerData man) =>
        man.skill_slot_number is >= 1 and <= Count ? SkillDataManager.Find(Of(man)[man.skill_slot_number - 1]) : null;

    /// <summary>Whether a slot's skill is that one, at whatever level.</summary>
    public static bool IsSame(int held, SkillData skill) =>
        SkillDataManager.Find(held) is { } own && (own.skill_id == skill.skill_id || own.logic_skill_id == skill.logic_skill_id);

    /// <summary>Where a ball may go: onto the same skill, else onto the last ball's, else onto any skill or behind them.</summary>
    public static int[] OpenTo(OwnedFootballerData man, SkillData skill)
    {
        var skills = Of(man);
        var same = skills.TakeWhile(own => own != 0).ToList().FindIndex(own => IsSame(own, skill));
        if (same >= 0) return [same + 1];
        if (man.skill_slot_number > 0) return [man.skill_slot_number];
        var behind = skills.Count(own => own != 0) + 1;
        return [.. Enumerable.Range(1, Count).Where(slot => skills[slot - 1] != 0 || slot == behind)];
    }

    /// <summary>The skill of an earlier ball is lost.</summary>
    public static void Teach(OwnedFootballerData man, SkillData skill, int slot)
    {
        Forget(man);
        Set(man, slot, skill.id);
        man.skill_slot_number = slot;
    }

    /// <summary>The ball's slot gets back what he was born with there.</summary>
    public static void Forget(OwnedFootballerData man)
    {
        if (man.skill_slot_number > 0) Set(man, man.skill_slot_number, BornWith(man.commonData!)[man.skill_slot_number - 1]);
        man.skill_slot_number = 0;
    }

    private static void Set(OwnedFootballerData man, int slot, int skill)
    {
        var skills = Of(man);
        skills[slot - 1] = skill;
        (man.skill_id1, man.skill_id2, man.skill_id3) = (skills[0], skills[1], skills[2]);
    }
}
