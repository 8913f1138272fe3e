using Zel.Network;

namespace Zel;

/// <summary>How a footballer becomes his next form. The preview shows what the server then stores.</summary>
public static class LimitBreak
{
    /// <summary>The row by which an item breaks his limits; null when it doesn't.</summary>
    public static VekPcFootballerLimitBreakData? Find(ItemData item, OwnedFootballerData man) =>
        man.footballer_type == OwnedFootballerType.Pc
            ? VekPcFootballerLimitBreakDataManager.GetByFootballerIdAndItemId(man.footballer_id, item.id)
            : null;

    /// <summary>Success, or what is in the way as far as his own record and the stones tell.</summary>
    public static StatusCode Judge(VekPcFootballerLimitBreakData row, OwnedFootballerData man, long held) =>
        man.trade > 0 ? StatusCode.LIMIT_BREAK_STILL_IN_TRADE
        : row.return_item_id < 1 && man.level < man.levelMax ? StatusCode.ITEM_CANNOT_BE_USED
        : held < row.cost_item_cnt ? StatusCode.ITEM_COUNT_NOT_ENOUGH
        : StatusCode.Success;

    /// <summary>A new record of him as he will be, and the skill of a ball that has no room in it.</summary>
    public static (OwnedFootballerData Man, SkillData? Displaced) Apply(VekPcFootballerLimitBreakData row, OwnedFootballerData before)
    {
        var (person, next) = (PcFootballerDataManager.Get(before.footballer_id), PcFootballerDataManager.Get(row.next_footballer_id));
        var man = before.Clone();
        man.Unlearn();
        (man.footballer_id, man.pcData, man.level_experience) = (next.id, next, 0);
        if (row.is_reset_lv != 0) (man.level, man.experience) = (1, 0);
        if (person.can_gift == 0) man.can_gift = 0;
        man.bonus_point = FootballerLevelDataManager.AllData
            .Where(level => level.group_id == next.rarity_id && level.is_extra_level == man.is_extra_level && level.level <= man.level)
            .Sum(level => level.bonus_point);
        (man.skill_id1, man.skill_id2, man.skill_id3, man.skill_slot_number) = (next.skill_id1, next.skill_id2, next.skill_id3, 0);
        man.SetupCommon(next);

        if (SkillSlots.FromBall(before) is not { } ball) return (man, null);
        var (place, born) = (before.skill_slot_number - 1, SkillSlots.BornWith(next));
        var isDoubled = born.Where((_, other) => other != place).Any(skill => SkillSlots.IsSame(skill, ball));
        if (isDoubled || born[place] != SkillSlots.BornWith(person)[place]) return (man, ball);
        SkillSlots.Teach(man, ball, before.skill_slot_number);
        return (man, null);
    }
}
