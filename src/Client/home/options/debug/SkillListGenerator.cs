/*
 * Feeds a drop-down with skills: SetSkillList stores the numbers and rebuilds the rows, and
 * SetListItem puts each number into Data and its SkillID name into the text.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Home;

/// <summary>Skills by name; each row carries its skill's number.</summary>
public sealed class SkillListGenerator : ListGenerator
{
    private int[]? cutsceneSkill;

    public void SetSkillList(int[] skills)
    {
        cutsceneSkill = skills;
        SetupList();
    }

    /// <summary>
    /// Before the first SetSkillList there are two rows, each with skill 1 and no text.
    /// </summary>
    protected override int GetListCount() => cutsceneSkill?.Length ?? 2;

    protected override void SetListItem(ListItem item) =>
        (item.Data, ((LabelListItem)item).Text) = cutsceneSkill?[item.Index] is { } skill ? (skill, $"{(Player.SkillID)skill}") : (1, "");
}
