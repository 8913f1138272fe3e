using Zel.Network;
using static Zel.ItemCategoryId;

namespace Zel;

/// <summary>Who may take an item that acts on one footballer. The picker and the server both ask here.</summary>
public static class FootballerItems
{
    private const int ForFieldPlayers = 1, ForKeepers = 2;

    public static bool IsForFootballer(this ItemData item) =>
        item.category_id is LEVEL_UP or STATUS_RESET or SKILL_ERASER or SKILL_BALL or SKILL_SPOIT or LIMIT_BREAK or COACH;

    /// <summary>Success, or what keeps the item from him.</summary>
    /// <param name="man">One of whom is known who he is.</param>
    /// <param name="held">How many of the item his club has.</param>
    public static StatusCode Judge(ItemData item, OwnedFootballerData man, long held) => item.category_id switch
    {
        _ when held < 1 => StatusCode.ITEM_COUNT_NOT_ENOUGH,
        COACH when !MeetsCoachConditions(item, man) => StatusCode.USE_ITEM_FOOTBALLER_INCORRECT_COACH,
        LEVEL_UP or COACH => Need(man.level < man.levelMax, StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL),
        STATUS_RESET => Need(man.GetParamTotal() > 0, StatusCode.USE_ITEM_FOOTBALLER_NO_STATUS_BONUS),
        SKILL_ERASER or SKILL_SPOIT => Need(man.skill_slot_number > 0, StatusCode.ITEM_NEED_NOT_BE_USED),
        SKILL_BALL when SkillDataManager.GetSkill(item.id) is { } skill => JudgeBall(skill, man),
        LIMIT_BREAK when LimitBreak.Find(item, man) is { } row => LimitBreak.Judge(row, man, held),
        _ => StatusCode.ITEM_CANNOT_BE_USED,
    };

    /// <summary>Whether the item is meant for men like him, even if he can't take it just now.</summary>
    public static bool IsCandidate(ItemData item, OwnedFootballerData man) => item.category_id switch
    {
        LEVEL_UP or STATUS_RESET => true,
        LIMIT_BREAK => LimitBreak.Find(item, man) != null,
        SKILL_BALL => Judge(item, man, 1) is StatusCode.Success or StatusCode.ITEM_NEED_NOT_BE_USED,
        _ => Judge(item, man, 1) == StatusCode.Success,
    };

    private static StatusCode Need(bool condition, StatusCode otherwise) => condition ? StatusCode.Success : otherwise;

    private static StatusCode JudgeBall(SkillData skill, OwnedFootballerData man)
    {
        if (man.commonData is PcFootballerData { category_id: PcFootballerData.FOOTBALLER_CATEGORY.LIMIT_BREAK })
            return StatusCode.LIMIT_BREAK_CANNOT_USE_SKILL_BALL;
        if (skill.skill_type != (man.IsGk() ? ForKeepers : ForFieldPlayers)) return StatusCode.ITEM_CANNOT_BE_USED;
        var knowsIt = SkillSlots.Of(man).Any(own => SkillSlots.IsSame(own, skill) && SkillDataManager.Get(own).level >= skill.level);
        return Need(!knowsIt, StatusCode.ITEM_NEED_NOT_BE_USED);
    }

    /// <summary>A coach wears no kit: those columns of his row hold his conditions.</summary>
    private static bool MeetsCoachConditions(ItemData coach, OwnedFootballerData man)
    {
        var (person, catalogued, rarity) = (man.commonData!, man.commonData as PcFootballerData, coach.avatar_pants_id);
        return Is(coach.avatar_shirt_id, catalogued?.id)
            && Is(coach.avatar_shirt_color_id, catalogued?.parent_footballer_id)
            && (rarity < 0 ? person.rarity_id <= -rarity : Is(rarity, person.rarity_id))
            && Is(coach.avatar_pants_color_id, (int)person.position_id)
            && Is(coach.avatar_socks_id, person.nationality_id)
            && Is(coach.avatar_socks_color_id, catalogued?.legend)
            && VekCoachConditionDataManager.IsValid(coach.id, man.footballer_type, man.footballer_id);

        static bool Is(int wanted, int? value) => wanted < 1 || value == wanted;
    }
}
