/*
 * Runs a use in two presses: the first builds a preview, the second sends the request. Preview
 * decides what the button and the way back do, and it is set in Show alone, together with the
 * drawn skills, so the two agree. A ball asks for a slot before its preview, while an eraser or
 * extractor goes there directly. The reply updates the shared line-up and closes the window with 1
 * for the picker to book.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>
/// A footballer's skills, for a ball, an eraser or an extractor. The first press shows what would become of them, the second does it.
/// </summary>
public sealed class ItemTabPanelChildItemSkillBall(OwnedFootballerData playerData, ItemData useItemData) : FootballerItemView
{
    /// <summary>
    /// Null marks an item that teaches nothing, and the branches below tell a ball from an eraser
    /// or extractor by it.
    /// </summary>
    private readonly SkillData? taught = SkillDataManager.GetSkill(useItemData.id);
    private SceneObject? skills;

    /// <summary>The footballer as the server will store him; null until the player has seen that.</summary>
    public OwnedFootballerData? Preview { get; private set; }

    public void OnClickStatusSetupButton() => Push(() =>
    {
        if (Preview is not null) Guard.Send(MakeRequest, OnUsed, ItemConstants.Refusals, handle: taught is null ? null : TellFailure);
        else if (taught is not null) createSkillBallPanel();
        else Try(SkillSlots.Forget);
    });

    /// <summary>Takes one step back.</summary>
    public override void CloseTheWindow() => Push(() =>
    {
        if (Preview is null) CloseWindow();
        else if (taught is not null) createSkillBallPanel();
        else Show(null);
    });

    protected override IEnumerable<SceneObject> CreatePieces() => SkillBallLayout.Create(playerData);

    protected override void OnOpen()
    {
        ProfileLayout.ShowNumbers(Object, ProfileSubject.Of(playerData));
        Show(null);
    }

    private void createSkillBallPanel()
    {
        // The preview goes first, so that leaving the slot question with 0 lands on the first
        // step.
        Show(null);
        ItemTabPanelChildItemSkillBallUse.Open(playerData, taught!, slot =>
        {
            if (slot > 0) Try(man => SkillSlots.Teach(man, taught!, slot));
        });
    }

    private void Try(Action<OwnedFootballerData> change)
    {
        // The trial runs on a clone, so stepping back needs no undoing.
        var man = playerData.Clone();
        change(man);
        Show(man);
    }

    private void Show(OwnedFootballerData? preview)
    {
        Preview = preview;
        // The old piece must go before the new one is added, or the skills would pile up; on the
        // first call there is none.
        skills?.Destroy();
        skills = World.Add(SkillBallLayout.Skills(playerData, preview, useItemData, OnClickStatusSetupButton), Object);
    }

    /// <summary>
    /// The button asks for a request only once Preview is set, which is why the slot can be read
    /// from it here.
    /// </summary>
    private LineUpMessage MakeRequest(Message.Callback done) => useItemData.category_id switch
    {
        ItemCategoryId.SKILL_ERASER => new MessageUseItemFootballerDelSkill(done, playerData.id, useItemData.id, null),
        ItemCategoryId.SKILL_SPOIT => new MessageExtractSkillBall(done, playerData.id, useItemData.id, null),
        _ => new MessageUseItemFootballerGiveSkill(done, playerData.id, useItemData.id, Preview!.skill_slot_number, null),
    };

    private void OnUsed(LineUpMessage reply)
    {
        GameStateManager.AdoptUser((reply as MessageExtractSkillBall)?.UserData);
        SelectPlayerWindow.Adopt(reply.TeamData, reply.OwnedFootballers);
        CloseWindow(1);
    }
}
