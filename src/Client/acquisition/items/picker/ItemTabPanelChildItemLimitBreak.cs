/*
 * Previews a footballer after his limit break and has the server carry it out. The coming man is
 * worked out once, at construction, and the layout, the star sound and the last question all draw
 * on him. The button leads through a money check and two questions to the request. The reply
 * updates the shared user and line-up before the window closes.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>A footballer as he will be in his next form, and the price of it.</summary>
public sealed class ItemTabPanelChildItemLimitBreak(OwnedFootballerData playerData, VekPcFootballerLimitBreakData limitBreakData)
    : FootballerItemView
{
    private readonly (OwnedFootballerData Man, SkillData? Displaced) next = LimitBreak.Apply(limitBreakData, playerData);

    /// <summary>The footballer as the server will store him.</summary>
    public OwnedFootballerData Preview => next.Man;

    public void OnClickStatusSetupButton() => Push(() =>
    {
        var (row, returned) = (limitBreakData, ItemDataManager.Find(limitBreakData.return_item_id));
        // Both texts take these five values in this order; a return item that is not found leaves
        // its name empty.
        object[] price =
            [row.cost_game_point, row.cost_item_cnt, ItemDataManager.Get(row.cost_item_id).name, row.return_item_cnt, returned?.name ?? ""];
        // Just the money is compared here; the picker has already judged the man and the held
        // count before it offers its button.
        if (GameStateManager.UserData.Value!.game_point < row.cost_game_point) TextDialogs.Warn(KeyOf("NOT_ENOUGH_ITEM"), price);
        else TextDialogs.Ask(ConfirmReset, KeyOf(returned is null ? "ENOUGH_ITEM" : "ENOUGH_ITEM_RETURN"), price);
    });

    protected override IEnumerable<SceneObject> CreatePieces() =>
        LimitBreakLayout.Create(playerData, Preview, limitBreakData, KeyOf($"HINT_{WhatIsReset}"), OnClickStatusSetupButton);

    /// <summary>The stars come one by one; the last is the new one.</summary>
    protected override void OnOpen() =>
        new StepMachine().Wait((Preview.GetRarity() - 1) * Theme.StarTime).Do(() => Sound.PlaySe(ItemConstants.SE_NEW_STAR)).Play(this);

    private string WhatIsReset => limitBreakData.is_reset_lv != 0 ? "RESET_LEVEL" : "RESET_BONUS_POINT";

    /// <summary>
    /// Keys are built from the cost item type, so each type needs its own full set of texts.
    /// </summary>
    private string KeyOf(string text) => $"C_{limitBreakData.cost_item_type}_{text}";

    private void ConfirmReset()
    {
        var (now, then) = (playerData.commonData!, Preview.commonData!);
        var question = TextDataManager.Format(
            KeyOf($"CONFIRM_{WhatIsReset}"), now.name, now.playing_year, now.rarity_id, then.name, then.playing_year, then.rarity_id);
        // A skill that the new form pushes out is named before the player consents.
        if (next.Displaced is { } skill) question += "\n" + TextDataManager.Format("C_LIMIT_BREAK_BALL_RETURNS", skill.name);
        Guard.Send(
            done => new MessageFootballerLimitBreak(done, playerData.id, limitBreakData.id, null), checkCallback, question: question,
            handle: TellFailure, isDangerous: true);
    }

    private void checkCallback(MessageFootballerLimitBreak reply)
    {
        GameStateManager.AdoptUser(reply.UserData);
        SelectPlayerWindow.Adopt(reply.TeamData, reply.OwnedFootballers);
        // The picker takes this number off the stack and adds it to its used count; 0 would mean
        // that nothing was used.
        CloseWindow(limitBreakData.cost_item_cnt);
    }
}
