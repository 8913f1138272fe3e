/*
 * Builds the pieces of a page on which an item changes a footballer's skills. Create gives the
 * portrait, note and values, while Skills gives the wells with a button and a note below them.
 * Without a preview the wells show the skills as they are and the note is the item's picture. With
 * one they show the outcome, and Prompt says which skills would go.
 */
using Zel.Engine;
using Zel.Footballers;
using static Zel.Footballers.FootballerSheet;

namespace Zel.Acquisition;

/// <summary>The profile, with what an item does to the skills in place of its foot.</summary>
internal static class SkillBallLayout
{
    private const float PromptHeight = 76;

    public static IEnumerable<SceneObject> Create(OwnedFootballerData man)
    {
        var subject = ProfileSubject.Of(man);
        return [.. ProfileLayout.Portrait(subject), ProfileLayout.PresentNote(subject), .. ProfileLayout.Values(subject)];
    }

    /// <summary>The wells as they are, or as they will be with the changed ones lit.</summary>
    public static SceneObject Skills(OwnedFootballerData man, OwnedFootballerData? preview, ItemData item, Action use)
    {
        var button = LabelButton.InDialog(ButtonText(item, preview is not null), ProfileLayout.ButtonWidth, use, ButtonKind.Primary);
        // It shows what would become of him, and then does it.
        button.IsWary = true;
        // The lost skills are those of the man that the preview no longer has, with 0 left out as
        // an empty slot. Slots 5, 7, 0 that become 5, 9, 0 lose only 7, and a skill that merely
        // changes its slot isn't lost.
        Component note = preview is null
            ? new ItemPicture(item) { Side = 40, NameWidth = ColumnWidth - 48 }
            : Prompt(item, SkillSlots.Of(man).Except([0, .. SkillSlots.Of(preview)]));
        var tree = new SceneObject("Skills")
        {
            Children =
            {
                ProfileLayout.Skills(ProfileSubject.Of(preview ?? man)),
                At(FirstColumn, ProfileLayout.FootLine, note),
                ProfileLayout.FootButton("Use", button, new EnterKey()),
            },
        };
        // The wells are known by their name and paired with the slots by order, so they must stand
        // among the children in slot order.
        var wells = tree.Children.Where(piece => piece.Name == "Skill");
        // Without a preview both lists are the same and no well is tinted. A slot that ends as 0
        // gets the warning colour, any other change the success colour.
        foreach (var (well, old, next) in wells.Zip(SkillSlots.Of(man), SkillSlots.Of(preview ?? man)))
            if (old != next) well.Get<Plate>()!.Tint = Colour.Mix(Theme.Well, next == 0 ? Theme.Warning : Theme.Success, .3f);
        return tree;
    }

    private static Label Prompt(ItemData item, IEnumerable<int> lost)
    {
        var names = string.Join(", ", lost.Select(skill => SkillDataManager.Get(skill).name));
        // Erasing and extracting have their own words whatever is lost. For the rest, no lost
        // names means that nothing is displaced, so the prompt speaks of adding instead of
        // replacing.
        var key = item.category_id switch
        {
            ItemCategoryId.SKILL_ERASER => "C_SKILL_BALL_PROMPT_ERASE",
            ItemCategoryId.SKILL_SPOIT => "C_SKILL_BALL_PROMPT_EXTRACT",
            _ => names.Length == 0 ? "C_SKILL_BALL_PROMPT_ADD" : "C_SKILL_BALL_PROMPT_REPLACE",
        };
        return new()
        {
            Style = TextStyles.Label with { Colour = names.Length == 0 ? Theme.Success : Theme.Warning },
            Text = TextDataManager.Format(key, names),
            textWidth = ColumnWidth,
            textHeight = PromptHeight,
            VerticalAlign = VerticalAlign.Middle,
            Pivot = new(0, .5f),
        };
    }

    private static string ButtonText(ItemData item, bool isPreview) =>
        isPreview ? "C_ITEM_BUTTON_USE"
        : item.category_id == ItemCategoryId.SKILL_BALL ? "C_SKILL_BALL_BUTTON_SLOT" : "C_SKILL_BALL_BUTTON_PREVIEW";
}
